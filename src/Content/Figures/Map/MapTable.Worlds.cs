/*
 * Builds six small worlds out of faceted meshes, one method for each world, which hangs named
 * nodes below the scene object it is given. Most shapes are drawn inside a callback that receives
 * the mesh, with y up and the middle of the ground at x = z = 0. A part gets a node of its own
 * when it needs another material or has to move by itself. Ground and Crag supply the land, while
 * Aurora and DrawSaucer also serve the cloths, so changes to them show there too. Shapes are
 * placed by plain numbers that refer to one another, so moving one often means moving its
 * neighbours.
 */
using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

// Each small world has a landmark by which it is recognised from across the room. The front of a world faces -z.
static partial class MapTable
{
    /// <summary>
    /// Shared by parts of all six worlds and by the saucer that peeps round a cloth, so a change
    /// here shows in all of them. It is two-sided because single sheets, such as the flag on the
    /// frosty peak, are also seen from behind.
    /// </summary>
    static readonly Material s_glowing = new("Map glow") { Emission = 0.35f, IsTwoSided = true };

    /// <summary>The material of the northern lights. It is not a glow, which would look white over the pale ground of the table.</summary>
    static readonly Material s_northernLights = new("Map lights", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2450 };

    static Colour Hex(string colour) => Colour.Hex(colour);

    /// <summary>A low disc of facets in shades between two colours.</summary>
    static void Ground(FacetMesh m, string light, string dark, int seed, float height = 0.62f)
    {
        // Three rings of twelve corners reach out to 3.1. Corners are worked out afresh for each
        // facet that touches them, so the facets join only because Hash gives the same value for
        // the same arguments.
        const int Sides = 12, Rings = 3;
        const float Radius = 3.1f;
        Colour a = Hex(light), b = Hex(dark);
        for (var ring = 0; ring < Rings; ring++)
            for (var k = 0; k < Sides; k++)
            {
                m.Triangle(At(ring, k), At(ring + 1, k), At(ring + 1, k + 1), Colour.Lerp(a, b, FacetMesh.Hash(k, ring + seed)), Vector3.UnitY);
                // The other half of the same patch hashes k + 5 instead of k, so that the two
                // halves can differ in shade.
                m.Triangle(At(ring, k), At(ring, k + 1), At(ring + 1, k + 1), Colour.Lerp(a, b, FacetMesh.Hash(k + 5, ring + seed)), Vector3.UnitY);
            }
        // A skirt closes the side of the disc from the rim down to 0.3. The disc lies round the
        // origin, so a rim corner's own position serves as its outward direction.
        for (var k = 0; k < Sides; k++)
            m.Quad(At(Rings, k), At(Rings, k + 1), At(Rings, k + 1) with { Y = 0.3f }, At(Rings, k) with { Y = 0.3f }, b, At(Rings, k));

        Vector3 At(int ring, int k)
        {
            // Odd rings are turned by half a step, which staggers the facets: corner 0 lies at 15
            // degrees on ring 1 and at 0 degrees on ring 2.
            var (sin, cos) = MathF.SinCos((k + 0.5f * (ring % 2)) * MathF.Tau / Sides);
            var reach = ring * Radius / Rings;
            // The loops ask for corner k + 1, which reaches 12. The remainder gives it the bump of
            // corner 0; without it, the ring would not close. The rim gets no bump, so that the
            // skirt has a level upper edge.
            return new Vector3(cos * reach, height + (ring == Rings ? 0 : 0.18f * FacetMesh.Hash(ring * 3 + k % Sides, seed)), sin * reach);
        }
    }

