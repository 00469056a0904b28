using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Open water in the way: <c>new Slope("floes").To(40, 0, 0).Channel(12, ice: 3).End(40, 0)</c>. Its lip throws whoever is quick across. Whoever is not slides
/// down into it, freezes, and comes out on the far side: nothing floats, so the floor is a trough without a step.
/// </summary>
static class Channels
{
    /// <summary>By which goals know that somebody got across.</summary>
    public const string Kind = "channel";

    const float Ramp = 18, Throw = 3;

    /// <summary>From the lip to the water, as somebody slow would fall, and on to the deepest point.</summary>
    const float Fall = 6, Turn = 4;

    /// <summary>Longer water would freeze him again before he is out.</summary>
    const float LongestWater = 12;

    /// <summary>Height of somebody's middle above the water at which it is cold enough.</summary>
    const float Wading = 0.6f;

    /// <summary>In a wide one somebody can dive.</summary>
    static float Depth(float width) => width < 16 ? 2.2f : 3.8f;

    /// <param name="width">Of the water: an even number from 10 to 18.</param>
    /// <param name="ice">Height of the track above the sea, before and after it.</param>
    /// <param name="stone">What floats in its middle, if anything: a lump of ice, or somebody's back.</param>
    public static Slope Channel(this Slope slope, float width, float ice, string? stone = null) => slope
        .Lip(Ramp, Throw, 0.32f + 0.02f * width, -0.4f).To(Fall, -ice - Throw, -1.5f).AtNode(shore => Fill(shore, width, stone))
        .To(Turn, -Depth(width), 0).To(width - Turn, Depth(width), 0.34f).To(14, ice, 0);

    /// <summary>Open sea: the ice slopes down to it, and whoever is quick skips across. Whoever sinks freezes, and drifts ashore.</summary>
    /// <param name="width">Of the water: from 44 on.</param>
    /// <param name="ice">Height of the track above the sea, before and after it.</param>
    /// <param name="coins">Path of the row that shows the first hop.</param>
    public static Slope Sea(this Slope slope, float width, float ice, string coins) => slope
        .To(Beach, 1.3f - ice, -0.04f).Lip(4, -0.1f, 0, -0.6f).To(4, -1.2f, -1).AtNode(shore => Open(shore, width, coins))
        .To(12, -Bed, 0).To(width - 36, 0, 0).To(24, Bed, 0.4f).To(12, ice, 0);

    const float Beach = 26, Bed = 8;

    /// <summary>So deep it is cold. Higher up it would catch whoever skips over it.</summary>
    const float Cold = 1.5f;

    static void Open(SceneObject shore, float width, string coins)
    {
        shore.Node("water", new(width / 2, -(Cold + Bed) / 2 - 0.5f, 0)).With<Water>(water => (water.width, water.height, water.wading) = (width, Bed - Cold + 1, -Cold));
        shore.Node("coins", new(FirstCoin.X, FirstCoin.Y, 0)).With<CollectableChainSpawner>(row => (row.prefab, row.spawnChance) = (AssetStore.Load<CollectableChain>(coins), 1))
            .With<CollectableClearRegion>(region => (region.offset, region.size) = (new(width / 2, 0), new(width + 40, 60)));
        AddHurdle(shore, width);
    }

    static readonly Vector2 FirstCoin = new(5, 1.2f);

    static void Fill(SceneObject shore, float width, string? stone)
    {
        var depth = Depth(width);
        shore.Node("water", new(width / 2, (Wading - depth) / 2, 0)).With<Water>(water => (water.width, water.height, water.wading) = (MathF.Min(width, LongestWater), depth + Wading, Wading));
        var surface = shore.Node("surface", Vector3.Zero);
        surface.Layer = Layers.Trigger_Player;
        surface.With<EdgeCollider>(edge => (edge.isTrigger, edge.points) = (true, [new(0, -0.3f), new(width, -0.3f)])).With<Splashes>(splash => splash.effect = AssetStore.Load<SceneObject>("Effects/splash"));
        AddHurdle(shore, width);
        if (stone is not null) shore.Node("stone", new(width / 2, 0, 0)).With<RandomPrefab>(only => only.prefabs = [AssetStore.Load<SceneObject>(stone)!]);
    }

    static void AddHurdle(SceneObject shore, float width) => shore.With<Hurdle>(jump =>
    {
        jump.category = Kind;
        (jump.line1Start, jump.line1End) = (new(0, -1), new(0, 40));
        (jump.line2Start, jump.line2End) = (new(width, -1), new(width, 40));
    });

    [Asset("Effects/splash")]
    static SceneObject Splash() => Make.Template("splash").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        (p.rate, p.burst, p.maxParticles, p.duration, p.minLifetime, p.maxLifetime) = (0, 46, 46, 0.1f, 0.5f, 1.2f);
        (p.minSize, p.maxSize, p.startScale, p.middleScale, p.endScale) = (0.25f, 1.1f, 1, 0.8f, 0);
        (p.direction, p.spread, p.minSpeed, p.maxSpeed, p.gravity) = (new Vector3(0.25f, 1, 0), 34, 8, 25, 46);
        (p.startColour, p.endColour, p.box) = (Colour.Hex("#F2FFFB"), Colour.Hex("#5FD8CC"), new Vector3(2.4f, 0.1f, 3));
    }).Sounds("splash");

    /// <summary>The slap of a body on water, and the drops that follow it.</summary>
    [Asset("Sounds/splash")]
    static Sound Splashing() => Track.CookThree("splash", 1.1f, -13, t =>
    {
        t.Noise(0, 0.3f, 900, 260, 0.9f, 0.3f, 0.002f, 7).Noise(0.04f, 0.8f, 3600, 1400, 0.4f, 0.2f, 0.05f, 5).Tone(0.02f, 0.28f, 190, 70, 0.5f, Wave.Sine, 0.004f, 6);
        for (var i = 0; i < 9; i++)
        {
            var pitch = 700 + 900 * FacetMesh.Hash(i, 5);
            t.Tone(0.3f + 0.7f * FacetMesh.Hash(i, 4), 0.05f, pitch, pitch * 1.5f, 0.12f, Wave.Sine, 0.004f, 5, FacetMesh.Hash(i, 6) - 0.5f);
        }
    });
}

/// <summary>Water flies up where somebody breaks through the surface.</summary>
sealed class Splashes : Component
{
    public SceneObject? effect;

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (effect is not null) Pool.Spawn(effect, Object.Position with { X = other.Object.Position.X }, Quaternion.Identity);
    }
}
