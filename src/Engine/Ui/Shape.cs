using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Engine;

/// <summary>
/// An outline for icons, described by the distance of any point from it, which is below zero inside. y runs upwards. Shapes are combined with
/// <see cref="And"/>, <see cref="Without"/> and <see cref="Within"/>, and drawn once into the atlas, so they stay sharp at every size. Many of these distances
/// are worked out while the game starts, so the two functions with loops are optimised before their first call.
/// </summary>
public sealed class Shape(Func<Vector2, float> distance, Rect bounds)
{
    public Rect Bounds { get; } = bounds;

    public float DistanceTo(Vector2 point) => distance(point);

    public static Shape Circle(float x, float y, float radius)
    {
        var centre = new Vector2(x, y);
        return new Shape(p => Vector2.Distance(p, centre) - radius, new Rect(x - radius, y - radius, radius * 2, radius * 2));
    }

    /// <summary>A box; x and y are its middle.</summary>
    public static Shape Box(float x, float y, float width, float height, float corner = 0)
    {
        var centre = new Vector2(x, y);
        var half = new Vector2(width, height) / 2 - new Vector2(corner);
        return new Shape(p =>
        {
            var q = Vector2.Abs(p - centre) - half;
            return Vector2.Max(q, Vector2.Zero).Length() + Math.Min(Math.Max(q.X, q.Y), 0) - corner;
        }, new Rect(x - width / 2, y - height / 2, width, height));
    }

    /// <inheritdoc cref="Polygon"/>
    /// <param name="numbers">x and y of each corner.</param>
    public static Shape Corners(float corner, params ReadOnlySpan<float> numbers)
    {
        var points = new Vector2[numbers.Length / 2];
        for (var i = 0; i < points.Length; i++) points[i] = new Vector2(numbers[i * 2], numbers[i * 2 + 1]);
        return Polygon(corner, points);
    }

    /// <summary>A polygon. Its corners can be listed clockwise or counter-clockwise, and are rounded outwards by a radius.</summary>
    public static Shape Polygon(float corner, params Vector2[] points)
    {
        Vector2 min = points[0], max = points[0];
        foreach (var p in points)
        {
            min = Vector2.Min(min, p);
            max = Vector2.Max(max, p);
        }
        return new Shape([MethodImpl(MethodImplOptions.AggressiveOptimization)] (p) =>
        {
            var nearest = float.MaxValue;
            var isInside = false;
            for (int i = 0, j = points.Length - 1; i < points.Length; j = i++)
            {
                Vector2 a = points[i], along = points[j] - a, to = p - a;
                nearest = Math.Min(nearest, (to - along * Math.Clamp(Vector2.Dot(to, along) / along.LengthSquared(), 0, 1)).LengthSquared());
                if ((points[i].Y > p.Y) != (points[j].Y > p.Y) && p.X < along.X * (p.Y - a.Y) / along.Y + a.X) isInside = !isInside;
            }
            return (isInside ? -1 : 1) * MathF.Sqrt(nearest) - corner;
        }, Rect.FromMinMax(min - new Vector2(corner), max + new Vector2(corner)));
    }

    /// <summary>Lines and curves drawn with a round pen; the path is written like those of <see cref="Strokes"/>.</summary>
    public static Shape Path(string path, float penRadius)
    {
        var strokes = new Strokes(path, penRadius);
        var pieces = strokes.Pieces.ToArray();
        return new Shape([MethodImpl(MethodImplOptions.AggressiveOptimization)] (p) =>
        {
            var nearest = float.MaxValue;
            foreach (var piece in pieces)
            {
                Vector2 along = piece.To - piece.From, to = p - piece.From;
                var t = along == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(to, along) / along.LengthSquared(), 0, 1);
                nearest = Math.Min(nearest, (to - along * t).Length() - piece.Radius);
            }
            return nearest;
        }, strokes.Bounds);
    }

    /// <summary>A path whose inside is filled: its points are taken as corners. It need not end where it began.</summary>
    public static Shape Filled(string path, float corner)
    {
        var pieces = new Strokes(path, corner).Pieces;
        var points = new List<Vector2>();
        foreach (var piece in pieces) points.Add(piece.From);

        // A closed path ends on its first corner. Listed twice, that corner would make an edge without length.
        if (pieces[^1].To != points[0]) points.Add(pieces[^1].To);
        return Polygon(corner, [.. points]);
    }

    public Shape And(Shape other) => new(p => Math.Min(distance(p), other.DistanceTo(p)),
        Rect.FromMinMax(Vector2.Min(Bounds.Min, other.Bounds.Min), Vector2.Max(Bounds.Max, other.Bounds.Max)));

    public Shape Without(Shape other) => new(p => Math.Max(distance(p), -other.DistanceTo(p)), Bounds);

    public Shape Within(Shape other) => new(p => Math.Max(distance(p), other.DistanceTo(p)),
        Rect.FromMinMax(Vector2.Max(Bounds.Min, other.Bounds.Min), Vector2.Min(Bounds.Max, other.Bounds.Max)));

    public Shape Grow(float by) => new(p => distance(p) - by, Rect.FromMinMax(Bounds.Min - new Vector2(by), Bounds.Max + new Vector2(by)));

    /// <summary>Scales the shape about (0, 0).</summary>
    public Shape Scale(float by) => new(p => distance(p / by) * by, new Rect(Bounds.X * by, Bounds.Y * by, Bounds.Width * by, Bounds.Height * by));

    public Shape Turn(float degrees)
    {
        var turn = Matrix3x2.CreateRotation(-degrees * MathF.PI / 180);
        var back = Matrix3x2.CreateRotation(degrees * MathF.PI / 180);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in new[] { Bounds.Min, Bounds.Max, new Vector2(Bounds.X, Bounds.Top), new Vector2(Bounds.Right, Bounds.Y) })
        {
            var p = Vector2.Transform(corner, back);
            min = Vector2.Min(min, p);
            max = Vector2.Max(max, p);
        }
        return new Shape(p => distance(Vector2.Transform(p, turn)), Rect.FromMinMax(min, max));
    }

    public Shape Move(float x, float y)
    {
        var by = new Vector2(x, y);
        return new Shape(p => distance(p - by), Rect.FromMinMax(Bounds.Min + by, Bounds.Max + by));
    }
}
