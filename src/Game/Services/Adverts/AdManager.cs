namespace Vornhale.Game;

/// <summary>Shows adverts of one network. None is on board; whoever adds one derives from this, and the first that can show an advert does.</summary>
public abstract class AdManager : Component
{
    static readonly List<AdManager> s_instances = [];
    static readonly List<Reward> s_claimedRewards = [];

    static string? s_lastRequestedZoneId;
    static string s_lastShownZoneId = "", s_lastShownSource = "";
    static AdType s_lastShowAdType;
    static Action<bool>? s_adCallback;

    /// <summary>Meanwhile screens stand still.</summary>
    public static bool IsShowingAd { get; private set; }

    protected virtual bool HasRewards => false;

    protected abstract bool CanShowAdForZone(string zoneId, AdType adType);

    /// <summary>Ends with <see cref="HandleShowAdFinished"/>.</summary>
    protected abstract void DoShowAdForZone(string zoneId, AdType adType);

    /// <summary>Hands over what is owed to the player; it is owed no longer then.</summary>
    protected virtual void DoGetRewards(List<Reward> rewards) { }

    protected override void OnCreated() => s_instances.Add(this);

    protected override void OnDestroyed() => s_instances.Remove(this);

    static AdManager? Find(string zoneId, AdType adType)
    {
        foreach (var provider in s_instances)
            if (provider.CanShowAdForZone(zoneId, adType)) return provider;
        return null;
    }

    /// <summary>Whose turn it is, and how often.</summary>
    public static void SetConfig(OnlineAdsConfig config) { }

    public static bool CanShowAd(string zoneId, AdType adType)
    {
        var provider = Find(zoneId, adType);
        if (zoneId != s_lastRequestedZoneId) AnalyticsManager.SendEvent("ad_request", "zone", zoneId, "network", provider?.GetType().Name ?? "none");
        s_lastRequestedZoneId = zoneId;
        return provider is not null;
    }

    /// <param name="onFinished">Hears whether an advert was shown; at once when there is none.</param>
    public static void ShowAd(string zoneId, AdType adType, Action<bool>? onFinished)
    {
        if (Find(zoneId, adType) is not { } provider)
        {
            onFinished?.Invoke(false);
            return;
        }
        (s_lastShownZoneId, s_lastShownSource, s_lastShowAdType, s_lastRequestedZoneId) = (zoneId, provider.Name, adType, null);
        AnalyticsManager.SendEvent("ad_start", "zone_id", zoneId, "ad_type", adType, "source", s_lastShownSource);
        s_adCallback = onFinished;
        IsShowingAd = true;
        provider.DoShowAdForZone(zoneId, adType);
    }

    protected static void HandleShowAdFinished(bool shown)
    {
        IsShowingAd = false;
        if (s_adCallback is not { } callback) return;
        AnalyticsManager.SendEvent("ad_finish", "zone_id", s_lastShownZoneId, "ad_type", s_lastShowAdType, "source", s_lastShownSource, "shown", shown);
        s_adCallback = null;
        callback(shown);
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
