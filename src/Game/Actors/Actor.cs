using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// The physical body of whatever slides, flies or rolls on the course. Setting <see cref="Velocity"/> or <see cref="Rotation"/> only queues a change for the
/// next step. Each fixed step applies inputs and forces in the same order.
/// </summary>
public partial class Actor : Component
{
    /// <summary>The contact that is being reported. The same object is used again for the next contact.</summary>
    public sealed class ContactInfo
    {
        public Collider? collider;
        public CollisionHandler? collisionHandler;
        public Vector2 position, normal;

        /// <summary>Speed into the surface.</summary>
        public float normalSpeed;
        public Vector2 relativeVelocity;
        public bool isGroundContact, isCeilingContact;
    }

    public sealed class BasePhysics
    {
        public LayerMask sweepTestLayerMask;
        public LayerMask groundRaycastLayerMask;
        public Vector2 initialVelocity;
        public ModifiableFloat maxSpeed = 100;
        public ModifiableFloat gravityScale = 1;
        public float suction;
        public float ceilingContactTimeThreshold = 0.1f;
        public float waterContactTimeThreshold = 0.1f;
        public bool collideWithRails;
        public List<string> breakOnTouchCategories = [];
        public float breakOnTouchNormalAngleThreshold;
        public List<string> destroyOnBreakCategories = [];
    }

    public sealed class BurnSettings
    {
        public ModifiableBool immuneToBurn = false;
        public float multiplyVelocityOnBurn = 0.9f;
        public Vector2 launchVelocity = new(30, 30);
        public float extraMaxSpeed = 15;
        public float burnDuration = 1;
    }

    public sealed class ActorVOSettings
    {
        public bool enableInitialVO;
        public float initialVODelay;

        /// <summary>The first call also waits until the player is this near. Until then, there is no chatter either.</summary>
        public float initialVODistance = float.MaxValue;
        public bool enableChatterVO = true;
        public float minTimeBetweenChatterVO = 3, maxTimeBetweenChatterVO = 10;
    }

    public sealed class ModelEventSettings
    {
        public ModelMesh.ModelEvent[] jumpEvents = [];
    }

    public const float JumpHeightAboveGround = 1;

    const float Never = float.MinValue;
    const int MaxCollisionSweepResultCount = 4;
    const int MaxGroundRaycastResultCount = 2;
    const float MaxGroundRaycastDistance = 1000;

    /// <summary>For this many seconds after a jump, touching the ground does not end it.</summary>
    const float JumpGrace = 0.1f;

    /// <summary>How long after the last contact the body still counts as on the ground.</summary>
    public float GroundContactTimeThreshold = 0.15f;
    public BasePhysics basePhysics = new();
    public ModelRenderer? model;
    public ModelEventSettings modelEventSettings = new();
    public List<SurfaceMaterial> grindAnimationMaterials = [];
    public BurnSettings burnSettings = new();
    public ActorVOSettings voSettings = new();

    /// <summary>Raised when the body collides with something.</summary>
    public event Action<ContactInfo>? Collided;

    /// <summary>Raised when something lets the body pass through instead of colliding with it.</summary>
    public event Action<ContactInfo>? AbortedCollision;
    public event Action? Burned;

    /// <summary>Raised when the body gets into water, even if only to skip across it.</summary>
    public event Action? TouchedWater;

    public static event Action<Actor>? ActorJumped, ActorEnabled, ActorDisabled;

    static List<Actor> s_allActors = [];

    Collider? m_collider;
    Body? m_rigidbody;
    ActorEffects? m_effects;
    float m_minHeightAboveGround;
    int m_startingLayer;
    float m_liftInput;
    Vector2 m_velocityDelta, m_lastVelocity;
    float m_rotationDelta;
    float m_burnTimer;
    float m_currentGroundSuction;
    float m_jumpStartTime = Never;
    bool m_isOffScreen;
    RayHit[]? m_collisionSweepResults;
    readonly ContactInfo m_contactInfo = new();

    // A second object, as a handler may end one contact while another is being reported.
    readonly ContactInfo m_endedContactInfo = new();

    /// <summary>Every enabled actor, in the order in which they were enabled.</summary>
    public static List<Actor> AllActors => s_allActors;

    public VOSource? VO => model?.Mesh?.VO;

    public ActorEffects? Effects => m_effects;

    public Collider? Collider => m_collider;

    public bool IsBurning => m_burnTimer > 0 && !burnSettings.immuneToBurn;

    public Vector2 Velocity
    {
        get => (m_rigidbody?.Velocity ?? Vector2.Zero) + m_velocityDelta;
        set => m_velocityDelta = value - (m_rigidbody?.Velocity ?? Vector2.Zero);
    }

    /// <summary>In degrees, which keep counting past 360.</summary>
    public float Rotation
    {
        get => (m_rigidbody?.Rotation ?? 0) + m_rotationDelta;
        set => m_rotationDelta = value - (m_rigidbody?.Rotation ?? 0);
    }

    /// <summary>Distance from the body's middle to its soles. A template is never measured, so the radius of its circle is used.</summary>
    public float MinHeightAboveGround => Object.IsTemplate ? Object.Get<CircleCollider>()?.radius ?? 0 : m_minHeightAboveGround;

    /// <summary>Whether the body was off screen in the last step.</summary>
    public bool IsOffScreen => m_isOffScreen;

