/*
 * Builds the eagle as a tree of nodes, with its meshes, animation and voice. Below "all", the node
 * "roll" carries the body, and from it hang neck, tail, legs and wings; the head hangs from the
 * neck and each wing tip from its wing, so every joint takes along what lies beyond it. The saddle
 * is the exception and belongs to "all". MakeRules moves these nodes by name, with Fold for the
 * poses in which the wings are drawn in, and Figure hands its rules to AddMountParts together with
 * the names of the two sounds.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The eagle: brown feathers, a white head and a white tail, and the saddle of somebody who fell off. It looks along x, and banks towards the viewer to show
/// its wings. Its origin is on the ground below it.
/// </summary>
static class EagleFigure
{
    static readonly Colour s_plume = Colour.Hex("#4A2A28"), s_light = Colour.Hex("#8A5230"), s_head = Colour.Hex("#FFF0D8"), s_beak = Colour.Hex("#FFC23C");

    [Asset("Figures/eagle")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Eagle.Name);
        // The height at which the body floats above the ground. The legs are made to fit: 1.2 -
        // 0.3 - 0.86 leaves the tips of the toes 0.04 above it.
        var all = figure.Node("all", new(0, 1.2f, 0));
        var body = all.Node("roll", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(-1, 0, 0), new(0.8f, 0.1f, 0), 0.36f, 0.54f, s_plume, 8);
            m.Boulder(new(0.8f, 0.12f, 0), new(0.54f, 0.54f, 0.52f), s_plume, 2, 6, 8, 0.05f);
            AddSaddle(m);
        });
        // The chain continues from the neck, so "head" is a child of "neck", and its position is
        // measured from the neck's joint.
        body.Node("neck", new(0.9f, 0.22f, 0)).Mesh(m => m.Limb(Vector3.Zero, new(0.5f, 0.38f, 0), 0.42f, 0.34f, s_head, 8)).Node("head", new(0.58f, 0.5f, 0))
            .Mesh(AddHead);
        body.Node("tail", new(-0.9f, 0.02f, 0)).Mesh(m =>
        {
            for (var i = -2; i <= 2; i++)
            {
                // The feathers fan out from roots 0.12 apart to ends 0.36 apart, and the middle
                // one is the longest. Neighbours overlap at the root, so each is 0.02 higher there
                // the nearer it is to the middle; at equal heights their faces would coincide and
                // flicker.
                Vector3 root = new(0, 0.02f * (2 - Math.Abs(i)), i * 0.12f), end = new(-1.35f + Math.Abs(i) * 0.14f, 0.04f, i * 0.36f), wide = new(0, 0, 0.17f);
                Feather(m, root - wide * 0.6f, root + wide * 0.6f, end + wide, end - wide, s_head);
            }
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            AddWing(body, side);
            body.Node(side < 0 ? "leg_l" : "leg_r", new(-0.35f, -0.3f, side * 0.26f)).Mesh(m =>
            {
                m.Limb(new(0, 0.1f, 0), new(0.02f, -0.42f, 0), 0.28f, 0.16f, s_plume, 6);
                m.Limb(new(0.02f, -0.4f, 0), new(0, -0.78f, 0), 0.1f, 0.08f, s_beak, 5);
                for (var toe = -1; toe <= 1; toe++) m.Limb(new(0, -0.76f, 0), new(0.34f, -0.86f, toe * 0.18f), 0.09f, 0.02f, s_beak, 4);
            });
        }
        // Hangs from "all" and not from "roll", so it rises and falls with the bird but doesn't
        // tip over when the body banks or turns about itself in the trick.
        all.Node("saddle", new(-0.2f, 0.84f, 0));
        figure.AddMountParts(Eagle.Name, MakeRules(), "eagle_cry", "eagle_scold");
        return figure;
    }

    /// <summary>A saddle, on a cloth so red that it can be seen from afar.</summary>
    static void AddSaddle(FacetMesh m)
    {
        // The cloth is a tube around the body, and has to stay thicker than the body, which is at
        // most 0.54 here, or feathers would poke through. The two hems are thicker still.
        m.Limb(new(-0.72f, 0.08f, 0), new(0.4f, 0.16f, 0), 0.6f, 0.68f, Coat, 9);
        foreach (var x in (ReadOnlySpan<float>)[-0.76f, 0.34f]) m.Limb(new(x, 0.1f, 0), new(x + 0.12f, 0.11f, 0), 0.7f, 0.72f, Sun, 9);
        m.Limb(new(-0.5f, 0.72f, 0), new(0.16f, 0.76f, 0), 0.26f, 0.24f, WoodDark, 7);
        m.Limb(new(0.2f, 0.7f, 0), new(0.26f, 1.08f, 0), 0.1f, 0.14f, Sun, 6);
    }

    /// <summary>
    /// Drawn around the joint of the head, looking along x. The second limb of the beak bends down
    /// into a hook, and each dark pupil sits further out than the yellow of its eye so that it
    /// isn't buried in it.
    /// </summary>
    static void AddHead(FacetMesh m)
    {
        m.Boulder(new(0.05f, 0.06f, 0), new(0.52f, 0.47f, 0.46f), s_head, 1, 6, 9, 0.02f);
        m.Limb(new(0.4f, 0.04f, 0), new(0.9f, -0.02f, 0), 0.26f, 0.18f, s_beak, 7);
        m.Limb(new(0.88f, 0, 0), new(1.02f, -0.4f, 0), 0.18f, 0.01f, s_beak, 6);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(0.34f, 0.14f, side * 0.34f), new(0.12f, 0.12f, 0.09f), s_beak, 1, 5, 7, 0);
            m.Boulder(new(0.39f, 0.14f, side * 0.4f), new(0.06f, 0.07f, 0.05f), Dark, 1, 4, 6, 0);

            // A brow on each side, as it frowns at everything.
            m.Box(new(0.36f, 0.29f, side * 0.34f), new(0.42f, 0.09f, 0.2f), s_plume, -0.35f);
        }
    }

    /// <summary>Adds a wing: an arm, and a hand of six feathers.</summary>
    static void AddWing(SceneObject body, int side)
    {
        // The corners of the wing, in the coordinates of the body. Multiplying z by side, -1 or 1,
        // mirrors one wing into the other.
        Vector3 root = new(0.65f, 0.2f, side * 0.35f), back = new(-0.8f, 0.08f, side * 0.3f), wrist = new(0.95f, 0.32f, side * 1.75f),
            middle = new(-0.85f, 0.2f, side * 1.7f);
        var end = side < 0 ? "_l" : "_r";
        var wing = body.Node("wing" + end, root).Mesh(m =>
        {
            // The node sits at the shoulder while the corners are given from the body's joint, so
            // the drawing is shifted back by the same amount. The wing then lies in place and
            // turns about the shoulder.
            m.Origin = -root;
            Feather(m, root, wrist, middle, back, s_plume);
            // Lifts the lighter patch by 0.03. Its lower face, at 0.01, then lies between the two
            // faces of the dark wing, at 0.02 and -0.02, and its upper face shows on top.
            m.Origin += new Vector3(0, 0.03f, 0);
            Feather(m, root, wrist, Vector3.Lerp(wrist, middle, 0.45f), Vector3.Lerp(root, back, 0.45f), s_light);
            m.Origin = -root;
            m.Limb(root, wrist, 0.18f, 0.14f, s_plume, 6);
        });
        // The node is measured from the shoulder, hence wrist - root, but its drawing again uses
        // the coordinates of the body, hence an origin of -wrist.
        wing.Node("tip" + end, wrist - root).Mesh(m =>
        {
            m.Origin = -wrist;
            for (var i = 0; i < 6; i++)
            {
                // Runs from 0 at the leading feather to 1 at the last, as 5 / 5f is 1. The tips
                // sweep back with it from x = 1.3 to -1.8, and in from 4.3 to 2.4 sideways.
                var share = i / 5f;
                Vector3 from = Vector3.Lerp(wrist, middle, share * 0.9f),
                    to = new(1.3f - share * 3.1f, 0.5f - share * 0.2f, side * (4.3f - share * share * 1.9f)), wide = new(0.28f, 0, side * 0.15f),
                    white = Vector3.Lerp(from, to, 0.74f);
                // Each feather is two pieces that meet at white, 74 % of the way out, where
                // s_plume gives way to s_light. Both use a width of 0.6 there, so no step shows at
                // the seam.
                Feather(m, from - wide, from + wide, white + wide * 0.6f, white - wide * 0.6f, s_plume);
                Feather(m, white - wide * 0.6f, white + wide * 0.6f, to + wide * 0.1f, to - wide * 0.1f, s_light);
            }
        });
    }

    /// <summary>
    /// Draws a flat feather from its four corners, in order around the edge, as two faces 0.04
    /// apart. Each gets its own shift as the last argument, which points away from the other face,
    /// so the feather can be seen from above and from below.
    /// </summary>
    static void Feather(FacetMesh m, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour)
    {
        foreach (var up in (ReadOnlySpan<float>)[0.02f, -0.02f])
        {
            var shift = new Vector3(0, up, 0);
            m.Quad(a + shift, b + shift, c + shift, d + shift, colour, shift);
        }
    }

    /// <summary>Draws the wings in along the body, by this many degrees.</summary>
    static Clip Fold(this Clip clip, float degrees) => clip.Turn("wing_l", 10, degrees, 0).Turn("wing_r", -10, -degrees, 0).Turn("tip_l", 0, 0.4f * degrees, 0)
        .Turn("tip_r", 0, -0.4f * degrees, 0);

    /// <summary>
    /// Makes the clips and the rules for changing between them. The names of the nodes must match
    /// those in Figure and AddWing.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // The usual tilt towards the viewer, shared by "soar" and "trick". The trick runs from -42
        // to -402, exactly one turn further, so it ends in the pose in which soaring begins.
        Vector3 bank = new(-42, 0, 0);
        var soar = new Clip("soar", 2.4f, loops: true).Turn("roll", (0, bank), (1.2f, bank with { X = -30 }), (2.4f, bank))
            .Wings((0, 6, 8), (1.2f, 12, 14), (2.4f, 6, 8)).Turn("neck", -14).Turn("head", (0, 6), (1.2f, 14), (2.4f, 6))
            .Turn("tail", (0, -4), (1.2f, 6), (2.4f, -4)).Turn("leg_l", -86).Turn("leg_r", -80);

        // Heavy strokes, and the whole body goes up and down with them.
        var climb = new Clip("climb", 0.6f, loops: true).Turn("roll", -36, 0, 0).Wings((0, 46, -20), (0.3f, -38, 26), (0.6f, 46, -20))
            .Move("all", (0, new(0, -0.3f, 0)), (0.3f, new(0, 0.35f, 0)), (0.6f, new(0, -0.3f, 0)))
            .Turn("neck", (0, 8), (0.3f, -12), (0.6f, 8)).Turn("head", (0, -4), (0.3f, 12), (0.6f, -4)).Turn("tail", (0, -16), (0.3f, 10), (0.6f, -16))
                .Turn("leg_l", -86).Turn("leg_r", -80);

        // Wings drawn in: a stone with a beak.
        var stoop = new Clip("stoop", 0.3f, loops: true).Turn("roll", (0, new(-24, 0, 0)), (0.15f, new(-20, 0, 0)), (0.3f, new(-24, 0, 0))).Turn("neck", -34)
            .Turn("head", 26).Turn("tail", (0, -3), (0.15f, 3), (0.3f, -3)).Turn("leg_l", -92).Turn("leg_r", -92)
            .Fold(44);
        // Two strides in half a second. The legs swing in opposition and are furthest apart at 0
        // and 0.25, when the body is lowest and the footsteps fall; halfway between, the body is
        // 0.24 higher.
        var run = new Clip("run", 0.5f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.125f, new(0, 0.24f, 0)), (0.25f, Vector3.Zero), (0.375f, new(0, 0.24f, 0)), (0.5f, Vector3.Zero))
            .Turn("roll", (0, new(-14, 0, 12)), (0.25f, new(4, 0, 12)), (0.5f, new(-14, 0, 12)))
            .Fold(66).Turn("neck", (0, 14), (0.125f, -4), (0.25f, 14), (0.375f, -4), (0.5f, 14)).Turn("head", -14)
                .Turn("leg_l", (0, 46), (0.25f, -46), (0.5f, 46)).Turn("leg_r", (0, -46), (0.25f, 46), (0.5f, -46)).Steps(Footsteps.Back, 0, 0.25f);
        // One quick stroke in the first 0.3 seconds, then a slow return, while the bird floats
        // about 0.9 to 1.4 above its usual height.
        var skim = new Clip("skim", 1.2f, loops: true).Turn("roll", -40, 0, 0)
            .Move("all", (0, new(0, 0.9f, 0)), (0.6f, new(0, 1.4f, 0)), (1.2f, new(0, 0.9f, 0)))
            .Wings((0, 32, -10), (0.3f, -24, 18), (0.6f, 8, 8), (1.2f, 32, -10)).Turn("neck", -14).Turn("head", 8).Turn("leg_l", -86).Turn("leg_r", -80);
        var screw = new Clip("trick", 0.7f).Ease(EaseKind.SineInOut).Turn("roll", (0, bank), (0.7f, bank with { X = -402 }))
            .Wings((0, 0, 0), (0.2f, -20, -14), (0.5f, -20, -14), (0.7f, 0, 0)).Turn("neck", -20).Turn("leg_l", -86).Turn("leg_r", -86);
        // In "fly", Eagle.Pitch blends three clips: at 0 it soars, and at 0.5 it is halfway
        // between soaring and climbing. "flail" uses the climbing clip at full strength, whatever
        // the pitch. A trick starts only from "fly" and returns there. The shiver has a layer of
        // its own because it has to run on top of any of these states.
        return new AnimatorRules(Eagle.Name).Parameter("speed").Parameter("rotation")
            .State("run", run).State("fly", Eagle.Pitch, (-1, stoop), (0, soar), (1, climb)).State("trick", screw).State("flail", climb).State("skim", skim)
            .Go(null, "flail", "flail", 0.1f).Go("flail", "fly", "!flail").Go("run", "skim", Eagle.Skimming).Go("fly", "skim", Eagle.Skimming)
                .Go("fly", "trick", "trick", 0.05f).Go("trick", "fly", "!trick", 0.1f)
            .Go("run", "fly", "!on_ground", 0.2f).Go("fly", "run", "on_ground", 0.16f)

            // The air is thin up here, and the eagle shivers.
            .AddLayer(Eagle.Unease).State("shiver", new Clip("shiver", 0.16f, loops: true)
                .Turn("all", (0, new(-16, 0, 5)), (0.08f, new(16, 0, -5)), (0.16f, new(-16, 0, 5))));
    }

    /// <summary>High and thin, and falling all the way down the canyon.</summary>
    [Asset("Sounds/eagle_cry")]
    static Sound Cry() => Track.Cook("eagle_cry", 1.3f, -19, t =>
        t.Tone(0, 0.12f, 1500, 2500, 0.2f, Wave.Triangle, 0.02f, 0).Tone(0.12f, 1.1f, 2500, 1350, 0.3f, Wave.Triangle, 0.01f, 2, tremble: 0.05f)
            .Noise(0.1f, 0.9f, 2500, 1500, 0.2f, 0.8f, 0.03f, 2));

    [Asset("Sounds/eagle_scold")]
    static Sound Scold() => Track.Cook("eagle_scold", 0.9f, -19, t =>
    {
        // Five calls, 0.16 apart, each starting 90 lower than the one before, from 2300 down to
        // 1940. The last ends at 0.64 + 0.13 = 0.77, within the 0.9 of the sound.
        for (var i = 0; i < 5; i++)
            t.Tone(i * 0.16f, 0.13f, 2300 - i * 90, 1500 - i * 60, 0.3f, Wave.Triangle, 0.006f, 2).Noise(i * 0.16f, 0.1f, 2600, 1800, 0.16f, 0.7f, 0.006f, 2);
    });
}
