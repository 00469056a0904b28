/*
 * Describes a scarf made of flags and the item that carries it. Item hands over the method Scarf
 * itself, not its result. The object it returns holds two callbacks: Wrap draws the part round the
 * neck, and Piece draws one link of the tail, told by its number which one it is.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A scarf of bunting from somebody's birthday. It goes with the robot costume.</summary>
static class BuntingScarf
{
    /// <summary>
    /// Both callbacks pick a colour with % 5. A sixth colour would never appear there, and with
    /// fewer than five the index would run past the end.
    /// </summary>
    static readonly Colour[] s_flags = [Colour.Hex("#FF5A5F"), Colour.Hex("#FFC83A"), Colour.Hex("#3EC28F"), Colour.Hex("#4A90F0"), Colour.Hex("#B06AE0")];

    static readonly Colour s_cord = Colour.Hex("#FFF8E8");

    static Scarf Scarf() => new(s_flags[0], s_flags[1])
    {
        Pieces = 7,
        Wrap = m =>
        {
            for (var i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                // Each flag is 0.32 wide, and their middles are about 0.34 apart, so eight nearly
                // close the circle without overlapping. The tip lies 0.1 further out, clear of the
                // neck.
                Vector3 at = new(0.14f + cos * 0.44f, 0.06f, sin * 0.44f), along = new(-sin * 0.16f, 0, cos * 0.16f),
                    low = new(0.14f + cos * 0.54f, -0.28f, sin * 0.54f);
                Sail(m, at - along, at + along, low, s_flags[i % 5], new(cos, 0, sin));
            }
            m.Ring(new(0.14f, 0.08f, 0), 0.47f, 0.45f, 0.07f, s_cord, 12);
        },
        Piece = (m, number) =>
        {
            m.Limb(new(0, 0, 0), new(-0.48f, 0, 0), 0.035f, 0.035f, s_cord, 5);
            // Counting number * 2 + i carries the colours on from link to link: link 0 has colours
            // 0 and 1, link 1 has 2 and 3, link 2 has 4 and 0.
            for (var i = 0; i < 2; i++)
                m.Prism([new(-0.02f - i * 0.23f, 0), new(-0.23f - i * 0.23f, 0), new(-0.12f - i * 0.23f, -0.5f)], 0.04f, s_flags[(number * 2 + i) % 5]);
        },
    };

    /// <summary>A flag that can be seen from both sides.</summary>
    static void Sail(FacetMesh m, Vector3 a, Vector3 b, Vector3 c, Colour colour, Vector3 outward)
    {
        // A triangle has no thickness and faces one way, so a second one faces back. The flags in
        // Piece are prisms and do not need this.
        m.Triangle(a, b, c, colour, outward);
        m.Triangle(a, b, c, colour, -outward);
    }

    [Asset("Items/scarf/flags")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Flags", 400, Scarf).BelongsTo(SuitManager.SuitType.SixOne)
        .Does<Modifier_PlayerAbortCollisionIgnite>("STAT_ROPES", m => m.collisionCategory = Kinds.Wire);

    [Asset("Texts/scarf_flags")]
    static TextTable Texts() => new("""
        ITEM_SCARF_FLAGS_NAME | Party Line | Partymeile | Air de fête | Linea del party | Fin de fiesta | 派对彩旗
        ITEM_SCARF_FLAGS_DESC | Somewhere a garden looks empty now. | Irgendwo sieht ein Garten jetzt leer aus. | Quelque part, un jardin semble bien vide. | Da qualche parte un giardino ora è vuoto. | En algún sitio, un jardín se ha quedado soso. | 某个花园现在看起来有点空。
        ITEM_SCARF_FLAGS_FLAVOUR | Whose birthday? Everybody’s, at this speed. | Wer Geburtstag hat? Bei dem Tempo jeder. | L’anniversaire de qui ? À cette vitesse, de tous. | Di chi è il compleanno? A questa velocità, di tutti. | ¿De quién es el cumpleaños? A esta velocidad, de todos. | 谁过生日？这个速度，人人都过。
        STAT_ROPES | Snapped ropes light flames | Fängt Feuer, wenn Seile reißen | Les cordes rompues t’enflamment | Le corde rotte accendono fiamme | Las cuerdas rotas encienden llamas | 撞断绳子会起火
        """);
}
