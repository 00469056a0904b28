using System.Numerics;

namespace Vornhale.Game;

/// <summary>A loose part that trails behind its wearer. It has to be built the way it hangs while he moves along x.</summary>
public sealed class SecondaryRotationMotion : Component
{
    public float movementThreshold = 0.25f;
    public float rotationFilter = 5;

    /// <summary>Greatest angle from rest, in degrees. At 0 or less, there is no limit.</summary>
    public float rotationLimit = -1;

    /// <summary>
    /// If the wearer is slower than this, the part hangs down behind him, however he stands and breathes. In units per second, scaled with him. At 0, the part
    /// never hangs down, and keeps its last direction.
    /// </summary>
    public float hangsBelow;

    /// <summary>Angle at which the part hangs, in degrees, relative to how it is built.</summary>
    public float hangingAngle;

    float m_restAngle, m_sinceMoved;
    Vector2 m_lastPosition;
    Quaternion m_lastRotation, m_targetRotation;
    bool m_isFrozen;

    protected override void OnCreated()
    {
        m_restAngle = Object.LocalEulerAngles.Z;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnEnabled()
    {
        m_lastPosition = Place;
        m_lastRotation = m_targetRotation = Quaternion.Identity;
        m_isFrozen = false;
    }

    void OnOriginChanged(Vector3 offset) => m_lastPosition += new Vector2(offset.X, offset.Y);

    /// <summary>Stops the part from moving until it is switched on again.</summary>
    public void Freeze() => m_isFrozen = true;

    Vector2 Place => new(Object.Position.X, Object.Position.Y);

    protected override void OnAfterFrame()
    {
        if (m_isFrozen) return;
        var place = Place;
        var movement = place - m_lastPosition;
        m_sinceMoved += Time.Delta;
        var leastWay = m_sinceMoved * hangsBelow * Object.WorldScale.Y;
        var stands = leastWay > movementThreshold && leastWay > movement.Length();
        if (stands) Hang();
        if (movement.Length() >= movementThreshold)
        {
            if (!stands) m_targetRotation = GeometryUtils.QuaternionFromRight(-Vector2.Normalize(movement));
            (m_lastPosition, m_sinceMoved) = (place, 0);
        }
        m_lastRotation = Quaternion.Normalize(Quaternion.Lerp(m_lastRotation, m_targetRotation, MathUtils.Clamp01(rotationFilter * Time.Delta)));
        if (rotationLimit > 0) Limit();
        Object.Rotation = m_lastRotation;
    }

    /// <summary>Lets the part hang down, unless its wearer is lying down: it would stick out of his bed.</summary>
    void Hang()
    {
        var wearer = Object.Parent?.EulerAngles ?? Vector3.Zero;
        if (MathF.Abs(GeometryUtils.NormaliseAngle180(wearer.Z)) < 45) m_targetRotation = Rotations.FromEuler(0, wearer.Y, hangingAngle);
    }

    void Limit()
    {
        var angles = Rotations.ToEuler(m_lastRotation);
        var rest = (Object.Parent?.EulerAngles.Z ?? 0) + m_restAngle;
        var deviation = Math.Clamp(GeometryUtils.NormaliseAngle180(angles.Z - rest), -rotationLimit, rotationLimit);
        m_lastRotation = Rotations.FromEuler(Object.EulerAngles.X, angles.Y, rest + deviation);
    }
}
