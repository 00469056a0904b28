/*
 * Picks a clip at random and layers it over whatever its source is playing. Each enabling clears
 * m_played, so OnFrame plays once per enabling if playOnAwake is set, while StopSFX silences the
 * source.
 */
namespace Vornhale.Game;

/// <summary>Plays one of several sounds, at random: when its object appears or, if <see cref="playOnAwake"/> is off, only on request.</summary>
public sealed class RandomSoundEffect : Component
{
    public AudioSourceSettings? audioSourceSettings;
    public Sound?[] sounds = [];
    public bool playOnAwake = true;
    public float volume = 1;

    AudioSource? m_audio;
    bool m_played;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.FindOrCreateSource(audioSourceSettings, Object);
        m_audio.volume *= volume;
    }

    protected override void OnEnabled()
    {
        m_played = false;
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDisabled() => SoundManager.StopSFX -= StopSound;

    protected override void OnFrame()
    {
        if (playOnAwake && !m_played) PlayRandomSound();
    }

    public void PlayRandomSound()
    {
        // Set before the checks, so an empty list is not tried again each frame, and an earlier
        // request replaces the automatic one.
        m_played = true;
        if (sounds.Length == 0 || m_audio.OrNull() is not { } audio) return;
        audio.loop = false;
        SoundUtils.PlayOnce(audio, SoundUtils.Pick(sounds));
    }

    void StopSound() => m_audio.OrNull()?.Stop();
}
