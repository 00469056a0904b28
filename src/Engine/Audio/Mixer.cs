namespace Vornhale.Engine;

/// <summary>Mixes all sources into one stream of samples.</summary>
public static class Mixer
{
    public const int SampleRate = 48000;

    /// <summary>Sounds of this group are muffled by "LowpassCutoff".</summary>
    public const string MusicGroup = "Music";

    /// <summary>Sounds of this group echo in caves.</summary>
    public const string WorldGroup = "World";

    const string LowpassCutoff = "LowpassCutoff", EchoLevel = "CaveReverbMixLevel", DryLevel = "CaveReverbDryLevel";
    const float HighestCutoff = 22000, Silence = -80;

    // Volume of the echo in caves. At full volume, it would make a continuous sound, such as a hunter's, twice as loud as outside.
    const float CaveVolume = 0.5f;

    // How far to one side a sound would have to be to fall silent on the other. In fact, it never falls below 30% there.
    const float SideDistance = 100;

    // After this many seconds without a request for samples, the mixer assumes that the device is gone and nobody is listening.
    const float LongestSilence = 0.5f;

    // Held while a voice changes or all are mixed, which takes less than a millisecond.
    [SurvivesRestart] static readonly Lock s_gate = new();
    [SurvivesRestart] static readonly Stack<Voice> s_spare = new();

    static readonly List<Voice> s_voices = [];
    static readonly List<MixerGroup> s_groups = [];
    static float s_cutoff, s_echoLevel = Silence, s_dryLevel;

    // Buffers for music and for sounds that echo. These need more than a volume, and are mixed apart from the rest.
    static float[] s_music = [], s_world = [], s_part = [];
    static readonly float[] s_muffled = new float[4];
    static Echo? s_cave;
    static float s_echo, s_dry = 1, s_loudness;
    static volatile float s_unheard = LongestSilence;

    /// <summary>
    /// For how many seconds the game has run since samples were last asked for. Time that it spends asleep, with its window minimised or with the whole
    /// computer, does not count.
    /// </summary>
    public static float Unheard => s_unheard;

    /// <summary>0 to 1.</summary>
    public static float MasterVolume { get; set; } = 1;

    /// <summary>Declares a group. Its volume is the value called <paramref name="volumeName"/>, in decibels from -80 to 0.</summary>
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

    /// <summary>
    /// Sets a value by name: a volume per group, "LowpassCutoff" in hertz, "CaveReverbMixLevel" in decibels, "CaveReverbDryLevel" in hundredths of a decibel.
    /// An unknown name is ignored.
    /// </summary>
    public static void Set(string name, float value)
    {
        lock (s_gate)
        {
            foreach (var group in s_groups)
                if (group.volumeName == name) group.volume = value;
            if (name == LowpassCutoff) s_cutoff = value;
            else if (name == EchoLevel) s_echoLevel = value;
            else if (name == DryLevel) s_dryLevel = value;
        }
    }

    /// <summary>Reads a value by name; 0 if the name is unknown.</summary>
    public static float Get(string name)
    {
        lock (s_gate)
        {
            foreach (var group in s_groups)
                if (group.volumeName == name) return group.volume;
            return name switch { LowpassCutoff => s_cutoff, EchoLevel => s_echoLevel, DryLevel => s_dryLevel, _ => 0 };
        }
    }

    /// <summary>Turns decibels into a factor.</summary>
    internal static float Factor(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);

    internal static Voice Start(AudioSource source, SoundClip clip, float volume, int position, bool isOnce)
    {
        clip.Prepare();
        lock (s_gate)
        {
            var voice = s_spare.TryPop(out var spare) ? spare : new Voice();
            voice.Begin(source, clip, isOnce || !source.loop ? volume * ShareOf(clip) : volume, position, isOnce);
            Place(voice);
            s_voices.Add(voice);
            return voice;
        }
    }

    /// <summary>
    /// When the same sound starts several times within a quarter of a second, each one is softer than the one before: otherwise, a fence that bursts plank by
    /// plank would drown everything. Sounds that loop do not count.
    /// </summary>
    static float ShareOf(SoundClip clip)
    {
        var equal = 1;
        foreach (var voice in s_voices)
            if (!voice.IsOver && voice.position < SampleRate / 4 && (voice.isOnce || !voice.source!.loop) && voice.clip!.Name == clip.Name) equal++;
        return 1 / MathF.Sqrt(equal);
    }

    internal static void EndAll(AudioSource source)
    {
        lock (s_gate)
            foreach (var voice in s_voices)
                if (ReferenceEquals(voice.source, source)) voice.End();
    }

    /// <summary>Called once a frame, so that every sound comes from where its source is now. Sounds go on even while nobody is listening.</summary>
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
            s_unheard += Time.RealDelta;
            if (s_unheard < LongestSilence) return;

