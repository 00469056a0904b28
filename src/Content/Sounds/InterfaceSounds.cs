namespace Vornhale.Content;

/// <summary>Sounds of buttons and pages, and of what the game announces.</summary>
static class InterfaceSounds
{
    // ---- buttons and pages ----

    [Asset("Sounds/press")]
    static Sound Press() => Track.Cook("press", 0.12f, -28, t => t.Tone(0, 0.08f, 520, 330, 0.5f, Wave.Triangle, 0.002f, 5)
        .Noise(0, 0.03f, 2600, 1800, 0.25f, 0.3f, 0.001f, 7));

    [Asset("Sounds/release")]
    static Sound Release() => Track.Cook("release", 0.3f, -23, t => t.Note(0, 0.2f, Scale.Pitch(14), 0.5f, Wave.Pluck)
        .Note(0.045f, 0.22f, Scale.Pitch(18), 0.5f, Wave.Pluck));

    [Asset("Sounds/back_press")]
    static Sound BackPress() => Track.Cook("back_press", 0.12f, -28, t => t.Tone(0, 0.08f, 390, 240, 0.5f, Wave.Triangle, 0.002f, 5)
        .Noise(0, 0.03f, 1900, 1300, 0.25f, 0.3f, 0.001f, 7));

    [Asset("Sounds/back")]
    static Sound Back() => Track.Cook("back", 0.3f, -23, t => t.Note(0, 0.2f, Scale.Pitch(16), 0.5f, Wave.Pluck)
        .Note(0.045f, 0.22f, Scale.Pitch(12), 0.5f, Wave.Pluck));

    [Asset("Sounds/subtle_press")]
    static Sound SubtlePress() => Track.Cook("subtle_press", 0.08f, -30, t => t.Tone(0, 0.06f, 700, 520, 0.5f, Wave.Sine, 0.002f, 6));

    [Asset("Sounds/subtle_release")]
    static Sound SubtleRelease() => Track.Cook("subtle_release", 0.14f, -29, t => t.Note(0, 0.12f, Scale.Pitch(18), 0.5f, Wave.Pluck, fall: 6));

    [Asset("Sounds/knob_press")]
    static Sound KnobPress() => Track.Cook("knob_press", 0.06f, -28, t => t.Noise(0, 0.02f, 3800, 2600, 0.4f, 0.2f, 0.001f, 9)
        .Tone(0, 0.04f, 260, 190, 0.4f, Wave.Triangle, 0.001f, 8));

    /// <summary>A thick old knob clicks into place.</summary>
    [Asset("Sounds/knob")]
    static Sound Knob() => Track.Cook("knob", 0.16f, -24, t => t.Noise(0, 0.025f, 3000, 1600, 0.5f, 0.25f, 0.001f, 8)
        .Tone(0, 0.1f, 190, 120, 0.6f, Wave.Triangle, 0.001f, 7).Noise(0.045f, 0.015f, 4200, 3200, 0.2f, 0.2f, 0.001f, 9));

    [Asset("Sounds/show")]
    static Sound Show() => Track.Cook("show", 0.3f, -27, t => t.Noise(0, 0.26f, 700, 2600, 0.3f, 0.5f, 0.08f, 3));

    [Asset("Sounds/hide")]
    static Sound Hide() => Track.Cook("hide", 0.26f, -28, t => t.Noise(0, 0.22f, 2400, 700, 0.3f, 0.5f, 0.04f, 3));

    /// <summary>Three rising notes, the first thing that players hear when they switch sounds on again.</summary>
    [Asset("Sounds/sound_on")]
    static Sound SoundOn() => Track.Cook("sound_on", 0.7f, -20, t => t.Note(0, 0.4f, Scale.Pitch(14), 0.4f, Wave.Bell)
        .Note(0.08f, 0.4f, Scale.Pitch(16), 0.4f, Wave.Bell).Note(0.16f, 0.5f, Scale.Pitch(18), 0.4f, Wave.Bell));

    // ---- coins, goals and scores ----

    /// <summary>The sound of a coin: the higher the number, the higher the note. Coins that are collected in quick succession ring up a scale.</summary>
    public static Sound Coin(int number) => Track.Cook("coin_" + number, 0.42f, -22, t =>
        t.Note(0, 0.38f, Scale.Pitch(14 + number), 0.4f, Wave.Bell, 0.001f, 7).Note(0.045f, 0.36f, Scale.Pitch(18 + number), 0.33f, Wave.Bell, 0.001f, 7));

    /// <summary>Progress towards a goal: the closer it is, the higher the note, on the same scale as the coins.</summary>
    public static Sound Step(int number) => Track.Cook("goal_step_" + number, 0.3f, -25, t => t.Note(0, 0.24f, Scale.Pitch(14 + 2 * number), 0.4f, Wave.Pluck)
        .Noise(0, 0.03f, 3200, 2400, 0.2f, 0.3f, 0.001f, 7));

