using System.Numerics;
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class RunFigures
{
    const int Minute = 60 * 60, Minutes = 10, Runs = 3;

    /// <summary>
    /// Whole rides of ten minutes as a player has them, display and all, on a new course each time. The first two minutes are for the
    /// compiler; every frame after them counts.
    /// </summary>
    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var times = new double[Runs * (Minutes - 2) * Minute];
        long allocated = 0, memory = 0, growth = 0;
        int counted = 0, copies = 0;
        for (var run = 0; run < Runs; run++)
        {
            var platform = new HeadlessPlatform();
            Runtime.Start(platform, ScriptOrder.Options);
            Rng.State = (uint)run + 1;
            SetOff();
            Ride(Minute, null);
            var copiesBefore = CountCopies();
            Ride(Minute, null);
            var memoryBefore = GC.GetTotalMemory(forceFullCollection: true);
            allocated += Ride((Minutes - 2) * Minute, times.AsSpan(counted));
            counted += (Minutes - 2) * Minute;
            copies += CountCopies() - copiesBefore;
            memory = Math.Max(memory, Environment.WorkingSet);
            growth = Math.Max(growth, GC.GetTotalMemory(forceFullCollection: true) - memoryBefore);
            Runtime.Stop();
            if (Directory.Exists(platform.DataPath)) Directory.Delete(platform.DataPath, recursive: true);
        }
        Array.Sort(times);
        Figure.Print("run.frame.median", times[times.Length / 2], "ms");
        Figure.Print("run.frame.p99", times[times.Length * 99 / 100], "ms");
        Figure.Print("run.frame.allocated", allocated / (double)times.Length, "bytes");
        Figure.Print("run.speed", times.Length * 1000 / 60.0 / times.Sum(), "times real time");
        Figure.Print("run.copies.late", copies, "made after the first minute");
        Figure.Print("run.memory", memory / 1e6, "MB");
        Figure.Print("run.memory.growth", growth / 1e6, "MB");
    }

    static int CountCopies() => Pool.Tables.Sum(table => table.ActiveCount + table.FreeCount);

    static void SetOff()
    {
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true }) Runtime.Frame(1 / 60.0);
        Mission.Instance!.Begin();
        while (Player.Instance is null) Runtime.Frame(1 / 60.0);
    }

    /// <summary>Hops now and then, always just ahead of the avalanche. Returns the bytes that the frames allocated.</summary>
    static long Ride(int frames, Span<double> times)
    {
        var allocated = 0L;
        for (var i = 0; i < frames; i++)
        {
            var player = Player.Instance ?? throw new InvalidOperationException("The ride ended early.");
            player.LiftInput = i % 100 < 5 ? 1 : 0;
            player.InvulnerabilityTimer = 1;
            if (Threat.Instance?.Object is { } threat && player.Object.Position.X - threat.Position.X is < 45 and var gap) threat.Position -= new Vector3(45 - gap, 0, 0);

            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            Runtime.Frame(1 / 60.0);
            if (times.Length > 0) times[i] = System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        return allocated;
    }
}
