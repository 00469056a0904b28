namespace Vornhale.Content;

static partial class StormCanyon
{
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    /// <summary>A dry wind that whistles round corners, and a cricket that has not given up.</summary>
    [Asset(Name + "/wind")]
    static SoundClip Wind() => Track.Cook("wind", 6, -23, t =>
    {
        t.Noise(0, 7, 360, 360, 0.24f, 0.6f, 0, 0, 0.6f).Noise(0, 7, 980, 1060, 0.06f, 0.93f, 0, 0, 0.9f);
        for (var i = 0; i < 12; i++)
        {
            var at = 0.5f + i / 4 * 1.9f + i % 4 * 0.09f;
            t.Noise(at, 0.05f, 5200, 5300, 0.08f, 0.95f, 0.01f, 3);
        }
    }, seam: 1).clip!;

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject LastTrain() => Bundles.Track(Music, "Last Train West");

    /// <summary>Plucked close to the bridge, with a twang.</summary>
    static readonly Instrument s_banjo = new(0.8f, 0.001f, 0.1f, new(1, 1, 5), new(2, 0.9f, 6), new(3.01f, 0.7f, 7), new(4.02f, 0.6f, 9), new(5.04f, 0.42f, 11),
        new(7.1f, 0.2f, 16))
    { Volume = 1.1f };

    /// <summary>Percussion: a whip that cracks and echoes, hoofs, and spurs.</summary>
    static readonly Instrument s_whip = new(0.5f, t => t.Noise(0, 0.07f, 900, 5200, 0.6f, 0.4f, 0.05f, 2).Noise(0.07f, 0.05f, 5400, 2600, 0.9f, 0.3f, 0.001f, 8)
        .Noise(0.3f, 0.1f, 2800, 1500, 0.16f, 0.4f, 0.002f, 6)),
        s_hoof = new(0.12f, t => t.Tone(0, 0.1f, 620, 380, 0.6f, Wave.Triangle, 0.001f, 8).Noise(0, 0.03f, 1500, 900, 0.3f, 0.4f, 0.001f, 8)),
        s_spur = new(0.2f, t => t.Tone(0, 0.16f, 4200, 4150, 0.16f, Wave.Triangle, 0.001f, 8).Noise(0, 0.05f, 7400, 7000, 0.2f, 0.5f, 0.001f, 7));

    static Tune.Beat Riding(string hoofs, string spur, string whip, string kick) => new(kick) { Others = [(s_hoof, hoofs), (s_spur, spur), (s_whip, whip)] };

    static readonly Tune.Beat s_trot = Riding("x.xxx.xx", "....x...", "", "x...x..."), s_gallop = Riding("x.xxx.xx", "..x...x.", "", "x..xx.x."),
        s_halt = Riding("x.......", "....x...", "", ""), s_crack = Riding("x.xxx.xx", "..x...x.", "....x...", "x.x.x.x.");

    /// <summary>A gallop towards the sunset, with somebody in the saddle who can play the mouth organ.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 150,
    [
        new("00334400", "7---a-b- a---7--- 5-7-a--- 7------- 7---a-b- d---b-a- b---8--- 7-------", Instrument.Reed) { Bass = "0...4...", Figure = ".47..47.",
            Beat = s_trot, Fill = s_crack, BeginsWithCymbal = true },
        new("00334400", "e---d-b- a---b--- a-7-5-7- 7---a--- e---d-b- d---b-a- 8-b-8--- 7-------", Instrument.Reed) { Bass = "0.0.4.0.", Figure = "047.047.",
            Beat = s_gallop, Fill = s_crack, Second = 0.5f },
        new("55334400", "c-cac-e- c-a-c--- a-a7a-c- a-7-a--- b-b8b-d- b-8-b--- 7-9-b-9- 7-------", Instrument.Harp) { Bass = "0.4.0.4.", Figure = "04740474",
            Beat = s_gallop, Fill = s_crack, BeginsWithCymbal = true },
        new("00550044", "7------- ......9- a------- ......8- 7------- ....9-b- 8------- --------", Instrument.Flute) { Bass = "0.......", Figure = "0..7..4.",
            Beat = s_halt, Fill = s_crack, Chords = 2 },
        new("00334400", "e-ede-g- e---b--- a-aca-c- e---a--- g-gfe-d- e---b-a- b-d-b-8- 7-------", Instrument.Reed) { Bass = "0.4.0.4.", Figure = "04740474",
            Beat = s_gallop, Fill = s_crack, Second = 0.7f, BeginsWithCymbal = true },

        // Night at the fire, then hoofs behind, then the long way home.
        new("55005544", "c---e--- c---9--- b---9--- 7------- c---e--- g---e--- f---d--- b-------", Instrument.Harp) { Bass = "0...4...", Figure = ".47..47.",
            Beat = s_halt, Fill = s_trot, Chords = 1.5f },
        new("33445500", "a.aca.a. e---c-a- b.bdb.b. f---d-b- c.cec.c. g---e-c- i---g--- e-------", Instrument.Flute) { Bass = "0.0.4.0.", Figure = "047.047.",
            Beat = s_gallop, Fill = s_crack, Second = 0.5f, BeginsWithCymbal = true },
        new("04530434", "b-9-7-9- 8-b-d--- c-e-g-e- c---a--- 9-b-e-b- d-b-8--- a-c-e-c- b-------", Instrument.Reed) { Bass = "0...4...", Figure = "04740474",
            Beat = s_trot, Fill = s_crack },
    ])
    { Home = -1, Plucked = s_banjo }.Clip();
}
