using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>The game's window, which is opened with Raylib, and everything else that the engine needs from a platform.</summary>
public sealed unsafe class DesktopPlatform : IPlatform, IWindow, IDisposable
{
    const string NoGraphics = "The window could not be opened: is there a graphics driver with OpenGL 3.3?";

    // What the library logs when there can be no window. The numbers mean: no OpenGL, not this version of it, no such pixel format, no screen. The sound device
    // is opened at the same time, and its errors use similar words, so the last two entries include their source.
    static readonly string[] s_noGraphics = ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550", "GLFW: Failed to initialize",
        "PLATFORM: Failed to initialize"];

    static Action<string>? s_giveUp;

    readonly DesktopOptions m_options;
    readonly DesktopGraphics m_graphics;
    readonly DesktopInput m_input;
    readonly HeadlessPlatform m_scripted = new();
    readonly DesktopSound? m_sound;
    readonly WindowPlace m_place;
    readonly FrameClock m_clock;
    volatile bool m_closeRequested;
    bool m_hadFocus, m_toldMinimised, m_keepsScreenOn, m_showsHand, m_hasSlept;
    (Vector2, bool) m_seenAt;
    int m_frames;

    /// <summary>When input was last read. Measured by a clock that keeps running on every system while the computer sleeps.</summary>
    DateTime m_heardAt = DateTime.UtcNow;
    Vector2 m_hiddenAt;

    public DesktopPlatform(DesktopOptions options)
    {
        m_options = options;
        Network = new SystemNetwork(options.Address);
        System = new DesktopSystem(FindDataPath(options.DataPath));
        m_place = new WindowPlace(options.IsUnattended ? null : System.DataPath);
        if (!options.IsUnattended) m_sound = new DesktopSound(options.HasSound);

        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
            && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")))
            throw new PlatformNotSupportedException("There is no screen here: neither DISPLAY nor WAYLAND_DISPLAY is set.");

        var isTraced = Environment.GetEnvironmentVariable("VORNHALE_TRACE") is not null;
        Raylib.SetTraceLogLevel(isTraced ? TraceLogLevel.Debug : TraceLogLevel.Warning);
        s_giveUp = options.GiveUp;
        if (!isTraced) Raylib.SetTraceLogCallback(&HearFault);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (options.IsUnattended ? 0 : ConfigFlags.VSyncHint)
            | (m_place.OpensHidden ? ConfigFlags.HiddenWindow : 0));
        var (width, height) = m_place.Size;
        Raylib.InitWindow(options.Width > 0 ? options.Width : width, options.Height > 0 ? options.Height : height, options.Title);
        if (!isTraced) Raylib.SetTraceLogLevel(TraceLogLevel.None);
        if (!Raylib.IsWindowReady()) throw new PlatformNotSupportedException(NoGraphics);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(480, 270);
        if (options.Icon is { } icon)
            fixed (uint* pixels = icon.Pixels)
                Raylib.SetWindowIcon(new Image
                {
                    Data = pixels, Width = icon.Width, Height = icon.Height, Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8
                });
        m_place.Take(options.Place.Number, options.Place.Count, options.Width > 0);
        m_graphics = new DesktopGraphics(() => (Width, Height));
        m_input = new DesktopInput(this);
        if (options.IsUnattended) IsWatched = false;
        else QuickClicks.Start((nint)Raylib.GetWindowHandle());
        m_clock = new FrameClock();
    }

    /// <summary>
    /// Gives up when the library reports that there can be no window. Otherwise, the library would crash next, as it relies on having a window.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HearFault(int level, sbyte* text, sbyte* values)
    {
        var fault = Logging.GetLogMessage((nint)text, (nint)values);
        foreach (var sign in s_noGraphics)
            if (fault.Contains(sign, StringComparison.Ordinal)) s_giveUp?.Invoke($"{NoGraphics}\n{fault}");
    }

    public IWindow Window => this;
    public IGraphics Graphics => m_graphics;

    /// <summary>Unattended runs ignore the real devices and read <see cref="Devices"/>, which the caller sets.</summary>
    public IInputSource Input => m_options.IsUnattended ? m_scripted : m_input;

    public InputState Devices => m_scripted.Devices;

    public ISystem System { get; }

    public INetwork Network { get; }

    /// <summary>Writes a line over the finished picture, for people who look at many things at once.</summary>
    public void Caption(string text, int size) => m_graphics.Caption(text, size);

    /// <summary>Returns the data folder that a platform will use, before there is a platform.</summary>
    public static string FindDataPath(string? wanted)
    {
        if (wanted is not null) return Path.GetFullPath(wanted);
        var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.GetFullPath(Path.Combine(folder.Length > 0 ? folder : Path.GetTempPath(), "Vornhale"));
    }

    // ---- window ----

    public int Width => Math.Max(1, Raylib.GetRenderWidth());
    public int Height => Math.Max(1, Raylib.GetRenderHeight());

    /// <summary>Pixels in one unit of the mouse's position: more than 1 on high-DPI screens of a Mac.</summary>
    internal static Vector2 PixelsPerPoint => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One;

    public float DotsPerInch
    {
        get
        {
            var monitor = Raylib.GetCurrentMonitor();
            var millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
            return millimetres <= 0 ? 0 : Raylib.GetMonitorWidth(monitor) * PixelsPerPoint.X / (millimetres / 25.4f);
        }
    }

    // A window that has never had the focus counts as having it, as there may be no window manager to give it. This does not hold if several windows play with
    // each other, as only one of them can have the focus. For one frame after the computer has slept, no window counts as having the focus, so that a ride is
    // paused.
    public bool IsFocused => m_options.IsUnattended || (!m_hasSlept && ((!m_hadFocus && m_options.Place.Count < 2) || Raylib.IsWindowFocused()));
    public bool IsMinimised => !m_options.IsUnattended && Raylib.IsWindowMinimized();
    public bool CloseRequested => m_closeRequested;

    public bool KeepsScreenOn
    {
        get => m_keepsScreenOn;
        set
        {
            if (m_keepsScreenOn == value) return;
            m_keepsScreenOn = value;
            if (!m_options.IsUnattended) ScreenSaver.Hold(value);
        }
    }

    public bool ShowsHand
    {
        get => m_showsHand;
        set
        {
            if (m_showsHand == value) return;
            m_showsHand = value;
            if (!m_options.IsUnattended) Raylib.SetMouseCursor(value ? MouseCursor.PointingHand : MouseCursor.Default);
        }
    }

    /// <summary>Ends the game as if the player had closed the window. May be called from any thread.</summary>
    public void Close() => m_closeRequested = true;

    /// <summary>
    /// What has to be done at once when Windows ends the session: afterwards there is no time left. Other systems ask the game to end, and wait a little.
    /// </summary>
    public Action? SessionEnding { set => WindowsMessages.SessionEnding = value; }

    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    /// <summary>In an unattended run, set this while taking a screenshot. Otherwise edges are not smoothed, and only one frame in ten is drawn.</summary>
    public bool IsWatched
    {
        get => m_graphics.SmoothsEdges;
        set
        {
            m_graphics.SmoothsEdges = value;
            m_graphics.SkipsWindow = !value;
        }
    }

    /// <summary>
    /// Shows the frame, waits for the time of the next one, and reads the devices. Unattended runs do not wait. Returns the seconds since the last call, not
    /// counting those for which the game slept while minimised.
    /// </summary>
    public double Present()
    {
        if (m_options.IsUnattended)
        {
            // One frame in ten is drawn after all, so that faults in drawing are noticed.
            if (!IsWatched) m_graphics.SkipsWindow = ++m_frames % 10 != 0;
            if (!m_graphics.SkipsWindow) Raylib.SwapScreenBuffer();
        }
        else
        {
            if (!m_graphics.SkipsWindow) Raylib.SwapScreenBuffer();
            m_graphics.SkipsWindow = IsMinimised;
            if (++m_frames % 100 == 0)
            {
                LookForScreen();
                if (m_keepsScreenOn) ScreenSaver.Delay();
            }
            m_clock.WaitForNextFrame();
        }
        Hear();
        if (!m_options.IsUnattended)
        {
            BringBackPointer();
            ShowPointer();
        }
        if (!Rests) m_toldMinimised = false;
        else if (Sleep()) return 1.0 / Time.TargetFrameRate;
        return m_clock.Measure();
    }

    /// <summary>
    /// Finds out the refresh rate of the screen. The answer can take as long as a frame, so it is asked for only after the window has moved, or has gained or
    /// lost the focus. Without the focus or a graphics card, the game keeps to its own rate, so that it draws no more frames than needed.
    /// </summary>
    void LookForScreen()
    {
        var seenAt = (Raylib.GetWindowPosition(), IsFocused);
        if (m_seenAt == seenAt) return;

        // A screen that has just been unplugged has no width any more, and the library would crash if it were asked for its rate.
        var monitor = Raylib.GetCurrentMonitor();
        if (Raylib.GetMonitorWidth(monitor) <= 0) return;
        m_seenAt = seenAt;
        m_clock.ScreenRate = IsFocused && !m_graphics.IsSoftware ? Raylib.GetMonitorRefreshRate(monitor) : 0;
    }

    void Hear()
    {
        const double longestFrame = 10;
        var now = DateTime.UtcNow;
        m_hasSlept = (now - m_heardAt).TotalSeconds > longestFrame;
        m_heardAt = now;
        Raylib.PollInputEvents();
        m_hadFocus |= Raylib.IsWindowFocused();
        if (Raylib.WindowShouldClose()) m_closeRequested = true;
        if (m_input.Hear()) m_place.ToggleFullScreen();
    }

    /// <summary>
    /// During a ride, brings the pointer back into the window when the mouse button is released: after a trick it may be far outside, where the next jump would
    /// be a click in another program. Not done while the button is held, or nobody could pull any further at the edge.
    /// </summary>
    void BringBackPointer()
    {
        const float margin = 5;
        if (!m_keepsScreenOn || !Raylib.IsMouseButtonReleased(MouseButton.Left)) return;

        // The window's size is worked out from its pixels, as the library's GetScreenWidth keeps its old value if the screen grows during full screen.
        var (at, size) = (Raylib.GetMousePosition(), new Vector2(Width, Height) / PixelsPerPoint);
        var inside = Vector2.Clamp(at, new Vector2(margin), size - new Vector2(margin));
        if (inside != at) Raylib.SetMousePosition((int)inside.X, (int)inside.Y);
    }

    /// <summary>
    /// Hides the pointer from players who use keys or a pad. During a ride it takes a real movement to bring it back, or it would flash for players who jump by
    /// mouse and do tricks by keys.
    /// </summary>
    void ShowPointer()
    {
        const float realMovement = 10;

        // If the pointer changed while a button is held, the library would miss the release on X11.
        if (Raylib.IsMouseButtonDown(MouseButton.Left) || Raylib.IsMouseButtonDown(MouseButton.Right)) return;
        var (at, isHidden) = (Raylib.GetMousePosition(), (bool)Raylib.IsCursorHidden());
        var hides = UiInput.Scheme == ControlScheme.Controller || (isHidden && m_keepsScreenOn && Vector2.Distance(at, m_hiddenAt) < realMovement);
        if (hides == isHidden) return;
        m_hiddenAt = at;
        if (hides) Raylib.HideCursor();
        else Raylib.ShowCursor();
    }

    bool Rests => IsMinimised && !Runtime.StaysAwake;

    /// <summary>Gives the game one more frame, in which it is told that it is paused. After that, waits until the window is back.</summary>
    bool Sleep()
    {
        if (!m_toldMinimised)
        {
            m_toldMinimised = true;
            return false;
        }
        m_sound?.Pause(true);
        while (Rests && !m_closeRequested)
        {
            Thread.Sleep(30);
            Hear();
        }
        m_sound?.Pause(false);
        m_clock.Restart();
        return true;
    }

    public void Dispose()
    {
        m_place.Write();
        m_sound?.Dispose();
        m_graphics.Free();
        Raylib.CloseWindow();
    }
}
