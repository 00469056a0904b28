namespace Vornhale.Game;

/// <summary>Counts something for an account.</summary>
public abstract class OnlineStatistic : OnlineObserver
{
    public event Action<OnlineStatistic, int>? Incremented;

    protected void HandleIncremented(int amount) => Incremented?.Invoke(this, amount);
}
