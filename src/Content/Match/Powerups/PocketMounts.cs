using static Vornhale.Content.Powerups;

namespace Vornhale.Content;

/// <summary>Powerups that put somebody onto another mount: a bed, a block of ice, or a rocket.</summary>
static class PocketMounts
{
    [Asset(Folder + "Powerup_Bedtime", Order = 4)]
    static SceneObject Bedtime() => New<Powerup_PocketMount>("Bedtime", Icon("bedtime", () => AssetStore.MakeAnother<SceneObject>("Figures/bed")!),
        PowerupTarget.AllOthers, "bedtime_sent", powerup => powerup.playerReferenceName = Bed.Name);

    [Asset(Folder + "Powerup_ColdFeet", Order = 5)]
    static SceneObject ColdFeet() => New<Powerup_PocketMount>("ColdFeet", Icon("coldfeet", Cube), PowerupTarget.Leader, "coldfeet_sent", powerup =>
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

    /// <summary>A block of ice in which somebody stands up to his knees.</summary>
    static SceneObject Cube() => Make.Template("cube").Mesh(m =>
    {
        Colour light = Colour.Hex("#E4F6FF"), ice = Colour.Hex("#8CCBF2"), deep = Colour.Hex("#5FA6DE");
        m.Box(new(0, 0, 0), new(3, 1.7f, 2), ice);
        m.Box(new(0, 0.86f, 0), new(2.9f, 0.08f, 1.9f), light);
        m.Box(new(-0.5f, 0.25f, -1.02f), new(1.5f, 0.16f, 0.04f), light, 0.5f);
        m.Box(new(-0.9f, -0.1f, -1.02f), new(0.8f, 0.12f, 0.04f), light, 0.5f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(side * 0.55f, 0.8f, 0), new(side * 0.5f, 2.3f, 0), 0.36f, 0.4f, Palette.Coat, 9);
            m.Limb(new(side * 0.55f, 0.85f, 0), new(side * 0.55f, 1.15f, 0), 0.46f, 0.46f, Palette.Cream, 9);
            m.Boulder(new(side * 0.6f + 0.1f, -0.35f, -1), new(0.5f, 0.24f, 0.06f), deep, 1, 5, 8, 0);
        }
    });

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
