/*
 * Builds a hollow pumpkin whose lid swings open on a hinge, with its three young, its effect and
 * its sounds. AddHalf() draws the jaw and the lid from the same formula, turned over by the sign
 * of up. The clips find the parts by node name, so a renamed node needs the same change in its
 * clip. Erupt starts the yawn, and RollsUp gets the young ones and the gulp effect.
 */
using System.Numerics;

namespace Vornhale.Content;

// The yawning pumpkin, which rolls riders up.
static partial class BeastMountain
{
    /// <summary>
    /// There are three slices to a rib. AddHalf() relies on that with a plain 3 in its stripes and
    /// its teeth, so these two numbers can't be changed on their own.
    /// </summary>
    const int Ribs = 9, Slices = 27;
    const float Wide = 3.3f, High = 2.7f, Inner = 0.84f;

    [Asset(Scenery + "yawner")]
    static SceneObject Yawner()
    {
        var thing = Make.Template("yawner", Layers.Hazard);
        // The lower half reaches High down from here, so lifting it by High - 0.5 leaves its
        // lowest 0.5 in the snow.
        var all = thing.Node("all", new(0, High - 0.5f, 0));
        all.Node("jaw", Vector3.Zero).Mesh(m => AddHalf(m, -1), s_glowing);
        // The lid turns about this node, near the right edge of the shell. Shell and eyes are
        // moved back by the same Wide * 0.86, which puts them over the jaw again while letting
        // them swing from the hinge. A negative turn lifts the left side.
        var hinge = all.Node("lid", new(Wide * 0.86f, 0.1f, 0));
        hinge.Node("shell", new(-Wide * 0.86f, 0, 0)).Mesh(m => AddHalf(m, 1), s_glowing);
        hinge.Node("eyes", new(-Wide * 0.86f, 0, 0)).Mesh(AddSleepyEyes, Make.Shining);
        var tongue = all.Node("tongue", new(-0.3f, 0.1f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(2.2f, 0.5f, 1.3f), Colour.Hex("#E8557C"), 2, 6, 10, 0.02f);
            m.Limb(new(-1.8f, 0.42f, 0), new(1.4f, 0.5f, 0), 0.09f, 0.09f, Colour.Hex("#B43A64"), 5);
        });
        tongue.LocalEulerAngles = new(0, 0, -6);

        // The tongue is scaled to nothing while the mouth is shut. The lid returns to 0 at 2.4, so
        // the loop has no jump.
        var sleep = new Clip("sleep", 2.4f, loops: true).Ease(EaseKind.SineInOut).Turn("lid", (0, 0), (1.2f, -5), (2.4f, 0)).Scale("tongue", (0, Vector3.Zero));
        // Doesn't loop, and ends with the lid at -58, so the mouth is still open when the clip is
        // over. The tongue reaches full size at 0.6, just after the lid has swung up.
        var yawn = new Clip("yawn", 3).Ease(EaseKind.BackOut).Turn("lid", (0, 0), (0.55f, -62), (1.9f, -70), (2.5f, -54), (3, -58))
            .Turn("jaw", (0, 0), (0.55f, 9), (3, 8))
            .Scale("tongue", (0, Vector3.Zero), (0.2f, new(0.4f)), (0.6f, Vector3.One), (3, Vector3.One))
                .Turn("tongue", (0, 0), (0.8f, 10), (1.5f, -4), (2.2f, 10), (3, 0));
        all.With<ClipPlayer>(player => player.clips = [sleep, yawn]);
        thing.With<Erupt>(wakes =>
        {
            // The pumpkin yawns late enough to be seen.
            (wakes.eruptAnimation, wakes.eruptAnimationClip, wakes.eruptLookaheadTime) = (all.Get<ClipPlayer>(), yawn, -0.25f);
            wakes.soundOnErupt = SoundTemplates.Load("yawner");
        });

