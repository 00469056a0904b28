using System.Collections;

namespace Vornhale.Game;

/// <summary>
/// The lessons of the first slope: a flip, a trick, and the wind below an eagle. Each begins by itself when its moment has come, and time waits until the
/// player has done it. How far he is stands in the save game; whoever has learnt it all is left alone.
/// </summary>
public sealed class OrvikTutorialManager : Singleton<OrvikTutorialManager>
{
    public enum OrvikTutorialStep
    {
        OrvikTutorialStep_Jump = 0, OrvikTutorialStep_Rotate = 1, OrvikTutorialStep_Rotating = 2, OrvikTutorialStep_RotateDone = 3,
        OrvikTutorialStep_Up_Down_Left_Right_Pre = 4, OrvikTutorialStep_Up_Down_Left_Right = 5, OrvikTutorialStep_EAGLE = 6,
        OrvikTutorialStep_EAGLE_ING = 7, OrvikTutorialStep_EAGLEDone = 8, OrvikTutorialStep_Finish = 9,
    }

    /// <summary>Height at which there is time for a flip, for a trick, and for the wind.</summary>
    public const float FlipHeight = 10, TrickHeight = 3, WindHeight = 20;

    /// <summary>Degrees after which he comes round by himself. At 180 he would hang head down.</summary>
    public const float FlipDone = 270;

    /// <summary>Height below which the lesson of the flip ends: there is no room left to turn.</summary>
    public const float TooLow = 5;

    const string Freeze = "pausescreen", FirstCourse = "Mission_Main_FrostPeaks", Eagle = "Player_Eagle";
    const float PauseAfterFlip = 3;

    /// <summary>How far the player has come.</summary>
    public static OrvikTutorialStep Step;

    /// <summary>Degrees turned while turning is being taught.</summary>
    public static float Total_Rotate;

    /// <summary>A trick is taught in a jump of its own, not at the end of the flip.</summary>
    bool m_hasLanded;

    protected override void OnCreated()
    {
        base.OnCreated();
        Total_Rotate = 0;
        Mission.Stopped += OnRunStopped;
    }

    protected override void OnDestroyed()
    {
        Mission.Stopped -= OnRunStopped;
        base.OnDestroyed();
    }

    // ---- when ----

    public bool ifShowOrvikTutorial() =>
        !(Screens.Current.IsBoosterShown && Player.Instance is { } player && player.Object.Name != Eagle)
        && Mission.Instance is { IsRunning: true, IsMultiplayer: false, Name: FirstCourse };

    public static bool isShow() => Screens.Current.IsLessonShown;

    /// <summary>The one whose time has come begins.</summary>
    internal void Watch(Player player)
    {
        if (Step == OrvikTutorialStep.OrvikTutorialStep_EAGLE_ING && player.Actor is { OnGround: true })
        {
            // Down here there is no wind. The next eagle explains it again.
            Step = Before(Step);
            RelaseAndHideTutorialMessage();
        }
        if (Step is not (OrvikTutorialStep.OrvikTutorialStep_Rotate or OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre)) return;

        // Whoever has been caught, or flies off with a jetpack, neither turns nor does tricks.
        if (player is not Player_Skier { Actor: { } body } || !ifShowOrvikTutorial()) return;
        if (Step == OrvikTutorialStep.OrvikTutorialStep_Rotate)
        {
            // This one begins only on skis: no key turns a bed, nor most animals. In the first frame beyond an edge he still counts as standing, which would
            // end it at once.
            if (player.GetType() == typeof(Player_Skier) && body.HeightAboveGround > FlipHeight && !body.OnGround) Begin();
            return;
        }
        m_hasLanded |= body.OnGround;
        if (m_hasLanded && body.HeightAboveGround > TrickHeight && !body.OnGround && !player.IsPerformingTrick) Begin();
    }

