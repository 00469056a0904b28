using System.Globalization;
using System.Text;

namespace Vornhale.Game;

/// <summary>Texts that others have written, made fit for our labels: of bounded length, without control characters. Labels that show them leave colour marks
/// alone.</summary>
public static class ForeignText
{
    public const int LongestName = 24;

    /// <summary>Most letters of what players of a match say.</summary>
    public const int LongestLine = 120;

    public static string Name(string text) => Line(text, LongestName);

    public static string Line(string text, int longest) => Tidy(text, longest, keepsLines: false);

    /// <summary>A text of several lines: its line breaks stay.</summary>
    public static string Lines(string text, int longest) => Tidy(text, longest, keepsLines: true);

    static string Tidy(string text, int longest, bool keepsLines)
    {
        var tidy = new StringBuilder(Math.Min(text.Length, longest));
        for (var i = 0; i < text.Length && tidy.Length < longest; i++)
        {
            var c = text[i];
            if (c is >= ' ' and <= '~' || c == '\n' && keepsLines)
            {
                tidy.Append(c);
                continue;
            }

            // Marks that turn the direction of writing are as good as control characters.
            if (CharUnicodeInfo.GetUnicodeCategory(text, i) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator or UnicodeCategory.Surrogate) continue;
            tidy.Append(c);
            if (char.IsSurrogatePair(text, i)) tidy.Append(text[++i]);
        }
        return tidy.ToString().Cut(longest).Trim();
    }
}
