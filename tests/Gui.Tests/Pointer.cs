/*
 * Presses and releases a button at once, with no frame between.
 */
namespace Vornhale.Gui.Tests;

static class Pointer
{
    public static void Click(GUIButton? button)
    {
        button!.OnPress(true);
        button.OnPress(false);
    }
}
