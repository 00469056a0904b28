namespace Vornhale.Content;

/// <summary>Sounds of the cabin: creaks and clinks, a stove that never quite burns down, and rockets far behind the hills.</summary>
static class CabinSounds
{
    [Asset("Sounds/cabin_door")]
    static Sound Door() => Track.Cook("cabin_door", 1.4f, -18, t =>
    {
        // Wood on snow, and the warm room behind it.
        t.Noise(0, 0.9f, 300, 1500, 0.35f, 0.3f, 0.2f, 3).Tone(0.02f, 0.35f, 190, 120, 0.25f, Wave.Triangle, 0.02f, 4);
        ReadOnlySpan<int> chord = [7, 11, 14, 18];
        for (var i = 0; i < chord.Length; i++) t.Note(0.3f + i * 0.07f, 1, Scale.Pitch(chord[i]), 0.2f, Wave.Pluck, fall: 3.5f);
    });

    [Asset("Sounds/cabin_paper")]
    static Sound Paper() => Track.Cook("cabin_paper", 0.24f, -29, t => t.Noise(0, 0.09f, 3400, 2200, 0.4f, 0.4f, 0.01f, 5)
        .Noise(0.08f, 0.12f, 2600, 4200, 0.3f, 0.4f, 0.02f, 5));

    [Asset("Sounds/cabin_coins")]
    static Sound Coins() => Track.Cook("cabin_coins", 0.4f, -28, t => t.Note(0, 0.3f, Scale.Pitch(23), 0.3f, Wave.Bell, 0.001f, 8)
        .Note(0.05f, 0.3f, Scale.Pitch(26), 0.25f, Wave.Bell, 0.001f, 8));

    [Asset("Sounds/cabin_glass")]
    static Sound Glass() => Track.Cook("cabin_glass", 0.5f, -28, t => t.Note(0, 0.45f, Scale.Pitch(28), 0.3f, Wave.Bell, 0.004f, 5));

    [Asset("Sounds/cabin_wood")]
    static Sound Wood() => Track.Cook("cabin_wood", 0.3f, -27, t => t.Tone(0, 0.12f, 260, 200, 0.5f, Wave.Triangle, 0.004f, 9)
        .Tone(0.1f, 0.16f, 330, 420, 0.16f, Wave.Triangle, 0.03f, 6));

    [Asset("Sounds/cabin_arcade")]
    static Sound Arcade() => Track.Cook("cabin_arcade", 0.3f, -27, t => t.Tone(0, 0.06f, 660, 660, 0.3f, Wave.Triangle, 0.001f, 2)
        .Tone(0.07f, 0.14f, 990, 990, 0.3f, Wave.Triangle, 0.001f, 4));

    /// <summary>Embers murmur and crackle.</summary>
    [Asset("Sounds/cabin_stove")]
    static Sound Stove() => Track.Cook("cabin_stove", 8, -31, t =>
    {
        for (var i = 0; i < 16; i++) t.Noise(i * 0.5f, 0.9f, 160, 240, 0.2f + 0.08f * MathF.Sin(i * 2.4f), 0.3f, 0.3f, 1);
        for (var i = 0; i < 34; i++)
        {
            var at = 7.7f * FacetMesh.Hash(i, 71);
            t.Noise(at, 0.02f + 0.03f * FacetMesh.Hash(i, 72), 1200 + 2600 * FacetMesh.Hash(i, 73), 900, 0.12f + 0.5f * MathF.Pow(FacetMesh.Hash(i, 74), 3),
                0.5f, 0.001f, 9);
        }
    }, seam: 0.4f);

    /// <summary>A thin whistle, then a soft thump from beyond the hills and its crackle.</summary>
    [Asset("Sounds/cabin_rockets")]
    static Sound Rockets() => Track.Cook("cabin_rockets", FarRockets.Round, -31, t =>
    {
        foreach (var start in FarRockets.Starts)
        {
            var at = start + FarRockets.Delay;
            t.Tone(at, FarRockets.Flight, 900, 1500, 0.02f, Wave.Sine, 0.5f, 0.5f);
            at += FarRockets.Flight;
            t.Tone(at, 0.9f, 92, 48, 0.8f, Wave.Sine, 0.01f, 4).Noise(at, 0.8f, 260, 120, 0.5f, 0.3f, 0.01f, 4);
            for (var i = 0; i < 14; i++) t.Noise(at + 0.3f + 1.1f * FacetMesh.Hash(i, 81), 0.05f, 1500, 900, 0.07f, 0.5f, 0.002f, 8);
        }
    });
}
