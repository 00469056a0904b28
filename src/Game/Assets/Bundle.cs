namespace Vornhale.Game;

/// <summary>A group of content that is loaded and let go together.</summary>
public sealed class Bundle(string name) : Asset(name), IComparable<Bundle>
{
    public enum Mode { CommonResources = 0, BundledResources = 1, AssetBundle = 2, Excluded = 3 }

    /// <summary>Where the content lies for one platform, and how it is delivered.</summary>
    public sealed class PlatformDescriptor : IComparable<PlatformDescriptor>
    {
        public Platform platform;
        public Mode mode;

        /// <summary>Of no effect: there is one version of everything.</summary>
        public int version;
        public string assetBundleName = "";
        public string remoteURL = "";
        public int size;

        public int CompareTo(PlatformDescriptor? other) => other is null ? 1 : platform.CompareTo(other.platform);
    }

    public string basePath = "";
    public List<PlatformDescriptor> platforms = [];

    /// <summary>Makes the index anew for each use, and nothing of it stays afterwards. Without it the index lies below the base path.</summary>
    public Func<BundleLibrary>? makeIndex;

    /// <summary>Where an asset of this bundle lies; one without a base path holds everything that the content registers.</summary>
    public string PathOf(string assetName) => basePath.Length == 0 ? assetName : basePath + "/" + assetName;

    public int CompareTo(Bundle? other) => string.CompareOrdinal(Name, other?.Name);
}
