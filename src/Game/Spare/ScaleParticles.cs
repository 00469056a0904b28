using System.Numerics;

namespace Vornhale.Game;

/// <summary>Scales an effect and its particles together.</summary>
public sealed class ScaleParticles : Component
{
    /// <summary>Sizes grow by this times the square root of 3: effects are drawn for that.</summary>
    public float ScaleSize = 1;

    public List<float> initialSizes = [];

    readonly List<ParticleSystem> m_systems = [];

    protected override void OnCreated()
    {
        initialSizes.Clear();
        m_systems.Clear();
        Object.GetAllBelow(m_systems);
        foreach (var system in m_systems) initialSizes.AddRange([system.minSize, system.maxSize, system.stretch]);
    }

    protected override void OnStarted()
    {
        Object.LocalScale = new Vector3(ScaleSize);
        var factor = Object.LocalScale.Length();
        for (var i = 0; i < m_systems.Count; i++)
        {
            var system = m_systems[i];
            (system.minSize, system.maxSize, system.stretch) = (initialSizes[3 * i] * factor, initialSizes[3 * i + 1] * factor, initialSizes[3 * i + 2] * factor);
        }
    }
}
