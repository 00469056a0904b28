using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Mixes all sources into one stream of samples.</summary>
public static class Mixer
{
    public const int SampleRate = 48000;

    /// <summary>Sounds of this group are muffled by "LowpassCutoff".</summary>
    public const string MusicGroup = "Music";

    const string LowpassCutoff = "LowpassCutoff";
    const float HighestCutoff = 22000;

    // Full volume up to the first distance, silence from the second on.
    const float NearDistance = 20, FarDistance = 100;

    // Held while a voice changes or is mixed: a few hundredths of a millisecond.
    [SurvivesRestart] static readonly Lock s_gate = new();
    [SurvivesRestart] static readonly Stack<Voice> s_spare = new();

    static readonly List<Voice> s_voices = [];
    static readonly List<MixerGroup> s_groups = [];
    static readonly Dictionary<string, float> s_values = [];
    static float[]? s_music;
    static float s_lowpassLeft, s_lowpassRight, s_peak;
    static volatile bool s_isHeard;

    /// <summary>0 to 1.</summary>
    public static float MasterVolume { get; set; } = 1;

    /// <summary>Declares a group; its volume answers to <paramref name="volumeName"/> in decibels, -80 to 0.</summary>
    public static void AddGroup(string group, string volumeName)
    {
        lock (s_gate)
            if (Find(group) is null) s_groups.Add(new MixerGroup(group, volumeName));
    }

    static MixerGroup? Find(string name)
    {
        foreach (var group in s_groups)
            if (group.name == name) return group;
        return null;
    }

    /// <summary>Values by name: a volume per group, "LowpassCutoff", "CaveReverbMixLevel", "CaveReverbDryLevel". An unknown name is ignored.</summary>
    public static void Set(string name, float value)
    {
        lock (s_gate)
        {
            foreach (var group in s_groups)
                if (group.volumeName == name) group.volume = value;
            if (name is LowpassCutoff or "CaveReverbMixLevel" or "CaveReverbDryLevel") s_values[name] = value;
        }
    }

    /// <summary>An unknown name reads 0.</summary>
    public static float Get(string name)
    {
        lock (s_gate)
        {
            foreach (var group in s_groups)
                if (group.volumeName == name) return group.volume;
            return s_values.GetValueOrDefault(name);
        }
    }

    internal static Voice Start(AudioSource source, SoundClip clip, float volume, int position, bool isOnce)
    {
        clip.Prepare();
        lock (s_gate)
        {
            var voice = s_spare.TryPop(out var spare) ? spare : new Voice();
            voice.Begin(source, clip, volume, position, isOnce);
            Place(voice);
            // A sound begins at its full volume: only later changes glide.
            (voice.left, voice.right) = (voice.targetLeft, voice.targetRight);
            s_voices.Add(voice);
            return voice;
        }
    }

    internal static void EndAll(AudioSource source)
    {
        lock (s_gate)
            foreach (var voice in s_voices)
                if (ReferenceEquals(voice.source, source)) voice.End();
    }

    /// <summary>Once a frame: everything sounds from where it now is. Where nobody listens, time passes all the same.</summary>
    internal static void Step()
    {
        lock (s_gate)
        {
            for (var i = s_voices.Count - 1; i >= 0; i--)
            {
                var voice = s_voices[i];
                if (voice.IsGone) Release(i);
                else Place(voice);
            }
            if (s_isHeard) return;
            var count = (int)(Time.RealDelta * SampleRate);
            foreach (var voice in s_voices) voice.Mix([], count);
        }
    }

    static void Release(int index)
    {
        var voice = s_voices[index];
        s_voices[index] = s_voices[^1];
        s_voices.RemoveAt(s_voices.Count - 1);
        voice.source!.Forget(voice);
        voice.source = null;
        voice.clip = null;
        s_spare.Push(voice);
    }

    static void Place(Voice voice)
    {
        var source = voice.source!;
        voice.group = Find(source.group);
        voice.pitch = Math.Clamp(source.pitch, 0.01f, 10);
        var volume = source.mute ? 0 : voice.volume * source.volume * (voice.group?.Factor ?? 1);
        var pan = 0f;
        if (source.hasDistance)
        {
            if (AudioListener.Current is { } ears)
            {
                var way = source.Object.Position - ears.Object.Position;
                volume *= 1 - Math.Clamp((way.Length() - NearDistance) / (FarDistance - NearDistance), 0, 1);
                pan = Math.Clamp(way.X / FarDistance, -0.7f, 0.7f);
            }
            else
            {
                volume = 0;
            }
        }
        voice.targetLeft = volume * Math.Min(1, 1 - pan);
        voice.targetRight = volume * Math.Min(1, 1 + pan);
    }

    /// <summary>Writes the next interleaved stereo samples; the platform's sound thread calls it.</summary>
    public static void Mix(Span<float> stereo)
    {
        s_isHeard = true;
        stereo.Clear();
        lock (s_gate)
        {
            if (s_music is null || s_music.Length < stereo.Length) s_music = new float[stereo.Length];
            var music = s_music.AsSpan(0, stereo.Length);
            music.Clear();
            foreach (var voice in s_voices) voice.Mix(voice.group?.name == MusicGroup ? music : stereo, stereo.Length / 2);
            Muffle(music);
            for (var i = 0; i < stereo.Length; i++) stereo[i] = (stereo[i] + music[i]) * MasterVolume;
        }
        Limit(stereo);
    }

    static void Muffle(Span<float> music)
    {
        var cutoff = s_values.GetValueOrDefault(LowpassCutoff, HighestCutoff);
        if (cutoff <= 0 || cutoff >= HighestCutoff) cutoff = HighestCutoff;
        var share = cutoff == HighestCutoff ? 1 : 1 - MathF.Exp(-2 * MathF.PI * cutoff / SampleRate);
        for (var i = 0; i < music.Length; i += 2)
        {
            music[i] = s_lowpassLeft += (music[i] - s_lowpassLeft) * share;
            music[i + 1] = s_lowpassRight += (music[i + 1] - s_lowpassRight) * share;
        }
    }

    /// <summary>Many sounds at once would overload the output: the whole gets quieter in time and louder again slowly.</summary>
    static void Limit(Span<float> stereo)
    {
        const float Ceiling = 0.95f, Recovery = 0.99995f;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            s_peak = Math.Max(Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1])), s_peak * Recovery);
            if (s_peak <= Ceiling) continue;
            stereo[i] *= Ceiling / s_peak;
            stereo[i + 1] *= Ceiling / s_peak;
        }
    }
}
