using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Plane geometry that the physics is made of.</summary>
static class Geometry2D
{
    public static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }

    /// <summary>Turns a vector by an angle, which is given as a <see cref="Direction"/>.</summary>
    public static Vector2 Turn(Vector2 v, Vector2 direction) => new(v.X * direction.X - v.Y * direction.Y, v.X * direction.Y + v.Y * direction.X);

    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    public static float Wrap180(float degrees)
    {
        degrees %= 360;
        return degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
    }

    /// <summary>Returns the point on a segment that is nearest to p. t is how far along the segment it lies, from 0 to 1.</summary>
    public static Vector2 Closest(Vector2 a, Vector2 b, Vector2 p, out float t)
    {
        var ab = b - a;
        var length = ab.LengthSquared();
        t = length > 0 ? Math.Clamp(Vector2.Dot(p - a, ab) / length, 0, 1) : 0;
        return a + ab * t;
    }

    public static bool Contains(Vector2[] outline, Vector2 p)
    {
        var inside = false;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            Vector2 a = outline[i], b = outline[j];
            if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }

    /// <summary>Whether an outline turns the same way at all its corners.</summary>
    public static bool IsConvex(Vector2[] outline)
    {
        bool turnsLeft = false, turnsRight = false;
        for (var i = 0; i < outline.Length; i++)
        {
            Vector2 b = outline[(i + 1) % outline.Length], c = outline[(i + 2) % outline.Length];
            var turn = Cross(b - outline[i], c - b);
            turnsLeft |= turn > 0;
            turnsRight |= turn < 0;
        }
        return turnsLeft != turnsRight;
    }

    public static float SegmentDistance(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        if (SegmentsCross(a, b, c, d)) return 0;
        return MathF.Min(
            MathF.Min(Vector2.Distance(a, Closest(c, d, a, out _)), Vector2.Distance(b, Closest(c, d, b, out _))),
            MathF.Min(Vector2.Distance(c, Closest(a, b, c, out _)), Vector2.Distance(d, Closest(a, b, d, out _))));
    }

    public static bool SegmentsCross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var ab = b - a;
        var cd = d - c;
        return Cross(ab, c - a) * Cross(ab, d - a) < 0 && Cross(cd, a - c) * Cross(cd, b - c) < 0;
    }

    /// <summary>Whether a ray meets a segment, and at what distance.</summary>
    public static bool RaySegment(Vector2 from, Vector2 direction, Vector2 a, Vector2 b, out float distance)
    {
        var ab = b - a;
        var denominator = Cross(direction, ab);
        distance = 0;
        if (MathF.Abs(denominator) < 1e-12f) return false;
        var s = Cross(a - from, direction) / denominator;
        if (s is < 0 or > 1) return false;
        distance = Cross(a - from, ab) / denominator;
        return distance >= 0;
    }

    /// <summary>Whether a ray meets a circle, and at what distance. This is 0 if the ray starts inside.</summary>
    public static bool RayCircle(Vector2 from, Vector2 direction, Vector2 centre, float radius, out float distance)
    {
        var m = from - centre;
        var c = m.LengthSquared() - radius * radius;
        distance = 0;
        if (c <= 0) return true;
        var b = Vector2.Dot(m, direction);
        var discriminant = b * b - c;
        if (b > 0 || discriminant < 0) return false;
        distance = -b - MathF.Sqrt(discriminant);
        return true;
    }
}
