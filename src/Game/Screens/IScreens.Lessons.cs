namespace Vornhale.Game;

// What the lessons of the first slope ask. Without screens nobody is taught anything, and time runs on.
public partial interface IScreens
{
    bool IsLessonShown => false;

    /// <summary>A booster, or a mount that tires, is running out: no moment for a lesson.</summary>
    bool IsBoosterShown => false;

    void ShowLesson(OrvikTutorialManager.OrvikTutorialStep step) { }

    void HideLesson() { }
}
