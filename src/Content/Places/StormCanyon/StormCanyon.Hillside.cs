using System.Numerics;

namespace Vornhale.Content;

// What distinguishes the stretches at a distance: buttes, and the telegraph wires and signals beside the rails.
static partial class StormCanyon
{
    /// <summary>Adds buttes, which are what water and wind have left of the plateau. Their layers are level, whatever the ground below does.</summary>
    /// <param name="gap">Minimum distance from one to the next.</param>
    static Hillside Buttes(this Hillside hill, float gap)
    {
        for (var x = 8f; x < hill.Length - 30; x += gap * (1 + 0.8f * FacetMesh.Hash(x, hill.Length)))
        {
            float half = 9 + 8 * FacetMesh.Hash(x, 3), depth = 30 + 15 * FacetMesh.Hash(hill.Length, x);
            AddButte(hill, x + half, depth, half, x);
        }
        return hill;
    }

    static void AddButte(Hillside hill, float x, float depth, float half, float seed)
    {
        const int sides = 10;
        const float layer = 3.1f;
        var m = hill.Mesh;
        Vector3 upper = hill.On(x - half, depth), lower = hill.On(x + half, depth - 5);
        float top = upper.Y + 5 + 9 * FacetMesh.Hash(seed, 5);
        var layers = (int)MathF.Ceiling((top - lower.Y + 2) / layer);
        hill.Shadow(x, depth, half * 0.8f, 22);
        m.Haze = (s_plain.Air, 0.34f + 0.24f * depth / 45);
        for (var i = 0; i < layers; i++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = On(i, side), b = On(i, side + 1), c = On(i + 1, side + 1), d = On(i + 1, side);
                var outward = (a + c) / 2 - new Vector3(x, (a.Y + c.Y) / 2, depth);
                if (outward.Z < 2) m.Quad(a, b, c, d, s_bands[i % s_bands.Length], outward);
            }
        for (var side = 0; side < sides; side++) m.Triangle(new(x, top + 0.6f, depth), On(0, side), On(0, side + 1), s_canyon.Ground.Light, Vector3.UnitY);
        m.Haze = default;

        // Softer layers have worn away further, and the foot is broad with its own rubble.
        Vector3 On(int level, int side)
        {
            side %= sides;
            var (sin, cos) = MathF.SinCos((side + 0.3f) * MathF.Tau / sides);
            var reach = (0.8f + 0.3f * FacetMesh.Hash(seed + side, 1)) * (0.92f + 0.14f * FacetMesh.Hash(level, seed)) * (1 + 0.05f * level);
            return new(x + cos * half * reach, top - layer * level, depth + sin * 7 * reach);
        }
    }

    /// <summary>Sets what stands behind a piece of the railway: wires on poles, a signal where each track ends, and buttes and plants further up.</summary>
    /// <param name="goesOn">Whether the wires go on over the next piece.</param>
    static Slope AlongRails(this Slope slope, bool goesOn, params (float From, float To)[] tracks) => slope.Dress(land => land with
    {
        Behind = hill =>
        {
            DrawWire(hill, goesOn);
            foreach (var (_, to) in tracks) DrawSignal(hill.Mesh, hill.On(to - 5, 5.2f));
            hill.Buttes(110).Groups(Grow);
        },
    });

    static void DrawWire(Hillside hill, bool goesOn)
    {
        const float depth = 8.5f, high = 10.5f;
        var m = hill.Mesh;
        var count = (int)(hill.Length / 27);
        var gap = hill.Length / count;
        m.Haze = (s_plain.Air, 0.16f);
        for (var i = 0; i < count; i++)
        {
            Vector3 foot = hill.On((i + 0.5f) * gap, depth), head = foot + new Vector3(0, high, 0);
            m.Limb(foot - new Vector3(0, 1, 0), head + new Vector3(0, 0.6f, 0), 0.3f, 0.22f, s_boardDark, 5);
            for (var arm = 0; arm < 2; arm++) m.Box(head - new Vector3(0, 1.5f * arm, 0.25f), new(2.8f - 0.5f * arm, 0.28f, 0.24f), s_board, 0.03f);
            if (i + 1 == count && !goesOn) break;

            // The last wire leads to the first pole of the next piece. All pieces begin and end with the same slope, so it is known well enough where that pole
            // stands.
            var next = i + 1 < count ? hill.On((i + 1.5f) * gap, depth) : hill.On(hill.Length, depth) + new Vector3(gap / 2, s_railway.Joint * gap / 2, 0);
            next.Y += high;
            for (var wire = 0; wire < 2; wire++)
                for (var part = 0; part < 5; part++)
                {
                    Vector3 a = Hang(part / 5f), b = Hang((part + 1) / 5f), thick = new(0, 0.14f, 0);
                    m.Quad(a, b, b + thick, a + thick, Palette.Dark, -Vector3.UnitZ);

                    Vector3 Hang(float share) => Vector3.Lerp(head, next, share) + new Vector3(0, 0.2f - 1.5f * wire - 8 * share * (1 - share), 0);
                }
        }
        m.Haze = default;
    }

    /// <summary>A signal that stands where a track ends, and says: jump.</summary>
    static void DrawSignal(FacetMesh m, Vector3 foot)
    {
        m.Limb(foot - new Vector3(0, 1, 0), foot + new Vector3(0, 9, 0), 0.26f, 0.2f, s_boardDark, 6);
        m.Origin = foot + new Vector3(1.5f, 8.9f, -0.3f);
        m.Box(Vector3.Zero, new(3.6f, 1, 0.2f), s_gold, 0.7f);
        m.Box(new(0.9f, 0.76f, -0.06f), new(0.7f, 1.02f, 0.2f), Palette.Coat, 0.7f);
        m.Origin = Vector3.Zero;
        m.Boulder(foot + new Vector3(-0.2f, 7.6f, -0.4f), new(0.55f), s_lamp, 1, 5, 8, 0);
    }
}
