using static Vornhale.Content.Powerups;

namespace Vornhale.Content;

/// <summary>Powerups that affect their sender, too: an upside-down screen, and a magnet. And a flame that is only for the sender.</summary>
static class ForEverybody
{
    [Asset(Folder + "Powerup_Flip", Order = 6)]
    static SceneObject Flip() => New<Powerup_Flip>("Flip", Icon("flip", () => Make.Template("flip").Mesh(m =>
    {
        // A mountain that hangs upside down, and somebody who hangs on.
        m.Prism([new(-2, 1), new(2, 1), new(0.3f, -1.9f), new(-0.3f, -1.3f)], 1, Palette.Rock);
        m.Prism([new(-0.62f, -0.9f), new(0.78f, -1), new(0.3f, -1.96f), new(-0.3f, -1.36f)], 1.1f, Palette.FreshSnow);
        m.Box(new(0, 1.2f, 0), new(4.6f, 0.5f, 1.3f), Palette.SnowShade);
        m.Limb(new(1.35f, 0.9f, -0.7f), new(1.35f, 0.1f, -0.7f), 0.26f, 0.3f, Palette.Coat, 7);
        m.Boulder(new(1.35f, -0.3f, -0.7f), new(0.4f), Palette.Skin, 1, 6, 9, 0);
        m.Limb(new(1.35f, -0.42f, -0.7f), new(1.35f, -0.85f, -0.7f), 0.42f, 0.16f, Palette.Sun, 8);
    }), turn: 0), PowerupTarget.All, "flip_sent", powerup => (powerup.soundOnEnable, powerup.soundOnDisable) =
        (SoundTemplates.Load("flip_over"), SoundTemplates.Load("flip_back")));

    [Asset(Folder + "Powerup_Magnet", Order = 7)]
    static SceneObject Magnet() => New<Powerup_Magnet>("Magnet", AssetStore.Load<Item>("Items/booster/magnet")!.iconName, PowerupTarget.All, "magnet_sent",
        powerup => powerup.magnetBackpackPrefab = AssetStore.Load<MagnetBackpack>("Effects/spoon_magnet"));

    [Asset(Folder + "Powerup_SuperBlueBoost", Order = 8)]
    static SceneObject Flame()
    {
        RunSprites.Add();
        return New<Powerup_SuperBlueBoost>("SuperBlueBoost", "flame blue", PowerupTarget.Myself, "boost");
    }

    [Asset("Sounds/flip_sent")]
    static Sound FlipSent() => Track.Cook("flip_sent", 0.5f, -20, t => t.Tone(0, 0.4f, 300, 900, 0.4f, Wave.Sine, 0.02f, 3));

    /// <summary>It sounds as if everything were sliding off a table.</summary>
    [Asset("Sounds/flip_over")]
    static Sound FlipOver() => Track.Cook("flip_over", 1.2f, -14.5f, t =>
    {
        t.Tone(0, 0.9f, 900, 180, 0.5f, Wave.Sine, 0.03f, 1.4f, tremble: 0.08f).Noise(0, 0.9f, 600, 2400, 0.4f, 0.4f, 0.3f, 2);
        for (var i = 0; i < 4; i++) t.Note(0.6f + i * i * 0.04f, 0.3f, 1500 + i * 270, 0.2f, Wave.Bell, 0.001f, 7, pan: (i - 1.5f) * 0.4f);
    });

    [Asset("Sounds/flip_back")]
    static Sound FlipBack() => Track.Cook("flip_back", 0.9f, -15, t => t.Tone(0, 0.7f, 180, 900, 0.5f, Wave.Sine, 0.03f, 1.4f, tremble: 0.08f)
        .Tone(0.66f, 0.16f, 130, 60, 0.8f, Wave.Sine, 0.002f, 5));

    /// <summary>Two poles that snap together. The magnet itself is heard on everybody's back.</summary>
    [Asset("Sounds/magnet_sent")]
    static Sound MagnetSent() => Track.Cook("magnet_sent", 0.4f, -20, t => t.Tone(0, 0.16f, 160, 420, 0.4f, Wave.Triangle, 0.03f, 0.5f)
        .Tone(0.15f, 0.2f, 880, 820, 0.4f, Wave.Triangle, 0.001f, 7).Noise(0.15f, 0.05f, 2400, 1500, 0.3f, 0.4f, 0.001f, 6));
}
