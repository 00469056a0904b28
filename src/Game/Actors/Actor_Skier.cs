using System.Numerics;

namespace Vornhale.Game;

/// <summary>The body of whatever slides. On the ground it is pushed along the slope. In the air, input and gravity turn it, and its skis carry it.</summary>
public partial class Actor_Skier : Actor
{
    public sealed class AirPhysics
    {
        public float acceleration;
        public float maxSpeedForAcceleration = 50;
        public ModifiableFloat drag = 0;
        public ModifiableFloat minLateralDrag = 5, maxLateralDrag = 50;

        /// <summary>Extra lift close to the ground; a height of 0 turns it off.</summary>
        public float minGroundPaddingLateralDrag, maxGroundPaddingLateralDrag, maxGroundPaddingHeight;
        public float timeBetweenAirJumps = -1;
        public float airRotationFilter = 20;
        public bool alwaysApplyGravityRotation;
        public float minGravityRotationSpeed = 30, maxGravityRotationSpeed = 90;
        public float minGravityRotation = -90;
        public ModifiableFloat minInputRotationSpeed = 90, maxInputRotationSpeed = 180;
        public ModifiableFloat rotateScale = 1;
        public float maxInputRotation = 360;
        public bool maxInputRotationIsRelativeToVelocity;
        public float maxHeightAboveTerrainForInput = -1, minHeightAboveTerrainForInput = -1;
        public float minForwardSpeedForGlide = 20, maxLateralSpeedForGlide = 5;
    }

    public sealed class GroundPhysics
    {
        public ModifiableFloat minSpeed = 0;
        public ModifiableFloat acceleration = 0;
        public float maxSpeedForAcceleration = 100;

        /// <summary>Speed of one push with the poles; 0 turns pushes off.</summary>
        public float pushSpeed;
        public float maxSpeedForPush;
        public float pushDuration = 0.5f;
        public float rotationFilter = 5, rotationOffset = 5;
        public ModifiableFloat suction = 0, drag = 0;
    }

    public ModifiableFloat minJumpImpulse = 10, maxJumpImpulse = 20;
    public bool rotateTowardsVelocity, rotateTowardsVelocityWhenJumping;
    public bool rotateTowardsVelocityOnCollision, rotateTowardsVelocityOnCeilingContact;
    public bool applyJumpInLocalSpace;
    public float jumpSnapRotation;
    public float liftInputBlendDuration = 0.5f;
    public AirPhysics airPhysics = new();
    public GroundPhysics groundPhysics = new();
    public FXWaterEffects? waterEffectsPrefab;
    public float badLandSpeed = 20;

    /// <summary>Whether rising air lifts the body.</summary>
    public bool hasWings;

    public event Action? Jumped;

    /// <summary>Raised when the body comes down on water and skips on.</summary>
    public event Action? Skimmed;

    /// <summary>How long the input has been held, but no more than <see cref="liftInputBlendDuration"/>; 0 without input and on the ground.</summary>
    public float LiftInputTimer;

    static List<Actor_Skier> s_allSkiers = [];

    FXWaterEffects? m_waterEffects;
    bool m_isGliding;
    float m_jumpInput;
    float m_groundTimer, m_groundPushTimer, m_airTimer, m_airJumpTimer;

    public static List<Actor_Skier> AllSkiers => s_allSkiers;

    public bool IsGliding => m_isGliding;

    public bool IsRotatingFromInput => LiftInputTimer >= liftInputBlendDuration;

    public float LiftInputRatio => liftInputBlendDuration > 0 ? LiftInputTimer / liftInputBlendDuration : LiftInput != 0 ? 1 : 0;

