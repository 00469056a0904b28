using System.Text;

namespace Vornhale.Game;

/// <summary>Loads assets by name, and counts how often each is in use. Pictures, sounds and shapes are unloaded after their last use.</summary>
public sealed class AssetManager : Component
{
    public sealed class ReferencedAsset
    {
        public string assetName = "";
        public object? asset;
        public int refCount;

        /// <summary>The bundle that the asset comes from; null for what is always there.</summary>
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

    static AssetManager? Instance => s_instance.OrNull();

    public static bool IsInstantiated => Instance is not null;

    public static bool CanEnableHD => true;

    public static bool IsHDEnabledByDefault => true;

    protected override void OnCreated()
    {
        s_instance = this;
        if (!Preferences.Has(HDEnabledKey)) Preferences.SetInt(HDEnabledKey, IsHDEnabledByDefault ? 1 : 0);
    }

    /// <summary>
    /// Loads an asset by name, and counts how often it is in use: call <see cref="UnloadAsset{T}"/> when it is no longer needed. Returns null if there is no
    /// such asset.
    /// </summary>
    public static T? LoadAsset<T>(string? assetName, bool errorIfNotFound = false) where T : class
    {
        if (Instance is not { } manager || string.IsNullOrEmpty(assetName)) return null;
        var assets = manager.GetLibrary(typeof(T)).referencedAssets;
        foreach (var known in assets)
        {
            if (known.assetName != assetName) continue;
            known.refCount++;
            return known.asset as T;
        }
        if (manager.LoadResource<T>(assetName) is not { } asset) return null;
        assets.Add(new ReferencedAsset { assetName = assetName, asset = asset, refCount = 1 });
        return asset;
    }

    /// <summary>Builds an asset of the common bundles on a background thread; code that loads it later finds it ready.</summary>
    public static Task Prepare(string assetName)
    {
        if (Instance is not { } manager) return Task.CompletedTask;
        return AssetStore.Prepare(manager.m_commonResourceBundles.Select(bundle => bundle.Bundle.PathOf(assetName)));
    }

    /// <summary>
    /// Ends one use of an asset. After the last one, the asset is passed to <see cref="UnloadAssetResource"/>. If its uses were never counted, this happens at
    /// once.
    /// </summary>
    public static void UnloadAsset<T>(T? asset) where T : class
    {
        if (Instance is not { } manager || asset is null) return;
        var assets = manager.GetLibrary(typeof(T)).referencedAssets;
        for (var i = 0; i < assets.Count; i++)
        {
            var known = assets[i];
            if (!ReferenceEquals(known.asset, asset)) continue;
            if (--known.refCount > 0) return;
            assets.RemoveAt(i);
            break;
        }
        UnloadAssetResource(asset);
    }

    /// <summary>
    /// Unloads a picture, sound or shape. Objects that still use it keep it, and the next load makes a new one. Templates are left alone, as others may still
    /// use parts of them.
    /// </summary>
    public static void UnloadAssetResource(object? asset)
    {
        if (asset is Texture or SoundClip or Mesh) AssetStore.Unload((Asset)asset);
    }

    public static void AddBundleAsset<T>(string assetName, T asset, BundleReference bundleReference, int initialRefCount) where T : class
    {
        if (Instance is not { } manager) return;
        var assets = manager.GetLibrary(typeof(T)).referencedAssets;
        if (assets.Find(a => a.assetName == assetName) is { } known)
        {
            known.bundleReference = bundleReference;
            known.refCount += initialRefCount;
        }
        else
        {
            assets.Add(new ReferencedAsset { assetName = assetName, asset = asset, refCount = initialRefCount, bundleReference = bundleReference });
        }
    }

    public static List<ReferencedAsset> GetReferencedAssetsForType<T>() where T : class => Instance?.GetLibrary(typeof(T)).referencedAssets ?? [];

    ReferencedAssetLibrary GetLibrary(Type type)
    {
        foreach (var known in m_referencedAssetLibraries)
            if (known.typeName == type.Name) return known;
        var library = new ReferencedAssetLibrary { typeName = type.Name };
        m_referencedAssetLibraries.Add(library);
        return library;
    }

    public T? LoadResource<T>(string assetName) where T : class
    {
        foreach (var bundle in m_commonResourceBundles)
            if (bundle.LoadResource<T>(assetName) is { } asset) return asset;
        return null;
    }

    public static void AddCommonResourceBundle(BundleReference bundleReference) => Instance?.m_commonResourceBundles.Add(bundleReference);

    // ---- pictures and sounds that change while they are shown ----

    public static void UpdateTexture(Material? material, string textureName)
    {
        if (material is null || material.MainTexture?.Name == textureName) return;
        UnloadAsset(material.MainTexture);
        material.MainTexture = LoadAsset<Texture>(textureName);
    }

    public static void UpdateTexture(Renderer? renderer, string textureName) => UpdateTexture(renderer.OrNull()?.OwnMaterial, textureName);

    public static void UnloadTexture(Material? material)
    {
        if (material is null) return;
        UnloadAsset(material.MainTexture);
        material.MainTexture = null;
    }

    public static void UnloadTexture(Renderer? renderer) => UnloadTexture(renderer.OrNull()?.OwnMaterial);

    public static void UpdateSound(Sound sound, string clipName)
    {
        if (sound.clip?.Name == clipName) return;
        UnloadAsset(sound.clip);
        sound.clip = LoadAsset<SoundClip>(clipName);
    }

    /// <summary>Lists the assets in use, how often each is held, and how much memory it takes, to help find a leak.</summary>
    public static string DumpReferencedAssets()
    {
        var text = new StringBuilder();
        var total = 0L;
        foreach (var library in Instance?.m_referencedAssetLibraries ?? [])
        {
            text.Append('\n').Append(library.typeName);
            foreach (var known in library.referencedAssets.OrderBy(a => a.bundleReference?.Bundle.Name ?? "\uffff").ThenBy(a => a.assetName))
            {
                var size = (known.asset as Asset)?.ByteCount / 1024 ?? 0;
                total += size;
                var note = known.asset is null or EngineObject { IsDestroyed: true } ? " -- ERROR: Missing asset" : "";
                text.Append($"\n[{known.bundleReference?.Bundle.Name ?? "Common"}] ({known.asset?.GetType().Name}) {known.assetName}: {known.refCount}{note} ({size} kB)");
            }
        }
        return $"Referenced assets (Total size: {total} kB){text}";
    }
}
