/*
 * Builds the armadillo twice, once asleep with an animator and once curled up as a ball without
 * one, and cooks its two sounds. Both figures call AddHead for the same head and differ in how
 * they place and turn its node. Asleep lines its plates up along x, while Curled bends them round
 * the z axis with the help of At. The sounds are found by name, so the names in Curled and Asleep
 * must match those given to Track.Cook.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The roller, an armadillo: plates from nose to tail. It lies along x and sleeps, or is curled up around the origin with a radius of about 1.3.
/// </summary>
static class RollerFigure
{
    static readonly Colour s_plate = Colour.Hex("#B4643A"), s_light = Colour.Hex("#E8A458"), s_rim = Colour.Hex("#FFEAB8"), s_belly = Colour.Hex("#7A4A3C"),
        s_face = Colour.Hex("#F2C48A");

    [Asset("Figures/roller")]
    static SceneObject Asleep()
    {
        var figure = Make.Template(Roller.Name);
        var all = figure.Node("all", Vector3.Zero);
        all.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(new(0, 0.55f, 0), new(1.3f, 0.6f, 0.85f), s_belly, 1, 6, 10, 0);
            for (var i = 0; i < 7; i++)
            {
                // Seven plates stand 0.4 apart from x = -1.2 to 1.2, and are highest in the
                // middle: 1.22 at x = 0, but about 1.03 at either end. The root needs x * x to
                // stay below 2.3. An eighth plate at x = 1.6 would give 2.56, and its height would
                // be NaN.
                float x = i * 0.4f - 1.2f, high = 0.72f + 0.5f * MathF.Sqrt(1 - x * x / 2.3f);
                // Each plate is narrower at the back, and the next one begins at x + 0.14, inside
                // this one's front edge at x + 0.2. That overlap and the slightly wider rim hide
                // the joint.
                m.Limb(new(x - 0.26f, 0.42f, 0), new(x + 0.2f, 0.42f, 0), high * 0.88f, high, i % 2 == 0 ? s_plate : s_light, 11);
                m.Limb(new(x + 0.2f, 0.42f, 0), new(x + 0.25f, 0.42f, 0), high * 1.02f, high * 1.02f, s_rim, 11);
            }
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                foreach (var x in (ReadOnlySpan<float>)[-0.8f, 0.9f]) m.Boulder(new(x, 0.12f, side * 0.95f), new(0.34f, 0.16f, 0.24f), s_face, 2, 4, 7, 0);
        });
        all.Node("tail", new(-1.35f, 0.35f, 0)).Mesh(m =>
        {
            // Segments are 0.3 long but only 0.26 apart, so they overlap. The last one tapers from
            // 0.09 to 0.05; a fifth would end at zero.
            for (var i = 0; i < 4; i++)
                m.Limb(new(-i * 0.26f, -i * 0.05f, 0), new(-i * 0.26f - 0.3f, -i * 0.05f - 0.05f, 0), 0.24f - i * 0.05f, 0.2f - i * 0.05f, i % 2 == 0 ? s_light
                    : s_plate, 7);
        });
        all.Node("head", new(1.35f, 0.42f, -0.1f)).Mesh(AddHead).LocalEulerAngles = new(0, 24, 0);
        all.Node("saddle", new(0, 1.6f, 0));

        // Only "body" swells with each breath, as head and tail are its siblings and not its
        // children. The second zero key at 1.7 keeps the tail still until its flick; without it,
        // the tail would drift all the way from 0 to 1.85.
        var sleep = new Clip("sleep", 2.2f, loops: true).Scale("body", (0, Vector3.One), (1.1f, new(1.02f, 1.09f, 1.04f)), (2.2f, Vector3.One))
            .Turn("head", (0, -8), (1.1f, 2), (2.2f, -8))
            .Turn("tail", (0, Vector3.Zero), (1.7f, Vector3.Zero), (1.85f, new(0, 26, 14)), (2.2f, Vector3.Zero));
        return figure.AddMountParts(Roller.Name, new AnimatorRules(Roller.Name).Parameter("speed").Parameter("rotation").State("sleep", sleep), "roller_yawn",
            "roller_grunt");
    }

    /// <summary>Its head, with the eyes shut.</summary>
    static void AddHead(FacetMesh m)
    {
        // The head is drawn around its own origin with the snout along x, so that either figure
        // can turn it by turning the node.
        m.Boulder(new(0.2f, 0.05f, 0), new(0.46f, 0.36f, 0.38f), s_face, 1, 6, 9, 0);
        m.Limb(new(0.4f, 0, 0), new(0.98f, -0.2f, 0), 0.28f, 0.13f, s_face, 8);
        m.Boulder(new(1, -0.2f, 0), new(0.13f), Colour.Hex("#C8553C"), 1, 5, 7, 0);
        m.Boulder(new(0.08f, 0.2f, 0), new(0.42f, 0.26f, 0.36f), s_plate, 2, 5, 8, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(-0.02f, 0.34f, side * 0.22f), new(-0.22f, 0.72f, side * 0.34f), 0.15f, 0.05f, s_light, 6);
            // Two short strokes meet at a lower point in the middle and make a closed lid.
            m.Limb(new(0.38f, 0.1f, side * 0.34f), new(0.5f, 0.05f, side * 0.33f), 0.04f, 0.04f, Dark, 5);
            m.Limb(new(0.5f, 0.05f, side * 0.33f), new(0.62f, 0.1f, side * 0.29f), 0.04f, 0.04f, Dark, 5);
        }
    }

    /// <summary>The roller when it is curled up. Its plates do not meet all the way round: through the gap you can see who is inside.</summary>
    [Asset("Figures/roller_curled")]
    static SceneObject Curled()
    {
        const int plates = 7, slices = 8;
        // The plates cover 290 degrees from 118 to 408, which is 48 on the next turn, so the gap
        // runs from 48 to 118. The eight slices of 22 degrees reach across from -88 to 88.
        const float from = 118, span = 290f / plates;
        var figure = Make.Template("roller_curled").Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(1.1f), s_belly, 1, 8, 12, 0);
            for (var i = 0; i < plates; i++)
                for (var k = 0; k < slices; k++)
                {
                    float start = from + i * span, end = start + span, low = -88 + k * 22, high = low + 22;
                    var colour = i % 2 == 0 ? s_plate : s_light;
                    // A plate slopes from 1.3 down to 1.18, so the next one starts with a step
                    // above its end. The last argument points outwards from the centre, the way
                    // the face should look.
                    m.Quad(At(start, low, 1.3f), At(end, low, 1.18f), At(end, high, 1.18f), At(start, high, 1.3f), colour,
                        At((start + end) / 2, (low + high) / 2, 1));
                    m.Quad(At(start, low, 1.32f), At(start + 6, low, 1.31f), At(start + 6, high, 1.31f), At(start, high, 1.32f), s_rim,
                        At(start, (low + high) / 2, 1));
                    // This closes the step at the plate's front edge. It goes down to 1.05, inside
                    // the belly's radius of 1.1, so no slit is left, and it faces backwards along
                    // the curve.
                    m.Quad(At(start, low, 1.32f), At(start, high, 1.32f), At(start, high, 1.05f), At(start, low, 1.05f), s_belly, At(start - 90, 0, 1));
                }
        });

        // Its nose lies on its own plates, just the way it likes it.
        var nose = figure.Node("nose", At(40, 0, 1.02f)).Mesh(AddHead);
        // The node sits at 40 degrees, on the last plate and just short of the gap.
        nose.LocalEulerAngles = new(0, 0, -34);
        return figure.With<ModelMesh>(mesh => mesh.category = Roller.Name).Speaks(says =>
        {
            // The yawn is loaded once, and the three lines are given the same array.
            says.select.sounds = says.mount.sounds = says.ignite.sounds = [SoundTemplates.Load("roller_yawn")];
            says.autoDismount.sounds = says.collide.sounds = [SoundTemplates.Load("roller_grunt")];
        });

        static Vector3 At(float around, float across, float reach)
        {
            // Around turns in the xy plane and across leans towards z: At(0, 0, 1) is (1, 0, 0),
            // At(90, 0, 1) is (0, 1, 0), and At(0, 90, 1) is (0, 0, 1), give or take rounding.
            var (sin, cos) = MathF.SinCos(around * MathF.PI / 180);
            var (side, flat) = MathF.SinCos(across * MathF.PI / 180);
            return new Vector3(cos * flat, sin * flat, side) * reach;
        }
    }

    /// <summary>A bassoon that has been woken up.</summary>
    [Asset("Sounds/roller_yawn")]
    static Sound Yawn() => Track.Cook("roller_yawn", 0.9f, -17.5f, t => t.Tone(0, 0.35f, 110, 196, 0.4f, Wave.Saw, 0.05f, 1, tremble: 0.03f)
        .Tone(0.33f, 0.5f, 196, 98, 0.4f, Wave.Saw, 0.02f, 2, tremble: 0.04f));

    /// <summary>
    /// The second grunt starts at 0.2, just after the first has ended at 0.18, and is pitched
    /// lower.
    /// </summary>
    [Asset("Sounds/roller_grunt")]
    static Sound Grunt() => Track.Cook("roller_grunt", 0.45f, -18, t => t.Tone(0, 0.18f, 124, 92, 0.45f, Wave.Saw, 0.01f, 3)
        .Tone(0.2f, 0.2f, 104, 74, 0.4f, Wave.Saw, 0.01f, 3));
}
