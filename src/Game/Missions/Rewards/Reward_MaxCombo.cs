/*
 * Passes maxCombo to the StuntManager without using the transaction id; if there is no
 * StuntManager at that moment, nothing is given.
 */
namespace Vornhale.Game;

/// <summary>A higher combo limit.</summary>
public sealed class Reward_MaxCombo : Reward
{
    public int maxCombo = 2;
    public GUIModel? model;
    public Bundle[] bundles = [];

    public override GUIModel? Model => model;

    public override IReadOnlyList<Bundle> Bundles => bundles;

    public override string AnalyticsDescription => $"maxcombo+{maxCombo}";

    public override void GiveToPlayer(string transactionId) => StuntManager.Instance?.IncreaseMaxCombo(maxCombo);
}
