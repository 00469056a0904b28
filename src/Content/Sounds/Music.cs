namespace Vornhale.Content;

/// <summary>
/// Two tunes in one key and of one kind, so that the way from the title into a run is a change of pace and not of world. Everything is
/// written in steps of the scale, one letter an eighth: '-' holds, '.' rests, blanks part the bars.
/// </summary>
static class Music
{
    const string Chords = "chords", Figure = "figure", Bass = "bass", Tune = "tune", Second = "second", Drums = "drums";

    /// <summary>One line a drum.</summary>
    sealed record Beat(string Kick = "", string Snare = "", string Hat = "", string Sleigh = "", string Tom = "");

    /// <summary>Eight bars or less that belong together.</summary>
    /// <param name="Roots">One chord a bar: the step that it stands on.</param>
    /// <param name="Line">What one sings along to.</param>
    sealed record Part(string Roots, string Line, Instrument Voice)
    {
        /// <summary>Steps above the chord's root.</summary>
        public string Bass { get; init; } = "";
        public string Figure { get; init; } = "";
        public Beat? Beat { get; init; }

        /// <summary>The last bar's beat, if it leads over to what comes.</summary>
        public Beat? Fill { get; init; }
        public float Chords { get; init; } = 1;

        /// <summary>How loud a second voice goes along below the first.</summary>
        public float Second { get; init; }
        public bool BeginsWithCymbal { get; init; }
    }

    // ---- the title: a slow walk through fresh snow ----

    const string Walk = "0---4---", Ripple = "0479b974", Drops = "0.4.7.9.";

    static readonly Beat s_shuffle = new(Hat: ".x.x.x.x", Sleigh: "..x...x."), s_steps = new("x.......", Hat: ".x.x.x.x", Sleigh: "..x...x.");

    static readonly Part[] s_title =
    [
        new("05340234", "9---7-4- 5---7-9- a-9-7--- 8-----4- 9---7-4- 9---b--- c---a-9- 8-------", Instrument.Harp) { Bass = Walk, Figure = Drops },
        new("05345340", "9-8-7-4- 5-7-9--- a-9-a-c- b-----8- 9-7-5-7- a---c-a- 8-9-8-6- 7-------", Instrument.Flute) { Bass = Walk, Figure = Ripple, Beat = s_shuffle },
        new("30153014", "c-----a- b---9--- a-----8- 9------- c---e--- b-----9- a-9-8--- b-------", Instrument.Celesta) { Bass = Walk, Figure = Ripple, Beat = s_steps, Second = 0.6f },
        new("5304", "....9--- ....c--- ....b--- ....8---", Instrument.Celesta) { Chords = 1.3f },
        new("3014", "a-9-7--- 9-----7- 8---a--- 8---6---", Instrument.Flute) { Bass = Walk, Figure = Drops, Second = 0.5f },
    ];

    // ---- the run: the same air, out of breath ----

    const string Gallop = "0.007.04", Pedal = "0...0...", Skip = "047.974.", Rush = "04794974";

    static readonly Beat s_drive = new("x..xx...", "..x...x.", "xxxxxxxx", ".x.x.x.x"), s_light = new("x...x...", "", "..x...x.", ".x.x.x.x"),
        s_roll = new("x..xx...", "..x...xx", "xxxxxxxx", ".x.x.x.x", "....x.xx"), s_build = new("x.x.x.x.", "xxxxxxxx", "", ".x.x.x.x");

    static readonly Part[] s_run =
    [
        new("00345534", "7-79-7b- 9---7-4- 5-57-5a- 8---6-4- 5-57-59- c---9-7- a-ac-a7- 8-9-8---", Instrument.Harp) { Bass = Gallop, Figure = Skip, Beat = s_drive, Fill = s_roll, BeginsWithCymbal = true },
        new("00345344", "7-79-7b- 9-9-b-9- a-ac-a7- b---8-6- 9-97-95- a---c-a- b-b-8-b- d-------", Instrument.Reed) { Bass = Gallop, Figure = Skip, Beat = s_drive, Fill = s_roll },
        new("04530434", "e---b-9- 8---b-d- e---c-9- c-----a- 9-b-e--- d---b-8- a-c-e-c- b-------", Instrument.Reed) { Bass = Gallop, Figure = Rush, Beat = s_drive, Fill = s_roll, Second = 0.6f, BeginsWithCymbal = true },
        new("55331144", "9------- ....c-9- a------- ....c--- 8------- ....a-c- b------- --------", Instrument.Celesta) { Bass = Pedal, Figure = Skip, Beat = s_light, Fill = s_build, Chords = 1.4f },
        new("53045314", "5-79---7 a---7-5- 4-79---b b---8-6- 9-97-95- a-ac-ac- c-a-8-a- b-d-b-8-", Instrument.Flute) { Bass = Gallop, Figure = Rush, Beat = s_drive, Fill = s_roll, BeginsWithCymbal = true },
        new("04530434", "e---b-9- 8---b-d- e---c-9- c-----a- 9-b-e--- d---b-8- a-c-e-c- d-------", Instrument.Reed) { Bass = Gallop, Figure = Rush, Beat = s_drive, Fill = s_roll, Second = 0.8f, BeginsWithCymbal = true },
    ];

