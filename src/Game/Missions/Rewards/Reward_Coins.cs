namespace Vornhale.Game;

/// <summary>A sack of coins.</summary>
public sealed class Reward_Coins : Reward
{
    public int coins = 100;
    public GUIModel? model;
    public Bundle[] bundles = [];

    /// <summary>The item that stands for coins in the list of a parcel's contents. Its model is also shown if the reward has none of its own.</summary>
    public static Item? Container => ItemManager.Instance?.GetItem("Item_Product_CoinPack1");

    public override GUIModel? Model => model ?? Container?.model;

    public override IReadOnlyList<Bundle> Bundles => model is null ? Container?.previewBundles ?? [] : bundles;

    public override string AnalyticsDescription => $"coins+{coins}";

    public override void GiveToPlayer(string transactionId) => SaveGameManager.AddCoins(coins, transactionId);
}
