namespace Vornhale.Engine;

/// <summary>A sound. Rendered from its recipe in the background when first needed, and kept.</summary>
public sealed class SoundClip : Asset
{
    readonly Func<short[]>? m_render;
    readonly Func<Score>? m_compose;
    readonly Lock m_gate = new();
    Task<short[]>? m_samples;
    volatile Score? m_score;

    /// <param name="name">
    /// Names the sound in the log. Clips with the same name count as the same sound, which gets softer when it starts several times in a row.
    /// </param>
    /// <param name="render">Writes the samples: interleaved stereo at 48,000 a second.</param>
    public SoundClip(string name, Func<short[]> render) : base(name) => m_render = render;

    SoundClip(string name, Func<Score> compose) : base(name) => m_compose = compose;

    /// <summary>Music that is mixed while it plays. The pitch of its source does not change how it sounds.</summary>
    public static SoundClip Compose(string name, Func<Score> compose) => new(name, compose);

    /// <summary>Whether the clip has been rendered. If so, it can play and tell its length without waiting.</summary>
    public bool IsReady => Samples is not null;

    /// <summary>Length in samples per channel; renders the clip if need be.</summary>
    public int SampleCount
    {
        get
        {
            var samples = Cook().Result;
            return m_score?.Length ?? samples.Length / 2;
        }
    }

    /// <summary>Turns a value from -1 to 1 into a sample of 16 bits, which is precise enough for any speakers.</summary>
    public static short ToSample(float value) => (short)(Math.Clamp(value, -1, 1) * short.MaxValue);

    public float Length => SampleCount / (float)Mixer.SampleRate;

    /// <summary>Null until the clip is rendered; empty if it is a score.</summary>
    internal short[]? Samples => m_samples is { IsCompleted: true } samples ? samples.Result : null;

    public override long ByteCount => (Samples?.Length ?? 0) * (long)sizeof(short);

    /// <summary>The notes of music, once it is ready. Null for all other sounds.</summary>
    public Score? Score => m_score;

    /// <summary>The same sound, played at a pitch that glides, and cut off softly after this many seconds.</summary>
    public SoundClip Bend(string name, float fromPitch, float toPitch, float seconds) => new(name, () =>
    {
        var samples = Cook().Result;
        var (count, bent, position) = ((int)(seconds * Mixer.SampleRate), new List<short>(), 0.0);
        for (var i = 0; i < count && position < samples.Length / 2 - 1; i++, position += fromPitch + (toPitch - fromPitch) * i / count)
        {
            var (at, share) = ((int)position * 2, (float)(position - (int)position));
            var fade = Math.Min(1, (count - i) / (0.03f * Mixer.SampleRate));
            for (var side = 0; side < 2; side++) bent.Add((short)((samples[at + side] + (samples[at + 2 + side] - samples[at + side]) * share) * fade));
        }
        return [.. bent];
    });

    /// <summary>Begins to render, so that nobody has to wait later.</summary>
    public Task Prepare() => Cook();

    Task<short[]> Cook()
    {
        if (m_samples is { } samples) return samples;
        lock (m_gate) return m_samples ??= Task.Run(Render);
    }

    short[] Render()
    {
        try
        {
            m_score = m_compose?.Invoke();
            return m_render?.Invoke() ?? [];
        }
        catch (Exception e)
        {
            Log.Error($"The sound {Name} cannot be made. {e}");
            return [];
        }
    }
}
