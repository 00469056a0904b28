namespace Vornhale.Game;

/// <summary>Dresses the game up for an occasion: while an online flag is on, its set of bundles replaces the usual content.</summary>
public sealed class BundleOverrideManager : Singleton<BundleOverrideManager>
{
    public sealed class BundleSet
    {
        public string onlineFlag = "";
        public Bundle[] bundles = [];
    }

    public BundleSet[] bundleSets = [];

    readonly List<Bundle> m_bundles = [];

    // Subscribed earlier than any screen, so that the right music is in place when a screen starts it.
    protected override void OnCreated()
    {
        base.OnCreated();
        Mission.MusicTrackLoaded += LinkAgain;
    }

    protected override void OnStarted()
    {
        if (OnlineManager.Instance is { } online) online.ConfigChanged += ApplyConfig;
        Location.Loaded += LinkAgain;
        ApplyConfig();
    }

    void ApplyConfig()
    {
        BundleManager.BeginReferenceScope(Name);
        BundleManager.RemoveReference(m_bundles, Name);
        m_bundles.Clear();
        foreach (var set in bundleSets)
            if (OnlineManager.Instance?.GetConfigFlag(set.onlineFlag) == true) m_bundles.AddRangeUnique(set.bundles);
        BundleManager.AddReference(m_bundles, Name);
        BundleManager.EndReferenceScope(Name);
    }

    void LinkAgain()
    {
        if (m_bundles.Count > 0) BundleManager.ForceLink(m_bundles, -1);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Location.Loaded -= LinkAgain;
        Mission.MusicTrackLoaded -= LinkAgain;
        if (OnlineManager.Instance is { } online) online.ConfigChanged -= ApplyConfig;
        if (m_bundles.Count > 0) BundleManager.RemoveReference(m_bundles, Name);
    }
}
