namespace Vornhale.Game;

/// <summary>
/// Seeded sections of the one random generator. Code that lays out the course draws its numbers inside a section of its own, and so gets the same numbers for
/// the same run seed, whatever else happens in between.
/// </summary>
public static class RandomUtils
{
    static int s_savedSeed;
    static object? s_owner;

    /// <summary>The run's seed.</summary>
    public static int InitialSeed { get; set; }

    /// <summary>Whether a seeded section is open, because part of the course is being laid out.</summary>
    public static bool IsSeeded => s_owner is not null;

    public static void BeginSeed(int seed, object context)
    {
        System.Diagnostics.Debug.Assert(s_owner is null, $"A seeded section of {s_owner} is still open.");
        s_owner = context;
        s_savedSeed = (int)Rng.State;
        Rng.State = (uint)seed;
    }

    /// <summary>
    /// Ends the section, and returns the seed with which to go on next time. Call it in a finally block, so that no error leaves the section open.
    /// </summary>
    public static int EndSeed()
    {
        var reached = (int)Rng.State;
        s_owner = null;
        Rng.State = (uint)s_savedSeed;
        return reached;
    }
}
