namespace Vornhale.Content;

enum Wave { Sine, Triangle, Square, Saw, Bell, Pluck }

/// <summary>
/// A sound while it is being cooked. Recipes add tones and noises, each with the time at which it begins, and read like a list of what is heard. Volumes
/// balance the parts against each other; <see cref="Cook"/> sets the loudness of the whole.
/// </summary>
sealed class Track
{
    const int Rate = Mixer.SampleRate;

    /// <summary>Three parts: the left channel, the right channel, and room for working out how loud they are.</summary>
    readonly float[] m_samples;
    readonly int m_length, m_seam;
    uint m_chance;

    // Multiplies every pitch of the recording.
    float m_pitch = 1;

    /// <param name="seconds">Length of the sound.</param>
    /// <param name="seam">
    /// For loops: this many extra seconds are recorded, and blended into the beginning, so that nobody hears where the loop starts again.
    /// </param>
    public Track(float seconds, float seam = 0, uint seed = 1)
    {
        m_length = (int)(seconds * Rate);
        m_seam = (int)(seam * Rate);
        m_samples = Scratch<float>.Borrow(3 * Room);
        m_chance = seed * 747796405 + 1;
    }

    /// <param name="loudness">Loudness as the ear hears it, in decibels: around -16 for a crash, -24 for wind, and -31 for a footstep.</param>
    /// <param name="seam">For loops: seconds in which the end is blended into the beginning.</param>
    public static Sound Cook(string name, float seconds, float loudness, Action<Track> recipe, float seam = 0) =>
        new(name, Record(name, seconds, loudness, recipe, seam));

    /// <summary>Makes three recordings, for variety: the second is a little lower than the first, the third a little higher.</summary>
    public static Sound CookThree(string name, float seconds, float loudness, Action<Track> recipe) => new(name, Record(name, seconds, loudness, recipe))
    {
        others = [Record(name, seconds, loudness, recipe, pitch: 0.91f), Record(name, seconds, loudness, recipe, pitch: 1.08f)],
    };

    static SoundClip Record(string name, float seconds, float loudness, Action<Track> recipe, float seam = 0, float pitch = 1) => new(name, () =>
    {
        var track = new Track(seconds, seam, (uint)(name.Length * pitch * 100)) { m_pitch = pitch };
        recipe(track);
        return track.Finish(loudness);
    });

    /// <summary>The left channel of what has been cooked so far.</summary>
    public Span<float> Left => m_samples.AsSpan(0, Room);

    Span<float> Right => m_samples.AsSpan(Room, Room);

    int Room => m_length + m_seam;

    float Chance()
    {
        m_chance = m_chance * 1664525 + 1013904223;
        return (m_chance >> 8) / 8388608f - 1;
    }

    void Add(int at, float left, float right)
    {
        if (at >= Room) return;
        m_samples[at] += left;
        m_samples[Room + at] += right;
    }

    /// <summary>
    /// Volume of a tone or noise at time t: up during the attack, then down along a curve. A fall of 0 holds the sound, but the last hundredth of a second
    /// always fades to silence.
    /// </summary>
    static float Envelope(float t, float length, float attack, float fall)
    {
        var level = t < attack ? t / attack : MathF.Exp(-(t - attack) / length * fall);
        return level * Math.Clamp((length - t) * 100, 0, 1);
    }

    static float Shape(Wave wave, float phase, float t)
    {
        var turn = phase * MathF.Tau;
        return wave switch
        {
            Wave.Triangle => 1 - 4 * MathF.Abs(phase - MathF.Floor(phase) - 0.5f),
            // Rounded: sharp corners would whistle.
            Wave.Square => MathF.Tanh(3 * MathF.Sin(turn)),
            Wave.Saw => MathF.Sin(turn) * 0.6f + MathF.Sin(2 * turn) * 0.3f + MathF.Sin(3 * turn) * 0.2f + MathF.Sin(4 * turn) * 0.14f + MathF.Sin(5 * turn)
                * 0.1f,
            Wave.Bell => MathF.Sin(turn + 2.2f * MathF.Exp(-t * 9) * MathF.Sin(turn * 3.51f)) * 0.8f + MathF.Sin(turn * 2.76f) * 0.2f * MathF.Exp(-t * 6),
            Wave.Pluck => MathF.Sin(turn) * 0.7f + MathF.Sin(2 * turn) * 0.35f * MathF.Exp(-t * 5) + MathF.Sin(3 * turn) * 0.25f * MathF.Exp(-t * 9)
                + MathF.Sin(5 * turn) * 0.12f * MathF.Exp(-t * 16),
            _ => MathF.Sin(turn),
        };
    }

