using System.Numerics;

namespace Vornhale.Game;

/// <summary>A range of points between two corners of a box.</summary>
public struct Vector3Range(Vector3 min, Vector3 max)
{
    public Vector3 min = min, max = max;

    public Vector3Range(float minX, float minY, float minZ, float maxX, float maxY, float maxZ)
        : this(new Vector3(minX, minY, minZ), new Vector3(maxX, maxY, maxZ)) { }

    public readonly Vector3 GetValue(float t) => min + (max - min) * MathUtils.Clamp01(t);

    public readonly Vector3 GetRandomValue()
    {
        // Always in the order x, y, z, so that the same seed gives the same points.
        var x = Rng.Range(min.X, max.X);
        var y = Rng.Range(min.Y, max.Y);
        return new Vector3(x, y, Rng.Range(min.Z, max.Z));
    }

    public readonly void GetRandomValue(ref Vector3 val) => val = GetRandomValue();
}
