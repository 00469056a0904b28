/*
 * Makes the mountain's own sounds in code: wind and sliding snow from layers of noise, and the
 * music from strings in which each character is one step. Way writes the tune once, as a list of
 * parts that share a few beats and figures. Run plays those parts as they are, while RunWithBells
 * first makes copies with bells in the beat and quieter chords, so a change to Way reaches both,
 * and the shared beats stay untouched. Both run at 138, a number that is written twice and has to
 * be kept equal by hand if the two should stay equally fast.
 */
namespace Vornhale.Content;

static partial class FrostPeaks
{
    /// <summary>
    /// Gives "music_frost_peaks", which names the bundle in FirstTracks and begins the path of the
    /// clip inside it, "music_frost_peaks/music_run". The December clip has the same name under
    /// "december/". It has to be a constant, as attributes accept nothing else, and so does Id,
    /// from which it is made.
    /// </summary>
    const string Music = "music_" + Id;

    // ---- the place: each clip replaces the shared sound of the same name while the player is here ----

    [Asset(Name + "/wind")]
    static SoundClip Wind() => Track.Cook("wind", 4, -23, t => t.Noise(0, 5, 480, 480, 0.2f, 0.66f, 0, 0, 0.5f)
        .Noise(0, 5, 1300, 1300, 0.08f, 0.72f, 0, 0, 0.8f), seam: 1).clip!;

    /// <summary>
    /// The noise has to last for the clip and its seam together: 2.4 + 0.5 = 2.9, and both layers
    /// run from 0 to 3. Wind does the same with 4 + 1 = 5. If the clip or the seam gets longer,
    /// lengthen both layers too, or the seam would have too little sound to work with.
    /// </summary>
    [Asset(Name + "/snow_slide")]
    static SoundClip SnowSlide() => Track.Cook("snow_slide", 2.4f, -25, t => t.Noise(0, 3, 2300, 2300, 0.2f, 0.1f, 0, 0, 0.35f)
        .Noise(0, 3, 520, 520, 0.09f, 0.25f, 0, 0, 0.3f), seam: 0.5f).clip!;

    // ---- its music, chosen by the mission ----

    [Asset("Music/" + Id)]
    static SceneObject FirstTracks() => Bundles.Track(Music, "First Tracks");

    /// <summary>
    /// Each is one bar of eight steps, as long as a row of a beat and as one group of the melodies
    /// in Way, so a new one needs eight characters too. They differ in how busy they are: Pedal has
    /// a note on two of its steps, Gallop and Skip on six, and Rush on all eight. Way uses the
    /// first two for Bass and the other two for Figure.
    /// </summary>
    const string Gallop = "0.007.04", Pedal = "0...0...", Skip = "047.974.", Rush = "04794974";

    /// <summary>
    /// The beats go in pairs. s_roll is s_drive with one more stroke at the end of its second row
    /// and a fifth row added, so as a Fill it continues the same pattern; each part of Way that has
    /// s_drive as its Beat has s_roll as its Fill. Parts on s_light have either s_build or no Fill.
    /// An empty string keeps the place of a row that is not played, because the rows are told apart
    /// by their order.
    /// </summary>
    static readonly Tune.Beat s_drive = new("x..xx...", "..x...x.", "xxxxxxxx", ".x.x.x.x"), s_light = new("x...x...", "", "..x...x.", ".x.x.x.x"),
        s_roll = new("x..xx...", "..x...xx", "xxxxxxxx", ".x.x.x.x", "....x.xx"), s_build = new("x.x.x.x.", "xxxxxxxx", "", ".x.x.x.x");

    /// <summary>Quicker than the title's music, as if out of breath, and softer, as players must hear everything else.</summary>
    [Asset(Music + "/music_run")]
    static SoundClip Run() => new Tune("music_run", 138, Way()).Clip();

    /// <summary>The tune in December, when somebody has hung bells on everything that moves.</summary>
    [Asset("december/" + Music)]
    static SoundClip RunWithBells() => new Tune(Music + "_december", 138, [.. Way().Select(static part => part with
    {
        Beat = part.Beat! with { Others = [(Instrument.Sleigh, "x.x.x.x.")] },
        Chords = 0.8f * part.Chords,
    })])
    { Plucked = s_chimes, Volume = 0.41f }.Clip();

