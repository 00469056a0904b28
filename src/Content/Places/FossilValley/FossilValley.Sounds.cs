/*
 * Makes the sounds of the valley in code: a looping wind, the rumble of the volcano and the music.
 * Wind() and FarRumble() cook their clips from layers of noise and tones. Run() strings ten
 * sections into a Tune, each with its own melody, bass, figure and one of the beats that Logs()
 * builds from three drums. The drums must be declared above the beats and s_logs is plucked
 * throughout, so both are shared by the whole piece.
 */
namespace Vornhale.Content;

static partial class FossilValley
{
    /// <summary>
    /// Names the bundle in OldBones() and the folder of the clip in Run(). They have to match for
    /// the music to find its clip, so change it only here.
    /// </summary>
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    /// <summary>Warm air in the ferns, and whatever chirps in them.</summary>
    [Asset(Name + "/wind")]
    static SoundClip Wind() => Track.Cook("wind", 6, -24, t =>
    {
        // Both beds last 7 although the clip lasts 6: the extra 1 equals the seam, so there is
        // still wind to blend across the loop.
        t.Noise(0, 7, 420, 420, 0.2f, 0.62f, 0, 0, 0.5f).Noise(0, 7, 1500, 1500, 0.06f, 0.6f, 0, 0, 0.8f);
        // The last step starts near 5.75, just inside the clip's 6.
        for (var i = 0; i < 26; i++)
        {
            // The remainder is worked out in whole numbers and runs from 0 to 10, which delays a
            // chirp by at most 0.06. Step 1 gives 37 % 11 = 4 and lands at 0.254. The rhythm
            // sounds uneven, yet is the same in every build.
            var at = i * 0.23f + i * 37 % 11 * 0.006f;
            // Six chirps, then three steps of silence, so the insects seem to pause for breath.
            if (i % 9 < 6) t.Noise(at, 0.15f, 4700, 4900, 0.1f, 0.93f, 0.03f, 2, 0.3f);
        }
        // Four calls that slide up by 35 percent, 740 to 999 for the first. Two come from the
        // left, and one on the right answers.
        foreach (var (at, pitch, pan) in (ReadOnlySpan<(float, float, float)>)[(0.9f, 740, -0.7f), (1.2f, 660, -0.7f), (3.7f, 880, 0.6f), (4.6f, 587, 0.2f)])
            t.Tone(at, 0.24f, pitch, pitch * 1.35f, 0.07f, Wave.Triangle, 0.03f, 3, pan, 0.1f);
    }, seam: 1).clip!;

    /// <summary>The volcano, so far away that its rumble arrives late.</summary>
    [Asset("Sounds/far_rumble")]
    static Sound FarRumble() => Track.Cook("far_rumble", 3.4f, -31, t =>
        t.Tone(0, 1.6f, 74, 40, 0.7f, fall: 3).Noise(0, 3.2f, 190, 95, 0.8f, 0.4f, 0.12f, 2, 0.6f).Noise(0.5f, 2.4f, 420, 240, 0.3f, 0.4f, 0.2f, 2.5f, 0.8f));

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject OldBones() => Bundles.Track(Music, "Old Bones");

    /// <summary>A hollow trunk with tongues cut into it.</summary>
    static readonly Instrument s_logs = new(0.6f, 0.002f, 0.12f, new(1, 1, 8), new(2.02f, 0.3f, 12), new(3.9f, 0.42f, 20),
        new(6.3f, 0.1f, 30))
    { Volume = 1.7f };

    /// <summary>
    /// Both logs are a falling tone with a very short knock of noise on top; the rattle has no tone
    /// at all.
    /// </summary>
    static readonly Instrument s_lowLog = new(0.34f, t => t.Tone(0, 0.3f, 150, 128, 0.8f, Wave.Triangle, 0.002f, 7)
        .Noise(0, 0.03f, 900, 600, 0.3f, 0.5f, 0.001f, 7)),
        s_highLog = new(0.24f, t => t.Tone(0, 0.2f, 292, 262, 0.7f, Wave.Triangle, 0.001f, 8).Noise(0, 0.02f, 1700, 1300, 0.3f, 0.5f, 0.001f, 7)),
        s_rattle = new(0.12f, t => t.Noise(0, 0.1f, 5200, 4300, 0.4f, 0.4f, 0.012f, 5));

