namespace Vornhale.Content;

/// <summary>Opens the porch at once, with the newspaper or with a letter to the editor.</summary>
static class NewsScenes
{
    [Asset("Scenes/News")]
    static SceneObject Paper() => FromTitle.Scene("News", () => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubNews>(), "news"));

    [Asset("Scenes/Letter")]
    static SceneObject Letter() => FromTitle.Scene("Letter", () => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubSupport>(), "news"));
}
