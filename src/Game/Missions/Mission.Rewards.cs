namespace Vornhale.Game;

// What a run brings in, and what a second chance costs.
public abstract partial class Mission
{
    static readonly int[] s_secondChanceCosts = [10, 30, 80, 150];

    /// <summary>Pending coins were added to the save game.</summary>
    public static event Action<int>? CoinsCommitted;

    /// <summary>The football board was equipped when the run started; figures and states read it.</summary>
    public static bool m_equipedFootball;

    Item_Booster? m_startingBooster;
    int m_pendingCoinCount, m_recentCoinsGained, m_pendingTokenCount, m_recentTokensGained;
    bool m_hasUsedSecondChance;

    /// <summary>Second chances paid in this run; sets the next price.</summary>
    public int secondChanceCount;

    public int suit_ratio_Coin;
    public bool isChampion;

    public int PendingCoinCount
    {
        get => m_pendingCoinCount;
        set => m_pendingCoinCount = value;
    }

    public int PendingTokenCount => m_pendingTokenCount;

    public bool RewardVideo { get; set; } = true;

    public bool HasUsedAdvertRevice { get; set; }

    public float ratio_Score { get; private set; } = 1;

    void SubscribePickups()
    {
        Collectable_Coin.Collected += OnCoinCollected;
        Collectable_Token.Collected += OnTokenCollected;
        Player.Mounted += OnPlayerMounted;
    }

    void UnsubscribePickups()
    {
        Collectable_Coin.Collected -= OnCoinCollected;
        Collectable_Token.Collected -= OnTokenCollected;
        Player.Mounted -= OnPlayerMounted;
    }

    void ResetGains() => m_recentCoinsGained = m_recentTokensGained = 0;

    float CalculateScoreRatio()
    {
        var sum = 0f;
        if (ItemManager.Instance is { } items)
            foreach (var set in items.itemSets)
                if (set.name != "avatar" && set.EquippedItem?.valueData is { } data) sum += data.Buff - 1;
        return sum >= 0 ? sum + 1 : 1;
    }

    int CalculateCoinRatio()
    {
        isChampion = false;
        if (ItemManager.Instance is { } items)
            foreach (var set in items.itemSets)
                if (set.EquippedItem?.Name == "Item_Equipment_Snowboard_ChampionsCup") { isChampion = true; break; }
        return SuitManager.Instance?.GetPackageSuit() == SuitManager.SuitType.FreshSuit || isChampion ? 1 : 0;
    }

    void OnCoinCollected(Collectable_Coin coin)
    {
        AddCoins(coin.count);
        if (coin.coinCount >= 2) GUIPiece.Get<GUIPiece_GameCoinCount>()?.ShowAddedCoinCount(coin.Object.Position, coin.coinCount);
    }

    void OnTokenCollected(Collectable_Token token) => AddTokens(token.count);

    void OnPlayerMounted(Player previous, Player player, Actor? source, bool wasDamageDone) => GUIPiece.Get<GUIPiece_GameBooster>()?.ShowIfNeeded();

    public void AddCoins(int count)
    {
        m_pendingCoinCount += count * (suit_ratio_Coin + 1);
        SaveGameManager.CurrentMissionTotalCoins += count;
        OnIncrementCoinCount(count);
        GUIPiece.Get<GUIPiece_GameCoinCount>()?.SetCoinCount(SaveGameManager.Coins + m_pendingCoinCount);
        OrvikDataAnalytics.TrackReward(m_pendingCoinCount, "INGAME_COIN_REWARD", OrvikDataAnalytics.CurrencyType.COIN);
    }

    public void AddTokens(int count)
    {
        m_pendingTokenCount += count;
        SaveGameManager.CurrentMissionTotalTokens = m_pendingTokenCount;
        GUIPiece.Get<GUIPiece_GameCoinCount>()?.SetTokenCount(SaveGameManager.Tokens + m_pendingTokenCount);
        OrvikDataAnalytics.TrackReward(m_pendingTokenCount, "INGAME_TOKEN_REWARD", OrvikDataAnalytics.CurrencyType.TOKEN);
        OrvikDataAnalytics.TrackReward(m_pendingTokenCount, "GAME_REWARD", OrvikDataAnalytics.CurrencyType.TOKEN);
    }

    public void CommitCoinsAndTokens()
    {
        if (m_pendingCoinCount > 0)
        {
            m_recentCoinsGained += m_pendingCoinCount;
            SaveGameManager.AddCoinsToCurrentDevice(m_pendingCoinCount);
            CoinsCommitted?.Invoke(m_pendingCoinCount);
            m_pendingCoinCount = 0;
        }
        if (m_pendingTokenCount > 0)
        {
            m_recentTokensGained += m_pendingTokenCount;
            SaveGameManager.AddTokensToCurrentDevice(m_pendingTokenCount);
            m_pendingTokenCount = 0;
        }
        if (GUIPiece.Get<GUIPiece_GameCoinCount>() is not { } counter) return;
        counter.SetCoinCount(SaveGameManager.Coins);
        counter.SetTokenCount(SaveGameManager.Tokens);
    }

    public void SelectStartingBooster(Item_Booster booster)
    {
        m_startingBooster = booster;
        AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "initial");
    }

    public int GetSecondchanceCost() => secondChanceCount is >= 0 and < 4 ? s_secondChanceCosts[secondChanceCount] : s_secondChanceCosts[^1];

    public void OnTokenChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        var cost = GetSecondchanceCost();
        OrvikSDKManager.EventWithJson("RELIVE_COUNT", cost.ToString());
        SaveGameManager.RemoveTokens(cost);
        booster.FreeUse();
        CountPaidChance();
        OrvikSDKManager.EventWithSwitchScreenAndType("RELIVE_COUNT" + secondChanceCount, OrvikSDKManager.EventKind.NONE, "");
    }

    public void OnAnroidChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        booster.FreeUse();
        GUIPiece.Get<GUIPiece_GameBooster>()?.Show("");
    }

    public void OnAdvertReviceUsed(Item_Booster booster)
    {
        booster.FreeUse();
        HasUsedAdvertRevice = secondChanceCount > 2;
        GUIPiece.Get<GUIPiece_GameBooster>()?.Show("");
        secondChanceCount++;
    }

    void CountPaidChance()
    {
        m_hasUsedSecondChance = secondChanceCount > 2;
        GUIPiece.Get<GUIPiece_GameBooster>()?.Show("");
        secondChanceCount++;
    }

    void OnSecondChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        booster.Use();
        m_hasUsedSecondChance = true;
        GUIPiece.Get<GUIPiece_GameBooster>()?.ShowIfNeeded();
    }

    static void SendSecondChance(Item_Booster booster) => AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "second_chance");
}
