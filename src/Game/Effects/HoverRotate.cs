/*
 * Adds a rocking rotation to the floating of Hover. Both overrides do their own part and then call
 * the base, whose clock, start-up share and magnitude scale they use too.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Rocks its object as it floats.</summary>
public sealed class HoverRotate : Hover
{
    /// <summary>Degrees.</summary>
    public Vector3 rotateMagnitude = new(30, 0, 0);
    public float rotateFrequencyMin = 0.25f, rotateFrequencyMax = 0.5f;

    Quaternion m_rotation, m_enabledRotation;
    Swing m_x, m_y, m_z;
    bool m_hasRotation;

    protected override void OnEnabled()
    {
        if (!m_hasRotation) m_rotation = Object.LocalRotation;
        m_hasRotation = true;
        m_enabledRotation = Object.LocalRotation;
        // All three axes share one frequency but start at their own random points, so they keep a
        // constant lag between them.
        var frequency = Pick(rotateFrequencyMin, rotateFrequencyMax);
        (m_x, m_y, m_z) = (new Swing(frequency), new Swing(frequency), new Swing(frequency));
        base.OnEnabled();
    }

    protected override void OnAfterFrame()
    {
        var now = Now;
        var rocked = m_rotation * Rotations.FromEuler(new Vector3(m_x.At(now), m_y.At(now), m_z.At(now)) * rotateMagnitude * MagnitudeScale);
        Object.LocalRotation = Quaternion.Slerp(m_enabledRotation, rocked, StartUp);
        // Comes last because the base returns early at a hoverMagnitude of 0, while the rocking
        // goes on.
        base.OnAfterFrame();
    }
}
