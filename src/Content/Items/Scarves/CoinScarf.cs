/*
 * Describes a scarf of coins, its item and the sound that goes with it. Item passes the method
 * Scarf on; the object from it draws the neck part through Wrap and each link of the tail through
 * Piece. Both leave the coins to Coin, which chooses the metal from a running number.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A scarf of small coins on a string. It goes with the piggy bank costume.</summary>
static class CoinScarf
{
    static readonly Colour s_copper = Colour.Hex("#D9814A"), s_silver = Colour.Hex("#D8E2F4"), s_string = Colour.Hex("#A8446E");

    static Scarf Scarf() => new(Sun, Amber)
    {
        Pieces = 6,
        Wrap = m =>
        {
            m.Ring(new(0.14f, 0.04f, 0), 0.46f, 0.44f, 0.1f, s_string, 12);
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
                Vector3 outward = new(cos, -0.2f, sin);
                // Neighbouring coins are about 0.31 apart and 0.34 across, so they overlap a
                // little. Nine is a multiple of three, so the metals also alternate where the
                // circle closes.
                Coin(m, new Vector3(0.14f, -0.08f, 0) + outward * 0.46f, outward * 0.05f, 0.17f, i);
            }
        },
        Piece = (m, number) =>
        {
            m.Limb(Vector3.Zero, new(-0.48f, 0, 0), 0.03f, 0.03f, s_string, 5);
            // Size and metal come from the same remainder, so they go together: gold is 0.19,
            // silver 0.22 and copper 0.25.
            for (var i = 0; i < 2; i++)
                Coin(m, new(-0.12f - i * 0.24f, i * 0.03f, 0), new(0, 0, i == 0 ? -0.05f : 0.05f), 0.19f + (number + i) % 3 * 0.03f, number + i);
        },
    };

    static void Coin(FacetMesh m, Vector3 at, Vector3 half, float radius, int kind)
    {
        var (rim, face) = (kind % 3) switch { 0 => (Sun, Amber), 1 => (s_silver, Colour.Hex("#A9B8D8")), _ => (s_copper, Colour.Hex("#A85A3C")) };
        m.Limb(at - half, at + half, radius, radius, rim, 10);
        // The inner disc is narrower but 1.3 times as long, so it stands out on both faces.
        m.Limb(at - half * 1.3f, at + half * 1.3f, radius * 0.6f, radius * 0.6f, face, 8);
    }

    [Asset("Items/scarf/change")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Change", 1200, Scarf).BelongsTo(SuitManager.SuitType.FreshSuit).Rattles("small_change");

    [Asset("Sounds/small_change")]
    static Sound Jingle() => Track.CookThree("small_change", 0.6f, -26, t =>
    {
        // The remainder applies to i * 431 alone, so the pitches jump about: 2100, 2531, 2962,
        // 3393, 2324, 2755. The last note starts at 0.225 and ends at 0.525, within the 0.6.
        for (var i = 0; i < 6; i++) t.Note(i * 0.045f, 0.3f, 2100 + i * 431 % 1500, 0.2f, Wave.Bell, fall: 9, pan: (i % 3 - 1) * 0.4f);
    });

    [Asset("Texts/scarf_change")]
    static TextTable Texts() => new("""
        ITEM_SCARF_CHANGE_NAME | Small Change | Kleingeld | Petite monnaie | Spiccioli | Calderilla | 零钱围巾
        ITEM_SCARF_CHANGE_DESC | Every shop hates it. | Kein Laden nimmt ihn an. | Aucune boutique n’en veut. | Nessun negozio la vuole. | Ninguna tienda la acepta. | 没有哪家店愿意收。
        ITEM_SCARF_CHANGE_FLAVOUR | Adds up to nearly one sandwich. | Reicht fast für ein Brötchen. | De quoi s’offrir presque un sandwich. | Basta quasi per un panino. | Casi da para un bocadillo. | 加起来差不多够买一个三明治。
        """);
}
