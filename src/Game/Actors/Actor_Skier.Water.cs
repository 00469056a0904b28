using System.Numerics;

namespace Vornhale.Game;

// Skipping over water like a flat stone, swimming, diving, and leaping out of it.
public partial class Actor_Skier
{
    public sealed class WaterPhysics
    {
        /// <summary>Depth of the body's middle at which all of the body is under water.</summary>
        public float radius = 1;
        public float acceleration = 10, maxSpeedForAcceleration = 50, brakeDeceleration = 40;
        public float suction, drag;
        public float minLateralDrag, maxLateralDrag = 100;

        public bool allowWaterJump = true;
        public float maxHeightAboveWaterForJump = 1, maxDepthBelowWaterForJump = 2;
        public float minAngleForWaterJump = -10;

        public float minInputRotationSpeed, maxInputRotationSpeed = 90;
        public float minInputRotation = -45, maxInputRotation = 45;
        public bool inputRotationIsRelativeToVelocity;

        public float buoyancy = 100, maxBuoyancySpeed = 20;

        /// <summary>The surface of the water carries a body that has not broken through it yet.</summary>
        public float surfaceTension, surfaceTensionDownDrag, surfaceTensionUpDrag, maxSurfaceTensionSpeed;
        public float surfaceRotationFilter = 5, surfaceRotationOffset = 5;
        public float minSurfaceRotationSubmergeSpeed = -5, maxSurfaceRotationSubmergeSpeed = 10;

        /// <summary>A body dives if its nose is within this angle of straight down, or if it falls faster than this speed and does not skip.</summary>
        public float diveSurfaceBreakAngle = 45, diveSurfaceBreakSpeed = 40;

        /// <summary>A body skips over the water if it comes down on its soles, at least this fast, and at an angle between these two.</summary>
        public float minSpeedToSkim = 100, minAngleToSkim = 10, maxAngleToSkim = 40;
        public float skimBounce = 1;

        /// <summary>
        /// Without input, the nose turns back to the first angle above level. It only does so if it is off by more than the second, and turns fastest if it is
        /// off by the third.
        /// </summary>
        public float correctionRotationOffset = 20, minCorrectionAngle = 20, maxCorrectionAngle = 180, maxCorrectionRotationSpeed = 360;

        /// <summary>Whether the nose is raised more, the nearer the body is to the seabed.</summary>
        public bool useDepthCorrectionRotation;
        public float minDesiredHeightAboveTerrain = 5, maxDesiredHeightAboveTerrain = 15;
        public float maxDepthCorrectionRotationSpeed = 360, maxDepthCorrectionRotation = 45, depthCorretionAngleThreshold = 30;

        /// <summary>
        /// For this many seconds after touching the water, a tap still makes the body jump from it, as nobody taps at exactly the right moment.
        /// </summary>
        public float jumpTimeout = 0.2f;
    }

    /// <summary>Diving in takes at most this much from the speed of a fall.</summary>
    const float MaxDiveBraking = 20;

    /// <summary>Minimum falling speed at which touching the water counts as a skip. A body that falls more slowly just slides on.</summary>
    const float MinSkimFall = 3;

    /// <summary>A skipping body comes up at least this fast, for each unit that its soles are under water.</summary>
    const float Rise = 8;

    /// <summary>Minimum speed at which a body that cannot swim may jump from water. Any slower, it would hop on the spot for ever.</summary>
    const float MinSpeedToJump = 10;

    /// <summary>A tap up to this many seconds before touching the water still makes the body jump from it.</summary>
    const float EarlyTap = 0.15f;

    public WaterPhysics waterPhysics = new();

    float m_waterTimer, m_touchTime, m_tapTime;
    bool m_isSurfaceTensionBroken, m_isWaterJumping;

    void ResetSwimming()
    {
        m_waterTimer = 0;
        m_touchTime = m_tapTime = float.MinValue;
        m_isSurfaceTensionBroken = m_isWaterJumping = false;
    }

    public override void OnEnterWater(Vector2 waterPosition, Vector2 waterNormal)
    {
        base.OnEnterWater(waterPosition, waterNormal);
        var fall = -Vector2.Dot(Velocity, waterNormal);
        var angle = MathF.Atan2(fall, Vector2.Dot(Velocity, GeometryUtils.RotateRight(waterNormal))) * 180 / MathF.PI;
        (m_touchTime, m_isWaterJumping) = (Time.Now, false);
        if (IsHeadFirst(waterNormal))
        {
            m_isSurfaceTensionBroken = true;
            m_waterEffects?.Splash(waterPosition, waterNormal, fall);
        }
        else if (angle >= waterPhysics.minAngleToSkim && angle <= waterPhysics.maxAngleToSkim && Velocity.Length() >= waterPhysics.minSpeedToSkim)
        {
            Skim(waterNormal, angle * waterPhysics.skimBounce * MathF.PI / 180);
            if (fall < MinSkimFall)
            {
                m_waterEffects?.Brush(waterPosition);
                return;
            }
            m_waterEffects?.Skim(waterPosition, waterNormal);
            Skimmed?.Invoke();
        }
        else if (fall > waterPhysics.diveSurfaceBreakSpeed)
        {
            m_isSurfaceTensionBroken = true;
            m_waterEffects?.Splash(waterPosition, waterNormal, fall);
            Velocity += waterNormal * MathF.Min(fall, MaxDiveBraking);
        }
        else if (m_waterEffects is not null)
        {
            // Too slow to skip, or at the wrong angle: this makes some spray, but plays none of the notes that belong to skips.
            m_waterEffects.Splash(waterPosition, waterNormal, fall);
            m_waterEffects.Brush(waterPosition);
        }
    }

