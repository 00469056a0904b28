using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>
/// Clicks that begin and end between two frames, such as the taps of many touchpads. The library only tells whether a button is down now, so the system itself
/// is asked for every press: the X server on Linux, elsewhere the messages that the window gets.
/// </summary>
static unsafe class QuickClicks
{
    [StructLayout(LayoutKind.Sequential)]
    struct EventMask
    {
        public int device, length;
        public byte* bits;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct RawEvent
    {
        public int type;
        public nuint serial;
        public int isSent;
        public nint display;
        public int extension, kind;
        public nuint time;
        public int device, source, button;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int type;
        [FieldOffset(32)] public int extension;
        [FieldOffset(36)] public int kind;
        [FieldOffset(48)] public RawEvent* data;
    }

    const int MasterDevices = 1, RawButtonPress = 15, GenericEvent = 35, LeftButton = 1;
    const string X11 = "libX11.so.6", Xi = "libXi.so.6";

    static nint s_display;
    static bool s_isPressed;

    [DllImport(X11)] static extern nint XOpenDisplay(nint name);
    [DllImport(X11)] static extern nuint XDefaultRootWindow(nint display);
    [DllImport(X11)] static extern int XPending(nint display);
    [DllImport(X11)] static extern int XNextEvent(nint display, Event* e);
    [DllImport(X11)] static extern int XGetEventData(nint display, Event* e);
    [DllImport(X11)] static extern void XFreeEventData(nint display, Event* e);
    [DllImport(X11)] static extern int XFlush(nint display);
    [DllImport(Xi)] static extern int XIQueryVersion(nint display, int* major, int* minor);
    [DllImport(Xi)] static extern int XISelectEvents(nint display, nuint window, EventMask* masks, int count);

    /// <summary>The game's own connection to the X server; 0 if there is none.</summary>
    public static nint Display => s_display;

    /// <summary>Begins to listen for clicks. On a Linux without the X11 libraries, quick clicks may be missed.</summary>
    public static void Start(nint window)
    {
        if (OperatingSystem.IsWindows()) WindowsMessages.Start(window);
        else if (OperatingSystem.IsMacOS()) MacWindow.HearClicks();
        else if (OperatingSystem.IsLinux() && Environment.Is64BitProcess) AskServer();
    }

    static void AskServer()
    {
        try
        {
            var display = XOpenDisplay(0);
            int major = 2, minor = 1;
            if (display == 0 || XIQueryVersion(display, &major, &minor) != 0) return;
            uint bits = 1 << RawButtonPress;
            var mask = new EventMask { device = MasterDevices, length = 4, bits = (byte*)&bits };
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            XFlush(display);
            s_display = display;
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    /// <summary>Called when the window was told that the left button went down.</summary>
    public static void Hear() => s_isPressed = true;

    /// <summary>Whether the left button went down in the window since the last call.</summary>
    public static bool Take()
    {
        var isPressed = s_isPressed || (TakeEvents() && Raylib.IsCursorOnScreen());
        s_isPressed = false;
        return isPressed;
    }

    /// <summary>Whether the X server has reported a press of the left button, which may be anywhere on the screen.</summary>
    static bool TakeEvents()
    {
        var isPressed = false;
        if (s_display == 0) return false;
        while (XPending(s_display) > 0)
        {
            Event e;
            XNextEvent(s_display, &e);
            if (e.type != GenericEvent || XGetEventData(s_display, &e) == 0) continue;
            isPressed |= e.kind == RawButtonPress && e.data->button == LeftButton;
            XFreeEventData(s_display, &e);
        }
        return isPressed;
    }
}
