/*
 * Pairs trick directions with sounds and cooks those sounds from gliding noise. The manager loads
 * each sound by name, so a name passed to On must match an asset under "Sounds/", or
 * SoundTemplates.Load throws. CookThree records every recipe at pitches of 1, 0.91 and 1.08.
 */
namespace Vornhale.Content;

/// <summary>Sounds of tricks, made of air, cloth and skis: each sounds the way it moves. On a mount all tricks sound alike, like nothing but air.</summary>
static class TrickSounds
{
    [Asset("Managers/TrickSounds")]
    static SceneObject Manager() => Make.Template("TrickSounds").With<TrickSoundEffect>(tricks =>
    {
        tricks.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        // The first four entries are for skiers, one per direction. The last sets no category,
        // takes any direction and reuses the twist.
        tricks.trickConfigs =
        [
            On(Player.TrickDirectionMask.Up, "trick_star"), On(Player.TrickDirectionMask.Down, "trick_tuck"), On(Player.TrickDirectionMask.Left, "trick_twist"),
                On(Player.TrickDirectionMask.Right, "trick_swan"),
            new() { trickDirectionMask = Player.TrickDirectionMask.Any, sounds = [SoundTemplates.Load("trick_twist")] },
        ];
    });

    static TrickSoundEffect.TrickConfig On(Player.TrickDirectionMask direction, string sound) =>
        new() { playerCategory = Kinds.Skier, trickDirectionMask = direction, sounds = [SoundTemplates.Load(sound)] };

    /// <summary>Arms and legs fly apart.</summary>
    [Asset("Sounds/trick_star")]
    static Sound Star() => Track.CookThree("trick_star", 0.4f, -25, t => t.Noise(0, 0.36f, 500, 3200, 0.4f, 0.5f, 0.05f, 3)
        .Noise(0.02f, 0.06f, 1800, 2600, 0.3f, 0.2f, 0.004f, 4));

    /// <summary>
    /// The noise falls from 2600 to 420 Hz, where that of the star rises.
    /// </summary>
    [Asset("Sounds/trick_tuck")]
    static Sound Tuck() => Track.CookThree("trick_tuck", 0.4f, -25, t => t.Noise(0, 0.34f, 2600, 420, 0.4f, 0.5f, 0.03f, 3)
        .Tone(0.05f, 0.08f, 260, 180, 0.2f, Wave.Triangle, 0.002f, 6));

    /// <summary>Two full turns.</summary>
    [Asset("Sounds/trick_twist")]
    static Sound Twist() => Track.CookThree("trick_twist", 0.62f, -25, t =>
    {
        // Sweeps start 0.14 seconds apart but last 0.17, so they overlap; each starts higher, and
        // the last ends at 0.59 of 0.62 seconds.
        for (var i = 0; i < 4; i++) t.Noise(i * 0.14f, 0.17f, 700 + 160 * i, 2000 + 300 * i, 0.4f, 0.55f, 0.05f, 2);
    });

    [Asset("Sounds/trick_swan")]
    static Sound Swan() => Track.CookThree("trick_swan", 0.7f, -26, t => t.Noise(0, 0.68f, 900, 1500, 0.4f, 0.65f, 0.18f, 1.5f)
        .Noise(0.1f, 0.5f, 2600, 3400, 0.12f, 0.5f, 0.1f, 2));
}