    public float CurrentDrag
    {
        get => m_rigidbody?.drag ?? 0;
        set { if (m_rigidbody is not null) m_rigidbody.drag = value; }
    }

    public float CurrentGroundSuction
    {
        get => m_currentGroundSuction;
        set => m_currentGroundSuction = value;
    }

    /// <summary>Input from the player or from whatever else drives the body. What it does is up to the subclasses.</summary>
    public virtual float LiftInput
    {
        get => m_liftInput;
        set => m_liftInput = value;
    }

    protected override void OnCreated()
    {
        m_collider = Object.Get<Collider>();
        m_rigidbody = Object.Get<Body>();
        m_effects = Object.Get<ActorEffects>();
        if (m_collider is not null) m_minHeightAboveGround = Object.Position.Y - m_collider.Bounds.Y;
        m_startingLayer = Object.Layer;
        if (!basePhysics.sweepTestLayerMask.IsEmpty) m_collisionSweepResults = new RayHit[MaxCollisionSweepResultCount];

        // Subscribed once for the body's whole life, not each time the pool lends it, so that a change of bodies in mid-run allocates nothing.
        Location.OriginChanged += OnOriginChanged;
        basePhysics.maxSpeed.addCallback += BurnModifyMaxSpeed;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnEnabled()
    {
        m_liftInput = 0;
        m_jumpStartTime = Never;
        ResetContacts();
        m_burnTimer = 0;
        m_isOffScreen = false;
        ResetVoice();
        m_currentGroundSuction = basePhysics.suction;

        // A turn left over from the last use would set the body askew.
        m_rotationDelta = 0;
        Velocity = basePhysics.initialVelocity;
        Object.Layer = m_startingLayer;
        if (m_rigidbody is not null) m_rigidbody.Simulated = true;
        s_allActors.Add(this);
        ActorEnabled?.Invoke(this);
    }

    protected override void OnDisabled()
    {
        s_allActors.Remove(this);
        ActorDisabled?.Invoke(this);
    }

    protected override void OnFixedStep() => Step();

    /// <summary>Takes a step at once, for a body that was swapped in between two steps.</summary>
    public void ForceInitialFixedUpdate() => Step();

    void Step()
    {
        if (m_rigidbody is null) return;
        var seconds = Time.FixedDelta;
        FeelWater();
        OnUpdateMovement();
        UpdateBurning(seconds);
        if (OnGround && m_currentGroundSuction > 0) Velocity -= m_lastGroundContactNormal * (m_currentGroundSuction * seconds);

        m_rigidbody.gravityScale = 0;
        m_rigidbody.AddImpulse(Physics.Gravity * (basePhysics.gravityScale * seconds));
        m_rigidbody.AddImpulse(m_velocityDelta * m_rigidbody.mass);
        m_velocityDelta = Vector2.Zero;

        // Sets the rotation even if it does not change, as a body that the ground has set spinning would otherwise go on spinning in the air.
        m_rigidbody.MoveRotation(m_rigidbody.Rotation + m_rotationDelta);
        m_rotationDelta = 0;
        ApplySpeedLimit();
        SweepAhead(seconds);
        m_lastVelocity = m_rigidbody.Velocity;
        m_isOffScreen = !CameraUtils.IsPointVisible(Object.Position);
    }

    /// <summary>Lets air rise around the body at this speed, for this step. Has no effect on a body without wings.</summary>
    public virtual void SetUpdraftSpeed(float updraftSpeed) { }

    protected virtual void OnUpdateMovement() { }

    protected virtual void OnUpdateVisuals() { }

    protected virtual void ApplySpeedLimit()
    {
        var velocity = m_rigidbody!.Velocity;
        var speed = velocity.Length();
        float limit = basePhysics.maxSpeed;
        if (speed > limit) m_rigidbody.AddImpulse(velocity * ((limit - speed) / speed) * m_rigidbody.mass);
    }

    public void ApplyJumpImpulse(Vector2 impulse)
    {
        Velocity += impulse;
        LeaveGround();
        m_currentGroundSuction = 0;
        m_jumpStartTime = Time.Now;
    }

    protected static void TellJumped(Actor actor) => ActorJumped?.Invoke(actor);

    // ---- burning ----

    public void Burn() => OnBurn();

    protected virtual void OnBurn()
    {
        if (!burnSettings.immuneToBurn)
        {
            m_burnTimer = burnSettings.burnDuration;
            Velocity = Vector2.Max(Velocity * burnSettings.multiplyVelocityOnBurn, burnSettings.launchVelocity);
            m_effects?.SetBurnAmount(1);
            SendVOEvent(VOEvent.Burn);
            LiftInput = 0;
            Rotation = GeometryUtils.RotationFromRight(Velocity);
        }
        Burned?.Invoke();
    }

    // Stays subscribed to the top speed for good: subscribing in mid-run would allocate each time.
    void BurnModifyMaxSpeed(ref float value)
    {
        if (IsBurning) value += MathUtils.Ratio(m_burnTimer, burnSettings.burnDuration) * burnSettings.extraMaxSpeed;
    }

    void UpdateBurning(float seconds)
    {
        if (!IsBurning) return;
        m_burnTimer = MathF.Max(m_burnTimer - seconds, 0);
        if (m_burnTimer > 0)
        {
            LiftInput = 0;
            Rotation = GeometryUtils.RotationFromRight(Velocity);
        }
        m_effects?.SetBurnAmount(MathUtils.Ratio(m_burnTimer, burnSettings.burnDuration));
    }
}
