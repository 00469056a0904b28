/*
 * Slides one node along a fixed direction as the ground nears or leaves a contact node. The base
 * class finds both nodes and the rest position first, then calls UpdateTransforms in fixed steps
 * after the engine start.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A vehicle's spring, which the ground below it compresses.</summary>
public sealed class ModelPhysics_Suspension : ModelPhysics
{
    /// <summary>The ground is searched for along this node's z axis.</summary>
    public string suspensionContactNode = "front_contact";
    /// <summary>
    /// The ray covers the span from minimum to maximum, here 0.3 long, beginning 0.15 behind the
    /// contact node.
    /// </summary>
    public FloatRange suspensionRange = new(-0.15f, 0.15f);
    public float suspensionFilter = 10;
    public string suspensionAnimNode = "front_suspension";
    public Vector3 suspensionAnimLocalDir = new(0, 0, -1);

    SceneObject? m_contact, m_suspension;
    Vector3 m_restPosition;
    float m_distance;
    bool m_isOnGround;

    public override bool IsOnGround => m_isOnGround;

    protected override bool FindNodeTransforms() =>
        (m_contact = FindNode(suspensionContactNode)) is not null && (m_suspension = FindNode(suspensionAnimNode)) is not null;

    protected override void CacheInitialTransformStates() => m_restPosition = m_suspension!.LocalPosition;

    protected override void InitialiseVariables() => m_distance = 0;

    protected override void UpdateTransforms(float deltaTime)
    {
        // Without ground the distance keeps this maximum, so the spring gradually extends fully in
        // the air.
        var (distance, normal) = (suspensionRange.max, Vector2.UnitY);
        m_isOnGround = GetGroundDistanceAndNormal(m_contact!.Position, m_contact.Forward, suspensionRange, ref distance, ref normal);
        m_distance = Stretch(m_distance, distance, suspensionFilter * deltaTime);
        // Always set from the rest position, so the offset replaces the last one and does not add
        // to it.
        m_suspension!.LocalPosition = m_restPosition + suspensionAnimLocalDir * m_distance;
    }
}
