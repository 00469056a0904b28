using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

public sealed class DesktopOptions
{
    public string Title { get; init; } = "Vornhale";

    public Texture? Icon { get; init; }

    /// <summary>Null: where the system keeps such things.</summary>
    public string? DataPath { get; init; }

    /// <summary>One of this computer's own addresses, for a game that shares it with others. Null: all of them.</summary>
    public System.Net.IPAddress? Address { get; init; }

    /// <summary>Zero: as the player left it.</summary>
    public int Width { get; init; }
    public int Height { get; init; }

    /// <summary>For several windows side by side: which one this is, from 1, and how many there are.</summary>
    public (int Number, int Count) Place { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>Tells the player why there will be no window, and ends the game: the library cannot come back from there.</summary>
    public Action<string>? GiveUp { get; init; }

    /// <summary>Unattended runs: no waiting between frames, nothing remembered, the focus taken for granted; who runs it mixes the sound.</summary>
    public bool IsUnattended { get; init; }
}

/// <summary>A window, its graphics, sound and devices by way of Raylib.</summary>
public sealed unsafe class DesktopPlatform : IPlatform, IWindow, ISystem, IDisposable
{
    const string WindowFile = "window.txt", NoGraphics = "The window could not be opened: is there a graphics driver with OpenGL 3.3?";

    // No such interface, no such version, no such picture, no screen. The sound begins at the same time, and fails in like words.
    static readonly string[] s_noGraphics = ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550", "GLFW: Failed to initialize",
        "PLATFORM: Failed to initialize"];

    static Action<string>? s_giveUp;

    readonly DesktopOptions m_options;
    readonly DesktopGraphics m_graphics;
    readonly DesktopInput m_input;
    readonly HeadlessPlatform m_scripted = new();
    readonly DesktopSound? m_sound;
    readonly bool m_canWrite;
    double m_lastFrame, m_nextFrame, m_drift;
    SystemFont? m_font;
    volatile bool m_closeRequested;
    bool m_isFullScreen, m_hadFocus, m_toldMinimised, m_keepsScreenOn, m_showsHand;
    int m_unseen;
    (int X, int Y, int Width, int Height) m_place;

