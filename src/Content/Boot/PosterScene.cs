namespace Vornhale.Content;

/// <summary>Opens the cabin with this month's poster, if there is one, whatever the player's rank, and even if they have seen the poster before.</summary>
static class PosterScene
{
    [Asset("Scenes/Poster")]
    static SceneObject Build() => FromTitle.Scene("Poster", () =>
    {
        var promo = GUIScreen.Get<GUIScreen_Promo>()!;
        promo.minRankToShow = 1;
        promo.DebugResetViewed();
        GUIScreenManager.PushScreen<GUIScreen_Hub>();
    });
}
