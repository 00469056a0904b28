/*
 * Builds the shop's sounds in two ways: the waltz is written out as a Tune, and the rest are
 * recipes that add tones and noises to a Track. Volumes in a recipe only balance its parts, as the
 * loudness given to Track.Cook scales the finished mix. Notes take their pitch from Scale, which
 * keeps them in one key. Whatever a recipe adds beyond its stated length is dropped, so the times
 * must fit inside it.
 */
namespace Vornhale.Content;

/// <summary>Sounds of the shop, from its music box to the ice that bursts.</summary>
static class ShopSounds
{
    /// <summary>The waltz of a music box, for anyone who cannot decide.</summary>
    [Asset("Sounds/music_shop")]
    static Sound Waltz() => new("music_shop", new Tune("music_shop", 126,
    [
        new("03450340", "9---b- c---b- 9---7- 5----- 7---9- b---9- 8---6- 7-----", Instrument.Celesta) { Figure = "0.4.7.", Chords = 0 },
        new("05340345", "e---c- b---9- a---c- b----- 9-b-c- e---c- b---8- 9-----", Instrument.Celesta) { Figure = "0.4.9.", Chords = 0, Second = 0.5f },
        new("53045340", "c--b9- 7----- a--97- 5----- 7-9-a- b---9- 8-9-6- 7-----", Instrument.Celesta) { Figure = "047479", Chords = 0 },
        new("04530450", "5-7-9- b----- c-b-9- 7----- 9-7-5- 4---7- 5-4-2- 4-----", Instrument.Celesta) { Figure = "0.4.7.", Chords = 0 },
        new("34503453", "c---e- g---e- d---b- 9----- b---d- e---c- b-9-7- 9-----", Instrument.Celesta) { Figure = "0.4.9.", Chords = 0, Second = 0.5f },
        new("53450340", "9--7-5 4----- 7--5-4 2----- 5-7-9- 8---6- 7-6-4- 5-----", Instrument.Celesta) { Figure = "047479", Chords = 0 },
    ])
    { Eighths = 6, BeginsAnywhere = false, Volume = 0.6f, Room = 0.22f, Home = 7, Plucked = Instrument.Celesta }.Clip());

    /// <summary>The purse's clasp, two sad falling notes, and the moth's wings.</summary>
    [Asset("Sounds/purse_empty")]
    static Sound EmptyPurse() => Track.Cook("purse_empty", 1.6f, -20, t =>
    {
        // Step 13 is about 554 Hz and step 9 about 370 Hz, so the second note lies a fifth lower.
        t.Noise(0, 0.05f, 3200, 2100, 0.5f, 0.4f, 0.001f, 6).Note(0.12f, 0.4f, Scale.Pitch(13), 0.35f, Wave.Pluck)
            .Note(0.3f, 0.6f, Scale.Pitch(9), 0.35f, Wave.Pluck);
        // Sixteen beats fade from 0.16 to 0.04, and the last ends at 1.465 of the 1.6 seconds. A
        // 21st would have no volume left.
        for (var i = 0; i < 16; i++) t.Noise(0.75f + i * 0.045f, 0.04f, 1500, 900, 0.16f - i * 0.008f, 0.3f, 0.008f, 5);
    });

    [Asset("Sounds/shop_arrival")]
    static Sound Arrival() => Track.Cook("shop_arrival", 0.5f, -24, t =>
        t.Tone(0, 0.16f, 170, 70, 0.6f, fall: 6).Noise(0, 0.05f, 900, 500, 0.3f, 0.3f, 0.002f, 6)
            .Note(0.03f, 0.42f, Scale.Pitch(18), 0.16f, Wave.Bell, 0.001f, 7));

    // ---- something is bought ----

