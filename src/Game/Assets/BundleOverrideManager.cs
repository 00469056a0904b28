namespace Vornhale.Game;

/// <summary>Dresses the game up for an occasion: sets of bundles that win while an online flag is on.</summary>
public sealed class BundleOverrideManager : Singleton<BundleOverrideManager>
{
    public sealed class BundleSet
    {
        public string onlineFlag = "";
        public Bundle[] bundles = [];
    }

    public BundleSet[] bundleSets = [];

    readonly List<Bundle> m_bundles = [];

    // Before any screen does: whoever starts his music then finds the right one.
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
