namespace Vornhale.Game;

/// <summary>Lets particles fly for a moment when the device is shaken. Nobody shakes a computer, but its window can be thrown about.</summary>
public sealed class ShakeEmitter : Component
{
    public float accelerationThreshold = 2;
    public float emitStopDelay = 2;
    public bool startActive;

    ParticleSystem? m_particles;
    float m_timer;

    protected override void OnCreated()
    {
        m_particles = Object.Get<ParticleSystem>();
        if (startActive) Emit();
        else SetEmission(false);
    }

    void Emit()
    {
        m_timer = emitStopDelay;
        SetEmission(true);
    }

    protected override void OnFrame()
    {
        if (Input.Shake > accelerationThreshold) Emit();
        if (m_timer <= 0) return;
        m_timer -= Time.Delta;
        if (m_timer <= 0) SetEmission(false);
    }

    void SetEmission(bool isOn)
    {
        if (m_particles is not null) m_particles.Emission = isOn;
    }
}
