/*
 * Cooks the sounds of skis on each kind of ground from tones and noises, one method for each
 * asset. Slides are made with a seam and keep their noise at a steady pitch, while jumps and
 * landings are short and fade. TakeOff and Land hold the recipes that several grounds share and
 * differ only in their numbers; grounds with a character of their own spell out theirs. No state
 * is shared, but the name given to the sound repeats the end of its asset path, so change both
 * together.
 */
namespace Vornhale.Content;

/// <summary>Sounds of the ground below the skis: sliding, jumping and landing, for each kind of ground.</summary>
static class GroundSounds
{
    /// <summary>Silent until a mountain provides its own.</summary>
    [Asset("Sounds/snow_slide")]
    static Sound SnowSlide() => new("snow_slide");

    /// <summary>
    /// The noise lasts 2.5 seconds, which covers the length of 2 and the seam of 0.4. The other
    /// slides keep to this as well: when a length or a seam grows, the noise has to grow with it.
    /// </summary>
    [Asset("Sounds/ice_slide")]
    static Sound IceSlide() => Track.Cook("ice_slide", 2, -29, t => t.Noise(0, 2.5f, 4600, 4600, 0.2f, 0.5f, 0, 0, 0.5f)
        .Noise(0, 2.5f, 1900, 1900, 0.06f, 0.85f, 0, 0, 0.8f), seam: 0.4f);

    [Asset("Sounds/wood_slide")]
    static Sound WoodSlide() => Track.Cook("wood_slide", 1.6f, -24, t =>
    {
        t.Noise(0, 2, 900, 900, 0.12f, 0.6f, 0, 0, 0.3f).Noise(0, 2, 2400, 2400, 0.05f, 0.3f, 0, 0, 0.4f);
        // Thirteen knocks, 0.123 apart, fill 1.599 of the 1.6 seconds. The next one would fall
        // where the sound begins again, so the beat goes on across the seam.
        for (var i = 0; i < 13; i++) t.Tone(i * 0.123f, 0.07f, 220, 130, 0.1f, Wave.Triangle);
    }, seam: 0.3f);

    [Asset("Sounds/stone_slide")]
    static Sound StoneSlide() => Track.Cook("stone_slide", 1.8f, -25, t =>
    {
        t.Noise(0, 2.1f, 1500, 1500, 0.16f, 0.5f, 0, 0, 0.5f).Noise(0, 2.1f, 3700, 3700, 0.08f, 0.6f, 0, 0, 0.6f);
        // The remainder scatters the pitch between 1900 and 3599 without chance, so the result is
        // the same each time: i = 5 gives 3455, and i = 6 drops to 2066. The last grain starts at
        // 1.94, beyond the length of 1.8 but within the seam.
        for (var i = 0; i < 21; i++) t.Noise(i * 0.097f, 0.05f, 1900 + i * 311 % 1700, 1400, 0.12f, 0.7f, 0.001f, 6);
    }, seam: 0.3f);

    /// <summary>A kick away from the ground, and the air that takes over.</summary>
    static Sound TakeOff(string name, float body, float scrape, float narrow) => Track.CookThree(name, 0.36f, -25, t =>
        t.Tone(0, 0.16f, body, body * 2.2f, 0.3f, Wave.Triangle).Noise(0, 0.12f, scrape, scrape * 0.7f, 0.22f, narrow, 0.002f, 6)
            .Noise(0.02f, 0.32f, 900, 3600, 0.2f, 0.45f, 0.04f, 4));

    /// <summary>
    /// The body rises from 190 to 418 while the scrape falls from 1500 to 1050. A narrow of only
    /// 0.1 keeps the scrape broad, as befits snow.
    /// </summary>
    [Asset("Sounds/jump")]
    static Sound Jump() => TakeOff("jump", 190, 1500, 0.1f);

    /// <summary>
    /// Higher in both parts than the jump from snow: the body starts at 260, and the scrape falls
    /// from 5200 to 3640.
    /// </summary>
    [Asset("Sounds/jump_ice")]
    static Sound JumpIce() => TakeOff("jump_ice", 260, 5200, 0.6f);

    /// <summary>
    /// The lowest body and scrape of all that use TakeOff, 145 and 900, make it a hollow knock.
    /// </summary>
    [Asset("Sounds/jump_wood")]
    static Sound JumpWood() => TakeOff("jump_wood", 145, 900, 0.7f);

    [Asset("Sounds/jump_stone")]
    static Sound JumpStone() => TakeOff("jump_stone", 220, 2600, 0.6f);

