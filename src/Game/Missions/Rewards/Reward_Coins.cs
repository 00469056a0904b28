namespace Vornhale.Game;

/// <summary>A sack of coins.</summary>
public sealed class Reward_Coins : Reward
{
    public int coins = 100;
    public GUIModel? model;
    public Bundle[] bundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"coins+{coins}";

    public override void GiveToPlayer(string transactionId) => SaveGameManager.AddCoins(coins, transactionId);
}
