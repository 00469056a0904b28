using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>
/// Whether Alt is down. A window manager that has used it keeps to itself that it is up again, and from then on the library takes it for held:
/// so the X server has a say, too.
/// </summary>
static class HeldAlt
{
    [StructLayout(LayoutKind.Explicit, Size = 18)]
    struct KeyboardState
    {
        [FieldOffset(7)] public byte heldModifiers;
    }

    const uint CoreKeyboard = 0x100;

    static bool s_isKnownToServer;

    [DllImport("libX11.so.6")] static extern int XkbGetState(nint display, uint device, out KeyboardState state);

    public static bool IsDown()
    {
        if (!Raylib.IsKeyDown(KeyboardKey.LeftAlt) && !Raylib.IsKeyDown(KeyboardKey.RightAlt)) return false;

        // Which modifier Alt is depends on the layout. A server that has never known of one hears no keys of this window, as beside Wayland's own.
        var isHeld = QuickClicks.Display != 0 && XkbGetState(QuickClicks.Display, CoreKeyboard, out var state) == 0 && state.heldModifiers != 0;
        s_isKnownToServer |= isHeld;
        return isHeld || !s_isKnownToServer;
    }
}
