namespace Vornhale.Game;

/// <summary>Counts something in the game for an account.</summary>
public abstract class OnlineStatistic : Component
{
    public event Action<OnlineStatistic, int>? Incremented;

    bool m_isLoaded;

    /// <summary>As the account calls it.</summary>
    public new string Id { get; set; } = "";

    public OnlineAccount? Account { get; set; }

    protected abstract void DoLoad();

    protected abstract void DoUnload();

    /// <summary>From now on it counts.</summary>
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

    protected void HandleIncremented(int amount) => Incremented?.Invoke(this, amount);
}
