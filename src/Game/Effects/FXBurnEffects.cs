/*
 * Shows flames and smoke for any burn amount above 0, and adds repeated singe sounds once the
 * amount reaches 1. The audio source is made on creation and also stops whenever SoundManager
 * raises StopSFX; that subscription lasts until destruction, even while disabled.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Flames and smoke of a burning body.</summary>
public sealed class FXBurnEffects : Component
{
    const float TimeBetweenSingeSounds = 0.3f;

    public ParticleSystem? flameParticles;
    public ParticleSystem? smokeParticles;

    /// <summary>Stays upright, whatever the body does, as fire rises.</summary>
    public SceneObject? identityRotationPivot;
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] singeSounds = [];
    public float audioVolume = 1;

    AudioSource m_audio = null!;
    float m_lastSingeSoundTime;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDestroyed() => SoundManager.StopSFX -= StopSound;

    protected override void OnEnabled()
    {
        m_lastSingeSoundTime = 0;
        m_audio.volume = 1;
    }

    protected override void OnDisabled() => StopSound();

    void StopSound() => m_audio.Stop();

    public void SetBurnAmount(float burnPercent)
    {
        if (flameParticles is not null) flameParticles.Emission = burnPercent > 0;
        if (smokeParticles is not null) smokeParticles.Emission = burnPercent > 0;
        // At 0.5 there are flames but no sound. From 1 on, calls less than 0.3 seconds after the
        // last sound are skipped, so calling this in every frame does not pile sounds up.
        if (burnPercent < 1 || Time.Now < m_lastSingeSoundTime + TimeBetweenSingeSounds) return;
        SoundUtils.PlayOnce(m_audio, SoundUtils.Pick(singeSounds), audioVolume);
        m_lastSingeSoundTime = Time.Now;
    }

    protected override void OnFixedStep()
    {
        // Sets the world rotation, which cancels whatever turn the pivot has inherited.
        if (identityRotationPivot is { } pivot) pivot.Rotation = Quaternion.Identity;
    }
}
