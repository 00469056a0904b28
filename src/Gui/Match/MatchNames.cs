namespace Vornhale.Gui;

/// <summary>Shows the names that players have chosen: exactly as they were written, but cut short if there is no room.</summary>
public static class MatchNames
{
    /// <summary>
    /// Smallest size of the letters in a long name, as a share of their usual size. A name that is still too wide loses its end, as nobody could read smaller
    /// letters.
    /// </summary>
    const float Smallest = 0.65f;

    public static string Cut(string name) => name.Cut(ForeignText.LongestName);

    /// <summary>
    /// The name to show. A player who has not chosen one is "You" on their own screen, and "Somebody" to the others. A free seat has no name.
    /// </summary>
    public static string Shown(string name, bool isLocal = false) =>
        name.Length == 0 ? "" : Cut(isLocal ? GUIPlayerName.Shown(name) : OnlinePlayer.Shown(name));

    public static void Write(Label? label, string name, bool isLocal)
    {
        if (label is null) return;
        label.colourMarks = false;
        label.text = Shown(name, isLocal);
        for (var i = 0; i < 3 && label.ShrunkTo is var share && share < Smallest && label.text is { Length: > 3 } text; i++)
            label.text = text.Cut(Math.Clamp((int)(text.Length * share / Smallest) - 1, 2, text.Length - 2)).TrimEnd('…', ' ') + "…";
    }

    /// <summary>The order in which players are listed: the local player first, then the others by name.</summary>
    public static int Compare(bool isLocalA, string nameA, int uidA, bool isLocalB, string nameB, int uidB)
    {
        if (isLocalA != isLocalB) return isLocalA ? -1 : 1;
        var byName = string.Compare(nameA, nameB, StringComparison.CurrentCulture);
        return byName != 0 ? byName : uidA.CompareTo(uidB);
    }
}
