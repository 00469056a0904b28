using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sets off as soon as it appears, and never exceeds its top speed.</summary>
public sealed class Train : Component
{
    public Vector2 initialVelocity;
    public float maxSpeed = 40;

    Body m_body = null!;

    protected override void OnCreated() => m_body = Object.Get<Body>()!;

    protected override void OnEnabled() => m_body.Velocity = initialVelocity;

    protected override void OnFixedStep()
    {
        var speed = m_body.Velocity.Length();
        if (speed > maxSpeed) m_body.Velocity *= maxSpeed / speed;
    }
}
