namespace Vornhale.Content;

/// <summary>The cabin at once.</summary>
static class CabinScene
{
    [Asset("Scenes/Cabin")]
    static SceneObject Build() => FromTitle.Scene("Cabin", () => GUIScreenManager.PushScreen<GUIScreen_Hub>());

    /// <summary>... for somebody who has just learnt all that the first slope teaches.</summary>
    [Asset("Scenes/CabinLessons")]
    static SceneObject Lessons() => FromTitle.Scene("CabinLessons", () =>
    {
        SaveGameManager.TutorialReward = false;
        GUIScreenManager.PushScreen<GUIScreen_Hub>();
    });
}
