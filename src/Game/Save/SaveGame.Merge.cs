namespace Vornhale.Game;

// Merging another save game into this one, such as one that was found beside the profile's own file when the game started.
public sealed partial class SaveGame
{
    /// <summary>
    /// Merges the save game called "local" into this one. The local one must not be used afterwards, as some of its records move to this one.
    /// </summary>
    public void ApplyLocalChanges(SaveGame local)
    {
        if (string.CompareOrdinal(local.m_installDate, m_installDate) < 0) SetInstallDate(local.m_installDate);
        UpdateCurrentDevice();
        MergeDevices(local);
        MergeTransactions(local);

        foreach (var (key, value) in local.Properties)
            if (!Properties.TryGetValue(key, out var own) || own < value) SetProperty(key, value);

        m_modifications += SaveGameUtils.MergeList(m_strings, local.m_strings);
        m_strings.Sort();
        m_modifications += SaveGameUtils.MergeDictionary(m_items, local.m_items);
        m_modifications += SaveGameUtils.MergeDictionary(m_challenges, local.m_challenges);
        m_modifications += SaveGameUtils.MergeList(m_missions, local.m_missions);
        m_modifications += SaveGameUtils.MergeList(m_friends, local.m_friends);

        var place = 0;
        foreach (var name in local.RecentPlayerNames)
        {
            if (RecentPlayerNames.Contains(name)) continue;
            RecentPlayerNames.Insert(place++, name);
            m_modifications++;
        }
        TrimRecentPlayerNames();
        foreach (var id in local.ViewedNewsItemIds) MarkNewsItemViewed(id);
        foreach (var name in local.GiftItemsBought) AddGiftItemBought(name);
        m_modifications += SaveGameUtils.MergeList(m_pendingRewards, local.m_pendingRewards);
        foreach (var (key, value) in local.m_data)
            if (m_data.TryAdd(key, value)) m_modifications++;
    }

    void MergeDevices(SaveGame local)
    {
        var current = GetOrCreateCurrentDevice();
        foreach (var theirs in local.m_devices)
        {
            var index = m_devices.IndexOf(theirs);
            var own = index < 0 ? null : m_devices[index];
            var coins = theirs.coins - (own?.coins ?? 0);
            var tokens = theirs.tokens - (own?.tokens ?? 0);
            if (own is null)
            {
                m_devices.Add(theirs);
            }
            else if (own.Equals(current))
            {
                // The record to which this game adds its earnings is replaced as a whole, or not at all.
                if (coins < 0 || tokens < 0 || (coins == 0 && tokens == 0)) continue;
                m_devices[index] = theirs;
            }
            else
            {
                coins = Math.Max(coins, 0);
                tokens = Math.Max(tokens, 0);
                if (coins == 0 && tokens == 0) continue;
                own.coins += coins;
                own.tokens += tokens;
            }
            m_coins = Add(m_coins, coins);
            m_tokens = Add(m_tokens, tokens);
            m_modifications++;
        }
    }

    void MergeTransactions(SaveGame local)
    {
        m_discardedTransactions.Clear();
        foreach (var transaction in local.m_transactions)
            if (!HasTransaction(transaction.id!) && !Take(transaction)) m_discardedTransactions.Add(transaction);
        // Purchases that could not be paid for in their turn are tried again, as later transactions may have brought enough money.
        m_discardedTransactions.RemoveAll(Take);
    }

    bool Take(SaveGameTransaction transaction)
    {
        if (!ProcessTransaction(transaction)) return false;
        Keep(transaction, transaction.ToHashtable());
        m_modifications++;
        return true;
    }
}
