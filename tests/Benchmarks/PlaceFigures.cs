using System.Diagnostics;
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Support;

namespace Vornhale.Benchmarks;

/// <summary>Travels through all places, twice round: what the player waits for behind the cover, and what the machine keeps of it.</summary>
static class PlaceFigures
{
    const double FrameLength = 1 / 60.0;

    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var platform = new HeadlessPlatform { DataPath = Path.Combine(Path.GetTempPath(), "vornhale-" + Environment.ProcessId) };
        Runtime.Start(platform, ScriptOrder.Options);
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true, TimeSinceOpen: > 1 }) Frame();

        var missions = MissionManager.Instance!;
        for (var round = 1; round <= 2; round++)
        {
            foreach (var mission in missions.mainMissions.Skip(1).Append(missions.mainMissions[0]))
            {
                if (missions.CurrentMainMission == mission) continue;
                missions.SelectMainMission(mission, false);
                var (longest, covered) = (0.0, Stopwatch.StartNew());
                while (missions.IsLoadingMission) longest = Math.Max(longest, Frame());
                Figure.Print($"place.{mission.mapCameraNode}.{round}.covered", covered.Elapsed.TotalMilliseconds, "ms");
                for (var i = 0; i < 90; i++) longest = Math.Max(longest, Frame());
                Figure.Print($"place.{mission.mapCameraNode}.{round}.frame.longest", longest, "ms");
            }
            GC.Collect();
            GC.WaitForPendingFinalizers();
            Figure.Print($"place.memory.{round}", GC.GetTotalMemory(true) / 1e6, "MB");
        }
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
    }

    /// <summary>At the pace of a screen: what is built beside the game takes its time, too.</summary>
    static double Frame()
    {
        var start = Stopwatch.StartNew();
        Runtime.Frame(FrameLength);
        var time = start.Elapsed;
        var rest = TimeSpan.FromSeconds(FrameLength) - time;
        if (rest > TimeSpan.Zero) Thread.Sleep(rest);
        return time.TotalMilliseconds;
    }
}
