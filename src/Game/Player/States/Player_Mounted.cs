/*
 * Carries the rider until one of the rules in AutoDismountSettings, or damage, ends the ride. Each
 * fixed step checks the forward speed, then the height, then the countdown in m_detachTimer, and
 * stops at the first rule that dismounts. The countdown can end the ride directly or lead through
 * the states Slowing and Stopped. All these endings meet in Dismount, which swaps this body for
 * another and returns the one the player now has. When the rider changes to another mount instead,
 * OnMount decides what becomes of this one.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Riding on a creature or a vehicle, until it tires, stops, flies too high or throws the rider.</summary>
public class Player_Mounted : Player_Skier
{
    /// <summary>
    /// A ride moves from Waiting to Slowing to Stopped, and goes back to Waiting when the body is
    /// enabled again. Mounts without onlyWhenStopped stay in Waiting until they dismount.
    /// </summary>
    enum DetachState { Waiting = 0, Slowing = 1, Stopped = 2 }

    public sealed class DismountSettings
    {
        /// <summary>What the rider becomes; if null, the mission's usual body.</summary>
        public Player? overridePrefab;

        /// <summary>The riderless mount that stays behind.</summary>
        public SceneObject? mounteePrefab;
        /// <summary>
        /// The least flame the new body starts with. With transferIgnition, a higher level of the
        /// mount replaces it.
        /// </summary>
        public FlamePowerup.Level ignitionLevel;
        public SceneObject? effectPrefab;
        public ModelMesh.ModelEvent modelEvent = new() { name = "detach" };
        public Vector2 offset;
        public bool allowTransferToAttachments;
        public bool dontSendDamageEvent;
        public bool transferIgnition;
        public bool preserveRotation;
        public float speedKick;

        /// <summary>The mount in the form of a passenger, so that it comes along when its rider mounts something else.</summary>
        public List<Attachment> mounteeAttachments = [];
    }

    /// <summary>Rules that end the ride; those with a negative value are off.</summary>
    public sealed class AutoDismountSettings
    {
        public float delay = -1;
        public float height = -1;
        public float heightLookAhead = 20;
        public float minForwardSpeed;
        public bool enableMinForwardSpeed;
        public int jumps = -1;
        public float delayAfterMaxJumps = 1;
        public float warnAtTimeRemaining = 1.5f;

        /// <summary>The mount slows down first, and the rider gets off once it has stopped.</summary>
        public bool onlyWhenStopped;
        public float groundDragWhenSlowing = 0.1f;
        public float stoppedMinSpeed = 1;
        public float stoppedFallbackTimeout = 5;
        public string slowAnimationBool = "";
        public float delayAfterStopped = 1;
        public string stoppedAnimationBool = "";
    }

    public DismountSettings dismountSettings = new();
    public AutoDismountSettings autoDismountSettings = new();

    /// <summary>Raised when the last jump has been used.</summary>
    public static event Action<Player_Mounted>? MountWillDetach;

    /// <summary>
    /// m_detachTimer serves every phase in turn: the ride, the delay after the last jump, the
    /// slowing and the stop. m_rideTime keeps the full length of the ride, as the divisor for
    /// TimeToLiveRatio.
    /// </summary>
    float m_detachTimer, m_rideTime, m_greatestForwardSpeed;
    int m_jumpsUntilDetach;
    bool m_detachWarningSoundPlayed;
    DetachState m_detachState;

    public bool HasAutoDismountTimer => autoDismountSettings.delay > 0;

    public override bool HasTimeToLive => HasAutoDismountTimer;

    /// <summary>
    /// With 4 of 10 seconds left this is 0.4. Once the mount slows down it is 0, because the timer
    /// then measures something else.
    /// </summary>
    public override float TimeToLiveRatio => m_detachState == DetachState.Waiting && HasAutoDismountTimer ? m_detachTimer / m_rideTime : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!autoDismountSettings.onlyWhenStopped || autoDismountSettings.groundDragWhenSlowing <= 0 || Skier is not { } skier) return;
        // Registered once, at creation. The callbacks read the state whenever they run, so they
        // change nothing while it is Waiting and need no removal when the body is enabled again.
        skier.groundPhysics.minSpeed.multiplyCallback += ModifyStoppedParam;
        skier.groundPhysics.acceleration.multiplyCallback += ModifyStoppedParam;
        skier.maxJumpImpulse.multiplyCallback += ModifyStoppedParam;
        skier.groundPhysics.drag.addCallback += ModifyGroundDrag;
    }

    /// <summary>Limits this one ride to a number of seconds. It lasts at least a moment, as 0 would mean that it never ends.</summary>
    public void LimitRide(float seconds) => m_detachTimer = m_rideTime = MathF.Max(0.1f, seconds);

    void ModifyStoppedParam(ref float value)
    {
        // Takes away minimum speed, acceleration and jump impulse together, as any of them could
        // keep the mount moving while it should come to rest.
        if (m_detachState != DetachState.Waiting) value = 0;
    }

    void ModifyGroundDrag(ref float value)
    {
        if (m_detachState != DetachState.Waiting) value += autoDismountSettings.groundDragWhenSlowing;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_detachTimer = m_rideTime = autoDismountSettings.delay;
        m_jumpsUntilDetach = autoDismountSettings.jumps;
        m_detachWarningSoundPlayed = false;
        m_greatestForwardSpeed = 0;
        m_detachState = DetachState.Waiting;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        // A dismount has already replaced this body, so no later rule may run in the same step and
        // dismount again.
        if (IsDisabling || CheckForwardSpeed()) return;
        if (autoDismountSettings.jumps >= 0 && Mover.OnGround)
        {
            // Touching the ground gives back all jumps and calls off the countdown that the last
            // jump started, since in Waiting a timer of 0 counts as off.
            m_detachTimer = 0;
            m_jumpsUntilDetach = autoDismountSettings.jumps;
        }
        if (!CheckHeight()) UpdateDetaching(Time.FixedDelta);
    }

    bool CheckForwardSpeed()
    {
        if (!autoDismountSettings.enableMinForwardSpeed) return false;
        var speed = Mover.Velocity.X;
        m_greatestForwardSpeed = MathF.Max(m_greatestForwardSpeed, speed);
        // The rule applies only after the mount has once been faster than the minimum, or a slow
        // start would end the ride. With a minimum of 5, a start at 3 is allowed, but falling to 4
        // after reaching 8 ends it.
        if (m_greatestForwardSpeed <= autoDismountSettings.minForwardSpeed || speed >= autoDismountSettings.minForwardSpeed) return false;
        SayGoodbye(Dismount(false, false, true));
        return true;
    }

    bool CheckHeight()
    {
        var limit = autoDismountSettings.height;
        // Looks for the ground ahead of the mount, but measures from the mount's present height. A
        // drop ahead can therefore end the ride before the mount is above it.
        var position = new Vector2(Object.Position.X + autoDismountSettings.heightLookAhead, Object.Position.Y);
        if (limit <= 0 || PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(position, out var ground)) return false;
        if (position.Y - ground < limit)
        {
            Warn();
            return false;
        }
        SayGoodbye(Dismount(true, true, true));
        return true;
    }

    void Warn()
    {
        if (m_detachWarningSoundPlayed) return;
        SendVOEvent(VOEvent.DismountWarning);
        m_detachWarningSoundPlayed = true;
    }

    protected void SayGoodbye(Player body) => SendVOEvent(VOEvent.AutoDismount, body.VO);

    void UpdateDetaching(float seconds)
    {
        // A super-blue flame stops the countdown.
        if (m_detachState == DetachState.Waiting && (m_detachTimer <= 0 || IgnitionLevel == FlamePowerup.Level.SuperBlue)) return;
        m_detachTimer -= seconds;
        switch (m_detachState)
        {
            case DetachState.Slowing:
                // The timeout ends the slowing even if the mount never comes to rest, for example
                // because it stays in the air.
                if (m_detachTimer <= 0 || (Mover.OnGround && MathF.Abs(SpeedAlongGround) <= autoDismountSettings.stoppedMinSpeed))
                    EnterState(DetachState.Stopped, autoDismountSettings.delayAfterStopped, autoDismountSettings.stoppedAnimationBool);
                break;
            case DetachState.Stopped:
                if (m_detachTimer <= 0) Dismount(true, true, true);
                break;
            default:
                if (m_detachTimer > 0)
                {
                    // With the default of 1.5, a ride of 10 seconds gives its warning after 8.5.
                    // Warn itself sees to it that this is said once.
                    if (m_detachTimer <= autoDismountSettings.warnAtTimeRemaining) Warn();
                }
                else if (autoDismountSettings.onlyWhenStopped)
                {
                    EnterState(DetachState.Slowing, autoDismountSettings.stoppedFallbackTimeout, autoDismountSettings.slowAnimationBool);
                }
                else
                {
                    SayGoodbye(Dismount(true, true, true));
                }
                break;
        }
    }

    /// <summary>Speed along the ground. This leaves out the pull of gravity into the ground, which even a standing mount feels in every step.</summary>
    float SpeedAlongGround => Vector2.Dot(GeometryUtils.RotateRight(Mover.LastGroundContactNormal), Mover.Velocity);

    void EnterState(DetachState state, float seconds, string animationBool)
    {
        m_detachState = state;
        // Overwrites what was left of the phase before, so each phase has its full time.
        m_detachTimer = seconds;
        if (animationBool.Length > 0) SetModelBool(animationBool, true, false);
    }

    protected override void OnJump()
    {
        // With 3 jumps, the first two only send a voice event and the third starts the final
        // countdown. A further jump in the air finds 0 here and does not restart it. A negative
        // setting always ends here.
        if (m_jumpsUntilDetach < 1) return;
        if (--m_jumpsUntilDetach > 0)
        {
            SendVOEvent(VOEvent.Jump);
            return;
        }
        m_detachTimer = autoDismountSettings.delayAfterMaxJumps;
        // Clears the flag so that the last jump is announced even if a warning was given earlier
        // in the ride.
        m_detachWarningSoundPlayed = false;
        Warn();
        MountWillDetach?.Invoke(this);
    }

    protected override void OnTakeDamage(DamageFlags flags)
    {
        // A blow from a ceiling hazard gives no kick, whatever speedKick says.
        var body = Dismount(dismountSettings.allowTransferToAttachments, dismountSettings.transferIgnition, (flags & DamageFlags.CeilingHazard) == 0);
        PlayCollisionVO(body.VO);
        if (!dismountSettings.dontSendDamageEvent) TellDamageTaken(this, body);
    }

    /// <summary>
    /// Deliberately empty: a soft landing does not reach the base class's reaction while the rider
    /// is mounted.
    /// </summary>
    protected override void OnSoftLanding() { }

    /// <summary>
    /// Returns the body that the player has afterwards, so callers must go on with the result. It
    /// is this body if it is already disabling or if there is no template.
    /// </summary>
    public override Player Dismount(bool allowTransferToAttachments, bool transferIgnition, bool applyKick)
    {
        TellTutorial();
        if (IsDisabling || (dismountSettings.overridePrefab ?? Mission.Instance?.GetDefaultPlayerPrefab()) is not { } template) return this;
        // The place, speed and flame of the mount are read before ReplacePlayer puts another body
        // in its stead.
        var oldLookAtPos = LookAtPos;
        var mountPosition = Object.Position;
        var position = Object.TransformPoint(new Vector3(dismountSettings.offset, 0));
        var rotation = dismountSettings.preserveRotation ? Object.Rotation : Quaternion.Identity;
        var velocity = Mover.Velocity;
        if (applyKick) velocity += new Vector2(Object.Right.X, Object.Right.Y) * dismountSettings.speedKick;
        var ignition = dismountSettings.ignitionLevel;
        if (transferIgnition && IgnitionLevel > ignition) ignition = IgnitionLevel;

        // Taken off before the swap and kept in hand, so that the passengers can serve as the next
        // mount or be pushed onto the new body at the end.
        var attachments = PopAttachments();
        DropAllFollowers();
        if (dismountSettings.effectPrefab is { } effect) Pool.Spawn(effect, mountPosition, Quaternion.Identity);
        model?.SendEvents([dismountSettings.modelEvent]);
        var body = PlayerManager.ReplacePlayer(this, template, position, rotation, velocity, ignition);
        HandOverCamera(body, oldLookAtPos);
        if (dismountSettings.mounteePrefab is { } mountee) Pool.Spawn(mountee, mountPosition, rotation);
        TellDismounted(this, body);
        // If no passenger can be mounted, the result is null and the rider keeps the body he has
        // just got.
        if (allowTransferToAttachments) body = body.TryMount(attachments, true) ?? body;
        body.PushAttachments(attachments);
        return body;
    }

    void TellTutorial()
    {
        // Goes by the object's name, so this step is lost if the object is renamed.
        if (Object.Name != "Player_Eagle") return;
        OrvikTutorialManager.Instance?.TeachWind(this);
        TimeScaleManager.Reset();
    }

    protected override Player OnMount(Player body)
    {
        // Without a passenger form the mount stays behind as a riderless object, if it has one.
        if (dismountSettings.mounteeAttachments.Count == 0)
        {
            if (dismountSettings.mounteePrefab is { } mountee) Pool.Spawn(mountee, Object.Position, Object.Rotation);
            return body;
        }
        foreach (var attachment in dismountSettings.mounteeAttachments)
        {
            // Each entry is tried as a passenger first, then as a follower, and is otherwise left
            // behind in its detached form. The first that follows ends the loop, and its leader
            // becomes the body that is returned.
            if (body.TryAttach(attachment, true, false)) continue;
            if (attachment.interactionTrigger is { } trigger && body.TryFollow(trigger, Object) is { } leader) return leader;
            if (attachment.detachedPrefab is { } detached) Pool.Spawn(detached, Object.Position, Object.Rotation);
        }
        return body;
    }

    /// <summary>
    /// Leaves the same effect, model event and riderless mount behind as Dismount does, but
    /// replaces no player.
    /// </summary>
    public override void OnDespawnAsLeader()
    {
        base.OnDespawnAsLeader();
        if (dismountSettings.effectPrefab is { } effect) Pool.Spawn(effect, Object.Position, Object.Rotation);
        model?.SendEvents([dismountSettings.modelEvent]);
        if (dismountSettings.mounteePrefab is { } mountee) Pool.Spawn(mountee, Object.Position, Object.Rotation);
    }
}
