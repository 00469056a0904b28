namespace Vornhale.Content;

/// <summary>The costume of a chilli, from its stalk to its tip.</summary>
sealed class ChilliCostume : Costume
{
    [Asset("Items/costume/chilli")]
    static SceneObject Item()
    {
        var item = Goods.Costume<ChilliCostume>("Item_Costume_Chilli", 1200, "costume_chilli")
            .Does<Modifier_PlayerFlameDuration>("STAT_FLAMES", m => m.level = FlamePowerup.Level.Yellow)
            .Does<Modifier_PlayerBurnIgnite>("STAT_CAMPFIRE");
        foreach (var level in (ReadOnlySpan<FlamePowerup.Level>)[FlamePowerup.Level.Red, FlamePowerup.Level.Blue])
            item.Add<Modifier_PlayerFlameDuration>().level = level;
        return item.With<BurnOnBypass>(singe => singe.burnSourceCategory = "chilli")
            .Asks<Challenge_BurnOnBypass>("Singe", "CHAL_CHILLI", 5, goal => goal.burnRequirements.burnCategory = "chilli");
    }

    [Asset("Common/Textures/costume_chilli")]
    static Texture Portrait() => Goods.Portrait<ChilliCostume>();

    [Asset("Texts/costume_chilli")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_CHILLI_NAME | Hot Stuff | Scharfe Sache | Chaud devant | Roba piccante | Cosa fina | 辣手
        ITEM_COSTUME_CHILLI_DESC | Do not rub your eyes afterwards. | Danach nicht die Augen reiben. | Ne te frotte pas les yeux après. | Dopo, non toccarti gli occhi. | Después no te toques los ojos. | 穿完请勿揉眼睛。
        ITEM_COSTUME_CHILLI_FLAVOUR | Burns twice. | Brennt zweimal. | Ça brûle deux fois. | Brucia due volte. | Pica dos veces. | 会辣两次。
        CHAL_CHILLI | Singe {0} animals: brush past them mid-trick | Versenge {0} Tiere: Flieg mit einem Trick dicht vorbei | Roussis {0} animaux : fais une figure en les frôlant | Bruciacchia {0} animali: fai un trick passandogli accanto | Chamusca a {0} animales: haz un truco rozándolos | 贴着动物做特技，给 {0} 只送温暖
        CHAL_CHILLI_TIP | Closer. They have to smell the chilli. | Näher ran. Sie müssen den Chili riechen. | Plus près. Ils doivent sentir le piment. | Più vicino. Devono sentire il piccante. | Más cerca. Que huelan el picante. | 再近点，让它们闻到辣味。
        STAT_CAMPFIRE | Campfires light red flames | Rote Flammen am Lagerfeuer | Feux de camp : flammes rouges | I falò accendono fiamme rosse | Las hogueras dan llamas rojas | 篝火点燃红焰
        """);

    static readonly Colour s_red = Colour.Hex("#D4202C"), s_gleam = Colour.Hex("#FF6B52"), s_deep = Colour.Hex("#A81430"), s_green = Colour.Hex("#3FA84E"),
        s_stalk = Colour.Hex("#7CC242");

    public ChilliCostume()
    {
        (coat, coatShade, stripe, trousers) = (s_red, s_red, s_green, s_deep);
        (gloves, boots, buckles, hair) = (s_green, s_green, s_stalk, s_stalk);
        (strap, glasses, glint) = (s_stalk, Palette.Dark, Colour.Hex("#B8F0FF"));
    }

    /// <summary>All of one piece, with a shine.</summary>
    public override void Torso(FacetMesh m)
    {
        m.Limb(new(0, -0.08f, 0), new(0.03f, 0.56f, 0), 0.46f, 0.64f, s_red, 12);
        m.Limb(new(0.03f, 0.56f, 0), new(0.02f, 1.04f, 0), 0.64f, 0.42f, s_red, 12);
        foreach (var side in Sides) m.Limb(new(0.36f, 0.22f, side * 0.4f), new(0.38f, 0.66f, side * 0.46f), 0.06f, 0.09f, s_gleam, 6);
    }

    /// <summary>The chilli tapers into its stalk.</summary>
    public override void Hat(FacetMesh m)
    {
        m.Boulder(new(0, 0.78f, 0), new(0.72f, 0.6f, 0.68f), s_red, 1, 9, 12, 0);
        m.Boulder(new(-0.14f, 0.46f, 0), new(0.58f, 0.54f, 0.62f), s_red, 2, 7, 11, 0);
        foreach (var side in Sides) m.Limb(new(-0.1f, 0.8f, side * 0.62f), new(-0.3f, 1.08f, side * 0.46f), 0.08f, 0.06f, s_gleam, 6);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            m.Limb(new(-0.04f, 1.4f, 0), new(cos * 0.56f - 0.02f, 1.1f, sin * 0.54f), 0.2f, 0.03f, s_green, 5);
        }
        m.Curve(new(-0.04f, 1.32f, 0), new(0, 1.75f, 0), new(-0.16f, 2.05f, 0), new(-0.62f, 2, 0), 0.15f, 0.11f, s_stalk, 5);
    }

    public override float? HatOpening => -0.12f;

    /// <summary>At the other end, the chilli tapers into its tip.</summary>
    public override void Hips(FacetMesh m)
    {
        m.Boulder(new(0, 0.02f, 0), new(0.46f, 0.36f, 0.48f), s_red, 1, 6, 10, 0);
        m.Curve(new(-0.2f, 0, 0), new(-0.7f, -0.2f, 0), new(-1.1f, -0.2f, 0), new(-1.3f, 0.34f, 0), 0.34f, 0.02f, s_red, 6);
    }
}
