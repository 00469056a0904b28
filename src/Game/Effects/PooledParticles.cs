namespace Vornhale.Game;

/// <summary>Sends its object back to the pool when its particles are done.</summary>
public sealed class PooledParticles : Component
{
    readonly List<ParticleSystem> m_systems = [];

    /// <summary>Prepares a new copy in the pool, so that an effect that ends by itself also goes back to the pool by itself.</summary>
    public static void Apply(SceneObject rootObj)
    {
        if (rootObj.Get<ParticleSystem>() is not { duration: > 0 } || rootObj.Get<PooledParticles>() is not null) return;
        if (rootObj.Get<FXEmissionController>() is null) rootObj.Add<PooledParticles>();
    }

    protected override void OnCreated()
    {
        m_systems.Clear();
        Object.GetAllBelow(m_systems, includeInactive: true);
    }

    protected override void OnFixedStep()
    {
        for (var i = 0; i < m_systems.Count; i++)
            if (m_systems[i].IsPlaying) return;
        Pool.Despawn(Object);
    }
}
