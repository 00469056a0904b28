using System.Numerics;

namespace Vornhale.Game;

/// <summary>Rocks a minecart on its wheels: it tilts in the air and swings itself level after a landing.</summary>
public sealed class MinecartVisuals : Component
{
    const float ToDegrees = 57.29578f;

    /// <summary>How far the wheels are below the actor. Has no effect.</summary>
    public float wheelBaseVerticalOffset = -1;

    /// <summary>Half the distance between the wheels.</summary>
    public float wheelBaseHalfWidth = 1;
    public FloatRange airTilt = new(10, 20);
    public float airTiltFilter = 1;
    public float groundHitTiltImpulseRatio = 0.1f;
    public float groundTiltAcceleration = 90;
    public float groundTiltBounce = 0.5f, minGroundTiltBounceSpeed = 30;
    public float maxTiltSpeed = 90;

    Actor? m_actor;
    Vector3 m_restPosition;
    float m_tilt, m_tiltSpeed, m_targetAirTilt;
    bool m_wasOnGround;
    Vector2 m_lastAirVelocity;

    protected override void OnCreated()
    {
        m_actor = Object.Get<Actor>();
        if (m_actor?.model is { } model) m_restPosition = model.Object.LocalPosition;
    }

    protected override void OnEnabled()
    {
        if (m_actor?.model is null)
        {
            Enabled = false;
            return;
        }
        (m_tilt, m_tiltSpeed, m_wasOnGround) = (0, 0, true);
    }

    protected override void OnFrame()
    {
        UpdateTiltPhysics();
        UpdateModel();
    }

    public void UpdateTiltPhysics()
    {
        if (m_actor!.OnGround) RockToLevel(Time.Delta);
        else TiltInAir(Time.Delta);
    }

    void RockToLevel(float seconds)
    {
        if (!m_wasOnGround)
        {
            var fall = Vector2.Dot(m_lastAirVelocity, new Vector2(Object.Up.X, Object.Up.Y));
            m_tiltSpeed = fall < 0 ? Math.Clamp(m_tilt * groundHitTiltImpulseRatio * (fall / wheelBaseHalfWidth) * ToDegrees, -maxTiltSpeed, maxTiltSpeed) : 0;
        }
        m_wasOnGround = true;
        if (m_tilt == 0) return;
        var side = MathF.Sign(m_tilt);
        m_tiltSpeed -= side * groundTiltAcceleration * seconds;
        m_tilt += m_tiltSpeed * seconds;
        if (m_tilt * side > 0) return;

        // The cart swings through level, and less far up on the other side.
        m_tiltSpeed *= groundTiltBounce;
        if (MathF.Abs(m_tiltSpeed) <= minGroundTiltBounceSpeed) m_tilt = m_tiltSpeed = 0;
    }

    void TiltInAir(float seconds)
    {
        if (m_wasOnGround)
        {
            // Not from Rng: this only changes how it looks, and the course that a seed gives must not depend on it.
            m_targetAirTilt = MathUtils.Lerp(airTilt.min, airTilt.max, Random.Shared.NextSingle());
            if (m_tiltSpeed < 0 || (m_tiltSpeed == 0 && Random.Shared.Next(2) == 0)) m_targetAirTilt = -m_targetAirTilt;
            m_wasOnGround = false;
        }
        m_tilt = MathUtils.Lerp(m_tilt, m_targetAirTilt, airTiltFilter * seconds);
        m_lastAirVelocity = m_actor!.Velocity;
    }

    public void UpdateModel()
    {
        var model = m_actor!.model!.Object;
        model.LocalEulerAngles = new Vector3(0, 0, m_tilt);

        // Lifts the cart, so that one pair of wheels stays on the rail.
        var lift = wheelBaseHalfWidth * MathF.Sqrt(MathF.Max(0, 1 - MathF.Cos(m_tilt / ToDegrees)));
        model.LocalPosition = Vector3.Transform(m_restPosition + new Vector3(0, lift, 0), model.LocalRotation);
    }
}
