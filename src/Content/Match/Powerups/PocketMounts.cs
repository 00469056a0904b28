using static Vornhale.Content.Powerups;

namespace Vornhale.Content;

/// <summary>Powerups that put somebody onto another mount: a bed, a block of ice, or a rocket.</summary>
static class PocketMounts
{
    [Asset(Folder + "Powerup_Bedtime", Order = 4)]
    static SceneObject Bedtime() => New<Powerup_PocketMount>("Bedtime", Icon("bedtime", Sleeper, turn: 0),
        PowerupTarget.AllOthers, "bedtime_sent", powerup => powerup.playerReferenceName = Bed.Name);

    [Asset(Folder + "Powerup_ColdFeet", Order = 5)]
    static SceneObject ColdFeet() => New<Powerup_PocketMount>("ColdFeet", Icon("coldfeet", Cube, turn: 18), PowerupTarget.Leader, "coldfeet_sent", powerup =>
        powerup.playerReferenceName = IceCube.Name);

    [Asset(Folder + "Powerup_Rocket", Order = 9)]
    static SceneObject Rocket() => New<Powerup_PocketMount>("Rocket", AssetStore.Load<Item>("Items/booster/pocket_rocket")!.iconName, PowerupTarget.Myself,
        "rocket_unfold", powerup => powerup.playerReferenceName = "skier_rocket");

    /// <summary>
    /// During a ride, only the powerups of matches put anybody onto these bodies. The exception is the block of ice, which also lies on the slopes of the Frost
    /// Peaks.
    /// </summary>
    public static readonly string[] OnlyInMatches = [Bed.Name, IceCube.Name];

    [Asset("Common/Players/" + Bed.Name)]
    static PlayerReference InBed() => Reference(Bed.Name);

    [Asset("Common/Players/" + IceCube.Name)]
    static PlayerReference OnIce() => Reference(IceCube.Name);

    static PlayerReference Reference(string name) =>
        new(name) { playerPrefab = AssetStore.Load<Player>("Players/" + name), playerAttachment = AssetStore.Load<Attachment>("Attachments/rider") };

    /// <summary>Somebody asleep in bed, snoring.</summary>
    static SceneObject Sleeper()
    {
        var icon = Make.Template("sleeper").Mesh(m =>
        {
            Colour wood = Colour.Hex("#C67C50"), quilt = Colour.Hex("#6C8CF0");
            m.Box(new(-2.6f, 0.2f, 0), new(0.4f, 2.7f, 1.6f), wood);
            m.Box(new(2.6f, -0.3f, 0), new(0.4f, 1.7f, 1.6f), wood);
            m.Box(new(0, -0.6f, 0), new(5, 0.5f, 1.5f), wood);
            m.Boulder(new(-1.6f, 0.2f, 0), new(0.95f, 0.5f, 0.8f), Palette.FreshSnow, 1, 7, 10, 0);
            m.Box(new(0.8f, 0.1f, 0), new(3.1f, 1, 1.8f), quilt);

            // His head, with its nightcap, and his eyes closed.
            m.Boulder(new(-1.2f, 0.85f, -0.5f), new(0.85f, 0.8f, 0.6f), Palette.Skin, 1, 8, 12, 0);
            m.Limb(new(-1.55f, 1.2f, -0.5f), new(-2.1f, 1.9f, -0.5f), 0.8f, 0.4f, Palette.Coat, 10);
            m.Boulder(new(-2.25f, 2.05f, -0.5f), new(0.34f), Palette.FreshSnow, 1, 6, 9, 0);
            m.Box(new(-0.95f, 0.9f, -1.05f), new(0.5f, 0.12f, 0.1f), Palette.Dark);
        });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.2f, 1.7f, 1), (1.6f, 2.6f, 1.5f)])
            icon.Node("z", new(x, y, -0.6f)).Scaled(size).Mesh(m => Snores.AddLetter(m, 1, 0, 0, Palette.FreshSnow));
        return icon;
    }

    /// <summary>A rider in a block of ice, up to his chest. The rest of him shows through.</summary>
    static SceneObject Cube()
    {
        var icon = Make.Template("cube").Mesh(m =>
        {
            Colour light = Colour.Hex("#F0FBFF"), ice = Colour.Hex("#A4DCFA"), coat = Colour.Hex("#B88CC0"), legs = Colour.Hex("#7088E0");
            m.Box(new(0, 0, 0), new(4, 2.5f, 2.4f), ice);
            m.Box(new(0, 1.25f, 0), new(3.9f, 0.1f, 2.3f), light);
            m.Box(new(0, 0.78f, -1.2f), new(1.24f, 0.86f, 0.04f), coat);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(side * 0.37f, -0.25f, -1.2f), new(0.5f, 1.2f, 0.04f), legs);
                m.Box(new(side * 0.62f, -0.8f, -1.2f), new(1, 0.35f, 0.04f), legs);
            }
            foreach (var (x, width) in (ReadOnlySpan<(float, float)>)[(-1.75f, 0.3f), (-1.3f, 0.12f), (1.2f, 0.24f)])
                m.Prism([new(x, -0.3f), new(x + width, -0.3f), new(x + width + 0.4f, 0.75f), new(x + 0.4f, 0.75f)], 0.04f, light, -1.22f);
        });
        icon.AddRider(new(0, -0.45f, -0.2f));
        return icon;
    }

    /// <summary>A music box that nobody has wound up for a long time.</summary>
    [Asset("Sounds/bedtime_sent")]
    static Sound Lullaby() => Track.Cook("bedtime_sent", 2, -17, t =>
    {
        var step = 0;
        foreach (var note in (ReadOnlySpan<int>)[16, 14, 16, 14, 11])
            t.Note(step * (0.24f + step * 0.02f), 0.6f, Scale.Pitch(note), 0.5f - 0.07f * step++, Wave.Bell, 0.002f, 4);
    });

    [Asset("Sounds/coldfeet_sent")]
    static Sound Cold() => Track.Cook("coldfeet_sent", 1.1f, -17, t =>
    {
        for (var i = 0; i < 6; i++) t.Note(i * 0.07f, 0.5f, Scale.Pitch(24 - i * 2), 0.4f - i * 0.04f, Wave.Bell, 0.001f, 6, pan: (i - 2.5f) * 0.3f);
        t.Noise(0, 0.9f, 5200, 2400, 0.24f, 0.4f, 0.05f, 4);
    });
}
