namespace Vornhale.Game;

// A file that exists and cannot be read may well be intact: a backup, a virus scanner or a cloud folder may be holding it for a moment. It is left alone, and a
// profile with a file of its own stands in for it. Once it can be read, what was earned meanwhile is added to it.
public sealed partial class SaveGame
{
    // The file that could not be read. Empty unless this profile is a stand-in.
    string m_awaited = "";

    /// <summary>The new name that the player has chosen while this profile stands in for their own.</summary>
    [field: Saved("name_meanwhile")] string NameMeanwhile { get; set; } = "";

    /// <summary>Whether this profile is used in place of the player's own, which could not be read.</summary>
    public bool IsStandIn => m_awaited.Length > 0;

    /// <summary>Whether the file that could not be read can be read now, so that it is time to load again.</summary>
    public bool IsOver => IsStandIn && !DataFolder.IsOutOfReach(m_awaited);

    /// <summary>Whether everything is on the disk, as far as can be said without waiting.</summary>
    public bool IsSaved => !IsModified && m_writing is not { IsDone: false };

    /// <summary>Waits for the last save. Returns false if something has not reached the disk.</summary>
    public bool IsKept => m_writing?.HasWorked != false && m_modifications == 0;

    /// <summary>Starts a stand-in: from the backup if it can be read, otherwise as the profile of a new player.</summary>
    byte[]? StandInFor(string awaited, byte[]? backup)
    {
        if (backup is not null && !Load(awaited + ".bak", backup)) backup = null;
        if (backup is null) ClearAll();
        StandInUntil(awaited);
        return backup;
    }

    /// <summary>Makes this profile stand in for the player's own until this file can be read.</summary>
    void StandInUntil(string awaited) => (m_awaited, WasDamaged) = (awaited, false);
}
