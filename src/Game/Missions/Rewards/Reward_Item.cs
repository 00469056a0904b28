/*
 * Gives one rewardItem as a purchase at price 0 under the transaction id. Until an item is set,
 * there is no model, no bundle and nothing to give.
 */
namespace Vornhale.Game;

/// <summary>A single item, such as a scarf.</summary>
public sealed class Reward_Item : Reward
{
    public Item? rewardItem;

    public Item? Item
    {
        get => rewardItem;
        set => rewardItem = value;
    }

    public void Create(Item item) => rewardItem = item;

    public override GUIModel? Model => rewardItem?.model;

    public override IReadOnlyList<Bundle> Bundles => rewardItem?.previewBundles ?? [];

    public override string AnalyticsDescription => rewardItem?.Name ?? "";

    public override void GiveToPlayer(string transactionId)
    {
        if (rewardItem is not null) SaveGameManager.CoinBuyItem(0, rewardItem.Name, 1, transactionId);
    }
}
