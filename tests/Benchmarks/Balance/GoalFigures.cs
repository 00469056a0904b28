using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// Each goal of a place as the only one that is open: how near different hands come to it that do not aim at it, one after another.
/// <c>Goal place=Moon runs=8 only=Flips</c>. What stays at nothing either asks for a plan or never comes by.
/// </summary>
static class GoalFigures
{
    static readonly Func<Hand>[] s_hands =
        [() => new CarefulHand { Delay = 0.18f, ShowsOff = true }, () => new CarefulHand { ShowsOff = true, Hops = true }, () =>
            new CarefulHand { Delay = 0.18f }, () => new GlidingHand(), () => new RhythmicHand(1, 0), () => new RhythmicHand(0, 1), () =>
            new NewcomersHand(1), () => new NewcomersHand(2)];

    public static void Run()
    {
        if (Figure.Option("place") is null) return;
        var runs = int.Parse(Figure.Option("runs") ?? "8");
        var wanted = (Figure.Option("only") ?? "").Split(',');
        var platform = new HeadlessPlatform();
        Ride.Begin(platform, 7919);
        foreach (var place in MissionManager.Instance!.mainMissions) SaveGameManager.CoinBuyItem(0, place.Name, 1);
        Journey.Travel();
        var mission = MissionManager.Instance.CurrentMainMission!;
        foreach (var goal in mission.challenges)
        {
            if (!wanted.Any(word => goal.Name.Contains(word, StringComparison.Ordinal))) continue;
            foreach (var other in mission.challenges)
            {
                SaveGameManager.SetChallengeValue(other.Name, other == goal ? 0 : 1_000_000);
                other.IsFinalised = other != goal;
                other.Load();
            }
            mission.MirrorMode = goal.mirrorMode;
            var shares = new List<string>();
            for (var run = 1; run <= runs && !goal.IsComplete; run++)
            {
                new Ride(s_hands[(run - 1) % s_hands.Length](), platform).Play();
                goal.Load();
                shares.Add($"{100 * goal.BestCompletionRatio:0} %");
                CurveFigures.GoHome(platform);
            }
            Console.WriteLine($"{goal.Name}\t{string.Join(", ", shares)}");
        }
        Ride.End(platform);
    }
}
