using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Pads that throw whoever slides over them: a drum of stretched hide or, where there are no beasts, a plate on a spring. Their push is added to the rider's
/// own speed, so if he jumps at the same moment, he flies much higher.
/// </summary>
static class JumpPads
{
    public const string Kind = "jump_pad";
    const float Radius = 3.4f;

    public static readonly SurfaceMaterial DrumHide = new("hide");

    [Asset("Surfaces/hide")]
    static SurfaceEffect Hide() => new()
    {
        material = DrumHide, moveParticles = AssetStore.Load<ParticleSystem>("Effects/sand_spray"),
        impactEffect = AssetStore.Load<SceneObject>("Effects/sand_puff"),
        moveSound = SoundTemplates.Load("hide_slide"), jumpSound = SoundTemplates.Load("jump_wood"), landSounds = [SoundTemplates.Load("twang")],
    };

    [Asset("Course/" + Kind)]
    static SceneObject Drum() => Pad(Kind, DrumHide, "twang", "Effects/splinters", flight: 34, m =>
    {
        // Staves, a rim of bone, and the teeth that hold the hide.
        const int sides = 18;
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
            Vector3 edge = new(cos * Radius, 0, sin * Radius);
            m.Limb(edge * 0.86f - new Vector3(0, 2.4f, 0), edge - new Vector3(0, 0.2f, 0), 0.62f, 0.62f, i % 2 == 0 ? Wood : Coat, 6);
            m.Limb(edge * 1.1f - new Vector3(0, 0.9f, 0), edge * 1.07f + new Vector3(0, 0.42f, 0), 0.2f, 0.1f, s_bone, 5);
        }
        m.Ring(new(0, -0.34f, 0), Radius * 1.06f, Radius * 1.08f, 0.34f, s_oldBone, sides);
    }, m =>
    {
        m.Limb(new(0, -0.2f, 0), Vector3.Zero, Radius, Radius, s_skin, 18);

        // A sun, painted by somebody with eight fingers.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var (left, right) = (new Vector3(-sin, 0, cos) * 0.42f, new Vector3(sin, 0, -cos) * 0.42f);
            Vector3 way = new(cos, 0, sin), above = new(0, 0.03f, 0);
            m.Triangle(way * 1.55f + left + above, way * 1.55f + right + above, way * 2.75f + above, Coat, Vector3.UnitY);
        }
        m.Limb(Vector3.Zero, new(0, 0.04f, 0), 1.2f, 1.2f, Coat, 12);
        m.Limb(Vector3.Zero, new(0, 0.07f, 0), 0.7f, 0.7f, Sun, 10);
    })
    .Child("tusks", new(0, 0, 3.4f), tusks => tusks.Mesh(m =>
    {
        // Two tusks beside the drum come into sight before it does.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            Vector3 last = new(side * (Radius + 0.6f), -1, 0);
            for (var i = 1; i <= 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 0.34f);
                Vector3 next = new(side * (Radius + 0.6f + 1.5f * sin), -1 + i * 1.15f, -0.5f + cos * 0.5f);
                m.Limb(last, next, 0.5f - i * 0.07f + 0.07f, 0.5f - i * 0.07f, i % 2 == 0 ? s_bone : s_oldBone, 7);
                last = next;
            }
        }
    }));

    [Asset("Course/spring_plate")]
    static SceneObject Spring() => Pad("spring_plate", Surfaces.Metal, "boing", "Effects/metal_burst", flight: 130, m =>
    {
        const int steps = 30;
        for (var i = 0; i < steps; i++) m.Limb(Coil(i), Coil(i + 1), 0.24f, 0.24f, i % 2 == 0 ? s_steel : s_darkSteel, 6);

        static Vector3 Coil(int i)
        {
            var (sin, cos) = MathF.SinCos(i * 0.8f);
            return new(cos * Radius * 0.62f, -2.8f + i * 2.5f / steps, sin * Radius * 0.62f);
        }
    }, m =>
    {
        m.Limb(new(0, -0.3f, 0), Vector3.Zero, Radius * 1.06f, Radius, s_darkSteel, 8);
        m.Limb(Vector3.Zero, new(0, 0.04f, 0), Radius * 0.9f, Radius * 0.9f, s_steel, 8);

        // Two arrows that say: up!
        foreach (var back in (ReadOnlySpan<float>)[-1.5f, 0])
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Quad(new(side * 1.7f, 0.08f, back - 0.2f), new(side * 1.7f, 0.08f, back + 0.6f), new(0, 0.08f, back + 1.7f), new(0, 0.08f, back + 0.9f), Sun,
                    Vector3.UnitY);
    });

    static readonly Colour s_bone = Colour.Hex("#FFEFC9"), s_oldBone = Colour.Hex("#E9C48C"), s_skin = Colour.Hex("#F0C890"), s_steel = Colour.Hex("#C4CCE0"),
        s_darkSteel = Colour.Hex("#70749A");

    /// <param name="flight">Distance from the pad at which a clear stretch begins, where riders whom it has thrown can come down.</param>
    /// <param name="frame">Draws the part that carries the skin.</param>
    /// <param name="skin">Draws the skin, which dents. The origin of both parts is the middle of the pad's surface.</param>
    static SceneObject Pad(string name, SurfaceMaterial surface, string sound, string remains, float flight, Action<FacetMesh> frame, Action<FacetMesh> skin)
    {
        // The surface is nearly level with the ground, as a step at the edge would throw everybody over the pad.
        const float line = 0.04f;
        var pad = Make.Template(name, Layers.Platform_Player).Edge(surface, (-Radius - 3, -0.2f), (-Radius, line), (Radius, line), (Radius + 3, -0.2f))
            .SweptAway(remains)
            .Child("landing", new(flight, 0, 0), landing => landing.With<SpawnBlocker>(free => free.distance = 0.6f * flight));

        // Seen from the side, a level pad would be a line. So it leans towards the viewer, and the rider slides along its near edge.
        var lean = pad.Node("frame", new(0, 1.9f, 3.2f)).Mesh(frame);
        lean.LocalEulerAngles = new(-34, 0, 0);
        var dent = lean.Node("skin", Vector3.Zero).Mesh(skin);
        dent.With<ClipPlayer>(player => player.clips = [new Clip("dent", 0.7f).Ease(EaseKind.SineOut)
            .Move("", (0, new(0, -0.9f, 0)), (0.08f, new(0, 0.8f, 0)), (0.2f, new(0, -0.45f, 0)), (0.34f, new(0, 0.25f, 0)), (0.5f, new(0, -0.1f, 0)),
                (0.7f, Vector3.Zero))]);

        // The trigger is hardly above the surface, so that a rider who lands on the pad has lost his falling speed before he is thrown.
        Vector2[] touched = [new(-Radius + 0.4f, line + 0.1f), new(Radius - 0.2f, line + 0.1f)];
        pad.Child("touch", Vector3.Zero, touch =>
        {
            touch.Layer = Layers.Trigger_Actor;
            touch.With<EdgeCollider>(edge => (edge.isTrigger, edge.points) = (true, touched)).With<JumpPad>(jump => jump.pushVelocity = new(0, 27))
                .With<Startled>(d => d.figure = dent.Get<ClipPlayer>()).Sounds(sound, isPlaced: true, playsAtOnce: false);
        });

        // Animals are thrown too, but only the rider is paid for it.
        return pad.Child("bounce", Vector3.Zero, bounce =>
        {
            bounce.Layer = Layers.Trigger_Player;
            bounce.With<EdgeCollider>(edge => (edge.isTrigger, edge.points) = (true, touched)).With<EffectTrigger>(effect => effect.effectCategory = Kind);
        });
    }

    [Asset("Stunts/" + Kind)]
    static Stunt_TriggerEffect.TriggerDescriptor Bounced() => new() { category = Kind, description = "STUNT_JUMP_PAD", score = 20 };

    [Asset("Texts/" + Kind)]
    static TextTable Words() => new("""
        STUNT_JUMP_PAD | Drum roll! | Trommelwirbel! | Roulement de tambour ! | Rullo di tamburi! | ¡Redoble! | 鼓点起飞！
        """);

    /// <summary>A drum that is beaten with two skis.</summary>
    [Asset("Sounds/twang")]
    static Sound Twang() => Track.Cook("twang", 0.8f, -16, t =>
        t.Tone(0, 0.7f, 105, 74, 0.8f, fall: 5).Tone(0, 0.5f, 240, 150, 0.4f, Wave.Triangle, 0.002f, 6, tremble: 0.12f)
            .Noise(0, 0.06f, 1500, 700, 0.5f, 0.3f, 0.001f, 7).Tone(0.03f, 0.5f, 160, 420, 0.2f, Wave.Pluck, 0.02f, 4));

    [Asset("Sounds/boing")]
    static Sound Boing() => Track.Cook("boing", 0.9f, -17, t =>
        t.Tone(0, 0.8f, 130, 330, 0.5f, Wave.Saw, 0.004f, 4, tremble: 0.16f).Tone(0, 0.5f, 520, 760, 0.2f, Wave.Bell, 0.002f, 5)
            .Tone(0, 0.12f, 190, 80, 0.5f, fall: 6));

    [Asset("Sounds/hide_slide")]
    static Sound HideSlide() => Track.Cook("hide_slide", 1.6f, -24, t => t.Noise(0, 2, 640, 640, 0.2f, 0.5f, 0, 0, 0.4f)
        .Noise(0, 2, 2100, 2100, 0.06f, 0.3f, 0, 0, 0.5f), seam: 0.3f);
}
