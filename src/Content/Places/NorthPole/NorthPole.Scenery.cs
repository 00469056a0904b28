/*
 * Models the things frozen into the ice and the dark shapes that pass in front of the course, all
 * from simple solids in code. Relief.New and Silhouette.New each take a lambda that adds the parts
 * to a mesh. The asset paths built from Scenery are the ones that s_plain lists under Buried and
 * InFront, and s_floe and s_ridge take those lists over from it. Parts with a lower z lie nearer
 * to the viewer, which is how eyes, labels and spots stay visible on top of the bodies.
 */
using System.Numerics;

namespace Vornhale.Content;

// What hangs in the ice below the track, and what rushes past close to the camera.
static partial class NorthPole
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    // ---- in the cut face ----

    [Asset(Scenery + "narwhal")]
    static SceneObject Narwhal() => Relief.New("narwhal", 1.2f, 38, m =>
    {
        Colour skin = Colour.Hex("#7FA8C8"), spot = Colour.Hex("#4C7AA4"), belly = Colour.Hex("#D6F0F6");
        m.Boulder(Vector3.Zero, new(4.2f, 1.5f, 1), skin, 2, 8, 14, 0.02f);
        m.Boulder(new(0.5f, -0.55f, -0.4f), new(3.3f, 0.9f, 1), belly, 3, 7, 13, 0.02f);
        // Eight spots run along the back from x = -2.8 to 2.45. Their height comes from a hash of
        // the index, which makes the row look uneven.
        for (var i = 0; i < 8; i++) m.Boulder(new(-2.8f + 0.75f * i, 0.5f + 0.45f * FacetMesh.Hash(i, 2), -1.5f), new(0.26f, 0.2f, 0.2f), spot, i, 4, 7, 0.1f);
        m.Limb(new(3.8f, 0.2f, -1), new(8.8f, 0.7f, -1), 0.22f, 0.03f, Colour.Hex("#FFF3D0"), 6);
        // Five slanting bands wind up the tusk. They rise with it and get a little shorter, from
        // 0.38 to 0.34, as it thins, and z = -1.6 puts them in front of it.
        for (var i = 0; i < 5; i++)
            m.Limb(new(4.3f + 0.75f * i, 0.05f + 0.07f * i, -1.6f), new(4.5f + 0.75f * i, 0.43f + 0.06f * i, -1.6f), 0.05f, 0.05f, Colour.Hex("#C8A878"), 4);
        m.Boulder(new(3, 0.25f, -2), new(0.2f), s_ink, 1, 6, 8, 0);
        // The two halves of the tail mirror each other in y and share the points at x = -3.8 and
        // -5.4, which leaves a notch between the tips.
        m.Prism([new(-3.8f, 0), new(-6, 1.6f), new(-5.4f, 0)], 0.4f, skin);
        m.Prism([new(-3.8f, 0), new(-6, -1.6f), new(-5.4f, 0)], 0.4f, skin);
        m.Prism([new(1.4f, -0.7f), new(0, -2.2f), new(0.2f, -0.6f)], 0.4f, spot, -2);
    });

    [Asset(Scenery + "anchor")]
    static SceneObject Anchor() => Relief.New("anchor", 1.3f, -18, m =>
    {
        Colour iron = Colour.Hex("#2C5878"), light = Colour.Hex("#4A84A4");
        m.Limb(new(0, 2.8f, 0), new(0, -2.4f, 0), 0.3f, 0.42f, iron, 7);
        m.Limb(new(-1.5f, 2, -0.4f), new(1.5f, 2, -0.4f), 0.2f, 0.2f, light, 6);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Curve(new(0, -2.5f, 0), new(side * 1.3f, -2.6f, 0), new(side * 2.3f, -1.8f, 0), new(side * 2.6f, -0.5f, 0), 0.42f, 0.24f, iron, 6);
            // The fluke covers the end of the arm at (2.6, -0.5), so the two have to move
            // together.
            m.Prism([new(side * 2.6f, 0.5f), new(side * 2, -0.7f), new(side * 3.1f, -0.6f)], 0.4f, light, -1);
        }
        for (var i = 0; i < 9; i++)
        {
            // A link starts every 0.7 but is only 0.62 long, which leaves a gap of 0.08. The last
            // one, i = 8, runs from 5.6 to 6.22.
            float from = i * 0.7f, to = from + 0.62f;
            // Thick light links alternate with thin dark ones, like a chain seen flat and edge on
            // by turns.
            m.Limb(new(from * 0.8f, 3.2f + from * 0.7f, 0), new(to * 0.8f, 3.2f + to * 0.7f, 0), i % 2 == 0 ? 0.24f : 0.12f, i % 2 == 0 ? 0.24f : 0.12f,
                i % 2 == 0 ? light : iron, 6);
        }
    });

    [Asset(Scenery + "bottle")]
    static SceneObject Bottle() => Relief.New("bottle", 1.5f, 64, m =>
    {
        Colour glass = Colour.Hex("#3E9A7C"), light = Colour.Hex("#8FE0B4");
        m.Limb(new(0, -2, 0), new(0, 0.9f, 0), 1, 1, glass, 10);
        // Each section begins at the height and width where the one below ends, so the glass shows
        // no step. The cork starts 0.1 below the rim to sit inside the neck.
        m.Limb(new(0, 0.9f, 0), new(0, 1.8f, 0), 1, 0.38f, glass, 10);
        m.Limb(new(0, 1.8f, 0), new(0, 2.8f, 0), 0.38f, 0.38f, glass, 8);
        m.Limb(new(0, 2.7f, 0), new(0, 3.2f, 0), 0.3f, 0.36f, s_plank, 7);
        m.Limb(new(-0.55f, -1.6f, -2), new(-0.55f, 0.6f, -2), 0.12f, 0.12f, light, 5);
        m.Box(new(0.2f, -0.5f, -2), new(0.9f, 1.8f, 0.2f), Colour.Hex("#FFF0CC"), 0.12f);
        for (var i = 0; i < 3; i++) m.Box(new(0.2f, -0.05f - 0.4f * i, -4), new(0.6f, 0.1f, 0.2f), s_hull, 0.12f);
        m.Limb(new(0.2f, 0.6f, -4), new(0.2f, 0.2f, -4), 0.15f, 0.15f, s_red, 6);
    });

    [Asset(Scenery + "octopus")]
    static SceneObject Octopus() => Relief.New("octopus", 1.2f, 8, m =>
    {
        Colour skin = Colour.Hex("#D8705C"), shade = Colour.Hex("#B0525A"), boot = Colour.Hex("#FFC25A");
        for (var i = 0; i < 8; i++)
        {
            // The arms spread evenly around the middle, with way from -3.5 to 3.5. The square
            // lifts the outer ones: drop is -1.24 for the first arm and -3.16 for the fourth.
            float way = i - 3.5f, reach = 1.15f * way, drop = -3.2f + 0.16f * way * way;
            m.Curve(new(0.3f * way, -0.3f, 0), new(0.7f * way, -1.6f, 0), new(1.4f * reach, -1 - 0.2f * i % 2, 0), new(reach + 0.2f * way, drop, 0), 0.4f,
                0.18f, i % 2 == 0 ? skin : shade, 7);
            m.Limb(new(reach + 0.2f * way, drop + 0.3f, -1), new(reach + 0.2f * way, drop - 0.5f, -1), 0.28f, 0.3f, boot, 7);
            // The foot is shifted by 0.3 to the same side on every arm, so all the boots point one
            // way.
            m.Boulder(new(reach + 0.2f * way + 0.3f, drop - 0.55f, -1), new(0.5f, 0.22f, 0.3f), boot, i, 4, 7, 0);
        }
        m.Boulder(new(0, 1.1f, -1), new(1.7f, 2, 1), skin, 2, 8, 12, 0.02f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(side * 0.65f, 0.5f, -3), new(0.42f, 0.5f, 0.3f), s_snow, 1, 6, 9, 0);
            // The 0.1 is not multiplied by side, so both pupils sit right of the centre of their
            // eyes and look the same way.
            m.Boulder(new(side * 0.6f + 0.1f, 0.42f, -5), new(0.2f, 0.26f, 0.2f), s_ink, 1, 5, 8, 0);
        }
        m.Curve(new(-0.5f, -0.3f, -4), new(-0.2f, -0.6f, -4), new(0.2f, -0.6f, -4), new(0.5f, -0.3f, -4), 0.08f, 0.08f, s_ink, 4);
    });

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_night = Colour.Hex("#0E2C50");

    [Asset(Scenery + "near_berg")]
    static SceneObject NearBerg() => Silhouette.New("near_berg", s_night, 0.5f, m =>
    {
        foreach (var (x, top, width) in (ReadOnlySpan<(float, float, float)>)[(-6.5f, -10, 4), (0, -2, 4.6f), (6, -7, 3.8f)])
        {
            // The lower part ends at top - 6 with the width at which the upper part begins. The
            // lowest of these joints is at -10 - 6 = -16, and Silhouette.Foot has to stay below
            // it.
            m.Limb(new(x, Silhouette.Foot, 0), new(x + 0.5f, top - 6, 0), width * 1.35f, width, s_deep, 6);
            m.Limb(new(x + 0.5f, top - 6, 0), new(x + 0.2f * width, top, 0), width, 0.1f, s_blue, 6);
        }
    });

    /// <summary>The rigging of a ship that nobody sails any more.</summary>
    [Asset(Scenery + "near_rigging")]
    static SceneObject NearRigging() => Silhouette.New("near_rigging", s_night, 0.72f, m =>
    {
        m.Limb(new(-3, Silhouette.Foot, 0), new(2.4f, 1, 0), 0.95f, 0.4f, s_hull, 7);
        m.Limb(new(-7.6f, -11.4f, -0.8f), new(6.6f, -5.6f, -0.8f), 0.42f, 0.3f, s_plank, 6);
        m.Limb(new(-3.6f, -5.4f, -0.8f), new(5.4f, -1.7f, -0.8f), 0.3f, 0.22f, s_plank, 6);
        // Two stays run from near the masthead down to the foot, and two ropes join the ends of
        // the yards. Their points repeat the yards' coordinates above, so move them together.
        foreach (var (from, to) in (ReadOnlySpan<(Vector2, Vector2)>)[(new(2.2f, 0.5f), new(9, Silhouette.Foot)), (new(2.2f, 0.5f), new(-13, Silhouette.Foot)),
            (new(6.6f, -5.6f), new(5.4f, -1.7f)), (new(-7.6f, -11.4f), new(-3.6f, -5.4f))])
            m.Limb(new(from, 0), new(to, 0), 0.13f, 0.13f, s_hull, 4);
        m.Triangle(new(-6.6f, -11.2f, -1), new(2, -7.8f, -1), new(-3.8f, -19, -1), s_rope, -Vector3.UnitZ);
    });
}
