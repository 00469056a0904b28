namespace Vornhale.Game;

// A file that exists and cannot be read may well be whole: a backup, a virus scanner or a cloud folder holds it for a moment. It is left alone,
// and a profile with a file of its own stands in for it. Once it can be read, what was earned meanwhile comes on top.
public sealed partial class SaveGame
{
    const string StandInEnding = ".meanwhile", OwnEnding = StandInEnding + "0";

    // The file that could not be read. Empty when this profile came from where it belongs.
    string m_awaited = "";

    // The stand-in earns in a record of its own: so it adds to what this computer has earned before, and adds it once, however often it is folded in.
    // So does a new player: his old profile may lie on a drive that is away.
    int m_standInId;

    // Files beside the own one that are part of this profile. They go once it is written, beside the game: the array is replaced and never changed.
    string[] m_foldedIn = [];

    /// <summary>Grows with every save: of two states of one profile this tells the newer one.</summary>
    [field: Saved("save_count", outlivesReset: true)] public int SaveCount { get; private set; }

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

    string FileOf(string path) => IsStandIn ? $"{path}{StandInEnding}{m_standInId}" : path;

    /// <summary>Begins with the backup if that can be read, and else as a newcomer.</summary>
    byte[]? StandInFor(string awaited, byte[]? backup)
    {
        if (backup is not null && !Load(awaited + ".bak", backup)) backup = null;
        if (backup is null) ClearAll();
        StandInUntil(awaited);
        return backup;
    }

    /// <summary>From here on this profile is played in place of what cannot be read.</summary>
    void StandInUntil(string awaited)
    {
        WasDamaged = false;
        (m_awaited, m_standInId) = (awaited, Random.Shared.Next(1, int.MaxValue));
    }

    sealed record FileBeside(string Name, byte[] Bytes, SaveGame Profile);

    static IEnumerable<string> NamesBeside(string path) => DataFolder.Names.Where(name => name.StartsWith(path + StandInEnding, StringComparison.Ordinal));

    /// <param name="path">The file of this profile.</param>
    /// <param name="names">Those beside it.</param>
    /// <param name="isNewestOutOfReach">What was saved last lies there, and cannot be read for now. Strangers can wait, they only add to it.</param>
    static List<FileBeside> FindBeside(string path, List<string> names, out bool isNewestOutOfReach)
    {
        isNewestOutOfReach = false;
        var all = new List<FileBeside>();
        foreach (var name in names)
        {
            var bytes = DataFolder.Read(name, out var isOutOfReach);
            isNewestOutOfReach |= isOutOfReach && name == path + OwnEnding;
            var profile = new SaveGame();
            if (bytes is not null && profile.Load(name, bytes)) all.Add(new(name, bytes, profile));
        }
        return all;
    }

    /// <summary>Joins what was read with all that lies beside it.</summary>
    /// <param name="path">The file of this profile.</param>
    /// <param name="names">Those beside it, as they were listed: by now the folder may be away.</param>
    /// <param name="image">What it was read from; null when there was nothing to read.</param>
    /// <param name="beside">What was found beside it.</param>
    /// <returns>Whether there is a profile.</returns>
    bool Join(string path, List<string> names, byte[]? image, List<FileBeside> beside)
    {
        // Each stand-in counts once: another one, or this profile, may know it already. One that was written twice also knows itself. What could be
        // read of a damaged file knows nothing for sure.
        var known = beside.SelectMany(static file => file.Profile.m_foldedIn.Where(name => name != file.Name))
            .Concat(image is null ? [] : m_foldedIn).ToHashSet();
        var all = beside.ConvertAll(static file => file.Name);

        // The own file could be read, but not replaced: what was saved last lies beside it.
        if (beside.Find(file => file.Name == path + OwnEnding) is { } own)
        {
            beside.Remove(own);
            var older = own.Profile;
            if (image is null || older.SaveCount > SaveCount)
            {
                older = new SaveGame();
                if (image is not null) older.Load(image);
                Load(image = own.Bytes);
            }
            FoldInOlder(older);

            // It is the player's own, and waits with the rest for him.
            if (IsStandIn) all.Remove(own.Name);
        }
        if (IsStandIn)
        {
            if (image is null && beside.Count > 0)
            {
                Load(image = beside[0].Bytes);
                known.Add(beside[0].Name);
            }
            else
            {
                foreach (var challenge in m_challenges.Values) challenge.before = challenge.value;
            }
        }
        foreach (var file in beside)
            if (!known.Contains(file.Name)) FoldInStranger(file.Profile);

        // They are going to be deleted, and a save game can come from anywhere: whatever else it names stays.
        m_foldedIn = [.. names.Where(name => all.Contains(name) || known.Contains(name))];
        return image is not null;
    }

    /// <summary>Adds what only an older state of this profile has.</summary>
    void FoldInOlder(SaveGame other)
    {
        // Those that are missing here were deleted, such as drinks that he has had.
        other.Properties.Clear();
        FoldIn(other);
    }

    /// <summary>Adds what was reached in this profile's place.</summary>
    void FoldInStranger(SaveGame other)
    {
        other.m_transactions.RemoveAll(IsForNothing);
        foreach (var (name, theirs) in other.m_challenges)
            if (ItemManager.FindChallenge(name) is { AddsUp: true }) theirs.value = Add(GetChallengeValue(name), theirs.value - theirs.before);
        FoldIn(other);
        if (other.NameMeanwhile.Length == 0) return;
        AddRecentPlayerName(other.NameMeanwhile);
        SetString(OnlineManager.SaveGamePlayerNameKey, other.NameMeanwhile);
        SaveGameManager.LocalPlayerName = other.NameMeanwhile;
    }

    /// <summary>He has it already, and who has it cannot buy it. Of an outfit he may have a part: then he pays for the others.</summary>
    bool IsForNothing(SaveGameTransaction theirs)
    {
        if (theirs.itemCount <= 0 || HasTransaction(theirs.id!) || ItemManager.Find(theirs.itemName) is not { IsOwnedOnce: true } item) return false;
        if (theirs.coins < 0 || theirs.tokens < 0)
        {
            if (item.Unlocked) return true;
            if (item is Item_Collection) theirs.coins = Math.Max(theirs.coins, -item.CoinCost);
        }

        // What comes next was bought by somebody who had this. The ledger counts anew afterwards.
        GetItem(theirs.itemName).Count++;
        return false;
    }

    void FoldIn(SaveGame other)
    {
        // What the player was asked before, or as a stranger, has a better answer.
        other.m_strings.RemoveAll(m_strings.Contains);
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
