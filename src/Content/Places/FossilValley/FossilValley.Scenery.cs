/*
 * Builds the templates for three depths of the scene: fossils set into the cut face, hot springs
 * beside and above the track, and dark shapes close to the camera. Most methods stand alone and
 * put together one template from simple solids. Prisms is the exception: it draws into the mesh of
 * a hillside it is given and returns that hillside, so that calls can be chained. The near plants
 * reuse Frond, Curl and Snag at a larger size. A smaller z is nearer to the viewer throughout,
 * which decides what covers what.
 */
using System.Numerics;

namespace Vornhale.Content;

// What the valley keeps in its layers, what steams beside the track, and what rushes past close to the camera.
static partial class FossilValley
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    // ---- in the cut face ----

    static readonly Colour s_fossil = Colour.Hex("#F3DDB0"), s_fossilShade = Colour.Hex("#DDB27C");

    [Asset(Scenery + "ammonite")]
    static SceneObject Ammonite() => Relief.New("ammonite", 1.6f, 20, m =>
    {
        // The 25 pieces of 0.52 radians make a little over two turns, while the reach shrinks from
        // 1.9 to about 0.3.
        for (var i = 0; i < 25; i++)
        {
            // The end angle b is the start angle of the next piece, so the pieces join without
            // gaps. The thickness is a fifth of the reach and shrinks with it.
            float a = i * 0.52f, b = a + 0.52f, from = 1.9f * MathF.Exp(-a * 0.14f), to = 1.9f * MathF.Exp(-b * 0.14f);
            m.Limb(new(MathF.Cos(a) * from, MathF.Sin(a) * from, 0), new(MathF.Cos(b) * to, MathF.Sin(b) * to, 0), from * 0.2f, to * 0.2f, i % 2 == 0 ? s_fossil
                : s_fossilShade, 5);
        }
    });

    [Asset(Scenery + "old_fish")]
    static SceneObject OldFish() => Relief.New("old_fish", 1.35f, -16, m =>
    {
        for (var i = 0; i < 12; i++)
        {
            // The ribs measure 0.82 at the tail, 1.7 in the middle and 0.37 behind the head. A
            // thirteenth piece would have ribs of no length, and further ones would turn over.
            float x = -5 + 0.72f * i, rib = 1.7f * MathF.Sin(MathF.PI * (i * 0.07f + 0.16f));
            // The height of next uses the sine that here gets one round later, which keeps the
            // spine in one piece. It ends at x = 3.64, just inside the skull, which starts at 3.5.
            Vector3 here = new(x, 0.4f * MathF.Sin(i * 0.4f), 0), next = new(x + 0.72f, 0.4f * MathF.Sin(i * 0.4f + 0.4f), 0);
            m.Limb(here, next, 0.15f, 0.15f, s_fossil, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(here, here + new Vector3(-0.4f, side * rib, 0), 0.11f, 0.04f, s_fossil, 4);
        }
        m.Prism([new(3.5f, -0.5f), new(3.8f, 0.7f), new(4.9f, 0.6f), new(6.3f, -0.5f), new(5, -1), new(3.9f, -0.9f)], 0.5f, s_fossil, -1);
        m.Boulder(new(4.7f, 0, -2), new(0.28f, 0.28f, 0.3f), s_hollow, 1, 5, 7, 0);
    });

    [Asset(Scenery + "egg")]
    static SceneObject Egg() => Relief.New("egg", 1.15f, 14, m =>
    {
        Colour skin = Colour.Hex("#6FA8A0"), dark = Colour.Hex("#4E8A92");
        // Depth makes the layers, not the order of the calls. The front of the shell lies at z =
        // -1, the filling at -2, the body at -3.8 and the head at -4.8, so each shows in front of
        // the one before.
        m.Boulder(Vector3.Zero, new(2.3f, 3, 1), s_fossil, 1, 9, 14, 0);
        m.Boulder(new(0, 0, -1.4f), new(1.85f, 2.5f, 0.6f), Colour.Hex("#C98A52"), 2, 9, 14, 0.02f);
        m.Boulder(new(-0.2f, -0.7f, -3), new(1.25f, 1.2f, 0.8f), skin, 3, 7, 11, 0.03f);
        m.Curve(new(0.6f, -1.4f, -3), new(1.7f, -0.8f, -3), new(1.5f, 0.7f, -3), new(0.9f, 1.3f, -3), 0.4f, 0.12f, dark, 6);
        m.Boulder(new(-0.1f, 0.75f, -4), new(0.95f, 0.75f, 0.8f), skin, 4, 7, 10, 0.02f);
        m.Box(new(-0.35f, 0.7f, -6), new(0.4f, 0.09f, 0.2f), Colour.Hex("#2E4C5A"), -0.1f);
        for (var i = 0; i < 3; i++) m.Cone(new(-0.55f + 0.4f * i, 1.35f, -4), 0.12f, 0.36f, s_fossil, 4);
    });

    /// <summary>The skeleton of a saurian whose neck was too long to be buried straight.</summary>
    [Asset(Scenery + "long_neck")]
    static SceneObject LongNeck() => Relief.New("long_neck", 1.5f, -12, m =>
    {
        // Tail, back and neck are three curves that share their end points, (-1.5, 2.2) and (3,
        // 0.2). Moving one of these points means moving it in both curves.
        m.Curve(new(-7.5f, -1, 0), new(-5, -0.5f, 0), new(-4, 2.2f, 0), new(-1.5f, 2.2f, 0), 0.1f, 0.42f, s_fossil, 8);
        m.Curve(new(-1.5f, 2.2f, 0), new(0.5f, 2.4f, 0), new(2, 1.4f, 0), new(3, 0.2f, 0), 0.42f, 0.38f, s_fossil, 5);
        m.Curve(new(3, 0.2f, 0), new(5, -2, 0), new(7, -1, 0), new(6.4f, 2.2f, 0), 0.36f, 0.2f, s_fossil, 8);
        // The upper ends sink from 2.1 to about 0.48 in a growing curve, as the back bends down
        // towards the neck.
        for (var i = 0; i < 6; i++)
            m.Curve(new(-1.6f + 0.75f * i, 2.1f - 0.13f * i * i * 0.5f, -1), new(-2.3f + 0.75f * i, 1, -1), new(-2.2f + 0.75f * i, -0.6f, -1),
                new(-1.2f + 0.75f * i, -1.3f, -1), 0.15f, 0.06f, s_fossil, 4);
        foreach (var x in (ReadOnlySpan<float>)[-2.4f, 2.4f])
        {
            m.Limb(new(x, 0.8f, -1), new(x - 0.5f, -1.7f, -1), 0.26f, 0.2f, s_fossilShade, 6);
            m.Limb(new(x - 0.5f, -1.7f, -1), new(x + 0.2f, -3.6f, -1), 0.22f, 0.26f, s_fossilShade, 6);
        }
        m.Boulder(new(5.9f, 2.6f, -1), new(0.95f, 0.5f, 0.6f), s_fossil, 2, 6, 9, 0.03f);
        m.Boulder(new(5.9f, 2.7f, -3), new(0.16f, 0.16f, 0.3f), s_hollow, 1, 4, 6, 0);
    });

    // ---- hot springs ----

    /// <summary>Basins at different heights, with water of a different shade in each.</summary>
    [Asset(Scenery + "basins")]
    static SceneObject Basins()
    {
        Colour rim = Colour.Hex("#FFF4DC"), side = Colour.Hex("#F2B07C"), deep = Colour.Hex("#D98A6C");
        return Make.Template("basins").Mesh(m =>
        {
            m.HasNoBack = true;
            foreach (var (x, y, z, size, water) in (ReadOnlySpan<(float, float, float, float, string)>)[(-3, 2.2f, 5, 5, "#4FC4C8"),
                (4.5f, -0.6f, 2.5f, 4.4f, "#6FD8CC"), (10.5f, -3.4f, 0, 3.6f, "#A8E4C0"), (-8, 1.4f, -1, 2.6f, "#8FE0CC")])
            {
                Vector3 top = new(x, y, z);
                m.Limb(top - new Vector3(0, 5, 0), top - new Vector3(0, 1.5f, 0), size * 1.35f, size * 1.2f, deep, 13, 0.75f);
                m.Limb(top - new Vector3(0, 1.5f, 0), top, size * 1.16f, size * 1.06f, side, 13, 0.75f);
                m.Limb(top, top + new Vector3(0, 0.35f, 0), size * 1.1f, size * 1.04f, rim, 13, 0.75f);
                // The water stands 0.07 higher than the rim, or the rim would cover it, and is
                // narrower, so that a band of the rim stays visible. For a size of 5 that band is
                // 1 unit wide.
                m.Limb(top, top + new Vector3(0, 0.42f, 0), size * 0.86f, size * 0.84f, Colour.Hex(water), 13, 0.75f);
            }
        }, s_bright).Particles("steam", new(0, 3, 3), p =>
        {
            p.shape = ParticleShape.Lump;
            // Even if each puff lived for the full 3.6 seconds, about eight would be in the air at
            // once, so the limit of 9 does not interrupt the steam.
            p.rate = 2.2f; p.maxParticles = 9; p.lifetime = (2.4f, 3.6f);
            p.size = (1.2f, 2.8f); p.scale = (0.1f, 1, 0); p.spread = 14; p.speed = (1.6f, 3.4f); p.box = new(12, 0.4f, 3);
            (p.startColour, p.endColour) = (Colour.Hex("#FFF8EC"), Colour.Hex("#FFE9CC"));
        }, s_steam);
    }

    /// <summary>Pools far up the hill, ringed by whatever likes it that hot: blue in the middle, then green, yellow, orange and rust.</summary>
    static Hillside Prisms(this Hillside hill)
    {
        const int corners = 11;
        ReadOnlySpan<(float Reach, string Colour)> rings = [(1, "#D8784A"), (0.86f, "#F2A84A"), (0.72f, "#F6DC7C"), (0.58f, "#7CCBA0"), (0.42f, "#3FA6C4")];
        // Pools keep 20 units away from both ends, and a hill no longer than 40 gets none.
        // Position and length feed the Hash, so the gaps differ along the hill.
        for (var x = 20f; x < hill.Length - 20; x += 70 + 60 * FacetMesh.Hash(x, hill.Length))
        {
            float depth = 27 + 13 * FacetMesh.Hash(hill.Length, x), size = 7 + 6 * FacetMesh.Hash(x, depth);
            for (var ring = 0; ring < rings.Length; ring++)
            {
                // Each band reaches inwards to where the next begins, for example from 1 to 0.86.
                // The last goes to 0 and fills the middle.
                float from = rings[ring].Reach, to = ring + 1 < rings.Length ? rings[ring + 1].Reach : 0;
                for (var i = 0; i < corners; i++)
                    hill.Mesh.Quad(On(i, from), On(i + 1, from), On(i + 1, to), On(i, to), Colour.Hex(rings[ring].Colour), Vector3.UnitY);
            }

            Vector3 On(int corner, float reach)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / corners);
                // The remainder makes corner 11 equal to corner 0, which closes the outline. The
                // Hash does not depend on the ring, so neighbouring bands share their edge.
                var far = reach * size * (0.9f + 0.2f * FacetMesh.Hash(corner % corners, x));
                // The pool is an oval, wider along the track than up the hill. It is lifted by
                // 0.25, as it would otherwise lie in the same surface as the ground.
                return hill.On(x + 1.25f * far * cos, depth + 0.8f * far * sin) + new Vector3(0, 0.25f, 0);
            }
        }
        return hill;
    }

    /// <summary>A spout of water far up the hill. It comes and goes, and is harmless.</summary>
    [Asset(Scenery + "spout")]
    static SceneObject Spout() => Make.Template("spout").Child("water", Vector3.Zero, water => water.Mesh(m =>
    {
        // The jets are drawn at full height. The clip scales the child named "water", from nothing
        // and back to nothing, so the loop has no jump.
        Colour white = Colour.Hex("#FFF8EC"), shade = Colour.Hex("#E4EFE4");
        m.HasNoBack = true;

        // Jets that fan out from the ground and fall back on all sides.
        for (var i = 1; i < 15; i++)
        {
            // Steps of 2.4 radians are close to the golden angle, so the 14 jets spread evenly
            // without forming rows. Later jets land further out and rise less high.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            Vector3 away = 0.9f * MathF.Sqrt(i) * new Vector3(cos, 0, sin), up = new(0, 9 - 0.35f * i, 0);
            m.Curve(-Vector3.UnitY, 0.3f * away + 0.7f * up, 0.8f * away + 1.2f * up, 1.3f * away + 0.6f * up, 0.5f, 0.1f, i % 2 == 0 ? white : shade, 5);
        }
    }, s_steam)).Plays(new Clip("spout", 5.3f, loops: true).Ease(EaseKind.SineInOut)
        .Scale("water", (0, Vector3.Zero), (1.4f, Vector3.Zero), (1.8f, new(0.9f, 1.15f, 0.9f)), (2.3f, new(1.08f, 0.95f, 1)), (2.9f, new(0.96f, 1.06f, 1)),
            (3.5f, new(1.05f, 0.94f, 1)), (4.2f, new(1.2f, 0, 1.2f)), (5.3f, Vector3.Zero)));

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_shade = Colour.Hex("#1C3A48"), s_ember = Colour.Hex("#2E2036");

    [Asset(Scenery + "near_fern")]
    static SceneObject NearFern() => Silhouette.New("near_fern", s_shade, 0.72f, m =>
    {
        // Wherever the foot lies, the stem's height is chosen so that it ends at -11. The fronds
        // start at -12, inside its top.
        m.Cone(new(0, Silhouette.Foot, 0), 1.4f, -Silhouette.Foot - 11, s_stem, 6, 1, 0.9f);
        for (var i = 0; i < 17; i++)
            Frond(m, new(0, -12, 0), i * 2.4f, 6.5f + 3 * FacetMesh.Hash(i, 2), 0.5f + 1.3f * FacetMesh.Hash(i, 4), 0.3f, s_leaf, i % 2 == 0 ? s_tip
                : s_leafLight, 0.16f);
    });

    [Asset(Scenery + "near_curls")]
    static SceneObject NearCurls() => Silhouette.New("near_curls", s_shade, 0.72f, m =>
    {
        // Rooted deeper than most silhouettes: its fronds curl downhill, where the track is already lower, and would otherwise hide what is on it.
        Curl(m, new(0, Silhouette.Foot - 8, 0), 8, s_leaf, s_tip);
        // A curl's stem is 3.1 times its size, so this one ends about 3.4 lower than the first,
        // although it is rooted 4 higher.
        Curl(m, new(-7, Silhouette.Foot - 4, 1), 5.6f, s_leaf, s_tip);
        for (var i = 0; i < 7; i++) Frond(m, new(3, -17, -1), i * MathF.Tau / 7, 9, 0.9f, 0.5f, s_leaf, s_leafLight, 0.15f);
    });

    [Asset(Scenery + "near_ribs")]
    static SceneObject NearRibs() => Silhouette.New("near_ribs", s_ember, 0.62f, m =>
    {
        for (var i = 0; i < 3; i++)
        {
            // Each rib stands 9 further right and 3 lower than the last, and is 1 shorter, so the
            // tips descend by 4 each time.
            Vector3 foot = new(i * 9 - 9, Silhouette.Foot - 3 * i, 0);
            m.Curve(foot, foot + new Vector3(-4, 13, 0), foot + new Vector3(-4, 23, 0), foot + new Vector3(3, 28 - i, 0), 1.7f, 0.1f, s_oldBone, 9);
        }
    });

    [Asset(Scenery + "near_snag")]
    static SceneObject NearSnag() => Silhouette.New("near_snag", s_ember, 0.75f, m =>
    {
        Snag(m, new(0, Silhouette.Foot, 0), 4.6f, 6.2f, 1);
        // The colour repeats the bark in Snag, so that stump and ground become one shape; a change
        // there belongs here too.
        m.Boulder(new(-3, -25, 0), new(9, 9, 4), Colour.Hex("#5C4656"), 4, 6, 8, 0.2f);
    });
}
