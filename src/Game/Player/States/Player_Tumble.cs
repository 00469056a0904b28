/*
 * Takes the crashed rider through tumbling and getting up, and ends by replacing him with another
 * body. Each fixed step tries the initial kick, then counts down the timers, while fresh taps on
 * the lift input shorten the get-up timer. When that runs out, GetUp starts the animation phase,
 * and FinishGettingUp makes the swap once the animation time is over. Ignition and a timer that
 * ends in water go straight to the swap. The flags and timers are set again at each enabling.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider after a crash: tumbles, slides, and gets up again; quick taps speed this up.</summary>
public sealed class Player_Tumble : Player_Skier
{
    public sealed class TumbleSettings
    {
        public SceneObject? BroadNode;
        public float initialTangentKickSpeed = 20;
        /// <summary>
        /// Seconds without ground contact after which the kick is lost; zero or less means no kick
        /// at all.
        /// </summary>
        public float initialKickTimeout = 0.25f;
        public float minTime = 1;
        public float minSpeed = 10;
    }

    public sealed class GetUpSettings
    {
        public Player? playerPrefab;
        public bool getUpOnIgnite = true;
        /// <summary>
        /// A negative value turns off getting up by low speed. Otherwise it is consulted only while
        /// the get-up timer is at zero or below.
        /// </summary>
        public float minSpeedOnGround = -1;
        /// <summary>
        /// Zero or less starts him without a countdown: taps then do nothing, until AddRecoveryTime
        /// lifts the timer above zero. From -1, adding 3 leaves 2 seconds.
        /// </summary>
        public float maxDelay = -1;
        public float decayPerTap = 0.1f;
        public float delayBetweenTaps = 0.2f;
        public float kickForwardSpeed = 20, kickUpSpeed = 10;
        public float animationDuration = 1;
    }

    public TumbleSettings tumbleSettings = new();
    public GetUpSettings getUpSettings = new();

    /// <summary>Raised with the tumbling body and the one that has got up.</summary>
    public static event Action<Player_Tumble, Player>? OnPlayerGetUp;

    bool m_initialKickGiven, m_tapping, m_isGettingUp;
    float m_initialKickTimer, m_tumbleTimer, m_getUpTimer, m_tapTimer, m_getUpAnimationTimer;

    public bool IsTumbling => m_tumbleTimer > 0;

    public override bool AlwaysBreakCombo => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_initialKickGiven = m_tapping = m_isGettingUp = false;
        m_initialKickTimer = tumbleSettings.initialKickTimeout;
        m_tumbleTimer = tumbleSettings.minTime;
        m_getUpTimer = getUpSettings.maxDelay;
        m_tapTimer = m_getUpAnimationTimer = 0;
        SetModelBool("tumble", true, false);
        tumbleSettings.BroadNode?.SetActive(!Mission.m_equipedFootball);
    }

    public override float LiftInput
    {
        get => base.LiftInput;
        set
        {
            base.LiftInput = value;
            if (m_isGettingUp) return;
            // Only a value of exactly 1 is a press; anything else releases it and arms the next
            // tap.
            if (value != 1)
            {
                m_tapping = false;
                return;
            }
            if (m_tapping) return;
            // Set before the checks below, so a press that comes too early is used up: he must
            // release and press again. Holding the input counts as one tap.
            m_tapping = true;
            if (m_tapTimer > 0 || m_getUpTimer <= 0) return;
            SendVOEvent(VOEvent.TumbleTap);

            // A puff shows that the tap has helped.
            if (Mover.OnGround) ActorEffects?.PlayImpactEffect(Mover.LastGroundContactNormal);
            // With the default decay and 0.25 seconds left, three taps give 0.15, 0.05 and -0.05,
            // and the third one gets him up.
            m_getUpTimer -= getUpSettings.decayPerTap;
            m_tapTimer = getUpSettings.delayBetweenTaps;
            if (m_getUpTimer <= 0) GetUp();
        }
    }

    public void AddRecoveryTime(float duration) => m_getUpTimer += duration;

    /// <summary>Brings him to his feet at once. The flames appear on his new body.</summary>
    public override bool Ignite(FlamePowerup.Level minLevel)
    {
        if (!getUpSettings.getUpOnIgnite) return false;
        FinishGettingUp(minLevel);
        return true;
    }

    /// <summary>
    /// The forced remount is not passed on: the trigger must be configured as instant, and the base
    /// conditions must hold too.
    /// </summary>
    public override bool CanMount(InteractionTrigger trigger, bool forceInstantRemount) => trigger.mountConfig.instantMount && base.CanMount(trigger, false);

    public override bool CanMount(PlayerSkierMountTrigger trigger, bool forceInstantRemount) => trigger.instantMount;

    protected override void OnTakeDamage(DamageFlags flags) { }

    /// <summary>
    /// Starts the animation phase only; the body is swapped by a later fixed step. From here on
    /// taps are ignored, and calling this again restarts the animation time.
    /// </summary>
    public void GetUp()
    {
        SetModelBool("tumble", false, false);
        m_isGettingUp = true;
        m_getUpAnimationTimer = getUpSettings.animationDuration;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling) return;
        var seconds = Time.FixedDelta;
        GiveInitialKick(seconds);
        m_tapTimer = MathF.Max(0, m_tapTimer - seconds);
        if (m_isGettingUp)
        {
            m_getUpAnimationTimer -= seconds;
            if (m_getUpAnimationTimer <= 0) FinishGettingUp(FlamePowerup.Level.None);
            // Leaves the tumble and get-up countdowns alone, so that they cannot call GetUp again
            // and restart the animation.
            return;
        }
        if (Mover.InWater && m_getUpTimer > 0)
        {
            // In water he does not get up: when the time is up, he simply rides on.
            m_getUpTimer -= seconds;
            if (m_getUpTimer <= 0) FinishGettingUp(FlamePowerup.Level.None);
        }
        // In the air neither countdown moves, and in water only the get-up timer does, above.
        if (Mover.InWater || !Mover.OnGround) return;

        var speed = Mover.Velocity.Length();
        // Slowing down ends the tumble at once: with 0.6 seconds left and a speed of 9, the
        // default minSpeed of 10 sets the timer to 0.
        if (m_tumbleTimer > 0) m_tumbleTimer = speed < tumbleSettings.minSpeed ? 0 : MathF.Max(0, m_tumbleTimer - seconds);
        if (m_getUpTimer > 0)
        {
            m_getUpTimer -= seconds;
            if (m_getUpTimer <= 0) GetUp();
        }
        else if (getUpSettings.minSpeedOnGround >= 0 && speed <= getUpSettings.minSpeedOnGround)
        {
            GetUp();
        }
    }

    /// <summary>Pushes him down the slope, once, if he hits the ground soon enough.</summary>
    void GiveInitialKick(float seconds)
    {
        if (m_initialKickGiven || m_initialKickTimer <= 0) return;
        if (Mover.OnGround)
        {
            // Added to his velocity, not set in its place, so he keeps the motion he landed with.
            Mover.Velocity += GeometryUtils.RotateRight(Mover.LastGroundContactNormal) * tumbleSettings.initialTangentKickSpeed;
            m_initialKickGiven = true;
        }
        else
        {
            m_initialKickTimer -= seconds;
        }
    }

    public void FinishGettingUp(FlamePowerup.Level ignitionLevel)
    {
        // A body already being disabled is not swapped again, and without any template he stays as
        // he is. The prefab from the settings goes before the mission's default.
        if (IsDisabling || (getUpSettings.playerPrefab ?? Mission.Instance?.GetDefaultPlayerPrefab()) is not { } template) return;
        var body = LeapOut(template, new Vector3(0, 0.1f, 0), getUpSettings.kickForwardSpeed, getUpSettings.kickUpSpeed, ignitionLevel);
        body.SendVOEvent(VOEvent.TumbleRecover);
        OnPlayerGetUp?.Invoke(this, body);
    }
}
