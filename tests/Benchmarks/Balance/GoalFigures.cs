using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// Each goal of a place as the only one that is open: how near different hands come to it, one after another. Only those who dive or take photos
/// have a plan. <c>Goal place=Moon runs=8 only=Flips seed=2</c>. What stays at nothing either asks for a plan or never comes by.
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
        Ride.Begin(platform, uint.Parse(Figure.Option("seed") ?? "1") * 7919);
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
            var (shares, seconds) = (new List<string>(), 0f);
            for (var run = 1; run <= runs && !goal.IsComplete; run++)
            {
                var ride = new Ride(MakeHand(goal, run), platform) { IsMotif = goal is Challenge_Photo photo ? photo.Suits : null };
                ride.Play();
                seconds += ride.Seconds;
                goal.Load();
                shares.Add($"{100 * goal.BestCompletionRatio:0} %");
                CurveFigures.GoHome(platform);
            }
            Console.WriteLine($"{goal.Name}\t{string.Join(", ", shares)}\tin {seconds / shares.Count:0} s each");
        }
        Ride.End(platform);
    }

    static Hand MakeHand(Challenge goal, int run) => goal switch
    {
        Challenge_Piledrive dive => new DivingHand(dive.piledriveRequirements.materials),
        Challenge_DiePiledrive => new DivingHand([]),
        _ => s_hands[(run - 1) % s_hands.Length](),
    };

    /// <summary>Has a plan: rides with care to such ground, or until he is nearly caught, and from then on comes down on his head.</summary>
    sealed class DivingHand(SurfaceMaterial[] grounds) : Hand
    {
        const float Near = 60;

        readonly CarefulHand m_first = new() { Delay = 0.18f };

        public override bool Holds(Player rider, Sight sight, float time)
        {
            if (rider is Player_Tumble || !IsThere(rider)) return m_first.Holds(rider, sight, time);
            return IsFlying(rider) ? NoseBelowSlope(rider, 10) is > -165 and < 90 : time % 0.6f < 0.3f;
        }

        bool IsThere(Player rider) => grounds.Length > 0 ? grounds.Contains(rider.Actor?.LastGroundContactMaterial)
            : Threat.Instance is { } hunter && rider.Object.Position.X - hunter.Object.Position.X < Near;
    }
}
