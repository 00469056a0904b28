namespace Vornhale.Content;

/// <summary>
/// A tune, written down as text. Each character stands for an eighth note: a step of the scale, '-' to hold the last note, or '.' for a rest. Spaces separate
/// the bars. All tunes are in the same key as the coins, but <see cref="Home"/> can start the scale on another of its steps, which changes the mood.
/// </summary>
/// <param name="name">Name of the sound that the tune fills.</param>
/// <param name="tempo">Quarter notes per minute.</param>
sealed class Tune(string name, float tempo, params Tune.Part[] parts)
{
    /// <summary>A bar of drums. Each drum has a line, in which "x" is a hit.</summary>
    public sealed record Beat(string Kick = "", string Snare = "", string Hat = "", string Sleigh = "", string Tom = "")
    {
        /// <summary>More drums, such as the logs or whips that only one place has.</summary>
        public (Instrument Drum, string Line)[] Others { get; init; } = [];
    }

    /// <summary>A part of a tune: up to eight bars that belong together.</summary>
    /// <param name="Roots">One chord for each bar: the step of its root.</param>
    /// <param name="Line">The melody, to sing along to.</param>
    public sealed record Part(string Roots, string Line, Instrument Voice)
    {
        /// <summary>The bass line, in steps above the chord's root.</summary>
        public string Bass { get; init; } = "";
        public string Figure { get; init; } = "";
        public Beat? Beat { get; init; }

        /// <summary>Replaces the beat in the last bar, to lead into the next part.</summary>
        public Beat? Fill { get; init; }
        public float Chords { get; init; } = 1;

        /// <summary>Volume of a second voice, which sings along below the melody.</summary>
        public float Second { get; init; }
        public bool BeginsWithCymbal { get; init; }
    }

    public float Volume { get; init; } = 0.44f;

    /// <summary>Whether the tune can begin with any of its parts, so that players hear all of it even if their rides are short.</summary>
    public bool BeginsAnywhere { get; init; } = true;

    /// <summary>How much the tune echoes, 0 to 1.</summary>
    public float Room { get; init; } = 0.16f;

    /// <summary>The step of the scale that is written as 0. A value of 0 stands for D, -1 for C sharp, 1 for E, and so on.</summary>
    public int Home { get; init; }

    /// <summary>Eighths in a bar. With 6, the tune rocks or limps, depending on its beat.</summary>
    public int Eighths { get; init; } = 8;

    // The accompaniment.
    public Instrument Pad { get; init; } = Instrument.Strings;
    public Instrument Plucked { get; init; } = Instrument.Harp;
    public Instrument Deep { get; init; } = Instrument.Bass;

    public SoundClip Clip() => SoundClip.Compose(name, () =>
    {
        var bar = Eighths * 30 / tempo;
        var score = new Score(Length(parts.Length), Room)
        {
            Volume = Volume, Beginnings = BeginsAnywhere ? [.. Enumerable.Range(0, parts.Length).Select(Length)] : [],
        };
        var pen = new Score.Pen(score);
        var start = 0f;
        foreach (var part in parts)
        {
            for (var i = 0; i < part.Roots.Length; i++)
            {
                Accompany(pen, part, start + i * bar, bar, Step(part.Roots[i]) + Home);
                Drum(pen, i == part.Roots.Length - 1 ? part.Fill ?? part.Beat : part.Beat, start + i * bar, bar / Eighths);
            }
            if (part.BeginsWithCymbal) pen.Write(start, 2, 0.1f, 0.16f, 0.3f, Instrument.Cymbal.Play(0));
            Sing(pen, part, start, bar / Eighths);
            start += part.Roots.Length * bar;
        }
        return pen.Finish();

        // Length of the first parts of the tune, in samples.
        int Length(int count) => (int)(parts.Take(count).Sum(part => part.Roots.Length) * bar * Mixer.SampleRate);
    });

    static int Step(char letter) => letter <= '9' ? letter - '0' : letter - 'a' + 10;

