namespace Vornhale.Content;

/// <summary>What the mountain and those on it sound like.</summary>
static class RideSounds
{
    // ---- under the skis ----

    [Asset("Sounds/snow_slide")]
    static Sound SnowSlide() => Track.Cook("snow_slide", 2.4f, t => t.Noise(0, 3, 3400, 3400, 0.1f, 0.1f, 0, 0, 0.35f).Noise(0, 3, 700, 700, 0.05f, 0.2f, 0, 0, 0.3f), seam: 0.5f);

    [Asset("Sounds/ice_slide")]
    static Sound IceSlide() => Track.Cook("ice_slide", 2, t => t.Noise(0, 2.5f, 6200, 6200, 0.08f, 0.5f, 0, 0, 0.5f).Noise(0, 2.5f, 2600, 2600, 0.05f, 0.9f, 0, 0, 0.8f), seam: 0.4f);

    [Asset("Sounds/wood_slide")]
    static Sound WoodSlide() => Track.Cook("wood_slide", 1.6f, t =>
    {
        t.Noise(0, 2, 900, 900, 0.12f, 0.6f, 0, 0, 0.3f).Noise(0, 2, 2400, 2400, 0.05f, 0.3f, 0, 0, 0.4f);
        for (var i = 0; i < 13; i++) t.Tone(i * 0.123f, 0.07f, 220, 130, 0.1f, Wave.Triangle);
    }, seam: 0.3f);

    [Asset("Sounds/jump")]
    static Sound Jump() => Track.Cook("jump", 0.35f, t => t.Noise(0, 0.3f, 900, 3600, 0.2f, 0.45f, 0.03f, 4).Tone(0, 0.16f, 190, 420, 0.16f, Wave.Triangle));

    static Sound Land(string name, float pitch, float crunch) => Track.Cook(name, 0.45f, t =>
        t.Tone(0, 0.3f, pitch, pitch * 0.42f, 0.6f, fall: 6).Noise(0, 0.34f, 1900, 700, crunch, 0.2f, 0.002f, 7).Noise(0.03f, 0.3f, 4200, 2600, crunch * 0.5f, 0.1f, 0.01f, 8));

    [Asset("Sounds/land_1")]
    static Sound LandA() => Land("land_1", 150, 0.22f);

    [Asset("Sounds/land_2")]
    static Sound LandB() => Land("land_2", 128, 0.28f);

    [Asset("Sounds/land_3")]
    static Sound LandC() => Land("land_3", 172, 0.2f);

    [Asset("Sounds/land_wood")]
    static Sound LandWood() => Track.Cook("land_wood", 0.35f, t => t.Tone(0, 0.2f, 240, 150, 0.45f, Wave.Triangle, fall: 8).Noise(0, 0.12f, 1300, 800, 0.25f, 0.5f, 0.001f, 9));

    // ---- in the air ----

    [Asset("Sounds/wind")]
    static Sound Wind() => Track.Cook("wind", 4, t => t.Noise(0, 5, 620, 620, 0.2f, 0.72f, 0, 0, 0.5f).Noise(0, 5, 1500, 1500, 0.07f, 0.8f, 0, 0, 0.8f), seam: 1);

    /// <summary>Four steps up a scale: whoever keeps on tricking hears a tune.</summary>
    static Sound Chime(int step) => Track.Cook("trick_" + (step + 1), 0.9f, t =>
    {
        for (var i = 0; i < 3; i++) t.Note(i * 0.055f, 0.7f, Scale.Pitch(8 + step * 2 + i * 2), 0.2f, Wave.Bell, fall: 6, pan: (i - 1) * 0.4f);
    });

    [Asset("Sounds/trick_1")]
    static Sound TrickA() => Chime(0);

    [Asset("Sounds/trick_2")]
    static Sound TrickB() => Chime(1);

    [Asset("Sounds/trick_3")]
    static Sound TrickC() => Chime(2);

    [Asset("Sounds/trick_4")]
    static Sound TrickD() => Chime(3);

    [Asset("Sounds/combo_lost")]
    static Sound ComboLost() => Track.Cook("combo_lost", 0.7f, t => t.Tone(0, 0.5f, 420, 150, 0.2f, Wave.Triangle, fall: 3, tremble: 0.04f).Tone(0.12f, 0.5f, 300, 110, 0.16f, Wave.Triangle, fall: 3));

    // ---- fire ----

    [Asset("Sounds/fire")]
    static Sound Fire() => Track.Cook("fire", 2.2f, t =>
    {
        t.Noise(0, 2.8f, 420, 420, 0.3f, 0.3f, 0, 0, 0.5f).Noise(0, 2.8f, 1900, 1900, 0.05f, 0.2f, 0, 0, 0.7f);
        for (var i = 0; i < 24; i++) t.Noise(i * 0.117f % 2.7f, 0.03f, 2300 + i * 97 % 1600, 1500, 0.11f, 0.6f, 0.001f, 8);
    }, seam: 0.6f);

    static Sound Ignition(string name, float pitch) => Track.Cook(name, 0.9f, t =>
        t.Noise(0, 0.8f, 300, 2600 * pitch, 0.4f, 0.35f, 0.12f, 3).Tone(0, 0.5f, 90 * pitch, 260 * pitch, 0.3f, Wave.Triangle, 0.05f, 3).Note(0.18f, 0.6f, 660 * pitch, 0.12f, Wave.Bell));

    [Asset("Sounds/ignite_1")]
    static Sound IgniteYellow() => Ignition("ignite_1", 1);

    [Asset("Sounds/ignite_2")]
    static Sound IgniteRed() => Ignition("ignite_2", 1.26f);

