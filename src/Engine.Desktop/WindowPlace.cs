using System.Globalization;
using System.Numerics;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Where the window stands and how large it is, on the whole screen or not; kept in a file from one start to the next.</summary>
sealed unsafe class WindowPlace
{
    // How far from a monitor's corner the game itself puts a window: its title bar needs room, and one that covers the whole monitor
    // before it goes to full screen never comes back from there on GNOME.
    const int Inset = 50;

    // Null: nothing is remembered.
    readonly string? m_file;
    (int X, int Y, int Width, int Height) m_place;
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

    /// <summary>A window that knows its place is there before it shows: on its way, a smaller monitor would cut it to size.</summary>
    public bool OpensHidden => m_wasRead;

    /// <summary>Puts the window that has just opened where it stood last time, or beside others.</summary>
    /// <param name="number">Which of several windows this is, from 1.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="hasWishedSize">Whoever asks for a size, or for several windows, does not want the whole screen.</param>
    public void Take(int number, int count, bool hasWishedSize)
    {
        var isInReach = m_wasRead && IsInReach();
        if (isInReach) Raylib.SetWindowPosition(m_place.X, m_place.Y);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);

        // KDE only listens from now on.
        if (isInReach) MoveTo(m_place.X, m_place.Y);
        if (m_wasFullScreen && !hasWishedSize && count < 2) ToggleFullScreen();
        if (count > 1) StandBeside(number - 1, count);
        else if (m_file is not null && !m_isFullScreen)
        {
            if (m_wasRead || hasWishedSize || !Enlarge()) FitToMonitor();
            Remember();
        }
    }

    /// <summary>On a very fine screen the usual window would be a small one.</summary>
    bool Enlarge()
    {
        var (room, width, height) = (FindRoom(), Size.Width * 2, Size.Height * 2);
        if (room.Width <= width || room.Height <= height) return false;
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowPosition(room.X + (room.Width - width) / 2, room.Y + (room.Height - height) / 2);
        return true;
    }

    /// <summary>Window managers take their time, and some have a will of their own.</summary>
    static void MoveTo(int x, int y)
    {
        Raylib.SetWindowPosition(x, y);
        for (var i = 0; i < 50 && Raylib.GetWindowPosition() != new Vector2(x, y); i++) Thread.Sleep(10);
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

    public void ToggleFullScreen()
    {
        if (m_isFullScreen)
        {
            Raylib.ToggleFullscreen();
            var monitor = Raylib.GetCurrentMonitor();
            if (!IsInReach() || m_place.Width > Raylib.GetMonitorWidth(monitor) || m_place.Height > Raylib.GetMonitorHeight(monitor))
            {
                // Its monitor is gone, or another one is in its place.
                var room = FindRoom();
                m_place = (room.X + Inset, room.Y + Inset, Math.Min(m_place.Width, room.Width - 2 * Inset), Math.Min(m_place.Height, room.Height - 2 * Inset));
            }
            Raylib.SetWindowSize(m_place.Width, m_place.Height);
            Raylib.SetWindowPosition(m_place.X, m_place.Y);
        }
        else
        {
            Remember();
            var monitor = Raylib.GetCurrentMonitor();
            var (corner, width, height) = (Raylib.GetMonitorPosition(monitor), Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));

            // Once it is that large, the library and some window managers each decide for themselves on which monitor it lies.
            if (Raylib.GetMonitorCount() > 1) MoveTo((int)corner.X + Inset, (int)corner.Y + Inset);

            // In the screen's own size, or the library would change its resolution.
            Raylib.SetWindowSize(width, height);
            Raylib.ToggleFullscreen();
        }
        m_isFullScreen = !m_isFullScreen;
    }

    /// <summary>Whether somebody could take hold of the title bar there.</summary>
    bool IsInReach()
    {
        for (var i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var (x, y) = (m_place.X - Raylib.GetMonitorPosition(i).X, m_place.Y - Raylib.GetMonitorPosition(i).Y);
            if (x + m_place.Width >= 100 && y >= -50 && x < Raylib.GetMonitorWidth(i) - 100 && y < Raylib.GetMonitorHeight(i) - 100) return true;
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

    void Remember()
    {
        var corner = Raylib.GetWindowPosition();
        m_place = ((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
    }

    public void Write()
    {
        if (m_file is null) return;
        if (!m_isFullScreen && !Raylib.IsWindowMinimized()) Remember();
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
