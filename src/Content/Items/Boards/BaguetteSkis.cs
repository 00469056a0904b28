/*
 * Builds skis in the shape of a baguette that shed crumbs and attract penguins. Item hands Draw to
 * Goods.Board for the mesh, together with a callback that hangs the crumb particles on the board,
 * and the chained calls then add the lure, the effect, the challenge and the places. Keys such as
 * STAT_BREAD stand both in Item and in the table from Texts, so they must change together.
 */
namespace Vornhale.Content;

/// <summary>Skis that are baguettes. They crumble, and penguins come for the crumbs.</summary>
static class BaguetteSkis
{
    static readonly Colour s_crust = Colour.Hex("#D98A32"), s_dark = Colour.Hex("#AE5E22"), s_crumb = Colour.Hex("#FFE9BC");

    [Asset("Items/equipment/bread")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Ski_Bread", 1400, Stance.Skis, Draw, board =>
        board.Particles("crumbs", new(-1.4f, 0.16f, 0), Crumbs)).Lures("STAT_BREAD", Kinds.Penguin)
        .Does<Modifier_Paozhu>("STAT_RED_FLAMES")
        .Asks<Challenge_Mount>("Breakfast", "CHAL_BREAD", 20, goal =>
            (goal.mountRequirements.playerCategory, goal.mountRequirements.mode, goal.mountRequirements.countSpawnMount) =
                (Kinds.Penguin, Challenge_Mount.Mode.MountOrAttach, false))
        .OnlyAt(nameof(FrostPeaks), nameof(NorthPole));

    static void Draw(FacetMesh m)
    {
        // The loaf is flat enough to stand on, and the wind has bent its front end up.
        ReadOnlySpan<(float X, float Y, float Radius)> loaf = [(-1.6f, 0.08f, 0.04f), (-1.3f, 0.11f, 0.13f), (0.2f, 0.11f, 0.14f), (1.5f, 0.13f, 0.15f),
            (1.98f, 0.38f, 0.17f), (2.26f, 0.78f, 0.15f), (2.36f, 1.02f, 0.04f)];
        // Each limb joins a point to the one before it, so seven points give six limbs, dark for
        // odd i and crust for even. Neighbours share a point and its radius, which leaves no step
        // between them, and the radius of 0.04 at both ends closes the loaf to a tip.
        for (var i = 1; i < loaf.Length; i++)
            m.Limb(new(loaf[i - 1].X, loaf[i - 1].Y, 0), new(loaf[i].X, loaf[i].Y, 0), loaf[i - 1].Radius, loaf[i].Radius, i % 2 == 0 ? s_crust : s_dark, 9,
                depth: 1.5f);
        for (var i = 0; i < 7; i++)
        {
            // The cuts sit at x = -1.15 to 1.25, before the loaf bends up at 1.5.
            var x = -1.15f + i * 0.4f;
            // At x = 0.2 the crust's top is at 0.11 + 0.14 = 0.25, and a cut reaches about 0.29,
            // so it shows above the crust.
            m.Limb(new(x - 0.13f, 0.23f, -0.12f), new(x + 0.13f, 0.24f, 0.11f), 0.055f, 0.055f, s_crumb, 5);
        }
        foreach (var up in (ReadOnlySpan<float>)[0.42f, 0.72f])
            m.Limb(new(1.72f + up * 0.34f, up + 0.06f, -0.18f), new(1.96f + up * 0.34f, up + 0.04f, -0.24f), 0.05f, 0.05f, s_crumb, 5);
    }

    static void Crumbs(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // Ten crumbs a second that live 0.9 seconds at most make about nine at once, which stays
        // under the limit of 12.
        p.rate = 10; p.maxParticles = 12; p.lifetime = (0.4f, 0.9f);
        p.size = (0.12f, 0.28f); p.scale = (1, 1, 0.4f); p.spin = 400;
        p.direction = new(-0.6f, 1, 0); p.spread = 35; p.speed = (2, 5); p.gravity = 14; p.inheritVelocity = 0.4f;
        (p.startColour, p.endColour) = (s_crumb, s_crust); p.box = new(0.4f, 0, 0.2f);
    }

    [Asset("Texts/equipment_bread")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SKI_BREAD_NAME | Upper Crust | Krustenkameraden | Le gratin | Buoni come il pane | Pan comido | 上等脆皮
        ITEM_EQUIPMENT_SKI_BREAD_DESC | Best before the first puddle. | Haltbar bis zur ersten Pfütze. | À consommer avant la première flaque. | Da consumarsi entro la prima pozza. | Consumir antes del primer charco. | 保质期到第一个水坑为止。
        ITEM_EQUIPMENT_SKI_BREAD_FLAVOUR | Wax? Butter. | Wachs? Butter. | Du fart ? Du beurre. | Sciolina? Burro. | ¿Cera? Mantequilla. | 打蜡？抹黄油。
        STAT_BREAD | Penguins flock to it | Lockt Pinguine an | Attire les manchots | Attira i pinguini | Atrae pingüinos | 吸引企鹅
        CHAL_BREAD | Share your breakfast with {0} penguins: pick them up | Teil dein Frühstück mit {0} Pinguinen: Nimm sie mit | Partage ton petit déjeuner avec {0} manchots : emmène-les | Dividi la colazione con {0} pinguini: portali con te | Comparte el desayuno con {0} pingüinos: llévatelos | 和 {0} 只企鹅分享早餐：带上它们
        """);
}
