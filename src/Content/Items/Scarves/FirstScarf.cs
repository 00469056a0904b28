/*
 * Registers the plain scarf in two colours, both as a bare figure and as an item. Scarf() sets
 * neither Pieces, Wrap nor Piece, so the shape is whatever the Scarf type does by itself, and the
 * figure and the item can't drift apart because both start from this one method. The item's effect
 * turns each hit on a rock into a coin.
 */
namespace Vornhale.Content;

/// <summary>The scarf that the rider has always had.</summary>
static class FirstScarf
{
    static Scarf Scarf() => new(Palette.Sun, Palette.Amber);

    [Asset("Figures/scarf")]
    static SceneObject Figure() => Scarf().Figure();

    /// <summary>
    /// None of the other scarf items here sets an Order.
    /// </summary>
    [Asset("Items/scarf/golden", Order = -1)]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Golden", 0, Scarf)
        .Does<Modifier_PlayerHitHazardCoins>("STAT_DAMAGES", m => (m.hazardCategories, m.coinsPerHazardHit, m.effect) =
        ([Kinds.Rock], 1, AssetStore.Load<SceneObject>("Effects/coin_glitter")));

    [Asset("Texts/scarf_golden")]
    static TextTable Texts() => new("""
        ITEM_SCARF_GOLDEN_NAME | Old Gold | Altgold | Vieil or | Oro vecchio | Oro viejo | 旧金色
        ITEM_SCARF_GOLDEN_DESC | Knitted by an aunt who never measured. | Gestrickt von einer Tante, die nie maß. | Tricotée par une tante qui ne mesurait jamais. | Fatta a maglia da una zia che non misurava. | Tejida por una tía que nunca medía. | 从不量尺寸的姨妈织的。
        ITEM_SCARF_GOLDEN_FLAVOUR | Worth its weight in wool. | Sein Gewicht in Wolle wert. | Vaut son pesant de laine. | Vale tanta lana quanto pesa. | Vale su peso en lana. | 和等重的羊毛一样值钱。
        STAT_DAMAGES | Rocks pay damages | Felsen zahlen Schmerzensgeld | Les rochers te dédommagent | Le rocce ti risarciscono | Las rocas te indemnizan | 撞上岩石有赔偿
        """);
}
