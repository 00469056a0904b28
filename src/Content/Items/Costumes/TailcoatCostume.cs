/*
 * Defines a costume as an item, a portrait and a text table, all named after "sunday" and not
 * after the class. The overrides draw coat, face, top hat and spats into the meshes they are
 * given, and Complete hangs the two tails on the torso as separate pieces. Face takes skin, nose
 * and hair from inherited fields, while the clothes use the s_ colours. Details meant to be
 * noticed, such as the rose and the monocle, lie at negative z, the side that the viewer sees.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Evening dress: tails, a top hat and a monocle.</summary>
sealed class TailcoatCostume : Costume
{
    /// <summary>
    /// Does gets no lambda here, so the modifier keeps its own values. The goal needs a yeti as the
    /// rider's mount and a penguin attached to it; once is enough, which is why CHAL_SUNDAY has no
    /// {0} to fill.
    /// </summary>
    [Asset("Items/costume/sunday")]
    static SceneObject Item() => Goods.Costume<TailcoatCostume>("Item_Costume_Sunday", 2400, "costume_sunday").Ranked(6)
        .Does<Modifier_PlayerTrickMultiplier>("STAT_TRICKS")
        .Asks<Challenge_EveryMount>("Outing", "CHAL_SUNDAY", 1, goal =>
            (goal.everyMountRequirements.playerCategory, goal.everyMountRequirements.attachmentCategories) = (Kinds.Yeti, [Kinds.Penguin]),
            (Kinds.Yeti, 3), ("chick", 1.5f))
        .OnlyAt(nameof(FrostPeaks));

    [Asset("Common/Textures/costume_sunday")]
    static Texture Portrait() => Goods.Portrait<TailcoatCostume>();

    [Asset("Texts/costume_sunday")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_SUNDAY_NAME | Sunday Best | Sonntagsstaat | Sur son trente-et-un | Vestito della festa | De punta en blanco | 礼拜天盛装
        ITEM_COSTUME_SUNDAY_DESC | One falls. One does not fall over. | Man stürzt. Man fällt nicht hin. | On chute. On ne tombe pas. | Si precipita. Non si cade. | Uno se precipita. No se cae. | 绅士只坠落，不摔跤。
        ITEM_COSTUME_SUNDAY_FLAVOUR | The monocle has seen it all, with one eye. | Das Monokel hat alles gesehen, mit einem Auge. | Le monocle a tout vu, d’un œil. | Il monocolo ha visto tutto, con un occhio. | El monóculo lo ha visto todo, con un ojo. | 单片眼镜什么都见过，只用一只眼。
        CHAL_SUNDAY | Take a young penguin out on a yeti | Führ einen jungen Pinguin auf einem Yeti aus | Sors un jeune manchot à dos de yéti | Porta a spasso un giovane pinguino su uno yeti | Saca de paseo a un pingüino joven sobre un yeti | 骑着雪怪带一只小企鹅出游
        CHAL_SUNDAY_TIP | Yeti first. The small one hops on. | Erst der Yeti. Der Kleine hüpft drauf. | Le yéti d’abord. Le petit saute dessus. | Prima lo yeti. Il piccolo salta su. | Primero el yeti. El pequeño se sube. | 先骑雪怪，小家伙会自己跳上来。
        """);

    static readonly Colour s_black = Colour.Hex("#34365E"), s_shade = Colour.Hex("#24264A"), s_white = Colour.Hex("#FFFDF8"), s_red = Colour.Hex("#E2374A"),
        s_gold = Colour.Hex("#FFC93E"), s_grey = Colour.Hex("#8E93B4"), s_moustache = Colour.Hex("#5C3A34");

    /// <summary>
    /// Face uses hair both for the back of the head and for the moustache, so the two change colour
    /// together.
    /// </summary>
    public TailcoatCostume()
    {
        (coat, coatShade, stripe, trousers) = (s_black, s_black, s_white, s_grey);
        (gloves, boots, buckles, hair) = (s_white, s_shade, s_white, s_moustache);
    }

    public override void Torso(FacetMesh m)
    {
        m.Limb(new(0, 0, 0), new(0.03f, 0.62f, 0), 0.48f, 0.55f, s_black, 12);
        m.Limb(new(0.03f, 0.62f, 0), new(0.02f, 1.04f, 0), 0.55f, 0.4f, s_black, 12);

        // A shirt front that reaches round to the viewer, a waistcoat, and a rose.
        m.Limb(new(0.16f, 0.6f, 0), new(0.15f, 0.98f, 0), 0.44f, 0.36f, s_white, 10, depth: 0.9f);
        // The waistcoat's axis lies 0.12 to 0.16 further forward than the middle of the body. So
        // it comes out of the coat only in front, and its back stays hidden inside.
        m.Limb(new(0.12f, 0.08f, 0), new(0.16f, 0.62f, 0), 0.44f, 0.46f, s_gold, 10, depth: 0.9f);
        m.Boulder(new(0.42f, 0.7f, -0.42f), new(0.12f, 0.12f, 0.09f), s_red, 4, 5, 7, 0.15f);
    }

    public override void Face(FacetMesh m)
    {
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), skin, 1, 8, 11, 0);
        m.Boulder(new(0.69f, 0.44f, 0), new(0.13f, 0.1f, 0.1f), nose, 1, 5, 7, 0);
        m.Boulder(new(-0.1f, 0.5f, 0), new(0.52f, 0.5f, 0.6f), hair, 2, 7, 11, 0);
        AddEyes(m, Palette.Dark, 0.9f);
        // Each half starts thick, 0.1, under the nose, dips, and rises to a thin tip at y 0.4,
        // higher than its root at 0.3.
        foreach (var side in Sides)
            m.Curve(new(0.68f, 0.3f, 0), new(0.74f, 0.2f, side * 0.24f), new(0.6f, 0.16f, side * 0.44f), new(0.52f, 0.4f, side * 0.56f), 0.1f, 0.02f, hair, 5);

        // The monocle, with its cord, on the eye that the viewer sees.
        ReadOnlySpan<Vector3> rim = [new(0.7f, 0.78f, -0.26f), new(0.64f, 0.7f, -0.44f), new(0.62f, 0.54f, -0.46f), new(0.66f, 0.4f, -0.32f),
            new(0.74f, 0.42f, -0.12f), new(0.76f, 0.58f, -0.06f), new(0.75f, 0.72f, -0.12f)];
        // The remainder closes the rim: after the last point, 6, comes point 0 again. Points can
        // be added or removed without touching this loop.
        for (var i = 0; i < rim.Length; i++) m.Limb(rim[i], rim[(i + 1) % rim.Length], 0.035f, 0.035f, s_gold, 5);
        m.Curve(new(0.64f, 0.42f, -0.42f), new(0.6f, 0.1f, -0.56f), new(0.5f, 0, -0.5f), new(0.4f, -0.1f, -0.4f), 0.018f, 0.018f, s_gold, 4);
    }

    public override void Hat(FacetMesh m)
    {
        m.Limb(new(-0.02f, 0.9f, 0), new(-0.04f, 0.98f, 0), 0.86f, 0.84f, s_black, 14);
        m.Limb(new(-0.04f, 0.98f, 0), new(-0.14f, 1.84f, 0), 0.5f, 0.58f, s_black, 12);
        // The hatband must lean and widen with the hat. At y 1.2 the hat has moved back to x
        // -0.065 and is about 0.52 wide, so the band ends there with 0.545 and stays just outside
        // it.
        m.Limb(new(-0.04f, 0.98f, 0), new(-0.065f, 1.2f, 0), 0.535f, 0.545f, s_red, 12);
    }

    public override float? HatOpening => 0.86f;

    /// <summary>The tails.</summary>
    public override void Complete(SceneObject figure)
    {
        // Position and turn are mirrored by side, but the last value differs, 0.38 against 0.44,
        // so the two tails are not treated alike.
        foreach (var side in Sides)
            Hang(figure, "torso", new(-0.34f, 0.14f, side * 0.22f), m =>
            {
                m.Prism([new(0.12f, 0.1f), new(-0.14f, 0.12f), new(-0.72f, -0.62f), new(-0.42f, -0.82f)], 0.3f, s_black);
                // The red tip is slightly thicker than the tail, 0.31 against 0.3, so that its
                // faces do not coincide with the black ones and flicker. It also reaches 0.04
                // lower.
                m.Prism([new(-0.34f, -0.5f), new(-0.7f, -0.6f), new(-0.74f, -0.66f), new(-0.4f, -0.86f)], 0.31f, s_red);
            }, new(0, side * 5, 13), side < 0 ? 0.38f : 0.44f);
    }

    /// <summary>Spats.</summary>
    public override void Boot(FacetMesh m, int side)
    {
        // The base draws the boot itself; without this call only the spat would be left.
        base.Boot(m, side);
        m.Limb(new(-0.04f, 0.3f, 0), new(0, 0.58f, 0), 0.24f, 0.25f, s_white, 7);
    }
}
