/*
 * Sells one of each of three boosters together, as a lunch tin with its lid up. Figure builds the
 * tin and the lid, then passes a fresh node to each of AddMagnet, AddFlame and AddRocket, which
 * draw their booster round that node's origin. Each can therefore be moved or tilted without
 * touching its mesh. Item lists the real contents, and Texts holds the wording.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>One of each helper, in a tin that does not quite close.</summary>
static class PackedLunch
{
    static readonly Colour s_tin = Colour.Hex("#2FA79A"), s_tinShade = Colour.Hex("#1F7C7E"), s_metal = Colour.Hex("#C9D2EA"), s_blue = Colour.Hex("#58B4FF"), s_deepBlue = Colour.Hex("#2F6BE8");

    /// <summary>
    /// The id in capitals begins each key in Texts. The three entries are matched by hand to the
    /// three boosters that Figure draws.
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
                m.Box(new(side * 0.62f, 0.86f, -0.68f), new(0.2f, 0.28f, 0.08f), s_metal);
            }
            m.Box(new(0, 0.4f, -0.67f), new(2.32f, 0.16f, 0.04f), Cream);
            // This floor hides the empty lower part of the tin. Its top is at 0.93, just under the
            // walls' edge at 1.05, so the boosters stand high enough to be seen.
            m.Box(new(0, 0.9f, 0), new(2.2f, 0.06f, 1.2f), Cream);
        });

        // The origin is at the top of the back wall, 0.55 + 0.5 = 1.05, and the lid is drawn
        // upwards from it. The turn below therefore swings it about its hinge.
        var lid = tin.Node("lid", new(0, 1.05f, 0.64f)).Mesh(m =>
        {
            m.Box(new(0, 0.62f, 0), new(2.34f, 1.26f, 0.14f), s_tin);
            m.Box(new(0, 0.62f, -0.08f), new(2.14f, 1.06f, 0.03f), s_metal);
            m.Limb(new(-0.4f, 1.24f, 0), new(-0.3f, 1.5f, 0), 0.06f, 0.06f, s_metal, 6);
            m.Limb(new(-0.3f, 1.5f, 0), new(0.3f, 1.5f, 0), 0.09f, 0.09f, Coat, 7);
            m.Limb(new(0.3f, 1.5f, 0), new(0.4f, 1.24f, 0), 0.06f, 0.06f, s_metal, 6);
        });
        lid.LocalEulerAngles = new(18, 0, 0);

        // The nodes hang under the tin, so their positions are measured from it and they follow if
        // it moves.
        AddMagnet(tin.Node("magnet", new(-0.68f, 0.95f, -0.1f)));
        AddFlame(tin.Node("flame", new(0.02f, 0.9f, -0.18f)));
        AddRocket(tin.Node("rocket", new(0.7f, 0.95f, -0.05f)));
        return figure.With<ModelMesh>();
    }

    static void AddMagnet(SceneObject o)
    {
        // Tilts the whole magnet, spoon included, because both are in this node's mesh.
        o.LocalEulerAngles = new(0, 0, 10);
        o.Mesh(m =>
        {
            const int Bends = 6;
            // Six limbs make the half circle at the bottom, each starting where the last one
            // ended.
            for (var i = 0; i < Bends; i++) m.Limb(Bend(i), Bend(i + 1), 0.13f, 0.13f, Coat, 7);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The legs start at x = -0.28 and 0.28 and a height of 0.3, the two ends of the
                // bend. The metal tips carry on from 0.56.
                m.Limb(new(side * 0.28f, 0.3f, 0), new(side * 0.28f, 0.56f, 0), 0.13f, 0.13f, Coat, 7);
                m.Limb(new(side * 0.28f, 0.56f, 0), new(side * 0.28f, 0.8f, 0), 0.132f, 0.132f, s_metal, 7);
            }

            // The spoon came along.
            m.Limb(new(-0.5f, 0.92f, -0.04f), new(0.42f, 0.84f, -0.04f), 0.03f, 0.035f, Snow, 5);
            // The bowl of the spoon reaches back to 0.54 - 0.17 = 0.37 and so covers the end of
            // the handle at 0.42.
            m.Boulder(new(0.54f, 0.83f, -0.04f), new(0.17f, 0.11f, 0.05f), Snow, 2, 5, 8, 0);

            static Vector3 Bend(int i)
            {
                // Runs from half a turn to a full turn, the lower half of the circle: step 0 gives
                // (-0.28, 0.3), step 3 the lowest point (0, 0.02), step 6 (0.28, 0.3). Without the
                // cast, i / Bends would be a whole-number division, and steps 0 to 5 would fall on
                // one point.
                var (sin, cos) = MathF.SinCos(MathF.PI * (1 + i / (float)Bends));
                return new(cos * 0.28f, 0.3f + sin * 0.28f, 0);
            }
        });
    }

    static void AddFlame(SceneObject o)
    {
        o.Mesh(m =>
        {
            // The jar is stacked without gaps: metal foot up to 0.1, glass up to 0.62, metal cap
            // up to 0.74. A change to one height moves the next part's start.
            m.Cone(Vector3.Zero, 0.27f, 0.1f, s_metal, 12, topRadius: 0.27f);
            m.Cone(new(0, 0.62f, 0), 0.25f, 0.12f, s_metal, 12, topRadius: 0.22f);
            // At a height of 0.001 this cone is as good as a flat disc on top of the cap.
            m.Cone(new(0, 0.74f, 0), 0.22f, 0.001f, s_metal, 12);
        });
        // The fire has its own node because it needs the shining material, which the metal must
        // not have.
        o.Node("fire", new(0, 0.12f, 0)).Mesh(m =>
        {
            m.Limb(new(0, 0.12f, 0), new(0.05f, 0.5f, 0), 0.17f, 0.01f, s_deepBlue, 8);
            // Has the same centre and width as the thick end of the flame, and so rounds it off
            // below.
            m.Boulder(new(0, 0.12f, 0), new(0.17f, 0.12f, 0.17f), s_deepBlue, 1, 5, 8, 0);
            m.Limb(new(0, 0.1f, -0.08f), new(0.02f, 0.34f, -0.09f), 0.11f, 0.01f, s_blue, 7);
            m.Boulder(new(0, 0.09f, -0.1f), new(0.09f, 0.08f, 0.09f), TokenLight, 1, 5, 7, 0);
        }, Make.Shining);
        // The glass is see-through and needs a material and a draw order of its own, so it cannot
        // share a mesh with the metal or the fire.
        o.Node("glass", Vector3.Zero).Mesh(m => m.Cone(new(0, 0.1f, 0), 0.25f, 0.52f, TokenLight, 12, topRadius: 0.25f), new Material("glass", Shading.Ice) { IsTransparent = true, DrawOrder = 2500 });
    }

    static void AddRocket(SceneObject o)
    {
        o.LocalEulerAngles = new(0, 0, -12);
        o.Mesh(m =>
        {
            m.Cone(Vector3.Zero, 0.2f, 0.62f, Snow, 10, topRadius: 0.2f);
            // The band is 0.005 wider than the body, so that the two surfaces do not coincide.
            m.Cone(new(0, 0.3f, 0), 0.205f, 0.12f, Coat, 10, topRadius: 0.205f);
            m.Cone(new(0, 0.62f, 0), 0.24f, 0.4f, Coat, 10);
            // The fins are mirror images. Their inner edge at 0.18 lies inside the body's radius
            // of 0.2, so they look attached.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Prism([new(side * 0.18f, 0.34f), new(side * 0.46f, 0.02f), new(side * 0.46f, -0.14f), new(side * 0.18f, 0)], 0.06f, Sun);
            // The window pokes out at the front, from z = -0.18 to -0.22, through the body's
            // surface at -0.2.
            m.Limb(new(0, 0.5f, -0.18f), new(0, 0.5f, -0.22f), 0.08f, 0.08f, s_blue, 9);
        });
    }

    [Asset("Texts/picnic_pack")]
    static TextTable Texts() => new("""
        ITEM_PRODUCT_PICNICPACK_NAME | Packed Lunch | Pausenbrot | Casse-croûte | Pranzo al sacco | Almuerzo para llevar | 便当
        ITEM_PRODUCT_PICNICPACK_DESC | A magnet, a blue flame and a pocket rocket. | Ein Magnet, eine blaue Flamme und eine Taschenrakete. | Un aimant, une flamme bleue et une fusée de poche. | Una calamita, una fiamma blu e un razzo tascabile. | Un imán, una llama azul y un cohete de bolsillo. | 一块磁铁、一朵蓝焰、一枚口袋火箭。
        ITEM_PRODUCT_PICNICPACK_FLAVOUR | Rich in iron. The spoon, for one. | Enthält Eisen. Den Löffel zum Beispiel. | Riche en fer. La cuillère, par exemple. | Ricco di ferro. Il cucchiaio, per esempio. | Rico en hierro. La cuchara, por ejemplo. | 富含铁质，比如那把勺子。
        """);
}
