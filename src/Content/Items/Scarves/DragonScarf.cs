/*
 * Describes a scarf shaped like a dragon's tail and the item that carries it. Item passes the
 * method Scarf on; in the object from it, Wrap draws a spiked collar and Piece one link of the
 * tail. The links get thinner by their number, which starts at 0, and the last one ends in a
 * flame.
 */
namespace Vornhale.Content;

/// <summary>A scarf that is the back end of a dragon. It goes with the silk costume and the crate of fireworks.</summary>
static class DragonScarf
{
    static readonly Colour s_red = Colour.Hex("#E0203A"), s_gold = Colour.Hex("#FFC83A"), s_scale = Colour.Hex("#B5162E"), s_flame = Colour.Hex("#FF7A2A");

    static Scarf Scarf() => new(s_red, s_gold)
    {
        Pieces = 8,
        Wrap = m =>
        {
            m.Limb(new(0.12f, -0.12f, 0), new(0.16f, 0.14f, 0), 0.49f, 0.43f, s_red, 10);
            for (var i = 0; i < 8; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                // Each spike starts at 0.4, inside the collar, so that no gap shows at its root.
                m.Limb(new(0.15f + cos * 0.4f, 0.1f, sin * 0.4f), new(0.15f + cos * 0.58f, 0.2f, sin * 0.58f), 0.1f, 0.01f, s_gold, 5);
            }
        },
        Piece = (m, number) =>
        {
            // Each link ends as thick as the next begins: link 0 goes from 0.2 to 0.184, link 7
            // from 0.088 to 0.072. More than 12 links would bring the thickness below zero.
            float from = 0.2f - number * 0.016f, to = from - 0.016f;
            // Starting at 0.05 makes the link overlap the one before it and hides the joint.
            m.Limb(new(0.05f, 0, 0), new(-0.48f, 0, 0), from, to, number % 2 == 0 ? s_red : s_scale, 8, depth: 0.8f);
            m.Limb(new(0, -from * 0.6f, 0), new(-0.47f, -to * 0.6f, 0), from * 0.62f, to * 0.62f, s_gold, 6, depth: 0.8f);
            for (var i = 0; i < 2; i++)
                m.Prism([new(0.02f - i * 0.24f, from * 0.7f), new(-0.2f - i * 0.24f, from * 0.7f), new(-0.22f - i * 0.24f, from + 0.17f)], 0.06f, s_gold);
            // Tied to Pieces = 8: only link 7 goes on. With fewer links there would be no flame,
            // with more there would be several.
            if (number < 7) return;

            // Its end is a flame.
            m.Prism([new(-0.4f, 0.05f), new(-0.72f, 0.34f), new(-1.1f, 0.3f), new(-0.84f, 0.1f)], 0.08f, s_flame);
            // The middle tongue is the longest and, at 0.1 against 0.08, the thickest, so the gold
            // shows where the three overlap.
            m.Prism([new(-0.4f, 0), new(-0.8f, 0.12f), new(-1.3f, 0), new(-0.8f, -0.12f)], 0.1f, s_gold);
            m.Prism([new(-0.4f, -0.05f), new(-0.72f, -0.34f), new(-1.1f, -0.3f), new(-0.84f, -0.1f)], 0.08f, s_flame);
        },
    };

    [Asset("Items/scarf/dragon")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Dragon", 800, Scarf).Does<Modifier_PlayerClouds>("STAT_GLIDE", m => m.lateralDragToAdd = 4)
        .BelongsTo(SuitManager.SuitType.NewYear);

    [Asset("Texts/scarf_dragon")]
    static TextTable Texts() => new("""
        ITEM_SCARF_DRAGON_NAME | Tail Wind | Rückenwind | Vent arrière | Vento in coda | Viento de cola | 龙尾顺风
        ITEM_SCARF_DRAGON_DESC | The other end is somebody else’s problem. | Um das andere Ende soll sich kümmern, wer will. | L’autre bout, c’est l’affaire de quelqu’un d’autre. | L’altra estremità è un problema altrui. | El otro extremo es problema de otro. | 龙头那边归别人管。
        ITEM_SCARF_DRAGON_FLAVOUR | Do not pull. | Nicht ziehen. | Ne pas tirer. | Non tirare. | No tirar. | 请勿拉扯。
        """);
}
