/*
 * Slides a suspension node and tilts a ski node to follow the ground, for show only. The base
 * class looks up the nodes, stores their rest pose and then calls UpdateTransforms in each fixed
 * step once the engine has started. Each step measures the ground, smooths distance and angle, and
 * writes both as offsets from the rest pose, so errors do not add up in the nodes.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A sprung ski that tilts with the slope.</summary>
public sealed class ModelPhysics_Ski : ModelPhysics
{
    /// <summary>The ground is searched for along this node's z axis.</summary>
    public string suspensionContactNode = "front_contact";
    /// <summary>
    /// Distances along the contact node's forward axis. The negative minimum starts the ray 0.15
    /// behind the node, so ground that has risen past it is still found.
    /// </summary>
    public FloatRange suspensionRange = new(-0.15f, 0.15f);
    public float suspensionFilter = 10;
    public string suspensionAnimNode = "front_suspension";
    public Vector3 suspensionAnimLocalDir = new(0, 0, -1);
    public FloatRange skiRotationRange = new(-20, 30);
    public float skiRotationFilter = 10;
    public string skiAnimNode = "front_ski";
    public Vector3 skiAnimRotationAxis = Vector3.UnitY;

    SceneObject? m_contact, m_suspension, m_ski;
    Vector3 m_restPosition;
    Quaternion m_restRotation;
    float m_distance, m_rotation;
    bool m_isOnGround;

    public override bool IsOnGround => m_isOnGround;

    protected override bool FindNodeTransforms() =>
        (m_contact = FindNode(suspensionContactNode)) is not null && (m_suspension = FindNode(suspensionAnimNode)) is not null
            && (m_ski = FindNode(skiAnimNode)) is not null;

    protected override void CacheInitialTransformStates() => (m_restPosition, m_restRotation) = (m_suspension!.LocalPosition, m_ski!.LocalRotation);

    protected override void InitialiseVariables() => m_distance = m_rotation = 0;

    protected override void UpdateTransforms(float deltaTime)
    {
        // These are the targets when no ground is found: the spring extends fully and the ski
        // returns to its rest angle.
        var (distance, normal, angle) = (suspensionRange.max, Vector2.UnitY, 0f);
        m_isOnGround = GetGroundDistanceAndNormal(m_contact!.Position, m_contact.Forward, suspensionRange, ref distance, ref normal);
        if (m_isOnGround)
        {
            // The normal is turned into the figure's space, so the angle is the slope relative to
            // the vehicle and not to the world. It is normalised before clamping, so that 350
            // degrees counts as -10 and is not cut to 30.
            var local = GetModelDir(new Vector3(normal, 0));
            angle = Math.Clamp(GeometryUtils.NormaliseAngle180(GeometryUtils.RotationFromUp(new Vector2(local.X, local.Y))), skiRotationRange.min,
                skiRotationRange.max);
        }
        // With a filter of 10 and a step of 0.02, a stretching spring covers 0.2 of the remaining
        // gap: from 0 towards 0.15 it reaches 0.03.
        m_distance = Stretch(m_distance, distance, suspensionFilter * deltaTime);
        m_rotation = MathUtils.Lerp(m_rotation, angle, skiRotationFilter * deltaTime);
        m_suspension!.LocalPosition = m_restPosition + suspensionAnimLocalDir * m_distance;
        m_ski!.LocalRotation = m_restRotation * Turn(skiAnimRotationAxis, m_rotation);
    }
}
