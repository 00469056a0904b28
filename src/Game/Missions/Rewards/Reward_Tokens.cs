namespace Vornhale.Game;

/// <summary>A purse of tokens.</summary>
public sealed class Reward_Tokens : Reward
{
    public int tokens = 10;
    public GUIModel? model;
    public Bundle[] bundles = [];

    /// <summary>The item that stands for tokens in the list of a parcel's contents. Its model is also shown if the reward has none of its own.</summary>
    public static Item? Container => ItemManager.Instance?.GetItem("Item_Product_TokenPack1");

    public override GUIModel? Model => model ?? Container?.model;

    public override IReadOnlyList<Bundle> Bundles => model is null ? Container?.previewBundles ?? [] : bundles;

    public override string AnalyticsDescription => $"tokens+{tokens}";

    public override void GiveToPlayer(string transactionId) => SaveGameManager.AddTokens(tokens, transactionId);
}