    public override float LiftInput
    {
        get => base.LiftInput;
        set
        {
            // A press in either direction jumps, except in a burning body: burning resets the input in every step, so a key that is still held down would count
            // as pressed again.
            if (value != 0 && base.LiftInput == 0 && !IsBurning) m_jumpInput = 1;
            base.LiftInput = value;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // Made only where there is a sea, which most places do not have.
        if (m_waterEffects is null && Ocean.Instance is not null) m_waterEffects = TransformUtils.Instantiate(waterEffectsPrefab, Object);
        if (m_waterEffects is not null) m_waterEffects.Actor = this;
        m_isGliding = false;
        LiftInputTimer = m_jumpInput = m_groundTimer = m_groundPushTimer = m_airTimer = m_airJumpTimer = 0;
        ResetSwimming();
        s_allSkiers.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        s_allSkiers.Remove(this);
    }

    Vector2 RightAxis => new(Object.Right.X, Object.Right.Y);

    Vector2 UpAxis => new(Object.Up.X, Object.Up.Y);

    protected override void OnUpdateMovement()
    {
        var seconds = Time.FixedDelta;
        LiftInputTimer = LiftInput != 0 ? MathF.Min(liftInputBlendDuration, LiftInputTimer + seconds) : 0;
        if (InWater || m_touchTime == Time.Now)
        {
            // Even touching the water costs some of his speed.
            CurrentGroundSuction = MathF.Min(1, m_waterTimer * 4) * waterPhysics.suction;
            CurrentDrag = waterPhysics.drag;
        }
        else if (!OnGround || (maxJumpImpulse > 0 && LiftInput > 0))
        {
            CurrentGroundSuction = 0;
            CurrentDrag = airPhysics.drag;
        }
        else
        {
            // The ground takes hold of him gradually, over the first quarter of a second.
            var hold = MathF.Min(1, m_groundTimer * 4);
            CurrentGroundSuction = hold * groundPhysics.suction;
            CurrentDrag = hold * groundPhysics.drag;
        }

        var forwardSpeed = Vector2.Dot(RightAxis, Velocity);
        var speedRatio = MathUtils.Ratio(forwardSpeed, basePhysics.maxSpeed);
        CheckJump(speedRatio, seconds);
        if (InWater) UpdateInWater(forwardSpeed, speedRatio, seconds);
        else if (OnGround) UpdateOnGround(seconds);
        else UpdateInAir(forwardSpeed, speedRatio, seconds);
        m_jumpInput = 0;

        if (model is null) return;
        model.SetBool("is_rotating", IsRotatingFromInput);
        model.SetBool("push", m_groundPushTimer > 0);
        model.SetBool("football_jump", HeightAboveGround > JumpHeightAboveGround);
    }

    void CheckJump(float speedRatio, float seconds)
    {
        if (m_jumpInput > 0) m_tapTime = Time.Now;
        if (maxJumpImpulse <= 0) return;
        if (!OnGround && CanJumpFromWater())
        {
            m_isWaterJumping = true;
            Jump(speedRatio, minJumpImpulse, maxJumpImpulse);
            return;
        }
        if (m_jumpInput <= 0) return;
        if (OnGround)
        {
            Jump(speedRatio, minJumpImpulse, maxJumpImpulse);
            return;
        }
        if (airPhysics.timeBetweenAirJumps <= 0) return;
        m_airJumpTimer += seconds;
        if (m_airJumpTimer <= airPhysics.timeBetweenAirJumps) return;
        Jump(speedRatio, minJumpImpulse, maxJumpImpulse);
        m_airJumpTimer = 0;
    }

    void Jump(float speedRatio, float minImpulse, float maxImpulse)
    {
        var snap = jumpSnapRotation > 0 && (Rotation > 180 || Rotation < airPhysics.maxInputRotation) ? jumpSnapRotation : 0;
        var speed = Velocity.Length();
        if (rotateTowardsVelocityWhenJumping && speed > float.Epsilon)
        {
            Rotation = snap + GeometryUtils.RotationFromRight(Velocity);
            Velocity = RightAxis * speed;
        }
        else if (snap != 0)
        {
            Rotation += snap;
        }

        if (!IsOffScreen)
        {
            SendVOEvent(VOEvent.Jump);
            if (OnGround) Effects?.Jump();
            else if (m_isWaterJumping) m_waterEffects?.Jump();
        }
        var impulse = MathUtils.Lerp(minImpulse, maxImpulse, speedRatio);
        var isLocal = applyJumpInLocalSpace || (OnGround && LastGroundContactNormal.X > 0);
        var direction = !isLocal ? Vector2.UnitY : OnGround ? LastGroundContactNormal : UpAxis;

        // Water throws him up by itself, sometimes more and sometimes less. His upward speed is deducted from the impulse, so that at the same pace, all jumps
        // from water are equally high.
        if (m_isWaterJumping) impulse = MathF.Max(0, impulse - Vector2.Dot(Velocity, direction));
        m_tapTime = float.MinValue;
        ApplyJumpImpulse(direction * impulse);
        model?.SendEvents(modelEventSettings.jumpEvents);
        TellJumped(this);
        Jumped?.Invoke();
    }

    public override void SetUpdraftSpeed(float updraftSpeed)
    {
        // How quickly wings catch up with the speed of the rising air: share of the difference per second.
        const float grip = 5;
        if (hasWings && updraftSpeed > Velocity.Y) Velocity += new Vector2(0, (updraftSpeed - Velocity.Y) * grip * Time.FixedDelta);
    }

    public void RotateTowardsVelocity() => Rotation = GeometryUtils.RotationFromRight(Velocity);

    protected override void OnCollisionHit(ContactInfo contact)
    {
        base.OnCollisionHit(contact);
        if (rotateTowardsVelocityOnCollision) RotateTowardsVelocity();
        else if (!contact.isGroundContact && rotateTowardsVelocityOnCeilingContact && contact.normal.Y < 0) RotateTowardsVelocity();
    }
}
