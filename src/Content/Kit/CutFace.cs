using System.Numerics;

namespace Vornhale.Content;

/// <summary>The mountain's inside below the track, while it is being dressed: <c>face => face.Pebbles(dark, light).Bubbles(pale)</c>.</summary>
sealed class CutFace(FacetMesh mesh, SlopeLine line)
{
    /// <summary>Deeper than this nobody looks.</summary>
    const float Bottom = 38;

    readonly float m_seed = line.Length - line.Height;

    /// <summary>Stones of all sizes, deep down.</summary>
    public CutFace Pebbles(Colour dark, Colour light) =>
        Scatter(line.Length / 5, 16, Bottom, i => 0.35f + 1.3f * FacetMesh.Hash(i, 43) * FacetMesh.Hash(i, 44), i => Colour.Lerp(dark, light, FacetMesh.Hash(i, 45)));

    /// <summary>Air that was snowed in, near the top.</summary>
    public CutFace Bubbles(Colour colour) => Scatter(line.Length / 4, 3, 14, i => 0.1f + 0.2f * FacetMesh.Hash(i, 53), _ => colour);

    CutFace Scatter(float count, float from, float to, Func<int, float> size, Func<int, Colour> colour)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, depth, radius) = (line.Length * FacetMesh.Hash(i, m_seed + from), MathUtils.Lerp(from, to, FacetMesh.Hash(m_seed + from, i)), size(i));
            if (x < 2 || x > line.Length - 2) continue;
            const int sides = 7;
            var middle = On(x, depth);
            for (var side = 0; side < sides; side++) mesh.Triangle(middle, Corner(side), Corner(side + 1), colour(i), -Vector3.UnitZ);

            Vector3 Corner(int side)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides + i);
                return middle + new Vector3(1.25f * cos, sin, 0) * radius * (0.8f + 0.4f * FacetMesh.Hash(i, side % sides));
            }
        }
        return this;
    }

    /// <summary>Thin and crooked, a few steps long.</summary>
    public CutFace Cracks(Colour colour)
    {
        for (var i = 0; i < line.Length / 13; i++)
        {
            var (x, depth) = (line.Length * FacetMesh.Hash(i, m_seed + 11), 3 + 16 * FacetMesh.Hash(m_seed + 12, i));
            for (var part = 0; part < 4; part++)
            {
                float nextX = x + 1.2f + 2 * FacetMesh.Hash(i, part), nextDepth = depth + 2.6f * (FacetMesh.Hash(part, i) - 0.4f), width = 0.11f - 0.02f * part;
                if (nextX > line.Length) break;
                Vector3 from = On(x, depth), to = On(nextX, nextDepth), thick = new(0, width, 0);
                mesh.Quad(from - thick, to - thick * 0.8f, to + thick * 0.8f, from + thick, colour, -Vector3.UnitZ);
                (x, depth) = (nextX, nextDepth);
            }
        }
        return this;
    }

    /// <summary>A point just before the face.</summary>
    Vector3 On(float x, float depth) => new(x, line.At(x) - depth, SlopeBaker.FaceAt(depth) - 0.06f);
}
