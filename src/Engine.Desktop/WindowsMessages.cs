using System.Runtime.InteropServices;

namespace Vornhale.Engine.Desktop;

/// <summary>Listens for messages that Windows sends to the window, but that the library does not pass on.</summary>
static unsafe class WindowsMessages
{
    const int WindowProcedure = -4;
    const uint SessionEnds = 0x0016, LeftButtonDown = 0x0201;

    static nint s_library;

    /// <summary>Called when the player logs out or the computer is switched off. Once it has returned, the game may be gone.</summary>
    public static Action? SessionEnding { get; set; }

    [DllImport("user32.dll")] static extern nint SetWindowLongPtrW(nint window, int what, nint value);
    [DllImport("user32.dll")] static extern nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);

    public static void Start(nint window) =>
        s_library = SetWindowLongPtrW(window, WindowProcedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);

    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message == LeftButtonDown) QuickClicks.Hear();
        if (message == SessionEnds && first != 0) SessionEnding?.Invoke();
        return CallWindowProcW(s_library, window, message, first, second);
    }
}
