namespace Vornhale.Game;

/// <summary>Loads a bundle while somebody owns it and lets it go afterwards. All of it can be called when there is no manager.</summary>
public sealed class BundleManager : Component
{
    static BundleManager? s_instance;

    public List<Bundle> bundles = [];

    // In the order in which they link: later ones win.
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

    /// <summary>Holds back loading until the scope ends, so that a change of screens loads once.</summary>
    public static void BeginReferenceScope(string scopeName)
    {
        if (Instance is { } manager && !manager.m_referenceScopes.Contains(scopeName)) manager.m_referenceScopes.Add(scopeName);
    }

    /// <summary>The end of the latest open scope loads and lets go.</summary>
    public static void EndReferenceScope(string scopeName)
    {
        if (Instance is not { } manager) return;
        var index = manager.m_referenceScopes.IndexOf(scopeName);
        if (index < 0) return;
        var isLatest = index == manager.m_referenceScopes.Count - 1;
        manager.m_referenceScopes.RemoveAt(index);
        if (isLatest) manager.UpdateReferences();
    }

    /// <summary>Makes somebody an owner of bundles, whose content then wins over what was linked before.</summary>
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

    /// <summary>Without a manager everything counts as loaded: content is then used as it is.</summary>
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

    /// <summary>Makes the content of these bundles win over what others have linked.</summary>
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
        // What a bundle that left had filled takes the content of those that stay.
        if (hasUnloaded) LinkAll();
        foreach (var reference in m_bundleReferences) reference.Load();
    }
}
