namespace Vornhale.Game;

/// <summary>The player's whole profile. Balances and counts are never stored: the ledger works them out at each start.</summary>
public sealed partial class SaveGame
{
    public const int MaxRecentPlayerNames = 5;

    int m_modifications;

    // What the file held when it was read, keys of newer versions included.
    Dictionary<string, object?> m_data = [];

    int m_lastShowBasicPromotion;
    int m_ThirtyDay;
    int m_currentLogin;
    int test;
    int m_Login_Success;
    bool m_GetReward;
    bool m_CanAppendingReward;
    int m_mission_gameCount;
    int m_mission_pauseCount;
    int m_coins;
    int m_tokens;
    int m_fristShare;
    int m_FrostPeaksCount, m_FossilValleyCount, m_StormCanyonCount, m_BeastMountainCount, m_NorthPoleCount;
    int m_playGameCount;
    int m_PushMapCount;
    bool m_TutorialReward;
    string m_videoCountKey = "";
    string m_PromotionKey = "";
    int m_hasWatchedVideoCount;
    int m_canWatchVideoCount = -1;
    bool m_replayCheckOn;
    int m_ReliveTokenCount;
    int m_freeResurge;
    string m_giftTime = "";
    string m_hasBoughtedNewPlayerGift = "";
    string m_id = "";
    string m_installDate = HashtableUtils.ToSortable(Time.Clock());
    readonly List<SaveGameTransaction> m_transactions = [];

    // Thousands of transactions are looked up by id at every start.
    readonly HashSet<string> m_transactionIds = [];
    readonly List<SaveGameDevice> m_devices = [];
    readonly Dictionary<string, int> m_properties = [];
    readonly List<SaveGameString> m_strings = [];
    readonly Dictionary<string, SaveGameItem> m_items = [];
    readonly Dictionary<string, SaveGameChallenge> m_challenges = [];
    readonly List<SaveGameMission> m_missions = [];
    readonly List<SaveGameFriend> m_friends = [];
    readonly List<string> m_recentPlayerNames = [];
    readonly List<string> m_viewedNewsItemIds = [];
    readonly List<SaveGamePendingReward> m_pendingRewards = [];
    List<SaveEventRewardData> m_eventRewardDataList = [];
    readonly List<string> m_giftItemsBought = [];

    // Transactions that a merge could not pay for.
    readonly List<SaveGameTransaction> m_discardedTransactions = [];
    readonly Dictionary<string, int> m_BuyItemInfo = [];

    public bool IsModified => m_modifications > 0;

    /// <summary>For changes of state that lives elsewhere and is saved along.</summary>
    public void AddExternalModification() => m_modifications++;

    /// <inheritdoc cref="AddExternalModification"/>
    public void canSave() => AddExternalModification();

    public void ClearIsModified() => m_modifications = 0;

    public string Id => m_id;

    public void SetId(string id) => Change(ref m_id, id);

    /// <summary>In the sortable form, UTC.</summary>
    public string InstallDate => m_installDate;

    public void SetInstallDate(string installDate) => Change(ref m_installDate, installDate);

    public void ResetInstallDate() => m_installDate = HashtableUtils.ToSortable(Time.Clock());

    /// <summary>Counts a modification when the value differs.</summary>
    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        m_modifications++;
    }

    /// <summary>Counts a modification in any case.</summary>
    void Write<T>(ref T field, T value)
    {
        field = value;
        m_modifications++;
    }

    public void ClearTransactions()
    {
        m_coins = m_tokens = 0;
        m_transactions.Clear();
        m_transactionIds.Clear();
        m_devices.Clear();
        m_items.Clear();
    }

    public void ClearAll()
    {
        m_id = "";
        ResetInstallDate();
        ClearTransactions();
        m_currentLogin = 0;
        m_Login_Success = 0;
        m_GetReward = true;
        m_CanAppendingReward = false;
        m_ThirtyDay = 1;
        m_eventRewardDataList.Clear();
        m_properties.Clear();
        m_strings.Clear();
        m_challenges.Clear();
        m_missions.Clear();
        m_friends.Clear();
        m_recentPlayerNames.Clear();
        m_viewedNewsItemIds.Clear();
        m_pendingRewards.Clear();
        m_BuyItemInfo.Clear();
        m_giftTime = m_hasBoughtedNewPlayerGift = "";
        m_giftItemsBought.Clear();
        m_ReliveTokenCount = 0;
        m_canWatchVideoCount = -1;
        OrvikTutorialManager.Step = default;
        m_freeResurge = 0;
        m_modifications = 0;
        m_data = [];
    }

    /// <summary>Tidies what was read and lets the ledger work out balances and counts.</summary>
    public void PostLoad()
    {
        TrimRecentPlayerNames();
        m_modifications += m_missions.RemoveAll(static m => string.IsNullOrEmpty(m.Id));
        m_coins = m_tokens = 0;
        foreach (var item in m_items.Values) item.Count = 0;
        foreach (var device in m_devices)
        {
            m_coins = Add(m_coins, device.coins);
            m_tokens = Add(m_tokens, device.tokens);
        }
        foreach (var transaction in m_transactions) ProcessTransaction(transaction);
        m_modifications += m_pendingRewards.RemoveAll(static r => r.transactionId.Length == 0);
    }
}
