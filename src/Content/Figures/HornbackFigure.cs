/*
 * Builds the model of a heavy four-legged mount and supplies its clips, animator rules and two
 * sounds. Figure is the entry: it draws the trunk, takes the head from AddHead, leaves the legs to
 * FourLegs with AddFoot as the callback for the feet, and ends by attaching the rules from
 * MakeRules. The clips refer to nodes by name: those of the legs come from FourLegs, the others
 * from Figure. What the tree calls a part and what the clips call it must stay the same.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The hornback, a saurian: three horns, a frill like a shield, and short legs below a lot of weight. It looks along x; its origin is on the ground below it.
/// </summary>
static class HornbackFigure
{
    /// <summary>
    /// The darker s_far is not just for the legs on the far side: the feet and the snout use it,
    /// too.
    /// </summary>
    static readonly Colour s_hide = Colour.Hex("#4E96A0"), s_far = Colour.Hex("#38727E"), s_plate = Colour.Hex("#9ADCC0"), s_bone = Colour.Hex("#FFF0CC"),
        s_belly = Colour.Hex("#E4DCAC");

    static readonly Colour s_tongue = Colour.Hex("#FF7A8A");

    /// <summary>Where its tongue waits until it is needed.</summary>
    static readonly Vector3 s_mouth = new(0.45f, 0.1f, 0);

    [Asset("Figures/hornback")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Hornback.Name);
        // The height has to match the legs: 1.42, less 0.42 to the hip, 0.5 for the thigh and 0.34
        // for the shin, leaves the ankle 0.16 above the ground for the foot to fill. Change one of
        // them, and the feet sink or float.
        var all = figure.Node("all", new(0, 1.42f, 0)).Mesh(m =>
        {
            m.Limb(new(-1.4f, -0.07f, 0), new(0.9f, 0.08f, 0), 0.85f, 1.02f, s_hide, 9);
            m.Boulder(new(0.85f, 0.08f, 0), new(0.85f, 1.02f, 1), s_hide, 2, 6, 9, 0.03f);
            m.Boulder(new(-1.4f, -0.07f, 0), new(0.75f, 0.86f, 0.84f), s_hide, 4, 6, 9, 0.03f);
            // Lower but narrower than the trunk: it reaches down to about -1.1, the trunk to about
            // -0.93, so the pale colour shows underneath and not on the flanks.
            m.Boulder(new(-0.2f, -0.4f, 0), new(1.6f, 0.7f, 0.86f), s_belly, 6, 6, 9, 0.02f);
            // The cloth is a limb around the trunk, 0.07 to 0.09 thicker than it at either end.
            // The band after it is thicker again, or it would be hidden where it covers the rear
            // edge.
            m.Limb(new(-0.62f, 0, 0), new(0.3f, 0.05f, 0), 1, 1.05f, Sun, 9);
            m.Limb(new(-0.66f, 0, 0), new(-0.56f, 0, 0), 1.03f, 1.03f, Coat, 9);
            // Three spikes shrink towards the tail: heights of 0.5, 0.4 and 0.3, with bases that
            // sink from 0.66 to 0.38 as the back slopes down.
            for (var i = 0; i < 3; i++) m.Cone(new(-1.15f - i * 0.42f, 0.66f - i * 0.14f, 0), 0.24f - i * 0.05f, 0.5f - i * 0.1f, s_plate, 4);
        });
        all.Node("tail", new(-1.9f, 0, 0)).Mesh(m => m.Limb(Vector3.Zero, new(-0.9f, 0.3f, 0), 0.42f, 0.06f, s_hide, 7));

        // The head is turned a little towards the viewer: seen from the side, the frill would be a line.
        var head = all.Node("head", new(1.4f, 0.4f, 0)).Mesh(AddHead);
        head.LocalEulerAngles = new(0, 24, 0);
        // Scaled to 0.3, the tongue hangs down only 0.345 from the mouth and stays hidden in the
        // skull. The pant clip is the one that moves it out and makes it larger.
        head.Node("tongue", s_mouth).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.35f, -0.5f, 0), 0.2f, 0.24f, s_tongue, 7);
            // Starts at the end of the first piece with the same thickness of 0.24, so the bend
            // has no step.
            m.Limb(new(0.35f, -0.5f, 0), new(0.2f, -1.15f, 0), 0.24f, 0.17f, s_tongue, 7);
        }).Scaled(0.3f);
        var leg = new FourLegs.Leg(Thigh: 0.5f, Shin: 0.34f, Hip: 0.46f, Knee: 0.32f, Ankle: 0.27f);
        // The z given here is that of the far leg; AddLegs negates it for the near one.
        all.AddLegs("fore", new(0.95f, -0.42f, 0.62f), leg, s_hide, s_far, AddFoot);
        all.AddLegs("hind", new(-1.4f, -0.42f, 0.6f), leg, s_hide, s_far, AddFoot);
        all.Node("saddle", new(-0.2f, 1.28f, 0));
        return figure.AddMountParts(Hornback.Name, MakeRules(), "hornback_fanfare", "hornback_snort").Breathes(new(2, -0.45f, 0));
    }

    /// <summary>
    /// Draws around the ankle, because AddLegs moves the mesh's origin there before the call. It
    /// isn't told which leg it is working on, so near and far feet have the same colours.
    /// </summary>
    static void AddFoot(FacetMesh m)
    {
        m.Boulder(new(0.06f, -0.06f, 0), new(0.36f, 0.16f, 0.32f), s_far, 3, 4, 7, 0);
        for (var i = -1; i <= 1; i++) m.Boulder(new(0.36f, -0.1f, i * 0.17f), new(0.1f, 0.09f, 0.09f), s_bone, 1, 4, 5, 0);
    }

    static void AddHead(FacetMesh m)
    {
        // A limb that is far thicker than it is long makes a disc: this is the frill, facing along
        // x. The next one is a smaller disc in the colour of the hide, set in front so that the
        // frill remains as a rim.
        m.Limb(new(0.05f, 0.33f, 0), new(0.28f, 0.38f, 0), 1.44f, 1.24f, s_plate, 11);
        m.Limb(new(0.26f, 0.34f, 0), new(0.4f, 0.34f, 0), 0.98f, 0.7f, s_hide, 11);
        // Seven studs along the rim, from just below the horizontal on one side over the top to
        // the other: the angle runs from -0.3 to 3.48 radians, and the fourth stud, at 1.59, is
        // almost exactly on top. Their distance of 1.41 keeps them inside the frill's radius of
        // 1.44.
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(-0.3f + i * 0.63f);
            m.Boulder(new(0.1f, 0.33f + sin * 1.41f, cos * 1.41f), new(0.17f), s_bone, i, 4, 6, 0);
        }
        m.Boulder(new(0.7f, -0.07f, 0), new(0.72f, 0.62f, 0.6f), s_hide, 3, 6, 9, 0);
        m.Limb(new(1, -0.17f, 0), new(1.7f, -0.52f, 0), 0.44f, 0.2f, s_far, 8);
        m.Limb(new(1.55f, -0.4f, 0), new(1.88f, -0.76f, 0), 0.24f, 0.05f, s_bone, 7);
        m.Limb(new(1.38f, -0.07f, 0), new(1.66f, 0.5f, 0), 0.19f, 0.02f, s_bone, 6);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Horns that are bent like a bull's.
            Vector3 bend = new(1.45f, 0.6f, side * 0.62f);
            // The first piece leads outwards to the bend, the second goes on up and forward at the
            // same z. Both are 0.15 thick where they meet.
            m.Limb(new(0.8f, 0.38f, side * 0.34f), bend, 0.22f, 0.15f, s_bone, 6);
            m.Limb(bend, new(1.95f, 1.2f, side * 0.62f), 0.15f, 0.01f, s_bone, 6);
            m.Boulder(new(1.02f, 0.13f, side * 0.46f), new(0.15f), s_bone, 1, 5, 8, 0);
            // Set further out and further forward than the white, so the pupil shows and the gaze
            // goes ahead.
            m.Boulder(new(1.09f, 0.13f, side * 0.55f), new(0.09f, 0.1f, 0.08f), Dark, 1, 5, 7, 0);
        }
    }

    static AnimatorRules MakeRules()
    {
        // It takes its time, until it does not.
        var trudge = new Clip("trudge", 0.8f, loops: true).Turn("all", (0, 1), (0.4f, -2), (0.8f, 1))
            .Move("all", (0, Vector3.Zero), (0.2f, new(0, 0.08f, 0)), (0.4f, Vector3.Zero), (0.6f, new(0, 0.08f, 0)), (0.8f, Vector3.Zero))
            .Turn("head", (0, 6), (0.4f, -2), (0.8f, 6)).Turn("tail", (0, new(0, -14, 0)), (0.4f, new(0, 14, 0)), (0.8f, new(0, -14, 0)))
            .Stride("fore_l", 0, 32, 30, 50).Stride("fore_r", 0.5f, 32, 30, 50).Stride("hind_l", 0.7f, 30, 32, 46).Stride("hind_r", 0.2f, 30, 32, 46);

        // Head down, with all its weight behind it.
        var charge = new Clip("charge", 0.36f, loops: true).Turn("all", (0, -8), (0.18f, 1), (0.36f, -8))
            .Move("all", (0, Vector3.Zero), (0.18f, new(0, 0.26f, 0)), (0.36f, Vector3.Zero))
            .Turn("head", (0, -24), (0.18f, -32), (0.36f, -24)).Turn("tail", (0, 22), (0.18f, 34), (0.36f, 22))
            .Stride("fore_l", 0, 58, 44, 70).Stride("fore_r", 0.14f, 58, 44, 70).Stride("hind_l", 0.5f, 44, 56, 60).Stride("hind_r", 0.64f, 44, 56, 60);
        // Loops for as long as the hornback is in the air. Hold gives the far legs a slightly
        // different pose: for the fore pair, a turn of 44 becomes 35.2 and a knee of -50 becomes
        // -60.
        var leap = new Clip("leap", 0.5f, loops: true).Turn("all", (0, 4), (0.25f, 0), (0.5f, 4)).Turn("head", (0, 10), (0.25f, 16), (0.5f, 10))
            .Turn("tail", 26).Hold("fore", 44, -50).Hold("hind", -46, -20);

        // Up on its hind legs, all three horns to the sky.
        var trumpet = new Clip("trick", 0.7f).Ease(EaseKind.BackOut).Turn("all", (0, 0), (0.16f, 48))
            .Turn("head", (0, -10), (0.16f, 18), (0.36f, 2), (0.5f, 20)).Turn("tail", -20)
            .Turn("fore_l", (0, 20), (0.16f, 62), (0.32f, 20), (0.48f, 62)).Turn("fore_r", (0, 20), (0.16f, 20), (0.32f, 62), (0.48f, 20))
                .Turn("fore_knee_l", -70).Turn("fore_knee_r", -70).Hold("hind", -30, -10);

        // Out of breath: the head up, and the tongue wherever the wind wants it.
        var pant = new Clip("pant", 0.44f, loops: true).Turn("all", (0, 3), (0.22f, -3), (0.44f, 3))
            .Move("all", (0, Vector3.Zero), (0.22f, new(0, 0.2f, 0)), (0.44f, Vector3.Zero))
            .Turn("head", (0, 20), (0.22f, 8), (0.44f, 20)).Turn("tail", -24).Move("tongue", 0.85f, -0.6f, -0.1f).Scale("tongue", (0, new(3.3f)))
            .Turn("tongue", (0, -20), (0.11f, -62), (0.22f, -30), (0.33f, -70), (0.44f, -20))
            .Stride("fore_l", 0, 40, 34, 60).Stride("fore_r", 0.4f, 40, 34, 60).Stride("hind_l", 0.6f, 34, 40, 50).Stride("hind_r", 0.1f, 34, 40, 50);

        // What was that?
        var puzzled = new Clip("puzzled", 1.8f, loops: true)
            .Turn("head", (0, new(0, 0, -6)), (0.3f, new(24, 20, 0)), (0.8f, new(24, 20, 0)), (1.1f, new(-24, -20, 0)), (1.6f, new(-24, -20, 0)),
            (1.8f, new(0, 0, -6)));
        // "run" is a blend and not a single clip: fury of 0 gives trudge, 1 gives charge, and
        // values between mix them. The trick is reached only from "leap" and returns there. A
        // landing during the trick therefore takes two steps: "!trick" leads to "leap", and
        // "on_ground" from there to "run".
        return new AnimatorRules(Hornback.Name).Parameter("speed").Parameter("rotation")
            .State("run", Hornback.Fury, (0, trudge), (1, charge)).State("pant", pant).State("leap", leap).State("trick", trumpet).State("puzzled", puzzled)
                .State("flail", FourLegs.Flail())
            .Go(null, "flail", "flail", 0.1f).Go("flail", "run", "!flail").Go(null, "puzzled", "stopped", 0.3f)
            .Go("run", "pant", Hornback.Winded, 0.25f).Go("pant", "leap", "!on_ground", 0.14f)
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "run", "on_ground", 0.08f)
                .Go("run", "leap", "!on_ground", 0.14f);
    }

    /// <summary>Three horns, three notes.</summary>
    [Asset("Sounds/hornback_fanfare")]
    static Sound Fanfare() => Track.Cook("hornback_fanfare", 1.1f, -16, t =>
    {
        // The notes enter 0.13 s apart but end together: each is shorter by as much as it is late,
        // so 0.26 + 0.74 is 1 s again. They climb through the scale steps -7, -5 and -3 and move
        // from one side to the other.
        for (var i = 0; i < 3; i++) t.Note(i * 0.13f, 1 - i * 0.13f, Scale.Pitch(i * 2 - 7), 0.34f, Wave.Saw, 0.04f, 1.6f, pan: (i - 1) * 0.4f);
    });

    /// <summary>
    /// Begins on step -7, the lowest note of the fanfare, and slides down from there with a breath
    /// of noise below it.
    /// </summary>
    [Asset("Sounds/hornback_snort")]
    static Sound Snort() => Track.Cook("hornback_snort", 0.7f, -17, t =>
        t.Tone(0, 0.6f, Scale.Pitch(-7), Scale.Pitch(-12), 0.35f, Wave.Saw, 0.03f, 2, tremble: 0.08f).Noise(0.05f, 0.4f, 700, 300, 0.3f, 0.4f, 0.03f, 4));
}