    /// <summary>Calls back for each note of a line, with the eighth where it begins, its length in eighths, and its step.</summary>
    static void Read(string line, Action<int, int, int> play)
    {
        line = line.Replace(" ", "");
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] is '-' or '.') continue;
            var held = 1;
            while (i + held < line.Length && line[i + held] == '-') held++;
            play(i, held, Step(line[i]));
        }
    }

    void Accompany(Score.Pen pen, Part part, float start, float bar, int root)
    {
        var eighth = bar / Eighths;
        for (var voice = 0; voice < 3; voice++)
        {
            // Keeps the three voices within one octave. From chord to chord, notes that both chords share stay, and most of the others only move by a step or
            // two.
            var step = (root + 2 * voice + 10) % 7 + 4;
            pen.Write(start, bar, Pad.Release, 0.12f * part.Chords, (voice - 1) * 0.7f, Pad.Play(step));
        }
        Read(part.Bass, (at, held, step) => pen.Write(start + at * eighth, held * eighth * 0.92f, Deep.Release, at % (Eighths / 2) == 0 ? 0.36f : 0.3f, 0,
            Deep.Play(root + step - 7)));
        Read(part.Figure, (at, held, step) =>
        {
            var (begin, side) = (start + at * eighth, at % 2 == 0 ? -1 : 1);
            pen.Write(begin + 0.01f * Hand(begin), 1.2f, 0.3f, (0.22f - 0.03f * side) * Plucked.Volume * (0.8f + 0.4f * Hand(begin + 1)), 0.5f * side,
                Plucked.Play(root + step));
        });
    }

    /// <summary>A number between 0 and 1 that makes the notes a little uneven, as if somebody played them by hand.</summary>
    static float Hand(float time) => 0.5f + 0.5f * MathF.Sin(time * 7919);

    static void Drum(Score.Pen pen, Beat? beat, float start, float eighth)
    {
        if (beat is null) return;
        Hit(beat.Kick, Instrument.Kick, 0.6f, 0);
        Hit(beat.Snare, Instrument.Snare, 0.5f, 0.1f);
        Hit(beat.Hat, Instrument.Hat, 0.8f, -0.35f);
        Hit(beat.Sleigh, Instrument.Sleigh, 0.8f, 0.4f);
        Hit(beat.Tom, Instrument.Tom, 0.5f, -0.2f);
        foreach (var (drum, line) in beat.Others) Hit(line, drum, 0.5f, 0.2f);

        void Hit(string line, Instrument drum, float volume, float pan)
        {
            for (var i = 0; i < line.Length; i++)
                if (line[i] == 'x') pen.Write(start + i * eighth, 1, drum.Release, i % 2 == 0 ? volume : volume * 0.75f, pan, drum.Play(0));
        }
    }

    void Sing(Score.Pen pen, Part part, float start, float eighth) => Read(part.Line, (at, held, step) =>
    {
        var voice = part.Voice;
        var seconds = held * eighth * 0.95f;
        var volume = (at % (Eighths / 2) == 0 ? 0.4f : 0.34f) * voice.Volume * (0.9f + 0.2f * Hand(start + at));
        pen.Write(start + at * eighth, seconds, voice.Release, volume, 0, voice.Play(step + Home + 7));

        // Each note is answered by a faint echo.
        pen.Write(start + (at + 3) * eighth, seconds, voice.Release, volume * 0.14f, at % 2 == 0 ? 0.8f : -0.8f, voice.Play(step + Home + 7));
        if (part.Second == 0) return;
        var below = step - 2;
        while (!IsInChord(below, Step(part.Roots[at / Eighths]))) below--;
        pen.Write(start + at * eighth, seconds, voice.Release, volume * part.Second, 0.35f, voice.Play(below + Home + 7));
    });

    static bool IsInChord(int step, int root) => ((step - root) % 7 + 7) % 7 is 0 or 2 or 4;
}
