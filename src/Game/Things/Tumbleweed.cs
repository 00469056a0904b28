using System.Numerics;

namespace Vornhale.Game;

/// <summary>Rolls ahead of the threat. Once the threat is near, the tumbleweed rolls back into it.</summary>
public sealed class Tumbleweed : Component
{
    public float acceleration = 20;
    public float maxSpeed = 20;

    /// <summary>
    /// Distances ahead of the threat. At the first, the tumbleweed is drawn back most strongly, at the second it is left alone, and at the third it is driven
    /// on most strongly.
    /// </summary>
    public float threatDistanceMin = 20, threatDistanceMid = 100, threatDistanceMax = 200;
    public FloatRange randomRadius = new(1, 1.5f);

    /// <summary>The part that can be seen, which is scaled and spun.</summary>
    public SceneObject? pivot;

    /// <summary>Rotation speed gained and lost per second, in degrees per second.</summary>
    public float rotationAcceleration = 360, rotationDeceleration = 90;

    Body m_body = null!;
    CircleCollider m_circle = null!;
    float m_defaultRadius, m_rotation, m_rotationSpeed, m_targetSpeed;

    protected override void OnCreated()
    {
        m_body = Object.Get<Body>()!;
        m_circle = Object.Get<CircleCollider>()!;
        m_defaultRadius = m_circle.radius;
    }

    protected override void OnEnabled()
    {
        m_circle.radius = randomRadius.GetRandomValue();
        m_circle.Rebuild();
        if (pivot is not null) pivot.LocalScale = new Vector3(m_circle.radius / m_defaultRadius);
        m_rotation = m_rotationSpeed = m_targetSpeed = 0;
    }

    protected override void OnFixedStep()
    {
        var velocity = m_body.Velocity;
        velocity.X += Throttle(Threat.Instance is { } threat ? Object.Position.X - threat.Object.Position.X
            : threatDistanceMax) * acceleration * Time.FixedDelta;
        var speed = velocity.Length();
        m_body.Velocity = speed > maxSpeed ? velocity * (maxSpeed / speed) : velocity;
    }

    /// <summary>How the tumbleweed is driven at this lead, from -1, back into the threat, to 1, away from it.</summary>
    public float Throttle(float lead) => lead > threatDistanceMid
        ? MathF.Min(1, (lead - threatDistanceMid) / (threatDistanceMax - threatDistanceMid))
        : MathF.Max(-1, (lead - threatDistanceMid) / (threatDistanceMid - threatDistanceMin));

    protected override void OnCollisionEnter(Collision collision) => UpdateTargetAngularSpeed(collision);

    protected override void OnCollisionStay(Collision collision) => UpdateTargetAngularSpeed(collision);

    public void UpdateTargetAngularSpeed(Collision collision)
    {
        if (collision.Points.IsEmpty) return;
        var contact = collision.Points[0];
        m_targetSpeed = Vector2.Dot(m_body.GetPointVelocity(contact.point), GeometryUtils.RotateRight(contact.normal)) / m_circle.radius * 57.29578f;
    }

    protected override void OnAfterFrame()
    {
        m_rotationSpeed = m_rotationSpeed > m_targetSpeed
            ? MathF.Max(m_targetSpeed, m_rotationSpeed - rotationDeceleration * Time.Delta)
            : MathF.Min(m_targetSpeed, m_rotationSpeed + rotationAcceleration * Time.Delta);
        m_rotation = (m_rotation + m_rotationSpeed * Time.Delta) % 360;
        if (pivot is not null) pivot.LocalRotation = Rotations.AboutZ(-m_rotation);
    }
}
