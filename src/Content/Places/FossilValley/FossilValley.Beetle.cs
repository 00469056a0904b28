/*
 * Builds a hazard on the slope: a beetle pushing a mud ball, with the effect and sounds that go
 * with it. Beetle makes two groups, "work" with the ball and "rage" without it, and hands the
 * second to RollsUp for when a rider is carried off. AddBeetle draws the same figure into both,
 * and the clips move its parts by node name, so names in the clips and in AddBeetle must agree.
 * The sounds are computed from tones and noise, and are found by their asset paths.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// The beetle and its ball of mud, in which riders can get rolled up.
static partial class FossilValley
{
    static readonly Colour s_shell = Colour.Hex("#2A9AA0"), s_shellDark = Colour.Hex("#1C6478"), s_shellRim = Colour.Hex("#7FE3D0"),
        s_chitin = Colour.Hex("#3A2E4E");

    /// <summary>A beetle who stands on his head and pushes a ball of mud uphill. It slips back, and he starts again.</summary>
    [Asset(Scenery + "beetle")]
    static SceneObject Beetle()
    {
        var thing = Make.Template("beetle", Layers.Hazard);
        // Ball and beetle share this parent, so that one clip can drive both and keep them in
        // step.
        var work = thing.Node("work", Vector3.Zero);
        work.Node("ball", new(-1.3f, 2.5f, 0)).Place("Figures/ball_mud", Vector3.Zero, scale: 2.55f);
        // AddBeetle puts the feet near y = 0 and the neck at 2.95. Turned by 206 degrees, which is
        // upside down plus a lean of 26, the feet are up at about 4.5, and the neck is 2.95 * 1.35
        // = 4 units further down, close to the ground.
        var upsideDown = work.Node("beetle", new(1.7f, 4.5f, 0)).Scaled(1.35f);
        upsideDown.LocalEulerAngles = new(0, 0, 206);
        AddBeetle(upsideDown);

        // Times in seconds: 1.9 of pushing, 0.4 of slipping, 0.7 to recover. The legs have a fixed
        // key at 1.5 and others follow slip by up to 0.3, so keep up above 1.5 and again above
        // slip + 0.3, or the keys run out of order.
        const float up = 1.9f, slip = 2.3f, again = 3;
        // Moves start and end at zero although the nodes rest elsewhere, so they are offsets from
        // the resting place. First and last keys match, which hides the seam of the loop. The legs
        // tread in opposite phase, then both fly out at the slip.
        work.Plays(new Clip("push", again, loops: true).Ease(EaseKind.SineInOut)
            .Move("ball", (0, Vector3.Zero), (up, new(-1.7f, 0, 0)), (slip, new(0.3f, 0, 0)), (slip + 0.25f, new(-0.1f, 0, 0)), (again, Vector3.Zero))
            .Turn("ball", (0, 0), (up, 38), (slip, -7), (again, 0))
            .Move("beetle", (0, Vector3.Zero), (up, new(-1.7f, 0, 0)), (slip, new(0.7f, -0.4f, 0)), (slip + 0.3f, new(0.2f, 0, 0)), (again, Vector3.Zero))
            .Turn("beetle", (0, 0), (up * 0.5f, -4), (up, 6), (slip, -16), (again, 0))
            .Turn("leg_l", (0, 14), (0.3f, -22), (0.6f, 14), (0.9f, -22), (1.2f, 14), (1.5f, -22), (up, 14), (slip, 60), (again, 14))
            .Turn("leg_r", (0, -22), (0.3f, 14), (0.6f, -22), (0.9f, 14), (1.2f, -22), (1.5f, 14), (up, -22), (slip, 40), (again, -22)));

        // The beetle after a rider has left with the ball. It was a good ball.
        var rage = thing.Node("rage", new(1.6f, 0, 0)).Sounds("beetle_rage");
        AddBeetle(rage.Node("beetle", Vector3.Zero).Scaled(1.5f));
        // Two hops to a loop, 1.1 and then 0.8 high. The left leg kicks in the first and the right
        // in the second, while the arms swap between 80 and 150 degrees.
        rage.Plays(new Clip("rage", 0.44f, loops: true).Ease(EaseKind.SineOut)
            .Move("beetle", (0, Vector3.Zero), (0.12f, new(0, 1.1f, 0)), (0.22f, Vector3.Zero), (0.34f, new(0, 0.8f, 0)), (0.44f, Vector3.Zero))
            .Turn("arm_l", (0, 150), (0.11f, 80), (0.22f, 150), (0.33f, 80), (0.44f, 150))
                .Turn("arm_r", (0, 80), (0.11f, 150), (0.22f, 80), (0.33f, 150), (0.44f, 80))
            .Turn("leg_l", (0, 0), (0.12f, 30), (0.22f, 0)).Turn("leg_r", (0, 0), (0.22f, 0), (0.34f, 30), (0.44f, 0))
                .Turn("head", (0, -8), (0.11f, 12), (0.22f, -8), (0.33f, 12), (0.44f, -8)));
        return thing.RollsUp(rage, "beetle", "Effects/mud_burst").SweptAway("Effects/mud_burst");
    }

    /// <summary>Adds the beetle, standing upright on two of his six legs and looking down the slope.</summary>
    static void AddBeetle(SceneObject beetle)
    {
        // The body is drawn on the node itself. Whatever a clip turns gets its own child node,
        // placed at the joint, as a node turns about its origin; limbs therefore start at zero.
        beetle.Mesh(m =>
        {
            m.Boulder(new(0.1f, 1.7f, 0), new(0.86f, 1.3f, 0.95f), s_chitin, 1, 8, 11, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // Two halves of a shell, with the seam along his back.
                m.Boulder(new(-0.32f, 1.72f, side * 0.36f), new(0.94f, 1.42f, 0.74f), side < 0 ? s_shell : s_shellDark, 2, 8, 11, 0);
                m.Boulder(new(-0.62f, 2.2f, side * 0.66f), new(0.5f, 0.62f, 0.34f), s_shellRim, 3, 6, 8, 0);
            }
            for (var i = 0; i < 3; i++)
                m.Limb(new(0.86f - i * 0.04f, 1.1f + i * 0.42f, -0.5f), new(0.86f - i * 0.04f, 1.1f + i * 0.42f, 0.5f), 0.13f, 0.13f, Amber, 5);
        });
        beetle.Node("head", new(0.2f, 2.95f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.12f, 0.3f, 0), new(0.74f, 0.56f, 0.72f), s_shellDark, 4, 7, 10, 0);
            m.Limb(new(0.5f, 0.55f, 0), new(1.1f, 1.25f, 0), 0.24f, 0.05f, s_shellRim, 6);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.6f, 0.36f, side * 0.42f), new(0.26f, 0.32f, 0.24f), Cream, 1, 6, 8, 0);
                // The pupil sits further forward and outward than the white, or it would be buried
                // in it.
                m.Boulder(new(0.78f, 0.34f, side * 0.5f), new(0.11f, 0.15f, 0.12f), Dark, 1, 5, 7, 0);
                m.Limb(new(0.5f, 0.74f, side * 0.24f), new(0.82f, 0.62f, side * 0.6f), 0.08f, 0.06f, s_chitin, 5);
                m.Limb(new(0.1f, 0.7f, side * 0.3f), new(-0.2f, 1.4f, side * 0.66f), 0.05f, 0.05f, s_chitin, 4);
                m.Boulder(new(-0.2f, 1.45f, side * 0.66f), new(0.15f), Amber, 1, 4, 6, 0);
            }
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The clips look for these endings: side -1 is "_l", and side 1 is "_r".
            var end = side < 0 ? "_l" : "_r";
            beetle.Node("arm" + end, new(0.3f, 2.35f, side * 0.85f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0.24f, -0.85f, side * 0.3f), 0.19f, 0.15f, s_chitin, 6);
                m.Limb(new(0.24f, -0.85f, side * 0.3f), new(0.75f, -1.4f, side * 0.3f), 0.15f, 0.2f, s_chitin, 6);
            });
            beetle.Node("leg" + end, new(0, 0.75f, side * 0.5f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0.36f, -0.4f, side * 0.3f), 0.22f, 0.17f, s_chitin, 6);
                m.Limb(new(0.36f, -0.4f, side * 0.3f), new(0.1f, -0.78f, side * 0.34f), 0.17f, 0.14f, s_chitin, 6);
                m.Boulder(new(0.28f, -0.74f, side * 0.34f), new(0.34f, 0.12f, 0.18f), s_chitin, 1, 4, 7, 0);
            });
            beetle.Node("middle" + end, new(0.4f, 1.6f, side * 0.9f)).Mesh(m => m.Limb(Vector3.Zero, new(0.8f, 0.1f, side * 0.2f), 0.15f, 0.11f, s_chitin, 6));
        }
    }

    [Asset("Effects/mud_burst")]
    static SceneObject MudBurst() => SnowEffects.Burst("mud_burst", Colour.Hex("#D09A62"), Colour.Hex("#6E4636"), 1.1f, 46, SnowEffects.Loose)
        .Sounds("mud_burst", isPlaced: true);

    /// <summary>The beetle as it pushes, and slips.</summary>
    [Asset("Sounds/beetle")]
    static Sound Heaving() => Track.Cook("beetle", 1.9f, -15.5f, t =>
    {
        // Two heaves, the second higher: 150 to 210, then 180 to 260 at 0.42 seconds.
        for (var i = 0; i < 2; i++) t.Tone(i * 0.42f, 0.34f, 150 + i * 30, 210 + i * 50, 0.5f, Wave.Saw, 0.06f, 1.2f, tremble: 0.09f);
        // A long slide down from 620 to 170, and a thud at 1.55 that overlaps its end. The thud is
        // over at 1.79, within the 1.9 seconds of the sound.
        t.Tone(0.9f, 0.7f, 620, 170, 0.4f, Wave.Triangle, 0.02f, 1).Tone(1.55f, 0.24f, 110, 55, 0.8f, fall: 6)
            .Noise(1.55f, 0.16f, 700, 300, 0.5f, 0.3f, 0.002f, 6);
    });

    /// <summary>The sound of a rider who lands in soft, warm mud, up to his hat.</summary>
    [Asset("Sounds/mud_burst")]
    static Sound Splat() => Track.Cook("mud_burst", 0.8f, -14.5f, t =>
        t.Tone(0, 0.3f, 240, 60, 0.8f, fall: 5).Noise(0, 0.4f, 800, 260, 0.8f, 0.3f, 0.002f, 4).Tone(0.16f, 0.22f, 90, 210, 0.5f, Wave.Sine, 0.02f, 2)
            .Tone(0.36f, 0.2f, 110, 260, 0.4f, Wave.Sine, 0.02f, 2));

    /// <summary>The beetle as it curses.</summary>
    [Asset("Sounds/beetle_rage")]
    static Sound Raging() => Track.Cook("beetle_rage", 1.6f, -16, t =>
    {
        // The remainders make the pitch jump about like speech, yet the same on each run: i = 2
        // goes from 436 to 494, i = 3 from 609 down to 331. The last of the 13 syllables ends at
        // 1.45, within the 1.6 seconds.
        for (var i = 0; i < 13; i++) t.Tone(0.1f + i * 0.105f, 0.09f, 420 + i * 173 % 330, 300 + i * 97 % 260, 0.4f, Wave.Saw, 0.004f, 2, tremble: 0.1f);
    });
}
