using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>What a Mac's window can do and the library does not ask for. Only the game's own thread may call it.</summary>
static unsafe class MacWindow
{
    const string ObjectiveC = "/usr/lib/libobjc.A.dylib";

    static nint s_library;
    static bool s_isPressed;

    [DllImport(ObjectiveC)] static extern nint objc_getClass([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(ObjectiveC)] static extern nint sel_registerName([MarshalAs(UnmanagedType.LPUTF8Str)] string name);
    [DllImport(ObjectiveC)] static extern nint class_getInstanceMethod(nint type, nint selector);
    [DllImport(ObjectiveC)] static extern nint method_setImplementation(nint method, nint implementation);

    /// <summary>Hears the presses before the library does. Should a later one name its view differently, only quick clicks are missed.</summary>
    public static void HearClicks() => s_library = method_setImplementation(
        class_getInstanceMethod(objc_getClass("GLFWContentView"), sel_registerName("mouseDown:")), (nint)(delegate* unmanaged<nint, nint, nint, void>)&Hear);

    [UnmanagedCallersOnly]
    static void Hear(nint view, nint selector, nint press)
    {
        s_isPressed = true;
        ((delegate* unmanaged<nint, nint, nint, void>)s_library)(view, selector, press);
    }

    /// <summary>Whether the left button went down in the window since the last call.</summary>
    public static bool TakeClick()
    {
        var isPressed = s_isPressed;
        s_isPressed = false;
        return isPressed;
    }
}
