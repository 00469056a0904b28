using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A thing that the tornado carries up on a widening spiral, and then flings into the background or past the viewer. A caught rider is not flung away, but goes
/// on circling.
/// </summary>
public sealed class TornadoDebris(Tornado tornado)
{
    const float ToRadians = MathF.PI / 180;

    ThreatDestroyable m_destroyable = null!;
    SceneObject m_target = null!;
    bool m_isRider;
    float m_liftAxisRadius, m_liftAxisRadiusSpeed, m_liftAxisAngleRad, m_liftAxisAngularSpeedRad;

    /// <summary>Height above the foot of the funnel that the thing should have reached by now. It lags behind a little.</summary>
    float m_liftVerticalOffset;
    float m_liftVerticalSpeed;
    Vector3 m_liftSelfAngularVelocity;
    bool m_hasLaunched;
    Vector3 m_launchVelocity;

    public ThreatDestroyable Target => m_destroyable;

    public void Begin(ThreatDestroyable destroyable)
    {
        m_destroyable = destroyable;
        m_target = destroyable.target ?? destroyable.Object;
        m_isRider = destroyable.Object.Get<Player>() is not null;
        m_hasLaunched = false;
        var offset = m_target.Position - tornado.Object.Position;
        m_liftAxisRadius = MathF.Max(MathF.Abs(offset.X), tornado.destroyDistanceTolerance);
        m_liftAxisAngleRad = offset.X > 0 ? 0 : MathF.PI;
        m_liftVerticalOffset = offset.Y;
        m_liftAxisRadiusSpeed = tornado.liftAxisRadiusSpeed.GetRandomValue();
        m_liftVerticalSpeed = tornado.liftVerticalSpeedRange.GetRandomValue();
        m_liftSelfAngularVelocity = tornado.liftSelfAngularVelocityRange.GetRandomValue();

        // Half of the things go round the other way. These are flung towards the viewer later, not into the background.
        m_liftAxisAngularSpeedRad = tornado.liftAxisAngularSpeedRange.GetRandomValue() * ToRadians * (Rng.Range(0f, 1) < 0.5f ? -1 : 1);
    }

    /// <summary>Returns false once the debris is gone.</summary>
    public bool Update()
    {
        if (m_target == null || !m_target.IsActive) return false;
        var seconds = Time.Delta;
        var place = m_hasLaunched ? m_target.Position + m_launchVelocity * seconds : Circle(seconds);
        if (m_hasLaunched && (place.Z <= CameraDepth + tornado.launchDespawnCameraOffsetZ || place.Z >= tornado.launchDespawnBackgroundOffsetZ))
        {
            m_destroyable.Despawn();
            return false;
        }

        // If only a part is lifted, the object that it belongs to travels along. Left behind, that object would be cleared away with the course. If it is a
        // caught rider, the camera follows it, too.
        if (m_target != m_destroyable.Object)
            m_destroyable.Object.Position = m_isRider ? new Vector3(tornado.Object.Position.X, place.Y, 0) : place with { Z = 0 };
        m_target.Position = place;
        m_target.Rotation *= Rotations.FromEuler(m_liftSelfAngularVelocity * seconds);
        return true;
    }

    static float CameraDepth => MainCamera.Instance?.Object.Position.Z ?? float.NegativeInfinity;

    Vector3 Circle(float seconds)
    {
        m_liftVerticalOffset += m_liftVerticalSpeed * seconds;
        m_liftAxisRadius += m_liftAxisRadiusSpeed * seconds;
        m_liftAxisAngleRad += m_liftAxisAngularSpeedRad * seconds;
        if (m_isRider)
        {
            m_liftVerticalOffset = MathF.Min(m_liftVerticalOffset, tornado.riderHeightRatio * tornado.ConeHeight);
            m_liftAxisRadius = MathF.Min(m_liftAxisRadius, tornado.riderRadius);
        }
        var y = MathUtils.Lerp(m_target.Position.Y, tornado.GetCameraTarget().Y + m_liftVerticalOffset, tornado.liftVerticalAlignmentFilter * seconds);
        var middle = tornado.GetSpineIntersectPosition(y);
        var (sin, cos) = MathF.SinCos(m_liftAxisAngleRad);
        if (!m_isRider && m_liftVerticalOffset > tornado.ConeHeight + tornado.launchConeHeightRatio && IsInLaunchWindow()) Launch(sin, cos);
        return new Vector3(middle.X + cos * m_liftAxisRadius, y, middle.Z + sin * m_liftAxisRadius);
    }

    bool IsInLaunchWindow() => tornado.liftLaunchAxisAngle.IsInRange(GeometryUtils.NormaliseAngle180(180 - m_liftAxisAngleRad / ToRadians));

    /// <summary>Flings the thing off. Its speed combines its circling, its climb and the tornado's own movement.</summary>
    void Launch(float sin, float cos)
    {
        var speed = m_liftAxisAngularSpeedRad * m_liftAxisRadius;
        m_launchVelocity = new Vector3(tornado.CurrentSpeed - speed * sin, m_liftVerticalSpeed, speed * cos);
        m_liftSelfAngularVelocity *= 2;
        m_hasLaunched = true;
    }
}
