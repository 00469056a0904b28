/*
 * Makes the sounds and the music of this place from numbers and note strings. Track.Cook gets a
 * length and a function that lays tones and noises on a track. The two clips under Name also pass
 * a seam, and their background noise runs on past the end of the clip to cover it. The music is a
 * Tune made of parts that share a few instruments and beats. In each part, eight chord digits
 * stand over eight groups of six melody characters, and Bass and Figure are six characters long to
 * match Eighths = 6; keep these counts when changing a part.
 */
namespace Vornhale.Content;

static partial class BeastMountain
{
    /// <summary>
    /// Both the track in LastWaltz() and the asset path of Run() are built from this name, so the
    /// two change together.
    /// </summary>
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    /// <summary>Crickets, a hinge, and something that answers something else.</summary>
    [Asset(Name + "/wind")]
    static SoundClip Wind() => Track.Cook("wind", 8, -25, t =>
    {
        // Nine seconds of noise for a clip of eight: the extra second is there for the seam of 1.
        // Shorter noise would leave a hole where the end is joined to the beginning.
        t.Noise(0, 9, 330, 330, 0.24f, 0.7f, 0, 0, 0.6f).Noise(0, 9, 980, 980, 0.07f, 0.8f, 0, 0, 0.9f);
        // Thirty chirps, 0.29 apart. The last starts at 29 * 0.29 = 8.41, beyond the clip but
        // within the seam, so the crickets don't stop at the join. Every other one starts 160
        // higher, and they go round three places, -0.6, 0 and 0.6.
        for (var i = 0; i < 30; i++) t.Tone(i * 0.29f, 0.09f, 4300 + i % 2 * 160, 4300, 0.025f, Wave.Sine, 0.02f, 2, i % 3 * 0.6f - 0.6f, 0.5f);
        t.Tone(1.6f, 0.9f, 290, 420, 0.08f, Wave.Saw, 0.2f, 1.2f, -0.6f, 0.06f);
        // The call ends at 4.4 + 0.35 = 4.75 and the answer starts at 4.95, which leaves a short
        // silence between them. Both come from the side opposite the hinge.
        t.Tone(4.4f, 0.35f, 410, 395, 0.14f, Wave.Sine, 0.05f, 1.4f, 0.7f).Tone(4.95f, 0.8f, 420, 350, 0.16f, Wave.Sine, 0.06f, 1.8f, 0.7f);
    }, seam: 1).clip!;

    /// <summary>Earth and last year's leaves.</summary>
    [Asset(Name + "/snow_slide")]
    static SoundClip LeafSlide() => Track.Cook("snow_slide", 2.4f, -25, t =>
    {
        t.Noise(0, 3, 1500, 1500, 0.22f, 0.2f, 0, 0, 0.4f).Noise(0, 3, 380, 380, 0.16f, 0.3f, 0, 0, 0.3f);
        // The remainder scatters the pitches between 3300 and 5599 without a random number, so the
        // clip comes out the same each time. For i = 8 it is 2488 % 2300 = 188, which gives 3488.
        for (var i = 0; i < 34; i++) t.Noise(i * 0.084f, 0.04f, 3300 + i * 311 % 2300, 2600, 0.11f, 0.4f, 0.002f, 6);
    }, seam: 0.5f).clip!;

    [Asset("Sounds/church_bell")]
    static Sound Bell() => Track.Cook("church_bell", 4.5f, -27, t =>
    {
        // Each pair is one partial of the bell: its pitch as a share of 196, and its loudness. For
        // 0.5 that is a tone sinking from 98 to 97.5. All of them sink by the same proportion, so
        // the intervals between them hold while the bell fades.
        foreach (var (ratio, volume) in (ReadOnlySpan<(float, float)>)[(0.5f, 0.5f), (1, 1), (1.19f, 0.6f), (1.5f, 0.3f), (2.01f, 0.45f), (2.7f, 0.2f)])
            t.Tone(0, 4.4f, 196 * ratio, 195 * ratio, 0.4f * volume, Wave.Sine, 0.004f, 3.5f);
    });

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject LastWaltz() => Bundles.Track(Music, "Last Waltz");

    /// <summary>An organ. One of its pipes was never tuned.</summary>
    static readonly Instrument s_organ = new(3, 0.03f, 0.1f, new(1, 1, 0.1f), new(1.006f, 0.5f, 0.1f), new(2, 0.66f, 0.1f), new(3, 0.24f, 0.1f),
        new(4, 0.46f, 0.1f), new(8, 0.16f, 0.1f))
    { Volume = 0.62f };

    /// <summary>Strings, plucked by somebody with cold fingers.</summary>
    static readonly Instrument s_pizzicato = new(0.7f, 0.002f, 0.12f, new(1, 1, 7), new(2, 0.5f, 10), new(3, 0.3f, 14), new(5, 0.12f, 20)) { Volume = 1.6f };