    [Asset("Sounds/ignite_3")]
    static Sound IgniteBlue() => Ignition("ignite_3", 1.5f);

    [Asset("Sounds/singe")]
    static Sound Singe() => Track.Cook("singe", 0.3f, t => t.Noise(0, 0.26f, 5200, 2300, 0.22f, 0.4f, 0.01f, 4));

    [Asset("Sounds/jetpack")]
    static Sound Jetpack() => Track.Cook("jetpack", 6, t => t.Noise(0, 6, 260, 480, 0.5f, 0.3f, 0.15f, 0.3f, 0.15f).Noise(0, 6, 1500, 2400, 0.12f, 0.3f, 0.2f, 0.3f, 0.2f).Tone(0, 6, 62, 92, 0.25f, Wave.Saw, 0.2f, 0.3f));

    // ---- what breaks ----

    [Asset("Sounds/crash")]
    static Sound Crash() => Track.Cook("crash", 0.8f, t => t.Tone(0, 0.35f, 130, 48, 0.7f, fall: 5).Noise(0, 0.6f, 1500, 500, 0.35f, 0.15f, 0.003f, 5).Noise(0.08f, 0.6f, 3800, 1900, 0.15f, 0.1f, 0.03f, 5));

    [Asset("Sounds/rock")]
    static Sound Rock() => Track.Cook("rock", 0.8f, t =>
    {
        t.Tone(0, 0.25f, 170, 60, 0.6f, fall: 6);
        for (var i = 0; i < 7; i++) t.Noise(i * i * 0.011f, 0.16f, 900 + i * 370 % 1300, 500, 0.34f - i * 0.035f, 0.55f, 0.001f, 8);
    });

    [Asset("Sounds/wood")]
    static Sound Wood() => Track.Cook("wood", 0.7f, t =>
    {
        for (var i = 0; i < 6; i++) t.Tone(i * 0.037f, 0.12f, 420 + i * 173 % 500, 190, 0.3f - i * 0.03f, Wave.Triangle, 0.001f, 8).Noise(i * 0.041f, 0.09f, 2100, 1100, 0.3f - i * 0.04f, 0.4f, 0.001f, 8);
    });

    [Asset("Sounds/powder")]
    static Sound Powder() => Track.Cook("powder", 0.6f, t => t.Noise(0, 0.5f, 1500, 4200, 0.28f, 0.15f, 0.01f, 5).Tone(0, 0.16f, 210, 110, 0.3f, fall: 6).Note(0.05f, 0.3f, 940, 0.08f, Wave.Bell));

    [Asset("Sounds/ice")]
    static Sound Ice() => Track.Cook("ice", 0.9f, t =>
    {
        t.Noise(0, 0.2f, 5200, 3200, 0.25f, 0.3f, 0.001f, 7);
        for (var i = 0; i < 9; i++) t.Note(i * 0.031f, 0.4f, 1700 + i * 523 % 2100, 0.1f, Wave.Bell, 0.001f, 8, pan: i % 3 * 0.5f - 0.5f);
    });

    // ---- the threat: a tremble below everything else ----

    [Asset("Sounds/avalanche")]
    static Sound Avalanche() => Track.Cook("avalanche", 6, t =>
    {
        t.Noise(0, 7.5f, 85, 85, 0.55f, 0.5f, 0, 0, 0.35f).Noise(0, 7.5f, 240, 240, 0.3f, 0.3f, 0, 0, 0.5f).Noise(0, 7.5f, 1300, 1300, 0.07f, 0.1f, 0, 0, 0.5f);
        for (var i = 0; i < 15; i++) t.Tone(i * 0.49f, 0.4f, 74 + i * 29 % 33, 34, 0.25f, fall: 4);
    }, seam: 1.5f);

    // ---- creatures ----

    static Sound Squeak(string name, float from, float to) => Track.Cook(name, 0.34f, t =>
        t.Tone(0, 0.13f, from, to, 0.17f, Wave.Square, 0.01f, 3, tremble: 0.03f).Tone(0.15f, 0.15f, from * 1.1f, to * 1.05f, 0.15f, Wave.Square, 0.01f, 3, tremble: 0.03f));

    [Asset("Sounds/penguin_joy")]
    static Sound PenguinJoy() => Squeak("penguin_joy", 620, 980);

    [Asset("Sounds/penguin_woe")]
    static Sound PenguinWoe() => Squeak("penguin_woe", 900, 420);

    static Sound Growl(string name, float pitch, float length) => Track.Cook(name, length, t =>
        t.Tone(0, length, pitch, pitch * 0.62f, 0.3f, Wave.Saw, 0.06f, 2, tremble: 0.09f).Tone(0, length, pitch * 1.51f, pitch * 0.9f, 0.14f, Wave.Saw, 0.08f, 2, tremble: 0.12f).Noise(0, length, 900, 420, 0.16f, 0.5f, 0.05f, 2.5f));

    [Asset("Sounds/yeti_roar")]
    static Sound Roar() => Growl("yeti_roar", 130, 0.9f);

    [Asset("Sounds/yeti_grumble")]
    static Sound Grumble() => Growl("yeti_grumble", 88, 0.6f);

    [Asset("Sounds/reindeer")]
    static Sound Reindeer() => Track.Cook("reindeer", 0.8f, t =>
    {
        t.Tone(0, 0.45f, 250, 190, 0.2f, Wave.Saw, 0.03f, 3, tremble: 0.06f);
        for (var i = 0; i < 4; i++) t.Note(0.1f + i * 0.12f, 0.3f, 2650 + i % 2 * 430, 0.09f, Wave.Bell, 0.001f, 8);
    });
}
