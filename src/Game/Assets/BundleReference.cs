using System.Collections;

namespace Vornhale.Game;

/// <summary>Keeps track of one bundle: its owners, and how far it has been loaded.</summary>
public sealed class BundleReference
{
    public enum State { None = 0, Downloading = 1, Preloading = 2, ReadyToLoad = 3, Loaded = 4 }

    readonly Bundle m_bundle;
    readonly Bundle.PlatformDescriptor m_platform;
    readonly List<string> m_references = [];
    State m_state;
    IPackedBundle? m_packedBundle;
    BundleLibrary? m_loadedLibrary;
    bool m_cancelDownload;

    BundleReference(Bundle bundle, Bundle.PlatformDescriptor platform)
    {
        m_bundle = bundle;
        m_platform = platform;
    }

    public Bundle Bundle => m_bundle;

    public Bundle.PlatformDescriptor Platform => m_platform;

    public State CurrentState => m_state;

    public bool IsReferenced => m_references.Count > 0;

    public int ReferenceCount => m_references.Count;

    public bool IsLoaded => m_state == State.Loaded;

    public bool IsReadyToLoad => m_platform.mode switch
    {
        Bundle.Mode.BundledResources => true,
        Bundle.Mode.AssetBundle => m_state == State.ReadyToLoad,
        _ => false,
    };

    public bool IsCached => m_platform.mode switch
    {
        Bundle.Mode.BundledResources => true,
        Bundle.Mode.AssetBundle => m_platform.remoteURL.Length == 0 || PackedBundles.Source?.IsCached(m_platform) == true,
        _ => false,
    };

    public int DownloadedByteSize { get; private set; }

    public int TotalByteSize { get; private set; }

    /// <summary>Returns null if the bundle has nothing for this platform.</summary>
    public static BundleReference? Create(Bundle bundle)
    {
        foreach (var platform in bundle.platforms)
            if (platform.platform == PlatformUtils.TargetPlatform) return new BundleReference(bundle, platform);
        return null;
    }

    public void AddReference(string name)
    {
        if (!m_references.Contains(name)) m_references.Add(name);
    }

    public void RemoveReference(string name) => m_references.Remove(name);

    public bool HasReference(string name) => m_references.Contains(name);

    /// <summary>Takes the next step towards loading the bundle. A packed bundle needs one call for each step.</summary>
    public void Load()
    {
        if (!IsReferenced || IsLoaded) return;
        if (IsReadyToLoad)
        {
            m_state = State.Loaded;
            if (m_packedBundle is not null) LoadFromPackedBundle();
            else LoadFromResources();
        }
        else if (m_state == State.None && m_platform.mode == Bundle.Mode.AssetBundle && PackedBundles.Source is { } source
            && BundleManager.Instance is { } manager)
        {
            m_cancelDownload = false;
            manager.StartRoutine(IsCached ? Preload(source) : Download(source));
        }
    }

    void LoadFromResources()
    {
        m_loadedLibrary = m_bundle.makeIndex?.Invoke() ?? AssetStore.Load<BundleLibrary>(m_bundle.basePath + "/_index");
        if (m_bundle.basePath.Length > 0) BuildFolder(m_bundle.basePath + "/");
        LinkAll(-1);
    }

    /// <summary>Builds all assets of the folder at once. If they were built later, the run would stall.</summary>
    static void BuildFolder(string folder)
    {
        foreach (var path in AssetStore.Paths)
            if (path.StartsWith(folder, StringComparison.Ordinal)) AssetStore.Load<object>(path);
    }

    void LoadFromPackedBundle()
    {
        if (m_packedBundle!.Library is not { } library) return;
        m_loadedLibrary = library;
        LinkAll(-1);
        m_packedBundle = null;
    }

    IEnumerator Preload(IPackedBundleSource source)
    {
        m_state = State.Preloading;
        var request = source.Open(m_platform);
        while (!request.IsDone) yield return null;
        m_packedBundle = request.Bundle;
        if (m_packedBundle is null)
        {
            // Deleted, as a damaged download would otherwise fail for ever.
            if (m_platform.remoteURL.Length > 0) source.DeleteCached(m_platform);
            m_state = State.None;
            yield break;
        }
        Preferences.SetInt(m_platform.assetBundleName, 1);
        m_state = State.ReadyToLoad;
    }

    IEnumerator Download(IPackedBundleSource source)
    {
        if (!m_platform.remoteURL.StartsWith("https://", StringComparison.Ordinal))
        {
            Log.Warning($"{m_bundle} is not downloaded: its address is not safe.");
            yield break;
        }
        m_state = State.Downloading;
        DownloadedByteSize = 0;
        TotalByteSize = m_platform.size;
        var request = source.Download(m_platform);
        while (!request.IsDone && !m_cancelDownload)
        {
            DownloadedByteSize = (int)MathF.Round(request.Progress * TotalByteSize);
            yield return null;
        }
        if (!request.IsDone) request.Cancel();
        m_state = State.None;
    }

    /// <summary>Unloads the bundle if it is loaded and nobody owns it any more. Returns whether it did.</summary>
    public bool Unload()
    {
        if (IsReferenced || !IsLoaded) return false;
        UnloadAssets();
        m_state = State.None;
        return true;
    }

    public void LinkAll(int spareIndex) => m_loadedLibrary?.LinkAll(spareIndex);

    public void UnloadAssets()
    {
        m_loadedLibrary?.UnlinkAll();
        m_loadedLibrary = null;
    }

    public void CancelDownload()
    {
        switch (m_state)
        {
            case State.Downloading or State.Preloading:
                m_cancelDownload = true;
                break;
            case State.ReadyToLoad:
                m_packedBundle = null;
                m_state = State.None;
                break;
            case State.Loaded:
                UnloadAssets();
                m_state = State.None;
                break;
        }
    }

    public void ClearCache()
    {
        if (m_platform.mode == Bundle.Mode.AssetBundle) PackedBundles.Source?.DeleteCached(m_platform);
    }

    /// <summary>Loads an asset of this bundle by name. Returns null if this is not a common bundle.</summary>
    public T? LoadResource<T>(string assetName) where T : class =>
        m_platform.mode == Bundle.Mode.CommonResources ? AssetStore.Load<T>(m_bundle.PathOf(assetName)) : null;

    /// <summary>Loads a single asset from a packed bundle, which must be ready to load. Uses of the asset are then counted as for any other.</summary>
    public T? LoadAssetBundleAsset<T>(string assetName, int initialRefCount) where T : class
    {
        if (m_packedBundle?.Load<T>(assetName) is not { } asset) return null;
        AssetManager.AddBundleAsset(assetName, asset, this, initialRefCount);
        return asset;
    }
}
