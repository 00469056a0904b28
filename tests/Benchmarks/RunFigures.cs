using System.Numerics;
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class RunFigures
{
    const int Minute = 60 * 60, Minutes = 10, Runs = 3;

    /// <summary>Frames from the order to begin anew until the run is under way: cover, slope and start, and the pool has its stock ready.</summary>
    const int Beginning = 5 * 60;

    internal sealed class Tally
    {
        public readonly List<double> underWay = new(Runs * Minutes * Minute), beginnings = [], covered = [];
        public long allocated;

        public void Add(double time, long bytes, bool isUnderWay)
        {
            (isUnderWay ? underWay : ScreenTransitionManager.Instance is { IsCovering: true } ? covered : beginnings).Add(time);
            if (isUnderWay) allocated += bytes;
        }
    }

    /// <summary>
    /// Whole rides of ten minutes as a player has them, display and all, on a new course each time. The first two minutes are for the
    /// compiler; every frame after them counts. <c>Run place=FossilValley hunter=avalanche</c> goes elsewhere, and sends another hunter.
    /// </summary>
    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var tally = new Tally();
        long memory = 0, growth = 0;
        var copies = 0;
        for (var run = 0; run < Runs; run++)
        {
            var platform = new HeadlessPlatform();
            Runtime.Start(platform, ScriptOrder.Options);
            new SceneObject("Tidying").Add<Tidying>();
            Rng.State = (uint)run + 1;
            SetOff();
            Ride(Minute, null);
            var copiesBefore = CountCopies();
            Ride(Minute, null);
            var memoryBefore = GC.GetTotalMemory(forceFullCollection: true);
            Ride((Minutes - 2) * Minute, tally);
            copies += CountCopies() - copiesBefore;
            memory = Math.Max(memory, Environment.WorkingSet);
            growth = Math.Max(growth, GC.GetTotalMemory(forceFullCollection: true) - memoryBefore);
            Runtime.Stop();
            if (Directory.Exists(platform.DataPath)) Directory.Delete(platform.DataPath, recursive: true);
        }
        var times = tally.underWay;
        times.Sort();
        Figure.Print("run.frame.median", times[times.Count / 2], "ms");
        Figure.Print("run.frame.p99", times[times.Count * 99 / 100], "ms");
        Figure.Print("run.frame.allocated", tally.allocated / (double)times.Count, "bytes");
        Figure.Print("run.speed", times.Count * 1000 / 60.0 / times.Sum(), "times real time");
        Figure.Print("run.restart.longest", tally.beginnings.Max(), "ms for one frame that is seen");
        Figure.Print("run.restart.covered", tally.covered.Max(), "ms for one frame behind the standing cover");
        Figure.Print("run.copies.late", copies, "made after the first minute");
        Figure.Print("run.memory", memory / 1e6, "MB");
        Figure.Print("run.memory.growth", growth / 1e6, "MB");
    }

    static int CountCopies() => Pool.Tables.Sum(table => table.ActiveCount + table.FreeCount);

    internal static void SetOff()
    {
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        while (GUIScreen.Get<GUIScreen_Title>() is not { IsOpen: true }) Runtime.Frame(1 / 60.0);
        Journey.Travel();
        if (Figure.Option("hunter") is { } hunter) Location.Instance!.spawnSettings.threatPrefab = AssetStore.Load<Threat>("Threats/" + hunter);
        Mission.Instance!.Begin();
        while (Player.Instance is null) Runtime.Frame(1 / 60.0);
    }

    /// <summary>What one can ride in this place: the pool has its stock of nothing else.</summary>
    static List<Player> Mounts => [.. Location.Instance!.preallocations.Select(wish => wish.prefab?.Get<Player_Mounted>()).OfType<Player>()];

    /// <summary>
    /// Hops now and then, always just ahead of the hunter. In each minute he falls twice and rides three animals; every other minute the
    /// run begins anew.
    /// </summary>
    internal static void Ride(int frames, Tally? tally)
    {
        for (var i = 0; i < frames; i++)
        {
            if (i % (2 * Minute) == Minute) Restart();
            if (Player.Instance is { } player) Steer(player, i);
            else if (GUIScreenManager.CurrentScreen is GUIScreen_Title) throw new InvalidOperationException("The ride ended early.");

            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = System.Diagnostics.Stopwatch.GetTimestamp();
            Runtime.Frame(1 / 60.0);
            var time = System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;

            // A picture is as large as it is.
            if (GUIScreenManager.CurrentScreen is GUIScreen_GamePhoto) continue;
            tally?.Add(time, GC.GetAllocatedBytesForCurrentThread() - before, isUnderWay: i % (2 * Minute) is < Minute or > Minute + Beginning);
        }
    }

    /// <summary>At once: the stars of goals reached would come first.</summary>
    static void Restart()
    {
        foreach (var goal in ChallengeManager.Instance!.GetAllUnfinalisedObjectives()) goal.IsFinalised = true;
        Mission.Instance!.Restart();
    }

    static void Steer(Player player, int frame)
    {
        player.LiftInput = frame % 100 < 5 ? 1 : 0;
        player.InvulnerabilityTimer = 1;
        if (Threat.Instance?.Object is { } threat && player.Object.Position.X - threat.Position.X is < 45 and var gap)
            threat.Position -= new Vector3(45 - gap, 0, 0);

        var second = frame % Minute / 60;
        if (frame % 60 != 0) return;

        // The sleigh driver is caught, too.
        if (second is 25) GUIPiece.Get<GUIPiece_SantaGift>()?.ShowAddedGift(player.Object.Position);
        if (second is 10 or 50) player.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        if (second is 20 or 30 or 40 && Mounts is var mounts && mounts[frame / 60 / 10 % mounts.Count] is var mount && mount.Name != player.Name)
            player.Dismount(false, false, false).Mount(mount, player.Object.Position, player.Object.Rotation, false, Vector2.Zero, null, sendEvents: true);
    }
}
