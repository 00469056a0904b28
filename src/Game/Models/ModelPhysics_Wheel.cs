/*
 * Spins a wheel node at the speed with which its ground contact moves. UpdateTransforms works out
 * the speed in fixed steps, and OnFrame turns the node by it in each frame, so m_speed links the
 * two. Both wait for valid nodes and the engine start.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A wheel that rolls with the ground, and gradually stops spinning in the air.</summary>
public sealed class ModelPhysics_Wheel : ModelPhysics
{
    const float ToDegrees = 57.29578f;

    public string node = "front_wheel";
    public float radius = 0.5f;
    public Vector3 rotationAxis = Vector3.UnitY;

    /// <summary>Speed lost in the air, in radians per second each second.</summary>
    public float deceleration = 90;
    /// <summary>
    /// Extra reach of the ray beyond the radius: with 0.5 and 0.25, a wheel whose centre is 0.75
    /// above the ground still counts as grounded.
    /// </summary>
    public float raycastPadding = 0.25f;

    SceneObject? m_wheel;
    Quaternion m_restRotation;
    Vector3 m_lastGroundPosition;
    /// <summary>
    /// Radians, and radians per second.
    /// </summary>
    float m_rotation, m_speed;
    bool m_isOnGround;

    public override bool IsOnGround => m_isOnGround;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.OriginChanged += OnOriginChanged;
    }

    /// <summary>
    /// The event would otherwise keep calling a destroyed wheel.
    /// </summary>
    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    /// <summary>
    /// Moves the stored contact along with the world, or the shift would look like a huge distance
    /// rolled in one step.
    /// </summary>
    void OnOriginChanged(Vector3 offset) => m_lastGroundPosition += offset;

    protected override bool FindNodeTransforms() => (m_wheel = FindNode(node)) is not null;

    protected override void CacheInitialTransformStates() => m_restRotation = m_wheel!.LocalRotation;

    protected override void InitialiseVariables() => (m_isOnGround, m_rotation, m_speed) = (false, 0, 0);

    protected override void UpdateTransforms(float deltaTime)
    {
        var (distance, normal, down, position) = (0f, Vector2.UnitY, -Object.Up, m_wheel!.Position);
        var wasOnGround = m_isOnGround;
        m_isOnGround = GetGroundDistanceAndNormal(position, down, radius + raycastPadding, ref distance, ref normal);
        if (m_isOnGround)
        {
            var (ground, before) = (position + down * distance, m_lastGroundPosition);
            m_lastGroundPosition = ground;
            // On the first step after a landing the stored contact is out of date, so the speed is
            // not measured until the next step.
            if (wasOnGround && deltaTime > float.Epsilon)
            {
                // Only movement along the slope counts: 5 units a second with a radius of 0.5
                // gives 10 radians a second.
                m_speed = Vector2.Dot(new Vector2(ground.X - before.X, ground.Y - before.Y) / deltaTime, GeometryUtils.RotateRight(normal)) / radius;
                return;
            }
        }
        // Slows towards 0 from either side without passing it, by 1.8 in a step of 0.02.
        m_speed = m_speed > 0 ? MathF.Max(0, m_speed - deceleration * deltaTime) : MathF.Min(0, m_speed + deceleration * deltaTime);
    }

    protected override void OnFrame()
    {
        if (!ModelIsValid || !IsEngineStarted) return;
        // The remainder keeps the angle within one turn, so it does not lose precision as it
        // grows.
        m_rotation = (m_rotation + m_speed * Time.Delta) % MathF.Tau;
        m_wheel!.LocalRotation = m_restRotation * Turn(rotationAxis, m_rotation * ToDegrees);
    }
}
