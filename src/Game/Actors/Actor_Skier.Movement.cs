/*
 * Moves the skier for one step, either on the ground or in the air. UpdateOnGround pushes the body
 * along the slope and aligns it; UpdateInAir turns it through Turn, which adds up input, terrain
 * and gravity, and then lets Lift turn sinking into gliding. Each of the two clears the timers
 * that belong to the other, so a timer above zero tells how the previous steps were spent.
 */
using System.Numerics;

namespace Vornhale.Game;

// Sliding and flying.
public partial class Actor_Skier
{
    void UpdateOnGround(float seconds)
    {
        var along = GeometryUtils.RotateRight(LastGroundContactNormal);
        // Signed, so sliding backwards is negative: with a minimum of 5 and a speed of -2, the
        // body gains 7.
        var speed = Vector2.Dot(along, Velocity);
        float minSpeed = groundPhysics.minSpeed;
        if (minSpeed > 0 && speed < minSpeed)
        {
            Velocity += along * (minSpeed - speed);
            speed = minSpeed;
        }
        if (speed < groundPhysics.maxSpeedForAcceleration) Velocity += along * (groundPhysics.acceleration * seconds);

        if (m_groundPushTimer > 0)
        {
            m_groundPushTimer -= seconds;
        }
        else if (groundPhysics.pushSpeed > 0 && speed < groundPhysics.maxSpeedForPush && UpAxis.Y > 0)
        {
            // A push adds its speed at once, and the timer then holds off the next one. The timer
            // is cleared in the air, so a push may follow right after landing.
            m_groundPushTimer = groundPhysics.pushDuration;
            Velocity += along * groundPhysics.pushSpeed;
        }

        if (LastGroundContactNormal.Y >= 0)
            Rotation = GeometryUtils.LerpAngle(Rotation, GeometryUtils.RotationFromUp(LastGroundContactNormal) + groundPhysics.rotationOffset,
                groundPhysics.rotationFilter * seconds);
        // An air time above zero marks the first step after a flight, so this must come before the
        // timers are cleared.
        if (m_airTimer > 0 && !IsOffScreen) SendVOEvent(LastGroundContactNormalSpeed > badLandSpeed ? VOEvent.BadLand : VOEvent.Land);

        m_isGliding = false;
        m_airTimer = LiftInputTimer = m_airJumpTimer = m_waterTimer = 0;
        m_isSurfaceTensionBroken = m_isWaterJumping = false;
        m_groundTimer += seconds;
    }

    void UpdateInAir(float forwardSpeed, float speedRatio, float seconds)
    {
        if (forwardSpeed < airPhysics.maxSpeedForAcceleration) Velocity += RightAxis * (airPhysics.acceleration * seconds);
        if (rotateTowardsVelocity)
            Rotation = GeometryUtils.LerpAngle(Rotation, GeometryUtils.RotationFromRight(Velocity), airPhysics.airRotationFilter * seconds);
        else Turn(speedRatio, seconds);
        Lift(forwardSpeed, speedRatio, seconds);
        m_airTimer = OnCeiling ? 0 : m_airTimer + seconds;
        m_groundTimer = m_groundPushTimer = m_waterTimer = 0;
        m_isSurfaceTensionBroken = false;
        // A water jump ends as soon as the body stops rising; it cannot begin here.
        m_isWaterJumping &= Velocity.Y > 0;
    }

