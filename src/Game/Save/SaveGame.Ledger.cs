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

    /// <summary>Ask for the balance first: a purchase that it does not cover is written down, and made as soon as it can be paid.</summary>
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

    /// <summary>False when this transaction has happened before.</summary>
    bool Record(string? id, int coins, int tokens, string itemName, int itemCount)
    {
        if (string.IsNullOrEmpty(id)) id = GenerateUniqueTransactionId("");
        var transaction = new SaveGameTransaction { id = id, coins = coins, tokens = tokens, itemName = itemName, itemCount = itemCount };
        if (!Keep(transaction, transaction.ToHashtable())) return false;
        ProcessTransaction(transaction);
        m_modifications++;
        return true;
    }

    /// <summary>The ledger takes each transaction once, and it must not change afterwards.</summary>
    bool Keep(SaveGameTransaction transaction, Dictionary<string, object?> table)
    {
        if (!m_transactionIds.Add(transaction.id!)) return false;
        m_transactions.Add(transaction);
        m_transactionTables.Add(table);
        return true;
    }

    /// <summary>Applies a transaction whole or, when something would fall below zero, not at all.</summary>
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

    /// <summary>Stops at the limits: a fortune must not turn into a debt.</summary>
    static int Add(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);

    /// <summary>Earnings of a run.</summary>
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
        // Each coin of a run comes by here, and to set a number takes memory.
        if (CurrentNumber == 0) Preferences.SetInt(NumberKey, Random.Shared.Next(1, int.MaxValue));
        return GetOrCreateDevice(UUIDUtils.GetUniqueDeviceId(), CurrentNumber);
    }

    /// <summary>A stand-in earns in a record of its own: so it adds to what this computer has earned before, and adds it once.</summary>
    int CurrentNumber => IsStandIn ? m_start : Preferences.GetInt(NumberKey);

    /// <summary>It is the same in all states of one profile.</summary>
    int FirstNumber => m_devices.Count > 0 ? m_devices[0].instanceId : 0;

    /// <summary>
    /// He earns in the record of his last game, if that has ended here. Else it may have gone on elsewhere, such as on a drive that came late: then a new
    /// one begins, for both are going to be joined.
    /// </summary>
    void BeginRecord()
    {
        var goesOn = Preferences.GetInt(PlayingKey) == 0 && m_devices.Exists(device => device.instanceId == CurrentNumber);

        // Chosen in any case: settings that come back later may know another one.
        Preferences.SetInt(NumberKey, goesOn ? CurrentNumber : m_start, isChosen: true);
        Preferences.SetInt(PlayingKey, 1, isChosen: true);

        // At once, for the drive may come at any moment. A new player has left nothing here that another game could go on with.
        if (m_devices.Count > 0) Preferences.Save();
    }

    /// <summary>The game ends. The next one may go on with its record if the file has all of it.</summary>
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

    /// <summary>Nothing here names a person or a machine.</summary>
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
