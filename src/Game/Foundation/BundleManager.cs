namespace Vornhale.Game;

/// <summary>Loads a bundle while somebody owns it and lets it go afterwards.</summary>
public sealed class BundleManager : Component
{
    static BundleManager? s_instance;

    public List<Bundle> bundles = [];

    readonly List<BundleReference> m_bundleReferences = [];
    readonly List<string> m_referenceScopes = [];

    public static BundleManager? Instance => s_instance.OrNull();

    /// <summary>Holds back loading until the scope ends, so that a change of screens loads once.</summary>
    public void BeginReferenceScope(string scopeName) { }

    public void EndReferenceScope(string scopeName) { }

    public void AddReference(IReadOnlyList<Bundle>? bundles, string owner, bool allowNoScope = false) { }

    public void AddReference(IReadOnlyList<Bundle>? bundles, Component owner, bool allowNoScope = false) => AddReference(bundles, owner.Name, allowNoScope);

    public void RemoveReference(IReadOnlyList<Bundle>? bundles, string owner, bool allowNoScope = false) { }

    public void RemoveReference(IReadOnlyList<Bundle>? bundles, Component owner, bool allowNoScope = false) => RemoveReference(bundles, owner.Name, allowNoScope);

    public bool IsLoaded(IReadOnlyList<Bundle> bundles) => false;

    public bool IsCached(IReadOnlyList<Bundle> bundles) => false;

    /// <summary>Makes the content of these bundles win over what others have linked.</summary>
    public void ForceLink(IReadOnlyList<Bundle> bundles, int spareIndex) { }

    public void LinkAll() { }

    public void UpdateReferences() { }

    public void ClearCachedBundles() { }
}
