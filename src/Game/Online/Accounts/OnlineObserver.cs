namespace Vornhale.Game;

/// <summary>Watches the game on behalf of an account, as long as the observer is loaded.</summary>
public abstract class OnlineObserver : Component
{
    bool m_isLoaded;

    /// <summary>The id that the account's service uses for the achievement or statistic.</summary>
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
