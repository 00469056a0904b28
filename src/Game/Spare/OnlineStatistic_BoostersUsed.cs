/*
 * Adds one to the statistic whenever Item_Booster reports a use, from loading until unloading.
 */
namespace Vornhale.Game;

/// <summary>Counts the boosters that were used.</summary>
public sealed class OnlineStatistic_BoostersUsed : OnlineStatistic
{
    protected override void DoLoad() => Item_Booster.Used += OnUsed;

    protected override void DoUnload() => Item_Booster.Used -= OnUsed;

    void OnUsed(Item_Booster booster) => HandleIncremented(1);
}
