namespace Vornhale.Game;

/// <summary>A particle effect that returns to the pool once it has been stopped and its last particle is gone.</summary>
public sealed class FXEmissionController : Component
{
    /// <summary>Seconds after which the effect stops emitting particles; at 0 or less, it does not stop by itself.</summary>
    public float autoDisableDelay = -1;

    readonly List<ParticleSystem> m_particleSystems = [];
    bool m_shouldDespawn;

    protected override void OnCreated()
    {
        m_particleSystems.Clear();
        Object.GetAllBelow(m_particleSystems, includeInactive: true);
    }

    protected override void OnEnabled()
    {
        if (m_shouldDespawn)
        {
            TryDespawn();
            return;
        }
        SetEmission(false);
        CallLater(BeginEmission, 0);
    }

    protected override void OnDisabled() => CancelCalls();

    protected override void OnFrame()
    {
        if (m_shouldDespawn) TryDespawn();
    }

    void SetEmission(bool on)
    {
        foreach (var particles in m_particleSystems) particles.Emission = on;
    }

    public void BeginEmission()
    {
        SetEmission(true);
        m_shouldDespawn = false;
        if (autoDisableDelay > 0) CallLater(DisableEmissionAndDespawn, autoDisableDelay);
    }

    public void DisableEmissionAndDespawn()
    {
        SetEmission(false);
        m_shouldDespawn = true;
    }

    public void Despawn()
    {
        SetEmission(false);
        m_shouldDespawn = false;
        Pool.Despawn(Object);
    }

    void TryDespawn()
    {
        foreach (var particles in m_particleSystems)
            if (particles.Count > 0) return;
        m_shouldDespawn = false;
        Pool.Despawn(Object);
    }
}