    /// <summary>Small chimes, an octave above what is written.</summary>
    static readonly Instrument s_chimes = new(1.8f, 0.001f, 0.5f, new(2, 1, 2.4f), new(4, 0.42f, 4), new(5.52f, 0.3f, 6),
        new(10.8f, 0.16f, 11))
    { Volume = 1.5f };

    /// <summary>
    /// Each part has eight chords, one digit for each, and a melody of eight groups with eight
    /// steps, 64 in all; the spaces only part the groups for the reader. A part with a missing step
    /// would no longer line up with its chords. Each part must also set Beat, because RunWithBells
    /// copies it using "with", which fails on null. It leaves Fill alone, and multiplies Chords by
    /// 0.8, so 1.4 becomes 1.12. The third and sixth parts are the same tune but for the last bar,
    /// which ends on b the first time and on d the second, with a stronger Second.
    /// </summary>
    static Tune.Part[] Way() =>
    [
        new("00345534", "7-79-7b- 9---7-4- 5-57-5a- 8---6-4- 5-57-59- c---9-7- a-ac-a7- 8-9-8---", Instrument.Harp) { Bass = Gallop, Figure = Skip,
            Beat = s_drive, Fill = s_roll, BeginsWithCymbal = true },
        new("00345344", "7-79-7b- 9-9-b-9- a-ac-a7- b---8-6- 9-97-95- a---c-a- b-b-8-b- d-------", Instrument.Reed) { Bass = Gallop, Figure = Skip,
            Beat = s_drive, Fill = s_roll },
        new("04530434", "e---b-9- 8---b-d- e---c-9- c-----a- 9-b-e--- d---b-8- a-c-e-c- b-------", Instrument.Reed) { Bass = Gallop, Figure = Rush,
            Beat = s_drive, Fill = s_roll, Second = 0.6f, BeginsWithCymbal = true },
        new("55331144", "9------- ....c-9- a------- ....c--- 8------- ....a-c- b------- --------", Instrument.Celesta) { Bass = Pedal, Figure = Skip,
            Beat = s_light, Fill = s_build, Chords = 1.4f },
        new("53045314", "5-79---7 a---7-5- 4-79---b b---8-6- 9-97-95- a-ac-ac- c-a-8-a- b-d-b-8-", Instrument.Flute) { Bass = Gallop, Figure = Rush,
            Beat = s_drive, Fill = s_roll, BeginsWithCymbal = true },
        new("04530434", "e---b-9- 8---b-d- e---c-9- c-----a- 9-b-e--- d---b-8- a-c-e-c- d-------", Instrument.Reed) { Bass = Gallop, Figure = Rush,
            Beat = s_drive, Fill = s_roll, Second = 0.8f, BeginsWithCymbal = true },

        // Another way down: it begins in the shade, and ends with a livelier version of the last tune above.
        new("05315304", "b---9-7- c-----9- a---7-5- 8-----a- 9-7-5-7- a-----7- 7-9-b-9- 8-------", Instrument.Flute) { Bass = Pedal, Figure = Skip,
            Beat = s_light, Chords = 1.3f },
        new("05315344", "e---b-9- c---e-c- a---c-a- f---c-a- 9-c-e-c- a-c-e-c- d---b-8- d-b-8-b-", Instrument.Reed) { Bass = Gallop, Figure = Skip,
            Beat = s_drive, Fill = s_roll, Second = 0.5f, BeginsWithCymbal = true },
        new("33005544", "a-c-e--- ....c-a- b-9-7--- ....9-b- c-e-c--- ....9-c- b-d-b--- 8-------", Instrument.Celesta) { Bass = Gallop, Figure = Skip,
            Beat = s_light, Chords = 1.2f },
        new("00330044", "7---b--- ....9-7- a---c--- ....a-7- b---e--- ....b-9- b---d--- b-8-b-d-", Instrument.Harp) { Bass = Gallop, Figure = Rush,
            Beat = s_light, Fill = s_build },
        new("04530434", "e-b-9-b- d-b-8-b- c-9-5-9- a-c-a-7- 9-b-e-b- d-b-8-d- c-a-7-a- d-------", Instrument.Flute) { Bass = Gallop, Figure = Rush,
            Beat = s_drive, Fill = s_roll, Second = 0.6f, BeginsWithCymbal = true },
    ];
}
