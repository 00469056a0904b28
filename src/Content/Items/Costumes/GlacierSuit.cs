/*
 * Defines a costume that raises top speed, and draws its helmet and leg stripe. Item, Portrait and
 * Texts are reached through the paths in their Asset attributes, and hold together by shared
 * strings such as "costume_glacier" and CHAL_GLACIER. The constructor sets colour fields inherited
 * from Costume, which must be done before drawing, since Hat reads coat. The overrides add shapes
 * to the mesh they are given, with x forwards, y up and z to the sides.
 */
namespace Vornhale.Content;

/// <summary>A racing suit in white, with a fin on the helmet and goggles like a mirror.</summary>
sealed class GlacierSuit : Costume
{
    /// <summary>
    /// The 8 fills {0} in CHAL_GLACIER: "Freeze 8 times". With nameof, a renamed place is caught by
    /// the compiler.
    /// </summary>
    [Asset("Items/costume/glacier")]
    static SceneObject Item() => Goods.Costume<GlacierSuit>("Item_Costume_Glacier", 600, "costume_glacier")
        .Does<Modifier_PlayerMaxSpeed>("STAT_SPEED", m => m.maxSpeedToAdd = 6)
        .Asks<Challenge_Freeze>("Freeze", "CHAL_GLACIER", 8, null, ("spray", 3))
        .OnlyAt(nameof(FrostPeaks), nameof(NorthPole), nameof(Moon));

    [Asset("Common/Textures/costume_glacier")]
    static Texture Portrait() => Goods.Portrait<GlacierSuit>();

    [Asset("Texts/costume_glacier")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_GLACIER_NAME | Glacier Suit | Gletscheranzug | Combi Glacier | Tuta Ghiacciaio | Traje glaciar | 冰川赛服
        ITEM_COSTUME_GLACIER_DESC | Less drag. More opinions about wax. | Weniger Luftwiderstand. Mehr Meinungen zu Wachs. | Moins de traînée. Plus d’avis sur le fart. | Meno attrito. Più opinioni sulla sciolina. | Menos resistencia. Más opiniones sobre la cera. | 风阻更小，对雪蜡的意见更多。
        ITEM_COSTUME_GLACIER_FLAVOUR | The mirror is for whoever is behind you. | Der Spiegel ist für die hinter dir. | Le miroir est pour ceux de derrière. | Lo specchio è per chi sta dietro. | El espejo es para los de atrás. | 镜面是给后面的人看的。
        CHAL_GLACIER | Freeze {0} times. It suits you | Frier {0}-mal ein. Steht dir | Gèle {0} fois. Ça te va bien | Congelati {0} volte. Ti dona | Congélate {0} veces. Te sienta bien | 冻成冰块 {0} 次，很适合你
        CHAL_GLACIER_TIP | Look for burst pipes. Or for the sea. | Such geplatzte Rohre. Oder das Meer. | Cherche un tuyau crevé. Ou la mer. | Cerca un tubo rotto. O il mare. | Busca una tubería rota. O el mar. | 找爆裂的水管，或者大海。
        """);

    static readonly Colour s_white = Colour.Hex("#F7FAFF"), s_blue = Colour.Hex("#3E8BE0"), s_ice = Colour.Hex("#BFE2FF");

    public GlacierSuit()
    {
        (coat, coatShade, stripe, trousers) = (s_white, s_ice, s_blue, Colour.Hex("#2C56A8"));
        (gloves, boots, buckles) = (s_blue, Colour.Hex("#2A3F7A"), s_ice);
        (strap, glasses, glint) = (s_blue, Colour.Hex("#8FF0FF"), Colour.White);
    }

    /// <summary>A smooth helmet, with a fin instead of a bobble.</summary>
    public override void Hat(FacetMesh m)
    {
        m.Boulder(new(0, 0.72f, 0), new(0.68f, 0.5f, 0.64f), coat, 1, 8, 11, 0);
        m.Limb(new(-0.2f, 0.66f, 0), new(-0.92f, 0.6f, 0), 0.52f, 0.06f, coat, 9, depth: 0.9f);
        // The outline lies in x and y. Its rear foot at y 0.9 is sunk into the shell, which is
        // about 1.06 high at x -0.5.
        m.Prism([new(0.35f, 1.18f), new(-0.1f, 1.5f), new(-0.62f, 1.34f), new(-0.5f, 0.9f)], 0.1f, s_blue);
        // The shell reaches about 0.55 sideways at this height, so a disc from z 0.5 to 0.66 is
        // rooted inside and still sticks out.
        foreach (var side in Sides) m.Limb(new(0, 0.46f, side * 0.5f), new(0, 0.46f, side * 0.66f), 0.2f, 0.16f, s_blue, 8);
    }

    public override float? HatOpening => 0.18f;

    /// <summary>A pale stripe on the outside of the leg.</summary>
    public override void Thigh(FacetMesh m, int side)
    {
        // The stripe is laid over the inherited leg; without this call the box would hang there
        // alone.
        base.Thigh(m, side);
        m.Box(new(0.02f, -0.36f, side * 0.27f), new(0.13f, 0.72f, 0.06f), s_ice, 0.12f);
    }
}
