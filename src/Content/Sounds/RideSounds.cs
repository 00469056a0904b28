/*
 * Builds the effects heard on the mountain by layering tones, noise and notes. Most asset methods
 * hand Track.Cook or CookThree a name, a length and a callback that draws the layers, with times
 * in seconds from the sound's start. Families that differ mainly in pitch share a helper, such as
 * Chime, Ignition, Squeak or Growl. The name given to a sound equals the last part of its asset
 * path, so a rename has to touch both. The class holds no state, and patterns that seem random
 * come from fixed arithmetic on a loop index.
 */
namespace Vornhale.Content;

/// <summary>Sounds of the mountain and of those who ride on it.</summary>
static class RideSounds
{
    // ---- in the air ----

    /// <summary>Silent until a mountain provides its own.</summary>
    [Asset("Sounds/wind")]
    static Sound Wind() => new("wind");

    /// <summary>The music of a run is silent, too, until the mission has chosen it.</summary>
    [Asset("Sounds/music_run")]
    static Sound Music() => new("music_run");

    /// <summary>One of four steps up a scale: players who keep doing tricks hear a tune.</summary>
    static Sound Chime(int step) => Track.Cook("trick_" + (step + 1), 0.9f, -18, t =>
    {
        // Neighbouring chimes share two notes: step 0 plays scale steps 8, 10 and 12, step 1 plays
        // 10, 12 and 14. The last note starts at 0.11 and ends at 0.81, inside the 0.9 seconds.
        for (var i = 0; i < 3; i++) t.Note(i * 0.055f, 0.7f, Scale.Pitch(8 + step * 2 + i * 2), 0.2f, Wave.Bell, fall: 6, pan: (i - 1) * 0.4f);
    });

    /// <summary>
    /// Chime counts from 0 but names its sound from 1, so 0 yields trick_1.
    /// </summary>
    [Asset("Sounds/trick_1")]
    static Sound TrickA() => Chime(0);

    [Asset("Sounds/trick_2")]
    static Sound TrickB() => Chime(1);

    [Asset("Sounds/trick_3")]
    static Sound TrickC() => Chime(2);

    [Asset("Sounds/trick_4")]
    static Sound TrickD() => Chime(3);

    [Asset("Sounds/combo_lost")]
    static Sound ComboLost() => Track.Cook("combo_lost", 0.7f, -18, t => t.Tone(0, 0.5f, 420, 150, 0.2f, Wave.Triangle, fall: 3, tremble: 0.04f)
        .Tone(0.12f, 0.5f, 300, 110, 0.16f, Wave.Triangle, fall: 3));

    // ---- fire ----

    [Asset("Sounds/fire")]
    static Sound Fire() => Track.Cook("fire", 2.2f, -25, t =>
    {
        // Both beds keep one pitch and last 2.8 seconds, the length of 2.2 plus the seam of 0.6.
        // Change one of the three and the others must follow.
        t.Noise(0, 2.8f, 420, 420, 0.3f, 0.3f, 0, 0, 0.5f).Noise(0, 2.8f, 1900, 1900, 0.08f, 0.2f, 0, 0, 0.7f);
        // The remainder scatters the crackles' pitch: i = 16 gives 2300 + 1552 = 3852, i = 17
        // drops to 2349. The last one starts at 2.691 and ends before the beds do.
        for (var i = 0; i < 24; i++) t.Noise(i * 0.117f % 2.7f, 0.03f, 2300 + i * 97 % 1600, 1500, 0.16f, 0.6f, 0.001f, 8);
    }, seam: 0.6f);

    /// <summary>
    /// Here pitch is a factor, not a frequency: 1.5 makes the tone climb from 135 to 390 instead of
    /// 90 to 260. The noise still starts at 300.
    /// </summary>
    static Sound Ignition(string name, float pitch) => Track.Cook(name, 0.9f, -19, t =>
        t.Noise(0, 0.8f, 300, 2600 * pitch, 0.5f, 0.35f, 0.12f, 3).Tone(0, 0.5f, 90 * pitch, 260 * pitch, 0.3f, Wave.Triangle, 0.05f, 3)
            .Note(0.18f, 0.6f, Scale.Pitch(16) * pitch, 0.14f, Wave.Bell));

    [Asset("Sounds/ignite_1")]
    static Sound IgniteYellow() => Ignition("ignite_1", 1);

    /// <summary>
    /// About a major third above yellow; blue's 1.5 is a fifth, so the three together form a major
    /// chord.
    /// </summary>
    [Asset("Sounds/ignite_2")]
    static Sound IgniteRed() => Ignition("ignite_2", 1.26f);

