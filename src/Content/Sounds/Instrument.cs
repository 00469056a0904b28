using System.Collections.Concurrent;

namespace Vornhale.Content;

/// <summary>
/// Plays single notes for the music. A voice is a handful of pure tones, each with its own pitch, volume and way of dying away. Together with how quickly a
/// note sets in and fades out, that is what tells a harp from a flute.
/// </summary>
sealed class Instrument
{
    /// <param name="Ratio">Pitch as a multiple of the root's. Two overtones that are nearly equal drift against each other and sound warm.</param>
    /// <param name="Fall">How fast the overtone dies away; 0 holds it.</param>
    public readonly record struct Overtone(float Ratio, float Volume, float Fall);

    // ---- those that ring ----

    public static readonly Instrument Harp = new(1.7f, 0.003f, 0.25f, new(1, 1, 2), new(2, 0.6f, 3), new(3, 0.84f, 4.5f), new(4, 0.48f, 6), new(5, 0.4f, 8),
        new(6, 0.2f, 11), new(8, 0.16f, 15))
    { Volume = 1.35f };

    public static readonly Instrument Celesta = new(1.6f, 0.002f, 0.4f, new(1, 1, 2.6f), new(2, 0.08f, 4), new(4, 0.68f, 6),
        new(9, 0.16f, 18))
    { Volume = 0.9f };

    public static readonly Instrument Bass = new(1.1f, 0.006f, 0.06f, new(1, 1, 1.6f), new(2, 0.62f, 3), new(3, 0.32f, 5), new(4, 0.14f, 8), new(5, 0.06f, 12));

    // ---- those that hold ----

    public static readonly Instrument Flute = new(2.2f, 0.035f, 0.12f, new(1, 1, 0.3f), new(1.004f, 0.45f, 0.3f), new(2, 0.34f, 0.8f), new(2.007f, 0.16f, 0.8f),
        new(3, 0.14f, 1.6f), new(4, 0.06f, 3))
    { Volume = 0.62f };

    public static readonly Instrument Reed = new(2, 0.012f, 0.08f, new(1, 1, 0.8f), new(1.005f, 0.6f, 0.8f), new(2, 0.55f, 1.6f), new(3, 0.42f, 2.4f),
        new(3.012f, 0.2f, 2.4f), new(4, 0.2f, 4), new(5, 0.15f, 5), new(6, 0.07f, 7));

    public static readonly Instrument Strings = new(3.2f, 0.4f, 0.6f, new(1, 1, 0.1f), new(1.0045f, 0.9f, 0.1f), new(2, 0.42f, 0.1f), new(2.011f, 0.38f, 0.1f),
        new(3, 0.2f, 0.2f), new(3.017f, 0.16f, 0.2f), new(4, 0.09f, 0.3f), new(5.02f, 0.05f, 0.3f));

    // ---- percussion ----

    public static readonly Instrument Kick = new(0.3f, t => t.Tone(0, 0.28f, 108, 46, 0.85f, fall: 4).Tone(0, 0.05f, 330, 110, 0.35f, fall: 4)
        .Noise(0, 0.02f, 2400, 900, 0.15f, 0.2f, 0.001f, 6));

    public static readonly Instrument Snare = new(0.22f, t => t.Noise(0, 0.2f, 2300, 1900, 0.5f, 0.15f, 0.001f, 7)
        .Tone(0, 0.12f, 235, 175, 0.45f, Wave.Triangle, 0.001f, 7));

    public static readonly Instrument Hat = new(0.07f, t => t.Noise(0, 0.065f, 7600, 7000, 0.5f, 0.5f, 0.001f, 7));

    /// <summary>The bells that a reindeer wears.</summary>
    public static readonly Instrument Sleigh = new(0.2f, t =>
    {
        for (var i = 0; i < 5; i++) t.Note(i * 0.004f, 0.18f, 4100 + i * 731, 0.16f, Wave.Sine, 0.001f, 8);
    });

    public static readonly Instrument Tom = new(0.3f, t => t.Tone(0, 0.28f, 190, 92, 0.8f, fall: 5).Noise(0, 0.03f, 1500, 900, 0.15f, 0.2f, 0.001f, 6));

    public static readonly Instrument Cymbal = new(1.9f, t => t.Noise(0, 1.85f, 6800, 5200, 0.4f, 0.25f, 0.002f, 5));

    readonly float m_seconds, m_attack;
    readonly Overtone[] m_overtones = [];
    readonly Action<Track>? m_beat;
    readonly ConcurrentDictionary<int, short[]> m_notes = [];

    /// <param name="seconds">Length of its longest note.</param>
    /// <param name="attack">Seconds until a note is at full volume.</param>
    /// <param name="release">Seconds in which a note fades out once it is let go.</param>
    public Instrument(float seconds, float attack, float release, params Overtone[] overtones) => (m_seconds, m_attack, Release, m_overtones) =
        (seconds, attack, release, overtones);

    /// <summary>A drum or the like, which has no pitch to choose.</summary>
    public Instrument(float seconds, Action<Track> beat) => (m_seconds, m_beat, Release) = (seconds, beat, 0.01f);

    /// <summary>Seconds in which a note fades out once it is let go.</summary>
    public float Release { get; }

    /// <summary>Multiplies the volume, as held notes seem louder than plucked ones. Chords, bass and drums ignore it.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>Returns the samples of one note. They are made once, and kept.</summary>
    /// <param name="step">Step of the scale.</param>
    public short[] Play(int step) => m_notes.GetOrAdd(step, Make);

    short[] Make(int step)
    {
        ReadOnlySpan<float> sum = m_beat is null ? Ring(Scale.Pitch(step)) : Beat(m_beat);
        var samples = new short[sum.Length];
        for (var i = 0; i < sum.Length; i++) samples[i] = SoundClip.ToSample(sum[i]);
        return samples;
    }

    ReadOnlySpan<float> Beat(Action<Track> beat)
    {
        var track = new Track(m_seconds);
        beat(track);
        return track.Left;
    }

    float[] Ring(float pitch)
    {
        var sum = new float[(int)(m_seconds * Mixer.SampleRate)];
        var total = 0f;
        foreach (var tone in m_overtones) total += tone.Volume;
        foreach (var tone in m_overtones)
        {
            var turn = tone.Ratio * pitch / Mixer.SampleRate * Math.Tau;
            if (turn > 2) continue;

            // Turns a vector and shortens it a little for each sample, which is much quicker than working out a sine each time.
            var (sin, cos) = Math.SinCos(turn);
            var shrink = Math.Exp(-tone.Fall / Mixer.SampleRate);
            (sin, cos) = (sin * shrink, cos * shrink);
            var (x, y) = ((double)(tone.Volume / total), 0.0);
            for (var i = 0; i < sum.Length; i++)
            {
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
                sum[i] += (float)y;
            }
        }
        var attack = m_attack * Mixer.SampleRate;
        for (var i = 0; i < attack; i++) sum[i] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / attack);
        return sum;
    }
}
