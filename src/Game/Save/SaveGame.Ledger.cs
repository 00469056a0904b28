namespace Vornhale.Game;

// Coins, tokens and how many of each item the player owns.
public sealed partial class SaveGame
{
    const string NumberKey = "device_instance_id", PlayingKey = "is_playing";

    public int Coins => m_coins;

    public int Tokens => m_tokens;

    public bool HasTransaction(string transactionId) => m_transactionIds.Contains(transactionId);

    public string GenerateUniqueTransactionId(string prefix)
    {
        for (var i = 0; i < 100; i++)
        {
            var id = prefix + Random.Shared.Next(int.MinValue, int.MaxValue).ToString("X8");
            if (!HasTransaction(id)) return id;
        }
        return prefix + UUIDUtils.GenerateUUID();
    }

    public void AddCoins(int coins, string transactionId)
    {
        if (coins >= 0) Record(transactionId, coins, 0, "", 0);
    }

    public void AddTokens(int tokens, string transactionId)
    {
        if (tokens >= 0) Record(transactionId, 0, tokens, "", 0);
    }

    public void RemoveCoins(int coins)
    {
        if (coins >= 0 && coins <= m_coins) Record("", -coins, 0, "", 0);
    }

    public void RemoveTokens(int tokens)
    {
        if (tokens >= 0 && tokens <= m_tokens) Record("", 0, -tokens, "", 0);
    }

    /// <summary>
    /// Records a purchase. Check the balance first: if it is too low, the purchase is recorded all the same, and takes effect at a later start of the game,
    /// once there is enough money.
    /// </summary>
    public void CoinBuyItem(int coinCost, string itemName, int itemCount, string transactionId)
    {
        if (coinCost >= 0 && itemCount != 0 && !string.IsNullOrEmpty(itemName)) Record(transactionId, -coinCost, 0, itemName, itemCount);
    }

    /// <inheritdoc cref="CoinBuyItem"/>
    public void TokenBuyItem(int tokenCost, string itemName, int itemCount, string transactionId)
    {
        if (tokenCost >= 0 && itemCount != 0 && !string.IsNullOrEmpty(itemName)) Record(transactionId, 0, -tokenCost, itemName, itemCount);
    }

    public void ConsumeItem(string itemName, int itemCount)
    {
        if (itemCount >= 1 && !string.IsNullOrEmpty(itemName)) Record("", 0, 0, itemName, -itemCount);
    }

    public void AddRewardItem(string itemName, int itemCount, string transactionId)
    {
        if (itemCount < 1 || string.IsNullOrEmpty(itemName) || !Record(transactionId, 0, 0, itemName, itemCount)) return;
        BuyItemInfo[itemName] = Add(BuyItemInfo.GetValueOrDefault(itemName), itemCount);
    }

    /// <summary>Records a transaction. Returns false if it has happened before.</summary>
    bool Record(string? id, int coins, int tokens, string itemName, int itemCount)
    {
        if (string.IsNullOrEmpty(id)) id = GenerateUniqueTransactionId("");
        var transaction = new SaveGameTransaction { id = id, coins = coins, tokens = tokens, itemName = itemName, itemCount = itemCount };
        if (!Keep(transaction, transaction.ToHashtable())) return false;
        ProcessTransaction(transaction);
        m_modifications++;
        return true;
    }

    /// <summary>Adds a transaction to the ledger. Returns false if the ledger has it already. The transaction must not change afterwards.</summary>
    bool Keep(SaveGameTransaction transaction, Dictionary<string, object?> table)
    {
        if (!m_transactionIds.Add(transaction.id!)) return false;
        m_transactions.Add(transaction);
        m_transactionTables.Add(table);
        return true;
    }

