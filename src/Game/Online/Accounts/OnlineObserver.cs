namespace Vornhale.Game;

/// <summary>Watches the game for an account, from the time it is loaded.</summary>
public abstract class OnlineObserver : Component
{
    bool m_isLoaded;

    /// <summary>As the account calls it.</summary>
    public new string Id { get; set; } = "";

    public OnlineAccount? Account { get; set; }

    protected abstract void DoLoad();

    protected abstract void DoUnload();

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
}
