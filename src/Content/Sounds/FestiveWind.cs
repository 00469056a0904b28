namespace Vornhale.Content;

/// <summary>What the wind carries on the days when a mountain dresses up: riders who jump high enough hear where everybody else is.</summary>
static class FestiveWind
{
    public static FrostPeaksEnvironmentModifier.BundlesModifier By(string place) => new()
    {
        m_bundlesType = place,
        m_bundles = [.. new[] { place, place + "_newyear", place + "_football" }.Select(name => AssetStore.Load<Bundle>("Bundles/" + name)!)],
    };

    [AssetForEach("Bundles/*_newyear", new[] { Place.Folder })]
    static Bundle NewYear(string place) => New(place, "newyear");

    [AssetForEach("Bundles/*_football", new[] { Place.Folder })]
    static Bundle Football(string place) => New(place, "football");

    /// <summary>All the usual sounds of the place, but with the wind of that day.</summary>
    static Bundle New(string place, string day) => new(place + "_" + day)
    {
        basePath = place,
        platforms = [new() { mode = Bundle.Mode.BundledResources }],
        makeIndex = () =>
        {
            var sounds = Bundles.Sounds(place);
            foreach (var wind in sounds.audioClips)
                if (wind.obj is SoundClip { Name: "wind" }) wind.obj = AssetStore.Load<SoundClip>("Winds/" + day);
            return sounds;
        },
    };

    /// <summary>Somebody else's rockets, a valley away.</summary>
    [Asset("Winds/newyear")]
    static SoundClip Rockets() => Track.Cook("wind_newyear", 7, -23, t =>
    {
        t.Noise(0, 8, 520, 520, 0.14f, 0.66f, 0, 0, 0.5f);
        for (var i = 0; i < 6; i++)
        {
            var at = 0.3f + 1.13f * i + 0.37f * (i % 2);
            t.Tone(at, 0.55f, 900 + 130 * (i % 3), 2100 + 170 * (i % 4), 0.03f, Wave.Sine, 0.1f, 1, 0.6f * (i % 3 - 1), 0.03f);
            t.Noise(at + 0.6f, 0.5f, 420, 160, 0.5f, 0.3f, 0.004f, 6);
            for (var k = 0; k < 7; k++) t.Noise(at + 0.72f + 0.06f * k + 0.02f * (k * i % 3), 0.05f, 3200, 2400, 0.16f - 0.015f * k, 0.3f, 0.001f, 6);
        }
    }, seam: 1).clip!;

    /// <summary>A full stadium sees him jump. It sings as well as stadiums do.</summary>
    [Asset("Winds/football")]
    static SoundClip Stadium() => Track.Cook("wind_football", 6, -22, t =>
    {
        t.Noise(0, 7, 460, 460, 0.22f, 0.6f, 0, 0, 0.35f).Noise(0, 7, 880, 880, 0.18f, 0.7f, 0, 0, 0.45f).Noise(0, 7, 2600, 2600, 0.05f, 0.2f, 0, 0, 0.3f);

        // Everybody is a little off the note, each in his own way.
        ReadOnlySpan<int> song = [4, 4, 2, 4, 5, 4, 2, 0];
        for (var beat = 0; beat < 8; beat++)
            for (var voice = 0; voice < 5; voice++)
            {
                var pitch = Scale.Pitch(song[beat]) * (voice < 3 ? 1 : 2) * (1 + 0.012f * (voice - 2));
                t.Tone(beat * 0.75f + 0.03f * voice, 0.8f, pitch * 0.985f, pitch, 0.07f, Wave.Saw, 0.12f, 0.6f, 0.35f * (voice - 2), 0.008f);
            }
        for (var beat = 0; beat < 8; beat++) t.Tone(beat * 0.75f, 0.3f, 95, 60, beat % 4 == 3 ? 0.1f : 0.28f, fall: 6);
    }, seam: 1).clip!;
}
