namespace Vornhale.Content;

/// <summary>Sounds of the paper: sheets, a hammer, and a bird with a job.</summary>
static class NewsSounds
{
    /// <summary>One blow: iron on iron, and the board behind it.</summary>
    [Asset("Sounds/nail")]
    static Sound Nail() => Track.CookThree("nail", 0.3f, -23, t =>
        t.Note(0, 0.16f, 1900, 0.3f, Wave.Bell, 0.001f, 12).Tone(0, 0.13f, 210, 130, 0.7f, Wave.Triangle, 0.001f, 8)
            .Noise(0, 0.04f, 1500, 500, 0.5f, 0.4f, 0.001f, 7));

    [Asset("Sounds/newspaper")]
    static Sound Rustle() => Track.CookThree("newspaper", 0.5f, -30, t =>
    {
        for (var i = 0; i < 7; i++)
            t.Noise(i * 0.055f + 0.02f * FacetMesh.Hash(i, 1), 0.07f, 2200 + 1800 * FacetMesh.Hash(i, 2), 3600, 0.18f + 0.3f * FacetMesh.Hash(i, 3), 0.4f,
                0.006f, 5);
    });

    [Asset("Sounds/coo")]
    static Sound Coo() => Track.Cook("coo", 1.1f, -26, t =>
        t.Tone(0, 0.22f, 300, 350, 0.4f, Wave.Sine, 0.05f, 1.5f, tremble: 0.04f).Tone(0.26f, 0.5f, 380, 290, 0.5f, Wave.Sine, 0.06f, 1.5f, tremble: 0.05f)
            .Tone(0.8f, 0.2f, 300, 270, 0.3f, Wave.Sine, 0.04f, 2));

    /// <summary>Two folds, and off goes the paper dart.</summary>
    [Asset("Sounds/dart")]
    static Sound Dart() => Track.Cook("dart", 1.3f, -24, t =>
    {
        foreach (var at in (ReadOnlySpan<float>)[0, 0.17f]) t.Noise(at, 0.1f, 2400, 3800, 0.5f, 0.4f, 0.01f, 4);
        t.Noise(0.42f, 0.8f, 900, 4200, 0.45f, 0.3f, 0.12f, 2.5f);
    });

    /// <summary>Somebody has read the letter. Or eaten it.</summary>
    [Asset("Sounds/far_bleat")]
    static Sound FarBleat() => Track.Cook("far_bleat", 1.6f, -27, t =>
    {
        t.Noise(0, 0.09f, 420, 200, 0.5f, 0.3f, 0.01f, 5);
        for (var i = 0; i < 7; i++) t.Tone(0.55f + i * 0.085f, 0.1f, 300 - 6 * i, 286 - 7 * i, 0.3f, Wave.Saw, 0.015f, 1.5f);
    });
}
