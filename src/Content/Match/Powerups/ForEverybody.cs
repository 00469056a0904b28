using static Vornhale.Content.Powerups;

namespace Vornhale.Content;

/// <summary>Powerups that affect their sender, too: an upside-down screen, and a magnet. And a flame that is only for the sender.</summary>
static class ForEverybody
{
    [Asset(Folder + "Powerup_Flip", Order = 6)]
    static SceneObject Flip() => New<Powerup_Flip>("Flip", Icon("flip", TurnedOver, turn: 0), PowerupTarget.All, "flip_sent", powerup =>
        (powerup.soundOnEnable, powerup.soundOnDisable) = (SoundTemplates.Load("flip_over"), SoundTemplates.Load("flip_back")));

    /// <summary>A slope with a tree and a rider, all of it upside down.</summary>
    static SceneObject TurnedOver()
    {
        var icon = Make.Template("flip").Mesh(m =>
        {
            m.Prism([new(-1.5f, 2.3f), new(1.5f, 2.3f), new(2.4f, 1.6f), new(2.4f, 0.8f), new(-2.3f, 1.2f), new(-2.3f, 1.7f)], 1.4f, Palette.FreshSnow);
            m.Limb(new(1.4f, 1, 0), new(1.4f, 0.4f, 0), 0.2f, 0.2f, Palette.Trunk, 7);
            for (var i = 0; i < 3; i++)
                m.Limb(new(1.4f, 0.55f - i * 0.7f, 0), new(1.4f, -0.65f - i * 0.7f, 0), 0.95f - i * 0.2f, 0.05f, Colour.Hex("#52B092"), 8);
        });
        icon.AddRider(new(-0.85f, 1.1f, -0.2f), 180, 0.95f);
        return icon;
    }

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
