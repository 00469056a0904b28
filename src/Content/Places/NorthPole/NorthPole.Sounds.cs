namespace Vornhale.Content;

static partial class NorthPole
{
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    /// <summary>A thin wind over a great plain, and water that laps at its edge.</summary>
    [Asset(Name + "/wind")]
    static SoundClip Wind() => Track.Cook("wind", 7, -24, t =>
    {
        t.Noise(0, 8, 560, 560, 0.16f, 0.74f, 0, 0, 0.5f).Noise(0, 8, 1750, 1750, 0.05f, 0.86f, 0, 0, 0.9f);
        for (var i = 0; i < 9; i++)
        {
            var at = i * 0.78f + 0.3f * FacetMesh.Hash(i, 3);
            t.Noise(at, 0.7f, 420 + 200 * FacetMesh.Hash(i, 4), 900, 0.2f, 0.4f, 0.2f, 4, FacetMesh.Hash(i, 5) * 1.6f - 0.8f)
                .Tone(at + 0.25f, 0.06f, 520 + 300 * FacetMesh.Hash(i, 6), 880, 0.05f, Wave.Sine, 0.01f, 5, 0.5f - FacetMesh.Hash(i, 7));
        }
    }, seam: 1).clip!;

    /// <summary>Snow so cold that it squeaks.</summary>
    [Asset(Name + "/snow_slide")]
    static SoundClip SnowSlide() => Track.Cook("snow_slide", 2.2f, -25, t => t.Noise(0, 2.8f, 3100, 3100, 0.2f, 0.2f, 0, 0, 0.35f)
        .Noise(0, 2.8f, 1250, 1250, 0.07f, 0.7f, 0, 0, 0.4f), seam: 0.5f).clip!;

    /// <summary>Miles of ice, settling now and then.</summary>
    [Asset("Sounds/ice_groan")]
    static Sound Groan() => Track.CookThree("ice_groan", 4.2f, -30, t =>
    {
        t.Tone(0, 1.1f, 950, 130, 0.5f, Wave.Sine, 0.002f, 4, -0.5f, 0.1f).Tone(0.06f, 1.6f, 520, 74, 0.6f, Wave.Sine, 0.004f, 3, 0.4f);
        t.Noise(0, 0.05f, 4200, 1800, 0.4f, 0.4f, 0.001f, 7).Noise(0.1f, 3.6f, 210, 110, 0.5f, 0.55f, 0.2f, 2.4f);
        t.Tone(1.4f, 1.5f, 340, 96, 0.24f, Wave.Sine, 0.01f, 3, 0.7f).Tone(2.1f, 0.8f, 1300, 240, 0.12f, Wave.Sine, 0.002f, 5, -0.8f);
    });

    /// <summary>A long breath out, through a hole as large as a hat.</summary>
    [Asset("Sounds/whale")]
    static Sound WhaleBreath() => Track.Cook("whale", 2.4f, -16, t =>
        t.Noise(0, 1.2f, 700, 1900, 0.8f, 0.25f, 0.05f, 3).Noise(0.05f, 0.9f, 3200, 2100, 0.3f, 0.15f, 0.08f, 4)
            .Tone(0.9f, 1.4f, 196, 294, 0.35f, Wave.Triangle, 0.25f, 2.4f).Tone(0.95f, 1.3f, 98, 147, 0.3f, Wave.Sine, 0.25f, 2.4f));

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject ThinIce() => Bundles.Track(Music, "Thin Ice");