    [Asset("Sounds/ignite_3")]
    static Sound IgniteBlue() => Ignition("ignite_3", 1.5f);

    [Asset("Sounds/singe")]
    static Sound Singe() => Track.Cook("singe", 0.3f, -22, t => t.Noise(0, 0.26f, 4300, 2100, 0.4f, 0.4f, 0.01f, 4));

    /// <summary>For strips of arrows that ignite the rider, and for the flame in a match: a rising string and a rush of air.</summary>
    [Asset("Sounds/boost")]
    static Sound Boost() => Track.Cook("boost", 0.7f, -19, t =>
        t.Tone(0, 0.34f, 150, 900, 0.3f, Wave.Saw, 0.02f, 1).Tone(0.02f, 0.34f, 152, 913, 0.2f, Wave.Saw, 0.02f, 1)
            .Noise(0.1f, 0.55f, 900, 5200, 0.3f, 0.4f, 0.15f, 3));

    /// <summary>The jetpack, heard for as long as somebody holds the button.</summary>
    [Asset("Sounds/jetpack")]
    static Sound Jetpack() => Track.Cook("jetpack", 10, -19, t => t.Noise(0, 10, 300, 480, 0.5f, 0.3f, 0.15f, 0.3f, 0.15f)
        .Noise(0, 10, 1600, 2400, 0.16f, 0.3f, 0.2f, 0.3f, 0.2f).Tone(0, 10, 66, 92, 0.25f, Wave.Saw, 0.2f, 0.3f));

    /// <summary>The tank is nearly empty.</summary>
    [Asset("Sounds/jetpack_cough")]
    static Sound JetpackCough() => Track.Cook("jetpack_cough", 1.1f, -17, t =>
    {
        ReadOnlySpan<float> coughs = [0, 0.16f, 0.27f, 0.58f, 0.7f];
        // Each cough starts lower, the noise at 700 down to 460, but the end pitches stay fixed.
        // From an eighth cough on, the glides would turn upwards.
        for (var i = 0; i < coughs.Length; i++)
            t.Noise(coughs[i], 0.14f, 700 - i * 60, 320, 0.5f, 0.4f, 0.004f, 5).Tone(coughs[i], 0.12f, 150 - i * 12, 70, 0.45f, Wave.Saw, 0.003f, 5);
    });

    // ---- what breaks ----

    [Asset("Sounds/crash")]
    static Sound Crash() => Track.Cook("crash", 0.9f, -16.5f, t => t.Tone(0, 0.4f, 130, 48, 0.6f, fall: 5).Noise(0, 0.5f, 700, 300, 0.7f, 0.3f, 0.002f, 5)
        .Noise(0, 0.6f, 1900, 900, 0.6f, 0.15f, 0.003f, 5).Noise(0.08f, 0.7f, 3800, 1900, 0.25f, 0.1f, 0.03f, 5));

    [Asset("Sounds/rock")]
    static Sound Rock() => Track.CookThree("rock", 0.8f, -18, t =>
    {
        t.Tone(0, 0.25f, 170, 60, 0.4f, fall: 6);
        // Squaring i widens the gaps, 0.011, 0.033, 0.055 and so on, so the rubble comes to rest.
        for (var i = 0; i < 7; i++) t.Noise(i * i * 0.011f, 0.16f, 900 + i * 370 % 1300, 500, 0.6f - i * 0.06f, 0.55f, 0.001f, 7);
    });

    [Asset("Sounds/wood")]
    static Sound Wood() => Track.CookThree("wood", 0.7f, -18.5f, t =>
    {
        // Tones come every 0.037 seconds and noises every 0.041, so they drift apart, to 0.185 and
        // 0.205 at the last. The noise's volume would reach zero at i = 9, which limits how many
        // splinters can be added.
        for (var i = 0; i < 6; i++)
            t.Tone(i * 0.037f, 0.12f, 420 + i * 173 % 500, 190, 0.3f - i * 0.03f, Wave.Triangle, 0.001f, 8)
                .Noise(i * 0.041f, 0.09f, 2100, 1100, 0.45f - i * 0.05f, 0.4f, 0.001f, 8);
    });

    [Asset("Sounds/powder")]
    static Sound Powder() => Track.CookThree("powder", 0.6f, -18, t => t.Noise(0, 0.5f, 1500, 4200, 0.4f, 0.15f, 0.01f, 5)
        .Tone(0, 0.16f, 210, 110, 0.25f, fall: 6).Note(0.05f, 0.3f, Scale.Pitch(18), 0.08f, Wave.Bell));

