using System.Numerics;

namespace Vornhale.Content;

/// <summary>The arm of snow with which the avalanche reaches for a rider whom it has nearly caught. It snatches, and gets a handful of air.</summary>
static class Tendril
{
    public const string Name = "tendril";

    /// <summary>The avalanche reaches for the rider while he is between these distances: too far for its arm to get him, but near enough to try.</summary>
    const float Near = 12, Far = 32;

    const float Life = 1.5f;

    static readonly Colour s_palm = Colour.Hex("#8F9BF0"), s_finger = Colour.Hex("#C4D4FF"), s_knuckle = Colour.Hex("#6E7CE0");

    public static T ReachesOut<T>(this T hunter) where T : Threat
    {
        hunter.Object.With<Arms>(arms => arms.tendril = AssetStore.Load<SceneObject>("Effects/" + Name));
        return hunter;
    }

    sealed class Arms : Component
    {
        public SceneObject? tendril;

        float m_wait;

        protected override void OnFixedStep()
        {
            m_wait -= Time.FixedDelta;
            if (m_wait > 0 || Player.Instance is not { } rider || rider is Player_Dead || rider.Object.Position.X - Object.Position.X is < Near or > Far)
                return;
            Pool.Spawn(tendril, Object.Position, Object.Rotation);
            m_wait = Rng.Range(4f, 8f);
        }
    }

    [Asset("Effects/" + Name)]
    static SceneObject Build()
    {
        var tendril = SceneObject.NewTemplate(Name).With<FXTrail>(arm =>
        {
            (arm.maxSegments, arm.minSegmentDistance, arm.startWidth) = (100, 0.8f, 4.5f);
            (arm.startColor, arm.endColor) = (s_palm, Colour.Hex("#A9AEEA").WithAlpha(0.8f));
            arm.material = new Material("Tendril", Shading.Plain) { IsTransparent = true, IsTwoSided = true };
        }).With<AvalancheTendril>(t => (t.speed, t.drag, t.gravity, t.lifetime) = (80, 0.4f, -600, Life));

        // The hand is larger than the rider, and as dark as the shadow of the avalanche, or it would look like the snow behind his skis.
        var hand = tendril.Node("reach", new(0.4f, 3.4f, -1)).Scaled(2.1f).Node("hand", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(new(-2, -0.5f, 0), new(2.3f, 1.25f, 1.2f), s_palm, 4, 6, 9, 0.08f);
            m.Boulder(new(-0.2f, 0, 0), new(1.6f, 1.45f, 1.3f), s_palm, 2, 6, 9, 0.06f);
        }, AvalancheTemplate.Lumps);
        for (var i = 0; i < 4; i++)
            AddFinger(hand, "finger_" + i, new(0.9f, 1.05f - 0.62f * i, 0.5f - 0.3f * i), 48 - 30 * i, 1.15f - 0.1f * MathF.Abs(i - 1.3f));
        AddFinger(hand, "thumb", new(-0.2f, 1.2f, -0.8f), 104, 0.85f);

        // The hand feels its way and grabs, but gets nothing. Then it is only snow again.
        const float grab = 0.85f, shut = 0.95f;
        var snatch = new Clip("snatch", Life).Ease(EaseKind.SineInOut)
            .Scale("hand", (0, new(0.3f)), (0.3f, Vector3.One), (grab, new(1.15f)), (shut, new(0.95f)), (1.25f, Vector3.One), (Life, new(0.05f)))
            .Turn("hand", (0, 10), (0.3f, -12), (0.6f, 12), (grab - 0.1f, 24), (shut, -26), (1.25f, -10), (Life, -40));
        for (var i = 0; i < 4; i++)
            snatch.Turn("finger_" + i, (0, -30 + 20 * i), (0.25f, 14 - 9 * i), (0.45f, -8), (0.65f, 14 - 9 * i), (grab, 18 - 10 * i), (shut, -118 + 26 * i),
                (1.25f, -104 + 26 * i), (Life, -60));
        snatch.Turn("thumb", (0, 0), (grab, 20), (shut, -112), (1.25f, -100), (Life, -60));
        return tendril.Plays(snatch).Sounds("snatch").Particles("powder", new Vector3(-1, 0.8f, -1), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 70; p.maxParticles = 60; p.lifetime = (0.3f, 0.8f);
            p.size = (0.3f, 1.1f); p.scale = (0.5f, 1, 0); p.spin = 200;
            p.direction = new Vector3(0.4f, 1, 0); p.spread = 50; p.speed = (3, 9); p.gravity = 14; p.inheritVelocity = 0.7f;
            (p.startColour, p.endColour) = (AvalancheTemplate.Light, AvalancheTemplate.Shade); p.box = new Vector3(1.5f, 0.6f, 1.5f);
        });
    }

    static void AddFinger(SceneObject hand, string name, Vector3 root, float turn, float length)
    {
        var socket = hand.Node("socket", root);
        socket.LocalEulerAngles = new(0, 0, turn);
        socket.Node(name, Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < 3; i++)
                m.Boulder(new((0.35f + i * 0.72f) * length, 0, 0), new(0.62f - 0.06f * i, 0.52f - 0.05f * i, 0.52f),
                    i % 2 == 0 ? s_finger : s_knuckle, i + 3, 5, 8, 0.05f);
        }, AvalancheTemplate.Lumps);
    }

    /// <summary>The hand comes from behind, and shuts with a soft clap.</summary>
    [Asset("Sounds/snatch")]
    static Sound Snatch() => Track.Cook("snatch", 1.3f, -16, t =>
        t.Noise(0, 0.9f, 500, 2100, 0.6f, 0.5f, 0.5f, 1).Tone(0.1f, 0.75f, 70, 150, 0.4f, Wave.Triangle, 0.4f, 1)
            .Noise(0.88f, 0.12f, 1400, 500, 0.9f, 0.2f, 0.002f, 6).Tone(0.88f, 0.16f, 210, 80, 0.8f, fall: 6)
            .Noise(0.95f, 0.3f, 3000, 1600, 0.25f, 0.2f, 0.02f, 4));
}
