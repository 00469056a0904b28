using System.Text.RegularExpressions;

namespace Vornhale.Game;

/// <summary>A day of the calendar.</summary>
public partial struct Date
{
    public int day, month, year;

    public override readonly string ToString() => $"{year}-{month}-{day}";

    /// <summary>Reads a date that stands between tags, such as "&lt;2015-3-7&gt;...&lt;/".</summary>
    public bool FromString(string str)
    {
        var match = Pattern().Match(str);
        return match.Success
            && int.TryParse(match.Groups[1].Value, out year)
            && int.TryParse(match.Groups[2].Value, out month)
            && int.TryParse(match.Groups[3].Value, out day);
    }

    [GeneratedRegex("<.*?([0-9]+)-([0-9]+)-([0-9]+).*?>.*?/", RegexOptions.Singleline)]
    private static partial Regex Pattern();
}
