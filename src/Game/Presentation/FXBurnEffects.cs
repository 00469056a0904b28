/*
 * Holds the flame and smoke particles, the singe sounds and the audio settings that belong to a
 * burning figure.
 */
namespace Vornhale.Game;

/// <summary>Flames and smoke of whoever burns.</summary>
public sealed class FXBurnEffects : Component
{
    public ParticleSystem? flameParticles;
    public ParticleSystem? smokeParticles;
    public SceneObject? identityRotationPivot;
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] singeSounds = [];
    public float audioVolume = 1;

    public void SetBurnAmount(float burnPercent) { }
}
