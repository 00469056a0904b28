/*
 * Ties the emission of the listed particle systems to whether this component is enabled, skipping
 * empty entries; the particle objects themselves are not switched off.
 */
namespace Vornhale.Game;

/// <summary>Particles of a figure.</summary>
public sealed class ModelEffects : ModelDecoration
{
    public ParticleSystem?[] particleSystems = [];

    public override ModelDecorationCategory Category => ModelDecorationCategory.Effects;

    protected override void OnEnabled() => SetEmission(true);

    protected override void OnDisabled() => SetEmission(false);

    void SetEmission(bool on)
    {
        foreach (var particles in particleSystems)
            if (particles.OrNull() is { } live) live.Emission = on;
    }
}
