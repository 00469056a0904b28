namespace Vornhale.Game;

/// <summary>Reports an achievement to an account with another service.</summary>
public abstract class OnlineAchievement : OnlineObserver
{
    /// <summary>Raised with the player's progress and the target.</summary>
    public event Action<OnlineAchievement, int, int>? Changed;

    public event Action<OnlineAchievement>? Unlocked;

    protected void HandleChanged(int value, int total) => Changed?.Invoke(this, value, total);

    protected void HandleUnlocked() => Unlocked?.Invoke(this);
}
