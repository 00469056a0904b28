namespace Vornhale.Content;

static partial class Moon
{
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    /// <summary>There is no wind: only his own breath, and somebody on the radio who has forgotten to switch it off.</summary>
    [Asset(Name + "/wind")]
    static SoundClip Breath() => Track.Cook("wind", 8, -27, t =>
    {
        for (var i = 0; i < 3; i++)
        {
            var at = 0.3f + i * 2.9f;
            t.Noise(at, 1.1f, 640, 1250, 0.5f, 0.5f, 0.45f, 2.6f).Noise(at + 1.35f, 1.2f, 1000, 420, 0.6f, 0.45f, 0.2f, 2.8f);
        }
        t.Noise(0, 9, 2600, 2600, 0.02f, 0.7f, 0, 0, 0.7f);
        foreach (var (at, pitch) in (ReadOnlySpan<(float, float)>)[(2.2f, 1320), (5.4f, 990)])
        {
            t.Tone(at, 0.09f, pitch, pitch, 0.12f, Wave.Sine, 0.004f, 1, 0.5f).Noise(at + 0.12f, 0.5f, 1700, 1500, 0.16f, 0.75f, 0.03f, 2, 0.5f);
            for (var word = 0; word < 4; word++)
                t.Tone(at + 0.16f + 0.1f * word, 0.09f, 210 + 70 * FacetMesh.Hash(word, at), 190, 0.08f, Wave.Saw, 0.02f, 2, 0.5f);
        }
    }, seam: 1).clip!;

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject OneSmallHop() => Bundles.Track(Music, "One Small Hop");

    /// <summary>Instruments, among them one that glows softly like a lamp, a heart beating in a helmet, and falling dust.</summary>
    static readonly Instrument s_lamp = new(1.9f, 0.012f, 0.4f, new(1, 1, 1.8f), new(1.004f, 0.6f, 1.8f), new(2, 0.22f, 3.2f),
        new(3.01f, 0.08f, 5))
    { Volume = 0.9f },
        s_voice = new(3, 0.16f, 0.5f, new(1, 1, 0.12f), new(1.006f, 0.8f, 0.12f), new(2.003f, 0.2f, 0.4f), new(3, 0.06f, 0.8f)) { Volume = 0.6f },
        s_void = new(3.8f, 0.8f, 1, new(0.5f, 0.8f, 0.02f), new(0.503f, 0.8f, 0.02f), new(1, 0.6f, 0.02f), new(1.005f, 0.6f, 0.02f), new(2.01f, 0.14f, 0.05f)),
        s_pulse = new(0.6f, t => t.Tone(0, 0.55f, 78, 44, 1, Wave.Sine, 0.006f, 4).Tone(0, 0.1f, 160, 90, 0.2f, Wave.Triangle, 0.003f, 6)),
        s_grain = new(0.12f, t => t.Noise(0, 0.1f, 6200, 4200, 0.3f, 0.6f, 0.004f, 6));

    static Tune.Beat Pulse(string pulse, string grain, string snare = "") => new("", snare) { Others = [(s_pulse, pulse), (s_grain, grain)] };

    static readonly Tune.Beat s_float = Pulse("x.....x.", "..x...x."), s_glide = Pulse("x..x..x.", "x.x.x.x."), s_hold = Pulse("x.......", "....x..."),
        s_land = Pulse("x.x.x.xx", "xxxxxxxx", "......x.");

    /// <summary>Arpeggios that go up and take their time to come down.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 118,
    [
        new("00440055", "b---e--- g-----e- f---d--- b------- b---e--- g---i--- j-----g- e-------", s_lamp) { Bass = "0.......", Figure = "0479b974",
            Beat = s_float, Fill = s_land, BeginsWithCymbal = true },
        new("55330044", "e-c-e-g- e---c--- a-c-e--- c---a--- b-9-b-e- g---e--- d-f-d-b- 8-------", s_voice) { Bass = "0..0..4.", Figure = "04797b97",
            Beat = s_glide, Fill = s_land, Second = 0.45f },
        new("00335544", "i------- g------- h------- e------- g------- e------- f------- d-------", s_lamp) { Bass = "0.......", Figure = "0.4.9.7.",
            Beat = s_hold, Fill = s_land, Chords = 1.7f },
        new("00445533", "b-e-g-e- i---g--- f-d-f-b- d------- e-g-j-g- e---c--- c-e-h-e- c-------", s_voice) { Bass = "0..0..4.", Figure = "0479b979",
            Beat = s_glide, Fill = s_land, Second = 0.55f, BeginsWithCymbal = true },

        // The far side: somebody calls across a crater, and then everything sets out at once.
        new("53405340", "c-----e- a------- b-----d- b------- e---c--- c---a--- d---b--- 9-------", Instrument.Flute) { Bass = "0.......", Figure = "0.7.4.7.",
            Beat = s_hold, Fill = s_land, Chords = 1.4f },
        new("33440055", "..a-c-e- h---e--- ..b-d-f- i---f--- ..9-b-e- g---e--- ..9-c-e- g-e-c---", Instrument.Harp) { Bass = "0.4.0.4.", Figure = "04797974",
            Beat = s_glide, Fill = s_land, Second = 0.5f, BeginsWithCymbal = true },
    ])
    { Home = -4, Pad = s_void, Plucked = s_lamp, Room = 0.34f }.Clip();
}
