namespace Vornhale.Game;

/// <summary>
/// Shows adverts of one network. None is on board; whoever adds one derives from this. They stand in a queue: the first that can show an advert
/// does, and then it is the next one's turn.
/// </summary>
public abstract class AdManager : Component
{
    /// <summary>A network has an advert to show again.</summary>
    public static event Action? AdLoaded;

    static readonly List<AdManager> s_instances = [], s_queue = [];
    static readonly List<Reward> s_claimedRewards = [];

    static bool s_cycle = true;
    static List<string> s_ignoredZones = [];
    static string? s_lastRequestedZoneId;
    static string s_lastShownZoneId = "", s_lastShownSource = "";
    static AdType s_lastShowAdType;
    static Action<bool>? s_adCallback;

    // How many before the next one's turn, and until the game ends; below 0 there is no end.
    int m_cycleCap = 1, m_sessionCap = -1, m_cycleViews, m_sessionViews;

    public static IReadOnlyList<AdManager> Instances => s_instances;

    /// <summary>Meanwhile screens stand still.</summary>
    public static bool IsShowingAd { get; private set; }

    /// <summary>As the configuration calls this network.</summary>
    public new virtual string Id => "";

    protected virtual bool HasRewards => false;

    /// <summary>Fetches one ahead.</summary>
    protected virtual void CacheAdForZone(string zoneId, AdType adType) { }

    protected virtual bool CanShowAdForZone(string zoneId, AdType adType) => false;

    /// <summary>Ends with <see cref="HandleShowAdFinished"/>.</summary>
    protected virtual void DoShowAdForZone(string zoneId, AdType adType) { }

    /// <summary>Hands over what is owed to the player; it is owed no longer then.</summary>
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

    /// <summary>Whose turn it is, and how often. An empty queue leaves the order as it is.</summary>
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

    /// <summary>Whether a network has an advert for a place in the game. The question is reported once for as long as one asks about the same place.</summary>
    public static bool CanShowAd(string zoneId, AdType adType)
    {
        if (s_ignoredZones.Contains(zoneId) || PlatformUtils.IsAndroidTV()) return false;
        var provider = FindInQueue(zoneId, adType);
        if (zoneId != s_lastRequestedZoneId) AnalyticsManager.SendEvent("ad_request", "zone", zoneId, "network", provider?.GetType().Name ?? "none");
        s_lastRequestedZoneId = zoneId;
        return provider is not null;
    }

    /// <param name="onFinished">Hears whether an advert was shown; at once when there is none.</param>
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

    /// <summary>Hands over what adverts have brought; it is gone from here then. The list is filled anew each time.</summary>
    public static List<Reward> GetRewards()
    {
        s_claimedRewards.Clear();
        foreach (var provider in s_instances) provider.DoGetRewards(s_claimedRewards);
        return s_claimedRewards;
    }
}
