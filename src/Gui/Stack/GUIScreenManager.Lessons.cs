/*
 * Maps steps of the tutorial to the pieces that teach them, and swaps those pieces with the prop
 * and hint pieces of the ride. ShowLesson and HideLesson are counterparts, and a piece that does
 * not exist is skipped.
 */
namespace Vornhale.Gui;

// Shows and hides the lessons of the first course.
public sealed partial class GUIScreenManager
{
    bool IScreens.IsLessonShown => GUIPiece.Get<GUIPiece_OrvikTutorialHand>() is { IsShown: true }
        || GUIPiece.Get<GUIPiece_OrvikTutorialTrick>() is { IsShown: true } || GUIPiece.Get<GUIPiece_OrvikTutorialWind>() is { IsShown: true };

    bool IScreens.IsBoosterShown => GUIPiece.Get<GUIPiece_GameBooster>() is { IsShown: true };

    void IScreens.ShowLesson(OrvikTutorialManager.OrvikTutorialStep step)
    {
        // A step without a case here shows no lesson, but the prop and hint pieces are hidden all
        // the same.
        switch (step)
        {
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotating: GUIPiece.Get<GUIPiece_OrvikTutorialHand>()?.Show(); break;
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right: GUIPiece.Get<GUIPiece_OrvikTutorialTrick>()?.Show(); break;
            case OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLE_ING: GUIPiece.Get<GUIPiece_OrvikTutorialWind>()?.Show(); break;
        }
        GUIPiece.Get<GUIPiece_GameProp>()?.Hide();
        GUIPiece.Get<GUIPiece_GameHint>()?.Hide();
    }

    void IScreens.HideLesson()
    {
        GUIPiece.Get<GUIPiece_OrvikTutorialTrick>()?.Hide();
        GUIPiece.Get<GUIPiece_OrvikTutorialHand>()?.Hide();
        GUIPiece.Get<GUIPiece_OrvikTutorialWind>()?.Hide();
        // Without a running mission, the prop and hint pieces stay hidden, although the lessons
        // are already gone.
        if (Mission.Instance is not { IsRunning: true }) return;
        GUIPiece.Get<GUIPiece_GameProp>()?.Show();
        GUIPiece.Get<GUIPiece_GameHint>()?.Show();
    }
}