    /// <summary>
    /// Unlike the organ and the strings, these two are drawn by a function, as tones and noise at
    /// fixed pitches. Each sound is shorter than the length given first: 0.05 of 0.1 for the bones,
    /// 0.25 of 0.3 for the step.
    /// </summary>
    static readonly Instrument s_bones = new(0.1f, t => t.Noise(0, 0.05f, 3100, 2500, 0.5f, 0.7f, 0.001f, 7)
        .Tone(0, 0.05f, 980, 860, 0.4f, Wave.Triangle, 0.001f, 8)),
        s_step = new(0.3f, t => t.Tone(0, 0.25f, 96, 60, 0.8f, fall: 6).Noise(0, 0.06f, 600, 400, 0.3f, 0.3f, 0.002f, 6));

    /// <summary>A beat of footsteps and rattling bones, six eighths long.</summary>
    static Tune.Beat Limp(string step, string bones, string hat = "") => new("") { Others = [(s_step, step), (s_bones, bones), (Instrument.Hat, hat)] };

    /// <summary>
    /// An x is a stroke and a dot is a rest, one character for each eighth. Limp() reads s_step and
    /// s_bones while these fields are being set, so both have to be declared above. The creeping
    /// beat has an empty step string and therefore no footsteps.
    /// </summary>
    static readonly Tune.Beat s_limp = Limp("x.....", "...x.x"), s_dance = Limp("x..x..", "..xx.x", "x.x.x."), s_creep = Limp("", "..x..x"),
        s_rattle = Limp("x..x.x", "xxxxxx", "x.x.x.");

    /// <summary>A waltz for three, one of whom is missing.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 168,
    [
        new("00330440", "7----9 b----- a--9-8 a----- b-a-9- b-d--- c-b-a- b-----", s_organ) { Bass = "0.....", Figure = "..47.7", Beat = s_limp,
            Fill = s_rattle, BeginsWithCymbal = true },
        new("00330440", "e----d b----- a--b-c a----- b-c-d- e-d-b- a-9-8- 7-----", s_organ) { Bass = "0..4..", Figure = "..47.7", Beat = s_dance,
            Fill = s_rattle, Second = 0.5f },
        new("55003344", "c-c-e- c----- b-b-d- b----- a-a-c- a-c-a- b-a-9- 8-----", Instrument.Reed) { Bass = "0..4..", Figure = ".747.7", Beat = s_dance,
            Fill = s_rattle, BeginsWithCymbal = true },
        new("00440033", "7..... ..9.b. 8..... ..b.d. 7..... ..9.b. a..... ......", Instrument.Celesta) { Bass = "0.....", Figure = "....7.", Beat = s_creep,
            Fill = s_rattle, Chords = 1.5f },
        new("00330440", "b-d-e- d-b--- a-c-d- c-a--- b-9-b- d-b-d- e-d-c- b-----", s_organ) { Bass = "0..4.7", Figure = "047747", Beat = s_dance,
            Fill = s_rattle, Second = 0.7f, BeginsWithCymbal = true },

        // The third dancer has turned up after all, and wants to dance it all again from the other side.
        new("00550044", "b--9-- 7----- c--e-- c----- e--b-- 9----- d--b-- 8-----", Instrument.Reed) { Bass = "0.....", Figure = "..4..7", Beat = s_limp },
        new("33005544", "a-c-e- h----- g-e-b- e----- e-c-9- c----- d-f-d- b-----", s_organ) { Bass = "0..4..", Figure = ".747.7", Beat = s_dance,
            Fill = s_rattle, Second = 0.5f, BeginsWithCymbal = true },
        new("05340534", "7..9.. c..9.. a..c.. b..d.. e..b.. g..e.. e..c.. b.....", Instrument.Harp) { Bass = "0.....", Figure = "....7.", Beat = s_creep,
            Chords = 0.7f },
        new("33445544", "a-aca- c-cec- b-bdb- d-dfd- c-cec- e-ege- f-d-b- d-----", Instrument.Reed) { Bass = "0.4.0.", Figure = "047747", Beat = s_dance,
            Fill = s_rattle },
        new("00330440", "e--g-- i--g-- h--e-- c----- g--e-- f--d-- b--8-- 7-----", Instrument.Celesta) { Bass = "0.....", Figure = "..47.7", Beat = s_limp,
            Fill = s_rattle, Chords = 1.2f },
        new("30403054", "e-c-a- b----- d-b-8- 9----- h-e-c- g----- e-c-9- d-----", s_organ) { Bass = "0..4.7", Figure = "..47.7", Beat = s_dance,
            Fill = s_rattle, Second = 0.7f, BeginsWithCymbal = true },
    ])
    { Home = 2, Eighths = 6, Plucked = s_pizzicato, Room = 0.3f, Volume = 0.48f }.Clip();
}
