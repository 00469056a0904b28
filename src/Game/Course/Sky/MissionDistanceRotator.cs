/*
 * Eases its angles towards the run's distance times a rate for each axis, and starts again from
 * zero when enabled or when a location loads.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Turns its object in proportion to the distance of the run.</summary>
public sealed class MissionDistanceRotator : Component
{
    /// <summary>Degrees for each metre of the run.</summary>
    public Vector3 eulerAngleVelocityPerMetre = Vector3.UnitY;
    public float filter = 10;

    Vector3 m_lastEulerAngles;

    protected override void OnEnabled()
    {
        Location.Loaded += Reset;
        Reset();
    }

    protected override void OnDisabled() => Location.Loaded -= Reset;

    void Reset()
    {
        m_lastEulerAngles = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
    }

    protected override void OnAfterFrame()
    {
        if (Mission.Instance is not { } mission) return;
        // The share is capped at 1, so a long frame can't overshoot. A filter of 10 closes a fifth
        // of the gap in 0.02 seconds.
        m_lastEulerAngles = Vector3.Lerp(m_lastEulerAngles, eulerAngleVelocityPerMetre * mission.CurrentDistance, MathUtils.Clamp01(filter * Time.Delta));
        Object.LocalRotation = Rotations.FromEuler(m_lastEulerAngles);
    }
}