    [Asset("Sounds/music_title")]
    static Sound Title() => Compose("music_title", 96, 0.62f, 0.3f, s_title);

    /// <summary>Softer, since the rider must hear everything else.</summary>
    [Asset("Sounds/music_run")]
    static Sound Run() => Compose("music_run", 138, 0.44f, 0.16f, s_run);

    static Sound Compose(string name, float tempo, float volume, float room, Part[] parts) => new(name, SoundClip.Compose(name, () =>
    {
        var bar = 240 / tempo;
        var score = new Score((int)(parts.Sum(part => part.Roots.Length) * bar * Mixer.SampleRate), room, Chords, Figure, Bass, Tune, Second, Drums) { Volume = volume };
        var pen = new Score.Pen(score);
        var start = 0f;
        foreach (var part in parts)
        {
            for (var i = 0; i < part.Roots.Length; i++)
            {
                Accompany(pen, part, start + i * bar, bar, Step(part.Roots[i]));
                Drum(pen, i == part.Roots.Length - 1 ? part.Fill ?? part.Beat : part.Beat, start + i * bar, bar / 8);
            }
            if (part.BeginsWithCymbal) pen.Write(Drums, start, 2, 0.1f, 0.16f, 0.3f, Instrument.Cymbal.Play(0));
            Sing(pen, part, start, bar / 8);
            start += part.Roots.Length * bar;
        }
        return pen.Finish();
    }));

    static int Step(char letter) => letter <= '9' ? letter - '0' : letter - 'a' + 10;

    /// <summary>Calls for each note of a line: its eighth, how many it is held, and its step.</summary>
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

    static void Accompany(Score.Pen pen, Part part, float start, float bar, int root)
    {
        var eighth = bar / 8;
        for (var voice = 0; voice < 3; voice++)
        {
            // All within one octave: from chord to chord each voice moves to its nearest note, and common ones stay.
            var step = (root + 2 * voice + 3) % 7 + 4;
            pen.Write(Chords, start, bar, Instrument.Strings.Release, 0.12f * part.Chords, (voice - 1) * 0.7f, Instrument.Strings.Play(step));
        }
        Read(part.Bass, (at, held, step) => pen.Write(Bass, start + at * eighth, held * eighth * 0.92f, Instrument.Bass.Release, at % 4 == 0 ? 0.36f : 0.3f, 0, Instrument.Bass.Play(root + step - 7)));
        Read(part.Figure, (at, held, step) =>
        {
            var (begin, side) = (start + at * eighth, at % 2 == 0 ? -1 : 1);
            pen.Write(Figure, begin + 0.01f * Hand(begin), 1.2f, 0.3f, (0.22f - 0.03f * side) * (0.8f + 0.4f * Hand(begin + 1)), 0.5f * side, Instrument.Harp.Play(root + step));
        });
    }

    /// <summary>Between 0 and 1, and never quite even: no hand is.</summary>
    static float Hand(float time) => 0.5f + 0.5f * MathF.Sin(time * 7919);

    static void Drum(Score.Pen pen, Beat? beat, float start, float eighth)
    {
        if (beat is null) return;
        Hit(beat.Kick, Instrument.Kick, 0.6f, 0);
        Hit(beat.Snare, Instrument.Snare, 0.5f, 0.1f);
        Hit(beat.Hat, Instrument.Hat, 0.4f, -0.35f);
        Hit(beat.Sleigh, Instrument.Sleigh, 0.4f, 0.4f);
        Hit(beat.Tom, Instrument.Tom, 0.5f, -0.2f);

        void Hit(string line, Instrument drum, float volume, float pan)
        {
            for (var i = 0; i < line.Length; i++)
                if (line[i] == 'x') pen.Write(Drums, start + i * eighth, 1, drum.Release, i % 2 == 0 ? volume : volume * 0.75f, pan, drum.Play(0));
        }
    }

    static void Sing(Score.Pen pen, Part part, float start, float eighth) => Read(part.Line, (at, held, step) =>
    {
        var voice = part.Voice;
        var seconds = held * eighth * 0.95f;
        var volume = (at % 4 == 0 ? 0.4f : 0.34f) * voice.Volume * (0.9f + 0.2f * Hand(start + at));
        pen.Write(Tune, start + at * eighth, seconds, voice.Release, volume, 0, voice.Play(step + 7));

        // Answered from afar.
        pen.Write(Tune, start + (at + 3) * eighth, seconds, voice.Release, volume * 0.14f, at % 2 == 0 ? 0.8f : -0.8f, voice.Play(step + 7));
        if (part.Second == 0) return;
        var below = step - 2;
        while (!IsInChord(below, Step(part.Roots[at / 8]))) below--;
        pen.Write(Second, start + at * eighth, seconds, voice.Release, volume * part.Second, 0.35f, voice.Play(below + 7));
    });

    static bool IsInChord(int step, int root) => ((step - root) % 7 + 7) % 7 is 0 or 2 or 4;
}
