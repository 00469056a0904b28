using System.Collections;

namespace Vornhale.Game;

/// <summary>
/// The lessons of the first course: a flip, a trick, and gliding on the wind after an eagle ride. Each lesson begins by itself when its moment has come, and
/// time stands still until the player does what it asks for. The save game remembers how far they have come. Once they have learnt everything, they are left
/// alone.
/// </summary>
public sealed class OrvikTutorialManager : Singleton<OrvikTutorialManager>
{
    public enum OrvikTutorialStep
    {
        OrvikTutorialStep_Jump = 0, OrvikTutorialStep_Rotate = 1, OrvikTutorialStep_Rotating = 2, OrvikTutorialStep_RotateDone = 3,
        OrvikTutorialStep_Up_Down_Left_Right_Pre = 4, OrvikTutorialStep_Up_Down_Left_Right = 5, OrvikTutorialStep_EAGLE = 6,
        OrvikTutorialStep_EAGLE_ING = 7, OrvikTutorialStep_EAGLEDone = 8, OrvikTutorialStep_Finish = 9,
    }

    /// <summary>Minimum heights above the ground for the flip, trick and wind lessons, so that there is time for them.</summary>
    public const float FlipHeight = 10, TrickHeight = 3, WindHeight = 20;

    /// <summary>Degrees after which the rider finishes the flip by himself. At 180 he would be upside down.</summary>
    public const float FlipDone = 270;

    /// <summary>Height below which the flip lesson ends if the player lets go of the key, as there is no room left to turn.</summary>
    public const float TooLow = 5;

    const string Freeze = "pausescreen", FirstCourse = "Mission_Main_FrostPeaks", Eagle = "Player_Eagle";
    const float PauseAfterFlip = 3;

    /// <summary>The step that the player has reached.</summary>
    public static OrvikTutorialStep Step;

    /// <summary>How many degrees the rider has turned during the flip lesson.</summary>
    public static float Total_Rotate;

    /// <summary>Whether the rider has landed since the flip: a trick is taught in a jump of its own.</summary>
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

    /// <summary>Begins the flip lesson or the trick lesson, if its moment has come.</summary>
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
            // The flip is not taught on mounts, as beds and most animals cannot turn over. In the first frame after riding over an edge, the rider still counts
            // as standing on the ground, which would end the lesson at once.
            if (player.GetType() == typeof(Player_Skier) && body.HeightAboveGround > FlipHeight && !body.OnGround) Begin();
            return;
        }
        m_hasLanded |= body.OnGround;
        if (m_hasLanded && body.HeightAboveGround > TrickHeight && !body.OnGround && !player.IsPerformingTrick) Begin();
    }

    internal void TeachWind(Player eagle)
    {
        // The wind lesson needs some height. A rider who leaves his eagle near the ground gets it with the next eagle.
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

    /// <summary>
    /// Called when a run has ended. A lesson that was broken off begins again in the next run. If the lesson had stopped time, time goes on, so that the title
    /// screen does not stand still.
    /// </summary>
    void OnRunStopped()
    {
        Step = Before(Step);
        if (isShow()) RelaseAndHideTutorialMessage();
        else ReleaseScreen();
    }

    /// <summary>The step at which a lesson that was broken off begins again.</summary>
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

    // Minimising the window ends the lesson that is shown. The sign of the last lesson can still be on screen when that lesson is over.
    protected override void OnPaused(bool paused)
    {
        if (!paused || !isShow()) return;
        if (Step != OrvikTutorialStep.OrvikTutorialStep_EAGLEDone) NextStep();
        RelaseAndHideTutorialMessage();
    }
}
