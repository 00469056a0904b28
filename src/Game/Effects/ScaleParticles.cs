using System.Numerics;

namespace Vornhale.Game;

/// <summary>Scales an effect and its particles together.</summary>
public sealed class ScaleParticles : Component
{
    /// <summary>The effect grows by this factor, and its particles by this times the square root of 3. The sizes in an effect have to allow for that.</summary>
    public float ScaleSize = 1;

    // Done before the effect is switched on, as a burst emits all its particles at that moment.
    protected override void OnCreated()
    {
        Object.LocalScale = new Vector3(ScaleSize);
        var factor = Object.LocalScale.Length();
        foreach (var system in Object.GetAllBelow<ParticleSystem>())
        {
            system.size = (system.size.Min * factor, system.size.Max * factor);
            system.stretch *= factor;
        }
    }
}
