namespace Vornhale.Content;

/// <summary>Rows of coins that hang where a fast skier flies. Missions name those that they want.</summary>
static class CoinChains
{
    static SceneObject Line(string name, int count, float height, float minSeparation, float maxSeparation)
    {
        var chain = SceneObject.NewTemplate(name).Add<CollectableChain_Line>();
        chain.collectablePrefab = AssetStore.Load<Collectable>("Props/coin");
        chain.chainCategory = name;
        chain.lineCount = count;
        chain.height = height;
        chain.radius = 2.5f;
        chain.spawnSettings.minSeparation = minSeparation;
        chain.spawnSettings.maxSeparation = maxSeparation;
        chain.spawnSettings.maxInitialHeightAboveGround = 100;
        chain.spawnSettings.minDistanceToCeiling = height + 2;
        chain.spawnSettings.maxDistanceAfterLaunch = 1000;
        return chain.Object;
    }

    /// <summary>Just above the snow.</summary>
    [Asset("Chains/coins_low")]
    static SceneObject Low() => Line("coins_low", 6, 1.5f, 60, 120);

    /// <summary>Only for those who jump.</summary>
    [Asset("Chains/coins_high")]
    static SceneObject High() => Line("coins_high", 8, 7, 120, 250);
}
