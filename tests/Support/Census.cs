using System.Numerics;

namespace Vornhale.Support;

/// <summary>Carries the rider down the course, past everything, and counts what he meets.</summary>
public sealed class Census
{
    /// <summary>Metres a frame: less than the room that two things need.</summary>
    const float Step = 6;

    const float Height = 3;

    readonly Dictionary<SpawnParams, int> m_rules = [];
    readonly Dictionary<SpawnParams, int> m_last = [];
    readonly Dictionary<PoolTable, (int Count, int Loan)> m_things = [];

    /// <summary>How often each rule of the place has put something there.</summary>
    public IReadOnlyDictionary<SpawnParams, int> Rules => m_rules;

    /// <summary>Copies of each template, whoever put them there. The course itself does not count.</summary>
    public IEnumerable<(string Name, int Count)> Things => m_things.Where(thing => !thing.Key.ToString().EndsWith(" mesh", StringComparison.Ordinal))
        .GroupBy(thing => thing.Key.ToString(), (name, things) => (name, things.Sum(thing => thing.Value.Count)));

    /// <summary>Rules that have put nothing there yet. Whether there is room for what only opens a ride is up to chance.</summary>
    public IEnumerable<SpawnParams> Missing => m_rules.Where(rule => rule.Value == 0 && !rule.Key.checkMaxDistance).Select(rule => rule.Key);

    /// <summary>Once a ride is under way.</summary>
    /// <param name="stopsWhenComplete">As soon as everything has been there once.</param>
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

    /// <summary>What stands ahead already counts, too: whoever has put nothing there yet was last seen where the walk began.</summary>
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

    /// <summary>The world is shifted back now and then.</summary>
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

            // Where the world was shifted, it may have been rounded.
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
