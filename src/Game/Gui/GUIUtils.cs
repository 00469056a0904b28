/*
 * Turns terms into label texts, and gives the canvas size and positions within it. Both SetTerm
 * overloads go through GetTermTranslation and so share its fallbacks.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Texts by their terms, and places on the screen.</summary>
public static class GUIUtils
{
    const float DefaultScreenDPI = 100;

    public static float ScreenDPI => Runtime.Platform.Window.DotsPerInch is > 0 and var dpi ? dpi : DefaultScreenDPI;

    public static float UIWidth => Canvas.Width;

    public static float UIHeight => Canvas.Height;

    public static Vector2 UISize => new(UIWidth, UIHeight);

    /// <summary>An unknown term shows itself.</summary>
    public static string GetTermTranslation(string term)
    {
        // Each Replace starts from the full term, so "JUMP_AND" is tried as it is and then as
        // "JUMP", but a term with both parts never loses both at once.
        if (!Localisation.TryGet(term, out var text)
            && !Localisation.TryGet(term.Replace("_AND", ""), out text)
            && !Localisation.TryGet(term.Replace("_WP", ""), out text)) return term;
        return text.Length > 0 ? text : "#Empty: " + term;
    }

    public static string GetTermTranslation(string term, params object?[] args)
    {
        var text = GetTermTranslation(term);
        // Placeholders without an argument, such as {1} when only one is given, mark the text
        // instead of throwing.
        try { return string.Format(text, args); }
        catch (FormatException) { return text + " [ERR]"; }
    }

    public static void SetTerm(Label label, string term) => label.text = GetTermTranslation(term);

    public static void SetTerm(Label label, string term, params object?[] args) => label.text = GetTermTranslation(term, args);

    /// <summary>
    /// The origin is the middle: width 800 and padding 20 keep X within -380 and 380. Padding must
    /// not exceed half of either side, or Math.Clamp throws.
    /// </summary>
    public static Vector3 ClampToScreen(Vector3 uiPosition, float padding) => new(
        Math.Clamp(uiPosition.X, -UIWidth / 2 + padding, UIWidth / 2 - padding),
        Math.Clamp(uiPosition.Y, -UIHeight / 2 + padding, UIHeight / 2 - padding),
        uiPosition.Z);
}
