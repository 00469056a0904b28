using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>
/// Finds out whether Alt is down. If a window manager has used the key, the library never hears that it was released, and believes that it is still held. So
/// the X server is asked, too.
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

    /// <summary>
    /// Whether Alt is down. The library has to say so, and the X server, if there is one, has to report some modifier. Any will do, as the layout decides which
    /// of them is Alt.
    /// </summary>
    public static bool IsDown() => (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt))
        && (QuickClicks.Display == 0 || XkbGetState(QuickClicks.Display, CoreKeyboard, out var state) != 0 || state.heldModifiers != 0);
}
