namespace Vornhale.Game;

// A file that exists and cannot be read may well be whole: a backup, a virus scanner or a cloud folder holds it for a moment. It is left alone,
// and a profile with a file of its own stands in for it. Once it can be read, what was earned meanwhile comes on top.
public sealed partial class SaveGame
{
    const string StandInEnding = ".meanwhile", OwnEnding = StandInEnding + "0";

    // The file that could not be read. Empty when this profile came from where it belongs.
    string m_awaited = "";

    // The stand-in earns in a record of its own: so it adds to what this computer has earned before, and adds it once, however often it is folded in.
    int m_standInId;

    // Files beside the own one that are part of this profile. They go when it is written.
    readonly List<string> m_foldedIn = [];

    /// <summary>The player's own profile could not be read, and this one is played in its place.</summary>
    public bool IsStandIn => m_awaited.Length > 0;

    /// <summary>What could not be read can be read now: it is time to load again.</summary>
    public bool IsOver => IsStandIn && !DataFolder.IsOutOfReach(m_awaited);

    /// <summary>All of it is on the disk, as far as can be said without waiting.</summary>
    public bool IsSaved => !IsModified && m_writing is not { IsDone: false };

    /// <summary>Waits for the last save. False when something has not reached the disk.</summary>
    public bool IsKept => m_writing?.HasWorked != false && m_modifications == 0;

    string FileOf(string path) => IsStandIn ? $"{path}{StandInEnding}{m_standInId}" : path;

    /// <summary>Begins with the backup if that can be read, and else as a newcomer.</summary>
    bool StandInFor(string awaited, byte[]? backup)
    {
        var hasBackup = backup is not null && Load(awaited + ".bak", backup);
        if (!hasBackup) ClearAll();
        WasDamaged = false;
        (m_awaited, m_standInId) = (awaited, Random.Shared.Next(1, int.MaxValue));
        return hasBackup;
    }

    static List<(string Name, byte[] Bytes, SaveGame Profile)> FindStandIns(string path)
    {
        var all = new List<(string, byte[], SaveGame)>();
        foreach (var name in DataFolder.Names)
        {
            if (!name.StartsWith(path + StandInEnding, StringComparison.Ordinal) || DataFolder.Read(name) is not { } bytes) continue;
            var profile = new SaveGame();
            if (profile.Load(name, bytes)) all.Add((name, bytes, profile));
        }
        return all;
    }

    void FoldIn(SaveGame other, bool isStranger)
    {
        // What the player was asked as a stranger has an older answer.
        if (isStranger) other.m_strings.RemoveAll(m_strings.Contains);
        other.m_devices.RemoveAll(static device => device is { coins: 0, tokens: 0 });
        ApplyLocalChanges(other);

        // What was bought with coins that had been spent already is paid with those that are left: nobody has to give it back.
        foreach (var transaction in m_discardedTransactions)
        {
            if (transaction.itemCount <= 0) continue;
            transaction.coins = Math.Max(transaction.coins, -m_coins);
            transaction.tokens = Math.Max(transaction.tokens, -m_tokens);
            Take(transaction);
        }

        // The ledger has the last word on how many there are of each.
        PostLoad();
        m_modifications++;
    }
}
