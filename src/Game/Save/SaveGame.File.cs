namespace Vornhale.Game;

// The file: JSON, packed and lightly scrambled.
//   1. It is replaced only while it holds what this profile has last read there or written itself.
//   2. Else what is new lies beside it, under the number of this start.
//   3. The next start joins them (SaveGame.Join.cs): states of one profile by their age, anything else on top.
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

    // What this profile has last read from its file, or written there; null when there was none.
    byte[]? m_compressedBytes;

    FileWriting? m_writing;
    Dictionary<string, object?>? m_snapshot;

    /// <summary>The file was damaged: this is the one before it, or what could still be read.</summary>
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
    /// Has the profile written beside the game, as it is now; false when nothing has changed. The old file stays beside it as ".bak". What
    /// cannot be written counts as changed again.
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
    /// The profile's table, out of reach of whatever the game changes next. A goal is saved in mid-run: what the last file was written from
    /// is used again.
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
                    // They never change, and there are thousands.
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

    /// <summary>False when the next save has to try it again.</summary>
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

    /// <summary>Whether the file holds just this. Null: whether there is none.</summary>
    static bool Holds(string name, byte[]? bytes)
    {
        var held = DataFolder.Read(name, out var isOutOfReach, out var isDamaged);
        return !isOutOfReach && !isDamaged && (held is null) == (bytes is null) && held.AsSpan().SequenceEqual(bytes);
    }

    /// <summary>
    /// False when there is no profile to read. A damaged file is set aside and the one before it takes its place. The game can end between
    /// any two of these steps: the next start finds the same profile.
    /// </summary>
    public bool Load(string path)
    {
        m_start = Random.Shared.Next(1, int.MaxValue);

        // They are read first: whoever is read last has the say over name and lessons.
        var names = NamesBeside(path).ToList();
        var beside = FindBeside(path, names, out var awaited);
        var image = LoadFile(path);

        // The folder was away, and has come back only now. What was rescued from a damaged file cannot be read twice: then they wait for the next start.
        if (!WasDamaged && NamesBeside(path).Except(names).Any()) return Load(path);
        if (awaited is not null && !IsStandIn) StandInUntil(awaited);
        if (!IsStandIn) BeginRecord();
        return Join(names, image, beside);
    }

    /// <summary>What the profile was read from.</summary>
    byte[]? LoadFile(string path, bool isSecondTry = false)
    {
        (m_awaited, m_compressedBytes, WasDamaged) = ("", null, false);
        var backupPath = path + ".bak";
        var bytes = DataFolder.Read(path, out var isOutOfReach, out var isDamaged);
        if (bytes is not null && Load(path, bytes)) return m_compressedBytes = bytes;
        var backup = DataFolder.Read(backupPath, out var isBackupOutOfReach);
        if (isOutOfReach || isBackupOutOfReach) return StandInFor(isOutOfReach ? path : backupPath, backup);

        WasDamaged = bytes is not null || isDamaged;

        // It has come just now. Once more is enough: a link that leads nowhere exists as well.
        if (!WasDamaged && !isSecondTry && DataFolder.Exists(path)) return LoadFile(path, isSecondTry: true);
        var isKept = !WasDamaged || DataFolder.SetAside(path, bytes);

        // A disk that lets us neither read nor rename has gone as a whole, and may come back.
        if (!isKept && bytes is null) return StandInFor(path, backup);
        if (backup is not null && Load(backupPath, backup))
        {
            if (isKept) DataFolder.Rename(backupPath, path, replace: WasDamaged);
            return m_compressedBytes = backup;
        }
        if (bytes is not null)
        {
            // What can be read of the damaged file is all that is left of it.
            Load(path, bytes);
            PostLoad();
            m_modifications++;
            if (isKept) m_compressedBytes = bytes;
        }
        return null;
    }

    /// <summary>Reads the image of a file, scrambled or not.</summary>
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

    /// <summary>Undoes itself.</summary>
    public static void SwapMixBytes(byte[] bytes)
    {
        foreach (var (a, b) in s_swaps)
        {
            // Whole blocks of eight or nothing.
            if (bytes.Length >= (a < 8 ? 8 : 16)) (bytes[a], bytes[b]) = (bytes[b], bytes[a]);
        }
    }

    /// <summary>Undoes itself.</summary>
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

        // First what rides have earned: a damaged transaction must not take that along.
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

    // Loads the transactions like any list, but looks for doubles by the set of ids.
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
