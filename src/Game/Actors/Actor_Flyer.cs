/*
 * Steers a winged body by turning its nose and pushing it along that direction. The fixed step of
 * Actor calls OnUpdateMovement, which handles ground or water, then turns the nose, then applies
 * thrust and sideways drag. Suction, gravity and the speed limit follow in the base class.
 * Updrafts gather in m_windVelocity between steps and are used up by the next one.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Flies where its nose points; input, weight and wind turn the nose.</summary>
public sealed class Actor_Flyer : Actor
{
    /// <summary>Below this speed the body accelerates.</summary>
    public float defaultSpeed = 30;
    public float acceleration = 30;
    public float minLateralDrag = 100, maxLateralDrag = 600;
    /// <summary>
    /// Unlike the other pairs, the maximum applies at low speed: a slow body drops its nose faster.
    /// </summary>
    public float minGravityRotationSpeed = 30, maxGravityRotationSpeed = 90;
    public float minInputRotationSpeed = 90, maxInputRotationSpeed = 180;
    public float minWindRotationSpeed = 180, maxWindRotationSpeed = 360;
    public float maxWindSpeedForRotation = 50;
    public float groundRotationFilter = 5, groundRotationOffset = 5;
    public float groundAcceleration;
    public float groundSuction;

    /// <summary>
    /// Starts each step at zero and is raised by maximum, so a negative updraft has no effect.
    /// </summary>
    Vector2 m_windVelocity;

    /// <summary>0 to 1.</summary>
    public float ThrottleInput { get; set; } = 1;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ThrottleInput = 1;
        m_windVelocity = Vector2.Zero;
    }

    /// <summary>Rising air lasts for one step; the strongest counts.</summary>
    public override void SetUpdraftSpeed(float updraftSpeed) => m_windVelocity.Y = MathF.Max(m_windVelocity.Y, updraftSpeed);

    protected override void OnUpdateMovement()
    {
        var seconds = Time.FixedDelta;
        // Must be set before the base class applies suction later in the same step; otherwise lift
        // input could not pull the body off the ground.
        CurrentGroundSuction = LiftInput > 0 ? 0 : groundSuction;
        var right = new Vector2(Object.Right.X, Object.Right.Y);
        var up = new Vector2(Object.Up.X, Object.Up.Y);
        var throughAir = Velocity - m_windVelocity;
        var forwardSpeed = Vector2.Dot(right, throughAir);
        var speedRatio = MathUtils.Ratio(forwardSpeed, basePhysics.maxSpeed);
        if (OnGround) RunOnGround(seconds);
        else if (InWater) TakeOff(seconds);
        TurnNose(right, speedRatio, seconds);

        var velocity = Velocity;
        if (forwardSpeed < defaultSpeed) velocity += right * (acceleration * ThrottleInput * seconds);
        // At half the top speed, the drag is 100 + 500 * 0.25 = 225, or 4.5 in a step of 0.02
        // seconds. The clamp takes away no more sideways speed than there is. As that speed is
        // measured against the air, an updraft carries the body upwards.
        var drag = MathUtils.Lerp(minLateralDrag, maxLateralDrag, speedRatio * speedRatio) * (PhysicsManager.Instance?.LateralDragMultiplier ?? 1) * seconds;
        velocity -= up * Math.Clamp(Vector2.Dot(up, throughAir), -drag, drag);
        Velocity = velocity;
        m_windVelocity = Vector2.Zero;
    }

    void RunOnGround(float seconds)
    {
        var normal = LastGroundContactNormal;
        Velocity += GeometryUtils.RotateRight(normal) * (groundAcceleration * ThrottleInput * seconds);
        // The difference is brought to the short way round, since Rotation keeps counting past
        // 360. With 20 degrees to go, a filter of 5 and a step of 0.02 seconds, the body turns by
        // 2.
        var turn = GeometryUtils.NormaliseAngle180(GeometryUtils.RotationFromUp(normal) + groundRotationOffset - Rotation);
        Rotation += turn * MathUtils.Clamp01(groundRotationFilter * seconds);
    }

    /// <summary>Lifts the body and its nose out of the water.</summary>
    void TakeOff(float seconds)
    {
        const float climb = 25;
        Float();
        Rotation = GeometryUtils.LerpAngle(Rotation, climb, groundRotationFilter * seconds);
    }

    void TurnNose(Vector2 right, float speedRatio, float seconds)
    {
        // Weight is scaled by right.X: it does nothing to a vertical nose and changes sign when
        // the body faces backwards, so the nose still falls. At half speed, level and with a lift
        // input of 1, this gives 135 - 60 = 75 degrees per second.
        var turn = MathUtils.Lerp(minInputRotationSpeed, maxInputRotationSpeed, speedRatio) * LiftInput
            - right.X * MathUtils.Lerp(maxGravityRotationSpeed, minGravityRotationSpeed, speedRatio);
        var wind = m_windVelocity.Length();
        if (wind > 0)
        {
            // The nose swings towards where the air carries the body.
            var across = GeometryUtils.RotateRight(GeometryUtils.Normalised(Velocity));
            turn += Vector2.Dot(right, across) * MathUtils.Lerp(minWindRotationSpeed, maxWindRotationSpeed, MathF.Min(1, wind / maxWindSpeedForRotation));
        }
        Rotation += turn * seconds;
    }
}
