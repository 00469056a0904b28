namespace Vornhale.Game;

// Settings that the server decides for everybody. Without a server, the almanac decides.
public sealed partial class OnlineManager
{
    /// <summary>Minimum seconds between two readings of the almanac.</summary>
    const float AlmanacPause = 15;

    OnlineConfig? m_config, m_configOfAlmanac;
    Task<OnlineConfig>? m_almanacConfig;
    bool m_wantsAlmanac;
    float m_nextReading;

    public event Action? ConfigChanged;

    public bool HasConfig => m_config is not null;

    /// <summary>Whether the switch of this name is on. All switches are off until there is a configuration.</summary>
    public bool GetConfigFlag(string flag) => m_config is { } config && config.Flags.Contains(flag);

    public void SetConfig(OnlineConfig? config)
    {
        m_config = config;
        if (config is null) return;
        AdManager.SetConfig(config.Ads);
        ItemManager.Instance?.SetConfig(config.ItemConfigList);
        MissionManager.Instance?.SetConfig(config.ItemConfigList);
        CollectableManager.Instance?.RefreshCanSpawnStates();
        ConfigChanged?.Invoke();
    }

    /// <summary>
    /// Called after a failed login: lets the almanac decide, unless a server has already done so. A server that does not let the player in has no say.
    /// </summary>
    void UseAlmanacConfig() => m_wantsAlmanac = m_config is null;

    void UseAlmanac()
    {
        // Discounts can only be set once the items are loaded.
        if (ItemManager.Instance is not { IsLoaded: true }) return;
        if (m_config is null)
        {
            if (HasServer && !m_wantsAlmanac) return;
            SetConfig((m_almanacConfig ?? AlmanacOfTheGame.ReadConfig()).Result);
            (m_almanacConfig, m_configOfAlmanac, m_nextReading) = (null, m_config, Time.RealNow + AlmanacPause);
        }
        else if (m_config == m_configOfAlmanac)
        {
            LookItUpAgain();
        }
    }

    /// <summary>
    /// Reads the almanac again from time to time: days pass while the game is left open, and somebody may have edited the file. Waits for the title screen, so
    /// that no run is disturbed.
    /// </summary>
    void LookItUpAgain()
    {
        if (Time.RealNow < m_nextReading || !Screens.Current.IsAt(Station.Title)) return;
        m_almanacConfig ??= AlmanacOfTheGame.ReadConfig();
        if (!m_almanacConfig.IsCompleted) return;
        var read = m_almanacConfig.Result;
        (m_almanacConfig, m_nextReading) = (null, Time.RealNow + AlmanacPause);
        if (read.SaysTheSameAs(m_config!)) return;
        m_configOfAlmanac = read;
        SetConfig(read);
    }
}
