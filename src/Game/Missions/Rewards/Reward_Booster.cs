/*
 * Gives boosterCount boosters as a purchase at price 0, or nothing if boosterItem is not set.
 */
namespace Vornhale.Game;

/// <summary>A number of boosters of one kind.</summary>
public sealed class Reward_Booster : Reward
{
    public Item_Booster? boosterItem;
    public int boosterCount = 1;
    public GUIModel? model;
    public Bundle[] bundles = [];

    public override GUIModel? Model => model ?? boosterItem?.model;

    /// <summary>
    /// Follows the same choice as Model: bundles counts only if model is set, otherwise the
    /// booster's preview bundles are used.
    /// </summary>
    public override IReadOnlyList<Bundle> Bundles => model is null ? boosterItem?.previewBundles ?? [] : bundles;

    public override string AnalyticsDescription => $"{boosterItem?.Name}+{boosterCount}";

    public override void GiveToPlayer(string transactionId)
    {
        if (boosterItem is not null) SaveGameManager.CoinBuyItem(0, boosterItem.Name, boosterCount, transactionId);
    }
}
