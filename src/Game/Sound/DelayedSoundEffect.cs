/*
 * Plays a random pick from its sounds once, a set delay after each time the component is enabled.
 * Disabling cancels a call that is still waiting, and SoundManager.StopSFX stops the source while
 * the component is enabled.
 */
namespace Vornhale.Game;

/// <summary>Plays one of several sounds, at random, a moment after its object appears.</summary>
public sealed class DelayedSoundEffect : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] sounds = [];
    public float volume = 1;
    public float delay = 0.1f;

    AudioSource m_audio = null!;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.FindOrCreateSource(audioSourceSettings, Object);
        // Scales the volume that the source already has, so 0.8 with a volume of 0.5 gives 0.4.
        m_audio.volume *= volume;
    }

    protected override void OnEnabled()
    {
        SoundManager.StopSFX += StopSound;
        CallLater(PlayRandomSound, delay);
    }

    protected override void OnDisabled()
    {
        SoundManager.StopSFX -= StopSound;
        CancelCall(PlayRandomSound);
    }

    public void PlayRandomSound()
    {
        if (sounds.Length == 0) return;
        m_audio.loop = false;
        SoundUtils.PlayOnce(m_audio, SoundUtils.Pick(sounds));
    }

    void StopSound() => m_audio.Stop();
}
