/*
 * Moves a ball along the ground in fixed steps and derives its spin from that movement. A press of
 * the lift input on the ground only records a jump; the next movement step on the ground carries
 * it out, then speeds the ball up along the slope and lets it grow. The visual update takes the
 * ground speed and radius left by those steps, turns them into a spin, and pushes outward whatever
 * sticks to the ball.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A ball that rolls down the slope, and grows if its maximum radius is larger than its minimum. Only the figure grows: the collider keeps its size.
/// </summary>
public sealed class Actor_Snowball : Actor
{
    /// <summary>Something that sticks to the ball and moves outward as the ball grows.</summary>
    public sealed class ExpandNode
    {
        public SceneObject? node;
        public float offsetAngle;
        public float maxOffsetDistance = 1;

        /// <summary>
        /// The resting place is kept because each expansion is measured from it, not from the last
        /// position, so repeated calls do not add up.
        /// </summary>
        Vector3 m_initialPos, m_offsetDir;

        internal void Create()
        {
            if (node is not null) m_initialPos = node.LocalPosition;
            m_offsetDir = new Vector3(GeometryUtils.DirFromAngle(offsetAngle), 0);
        }

        internal void Expand(float distance)
        {
            if (node is not null) node.LocalPosition = m_initialPos + m_offsetDir * MathF.Min(maxOffsetDistance, distance);
        }
    }

    public SceneObject? growOffsetNode, rotationNode, scaleNode;
    public ExpandNode[] expandNodes = [];

    /// <summary>Radius gained per second on the ground.</summary>
    public ModifiableFloat growRate = 0.5f;
    public float minRadius = 1, maxRadius = 2;
    public float minRotationSpeed = 90, maxRotationSpeed = 360;
    public float rotationSpeedMultiplier = 1;
    public float minJumpImpulse = 10, maxJumpImpulse = 20;
    public float groundAcceleration = 10;
    public float groundSuction;
    public float groundRotationFriction = 5, airRotationDrag = 1;
    public SnowballRumbleSounds? rumbleSounds;

    /// <summary>Raised when a ball grows, with how far it has grown, from 0 to 1.</summary>
    public static event Action<Actor_Snowball, float>? Grown;

    bool m_isJumpPending;
    float m_groundSpeed, m_rotationSpeed, m_visualRadius;

    public float RotationSpeed
    {
        get => m_rotationSpeed;
        set => m_rotationSpeed = value;
    }

    public float CurrentRadius => m_visualRadius;

    public Vector3 Centre => growOffsetNode?.Position ?? Object.Position;

    public override float LiftInput
    {
        get => base.LiftInput;
        set
        {
            // Only a change from exactly 0 counts as a press, so holding the input does not jump
            // again.
            if (value > 0 && base.LiftInput == 0 && OnGround) m_isJumpPending = true;
            base.LiftInput = value;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var expand in expandNodes) expand.Create();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_isJumpPending = false;
        m_groundSpeed = 0;
        m_rotationSpeed = minRotationSpeed;
        SetRadius(minRadius);
        if (rumbleSounds is not null) rumbleSounds.GrowPercentage = 0;
    }

    void SetRadius(float radius)
    {
        m_visualRadius = radius;
        // Raising the figure by the radius gained keeps the underside of a unit-radius figure at
        // the same height.
        if (growOffsetNode is not null) growOffsetNode.LocalPosition = new Vector3(0, radius - minRadius, 0);
        if (scaleNode is not null) scaleNode.LocalScale = new Vector3(radius);
    }

    protected override void OnUpdateMovement()
    {
        // Read before Roll clears the pending jump, so suction is already off in the step that
        // jumps.
        CurrentGroundSuction = LiftInput > 0 || m_isJumpPending ? 0 : groundSuction;
        Float();
        // A ground speed of 0 makes OnUpdateVisuals let the spin fade while in the air.
        if (OnGround) Roll(Time.FixedDelta);
        else m_groundSpeed = 0;
        if (rumbleSounds is not null) rumbleSounds.IsOnGround = OnGround;
    }

    void Roll(float seconds)
    {
        float maxSpeed = basePhysics.maxSpeed;
        if (m_isJumpPending)
        {
            m_isJumpPending = false;
            var forwardSpeed = Vector2.Dot(new Vector2(Object.Right.X, Object.Right.Y), Velocity);
            ApplyJumpImpulse(new Vector2(0, MathUtils.Lerp(minJumpImpulse, maxJumpImpulse, MathUtils.Ratio(forwardSpeed, maxSpeed))));
            TellJumped(this);
        }
        var slope = GeometryUtils.RotateRight(LastGroundContactNormal);
        m_groundSpeed = Vector2.Dot(slope, Velocity);
        // The last push is cut to fit: 0.1 below the maximum, only 0.1 is added. A ball that is
        // already faster is not slowed here.
        if (m_groundSpeed < maxSpeed) Velocity += slope * MathF.Min(maxSpeed - m_groundSpeed, groundAcceleration * seconds);
        if (scaleNode is not null || growOffsetNode is not null) Grow(growRate * seconds);
    }

    public void Grow(float growAmount)
    {
        var radius = MathF.Min(m_visualRadius + growAmount, maxRadius);
        // At full size nothing changes, so Grown is not raised in every step.
        if (radius == m_visualRadius) return;
        SetRadius(radius);
        // The floor of 0.01 prevents division by zero when both radii are equal.
        var percent = (radius - minRadius) / MathF.Max(maxRadius - minRadius, 0.01f);
        if (rumbleSounds is not null) rumbleSounds.GrowPercentage = percent;
        Grown?.Invoke(this, percent);
    }

    protected override void OnUpdateVisuals()
    {
        if (m_groundSpeed > 0)
        {
            // Degrees per second for rolling without slipping: at speed 6.28, radius 1 gives about
            // 360 and radius 2 about 180, before the limits apply.
            var rolling = Math.Clamp(m_groundSpeed / (MathF.Tau * m_visualRadius) * 360, minRotationSpeed, maxRotationSpeed);
            m_rotationSpeed = MathUtils.Lerp(m_rotationSpeed, rolling, groundRotationFriction * Time.Delta);
        }
        else
        {
            // Also reached when rolling backwards; the spin fades no lower than its minimum.
            m_rotationSpeed = MathF.Max(MathUtils.Lerp(m_rotationSpeed, 0, airRotationDrag * Time.Delta), minRotationSpeed);
        }
        if (rotationNode is not null) rotationNode.LocalRotation *= Rotations.AboutZ(-m_rotationSpeed * Time.Delta * rotationSpeedMultiplier);
        foreach (var expand in expandNodes) expand.Expand(m_visualRadius - minRadius);
    }
}
