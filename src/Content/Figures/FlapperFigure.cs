/*
 * Builds the model of a flying mount from limbs, boulders and triangles, and supplies its clips,
 * its animator rules and three sounds. Figure is the entry: it sets up a tree of named nodes, lets
 * AddHead and AddWing hang their parts on the body, and hands the result of MakeRules to
 * AddMountParts. The clips refer to nodes by name, so a node that is renamed in the tree must be
 * renamed in MakeRules, too. Sounds are tied in the same way: the names used in Figure are those
 * of the assets at the end.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The flapper, a flying saurian: skin, bones and a beak like a spear. It looks along x, and banks towards the viewer to show its wings. Its origin is on the
/// ground below it.
/// </summary>
static class FlapperFigure
{
    static readonly Colour s_skin = Colour.Hex("#C8453C"), s_wing = Colour.Hex("#FFB85A"), s_fold = Colour.Hex("#F0924A"), s_crest = Colour.Hex("#2FA79E"),
        s_bone = Colour.Hex("#FFF0CC");

    [Asset("Figures/flapper")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Flapper.Name);
        // The height of 1.25 lifts the body off the ground, and everything below is placed
        // relative to it. The moves in the clips are offsets from here: a key of zero means this
        // height, not the ground.
        var all = figure.Node("all", new(0, 1.25f, 0));
        // The bank has a node of its own below "all", so that a clip can key it apart from height
        // and pitch. The beat clip pitches "all" from 20 to 0 while "roll" stays at the bank.
        var body = all.Node("roll", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(-1.1f, 0, 0), new(0.8f, 0.12f, 0), 0.28f, 0.48f, s_skin, 8);
            // Rounds off the chest: it has the centre and the radius of the limb's front end.
            m.Boulder(new(0.8f, 0.12f, 0), new(0.48f, 0.48f, 0.46f), s_skin, 2, 6, 8, 0);
        });
        AddHead(body);
        body.Node("tail", new(-1, 0, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-1, -0.05f, 0), 0.18f, 0.03f, s_skin, 5);
            m.Limb(new(-0.9f, -0.05f, -0.02f), new(-1.35f, 0, 0), 0.2f, 0.02f, s_crest, 5);
        });
        // The side is the sign of z: -1 gives the parts that end in "_l", 1 those that end in
        // "_r".
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            AddWing(body, side);
            body.Node(side < 0 ? "leg_l" : "leg_r", new(-0.75f, -0.16f, side * 0.24f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(-0.1f, -0.72f, side * 0.06f), 0.16f, 0.07f, s_skin, 5);
                // Three toes start at one point near the end of the leg, and their tips spread to
                // -0.16, 0 and 0.16 around it.
                for (var toe = -1; toe <= 1; toe++)
                    m.Limb(new(-0.1f, -0.7f, side * 0.06f), new(0.3f, -0.86f, side * 0.06f + toe * 0.16f), 0.07f, 0.02f, s_bone, 4);
            });
        }
        // A child of "all", not of "roll": the saddle follows height and pitch, but it does not
        // tip over with the body when that banks.
        all.Node("saddle", new(-0.2f, 0.82f, 0));
        figure.AddMountParts(Flapper.Name, MakeRules(), "flapper_squawk", "flapper_wail");
        // Has to come after AddMountParts, and relies on the figure having a VOSource by now;
        // without one, this line would throw. It makes the wing beat the only jump sound.
        figure.Get<VOSource>()!.voEvents.jump.sounds = [SoundTemplates.Load("flapper_beat")];
        return figure;
    }

    /// <summary>
    /// Neck, head and jaw form a chain, each the child of the one before. A turn of the neck
    /// therefore carries the head and the jaw along, and the clips often turn the head against the
    /// neck to keep the beak level.
    /// </summary>
    static void AddHead(SceneObject body) => body.Node("neck", new(1, 0.25f, 0))
        .Mesh(m => m.Limb(new(-0.1f, -0.1f, 0), new(0.62f, 0.54f, 0), 0.3f, 0.2f, s_skin, 7))
        .Node("head", new(0.72f, 0.62f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.03f, 0.02f, 0), new(0.44f, 0.34f, 0.32f), s_skin, 1, 6, 8, 0);
            // The upper beak is 1.6 long in x, the jaw only 1.15 from its own hinge at 0.2, so the
            // upper one juts out by 0.25.
            m.Limb(new(0.22f, 0.04f, 0), new(1.6f, -0.2f, 0), 0.26f, 0.02f, Sun, 6);
            m.Limb(new(-0.05f, 0.14f, 0), new(-1.05f, 0.76f, 0), 0.24f, 0.02f, s_crest, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The pupil's centre lies further out than that of the white, 0.33 against 0.25.
                // At the same depth it would vanish inside.
                m.Boulder(new(0.12f, 0.16f, side * 0.25f), new(0.15f, 0.16f, 0.1f), s_bone, 1, 5, 7, 0);
                m.Boulder(new(0.17f, 0.16f, side * 0.33f), new(0.07f, 0.08f, 0.06f), Dark, 1, 4, 6, 0);
            }
        }).Node("jaw", new(0.2f, -0.12f, 0)).Mesh(m => m.Limb(Vector3.Zero, new(1.15f, -0.22f, 0), 0.16f, 0.02f, Amber, 6));

    /// <summary>Adds a wing of two parts. The outer one lags behind the beat.</summary>
    static void AddWing(SceneObject body, int side)
    {
        // The corners are given in the space of the body, not of the wing, so that both parts can
        // share wrist and fold. Only z depends on the side, which makes the wings mirror images.
        Vector3 root = new(0.6f, 0.15f, side * 0.3f), wrist = new(1.25f, 0.3f, side * 1.75f), fold = new(-1.15f, 0.1f, side * 1.55f),
            back = new(-1.25f, 0, side * 0.25f);
        Vector3 tip = new(-1.1f, 0.35f, side * 4.1f), outer = new(-1.2f, 0.2f, side * 2.7f);
        var end = side < 0 ? "_l" : "_r";
        var wing = body.Node("wing" + end, root).Mesh(m =>
        {
            // Moves what is drawn from here on into the space of the node, which sits at the root.
            // It must come before the shapes, as the origin counts only for those that follow.
            m.Origin = -root;
            BothSides(m, root, wrist, fold, s_wing);
            BothSides(m, root, fold, back, s_fold);
            m.Limb(root, wrist, 0.15f, 0.11f, s_skin, 6);
            m.Limb(wrist, fold, 0.06f, 0.02f, s_skin, 5);
        });
        // The tip is a child of the wing, so its place is the wrist as seen from the root: for
        // side 1, (1.25, 0.3, 1.75) less (0.6, 0.15, 0.3) is (0.65, 0.15, 1.45).
        wing.Node("tip" + end, wrist - root).Mesh(m =>
        {
            // This node pivots at the wrist, so the wrist is subtracted here instead of the root.
            // With the wing at rest, the edge from wrist to fold then meets that of the inner part
            // without a gap.
            m.Origin = -wrist;
            BothSides(m, wrist, outer, fold, s_fold);
            BothSides(m, wrist, tip, outer, s_wing);
            m.Limb(wrist, tip, 0.11f, 0.02f, s_skin, 6);
            m.Limb(wrist, outer, 0.06f, 0.02f, s_skin, 5);
            m.Limb(wrist, wrist + new Vector3(0.34f, 0.1f, 0), 0.09f, 0.01f, s_bone, 5);
        });
    }

    /// <summary>
    /// Draws a thin skin as two triangles, since the wing is seen from above as well as from below.
    /// </summary>
    static void BothSides(FacetMesh m, Vector3 a, Vector3 b, Vector3 c, Colour colour)
    {
        // The two layers lie 0.04 apart, so they don't flicker through each other. Their corners
        // come in the same order; only the shift, which is also passed on as the last argument,
        // tells upper from lower.
        foreach (var up in (ReadOnlySpan<float>)[0.02f, -0.02f])
        {
            var shift = new Vector3(0, up, 0);
            m.Triangle(a + shift, b + shift, c + shift, colour, shift);
        }
    }

    static AnimatorRules MakeRules()
    {
        // It banks towards the viewer, like a glider in a turn.
        Vector3 bank = new(-46, 0, 0);
        // The first and the last key of each track are equal, so the loop has no jump. The bank
        // swings between -46 and -38 degrees around x; a negative angle tips the back towards
        // negative z, the side of the "_l" parts.
        var glide = new Clip("glide", 1.3f, loops: true).Turn("roll", (0, bank), (0.65f, bank with { X = -38 }), (1.3f, bank))
            .Wings((0, 4, 6), (0.65f, 12, 16), (1.3f, 4, 6))
            .Turn("neck", (0, -10), (0.65f, -4), (1.3f, -10)).Turn("head", (0, 6), (0.65f, 0), (1.3f, 6)).Turn("leg_l", -80).Turn("leg_r", -74)
                .Turn("tail", (0, -6), (0.65f, 8), (1.3f, -6));

        // One press, one beat: in a moment, the wings go all the way down.
        var beat = new Clip("beat", 0.42f).Ease(EaseKind.SineOut).Turn("roll", (0, bank), (0.42f, bank))
            .Wings((0, 58, -24), (0.16f, -52, 34), (0.28f, -40, -10), (0.42f, 4, 6))
            .Move("all", (0, new(0, -0.5f, 0)), (0.16f, new(0, 0.5f, 0)), (0.42f, Vector3.Zero)).Turn("all", (0, 20), (0.42f, 0))
                .Turn("neck", (0, 18), (0.2f, -20), (0.42f, -10)).Turn("head", (0, -16), (0.2f, 10), (0.42f, 6)).Turn("jaw", (0, -24), (0.3f, 0))
                .Turn("leg_l", -80).Turn("leg_r", -74);

        // After five beats it has had enough.
        var sink = new Clip("sink", 0.26f, loops: true).Turn("roll", bank.X, 0, 0).Turn("all", -14).Wings((0, 46, 30), (0.13f, 34, 44), (0.26f, 46, 30))
            .Turn("neck", (0, -50), (0.13f, -44), (0.26f, -50)).Turn("head", 30).Turn("jaw", (0, -30), (0.13f, -18), (0.26f, -30))
            .Turn("leg_l", (0, 20), (0.13f, -50), (0.26f, 20)).Turn("leg_r", (0, -50), (0.13f, 20), (0.26f, -50));

        // On foot it is a folded umbrella in a hurry.
        var run = new Clip("run", 0.34f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.085f, new(0, 0.2f, 0)), (0.17f, Vector3.Zero), (0.255f, new(0, 0.2f, 0)), (0.34f, Vector3.Zero))
            .Turn("roll", (0, new(-12, 0, 10)), (0.17f, new(6, 0, 10)), (0.34f, new(-12, 0, 10)))
            .Wings((0, 52, -104), (0.17f, 60, -112), (0.34f, 52, -104)).Turn("neck", (0, 12), (0.085f, -8), (0.17f, 12), (0.255f, -8), (0.34f, 12))
                .Turn("head", -16).Turn("leg_l", (0, 50), (0.17f, -50), (0.34f, 50)).Turn("leg_r", (0, -50), (0.17f, 50), (0.34f, -50))
                .Steps(Footsteps.Back, 0, 0.17f);
        // A full turn around the long axis: -406 is the bank of -46 less 360. The clip thus ends
        // in the attitude in which glide begins, and the change between the two doesn't show.
        var screw = new Clip("trick", 0.6f).Ease(EaseKind.SineInOut).Turn("roll", (0, bank), (0.6f, bank with { X = -406 }))
            .Wings((0, 0, 0), (0.15f, -16, -20), (0.45f, -16, -20), (0.6f, 0, 0)).Turn("neck", -20).Turn("leg_l", -84).Turn("leg_r", -84);
        // Rules from null apply in any state. "beat" and "again" play the same clip, so that a
        // press during a beat can start it afresh in the other state. "sink" also serves as the
        // flail. It is entered by the spent flag only off the ground; if the flapper lands while
        // still spent, "on_ground" leads to "run" and nothing pulls it back. Both ways out of
        // "sink" ask for "!flail", or the first rule would return it at once.
        return new AnimatorRules(Flapper.Name).Parameter("speed").Parameter("rotation")
            .State("run", run).State("glide", glide).State("beat", beat).State("again", beat).State("sink", sink).State("trick", screw)
            .Go(null, "sink", "flail", 0.1f).Go(null, "sink", Flapper.Spent + " & !on_ground", 0.2f).Go("sink", "run", "on_ground & !flail", 0.1f)
                .Go("sink", "glide", "!" + Flapper.Spent + " & !flail", 0.2f)
            .Go(null, "beat", Flapper.Beat, 0.04f).Go("beat", "again", Flapper.Beat, 0.04f).Go("beat", "glide", "", 0.1f, after: 1)
                .Go("again", "glide", "", 0.1f, after: 1).Go("glide", "trick", "trick", 0.05f).Go("trick", "glide", "!trick", 0.1f)
            .Go("run", "glide", "!on_ground", 0.14f).Go("glide", "run", "on_ground", 0.12f);
    }

    /// <summary>Wet leather, shaken out.</summary>
    [Asset("Sounds/flapper_beat")]
    static Sound Whoosh() => Track.CookThree("flapper_beat", 0.34f, -18, t => t.Noise(0, 0.16f, 300, 1500, 0.4f, 0.5f, 0.03f, 2)
        .Noise(0.1f, 0.22f, 900, 180, 0.5f, 0.4f, 0.01f, 3).Tone(0.08f, 0.14f, 130, 60, 0.4f, Wave.Triangle, 0.004f, 4));

    /// <summary>A rusty hinge in love.</summary>
    [Asset("Sounds/flapper_squawk")]
    static Sound Squawk() => Track.Cook("flapper_squawk", 0.6f, -19, t =>
        t.Tone(0, 0.2f, 560, 980, 0.3f, Wave.Saw, 0.01f, 1, tremble: 0.2f).Tone(0.2f, 0.36f, 1150, 700, 0.34f, Wave.Saw, 0.01f, 2, tremble: 0.22f)
            .Noise(0.2f, 0.3f, 2600, 1800, 0.12f, 0.5f, 0.02f, 2));

    [Asset("Sounds/flapper_wail")]
    static Sound Wail() => Track.Cook("flapper_wail", 0.9f, -19, t =>
    {
        // Three falling cries, each lower than the last: 980 to 520, 790 to 410, 600 to 300. One
        // starts every 0.25 s and lasts 0.3 s, so they overlap slightly, and the last ends at 0.8
        // s, within the 0.9 s of the track.
        for (var i = 0; i < 3; i++) t.Tone(i * 0.25f, 0.3f, 980 - i * 190, 520 - i * 110, 0.3f, Wave.Saw, 0.015f, 2, tremble: 0.2f);
    });
}
