using System.Text;

namespace Vornhale.Game;

/// <summary>Texts that others have written, made fit for our labels: of bounded length, without control characters. Labels that show them leave colour marks alone.</summary>
public static class ForeignText
{
    public const int LongestName = 24;

    public static string Name(string text) => Line(text, LongestName);

    public static string Line(string text, int longest) => Tidy(text, longest, keepsLines: false);

    /// <summary>Line breaks stay.</summary>
    public static string Lines(string text, int longest) => Tidy(text, longest, keepsLines: true);

    static string Tidy(string text, int longest, bool keepsLines)
    {
        var tidy = new StringBuilder(Math.Min(text.Length, longest));
        foreach (var rune in text.EnumerateRunes())
        {
            // Marks that turn the direction of writing are as good as control characters.
            var isControl = Rune.GetUnicodeCategory(rune) is System.Globalization.UnicodeCategory.Control or System.Globalization.UnicodeCategory.Format
                or System.Globalization.UnicodeCategory.LineSeparator or System.Globalization.UnicodeCategory.ParagraphSeparator;
            if (isControl && !(keepsLines && rune.Value == '\n')) continue;
            if (tidy.Length + rune.Utf16SequenceLength > longest) break;
            tidy.Append(rune.ToString());
        }
        return tidy.ToString().Trim();
    }
}