    /// <summary>Applies a transaction as a whole, or not at all if something would fall below zero.</summary>
    public bool ProcessTransaction(SaveGameTransaction t)
    {
        if (t.coins < 0 && (long)m_coins + t.coins < 0) return false;
        if (t.tokens < 0 && (long)m_tokens + t.tokens < 0) return false;
        if (!string.IsNullOrEmpty(t.itemName))
        {
            var item = GetItem(t.itemName);
            if (t.itemCount < 0 && (long)item.Count + t.itemCount < 0) return false;
            item.Count = Add(item.Count, t.itemCount);
        }
        m_coins = Add(m_coins, t.coins);
        m_tokens = Add(m_tokens, t.tokens);
        return true;
    }

    /// <summary>Adds two numbers, but stops at the limits of an int: a fortune must not turn into a debt.</summary>
    static int Add(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);

    /// <summary>Adds what the player has earned to the record of this device.</summary>
    public void AddCoinsToCurrentDevice(int coins)
    {
        var device = GetOrCreateCurrentDevice();
        device.coins = Add(device.coins, coins);
        m_coins = Add(m_coins, coins);
        m_modifications++;
    }

    /// <inheritdoc cref="AddCoinsToCurrentDevice"/>
    public void AddTokensToCurrentDevice(int tokens)
    {
        var device = GetOrCreateCurrentDevice();
        device.tokens = Add(device.tokens, tokens);
        m_tokens = Add(m_tokens, tokens);
        m_modifications++;
    }

    public SaveGameDevice GetOrCreateCurrentDevice()
    {
        // Only sets the number if there is none: this is called for every save, even in the middle of a run, and setting a number allocates.
        if (CurrentNumber == 0) Preferences.SetInt(NumberKey, Random.Shared.Next(1, int.MaxValue));
        return GetOrCreateDevice(UUIDUtils.GetUniqueDeviceId(), CurrentNumber);
    }

    /// <summary>
    /// The number of the record to which this game adds its earnings. A stand-in has a record of its own, so that its earnings are added to what this computer
    /// has earned before, and only once.
    /// </summary>
    int CurrentNumber => IsStandIn ? m_start : Preferences.GetInt(NumberKey);

    /// <summary>The number of the first record, which is the same in all states of one profile.</summary>
    int FirstNumber => m_devices.Count > 0 ? m_devices[0].instanceId : 0;

    /// <summary>
    /// Goes on with the record of the player's last game, if that game ended with this file up to date. Otherwise the record may have been continued in another
    /// file, such as one on a drive that became available too late. A new record then begins, as the two files are going to be joined.
    /// </summary>
    void BeginRecord()
    {
        var goesOn = Preferences.GetInt(PlayingKey) == 0 && m_devices.Exists(device => device.instanceId == CurrentNumber);

        // Marked as chosen even if the number stays the same. Otherwise, settings that can only be read later might replace it with an old one.
        Preferences.SetInt(NumberKey, goesOn ? CurrentNumber : m_start, isChosen: true);
        Preferences.SetInt(PlayingKey, 1, isChosen: true);

        // Saved at once, as a missing drive may come back at any moment. For a new player this is not needed: there is no record yet that another game could
        // continue.
        if (m_devices.Count > 0) Preferences.Save();
    }

    /// <summary>Called when the game ends. If the file holds everything, the next game may continue the same record.</summary>
    public void EndRecord(string path)
    {
        if (!IsStandIn && Holds(path, CompressedBytes)) Preferences.SetInt(PlayingKey, 0, isChosen: true);
    }

    public SaveGameDevice GetOrCreateDevice(string deviceId, int deviceInstanceId)
    {
        foreach (var known in m_devices)
            if (known.id == deviceId && known.instanceId == deviceInstanceId) return known;
        var device = new SaveGameDevice { id = deviceId, instanceId = deviceInstanceId };
        m_devices.Add(device);
        return device;
    }

    /// <summary>Describes this computer in its record. Apart from the name that the player goes by, nothing here names a person or a machine.</summary>
    public void UpdateCurrentDevice()
    {
        var device = GetOrCreateCurrentDevice();
        device.playerName = SaveGameManager.LocalPlayerName;
        device.deviceModel = "PC";
        device.deviceName = "PC";
        device.deviceOS = OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
        device.deviceStore = AppInfo.StoreName;
    }
}
