using System.Numerics;

namespace Vornhale.Content;

/// <summary>The ground of one piece, from the front edge of the track to where the backdrop takes over. It is made of flat facets.</summary>
sealed class SlopeSurface
{
    /// <summary>The front edge of the course, and how far it lies below the track.</summary>
    public const float Edge = -5, Brink = 0.75f;

    /// <summary>The hillside lies in drifts about this wide.</summary>
    const float DriftWidth = 7;

    static readonly float[] s_depths = [Edge, -3.6f, -1.5f, 1, 4, 8, 13, 19, 27, 38, 52, 75];

    readonly Vector3[] m_corners;
    readonly int m_columns;

    public SlopeSurface(SlopeLine line, Land land)
    {
        m_columns = (int)(line.Length / SlopeBaker.Step);
        m_corners = new Vector3[(m_columns + 1) * s_depths.Length];
        for (var column = 0; column <= m_columns; column++)
        {
            var x = column * SlopeBaker.Step;
            var height = line.At(x);
            for (var row = 0; row < s_depths.Length; row++)
                m_corners[column * s_depths.Length + row] = new Vector3(x, HeightAt(line, land, x, height, s_depths[row]), s_depths[row]);
        }
    }

    public static int Rows => s_depths.Length - 1;

    public Vector3 Corner(int column, int row) => m_corners[column * s_depths.Length + row];

    /// <summary>Height of the ground as it is drawn, with its flat facets.</summary>
    public float At(float x, float depth)
    {
        var row = 0;
        while (row < Rows - 1 && s_depths[row + 1] < depth) row++;
        var column = Math.Clamp((int)(x / SlopeBaker.Step), 0, m_columns - 1);
        Vector3 a = Corner(column, row), b = Corner(column + 1, row), c = Corner(column + 1, row + 1), d = Corner(column, row + 1);
        var (u, v) = ((x - a.X) / SlopeBaker.Step, (depth - a.Z) / (d.Z - a.Z));
        return u >= v ? a.Y + u * (b.Y - a.Y) + v * (c.Y - b.Y) : a.Y + v * (d.Y - a.Y) + u * (c.Y - d.Y);
    }

    /// <summary>How far the hillside has climbed above the track at this depth.</summary>
    public static float Climb(float depth, float rise) => MathF.Pow(depth - 3, 1.18f) * rise;

    /// <summary>Height of the ground. The further back, the less the hillside follows the jumps of the course.</summary>
    static float HeightAt(SlopeLine line, Land land, float x, float height, float depth)
    {
        if (depth <= Edge) return height - Brink;
        if (depth <= 4) return height;
        var calm = MathUtils.Clamp01((depth - 4) / 45);
        height = MathUtils.Lerp(height, line.Height * x / line.Length, calm * calm * (3 - 2 * calm)) + Climb(depth, land.RiseAt(x / line.Length));

        // Neighbouring pieces meet at their ends, so there are no drifts there.
        var column = MathF.Floor(x / DriftWidth);
        var drift = MathUtils.Lerp(FacetMesh.Hash(column, depth), FacetMesh.Hash(column + 1, depth), x / DriftWidth - column) - 0.5f;
        var share = MathUtils.Clamp01(MathF.Min(x, line.Length - x) / DriftWidth);
        height += drift * share * 2 * MathF.Min(1, (depth - 3) / 12);
        return land.Levelled is { } yard ? MathUtils.Lerp(height, line.At(yard.X), yard.ShareAt(x, depth)) : height;
    }
}
