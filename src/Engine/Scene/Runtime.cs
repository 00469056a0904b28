namespace Vornhale.Engine;

public sealed class RuntimeOptions
{
    /// <summary>One number per component type; lower numbers run first. A type without a number takes that of its base class, or else 0.</summary>
    public IReadOnlyDictionary<Type, int> ScriptOrder { get; init; } = new Dictionary<Type, int>();
}

/// <summary>Starts the engine on a platform, steps it frame by frame, and ends it.</summary>
public static class Runtime
{
    // A frame that took longer counts as this long, so that nothing leaps after a pause. Only Time.RealNow counts all of it.
    const double LongestFrame = 0.1;

    static double s_gameNow, s_stepNow;
    static bool s_quitRequested;

    /// <summary>Number of the game's own thread; 0 while there is no game.</summary>
    static int s_thread;

    public static IPlatform Platform { get; private set; } = new HeadlessPlatform();

    public static RuntimeOptions Options { get; private set; } = new();

    /// <summary>The window is minimised and <see cref="StaysAwake"/> is off, or the game is about to close.</summary>
    public static bool IsPaused { get; private set; }

    public static bool IsFocused { get; private set; } = true;

    /// <summary>The main loop ends when this is true.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>For parts of the engine that save when the game is paused or ends; components have hooks of their own.</summary>
    public static event Action? Pausing;

    public static void Start(IPlatform platform, RuntimeOptions? options = null)
    {
        Platform = platform;
        Options = options ?? new RuntimeOptions();
        s_thread = Environment.CurrentManagedThreadId;
        IsFocused = platform.Window.IsFocused;
        Lighting.World = new Lighting();
        Material.Defaults = new Material("defaults");
    }

    /// <summary>
    /// Throws when called from a recipe, or from any thread but the game's own. Only that thread may copy objects, bring them to life or use <see cref="Rng"/>.
    /// Recipes never may, as they can run on other threads. Without this, breaking the rule would mostly go unnoticed until two threads meet.
    /// </summary>
    internal static void KeepToGame()
    {
        if (AssetStore.Recipe is { } path)
            throw new InvalidOperationException($"The recipe of \"{path}\" may not copy objects, bring them to life or use Rng.");
        if (s_thread != 0 && s_thread != Environment.CurrentManagedThreadId)
            throw new InvalidOperationException("Only the main thread may copy objects, bring them to life or use Rng.");
    }

    /// <summary>
    /// One frame: input, first-frame hooks, fixed steps, frame hooks, routines, delayed calls, tweens, poses, after-frame hooks,
    /// drawing, end of frame. The same with and without a window.
    /// </summary>
    public static void Frame(double realSeconds)
    {
        var seconds = Math.Clamp(realSeconds, 0, LongestFrame);
        Time.FrameCount++;
        Time.RealNowExact += realSeconds;
        Time.RealDelta = (float)seconds;
        HearWindow();

        Time.Delta = (float)(seconds * Time.Scale);
        Input.Step();
        UiInput.Step();
        Lifecycle.RunStarts();

        s_gameNow += seconds * Time.Scale;
        RunFixedSteps();
        Time.NowExact = s_gameNow;
        Time.Delta = (float)(seconds * Time.Scale);

        Lifecycle.RunStarts();
        Loop.Frame.Run();
        Routines.Step();
        DelayedCalls.Step();
        TweenWork.StepAll(afterFrame: false);
        Animation.Step();
        Lifecycle.RunStarts();
        Loop.AfterFrame.Run();
        TweenWork.StepAll(afterFrame: true);
        TweenWork.Sweep();
        ParticleSystem.StepAll();
        Mixer.Step();
        Lifecycle.RunStarts();
        UiRenderer.Step();
        Drawing.DrawFrame();
        Routines.EndOfFrame();
        Drawing.EndFrame();
        Lifecycle.DestroyCondemned();
        Loop.Settle();
        if (s_quitRequested) TellQuitting();
    }

    static void RunFixedSteps()
    {
        var step = (double)Time.FixedDelta;
        if (Time.Scale <= 0 || s_stepNow + step > s_gameNow + 1e-9)
        {
            Physics.Interpolate((float)Math.Clamp((s_gameNow - s_stepNow) / step, 0, 1));
            return;
        }
        Physics.BeginSteps();
        while (Time.Scale > 0 && s_stepNow + step <= s_gameNow + 1e-9)
        {
            s_stepNow += step;
            Time.NowExact = s_stepNow;
            Time.Delta = (float)step;
            Lifecycle.RunStarts();
            Loop.FixedStep.Run();
            Lifecycle.RunStarts();
            Physics.Step((float)step);
        }
        Physics.Interpolate((float)Math.Clamp((s_gameNow - s_stepNow) / step, 0, 1));
    }

    /// <summary>Keeps the game going while its window is minimised: set while other players depend on it.</summary>
    public static bool StaysAwake { get; set; }

    static void HearWindow()
    {
        var window = Platform.Window;
        var rests = window.IsMinimised && !StaysAwake;
        if (rests != IsPaused)
        {
            IsPaused = rests;
            TellPaused();
        }
        if (window.IsFocused != IsFocused)
        {
            IsFocused = window.IsFocused;
            Loop.FocusChanged.Run();
        }
        if (window.CloseRequested) Quit();
    }

    static void TellPaused()
    {
        Loop.Paused.Run();
        if (IsPaused) Pausing?.Invoke();
    }

    /// <summary>Ends the main loop after this frame. Components are told "paused", then "quitting", so that nothing is lost.</summary>
    public static void Quit() => s_quitRequested = true;

    static void TellQuitting()
    {
        if (IsQuitting) return;

        // Accepts a text that is still being typed, as if the player had clicked elsewhere, so that it is saved with the rest. It is not submitted.
        UiInput.Selected?.Get<TextInput>()?.Deselect();
        IsPaused = true;
        Loop.Paused.Run();
        Loop.Quitting.Run();

        // Last, so that what the hooks above have changed is saved too.
        Pausing?.Invoke();
        IsQuitting = true;
    }

    /// <summary>
    /// Destroys everything and waits until the player's files are written. After that, the process can end or start a new game (<see cref="StaticState"/>).
    /// </summary>
    public static void Stop()
    {
        while (SceneRoots.All.Count > 0) SceneRoots.All[^1].DestroyNow();
        Loop.Settle();
        FileWriter.WaitForAll();
        s_gameNow = s_stepNow = 0;
        s_quitRequested = IsQuitting = IsPaused = false;
        StaticState.Restore();
    }
}
