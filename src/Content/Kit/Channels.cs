namespace Vornhale.Content;

/// <summary>
/// Open water in the way: <c>new Slope("floes").To(40, 0, 0).Channel(12, ice: 3).End(40, 0)</c>. A lip throws quick riders across. Slow ones may skip over the
/// water once; otherwise they sink, freeze, and drift out on the far side. The water of <see cref="Sea"/> is too wide for any lip.
/// </summary>
static class Channels
{
    /// <summary>The word by which goals know that somebody got across.</summary>
    public const string Kind = "channel";

    const float Ramp = 18, Throw = 3;

    /// <summary>Distance from the lip to the water, over which the ground falls as a slow rider would, and from there to the deepest point.</summary>
    const float Fall = 6, Turn = 4;

    /// <summary>Depth at which the cold begins, in a channel and in the sea. Higher up it would catch anyone who skips over the water.</summary>
    const float Chill = 0.6f, Cold = 1.5f;

    /// <summary>
    /// The shore: length of the ice that slopes down to the sea, and the height at which it ends. The sea: depth of its bed, where nobody can stand, and width
    /// of the shallows along either shore.
    /// </summary>
    const float Beach = 26, Edge = 1.3f, Bed = 8, Shallows = 8;

    /// <summary>Depth of the water. Wide channels are deep enough to dive in.</summary>
    static float Depth(float width) => width < 16 ? 2.2f : 3.8f;

    /// <param name="width">Width of the water, an even number: from 10 to 18, or more if something in its middle can be ridden on.</param>
    /// <param name="ice">Height of the track above the sea, before and after it.</param>
    /// <param name="stone">What floats in its middle, if anything: a lump of ice, or somebody's back.</param>
    public static Slope Channel(this Slope slope, float width, float ice, string? stone = null) => slope
        .Lip(Ramp, Throw, 0.32f + 0.02f * width, -0.4f).To(Fall, -ice - Throw, -1.5f).AtNode(shore => Fill(shore, width, stone))
        .To(Turn, -Depth(width), 0).To(width - Turn, Depth(width), 0.34f).To(14, ice, 0);

    static void Fill(SceneObject shore, float width, string? stone)
    {
        AddCold(shore, width, Chill, Depth(width), 0);
        if (stone is not null) shore.Node("stone", new(width / 2, 0, 0)).With<RandomPrefab>(only => only.prefabs = [AssetStore.Load<SceneObject>(stone)!]);
    }

    /// <summary>Open sea, too wide for one jump. A quick rider touches the water and skips on.</summary>
    /// <param name="width">Width of the water: at least 44.</param>
    /// <param name="ice">Height of the track above the sea, before and after it.</param>
    /// <param name="coins">Path of the row of coins that shows the first hop.</param>
    /// <param name="swimmers">Who is in the water, and how far out.</param>
    public static Slope Sea(this Slope slope, float width, float ice, string coins, params (float Out, string Creature)[] swimmers) => slope
        .To(Beach, Edge - ice, -0.04f).Lip(4, -0.1f, 0, -0.6f).To(4, 0.1f - Edge, -1).AtNode(shore => Open(shore, width, coins, swimmers))
        .To(12, -Bed, 0).To(width - 36, 0, 0).To(24, Bed, 0.4f).To(12, ice, 0);

    static void Open(SceneObject shore, float width, string coins, (float Out, string Creature)[] swimmers)
    {
        AddCold(shore, width, Cold, Bed, Shallows);

        // The region keeps other rows of coins away, so that the next one begins only where riders can see it from the ice.
        shore.Node("coins", new(5, 1.2f, 0)).With<CollectableChainSpawner>(row => (row.prefab, row.spawnChance) = (AssetStore.Load<CollectableChain>(coins), 1))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (new(width / 2, 0), new(width + 40, 60)));
        foreach (var (way, creature) in swimmers) shore.Node("swimmer", new(way, 0, 0)).With<RandomSpawner>(one =>
        {
            one.items = [new() { spawnParams = Rules.Creature(creature, 0, 0) }];
            one.spawnFlags = SpawnManager.SpawnFlags.IgnoreAll;
        });
    }

    /// <summary>Makes the water cold across its whole width: a rider who has sunk only gets off the seabed as a block of ice.</summary>
    /// <param name="shallows">How far from either shore skis still touch the ground. Only what lies between these strips counts as a jump.</param>
    static void AddCold(SceneObject shore, float width, float from, float to, float shallows)
    {
        shore.Node("water", new(width / 2, -(from + to) / 2, 0))
            .With<Water>(water => (water.width, water.height, water.wading) = (width, to - from, -from));
        shore.With<Hurdle>(jump =>
        {
            jump.category = Kind;
            (jump.line1Start, jump.line1End) = (new(shallows, -1), new(shallows, 40));
            (jump.line2Start, jump.line2End) = (new(width - shallows, -1), new(width - shallows, 40));
        });
    }

    /// <summary>The slap of a body on water, and the drops that follow it.</summary>
    [Asset("Sounds/splash")]
    static Sound Splashing() => Track.CookThree("splash", 1.1f, -13, t =>
    {
        t.Noise(0, 0.3f, 900, 260, 0.9f, 0.3f, 0.002f, 7).Noise(0.04f, 0.8f, 3600, 1400, 0.4f, 0.2f, 0.05f, 5)
            .Tone(0.02f, 0.28f, 190, 70, 0.5f, Wave.Sine, 0.004f, 6);
        for (var i = 0; i < 9; i++)
        {
            var pitch = 700 + 900 * FacetMesh.Hash(i, 5);
            t.Tone(0.3f + 0.7f * FacetMesh.Hash(i, 4), 0.05f, pitch, pitch * 1.5f, 0.12f, Wave.Sine, 0.004f, 5, FacetMesh.Hash(i, 6) - 0.5f);
        }
    });
}
