using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>What Windows tells the window and the library keeps to itself.</summary>
static unsafe class WindowsMessages
{
    const int WindowProcedure = -4;
    const uint LeftButtonDown = 0x0201;

    static nint s_library;
    static bool s_isPressed;

    [DllImport("user32.dll")] static extern nint SetWindowLongPtrW(nint window, int what, nint value);
    [DllImport("user32.dll")] static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);

    public static void Start(nint window) => s_library = SetWindowLongPtrW(window, WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message == LeftButtonDown) s_isPressed = true;
        return CallWindowProcW(s_library, window, message, first, second);
    }

    /// <summary>Whether the left button went down in the window since the last call.</summary>
    public static bool TakeClick()
    {
        var isPressed = s_isPressed;
        s_isPressed = false;
        return isPressed;
    }
}
