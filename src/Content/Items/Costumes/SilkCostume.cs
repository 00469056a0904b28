/*
 * Defines a costume as an item, a portrait and a text table, and draws it through overrides of
 * Costume. The constructor fills inherited colour fields, of which Face reads hair; most other
 * shapes take the s_ colours directly. Torso, Face and Hat add shapes to a mesh they are handed,
 * while Complete hangs loose pieces on the figure. The lantern is split between two of them: Hat
 * draws its ribs and Complete the ball inside, so their sizes must change together. In these
 * shapes x points forwards, y up and z sideways.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume for New Year: silk with gold clasps, and a lantern on top.</summary>
sealed class SilkCostume : Costume
{
    /// <summary>
    /// The goal's two fields are set by one tuple assignment: the burning must happen in the air,
    /// at level Yellow. NewYear is also the suit that DragonScarf names.
    /// </summary>
    [Asset("Items/costume/silk")]
    static SceneObject Item() => Goods.Costume<SilkCostume>("Item_Costume_Silk", 1800, "costume_silk")
        .Does<Modifier_PlayerWukong>("STAT_JUMP", m => m.jumpImpulseToAdd = 5).BelongsTo(SuitManager.SuitType.NewYear)
        .Asks<Challenge_Ignite>("Rocket", "CHAL_SILK", 15, goal => (goal.igniteRequirements.airOnly, goal.igniteRequirements.ignitionLevel) =
            (true, FlamePowerup.Level.Yellow));

    [Asset("Common/Textures/costume_silk")]
    static Texture Portrait() => Goods.Portrait<SilkCostume>();

    /// <summary>
    /// Each row is a key followed by English, German, French, Italian, Spanish and Chinese, in that
    /// order. The ITEM_ keys repeat the item's name in capitals, so the two belong together.
    /// </summary>
    [Asset("Texts/costume_silk")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_SILK_NAME | Lucky Red | Glücksrot | Rouge porte-bonheur | Rosso fortuna | Rojo de la suerte | 鸿运红
        ITEM_COSTUME_SILK_DESC | Luck is a matter of padding. | Glück ist eine Frage der Polsterung. | La chance, c’est une affaire de rembourrage. | La fortuna è questione di imbottitura. | La suerte es cuestión de acolchado. | 好运这东西，主要靠棉花厚。
        ITEM_COSTUME_SILK_FLAVOUR | Whoever falls in it falls into money. Slowly. | Wer darin stolpert, stolpert ins Glück. Irgendwann. | Qui tombe avec retombe sur ses pieds. Un jour. | Chi ci cade, cade in piedi. Prima o poi. | Quien cae con él, cae de pie. Algún día. | 穿它摔倒叫“福到”。
        CHAL_SILK | Go off like a firework: burn in mid-air {0} times | Geh hoch wie ein Böller: Brenn {0}-mal in der Luft | Pars comme une fusée : brûle {0} fois en plein vol | Parti come un petardo: brucia {0} volte in volo | Sal como un cohete: arde {0} veces en el aire | 像烟花一样：在空中燃烧 {0} 次
        CHAL_SILK_TIP | Catch fire, then jump. | Fang Feuer, dann spring. | Prends feu, puis saute. | Prendi fuoco, poi salta. | Enciéndete y luego salta. | 先烧起来，再跳。
        """);

    static readonly Colour s_red = Colour.Hex("#E0203A"), s_deep = Colour.Hex("#A3152F"), s_gold = Colour.Hex("#FFC83A"), s_glow = Colour.Hex("#F0283C"),
        s_cheek = Colour.Hex("#FF5A36"), s_black = Colour.Hex("#2E2440");

    public SilkCostume()
    {
        (coat, coatShade, stripe, trousers) = (s_red, s_red, s_gold, s_black);
        (gloves, boots, buckles, hair) = (s_gold, s_black, s_gold, s_black);
    }

    /// <summary>A skirt with a golden hem, and clasps all the way down.</summary>
    public override void Torso(FacetMesh m)
    {
        m.Limb(new(0, -0.16f, 0), new(0.03f, 0.62f, 0), 0.66f, 0.54f, s_red, 12);
        m.Limb(new(0.03f, 0.62f, 0), new(0.02f, 1.04f, 0), 0.54f, 0.38f, s_red, 12);
        // The hem starts 0.04 below the skirt and is wider, 0.67 against about 0.65 at its upper
        // edge, or the red would cover it.
        m.Limb(new(0, -0.2f, 0), new(0, -0.08f, 0), 0.69f, 0.67f, s_gold, 12);
        for (var i = 0; i < 4; i++)
        {
            // The coat narrows towards the neck, so each clasp sits further back than the one
            // below: 0.62, 0.585, 0.55, 0.515. With one fixed value the upper ones would float.
            var front = 0.62f - i * 0.035f;
            m.Limb(new(front - 0.06f, 0.08f + i * 0.2f, -0.26f), new(front, 0.08f + i * 0.2f, 0), 0.04f, 0.05f, s_gold, 5);
            m.Limb(new(front, 0.08f + i * 0.2f, 0), new(front - 0.06f, 0.08f + i * 0.2f, 0.26f), 0.05f, 0.04f, s_gold, 5);
        }

        // A coin woven into each side.
        foreach (var side in Sides)
        {
            m.Limb(new(-0.06f, 0.34f, side * 0.5f), new(-0.06f, 0.34f, side * 0.61f), 0.19f, 0.19f, s_gold, 12);
            m.Box(new(-0.06f, 0.34f, side * 0.6f), new(0.13f, 0.13f, 0.06f), s_deep);
        }
    }

    public override void Face(FacetMesh m)
    {
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), skin, 1, 8, 11, 0);
        m.Boulder(new(0.68f, 0.4f, 0), new(0.09f, 0.08f, 0.09f), nose, 1, 4, 6, 0);
        // Set further back than the head, the hair ends at x 0.47 where the face reaches 0.68, so
        // the face stays free.
        m.Boulder(new(-0.08f, 0.54f, 0), new(0.55f, 0.5f, 0.59f), hair, 2, 7, 11, 0);
        foreach (var side in Sides) m.Boulder(new(0.56f, 0.34f, side * 0.3f), new(0.07f, 0.08f, 0.1f), s_cheek, 1, 4, 7, 0);
        AddEyes(m, Palette.Dark);
    }

    public override void Hat(FacetMesh m)
    {
        m.Limb(new(0.03f, 0.76f, 0), new(0.03f, 0.88f, 0), 0.63f, 0.6f, s_gold, 12);
        m.Limb(new(0, 2.16f, 0), new(0, 2.28f, 0), 0.42f, 0.34f, s_gold, 12);
        m.Ring(new(0, 2.34f, 0), 0.07f, 0.07f, 0.12f, s_gold, 6);

        // The lantern's ribs, which end in a fringe. It glows between them.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            m.Curve(new(cos * 0.56f, 0.86f, sin * 0.56f), new(cos * 0.96f, 1.14f, sin * 0.96f), new(cos * 0.96f, 1.84f, sin * 0.96f),
                new(cos * 0.42f, 2.18f, sin * 0.42f), 0.035f, 0.035f, s_gold, 5);
        }
        for (var i = 0; i < 13; i++)
        {
            // The fringe leaves out 0.9 radians on either side of straight ahead, about 103
            // degrees in all, so that it does not hang over the face. Dividing by 12 for 13
            // threads puts one on each edge of that gap.
            var (sin, cos) = MathF.SinCos(0.9f + i * (MathF.Tau - 1.8f) / 12);
            m.Limb(new(0.03f + cos * 0.63f, 0.78f, sin * 0.63f), new(0.03f + cos * 0.66f, 0.5f, sin * 0.66f), 0.04f, 0.07f, s_gold, 5);
        }
    }

    public override float? HatOpening => 0.66f;

    public override void Complete(SceneObject figure)
    {
        // Hung separately because it needs its own material, which a method that only gets a mesh
        // cannot give. Its radius of 0.83 lets the ribs, pulled towards 0.96, stand out from it.
        Hang(figure, Crown, Vector3.Zero, m => m.Boulder(new(0, 1.5f, 0), new(0.83f, 0.81f, 0.83f), s_glow, 1, 9, 18, 0), material: Make.Shining);
        // The tassel is drawn around its own origin, the point it swings from. If Hang returns
        // null, the motion is simply not added.
        Hang(figure, Crown, new(-0.42f, 0.92f, 0), m =>
        {
            m.Limb(Vector3.Zero, new(-0.16f, -0.16f, 0), 0.03f, 0.03f, s_gold, 5);
            m.Boulder(new(-0.2f, -0.2f, 0), new(0.1f, 0.1f, 0.1f), s_red, 1, 5, 7, 0);
            m.Limb(new(-0.22f, -0.24f, 0), new(-0.46f, -0.56f, 0), 0.07f, 0.14f, s_gold, 7);
        }, new(0, 10, 16), 0.46f)?.With<SecondaryRotationMotion>(tassel =>
            (tassel.rotationLimit, tassel.hangsBelow, tassel.hangingAngle) = (80, 2.5f, 35));
    }
}
