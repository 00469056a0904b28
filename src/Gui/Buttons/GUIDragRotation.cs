/*
 * Turns drags into a target angle, which the shown angle follows a little more closely each frame.
 * Once the finger lets go, the last measured speed keeps moving the target and fades out. The same
 * speed fills a sum that decides when the model gets dizzy.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A turntable that a finger spins; whoever stands on it gets dizzy.</summary>
public sealed class GUIDragRotation : Component, IUiEvents
{
    const int IdleAtRest = 1, IdleDizzy = 4;

    public SceneObject? rotationNode;
    public float rotationFilter = 30, rotationSpeedFilter = 5;

    /// <summary>Degrees for a drag over the whole width of the screen.</summary>
    public float dragSensitivity = 360;
    public ModelRenderer? model;
    public float modelIdleDelay = 0.5f;
    public float rotationCumulativeDecay = 1000;
    public float rotationCumulativeDizzyhreshold = 150;

    bool m_isDragging;
    float m_rotation, m_rotationTarget, m_rotationSpeed, m_rotationCumulative, m_idleStartTime;
    DragSpeed m_dragSpeed;

    protected override void OnEnabled()
    {
        m_rotation = m_rotationTarget = 0;
        m_isDragging = false;
        m_idleStartTime = Time.RealNow + modelIdleDelay;
        SetIdle(IdleAtRest);
    }

    public void OnPress(bool isPressed) => (m_isDragging, m_dragSpeed) = (isPressed, default);

    public void OnDrag(Vector2 delta)
    {
        // In a window 1920 wide, a drag of 480 to the right gives 360 * 480 / 1920 = 90 degrees,
        // which are taken off the target.
        var degrees = dragSensitivity * delta.X / Runtime.Platform.Window.Width;
        m_rotationTarget -= degrees;
        m_dragSpeed.Add(-degrees);
    }

    protected override void OnFrame()
    {
        var seconds = Time.Delta;
        if (m_isDragging)
        {
            m_dragSpeed.Measure(ref m_rotationSpeed);
        }
        else
        {
            // The clamp stops a long frame from turning the speed round: at most, it drops to 0.
            m_rotationSpeed -= m_rotationSpeed * MathUtils.Clamp01(rotationSpeedFilter * seconds);
            m_rotationTarget += m_rotationSpeed * seconds;
        }
        // The remainder lies between -180 and 180, so the table takes the shorter way: from 0 to a
        // target of 350 it turns by -10.
        m_rotation += MathF.IEEERemainder(m_rotationTarget - m_rotation, 360) * MathUtils.Clamp01(rotationFilter * seconds);
        if (rotationNode.OrNull() is { } node) node.LocalRotation = Rotations.FromEuler(0, m_rotation, 0);

        if (model is null) return;
        // Only speed above rotationCumulativeDecay adds to the sum. At 1200 degrees a second it
        // grows by 200 a second, and passes 150 after 0.75 seconds.
        m_rotationCumulative = Math.Max(0, m_rotationCumulative + (MathF.Abs(m_rotationSpeed) - rotationCumulativeDecay) * seconds);
        if (m_rotationCumulative > rotationCumulativeDizzyhreshold) SetIdle(IdleDizzy);
        else if (Time.RealNow >= m_idleStartTime) SetIdle(Rng.Range(0f, 1f) < 0.5f ? 2 : 3);
    }

    void SetIdle(int idle)
    {
        if (model.OrNull() is not { } figure) return;
        figure.SetBool("Orvik", false);
        figure.SetInteger("idle", idle);
    }
}
