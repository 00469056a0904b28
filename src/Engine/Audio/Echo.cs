namespace Vornhale.Engine;

/// <summary>
/// The sound of a room: eight delays that feed each other, each pass a little softer and duller. Their lengths have no common divisor, or the room would ring
/// like a pipe.
/// </summary>
sealed class Echo
{
    const int Lines = 8, Longest = 4096;

    static readonly int[] s_lengths = [1153, 1327, 1559, 1787, 2011, 2251, 2477, 2689];

    // Added to the sound, and too small to hear. Without it, a sound would fade to numbers so small that the processor has a hundred times the work.
    const float Floor = 1e-15f;

    readonly float[] m_delays = new float[Lines * Longest];
    readonly float[] m_feedback = new float[Lines], m_dull = new float[Lines];
    readonly float m_brightness;
    int m_now;

    /// <param name="seconds">Seconds until the echo has died away.</param>
    /// <param name="brightness">How much of the high tones each pass keeps, from 0 (nothing) to 1 (everything).</param>
    public Echo(float seconds, float brightness)
    {
        m_brightness = brightness;
        for (var i = 0; i < Lines; i++) m_feedback[i] = MathF.Pow(10, -3 * s_lengths[i] / (seconds * Mixer.SampleRate));
    }

    public void Clear()
    {
        Array.Clear(m_delays);
        Array.Clear(m_dull);
    }

    /// <summary>Adds the echo of a sound to the output. Both are interleaved stereo, and may be the same buffer.</summary>
    public void Add(ReadOnlySpan<float> sound, Span<float> stereo, float fromVolume, float toVolume)
    {
        var (volume, step) = (fromVolume, (toVolume - fromVolume) * 2 / Math.Max(1, stereo.Length));
        Span<float> out8 = stackalloc float[Lines];
        for (var i = 0; i < stereo.Length; i += 2, m_now = (m_now + 1) & (Longest - 1), volume += step)
        {
            for (var line = 0; line < Lines; line++)
            {
                var heard = m_delays[line * Longest + ((m_now - s_lengths[line]) & (Longest - 1))];
                out8[line] = (m_dull[line] += (heard - m_dull[line]) * m_brightness) * m_feedback[line];
            }
            var (left, right) = (sound[i] + Floor, sound[i + 1] + Floor);
            stereo[i] += (out8[0] - out8[2] + out8[4] - out8[6]) * volume;
            stereo[i + 1] += (out8[1] - out8[3] + out8[5] - out8[7]) * volume;

            // Each delay is fed with a mixture of all of them. The mixing makes nothing louder or softer.
            for (var half = 1; half < Lines; half *= 2)
                for (var a = 0; a < Lines; a++)
                    if ((a & half) == 0) (out8[a], out8[a + half]) = (out8[a] + out8[a + half], out8[a] - out8[a + half]);
            for (var line = 0; line < Lines; line++)
                m_delays[line * Longest + m_now] = out8[line] * 0.35355339f + ((line & 1) == 0 ? left : right) * 0.5f;
        }
    }
}
