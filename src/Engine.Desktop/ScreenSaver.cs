using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>Asks the system not to darken or lock the screen. The request ends with the game.</summary>
static unsafe class ScreenSaver
{
    const uint Continuous = 0x80000000, DisplayRequired = 2, Utf8 = 0x08000100, On = 255;

    static uint s_assertion;
    static SessionBus? s_bus;

    public static void Hold(bool isHeld)
    {
        try
        {
            if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(isHeld ? Continuous | DisplayRequired : Continuous);
            else if (OperatingSystem.IsMacOS()) HoldOnMac(isHeld);
            else HoldOnLinux(isHeld);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException or IOException or System.Net.Sockets.SocketException)
        {
            Log.Info("The screen may darken during a ride: " + e.Message);
        }
    }

    /// <summary>
    /// Keeps the screen on for a while. Needed for desktops that go by the X server's own timer, such as Xfce and MATE: each call restarts that timer.
    /// </summary>
    public static void Delay()
    {
        if (QuickClicks.Display != 0) _ = XResetScreenSaver(QuickClicks.Display);
    }

    [DllImport("libX11.so.6")] static extern int XResetScreenSaver(nint display);

    static void HoldOnMac(bool isHeld)
    {
        if (s_assertion != 0) _ = IOPMAssertionRelease(s_assertion);
        s_assertion = 0;
        if (!isHeld) return;
        nint type = CFStringCreateWithCString(0, "PreventUserIdleDisplaySleep", Utf8), reason = CFStringCreateWithCString(0, "Vornhale", Utf8);
        _ = IOPMAssertionCreateWithName(type, On, reason, out s_assertion);
        CFRelease(type);
        CFRelease(reason);
    }

    /// <summary>
    /// Asks the service "org.freedesktop.ScreenSaver", which many Linux desktops offer. They forget a request as soon as the connection is closed.
    /// </summary>
    static void HoldOnLinux(bool isHeld)
    {
        s_bus?.Dispose();
        s_bus = isHeld ? SessionBus.Open() : null;
        s_bus?.Call("org.freedesktop.ScreenSaver", "/org/freedesktop/ScreenSaver", "Inhibit", "Vornhale", "Somebody is riding");
    }

    [DllImport("kernel32.dll")] static extern uint SetThreadExecutionState(uint flags);

    const string Core = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation", Power = "/System/Library/Frameworks/IOKit.framework/IOKit";

    [DllImport(Core)] static extern nint CFStringCreateWithCString(nint allocator, [MarshalAs(UnmanagedType.LPUTF8Str)] string text, uint encoding);
    [DllImport(Core)] static extern void CFRelease(nint thing);
    [DllImport(Power)] static extern int IOPMAssertionCreateWithName(nint type, uint level, nint name, out uint assertion);
    [DllImport(Power)] static extern int IOPMAssertionRelease(uint assertion);
}
