namespace Vornhale.Content;

/// <summary>The cabin at once.</summary>
static class CabinScene
{
    [Asset("Scenes/Cabin")]
    static SceneObject Build() => FromTitle.Scene("Cabin", () => GUIScreenManager.PushScreen<GUIScreen_Hub>());
}
