namespace Vornhale.Game;

/// <summary>Counts the coins that runs have brought in.</summary>
public sealed class OnlineStatistic_CoinsCollectedInWorld : OnlineStatistic
{
    protected override void DoLoad() => Mission.CoinsCommitted += HandleIncremented;

    protected override void DoUnload() => Mission.CoinsCommitted -= HandleIncremented;

}
