/*
 * Builds the wolf mount: its figure, its animation rules and the two sounds it makes. Figure hangs
 * body, neck, tail and legs below the node "all", and AddHead continues the tree from the neck
 * with head, jaw and eyes. The legs come from FourLegs, which also supplies the clip for flailing.
 * MakeRules addresses the nodes by name, so the names in both places must agree, as must the sound
 * names that Figure passes on and those cooked at the end.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The wolf: lean, grey as moonlight, with eyes that shine. It looks along x; its origin is on the ground below it.</summary>
static class WolfFigure
{
    static readonly Colour s_fur = Colour.Hex("#A9B4DC"), s_dark = Colour.Hex("#7480B8"), s_pale = Colour.Hex("#F4F4FF"), s_eye = Colour.Hex("#FFD24A");

    [Asset("Figures/wolf")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Wolf.Name);
        var all = figure.Node("all", new(0, 1.5f, 0)).Mesh(m =>
        {
            m.Limb(new(-1.1f, -0.04f, 0), new(0.7f, 0.08f, 0), 0.4f, 0.55f, s_fur, 8);
            m.Boulder(new(-1.1f, -0.04f, 0), new(0.46f, 0.46f, 0.42f), s_fur, 4, 6, 8, 0.05f);
            m.Boulder(new(0.75f, 0.08f, 0), new(0.66f, 0.66f, 0.58f), s_fur, 2, 6, 8, 0.1f);
            m.Boulder(new(1.02f, -0.04f, 0), new(0.56f, 0.6f, 0.52f), s_pale, 7, 6, 8, 0.16f);
            // The coat is wrapped round the trunk and must stay thicker than it. At x = -0.6 the
            // trunk measures about 0.44 and the coat 0.54; at 0.1 it is 0.5 against 0.57.
            m.Limb(new(-0.6f, 0, 0), new(0.1f, 0.04f, 0), 0.54f, 0.57f, Coat, 8);
        });
        // Mesh hands back the neck node, so the head becomes a child of the neck and follows its
        // turns.
        AddHead(all.Node("neck", new(0.9f, 0.26f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.7f, 0.32f, 0), 0.46f, 0.34f, s_fur, 8);
            for (var i = 0; i < 5; i++)
            {
                // i % 2 - 0.5 is -0.5 or 0.5, so the tufts of the mane alternate between z = -0.15
                // and 0.15 while they climb the neck. The fourth, with i = 3, has its root at
                // (0.41, 0.53, 0.15).
                Vector3 root = new(0.05f + i * 0.12f, 0.35f + i * 0.06f, (i % 2 - 0.5f) * 0.3f);
                m.Limb(root, root + new Vector3(-0.55f, 0.34f, (i % 2 - 0.5f) * 0.1f), 0.2f, 0.01f, s_dark, 5);
            }
        }));
        all.Node("tail", new(-1.45f, 0.06f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-0.65f, 0.3f, 0), 0.16f, 0.34f, s_fur, 7);
            // The pale tip begins where the grey part ends and with the same thickness of 0.34, so
            // only the colour changes at the joint.
            m.Limb(new(-0.65f, 0.3f, 0), new(-1.45f, 0.42f, 0), 0.34f, 0.03f, s_pale, 7);
        });
        // The lengths have to suit the height of "all": with straight legs, 1.5 - 0.16 - 0.66 -
        // 0.56 leaves 0.12 for the paw. Longer legs need a higher body.
        var leg = new FourLegs.Leg(Thigh: 0.66f, Shin: 0.56f, Hip: 0.28f, Knee: 0.16f, Ankle: 0.11f);
        all.AddLegs("fore", new(0.85f, -0.16f, 0.3f), leg, s_fur, s_dark, AddPaw);
        all.AddLegs("hind", new(-1.15f, -0.16f, 0.28f), leg, s_fur, s_dark, AddPaw);
        all.Node("saddle", new(-0.3f, 0.8f, 0));
        return figure.AddMountParts(Wolf.Name, MakeRules(), "wolf_howl", "wolf_whine");
    }

    static void AddPaw(FacetMesh m) => m.Boulder(new(0.1f, -0.04f, 0), new(0.24f, 0.12f, 0.15f), s_pale, 3, 4, 7, 0);

    static void AddHead(SceneObject neck)
    {
        var head = neck.Node("head", new(0.8f, 0.4f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.1f, 0, 0), new(0.5f, 0.44f, 0.46f), s_fur, 1, 6, 8, 0.02f);
            m.Limb(new(0.3f, -0.06f, 0), new(1.02f, -0.28f, 0), 0.27f, 0.14f, s_pale, 7);
            m.Limb(new(0.35f, 0.06f, 0), new(0.98f, -0.14f, 0), 0.2f, 0.11f, s_fur, 6);
            m.Boulder(new(1.08f, -0.18f, 0), new(0.11f), Dark, 1, 5, 7, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(-0.04f, 0.28f, side * 0.24f), new(-0.25f, 0.92f, side * 0.36f), 0.19f, 0.01f, s_dark, 5);
                m.Boulder(new(-0.15f, -0.16f, side * 0.42f), new(0.3f, 0.26f, 0.16f), s_pale, 3, 4, 6, 0.2f);
            }
        });
        // The jaw has its own node, with the origin at the hinge, because the clips open it by
        // turning it.
        head.Node("jaw", new(0.3f, -0.24f, 0)).Mesh(m => m.Limb(Vector3.Zero, new(0.58f, -0.18f, 0), 0.16f, 0.07f, s_dark, 6));
        // The eyes are a mesh apart from the head because Make.Shining applies to a whole mesh,
        // and the fur must not shine.
        head.Node("eyes", Vector3.Zero).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(0.4f, 0.1f, side * 0.3f), new(0.13f, 0.1f, 0.1f), s_eye, 1, 5, 7, 0);
        }, Make.Shining);
    }

    /// <summary>
    /// In "run" the hind legs have offsets 0.5 greater than the fore legs of the same side, and
    /// right follows left by 0.1, which gives a gallop instead of a trot. The looping clips built
    /// here begin and end on equal values.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // It gathers itself up and stretches out with each stride.
        var run = new Clip("run", 0.4f, loops: true).Move("all", (0, Vector3.Zero), (0.2f, new(0, 0.24f, 0)), (0.4f, Vector3.Zero))
            .Turn("all", (0, -7), (0.2f, 7), (0.4f, -7))
            .Scale("all", (0, new(0.93f, 1.04f, 1)), (0.2f, new(1.08f, 0.96f, 1)), (0.4f, new(0.93f, 1.04f, 1))).Turn("neck", (0, -4), (0.2f, -16), (0.4f, -4))
                .Turn("head", (0, 4), (0.2f, 12), (0.4f, 4)).Turn("jaw", (0, -6), (0.2f, -16), (0.4f, -6)).Turn("tail", (0, -10), (0.2f, 10), (0.4f, -10))
            .Stride("fore_l", 0, 68, 54, 76).Stride("fore_r", 0.1f, 68, 54, 76).Stride("hind_l", 0.5f, 54, 66, 66).Stride("hind_r", 0.6f, 54, 66, 66);
        // A part with a single value keeps it through the whole clip; only body and tail sway
        // here. Hold takes the name of a pair, "fore" or "hind", where Stride takes that of one
        // leg.
        var leap = new Clip("leap", 0.6f, loops: true).Turn("all", (0, 4), (0.3f, 8), (0.6f, 4)).Scale("all", (0, new(1.1f, 0.95f, 1))).Turn("neck", -10)
            .Turn("head", 10).Turn("jaw", -14).Turn("tail", (0, 8), (0.3f, 18), (0.6f, 8)).Hold("fore", 84, -12).Hold("hind", -74, -6);

        // Nose up, as if there were nothing below it.
        var howl = new Clip("trick", 0.7f).Ease(EaseKind.BackOut).Turn("all", (0, 0), (0.15f, 42)).Turn("neck", (0, 0), (0.15f, 22))
            .Turn("head", (0, 0), (0.15f, 34), (0.5f, 42)).Turn("jaw", (0, 0), (0.12f, -34)).Turn("tail", -46).Hold("fore", 10, -40).Hold("hind", 12, -30);
        // "flail" can interrupt any state and always returns to "run"; if the wolf is still in the
        // air, "!on_ground" then takes it on to "leap". The howl starts only from "leap" and goes
        // back to it.
        return new AnimatorRules(Wolf.Name).Parameter("speed").Parameter("rotation").State("run", run).State("leap", leap).State("trick", howl)
            .State("flail", FourLegs.Flail())
            .Go(null, "flail", "flail", 0.1f).Go("flail", "run", "!flail")
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "run", "on_ground", 0.08f)
                .Go("run", "leap", "!on_ground", 0.12f);
    }

    /// <summary>
    /// The second tone starts at 0.38, before the first ends at 0.4, and on the pitch to which the
    /// first has slid. That joins them into one howl; the quieter third tone sounds below it.
    /// </summary>
    [Asset("Sounds/wolf_howl")]
    static Sound Howl() => Track.Cook("wolf_howl", 1.5f, -18, t =>
        t.Tone(0, 0.4f, Scale.Pitch(4), Scale.Pitch(9), 0.3f, Wave.Triangle, 0.08f, 0.2f)
            .Tone(0.38f, 1.1f, Scale.Pitch(9), Scale.Pitch(7), 0.32f, Wave.Triangle, 0.03f, 2.2f, tremble: 0.012f)
            .Tone(0.5f, 0.9f, Scale.Pitch(5), Scale.Pitch(4), 0.12f, Wave.Triangle, 0.2f, 2));

    /// <summary>
    /// Two falling whimpers with a gap of 0.02 seconds, the second lower than the first. They end
    /// at 0.56, within the track.
    /// </summary>
    [Asset("Sounds/wolf_whine")]
    static Sound Whine() => Track.Cook("wolf_whine", 0.6f, -19, t => t.Tone(0, 0.28f, 880, 620, 0.3f, Wave.Triangle, 0.03f, 2, tremble: 0.03f)
        .Tone(0.3f, 0.26f, 780, 520, 0.26f, Wave.Triangle, 0.03f, 2, tremble: 0.03f));
}
