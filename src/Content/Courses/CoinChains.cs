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

    static SceneObject Line(string name, int count, float height, float startsBelow, float minSeparation, float maxSeparation, string prop = "Props/coin")
    {
        var chain = SceneObject.NewTemplate(name).Add<CollectableChain_Line>();
        chain.lineCount = count;
        return SetUp(chain, name, height, startsBelow, minSeparation, maxSeparation, prop);
    }

    static SceneObject SetUp(CollectableChain chain, string name, float height, float startsBelow, float minSeparation, float maxSeparation, string prop)
    {
        chain.collectablePrefab = AssetStore.Load<Collectable>(prop);
        chain.chainCategory = name;
        chain.chainSettings.chainEffect = AssetStore.Load<SceneObject>("Effects/jackpot");
        chain.height = height;
        chain.radius = 2.5f;
        chain.spawnSettings.minSeparation = minSeparation;
        chain.spawnSettings.maxSeparation = maxSeparation;
        chain.spawnSettings.maxInitialHeightAboveGround = startsBelow;
        chain.spawnSettings.minDistanceToCeiling = height + 2;
        chain.spawnSettings.maxDistanceAfterLaunch = 1000;
        return chain.Object;
    }

    /// <summary>
    /// Begins just above the snow and ends along the arc of a jump. Whoever only rides through goes without the last ones, and without
    /// flames: lit by rows that nobody has to jump for, they would never go out.
    /// </summary>
    [Asset("Chains/coins_low")]
    static SceneObject Low()
    {
        var row = Line("coins_low", 8, 1, 0.5f, 130, 260);
        var line = row.Get<CollectableChain_Line>()!;
        line.lifts = [0, 0, 0, 0.6f, 1.4f, 2.2f, 3, 3.6f];
        line.spawnSettings.minDistanceToCeiling = 7;
        return row;
    }

    /// <summary>Only for those who jump.</summary>
    [Asset("Chains/coins_high")]
    static SceneObject High() => Line("coins_high", 8, 6, 100, 120, 250);

    /// <summary>Flown through, it gives all it has.</summary>
    [Asset("Chains/coins_hoop")]
    static SceneObject Hoop()
    {
        var o = SceneObject.NewTemplate("coins_hoop");
        o.Layer = Layers.Trigger_Player;
        o.Circle(2.6f, isTrigger: true);
        var hoop = o.Add<CollectableChain_Ring>();
        (hoop.ringRadius, hoop.ringDivisions) = (4, 6);
        return SetUp(hoop, "coins_hoop", 7, 100, 350, 700, "Props/coin");
    }

    /// <summary>Worth a detour.</summary>
    [Asset("Chains/tokens")]
    static SceneObject Tokens() => Line("tokens", 3, 5, 100, 1200, 2400, "Course/token");

    [Asset("Course/token")]
    static SceneObject Token()
    {
        var token = Make.Template("token", Layers.Trigger_Player).Place("Props/token", System.Numerics.Vector3.Zero).Circle(1.3f, isTrigger: true);
        var collectable = token.Add<Collectable_Token>();
        (collectable.category, collectable.collectEffect) = (Kinds.Token, AssetStore.Load<SceneObject>("Effects/token_glitter"));
        return token;
    }
}
