/*
 * Holds the small value types for colours, flat rectangles and boxes in space that drawing code
 * passes around. Colours keep their channels as unclamped floats while they are mixed or
 * multiplied, and are cut to bytes only when packed. A box in space starts from a list of points,
 * grows by adding to it, and is measured anew when a matrix moves it.
 */
using System.Globalization;
using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Red, green, blue and alpha, usually 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1f)
{
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Colour Hex(string hex)
    {
        var n = uint.Parse(hex.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        // Six digits lack alpha, so they move up a byte and get a full one: FFC4A0 becomes
        // FFC4A0FF. Red is then the highest byte, the reverse of ToRgba32.
        if (hex.Length == 7) n = (n << 8) | 0xFF;
        return new Colour((n >> 24) / 255f, ((n >> 16) & 255) / 255f, ((n >> 8) & 255) / 255f, (n & 255) / 255f);
    }

    /// <summary>
    /// A t outside 0 to 1 goes on past a or b.
    /// </summary>
    public static Colour Lerp(Colour a, Colour b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Vector4 ToVector4() => new(R, G, B, A);

    /// <summary>One byte per channel, with red in the lowest.</summary>
    public uint ToRgba32()
    {
        // Without the clamp, 1.2 would give 306 and spill into the next channel. Adding 0.5 rounds
        // to the nearest: 0.5 becomes 128.
        static uint Byte(float v) => (uint)(Math.Clamp(v, 0f, 1f) * 255f + 0.5f);
        return Byte(R) | (Byte(G) << 8) | (Byte(B) << 16) | (Byte(A) << 24);
    }
}

/// <summary>An axis-aligned box in the plane.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    public static Rect FromMinMax(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public bool Contains(Vector2 p) => p.X >= X && p.X <= Right && p.Y >= Y && p.Y <= Top;

    /// <summary>
    /// Edges count, so rectangles that only touch overlap.
    /// </summary>
    public bool Overlaps(Rect o) => o.X <= Right && o.Right >= X && o.Y <= Top && o.Top >= Y;
}

/// <summary>An axis-aligned box in space.</summary>
public record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>The smallest box with all of these points.</summary>
    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        // Starts from the first point, as a zero box would pull in the origin. An empty span
        // throws, so callers check first.
        Vector3 min = points[0], max = min;
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Bounds(min, max);
    }

    public readonly Vector3 Centre => (Min + Max) * 0.5f;
    public readonly Vector3 Size => Max - Min;

    public void Add(Vector3 point)
    {
        Min = Vector3.Min(Min, point);
        Max = Vector3.Max(Max, point);
    }

    public void Add(Bounds other)
    {
        Min = Vector3.Min(Min, other.Min);
        Max = Vector3.Max(Max, other.Max);
    }

    /// <summary>The axis-aligned box around this one after a matrix has moved it.</summary>
    public readonly Bounds Transformed(in Matrix4x4 m)
    {
        var c = Vector3.Transform(Centre, m);
        var h = Size * 0.5f;
        // Absolute values give the farthest reach on each axis, whatever the rotation. A quarter
        // turn about Z makes half sizes (2, 1, 0) into (1, 2, 0).
        var e = new Vector3(
            MathF.Abs(m.M11) * h.X + MathF.Abs(m.M21) * h.Y + MathF.Abs(m.M31) * h.Z,
            MathF.Abs(m.M12) * h.X + MathF.Abs(m.M22) * h.Y + MathF.Abs(m.M32) * h.Z,
            MathF.Abs(m.M13) * h.X + MathF.Abs(m.M23) * h.Y + MathF.Abs(m.M33) * h.Z);
        return new Bounds(c - e, c + e);
    }
}
