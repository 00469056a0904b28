namespace Vornhale.Game;

/// <summary>Keeps a bundle loaded for as long as something owns it. All static methods can be called when there is no manager.</summary>
public sealed class BundleManager : Component
{
    static BundleManager? s_instance;

    public List<Bundle> bundles = [];

    // The bundles in the order in which they are linked: if two of them fill the same asset, the later one wins.
    readonly List<BundleReference> m_bundleReferences = [];
    readonly List<string> m_referenceScopes = [];

    public static BundleManager? Instance => s_instance.OrNull();

    protected override void OnCreated()
    {
        s_instance = this;
        foreach (var bundle in bundles)
        {
            if (BundleReference.Create(bundle) is not { } reference) continue;
            m_bundleReferences.Add(reference);
            if (reference.Platform.mode == Bundle.Mode.CommonResources) AssetManager.AddCommonResourceBundle(reference);
        }
    }

    /// <summary>Delays loading and unloading until the scope ends, so that all of it happens at once.</summary>
    public static void BeginReferenceScope(string scopeName)
    {
        if (Instance is { } manager && !manager.m_referenceScopes.Contains(scopeName)) manager.m_referenceScopes.Add(scopeName);
    }

    /// <summary>Ends a scope. If it was the latest one still open, bundles are now loaded and unloaded.</summary>
    public static void EndReferenceScope(string scopeName)
    {
        if (Instance is not { } manager) return;
        var index = manager.m_referenceScopes.IndexOf(scopeName);
        if (index < 0) return;
        var isLatest = index == manager.m_referenceScopes.Count - 1;
        manager.m_referenceScopes.RemoveAt(index);
        if (isLatest) manager.UpdateReferences();
    }

    /// <summary>Adds an owner to bundles, and puts them last in the order in which bundles are linked.</summary>
    public static void AddReference(IReadOnlyList<Bundle>? bundles, string owner, bool allowNoScope = false)
    {
        if (Instance is not { } manager) return;
        for (var i = 0; i < (bundles?.Count ?? 0); i++)
        {
            if (manager.Find(bundles![i]) is not { } reference) continue;
            reference.AddReference(owner);
            manager.MoveToEnd(reference);
        }
        manager.UpdateOutsideScopes();
    }

    public static void AddReference(IReadOnlyList<Bundle>? bundles, Component owner, bool allowNoScope = false) =>
        AddReference(bundles, owner.Name, allowNoScope);

    public static void RemoveReference(IReadOnlyList<Bundle>? bundles, string owner, bool allowNoScope = false)
    {
        if (Instance is not { } manager) return;
        for (var i = 0; i < (bundles?.Count ?? 0); i++) manager.Find(bundles![i])?.RemoveReference(owner);
        manager.UpdateOutsideScopes();
    }

    public static void RemoveReference(IReadOnlyList<Bundle>? bundles, Component owner, bool allowNoScope = false) =>
        RemoveReference(bundles, owner.Name, allowNoScope);

    /// <summary>Whether all these bundles are loaded. Without a manager, every bundle counts as loaded, and content is used as it is.</summary>
    public static bool IsLoaded(IReadOnlyList<Bundle>? bundles)
    {
        if (Instance is not { } manager) return true;
        for (var i = 0; i < (bundles?.Count ?? 0); i++)
            if (manager.Find(bundles![i]) is not { IsLoaded: true }) return false;
        return true;
    }

    public static bool IsCached(IReadOnlyList<Bundle>? bundles)
    {
        if (Instance is not { } manager) return true;
        for (var i = 0; i < (bundles?.Count ?? 0); i++)
            if (manager.Find(bundles![i]) is not { IsCached: true }) return false;
        return true;
    }

    /// <summary>Makes the content of these bundles take precedence over what others have linked.</summary>
    public static void ForceLink(IReadOnlyList<Bundle>? bundles, int spareIndex)
    {
        if (Instance is not { } manager) return;
        for (var i = 0; i < (bundles?.Count ?? 0); i++)
        {
            if (manager.Find(bundles![i]) is not { } reference) continue;
            reference.LinkAll(spareIndex);
            manager.MoveToEnd(reference);
        }
    }

    public static void ClearCachedBundles()
    {
        if (Instance is not { } manager) return;
        foreach (var reference in manager.m_bundleReferences) reference.ClearCache();
    }

    public BundleReference? Find(Bundle bundle)
    {
        foreach (var reference in m_bundleReferences)
            if (ReferenceEquals(reference.Bundle, bundle)) return reference;
        return null;
    }

    void MoveToEnd(BundleReference reference)
    {
        m_bundleReferences.Remove(reference);
        m_bundleReferences.Add(reference);
    }

    public void LinkAll()
    {
        foreach (var reference in m_bundleReferences) reference.LinkAll(-1);
    }

    void UpdateOutsideScopes()
    {
        if (m_referenceScopes.Count == 0) UpdateReferences();
    }

    public void UpdateReferences()
    {
        var hasUnloaded = false;
        foreach (var reference in m_bundleReferences) hasUnloaded |= reference.Unload();
        // Links the remaining bundles again, so that they fill the assets that an unloaded bundle had filled.
        if (hasUnloaded) LinkAll();
        foreach (var reference in m_bundleReferences) reference.Load();
    }
}