    /// <summary>Coins are flying: it sounds like clockwork being overwound, faster and faster.</summary>
    [Asset("Sounds/coin_rain")]
    static Sound CoinRain() => Track.Cook("coin_rain", 4, -25, t =>
    {
        // The gap shrinks by 2.5% after each click and reaches its floor of 0.035 after about 3
        // seconds. Stopping at 3.95 lets the last click, 0.03 long, end within the recording.
        for (float at = 0, step = 0.11f; at < 3.95f; at += step, step = Math.Max(0.035f, step * 0.975f))
            t.Noise(at, 0.03f, 2600 + 500 * at, 1500 + 300 * at, 0.4f, 0.5f, 0.001f, 7);
        t.Tone(0, 4, 90, 260, 0.12f, Wave.Triangle, 0.8f, 0);
    });

    /// <summary>A coin strikes the ice. The longer it has been raining coins, the higher the note.</summary>
    public static Sound Strike(int number) => Track.Cook("strike_" + number, 0.7f, -20, t =>
        t.Note(0, 0.65f, Scale.Pitch(14 + number), 0.45f, Wave.Bell, 0.001f, 6).Note(0, 0.3f, Scale.Pitch(21 + number), 0.2f, Wave.Pluck, 0.001f, 8)
            .Noise(0, 0.04f, 5200, 3600, 0.16f, 0.3f, 0.001f, 6));

    [Asset("Sounds/ice_crack_1")]
    static Sound Crack() => Crack("ice_crack_1", 1);

    [Asset("Sounds/ice_crack_2")]
    static Sound LowCrack() => Crack("ice_crack_2", 0.8f);

    [Asset("Sounds/ice_crack_3")]
    static Sound HighCrack() => Crack("ice_crack_3", 1.25f);

    /// <summary>
    /// The factor scales pitches but not times, so all three cracks share one rhythm. Their names
    /// are equally long, which gives Track the same seed and thus the same noise: only pitch tells
    /// them apart.
    /// </summary>
    static Sound Crack(string name, float pitch) => Track.Cook(name, 0.4f, -21, t =>
        t.Noise(0, 0.03f, 5200 * pitch, 2600 * pitch, 0.7f, 0.25f, 0.001f, 7).Noise(0.035f, 0.05f, 3600 * pitch, 1500 * pitch, 0.5f, 0.35f, 0.001f, 6)
            .Tone(0.01f, 0.3f, 2300 * pitch, 1500 * pitch, 0.13f, Wave.Bell, 0.001f, 9).Noise(0.1f, 0.04f, 4400 * pitch, 2500 * pitch, 0.3f, 0.4f, 0.001f, 7));

    /// <summary>The ice bursts: glass, a deep thump, and the whole chord.</summary>
    [Asset("Sounds/ice_burst")]
    static Sound Burst() => Track.Cook("ice_burst", 2.8f, -14, t =>
    {
        t.Noise(0, 0.3f, 5200, 1500, 0.7f, 0.1f, 0.001f, 5).Tone(0, 0.4f, 130, 48, 0.7f, fall: 5).Noise(0.02f, 1.2f, 7200, 4800, 0.22f, 0.3f, 0.005f, 5);
        ReadOnlySpan<int> shards = [30, 27, 33, 29, 35, 31, 28, 34];
        // The remainder of i by 3 places the shards left, middle and right in turn, at -0.6, 0 and
        // 0.6.
        for (var i = 0; i < shards.Length; i++) t.Note(0.07f + i * 0.067f, 0.3f, Scale.Pitch(shards[i]), 0.07f, Wave.Bell, 0.001f, 8, pan: i % 3 * 0.6f - 0.6f);
        ReadOnlySpan<int> chord = [7, 11, 14, 16, 18, 21];
        // The steps are D, A, D, F sharp, A and D, rolled upwards from left to right, 0.018
        // seconds apart.
        for (var i = 0; i < chord.Length; i++)
            t.Note(0.05f + i * 0.018f, 2.5f, Scale.Pitch(chord[i]), 0.24f, i < 2 ? Wave.Pluck : Wave.Bell, 0.001f, 3.2f, pan: i * 0.24f - 0.6f);
    });
}