    /// <summary>Instruments, among them a wet finger on the rim of a glass, small bells, and men humming, far down.</summary>
    static readonly Instrument s_glass = new(2.6f, 0.02f, 0.35f, new(1, 1, 0.7f), new(1.003f, 0.5f, 0.7f), new(2.01f, 0.24f, 1.6f), new(4.02f, 0.2f, 4),
        new(6.05f, 0.08f, 8))
    { Volume = 0.72f },
        s_bells = new(2.2f, 0.001f, 0.5f, new(1, 1, 2), new(2, 0.5f, 3), new(2.76f, 0.34f, 4), new(5.4f, 0.3f, 7), new(8.9f, 0.1f, 14)) { Volume = 0.8f },
        s_choir = new(3.6f, 0.5f, 0.8f, new(0.5f, 0.9f, 0.05f), new(0.502f, 0.7f, 0.05f), new(1, 0.8f, 0.05f), new(1.006f, 0.7f, 0.05f), new(1.5f, 0.16f, 0.1f),
            new(2.004f, 0.26f, 0.1f), new(3.01f, 0.07f, 0.2f)),
        s_icicles = new(0.3f, t => t.Note(0, 0.28f, 3136, 0.3f, Wave.Bell, 0.001f, 7).Note(0.01f, 0.2f, 4699, 0.16f, Wave.Bell, 0.001f, 9)),
        s_drum = new(0.7f, t => t.Tone(0, 0.65f, 92, 50, 0.9f, Wave.Sine, 0.003f, 4).Noise(0, 0.08f, 700, 300, 0.35f, 0.3f, 0.001f, 6));

    static Tune.Beat Frost(string drum, string icicles, string snare = "", string sleigh = "") =>
        new("", snare, "", sleigh) { Others = [(s_drum, drum), (s_icicles, icicles)] };

    static readonly Tune.Beat s_drift = Frost("x.....x.", "..x...x."), s_flee = Frost("x..x..x.", "..x...x.", "....x...", "x.x.x.x."),
        s_still = Frost("x.......", "....x..."), s_break = Frost("x..x.xxx", "..x...xx", "....x.xx", "xxxxxxxx");

    /// <summary>Wide and cold, but the drum has seen the wave.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 132,
    [
        new("00630063", "e---b--- c-b-9--- d---f-d- c---a--- b-c-e--- g---e-b- f-d-a--- c-------", s_glass) { Bass = "0..0..0.", Figure = "04797974",
            Beat = s_drift, Fill = s_break, BeginsWithCymbal = true },
        new("53065344", "e-ec-9-c a---c-e- b-bc-b-9 a---8--- e-ec-e-g e---c-a- b-d-f-d- b-------", s_glass) { Bass = "0..0..4.", Figure = "04797974",
            Beat = s_flee, Fill = s_break, Second = 0.5f },
        new("04360436", "g------- f-----d- e-----c- d------- g------- i-----f- e-----c- d-------", s_bells) { Bass = "0.......", Figure = "0.4.7.9.",
            Beat = s_still, Fill = s_break, Chords = 1.6f },
        new("00635306", "e-eb-9-b e---g-e- f-fd-a-d e---c-a- c-ce-g-e e---c-a- b-bc-e-g f-------", s_glass) { Bass = "0..0..4.", Figure = "04797974",
            Beat = s_flee, Fill = s_break, Second = 0.6f, BeginsWithCymbal = true },

        // The wave is out of sight for a while. Then it is not.
        new("05360534", "b------- c---e--- a---c--- d------- g---e--- c---9--- a---c--- d-------", Instrument.Flute) { Bass = "0...4...", Figure = "0.4.7.4.",
            Beat = s_drift, Chords = 1.3f },
        new("66330044", "d.d-f.d- h---f--- c.c-e.c- h---e--- b.b-e.b- g---e--- b.b-d.b- f-------", Instrument.Reed) { Bass = "0.0.4.0.", Figure = "04740474",
            Beat = s_flee, Fill = s_break, BeginsWithCymbal = true },
        new("30463046", "e-c-a--- e-b-9--- f-d-b--- f-d-a--- h-e-c--- g-e-b--- i-f-d--- h-------", s_bells) { Bass = "0..0..4.", Figure = "0.4.7.9.",
            Beat = s_drift, Fill = s_break, Second = 0.4f },
    ])
    { Home = -3, Pad = s_choir, Plucked = s_bells, Room = 0.3f }.Clip();
}
