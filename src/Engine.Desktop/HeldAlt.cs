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

    [DllImport("libX11.so.6")] static extern int XkbGetState(nint display, uint device, out KeyboardState state);

    /// <summary>Which modifier Alt is depends on the layout, so any will do. Where there is no server to ask, the library's word counts.</summary>
    public static bool IsDown() => (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt))
        && (QuickClicks.Display == 0 || XkbGetState(QuickClicks.Display, CoreKeyboard, out var state) != 0 || state.heldModifiers != 0);
}