    /// <summary>A low thud, a higher one that small speakers can play, too, and the snow that gives way.</summary>
    static Sound Land(string name, float pitch, float crunch) => Track.Cook(name, 0.5f, -15, t =>
        t.Tone(0, 0.32f, pitch, pitch * 0.42f, 0.5f, fall: 5).Tone(0, 0.12f, pitch * 2.6f, pitch * 1.4f, 0.42f, Wave.Triangle, 0.002f, 5)
            .Noise(0, 0.2f, 900, 420, crunch * 1.6f, 0.3f, 0.002f, 5).Noise(0.012f, 0.3f, 2600, 1500, crunch, 0.1f, 0.004f, 6)
                .Noise(0.07f, 0.36f, 4200, 2600, crunch * 0.35f, 0.1f, 0.04f, 6));

    /// <summary>
    /// Three landings differ in pitch and crunch. Here the thud falls from 128 to about 54 and the
    /// higher one from 333 to 179, with noises of 1.28, 0.8 and 0.28.
    /// </summary>
    [Asset("Sounds/land_1")]
    static Sound LandA() => Land("land_1", 128, 0.8f);

    /// <summary>
    /// The deepest of the three also has the most crunch, and so seems the heaviest.
    /// </summary>
    [Asset("Sounds/land_2")]
    static Sound LandB() => Land("land_2", 112, 0.95f);

    /// <summary>
    /// The highest of the three, with the least crunch. Its thud falls from 142 to about 60.
    /// </summary>
    [Asset("Sounds/land_3")]
    static Sound LandC() => Land("land_3", 142, 0.75f);

    /// <summary>
    /// Has no crunch of snow, but two faint bells that start 8 milliseconds apart and ring on after
    /// the knock.
    /// </summary>
    [Asset("Sounds/land_ice")]
    static Sound LandIce() => Track.Cook("land_ice", 0.5f, -18, t =>
        t.Tone(0, 0.22f, 150, 70, 0.45f, fall: 6).Noise(0, 0.1f, 4800, 3600, 0.4f, 0.5f, 0.001f, 7).Note(0.004f, 0.4f, 1830, 0.1f, Wave.Bell, 0.001f, 8)
            .Note(0.012f, 0.35f, 2710, 0.07f, Wave.Bell, 0.001f, 8));

    [Asset("Sounds/land_wood")]
    static Sound LandWood() => Track.Cook("land_wood", 0.4f, -18, t =>
        t.Tone(0, 0.24f, 190, 120, 0.5f, Wave.Triangle, fall: 7).Tone(0, 0.12f, 410, 330, 0.3f, Wave.Triangle, 0.001f, 7)
            .Noise(0, 0.12f, 1300, 800, 0.35f, 0.5f, 0.001f, 8));

    [Asset("Sounds/land_stone")]
    static Sound LandStone() => Track.Cook("land_stone", 0.4f, -18, t =>
        t.Tone(0, 0.2f, 160, 75, 0.5f, fall: 6).Noise(0, 0.08f, 2300, 1700, 0.5f, 0.7f, 0.001f, 7).Noise(0.05f, 0.2f, 3100, 1900, 0.2f, 0.5f, 0.002f, 7));

    // ---- sand: a long hiss with grains in it ----

    [Asset("Sounds/sand_slide")]
    static Sound SandSlide() => Track.Cook("sand_slide", 2.2f, -25, t =>
    {
        t.Noise(0, 2.7f, 3100, 3100, 0.2f, 0.2f, 0, 0, 0.5f).Noise(0, 2.7f, 1150, 1150, 0.14f, 0.35f, 0, 0, 0.6f);
        // Grains of 0.03 seconds lie over the steady hiss, with pitches scattered from 4200 up to
        // below 6300. The last one starts at 2.61 and ends before the hiss does at 2.7.
        for (var i = 0; i < 31; i++) t.Noise(i * 0.087f, 0.03f, 4200 + i * 277 % 2100, 3600, 0.1f, 0.5f, 0.002f, 6);
    }, seam: 0.5f);

    /// <summary>
    /// Scrapes at 2600 like the jump from stone, but with a narrow of 0.25 instead of 0.6, which
    /// makes it a hiss.
    /// </summary>
    [Asset("Sounds/jump_sand")]
    static Sound JumpSand() => TakeOff("jump_sand", 175, 2600, 0.25f);

    [Asset("Sounds/land_sand")]
    static Sound LandSand() => Track.Cook("land_sand", 0.6f, -16, t =>
        t.Tone(0, 0.28f, 118, 54, 0.5f, fall: 6).Noise(0, 0.14f, 800, 420, 0.5f, 0.3f, 0.002f, 6).Noise(0.01f, 0.5f, 3300, 2300, 0.6f, 0.2f, 0.006f, 5));

    // ---- mud: it smacks, and lets go only when it must ----

