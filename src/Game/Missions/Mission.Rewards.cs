/*
 * Gathers coins and tokens as pending amounts during a run, pays them into the save game on
 * commit, and handles the ways to revive a caught rider. Pickup events lead to AddCoins and
 * AddTokens, and CommitCoinsAndTokens later moves what is pending. Each kind of second chance
 * frees or uses its booster and then raises SecondChanceUsed. Those paid with tokens or an advert
 * share one counter, so either makes the next token price go up.
 */
namespace Vornhale.Game;

// What a run brings in, and what a second chance costs.
public abstract partial class Mission
{
    /// <summary>
    /// Prices in tokens, indexed by secondChanceCount. The range check in GetSecondchanceCost
    /// relies on there being four.
    /// </summary>
    static readonly int[] s_secondChanceCosts = [10, 30, 80, 150];

    /// <summary>Pending coins were added to the save game.</summary>
    public static event Action<int>? CoinsCommitted;

    /// <summary>Coins or tokens came in, or were added to what the player owns.</summary>
    public static event Action<Mission>? GainsChanged;

    /// <summary>The caught rider goes on with the help of this booster.</summary>
    public static event Action<Item_Booster>? SecondChanceUsed;

    /// <summary>The football board was equipped when the run started; figures and states read it.</summary>
    public static bool m_equipedFootball;

    Item_Booster? m_startingBooster;
    /// <summary>
    /// Pending amounts are not in the save game yet. Recent ones are what commits have paid in
    /// since ResetGains.
    /// </summary>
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
    }

    /// <summary>
    /// Must match each SubscribePickups: a handler left behind would keep this mission counting
    /// pickups, and subscribing twice would count each one twice.
    /// </summary>
    void UnsubscribePickups()
    {
        Collectable_Coin.Collected -= OnCoinCollected;
        Collectable_Token.Collected -= OnTokenCollected;
    }

    void ResetGains() => m_recentCoinsGained = m_recentTokensGained = 0;

    /// <summary>
    /// Adds up what each equipped item gives above 1, so buffs add and do not multiply: 1.2 and 1.3
    /// give 0.2 + 0.3 + 1 = 1.5. A negative sum gives 1, so the ratio never falls below that.
    /// </summary>
    float CalculateScoreRatio()
    {
        var sum = 0f;
        if (ItemManager.Instance is { } items)
            foreach (var set in items.itemSets)
                if (set.name != "avatar" && set.EquippedItem?.valueData is { } data) sum += data.Buff - 1;
        return sum >= 0 ? sum + 1 : 1;
    }

    /// <summary>
    /// Returns how many extra times a coin counts. The suit or the board gives 1, and both together
    /// still give 1. Also refreshes isChampion, which stops the search at the first match.
    /// </summary>
    int CalculateCoinRatio()
    {
        isChampion = false;
        if (ItemManager.Instance is { } items)
            foreach (var set in items.itemSets)
                if (set.EquippedItem?.Name == "Item_Equipment_Snowboard_ChampionsCup") { isChampion = true; break; }
        return SuitManager.Instance?.GetPackageSuit() == SuitManager.SuitType.FreshSuit || isChampion ? 1 : 0;
    }

    void OnCoinCollected(Collectable_Coin coin) => AddCoins(coin.count);

    void OnTokenCollected(Collectable_Token token) => AddTokens(token.count);

    public void AddCoins(int count)
    {
        // With a ratio of 1, a pickup of 5 adds 10 here, while the mission total and the hook
        // below get 5.
        m_pendingCoinCount += count * (suit_ratio_Coin + 1);
        SaveGameManager.CurrentMissionTotalCoins += count;
        OnIncrementCoinCount(count);
        GainsChanged?.Invoke(this);
        OrvikDataAnalytics.TrackReward(m_pendingCoinCount, "INGAME_COIN_REWARD", OrvikDataAnalytics.CurrencyType.COIN);
    }

    public void AddTokens(int count)
    {
        m_pendingTokenCount += count;
        SaveGameManager.CurrentMissionTotalTokens = m_pendingTokenCount;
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
            // Cleared only after the save game and the listeners have been given the amount. A
            // repeated commit with nothing new pays nothing, but still raises GainsChanged.
            m_pendingCoinCount = 0;
        }
        if (m_pendingTokenCount > 0)
        {
            m_recentTokensGained += m_pendingTokenCount;
            SaveGameManager.AddTokensToCurrentDevice(m_pendingTokenCount);
            m_pendingTokenCount = 0;
        }
        GainsChanged?.Invoke(this);
    }

    public void SelectStartingBooster(Item_Booster booster)
    {
        m_startingBooster = booster;
        AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "initial");
    }

    /// <summary>
    /// Counts 0 to 3 give 10, 30, 80 and 150. Anything outside that range gives the last price, so
    /// the index stays within the array.
    /// </summary>
    public int GetSecondchanceCost() => secondChanceCount is >= 0 and < 4 ? s_secondChanceCosts[secondChanceCount] : s_secondChanceCosts[^1];

    public void OnTokenChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        // Read before the counter goes up, so the first chance costs 10 and not 30.
        var cost = GetSecondchanceCost();
        OrvikSDKManager.EventWithJson("RELIVE_COUNT", cost.ToString());
        SaveGameManager.RemoveTokens(cost);
        booster.FreeUse();
        // Tests the count before this chance is added: it is false for the first three and true
        // from the fourth.
        m_hasUsedSecondChance = secondChanceCount > 2;
        secondChanceCount++;
        SecondChanceUsed?.Invoke(booster);
        // The counter has gone up by now, so the first chance is reported with the number 1.
        OrvikSDKManager.EventWithSwitchScreenAndType("RELIVE_COUNT" + secondChanceCount, OrvikSDKManager.EventKind.NONE, "");
    }

    /// <summary>
    /// Takes no tokens and leaves the counter alone, so the next price stays the same.
    /// </summary>
    public void OnAnroidChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        booster.FreeUse();
        SecondChanceUsed?.Invoke(booster);
    }

    /// <summary>
    /// Takes no tokens, but counts: after one advert, the first chance paid with tokens costs 30.
    /// </summary>
    public void OnAdvertReviceUsed(Item_Booster booster)
    {
        booster.FreeUse();
        HasUsedAdvertRevice = secondChanceCount > 2;
        secondChanceCount++;
        SecondChanceUsed?.Invoke(booster);
    }

    /// <summary>One of the player's own.</summary>
    public void OnSecondChanceUsed(Item_Booster booster)
    {
        SendSecondChance(booster);
        booster.Use();
        // Set from the first use on, with no threshold. The counter stays as it is, so this does
        // not raise the token price.
        m_hasUsedSecondChance = true;
        SecondChanceUsed?.Invoke(booster);
    }

    static void SendSecondChance(Item_Booster booster) => AnalyticsManager.SendEvent("booster_use", "name", booster.Name, "mode", "second_chance");
}
