/*
 * Builds the walrus mount: its figure, the rules that animate it and its synthesised sounds.
 * Figure sets up a tree of named nodes and gives the body parts their meshes; MakeRules then moves
 * those nodes by name, so a node renamed in one place must be renamed in the other. The sounds are
 * tied in by name as well: Figure passes on or loads the bark, the wheeze and the two boings,
 * which the methods at the end cook under the same names. Positions are relative to the parent
 * node, with y upwards.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The walrus: a rubber ball with tusks. It looks along x; its origin is on the ground below its belly.</summary>
static class WalrusFigure
{
    static readonly Colour s_skin = Colour.Hex("#B4685E"), s_dark = Colour.Hex("#8A4A50"), s_belly = Colour.Hex("#E8AC94"), s_ivory = Colour.Hex("#FFF4DC");

    [Asset("Figures/walrus")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Walrus.Name);

        // The walrus is squashed towards the ground, not towards its own middle.
        var all = figure.Node("squash", Vector3.Zero).Node("all", new(0, 1.08f, 0)).Mesh(m =>
        {
            // The body's 1.08 in y is also the height of the node "all", so its underside rests at
            // y = 0, the level from which "squash" scales. Change both numbers together, or the
            // walrus sinks or floats.
            m.Boulder(new(0, 0, 0), new(1.75f, 1.08f, 1.12f), s_skin, 2, 8, 11, 0.02f);
            m.Boulder(new(0.25f, -0.34f, 0), new(1.4f, 0.78f, 1.1f), s_belly, 5, 7, 10, 0.02f);
        });
        all.Node("tail", new(-1.2f, -0.15f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-1, -0.05f, 0), 0.7f, 0.24f, s_skin, 8);
            // The flukes start at x = -0.95, just inside the end of the tail at -1, so that no gap
            // shows between them.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Limb(new(-0.95f, -0.05f, side * 0.1f), new(-1.7f, 0.25f, side * 0.55f), 0.18f, 0.3f, s_dark, 5);
        });
        // The left flipper is the one at negative z, as the figure looks along x. The clips rely
        // on these two names.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Node(side < 0 ? "flipper_l" : "flipper_r", new(0.65f, -0.45f, side * 0.85f))
                .Mesh(m => m.Limb(Vector3.Zero, new(-0.35f, -0.55f, side * 0.6f), 0.26f, 0.36f, s_dark, 6));

        // The head is turned a little towards the viewer, so that both tusks can be seen.
        all.Node("head", new(1, 0.45f, 0)).Mesh(AddHead).LocalEulerAngles = new(0, 26, 0);
        // An empty node that marks the seat. It hangs below "all", so it goes down with the back
        // when the body is squashed; at rest it is 1.08 + 1.3 = 2.38 above the ground.
        all.Node("saddle", new(-0.15f, 1.3f, 0));
        figure.AddMountParts(Walrus.Name, MakeRules(), "walrus_bark", "walrus_wheeze");
        // The result is used without a check for null, so whatever puts the VOSource on the figure
        // has to run before this line.
        var says = figure.Get<VOSource>()!.voEvents;
        (says.land.sounds, says.badLand.sounds) = ([SoundTemplates.Load("walrus_boing")], [SoundTemplates.Load("walrus_boing_high")]);
        says.badLand.chance = 1;
        return figure.Breathes(new(1.6f, 0.4f, 0), pause: 1.6f);
    }

    /// <summary>
    /// Positions here are relative to the node "head", which lies inside the body. The neck starts
    /// there too, so the joint stays hidden when the head turns.
    /// </summary>
    static void AddHead(FacetMesh m)
    {
        m.Limb(new(-0.05f, 0, 0), new(0.65f, 0.45f, 0), 0.88f, 0.66f, s_skin, 9);
        m.Boulder(new(0.75f, 0.55f, 0), new(0.66f, 0.62f, 0.62f), s_skin, 1, 7, 10, 0);
        m.Boulder(new(1.46f, 0.56f, 0), new(0.12f, 0.1f, 0.15f), Dark, 1, 5, 7, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(1.25f, 0.38f, side * 0.2f), new(0.3f, 0.26f, 0.28f), s_belly, 1, 6, 8, 0);
            // The tusks taper from 0.17 to 0.02. With the body at 1.08 and the head at 0.45, their
            // tips hang 1.08 + 0.45 - 0.95 = 0.58 above the ground at rest.
            m.Limb(new(1.28f, 0.22f, side * 0.22f), new(1.46f, -0.95f, side * 0.32f), 0.17f, 0.02f, s_ivory, 6);
            // The whiskers fan out because their ends drop faster than their roots: the first runs
            // level at 0.4, the third from 0.24 down to 0.04.
            for (var i = 0; i < 3; i++) m.Limb(new(1.4f, 0.4f - i * 0.08f, side * 0.32f), new(1.6f, 0.4f - i * 0.18f, side * 0.82f), 0.03f, 0.01f, s_ivory, 4);
            m.Boulder(new(1.13f, 0.84f, side * 0.38f), new(0.12f), Dark, 1, 5, 7, 0);
        }
    }

    /// <summary>
    /// The looping clips end on the values they start with, so that they repeat without a jump.
    /// Keep the first and last keys equal when you change one.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // The flippers get opposite x angles and the same z angle, which makes their strokes
        // mirror each other.
        var slide = new Clip("slide", 0.5f, loops: true).Turn("all", (0, 0), (0.25f, 3), (0.5f, 0)).Turn("head", (0, 0), (0.25f, 6), (0.5f, 0))
            .Turn("tail", (0, 6), (0.25f, -10), (0.5f, 6))
            .Scale("squash", (0, new(1.04f, 0.95f, 1)), (0.25f, Vector3.One), (0.5f, new(1.04f, 0.95f, 1)))
            .Turn("flipper_l", (0, Vector3.Zero), (0.25f, new(-26, 0, 20)), (0.5f, Vector3.Zero))
                .Turn("flipper_r", (0, Vector3.Zero), (0.25f, new(26, 0, 20)), (0.5f, Vector3.Zero));

        // Flat as a pancake, then tall and thin.
        var bounce = new Clip("bounce", 0.42f).Ease(EaseKind.SineOut)
            .Scale("squash", (0, new(1.4f, 0.48f, 1.3f)), (0.12f, new(0.84f, 1.3f, 0.9f)), (0.24f, new(1.08f, 0.92f, 1.04f)), (0.42f, Vector3.One))
            .Turn("head", (0, -26), (0.14f, 20), (0.42f, 6)).Turn("tail", (0, 40), (0.14f, -30), (0.42f, 0))
                .Turn("flipper_l", (0, new(-80, 0, 0)), (0.42f, new(-30, 0, 0))).Turn("flipper_r", (0, new(80, 0, 0)), (0.42f, new(30, 0, 0)));
        var fly = new Clip("fly", 0.6f, loops: true).Turn("all", (0, 4), (0.3f, 10), (0.6f, 4))
            .Scale("squash", (0, Vector3.One), (0.3f, new(0.97f, 1.04f, 1)), (0.6f, Vector3.One)).Turn("head", (0, 6), (0.3f, 12), (0.6f, 6))
            .Turn("tail", (0, -10), (0.3f, 14), (0.6f, -10))
            .Turn("flipper_l", (0, new(-60, 0, 0)), (0.3f, new(-20, 0, 0)), (0.6f, new(-60, 0, 0)))
                .Turn("flipper_r", (0, new(60, 0, 0)), (0.3f, new(20, 0, 0)), (0.6f, new(60, 0, 0)));

        // There is a lot to shake.
        var dance = new Clip("trick", 0.7f).Ease(EaseKind.SineInOut).Turn("all", (0, 0), (0.14f, 52)).Turn("head", (0, 0), (0.14f, -34)).Turn("tail", -40)
            .Scale("squash", (0, Vector3.One), (0.14f, new(1.16f, 0.9f, 1)), (0.28f, new(0.9f, 1.1f, 1)), (0.42f, new(1.16f, 0.9f, 1)),
                (0.56f, new(0.9f, 1.1f, 1)), (0.7f, Vector3.One))
            .Turn("flipper_l", (0, new(-90, 0, 0)), (0.2f, new(-30, 0, 40)), (0.4f, new(-110, 0, 0)), (0.6f, new(-30, 0, 40)))
                .Turn("flipper_r", (0, new(90, 0, 0)), (0.2f, new(110, 0, 0)), (0.4f, new(30, 0, 40)), (0.6f, new(110, 0, 0)));

        // Nothing moves any more but the air, in and out.
        var lie = new Clip("lie", 1.4f, loops: true).Turn("head", (0, -30), (0.7f, -22), (1.4f, -30)).Turn("tail", 8)
            .Scale("squash", (0, new(1.12f, 0.74f, 1.12f)), (0.7f, new(1.04f, 0.96f, 1.06f)), (1.4f, new(1.12f, 0.74f, 1.12f)))
            .Turn("flipper_l", -70, 0, 0).Turn("flipper_r", 70, 0, 0);
        // Arrows from null start from any state, which is how "lie" and "bounce" can interrupt the
        // rest. The arrow from "bounce" to "fly" has no condition and depends on "after" alone.
        // "trick" is reached only from "fly" and leads back there, so a landing during a trick
        // passes through "fly" before "slide". "flail" lets the walrus leave "slide" even while
        // "on_ground" still holds.
        return new AnimatorRules(Walrus.Name).Parameter("speed").Parameter("rotation")
            .State("slide", slide).State("fly", fly).State("bounce", bounce).State("trick", dance).State("lie", lie)
            .Go(null, "lie", "stopped", 0.4f).Go("lie", "slide", "!stopped").Go(null, "bounce", Walrus.Bounce, 0.03f).Go("bounce", "fly", "", 0.1f, after: 1)
            .Go("fly", "trick", "trick", 0.08f).Go("trick", "fly", "!trick", 0.15f).Go("fly", "slide", "on_ground", 0.08f)
                .Go("slide", "fly", "!on_ground", 0.14f).Go("slide", "fly", "flail");
    }

    /// <summary>
    /// Pitch multiplies the two tones but not the thump of noise or any length. At 1.5 the first
    /// tone rises from 138 to 495 instead of 92 to 330, in the same half second.
    /// </summary>
    static Sound Boing(string name, float pitch) => Track.Cook(name, 0.6f, -17, t =>
        t.Tone(0, 0.5f, 92 * pitch, 330 * pitch, 0.4f, Wave.Triangle, 0.004f, 3, tremble: 0.09f)
            .Tone(0, 0.4f, 184 * pitch, 500 * pitch, 0.16f, Wave.Sine, 0.004f, 4, tremble: 0.12f).Noise(0, 0.1f, 500, 260, 0.3f, 0.3f, 0.002f, 6));

    /// <summary>
    /// The name given here must equal the last part of the asset path, as Figure loads the sound by
    /// that name.
    /// </summary>
    [Asset("Sounds/walrus_boing")]
    static Sound Usual() => Boing("walrus_boing", 1);

    [Asset("Sounds/walrus_boing_high")]
    static Sound High() => Boing("walrus_boing_high", 1.5f);

    [Asset("Sounds/walrus_bark")]
    static Sound Bark() => Track.Cook("walrus_bark", 0.6f, -17, t =>
    {
        // Two barks of 0.24 seconds, 0.26 apart: the second runs from 0.26 to 0.5 and so ends
        // within the 0.6 seconds of the track.
        for (var i = 0; i < 2; i++)
            t.Tone(i * 0.26f, 0.24f, 150, 96, 0.4f, Wave.Saw, 0.02f, 3, tremble: 0.07f).Noise(i * 0.26f, 0.2f, 700, 400, 0.25f, 0.4f, 0.02f, 4);
    });

    /// <summary>
    /// The voiced breath is over at 0.45; the rising noise from 0.5 to 0.98 is the breath drawn in
    /// again, and just fits into the one second of the track.
    /// </summary>
    [Asset("Sounds/walrus_wheeze")]
    static Sound Wheeze() => Track.Cook("walrus_wheeze", 1, -18, t =>
        t.Tone(0, 0.4f, 170, 120, 0.3f, Wave.Saw, 0.05f, 2, tremble: 0.06f).Noise(0.05f, 0.4f, 900, 500, 0.25f, 0.4f, 0.08f, 2)
            .Noise(0.5f, 0.48f, 1300, 2000, 0.16f, 0.4f, 0.15f, 2));
}
