namespace Vornhale.Engine;

/// <summary>The two clocks of the game: game time, which <see cref="Scale"/> slows down or stops, and real time.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the start. Inside a fixed step: the time of that step.</summary>
    public static float Now => (float)NowExact;

    public static double NowExact { get; internal set; }

    /// <summary>Length of this frame in seconds of game time; inside a fixed step, that of the step.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Seconds of real time that the game has been running, whatever the scale.</summary>
    public static float RealNow => (float)RealNowExact;

    public static double RealNowExact { get; internal set; }

    public static float RealDelta { get; internal set; }

    /// <summary>Length of a fixed step in seconds of game time.</summary>
    public static float FixedDelta { get; set; } = 1f / 30f;

    /// <summary>0 stops the game, 1 is its normal speed.</summary>
    public static float Scale { get; set; } = 1f;

    public static int FrameCount { get; internal set; }

    /// <summary>Frames per second that the game aims for. A faster screen may get more.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>The wall clock. Tests set their own.</summary>
    public static Func<DateTime> Clock { get; set; } = () => DateTime.Now;
}
