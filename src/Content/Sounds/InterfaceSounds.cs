namespace Vornhale.Content;

/// <summary>Short answers to fingers.</summary>
static class InterfaceSounds
{
    [Asset("Sounds/press")]
    static Sound Press() => Track.Cook("press", 0.12f, t => t.Tone(0, 0.07f, 520, 330, 0.22f, Wave.Triangle, 0.002f, 5).Noise(0, 0.03f, 2600, 1800, 0.1f, 0.3f, 0.001f, 7));

    [Asset("Sounds/release")]
    static Sound Release() => Track.Cook("release", 0.3f, t => t.Note(0, 0.2f, Scale.Pitch(14), 0.14f, Wave.Pluck).Note(0.045f, 0.22f, Scale.Pitch(18), 0.14f, Wave.Pluck));

    [Asset("Sounds/back")]
    static Sound Back() => Track.Cook("back", 0.3f, t => t.Note(0, 0.2f, Scale.Pitch(16), 0.13f, Wave.Pluck).Note(0.045f, 0.22f, Scale.Pitch(12), 0.13f, Wave.Pluck));

    [Asset("Sounds/show")]
    static Sound Show() => Track.Cook("show", 0.3f, t => t.Noise(0, 0.26f, 700, 2600, 0.08f, 0.5f, 0.08f, 3));

    [Asset("Sounds/hide")]
    static Sound Hide() => Track.Cook("hide", 0.26f, t => t.Noise(0, 0.22f, 2400, 700, 0.07f, 0.5f, 0.04f, 3));

    /// <summary>Each coin of a row rings one note higher.</summary>
    public static Sound Coin(int number) => Track.Cook("coin_" + number, 0.5f, t =>
        t.Note(0, 0.45f, Scale.Pitch(14 + number), 0.17f, Wave.Bell, 0.001f, 6).Note(0.05f, 0.4f, Scale.Pitch(18 + number), 0.14f, Wave.Bell, 0.001f, 6));

    /// <summary>Off we go.</summary>
    [Asset("Sounds/run_start")]
    static Sound RunStart() => Track.Cook("run_start", 1.2f, t =>
    {
        int[] rise = [7, 9, 11, 14];
        for (var i = 0; i < rise.Length; i++) t.Note(i * 0.09f, 0.8f, Scale.Pitch(rise[i]), 0.2f, Wave.Pluck, fall: 4);
        t.Noise(0.1f, 0.8f, 600, 3200, 0.1f, 0.4f, 0.3f, 3);
    });

    [Asset("Sounds/caught")]
    static Sound Caught() => Fall("caught", 14, 12, 11, 7);

    [Asset("Sounds/caught_again")]
    static Sound CaughtAgain() => Fall("caught_again", 11, 12, 9, 7);

    static Sound Fall(string name, params int[] fall) => Track.Cook(name, 1.8f, t =>
    {
        for (var i = 0; i < fall.Length; i++) t.Note(i * 0.2f, 1 - i * 0.1f, Scale.Pitch(fall[i]), 0.24f, Wave.Pluck, fall: 4).Note(i * 0.2f, 1, Scale.Pitch(fall[i] - 7), 0.14f, Wave.Triangle, fall: 4);
    });
}
