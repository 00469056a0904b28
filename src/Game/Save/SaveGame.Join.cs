namespace Vornhale.Game;

// The files beside the profile's own, and how they are joined when the profile is loaded. Coins, tokens and goals that add up are counted in records of
// earnings. If there are two states of the same record, the more advanced one counts. So it does not matter which states are found, or how often each of them
// is read.
public sealed partial class SaveGame
{
    const string StandInEnding = ".meanwhile", OwnEnding = StandInEnding + "0", RecordsKey = "goals_have_records";

    // A random number, chosen each time the profile is loaded.
    int m_start;

    // Files beside the profile's own whose progress is already part of this profile: their names and bytes.
    readonly Dictionary<string, byte[]> m_joined = [];

    /// <summary>Stand-ins that this profile has been joined with. They are remembered because their files sometimes cannot be deleted for a while.</summary>
    [field: Saved("folded_in", outlivesReset: true)] List<string> FoldedIn { get; } = [];

    /// <summary>Grows with every save, and so tells which of two states of one profile is newer.</summary>
    [field: Saved("save_count", outlivesReset: true)] public int SaveCount { get; private set; }

    // IsOwn: whether the file was written by the profile itself, and not by a stand-in.
    sealed record FileBeside(string Name, bool IsOwn, byte[] Bytes, SaveGame Profile);

    static IEnumerable<string> NamesBeside(string path) => DataFolder.Names.Where(name => name.StartsWith(path + StandInEnding, StringComparison.Ordinal));

    bool WriteBeside(string path, byte[] image)
    {
        var name = $"{path}{(IsStandIn ? StandInEnding : OwnEnding)}{m_start}";

        // Another program may be blocking this file as well. A second name is then tried.
        if (!DataFolder.Write(name, image) && !DataFolder.Write(name += "+", image))
        {
            // If the file was written earlier, it still holds what was written then, so its entry stays as it is.
            m_joined.TryAdd(name, image);
            return false;
        }
        DeleteJoined();
        m_joined[name] = image;
        return true;
    }

    /// <summary>
    /// Deletes the joined files once everything in them has been written elsewhere. They stay on the list, as some may be on a drive that is unavailable at the
    /// moment.
    /// </summary>
    void DeleteJoined()
    {
        // Files that could not be written, and so do not exist, are "deleted" as well: this ends the warning about them.
        foreach (var (name, bytes) in m_joined)
            if (!DataFolder.Exists(name) || Holds(name, bytes)) DataFolder.Delete(name);
    }

    /// <param name="path">The file of this profile.</param>
    /// <param name="names">The files beside it.</param>
    /// <param name="awaited">
    /// Set to a file of this profile's own that cannot be read at the moment, as it may hold the latest save. Files of stand-ins can wait, as they only add to
    /// the profile.
    /// </param>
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

    /// <summary>
    /// Joins the profile that was read from these bytes, if there was one, with the files found beside it. Returns false if no profile could be read
    /// completely.
    /// </summary>
    bool Join(List<string> names, byte[]? image, List<FileBeside> beside)
    {
        // A stand-in only deletes files that other stand-ins have left: it cannot tell whose the remaining files are.
        m_joined.Clear();
        foreach (var file in beside)
            if (!IsStandIn || !file.IsOwn) m_joined[file.Name] = file.Bytes;

        // Stand-ins with which this profile, or another stand-in, has been joined already. A damaged file cannot be trusted to list them.
        var known = beside.SelectMany(static file => file.Profile.FoldedIn.Where(name => name != file.Name)).Concat(image is null ? [] : FoldedIn).ToHashSet();
        var all = beside.Where(static file => !file.IsOwn).Select(static file => file.Name).Concat(known).ToHashSet();

        // Files that have been joined already are left out if an older version of the game wrote them: it kept no records of goals, so the same progress would
        // count twice.
        beside.RemoveAll(file => known.Contains(file.Name) && !file.Profile.m_data.ContainsKey(RecordsKey));

        // The player goes on with the newest state of their profile. If a stand-in would begin with nothing, it goes on with an earlier stand-in.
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

    /// <summary>Lets this profile take the place of the other one. From now on, it is saved to the file that the other one came from.</summary>
    internal void TakePlaceOf(SaveGame other)
    {
        (m_compressedBytes, m_awaited, m_start) = (other.CompressedBytes, other.m_awaited, other.m_start);
        foreach (var (name, bytes) in other.m_joined) m_joined[name] = bytes;
        SaveCount = Math.Max(SaveCount, other.SaveCount);
    }

    /// <summary>
    /// Whether the other save game can belong to the same player: all states of one profile begin with the same record. If this one has no records yet, every
    /// other fits.
    /// </summary>
    bool IsOfSamePlayer(SaveGame other) => m_devices.Count == 0 || (other.m_devices.Count > 0 && other.m_devices[0].Equals(m_devices[0]));

    /// <summary>Adds what only the other, older profile has.</summary>
    void FoldInOlder(SaveGame other)
    {
        // Properties that only the older state has were deleted later, such as drinks that the rider has had.
        other.Properties.Clear();
        FoldIn(other);
    }

    /// <summary>Adds what was reached with a profile that was used in place of this one.</summary>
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
        // The texts that this profile has already are kept: the others were chosen earlier, or while the game took the player for a stranger.
        other.m_strings.RemoveAll(m_strings.Contains);
        other.m_transactions.RemoveAll(IsForNothing);
        foreach (var (name, theirs) in other.m_challenges)
            if (ItemManager.FindChallenge(name) is { AddsUp: true }) GetChallenge(name).Join(FirstNumber, theirs, other.FirstNumber);
        other.m_devices.RemoveAll(static device => device is { coins: 0, tokens: 0 });
        ApplyLocalChanges(other);

        // If something was bought with coins or tokens that had already been spent, it costs only as many as are left: nobody has to give it back.
        foreach (var transaction in m_discardedTransactions)
        {
            if (transaction.itemCount <= 0) continue;
            transaction.coins = Math.Max(transaction.coins, -m_coins);
            transaction.tokens = Math.Max(transaction.tokens, -m_tokens);
            Take(transaction);
        }

        // The ledger has the last word on how many there are of each item.
        PostLoad();
        m_modifications++;
    }

    /// <summary>
    /// Whether a purchase would be a waste: the player has the item already, and could not have bought it a second time. If the player has only part of an
    /// outfit, the purchase counts, but at most at the price of the missing pieces.
    /// </summary>
    bool IsForNothing(SaveGameTransaction theirs)
    {
        if (theirs.itemCount <= 0 || HasTransaction(theirs.id!) || ItemManager.Find(theirs.itemName) is not { IsOwnedOnce: true } item) return false;
        if (theirs.coins < 0 || theirs.tokens < 0)
        {
            if (item.Unlocked) return true;
            if (item is Item_Collection) theirs.coins = Math.Max(theirs.coins, -item.CoinCost);
        }

        // Counts the item at once, as the player already had it when they made their later purchases. The ledger counts everything again afterwards.
        GetItem(theirs.itemName).Count++;
        return false;
    }
}
