namespace Vornhale.Game;

/// <summary>Watches the game for an account that gives achievements.</summary>
public abstract class OnlineAchievement : Component
{
    /// <summary>How much of how much.</summary>
    public event Action<OnlineAchievement, int, int>? Changed;

    public event Action<OnlineAchievement>? Unlocked;

    bool m_isLoaded;

    /// <summary>As the account calls it.</summary>
    public new string Id { get; set; } = "";

    public OnlineAccount? Account { get; set; }

    protected abstract void DoLoad();

    protected abstract void DoUnload();

    /// <summary>From now on it watches.</summary>
    public void Load()
    {
        if (m_isLoaded) return;
        m_isLoaded = true;
        DoLoad();
    }

    public void Unload()
    {
        if (!m_isLoaded) return;
        m_isLoaded = false;
        DoUnload();
    }

    protected void HandleChanged(int value, int total) => Changed?.Invoke(this, value, total);

    protected void HandleUnlocked() => Unlocked?.Invoke(this);
}