    /// <summary>Whether he enters the water head first or on his back: skis skip only on their soles.</summary>
    bool IsHeadFirst(Vector2 waterNormal) =>
        Vector2.Dot(RightAxis, -waterNormal) > MathF.Cos(waterPhysics.diveSurfaceBreakAngle * MathF.PI / 180) || Vector2.Dot(UpAxis, waterNormal) < 0;

    /// <summary>Bounces the body off the surface, however deep the last step has taken it.</summary>
    void Skim(Vector2 waterNormal, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var speed = Velocity.Length();
        var up = MathF.Max(speed * sin, SoleDepth * Rise - Physics.Gravity.Y * basePhysics.gravityScale * Time.FixedDelta);
        Velocity = GeometryUtils.RotateRight(waterNormal) * (speed * cos) + waterNormal * up;
        Rotation = GeometryUtils.LerpAngle(Rotation, GeometryUtils.RotationFromRight(Velocity), 1);
        LeaveWater();
    }

    bool CanJumpFromWater()
    {
        var water = waterPhysics;
        if (water.acceleration == 0 && Velocity.Length() < MinSpeedToJump) return false;
        return water.allowWaterJump && !m_isWaterJumping && Time.Now - m_tapTime <= EarlyTap && Time.Now - m_touchTime <= water.jumpTimeout
            && LastWaterDepth < water.maxDepthBelowWaterForJump && HeightAboveWater < water.maxHeightAboveWaterForJump
            && GeometryUtils.NormaliseAngle180(Rotation) > water.minAngleForWaterJump;
    }

    void UpdateInWater(float forwardSpeed, float speedRatio, float seconds)
    {
        var water = waterPhysics;
        if (forwardSpeed < 0) Velocity += RightAxis * MathF.Min(-forwardSpeed, water.brakeDeceleration * seconds);
        else if (forwardSpeed < water.maxSpeedForAcceleration) Velocity += RightAxis * (water.acceleration * seconds);

        var submerged = MathUtils.Clamp01(LastWaterDepth / water.radius);
        m_isSurfaceTensionBroken |= LastWaterDepth > water.radius || water.surfaceTension == 0;
        if (!m_isSurfaceTensionBroken)
        {
            var up = Vector2.Dot(Velocity, LastWaterNormal);
            Velocity -= LastWaterNormal * (up * MathF.Min(1, (up < 0 ? water.surfaceTensionDownDrag : water.surfaceTensionUpDrag) * seconds));
            PushUp(submerged * water.surfaceTension * seconds, water.maxSurfaceTensionSpeed);
        }
        PushUp(submerged * water.buoyancy * seconds, water.maxBuoyancySpeed);
        TurnInWater(seconds);

        var drag = MathUtils.Lerp(water.minLateralDrag, water.maxLateralDrag, speedRatio) * (PhysicsManager.Instance?.LateralDragMultiplier ?? 1);
        var most = drag * submerged * seconds;
        Velocity -= UpAxis * Math.Clamp(Vector2.Dot(UpAxis, Velocity), -most, most);

        m_isGliding = false;
        m_touchTime = Time.Now;
        m_waterTimer += seconds;
        m_airTimer = m_groundTimer = m_groundPushTimer = 0;
    }

    void PushUp(float change, float maxSpeed)
    {
        var speed = Vector2.Dot(Velocity, LastWaterNormal);
        if (speed < maxSpeed) Velocity += LastWaterNormal * MathF.Min(change, maxSpeed - speed);
    }

    void TurnInWater(float seconds)
    {
        var water = waterPhysics;
        var rotation = Rotation;
        var level = GeometryUtils.RotationFromUp(LastWaterNormal);
        if (!m_isSurfaceTensionBroken)
        {
            var (slowest, fastest) = (water.minSurfaceRotationSubmergeSpeed, water.maxSurfaceRotationSubmergeSpeed);
            var sinking = MathUtils.Ratio(SubmergeSpeed - slowest, fastest - slowest);
            Rotation = GeometryUtils.LerpAngle(rotation, level + water.surfaceRotationOffset, water.surfaceRotationFilter * sinking * seconds);
        }
        else if (LiftInput != 0)
        {
            var middle = water.inputRotationIsRelativeToVelocity ? GeometryUtils.RotationFromRight(Velocity) : 0;
            var rate = MathUtils.Lerp(water.minInputRotationSpeed, water.maxInputRotationSpeed, LiftInputRatio);
            TurnTowards(middle + (LiftInput > 0 ? water.maxInputRotation : water.minInputRotation), rate * seconds);
        }
        else if (water.useDepthCorrectionRotation)
        {
            var (low, high) = (water.minDesiredHeightAboveTerrain, water.maxDesiredHeightAboveTerrain);
            var height = MathUtils.Ratio(HeightAboveGround - low, high - low);
            var wanted = water.maxDepthCorrectionRotation * (1 - height);
            var away = MathF.Abs(GeometryUtils.NormaliseAngle180(wanted - rotation));
            TurnTowards(wanted, MathUtils.Ratio(away, water.depthCorretionAngleThreshold) * water.maxDepthCorrectionRotationSpeed * seconds);
        }
        else
        {
            var wanted = level + water.correctionRotationOffset;
            var away = MathF.Abs(GeometryUtils.NormaliseAngle180(wanted - rotation)) - water.minCorrectionAngle;
            TurnTowards(wanted, MathUtils.Ratio(away, water.maxCorrectionAngle - water.minCorrectionAngle) * water.maxCorrectionRotationSpeed * seconds);
        }
    }

    void TurnTowards(float wanted, float most) => Rotation += Math.Clamp(GeometryUtils.NormaliseAngle180(wanted - Rotation), -most, most);
}
