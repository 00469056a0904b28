/*
 * Pairs a bundle with its platform descriptor, and keeps the names of its owners and a loading
 * state. The questions about owners are answered from the list of names, and IsLoaded from the
 * state.
 */
namespace Vornhale.Game;

/// <summary>What the game knows of one bundle while it runs: its owners and how far it is loaded.</summary>
public sealed class BundleReference
{
    public enum State { None = 0, Downloading = 1, Preloading = 2, ReadyToLoad = 3, Loaded = 4 }

    readonly Bundle m_bundle;
    readonly Bundle.PlatformDescriptor m_platform;
    readonly List<string> m_references = [];
    State m_state;

    /// <summary>
    /// Private, so other classes have to go through Create and check its result for null.
    /// </summary>
    BundleReference(Bundle bundle, Bundle.PlatformDescriptor platform)
    {
        m_bundle = bundle;
        m_platform = platform;
    }

    public Bundle Bundle => m_bundle;

    public Bundle.PlatformDescriptor Platform => m_platform;

    /// <summary>
    /// Read from the list itself, so there is no separate counter to keep in step.
    /// </summary>
    public bool IsReferenced => m_references.Count > 0;

    public int ReferenceCount => m_references.Count;

    /// <summary>
    /// Only the last state counts: a bundle that is ReadyToLoad is not loaded yet.
    /// </summary>
    public bool IsLoaded => m_state == State.Loaded;

    public bool IsReadyToLoad => false;

    public bool IsCached => false;

    public int DownloadedByteSize => 0;

    public int TotalByteSize => 0;

    /// <summary>Null when the bundle has nothing for this platform.</summary>
    public static BundleReference? Create(Bundle bundle) => null;

    public void AddReference(string name) { }

    public void RemoveReference(string name) { }

    /// <summary>
    /// Searches the list for the exact name; upper and lower case differ.
    /// </summary>
    public bool HasReference(string name) => m_references.Contains(name);

    public void Load() { }

    public bool Unload() => false;

    public void LinkAll(int spareIndex) { }

    public void UnloadAssets() { }

    public void CancelDownload() { }

    public void ClearCache() { }

    public T? LoadResource<T>(string assetName) where T : class => null;
}
