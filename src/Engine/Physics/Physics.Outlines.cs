using System.Numerics;

namespace Vornhale.Engine;

// Contacts between convex shapes, such as crates on crates. If they were tested corner by corner, equal crates that stand flush would not know whether to move
// apart upwards or sideways.
public static partial class Physics
{
    /// <summary>Finds where two convex outlines touch: along the edge that separates them best, in up to two points.</summary>
    static void OutlineAgainst(Collider a, Collider b, float reach)
    {
        var gapA = WidestGap(a.m_worldPoints, b.m_worldPoints, out var edgeA);
        var gapB = WidestGap(b.m_worldPoints, a.m_worldPoints, out var edgeB);
        if (MathF.Max(gapA, gapB) > reach) return;

        // If the two gaps are nearly equal, always takes the same edge, or a stack would tremble.
        if (gapA > gapB + Slop / 2) AddAlong(a, edgeA, b, reach, -1);
        else AddAlong(b, edgeB, a, reach, 1);
    }

    static Vector2 OutwardNormal(Vector2[] outline, int edge, Vector2 middle)
    {
        Vector2 from = outline[edge], along = outline[(edge + 1) % outline.Length] - from;
        if (along == Vector2.Zero) return Vector2.Zero;
        var normal = Vector2.Normalize(new Vector2(along.Y, -along.X));
        return Vector2.Dot(normal, from - middle) < 0 ? -normal : normal;
    }

    static Vector2 MiddleOf(Vector2[] outline)
    {
        var sum = Vector2.Zero;
        foreach (var corner in outline) sum += corner;
        return sum / outline.Length;
    }

    /// <summary>
    /// Finds the edge of an outline that separates it best from the corners of another shape. Returns how far they are from that edge; below 0, no edge of the
    /// outline separates the two.
    /// </summary>
    static float WidestGap(Vector2[] outline, Vector2[] corners, out int edge)
    {
        edge = 0;
        var widest = float.NegativeInfinity;
        var middle = MiddleOf(outline);
        for (var i = 0; i < outline.Length; i++)
        {
            var normal = OutwardNormal(outline, i, middle);
            if (normal == Vector2.Zero) continue;
            var gap = float.PositiveInfinity;
            foreach (var corner in corners) gap = MathF.Min(gap, Vector2.Dot(corner - outline[i], normal));
            if (gap <= widest) continue;
            widest = gap;
            edge = i;
        }
        return widest;
    }

    /// <summary>Adds contacts between this edge of one shape and the edge of the other that faces it, as far as the two edges overlap.</summary>
    static void AddAlong(Collider one, int edge, Collider other, float reach, int side)
    {
        Vector2[] outline = one.m_worldPoints, others = other.m_worldPoints;
        Vector2 from = outline[edge], to = outline[(edge + 1) % outline.Length], normal = OutwardNormal(outline, edge, MiddleOf(outline));
        var (facing, most, middle) = (0, float.PositiveInfinity, MiddleOf(others));
        for (var i = 0; i < others.Length; i++)
        {
            var towards = Vector2.Dot(OutwardNormal(others, i, middle), normal);
            if (towards >= most) continue;
            most = towards;
            facing = i;
        }
        Vector2 start = others[facing], end = others[(facing + 1) % others.Length], along = Vector2.Normalize(to - from);
        float first = Vector2.Dot(start - from, along), last = Vector2.Dot(end - from, along), length = Vector2.Distance(from, to);
        Add(Math.Clamp(first, 0, length));
        if (MathF.Abs(last - first) > Slop) Add(Math.Clamp(last, 0, length));

        void Add(float place)
        {
            var share = MathF.Abs(last - first) > Slop ? Math.Clamp((place - first) / (last - first), 0, 1) : 0;
            var point = Vector2.Lerp(start, end, share);
            var separation = Vector2.Dot(point - from, normal);
            Physics.Add(other, one, side, point - normal * separation, normal, separation, reach);
        }
    }
}
