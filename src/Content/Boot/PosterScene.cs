namespace Vornhale.Content;

/// <summary>The cabin in a month in which a poster hangs there, for somebody who has earned enough to be worth one.</summary>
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
