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
}
