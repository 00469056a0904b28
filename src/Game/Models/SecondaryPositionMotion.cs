using System.Numerics;

namespace Vornhale.Game;

/// <summary>A loose part that jolts whenever its wearer's speed changes.</summary>
public sealed class SecondaryPositionMotion : Component
{
    /// <summary>How strongly the wearer's acceleration throws the part. Below 0, it is thrown the other way.</summary>
    public Vector2 accelerationInfluence = Vector2.One;

    /// <summary>How fast the part comes back.</summary>
    public Vector2 filter = new(5);
    public Vector2Range range = new(-1, -1, 1, 1);

    Vector3 m_rest;
    Vector2 m_lastPosition, m_lastVelocity;
    bool m_isFrozen, m_hasBegun;

    protected override void OnCreated()
    {
        m_rest = Object.LocalPosition;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    // Starts again from rest, as an object from the pool has been elsewhere.
    protected override void OnEnabled() => m_isFrozen = m_hasBegun = false;

    void OnOriginChanged(Vector3 offset) => m_lastPosition += new Vector2(offset.X, offset.Y);

    /// <summary>Stops the part from moving until it is switched on again.</summary>
    public void Freeze() => m_isFrozen = true;

    Vector2 Place => new(Object.Position.X, Object.Position.Y);

    protected override void OnAfterFrame()
    {
        if (m_isFrozen || Time.Delta <= 0) return;
        if (!m_hasBegun)
        {
            Object.LocalPosition = m_rest;
            (m_lastPosition, m_lastVelocity) = (Place, Vector2.Zero);
            m_hasBegun = true;
        }
        var movement = Vector3.Transform(new Vector3(Place - m_lastPosition, 0), Quaternion.Inverse(Object.Rotation)) / Object.WorldScale;
        var velocity = new Vector2(movement.X, movement.Y) / Time.Delta;
        var moved = Object.LocalPosition - m_rest;

        // Scaled so that a jolt, which lasts a single frame, throws the part just as far on a faster screen. When time has almost stopped, the scale keeps tiny
        // movements from looking like jolts.
        var jolt = (velocity - m_lastVelocity) * (Time.Scale / 60);
        var offset = range.Clamp(new Vector2(moved.X, moved.Y) - jolt * accelerationInfluence);
        offset = new Vector2(MathUtils.Lerp(offset.X, 0, filter.X * Time.Delta), MathUtils.Lerp(offset.Y, 0, filter.Y * Time.Delta));
        Object.LocalPosition = m_rest + new Vector3(offset, 0);
        m_lastPosition = Place;
        m_lastVelocity = velocity;
    }
}