    /// <summary>
    /// Each pattern has one character per eighth, six to a bar, and x is a hit.
    /// </summary>
    static Tune.Beat Logs(string low, string high, string rattle, string kick = "x.....") =>
        new(kick) { Others = [(s_lowLog, low), (s_highLog, high), (s_rattle, rattle)] };

    /// <summary>
    /// These initialisers read the three drums above, so they can't move up past them.
    /// </summary>
    static readonly Tune.Beat s_walk = Logs("x..x.x", "..x.x.", "x.xx.x"), s_run = Logs("x.xx.x", ".xx.xx", "xxxxxx", "x..x.."),
        s_rest = Logs("x.....", "...x.x", "..x..x", ""), s_roll = Logs("xxxx.x", "..xxxx", "xxxxxx", "x..x..");

    /// <summary>Six-eight time that rocks from one heavy foot to the other, with a reed that dances on top.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 156,
    [
        new("00330634", "7--9-b b-a9-7 a--c-e c-ba-- b--9-7 8-a8-6 a-ca-c b-----", Instrument.Reed) { Bass = "0..4.0", Figure = "047.47", Beat = s_walk,
            Fill = s_roll, BeginsWithCymbal = true },
        new("00330634", "b--d-e e-db-9 c--a-c e-ca-- b-9b-d d-a8-a c-ac-e b-----", Instrument.Reed) { Bass = "0..4.0", Figure = "047.47", Beat = s_walk,
            Fill = s_roll, Second = 0.5f },
        new("63063044", "d--a-8 a--c-a b--9-7 8-ad-- c-ea-c b-9b-7 8--b-8 b-----", Instrument.Flute) { Bass = "0.40.4", Figure = "074747", Beat = s_run,
            Fill = s_roll, BeginsWithCymbal = true },
        new("00660033", "7----- ..9-b- a----- ..8-6- 7----- ..9-b- a----- ------", Instrument.Celesta) { Bass = "0.....", Figure = "0.7.4.", Beat = s_rest,
            Fill = s_roll, Chords = 1.3f },
        new("00330634", "e--b-9 b-9b-d e--c-a c-ac-e b-db-9 a-8a-d c-ec-a b-----", Instrument.Reed) { Bass = "0.40.4", Figure = "047747", Beat = s_run,
            Fill = s_roll, Second = 0.7f, BeginsWithCymbal = true },

        // Over the next hill: the herd walks, runs, drinks, and has seen something.
        new("33006644", "a--c-- e----- b--9-- 7----- a--d-- f----- d--b-- 8-----", Instrument.Flute) { Bass = "0.....", Figure = "0.7.4.", Beat = s_walk },
        new("00330044", "7.79.b 9--7-- a.ac.e c--a-- b.be.g e--b-- d.df.d b-----", Instrument.Harp) { Bass = "0.40.4", Figure = "074747", Beat = s_run,
            Fill = s_roll, Second = 0.4f, BeginsWithCymbal = true },
        new("66336600", "f----- d--a-- e----- c--a-- h----- f--d-- e----- b-----", Instrument.Celesta) { Bass = "0.....", Figure = "0..7..", Beat = s_rest,
            Chords = 1.9f },
        new("00663344", "b-bb-9 b----- a-aa-8 a----- c-cc-a e----- d-dd-b f-----", Instrument.Reed) { Bass = "0..4.0", Figure = "047.47", Beat = s_walk,
            Fill = s_roll },
        new("30463046", "e-ca-c b--9-- f-db-d a--d-- h-ec-e g--e-- i-fd-f h-----", Instrument.Flute) { Bass = "0.40.4", Figure = "047747", Beat = s_run,
            Fill = s_roll, Second = 0.6f, BeginsWithCymbal = true },
    ])
    { Home = 1, Eighths = 6, Plucked = s_logs }.Clip();
}
