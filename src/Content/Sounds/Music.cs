namespace Vornhale.Content;

/// <summary>
/// Two tunes over the same four chords, so that the way from the title into a run is a change of pace and not of key. Melodies are
/// written as steps of the scale, one letter an eighth: '-' holds, '.' rests.
/// </summary>
static class Music
{
    // Roots: D, B minor, G, A.
    static readonly int[] s_chords = [0, 5, 3, 4, 0, 5, 1, 4];

    const string Tune = "7-9-b---9-7-5---4-5-7-9-5-------7-9-b-c-b-9-7---5-4-5-7-8-------";
    const string Answer = "b-c-e---c-b-9---7-9-b-9-c-------b-9-7-9-b-c-e---c-b-9-8-7-------";

    [Asset("Sounds/music_title")]
    static Sound Title() => Track.Cook("music_title", Length(96), t => Play(t, 96, drums: false), wraps: true);

    [Asset("Sounds/music_run")]
    static Sound Run() => Track.Cook("music_run", Length(138), t => Play(t, 138, drums: true), wraps: true);

    /// <summary>Sixteen bars of four beats.</summary>
    static float Length(float tempo) => 16 * 4 * 60 / tempo;

    static void Play(Track t, float tempo, bool drums)
    {
        var beat = 60 / tempo;
        for (var bar = 0; bar < 16; bar++)
        {
            var (start, root) = (bar * 4 * beat, s_chords[bar % 8]);
            Accompany(t, start, beat, root, drums);
            if (drums) Drum(t, start, beat, bar);
            else for (var i = 0; i < 4; i++) t.Noise(start + i * beat, 0.1f, 7200, 6400, 0.018f, 0.6f, 0.002f, 7);
        }
        Sing(t, Tune, 0, beat, Wave.Pluck, drums ? 0.13f : 0.15f);
        Sing(t, Answer, 8 * 4 * beat, beat, drums ? Wave.Bell : Wave.Pluck, drums ? 0.1f : 0.15f);
    }

    static void Accompany(Track t, float start, float beat, int root, bool drums)
    {
        // A soft chord below, broken by a plucked one.
        for (var voice = 0; voice < 3; voice++)
            t.Note(start, 4 * beat, Scale.Pitch(root + 2 * voice), 0.045f, Wave.Saw, 0.5f * beat, 0.6f, (voice - 1) * 0.6f);
        ReadOnlySpan<int> figure = drums ? [0, 4, 7, 4, 9, 4, 7, 4] : [0, 4, 7, 9, 11, 9, 7, 4];
        for (var i = 0; i < 8; i++) t.Note(start + i * beat / 2, beat, Scale.Pitch(root + figure[i]), 0.07f, Wave.Pluck, fall: 5, pan: i % 2 * 0.8f - 0.4f);
        for (var i = 0; i < (drums ? 8 : 2); i++)
            t.Note(start + i * (drums ? beat / 2 : 2 * beat), drums ? beat * 0.45f : 2 * beat, Scale.Pitch(root - (drums && i % 4 == 3 ? 3 : 7)), 0.2f, Wave.Triangle, 0.005f, 3);
    }

    static void Drum(Track t, float start, float beat, int bar)
    {
        for (var i = 0; i < 4; i++)
        {
            var at = start + i * beat;
            if (i % 2 == 0) t.Tone(at, 0.2f, 150, 46, 0.42f, fall: 6);
            else t.Noise(at, 0.16f, 1900, 1500, 0.13f, 0.2f, 0.001f, 7).Tone(at, 0.09f, 240, 160, 0.12f, Wave.Triangle, fall: 7);

            // Sleigh bells between the beats.
            foreach (var half in (ReadOnlySpan<float>)[0, 0.5f])
                t.Noise(at + half * beat, 0.09f, 8200, 7600, half > 0 ? 0.04f : 0.022f, 0.8f, 0.001f, 6);
        }
        if (bar % 4 == 3) for (var i = 0; i < 4; i++) t.Noise(start + (3 + i / 4f) * beat, 0.1f, 1500 + i * 250, 1400, 0.08f + i * 0.02f, 0.3f, 0.001f, 7);
    }

    static void Sing(Track t, string tune, float start, float beat, Wave wave, float volume)
    {
        for (var i = 0; i < tune.Length; i++)
        {
            if (tune[i] is '-' or '.') continue;
            var held = 1;
            while (i + held < tune.Length && tune[i + held] == '-') held++;
            var step = tune[i] <= '9' ? tune[i] - '0' : tune[i] - 'a' + 10;
            t.Note(start + i * beat / 2, Math.Min(held * beat / 2 + 0.25f, 2.2f), Scale.Pitch(step + 7), volume, wave, fall: 3.5f);
        }
    }
}
