namespace Vornhale.Engine;

/// <summary>One sound while it is heard. The mixer's lock guards it, but for single values that both threads may read at any time.</summary>
sealed class Voice
{
    public AudioSource? source;
    public SoundClip? clip;
    public float volume;
    public double position;
    public bool isOnce;
    public volatile bool isPaused;
    public MixerGroup? group;

    // Where the volume of each side is and where it is going: a jump would click.
    public float left, right, targetLeft, targetRight, pitch;
    volatile bool m_isEnding, m_isOver;

    /// <summary>Ended, or about to within a few thousandths of a second.</summary>
    public bool IsOver => m_isEnding || m_isOver;

    /// <summary>Nothing of it is left to be heard.</summary>
    public bool IsGone => m_isOver;

    public void End() => m_isEnding = true;

    public void Begin(AudioSource source, SoundClip clip, float volume, int position, bool isOnce)
    {
        (this.source, this.clip, this.volume, this.position, this.isOnce) = (source, clip, volume, position, isOnce);
        isPaused = m_isEnding = m_isOver = false;
        left = right = targetLeft = targetRight = 0;
        pitch = 1;
    }

    /// <summary>Adds the next samples; with no room for them it only moves on.</summary>
    public void Mix(Span<float> stereo, int count)
    {
        if (m_isOver || (isPaused && !m_isEnding)) return;
        if (clip?.Samples is not { } samples)
        {
            m_isOver = m_isEnding;
            return;
        }
        var length = samples.Length / 2;
        var loops = !isOnce && source!.loop;
        var (toLeft, toRight) = m_isEnding ? (0f, 0f) : (targetLeft, targetRight);
        if (stereo.IsEmpty || (left == 0 && right == 0 && toLeft == 0 && toRight == 0))
        {
            position += count * (double)pitch;
            if (loops && length > 0) position %= length;
        }
        else
        {
            var (stepLeft, stepRight) = ((toLeft - left) / count, (toRight - right) / count);
            var (volumeLeft, volumeRight) = (left, right);
            for (var i = 0; i < count; i++, position += pitch)
            {
                if (position >= length)
                {
                    if (!loops || length == 0) break;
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
        (left, right) = (toLeft, toRight);
        m_isOver = m_isEnding || position >= length;
    }
}
