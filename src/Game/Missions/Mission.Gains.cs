namespace Vornhale.Game;

// What a run brings in.
public abstract partial class Mission
{
    /// <summary>Raised with the number of coins when pending coins are added to the save game.</summary>
    public static event Action<int>? CoinsCommitted;

    /// <summary>Raised when coins or tokens come in during a run, and when they are added to what the player owns.</summary>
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

    /// <summary>Works out the bonuses for what the rider wears and has drunk. They apply until his next run.</summary>
    void CountExtras()
    {
        (ratio_Score, suit_ratio_Coin, m_moreCoins) = (CalculateScoreRatio(), CalculateCoinRatio(), RunBonuses.MoreCoins);
        (m_isMaxComboDue, HasDrunk) = (RunBonuses.Works(RunBonuses.Kind.Max), RunBonuses.AnyWorks);
    }

    /// <summary>
    /// Uses up the drinks once the rider is on the slope: players who close the window before that keep them. The drink with the blue flame was used up
    /// earlier: it became a booster while the run was loading.
    /// </summary>
    static void UseUpExtras()
    {
        RunBonuses.Take(RunBonuses.Kind.Score);
        RunBonuses.Take(RunBonuses.Kind.Coin);
        RunBonuses.Take(RunBonuses.Kind.Max);
    }

    /// <summary>Whether the player has paid for a drink that helps in this run. It will not help in the next one.</summary>
    public bool HasDrunk { get; private set; }

    /// <summary>Whether the combo starts at its cap. Returns true only once in a run, as the display of the score asks again each time it is shown.</summary>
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

    /// <summary>
    /// Whether this is a run for one player, who has not steered at all. Luck can carry an idle rider past the scores for medals and to the top of the list, so
    /// neither his score nor his distance counts. He keeps his coins and tokens.
    /// </summary>
    bool IsSleepers => !IsMultiplayer && !Screens.Current.HasSteered;

    void OnCoinCollected(Collectable_Coin coin) => AddCoins(coin.count);

    void OnTokenCollected(Collectable_Token token) => AddTokens(token.count);

    /// <summary>Factor for the coins that come in during a run. The result screen shows it even after the extras are used up.</summary>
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
