/*
 * Sells one magnet, one blue boost and one pocket rocket as a single product, shown as an open
 * lunch tin. Figure builds the tin and its lid, then has SpoonMagnet, JarredFlame and
 * PocketRocketItem each fill a node inside it, so the boosters' shapes are kept in those classes.
 * Item states what the buyer gets, and Texts names it under the item's id in capitals.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A pack with one of each booster, in an open tin.</summary>
static class BoosterTin
{
    static readonly Colour s_tin = Colour.Hex("#2FA79A"), s_tinShade = Colour.Hex("#1F7C7E"), s_metal = Colour.Hex("#C9D2EA");

    /// <summary>
    /// The contents are listed here and shown separately by the three nodes in Figure, so a change
    /// to one needs the same change to the other.
    /// </summary>
    [Asset("Items/product/lunch")]
    static SceneObject Item() => Goods.Ware<Item_Product>("Item_Product_PicnicPack", "ware_lunch", Figure, 500, 0,
        [new("Item_Booster_Magnet", 1), new("Item_Booster_SuperBlueBoost", 1), new("Item_Booster_PocketRocket", 1)]);

    [Asset("Figures/packed_lunch")]
    static SceneObject Figure()
    {
        var figure = Make.Template("packed_lunch");
        var tin = figure.Node("tin", Vector3.Zero).Mesh(m =>
        {
            // Open at the top: four walls and a floor.
            m.Box(new(0, 0.06f, 0), new(2.3f, 0.12f, 1.3f), s_tinShade);
            m.Box(new(0, 0.55f, -0.62f), new(2.3f, 1, 0.08f), s_tin);
            m.Box(new(0, 0.55f, 0.62f), new(2.3f, 1, 0.08f), s_tinShade);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(side * 1.12f, 0.55f, 0), new(0.08f, 1, 1.3f), s_tin);
                // The clasps are on the side of negative z, the front, across from the lid.
                m.Box(new(side * 0.62f, 0.86f, -0.68f), new(0.2f, 0.28f, 0.08f), s_metal);
            }
            m.Box(new(0, 0.4f, -0.67f), new(2.32f, 0.16f, 0.04f), Cream);
            // A raised inner floor, with its top at 0.93 while the walls reach 1.05. The walls
            // leave 2.16 by 1.16 between them, so at 2.2 by 1.2 it runs slightly into them and
            // shows no gap.
            m.Box(new(0, 0.9f, 0), new(2.2f, 0.06f, 1.2f), Cream);
        });

        // The node lies on the top edge of the back wall, and the mesh rises from there. That
        // makes the edge the hinge when the node is turned.
        var lid = tin.Node("lid", new(0, 1.05f, 0.64f)).Mesh(m =>
        {
            m.Box(new(0, 0.62f, 0), new(2.34f, 1.26f, 0.14f), s_tin);
            m.Box(new(0, 0.62f, -0.08f), new(2.14f, 1.06f, 0.03f), s_metal);
            m.Limb(new(-0.4f, 1.24f, 0), new(-0.3f, 1.5f, 0), 0.06f, 0.06f, s_metal, 6);
            // The grip shares its ends with the two metal limbs beside it, so move these points
            // together.
            m.Limb(new(-0.3f, 1.5f, 0), new(0.3f, 1.5f, 0), 0.09f, 0.09f, Coat, 7);
            m.Limb(new(0.3f, 1.5f, 0), new(0.4f, 1.24f, 0), 0.06f, 0.06f, s_metal, 6);
        });
        lid.LocalEulerAngles = new(18, 0, 0);

        // The boosters are children of the tin and move with it. Their heights of 0.9 to 0.95 set
        // them on the raised floor.
        SpoonMagnet.Add(tin.Node("magnet", new(-0.68f, 0.95f, -0.1f)));
        JarredFlame.Add(tin.Node("flame", new(0.02f, 0.9f, -0.18f)));
        PocketRocketItem.Add(tin.Node("rocket", new(0.7f, 0.95f, -0.05f)));
        return figure.With<ModelMesh>();
    }

    [Asset("Texts/picnic_pack")]
    static TextTable Texts() => new("""
        ITEM_PRODUCT_PICNICPACK_NAME | Packed Lunch | Pausenbrot | Casse-croûte | Pranzo al sacco | Almuerzo para llevar | 便当
        ITEM_PRODUCT_PICNICPACK_DESC | A magnet, a blue flame and a rucksack rocket. | Ein Magnet, eine blaue Flamme und eine Taschenrakete. | Un aimant, une flamme bleue et une fusée de poche. | Una calamita, una fiamma blu e un razzo tascabile. | Un imán, una llama azul y un cohete de bolsillo. | 一块磁铁、一朵蓝焰、一枚口袋火箭。
        ITEM_PRODUCT_PICNICPACK_FLAVOUR | Rich in iron. The spoon, for one. | Enthält Eisen. Den Löffel zum Beispiel. | Riche en fer. La cuillère, par exemple. | Ricco di ferro. Il cucchiaio, per esempio. | Rico en hierro. La cuchara, por ejemplo. | 富含铁质，比如那把勺子。
        """);
}
