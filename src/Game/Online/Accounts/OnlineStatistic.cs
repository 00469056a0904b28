namespace Vornhale.Game;

/// <summary>Counts something that the player does, such as using boosters, for an account with another service.</summary>
public abstract class OnlineStatistic : OnlineObserver
{
    public event Action<OnlineStatistic, int>? Incremented;

    protected void HandleIncremented(int amount) => Incremented?.Invoke(this, amount);
}
