namespace Vornhale.Game;

/// <summary>The player's whole profile. Balances and counts are never stored: the ledger works them out at each start.</summary>
public sealed partial class SaveGame
{
    public const int MaxRecentPlayerNames = 5;

    int m_modifications;

    // What the file held when it was read, keys of newer versions included.
    Dictionary<string, object?> m_data = [];

    int m_coins;
    int m_tokens;
    string m_installDate = HashtableUtils.ToSortable(Time.Clock());
    readonly List<SaveGameTransaction> m_transactions = [];

    // Thousands of transactions are looked up by id at every start, and written by their tables at every save. They never change.
    readonly HashSet<string> m_transactionIds = [];
    readonly List<object?> m_transactionTables = [];
    readonly List<SaveGameDevice> m_devices = [];
    readonly List<SaveGameString> m_strings = [];
    readonly Dictionary<string, SaveGameItem> m_items = [];
    readonly Dictionary<string, SaveGameChallenge> m_challenges = [];
    readonly List<SaveGameMission> m_missions = [];
    readonly List<SaveGameFriend> m_friends = [];
    readonly List<SaveGamePendingReward> m_pendingRewards = [];
    List<SaveEventRewardData> m_eventRewardDataList = [];

    // Transactions that a merge could not pay for.
    readonly List<SaveGameTransaction> m_discardedTransactions = [];

    /// <summary>Something has changed since the last save, or that save could not be written.</summary>
    public bool IsModified => m_modifications > 0 || m_writing is { HasFailed: true };

    /// <summary>Counts a change of something that lives elsewhere and is saved along.</summary>
    public void AddExternalModification() => m_modifications++;

    /// <inheritdoc cref="AddExternalModification"/>
    public void canSave() => AddExternalModification();

    public void ClearIsModified() => m_modifications = 0;

    public void SetId(string id) => Id = id;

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
        m_transactionTables.Clear();
        m_devices.Clear();
        m_items.Clear();
    }

    public void ClearAll()
    {
        foreach (var value in SavedValue.All)
            if (!value.OutlivesReset) value.Clear(this);

        // Whoever begins anew may claim the first day's reward.
        (GetReward, ThirtyDay) = (true, 1);
        ResetInstallDate();
        ClearTransactions();
        m_eventRewardDataList.Clear();
        m_strings.Clear();
        m_challenges.Clear();
        m_missions.Clear();
        m_friends.Clear();
        m_pendingRewards.Clear();
        OrvikTutorialManager.Step = default;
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
