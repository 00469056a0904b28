using System.Numerics;

namespace Vornhale.Game;

/// <summary>Scales an effect and its particles together.</summary>
public sealed class ScaleParticles : Component
{
    /// <summary>Particles grow by this times the square root of 3: effects are drawn for that.</summary>
    public float ScaleSize = 1;

    // Not later: a burst has its sizes as soon as it is switched on.
    protected override void OnCreated()
    {
        Object.LocalScale = new Vector3(ScaleSize);
        var factor = Object.LocalScale.Length();
        foreach (var system in Object.GetAllBelow<ParticleSystem>())
            (system.minSize, system.maxSize, system.stretch) = (system.minSize * factor, system.maxSize * factor, system.stretch * factor);
    }
}
