namespace Vornhale.Content;

/// <summary>The shop at once, with a full purse.</summary>
static class ShopScene
{
    [Asset("Scenes/Shop")]
    static SceneObject Build() => Make.Template("Shop").With<ShopBench>();

    sealed class ShopBench : Component
    {
        bool m_isOpen;

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);

        protected override void OnFrame()
        {
            if (m_isOpen || GUIScreenManager.IsBlocked || GUIScreenManager.CurrentScreen is not GUIScreen_Title { IsTransitioning: false }) return;
            m_isOpen = true;
            SaveGameManager.AddCoins(Math.Max(0, 5000 - SaveGameManager.Coins));
            SaveGameManager.AddTokens(Math.Max(0, 100 - SaveGameManager.Tokens));
            GUIScreen.Get<GUIScreen_HubShop>()!.Open();
        }
    }
}
