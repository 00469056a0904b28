/*
 * Builds the model of a horse to ride and supplies its clips, animator rules and two sounds.
 * Figure is the entry: it draws the trunk, calls AddHead for neck and head, has FourLegs add the
 * legs with AddHoof as the callback, and attaches the rules from MakeRules last. The clips reach
 * the nodes by name, and FourLegs also provides the strides and the flail, so names and leg pairs
 * have to agree between the tree and the clips.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A lean horse with a mane like a flag. It looks along x; its origin is on the ground below it.</summary>
static class HorseFigure
{
    /// <summary>
    /// The height of the trunk's centre, which must fit the legs: 1.86 less 0.2 to the hip, 0.82
    /// for the thigh and 0.68 for the shin leaves 0.16. That is how far AddHoof reaches below the
    /// ankle, so the hooves stand exactly on the ground.
    /// </summary>
    const float Height = 1.86f;

    static readonly Colour s_coat = Colour.Hex("#A8502E"), s_far = Colour.Hex("#7A3630"), s_mane = Colour.Hex("#FFE6B4"), s_cloth = Colour.Hex("#2FA79E");

    [Asset("Figures/horse")]
    static SceneObject Figure()
    {
        var figure = Make.Template("horse");
        var all = figure.Node("all", new(0, Height, 0)).Mesh(m =>
        {
            m.Limb(new(-1, 0, 0), new(0.85f, 0.1f, 0), 0.5f, 0.58f, s_coat, 9);
            m.Boulder(new(0.85f, 0.1f, 0), new(0.56f, 0.6f, 0.52f), s_coat, 2, 6, 9, 0.02f);
            m.Boulder(new(-1, 0.02f, 0), new(0.55f, 0.58f, 0.52f), s_coat, 4, 6, 9, 0.02f);
            // The cloth is about 0.05 thicker than the trunk, and the girth after it is thicker
            // still; otherwise the inner layers would cover them.
            m.Limb(new(-0.62f, 0.06f, 0), new(0.28f, 0.1f, 0), 0.57f, 0.6f, s_cloth, 9);
            m.Limb(new(-0.2f, 0.08f, 0), new(-0.08f, 0.08f, 0), 0.62f, 0.62f, Sun, 9);
        });
        AddHead(all);
        all.Node("tail", new(-1.45f, 0.2f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-0.7f, 0.32f, 0), 0.15f, 0.26f, s_mane, 6);
            // Continues from the thick end of the first piece, with the same 0.26, and runs out to
            // a point.
            m.Limb(new(-0.7f, 0.32f, 0), new(-1.6f, 0.1f, 0), 0.26f, 0.02f, s_mane, 6);
        });
        var leg = new FourLegs.Leg(Thigh: 0.82f, Shin: 0.68f, Hip: 0.3f, Knee: 0.16f, Ankle: 0.11f);
        all.AddLegs("fore", new(0.92f, -0.2f, 0.3f), leg, s_coat, s_far, AddHoof);
        all.AddLegs("hind", new(-1.08f, -0.2f, 0.3f), leg, s_coat, s_far, AddHoof);
        all.Node("saddle", new(-0.25f, 0.82f, 0));
        return figure.AddMountParts(Horse.Name, MakeRules(), "horse_neigh", "horse_snort").Breathes(new(1.05f, -0.45f, 0));
    }

    /// <summary>
    /// The head is a child of the neck, so the angles add up: in "stand", a neck at -64 takes the
    /// head down with it, and the head's own turn is only a few degrees.
    /// </summary>
    static void AddHead(SceneObject all)
    {
        var neck = all.Node("neck", new(1, 0.3f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.75f, 0.85f, 0), 0.44f, 0.26f, s_coat, 8);
            // Six strands climb the back of the neck. Sine and cosine of the index vary their
            // length and lift, so they look uneven but come out the same at each build: the first
            // goes by (-0.62, 0.26), the second by about (-0.77, 0.06).
            for (var i = 0; i < 6; i++)
            {
                var root = new Vector3(0.05f + 0.136f * i, 0.32f + 0.184f * i, 0);
                m.Limb(root, root + new Vector3(-0.62f - 0.16f * MathF.Sin(i * 2), 0.16f + 0.1f * MathF.Cos(i * 3), 0), 0.2f, 0.02f, s_mane, 5);
            }
        });
        neck.Node("head", new(0.8f, 0.9f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.02f, 0.02f, 0), new(0.36f, 0.32f, 0.28f), s_coat, 1, 6, 8, 0);
            m.Limb(new(0.1f, 0, 0), new(0.82f, -0.38f, 0), 0.28f, 0.18f, s_coat, 7);
            m.Boulder(new(0.86f, -0.4f, 0), new(0.2f, 0.2f, 0.19f), s_mane, 1, 5, 7, 0);
            m.Limb(new(0.25f, 0.18f, 0), new(0.7f, -0.08f, 0), 0.08f, 0.06f, s_mane, 5);
            // Each side gets an eye and an ear, mirrored by the sign of z.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.3f, 0.1f, side * 0.22f), new(0.1f, 0.12f, 0.08f), Dark, 1, 5, 7, 0);
                m.Limb(new(-0.1f, 0.26f, side * 0.14f), new(-0.14f, 0.62f, side * 0.2f), 0.11f, 0.01f, s_coat, 5);
            }
        });
    }

    /// <summary>
    /// The base lies 0.16 below the ankle, which is ground level. The top, 0.04 above the ankle,
    /// has a radius of 0.12 and so just encloses the shin's end of 0.11.
    /// </summary>
    static void AddHoof(FacetMesh m) => m.Cone(new(0, -0.16f, 0), 0.17f, 0.2f, Dark, 7, topRadius: 0.12f);

    static AnimatorRules MakeRules()
    {
        // The phases give four separate beats, since a foot sounds where its leg is furthest
        // forward, at (1 - phase) of the clip: 0 and 0.40 s for the fore legs, 0.22 and 0.17 s for
        // the hind legs.
        var gallop = new Clip("gallop", 0.46f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.23f, new(0, 0.22f, 0)), (0.46f, Vector3.Zero)).Turn("all", (0, -5), (0.23f, 6), (0.46f, -5))
            .Turn("neck", (0, 6), (0.23f, -9), (0.46f, 6)).Turn("head", (0, 4), (0.23f, 10), (0.46f, 4)).Turn("tail", (0, -6), (0.23f, 12), (0.46f, -6))
            .Stride("fore_l", 0, 62, 46, 84).Stride("fore_r", 0.12f, 62, 46, 84).Stride("hind_l", 0.52f, 46, 62, 70).Stride("hind_r", 0.64f, 46, 62, 70);
        // Diagonal legs share a phase: "fore_l" goes with "hind_r", "fore_r" with "hind_l". The
        // body rises twice in each loop, once for each pair.
        var trot = new Clip("trot", 0.7f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.175f, new(0, 0.09f, 0)), (0.35f, Vector3.Zero), (0.525f, new(0, 0.09f, 0)), (0.7f, Vector3.Zero))
                .Turn("neck", -10).Turn("head", -8)
            .Stride("fore_l", 0, 32, 26, 66).Stride("fore_r", 0.5f, 32, 26, 66).Stride("hind_l", 0.5f, 26, 32, 48).Stride("hind_r", 0, 26, 32, 48);

        // Done for today: the head hangs, the flanks heave.
        var stand = new Clip("stand", 1.1f, loops: true).Turn("neck", (0, -64), (0.55f, -58), (1.1f, -64)).Turn("head", (0, -4), (0.55f, -12), (1.1f, -4))
            .Turn("tail", (0, -40), (0.55f, -52), (1.1f, -40))
            .Scale("all", (0, Vector3.One), (0.55f, new(1, 1.05f, 1.06f)), (1.1f, Vector3.One));

        // Stretched out flat, like a flag.
        var leap = new Clip("leap", 0.8f, loops: true).Turn("all", (0, 2), (0.4f, 6), (0.8f, 2)).Turn("neck", -12).Turn("head", 14)
            .Turn("tail", (0, 10), (0.4f, 20), (0.8f, 10))
            .Turn("fore_l", 74).Turn("fore_knee_l", -34).Turn("fore_r", 58).Turn("fore_knee_r", -70).Turn("hind_l", -64).Turn("hind_knee_l", -12)
                .Turn("hind_r", -50).Turn("hind_knee_r", -26);

        // Hind legs to the sky.
        var buck = new Clip("trick", 0.7f).Ease(EaseKind.BackOut).Turn("all", (0, 0), (0.16f, -38), (0.4f, -30), (0.56f, -42))
            .Turn("neck", (0, 0), (0.16f, -34)).Turn("head", -20).Turn("tail", 40)
            .Turn("fore_l", 26).Turn("fore_knee_l", -60).Turn("fore_r", 40).Turn("fore_knee_r", -70)
            .Turn("hind_l", (0, -20), (0.16f, -112), (0.4f, -60), (0.56f, -112)).Turn("hind_r", (0, -20), (0.2f, -100), (0.42f, -50), (0.6f, -106));
        // After a flail the horse goes to "leap", as it may still be in the air, and the landing
        // rules take over from there. A tired horse that lands meets two of them; the one to
        // "trot" is listed first, and with only the other it would break into a gallop before it
        // slowed down. "stand" can start from any state and ends in "gallop" once "stopped" is
        // off.
        return new AnimatorRules("horse").Parameter("speed").Parameter("rotation")
            .State("gallop", gallop).State("leap", leap).State("trick", buck).State("trot", trot).State("stand", stand).State("flail", FourLegs.Flail())
            .Go(null, "flail", "flail", 0.1f).Go("flail", "leap", "!flail").Go(null, "stand", "stopped", 0.4f).Go("gallop", "trot", "tired", 0.5f)
                .Go("leap", "trot", "tired & on_ground", 0.1f).Go("trot", "gallop", "!tired", 0.2f).Go("stand", "gallop", "!stopped", 0.2f)
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "gallop", "on_ground", 0.08f)
                .Go("gallop", "leap", "!on_ground", 0.14f);
    }

    /// <summary>
    /// The second tone starts at 1050, where the first one ends, and 0.02 s before it is over, so
    /// the two are heard as one voice that leaps up and falls.
    /// </summary>
    [Asset("Sounds/horse_neigh")]
    static Sound Neigh() => Track.Cook("horse_neigh", 0.95f, -18, t =>
        t.Tone(0, 0.22f, 520, 1050, 0.3f, Wave.Saw, 0.03f, 1, tremble: 0.05f).Tone(0.2f, 0.7f, 1050, 380, 0.3f, Wave.Saw, 0.02f, 2, tremble: 0.11f)
            .Noise(0, 0.8f, 2400, 1300, 0.1f, 0.5f, 0.03f, 3));

    [Asset("Sounds/horse_snort")]
    static Sound Snort() => Track.Cook("horse_snort", 0.55f, -19, t =>
    {
        // Six puffs make the lips flutter. They start every 0.055 s and last 0.07 s, so they run
        // into each other, while the strength drops from 0.5 to 0.25 and the starting pitch from
        // 900 to 600.
        for (var i = 0; i < 6; i++) t.Noise(i * 0.055f, 0.07f, 900 - i * 60, 500, 0.5f - i * 0.05f, 0.3f, 0.008f, 4);
    });
}
