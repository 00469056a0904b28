namespace Vornhale.Content;

/// <summary>Rows of coins that hang where a fast skier flies. Missions name those that they want.</summary>
static class CoinChains
{
    /// <summary>
    /// Its imaginary skier falls as fast as a real one who leans into the air, and goes far ahead: a row hangs out of sight until the
    /// snow behind it is known to be free.
    /// </summary>
    [Asset("Managers/CollectableManager")]
    static SceneObject Manager()
    {
        var manager = SceneObject.NewTemplate("CollectableManager").Add<CollectableManager>();
        (manager.gravity, manager.usualGravity, manager.maxSpawnAheadDistance, manager.firstDistance) = (-30, Place.Gravity, 85, 150);
        return manager.Object;
    }

    internal static CollectableChain_Line Line(string name, int count, float height, float minSeparation, float maxSeparation, string prop = "Props/coin")
    {
        var chain = SceneObject.NewTemplate(name).Add<CollectableChain_Line>();
        chain.lineCount = count;
        SetUp(chain, name, height, minSeparation, maxSeparation, prop);
        return chain;
    }

    static void SetUp(CollectableChain chain, string name, float height, float minSeparation, float maxSeparation, string prop)
    {
        chain.collectablePrefab = AssetStore.Load<Collectable>(prop);
        chain.chainCategory = name;
        chain.chainSettings.chainEffect = AssetStore.Load<SceneObject>("Effects/jackpot");
        (chain.height, chain.radius) = (height, 2.5f);
        var spawning = chain.spawnSettings;
        (spawning.minSeparation, spawning.maxSeparation, spawning.minDistanceToCeiling) = (minSeparation, maxSeparation, height + 2);

        // Above the snow, not above a flight: nobody can jump there. Counted anew from step to step, this is a landing's length of free snow.
        (spawning.maxInitialHeightAboveGround, spawning.maxDistanceAfterLaunch, spawning.minClearDistanceAfterSpawn) = (0.5f, 3, 900);
    }

    /// <summary>
    /// Leads over the snow and then up into a jump. Whoever only rides through goes without the last ones, and without flames: lit by rows
    /// that nobody has to jump for, they would never go out.
    /// </summary>
    internal static SceneObject Jump(string name, int takeOff, float spacing, float fall, float minSeparation, float maxSeparation, int count = 8,
        float rise = 0.68f)
    {
        var row = Line(name, count, 1, minSeparation, maxSeparation);
        (row.takeOff, row.radius, row.spawnSettings.minDistanceToCeiling) = (takeOff, spacing, 8);

        // Measured on jumps from slopes of all kinds, at 45 to 60 units a second: most end up less than a unit beside it.
        (row.jumpRise, row.jumpFall) = (rise, fall);
        return row.Object;
    }

    [Asset("Chains/coins_low")]
    static SceneObject Low() => Jump("coins_low", 2, 3, 0.023f, 120, 240);

    /// <summary>One marks the spot, the others are the whole jump.</summary>
    [Asset("Chains/coins_high")]
    static SceneObject High() => Jump("coins_high", 0, 4.4f, 0.022f, 110, 220);

    /// <summary>Everywhere, for whoever must not touch one. They hang alone: no hop is long enough for a row on level ice.</summary>
    [Asset("Chains/coins_crowd")]
    static SceneObject Crowd() => Line("coins_crowd", 1, 0.8f, 70, 140).Object;

    /// <summary>As hard to miss, with room between them for a hop, a landing and a look.</summary>
    [Asset("Chains/coins_alone")]
    static SceneObject Alone() => Line("coins_alone", 1, 0.8f, 100, 180).Object;

    /// <summary>The way that a skier flies over a kicker without doing anything. Hung up by hand.</summary>
    [Asset("Chains/coins_arc")]
    static SceneObject Arc() => Hung("coins_arc", 8, 3.5f, -0.18f, 0.0265f).EndsThick();

    /// <summary>For a <see cref="CollectableChainSpawner"/>: a row that follows a flight from where it hangs, or a straight line.</summary>
    public static SceneObject Hung(string name, int count, float spacing, float rise, float fall)
    {
        var row = Line(name, count, 0, 0, 0);
        (row.radius, row.takeOff, row.jumpRise, row.jumpFall) = (spacing, 0, rise, fall);
        return row.Object;
    }

    /// <summary>The last one is worth several, and says how many.</summary>
    public static SceneObject EndsThick(this SceneObject row)
    {
        row.Get<CollectableChain_Line>()!.lastPrefab = AssetStore.Load<Collectable>("Props/coin_thick");
        return row;
    }

    [Asset("Chains/coins_hoop")]
    static SceneObject Hoop() => Hoop("coins_hoop", 4, 6, 5.5f, 350, 700);

    /// <summary>Flown through, it gives all it has.</summary>
    internal static SceneObject Hoop(string name, int radius, int coins, float height, float minSeparation, float maxSeparation)
    {
        var o = SceneObject.NewTemplate(name);
        o.Layer = Layers.Trigger_Player;
        o.Circle(0.65f * radius, isTrigger: true);
        var hoop = o.Add<CollectableChain_Ring>();
        (hoop.ringRadius, hoop.ringDivisions) = (radius, coins);
        SetUp(hoop, name, height, minSeparation, maxSeparation, "Props/coin");
        return o;
    }

    [Asset("Stunts/collect_coin")]
    static Stunt_Collect.ChainScore AllCoins() => new() { category = Kinds.Coin, description = "STUNT_COLLECT_COIN", score = 200 };

    [Asset("Stunts/collect_token")]
    static Stunt_Collect.ChainScore AllTokens() => new() { category = Kinds.Token, description = "STUNT_COLLECT_COIN", score = 400 };

    /// <summary>A chain of tokens, which is worth a detour.</summary>
    [Asset("Chains/tokens")]
    static SceneObject Tokens() => Line("tokens", 3, 5, 1200, 2400, "Course/token").Object;

    [Asset("Course/token")]
    static SceneObject Token()
    {
        var token = Make.Template("token", Layers.Trigger_Player).Place("Props/token", System.Numerics.Vector3.Zero).Circle(1.6f, isTrigger: true);
        var collectable = token.Add<Collectable_Token>();
        (collectable.category, collectable.collectEffect) = (Kinds.Token, AssetStore.Load<SceneObject>("Effects/token_glitter"));
        return token;
    }
}
