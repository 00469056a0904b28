namespace Vornhale.Game;

/// <summary>
/// Shows the adverts of one network. This edition has no networks; to add one, derive from this class. The networks are in a queue: the first that can show an
/// advert does so. The networks can also take turns.
/// </summary>
public abstract class AdManager : Component
{
    /// <summary>Raised when a network has loaded an advert.</summary>
    public static event Action? AdLoaded;

    static readonly List<AdManager> s_instances = [], s_queue = [];
    static readonly List<Reward> s_claimedRewards = [];

    static bool s_cycle = true;
    static List<string> s_ignoredZones = [];
    static string? s_lastRequestedZoneId;
    static string s_lastShownZoneId = "", s_lastShownSource = "";
    static AdType s_lastShowAdType;
    static Action<bool>? s_adCallback;

    // How many adverts this network must have shown before the next network gets a turn, and how many it may show until the game ends (below 0: any number).
    int m_cycleCap = 1, m_sessionCap = -1, m_cycleViews, m_sessionViews;

    public static IReadOnlyList<AdManager> Instances => s_instances;

    /// <summary>Whether an advert is being shown. Meanwhile, the game cannot change screens.</summary>
    public static bool IsShowingAd { get; private set; }

    /// <summary>The network's name in the configuration.</summary>
    public new virtual string Id => "";

    protected virtual bool HasRewards => false;

    /// <summary>Fetches an advert ahead of time.</summary>
    protected virtual void CacheAdForZone(string zoneId, AdType adType) { }

    protected virtual bool CanShowAdForZone(string zoneId, AdType adType) => false;

    /// <summary>Shows an advert. Must call <see cref="HandleShowAdFinished"/> afterwards.</summary>
    protected virtual void DoShowAdForZone(string zoneId, AdType adType) { }

    /// <summary>Adds to the list all rewards that the player has earned, and then forgets them.</summary>
    protected virtual void DoGetRewards(List<Reward> rewards) { }

    protected override void OnCreated()
    {
        s_instances.Add(this);
        s_queue.Add(this);
    }

    protected override void OnDestroyed()
    {
        s_instances.Remove(this);
        s_queue.RemoveAll(provider => provider == this);
    }

    /// <summary>
    /// Sets the order of the networks, whether they take turns, how many adverts each may show, and where none are shown. If the configuration has no queue,
    /// the order stays as it is.
    /// </summary>
    public static void SetConfig(OnlineAdsConfig config)
    {
        if (config.Queue.Count > 0)
        {
            s_queue.Clear();
            foreach (var id in config.Queue)
                if (Find(id) is { } provider) s_queue.Add(provider);
        }
        foreach (var (id, caps) in config.ManagerConfigDict)
            if (Find(id) is { } provider) (provider.m_cycleCap, provider.m_sessionCap) = (caps.cycleCap, caps.sessionCap);
        s_cycle = config.Cycle;
        s_ignoredZones = [.. config.IgnoredZones];

        static AdManager? Find(string id) => s_instances.Find(provider => provider.Id == id);
    }

    static AdManager? FindInQueue(string zoneId, AdType adType)
    {
        if (s_ignoredZones.Contains(zoneId)) return null;
        foreach (var provider in s_queue)
            if (provider.CanShowAdForZone(zoneId, adType)) return provider;
        return null;
    }

    /// <summary>Whether any network has an advert for this part of the game. Repeated calls for the same part count as one request in the statistics.</summary>
    public static bool CanShowAd(string zoneId, AdType adType)
    {
        if (s_ignoredZones.Contains(zoneId) || PlatformUtils.IsAndroidTV()) return false;
        var provider = FindInQueue(zoneId, adType);
        if (zoneId != s_lastRequestedZoneId) AnalyticsManager.SendEvent("ad_request", "zone", zoneId, "network", provider?.GetType().Name ?? "none");
        s_lastRequestedZoneId = zoneId;
        return provider is not null;
    }

    /// <param name="onFinished">Called with whether an advert was shown; at once if there is none.</param>
    public static void ShowAd(string zoneId, AdType adType, Action<bool>? onFinished)
    {
        if (FindInQueue(zoneId, adType) is not { } provider)
        {
            onFinished?.Invoke(false);
            return;
        }
        (s_lastShownZoneId, s_lastShownSource, s_lastShowAdType, s_lastRequestedZoneId) = (zoneId, provider.Name, adType, null);
        AnalyticsManager.SendEvent("ad_start", "zone_id", zoneId, "ad_type", adType, "source", s_lastShownSource);
        s_adCallback = onFinished;
        IsShowingAd = true;
        provider.CountView();
        provider.DoShowAdForZone(zoneId, adType);
    }

    void CountView()
    {
        m_sessionViews++;
        m_cycleViews++;
        var isSpent = m_sessionCap >= 0 && m_sessionViews >= m_sessionCap;
        if (!isSpent && (!s_cycle || m_cycleViews < m_cycleCap)) return;
        s_queue.Remove(this);
        if (!isSpent) s_queue.Add(this);
    }

    public static void HandleShowAdFinished(bool shown)
    {
        IsShowingAd = false;
        if (s_adCallback is not { } callback) return;
        AnalyticsManager.SendEvent("ad_finish", "zone_id", s_lastShownZoneId, "ad_type", s_lastShowAdType, "source", s_lastShownSource, "shown", shown);
        s_adCallback = null;
        callback(shown);
    }

    public static void HandleAdLoaded(string zoneId) => AdLoaded?.Invoke();

    public static void CacheAd(string zoneId, AdType adType)
    {
        if (s_ignoredZones.Contains(zoneId)) return;
        foreach (var provider in s_queue) provider.CacheAdForZone(zoneId, adType);
    }

    public static bool HasPendingRewards()
    {
        for (var i = 0; i < s_instances.Count; i++)
            if (s_instances[i].HasRewards) return true;
        return false;
    }

    /// <summary>Returns the rewards that the player has earned with adverts, and forgets them. The same list is reused for every call.</summary>
    public static List<Reward> GetRewards()
    {
        s_claimedRewards.Clear();
        foreach (var provider in s_instances) provider.DoGetRewards(s_claimedRewards);
        return s_claimedRewards;
    }
}
