using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of a footballer: stripes, knee socks, and the hair of somebody who was great once.</summary>
sealed class FootballCostume : Costume
{
    [Asset("Items/costume/jersey")]
    static SceneObject Item() => Goods.Costume<FootballCostume>("Item_Costume_Jersey", 1000, "costume_jersey").BelongsTo(SuitManager.SuitType.Football)
        .Does<Modifier_PlayerTriggerTrickIgnite>("STAT_CROWD", m => (m.interactionTriggerCategory, m.stuntDescription) = (Kinds.Snowman, "STUNT_CROWD"))
        .Asks<Challenge_TakeDamage>("Fouls", "CHAL_JERSEY", 25);

    [Asset("Common/Textures/costume_jersey")]
    static Texture Portrait() => Goods.Portrait<FootballCostume>();

    [Asset("Texts/costume_jersey")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_JERSEY_NAME | Away Game | Auswärtsspiel | Match à l’extérieur | Trasferta | Partido fuera | 客场作战
        ITEM_COSTUME_JERSEY_DESC | The pitch is a little uneven. | Der Platz ist etwas uneben. | Le terrain est un peu en pente. | Il campo è un po’ in pendenza. | El campo está algo inclinado. | 场地略有不平。
        ITEM_COSTUME_JERSEY_FLAVOUR | Offside since the first kilometre. | Seit dem ersten Kilometer im Abseits. | Hors-jeu depuis le premier kilomètre. | In fuorigioco dal primo chilometro. | En fuera de juego desde el primer kilómetro. | 从第一公里起就越位了。
        CHAL_JERSEY | Take {0} knocks, and blame the referee | Steck {0} Treffer ein und gib dem Schiedsrichter die Schuld | Encaisse {0} coups et accuse l’arbitre | Incassa {0} colpi e dai la colpa all’arbitro | Encaja {0} golpes y échale la culpa al árbitro | 挨撞 {0} 次，并怪罪裁判
        STAT_CROWD | Snowmen cheer tricks | Schneemänner bejubeln Tricks | Les bonshommes t’acclament | I pupazzi applaudono i trick | Los muñecos aplauden trucos | 雪人为特技喝彩
        STUNT_CROWD | Standing ovation! | Stehende Ovationen! | Ovation debout ! | Standing ovation! | ¡Todos en pie! | 全场起立！
        """);

    static readonly Colour s_home = Dressed.Home, s_white = Colour.Hex("#FFFDF6"), s_hair = Colour.Hex("#5A3226"), s_band = Colour.Hex("#FF8A3C");

    public FootballCostume()
    {
        (coat, coatShade, stripe, trousers) = (s_home, s_white, s_home, s_home);
        (gloves, boots, buckles, hair) = (skin, Palette.Dark, s_band, s_hair);
    }

    public override void Torso(FacetMesh m)
    {
        for (var i = 0; i < 6; i++) m.Limb(new(0, i * 0.17f, 0), new(0, (i + 1) * 0.17f, 0), Width(i), Width(i + 1), i % 2 == 0 ? s_home : s_white, 11);

        static float Width(int i) => i < 4 ? 0.5f + i * 0.015f : 0.58f - (i - 3) * 0.06f;
    }

    public override void Face(FacetMesh m)
    {
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), skin, 1, 8, 11, 0);
        m.Boulder(new(0.7f, 0.42f, 0), new(0.13f, 0.11f, 0.11f), nose, 1, 5, 7, 0);
        AddEyes(m, Palette.Dark);
        m.Limb(new(0.66f, 0.26f, -0.3f), new(0.66f, 0.26f, 0.3f), 0.09f, 0.09f, s_hair, 6);
        foreach (var side in Sides)
        {
            m.Limb(new(0.66f, 0.26f, side * 0.3f), new(0.56f, 0.1f, side * 0.38f), 0.09f, 0.05f, s_hair, 6);
            m.Box(new(0.64f, 0.78f, side * 0.24f), new(0.08f, 0.07f, 0.24f), s_hair);
        }
        Curls(m);
    }

    /// <summary>His curls, all his own.</summary>
    void Curls(FacetMesh m)
    {
        m.Boulder(new(-0.08f, 0.76f, 0), new(0.66f, 0.62f, 0.7f), s_hair, 2, 7, 10, 0.04f);
        for (var i = 0; i < 16; i++)
        {
            float turn = i * 2.4f, height = 0.2f + i * 0.07f, reach = 0.68f * MathF.Sqrt(MathF.Max(0.05f, 1 - MathF.Pow((height - 0.66f) / 0.78f, 2)));
            var (sin, cos) = MathF.SinCos(turn);
            if (cos > 0.35f && height < 0.92f) continue;
            m.Boulder(new(-0.08f + cos * reach, height + 0.1f, sin * reach), new(0.25f, 0.24f, 0.25f), i % 2 == 0 ? s_hair : Colour.Hex("#744432"), i, 4, 6,
                0.1f);
        }
    }

    /// <summary>No hat, only a sweatband.</summary>
    public override void Hat(FacetMesh m) => m.Ring(new(0.02f, 0.9f, 0), 0.76f, 0.72f, 0.17f, s_band, 12);

    public override float? HatOpening => null;

    public override void Hair(FacetMesh m) { }

    public override void UpperArm(FacetMesh m, int side)
    {
        m.Boulder(Vector3.Zero, new(0.25f, 0.25f, 0.23f), s_home, 1, 5, 8, 0);
        m.Limb(Vector3.Zero, new(0, -0.28f, 0), 0.23f, 0.25f, s_white, 8);
        m.Limb(new(0, -0.2f, 0), new(0, -0.52f, 0), 0.15f, 0.14f, skin, 8);
    }

    public override void Forearm(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.04f, 0), new(0, -0.48f, 0), 0.15f, 0.13f, skin, 8);
        m.Limb(new(0, -0.34f, 0), new(0, -0.46f, 0), 0.17f, 0.17f, s_band, 8);
    }

    public override void Hips(FacetMesh m) => m.Limb(new(0, 0.1f, 0), new(0, -0.2f, 0), 0.5f, 0.5f, s_home, 11);

    /// <summary>Short trousers, as footballers wore them in his day.</summary>
    public override void Thigh(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.05f, 0), new(0, -0.44f, 0), 0.3f, 0.26f, s_home, 9);
        m.Limb(new(0, -0.44f, 0), new(0, -0.52f, 0), 0.27f, 0.27f, s_white, 9);
        m.Box(new(0, -0.2f, side * 0.27f), new(0.12f, 0.5f, 0.1f), s_white);
        m.Limb(new(0, -0.4f, 0), new(0, -0.74f, 0), 0.21f, 0.19f, skin, 8);
        m.Boulder(new(0, -0.72f, 0), new(0.2f, 0.2f, 0.2f), skin, 1, 5, 8, 0);
    }

    public override void Shin(FacetMesh m, int side)
    {
        for (var i = 0; i < 5; i++)
            m.Limb(new(0, -0.08f - i * 0.13f, 0), new(0, -0.21f - i * 0.13f, 0), 0.24f - i * 0.01f, 0.23f - i * 0.01f, i % 2 == 0 ? s_home : s_white, 8);
    }
}
