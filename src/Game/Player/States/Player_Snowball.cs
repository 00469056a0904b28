using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider rolled up in a ball. It breaks on some things, when it gets too slow, and when its time is up.</summary>
public sealed class Player_Snowball : Player
{
    public sealed class BreakSettings
    {
        /// <summary>
        /// The ball as a passenger of whatever he mounts next. If it cannot come along, or has broken, <see cref="mounteePrefab"/> is left behind.
        /// </summary>
        public Attachment? mounteeAttachment;
        public SceneObject? mounteePrefab;
        public ModifiableFloat lifeTime = 10;
        public float minLifeTime = 1;
        public float minSpeed = 10;

        /// <summary>Animals and vehicles on which a big ball bursts.</summary>
        public List<string> breakOnPassCategories = [];
        public float breakOnPassRadius = 2;
        public List<string> breakOnCollisionAbortCategories = [];
        public SceneObject? effect;
    }

    public sealed class SnowballEffectsSettings
    {
        public FXTrail? ballTrail;
        public FXCameraShake? cameraShake;
    }

    public BreakSettings breakSettings = new();
    public SnowballEffectsSettings snowballEffectsSettings = new();

    /// <summary>Raised when the ball has burst on something.</summary>
    public static event Action<Player>? BreakOnCollision;

    /// <summary>Raised when somebody is rolled up in a ball.</summary>
    public static event Action? fuwaReward;

    Actor_Snowball? m_snowball;
    float m_ballTrailStartWidth, m_cameraShakeDefaultMagnitude;
    float m_airTimer, m_groundTimer, m_lifeTimer;

    public override float LiftInput
    {
        get => m_snowball?.LiftInput ?? 0;
        set { if (m_snowball is not null) m_snowball.LiftInput = value; }
    }

    public override bool HasTimeToLive => breakSettings.lifeTime > 0;

    public override float TimeToLiveRatio => HasTimeToLive ? 1 - m_lifeTimer / breakSettings.lifeTime : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_snowball = Object.Get<Actor_Snowball>();
        m_ballTrailStartWidth = snowballEffectsSettings.ballTrail?.StartWidth ?? 0;
        m_cameraShakeDefaultMagnitude = snowballEffectsSettings.cameraShake?.magnitude ?? 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        fuwaReward?.Invoke();
        m_airTimer = m_groundTimer = m_lifeTimer = 0;
        if (breakSettings.breakOnPassCategories.Count > 0) InteractionTrigger.Passed += OnInteractionTriggerPassed;
        Object.Rotation = Quaternion.Identity;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        InteractionTrigger.Passed -= OnInteractionTriggerPassed;
    }

    void OnInteractionTriggerPassed(InteractionTrigger trigger, Player player)
    {
        if (m_snowball?.CurrentRadius >= breakSettings.breakOnPassRadius && breakSettings.breakOnPassCategories.Contains(trigger.category)) BreakSnowball(true);
    }

    protected override void OnAbortedCollision(Actor.ContactInfo contact)
    {
        base.OnAbortedCollision(contact);
        if (!IsDisabling && contact.collisionHandler is { } handler && breakSettings.breakOnCollisionAbortCategories.Contains(handler.category))
            BreakSnowball(true);
    }

    protected override Player OnMount(Player body)
    {
        if (breakSettings.mounteeAttachment is { } attachment && body.TryAttach(attachment, true, false)) return body;
        if (breakSettings.mounteePrefab is { } mountee) Pool.Spawn(mountee, Object.Position, Object.Rotation);
        return body;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling || m_snowball is not { } ball) return;
        var seconds = Time.FixedDelta;
        UpdateGroundAndAir(ball.OnGround, seconds);
        if (IsDisabling) return;

        var speed = ball.Velocity.Length();
        if (snowballEffectsSettings.ballTrail is { } trail) trail.StartWidth = m_ballTrailStartWidth * ball.CurrentRadius;
        if (snowballEffectsSettings.cameraShake is { } shake) shake.magnitude = speed / ball.basePhysics.maxSpeed * m_cameraShakeDefaultMagnitude;
        m_lifeTimer += seconds;
        if (m_lifeTimer >= breakSettings.lifeTime || (m_lifeTimer > breakSettings.minLifeTime && speed <= breakSettings.minSpeed)) BreakSnowball(false);
    }

    /// <summary>
    /// Counts the time on the ground or in the air, and resets the other timer. If it was still running, the ball has only just landed or left the ground.
    /// </summary>
    void UpdateGroundAndAir(bool onGround, float seconds)
    {
        if (onGround)
        {
            if (m_airTimer > 0 && m_groundTimer <= 0) TellLanded(this);
            m_groundTimer += seconds;
            m_airTimer = 0;
        }
        else
        {
            if (m_groundTimer > 0 && m_airTimer <= 0) TellLeftGround(this);
            m_airTimer += seconds;
            m_groundTimer = 0;
        }
    }

    /// <summary>Breaks the ball, and the rider goes on without it.</summary>
    public void BreakSnowball(bool collided)
    {
        if (IsDisabling || m_snowball is not { } ball || Mission.Instance?.GetDefaultPlayerPrefab() is not { } template) return;
        TransformUtils.Instantiate(breakSettings.effect, Object, linkParent: false, pooled: true);
        var position = collided ? Object.Position : ball.Centre;
        var velocity = ball.Velocity;
        var ignition = IgnitionLevel;
        var attachments = PopAttachments();
        var rider = PlayerManager.ReplacePlayer(this, template, position, Quaternion.Identity, velocity, ignition);
        if (rider.TryMount(attachments, false) is { } body)
        {
            body.PushAttachments(attachments);
            SendVOEvent(VOEvent.AutoDismount, body.VO);
        }
        if (breakSettings.mounteePrefab is { } mountee) Pool.Spawn(mountee, position, Quaternion.Identity);
        if (collided) BreakOnCollision?.Invoke(this);
    }
}