    /// <summary>A steep rock, made of rough rings.</summary>
    static void Crag(FacetMesh m, Vector3 foot, Vector3 size, string light, string dark, int seed)
    {
        const int Sides = 8;
        // Radius and height of the four rings as shares of the rock's size, from the foot up. Both
        // lists must have as many entries as there are rings.
        ReadOnlySpan<float> radii = [1.05f, 0.95f, 0.55f, 0.1f], heights = [0, 0.34f, 0.72f, 1];
        Colour a = Hex(light), b = Hex(dark);
        // All corners are worked out before any facet is drawn, as a facet needs its neighbours on
        // the same ring and on the ring above.
        Span<Vector3> rings = stackalloc Vector3[4 * Sides];
        for (var ring = 0; ring < 4; ring++)
            for (var k = 0; k < Sides; k++)
            {
                // Each ring is twisted by 0.3 of a step, or 13.5 degrees, against the one below.
                // The seed is added in radians and turns the whole rock.
                var (sin, cos) = MathF.SinCos((k + 0.3f * ring) * MathF.Tau / Sides + seed);
                // A hash of 0 pulls the corner in to 0.8 of the ring's radius, and a hash of 1
                // pushes it out to 1.2.
                var reach = radii[ring] * (0.8f + 0.4f * FacetMesh.Hash(seed + k * 3.1f, ring * 1.7f));
                rings[ring * Sides + k] = foot + new Vector3(cos * reach * size.X, heights[ring] * size.Y, sin * reach * size.Z);
            }
        for (var ring = 0; ring < 3; ring++)
            for (var k = 0; k < Sides; k++)
            {
                // The last side, k = 7, joins up with corner 0 again.
                int next = (k + 1) % Sides, below = ring * Sides, above = below + Sides;
                // The direction from the foot to the middle of the lower edge points out of the
                // rock, and serves both triangles of the patch.
                var outward = (rings[below + k] + rings[below + next]) / 2 - foot;
                m.Triangle(rings[below + k], rings[below + next], rings[above + k], Colour.Lerp(b, a, FacetMesh.Hash(seed + k, ring)), outward);
                m.Triangle(rings[below + next], rings[above + next], rings[above + k], Colour.Lerp(b, a, FacetMesh.Hash(seed + k + 9, ring)), outward);
            }
        // The tip stands a little above the top ring. For a height of 5.2 on a foot at 0.5, the
        // ring is at 5.7 and the tip at 5.96.
        for (var k = 0; k < Sides; k++)
            m.Triangle(foot + new Vector3(0, size.Y * 1.05f, 0), rings[3 * Sides + k], rings[3 * Sides + (k + 1) % Sides], a, Vector3.UnitY);
    }

    static void FrostPeaks(SceneObject o)
    {
        o.Node("peak", default).Mesh(m =>
        {
            Ground(m, "#F4F4FF", "#D8DCF8", 1);
            // The rocks start at 0.5, below the ground's lowest surface at 0.62, so that no gap
            // shows under them where the ground is uneven.
            Crag(m, new(0.2f, 0.5f, 0.6f), new(2.1f, 5.2f, 1.9f), "#F4F4FF", "#C9CEF2", 3);
            Crag(m, new(-1.5f, 0.5f, 0.9f), new(1.2f, 2.8f, 1.1f), "#F4F4FF", "#C9CEF2", 7);
            Crag(m, new(1.9f, 0.5f, 1), new(0.95f, 2.2f, 0.9f), "#9298BE", "#70749A", 5);
            // A fir is three cones, each 0.6 high but only 0.3 above the last, so that they
            // overlap by half. Their radii shrink from 0.5 to 0.38 and 0.26, all times the tree's
            // size.
            foreach (var (x, z, size) in new[] { (-1.9f, -1.2f, 1.2f), (-2.4f, -0.3f, 0.9f), (1.9f, -1.3f, 1.15f), (2.5f, -0.3f, 0.85f), (-0.9f, -2.3f, 0.8f) })
                for (var i = 0; i < 3; i++)
                    m.Cone(new(x, 0.7f + i * 0.3f * size, z), (0.5f - i * 0.12f) * size, 0.6f * size, Colour.Lerp(Hex("#225462"), Hex("#3A7C76"), i / 2f), 7,
                        i);
            m.Limb(new(0.75f, 0.7f, -1.9f), new(0.75f, 2.9f, -1.9f), 0.07f, 0.06f, s_lightWood, 5);
            // The flag's upright edge at x = 0.8 lies just inside the pole, so that the two look
            // joined.
            m.Triangle(new(0.8f, 2.85f, -1.95f), new(2, 2.5f, -1.95f), new(0.8f, 2.1f, -1.95f), Hex("#E8483A"), -Vector3.UnitZ);
        }, s_glowing);
    }

