namespace Vornhale.Engine;

/// <summary>A sound. Rendered from its recipe in the background when first needed, and kept.</summary>
public sealed class SoundClip : Asset
{
    readonly Func<float[]> m_render;
    readonly Lock m_gate = new();
    Task<float[]>? m_samples;

    /// <param name="name">For whoever looks for a fault.</param>
    /// <param name="render">Writes the samples: interleaved stereo at 48,000 a second, -1 to 1.</param>
    public SoundClip(string name, Func<float[]> render) : base(name) => m_render = render;

    /// <summary>Rendered: from now on it answers and sounds at once.</summary>
    public bool IsReady => Samples is not null;

    /// <summary>Length in samples a channel; renders the clip if need be.</summary>
    public int SampleCount => Prepare().Result.Length / 2;

    public float Length => SampleCount / (float)Mixer.SampleRate;

    /// <summary>Null until the clip is rendered.</summary>
    internal float[]? Samples => m_samples is { IsCompleted: true } samples ? samples.Result : null;

    /// <summary>Begins to render, so that nobody has to wait later.</summary>
    public Task<float[]> Prepare()
    {
        if (m_samples is { } samples) return samples;
        lock (m_gate) return m_samples ??= Task.Run(Render);
    }

    float[] Render()
    {
        try { return m_render(); }
        catch (Exception e)
        {
            Log.Error($"The sound {Name} cannot be made. {e}");
            return [];
        }
    }
}
