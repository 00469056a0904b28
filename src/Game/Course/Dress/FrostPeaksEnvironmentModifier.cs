namespace Vornhale.Game;

/// <summary>Dresses Frost Peaks and the other places: lanterns, cabins, trees, rocks, ice and sounds.</summary>
public sealed class FrostPeaksEnvironmentModifier : MissionEnvironmentModifierSingleton<FrostPeaksEnvironmentModifier>
{
    public sealed class IceCube
    {
        public Material? m_material;
        public Texture[] m_cubmaps = [];
    }

    public sealed class LiftPylonModifier
    {
        /// <summary>The object that has the lanterns somewhere among its children.</summary>
        public SceneObject? m_lanternObj;
    }

    public sealed class BundlesModifier
    {
        /// <summary>Part of the name of the bundle to be replaced.</summary>
        public string m_bundlesType = "";
        public Bundle[] m_bundles = [];
    }

    public sealed class RocksModifier
    {
        public SpawnParams[] m_rocks = [];
    }

    public IceCube[] iceCubes = [];
    public LiftPylonModifier liftPylonModifier = new();
    public SceneObject[] cabin = [];
    public SpawnParams[] trees = [];
    public BundlesModifier[] bundlesModifier = [];
    public RocksModifier rocks_Starting = new(), rocks_01 = new(), rocks_02 = new();

    /// <summary>Returns which copies to create in advance for a run, now that there are other things on the course.</summary>
    public Func<Location, List<Pool.Preallocation>>? stock;

    protected override void OnCreated()
    {
        base.OnCreated();
        ReloadModifier += Modifier;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReloadModifier -= Modifier;
    }

    protected override void Modifier(SuitManager.SuitType suitType)
    {
        base.Modifier(suitType);
        if (Object.Get<Location>() is { } location)
        {
            var index = SwitchSuitType(m_type);
            Exchange(location, index);
            if (index > 0 && stock is not null) location.preallocations = stock(location);
        }

        // Loads the location again if it was already loaded. If it is still being created, it uses the new things anyway.
        Location.Instance?.Reload();
    }

    protected override void Dress(SuitManager.SuitType suitType)
    {
        base.Dress(suitType);
        foreach (var ice in iceCubes) ice.m_material?.SetTexture("_Cube", ice.m_cubmaps[SwitchSuitType(suitType)]);
        var isNewYear = suitType == SuitManager.SuitType.NewYear;
        if (liftPylonModifier.m_lanternObj is { } pylons) Decorate(pylons, "Guadeng_", isNewYear);
        foreach (var house in cabin) Decorate(house, "newyear", isNewYear);
    }

    static void Decorate(SceneObject root, string decoration, bool isShown)
    {
        var found = new List<SceneObject>();
        Finder.Find(root, found, new FinderByIteration(new FinderByIterationByName(decoration)));
        foreach (var child in found) child.SetActive(isShown);
    }

    // Replaces things on the course with those of another variant. They are found by name, even after an earlier exchange, as the replacements are variants,
    // too.
    void Exchange(Location location, int index)
    {
        var rules = location.spawnSettings.spawnParams;
        for (var i = 0; i < rules.Count; i++)
            rules[i] = Variant(trees, rules[i], index) ?? Variant(rocks_01.m_rocks, rules[i], index) ?? Variant(rocks_02.m_rocks, rules[i], index) ?? rules[i];

        var queue = location.spawnSettings.initialQueuedSpawns;
        var first = queue.FindIndex(spawn => Variant(rocks_Starting.m_rocks, spawn.spawnParams, index) is not null);
        if (first >= 0) queue[first] = queue[first] with { spawnParams = rocks_Starting.m_rocks[index] };

        var bundles = location.assetSettings.environmentBundles;
        foreach (var modifier in bundlesModifier)
        {
            var place = bundles.FindIndex(bundle => bundle.Name.Contains(modifier.m_bundlesType, StringComparison.Ordinal));
            if (place >= 0) bundles[place] = modifier.m_bundles[index];
        }
    }

    static SpawnParams? Variant(SpawnParams[] variants, SpawnParams? rule, int index) =>
        rule is not null && Array.Exists(variants, variant => variant.Name == rule.Name) ? variants[index] : null;
}
