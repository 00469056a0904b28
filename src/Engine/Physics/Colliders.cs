using System.Numerics;

namespace Vornhale.Engine;

/// <summary>What a surface is made of. Compared by identity: share one record among all colliders of that surface.</summary>
public sealed class SurfaceMaterial(string name) : Asset(name)
{
    public float friction;
    public float bounce;
}

/// <summary>A shape in the plane of the course. It belongs to the nearest <see cref="Body"/> at or above it, or stands still.</summary>
public abstract class Collider : Component
{
    /// <summary>Triggers report who enters and leaves, and stop nothing.</summary>
    public bool isTrigger;

    public SurfaceMaterial? material;

    public Vector2 offset;

    /// <summary>The body that moves this shape, or null.</summary>
    public Body? Body => Object.GetAbove<Body>();

    /// <summary>Box in the world, right from the moment of creation.</summary>
    public abstract Rect Bounds { get; }
}

public sealed class CircleCollider : Collider
{
    public float radius = 0.5f;

    public override Rect Bounds => throw new NotImplementedException();
}

/// <summary>A chain of segments, solid from both sides.</summary>
public sealed class EdgeCollider : Collider
{
    /// <summary>In local space. Call <see cref="Rebuild"/> after changing them.</summary>
    public Vector2[] points = [];

    public void Rebuild() => throw new NotImplementedException();

    public override Rect Bounds => throw new NotImplementedException();
}

/// <summary>A closed outline, counter-clockwise; it may be concave.</summary>
public sealed class PolygonCollider : Collider
{
    public Vector2[] points = [];

    public void Rebuild() => throw new NotImplementedException();

    public override Rect Bounds => throw new NotImplementedException();
}

/// <summary>Makes the colliders of this object solid only from above, within 90 degrees around up.</summary>
public sealed class OneWayPlatform : Component
{
}
