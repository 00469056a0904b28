using System.Numerics;

namespace Vornhale.Content;

/// <summary>Icicles that break off as the rider is about to pass below them, and come down around him.</summary>
static class Icicles
{
    /// <summary>How many kinds there are. The longer an icicle, the faster it falls.</summary>
    const int Sizes = 3;

    static readonly Colour s_clear = Colour.Hex("#E6F8FF"), s_deep = Colour.Hex("#8CC4EE");

    /// <summary>Distance from the first icicle at which an approaching rider makes all of them fall.</summary>
    const float Ahead = 9;

    /// <summary>Adds icicles, which hang in a line, and come down around a passing rider.</summary>
    /// <param name="sag">How far the line sags in its middle: below 0 under a gable, which is highest there.</param>
    /// <param name="sizes">How many of the kinds may hang there: where there is not much room, only the short ones.</param>
    public static SceneObject HungWithIcicles(this SceneObject o, Vector3 start, Vector3 end, int count, float sag = 0, int sizes = Sizes)
    {
        var hanging = o.Node("icicles", Vector3.Zero);
        var falls = new List<MultiEffectTrigger.TriggerSpawnData>();
        for (var i = 0; i < count; i++)
        {
            var share = (i + 0.5f) / count;
            var place = Vector3.Lerp(start, end, share) - new Vector3(0, sag * MathF.Sin(MathF.PI * share), 0);
            var one = hanging.Node("icicle", place).Mesh(m => Draw(m, i % sizes), Make.Painted);
            falls.Add(new() { spawnPrefab = AssetStore.Load<SceneObject>("Props/icicle_" + i % sizes), spawnTransform = one });
        }
        falls.Add(new()
        {
            spawnPrefab = AssetStore.Load<SceneObject>("Effects/icicle_glint"),
            spawnTransform = o.Node("glint", Vector3.Lerp(start, end, 0.5f) - new Vector3(0, sag + 1, 1))
        });
        var warning = o.Node("breath", new(start.X - Ahead, 0, 0));
        warning.Layer = Layers.Trigger_Player;
        warning.With<PolygonCollider>(box => (box.isTrigger, box.points) = (true, [new(-1, -6), new(1, -6), new(1, 16), new(-1, 16)]))
            .With<MultiEffectTrigger>(shock => (shock.disableOnTrigger, shock.spawnOnTrigger) = ([hanging], falls));
        return o;
    }

    [Asset("Props/icicle_0")]
    static SceneObject Short() => Falling(0);

    [Asset("Props/icicle_1")]
    static SceneObject Long() => Falling(1);

    [Asset("Props/icicle_2")]
    static SceneObject Longest() => Falling(2);

    // Riders and falling icicles pass through each other.
    static SceneObject Falling(int kind) => Make.Template("icicle_" + kind, Layers.Actor_NPC).Mesh(m => Draw(m, kind), Make.Painted)
        .Circle(0.2f, at: new(0, -Length(kind)))
        .With<Body>(body => (body.mass, body.gravityScale, body.fixedRotation) = (0.1f, 0.7f + 0.4f * kind, true))
        .With<BreakOnImpact>(ice => ice.breakEffect = AssetStore.Load<SceneObject>("Effects/icicle_bits"))
        .With<TimedDestroy>(end => end.duration = 3);

    static float Length(int kind) => 1.5f + 0.7f * kind;

    static void Draw(FacetMesh m, int kind)
    {
        var length = Length(kind);
        m.Boulder(new(0, 0.05f, 0), new(0.5f, 0.24f, 0.38f), s_clear, kind, 4, 7, 0.1f);
        m.Limb(Vector3.Zero, new(0.03f, -0.55f * length, 0), 0.4f, 0.24f, s_clear, 6);
        m.Limb(new(0.03f, -0.55f * length, 0), new(0, -length, 0), 0.24f, 0.01f, s_deep, 6);
    }

    [Asset("Effects/icicle_bits")]
    static SceneObject Bits() => SnowEffects.Burst("icicle_bits", Colour.White, s_deep, 0.75f, 16).Breaks("icicle_breaks");

    /// <summary>The sun catches the icicles once more, all at the same moment.</summary>
    [Asset("Effects/icicle_glint")]
    static SceneObject Glint() => Make.Template("icicle_glint").With<ParticleSystem>(p =>
    {
        p.rate = 0; p.burst = p.maxParticles = 16; p.duration = 0.1f; p.lifetime = (0.25f, 0.7f);
        p.size = (0.7f, 1.9f); p.scale = (0.2f, 1, 0); p.spin = 200;
        p.direction = -Vector3.UnitY; p.spread = 60; p.speed = (1, 7); p.gravity = 16; p.box = new(9, 1.6f, 0.4f);
        (p.startColour, p.endColour) = (Colour.White, Colour.Hex("#6FD8FF"));
    }).With<TimedDestroy>(end => end.duration = 1);

    [Asset("Sounds/icicle_breaks")]
    static Sound Clink() => Track.CookThree("icicle_breaks", 0.7f, -21, t =>
    {
        t.Noise(0, 0.05f, 5200, 3400, 0.4f, 0.2f, 0.001f, 6);
        for (var i = 0; i < 4; i++) t.Note(i * 0.04f, 0.5f, Scale.Pitch(20 + i * 3), 0.22f - i * 0.04f, Wave.Bell, 0.001f, 8, pan: (i % 2 * 2 - 1) * 0.3f);
    });
}
