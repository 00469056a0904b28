using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Open water in the way: <c>new Slope("floes").To(40, 0, 0).Channel(12, ice: 3).End(40, 0)</c>. Its lip throws whoever is quick across. Whoever is not falls in,
/// freezes, and slides out on the far side, where the floor rises without a step.
/// </summary>
static class Channels
{
    const float Ramp = 18, Throw = 2.2f, Depth = 3.2f;

    /// <summary>Longer water would freeze him again before he is out.</summary>
    const float LongestWater = 12;

    /// <param name="width">Of the water, in whole units.</param>
    /// <param name="ice">Height of the track above the sea, before and after it.</param>
    public static Slope Channel(this Slope slope, float width, float ice)
    {
        var drop = ice + Throw + Depth;
        return slope.Lip(Ramp, Throw, 0.3f, -drop / 2).Lip(2, -drop, -drop / 2, 0).AtNode(floor => Fill(floor, width)).To(2 * width, ice + Depth, 0);
    }

    static void Fill(SceneObject floor, float width) => floor.Node("water", new(width / 2 - 1, Depth / 2 - 0.3f, 0)).With<Water>(water => (water.width, water.height) = (MathF.Min(width, LongestWater), Depth))
        .Child("surface", new(0, Depth / 2 + 0.3f, 0), surface =>
        {
            surface.Layer = Layers.Trigger_Player;
            surface.With<EdgeCollider>(edge => (edge.isTrigger, edge.points) = (true, [new(-width / 2, 0), new(width / 2, 0)])).With<Splashes>(splash => splash.effect = AssetStore.Load<SceneObject>("Effects/splash"));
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
