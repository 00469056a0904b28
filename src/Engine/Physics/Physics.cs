using System.Numerics;

namespace Vornhale.Engine;

public struct RayHit
{
    public Vector2 point;

    /// <summary>Faces the start of the ray.</summary>
    public Vector2 normal;
    public float distance;

    /// <summary>Share of the ray's length, 0 to 1.</summary>
    public float fraction;

    /// <summary>Circle casts: where the circle's centre is at the hit.</summary>
    public Vector2 centre;
    public Collider? collider;

    public readonly bool IsHit => collider is not null;
}

public struct ContactPoint
{
    public Vector2 point;

    /// <summary>Out of the other collider.</summary>
    public Vector2 normal;
    public Collider collider;
    public Collider otherCollider;
}

/// <summary>One contact as one of its two objects sees it. Refilled for the next report: do not keep it.</summary>
public sealed class Collision
{
    public const int MaxPoints = 9;

    internal readonly ContactPoint[] m_points = new ContactPoint[MaxPoints];
    internal int m_count;

    public Collider Collider { get; internal set; } = null!;

    public Collider OtherCollider { get; internal set; } = null!;

    /// <summary>Off when a handler refused the contact or the pair is ignored by now.</summary>
    public bool IsEnabled { get; internal set; } = true;

    public ReadOnlySpan<ContactPoint> Points => m_points.AsSpan(0, m_count);
}

/// <summary>The plane of the course: gravity, ignored pairs and questions about what is where.</summary>
public static class Physics
{
    public static Vector2 Gravity { get; set; } = new(0, -9.81f);

    /// <summary>Hits along a ray of any length, nearest first; triggers only when asked for. Returns how many were written.</summary>
    public static int Ray(Vector2 from, Vector2 direction, float length, LayerMask mask, Span<RayHit> hits,
        float minDepth = float.NegativeInfinity, float maxDepth = float.PositiveInfinity, bool triggers = false) => throw new NotImplementedException();

    /// <summary>The nearest hit alone.</summary>
    public static bool Ray(Vector2 from, Vector2 direction, float length, LayerMask mask, out RayHit hit)
    {
        Span<RayHit> one = [default];
        var found = Ray(from, direction, length, mask, one) > 0;
        hit = one[0];
        return found;
    }

    /// <summary>Sweeps a circle; nearest first.</summary>
    public static int CircleCast(Vector2 from, float radius, Vector2 direction, float length, LayerMask mask, Span<RayHit> hits, bool triggers = false) => throw new NotImplementedException();

    /// <summary>Everything that a circle touches.</summary>
    public static int OverlapCircle(Vector2 centre, float radius, LayerMask mask, Span<Collider?> results, bool triggers = false) => throw new NotImplementedException();

    /// <summary>Lets two colliders pass through each other until told otherwise, or until either is switched off.</summary>
    public static void IgnoreCollision(Collider a, Collider b, bool ignore = true) => throw new NotImplementedException();

    public static bool IsIgnored(Collider a, Collider b) => throw new NotImplementedException();

    /// <summary>Puts objects back onto the exact pose of their bodies, before the fixed steps of a frame.</summary>
    internal static void BeginSteps() { }

    /// <summary>One fixed step: moves the bodies, then tells contacts and triggers.</summary>
    internal static void Step(float seconds) { }

    /// <summary>Places drawn poses between the last two steps; <paramref name="share"/> is 0 to 1.</summary>
    internal static void Interpolate(float share) { }
}
