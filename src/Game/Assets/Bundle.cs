namespace Vornhale.Game;

/// <summary>A group of content. Most groups are loaded and unloaded as a whole.</summary>
public sealed class Bundle(string name) : Asset(name), IComparable<Bundle>
{
    public enum Mode { CommonResources = 0, BundledResources = 1, AssetBundle = 2, Excluded = 3 }

    /// <summary>Where the content for one platform is, and how it is delivered.</summary>
    public sealed class PlatformDescriptor : IComparable<PlatformDescriptor>
    {
        public Platform platform;
        public Mode mode;

        /// <summary>Has no effect: there is one version of everything.</summary>
        public int version;
        public string assetBundleName = "";
        public string remoteURL = "";
        public int size;

        public int CompareTo(PlatformDescriptor? other) => other is null ? 1 : platform.CompareTo(other.platform);
    }

    public string basePath = "";
    public List<PlatformDescriptor> platforms = [];

    /// <summary>
    /// Builds the index each time the bundle is loaded; it is dropped when the bundle is unloaded. If null, the index is the asset "_index" in the folder of
    /// the base path.
    /// </summary>
    public Func<BundleLibrary>? makeIndex;

    /// <summary>Path of an asset in this bundle. Without a base path, this is just the asset's name.</summary>
    public string PathOf(string assetName) => basePath.Length == 0 ? assetName : basePath + "/" + assetName;

    public int CompareTo(Bundle? other) => string.CompareOrdinal(Name, other?.Name);
}
