namespace Vornhale.Game;

// The save file: JSON, compressed and lightly scrambled. It is replaced only if it still holds what this profile last read from it or wrote to it. Otherwise
// the profile is written to a new file beside it, whose name contains a random number. The next start joins all these files (SaveGame.Join.cs): it takes the
// newest state of the profile, and adds what only the other files have.
public sealed partial class SaveGame
{
    // Never change these: every save game out there was written with them.
    const string MixHeadersData =
        "q7RwZk2Vt9XbLm4NdPs8HyUcJf3Ga6EoTi1KvQx5WnCzBr0MhSg"
        + "YjDu7lFpAe2OI9t4Rk8VqNxZ3mLw6BcHs5JyTf1GdUa0XoPiEvKn7C"
        + "bMrWzQ2hSgYjD4u";

    static readonly (int A, int B)[] s_swaps =
    [
        (0, 5), (1, 3), (2, 7), (4, 6),
        (8, 14), (9, 12), (10, 15), (11, 13),
    ];

    // The bytes that this profile last read from its file, or wrote to it. Null if there are none.
    byte[]? m_compressedBytes;

    FileWriting? m_writing;
    Dictionary<string, object?>? m_snapshot;

    /// <summary>Whether the file was damaged, so that this profile comes from the backup, or is what could still be read.</summary>
    public bool WasDamaged { get; private set; }

    /// <summary>The file as it was last read or written. Waits for a save that is under way.</summary>
    public byte[]? CompressedBytes
    {
        get
        {
            _ = m_writing?.HasWorked;
            return m_compressedBytes;
        }
    }

    /// <summary>
    /// Writes the profile as it is now, in the background. Returns false if nothing has changed. The old file is kept beside the new one as ".bak". If the
    /// profile cannot be written, it counts as changed again.
    /// </summary>
    public bool Save(string path)
    {
        if (!IsModified) return false;
        UpdateCurrentDevice();
        SaveCount++;
        var data = TakeSnapshot();
        m_writing = DataFolder.Later(path, () => Write(path, data));
        m_modifications = 0;
        return true;
    }

    /// <summary>
    /// Copies the profile's table, so that the save is not affected by whatever the game changes next. Goals are saved in the middle of a run, so the copy of
    /// the last save is reused once that save is done, instead of allocating a new one.
    /// </summary>
    Dictionary<string, object?> TakeSnapshot()
    {
        var table = ToHashtable();
        return m_snapshot = (Dictionary<string, object?>)Copy(table, m_writing is { IsDone: false } ? null : m_snapshot)!;

        object? Copy(object? value, object? old)
        {
            if (value is Dictionary<string, object?> table)
            {
                var copy = old as Dictionary<string, object?> ?? new(table.Count);
                foreach (var (key, entry) in table) copy[key] = Copy(entry, copy.GetValueOrDefault(key));
                if (copy.Count == table.Count) return copy;
                foreach (var key in copy.Keys)
                    if (!table.ContainsKey(key)) copy.Remove(key);
                return copy;
            }
            if (value is List<object?> list)
            {
                var copy = old as List<object?> ?? new(list.Count);
                if (list == m_transactionTables)
                {
                    // Transactions are not copied one by one: they never change, and there can be thousands of them.
                    copy.Clear();
                    copy.AddRange(list);
                    return copy;
                }
                if (copy.Count > list.Count) copy.RemoveRange(list.Count, copy.Count - list.Count);
                for (var i = 0; i < list.Count; i++)
                {
                    if (i == copy.Count) copy.Add(Copy(list[i], null));
                    else copy[i] = Copy(list[i], copy[i]);
                }
                return copy;
            }
            return value;
        }
    }

    /// <summary>Writes the profile to its file, or else to one beside it. Returns false if the next save has to try again.</summary>
    bool Write(string path, Dictionary<string, object?> data)
    {
        var image = CompressionUtils.CompressTextGzip(Json.Write(data));
        MixUpData(image);
        if (!Replace(path, image)) return WriteBeside(path, image) && IsStandIn;
        m_compressedBytes = image;
        DeleteJoined();
        return true;
    }

    bool Replace(string path, byte[] image)
    {
        if (IsStandIn || !Holds(path, m_compressedBytes)) return false;
        if (m_compressedBytes is not null) DataFolder.Write(path + ".bak", m_compressedBytes);
        return DataFolder.Write(path, image);
    }

