/*
 * Plays clips through a source of its own, in one of three ways. If the source is looping, a new
 * clip is layered over the loop. If there is a frameUniqueGroup, the clip must first reserve that
 * name with SoundManager, and a routine tries again in later frames. Otherwise the clip replaces
 * what the source is playing.
 */
using System.Collections;

namespace Vornhale.Game;

/// <summary>A sound that an object makes.</summary>
public sealed class SoundEffect : Component
{
    const int MaxFrameUniqueTries = 200;

    public AudioSourceSettings? audioSourceSettings;
    public Sound? sound;
    public bool playOnAwake = true;
    public bool loop;
    public bool startAtRandomPos;
    public float volume = 1;

    /// <summary>At most one sound of this group starts in a frame.</summary>
    public string frameUniqueGroup = "";

    AudioSource? m_audio;
    Routine? m_frameUniquePlay;
    /// <summary>
    /// Kept in a field so that enabling does not allocate a new delegate each time.
    /// </summary>
    Action? m_playSound;

    public AudioSource? AudioSource => m_audio;

    protected override void OnCreated()
    {
        m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);
        m_audio.loop = loop;
        m_audio.volume *= volume;
        m_playSound = PlaySound;

        // Subscribed for good: effects come and go all the time, and each subscription allocates.
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDestroyed() => SoundManager.StopSFX -= StopSound;

    protected override void OnEnabled()
    {
        if (playOnAwake) CallLater(m_playSound!, 0);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        StopRoutine(m_frameUniquePlay);
        m_frameUniquePlay = null;
    }

    public void PlaySound()
    {
        if (sound is not null) PlaySound(sound);
    }

    public void PlaySound(Sound? soundInstance)
    {
        // AnyClip can choose at random, so it is read once and later tries keep the same
        // recording.
        if (SoundManager.Instance is null || m_audio.OrNull() is not { } audio || soundInstance?.AnyClip is not { } clip) return;
        if (audio.loop && audio.IsPlaying)
        {
            audio.PlayOnce(clip);
            return;
        }
        if (frameUniqueGroup.Length > 0)
        {
            if (!PlayIfGroupIsFree(audio, clip)) m_frameUniquePlay = StartRoutine(PlayWhenGroupIsFree(audio, clip));
            return;
        }
        audio.clip = clip;
        audio.Play();
        if (startAtRandomPos) audio.SamplePosition = SoundUtils.RandomPosition(clip);
    }

    IEnumerator PlayWhenGroupIsFree(AudioSource audio, SoundClip clip)
    {
        // The try in PlaySound counts as the first, so up to 199 follow, and then the sound is
        // dropped.
        for (var i = 1; i < MaxFrameUniqueTries; i++)
        {
            yield return null;
            if (PlayIfGroupIsFree(audio, clip)) yield break;
        }
    }

    bool PlayIfGroupIsFree(AudioSource audio, SoundClip clip)
    {
        // A successful reservation holds until SoundManager clears the names after the frame, so
        // it is made only when a clip is ready to play.
        if (SoundManager.Instance is not { } manager || !manager.ReserveFrameUniqueGroup(frameUniqueGroup)) return false;
        if (audio.loop || audio.IsPlaying)
        {
            audio.loop = false;
            audio.Stop();
        }
        audio.clip = clip;
        audio.Play();
        return true;
    }

    public void PlayRandomSound(Sound?[] sounds) => PlaySound(SoundUtils.Pick(sounds));

    public void StopSound() => m_audio.OrNull()?.Stop();
}
