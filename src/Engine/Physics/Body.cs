using System.Numerics;

namespace Vornhale.Engine;

public enum BodyKind
{
    /// <summary>Impulses, contacts and gravity move it.</summary>
    Dynamic,

    /// <summary>The game moves it from place to place; it pushes and is never pushed.</summary>
    Kinematic,
}

/// <summary>A moving body. Its object is drawn between the body's positions in the last two steps.</summary>
public sealed class Body : Component
{
    public BodyKind kind;
    public float mass = 1f;
    public float drag;
    public float gravityScale = 1f;

    /// <summary>Contacts do not turn the body, but code can still set its rotation.</summary>
    public bool fixedRotation;

    internal readonly List<Collider> m_colliders = new(4);
    internal Vector2 m_position, m_previousPosition, m_stepStartPosition;
    internal float m_rotation, m_previousRotation, m_angularVelocity;
    internal Vector2 m_velocity;
    internal float m_inverseMass, m_inverseInertia;
    internal Vector2? m_wantedPosition;
    internal float? m_wantedRotation;

    /// <summary>The body was put somewhere else: nothing is swept or drawn between the old place and the new one.</summary>
    internal bool m_hasJumped;

    /// <summary>How far the body moved in this step; zero if it was put somewhere else.</summary>
    internal Vector2 StepWay => m_hasJumped || !m_isSimulated ? Vector2.Zero : m_position - m_stepStartPosition;

    // The pose that physics last gave the object. If the object has a different one, other code has moved it.
    int m_writtenVersion = -1;
    Vector2 m_writtenPosition;
    float m_writtenRotation;
    bool m_isSimulated = true;

    /// <summary>Off: the body stays where it is and touches nothing.</summary>
    public bool Simulated
    {
        get => m_isSimulated;
        set
        {
            if (m_isSimulated == value) return;
            m_isSimulated = value;
            if (!value) Physics.EndContacts(this);
        }
    }

    /// <summary>Position in the physics step, not the drawn one.</summary>
    public Vector2 Position
    {
        get
        {
            Adopt();
            return m_position;
        }
        set
        {
            Adopt();
            m_position = value;
            Settle();
        }
    }

    /// <summary>In degrees, which keep counting past 360.</summary>
    public float Rotation
    {
        get
        {
            Adopt();
            return m_rotation;
        }
        set
        {
            Adopt();
            m_rotation = value;
            Settle();
        }
    }

    public Vector2 Velocity
    {
        get => m_velocity;
        set => m_velocity = value;
    }

    /// <summary>Degrees a second.</summary>
    public float AngularVelocity
    {
        get => m_angularVelocity;
        set => m_angularVelocity = value;
    }

    /// <summary>Changes the velocity at once, by the impulse divided by the mass.</summary>
    public void AddImpulse(Vector2 impulse) => m_velocity += impulse / mass;

    /// <summary>Turns to this rotation in the next step.</summary>
    public void MoveRotation(float degrees) => m_wantedRotation = degrees;

    /// <summary>Moves to this place in the next step.</summary>
    public void MovePosition(Vector2 position) => m_wantedPosition = position;

    public Vector2 GetPointVelocity(Vector2 worldPoint)
    {
        var arm = worldPoint - Position;
        return m_velocity + new Vector2(-arm.Y, arm.X) * (m_angularVelocity * MathF.PI / 180);
    }

    protected override void OnCreated() => TakeFromObject();

    protected override void OnEnabled()
    {
        TakeFromObject();
        m_wantedPosition = null;
        m_wantedRotation = null;
        Physics.Add(this);
    }

    protected override void OnDisabled() => Physics.Remove(this);

    void TakeFromObject()
    {
        var position = Object.Position;
        m_position = m_previousPosition = m_writtenPosition = new Vector2(position.X, position.Y);
        m_rotation = m_previousRotation = m_writtenRotation = DrawnRotation;
        m_writtenVersion = Object.PoseVersion;
        m_hasJumped = true;
    }

    float DrawnRotation
    {
        get
        {
            var right = Object.Right;
            return MathF.Atan2(right.Y, right.X) * 180 / MathF.PI;
        }
    }

    /// <summary>
    /// Moves the body by as much as other code has moved its object since physics last placed it. The body does not take over the object's position, as the
    /// object may be drawn between two steps. As only the distance counts, a shift of the whole world leaves no hitch.
    /// </summary>
    internal void Adopt()
    {
        if (m_writtenVersion == Object.PoseVersion) return;
        var position = Object.Position;
        var drawn = new Vector2(position.X, position.Y);
        var way = drawn - m_writtenPosition;
        if (way != Vector2.Zero)
        {
            m_position += way;
            m_previousPosition += way;
            m_stepStartPosition += way;
            m_writtenPosition = drawn;
            m_hasJumped = true;
        }
        var turn = Geometry2D.Wrap180(DrawnRotation - m_writtenRotation);
        if (MathF.Abs(turn) > 0.01f)
        {
            m_rotation += turn;
            m_previousRotation += turn;
            m_writtenRotation += turn;
        }
        m_writtenVersion = Object.PoseVersion;
    }

    /// <summary>
    /// How far the body moved in this step, for contact handlers. Outside the fixed steps this is zero, as the object is then drawn between two positions of
    /// its body.
    /// </summary>
    public Vector2 Way
    {
        get
        {
            Adopt();
            return m_position == m_writtenPosition ? m_position - m_previousPosition : Vector2.Zero;
        }
    }

    /// <summary>
    /// Call this when the body takes the place of another one that moved by this much in this step. Otherwise it would be drawn a step ahead, and wait there
    /// for the next step.
    /// </summary>
    public void ComeAlong(Vector2 way)
    {
        Adopt();
        m_previousPosition = m_position - way;
    }

    void Settle()
    {
        m_previousPosition = m_position;
        m_previousRotation = m_rotation;
        m_hasJumped = true;
        Write(m_position, m_rotation);
    }

    /// <summary>Puts the object at the body's pose, or at one between its last two.</summary>
    internal void Write(Vector2 position, float rotation)
    {
        if (position != m_writtenPosition) Object.Position = new Vector3(position, Object.Position.Z);
        if (rotation != m_writtenRotation) Object.Rotation = Rotations.AboutZ(rotation);
        m_writtenPosition = position;
        m_writtenRotation = rotation;
        m_writtenVersion = Object.PoseVersion;
    }
}
