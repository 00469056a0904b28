namespace Vornhale.Content;

/// <summary>What is heard before the first ride.</summary>
static class MorningSounds
{
    /// <summary>A sigh, and two birds who agree.</summary>
    [Asset("Sounds/mint")]
    static Sound Mint() => Track.Cook("mint", 1.6f, -19, t =>
        t.Noise(0, 0.8f, 1900, 700, 0.35f, 0.5f, 0.12f, 2).Tone(0.05f, 0.6f, 420, 260, 0.16f, Wave.Sine, 0.1f, 2)
            .Tone(0.7f, 0.09f, 2600, 3400, 0.14f, Wave.Sine, 0.01f, 3).Tone(0.82f, 0.09f, 2700, 3500, 0.14f, Wave.Sine, 0.01f, 3)
                .Tone(1.1f, 0.14f, 3300, 2500, 0.12f, Wave.Sine, 0.01f, 3).Tone(1.28f, 0.08f, 2600, 3300, 0.12f, Wave.Sine, 0.01f, 3));

    /// <summary>He whistles like a kettle, with steam coming out of his ears.</summary>
    [Asset("Sounds/chilli")]
    static Sound Chilli() => Track.Cook("chilli", 1.2f, -18, t =>
        t.Tone(0, 0.25f, 300, 900, 0.3f, Wave.Saw, 0.02f, 2).Tone(0.2f, 0.8f, 1300, 2300, 0.22f, Wave.Sine, 0.08f, 2, tremble: 0.06f)
            .Noise(0.2f, 0.9f, 3600, 5200, 0.4f, 0.4f, 0.05f, 2));
}
