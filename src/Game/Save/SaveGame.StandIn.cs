namespace Vornhale.Game;

// A file that exists and cannot be read may well be whole: a backup, a virus scanner or a cloud folder holds it for a moment. It is left alone,
// and a profile with a file of its own stands in for it. Once it can be read, what was earned meanwhile comes on top.
public sealed partial class SaveGame
{
    // The file that could not be read. Empty when this profile came from where it belongs.
    string m_awaited = "";

    /// <summary>Who plays in this profile's place has given himself a new name.</summary>
    [field: Saved("name_meanwhile")] string NameMeanwhile { get; set; } = "";

    /// <summary>The player's own profile could not be read, and this one is played in its place.</summary>
    public bool IsStandIn => m_awaited.Length > 0;

    /// <summary>What could not be read can be read now: it is time to load again.</summary>
    public bool IsOver => IsStandIn && !DataFolder.IsOutOfReach(m_awaited);

    /// <summary>All of it is on the disk, as far as can be said without waiting.</summary>
    public bool IsSaved => !IsModified && m_writing is not { IsDone: false };

    /// <summary>Waits for the last save. False when something has not reached the disk.</summary>
    public bool IsKept => m_writing?.HasWorked != false && m_modifications == 0;

    /// <summary>Begins with the backup if that can be read, and else as a newcomer.</summary>
    byte[]? StandInFor(string awaited, byte[]? backup)
    {
        if (backup is not null && !Load(awaited + ".bak", backup)) backup = null;
        if (backup is null) ClearAll();
        StandInUntil(awaited);
        return backup;
    }

    /// <summary>From here on this profile is played in place of what cannot be read.</summary>
    void StandInUntil(string awaited) => (m_awaited, WasDamaged) = (awaited, false);
}
