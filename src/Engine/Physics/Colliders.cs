using System.Numerics;

namespace Vornhale.Engine;

/// <summary>What a surface is made of. Compared by identity: share one object among all colliders of that surface.</summary>
public sealed class SurfaceMaterial(string name) : Asset(name)
{
    public float friction;
}

/// <summary>A shape in the plane of the course. It belongs to the nearest <see cref="Body"/> on its object or a parent, or stands still.</summary>
public abstract class Collider : Component
{
    /// <summary>Triggers report what enters and leaves, and stop nothing.</summary>
    public bool isTrigger;

    public SurfaceMaterial? material;

    public Vector2 offset;

    // The shape in the world, as of the last refresh or substep; circles have a centre and a radius, the others points.
    internal Vector2 m_centre;
    internal float m_worldRadius;
    internal Vector2[] m_worldPoints = [];
    internal bool m_isClosed, m_isConvex, m_isSortedByX;
    internal Rect m_bounds;
    internal float m_depth;

    internal Body? m_body;
    internal bool m_isOneWay, m_isStale;

    /// <summary>Index in the list of all colliders; -1 when switched off.</summary>
    internal int m_index = -1;

    // The same shape in its body's space, so that it can move along within a step.
    Vector2[] m_bodyPoints = [];
    Vector2 m_bodyCentre;

    /// <summary>The body that moves this shape, or null.</summary>
    public Body? Body => m_index >= 0 ? m_body : Object.GetAbove<Body>();

    /// <summary>Box around the shape, in the world. It is correct from the moment of creation.</summary>
    public Rect Bounds
    {
        get
        {
            if (m_index < 0 || m_isStale) Refresh();
            return m_bounds;
        }
    }

    internal bool IsCircle => m_worldRadius > 0;

    /// <summary>Applies changed points, radius or offset. Shapes of a body do so by themselves before each step.</summary>
    public void Rebuild() => Physics.MarkStale(this);

    protected override void OnEnabled() => Physics.Add(this);

    protected override void OnDisabled() => Physics.Remove(this);

    /// <summary>Builds the shape anew from the object's pose.</summary>
    internal void Refresh()
    {
        m_isStale = false;
        m_depth = Object.Position.Z;
        m_body = Object.GetAbove<Body>();
        m_isOneWay = Object.Get<OneWayPlatform>() is { Enabled: true };
        BuildWorldShape(Object.WorldMatrix);
        MeasureBounds();
    }

    protected abstract void BuildWorldShape(in Matrix4x4 world);

    internal void MakeRoom(int points)
    {
        if (m_worldPoints.Length != points) m_worldPoints = new Vector2[points];
    }

    internal void SetWorldPoints(Vector2[] points, in Matrix4x4 world, bool isClosed)
    {
        MakeRoom(points.Length);
        m_isClosed = isClosed;
        m_isSortedByX = !isClosed;
        for (var i = 0; i < points.Length; i++)
        {
            m_worldPoints[i] = Vector2.Transform(points[i] + offset, world);
            if (i > 0 && m_worldPoints[i].X < m_worldPoints[i - 1].X) m_isSortedByX = false;
        }
        m_isConvex = isClosed && Geometry2D.IsConvex(m_worldPoints);
    }

    void MeasureBounds()
    {
        if (IsCircle)
        {
            m_bounds = new Rect(m_centre.X - m_worldRadius, m_centre.Y - m_worldRadius, 2 * m_worldRadius, 2 * m_worldRadius);
            return;
        }
        if (m_worldPoints.Length == 0)
        {
            m_bounds = new Rect(Object.Position.X, Object.Position.Y, 0, 0);
            return;
        }
        Vector2 min = m_worldPoints[0], max = min;
        foreach (var p in m_worldPoints)
        {
            min = Vector2.Min(min, p);
            max = Vector2.Max(max, p);
        }
        m_bounds = Rect.FromMinMax(min, max);
    }

    internal void TakeIntoBody(Vector2 position, float degrees)
    {
        var turn = Geometry2D.Direction(-degrees);
        m_bodyCentre = Geometry2D.Turn(m_centre - position, turn);
        if (IsCircle) return;
        if (m_bodyPoints.Length != m_worldPoints.Length) m_bodyPoints = new Vector2[m_worldPoints.Length];
        for (var i = 0; i < m_bodyPoints.Length; i++) m_bodyPoints[i] = Geometry2D.Turn(m_worldPoints[i] - position, turn);
    }

    internal void CarryAlong(Vector2 position, float degrees)
    {
        var turn = Geometry2D.Direction(degrees);
        m_centre = position + Geometry2D.Turn(m_bodyCentre, turn);
        if (!IsCircle)
            for (var i = 0; i < m_bodyPoints.Length; i++) m_worldPoints[i] = position + Geometry2D.Turn(m_bodyPoints[i], turn);
        MeasureBounds();
    }
}

public sealed class CircleCollider : Collider
{
    public float radius = 0.5f;

    protected override void BuildWorldShape(in Matrix4x4 world)
    {
        m_centre = Vector2.Transform(offset, world);
        var scale = MathF.Max(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
        m_worldRadius = MathF.Max(radius * scale, 1e-5f);
    }
}

/// <summary>A chain of segments, solid from both sides.</summary>
public sealed class EdgeCollider : Collider
{
    /// <summary>In local space. Call <see cref="Collider.Rebuild"/> after changing them.</summary>
    public Vector2[] points = [];

    protected override void OnCreated() => MakeRoom(points.Length);

    protected override void BuildWorldShape(in Matrix4x4 world) => SetWorldPoints(points, world, isClosed: false);
}

/// <summary>A closed outline; it may be concave.</summary>
public sealed class PolygonCollider : Collider
{
    public Vector2[] points = [];

    protected override void OnCreated() => MakeRoom(points.Length);

    protected override void BuildWorldShape(in Matrix4x4 world) => SetWorldPoints(points, world, isClosed: true);
}

/// <summary>Makes the colliders of this object solid only from above, within 90 degrees of straight up.</summary>
public sealed class OneWayPlatform : Component
{
    protected override void OnEnabled() => Physics.MarkCollidersStale(Object);

    protected override void OnDisabled() => Physics.MarkCollidersStale(Object);
}
