using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;
using Vornhale.Game.Tests;

namespace Vornhale.Benchmarks;

static class RunFigures
{
    const int Minute = 60 * 60, WarmUp = 4 * Minute;

    /// <summary>A minute of a run, without a window: what the game and its draw lists cost.</summary>
    public static void Run()
    {
        StaticState.Keep(typeof(GameConst).Assembly);
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        Runtime.Start(new HeadlessPlatform(), ScriptOrder.Options);
        FrostRun.SetUp();
        for (var i = 0; i < 12; i++) Runtime.Frame(1 / 60.0);
        FrostRun.Start();

        var frame = 0;
        var allocated = 0L;
        var times = Figure.Measure(WarmUp, Minute, () =>
        {
            // A hop now and then.
            Player.Instance!.LiftInput = ++frame % 100 < 5 ? 1 : 0;
            if (frame == WarmUp + 1) allocated = GC.GetAllocatedBytesForCurrentThread();
            Runtime.Frame(1 / 60.0);
        });
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Figure.Print("run.frame.median", times[times.Length / 2], "ms");
        Figure.Print("run.frame.p99", times[times.Length * 99 / 100], "ms");
        Figure.Print("run.frame.allocated", allocated / (double)Minute, "bytes");
        Figure.Print("run.speed", 60_000 / times.Sum(), "times real time");
        Runtime.Stop();
    }
}
