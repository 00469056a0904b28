namespace Vornhale.Game;

// What the lessons of the first course need from the screens. Without screens, a lesson shows nothing, but still stops time.
public partial interface IScreens
{
    bool IsLessonShown => false;

    /// <summary>Whether a booster is in use, or the rider is on a mount that tires. There are no lessons then, except on the eagle.</summary>
    bool IsBoosterShown => false;

    void ShowLesson(OrvikTutorialManager.OrvikTutorialStep step) { }

    void HideLesson() { }
}
