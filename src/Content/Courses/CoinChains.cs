namespace Vornhale.Content;

/// <summary>Rows of coins that hang where a fast skier flies. Missions name those that they want.</summary>
static class CoinChains
{
    /// <summary>Its imaginary skier falls as fast as a real one who leans into the air.</summary>
    [Asset("Managers/CollectableManager")]
    static SceneObject Manager()
    {
        var manager = SceneObject.NewTemplate("CollectableManager").Add<CollectableManager>();
        manager.gravity = -30;
        return manager.Object;
    }

    static SceneObject Line(string name, int count, float height, float startsBelow, float minSeparation, float maxSeparation, FlamePowerup.Level ignition = FlamePowerup.Level.Yellow)
    {
        var chain = SceneObject.NewTemplate(name).Add<CollectableChain_Line>();
        chain.collectablePrefab = AssetStore.Load<Collectable>("Props/coin");
        chain.chainCategory = name;
        chain.lineCount = count;
        chain.chainSettings.chainIgnitionLevel = ignition;
        chain.height = height;
        chain.radius = 2.5f;
        chain.spawnSettings.minSeparation = minSeparation;
        chain.spawnSettings.maxSeparation = maxSeparation;
        chain.spawnSettings.maxInitialHeightAboveGround = startsBelow;
        chain.spawnSettings.minDistanceToCeiling = height + 2;
        chain.spawnSettings.maxDistanceAfterLaunch = 1000;
        return chain.Object;
    }

    /// <summary>Just above the snow. What nobody has to jump for lights no flames: else they never go out.</summary>
    [Asset("Chains/coins_low")]
    static SceneObject Low() => Line("coins_low", 6, 1, 0.5f, 60, 120, FlamePowerup.Level.None);

    /// <summary>Only for those who jump.</summary>
    [Asset("Chains/coins_high")]
    static SceneObject High() => Line("coins_high", 8, 6, 100, 120, 250);
}