    public DesktopPlatform(DesktopOptions options)
    {
        m_options = options;
        Network = new SystemNetwork(options.Address);
        DataPath = FindDataPath(options.DataPath);
        m_canWrite = CanWrite(DataPath);
        if (!options.IsUnattended) m_sound = new DesktopSound(options.HasSound);

        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
            && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")))
            throw new PlatformNotSupportedException("There is no screen here: neither DISPLAY nor WAYLAND_DISPLAY is set.");

        var isTraced = Environment.GetEnvironmentVariable("VORNHALE_TRACE") is not null;
        Raylib.SetTraceLogLevel(isTraced ? TraceLogLevel.Debug : TraceLogLevel.Warning);
        s_giveUp = options.GiveUp;
        if (!isTraced) Raylib.SetTraceLogCallback(&HearFault);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (options.IsUnattended ? 0 : ConfigFlags.VSyncHint));
        var remembered = options.IsUnattended ? null : ReadPlace();
        Raylib.InitWindow(options.Width > 0 ? options.Width : remembered?.Width ?? 1280, options.Height > 0 ? options.Height : remembered?.Height ?? 720,
            options.Title);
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
        if (remembered is { } place)
        {
            if (IsOnMonitor(place.X, place.Y)) Raylib.SetWindowPosition(place.X, place.Y);
            if (place.IsFullScreen) ToggleFullScreen();
        }
        if (options.Place.Count > 1) StandBeside(options.Place.Number - 1, options.Place.Count);
        else if (!options.IsUnattended && !m_isFullScreen)
        {
            FitToMonitor();
            RememberPlace();
        }
        m_graphics = new DesktopGraphics(() => (Width, Height));
        m_input = new DesktopInput(this);
        if (options.IsUnattended) IsWatched = false;
        else QuickClicks.Start((nint)Raylib.GetWindowHandle());
        m_lastFrame = m_nextFrame = Now;
    }

    /// <summary>Without a driver the library says so, and then falls over the window that it has not got.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HearFault(int level, sbyte* text, sbyte* values)
    {
        var fault = Logging.GetLogMessage((nint)text, (nint)values);
        foreach (var sign in s_noGraphics)
            if (fault.Contains(sign, StringComparison.Ordinal)) s_giveUp?.Invoke($"{NoGraphics}\n{fault}");
    }

    /// <summary>Up to three in a row, four in two.</summary>
    static void StandBeside(int index, int count)
    {
        var (columns, room) = (count == 4 ? 2 : count, FindRoom());
        var width = room.Width / columns;
        var height = Math.Min(width * 9 / 16, room.Height / ((count + columns - 1) / columns) - 40);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(room.X + index % columns * width, room.Y + index / columns * (height + 40));
    }

    /// <summary>Where the picture can lie on its screen. Other systems than Windows see to frames and bars themselves.</summary>
    static (int X, int Y, int Width, int Height) FindRoom()
    {
        if (OperatingSystem.IsWindows()) return WindowsDesk.FindRoom((nint)Raylib.GetWindowHandle());
        var monitor = Raylib.GetCurrentMonitor();
        var corner = Raylib.GetMonitorPosition(monitor);
        return ((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    public IWindow Window => this;
    public IGraphics Graphics => m_graphics;

    /// <summary>Unattended runs hear no real devices but <see cref="Devices"/>, which whoever runs them sets.</summary>
    public IInputSource Input => m_options.IsUnattended ? m_scripted : m_input;

    public InputState Devices => m_scripted.Devices;

    public ISystem System => this;

    public INetwork Network { get; }

    /// <summary>Writes a line over the finished picture, for those who look at many things at once.</summary>
    public void Caption(string text, int size) => m_graphics.Caption(text, size);

    // ---- window ----

    public int Width => Math.Max(1, Raylib.GetRenderWidth());
    public int Height => Math.Max(1, Raylib.GetRenderHeight());

    /// <summary>Pixels in one point of the window's own measure; more than 1 on fine screens of some systems.</summary>
    internal Vector2 PixelsPerPoint => new(Width / (float)Math.Max(1, Raylib.GetScreenWidth()), Height / (float)Math.Max(1, Raylib.GetScreenHeight()));

    public float DotsPerInch
    {
        get
        {
            var monitor = Raylib.GetCurrentMonitor();
            var millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
            return millimetres <= 0 ? 0 : Raylib.GetMonitorWidth(monitor) * PixelsPerPoint.X / (millimetres / 25.4f);
        }
    }

    // Where no window manager hands out the focus, the window counts as having it.
    public bool IsFocused => m_options.IsUnattended || !m_hadFocus || Raylib.IsWindowFocused();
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

    /// <summary>As if the player had closed the window; from any thread.</summary>
    public void Close() => m_closeRequested = true;

    /// <summary>What has to be done at once when Windows ends the session: afterwards there is no time left. Other systems send a signal, and wait.</summary>
    public Action? SessionEnding { set => WindowsMessages.SessionEnding = value; }

    public void Resize(int width, int height) => Raylib.SetWindowSize(width, height);

    public void ToggleFullScreen()
    {
        if (m_isFullScreen)
        {
            Raylib.ToggleFullscreen();
            Raylib.SetWindowSize(m_place.Width, m_place.Height);
            Raylib.SetWindowPosition(m_place.X, m_place.Y);
        }
        else
        {
            // In the screen's own size, or the library would change its resolution.
            RememberPlace();
            var monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            Raylib.ToggleFullscreen();
        }
        m_isFullScreen = !m_isFullScreen;
    }

    /// <summary>For unattended runs: frames of which no picture is taken are drawn plainly, and most of them not at all.</summary>
    public bool IsWatched
    {
        get => m_graphics.SmoothsEdges;
        set
        {
            m_graphics.SmoothsEdges = value;
            m_graphics.SkipsWindow = !value;
        }
    }

    /// <summary>Shows the frame, waits for the time of the next one, and hears the devices. Returns the seconds since the last call.</summary>
    public double Present()
    {
        if (m_options.IsUnattended)
        {
            // Now and then one is drawn after all, so that nothing can break unseen.
            if (!IsWatched) m_graphics.SkipsWindow = ++m_unseen % 10 != 0;
            if (!m_graphics.SkipsWindow) Raylib.SwapScreenBuffer();
        }
        else
        {
            if (!m_graphics.SkipsWindow) Raylib.SwapScreenBuffer();
            m_graphics.SkipsWindow = IsMinimised;
            WaitForNextFrame();
        }
        Hear();
        if (!Rests) m_toldMinimised = false;
        else if (Sleep()) return 1.0 / Time.TargetFrameRate;

        var now = Now;
        var seconds = now - m_lastFrame;
        m_lastFrame = now;
        return Steady(seconds);
    }

    void Hear()
    {
        Raylib.PollInputEvents();
        m_hadFocus |= Raylib.IsWindowFocused();
        if (Raylib.WindowShouldClose()) m_closeRequested = true;
        if (m_input.Hear()) ToggleFullScreen();
    }

    bool Rests => IsMinimised && !Runtime.StaysAwake;

    /// <summary>The game gets one more frame to hear that it is paused, then rests until the window is back.</summary>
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
        m_lastFrame = m_nextFrame = Now;
        m_drift = 0;
        return true;
    }

    void WaitForNextFrame()
    {
        var period = 1.0 / Math.Clamp(Time.TargetFrameRate, 10, 1000);
        m_nextFrame += period;
        var now = Now;
        if (m_nextFrame < now - period) m_nextFrame = now;

        // The system's sleep is coarse: the last stretch is waited out awake.
        while ((now = Now) < m_nextFrame)
        {
            if (m_nextFrame - now > 0.002) Thread.Sleep(1);
            else Thread.SpinWait(20);
        }
    }

    /// <summary>Clocks tremble, pictures come evenly: near the usual length a frame counts as exactly that long, and the difference is made good
    /// later.</summary>
    double Steady(double seconds)
    {
        var period = 1.0 / Math.Clamp(Time.TargetFrameRate, 10, 1000);
        m_drift += seconds - period;
        if (Math.Abs(m_drift) < period / 3 && Math.Abs(seconds - period) < period / 3) return period;
        var result = Math.Max(0, m_drift + period);
        m_drift = 0;
        return result;
    }

    // ---- the window's place ----

    static bool IsOnMonitor(int x, int y)
    {
        for (var i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var corner = Raylib.GetMonitorPosition(i);
            if (x >= corner.X - 50 && y >= corner.Y - 50 && x < corner.X + Raylib.GetMonitorWidth(i) - 100 && y < corner.Y + Raylib.GetMonitorHeight(i) - 100)
                return true;
        }
        return false;
    }

    // The screen may have been a larger one last time. Most window managers have seen to it by now; the others leave the window as it is.
    static void FitToMonitor()
    {
        Raylib.PollInputEvents();
        var (room, corner) = (FindRoom(), Raylib.GetWindowPosition());
        int width = Math.Min(Raylib.GetScreenWidth(), room.Width), height = Math.Min(Raylib.GetScreenHeight(), room.Height);
        if (width <= 0 || height <= 0) return;
        var fits = width == Raylib.GetScreenWidth() && height == Raylib.GetScreenHeight();
        if (!fits) Raylib.SetWindowSize(width, height);

        // All of it shall be seen; and without its title bar nobody could take hold of it.
        int x = Math.Clamp((int)corner.X, room.X, room.X + room.Width - width), y = Math.Clamp((int)corner.Y, room.Y, room.Y + room.Height - height);
        if (!fits || x != (int)corner.X || y != (int)corner.Y) Raylib.SetWindowPosition(x, y);
    }

    (int X, int Y, int Width, int Height, bool IsFullScreen)? ReadPlace()
    {
        try
        {
            var parts = File.ReadAllText(Path.Combine(DataPath, WindowFile)).Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var n = parts.Select(part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray();
            if (n.Length != 5 || n[2] < 100 || n[3] < 100 || n[2] > 20000 || n[3] > 20000) return null;
            m_place = (n[0], n[1], n[2], n[3]);
            return (n[0], n[1], n[2], n[3], n[4] != 0);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            return null;
        }
    }

    void RememberPlace()
    {
        var corner = Raylib.GetWindowPosition();
        m_place = ((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    void WritePlace()
    {
        if (!m_canWrite || m_options.IsUnattended) return;
        if (!m_isFullScreen && !Raylib.IsWindowMinimized()) RememberPlace();
        if (m_place.Width == 0) return;
        try
        {
            File.WriteAllText(Path.Combine(DataPath, WindowFile),
                string.Create(CultureInfo.InvariantCulture, $"{m_place.X} {m_place.Y} {m_place.Width} {m_place.Height} {(m_isFullScreen ? 1 : 0)}\n"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next start opens the usual window.
        }
    }

    // ---- system ----

    public string DataPath { get; }

    public string PackagePath => AppContext.BaseDirectory;

    public string LanguageCode
    {
        get
        {
            // The process runs in the invariant culture, so the system is asked itself.
            var name = OperatingSystem.IsWindows() ? WindowsLanguage()
                : Environment.GetEnvironmentVariable("LC_ALL") is { Length: > 0 } all ? all
                : Environment.GetEnvironmentVariable("LC_MESSAGES") is { Length: > 0 } messages ? messages
                : Environment.GetEnvironmentVariable("LANG") ?? "";
            return name.Length >= 2 && char.IsAsciiLetter(name[0]) && char.IsAsciiLetter(name[1]) && (name.Length == 2 || !char.IsAsciiLetter(name[2]))
                ? name[..2].ToLowerInvariant() : "";
        }
    }

    /// <summary>That of the menus: dates and numbers can follow another country.</summary>
    static string WindowsLanguage()
    {
        var name = stackalloc char[85];
        return LCIDToLocaleName(GetUserDefaultUILanguage(), name, 85, 0) > 0 ? new string(name) : "";
    }

    [DllImport("kernel32.dll")] static extern ushort GetUserDefaultUILanguage();
    [DllImport("kernel32.dll")] static extern int LCIDToLocaleName(uint language, char* name, int size, uint flags);

    public GlyphPicture? DrawGlyph(int character, int lineHeight) => (m_font ??= new SystemFont()).Draw(character, lineHeight);

    public void OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)) return;
        try
        {
            // As one argument to one program: nothing in an address is ever read as a command.
            if (OperatingSystem.IsWindows()) Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            else Process.Start(new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open")
            {
                ArgumentList = { uri.AbsoluteUri },
                RedirectStandardOutput = true, RedirectStandardError = true
            })?.Dispose();
        }
        catch (Exception e) when (e is global::System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning("No browser opens " + uri.AbsoluteUri);
        }
    }

    /// <summary>The folder that a platform will use, before there is one.</summary>
    public static string FindDataPath(string? wanted)
    {
        if (wanted is not null) return Path.GetFullPath(wanted);
        var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.GetFullPath(Path.Combine(folder.Length > 0 ? folder : Path.GetTempPath(), "Vornhale"));
    }

    static bool CanWrite(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var probe = Path.Combine(folder, ".probe-" + Environment.ProcessId);
            File.WriteAllBytes(probe, []);
            File.Delete(probe);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Told when something is to be saved.
            return false;
        }
    }

    public void Dispose()
    {
        WritePlace();
        m_sound?.Dispose();
        m_graphics.Free();
        Raylib.CloseWindow();
    }
}