    /// <summary>A tone that glides from one pitch to another.</summary>
    /// <param name="fall">How steeply the tone dies away; 0 holds it.</param>
    /// <param name="pan">-1 is left.</param>
    public Track Tone(float at, float length, float from, float to, float volume, Wave wave = Wave.Sine, float attack = 0.004f, float fall = 5, float pan = 0,
        float tremble = 0)
    {
        var (start, count) = ((int)(at * Rate), (int)(length * Rate));
        (from, to) = (from * m_pitch, to * m_pitch);
        var phase = 0.0;
        for (var i = 0; i < count; i++)
        {
            var t = i / (float)Rate;
            var pitch = from * MathF.Pow(to / from, t / length);
            if (tremble > 0) pitch *= 1 + tremble * MathF.Sin(t * 34);
            phase += pitch / Rate;
            var value = Shape(wave, (float)(phase % 1000), t) * volume * Envelope(t, length, attack, fall);
            Add(start + i, value * Math.Min(1, 1 - pan), value * Math.Min(1, 1 + pan));
        }
        return this;
    }

    public Track Note(float at, float length, float pitch, float volume, Wave wave, float attack = 0.004f, float fall = 5, float pan = 0) =>
        Tone(at, length, pitch, pitch, volume, wave, attack, fall, pan);

    /// <summary>Noise around a pitch that glides: snow, wind, wood, water, depending on pitch and width.</summary>
    /// <param name="narrow">0 is broad; near 1, the noise sings.</param>
    /// <param name="waves">Share of its volume by which the noise swells and ebbs.</param>
    public Track Noise(float at, float length, float from, float to, float volume, float narrow = 0.2f, float attack = 0.004f, float fall = 5, float waves = 0)
    {
        var (start, count) = ((int)(at * Rate), (int)(length * Rate));
        (from, to) = (from * m_pitch, to * m_pitch);
        var damping = 2 * (1 - Math.Clamp(narrow, 0, 0.98f));

        // Narrow bands let less noise through, so they are amplified to make up for it.
        var gain = volume * (0.5f + 0.9f / MathF.Sqrt(damping)) * MathF.Sqrt(4000 / MathF.Max(60, MathF.Sqrt(from * to)));
        float lowLeft = 0, bandLeft = 0, softLeft = 0, lowRight = 0, bandRight = 0, softRight = 0;
        for (var i = 0; i < count; i++)
        {
            var t = i / (float)Rate;
            var tune = 2 * MathF.Sin(MathF.PI * Math.Min(0.16f, from * MathF.Pow(to / from, t / length) / Rate));
            Filter(Chance(), ref lowLeft, ref bandLeft, ref softLeft);
            Filter(Chance(), ref lowRight, ref bandRight, ref softRight);
            var level = gain * Envelope(t, length, attack, fall);
            if (waves > 0) level *= 1 - waves * (0.5f + 0.3f * MathF.Sin(t * 4.1f) + 0.2f * MathF.Sin(t * 9.7f + 1));
            Add(start + i, softLeft * level, softRight * level);

            void Filter(float noise, ref float low, ref float band, ref float soft)
            {
                low += tune * band;
                band += tune * (noise - low - damping * band);

                // Removes the hiss that is left above the band, or it would drown every rumble.
                soft += Math.Min(1, tune * 2) * (band - soft);
            }
        }
        return this;
    }

    short[] Finish(float loudness)
    {
        Span<float> left = Left, right = Right;
        for (var i = 0; i < m_seam; i++)
        {
            // An equal-power fade, as the two ends have nothing in common.
            var (fadeOut, fadeIn) = (MathF.Cos(i * MathF.PI / 2 / m_seam), MathF.Sin(i * MathF.PI / 2 / m_seam));
            left[i] = left[i] * fadeIn + left[m_length + i] * fadeOut;
            right[i] = right[i] * fadeIn + right[m_length + i] * fadeOut;
        }
        var volume = MathF.Pow(10, (loudness - Loudness()) / 20);
        var samples = new short[m_length * 2];
        for (var i = 0; i < m_length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (SoundClip.ToSample(Round(left[i] * volume)), SoundClip.ToSample(Round(right[i] * volume)));
        Scratch<float>.Return(m_samples);
        return samples;
    }

    /// <summary>Rounds off the loudest peaks, which makes a blow sound harder still.</summary>
    static float Round(float value) => MathF.Abs(value) < 0.6f ? value : MathF.CopySign(0.6f + 0.35f * MathF.Tanh((MathF.Abs(value) - 0.6f) / 0.35f), value);

    /// <summary>
    /// Loudness of the loudest fifth of a second, in decibels. Allows for the ear, which hardly hears the lowest tones and hears the high ones best.
    /// </summary>
    float Loudness()
    {
        const int Window = Rate / 5;
        var energy = m_samples.AsSpan(2 * Room, m_length);
        for (var k = 0; k < 2; k++)
        {
            var side = k == 0 ? Left : Right;
            float low = 0, lower = 0, dull = 0;
            for (var i = 0; i < m_length; i++)
            {
                low += (side[i] - low) * 0.012f;
                lower += (side[i] - low - lower) * 0.006f;
                var heard = side[i] - low - lower;
                dull += (heard - dull) * 0.2f;
                heard += 0.6f * (heard - dull);
                energy[i] += heard * heard;
            }
        }
        double now = 0, most = 1e-12;
        for (var i = 0; i < m_length; i++)
        {
            now += energy[i] - (i >= Window ? energy[i - Window] : 0);
            most = Math.Max(most, now);
        }
        return (float)(10 * Math.Log10(most / Window));
    }
}
