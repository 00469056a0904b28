/*
 * Lets a label take on a theme; a null theme changes nothing.
 */
namespace Vornhale.Gui;

public static class UILabelExtension
{
    public static void ApplyTheme(this Label label, GUILabelTheme? theme) => theme?.ApplyToLabel(label);
}
