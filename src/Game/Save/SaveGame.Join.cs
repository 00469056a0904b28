namespace Vornhale.Game;

// What lies beside the file, and how a start joins it. Coins, tokens and goals that add up are counted in records of earnings, and of two states of one
// record the further one holds: so it does not matter which states there are, nor how often each of them is read.
public sealed partial class SaveGame
{
    const string StandInEnding = ".meanwhile", OwnEnding = StandInEnding + "0", RecordsKey = "goals_have_records";

    // The number of this start: a new one each time.
    int m_start;

    // Files beside the own one whose progress is part of this profile, with what they hold.
    readonly Dictionary<string, byte[]> m_joined = [];

    /// <summary>Stand-ins that this profile has been joined with. It can happen that their files cannot be deleted for a while.</summary>
    [field: Saved("folded_in", outlivesReset: true)] List<string> FoldedIn { get; } = [];

    /// <summary>Grows with every save: of two states of one profile this tells the newer one.</summary>
    [field: Saved("save_count", outlivesReset: true)] public int SaveCount { get; private set; }

    // IsOwn: no stand-in has written it.
    sealed record FileBeside(string Name, bool IsOwn, byte[] Bytes, SaveGame Profile);

    static IEnumerable<string> NamesBeside(string path) => DataFolder.Names.Where(name => name.StartsWith(path + StandInEnding, StringComparison.Ordinal));

    bool WriteBeside(string path, byte[] image)
    {
        var name = $"{path}{(IsStandIn ? StandInEnding : OwnEnding)}{m_start}";

        // Somebody may hold that one as well.
        if (!DataFolder.Write(name, image) && !DataFolder.Write(name += "+", image))
        {
            // What was written there before still stands.
            m_joined.TryAdd(name, image);
            return false;
        }
        DeleteJoined();
        m_joined[name] = image;
        return true;
    }

    /// <summary>Called when all that they hold has been written elsewhere. None is forgotten: they may lie on a drive that is away.</summary>
    void DeleteJoined()
    {
        // One that could not be written is given up in the same way.
        foreach (var (name, bytes) in m_joined)
            if (!DataFolder.Exists(name) || Holds(name, bytes)) DataFolder.Delete(name);
    }

    /// <param name="path">The file of this profile.</param>
    /// <param name="names">Those beside it.</param>
    /// <param name="awaited">What was saved last may lie there, and cannot be read for now. Stand-ins can wait, they only add to it.</param>
    static List<FileBeside> FindBeside(string path, List<string> names, out string? awaited)
    {
        awaited = null;
        var all = new List<FileBeside>();
        foreach (var name in names)
        {
            var isOwn = name.StartsWith(path + OwnEnding, StringComparison.Ordinal);
            var bytes = DataFolder.Read(name, out var isOutOfReach);
            if (isOutOfReach && isOwn) awaited = name;
            var profile = new SaveGame();
            if (bytes is not null && profile.Load(name, bytes)) all.Add(new(name, isOwn, bytes, profile));
        }
        return all;
    }

    /// <summary>Joins what was read from this image, if there was any, with what was found beside it. False when there is no profile.</summary>
    bool Join(List<string> names, byte[]? image, List<FileBeside> beside)
    {
        // A stand-in deletes only what others have left: it cannot say whose the rest is.
        m_joined.Clear();
        foreach (var file in beside)
            if (!IsStandIn || !file.IsOwn) m_joined[file.Name] = file.Bytes;

        // This profile, or another stand-in, may have been joined with one already. What could be read of a damaged file knows nothing for sure.
        var known = beside.SelectMany(static file => file.Profile.FoldedIn.Where(name => name != file.Name)).Concat(image is null ? [] : FoldedIn).ToHashSet();
        var all = beside.Where(static file => !file.IsOwn).Select(static file => file.Name).Concat(known).ToHashSet();

        // Older games kept no records of goals, and these would count twice.
        beside.RemoveAll(file => known.Contains(file.Name) && !file.Profile.m_data.ContainsKey(RecordsKey));

        // He goes on with the newest state of his profile. A stand-in that has nothing goes on with the one before.
        var newest = beside.Where(file => file.IsOwn && IsOfSamePlayer(file.Profile)).MaxBy(static file => file.Profile.SaveCount)
            ?? (IsStandIn && image is null ? beside.FirstOrDefault() : null);
        if (newest is not null && (image is null || newest.Profile.SaveCount > SaveCount))
        {
            beside.Remove(newest);
            var older = new SaveGame();
            if (image is not null && older.Load(image)) beside.Add(new("", true, image, older));
            Load(image = newest.Bytes);
            WasDamaged = false;
        }
        foreach (var file in beside)
        {
            if (known.Contains(file.Name) || (file.IsOwn && IsOfSamePlayer(file.Profile))) FoldInOlder(file.Profile);
            else FoldInStranger(file.Profile);
        }
        FoldedIn.Clear();
        FoldedIn.AddRange(names.Where(all.Contains));
        return image is not null;
    }

    /// <summary>This profile is played in place of the other one from now on, and written where that came from.</summary>
    internal void TakePlaceOf(SaveGame other)
    {
        (m_compressedBytes, m_awaited, m_start) = (other.CompressedBytes, other.m_awaited, other.m_start);
        foreach (var (name, bytes) in other.m_joined) m_joined[name] = bytes;
        SaveCount = Math.Max(SaveCount, other.SaveCount);
    }

    /// <summary>All states of one profile begin with the same record. Who has none can be anybody.</summary>
    bool IsOfSamePlayer(SaveGame other) => m_devices.Count == 0 || (other.m_devices.Count > 0 && other.m_devices[0].Equals(m_devices[0]));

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
        FoldIn(other);
        if (other.NameMeanwhile.Length == 0) return;
        AddRecentPlayerName(other.NameMeanwhile);
        SetString(OnlineManager.SaveGamePlayerNameKey, other.NameMeanwhile);
        SaveGameManager.LocalPlayerName = other.NameMeanwhile;
    }

    void FoldIn(SaveGame other)
    {
        // What the player was asked before, or as a stranger, has a better answer.
        other.m_strings.RemoveAll(m_strings.Contains);
        other.m_transactions.RemoveAll(IsForNothing);
        foreach (var (name, theirs) in other.m_challenges)
            if (ItemManager.FindChallenge(name) is { AddsUp: true }) GetChallenge(name).Join(FirstNumber, theirs, other.FirstNumber);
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
}
