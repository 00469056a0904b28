namespace Vornhale.Gui;

/// <summary>Names that others have chosen. Whatever they have written is shown as it is, and no more of it than there is room for.</summary>
public static class MatchNames
{
    public static string Cut(string name, int longest = ForeignText.LongestName) => name.Length > longest ? name[..longest] : name;

    public static void Write(Label? label, string name)
    {
        if (label is null) return;
        label.colourMarks = false;
        label.text = Cut(name);
    }

    /// <summary>In which order players stand: oneself first, then by name.</summary>
    public static int Compare(bool isLocalA, string nameA, int uidA, bool isLocalB, string nameB, int uidB)
    {
        if (isLocalA != isLocalB) return isLocalA ? -1 : 1;
        var byName = string.Compare(nameA, nameB, StringComparison.CurrentCulture);
        return byName != 0 ? byName : uidA.CompareTo(uidB);
    }
}
