using System.Globalization;
using System.Numerics;
using Raylib_cs;
using Place = (int X, int Y, int Width, int Height);

namespace Vornhale.Engine.Desktop;

/// <summary>Where the window is, how large it is, and whether it is in full screen. Kept in a file from one start to the next.</summary>
sealed unsafe class WindowPlace
{
    // Room left above a window for its title bar. A window that covers a whole monitor never comes back from full screen on GNOME; if more room were left, a
    // maximised one would come back smaller.
    const int TitleBar = 18;

    // Null: nothing is remembered.
    readonly string? m_file;
    Place m_place, m_filled;
    readonly bool m_wasRead, m_wasFullScreen;
    bool m_isFullScreen;

    /// <param name="folder">Null: nothing is remembered.</param>
    public WindowPlace(string? folder)
    {
        if (folder is null) return;
        m_file = Path.Combine(folder, "window.txt");
        try
        {
            var parts = File.ReadAllText(m_file).Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var n = parts.Select(part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray();
            if (n.Length != 5 || n[2] < 100 || n[3] < 100 || n[2] > 20000 || n[3] > 20000) return;
            m_place = (n[0], n[1], n[2], n[3]);
            (m_wasRead, m_wasFullScreen) = (true, n[4] != 0);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            // There is no such file, or it cannot be read: the usual window opens.
        }
    }

    /// <summary>Size at which the window opens, unless another one is asked for.</summary>
    public (int Width, int Height) Size => m_wasRead ? (m_place.Width, m_place.Height) : (1280, 720);

    /// <summary>
    /// Whether the window is hidden at first. If its last place is known, it is moved there before it shows, as a smaller monitor on the way would cut it to
    /// size. The very first window shows at once, as the system chooses its monitor. The exception is a Mac, where the library would not notice if the monitor
    /// cut it to size.
    /// </summary>
    public bool OpensHidden => m_wasRead || OperatingSystem.IsMacOS();

    /// <summary>Puts the window that has just opened where it stood last time, or beside others.</summary>
    /// <param name="number">Which of several windows this is, from 1.</param>
    /// <param name="count">How many windows there are. Several do not open in full screen.</param>
    /// <param name="hasWishedSize">Whether the player has asked for a size: the window is then not enlarged, and does not open in full screen.</param>
    public void Take(int number, int count, bool hasWishedSize)
    {
        if (m_file is not null)
        {
            if (m_wasRead) MoveTo(m_place.X, m_place.Y);
            else Raylib.PollInputEvents();
            Remember();

            // If a window is as large as its monitor when it opens, GNOME puts it into full screen, and lets go of it only once it is hidden.
            var monitor = FindMonitor();
            if (OperatingSystem.IsLinux() && m_place.Width >= monitor.Width && m_place.Height >= monitor.Height)
                Raylib.SetWindowState(ConfigFlags.HiddenWindow);
            var place = count > 1 ? Beside(number - 1, count) : Fit(m_wasRead || hasWishedSize ? m_place : Enlarge(m_place));
            if (place != m_place) Put(place);
        }
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        // Moves the window again, as KDE only listens once the window shows.
        if (m_wasRead) MoveTo(m_place.X, m_place.Y);
        if (m_wasFullScreen && !hasWishedSize && count < 2) ToggleFullScreen();
    }

    /// <summary>Doubles the size of the window if there is room for that: on a high-DPI screen the usual size would be tiny.</summary>
    static Place Enlarge(Place place)
    {
        var (room, width, height) = (FindRoom(), place.Width * 2, place.Height * 2);
        return room.Width <= width || room.Height <= height ? place
            : (room.X + (room.Width - width) / 2, room.Y + (room.Height - height) / 2, width, height);
    }

    /// <summary>Puts several windows beside each other: up to three in a row, four in two rows.</summary>
    static Place Beside(int index, int count)
    {
        var (columns, room) = (count == 4 ? 2 : count, FindRoom());
        var width = room.Width / columns;
        var height = Math.Min(width * 9 / 16, room.Height / ((count + columns - 1) / columns) - 40);
        return (room.X + index % columns * width, room.Y + index / columns * (height + 40), width, height);
    }

    /// <summary>The nearest place where all of the window shows: the screen that it was on last time may have been larger, or may be gone.</summary>
    static Place Fit(Place place)
    {
        var room = FindRoom();
        int width = Math.Min(place.Width, room.Width), height = Math.Min(place.Height, room.Height);
        return (Math.Clamp(place.X, room.X, room.X + room.Width - width), Math.Clamp(place.Y, room.Y, room.Y + room.Height - height), width, height);
    }

    /// <summary>Where the window's content can lie on its screen. Systems other than Windows see to most frames and bars themselves.</summary>
    static Place FindRoom()
    {
        if (OperatingSystem.IsWindows()) return WindowsDesk.FindRoom((nint)Raylib.GetWindowHandle());
        var (x, y, width, height) = FindMonitor();
        return (x, y + TitleBar, width, height - TitleBar);
    }

    static Place FindMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var corner = Raylib.GetMonitorPosition(monitor);
        return ((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }

    void Put(Place place)
    {
        m_place = place;
        Raylib.SetWindowSize(place.Width, place.Height);
        Raylib.SetWindowPosition(place.X, place.Y);
    }

    /// <summary>
    /// Moves the window, and waits for up to half a second until it is there: window managers take their time, and some have a will of their own.
    /// </summary>
    static void MoveTo(int x, int y)
    {
        Raylib.SetWindowPosition(x, y);
        for (var i = 0; i < 50 && Raylib.GetWindowPosition() != new Vector2(x, y); i++) Thread.Sleep(10);
    }

    public void ToggleFullScreen()
    {
        if (OperatingSystem.IsMacOS())
        {
            MacWindow.ToggleFullScreen();
            return;
        }
        if (m_isFullScreen)
        {
            // Checked before the window leaves full screen: afterwards, the library uses the middle of the window to find its monitor.
            var isSameMonitor = FindMonitor() == m_filled;
            Raylib.ToggleFullscreen();
            Put(isSameMonitor ? m_place : Fit(m_place));

            // Waits until the window has arrived. Otherwise, if the player went back to full screen at once, some place on its way would be remembered.
            MoveTo(m_place.X, m_place.Y);
        }
        else
        {
            Remember();
            m_filled = FindMonitor();

            // Moves the window onto its monitor first. Once it is as large as that, the library and some window managers each decide for themselves which
            // monitor it is on. It does not go into the corner, as most managers would keep it below their bars, and the wait for its arrival would be in vain.
            if (Raylib.GetMonitorCount() > 1) MoveTo(m_filled.X + 100, m_filled.Y + 100);

            // The window gets the screen's own size first, or the library would change the resolution.
            Raylib.SetWindowSize(m_filled.Width, m_filled.Height);
            Raylib.ToggleFullscreen();
        }
        m_isFullScreen = !m_isFullScreen;
    }

    void Remember()
    {
        var corner = Raylib.GetWindowPosition();
        m_place = ((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    public void Write()
    {
        if (m_file is null) return;
        if (!m_isFullScreen && !Raylib.IsWindowMinimized() && !(OperatingSystem.IsMacOS() && MacWindow.IsFullScreen)) Remember();
        if (m_place.Width == 0) return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(m_file)!);
            File.WriteAllText(m_file,
                string.Create(CultureInfo.InvariantCulture, $"{m_place.X} {m_place.Y} {m_place.Width} {m_place.Height} {(m_isFullScreen ? 1 : 0)}\n"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file could not be written: the next start uses what it held before, or opens the usual window.
        }
    }
}
