using System.Numerics;

namespace Vornhale.Game;

/// <summary>A sign that whirls round when the player rushes past. The faster he is, the faster it spins.</summary>
public sealed class SpinEffectTrigger : EffectTrigger
{
    /// <summary>Degrees a second.</summary>
    public FloatRange rotationSpeedRange = new(90, 1080);
    public FloatRange playerTriggerSpeedRange = new(10, 50);

    Quaternion m_atRest;
    float m_spin;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_atRest = Object.LocalRotation;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Object.LocalRotation = m_atRest;
    }

    protected override void OnTriggered()
    {
        base.OnTriggered();
        if (Player.Instance?.Actor is not { } actor) return;
        var speed = actor.Velocity.X;
        m_spin = rotationSpeedRange.GetValue(playerTriggerSpeedRange.GetNormalisedValue(MathF.Abs(speed)));
        if (speed <= 0) m_spin = -m_spin;
    }

    protected override void OnAfterFrame()
    {
        if (IsTriggered) Object.LocalEulerAngles += new Vector3(0, m_spin * Time.Delta, 0);
    }
}