    static void FossilValley(SceneObject o)
    {
        o.Node("volcano", default).Mesh(m =>
        {
            Ground(m, "#F0C070", "#D89A50", 2);
            // The lower cone ends at height 2 with radius 1.35, just where the upper one begins.
            // Change both together, or a step appears in the slope.
            m.Cone(new(0, 0.5f, 0.8f), 2.1f, 1.5f, Hex("#9A6450"), 9, 0, 1.35f);
            m.Cone(new(0, 2, 0.8f), 1.35f, 1.5f, Hex("#7C4C48"), 9, 0.2f, 0.62f);
            foreach (var (x, z) in new[] { (-2.5f, 0.6f), (2.5f, 0.9f), (-2.2f, 1.6f), (2, 2), (-2.6f, -0.6f) })
                for (var i = 0; i < 6; i++)
                {
                    // Adding x, in radians, turns the fronds differently on each palm. A frond
                    // rises to 1.25 and then droops to 0.98, and its two limbs share the point in
                    // between.
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + x);
                    m.Limb(new(x, 0.7f, z), new(x + cos * 0.62f, 1.25f, z + sin * 0.62f), 0.11f, 0.05f, Hex("#4E8F4A"), 4);
                    m.Limb(new(x + cos * 0.62f, 1.25f, z + sin * 0.62f), new(x + cos * 0.95f, 0.98f, z + sin * 0.95f), 0.06f, 0.01f, Hex("#7CB85A"), 4);
                }
        });
        o.Node("ribs", default).Mesh(m =>
        {
            var bone = Hex("#FFF1D2");
            // From front to back, the ribs stand further apart and grow taller: the tops go from
            // 2.7 to 3.6.
            for (var i = 0; i < 4; i++)
                foreach (var side in new[] { -1, 1 })
                {
                    // Each rises to a point, so that it looks like a rib from the neighbours, too.
                    float z = -2.35f + i * 0.85f, x = 1.1f + 0.16f * i, top = 2.7f + 0.3f * i;
                    m.Curve(new(side * x, 0.5f, z), new(side * (x + 1.2f), 1, z - 0.2f), new(side * (x + 1), top - 0.6f, z),
                        new(side * (x - 0.5f), top, z + 0.5f), 0.22f, 0.01f, bone, 6);
                }
            m.Boulder(new(-0.1f, 1.2f, -2.35f), new(0.62f, 0.5f, 0.55f), bone, 1, 6, 9, 0.03f);
            m.Limb(new(-0.1f, 1.08f, -2.5f), new(-0.15f, 0.85f, -3.3f), 0.42f, 0.26f, bone);
            foreach (var side in new[] { -1, 1 }) m.Boulder(new(-0.1f + side * 0.3f, 1.3f, -2.78f), new(0.15f, 0.15f, 0.1f), s_darkWood, 1, 4, 6, 0);
        }, s_glowing);