    [Asset("Sounds/ice")]
    static Sound Ice() => Track.Cook("ice", 0.9f, -18, t =>
    {
        t.Noise(0, 0.2f, 4200, 2600, 0.25f, 0.3f, 0.001f, 7).Noise(0, 0.12f, 1100, 700, 0.3f, 0.4f, 0.001f, 7);
        // These pitches are frequencies off the scale, so the shards don't form a tune: i = 3
        // gives 2869, i = 4 wraps to 1692.
        for (var i = 0; i < 9; i++) t.Note(i * 0.031f, 0.4f, 1300 + i * 523 % 1700, 0.13f, Wave.Bell, 0.001f, 8, pan: i % 3 * 0.5f - 0.5f);
    });

    // ---- the threat: a tremble below everything else ----

    [Asset("Sounds/avalanche")]
    static Sound Avalanche() => Track.Cook("avalanche", 6, -18, t =>
    {
        // As with the fire, 7.5 is the length of 6 plus the seam of 1.5.
        t.Noise(0, 7.5f, 78, 78, 0.55f, 0.5f, 0, 0, 0.35f).Noise(0, 7.5f, 190, 190, 0.45f, 0.3f, 0, 0, 0.5f).Noise(0, 7.5f, 520, 520, 0.26f, 0.2f, 0, 0, 0.6f);
        // The last thud ends at 7.26, so thuds carry on through the seam as well.
        for (var i = 0; i < 15; i++) t.Tone(i * 0.49f, 0.4f, 74 + i * 29 % 33, 34, 0.25f, fall: 4);
    }, seam: 1.5f);

    // ---- creatures: a call when they come, another when they go ----

    static Sound Squeak(string name, float from, float to) => Track.Cook(name, 0.34f, -18, t =>
        t.Tone(0, 0.13f, from, to, 0.3f, Wave.Square, 0.01f, 3, tremble: 0.03f)
            .Tone(0.15f, 0.15f, from * 1.1f, to * 1.05f, 0.27f, Wave.Square, 0.01f, 3, tremble: 0.03f));

    /// <summary>
    /// Rising from 620 to 980 sounds glad; PenguinWoe swaps the direction.
    /// </summary>
    [Asset("Sounds/penguin_joy")]
    static Sound PenguinJoy() => Squeak("penguin_joy", 620, 980);

    [Asset("Sounds/penguin_woe")]
    static Sound PenguinWoe() => Squeak("penguin_woe", 900, 420);

    /// <summary>
    /// Pitch is a frequency here, and length also stretches every layer. The upper tone starts at
    /// 1.51 times the lower and ends at about 1.45, so the two rub against each other.
    /// </summary>
    static Sound Growl(string name, float pitch, float length) => Track.Cook(name, length, -16, t =>
        t.Tone(0, length, pitch, pitch * 0.62f, 0.3f, Wave.Saw, 0.06f, 2, tremble: 0.09f)
            .Tone(0, length, pitch * 1.51f, pitch * 0.9f, 0.14f, Wave.Saw, 0.08f, 2, tremble: 0.12f).Noise(0, length, 900, 420, 0.3f, 0.5f, 0.05f, 2.5f));

    [Asset("Sounds/yeti_roar")]
    static Sound Roar() => Growl("yeti_roar", 130, 0.9f);

    [Asset("Sounds/yeti_grumble")]
    static Sound Grumble() => Growl("yeti_grumble", 88, 0.6f);

    /// <summary>
    /// Adds to the track it is given and returns it for chaining. The sound needs at least 0.45
    /// seconds to hold the whole call.
    /// </summary>
    static Track Bleat(this Track t, float from, float to) => t.Tone(0, 0.45f, from, to, 0.3f, Wave.Saw, 0.03f, 3, tremble: 0.06f)
        .Noise(0, 0.3f, 1300, 900, 0.06f, 0.6f, 0.03f, 4);

    [Asset("Sounds/reindeer_joy")]
    static Sound ReindeerJoy() => Track.Cook("reindeer_joy", 0.8f, -18, t =>
    {
        t.Bleat(230, 300);
        for (var i = 0; i < 4; i++) t.Note(0.1f + i * 0.12f, 0.3f, Scale.Pitch(i % 2 == 0 ? 28 : 30), 0.12f, Wave.Bell, 0.001f, 8);
    });

    [Asset("Sounds/reindeer_woe")]
    static Sound ReindeerWoe() => Track.Cook("reindeer_woe", 0.5f, -18, t => t.Bleat(290, 160));
}
