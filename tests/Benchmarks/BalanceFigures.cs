/*
 * Plays the same eleven seeds with two simple thumbs and prints how long, how far and how well
 * they rode. Print plays the runs one after another and sums them up; Ride starts the game,
 * presses its way in from the title, and asks the thumb before each frame whether the space key is
 * down. The runtime is stopped and its data deleted before the next run starts.
 */
using System.Reflection;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>How long runs last, for whoever tunes the mountain: one who touches nothing, and one who hops over whatever is in the way, shows a trick and lands on the skis.</summary>
static class BalanceFigures
{
    /// <summary>
    /// An odd number of runs has a true middle: 11 / 2 is 5, the sixth in order. Longest is in
    /// seconds, and a run that reaches it counts as 600.
    /// </summary>
    const int Runs = 11, Longest = 600;

    public static void Run()
    {
        Print("idle", _ => 0);
        Print("hopper", rider => (rider.Object.Get<Actor>()!.OnGround ? HasToHop(rider) : IsNoseLow(rider)) ? 1 : 0);
    }

    static void Print(string name, Func<Player, float> thumb)
    {
        // Without ToArray, each figure below would play all the runs again.
        var runs = Enumerable.Range(1, Runs).Select(seed => Ride((uint)seed * 7919, thumb)).ToArray();
        Figure.Print($"balance.{name}.seconds.shortest", runs.Min(run => run.Seconds), "s");
        Figure.Print($"balance.{name}.seconds.median", runs.Order().ElementAt(Runs / 2).Seconds, "s");
        Figure.Print($"balance.{name}.seconds.longest", runs.Max(run => run.Seconds), "s");
        Figure.Print($"balance.{name}.distance.median", runs.Select(run => run.Metres).Order().ElementAt(Runs / 2), "m");
        Figure.Print($"balance.{name}.score.median", runs.Select(run => run.Score).Order().ElementAt(Runs / 2), "points");
        // Total points by total seconds, so a long run weighs more than a short one.
        Figure.Print($"balance.{name}.pace", runs.Sum(run => run.Score) / runs.Sum(run => run.Seconds), "points a second");
    }

    /// <summary>A rock or spikes half a second ahead, on the ground.</summary>
    static bool HasToHop(Player rider)
    {
        var here = rider.Object.Position;
        foreach (var obstacle in SpawnManager.GetInstance(SpawnLayer.Game)!.Object.Children[0].Children)
        {
            if (!obstacle.IsActive) continue;
            var ahead = obstacle.Position.X - here.X;
            if (ahead is > 2 and < 14 && (obstacle.Name == "rock" || obstacle.Name == "spikes")) return true;
        }
        return false;
    }

    static bool IsNoseLow(Player rider)
    {
        // The normal turned a quarter clockwise points down the slope: (0, 1) becomes (1, 0),
        // level ground, where any nose below 8 degrees counts as low. It looks ten metres ahead,
        // to where he is about to land.
        var (height, normal) = (0f, System.Numerics.Vector2.UnitY);
        PhysicsManager.Instance!.GetGroundHeightAndNormal(rider.Object.Position.X + 10, ref height, ref normal);
        return GeometryUtils.NormaliseAngle180(rider.Object.EulerAngles.Z) < GeometryUtils.RotationFromRight(new(normal.Y, -normal.X)) + 8;
    }

    static (float Seconds, float Metres, int Score) Ride(uint seed, Func<Player, float> thumb)
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        var platform = new HeadlessPlatform();
        Runtime.Start(platform, ScriptOrder.Options);
        Rng.State = seed;
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        Until<GUIScreen_Title>();
        var go = GUIPiece.Get<GUIPiece_CommonGoButton>()!.button!;
        go.OnPress(true);
        go.OnPress(false);
        Until<GUIScreen_Game>();
        var (frames, metres, score) = (0, 0f, 0);
        for (; frames < Longest * 60 && GUIScreenManager.CurrentScreen is GUIScreen_Game; frames++)
        {
            if (Player.Instance is { } rider) platform.Devices.keys[(int)Key.Space] = thumb(rider) > 0;
            // The trick key goes down only along with space and more than three metres up, so
            // small hops stay plain.
            platform.Devices.keys[(int)Key.Left] = platform.Devices.keys[(int)Key.Space] && Player.Instance?.Actor is { OnGround: false, HeightAboveGround: > 3 };
            (metres, score) = (Mission.Instance!.CurrentDistance, Mission.Instance.Score);
            Runtime.Frame(1 / 60.0);
        }
        Runtime.Stop();
        Directory.Delete(platform.DataPath, recursive: true);
        return (frames / 60f, metres, score);
    }

    static void Until<T>() where T : GUIScreen
    {
        while (GUIScreenManager.CurrentScreen is not T { IsTransitioning: false }) Runtime.Frame(1 / 60.0);
    }
}
