/*
 * Gives game code one place to ask for assets and hand them back, mostly through static methods
 * that need no instance. The loading methods answer null, and the update and unload methods leave
 * their arguments untouched. The nested types tie an asset to its name, its use count and its
 * bundle, grouped by type name.
 */
namespace Vornhale.Game;

/// <summary>Counts who uses which asset, and lets go of those that nobody uses.</summary>
public sealed class AssetManager : Component
{
    public sealed class ReferencedAsset
    {
        public string assetName = "";
        public object? asset;
        public int refCount;
        public BundleReference? bundleReference;
    }

    public sealed class ReferencedAssetLibrary
    {
        public string typeName = "";
        public List<ReferencedAsset> referencedAssets = [];
    }

    public const string HDEnabledKey = "hd_enabled";

    static AssetManager? s_instance;

    readonly List<BundleReference> m_commonResourceBundles = [];
    readonly List<ReferencedAssetLibrary> m_referencedAssetLibraries = [];

    public static bool IsInstantiated => s_instance.OrNull() is not null;

    public static bool CanEnableHD => true;

    public static bool IsHDEnabledByDefault => true;

    /// <summary>
    /// Yields null for every name, whatever errorIfNotFound says, so each caller needs a way to go
    /// on without the asset.
    /// </summary>
    public static T? LoadAsset<T>(string? assetName, bool errorIfNotFound = false) where T : class => null;

    public static void UnloadAsset<T>(T? asset) where T : class { }

    public static void AddBundleAsset<T>(string assetName, T asset, BundleReference bundleReference, int initialRefCount) where T : class { }

    /// <summary>
    /// Makes a new list on each call, so what a caller adds to it is not kept here.
    /// </summary>
    public static List<ReferencedAsset> GetReferencedAssetsForType<T>() where T : class => [];

    public T? LoadResource<T>(string assetName) where T : class => null;

    public static void AddCommonResourceBundle(BundleReference bundleReference) { }

    public static void FinishAddingCommonResourceBundles() { }

    public static void UnloadAssetResource(object? asset) { }

    public static void UpdateTexture(Material material, string textureName) { }

    public static void UpdateTexture(Renderer renderer, string textureName) { }

    public static void UnloadTexture(Material material) { }

    public static void UnloadTexture(Renderer? renderer) { }

    public static void UpdateSound(Sound sound, string clipName) { }

    public static string DumpReferencedAssets() => "";
}
