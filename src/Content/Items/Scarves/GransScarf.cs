/*
 * Builds a thick ribbed scarf with an extra end and registers it as an item that can't be bought,
 * with its texts. The two usual parts are the Wrap around the neck and six numbered pieces of the
 * hanging end. The third end belongs to the Wrap, so it is part of the neck's mesh and not of the
 * pieces. Fringe() finishes both ends.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Gran's scarf, which has a third end: she watched television while she knitted.</summary>
static class GransScarf
{
    static readonly Colour s_wool = Colour.Hex("#E0384A"), s_rib = Colour.Hex("#B8263C");

    static Scarf Scarf() => new(s_wool, s_rib)
    {
        Pieces = 6,
        Wrap = m =>
        {
            // Thick enough for two.
            m.Limb(new(0.1f, -0.2f, 0), new(0.13f, 0, 0), 0.54f, 0.52f, s_wool, 9);
            m.Limb(new(0.13f, 0, 0), new(0.17f, 0.2f, 0), 0.53f, 0.45f, s_rib, 9);

            // The third end never found its way to the back.
            for (var i = 0; i < 4; i++)
            {
                // Segments are 0.29 long downwards but only 0.27 apart, so each overlaps the next
                // by 0.02.
                Vector3 from = new(0.5f + i * 0.05f, -0.1f - i * 0.27f, -0.2f - i * 0.05f), to = from + new Vector3(0.05f, -0.29f, -0.05f);
                m.Limb(from, to, 0.19f, 0.2f, i % 2 == 0 ? s_rib : s_wool, 6);
            }
            // The last segment ends at (0.7, -1.2, -0.4), and the fringe starts 0.04 above that,
            // inside the wool. With another number of segments this point has to move too.
            Fringe(m, new(0.7f, -1.16f, -0.4f), new(0.02f, -0.2f, 0), Vector3.UnitZ * 0.09f);
        },
        Piece = (m, number) =>
        {
            for (var i = 0; i < 3; i++)
            {
                float from = 0.04f - i * 0.174f, half = 0.23f + number * 0.012f;
                // Outer ribs are 0.15 thick and the middle one 0.115. Counting ribs through the
                // whole scarf keeps the colours alternating across joints: piece 0 ends on wool
                // with rib 2, and piece 1 begins on the darker red with rib 3.
                m.Prism([new(from, -half), new(from, half), new(from - 0.174f, half), new(from - 0.174f, -half)], 0.15f - i % 2 * 0.035f,
                    (number * 3 + i) % 2 == 0 ? s_wool : s_rib);
            }
            if (number == 5) Fringe(m, new(-0.46f, 0, 0), new(-0.22f, 0, 0), Vector3.UnitY * 0.12f);
        },
    };

    static void Fringe(FacetMesh m, Vector3 at, Vector3 along, Vector3 beside)
    {
        // Five threads lie around the middle, and their ends spread 15 percent wider than their
        // roots: 0.24 becomes 0.276 for the outermost on the last piece.
        for (var i = -2; i <= 2; i++) m.Limb(at + beside * i, at + beside * i * 1.15f + along, 0.045f, 0.03f, s_wool, 5);
    }

    [Asset("Items/scarf/gran")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Gran", 0, Scarf).Does<Modifier_PlayerFlameMaxSpeed>("STAT_HOT").But(item => item.isBuyAble = false);

    [Asset("Texts/scarf_gran")]
    static TextTable Texts() => new("""
        ITEM_SCARF_GRAN_NAME | Miscounted Scarf | Verzählter Schal | Écharpe mal comptée | Sciarpa contata male | Bufanda mal contada | 数错针的围巾
        ITEM_SCARF_GRAN_DESC | Red wool, three ends. Gran had the television on. | Rote Wolle, drei Enden. Bei Oma lief der Fernseher. | Laine rouge, trois bouts. Mamie regardait la télé. | Lana rossa, tre lembi. La nonna guardava la tele. | Lana roja, tres puntas. La abuela veía la tele. | 红毛线，三个头，奶奶边看电视边织的。
        ITEM_SCARF_GRAN_FLAVOUR | The third end is for whoever rides behind you. | Das dritte Ende ist für den, der hinter dir fährt. | Le troisième bout est pour celui qui te suit. | Il terzo lembo è per chi ti sta dietro. | La tercera punta es para quien va detrás. | 第三个头留给跟在你后面的那位。
        STAT_HOT | Faster in flames | In Flammen schneller | Plus rapide en flammes | Più veloce in fiamme | Más rápido en llamas | 着火时更快
        """);
}
