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
        Scatter(line.Length / 5, 16, Bottom, i => 0.4f + 2.3f * FacetMesh.Hash(i, 43) * FacetMesh.Hash(i, 44), i =>
            Colour.Lerp(dark, light, FacetMesh.Hash(i, 45)));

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

    /// <summary>The piece swims: below its keel is water, and where the track dips into that, one floe ends and the next begins.</summary>
    /// <param name="height">Of the track above the sea.</param>
    /// <param name="keel">How far it reaches down into it.</param>
    public CutFace Afloat(float height, float keel, Colour water)
    {
        const float step = SlopeBaker.Step;
        for (var x = 0f; x < line.Length; x += step)
        {
            var (left, right) = (KeelAt(x), KeelAt(x + step));
            mesh.Quad(Corner(x, left), Corner(x + step, right), Corner(x + step, right + Abyss), Corner(x, left + Abyss), water, -Vector3.UnitZ);
            if (left > 0 || right > 0) continue;

            // What one slides on in the middle of a channel is no ice to look at.
            var depths = (ReadOnlySpan<float>)[SlopeSurface.Edge, -3.6f, 8];
            for (var row = 0; row < 2; row++)
                mesh.Quad(Floor(x, depths[row]), Floor(x + step, depths[row]), Floor(x + step, depths[row + 1]), Floor(x, depths[row + 1]), water,
                    Vector3.UnitY);
        }
        return this;

        // Its edges are round, and it is thickest in the middle.
        float KeelAt(float x)
        {
            var shore = 24f;
            for (var way = -24f; way <= 24; way += step)
                if (x + way >= 0 && x + way <= line.Length && line.At(x + way) < -height) shore = MathF.Min(shore, MathF.Abs(way));
            var rough = x > 0 && x < line.Length ? FacetMesh.Hash(MathF.Round(x / 6), m_seed) - 0.5f : 0;
            return shore == 0 ? 0 : keel * MathF.Sqrt(shore / 24) * (1 + 0.3f * rough);
        }

        Vector3 Corner(float x, float draught) => On(x, MathF.Max(line.At(x) + height + draught, 0)) with { Z = SlopeBaker.FaceAt(Bottom) - 0.02f };

        Vector3 Floor(float x, float depth) => new(x, line.At(x) + 0.08f - (depth <= SlopeSurface.Edge ? SlopeSurface.Brink : 0), depth);
    }

    /// <summary>Down there it is the same all over.</summary>
    const float Abyss = 150;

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
