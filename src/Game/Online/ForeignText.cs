using System.Globalization;
using System.Text;

namespace Vornhale.Game;

/// <summary>
/// Makes texts that others have written fit for our labels: limits their length, and removes control characters. Labels that show such texts must have their
/// colour marks switched off.
/// </summary>
public static class ForeignText
{
    public const int LongestName = 24;

    /// <summary>Length of the longest line that a player can say in a match, in characters.</summary>
    public const int LongestLine = 120;

    public static string Name(string text) => Line(text, LongestName);

    public static string Line(string text, int longest) => Tidy(text, longest, keepsLines: false);

    /// <summary>Tidies a text of several lines, and keeps its line breaks.</summary>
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

            // Characters that change the direction of writing are as bad as control characters.
            if (CharUnicodeInfo.GetUnicodeCategory(text, i) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator or UnicodeCategory.Surrogate) continue;
            tidy.Append(c);
            if (char.IsSurrogatePair(text, i)) tidy.Append(text[++i]);
        }
        return tidy.ToString().Cut(longest).Trim();
    }
}
