namespace Vornhale.Gui;

/// <summary>Names that others have chosen. Whatever they have written is shown as it is, and no more of it than there is room for.</summary>
public static class MatchNames
{
    /// <summary>Share to which the letters of a long name may shrink. What is still too wide then loses its end, for nobody could read it.</summary>
    const float Smallest = 0.65f;

    public static string Cut(string name) => name.Cut(ForeignText.LongestName);

    /// <summary>As one reads it: whoever has not chosen a name is "You" here and somebody to the others. A free seat has none.</summary>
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

    /// <summary>In which order players stand: oneself first, then by name.</summary>
    public static int Compare(bool isLocalA, string nameA, int uidA, bool isLocalB, string nameB, int uidB)
    {
        if (isLocalA != isLocalB) return isLocalA ? -1 : 1;
        var byName = string.Compare(nameA, nameB, StringComparison.CurrentCulture);
        return byName != 0 ? byName : uidA.CompareTo(uidB);
    }
}
