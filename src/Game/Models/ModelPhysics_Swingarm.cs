/*
 * Converts the ground distance at the rear contact node into a turn of the arm about its own node.
 * The base class stores the nodes and rest values on creation, and UpdateTransforms uses them in
 * each fixed step after the engine start.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A vehicle's rear arm, which swings about its pivot.</summary>
public sealed class ModelPhysics_Swingarm : ModelPhysics
{
    const float ToDegrees = 57.29578f;

    /// <summary>The ground is searched for along this node's z axis.</summary>
    public string contactNode = "rear_contact";
    public FloatRange suspensionRange = new(-0.25f, 0.25f);
    public float suspensionFilter = 10;
    public string swingarmAnimNode = "rear_swingarm";
    public Vector3 swingarmAnimRotationAxis = new(0, 0, -1);

    SceneObject? m_contact, m_arm;
    Quaternion m_restRotation;
    float m_length, m_distance;
    /// <summary>
    /// Counts as grounded until the first measurement, and again after each time the component is
    /// switched on.
    /// </summary>
    bool m_isOnGround = true;

    public override bool IsOnGround => m_isOnGround;

    protected override bool FindNodeTransforms() => (m_contact = FindNode(contactNode)) is not null && (m_arm = FindNode(swingarmAnimNode)) is not null;

    /// <summary>
    /// The arm's length is the distance between contact and pivot, both in world space, measured
    /// once at rest.
    /// </summary>
    protected override void CacheInitialTransformStates() => (m_restRotation, m_length) =
        (m_arm!.LocalRotation, Vector3.Distance(m_contact!.Position, m_arm.Position));

    protected override void InitialiseVariables() => (m_distance, m_isOnGround) = (0, true);

    protected override void UpdateTransforms(float deltaTime)
    {
        var (distance, normal) = (suspensionRange.max, Vector2.UnitY);
        m_isOnGround = GetGroundDistanceAndNormal(m_contact!.Position, m_contact.Forward, suspensionRange, ref distance, ref normal);
        m_distance = Stretch(m_distance, distance, suspensionFilter * deltaTime);
        // Distance and length form a right triangle: with a length of 0.5 and a distance of 0.25
        // the arm turns about 26.6 degrees. A negative distance turns it the other way.
        m_arm!.LocalRotation = m_restRotation * Turn(swingarmAnimRotationAxis, MathF.Atan2(m_distance, m_length) * ToDegrees);
    }
}
