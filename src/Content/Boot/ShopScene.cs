namespace Vornhale.Content;

/// <summary>Opens the shop at once, with a full purse.</summary>
static class ShopScene
{
    [Asset("Scenes/Shop")]
    static SceneObject Build() => FromTitle.Scene("Shop", () =>
    {
        SaveGameManager.AddCoins(Math.Max(0, 5000 - SaveGameManager.Coins));
        SaveGameManager.AddTokens(Math.Max(0, 100 - SaveGameManager.Tokens));
        GUIScreen.Get<GUIScreen_HubShop>()!.Open();
    });
}
