namespace Vornhale.Game;

// What the server decides for all; without one, the almanac does.
public sealed partial class OnlineManager
{
    OnlineConfig? m_config;
    Task<OnlineConfig>? m_almanacConfig;
    bool m_wantsAlmanac;

    public event Action? ConfigChanged;

    public bool HasConfig => m_config is not null;

    /// <summary>A switch by its name; off until there is a configuration.</summary>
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

    /// <summary>A server that does not let the player in decides nothing.</summary>
    void UseAlmanacConfig() => m_wantsAlmanac = m_config is null;

    void UseAlmanac()
    {
        // Discounts need the items to be there.
        if (m_config is not null || HasServer && !m_wantsAlmanac || ItemManager.Instance is not { IsLoaded: true }) return;
        SetConfig((m_almanacConfig ?? AlmanacOfTheGame.ReadConfig()).Result);
    }
}