    internal void TeachWind(Player eagle)
    {
        // Whoever falls off near the ground has no wind to learn on, and meets it again.
        if (ifShowOrvikTutorial() && Step == OrvikTutorialStep.OrvikTutorialStep_EAGLE && eagle.Actor is { HeightAboveGround: >= WindHeight }) Begin();
    }

    void Begin()
    {
        NextStep();
        ShowTutorialMessage("", 100, true);
    }

    // ---- steps ----

    public void NextStep()
    {
        var before = Step++;
        if (Step == OrvikTutorialStep.OrvikTutorialStep_Rotating) Total_Rotate = 0;
        if (before == OrvikTutorialStep.OrvikTutorialStep_Rotating) StartRoutine(WaitAndNextStep(PauseAfterFlip));
        var (label, id) = Step switch
        {
            OrvikTutorialStep.OrvikTutorialStep_RotateDone => ("rotate", "ORVIK_TUTORIAL_COMPLETE_ROTATE"),
            OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right => ("trick", "ORVIK_TUTORIAL_COMPLETE_TRICK"),
            OrvikTutorialStep.OrvikTutorialStep_EAGLEDone => ("wind", "ORVIK_TUTORIAL_COMPLETE_WIND"),
            _ => ("", ""),
        };
        if (label.Length == 0) return;
        OrvikSDKManager.EventWithSwitchScreenAndType(id, OrvikSDKManager.EventKind.NONE, "");
        OrvikSDKManager.EventWithJson("ORVIK_TUTORIAL", label);
        OrvikDataAnalytics.TrackCustomEvent("ORVIK_TUTORIAL", new Dictionary<string, int> { [label] = 1 });
    }

    public IEnumerator WaitAndNextStep(float waitTime)
    {
        yield return new WaitSeconds(waitTime);

        // The run may have ended meanwhile, and the step with it.
        if (Step != OrvikTutorialStep.OrvikTutorialStep_RotateDone) yield break;
        Step++;
        m_hasLanded = false;
    }

    /// <summary>A lesson that is broken off by the end of the run comes again in the next one, and time goes on for the title.</summary>
    void OnRunStopped()
    {
        Step = Before(Step);
        if (isShow()) RelaseAndHideTutorialMessage();
        else ReleaseScreen();
    }

    /// <summary>A lesson that was broken off begins anew.</summary>
    internal static OrvikTutorialStep Before(OrvikTutorialStep step) => step switch
    {
        OrvikTutorialStep.OrvikTutorialStep_Rotating => OrvikTutorialStep.OrvikTutorialStep_Rotate,
        OrvikTutorialStep.OrvikTutorialStep_RotateDone => OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre,
        OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right => OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre,
        OrvikTutorialStep.OrvikTutorialStep_EAGLE_ING => OrvikTutorialStep.OrvikTutorialStep_EAGLE,
        _ => step,
    };

    // ---- the signs ----

    public void ShowTutorialMessage(string message, float stayTime, bool frozen)
    {
        if (message.Length > 0)
            CommentManager.Instance?.ShowMessage(new CommentMessage { text = message, expression = CommentExpression.Talk_Wide }, stayTime, false);
        if (!frozen) return;
        Screens.Current.ShowLesson(Step);
        WaitAndFrozen();
    }

    public void RelaseAndHideTutorialMessage()
    {
        ReleaseScreen();
        CommentManager.Instance?.Hide();
        HideOrvikTutorial();
    }

    public void WaitAndFrozen() => TimeScaleManager.SetTimeScale(Freeze, 0);

    public void ReleaseScreen() => TimeScaleManager.SetTimeScale(Freeze, 1);

    public void HideOrvikTutorial() => Screens.Current.HideLesson();

    // Putting the game in the background ends the lesson that is shown.
    protected override void OnPaused(bool paused)
    {
        if (!paused || !isShow()) return;
        NextStep();
        RelaseAndHideTutorialMessage();
    }
}
