namespace Vornhale.Game;

/// <summary>The player's whole profile. Balances and counts are never read from the file: the ledger works them out at each start.</summary>
public sealed partial class SaveGame
{
    public const int MaxRecentPlayerNames = 5;

    int m_modifications;

    // The table that the file was read into, keys of newer versions included. Each save updates it.
    Dictionary<string, object?> m_data = [];

    int m_coins;
    int m_tokens;
    string m_installDate = HashtableUtils.ToSortable(Time.Clock());
    readonly List<SaveGameTransaction> m_transactions = [];

    // The ids of all transactions, and the tables in which they are saved. Both are kept in memory, as there can be thousands of transactions: each start looks
    // them up by id, and each save writes them. A transaction never changes.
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

    // Transactions that could not be paid for during a merge.
    readonly List<SaveGameTransaction> m_discardedTransactions = [];

    /// <summary>Whether something has changed since the last save, or that save could not be written.</summary>
    public bool IsModified => m_modifications > 0 || m_writing is { HasFailed: true };

    /// <summary>Counts a change that the profile has not noticed by itself, so that the next save is written.</summary>
    public void AddExternalModification() => m_modifications++;

    /// <inheritdoc cref="AddExternalModification"/>
    public void canSave() => AddExternalModification();

    public void ClearIsModified() => m_modifications = 0;

    public void SetId(string id) => Id = id;

    /// <summary>When the profile was begun, as sortable text in UTC.</summary>
    public string InstallDate => m_installDate;

    public void SetInstallDate(string installDate) => Change(ref m_installDate, installDate);

    public void ResetInstallDate() => m_installDate = HashtableUtils.ToSortable(Time.Clock());

    /// <summary>Sets a value. Counts a modification only if the value differs.</summary>
    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        m_modifications++;
    }

    /// <summary>Sets a value, and counts a modification in any case.</summary>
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

        // One day counts as visited, and its reward can still be claimed. Nothing in the game gives that reward.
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