    /// <summary>Whether the file holds exactly these bytes or, if they are null, does not exist.</summary>
    static bool Holds(string name, byte[]? bytes)
    {
        var held = DataFolder.Read(name, out var isOutOfReach, out var isDamaged);
        return !isOutOfReach && !isDamaged && (held is null) == (bytes is null) && held.AsSpan().SequenceEqual(bytes);
    }

    /// <summary>
    /// Loads the profile; returns false if no profile could be read completely. A damaged file is set aside, and the backup takes its place. Even if the game
    /// ends between two of these steps, the next start finds the same profile.
    /// </summary>
    public bool Load(string path)
    {
        m_start = Random.Shared.Next(1, int.MaxValue);

        // The files beside the profile's own are read first. Every profile that is read sets the player's name and their progress in the lessons, so the
        // profile's own file has to come last.
        var names = NamesBeside(path).ToList();
        var beside = FindBeside(path, names, out var awaited);
        var image = LoadFile(path);

        // If there are new files, the folder has only just become available, and everything is loaded again. After damage, the new files wait for the next
        // start instead, as what was rescued from a damaged file cannot be read twice.
        if (!WasDamaged && NamesBeside(path).Except(names).Any()) return Load(path);
        if (awaited is not null && !IsStandIn) StandInUntil(awaited);
        if (!IsStandIn) BeginRecord();
        return Join(names, image, beside);
    }

    /// <summary>Reads the profile from its file or the backup. Returns the bytes that it was read from, or null if neither could be read completely.</summary>
    byte[]? LoadFile(string path, bool isSecondTry = false)
    {
        (m_awaited, m_compressedBytes, WasDamaged) = ("", null, false);
        var backupPath = path + ".bak";
        var bytes = DataFolder.Read(path, out var isOutOfReach, out var isDamaged);
        if (bytes is not null && Load(path, bytes)) return m_compressedBytes = bytes;
        var backup = DataFolder.Read(backupPath, out var isBackupOutOfReach);
        if (isOutOfReach || isBackupOutOfReach) return StandInFor(isOutOfReach ? path : backupPath, backup);

        WasDamaged = bytes is not null || isDamaged;

        // The file has only just appeared, so it is read again, but only once: a link that leads nowhere also counts as a file that exists.
        if (!WasDamaged && !isSecondTry && DataFolder.Exists(path)) return LoadFile(path, isSecondTry: true);
        var isKept = !WasDamaged || DataFolder.SetAside(path, bytes);

        // If the file can neither be read nor renamed, the whole disk may have gone away, and may come back.
        if (!isKept && bytes is null) return StandInFor(path, backup);
        if (backup is not null && Load(backupPath, backup))
        {
            if (isKept) DataFolder.Rename(backupPath, path, replace: WasDamaged);
            return m_compressedBytes = backup;
        }
        if (bytes is not null)
        {
            // There is no usable backup, so whatever can still be read of the damaged file is kept.
            Load(path, bytes);
            PostLoad();
            m_modifications++;
            if (isKept) m_compressedBytes = bytes;
        }
        return null;
    }

    /// <summary>Reads a profile from the bytes of a file, scrambled or not.</summary>
    public bool Load(byte[] bytes) => Load("A save game", bytes);

