namespace Vornhale.Content;

/// <summary>Rows of coins along the path of a fast skier. Missions name those that they need.</summary>
static class CoinChains
{
    /// <summary>
    /// The manager hangs rows along the path of an imaginary skier, who falls as slowly as a real one whose skis carry him through the air. He is far ahead of
    /// the view, so that the snow beyond a row can be checked while the row is still out of sight.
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

        // Rows begin over the snow and not along a flight, as nobody can jump in mid-air. Beyond the last coin, each unit of free snow counts with its distance
        // from that coin: 1 + 2 + 3 and so on. So 900 stands for some 42 units, as much as a landing needs.
        (spawning.maxInitialHeightAboveGround, spawning.maxDistanceAfterLaunch, spawning.minClearDistanceAfterSpawn) = (0.5f, 3, 900);
    }

    /// <summary>
    /// A row that leads over the snow and then up into a jump. Taking a whole row sets the rider on fire, so the last coins are out of reach for players who do
    /// not jump. Otherwise, the flames would hardly ever go out.
    /// </summary>
    internal static SceneObject Jump(string name, int takeOff, float spacing, float fall, float minSeparation, float maxSeparation, int count = 8,
        float rise = 0.68f)
    {
        var row = Line(name, count, 1, minSeparation, maxSeparation);
        (row.takeOff, row.radius, row.spawnSettings.minDistanceToCeiling) = (takeOff, spacing, 8);

        // Measured on jumps from slopes of all kinds, at 45 to 60 units a second: most riders stay within a unit of the row.
        (row.jumpRise, row.jumpFall) = (rise, fall);
        return row.Object;
    }

    [Asset("Chains/coins_low")]
    static SceneObject Low() => Jump("coins_low", 2, 3, 0.023f, 120, 240);

    /// <summary>The first coin marks where to jump, and the others follow the whole jump.</summary>
    [Asset("Chains/coins_high")]
    static SceneObject High() => Jump("coins_high", 0, 4.4f, 0.022f, 110, 220);

    /// <summary>Single coins everywhere, for dares about coins. They are not in rows, as a row would be too long to jump over.</summary>
    [Asset("Chains/coins_crowd")]
    static SceneObject Crowd() => Line("coins_crowd", 1, 0.8f, 70, 140).Object;

    /// <summary>
    /// Single coins for players who must not touch one. They are further apart than those in a crowd, with room for a hop, a landing and a look.
    /// </summary>
    [Asset("Chains/coins_alone")]
    static SceneObject Alone() => Line("coins_alone", 1, 0.8f, 100, 180).Object;

    /// <summary>Coins along the path of a skier who flies over a kicker without doing anything. Placed by hand.</summary>
    [Asset("Chains/coins_arc")]
    static SceneObject Arc() => Hung("coins_arc", 8, 3.5f, -0.18f, 0.0265f).EndsThick();

    /// <summary>For a <see cref="CollectableChainSpawner"/>: a row that follows a flight from where it hangs.</summary>
    public static SceneObject Hung(string name, int count, float spacing, float rise, float fall)
    {
        var row = Line(name, count, 0, 0, 0);
        (row.radius, row.takeOff, row.jumpRise, row.jumpFall) = (spacing, 0, rise, fall);
        return row.Object;
    }

    /// <summary>Replaces the last coin with a thick one, which is worth several, and says how many when it is taken.</summary>
    public static SceneObject EndsThick(this SceneObject row)
    {
        row.Get<CollectableChain_Line>()!.lastPrefab = AssetStore.Load<Collectable>("Props/coin_thick");
        return row;
    }

    [Asset("Chains/coins_hoop")]
    static SceneObject Hoop() => Hoop("coins_hoop", 4, 6, 5.5f, 350, 700);

    /// <summary>A hoop that gives all its coins to whoever flies through it.</summary>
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
        token[0].With<Rotator>(turn => (turn.speed, turn.lead) = (150, 12));
        var collectable = token.Add<Collectable_Token>();
        (collectable.category, collectable.collectEffect) = (Kinds.Token, AssetStore.Load<SceneObject>("Effects/token_glitter"));
        return token;
    }
}