    /// <summary>A stamp comes down, and somebody blows a short fanfare.</summary>
    [Asset("Sounds/goal_done")]
    static Sound GoalDone() => Track.Cook("goal_done", 1.3f, -17, t =>
    {
        t.Tone(0.22f, 0.22f, 190, 70, 0.8f, fall: 5).Noise(0.22f, 0.08f, 900, 300, 0.6f, 0.4f, 0.001f, 6);
        ReadOnlySpan<int> rise = [14, 18, 21];
        for (var i = 0; i < rise.Length; i++) t.Note(0.36f + i * 0.1f, i == 2 ? 0.7f : 0.2f, Scale.Pitch(rise[i]), 0.26f, Wave.Square, fall: 3);
    });

    /// <summary>An old kitchen clock that somebody has brought along.</summary>
    [Asset("Sounds/last_seconds")]
    static Sound LastSeconds() => Track.Cook("last_seconds", 0.2f, -21, t => t.Noise(0, 0.03f, 3200, 2100, 0.5f, 0.5f, 0.001f, 9)
        .Tone(0, 0.14f, 1240, 1180, 0.3f, Wave.Triangle, 0.001f, 8));

    /// <summary>A pennant tears, and far away somebody cheers.</summary>
    [Asset("Sounds/score_beaten")]
    static Sound ScoreBeaten() => Track.Cook("score_beaten", 1.5f, -19, t =>
    {
        t.Noise(0, 0.28f, 1400, 5200, 0.6f, 0.3f, 0.01f, 3);
        for (var i = 0; i < 7; i++) t.Tone(0.25f + 0.05f * FacetMesh.Hash(i), 0.9f, 330 + 70 * i, 420 + 80 * i, 0.07f, Wave.Triangle, 0.15f, 2, tremble: 0.03f);
        t.Noise(0.25f, 1, 900, 1300, 0.14f, 0.6f, 0.2f, 2);
    });

    [Asset("Sounds/coin")]
    static Sound FirstCoin() => Coin(0);

    /// <summary>Heavier metal than a coin.</summary>
    [Asset("Sounds/token")]
    static Sound Token() => Track.Cook("token", 1, -18, t => t.Note(0, 0.9f, Scale.Pitch(11), 0.4f, Wave.Bell, 0.001f, 4)
        .Note(0.07f, 0.8f, Scale.Pitch(18), 0.35f, Wave.Bell, 0.001f, 4).Note(0.14f, 0.8f, Scale.Pitch(25), 0.2f, Wave.Bell, 0.001f, 5));

    /// <summary>For a whole row of coins, and for money that comes into the purse: bright notes that race up the scale, and a burst.</summary>
    [Asset("Sounds/chain")]
    static Sound Chain() => Track.Cook("chain", 1.3f, -17.5f, t =>
    {
        t.Noise(0.18f, 0.7f, 3200, 7200, 0.22f, 0.3f, 0.01f, 5).Tone(0.18f, 0.3f, 220, 90, 0.4f, fall: 5);
        ReadOnlySpan<int> rise = [14, 16, 18, 21, 23, 25, 28];
        for (var i = 0; i < rise.Length; i++) t.Note(i * 0.034f, 0.9f - i * 0.03f, Scale.Pitch(rise[i]), 0.24f, Wave.Bell, 0.001f, 5, pan: i % 3 * 0.5f - 0.5f);
    });

    // ---- how a run begins and ends ----

    /// <summary>A run begins, or the player travels to another place.</summary>
    [Asset("Sounds/run_start")]
    static Sound RunStart() => Track.Cook("run_start", 1.2f, -17, t =>
    {
        ReadOnlySpan<int> rise = [7, 9, 11, 14];
        for (var i = 0; i < rise.Length; i++) t.Note(i * 0.09f, 0.8f, Scale.Pitch(rise[i]), 0.2f, Wave.Pluck, fall: 4);
        t.Noise(0.1f, 0.8f, 600, 3200, 0.1f, 0.4f, 0.3f, 3);
    });

    /// <summary>The snow closes over him.</summary>
    [Asset("Sounds/buried")]
    static Sound Buried() => Track.Cook("buried", 2.4f, -14, t =>

        // The snow comes over him, then everything sounds muffled.
        t.Noise(0, 1.1f, 240, 1500, 0.8f, 0.1f, 0.5f, 2.5f).Noise(0, 1.2f, 90, 190, 0.9f, 0.3f, 0.45f, 2).Tone(0.45f, 0.9f, 120, 38, 0.7f, fall: 4)
            .Noise(0.7f, 1.7f, 260, 70, 0.55f, 0.4f, 0.3f, 2.5f).Note(1, 0.8f, Scale.Pitch(5), 0.16f, Wave.Pluck)
                .Note(1.2f, 0.9f, Scale.Pitch(2), 0.16f, Wave.Pluck));

    [Asset("Sounds/caught")]
    static Sound Caught() => Fall("caught", 14, 12, 11, 7);

    [Asset("Sounds/caught_again")]
    static Sound CaughtAgain() => Fall("caught_again", 11, 12, 9, 7);

    static Sound Fall(string name, params int[] fall) => Track.Cook(name, 1.8f, -17, t =>
    {
        for (var i = 0; i < fall.Length; i++)
            t.Note(i * 0.2f, 1 - i * 0.1f, Scale.Pitch(fall[i]), 0.24f, Wave.Pluck, fall: 4)
                .Note(i * 0.2f, 1, Scale.Pitch(fall[i] - 7), 0.14f, Wave.Triangle, fall: 4);
    });
}
