using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Support;
using static Vornhale.Gui.GUIScreen_Tutorials;

namespace Vornhale.Benchmarks;

/// <summary>The very first start: the longest frame as each question comes, and as time stops for the first lessons; and what both cost while they wait.</summary>
static class MorningFigures
{
    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var platform = new HeadlessPlatform { DataPath = Path.Combine(Path.GetTempPath(), "vornhale-" + Environment.ProcessId) };
        Runtime.Start(platform, ScriptOrder.Options);
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        while (GUIScreen.Get<GUIScreen_Tutorials>() is not { CurrentState: State.ChoosingCostume, TimeSinceOpen: > 2 }) Runtime.Frame(1 / 60.0);
        var screen = GUIScreen.Get<GUIScreen_Tutorials>()!;
        PrintRest("question.who");
        foreach (var (name, answer, next) in new[]
        {
            ("name", screen.maleButton!, State.PlayName), ("board", screen.SureEditName!, State.ChoosingEquipment), ("mug", screen.skisButton!, State.ChoosingDifficulty), ("ride", screen.easyButton!, State.StartingMission),
        })
        {
            Figure.Press(answer);
            var longest = 0.0;
            while (screen.CurrentState != next) longest = Math.Max(longest, Figure.Longest(1));
            Figure.Print($"question.{name}.longest", Math.Max(longest, Figure.Longest(60)), "ms");
        }

        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotate) Runtime.Frame(1 / 60.0);
        Figure.Print("lesson.flip.longest", UntilTimeStops(), "ms");
        PrintRest("lesson.flip");
        platform.Devices.keys[(int)Key.Space] = true;
        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_RotateDone) Runtime.Frame(1 / 60.0);
        platform.Devices.keys[(int)Key.Space] = false;
        while (OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right_Pre) Runtime.Frame(1 / 60.0);
        Figure.Print("lesson.trick.longest", UntilTimeStops(), "ms");
        PrintRest("lesson.trick");
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    static double UntilTimeStops()
    {
        var longest = 0.0;
        while (Time.Scale > 0) longest = Math.Max(longest, Figure.Longest(1));
        return Math.Max(longest, Figure.Longest(60));
    }

    static void PrintRest(string name)
    {
        for (var i = 0; i < 200; i++) Runtime.Frame(1 / 60.0);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 200; i++) Runtime.Frame(1 / 60.0);
        Figure.Print(name + ".rest.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / 200.0, "bytes");
    }
}
