namespace Vornhale.Game;

/// <summary>Coins that were brought home.</summary>
public sealed class OnlineStatistic_CoinsCollectedInWorld : OnlineStatistic
{
    protected override void DoLoad() => Mission.CoinsCommitted += HandleIncremented;

    protected override void DoUnload() => Mission.CoinsCommitted -= HandleIncremented;

}
