using System.Globalization;

namespace Vornhale.Game;

/// <summary>Looks up texts by their terms, in the player's language.</summary>
public static class Terms
{
    /// <summary>Returns the text for a term, or the term itself if there is none.</summary>
    public static string Translate(string? term)
    {
        if (string.IsNullOrEmpty(term)) return "";
        if (!Localisation.TryGet(term, out var text)
            && !(term.Contains("_AND", StringComparison.Ordinal) && Localisation.TryGet(term.Replace("_AND", ""), out text))
            && !(term.Contains("_WP", StringComparison.Ordinal) && Localisation.TryGet(term.Replace("_WP", ""), out text))) return term;
        return text.Length > 0 ? text : "#Empty: " + term;
    }

    public static string Translate(string? term, params object?[] args)
    {
        var text = Translate(term);
        try { return string.Format(CultureInfo.CurrentCulture, text, args); }
        catch (FormatException) { return text + " [ERR]"; }
    }
}
