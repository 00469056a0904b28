using System.Numerics;

namespace Vornhale.Game;

/// <summary>Stands on the patrol car until the player is within reach, then leaps at him.</summary>
public sealed class Policeman : Component
{
    public enum State { OnVehicle = 0, WindUp = 1, AwaitingLaunch = 2, InAir = 3, OnGround = 4 }

    public float collisionRadius = 2;
    public float gravity = 30;
    public float launchDelay = 0.5f;
    public Vector3 launchVelocity = new(10, 8, 0);

    /// <summary>Gets the flags "wind_up", "in_air" and "on_ground", and "has_prisoner" once the player is caught.</summary>
    public Animator? animator;

    /// <summary>Switched on while the policeman gets ready to leap: his whistle.</summary>
    public SceneObject? windUpEffect;

    /// <summary>
    /// A car slower than this is waiting behind a rider who stands still. The leap is then aimed to reach him in this many seconds, as down a slope it would
    /// otherwise go far over him.
    /// </summary>
    const float WaitingSpeed = 2, AimedFlight = 0.6f;

    Body m_body = null!;

    /// <summary>The car that the policeman stands on. When he leaps, he keeps its speed.</summary>
    Body? m_vehicle;
    State m_state;
    Vector2 m_velocity, m_lastPosition;
    float m_launchTimer, m_timeOnGround;

    public bool CanAttack => m_state == State.OnVehicle;

    public bool IsAttacking => m_state != State.OnVehicle;

    public bool IsLaunched => m_state == State.InAir;

    public bool IsCollisionEnabled => m_state == State.InAir;

    public bool IsAttachedToVehicle => Object.Parent is not null;

    public bool CanLaunch => true;

    /// <summary>Seconds since the policeman came down from his leap; 0 while he is not on the ground.</summary>
    internal float TimeOnGround => m_state == State.OnGround ? m_timeOnGround : 0;

    /// <summary>Whether the player has been caught. The policeman then writes it down.</summary>
    public bool HasPrisoner { get; set; }

    public bool Contains(Vector3 point) => IsCollisionEnabled && Vector3.Distance(Object.Position, point) < collisionRadius;

    public void Attack()
    {
        if (!IsAttachedToVehicle || !CanAttack) return;
        (m_state, m_launchTimer) = (State.WindUp, launchDelay);
    }

    public void Reset(Vector3 localPosition, Quaternion localRotation, SceneObject parent)
    {
        m_body.Simulated = false;
        Object.SetParent(parent);
        (Object.LocalPosition, Object.LocalRotation) = (localPosition, localRotation);
        m_vehicle = parent.GetAbove<Body>();
        (m_state, m_launchTimer, m_velocity, m_lastPosition) = (State.OnVehicle, 0, Vector2.Zero, m_vehicle?.Position ?? Vector2.Zero);
    }

    /// <summary>Moves the policeman when the whole world is shifted. On the car he moves along with it anyway.</summary>
    internal void Shift(Vector3 offset)
    {
        if (!IsAttachedToVehicle) Object.Position += offset;
        m_lastPosition += new Vector2(offset.X, offset.Y);
    }

    protected override void OnCreated()
    {
        m_body = Object.Get<Body>() ?? Object.Add<Body>();
        m_body.kind = BodyKind.Kinematic;
        m_body.Simulated = false;
    }

    protected override void OnFixedStep()
    {
        if (Time.FixedDelta == 0) return;
        if (m_state == State.WindUp)
        {
            m_launchTimer = MathF.Max(0, m_launchTimer - Time.FixedDelta);
            if (m_launchTimer == 0) m_state = State.AwaitingLaunch;
        }
        if (m_state == State.AwaitingLaunch) Launch();
        if (IsAttachedToVehicle) MeasureVehicle(Time.FixedDelta);
        else Fly(Time.FixedDelta);
    }

    void Launch()
    {
        Object.SetParent(null);
        m_body.Simulated = true;
        var isAimed = m_velocity.X < WaitingSpeed;
        m_velocity += new Vector2(launchVelocity.X, launchVelocity.Y);
        if (isAimed && Player.Instance is { } player) m_velocity.X = MathF.Min(m_velocity.X, (player.Object.Position.X - Object.Position.X) / AimedFlight);
        (m_state, m_timeOnGround) = (State.InAir, 0);
    }

    void MeasureVehicle(float seconds)
    {
        var place = m_vehicle?.Position ?? m_lastPosition;
        m_velocity = (place - m_lastPosition) / seconds;
        m_lastPosition = place;
    }

    void Fly(float seconds)
    {
        if (m_state == State.OnGround) m_timeOnGround += seconds;
        m_velocity.Y -= gravity * seconds;
        var from = m_body.Position;
        var place = from + m_velocity * seconds;
        var (height, normal) = Police.FindGround(place.X, place.Y);
        if (height is null || place.Y <= height)
        {
            place.Y = height ?? from.Y;
            m_state = State.OnGround;
            m_velocity *= 0.5f;
            m_body.MoveRotation(GeometryUtils.RotationFromUp(normal));
        }
        m_body.MovePosition(place);
    }

    protected override void OnFrame()
    {
        animator?.SetBool("wind_up", m_state == State.WindUp);
        animator?.SetBool("in_air", m_state == State.InAir);
        animator?.SetBool("on_ground", m_state == State.OnGround);
        animator?.SetBool("has_prisoner", HasPrisoner);
        windUpEffect?.SetActive(m_state == State.WindUp);
    }
}