        // The wind carries the smoke off to one side, and that is how everybody sees it: seen from its end, it would not be taken for smoke.
        var smoke = o.Node("smoke", new(0, 0, 0.8f)).Mesh(m =>
        {
            foreach (var (x, y, z, size) in new[] { (0.1f, 3.75f, 0, 0.42f), (0.75f, 4.2f, -0.1f, 0.62f), (1.6f, 4.6f, 0.3f, 0.85f),
                (1.9f, 4.75f, -0.6f, 0.75f), (2.75f, 4.85f, -0.05f, 0.9f), (3.7f, 4.8f, -0.2f, 0.55f) })
                m.Boulder(new(x, y, z), new Vector3(1.25f, 0.62f, 1) * size, Colour.Lerp(Hex("#FFE9DC"), Hex("#B4ACC8"), x / 3), (int)(x * 10), 5, 8, 0.12f);
        }, s_glowing);
        // TurnsAfterViewer turns the parent of its object, so it sits on an empty child of the
        // smoke. Added to the smoke itself, it would turn the whole world. The smoke's node stands
        // on the volcano's axis, z = 0.8, so that the smoke swings round the crater.
        smoke.Node("wind", default).Add<TurnsAfterViewer>();
        o.Node("lava", default).Mesh(m =>
        {
            // The lava lies just below the crater's edge, which is at height 3.5 with radius 0.62.
            // The two limbs after it share an end point and a thickness there, so that the stream
            // runs on unbroken towards the front.
            m.Cone(new(0, 3.42f, 0.8f), 0.6f, 0.06f, Hex("#FFB43C"), 9, 0.2f, 0.2f);
            m.Limb(new(0.22f, 3.5f, 0.3f), new(0.5f, 2.1f, -0.42f), 0.17f, 0.2f, Hex("#FF6A2A"), 6);
            m.Limb(new(0.5f, 2.1f, -0.42f), new(0.72f, 0.9f, -1.1f), 0.2f, 0.26f, Hex("#FF5A1F"), 6);
        }, Make.Shining);
    }

    static void StormCanyon(SceneObject o)
    {
        o.Node("mesas", default).Mesh(m =>
        {
            Ground(m, "#E09A6C", "#C87850", 3);
            Mesa(-1.5f, 0.9f, 1.15f, 3, 1);
            Mesa(-2.2f, -1, 0.62f, 1.5f, 2);
            Mesa(1.9f, 1.5f, 0.85f, 2.1f, 4);
            m.Limb(new(2.1f, 0.6f, -1.5f), new(2.1f, 1.7f, -1.5f), 0.15f, 0.14f, Hex("#5E8A54"), 6);
            m.Limb(new(2.1f, 1.1f, -1.5f), new(2.5f, 1.5f, -1.5f), 0.1f, 0.09f, Hex("#5E8A54"), 5);

            void Mesa(float x, float z, float radius, float height, int seed)
            {
                string[] bands = ["#A8443C", "#D4694A", "#B8503E", "#E8865A"];
                // Each band starts where the last one ends, a quarter of the height further up.
                // The odd bands are drawn in to 0.92, which makes ledges: for radius 1, band 1
                // ends at 0.89 and band 2 juts out again to 0.92.
                for (var i = 0; i < 4; i++)
                    m.Cone(new(x, 0.5f + i * height / 4, z), radius * (1.06f - i * 0.07f) * (i % 2 == 0 ? 1 : 0.92f), height / 4, Hex(bands[i]), 8,
                        seed + i * 0.1f, radius * (1 - i * 0.07f) * 0.96f);
                // The lid's 0.76 just covers the top of the last band, which is 0.79 * 0.96, or
                // about 0.758, of the radius.
                m.Cone(new(x, 0.5f + height, z), radius * 0.76f, 0.05f, Hex("#F2A878"), 8, seed);
            }
        });
        // The funnel has its own node because it spins about that node's upright axis. The clouds
        // are in the same mesh and go round with it.
        o.Node("funnel", new(0.6f, 0.7f, -0.7f)).Mesh(m =>
        {
            for (var i = 0; i < 9; i++)
            {
                // The square makes the funnel flare: 0.2 at the bottom, 0.6 halfway up and 1.8 at
                // the top ring.
                var radius = 0.2f + 0.025f * i * i;
                m.Ring(new(0.28f * MathF.Sin(i * 0.8f), 0.2f + i * 0.42f, 0.1f * i), radius, radius + 0.16f, 0.38f,
                    Colour.Lerp(Hex("#D8B8E8"), Hex("#8C7CC0"), i / 9f + i % 2 * 0.14f), 11);
            }
            m.Boulder(new(0.2f, 4.1f, 0.9f), new(2, 0.5f, 1.4f), Hex("#5C5496"), 3, 5, 10, 0.1f);
            m.Boulder(new(-1.2f, 4.3f, 1), new(1.2f, 0.55f, 1), Hex("#6E64A8"), 5, 5, 9, 0.1f);
        }, s_glowing).With<Turning>(funnel => funnel.degreesASecond = new Vector3(0, 220, 0));
    }

    static void BeastMountain(SceneObject o)
    {
        o.Node("peak", default).Mesh(m =>
        {
            Ground(m, "#5A4A86", "#43366E", 4);
            Crag(m, new(0.1f, 0.5f, 0.9f), new(1.9f, 4.6f, 1.6f), "#9A78D8", "#6A4CAC", 9);
            Crag(m, new(1.6f, 0.5f, 0.7f), new(0.9f, 2.4f, 0.9f), "#8A68CC", "#5E449C", 4);
            var bark = Hex("#2A1F4C");
            foreach (var (x, z, height) in new[] { (-1.9f, -0.4f, 2.3f), (2.1f, -1.1f, 1.8f) })
            {
                m.Limb(new(x, 0.6f, z), new(x + 0.15f, 0.6f + height * 0.55f, z), 0.17f, 0.11f, bark, 6);
                for (var i = 0; i < 5; i++)
                {
                    // Branches leave the trunk one above the other, 1.3 radians further round each
                    // time. Adding x gives the two trees different branches. Each then bends
                    // straight up at its outer end.
                    var from = new Vector3(x + 0.1f, 0.6f + height * (0.36f + 0.06f * i), z);
                    var to = from + new Vector3(MathF.Cos(i * 1.3f + x) * 0.62f, 0.45f, MathF.Sin(i * 1.3f + x) * 0.5f);
                    m.Limb(from, to, 0.08f, 0.05f, bark, 4);
                    m.Limb(to, to + new Vector3(0, 0.42f, 0), 0.05f, 0.01f, bark, 4);
                }
            }
            foreach (var (x, z) in new[] { (-0.7f, -1.9f), (0.3f, -2.2f), (-1.5f, -1.9f) })
                m.Box(new(x, 1, z), new(0.42f, 0.7f, 0.16f), Hex("#8E88B4"), 0.1f * x);
        }, s_glowing);
        o.Node("eyes", default).Mesh(m =>
        {
            m.Boulder(new(1.1f, 0.92f, -2), new(0.38f, 0.3f, 0.36f), Hex("#FF9A2E"), 1, 5, 8, 0.03f);
            // The eyes are set on the front of the larger crag, so they have to move if its place,
            // size or seed changes.
            foreach (var side in new[] { -1, 1 }) m.Boulder(new(0.15f + side * 0.25f, 2.7f, -0.5f), new(0.15f, 0.11f, 0.1f), Hex("#D8FF5A"), 1, 4, 6, 0);
        }, Make.Shining);
        AddPool(o, "mist", new(0, 1.05f, 0), 3.2f, Hex("#7FE03A"), 0.55f, 2420, Shading.Glow);
    }

    static void NorthPole(SceneObject o)
    {
        o.Node("floes", default).Mesh(m =>
        {
            // The water lies lower than the usual ground, 0.5 instead of 0.62, so that the floes,
            // which reach up to 0.98, stand out of it.
            Ground(m, "#1E7E94", "#12607E", 5, 0.5f);
            foreach (var (x, z, radius) in new[] { (-1.5f, -1.2f, 1.05f), (0.8f, -1.7f, 0.85f), (1.9f, -0.3f, 0.8f), (-0.1f, 0.2f, 0.95f), (-2, 0.7f, 0.7f) })
            {
                m.Cone(new(x, 0.55f, z), radius, 0.36f, Hex("#8FE0E4"), 7, x, radius * 0.92f);
                m.Cone(new(x, 0.92f, z), radius * 0.92f, 0.06f, Hex("#F0FFFC"), 7, x);
            }
            Crag(m, new(0.5f, 0.5f, 1.6f), new(1.3f, 2.9f, 0.9f), "#D8F8F8", "#7CCAD8", 4);
            Crag(m, new(1.9f, 0.5f, 1.2f), new(0.95f, 1.3f, 0.8f), "#D8F8F8", "#7CCAD8", 2);
            var fur = Hex("#FFFDF8");
            // The bear stands on the first floe of the list above; his legs end at height 1, just
            // over its snow.
            m.Boulder(new(-1.5f, 1.45f, -1.2f), new(0.5f, 0.34f, 0.3f), fur, 1, 5, 8, 0);
            m.Boulder(new(-1, 1.66f, -1.25f), new(0.24f, 0.2f, 0.2f), fur, 1, 5, 7, 0);
            foreach (var x in new[] { -1.8f, -1.25f }) m.Limb(new(x, 1.4f, -1.3f), new(x, 1, -1.3f), 0.13f, 0.13f, fur, 5);
        }, s_glowing);
        o.Node("aurora", default).Mesh(Aurora(), s_northernLights);
    }

    /// <summary>
    /// Makes a new mesh at each call: a folded curtain of 35 columns with three points each, foot,
    /// middle and top. It is invisible at foot and top and brightest in the middle, so that it has
    /// no hard edges.
    /// </summary>
    static Mesh Aurora()
    {
        const int Columns = 34;
        var mesh = new Mesh("aurora")
        {
            positions = new Vector3[3 * (Columns + 1)], colours = new uint[3 * (Columns + 1)],
            normals = new Vector3[3 * (Columns + 1)], triangles = new int[12 * Columns]
        };
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        for (var i = 0; i <= Columns; i++)
        {
            var t = i / (float)Columns;
            var foot = new Vector3(-3.4f + 6.8f * t, 2.7f + 0.5f * MathF.Sin(t * 7 + 0.5f), 0.9f + 1.1f * MathF.Sin(t * 9));
            // The light fades in over the first fifth of the curtain and out over the last: at t =
            // 0.1 the first factor is 0.5, from 0.2 to 0.8 it is 1. The hash makes some columns
            // brighter than others, like rays.
            var strength = MathF.Min(1, MathF.Min(t, 1 - t) * 5) * (0.6f + 0.4f * FacetMesh.Hash(i, 2));
            (mesh.positions[3 * i], mesh.positions[3 * i + 1], mesh.positions[3 * i + 2]) =
                (foot, foot + new Vector3(0.1f, 0.5f, 0.1f), foot + new Vector3(0.3f, 2.9f, 0.3f));
            (mesh.colours[3 * i], mesh.colours[3 * i + 1], mesh.colours[3 * i + 2]) =
                (Hex("#6CFFC4").WithAlpha(0).ToRgba32(), Hex("#6CFFC4").WithAlpha(strength).ToRgba32(), Hex("#8A5CFF").WithAlpha(0).ToRgba32());
            // The last column only closes the gap before it. Going on would write past the end of
            // the triangles, which have room for 34 gaps.
            if (i == Columns) break;
            var k = 3 * i;
            // Points k to k + 2 belong to this column and k + 3 to k + 5 to the next. The first
            // two triangles fill the lower half of the gap, the other two the upper half.
            ReadOnlySpan<int> corners = [k, k + 1, k + 4, k, k + 4, k + 3, k + 1, k + 2, k + 5, k + 1, k + 5, k + 4];
            corners.CopyTo(mesh.triangles.AsSpan(12 * i));
        }
        mesh.RecalculateBounds();
        return mesh;
    }

    static void Moon(SceneObject o)
    {
        var ball = new Vector3(0, 3.7f, 0.2f);
        o.Node("stand", default).Mesh(m =>
        {
            Ground(m, "#3A4068", "#2C3350", 6);
            // The wire ends in the middle of the ball, so that its end is hidden inside.
            Vector3[] wire = [new(-2.3f, 0.6f, 0.9f), new(-2.7f, 2.6f, 0.9f), new(-2.3f, 5, 0.7f), new(-1.1f, 6.3f, 0.4f), new(0, 6.4f, 0.2f), ball];
            for (var i = 0; i + 1 < wire.Length; i++) m.Limb(wire[i], wire[i + 1], 0.08f, 0.06f, s_brass, 6);
        });
        o.Node("ball", default).Mesh(m =>
        {
            m.Boulder(ball, new(1.75f), Hex("#C8CCD8"), 3, 9, 13, 0.015f);
            foreach (var (x, y, size) in new[] { (0.55f, -0.15f, 0.42f), (1.05f, 0.5f, 0.26f), (0.1f, -0.95f, 0.3f), (-0.6f, 0.6f, 0.34f) })
            {
                // x and y count from the ball's middle, and the depth follows from its radius of
                // 1.75, on the side of the viewer. For 0.55 and -0.15 it is about -1.65. A crater
                // further out than 1.75 would give the root of a negative number, and so no valid
                // position.
                var outward = Vector3.Normalize(new Vector3(x, y, -MathF.Sqrt(1.75f * 1.75f - x * x - y * y)));
                m.Limb(ball + outward * 1.65f, ball + outward * 1.8f, size, size * 0.95f, Hex("#E4E6F0"), 10);
                // The dark floor is narrower than the pale rim and stands out 0.02 further, or the
                // rim's flat end would cover it.
                m.Limb(ball + outward * 1.65f, ball + outward * 1.82f, size * 0.72f, size * 0.68f, Hex("#8A90A8"), 10);
            }
            // Here the saucer is part of the ball's mesh and hangs still. The one at the cloth is
            // drawn round the origin of its own node, which then flies.
            DrawSaucer(m, new(2.6f, 3.9f, -1.2f));
        }, s_glowing);
    }

    static void DrawSaucer(FacetMesh m, Vector3 at)
    {
        m.Ring(at, 0.75f, 0.4f, 0.2f, Hex("#B9A8F0"), 12);
        // The lower ring mirrors the upper one, narrow below and wide above, so that the two wide
        // edges meet in the saucer's rim.
        m.Ring(at - new Vector3(0, 0.16f, 0), 0.4f, 0.75f, 0.14f, Hex("#6A58B8"), 12);
        m.Boulder(at + new Vector3(0, 0.15f, 0), new(0.32f, 0.3f, 0.32f), Hex("#9FE8FF"), 1, 5, 8, 0);
    }
}
