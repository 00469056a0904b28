using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of a chicken: feathers, a comb, and two beady eyes on the hood. And he flaps.</summary>
sealed class ChickenCostume : Costume
{
    [Asset("Items/costume/chicken")]
    static SceneObject Item() => Goods.Costume<ChickenCostume>("Item_Costume_Chicken", 900, "costume_chicken")
        .Does<Modifier_PlayerGlide>("STAT_GLIDE", m => m.lateralDragToAdd = 4)
        .Does<Modifier_PlayerFlameDelay>("STAT_ROAST", m => (m.playerCategories, m.delayToAdd) = ([Kinds.Skier], -0.4f))
        .Asks<Challenge_IgniteFromGlide>("Roast", "CHAL_CHICKEN", 2, goal => goal.countRequirements.persistentMode = Challenge_Count.PersistentMode.SingleRun);

    [Asset("Common/Textures/costume_chicken")]
    static Texture Portrait() => Goods.Portrait<ChickenCostume>();

    [Asset("Texts/costume_chicken")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_CHICKEN_NAME | Spring Chicken | Junges Gemüse | Poule mouillée | Pollo in fuga | Gallina valiente | 菜鸟
        ITEM_COSTUME_CHICKEN_DESC | Technically, that counts as flying. | Streng genommen ist das Fliegen. | Techniquement, c’est voler. | Tecnicamente, è volare. | Técnicamente, eso es volar. | 严格来说，这也算飞。
        ITEM_COSTUME_CHICKEN_FLAVOUR | Why did it cross the mountain? | Warum ging das Huhn über den Berg? | Pourquoi a-t-elle traversé la montagne ? | Perché ha attraversato la montagna? | ¿Por qué cruzó la montaña? | 小鸡为什么要翻过这座山？
        CHAL_CHICKEN | Glide until you catch fire, {0} times in one run | Gleite, bis du Feuer fängst, {0}-mal in einer Fahrt | Plane jusqu’à prendre feu, {0} fois en une descente | Plana finché non prendi fuoco, {0} volte in una discesa | Planea hasta arder, {0} veces en una bajada | 单次滑行中滑翔到起火 {0} 次
        CHAL_CHICKEN_TIP | Wings out, belly down, until done. | Flügel raus, Bauch runter, bis gar. | Ailes ouvertes, ventre en bas, à point. | Ali aperte, pancia in giù, fino a cottura. | Alas fuera, panza abajo, al punto. | 翅膀张开，肚皮朝下，直到熟透。
        STAT_ROAST | Glides catch fire sooner | Fängt beim Gleiten eher Feuer | Prend feu plus tôt en planant | Prende fuoco prima planando | Se enciende antes al planear | 滑翔更快起火
        """);

    static readonly Colour s_white = Colour.Hex("#FFFDF4"), s_cream = Colour.Hex("#FFE8C4"), s_comb = Colour.Hex("#E8483A"), s_beak = Colour.Hex("#FFB92E"),
        s_leg = Colour.Hex("#F79A1E");

    public ChickenCostume() => (coat, coatShade, stripe, trousers, gloves, boots) = (s_white, s_white, s_cream, s_white, s_white, s_leg);

    public override Voice Voice => Voice.Clucks;

    /// <summary>Rows of down, which make him rounder than he is.</summary>
    public override void Torso(FacetMesh m)
    {
        m.Boulder(new(0, 0.42f, 0), new(0.6f, 0.66f, 0.58f), s_cream, 1, 7, 10, 0);
        for (var row = 0; row < 4; row++)
        {
            float height = 0.02f + row * 0.24f, reach = row == 3 ? 0.46f : 0.56f;
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos((i + row % 2 * 0.5f) * MathF.Tau / 9);
                m.Boulder(new(cos * reach, height, sin * reach), new(0.17f, 0.2f, 0.17f), row % 2 == 0 ? s_white : s_cream, i, 4, 6, 0);
            }
        }
    }

    /// <summary>The hood, whose beak shades his goggles.</summary>
    public override void Hat(FacetMesh m)
    {
        m.Boulder(new(0, 0.74f, 0), new(0.68f, 0.54f, 0.66f), s_white, 1, 8, 11, 0);
        m.Boulder(new(-0.14f, 0.46f, 0), new(0.56f, 0.52f, 0.62f), s_white, 2, 7, 11, 0);
        m.Limb(new(0.5f, 0.98f, 0), new(1.06f, 0.84f, 0), 0.24f, 0.02f, s_beak, 4, depth: 1.3f);
        ReadOnlySpan<Vector3> comb = [new(0.34f, 1.26f, 0.2f), new(0.06f, 1.4f, 0.27f), new(-0.26f, 1.36f, 0.24f), new(-0.52f, 1.16f, 0.17f)];
        foreach (var tip in comb) m.Boulder(tip with { Z = 0 }, new(tip.Z * 0.85f, tip.Z * 1.15f, 0.12f), s_comb, 2, 6, 8, 0);
        foreach (var side in Sides)
        {
            m.Boulder(new(0.34f, 1.08f, side * 0.38f), new(0.13f, 0.14f, 0.1f), Palette.Dark, 1, 5, 8, 0);
            m.Boulder(new(0.4f, 1.13f, side * 0.46f), new(0.045f, 0.045f, 0.03f), Colour.White, 1, 4, 6, 0);
            m.Boulder(new(0.58f, 0.06f, side * 0.1f), new(0.09f, 0.17f, 0.08f), s_comb, 2, 5, 7, 0);
        }
    }

    public override float? HatOpening => -0.12f;

    public override void Complete(SceneObject figure)
    {
        foreach (var side in Sides)
        {
            var end = side < 0 ? "l" : "r";
            Hang(figure, "arm_" + end, new(-0.05f, 0.02f, 0), m => AddWing(m, 0.5f), new(0, 0, 12), 0.28f);
            Hang(figure, "elbow_" + end, new(-0.05f, 0.06f, 0), m => AddWing(m, 0.66f), new(0, 0, 16), 0.28f);
        }
        Hang(figure, "pelvis", new(-0.34f, 0.12f, 0), m =>
        {
            for (var i = -1; i <= 1; i++)
                m.Limb(Vector3.Zero, new(-0.6f, 0.42f + i * 0.24f, i * 0.12f), 0.16f, 0.09f, i == 0 ? s_cream : s_white, 6, depth: 0.6f);
        }, new(0, 12, 8), 0.24f);
    }

    static void AddWing(FacetMesh m, float length)
    {
        for (var i = 0; i < 3; i++)
            m.Limb(new(0, -0.06f - i * 0.13f, 0), new(-length + i * 0.08f, -0.26f - i * 0.17f, 0), 0.13f, 0.06f, i == 1 ? s_cream : s_white, 6, depth: 0.45f);
    }

    public override void Thigh(FacetMesh m, int side)
    {
        m.Boulder(new(0, -0.2f, 0), new(0.33f, 0.36f, 0.3f), s_white, 3, 6, 8, 0.04f);
        m.Limb(new(0, -0.4f, 0), new(0, -0.74f, 0), 0.12f, 0.11f, s_leg, 6);
    }

    public override void Shin(FacetMesh m, int side)
    {
        m.Boulder(Vector3.Zero, new(0.15f, 0.13f, 0.13f), s_leg, 1, 4, 6, 0);
        m.Limb(Vector3.Zero, new(0, -0.72f, 0), 0.11f, 0.1f, s_leg, 6);
    }

    public override void Boot(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.1f, 0), new(0, 0.48f, 0), 0.13f, 0.1f, s_leg, 6);
        for (var toe = -1; toe <= 1; toe++) m.Limb(new(-0.04f, 0.17f, 0), new(0.52f, 0.13f, toe * 0.2f), 0.1f, 0.07f, s_beak, 6);
        m.Limb(new(0, 0.17f, 0), new(-0.26f, 0.13f, 0), 0.09f, 0.05f, s_beak, 6);
    }
}
