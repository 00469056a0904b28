/*
 * Builds the bear's template out of faceted shapes, and cooks its horn and its growl. Figure hangs
 * the head, the pole and the legs on one node called "all", so the clips from MakeRules can move
 * the whole body or a single part by the name of its node. A node that is renamed here has to be
 * renamed in the clips too. The two sound names handed to AddMountParts are the ones under which
 * Horn and Growl are cooked.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The polar bear, broad as a bus, with a lamp in front and room for five behind. It looks along x; its origin is on the ground below it.</summary>
static class PolarBearFigure
{
    static readonly Colour s_fur = Colour.Hex("#FFF6E8"), s_shade = Colour.Hex("#C6D8F0"), s_dark = Colour.Hex("#28305C"), s_light = Colour.Hex("#FFE08A");

    [Asset("Figures/polar_bear")]
    static SceneObject Figure()
    {
        var figure = Make.Template(PolarBear.Name);
        var all = figure.Node("all", new(0, 1.6f, 0)).Mesh(m =>
        {
            m.Boulder(new(-0.5f, -0.05f, 0), new(2.3f, 0.9f, 0.88f), s_fur, 3, 7, 11, 0.015f);
            m.Boulder(new(-1.75f, 0, 0), new(0.98f, 0.94f, 0.9f), s_fur, 4, 6, 10, 0.03f);
            m.Boulder(new(1, 0.06f, 0), new(0.9f, 0.9f, 0.84f), s_fur, 2, 6, 10, 0.03f);
            m.Boulder(new(-2.85f, 0.15f, 0), new(0.2f), s_shade, 1, 5, 7, 0);
            // The coat has a radius of 0.96 where the fur reaches about 0.9, so no fur pokes
            // through. The two bands below are wider still, at 0.985, and lie over the coat's ends
            // at 0.18 and 1 to hide its cut edges.
            m.Limb(new(0.18f, 0, 0), new(1, 0.02f, 0), 0.96f, 0.95f, Coat, 11);
            foreach (var x in (ReadOnlySpan<float>)[0.14f, 0.96f]) m.Limb(new(x, 0, 0), new(x + 0.09f, 0, 0), 0.985f, 0.98f, Sun, 11);
        });
        all.Node("head", new(1.55f, 0.25f, 0)).Mesh(m =>
        {
            m.Limb(new(-0.05f, -0.05f, 0), new(0.7f, 0.2f, 0), 0.62f, 0.46f, s_fur, 8);
            m.Boulder(new(0.9f, 0.25f, 0), new(0.56f, 0.5f, 0.52f), s_fur, 1, 6, 9, 0.02f);
            m.Limb(new(1.15f, 0.15f, 0), new(1.7f, 0.01f, 0), 0.3f, 0.24f, s_fur, 8);
            m.Boulder(new(1.79f, 0.1f, 0), new(0.14f, 0.12f, 0.16f), s_dark, 1, 5, 7, 0);
            m.Limb(new(1.3f, -0.11f, 0), new(1.65f, -0.17f, 0), 0.05f, 0.04f, s_dark, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.65f, 0.7f, side * 0.36f), new(0.14f, 0.18f, 0.16f), s_shade, 1, 5, 7, 0);
                m.Boulder(new(1.31f, 0.41f, side * 0.27f), new(0.08f), s_dark, 1, 5, 7, 0);
            }
        });
        // The pole hangs on the body and not on the head, so a turn of the head leaves it where it
        // is.
        AddLamp(all.Node("pole", new(1.3f, 0.75f, -0.5f)));
        // The legs start 0.5 below "all", which is 1.1 above the ground. Thigh and shin take up
        // 0.92 of that and leave 0.18 for the paw.
        var leg = new FourLegs.Leg(Thigh: 0.52f, Shin: 0.4f, Hip: 0.48f, Knee: 0.38f, Ankle: 0.3f);
        all.AddLegs("fore", new(1.1f, -0.5f, 0.5f), leg, s_fur, s_shade, AddPaw);
        all.AddLegs("hind", new(-1.95f, -0.5f, 0.5f), leg, s_fur, s_shade, AddPaw);
        all.Node("saddle", new(0.62f, 1.12f, 0));
        all.Node("harness", new(-0.45f, 0.9f, 0));
        return figure.AddMountParts(PolarBear.Name, MakeRules(), "bear_horn", "bear_growl").Breathes(new(1.95f, 0, 0), pause: 1.3f);
    }

    static void AddPaw(FacetMesh m) => m.Boulder(new(0.1f, -0.04f, 0), new(0.42f, 0.2f, 0.36f), s_shade, 3, 4, 7, 0);

    /// <summary>A lamp that swings from a pole over its muzzle.</summary>
    static void AddLamp(SceneObject pole)
    {
        pole.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.7f, 1.05f, 0), 0.05f, 0.045f, WoodDark, 5);
            m.Limb(new(0.7f, 1.05f, 0), new(1.6f, 1.1f, 0), 0.045f, 0.04f, WoodDark, 5);
        });
        // The lamp's origin lies near the end of the pole and everything below is drawn downwards
        // from it, so when a clip turns "lamp" it swings from where it hangs. The light is a node
        // of its own because it needs the shining material; it fills the space from -0.75 to -0.36
        // between base and hood.
        pole.Node("lamp", new(1.55f, 1.08f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0, -0.22f, 0), 0.02f, 0.02f, WoodDark, 5);
            m.Limb(new(0, -0.36f, 0), new(0, -0.2f, 0), 0.26f, 0.05f, s_dark, 8);
            m.Limb(new(0, -0.82f, 0), new(0, -0.75f, 0), 0.22f, 0.22f, s_dark, 8);
        }).Node("light", Vector3.Zero).Mesh(m => m.Limb(new(0, -0.75f, 0), new(0, -0.36f, 0), 0.17f, 0.2f, s_light, 8), Make.Shining);
    }

    /// <summary>
    /// In the walk, hind_l and fore_l start at 0 and 0.1, hind_r and fore_r at 0.5 and 0.6, so the
    /// two sides are half a cycle apart. The body rises twice in a cycle but rolls over and back
    /// once. Looped clips end on the key they start with, or they would jerk at the seam.
    /// </summary>
    static AnimatorRules MakeRules()
    {
        // Both legs on one side at once, as bears do: the whole bus sways.
        var walk = new Clip("walk", 0.72f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.18f, new(0, 0.1f, 0)), (0.36f, Vector3.Zero), (0.54f, new(0, 0.1f, 0)), (0.72f, Vector3.Zero))
            .Turn("all", (0, new(-4, 0, 0)), (0.36f, new(4, 0, 0)), (0.72f, new(-4, 0, 0))).Turn("head", (0, -4), (0.36f, 5), (0.72f, -4))
                .Turn("lamp", (0, -16), (0.36f, 16), (0.72f, -16))
            .Stride("fore_l", 0.1f, 40, 34, 56).Stride("fore_r", 0.6f, 40, 34, 56).Stride("hind_l", 0, 34, 40, 50).Stride("hind_r", 0.5f, 34, 40, 50);
        var leap = new Clip("leap", 0.8f, loops: true).Turn("all", 4).Turn("head", (0, 10), (0.4f, 4), (0.8f, 10))
            .Turn("lamp", (0, -50), (0.4f, -30), (0.8f, -50)).Hold("fore", 52, -24).Hold("hind", -50, -16);

        // Somebody has to be hugged, if only the air.
        var hug = new Clip("trick", 0.7f).Ease(EaseKind.BackOut).Turn("all", (0, 0), (0.18f, 30)).Turn("head", (0, 0), (0.18f, 26)).Turn("lamp", -60)
            .Hold("hind", -20, -20)
            .Turn("fore_l", (0, new(0, 0, 40)), (0.18f, new(-70, 0, 70)), (0.44f, new(34, 0, 78)))
                .Turn("fore_r", (0, new(0, 0, 40)), (0.18f, new(70, 0, 70)), (0.44f, new(-34, 0, 78))).Turn("fore_knee_l", -10).Turn("fore_knee_r", -10);

        // The end of the line.
        var sit = new Clip("sit", 2, loops: true).Turn("all", 34).Move("all", 0, -0.1f).Turn("head", (0, -24), (1, -14), (2, -24)).Turn("lamp", -34)
            .Hold("fore", -36, 8).Hold("hind", 54, -40);
        // A trick ends in "leap" and gets to "walk" from there. Walking turns into leaping only
        // when the bear is neither on the ground nor in water: with "!on_ground" alone, a swimming
        // bear would flip between the two states, as "in_water" sends it straight back to "walk".
        // No rule names "sit" as its source.
        return new AnimatorRules(PolarBear.Name).Parameter("speed").Parameter("rotation")
            .State("walk", walk).State("leap", leap).State("trick", hug).State("sit", sit).State("flail", FourLegs.Flail())
            .Go(null, "flail", "flail", 0.1f).Go("flail", "walk", "!flail").Go(null, "sit", "stopped", 0.4f)
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "walk", "on_ground", 0.08f)

            // In water, the bear paddles with the same steps as on land.
            .Go("leap", "walk", "in_water", 0.2f).Go("walk", "leap", "!on_ground & !in_water", 0.16f);
    }

    /// <summary>A horn with two tones, like that of any bus.</summary>
    [Asset("Sounds/bear_horn")]
    static Sound Horn() => Track.Cook("bear_horn", 0.8f, -17, t =>
    {
        // Both pitches sound together in each blast. The first blast lasts from 0 to 0.26, the
        // second from 0.3 to 0.76, which just fits into the 0.8 given to Cook.
        for (var i = 0; i < 2; i++)
            t.Note(i * 0.3f, 0.26f + i * 0.2f, Scale.Pitch(2), 0.3f, Wave.Square, 0.02f, 1)
                .Note(i * 0.3f, 0.26f + i * 0.2f, Scale.Pitch(-1), 0.3f, Wave.Square, 0.02f, 1);
    });

    [Asset("Sounds/bear_growl")]
    static Sound Growl() => Track.Cook("bear_growl", 0.8f, -17, t =>
        t.Tone(0, 0.75f, 96, 62, 0.35f, Wave.Saw, 0.08f, 1.5f, tremble: 0.1f).Noise(0, 0.7f, 520, 300, 0.25f, 0.4f, 0.08f, 2));
}
