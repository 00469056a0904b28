namespace Vornhale.Game;

/// <summary>Counts the painted eggs that were found, on slopes and on the map.</summary>
public sealed class OnlineStatistic_EasterEggsCollected : OnlineStatistic
{
    protected override void DoLoad() => Collectable_EasterEgg.EasterEggCollected += OnCollected;

    protected override void DoUnload() => Collectable_EasterEgg.EasterEggCollected -= OnCollected;

    void OnCollected() => HandleIncremented(1);
}