    void Turn(float speedRatio, float seconds)
    {
        var rotation = Rotation;
        var rotation180 = GeometryUtils.NormaliseAngle180(rotation);
        var facing = RightAxis.X >= 0 ? 1 : -1;
        var rate = 0f;
        if (LiftInput != 0)
        {
            rate = InputTurnRate(rotation);
            if (rotation180 > airPhysics.minGravityRotation) rate += TerrainAssist(facing);
        }
        if ((airPhysics.alwaysApplyGravityRotation || LiftInput == 0) && rotation180 > airPhysics.minGravityRotation)
        {
            // Restarts the blend in InputTurnRate, so the next input begins slowly.
            LiftInputTimer = 0;
            rate -= facing * MathUtils.Lerp(airPhysics.maxGravityRotationSpeed, airPhysics.minGravityRotationSpeed, speedRatio);
        }
        var change = rate * airPhysics.rotateScale * seconds;
        // With a blend duration and a timer of 0, the ratio is 0 / 0. A NaN stored once would
        // stay, because each new rotation builds on the last.
        if (float.IsNaN(change)) return;
        Rotation = rotation + change;
        if (OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotating) OrvikTutorialManager.Total_Rotate += change;
    }

    /// <summary>
    /// Just the sign of LiftInput matters; the rate grows with the time in LiftInputTimer. Lowering
    /// the nose has no limit. Raising it ends at the limit, which the relative mode can only
    /// reduce: a path at -20 turns 60 into 40. Beyond it that mode turns the nose back at full
    /// rate, while the other merely stops.
    /// </summary>
    float InputTurnRate(float rotation)
    {
        var rate = MathUtils.Lerp(airPhysics.minInputRotationSpeed, airPhysics.maxInputRotationSpeed, LiftInputTimer / liftInputBlendDuration);
        if (LiftInput < 0) return -rate;
        var limit = airPhysics.maxInputRotation;
        if (airPhysics.maxInputRotationIsRelativeToVelocity) limit = MathF.Min(limit, GeometryUtils.RotationFromRight(Velocity) + limit);
        if (rotation >= 180 || rotation < limit) return rate;
        return airPhysics.maxInputRotationIsRelativeToVelocity ? -airPhysics.maxInputRotationSpeed : 0;
    }

    /// <summary>Returns an extra turn while the input is held: it lowers the nose if the body is high above the terrain.</summary>
    float TerrainAssist(int facing)
    {
        var low = airPhysics.minHeightAboveTerrainForInput;
        var high = airPhysics.maxHeightAboveTerrainForInput;
        if (high <= 0 || PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(Object.Position.X, out var ground)) return 0;
        var height = Object.Position.Y - ground;
        // With bounds of 20 and 40, a height of 30 gives half strength, or 0.75 of the maximum
        // input rate. At full strength it is 1.5 times that rate, so the nose sinks even against
        // held input.
        return height > low ? MathF.Min(1, (height - low) / (high - low)) * facing * airPhysics.maxInputRotationSpeed * -1.5f : 0;
    }

    /// <summary>Lets the skis carry the body, as long as it sinks onto them and faces forwards.</summary>
    void Lift(float forwardSpeed, float speedRatio, float seconds)
    {
        var up = UpAxis;
        var lateral = Vector2.Dot(up, Velocity);
        var drag = MathUtils.Lerp(airPhysics.minLateralDrag, airPhysics.maxLateralDrag, speedRatio) * (PhysicsManager.Instance?.LateralDragMultiplier ?? 1);
        if (airPhysics.maxGroundPaddingHeight > 0 && HeightAboveGround <= airPhysics.maxGroundPaddingHeight)
            drag += MathUtils.Lerp(airPhysics.minGroundPaddingLateralDrag, airPhysics.maxGroundPaddingLateralDrag,
                (1 - HeightAboveGround / airPhysics.maxGroundPaddingHeight) * speedRatio);
        if (lateral <= 0)
        {
            // Steep or backward-facing skis carry less or nothing. A sink of 10 at RightAxis.X 0.8
            // counts as 8; if drag allows 6 in this step, 6 is given back, and never more than 8,
            // so lift cannot throw the body upwards.
            lateral *= MathF.Max(0, RightAxis.X);
            Velocity += up * MathF.Min(-lateral, drag * seconds);
        }
        // Judged by the sideways speed from before the lift, already scaled if the body was
        // sinking.
        m_isGliding = forwardSpeed > airPhysics.minForwardSpeedForGlide && MathF.Abs(lateral) <= airPhysics.maxLateralSpeedForGlide;
    }
}
