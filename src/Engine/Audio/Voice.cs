namespace Vornhale.Engine;

/// <summary>
/// One sound while it is playing. The mixer's lock guards it, except for a few single values that the game also reads and sets without the lock.
/// </summary>
sealed class Voice
{
    // Buffer in which music is put together, before its volume is applied.
    static float[] s_music = [];

    public AudioSource? source;
    public SoundClip? clip;
    public float volume;
    public double position;
    public bool isOnce;
    public volatile bool isPaused;
    public MixerGroup? group;

    // The current volume of each side, and the volume that it is moving to, as a sudden change would click.
    public float left, right, targetLeft, targetRight, pitch;
    volatile bool m_isEnding, m_isOver;
    bool m_hasSounded, m_hasBegunAnew;

    /// <summary>Whether the sound has ended, or has been told to end and is fading out, which takes about a hundredth of a second.</summary>
    public bool IsOver => m_isEnding || m_isOver;

    /// <summary>Whether the sound has ended and can no longer be heard at all.</summary>
    public bool IsGone => m_isOver;

    public void End() => m_isEnding = true;

    public void Begin(AudioSource source, SoundClip clip, float volume, int position, bool isOnce)
    {
        (this.source, this.clip, this.volume, this.position, this.isOnce) = (source, clip, volume, position, isOnce);
        isPaused = m_isEnding = m_isOver = m_hasSounded = m_hasBegunAnew = false;
        left = right = targetLeft = targetRight = 0;
        pitch = 1;
    }

    /// <summary>Adds the next samples to a buffer. If the buffer is empty, the sound only moves on, unheard.</summary>
    public void Mix(Span<float> stereo, int count)
    {
        var fadesOut = m_isEnding || isPaused;
        if (m_isOver || (isPaused && !m_isEnding && left == 0 && right == 0)) return;
        if (clip?.Samples is not { } samples)
        {
            m_isOver = m_isEnding;
            return;
        }
        var loops = !isOnce && source!.loop;
        if (!m_hasSounded)
        {
            // A clip should begin in silence, so it can start at its full volume. A sound that loops, or starts somewhere in the middle, is faded in.
            if (position == 0 && !loops) (left, right) = (targetLeft, targetRight);
            m_hasSounded = true;
        }
        var length = clip.Score?.Length ?? samples.Length / 2;
        if (length == 0) m_isOver = true;
        if (m_isOver) return;
        var (toLeft, toRight) = fadesOut ? (0f, 0f) : (targetLeft, targetRight);
        var before = position;
        if (stereo.IsEmpty || (left == 0 && right == 0 && toLeft == 0 && toRight == 0)) position += count * (double)pitch;
        else if (clip.Score is { } score) MixScore(score, stereo, toLeft, toRight);
        else MixSamples(samples, stereo, loops, toLeft, toRight);
        if (loops && position >= length) (position, m_hasBegunAnew) = (position % length, true);
        (left, right) = (toLeft, toRight);

        // A paused sound will go on from where it was paused, not from where it faded out.
        if (isPaused) position = before;
        m_isOver = m_isEnding || position >= length;
    }

    void MixSamples(short[] samples, Span<float> stereo, bool loops, float toLeft, float toRight)
    {
        var (length, count) = (samples.Length / 2, stereo.Length / 2);
        const float Unit = 1f / short.MaxValue;
        var (stepLeft, stepRight) = ((toLeft - left) * Unit / count, (toRight - right) * Unit / count);
        var (volumeLeft, volumeRight) = (left * Unit, right * Unit);
        for (var i = 0; i < count; i++, position += pitch)
        {
            if (position >= length)
            {
                if (!loops) break;
                position %= length;
            }
            var at = (int)position;
            var next = at + 1 < length ? at + 1 : loops ? 0 : at;
            var share = (float)(position - at);
            volumeLeft += stepLeft;
            volumeRight += stepRight;
            stereo[i * 2] += (samples[at * 2] + (samples[next * 2] - samples[at * 2]) * share) * volumeLeft;
            stereo[i * 2 + 1] += (samples[at * 2 + 1] + (samples[next * 2 + 1] - samples[at * 2 + 1]) * share) * volumeRight;
        }
    }

    void MixScore(Score score, Span<float> stereo, float toLeft, float toRight)
    {
        if (s_music.Length < stereo.Length) s_music = new float[stereo.Length];
        var music = s_music.AsSpan(0, stereo.Length);
        score.Play(music, (int)position % score.Length, m_hasBegunAnew);
        var count = stereo.Length / 2;
        var (stepLeft, stepRight) = ((toLeft - left) / count, (toRight - right) / count);
        for (var i = 0; i < count; i++)
        {
            stereo[i * 2] += music[i * 2] * (left + stepLeft * i);
            stereo[i * 2 + 1] += music[i * 2 + 1] * (right + stepRight * i);
        }
        position += count;
    }
}
