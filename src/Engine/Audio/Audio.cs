using System.Numerics;

namespace Vornhale.Engine;

/// <summary>A sound. Rendered from its recipe in the background when first needed, and kept.</summary>
public sealed partial class SoundClip : Asset
{
    /// <param name="render">Writes the samples: interleaved stereo at 48,000 a second, -1 to 1.</param>
    public SoundClip(string name, Func<float[]> render) : base(name) => m_render = render;

    readonly Func<float[]> m_render;

    /// <summary>Length in samples a channel; renders the clip if need be.</summary>
    public int SampleCount => throw new NotImplementedException();

    public float Length => SampleCount / (float)Mixer.SampleRate;
}

/// <summary>Plays sounds where its object stands.</summary>
public sealed partial class AudioSource : Component
{
    public SoundClip? clip;
    public bool loop;
    public bool playOnEnable;
    public bool mute;
    public float volume = 1;
    public float pitch = 1;

    /// <summary>Name of the mixer group.</summary>
    public string group = "";

    /// <summary>Fades from full at 20 units to silent at 100; off: the same everywhere.</summary>
    public bool hasDistance;

    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Play position in samples.</summary>
    public int SamplePosition { get; set; }

    public void Play() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();

    public void Resume() => throw new NotImplementedException();

    /// <summary>Sounds once over whatever else this source plays.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1) => throw new NotImplementedException();
}

/// <summary>The ears; at most one, apart from the camera.</summary>
public sealed partial class AudioListener : Component;

/// <summary>Mixes all sources into one stream of samples.</summary>
public static partial class Mixer
{
    public const int SampleRate = 48000;

    /// <summary>0 to 1.</summary>
    public static float MasterVolume { get; set; } = 1;

    /// <summary>Declares a group; its volume answers to <paramref name="volumeName"/> in decibels, -80 to 0.</summary>
    public static void AddGroup(string group, string volumeName) => throw new NotImplementedException();

    /// <summary>Values by name: a volume per group, "LowpassCutoff", "CaveReverbMixLevel", "CaveReverbDryLevel". An unknown name is ignored.</summary>
    public static void Set(string name, float value) => throw new NotImplementedException();

    /// <summary>An unknown name reads 0.</summary>
    public static float Get(string name) => throw new NotImplementedException();

    /// <summary>Writes the next interleaved stereo samples; the platform's sound thread calls it.</summary>
    public static void Mix(Span<float> stereo) { }

    internal static void Step() { }
}
