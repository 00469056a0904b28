namespace Vornhale.Game;

/// <summary>
/// Seeded sections of the one random generator. Whoever lays out the course draws inside its own section and so gets the same
/// numbers for the same run seed, whatever else happens in between.
/// </summary>
public static class RandomUtils
{
    static int s_savedSeed;
    static object? s_owner;

    /// <summary>The run's seed.</summary>
    public static int InitialSeed { get; set; }

    /// <summary>Somebody lays out the course right now.</summary>
    public static bool IsSeeded => s_owner is not null;

    public static void BeginSeed(int seed, object context)
    {
        System.Diagnostics.Debug.Assert(s_owner is null, $"A seeded section of {s_owner} is still open.");
        s_owner = context;
        s_savedSeed = (int)Rng.State;
        Rng.State = (uint)seed;
    }

    /// <summary>Where the section's sequence goes on next time. Call it in a finally block, so that no fault leaves the section open.</summary>
    public static int EndSeed()
    {
        var reached = (int)Rng.State;
        s_owner = null;
        Rng.State = (uint)s_savedSeed;
        return reached;
    }
}
