using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>What a Mac's window can do, but the library does not offer. Only the game's own thread may call these methods.</summary>
static unsafe class MacWindow
{
    const string ObjectiveC = "/usr/lib/libobjc.A.dylib";
    const nint FullScreen = 1 << 14;

    static nint s_library;

    [DllImport(ObjectiveC)] static extern nint objc_getClass([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(ObjectiveC)] static extern nint sel_registerName([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(ObjectiveC)] static extern nint class_getInstanceMethod(nint type, nint selector);
    [DllImport(ObjectiveC)] static extern nint method_setImplementation(nint method, nint implementation);
    [DllImport(ObjectiveC)] static extern nint objc_msgSend(void* to, nint selector, nint sender);

    /// <summary>
    /// Reports mouse presses to <see cref="QuickClicks"/> before the library gets them. If a later version of the library names its view differently, only
    /// quick clicks are missed.
    /// </summary>
    public static void HearClicks() => s_library = method_setImplementation(
        class_getInstanceMethod(objc_getClass("GLFWContentView"), sel_registerName("mouseDown:")), (nint)(delegate* unmanaged<nint, nint, nint, void>)&Hear);

    [UnmanagedCallersOnly]
    static void Hear(nint view, nint selector, nint press)
    {
        QuickClicks.Hear();
        ((delegate* unmanaged<nint, nint, nint, void>)s_library)(view, selector, press);
    }

    /// <summary>Enters or leaves full screen, like the window's green button. The library's own way would change the resolution of the whole screen.</summary>
    public static void ToggleFullScreen() => Send("toggleFullScreen:");

    /// <summary>Whether the window is in full screen, however it got there: the player also has a button, a menu and keys for it.</summary>
    public static bool IsFullScreen => (Send("styleMask") & FullScreen) != 0;

    static nint Send(string message) => objc_msgSend(Raylib.GetWindowHandle(), sel_registerName(message), 0);
}
