using System.Numerics;

namespace Vornhale.Support;

/// <summary>Carries the rider down the course, past everything, and counts the things there.</summary>
public sealed class Census
{
    /// <summary>How far the rider is carried in each frame, in metres: less than the distance between two things.</summary>
    const float Step = 6;

    const float Height = 3;

    readonly Dictionary<SpawnParams, int> m_rules = [];
    readonly Dictionary<SpawnParams, int> m_last = [];
    readonly Dictionary<PoolTable, (int Count, int Loan)> m_things = [];

    /// <summary>How often each rule of the place has put something there.</summary>
    public IReadOnlyDictionary<SpawnParams, int> Rules => m_rules;

    /// <summary>How many copies of each template there were, whether a rule or other code put them there. The course itself does not count.</summary>
    public IEnumerable<(string Name, int Count)> Things => m_things.Where(thing => !thing.Key.ToString().EndsWith(" mesh", StringComparison.Ordinal))
        .GroupBy(thing => thing.Key.ToString(), (name, things) => (name, things.Sum(thing => thing.Value.Count)));

    /// <summary>
    /// Rules that have not put anything on the course yet. Rules only for the start of a ride are left out, as it is up to chance whether there is room for
    /// them.
    /// </summary>
    public IEnumerable<SpawnParams> Missing => m_rules.Where(rule => rule.Value == 0 && !rule.Key.checkMaxDistance).Select(rule => rule.Key);

    /// <summary>Takes the census. Call this once a ride is under way.</summary>
    /// <param name="stopsWhenComplete">Whether to stop as soon as every rule has put something on the course.</param>
    public static Census Take(float metres, bool stopsWhenComplete = false)
    {
        var census = new Census();
        var settings = Location.Instance!.spawnSettings;
        (SpawnLayer Layer, List<SpawnParams> Rules)[] layers = [(SpawnLayer.Game, settings.spawnParams), (SpawnLayer.NPCs, settings.npcSpawnParams),
            (SpawnLayer.Clouds, settings.cloudSpawnParams)];
        foreach (var (_, rules) in layers)
            foreach (var rule in rules) census.m_rules[rule] = 0;
        census.Begin(layers);
        var start = Way();
        while (Way() - start < metres && !(stopsWhenComplete && !census.Missing.Any()))
        {
            Carry();
            Runtime.Frame(1 / 60.0);
            foreach (var (layer, rules) in layers) census.Count(layer, rules);
            census.CountCopies();
        }
        return census;
    }

    /// <summary>Makes things that are already ahead count, too: all rules start from the earliest place at which any of them has put something.</summary>
    void Begin((SpawnLayer Layer, List<SpawnParams> Rules)[] layers)
    {
        foreach (var (layer, rules) in layers)
        {
            if (rules.Count == 0) continue;
            var start = rules.Min(rule => LastOf(layer, rule));
            foreach (var rule in rules) m_last[rule] = start;
        }
    }

    static int LastOf(SpawnLayer layer, SpawnParams rule) =>
        SpawnManager.GetInstance(layer)!.RegisterSpawnParams(rule).lastSpawnPosX - (int)Location.Instance!.AccumulatedOriginOffset.X;

    /// <summary>How far the rider has come, even if the world has been shifted back in between.</summary>
    static float Way() => Player.Instance!.Object.Position.X - Location.Instance!.AccumulatedOriginOffset.X;

    static void Carry()
    {
        if (Threat.Instance is { } hunter) hunter.Object.SetActive(false);
        var rider = Player.Instance!;
        var x = rider.Object.Position.X + Step;
        rider.InvulnerabilityTimer = 1;
        if (rider.Object.Get<Body>() is not { } body || PhysicsManager.Instance?.GetGroundHeight(x, out var ground) != true) return;
        (body.Position, body.Velocity) = (new Vector2(x, ground + Height), new Vector2(40, -20));
    }

    void Count(SpawnLayer layer, List<SpawnParams> rules)
    {
        foreach (var rule in rules)
        {
            var last = LastOf(layer, rule);

            // More than 1, as places may have been rounded when the world was shifted.
            if (last > m_last[rule] + 1) m_rules[rule]++;
            m_last[rule] = last;
        }
    }

    void CountCopies()
    {
        foreach (var table in Pool.Tables)
        {
            var (count, newest) = m_things.GetValueOrDefault(table);
            var loan = newest;
            foreach (var copy in table.ActiveObjects)
                if (Pool.LoanOf(copy) is var number && number > newest) (count, loan) = (count + 1, Math.Max(loan, number));
            if (loan > newest) m_things[table] = (count, loan);
        }
    }
}
