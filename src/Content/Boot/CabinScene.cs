namespace Vornhale.Content;

/// <summary>Opens the cabin at once.</summary>
static class CabinScene
{
    [Asset("Scenes/Cabin")]
    static SceneObject Build() => FromTitle.Scene("Cabin", () => GUIScreenManager.PushScreen<GUIScreen_Hub>());

    /// <summary>Opens the cabin for a player who has just had all the lessons.</summary>
    [Asset("Scenes/CabinLessons")]
    static SceneObject Lessons() => FromTitle.Scene("CabinLessons", () =>
    {
        SaveGameManager.TutorialReward = false;
        GUIScreenManager.PushScreen<GUIScreen_Hub>();
    });
}