            // Drops the last echo, or it would be heard when somebody listens again.
            s_echo = 0;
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
                volume *= Carry(source, way.Length());
                pan = Math.Clamp(way.X * ears.side / SideDistance, -0.7f, 0.7f);
            }
            else
            {
                volume = 0;
            }
        }
        voice.targetLeft = volume * Math.Min(1, 1 - pan);
        voice.targetRight = volume * Math.Min(1, 1 + pan);
    }

    static float Carry(AudioSource source, float distance) => source.rolloff == AudioRolloff.Logarithmic
        ? source.nearDistance / Math.Clamp(distance, source.nearDistance, source.farDistance)
        : 1 - Math.Clamp((distance - source.nearDistance) / (source.farDistance - source.nearDistance), 0, 1);

    /// <summary>Writes the next interleaved stereo samples, for the platform's sound thread or for a recording.</summary>
    public static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (s_gate)
        {
            s_unheard = 0;
            var music = Room(ref s_music, stereo.Length);
            var echoes = s_echoLevel > Silence || s_echo > 0;
            var world = echoes ? Room(ref s_world, stereo.Length) : stereo;
            foreach (var voice in s_voices)
            {
                var source = voice.source!;
                var room = source.isPlain ? stereo : voice.group?.name switch { MusicGroup => music, WorldGroup when source.echo > 0 => world, _ => stereo };
                if (echoes && source.echo is > 0 and < 1 && room == world) MixPartly(voice, source.echo, world, stereo);
                else voice.Mix(room, stereo.Length / 2);
            }
            if (echoes) AddCave(world, stereo);
            Muffle(music);
            for (var i = 0; i < stereo.Length; i++) stereo[i] = (stereo[i] + music[i]) * MasterVolume;
        }
        Limit(stereo);
    }

    static void MixPartly(Voice voice, float echo, Span<float> world, Span<float> stereo)
    {
        var part = Room(ref s_part, stereo.Length);
        voice.Mix(part, stereo.Length / 2);
        for (var i = 0; i < stereo.Length; i++)
        {
            world[i] += part[i] * echo;
            stereo[i] += part[i] * (1 - echo);
        }
    }

    static Span<float> Room(ref float[] buffer, int length)
    {
        if (buffer.Length < length) buffer = new float[length];
        var room = buffer.AsSpan(0, length);
        room.Clear();
        return room;
    }

    static void AddCave(ReadOnlySpan<float> world, Span<float> stereo)
    {
        s_cave ??= new Echo(2.2f, 0.4f);
        if (s_echo == 0) s_cave.Clear();
        var (echo, dry) = (Factor(s_echoLevel) * CaveVolume, Factor(s_dryLevel / 100));
        s_cave.Add(world, stereo, s_echo, echo);
        var step = stereo.Length > 0 ? (dry - s_dry) / stereo.Length : 0;
        for (var i = 0; i < stereo.Length; i++) stereo[i] += world[i] * (s_dry + step * i);
        (s_echo, s_dry) = (echo, dry);
    }

    static void Muffle(Span<float> music)
    {
        if (s_cutoff is <= 0 or >= HighestCutoff)
        {
            if (music.Length > 0) (s_muffled[0], s_muffled[1], s_muffled[2], s_muffled[3]) = (music[^2], music[^1], music[^2], music[^1]);
            return;
        }

        // The music is muffled twice over, as once would only dull it.
        var share = 1 - MathF.Exp(-2 * MathF.PI * s_cutoff / SampleRate);
        for (var i = 0; i < music.Length; i++)
        {
            ref var first = ref s_muffled[i & 1];
            ref var second = ref s_muffled[2 + (i & 1)];

            // The tiny addition stops the sound from fading for ever, as calculating with extremely small numbers takes a hundred times as long.
            first += (music[i] - first) * share + 1e-20f;
            music[i] = second += (first - second) * share;
        }
    }

    /// <summary>
    /// Keeps many sounds at once from overloading the output. The whole gets quieter within a thousandth of a second, and louder again slowly. A sudden peak
    /// that comes through is rounded off.
    /// </summary>
    static void Limit(Span<float> stereo)
    {
        const float Loudest = 0.7f, Rise = 0.02f, Fall = 0.00008f, Rest = 0.28f;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            var peak = Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1]));
            s_loudness += (peak - s_loudness) * (peak > s_loudness ? Rise : Fall);
            if (peak <= Loudest && s_loudness <= Loudest) continue;
            var gain = Loudest / Math.Max(Loudest, s_loudness);
            stereo[i] = Round(stereo[i] * gain);
            stereo[i + 1] = Round(stereo[i + 1] * gain);
        }

        static float Round(float value)
        {
            var over = Math.Abs(value) - Loudest;
            return over <= 0 ? value : MathF.CopySign(Loudest + Rest * MathF.Tanh(over / Rest), value);
        }
    }
}
