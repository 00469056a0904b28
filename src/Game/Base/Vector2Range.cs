/*
 * Holds two corners and picks, blends or limits points between them.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A range of points between two corners.</summary>
public struct Vector2Range(Vector2 min, Vector2 max)
{
    public Vector2 min = min, max = max;

    public Vector2Range(float minX, float minY, float maxX, float maxY) : this(new Vector2(minX, minY), new Vector2(maxX, maxY)) { }

    /// <summary>
    /// Runs along the diagonal: 0 gives min, 1 gives max, and values outside 0 to 1 stop at the
    /// corners.
    /// </summary>
    public readonly Vector2 GetValue(float t) => min + (max - min) * MathUtils.Clamp01(t);

    public readonly Vector2 GetRandomValue()
    {
        // X is drawn before y, so that a seed keeps giving the same points.
        var x = Rng.Range(min.X, max.X);
        return new Vector2(x, Rng.Range(min.Y, max.Y));
    }

    public readonly Vector2 Clamp(Vector2 value) =>
        new(new FloatRange(min.X, max.X).Clamp(value.X), new FloatRange(min.Y, max.Y).Clamp(value.Y));
}
