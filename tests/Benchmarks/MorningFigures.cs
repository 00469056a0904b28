/*
 * Plays a newcomer's first start and prints its longest frames and its allocations at rest. It
 * answers the four opening questions by pressing their buttons, then runs frames up to the flip
 * lesson and the trick lesson and measures each as time stops. Every step relies on the one
 * before: the loops wait, without a limit, for a state which that step brings about.
 */
using Vornhale.Engine;
using Vornhale.Game;
using static Vornhale.Gui.GUIScreen_Tutorials;

namespace Vornhale.Benchmarks;

/// <summary>The very first start: the longest frame as each question comes, and as time stops for the first lessons; and what both cost while they
/// wait.</summary>
static class MorningFigures
{
    public static void Run()
    {
        using var game = new WholeGame();
        game.Open();
        while (GUIScreen.Get<GUIScreen_Tutorials>() is not { CurrentState: State.ChoosingCostume, TimeSinceOpen: > 2 }) Runtime.Frame(1 / 60.0);
        var screen = GUIScreen.Get<GUIScreen_Tutorials>()!;
        Figure.PrintRest("question.who");
        // Each answer is paired with the state it leads to. Only that state ends the wait below,
        // so the pairs must follow the game's own order of questions.
        foreach (var (name, answer, next) in new[]
        {
            ("name", screen.maleButton!, State.PlayName), ("board", screen.SureEditName!, State.ChoosingEquipment),
                ("mug", screen.skisButton!, State.ChoosingDifficulty), ("ride", screen.easyButton!, State.StartingMission),
        })
        {
            Figure.Press(answer);
            var longest = 0.0;
            while (screen.CurrentState != next) longest = Math.Max(longest, Figure.Longest(1));
            Figure.Print($"question.{name}.longest", Math.Max(longest, Figure.Longest(60)), "ms");
        }

        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotate) Runtime.Frame(1 / 60.0);
        Figure.Print("lesson.flip.longest", UntilTimeStops(), "ms");
        Figure.PrintRest("lesson.flip");
        // The key stays down over as many frames as the step needs to turn to RotateDone.
        game.Platform.Devices.keys[(int)Key.Space] = true;
        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone) Runtime.Frame(1 / 60.0);
        game.Platform.Devices.keys[(int)Key.Space] = false;
        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre) Runtime.Frame(1 / 60.0);
        Figure.Print("lesson.trick.longest", UntilTimeStops(), "ms");
        Figure.PrintRest("lesson.trick");
    }

    /// <summary>
    /// Runs on for 60 frames after the time scale has reached 0, so that work done just after the
    /// stop counts, too.
    /// </summary>
    static double UntilTimeStops()
    {
        var longest = 0.0;
        while (Time.Scale > 0) longest = Math.Max(longest, Figure.Longest(1));
        return Math.Max(longest, Figure.Longest(60));
    }
}
