/*
 * Defines a costume of pots and pans that changes hard landings, and models it piece by piece. The
 * Asset methods describe the item for the shop, while the constructor hands the colours to Costume
 * and the overrides build each body part in that part's own coordinates. Most pieces are solids
 * pushed into one another, so moving one may open a gap to its neighbour. The kettle's lid is kept
 * out of Hat and hung on by Complete, because it has to move by itself.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Armour from the kitchen: kettle, saucepan, lids, and mittens from the oven.</summary>
sealed class KitchenArmour : Costume
{
    /// <summary>
    /// The 5 fills {0} in CHAL_POTS. The pairs for yeti and cabin carry the two conditions that the
    /// text puts into words, so text and pairs must change together.
    /// </summary>
    [Asset("Items/costume/pots")]
    static SceneObject Item() => Goods.Costume<KitchenArmour>("Item_Costume_Pots", 1500, "costume_pots")
        .Does<Modifier_PlayerHardLanding>("STAT_LANDING", m => m.speedToAdd = 15)
        .Asks<Challenge_Destroy>("Siege", "CHAL_POTS", 5, null, (Kinds.Yeti, 3), ("cabin", 2))
        .OnlyAt(nameof(FrostPeaks));

    [Asset("Common/Textures/costume_pots")]
    static Texture Portrait() => Goods.Portrait<KitchenArmour>();

    [Asset("Texts/costume_pots")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_POTS_NAME | Knight Shift | Topfritter | Sire Casserole | Ser Pentolone | Caballero al vapor | 锅盖骑士
        ITEM_COSTUME_POTS_DESC | Dishwasher safe. Avalanche safe, nearly. | Spülmaschinenfest. Fast lawinenfest. | Va au lave-vaisselle. À l’avalanche, presque. | Va in lavastoviglie. In valanga, quasi. | Apto para lavavajillas. Para aludes, casi. | 可用洗碗机清洗，雪崩差不多也行。
        ITEM_COSTUME_POTS_FLAVOUR | Dinner is cancelled until he returns. | Bis er zurück ist, bleibt die Küche kalt. | Pas de dîner avant son retour. | Niente cena finché non torna. | No hay cena hasta que vuelva. | 他不回来，晚饭没法做。
        CHAL_POTS | Storm {0} houses on a yeti, front door first | Stürm auf einem Yeti {0} Häuser, durch die Vordertür | Prends d’assaut {0} maisons à dos de yéti, par la porte | Assalta {0} case a dorso di yeti, dalla porta | Asalta {0} casas a lomos de un yeti, por la puerta | 骑雪怪从正门攻破 {0} 座房子
        CHAL_POTS_TIP | First the yeti. Then the door. | Erst der Yeti. Dann die Tür. | D’abord le yéti. Ensuite la porte. | Prima lo yeti. Poi la porta. | Primero el yeti. Luego la puerta. | 先骑雪怪，再撞门。
        """);

    static readonly Colour s_steel = Colour.Hex("#A9B6D2"), s_dark = Colour.Hex("#66749C"), s_copper = Colour.Hex("#E08A4A"), s_shade = Colour.Hex("#A85A3C"),
        s_mitten = Colour.Hex("#D93F4C"), s_knob = Palette.Dark;

    public KitchenArmour() => (coat, coatShade, stripe, trousers, gloves, boots, buckles) =
        (s_steel, s_dark, s_steel, Colour.Hex("#4A4F7C"), s_mitten, s_dark, s_copper);

    /// <summary>A saucepan without its handle.</summary>
    public override void Torso(FacetMesh m)
    {
        m.Limb(new(0, -0.06f, 0), new(0.02f, 0.86f, 0), 0.56f, 0.58f, s_steel, 12);
        // The rim has a radius of 0.61 against the pan's 0.56 and reaches 0.04 lower, so it covers
        // the pan's bottom edge instead of sharing a surface with it.
        m.Limb(new(0, -0.1f, 0), new(0, 0, 0), 0.61f, 0.61f, s_dark, 12);
        m.Limb(new(0.02f, 0.86f, 0), new(0.02f, 1.04f, 0), 0.5f, 0.4f, s_dark, 10);
    }

    protected override void Eyes(FacetMesh m) => AddEyes(m, Palette.Dark);

    /// <summary>A kettle, whose spout points where he is going.</summary>
    public override void Hat(FacetMesh m)
    {
        m.Boulder(new(0, 0.72f, 0), new(0.76f, 0.66f, 0.74f), s_copper, 1, 9, 12, 0);
        m.Limb(new(0, 0.14f, 0), new(0, 0.24f, 0), 0.66f, 0.72f, s_shade, 12);
        m.Box(new(0.58f, 0.62f, 0), new(0.34f, 0.24f, 0.86f), Palette.Dark);
        // The dark visor ends at x 0.75. Eyes centred at 0.74 with a half-depth of 0.04 reach
        // 0.78, so they show in front of it; move the visor forwards and they vanish.
        foreach (var side in Sides) m.Boulder(new(0.74f, 0.62f, side * 0.2f), new(0.04f, 0.08f, 0.08f), Colour.White, 1, 5, 7, 0);
        m.Limb(new(0.42f, 0.86f, 0), new(0.94f, 1, 0), 0.32f, 0.19f, s_steel, 8);
        // Starts inside the end of the piece before, with the same radius of 0.19, so that the
        // spout bends without a break.
        m.Limb(new(0.9f, 0.9f, 0), new(1.2f, 1.3f, 0), 0.19f, 0.07f, s_steel, 8);
        // Both ends of the handle, at y 1.14, are sunk a little: the kettle is about 1.2 high at x
        // 0.52 and -0.52.
        m.Curve(new(-0.52f, 1.14f, 0), new(-0.6f, 1.95f, 0), new(0.6f, 1.95f, 0), new(0.52f, 1.14f, 0), 0.065f, 0.065f, s_knob, 9);
    }

    /// <summary>The kettle's lid, which jumps at every landing.</summary>
    public override void Complete(SceneObject figure) => Hang(figure, Crown, new(0, 1.28f, 0), m =>
    {
        // Zero here is the point at y 1.28 where the lid is hung. The kettle is about 1.27 high at
        // a distance of 0.42 from its middle, which is the lid's radius, so the lid sits on it. If
        // Hang returns null, the hop is skipped.
        m.Limb(Vector3.Zero, new(0, 0.1f, 0), 0.42f, 0.34f, s_shade, 10);
        m.Boulder(new(0, 0.18f, 0), new(0.12f, 0.12f, 0.12f), s_knob, 1, 5, 7, 0);
    })?.Hops(0.34f);

    /// <summary>Lids on his shoulders.</summary>
    public override void UpperArm(FacetMesh m, int side)
    {
        m.Limb(Vector3.Zero, new(0, -0.52f, 0), 0.19f, 0.17f, s_dark, 8);
        m.Limb(new(0, -0.05f, side * 0.14f), new(0, -0.02f, side * 0.26f), 0.42f, 0.3f, s_steel, 12);
        // The knob's inner edge is at z 0.25, just inside the lid's outer face at 0.26. Shift the
        // lid and the knob must follow.
        m.Boulder(new(0, -0.02f, side * 0.34f), new(0.09f, 0.09f, 0.09f), s_knob, 1, 5, 7, 0);
    }

    public override void Hand(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.12f, 0), new(0, 0.02f, 0), 0.24f, 0.24f, Palette.Cream, 8);
        m.Boulder(new(0, -0.1f, 0), new(0.24f, 0.28f, 0.18f), s_mitten, 2, 6, 8, 0);
        // The thumb. It points forwards on both hands, so the shape needs no mirroring by side.
        m.Boulder(new(0.2f, 0, 0), new(0.12f, 0.16f, 0.11f), s_mitten, 2, 5, 7, 0);
    }

    /// <summary>Graters.</summary>
    public override void Shin(FacetMesh m, int side)
    {
        m.Limb(Vector3.Zero, new(0, -0.66f, 0), 0.27f, 0.23f, s_steel, 4);
        // Four rows of two bumps, at y -0.12, -0.26, -0.4 and -0.54. The factor side puts them on
        // the outside of each leg.
        for (var i = 0; i < 4; i++)
            foreach (var edge in Sides) m.Boulder(new(0.02f + edge * 0.1f, -0.12f - i * 0.14f, side * 0.19f), new(0.035f, 0.035f, 0.03f), s_dark, 1, 4, 5, 0);
    }
}
