/*
 * Registers one ski mesh twice, as a bare figure and as an item for the rider, so a change in Ski
 * shows in both.
 */
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The skis that the rider has always had.</summary>
static class FirstSkis
{
    [Asset("Figures/ski")]
    static SceneObject Figure() => Goods.Thing("board", Ski);

    [Asset("Items/equipment/ski", Order = -1)]
    static SceneObject Item() => Goods.Board("Item_Equipment_Ski", 0, Stance.Skis, Ski);

    static void Ski(FacetMesh m)
    {
        m.Box(new(0.3f, 0.05f, 0), new(3.1f, 0.09f, 0.24f), Sun);
        m.Box(new(0.3f, 0.1f, 0), new(1.5f, 0.03f, 0.16f), Coat);
        // The nose is tilted by 0.7 radians, about 40 degrees. Its lower end comes down to about x
        // = 1.82, y = 0.03, just inside the sole, which ends at 0.3 + 3.1 / 2 = 1.85. If you
        // change the length or the tilt, move the centre too.
        m.Box(new(2.02f, 0.2f, 0), new(0.52f, 0.09f, 0.24f), Amber, 0.7f);
    }

    [Asset("Texts/equipment_ski")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SKI_NAME | Old Faithful | Alte Treue | Vieux fidèles | Vecchi fedeli | Viejos fieles | 老伙计
        ITEM_EQUIPMENT_SKI_DESC | They know the way down. | Sie kennen den Weg nach unten. | Ils connaissent la descente. | Conoscono la strada per scendere. | Conocen el camino de bajada. | 它们认得下山的路。
        ITEM_EQUIPMENT_SKI_FLAVOUR | Two left skis. Nobody has complained. | Zwei linke Ski. Beschwert hat sich keiner. | Deux skis gauches. Personne ne s’est plaint. | Due sci sinistri. Nessuno si è lamentato. | Dos esquís izquierdos. Nadie se ha quejado. | 两只都是左脚的，没人抱怨过。
        """);
}
