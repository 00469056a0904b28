/*
 * Makes the vacuum cleaner: its model, two moods, its burst of dust and its sounds. Cleaner builds
 * a busy node and a puzzled node, and AddTrolley and AddHose fill both, so the machine looks the
 * same in either mood except for the bend of its hose. Clips move the parts by node name, which
 * means that the names given to Node and those in the clips must agree. The dust burst and the
 * sounds are assets of their own, tied in by path or name.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// The vacuum cleaner, a trap that rolls riders up in a ball of dust.
static partial class Moon
{
    static readonly Colour s_enamel = Colour.Hex("#F25A4A"), s_enamelDark = Colour.Hex("#B83A48"), s_rubber = Colour.Hex("#2E3454"),
        s_lens = Colour.Hex("#7FF0FF");

    /// <summary>
    /// Busy is the machine at work; puzzled is handed to RollsUp for the moment after the catch.
    /// The bag of dust exists under busy alone.
    /// </summary>
    [Asset(Scenery + "cleaner")]
    static SceneObject Cleaner()
    {
        var thing = Make.Template("cleaner", Layers.Hazard);
        var busy = thing.Node("busy", Vector3.Zero);
        busy.Node("bag", new(2.5f, 3.4f, 0)).Place("Figures/ball_dust", Vector3.Zero, scale: 2.3f);
        AddTrolley(busy.Node("trolley", Vector3.Zero));
        // The three points are relative to the node, so the hose ends at (-3.6, 0.5) in the
        // cleaner's own space, low in front of the wheels.
        AddHose(busy.Node("hose", new(-0.9f, 2.5f, 0)), new(-1.6f, 1.6f, 0), new(-2.4f, -0.2f, 0), new(-2.7f, -2, 0));
        // Each track begins and ends on the same value, so the loop closes without a jerk. The
        // head is a child of the trolley: it takes part in the trolley's shaking and adds its own
        // turn.
        busy.Plays(new Clip("suck", 1.2f, loops: true).Ease(EaseKind.SineInOut).Turn("hose", (0, -9), (0.6f, 13), (1.2f, -9))
            .Turn("trolley", (0, -2), (0.15f, 2), (0.3f, -2), (0.45f, 2), (0.6f, -2), (0.75f, 2), (0.9f, -2), (1.05f, 2), (1.2f, -2))
            .Scale("bag", (0, new(0.94f)), (0.6f, new(1.08f)), (1.2f, new(0.94f))).Turn("head", (0, -14), (0.6f, 10), (1.2f, -14)));
        // Starts at the height of the hose's end, 0.5, and about 4.9 in front of it, and flies
        // towards it.
        busy.Particles("dust", new(-8.5f, 0.5f, 0), p =>
        {
            p.shape = ParticleShape.Lump;
            p.SharedMaterial = SnowEffects.Loose;
            // At 38 a second and at most 0.55 seconds of life about 21 lumps exist at once, so the
            // limit of 26 does not cut the stream. Raise the limit too if rate or lifetime grows.
            p.rate = 38; p.maxParticles = 26; p.lifetime = (0.35f, 0.55f); p.size = (0.2f, 0.6f); p.scale = (0, 1, 0.3f);
            // With speeds of 7 to 11 a lump covers roughly 2.5 to 6 before it fades, which brings
            // the stream to the mouth of the hose.
            p.spin = 200; p.direction = new Vector3(1, 0.06f, 0); p.spread = 5; p.speed = (7, 11); p.box = new Vector3(2, 0.7f, 2);
            (p.startColour, p.endColour) = (Colour.Hex("#ECEEF8"), Colour.Hex("#8E96B8"));
        });

        // The vacuum cleaner after it has rolled up a rider: puzzled. Was that allowed?
        var puzzled = thing.Node("puzzled", Vector3.Zero).Sounds("cleaner_cough");
        AddTrolley(puzzled.Node("trolley", Vector3.Zero));
        // Same start, but the end is bent up to y = 4.8, about the top of the head, as if the
        // machine looked into its own hose.
        AddHose(puzzled.Node("hose", new(-0.9f, 2.5f, 0)), new(-2.6f, 0.4f, -0.3f), new(-3, 2.6f, -0.4f), new(-0.7f, 2.3f, -0.4f));
        // Three quick swings of the hose and one hop of the trolley fill the first 0.4 seconds;
        // after that both rest and the head alone moves, until the values meet the start again.
        puzzled.Plays(new Clip("look", 0.9f, loops: true).Ease(EaseKind.SineInOut).Turn("head", (0, 18), (0.3f, 30), (0.5f, 14), (0.9f, 18))
            .Turn("hose", (0, 0), (0.1f, 7), (0.2f, -5), (0.3f, 6), (0.4f, 0), (0.9f, 0))
            .Move("trolley", (0, Vector3.Zero), (0.1f, new(0.2f, 0.35f, 0)), (0.25f, Vector3.Zero), (0.9f, Vector3.Zero)));
        return thing.RollsUp(puzzled, "cleaner", "Effects/dust_burst").SweptAway("Effects/metal_burst");
    }

    /// <summary>
    /// Adds the body to the node it is given and hangs the head below it. Both moods need that
    /// child, since their clips turn "head".
    /// </summary>
    static void AddTrolley(SceneObject trolley)
    {
        trolley.Mesh(m =>
        {
            m.Limb(new(-0.9f, 1.9f, 0), new(1.7f, 2.1f, 0), 1.25f, 1.1f, s_enamel, 12);
            m.Boulder(new(-0.9f, 1.9f, 0), new(0.9f, 1.25f, 1.25f), s_enamel, 1, 8, 12, 0);
            // Slightly wider than the body, so the cream band lies on top of the enamel instead of
            // inside it.
            m.Limb(new(0.1f, 1.98f, 0), new(0.5f, 2, 0), 1.32f, 1.3f, Cream, 12);
            m.Limb(new(1.6f, 2.1f, 0), new(2, 2.3f, 0), 1.2f, 0.8f, s_rubber, 12);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                foreach (var x in (ReadOnlySpan<float>)[-0.9f, 1.3f])
                {
                    // A radius of 0.86 around a height of 0.7 lets the wheels reach 0.16 below the
                    // origin, so they do not hover over uneven ground.
                    m.Limb(new(x, 0.7f, side * 1.15f), new(x, 0.7f, side * 1.55f), 0.86f, 0.86f, s_rubber, 11);
                    m.Limb(new(x, 0.7f, side * 1.5f), new(x, 0.7f, side * 1.64f), 0.42f, 0.36f, Palette.Sun, 8);
                }
            m.Limb(new(-0.5f, 3, 0), new(-0.6f, 3.9f, 0), 0.16f, 0.14f, s_rubber, 6);
        });
        // Sits exactly where the neck ends, so the head turns about the top of the neck. Move both
        // together.
        trolley.Node("head", new(-0.6f, 3.9f, 0)).Mesh(m =>
        {
            m.Box(new(0, 0.4f, 0), new(1.1f, 0.9f, 1.7f), s_enamelDark);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(-0.4f, 0.44f, side * 0.42f), new(-0.85f, 0.4f, side * 0.42f), 0.4f, 0.44f, Cream, 9);
                m.Limb(new(-0.8f, 0.4f, side * 0.42f), new(-0.92f, 0.4f, side * 0.42f), 0.32f, 0.3f, s_lens, 9);
            }
            m.Limb(new(0.2f, 0.8f, 0.4f), new(0.5f, 1.7f, 0.4f), 0.05f, 0.04f, s_rubber, 4);
            m.Boulder(new(0.52f, 1.75f, 0.4f), new(0.17f), Palette.Sun, 1, 5, 7, 0);
        }).Child("heart", new(0.1f, 1.5f, 0), antenna => antenna.Mimics("box", DrawHeart));
    }

    /// <summary>A hose of red and cream rings, with a wide mouth at its end.</summary>
    static void AddHose(SceneObject hose, Vector3 pull, Vector3 pullBack, Vector3 end) => hose.Mesh(m =>
    {
        // An odd number, so the hose begins and ends with a red ring.
        const int rings = 11;
        // Neighbouring rings share a point of the curve, which leaves no gaps, and the last one
        // ends exactly on end because its t is 1.
        for (var i = 0; i < rings; i++) m.Limb(At(i / (float)rings), At((i + 1f) / rings), 0.5f, 0.5f, i % 2 == 0 ? s_enamel : Cream, 8);
        // The short way from t = 0.94 to the end stands in for the direction of the curve there,
        // so the mouth carries on the bend.
        var mouth = Vector3.Normalize(end - At(0.94f));
        m.Limb(end, end + mouth * 0.8f, 0.5f, 1.05f, s_rubber, 9);

        // A cubic Bézier curve whose first point is the node's origin; that term is zero and
        // therefore left out. pull and pullBack bend the hose without lying on it.
        Vector3 At(float t) => 3 * t * (1 - t) * (1 - t) * pull + 3 * t * t * (1 - t) * pullBack + t * t * t * end;
    });

    [Asset("Effects/dust_burst")]
    static SceneObject DustBurst() => SnowEffects.Burst("dust_burst", Colour.Hex("#ECEEF8"), Colour.Hex("#8E96B8"), 0.9f, 40, SnowEffects.Loose)
        .Sounds("slurp");

    /// <summary>The hum of somebody who likes his work.</summary>
    [Asset("Sounds/cleaner")]
    static Sound Humming() => Track.Cook("cleaner", 1.9f, -16, t =>
        t.Tone(0, 1.8f, 96, 190, 0.4f, Wave.Saw, 0.3f, 0.3f, tremble: 0.02f).Noise(0, 1.8f, 1100, 2400, 0.5f, 0.4f, 0.3f, 0.3f, 0.4f)
            .Tone(0.1f, 1.6f, 384, 762, 0.12f, Wave.Triangle, 0.3f, 0.5f));

    /// <summary>The sound of a rider who goes up the hose, skis last.</summary>
    [Asset("Sounds/slurp")]
    static Sound Slurp() => Track.Cook("slurp", 0.8f, -14.5f, t => t.Noise(0, 0.42f, 600, 3400, 0.7f, 0.6f, 0.04f, 0.6f)
        .Tone(0, 0.42f, 120, 640, 0.5f, Wave.Saw, 0.03f, 0.6f, tremble: 0.12f).Tone(0.43f, 0.2f, 420, 90, 0.8f, Wave.Triangle, 0.002f, 5));

    /// <summary>
    /// Three coughs at 0.40, 0.64 and 0.88 seconds, then two rising notes like a question.
    /// </summary>
    [Asset("Sounds/cleaner_cough")]
    static Sound Cough() => Track.Cook("cleaner_cough", 1.5f, -17, t =>
    {
        // Each cough is noise with a falling tone under it; 0.16 seconds of sound in steps of 0.24
        // leave short pauses.
        for (var i = 0; i < 3; i++)
            t.Noise(0.4f + i * 0.24f, 0.16f, 900, 500, 0.6f, 0.5f, 0.006f, 4).Tone(0.4f + i * 0.24f, 0.14f, 190, 120, 0.4f, Wave.Saw, 0.006f, 4);
        // The second note starts just as the first ends and is over at 1.46, inside the 1.5
        // seconds of the track.
        t.Note(1.14f, 0.12f, 523, 0.3f, Wave.Square).Note(1.26f, 0.2f, 784, 0.3f, Wave.Square);
    });
}
