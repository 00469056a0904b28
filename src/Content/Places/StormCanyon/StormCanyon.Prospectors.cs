/*
 * Draws two pieces of scenery, a pile of balanced stones and a covered wagon with a washing line.
 * Each is a template whose mesh is put together from simple solids in code, in the colours that
 * the whole class shares. The wagon is split over two objects, so that only its body follows the
 * slope.
 */
using System.Numerics;

namespace Vornhale.Content;

// What stands between the mesas, and what people have left there.
static partial class StormCanyon
{
    [Asset(Scenery + "balanced_rock")]
    static SceneObject BalancedRock() => Make.Template("balanced_rock").Mesh(m =>
    {
        // Y is the middle of a stone and High reaches from there both ways, so neighbours overlap:
        // the first ends at 0.6 + 2 = 2.6 and the second starts at 2.9 - 1.5 = 1.4. Keep that
        // overlap, or the pile comes apart.
        ReadOnlySpan<(float X, float Y, float Wide, float High)> stones = [(0, 0.6f, 3.4f, 2), (0.3f, 2.9f, 2.1f, 1.5f), (0.1f, 4.9f, 1.3f, 1.3f),
            (0.7f, 7.2f, 3.2f, 1.7f), (1.1f, 9.3f, 1.5f, 0.9f)];
        for (var i = 0; i < stones.Length; i++)
        {
            var (x, y, wide, high) = stones[i];
            m.Boulder(new(x, y, 0), new(wide, high, 0.8f * wide), s_bands[i % s_bands.Length], i + 3, 6, 9, 0.12f);
        }
        m.Boulder(new(-3.6f, 0, -0.6f), new(1.3f, 0.9f, 1), s_bands[1], 8, 4, 7, 0.16f);
    });

    /// <summary>
    /// LiesOnSlope is on the child alone, so the washing, drawn on the parent, does not tilt with
    /// the wagon.
    /// </summary>
    [Asset(Scenery + "wagon")]
    static SceneObject Wagon() => Make.Template("wagon").Mesh(DrawWashing).Child("body", Vector3.Zero, body => body.Mesh(DrawWagon).With<LiesOnSlope>());

    static void DrawWagon(FacetMesh m)
    {
        Colour cloth = Colour.Hex("#FFF1D8"), shade = Colour.Hex("#DDBBA0");
        m.Box(new(0, 2.1f, 0), new(7.4f, 1.3f, 3), s_board, -0.09f);
        m.Box(new(0, 2.85f, 0), new(7.8f, 0.25f, 3.3f), s_boardDark, -0.09f);

        // A cover over five hoops, which sags between them. It is dark inside.
        const int hoops = 5, arcs = 7;
        // There are nine cross-sections, 0 to 8: the even ones are the five hoops, the odd ones
        // the sags between them. That makes eight strips, and i / 2 gives both strips between two
        // hoops the same colour.
        for (var i = 0; i + 1 < 2 * hoops - 1; i++)
            for (var k = 0; k < arcs; k++)
            {
                var outwards = On(i, k) - new Vector3(On(i, k).X, 2.6f, 0);
                m.Quad(On(i, k), On(i + 1, k), On(i + 1, k + 1), On(i, k + 1), i / 2 % 2 == 0 ? cloth : shade, outwards);
                m.Quad(On(i, k), On(i + 1, k), On(i + 1, k + 1), On(i, k + 1), s_boardDark, -outwards);
            }
        AddWheel(new(-2.6f, 1.2f, -1.8f));
        m.Boulder(new(2.9f, 0.5f, -1.4f), new(1.1f, 0.9f, 0.8f), s_bands[2], 5, 4, 7, 0.14f);
        m.Limb(new(3.6f, 1.6f, 0), new(7.2f, 0.1f, -0.6f), 0.16f, 0.12f, s_boardDark, 5);

        Vector3 On(int i, int arc)
        {
            var (sin, cos) = MathF.SinCos(arc * MathF.PI / arcs);
            var high = i % 2 == 0 ? 2.5f : 2.15f;
            var x = (i / (2f * hoops - 2) - 0.5f) * 7.6f;
            // The fall of 0.09 for each unit of x matches the tilt of -0.09 given to the boxes of
            // the bed, so the cover stays on it.
            return new(x, 2.8f - 0.09f * x + high * sin, -1.6f * cos);
        }

        void AddWheel(Vector3 hub)
        {
            for (var i = 0; i < 10; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
                var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 10);
                m.Limb(hub + 1.5f * new Vector3(cos, sin, 0), hub + 1.5f * new Vector3(cosB, sinB, 0), 0.16f, 0.16f, s_boardDark, 5);
                if (i % 2 == 0) m.Limb(hub, hub + 1.5f * new Vector3(cos, sin, 0), 0.09f, 0.09f, s_board, 4);
            }
        }
    }

    /// <summary>Somebody's washing, all of it. It hangs straight, however steep the slope is.</summary>
    static void DrawWashing(FacetMesh m)
    {
        m.Limb(new(-0.4f, 4.8f, -1), new(-7, 7, -1), 0.05f, 0.05f, s_boardDark, 4);
        m.Limb(new(-7, -0.6f, -1), new(-7, 7.2f, -1), 0.14f, 0.12f, s_boardDark, 5);
        // The upper corners lie on the line, which falls by a third of a unit for each unit of x:
        // at -5.9 it is about 6.6 high, at -4.6 it is 6.2.
        m.Prism([new(-5.9f, 6.6f), new(-6, 4.7f), new(-5.5f, 4.7f), new(-5.3f, 5.7f), new(-5, 4.7f), new(-4.5f, 4.7f), new(-4.6f, 6.2f)], 0.12f,
            Colour.Hex("#D8484A"), -1);
    }
}