    [Asset("Sounds/mud_slide")]
    static Sound MudSlide() => Track.Cook("mud_slide", 2.4f, -23, t =>
    {
        t.Noise(0, 2.9f, 430, 430, 0.3f, 0.3f, 0, 0, 0.5f).Noise(0, 2.9f, 1350, 1350, 0.08f, 0.5f, 0, 0, 0.7f);
        // Each bubble slides upwards, as its start stays below 240 and its end is at least 330:
        // for i = 3, from 131 to 353. The pan goes round through -0.4, 0 and 0.4.
        for (var i = 0; i < 19; i++) t.Tone(i * 0.151f, 0.1f, 130 + i * 37 % 110, 330 + i * 71 % 190, 0.26f, Wave.Sine, 0.02f, 3, pan: i % 3 * 0.4f - 0.4f);
    }, seam: 0.5f);

    /// <summary>
    /// Does not use TakeOff: the tone is drawn up from 150 to 520, and a short falling one at 0.13
    /// is the moment when the mud lets go.
    /// </summary>
    [Asset("Sounds/jump_mud")]
    static Sound JumpMud() => Track.Cook("jump_mud", 0.4f, -21, t =>
        t.Tone(0, 0.14f, 150, 520, 0.5f, Wave.Sine, 0.03f, 2).Noise(0.1f, 0.1f, 900, 2100, 0.5f, 0.4f, 0.01f, 6)
            .Tone(0.13f, 0.08f, 640, 380, 0.25f, Wave.Sine, 0.002f, 6));

    /// <summary>
    /// Two rising tones, at 0.1 and 0.24, follow the thud as the mud closes again.
    /// </summary>
    [Asset("Sounds/land_mud")]
    static Sound LandMud() => Track.Cook("land_mud", 0.6f, -16, t =>
        t.Tone(0, 0.24f, 150, 58, 0.5f, fall: 6).Noise(0, 0.2f, 1100, 380, 0.8f, 0.35f, 0.003f, 5).Tone(0.1f, 0.16f, 210, 470, 0.3f, Wave.Sine, 0.03f, 3)
            .Tone(0.24f, 0.12f, 170, 330, 0.2f, Wave.Sine, 0.03f, 3));

    // ---- dust: without air, you only hear what comes up through your legs ----

    [Asset("Sounds/dust_slide")]
    static Sound DustSlide() => Track.Cook("dust_slide", 2.6f, -26, t => t.Noise(0, 3.1f, 210, 210, 0.4f, 0.35f, 0, 0, 0.4f)
        .Noise(0, 3.1f, 460, 460, 0.14f, 0.4f, 0, 0, 0.6f), seam: 0.5f);

    /// <summary>
    /// Nothing in it goes above 330, where TakeOff would add air that rises to 3600.
    /// </summary>
    [Asset("Sounds/jump_dust")]
    static Sound JumpDust() => Track.Cook("jump_dust", 0.4f, -24, t => t.Tone(0, 0.2f, 92, 170, 0.5f, Wave.Triangle)
        .Noise(0, 0.16f, 330, 260, 0.3f, 0.3f, 0.004f, 5));

    [Asset("Sounds/land_dust")]
    static Sound LandDust() => Track.Cook("land_dust", 0.6f, -17, t => t.Tone(0, 0.45f, 96, 40, 0.7f, fall: 5).Tone(0, 0.16f, 210, 110, 0.3f, Wave.Triangle)
        .Noise(0, 0.3f, 380, 210, 0.4f, 0.3f, 0.004f, 5));

    // ---- metal: it sings as long as you stay on it ----

    [Asset("Sounds/metal_slide")]
    static Sound MetalSlide() => Track.Cook("metal_slide", 2, -27, t =>
    {
        t.Noise(0, 2.5f, 5200, 5200, 0.12f, 0.6f, 0, 0, 0.5f);
        // At 0.97 the noise is so narrow that each band is heard almost as a note. 1174 and 1187
        // lie close enough together to rub against each other.
        foreach (var pitch in (ReadOnlySpan<float>)[1174, 1187, 2093, 3322]) t.Noise(0, 2.5f, pitch, pitch, 0.1f, 0.97f, 0, 0, 0.5f);
    }, seam: 0.4f);

    [Asset("Sounds/jump_metal")]
    static Sound JumpMetal() => TakeOff("jump_metal", 230, 4300, 0.8f);

    /// <summary>
    /// The lower bell, 587, is an octave below the 1174 of the slide, so landing and sliding sound
    /// like the same piece of metal. It rings for 0.8 of the 0.9 seconds.
    /// </summary>
    [Asset("Sounds/land_metal")]
    static Sound LandMetal() => Track.Cook("land_metal", 0.9f, -18, t =>
        t.Tone(0, 0.14f, 210, 95, 0.5f, fall: 6).Noise(0, 0.05f, 3800, 3000, 0.4f, 0.4f, 0.001f, 7).Note(0, 0.8f, 587, 0.3f, Wave.Bell, 0.001f, 5)
            .Note(0.004f, 0.6f, 1480, 0.14f, Wave.Bell, 0.001f, 7));
}
