namespace Vornhale.Content;

/// <summary>Opens the map at once. With a fresh save it is the first visit.</summary>
static class MapScene
{
    [Asset("Scenes/Map")]
    static SceneObject Build() => FromTitle.Scene("Map", () =>
    {
        SaveGameManager.AddCoins(Math.Max(0, 2000 - SaveGameManager.Coins));
        GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubMainMissions>(), "map");
    });
}
