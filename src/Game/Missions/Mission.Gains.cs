namespace Vornhale.Game;

// What a run brings in.
public abstract partial class Mission
{
    /// <summary>Pending coins were added to the save game.</summary>
    public static event Action<int>? CoinsCommitted;

    /// <summary>Coins or tokens came in, or were added to what the player owns.</summary>
    public static event Action<Mission>? GainsChanged;

    int m_pendingCoinCount, m_recentCoinsGained, m_pendingTokenCount, m_moreCoins;
    bool m_isMaxComboDue;

    public int suit_ratio_Coin;
    public bool isChampion;

    public int PendingCoinCount
    {
        get => m_pendingCoinCount;
        set => m_pendingCoinCount = value;
    }

    public int PendingTokenCount => m_pendingTokenCount;

    public bool RewardVideo { get; set; } = true;

    public float ratio_Score { get; private set; } = 1;

    void SubscribePickups()
    {
        Collectable_Coin.Collected += OnCoinCollected;
        Collectable_Token.Collected += OnTokenCollected;
    }

    void UnsubscribePickups()
    {
        Collectable_Coin.Collected -= OnCoinCollected;
        Collectable_Token.Collected -= OnTokenCollected;
    }

    void ResetGains() => m_recentCoinsGained = 0;

    /// <summary>Works out the factors of what he wears and drinks. They count until he sets out the next time.</summary>
    void CountExtras()
    {
        (ratio_Score, suit_ratio_Coin, m_moreCoins) = (CalculateScoreRatio(), CalculateCoinRatio(), RunBonuses.MoreCoins);
        (m_isMaxComboDue, HasDrunk) = (RunBonuses.Works(RunBonuses.Kind.Max), RunBonuses.AnyWorks);
    }

    /// <summary>Whoever closes the window before the rider is on the slope has his drinks the next time.</summary>
    static void UseUpExtras()
    {
        RunBonuses.Take(RunBonuses.Kind.Score);
        RunBonuses.Take(RunBonuses.Kind.Coin);
        RunBonuses.Take(RunBonuses.Kind.Max);
    }

    /// <summary>He has paid for something that helps him in this run only.</summary>
    public bool HasDrunk { get; private set; }

    /// <summary>Whether he sets out with the highest combo. Once a run: the score comes back after each pause.</summary>
    public bool TakeMaxCombo()
    {
        var isDue = m_isMaxComboDue;
        m_isMaxComboDue = false;
        return isDue;
    }

    float CalculateScoreRatio()
    {
        var sum = 0f;
        if (ItemManager.Instance is { } items)
            foreach (var set in items.itemSets)
                if (set.name != "avatar" && set.EquippedItem?.valueData is { } data) sum += data.Buff - 1;
        sum += RunBonuses.ScoreFactor - 1;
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

    /// <summary>Luck may carry a sleeper through medals and to the top of the list. Until somebody rides, only coins count.</summary>
    bool IsSleepers => !IsMultiplayer && !Screens.Current.HasSteered;

    void OnCoinCollected(Collectable_Coin coin) => AddCoins(coin.count);

    void OnTokenCollected(Collectable_Token token) => AddTokens(token.count);

    /// <summary>How many coins each coin of the course brings. The result tells it after the extras have gone.</summary>
    public int CoinFactor => m_moreCoins + suit_ratio_Coin + 1;

    public void AddCoins(int count)
    {
        m_pendingCoinCount += count * CoinFactor;
        SaveGameManager.CurrentMissionTotalCoins += count;
        OnIncrementCoinCount(count);
        GainsChanged?.Invoke(this);
        OrvikDataAnalytics.TrackReward(m_pendingCoinCount, "INGAME_COIN_REWARD", OrvikDataAnalytics.CurrencyType.COIN);
    }

    public void AddTokens(int count)
    {
        m_pendingTokenCount += count;
        SaveGameManager.CurrentMissionTotalTokens += count;
        GainsChanged?.Invoke(this);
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
            SaveGameManager.AddTokensToCurrentDevice(m_pendingTokenCount);
            m_pendingTokenCount = 0;
        }
        GainsChanged?.Invoke(this);
    }
}
