namespace Vornhale.Game;

/// <summary>The guided first ride. It never shows yet.</summary>
public sealed class OrvikTutorialManager : Singleton<OrvikTutorialManager>
{
    public enum OrvikTutorialStep
    {
        OrvikTutorialStep_Jump = 0, OrvikTutorialStep_Rotate = 1, OrvikTutorialStep_Rotating = 2, OrvikTutorialStep_RotateDone = 3,
        OrvikTutorialStep_Up_Down_Left_Right_Pre = 4, OrvikTutorialStep_Up_Down_Left_Right = 5, OrvikTutorialStep_EAGLE = 6,
        OrvikTutorialStep_EAGLE_ING = 7, OrvikTutorialStep_EAGLEDone = 8, OrvikTutorialStep_Finish = 9,
    }

    /// <summary>How far the player has come.</summary>
    public static OrvikTutorialStep Step;

    /// <summary>Degrees turned while turning is being taught.</summary>
    public static float Total_Rotate;

    public bool ifShowOrvikTutorial() => false;

    public void NextStep() { }

    public void ShowTutorialMessage(string term, float seconds, bool freeze) { }

    public void RelaseAndHideTutorialMessage() { }
}
