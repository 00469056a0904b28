/*
 * Writes the title music as five parts that Tune sets one after another, 32 bars of 2.5 seconds or
 * 80 seconds in all, with the first part as the only beginning.
 */
using static Vornhale.Content.Tune;

namespace Vornhale.Content;

/// <summary>The music of the title and the cabin: a slow walk through fresh snow.</summary>
static class TitleMusic
{
    /// <summary>
    /// Each character is an eighth, so a pattern fills one bar. Steps count from the root of the
    /// bar's chord, and b is 11.
    /// </summary>
    const string Walk = "0---4---", Ripple = "0479b974", Drops = "0.4.7.9.";

    /// <summary>
    /// Both share hat and sleigh; s_steps adds a kick on the first eighth.
    /// </summary>
    static readonly Beat s_shuffle = new(Hat: ".x.x.x.x", Sleigh: "..x...x."), s_steps = new("x.......", Hat: ".x.x.x.x", Sleigh: "..x...x.");

    [Asset("Sounds/music_title")]
    static Sound Title() => new("music_title", new Tune("music_title", 96,
    [
        new("05340234", "9---7-4- 5---7-9- a-9-7--- 8-----4- 9---7-4- 9---b--- c---a-9- 8-------", Instrument.Harp) { Bass = Walk, Figure = Drops },
        new("05345340", "9-8-7-4- 5-7-9--- a-9-a-c- b-----8- 9-7-5-7- a---c-a- 8-9-8-6- 7-------", Instrument.Flute) { Bass = Walk, Figure = Ripple,
            Beat = s_shuffle },
        new("30153014", "c-----a- b---9--- a-----8- 9------- c---e--- b-----9- a-9-8--- b-------", Instrument.Celesta) { Bass = Walk, Figure = Ripple,
            Beat = s_steps, Second = 0.6f },
        new("5304", "....9--- ....c--- ....b--- ....8---", Instrument.Celesta) { Chords = 1.3f },
        new("3014", "a-9-7--- 9-----7- 8---a--- 8---6---", Instrument.Flute) { Bass = Walk, Figure = Drops, Second = 0.5f },
    ])
    { BeginsAnywhere = false, Volume = 0.62f, Room = 0.3f }.Clip());
}
