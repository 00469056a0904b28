namespace Vornhale.Game;

/// <summary>A purse of tokens.</summary>
public sealed class Reward_Tokens : Reward
{
    public int tokens = 10;
    public GUIModel? model;
    public Bundle[] bundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"tokens+{tokens}";

    public override void GiveToPlayer(string transactionId) => SaveGameManager.AddTokens(tokens, transactionId);
}
