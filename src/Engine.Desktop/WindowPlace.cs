using System.Globalization;
using System.Numerics;
using Raylib_cs;
using Place = (int X, int Y, int Width, int Height);

namespace Vornhale.Engine.Desktop;

/// <summary>Where the window stands and how large it is, on the whole screen or not; kept in a file from one start to the next.</summary>
sealed unsafe class WindowPlace
{
    // What is left above a window for its title bar. One that covers a whole monitor never comes back from full screen on GNOME; with more
    // room, a maximised one would come back smaller.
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
            // The usual window, then.
        }
    }

    /// <summary>How large the window is to open.</summary>
    public (int Width, int Height) Size => m_wasRead ? (m_place.Width, m_place.Height) : (1280, 720);

    /// <summary>A window that knows its place is there before it shows: on its way, a smaller monitor would cut it to size. The first one shows
    /// at once, for the system chooses its monitor; only on a Mac the library would not hear of it if that one cuts it to size.</summary>
    public bool OpensHidden => m_wasRead || OperatingSystem.IsMacOS();

    /// <summary>Puts the window that has just opened where it stood last time, or beside others.</summary>
    /// <param name="number">Which of several windows this is, from 1.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="hasWishedSize">Whoever asks for a size, or for several windows, does not want the whole screen.</param>
    public void Take(int number, int count, bool hasWishedSize)
    {
        if (m_file is not null)
        {
            if (m_wasRead) MoveTo(m_place.X, m_place.Y);
            else Raylib.PollInputEvents();
            Remember();

            // GNOME already keeps a first window as large as its monitor in full screen, and lets go of it only when it has gone.
            var monitor = FindMonitor();
            if (OperatingSystem.IsLinux() && m_place.Width >= monitor.Width && m_place.Height >= monitor.Height)
                Raylib.SetWindowState(ConfigFlags.HiddenWindow);
            var place = count > 1 ? Beside(number - 1, count) : Fit(m_wasRead || hasWishedSize ? m_place : Enlarge(m_place));
            if (place != m_place) Put(place);
        }
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        // KDE only listens from now on.
        if (m_wasRead) MoveTo(m_place.X, m_place.Y);
        if (m_wasFullScreen && !hasWishedSize && count < 2) ToggleFullScreen();
    }

    /// <summary>On a very fine screen the usual window would be a small one.</summary>
    static Place Enlarge(Place place)
    {
        var (room, width, height) = (FindRoom(), place.Width * 2, place.Height * 2);
        return room.Width <= width || room.Height <= height ? place
            : (room.X + (room.Width - width) / 2, room.Y + (room.Height - height) / 2, width, height);
    }

    /// <summary>Up to three in a row, four in two.</summary>
    static Place Beside(int index, int count)
    {
        var (columns, room) = (count == 4 ? 2 : count, FindRoom());
        var width = room.Width / columns;
        var height = Math.Min(width * 9 / 16, room.Height / ((count + columns - 1) / columns) - 40);
        return (room.X + index % columns * width, room.Y + index / columns * (height + 40), width, height);
    }

    /// <summary>The nearest place where all of the window shows: its screen may have been a larger one last time, or is gone.</summary>
    static Place Fit(Place place)
    {
        var room = FindRoom();
        int width = Math.Min(place.Width, room.Width), height = Math.Min(place.Height, room.Height);
        return (Math.Clamp(place.X, room.X, room.X + room.Width - width), Math.Clamp(place.Y, room.Y, room.Y + room.Height - height), width, height);
    }

    /// <summary>Where the picture can lie on its screen. Other systems than Windows see to frames and bars themselves.</summary>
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

    /// <summary>Window managers take their time, and some have a will of their own.</summary>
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
            // Asked first: afterwards the library tells the monitor by the window's middle.
            var isSameMonitor = FindMonitor() == m_filled;
            Raylib.ToggleFullscreen();
            Put(isSameMonitor ? m_place : Fit(m_place));

            // Or somebody who goes there again at once would come back to wherever it was on its way.
            MoveTo(m_place.X, m_place.Y);
        }
        else
        {
            Remember();
            m_filled = FindMonitor();

            // Once it is that large, the library and some window managers each decide for themselves on which monitor it lies. Not into the corner:
            // most keep it below their bars there, and would be waited for in vain.
            if (Raylib.GetMonitorCount() > 1) MoveTo(m_filled.X + 100, m_filled.Y + 100);

            // In the screen's own size, or the library would change its resolution.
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
            // The next start opens the usual window.
        }
    }
}
