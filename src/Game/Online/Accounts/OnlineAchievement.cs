namespace Vornhale.Game;

/// <summary>Tells an account that gives achievements what was achieved.</summary>
public abstract class OnlineAchievement : OnlineObserver
{
    /// <summary>How far it has come, and how far it goes.</summary>
    public event Action<OnlineAchievement, int, int>? Changed;

    public event Action<OnlineAchievement>? Unlocked;

    protected void HandleChanged(int value, int total) => Changed?.Invoke(this, value, total);

    protected void HandleUnlocked() => Unlocked?.Invoke(this);
}
