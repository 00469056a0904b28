namespace Vornhale.Content;

/// <summary>
/// What stands along a course, and how often: <c>Thing("Props/hut", 300, 700).From(300).Room(8, 11).Level(14, 8)</c>. Gaps are measured between things of the
/// same rule. A thing whose template does not exist yet is left out, and the log says so.
/// </summary>
static class Rules
{
    /// <summary>A thing that is tilted like the slope, which may fall by 5 to 42 degrees.</summary>
    public static SpawnParams Thing(string path, float minGap, float maxGap) => OneOf(path[(path.LastIndexOf('/') + 1)..], minGap, maxGap, path);

    /// <param name="category">The word that rules and goals use for all of these things.</param>
    public static SpawnParams OneOf(string category, float minGap, float maxGap, params string[] paths)
    {
        var rule = SceneObject.NewTemplate("spawn " + category).Add<SpawnParams>();
        (rule.category, rule.minSeparation, rule.maxSeparation, rule.firstSpread) = (category, minGap, maxGap, maxGap - minGap);

        // So high that this limit never matters. How many things exist at once depends on the rider's speed, which must not change the course. Other settings
        // keep the number of things down.
        rule.maxActiveSpawns = 100;
        rule.prefabs = [.. paths.Select(Find).OfType<SceneObject>()];
        return rule.Slope(5, 42);
    }

    /// <summary>A thing of the course, or null if there is none of that name yet.</summary>
    public static SceneObject? Find(string path)
    {
        var template = AssetStore.Load<SceneObject>(path);
        if (template is null) Log.Warning($"Nothing is called \"{path}\" yet; the course does without it.");
        return template;
    }

    /// <summary>An upright thing with room after it for riders who hop over it.</summary>
    public static SpawnParams Danger(string path, float minGap, float maxGap) => Thing(path, minGap, maxGap).Room(8, 36).Upright();

    /// <summary>One of several things, once, at the beginning of a run.</summary>
    public static SpawnParams Opener(int distance, params string[] paths) =>
        OneOf("opener", 1000, 1035, paths).Room(8, 36).Upright().From(distance).Until(distance + 40).Slope(5, 30);

    /// <summary>A creature that is dropped from a little above the ground, so that it slides off by itself.</summary>
    public static SpawnParams Creature(string name, float minGap, float maxGap) => Thing("Creatures/" + name, minGap, maxGap).Room(3, 3)
        .With(r => r.terrainHeightOffset = 1.2f);

    /// <summary>
    /// The rule for a creature that passes by on the title, registered as "Parade/NAME". All places share it, so that a starting mount can refer to it: while
    /// the mount is chosen, no other creature of its kind passes by.
    /// </summary>
    [AssetForEach("Parade/", new[] { "Creatures/" })]
    static SceneObject PassesBy(string name) => Creature(name, 0, 0).Object;

    public static SpawnParams[] Passing(params string[] creatures) =>
        [.. creatures.Where(name => Find("Creatures/" + name) is not null).Select(name => AssetStore.Load<SpawnParams>("Parade/" + name)!)];

    /// <summary>A cloud between the course and the backdrop, high above the ground.</summary>
    public static SpawnParams Cloud(string path, float minGap, float maxGap) => OneOf("cloud", minGap, maxGap, path).Slope(-90, 90).Upright().With(r =>
    {
        r.depthOffset = new FloatRange(45, 130);
        (r.terrainHeightOffset, r.randomTerrainHeightOffset, r.cullBehindDistance) = (38, 30, 160);
    });

    /// <summary>A sign at the back of the track. It stands wherever it has to, even on water.</summary>
    public static SpawnParams Sign(string path) => Thing(path, 0, 0).Afloat().With(r => r.depthOffset = new FloatRange(2.5f, 2.5f));

    public static SpawnParams From(this SpawnParams rule, int distance) => rule.With(r => r.requiredDistance = distance);

    public static SpawnParams Until(this SpawnParams rule, int distance) => rule.With(r => (r.checkMaxDistance, r.maxDistance) = (true, distance));

    /// <summary>Keeps this much ground free to the left and to the right of the thing.</summary>
    public static SpawnParams Room(this SpawnParams rule, int left, int right) => rule.With(r => (r.leftClearance, r.rightClearance) = (left, right));

    /// <summary>Degrees by which the ground may fall.</summary>
    public static SpawnParams Slope(this SpawnParams rule, float min, float max) => rule.With(r => (r.minSlope, r.maxSlope) = (min, max));

    /// <summary>Only where the ground bends by no more than these degrees over this width.</summary>
    public static SpawnParams Level(this SpawnParams rule, int width, float degrees) =>
        rule.With(r => (r.useWidthCheck, r.spawnWidth, r.SlopDelta) = (true, width, degrees));

    public static SpawnParams Upright(this SpawnParams rule) => rule.With(r => r.matchSlopeRotation = false);

    public static SpawnParams Tilted(this SpawnParams rule) => rule.With(r => r.matchSlopeRotation = true);

    /// <param name="chance">Chance that the next thing of the same rule may stand right after it.</param>
    public static SpawnParams Groups(this SpawnParams rule, float chance) => rule.With(r => (r.groupable, r.groupChance) = (true, chance));

    /// <summary>At most this many of these things at the same time.</summary>
    public static SpawnParams AtMost(this SpawnParams rule, int count) => rule.With(r => r.maxActiveSpawns = count);

    /// <summary>Keeps things off these pieces of the course. The room that they need to their right must not reach onto these pieces either.</summary>
    public static SpawnParams NotOn(this SpawnParams rule, params IEnumerable<string> slopes) => rule.With(r =>
    {
        r.blackListCurves.AddRange(slopes);
        if (r.blackListCurves.Count > 0) r.blackListCurveDistance = Math.Max(1, r.rightClearance);
    });

    public static SpawnParams NotOn(this SpawnParams rule, params IEnumerable<Slope> slopes) => rule.NotOn(slopes.Select(slope => slope.Name));

    public static SpawnParams OnlyOn(this SpawnParams rule, params IEnumerable<Slope> slopes) => rule.OnlyOn(slopes.Select(slope => slope.Name));

    public static SpawnParams OnlyOn(this SpawnParams rule, params IEnumerable<string> slopes) => rule.With(r => r.whiteListCurves.AddRange(slopes));

    public static SpawnParams With(this SpawnParams rule, Action<SpawnParams> tune)
    {
        tune(rule);
        return rule;
    }
}
