using System.Numerics;

namespace Vornhale.Content;

// Pools of melt water, marked by pennants.
static partial class NorthPole
{
    static readonly Ground s_melt = new(Surfaces.Slush, Light: Colour.Hex("#1C8CB0"), Shade: Colour.Hex("#12709A"), Lip: Colour.Hex("#8FF0E0"));

    /// <summary>
    /// Adds a pool of melt water. Players see little of its surface, as they look at the track from the side, so its basin is cut open, like everything that
    /// lies in the ice. Somebody has hung red and yellow pennants behind it, which can be seen from afar, and show how far to jump. The coins show when to
    /// jump; no other row of coins begins above the pool.
    /// </summary>
    static Slope Melted(this Slope slope, float from, float to) => slope.On(s_melt, from, to).CoinsOver(from - 18, "Chains/coins_low").Along((piece, line) =>
    {
        piece.Node("pool", new(0, 0, SlopeBaker.FaceAt(1) - 0.15f)).Mesh(m => DrawPool(m, line, from, to), s_frost);
        piece.Node("pennants", new(0, 0, 4.5f)).Mesh(m => DrawPennants(m, line, from - 1, to + 1), s_frost);
    });

    static void DrawPool(FacetMesh m, SlopeLine line, float from, float to)
    {
        for (var x = from; x < to; x++)
        {
            Vector3 a = new(line.Point(x), 0), b = new(line.Point(x + 1), 0), left = a - new Vector3(0, DepthAt(x), 0),
                right = b - new Vector3(0, DepthAt(x + 1), 0);
            m.Quad(a, b, Vector3.Lerp(b, right, 0.45f), Vector3.Lerp(a, left, 0.45f), Colour.Hex("#1C7CA8"), -Vector3.UnitZ);
            m.Quad(Vector3.Lerp(a, left, 0.45f), Vector3.Lerp(b, right, 0.45f), right, left, Colour.Hex("#14527E"), -Vector3.UnitZ);
            m.Quad(a + new Vector3(0, 0.14f, 0), b + new Vector3(0, 0.14f, 0), b - new Vector3(0, 0.16f, 0.02f), a - new Vector3(0, 0.16f, 0.02f),
                Colour.Hex("#C8FFF2"), -Vector3.UnitZ);
        }

        // Pieces of the old ice still float in the pool.
        for (var x = from + 4; x < to - 4; x += 5.5f)
            m.Boulder(new Vector3(line.Point(x + 3 * FacetMesh.Hash(x, 2)), 0) + new Vector3(0, 0.05f, -0.1f),
                new(0.7f + 0.7f * FacetMesh.Hash(x, 1), 0.34f, 0.3f), s_snow, (int)x, 4, 7, 0.16f);

        float DepthAt(float x) => 2.7f * MathF.Sqrt(MathUtils.Clamp01(MathF.Min(x - from, to - x) / 7)) * (0.85f + 0.15f * MathF.Sin(0.7f * x));
    }

    static void DrawPennants(FacetMesh m, SlopeLine line, float from, float to)
    {
        const int flags = 9;
        const float height = 5.4f;
        foreach (var x in (ReadOnlySpan<float>)[from, to])
        {
            var foot = new Vector3(line.Point(x), 0);
            for (var i = 0; i < 5; i++)
                m.Limb(foot + new Vector3(0, 1.2f * i - 0.4f, 0), foot + new Vector3(0, 1.2f * i + 0.8f, 0), 0.24f, 0.24f, i % 2 == 0 ? s_red : s_snow, 6);
            m.Boulder(foot, new(1, 0.5f, 0.8f), s_snow, (int)x, 4, 7, 0.15f);
        }
        for (var i = 0; i < flags; i++)
        {
            Vector3 a = Rope(i), b = Rope(i + 1), middle = (a + b) / 2;
            m.Limb(a, b, 0.07f, 0.07f, s_rope, 4);
            m.Triangle(Vector3.Lerp(a, b, 0.14f), Vector3.Lerp(a, b, 0.86f), middle - new Vector3(0.3f, 2, 0), i % 2 == 0 ? s_red : s_lamp, -Vector3.UnitZ);
        }

        Vector3 Rope(int i)
        {
            var share = i / (float)flags;
            return new(line.Point(MathUtils.Lerp(from, to, share)) + new Vector2(0, height - 5 * share * (1 - share)), 0);
        }
    }
}
