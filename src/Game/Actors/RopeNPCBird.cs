/*
 * Lets a bird idle on its rope until a hit on the rope, a touch by the player or a direct call of
 * StartFlying sends it off. StartFlying draws one velocity for the whole flight, and a state
 * machine goes from Idle through TakeOff to Fly, then despawns the bird. OnFrame updates that
 * machine, then either counts down to the next idle clip or moves and turns the bird.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A bird on a rope, which flies off when it is disturbed.</summary>
public sealed class RopeNPCBird : RopeNPC
{
    public enum State { Idle = 0, TakeOff = 1, Fly = 2 }

    public FloatRange idleDelay = new(1, 3);

    /// <summary>Part of the bird that turns in the direction of flight.</summary>
    public SceneObject? rotateNode;
    public SceneObject? takeOffEffect;
    public RandomSoundEffect? takeOffSound;
    public ClipPlayer? anim;
    public Clip[] idleClips = [];
    public Clip? takeOffClip, flyClip;

    /// <summary>Direction of flight, in degrees counter-clockwise from the right.</summary>
    public FloatRange flyAngle;
    public FloatRange flySpeed;

    /// <summary>Speed into the screen.</summary>
    public FloatRange flyZVel;
    public float takeOffDuration = 0.5f;
    public float flyAccelerationDuration = 0.5f, flyRotationDuration = 0.5f;
    public float flyLifetime = 6;

    readonly SimpleStateMachine<State> m_state = new();
    Collider? m_collider;
    float m_idleTimer, m_flightTime;
    Vector3 m_flyVelocity;
    Quaternion m_flyRotation;

    protected override void OnCreated()
    {
        m_collider = Object.Get<Collider>();
        m_state.StateEntered += OnStateEntered;
        m_state.StateUpdated += OnStateUpdated;
    }

    protected override void OnEnabled()
    {
        // Undoes what an earlier flight left behind, as a despawned bird can be enabled again: its
        // collider was off and rotateNode was turned.
        if (m_collider is not null) m_collider.Enabled = true;
        m_idleTimer = idleDelay.GetRandomValue();
        if (rotateNode is not null) rotateNode.LocalRotation = Quaternion.Identity;
        m_state.SetState(State.Idle, false);
    }

    public override void OnPlayerHitRope() => StartFlying();

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Player>() is not null) StartFlying();
    }

    public void StartFlying()
    {
        // A second disturbance during the flight is ignored, so velocity and flight time are not
        // drawn or reset again.
        if (m_state.State != State.Idle) return;
        m_state.SetState(State.TakeOff, false);
        var direction = GeometryUtils.DirFromAngle(flyAngle.GetRandomValue()) * flySpeed.GetRandomValue();
        m_flyVelocity = new Vector3(direction, flyZVel.GetRandomValue());
        m_flightTime = 0;

        // LookAlong makes an object's z axis point in a direction, but figures look along x, so the direction is turned by 90 degrees first.
        var look = new Vector3(-m_flyVelocity.Z, 0, m_flyVelocity.X);
        // Velocity (5, 2, 0) gives look (0, 0, 5) and no turn; (-5, 2, 0) gives half a turn.
        // Straight up leaves look without a length, so the bird keeps facing as it was built.
        m_flyRotation = look.LengthSquared() > 0.001f ? Rotations.LookAlong(look, Vector3.UnitY) : Quaternion.Identity;
    }

    void OnStateEntered(State state)
    {
        if (state == State.TakeOff)
        {
            if (takeOffClip is not null) anim?.Play(takeOffClip.Name);
            if (takeOffEffect is not null) Pool.Spawn(takeOffEffect, Object.Position, Quaternion.Identity);
            takeOffSound?.PlayRandomSound();
            if (m_collider is not null) m_collider.Enabled = false;
        }
        else if (state == State.Fly)
        {
            if (flyClip is not null) anim?.Play(flyClip.Name);
            if (anim is not null) anim.Speed = 3;
            TellPlayerInteracted();
        }
        else if (anim is not null)
        {
            anim.Speed = 1;
        }
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        if (state == State.TakeOff)
        {
            // While attached, a moving rope sets the bird's position again and would undo its
            // flight. It lets go after 0.1 seconds, or sooner if the take-off is shorter.
            if (gameTime >= MathF.Min(0.1f, takeOffDuration)) IsAttachedToRope = false;
            if (gameTime >= takeOffDuration) m_state.SetState(State.Fly, false);
        }
        else if (state == State.Fly && gameTime >= flyLifetime)
        {
            Pool.Despawn(Object);
        }
    }

    protected override void OnFrame()
    {
        m_state.UpdateState();
        if (m_state.State == State.Idle)
        {
            m_idleTimer -= Time.Delta;
            if (m_idleTimer > 0) return;
            if (idleClips.Length > 0) anim?.Play(idleClips[Rng.Range(0, idleClips.Length)].Name);
            m_idleTimer = idleDelay.GetRandomValue();
            return;
        }
        // Runs on from TakeOff into Fly, so speed and turn do not start over between them.
        m_flightTime += Time.Delta;
        var turned = MathUtils.Clamp01(m_flightTime / flyRotationDuration);
        // Speed grows evenly: with a duration of 0.5, the bird has half its velocity after 0.25
        // seconds.
        Object.Position += m_flyVelocity * (Time.Delta * MathUtils.Clamp01(m_flightTime / flyAccelerationDuration));
        if (rotateNode is not null) rotateNode.LocalRotation = Quaternion.Slerp(Quaternion.Identity, m_flyRotation, turned);
        // Levels out the tilt taken from the rope, once the rope no longer sets it.
        if (!IsAttachedToRope) Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, Quaternion.Identity, turned);
    }
}