        // The little pumpkins that stay behind. They have seen it all, and giggle.
        var young = thing.Node("young", Vector3.Zero).Sounds("giggle");
        var giggle = new Clip("giggle", 0.4f, loops: true);
        for (var i = 0; i < 3; i++)
        {
            // The name ties the node to its tracks in the giggle clip. Sizes run 0.95, 0.81, 0.67.
            var (name, size) = ("young_" + i, 0.95f - 0.14f * i);
            var one = young.Node(name, new(i * 2.6f - 2.6f, 0, i % 2 * 1.4f));
            one.Node("shell", Vector3.Zero).Mesh(m => DrawPumpkin(m, Vector3.Zero, size), s_glowing);
            one.Node("grin", Vector3.Zero).Mesh(m => DrawGrin(m, Vector3.Zero, size), Make.Shining);
            var late = i * 0.06f;
            giggle.Move(name, (0, Vector3.Zero), (0.1f + late, new(0, 0.9f, 0)), (0.2f + late, Vector3.Zero), (0.3f, new(0, 0.5f, 0)), (0.4f, Vector3.Zero))
                .Turn(name, (0, -9), (0.2f, 9), (0.4f, -9));
        }
        young.Plays(giggle);
        return thing.RollsUp(young, null, "Effects/gulp").SweptAway("Effects/pumpkin_bits");
    }

    /// <summary>Half a hollow pumpkin, with teeth around its rim.</summary>
    /// <param name="up">1 for the upper half, -1 for the lower one.</param>
    static void AddHalf(FacetMesh m, int up)
    {
        const int rings = 5;
        Colour glow = Colour.Hex("#FFC23E"), deep = Colour.Hex("#E8742A"), tooth = Colour.Hex("#FFF0B8");
        for (var i = 0; i < Slices; i++)
        {
            for (var k = 0; k < rings; k++)
            {
                Vector3 a = At(i, k, 1), b = At(i + 1, k, 1), c = At(i + 1, k + 1, 1), d = At(i, k + 1, 1);
                // The sum of two opposite corners points away from the middle of the pumpkin,
                // which tells the quad where its outside is. The inner wall takes the negative, so
                // it faces the hollow.
                m.Quad(a, b, c, d, i / 3 % 2 == 0 ? s_orange : s_orangeShade, a + c);
                m.Quad(At(i, k, Inner), At(i + 1, k, Inner), At(i + 1, k + 1, Inner), At(i, k + 1, Inner), Colour.Lerp(glow, deep, k / (float)rings), -(a + c));
            }
            m.Quad(At(i, 0, 1), At(i + 1, 0, 1), At(i + 1, 0, Inner), At(i, 0, Inner), glow, new(0, -up, 0));

            // No teeth at the hinge.
            var rim = At(i, 0, (1 + Inner) / 2);
            // Upper teeth stand at every third slice and lower ones a slice further on, so they
            // pass each other when the mouth shuts. The limit on X drops three from each half near
            // the hinge, which leaves six.
            if (i % 3 == (up > 0 ? 0 : 1) && rim.X < Wide * 0.5f) m.Cone(rim, 0.42f, -up * 0.95f, tooth, 4);
        }
        if (up > 0)
            m.Curve(new(0, High * 0.92f, 0), new(0, High + 0.6f, 0), new(0.5f, High + 1, 0), new(1.1f, High + 0.9f, 0), 0.42f, 0.26f, Colour.Hex("#5E8A4A"), 5);

        // Ring 0 is the rim and the last ring is the pole, where the width shrinks to nothing. A
        // share of 1 gives the outer wall, Inner the inner one. The ribs narrow the shell to 0.94
        // at every third slice: At(0, 0, 1) has an X of 0.94 * 3.3 = 3.102. Slice 27 falls on
        // slice 0 again and closes the circle.
        Vector3 At(int around, int ring, float share)
        {
            var (sin, cos) = MathF.SinCos(around * MathF.Tau / Slices);
            var (high, wide) = MathF.SinCos(ring * MathF.PI / 2 / rings);
            wide *= share * (0.94f + 0.06f * MathF.Abs(MathF.Sin(around * MathF.PI * Ribs / Slices)));
            return new(cos * wide * Wide, up * high * High * share, sin * wide * Wide * 0.8f);
        }
    }

    /// <summary>Two eyes that are nearly shut, on the side that faces the viewer.</summary>
    static void AddSleepyEyes(FacetMesh m)
    {
        // The shell bulges most near its middle, so the right eye, which is closer to it, is set
        // further out.
        foreach (var x in (ReadOnlySpan<float>)[-1.7f, 0.1f])
            m.Prism([new(x - 0.55f, 1.25f), new(x + 0.55f, 1.1f), new(x + 0.3f, 0.8f), new(x - 0.3f, 0.85f)], 0.2f, Palette.Flame, x < 0 ? -2.12f : -2.42f);
    }

    [Asset("Effects/gulp")]
    static SceneObject Gulp() => SnowEffects.Burst("gulp", s_orange, Colour.Hex("#FFD25A"), 0.7f, 34, SnowEffects.Loose).Sounds("gulp");

    /// <summary>A yawn, from the cellar to the attic and back.</summary>
    [Asset("Sounds/yawner")]
    static Sound Yawning() => Track.Cook("yawner", 1.9f, -16, t =>
        t.Tone(0, 0.75f, 74, 176, 0.5f, Wave.Saw, 0.2f, 0.4f, tremble: 0.03f).Tone(0.7f, 1.1f, 176, 62, 0.5f, Wave.Saw, 0.03f, 1, tremble: 0.05f)
            .Noise(0.05f, 1.6f, 420, 900, 0.35f, 0.5f, 0.3f, 1).Tone(0.1f, 1.5f, 222, 330, 0.12f, Wave.Triangle, 0.2f, 1));

    [Asset("Sounds/gulp")]
    static Sound Gulping() => Track.Cook("gulp", 0.8f, -14.5f, t => t.Tone(0, 0.1f, 300, 150, 0.7f, Wave.Triangle, 0.002f, 4)
        .Tone(0.12f, 0.26f, 84, 290, 0.8f, Wave.Sine, 0.02f, 1.5f).Tone(0.42f, 0.3f, 96, 60, 0.6f, Wave.Saw, 0.02f, 3, tremble: 0.2f));

    [Asset("Sounds/giggle")]
    static Sound Giggling() => Track.Cook("giggle", 1.7f, -16.5f, t =>
    {
        // Fifteen short notes, the last ending at 0.3 + 14 * 0.085 + 0.07 = 1.56, inside the 1.7
        // of the clip. The remainders make the pitches jump about, while i * 9 pulls the starts
        // slowly down: note 2 begins at 720 + 42 - 18 = 744.
        for (var i = 0; i < 15; i++)
            t.Tone(0.3f + i * 0.085f, 0.07f, 720 + i * 211 % 380 - i * 9, 640 + i * 157 % 300, 0.35f, Wave.Triangle, 0.006f, 2, pan: i % 3 * 0.5f - 0.5f);
    });
}
