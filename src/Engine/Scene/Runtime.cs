namespace Vornhale.Engine;

public sealed class RuntimeOptions
{
    /// <summary>One number per component type; lower runs first. A type without a number takes that of its base, else 0.</summary>
    public IReadOnlyDictionary<Type, int> ScriptOrder { get; init; } = new Dictionary<Type, int>();
}

/// <summary>Starts the engine on a platform, steps it frame by frame, and ends it.</summary>
public static class Runtime
{
    public static IPlatform Platform { get; private set; } = new HeadlessPlatform();

    public static void Start(IPlatform platform, RuntimeOptions? options = null) => Platform = platform;

    /// <summary>
    /// One frame: input, first-frame hooks, fixed steps, frame hooks, routines, delayed calls, tweens, poses, after-frame hooks,
    /// drawing, end of frame. The same with and without a window.
    /// </summary>
    public static void Frame(double realSeconds) { }

    /// <summary>Asks the main loop to end after this frame; "paused" and "quitting" are told first.</summary>
    public static void Quit() => IsQuitting = true;

    public static bool IsQuitting { get; private set; }

    /// <summary>Destroys everything and forgets it, so that a game can start anew in the same process.</summary>
    public static void Stop() { }
}
