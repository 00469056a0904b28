using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

/// <summary>
/// How long different hands last on the same courses, what they earn, and what a careful one gets to see; for whoever tunes a place, a
/// hunter or a mount. Without further words it is the first mountain as it is played:
/// <c>Balance hand=careful place=FrostPeaks hunter=avalanche mount=yeti courses=24</c>. With a mount, the rider gets a new one whenever he is
/// on his own feet. <c>event=OneFall</c> is one of the arcade cabinet's rides, <c>difficulty=hard</c> the other way to play,
/// <c>wear=Item_Scarf_Fox,Item_Costume_Owl</c> what he has on. <c>held=20 minutes=1 size=720x900</c> keeps the hunter so far behind him, to see
/// whether it is seen.
/// </summary>
static class BalanceFigures
{
    static readonly (string Name, Func<int, Hand> Make)[] s_hands =
    [
        ("careful", _ => new CarefulHand { Delay = 0.28f, Misses = 0.07f, ShowsOff = Figure.Option("event") is "Show" or "Dares" }),
        ("expert", _ => new CarefulHand { Delay = 0.18f, ShowsOff = true, KnowsTheSea = true }),
        ("newcomer", person => new NewcomersHand(person)),
        ("idle", _ => new RhythmicHand(0, 1)),
        ("leaving", _ => new LeavingHand()),
        ("holding", _ => new RhythmicHand(1, 0)),
        ("tapping", _ => new RhythmicHand(0.1f, 0.8f)),
        ("gliding", _ => new GlidingHand()),
        ("mashing5", _ => new RhythmicHand(0.1f, 0.1f)),
        ("mashing10", _ => new RhythmicHand(0.05f, 0.05f)),
        ("hammering", _ => new HammeringHand()),
    ];

    /// <summary>Presses every key in turn, whatever happens.</summary>
    sealed class HammeringHand : Hand
    {
        static readonly Key[] s_keys = [Key.Left, Key.Up, Key.Right, Key.Down];

        public override bool Holds(Player rider, Sight sight, float time) => time % 0.8f < 0.1f;

        public override Key? Trick(Player rider, float time) => time % 0.2f < 0.1f ? s_keys[(int)(time * 5) % s_keys.Length] : null;
    }

    public static void Run()
    {
        var courses = int.Parse(Figure.Option("courses") ?? "24");
        foreach (var (name, make) in s_hands)
        {
            if (Figure.Option("hand") is { } wanted && wanted != name) continue;
            var rides = Enumerable.Range(1, courses).Select(course => Ride.Play(make(course), (uint)course * 7919)).ToArray();
            Print("balance." + name, rides);
            if (name == "careful") PrintView(rides);
        }
    }

    static void Print(string name, Ride[] rides)
    {
        var kilometres = rides.Sum(ride => ride.Metres) / 1000;
        Figure.Print(name + ".seconds.shortest", rides.Min(ride => ride.Seconds), "s");
        Figure.Print(name + ".seconds.median", Median(rides.Select(ride => ride.Seconds)), "s");
        Figure.Print(name + ".seconds.longest", rides.Max(ride => ride.Seconds), "s");
        Figure.Print(name + ".metres.median", Median(rides.Select(ride => ride.Metres)), "m");
        Figure.Print(name + ".points.median", Median(rides.Select(ride => (float)ride.Points)), "points");
        var points = rides.Select(ride => (float)ride.Points).Order().ToArray();
        Figure.Print(name + ".points.best", points[points.Length * 9 / 10], "points in the best tenth of the rides: " + string.Join(' ', points));
        var stunts = rides.SelectMany(ride => ride.Earned).GroupBy(row => row.Key, row => row.Value).OrderByDescending(row => row.Sum()).Take(6)
            .Select(row => $"{row.Sum() / rides.Length} {row.Key}");
        Figure.Print(name + ".stunts", rides.Average(ride => ride.Earned.Values.Sum()), "points a run: " + string.Join(", ", stunts));
        Figure.Print(name + ".coins", rides.Average(ride => ride.Coins), $"a run, {rides.Sum(ride => ride.Coins) / kilometres:0} a kilometre, " +
            $"{rides.Sum(ride => ride.Coins) * 60 / rides.Sum(ride => ride.Seconds):0} a minute");
        Figure.Print(name + ".tokens", rides.Average(ride => ride.Tokens), $"a run, {rides.Sum(ride => ride.Tokens) / kilometres:0.0} a kilometre");
        var goals = rides.SelectMany(ride => ride.Goals).GroupBy(goal => goal).OrderByDescending(group => group.Count())
            .Select(group => $"{group.Count()} {group.Key}");
        Figure.Print(name + ".goals", rides.Average(ride => ride.Goals.Length), "a run: " + string.Join(", ", goals));
        Figure.Print(name + ".hunted", 100 * rides.Sum(ride => ride.SecondsHunted) / rides.Sum(ride => ride.Seconds),
            "% of the time with the hunter in the picture");
        foreach (var body in rides.SelectMany(ride => ride.Bodies).GroupBy(body => body.Key, body => body.Value))
        {
            var (seconds, metres) = (body.Sum(part => part.Seconds), body.Sum(part => part.Metres));
            Figure.Print($"{name}.pace.{body.Key}", metres / seconds, $"m/s in {100 * seconds / rides.Sum(ride => ride.Seconds):0} % of the time");
        }
        var falls = rides.SelectMany(ride => ride.Falls).ToArray();
        var causes = falls.GroupBy(cause => cause).OrderByDescending(group => group.Count()).Select(group => $"{group.Count()} {group.Key}");
        Figure.Print(name + ".falls", falls.Length * 60 / rides.Sum(ride => ride.Seconds), "a minute: " + string.Join(", ", causes));
    }

    static void PrintView(Ride[] rides)
    {
        // Short hops end where one has long been looking.
        var landings = rides.SelectMany(ride => ride.Sight.Landings).Where(landing => landing.Flight > 2).Select(landing => landing.Seen).ToArray();
        Figure.Print("view.warning.median", Median(rides.SelectMany(ride => ride.Sight.Warnings)), "s");
        Figure.Print("view.landing.median", Median(landings), "s that the place has been in the picture, after flights of two seconds and more");
        Figure.Print("view.landing.late", 100.0 * landings.Count(seen => seen < 1) / Math.Max(1, landings.Length), "% of them less than a second");
        Figure.Print("view.hunter", 100 * rides.Sum(ride => ride.SecondsFaced) / Math.Max(1, rides.Sum(ride => ride.SecondsChased)),
            "% of the time that it is twenty metres behind him, one sees its face");
        Figure.Print("ride.ground", rides.Sum(ride => ride.SecondsOnGround) / rides.Sum(ride => ride.Seconds), "of the time");
    }

    static float Median(IEnumerable<float> values)
    {
        var sorted = values.Order().ToArray();
        return sorted.Length == 0 ? 0 : sorted[sorted.Length / 2];
    }
}
