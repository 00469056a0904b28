/*
 * Makes an object ride the sea: the pose it has when enabled is its anchor, and each fixed step
 * builds a new pose from that anchor plus smoothed height and tilt. The water is read at the
 * anchor's x, so waves do not carry the buoy sideways.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Bobs and tilts with the sea.</summary>
public sealed class Buoy : Component
{
    public float maxHeightOffset = 10;

    /// <summary>Degrees.</summary>
    public float maxAngleOffset = 30;
    public float heightFilter = 30, angleFilter = 30;

    /// <summary>How far above the water the buoy floats, and how much may be added to this distance at random.</summary>
    public float centerOffset, centerRandomOffset;

    Vector3 m_initialPosition;
    Quaternion m_initialRotation;
    float m_heightOffset, m_angleOffset, m_centerOffset;

    protected override void OnEnabled()
    {
        (m_initialPosition, m_initialRotation) = (Object.Position, Object.Rotation);
        m_heightOffset = m_angleOffset = 0;
        m_centerOffset = centerOffset + Rng.Range(0, centerRandomOffset);
        Location.OriginChanged += OnLocationOriginChanged;
    }

    protected override void OnDisabled() => Location.OriginChanged -= OnLocationOriginChanged;

    /// <summary>
    /// The pose is rebuilt from the anchor, so an unshifted one would pull the buoy back to its old
    /// coordinates.
    /// </summary>
    void OnLocationOriginChanged(Vector3 offset) => m_initialPosition += offset;

    protected override void OnFixedStep()
    {
        var height = 0f;
        var normal = Vector2.UnitY;
        // Where there is no sea at this x, the buoy keeps its last pose.
        if (Ocean.Instance is not { } ocean || !ocean.GetHeightAndNormal(m_initialPosition.X, ref height, ref normal)) return;
        // The limit applies before the centre offset is added: with 10 and an offset of 2, the
        // buoy can rise 12 above its anchor.
        var rise = Math.Clamp(height - m_initialPosition.Y, -maxHeightOffset, maxHeightOffset);
        m_heightOffset = MathUtils.Lerp(m_heightOffset, rise, heightFilter * Time.FixedDelta);
        var angle = Math.Clamp(GeometryUtils.RotationFromUp(normal), -maxAngleOffset, maxAngleOffset);
        m_angleOffset = MathUtils.Lerp(m_angleOffset, angle, angleFilter * Time.FixedDelta);
        Object.SetPose(m_initialPosition + new Vector3(0, m_heightOffset + m_centerOffset, 0), m_initialRotation * Rotations.AboutZ(m_angleOffset));
    }
}
