using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>Where Windows has room for a window.</summary>
static unsafe class WindowsDesk
{
    [StructLayout(LayoutKind.Sequential)]
    struct Area
    {
        public int left, top, right, bottom;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct MonitorInfo
    {
        public int size;
        public Area monitor, work;
        public uint flags;
    }

    const uint Nearest = 2;

    [DllImport("user32.dll")] static extern nint MonitorFromWindow(nint window, uint fallback);
    [DllImport("user32.dll")] static extern int GetMonitorInfoW(nint monitor, MonitorInfo* info);
    [DllImport("user32.dll")] static extern int GetWindowRect(nint window, Area* area);
    [DllImport("user32.dll")] static extern int GetClientRect(nint window, Area* area);
    [DllImport("user32.dll")] static extern int ClientToScreen(nint window, Area* corner);

    /// <summary>
    /// The part of the screen in which the window's content can lie so that its frame and title bar also show, and the taskbar covers nothing.
    /// </summary>
    public static (int X, int Y, int Width, int Height) FindRoom(nint window)
    {
        Area outer, inner, corner = default;
        var info = new MonitorInfo { size = sizeof(MonitorInfo) };
        _ = GetMonitorInfoW(MonitorFromWindow(window, Nearest), &info);
        _ = GetWindowRect(window, &outer);
        _ = GetClientRect(window, &inner);
        _ = ClientToScreen(window, &corner);
        var (x, y) = (info.work.left + corner.left - outer.left, info.work.top + corner.top - outer.top);
        var (right, bottom) = (info.work.right - (outer.right - corner.left - inner.right), info.work.bottom - (outer.bottom - corner.top - inner.bottom));
        return (x, y, right - x, bottom - y);
    }
}
