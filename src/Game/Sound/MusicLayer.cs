namespace Vornhale.Game;

/// <summary>One layer of the music. It is loaded in silence, faded in from any position, held, and faded out, all in real time.</summary>
public sealed class MusicLayer : Component
{
    public enum State
    {
        None = 0,
        WaitingToPlay = 1,
        FadingIn = 2,
        Playing = 3,
        FadingOutToStop = 4,
        FadingOutToPause = 5,
        FadingOutToDuck = 6,
        Muted = 7,
    }

    float m_volume, m_startVolume, m_fadeDuration;
    double m_fadeStartTime;
    State m_state;
    int m_numberOfPlays, m_lastSamples;
    AudioSource? m_source;

    AudioSource Source => m_source ??= Object.Get<AudioSource>() ?? Object.Add<AudioSource>();

    /// <summary>The volume that the layer fades in to and then holds. Stopping and pausing do not change it.</summary>
    public float Volume => m_volume;

    /// <summary>How many times the clip has begun: 1 after the start, and one more for each loop. A start in its second half does not count.</summary>
    public int NumberOfPlays => m_numberOfPlays;

    public int SamplePosition => Source.SamplePosition;

    /// <summary>
    /// Whether the clip waits in silence, loaded and rendered, and can be heard at once. Music that is still being rendered must not hold up the frame.
    /// </summary>
    public bool IsWaitingToPlay() => m_state == State.WaitingToPlay && Source.IsPlaying && GetClip() is { IsReady: true };

    public bool IsFadingIn() => m_state == State.FadingIn;

    public bool IsFadingInOrPlaying() => m_state is State.FadingIn or State.Playing;

    /// <summary>Whether the layer has stopped or been muted. Fading out counts as stopped, too.</summary>
    public bool IsStopped() => m_state is not (State.WaitingToPlay or State.FadingIn or State.Playing);

    public SoundClip? GetClip() => Source.clip;

    /// <summary>Starts the clip in silence, so that it sounds at once when it is wanted.</summary>
    public void Preload(SoundClip? clip, bool loop, float targetVolume)
    {
        m_volume = targetVolume;
        m_startVolume = 0;
        m_numberOfPlays = m_lastSamples = 0;
        Source.volume = 0;
        Source.clip = clip;
        Source.loop = loop;
        Source.Play();
        m_state = State.WaitingToPlay;
    }

    public void Play(float fadeDuration, int timeInSamples)
    {
        var length = Math.Max(1, GetClip()?.SampleCount ?? 0);
        m_numberOfPlays = timeInSamples < length / 2 ? 1 : 0;
        Source.SamplePosition = m_lastSamples = timeInSamples % length;
        Play(fadeDuration);
    }

    public void Play(float fadeDuration) => BeginFade(State.FadingIn, fadeDuration);

    void BeginFade(State state, float duration)
    {
        m_state = state;
        m_fadeDuration = duration;
        m_fadeStartTime = Time.RealNowExact;
    }

    void BeginFadeOut(State state, float duration)
    {
        m_startVolume = Source.volume;
        BeginFade(state, duration);
    }

    public void SetVolume(float volume)
    {
        m_volume = volume;
        if (IsFadingInOrPlaying()) Source.volume = volume;
    }

    public void Stop(float fadeDuration) => BeginFadeOut(State.FadingOutToStop, fadeDuration);

    /// <summary>Fades to silence and waits there to be played again.</summary>
    public void Pause(float fadeDuration)
    {
        if (IsFadingInOrPlaying()) BeginFadeOut(State.FadingOutToPause, fadeDuration);
    }

    public void Duck(float fadeDuration, float duckVolume)
    {
        if (!IsFadingInOrPlaying()) return;
        m_volume = duckVolume;
        BeginFadeOut(State.FadingOutToDuck, fadeDuration);
    }

    public void Mute()
    {
        m_state = State.Muted;
        Source.volume = 0;
    }

    protected override void OnFrame()
    {
        switch (m_state)
        {
            case State.FadingIn:
                if (UpdateFade(m_volume)) m_state = State.Playing;
                CheckLoop();
                break;
            case State.Playing:
                if (!Source.IsPlaying && !Source.loop) m_state = State.None;
                else CheckLoop();
                break;
            case State.FadingOutToStop:
                if (!UpdateFade(0)) break;
                Source.Stop();
                Source.clip = null;
                m_state = State.None;
                break;
            case State.FadingOutToPause:
                if (UpdateFade(0)) m_state = State.WaitingToPlay;
                break;
            case State.FadingOutToDuck:
                if (UpdateFade(m_volume)) m_state = State.WaitingToPlay;
                break;
        }
    }

    /// <summary>Moves the volume towards the target, fast at first and then more slowly. Returns true once the target has been reached.</summary>
    bool UpdateFade(float targetVolume)
    {
        var elapsed = Time.RealNowExact - m_fadeStartTime;
        if (elapsed >= m_fadeDuration)
        {
            Source.volume = targetVolume;
            return true;
        }
        Source.volume = MathUtils.Lerp(m_startVolume, targetVolume, MathF.Log10(1 + 9 * MathUtils.Clamp01((float)elapsed / m_fadeDuration)));
        return false;
    }

    void CheckLoop()
    {
        var position = Source.SamplePosition;
        if (GetClip() is { } clip && position < m_lastSamples - clip.SampleCount / 2) m_numberOfPlays++;
        m_lastSamples = position;
    }
}
