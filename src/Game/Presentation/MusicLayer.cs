/*
 * Represents one voice of the music with its volume, play count and state. The yes-or-no queries
 * read m_state, where a fade out has its own value according to what follows it: stop, pause or
 * duck.
 */
namespace Vornhale.Game;

/// <summary>One voice of the music, faded in and out.</summary>
public sealed class MusicLayer : Component
{
    public enum State
    {
        None = 0, WaitingToPlay = 1, FadingIn = 2, Playing = 3, FadingOutToStop = 4, FadingOutToPause = 5, FadingOutToDuck = 6, Muted = 7,
    }

    float m_volume;
    int m_numberOfPlays;
    State m_state;

    public float Volume => m_volume;

    public int NumberOfPlays => m_numberOfPlays;

    public bool IsWaitingToPlay() => m_state == State.WaitingToPlay;

    public bool IsFadingIn() => m_state == State.FadingIn;

    public bool IsFadingInOrPlaying() => m_state is State.FadingIn or State.Playing;

    /// <summary>
    /// Counts the fades out, None and Muted as stopped, so this can be true while a fade still
    /// runs. In WaitingToPlay, both this and IsFadingInOrPlaying are false.
    /// </summary>
    public bool IsStopped() => m_state is not (State.WaitingToPlay or State.FadingIn or State.Playing);

    public SoundClip? GetClip() => null;

    public void Preload(SoundClip? clip, bool loop, float targetVolume) { }

    public void Play(float fadeDuration, int timeInSamples) { }

    public void Play(float fadeDuration) { }

    public void SetVolume(float volume) { }

    public void Stop(float fadeDuration) { }

    public void Pause(float fadeDuration) { }

    public void Duck(float fadeDuration, float duckVolume) { }

    public void Mute() { }
}
