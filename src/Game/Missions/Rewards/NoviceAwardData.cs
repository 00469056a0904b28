/*
 * Holds one row of the gift table and creates its reward component on first use.
 * NoviceAwardManager fills the rows and offers the first that is not Received. Received looks for
 * a pending reward under TransactionId, so GiveToPlayer must be passed that same id for the row to
 * count as taken.
 */
namespace Vornhale.Game;

/// <summary>A row of the table of gifts for new players.</summary>
public sealed class NoviceAwardData
{
    public sealed class NoviceReward : Reward
    {
        public int index;
        public Item? item;
        public int num;

        public override GUIModel? Model => item?.model;

        public override IReadOnlyList<Bundle> Bundles => item is null ? [] : item.bundles.Count > 0 ? item.bundles : item.previewBundles;

        public override string AnalyticsDescription => $"{item?.Name}+{num}";

        /// <summary>Gives the item. Instead of a pack of coins or tokens, the player gets the coins or tokens themselves.</summary>
        public override void GiveToPlayer(string transactionId)
        {
            if (item is null) return;
            if (item is Item_CoinPack) SaveGameManager.AddCoins(num, transactionId);
            else if (item is Item_TokenPack) SaveGameManager.AddTokens(num, transactionId);
            else SaveGameManager.CoinBuyItem(0, item.Name, num, transactionId);
            SaveGameManager.AddPendingReward(transactionId, item.Name, num, "");
            SaveGameManager.CanAppendingReward = false;
            // Comes after the bookings, so that listeners already find the pending reward.
            NoviceAwardManager.Instance?.TellOfAward();
        }
    }

    public int index;

    /// <summary>The item's name.</summary>
    public string key = "";
    public int num;

    NoviceReward? m_reward;

    public NoviceReward? noviceReward
    {
        get
        {
            if (m_reward.OrNull() is { } known) return known;
            // Nothing is stored while the manager or the item is missing, so a later read tries
            // again.
            if (NoviceAwardManager.Instance is not { } manager || ItemManager.Instance?.GetItem(key) is not { } item) return null;
            m_reward = manager.Object.Add<NoviceReward>();
            (m_reward.index, m_reward.item, m_reward.num, m_reward.iconName) = (index, item, num, item.IconName);
            return m_reward;
        }
    }

    /// <summary>
    /// Built from the whole row: key "A", index 2 and num 5 give "NoviceAward_A_index_2_num_5".
    /// Changing any of them makes a taken gift count as new.
    /// </summary>
    public string TransactionId => $"NoviceAward_{key}_index_{index}_num_{num}";

    public bool Received => SaveGameManager.GetPendingReward(TransactionId) is { receive: true };
}