    bool Load(string name, byte[] bytes)
    {
        try
        {
            bytes = (byte[])bytes.Clone();
            string text;
            UnmixUpData(bytes);
            try
            {
                text = CompressionUtils.DecompressTextGzip(bytes);
            }
            catch (InvalidDataException)
            {
                MixUpData(bytes);
                text = "";
            }
            if (text.Length == 0) text = CompressionUtils.DecompressTextGzip(bytes);
            FromHashtable(Json.Parse(text) as Dictionary<string, object?>);
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"{name} is damaged: {e.Message}");
            AnalyticsManager.SendEvent(e is InvalidDataException ? "save_game_load_fail_zip" : "save_game_load_fail", "exception", e.ToString());
            return false;
        }
    }

    public static void MixUpData(byte[] bytes)
    {
        SwapMixBytes(bytes);
        ApplyMixBytes(bytes);
    }

    public static void UnmixUpData(byte[] bytes)
    {
        ApplyMixBytes(bytes);
        SwapMixBytes(bytes);
    }

    /// <summary>Swaps some of the first bytes. A second call swaps them back.</summary>
    public static void SwapMixBytes(byte[] bytes)
    {
        foreach (var (a, b) in s_swaps)
        {
            // Bytes are only swapped within whole blocks of eight.
            if (bytes.Length >= (a < 8 ? 8 : 16)) (bytes[a], bytes[b]) = (bytes[b], bytes[a]);
        }
    }

    /// <summary>Scrambles the first bytes with a fixed text. A second call restores them.</summary>
    public static void ApplyMixBytes(byte[] bytes)
    {
        var count = Math.Min(bytes.Length, MixHeadersData.Length);
        for (var i = 0; i < count; i++) bytes[i] ^= (byte)MixHeadersData[i];
    }

    public Dictionary<string, object?> ToHashtable()
    {
        var data = m_data;
        foreach (var value in SavedValue.All) value.Save(this, data);
        data["install_date"] = m_installDate;
        data[RecordsKey] = true;
        data["coins"] = m_coins;
        data["tokens"] = m_tokens;
        data["transactions"] = m_transactionTables;
        data["devices"] = SaveGameUtils.ListToArrayList(m_devices);
        data["strings"] = SaveGameUtils.ListToArrayList(m_strings);
        data["items"] = SaveGameUtils.DictionaryToHashtable(m_items);
        data["challenges"] = SaveGameUtils.DictionaryToHashtable(m_challenges);
        data["missions"] = SaveGameUtils.ListToArrayList(m_missions);
        data["friends"] = SaveGameUtils.ListToArrayList(m_friends);
        data["pending_rewards"] = SaveGameUtils.ListToArrayList(m_pendingRewards);
        data["eventRewardDataList"] = SaveGameUtils.ListToArrayList(m_eventRewardDataList);
        data["orvik_tutorial_progress"] = (int)OrvikTutorialManager.Step;
        data["PlayerName"] = SaveGameManager.LocalPlayerName;
        return data;
    }

    public void FromHashtable(Dictionary<string, object?>? data)
    {
        ClearAll();
        if (data is null) throw new FormatException("The save game is not a table.");
        if (data.Count == 0) return;

        foreach (var value in SavedValue.All) value.Load(this, data);
        m_installDate = HashtableUtils.GetString(data, "install_date", "");

        // The earnings from rides are read before the transactions, so that the player keeps them even if one of those is damaged.
        SaveGameUtils.ListFromArrayList(m_devices, HashtableUtils.GetArrayList(data, "devices"));
        LoadTransactions(HashtableUtils.GetArrayList(data, "transactions"));
        SaveGameUtils.ListFromArrayList(m_strings, HashtableUtils.GetArrayList(data, "strings"));
        SaveGameUtils.DictionaryFromHashtable(m_items, HashtableUtils.GetHashtable(data, "items"));
        SaveGameUtils.DictionaryFromHashtable(m_challenges, HashtableUtils.GetHashtable(data, "challenges"));
        SaveGameUtils.ListFromArrayList(m_missions, HashtableUtils.GetArrayList(data, "missions"));
        SaveGameUtils.ListFromArrayList(m_friends, HashtableUtils.GetArrayList(data, "friends"));
        SaveGameUtils.ListFromArrayList(m_pendingRewards, HashtableUtils.GetArrayList(data, "pending_rewards"));
        SaveGameUtils.ListFromArrayList(m_eventRewardDataList, HashtableUtils.GetArrayList(data, "eventRewardDataList"));
        OrvikTutorialManager.Step = OrvikTutorialManager.Before((OrvikTutorialManager.OrvikTutorialStep)HashtableUtils.GetInt(data, "orvik_tutorial_progress",
            0));
        m_data = data;
        SaveGameManager.LocalPlayerName = HashtableUtils.GetString(data, "PlayerName", "");
        PostLoad();
    }

    // Loads the transactions like any list, but uses the set of ids to find duplicates.
    void LoadTransactions(List<object?> data)
    {
        foreach (var entry in data)
        {
            if (entry is not Dictionary<string, object?> table) throw new FormatException("The save game holds a transaction that is no table.");
            var transaction = new SaveGameTransaction();
            transaction.FromHashtable(table);
            Keep(transaction, table);
        }
    }
}
