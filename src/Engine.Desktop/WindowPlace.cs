using System.Globalization;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Where the window stands and how large it is, on the whole screen or not; kept in a file from one start to the next.</summary>
sealed unsafe class WindowPlace
{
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

    /// <summary>Puts the window that has just opened where it stood last time, or beside others.</summary>
    /// <param name="number">Which of several windows this is, from 1.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="hasWishedSize">Whoever asks for a size, or for several windows, does not want the whole screen.</param>
    public void Take(int number, int count, bool hasWishedSize)
    {
        if (m_wasRead && IsOnMonitor(m_place.X, m_place.Y)) Raylib.SetWindowPosition(m_place.X, m_place.Y);
        if (m_wasFullScreen && !hasWishedSize && count < 2) ToggleFullScreen();
        if (count > 1) StandBeside(number - 1, count);
        else if (m_file is not null && !m_isFullScreen)
        {
            FitToMonitor();
            Remember();
        }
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
            Raylib.SetWindowSize(m_place.Width, m_place.Height);
            Raylib.SetWindowPosition(m_place.X, m_place.Y);
        }
        else
        {
            // In the screen's own size, or the library would change its resolution.
            Remember();
            var monitor = Raylib.GetCurrentMonitor();
            Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
            Raylib.ToggleFullscreen();
        }
        m_isFullScreen = !m_isFullScreen;
    }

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
