/*
 * Builds skis from two fence boards, with a flower on them that nods. Item gives Goods.Board two
 * callbacks: Draw makes the rigid mesh, and AddFlower adds a separate node with an animator,
 * because the flower must turn while the board stays still. The node's name, "flower", ties the
 * mesh to the clips that turn it. Texts supplies the wording for the keys that Item uses.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Skis: two boards from a fence that is a little shorter now.</summary>
static class FencePlanks
{
    static readonly Colour s_paint = Colour.Hex("#F6F1E4"), s_wood = Colour.Hex("#3FA08C"), s_dark = Colour.Hex("#7A4A3A"), s_grass = Colour.Hex("#6CBF5A"),
        s_petal = Colour.Hex("#FF6F8E"), s_nail = Colour.Hex("#6B7094");

    /// <summary>
    /// The challenge counts hits on Kinds.Fence, and the same kind is passed again in the last
    /// pair, so a change of hazard has to be made in both places.
    /// </summary>
    [Asset("Items/equipment/planks")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Ski_Planks", 400, Stance.Skis, Draw, AddFlower)
        .Lures("STAT_PLANKS", Kinds.Reindeer, Horse.Name, Hornback.Name)
        .Asks<Challenge_HitHazard>("Fences", "CHAL_PLANKS", 20, goal => goal.hitHazardRequirements.hazardCategory = Kinds.Fence, (Kinds.Fence, 1.5f))
        .OnlyAt(nameof(FrostPeaks), nameof(StormCanyon));

    /// <summary>Draws a board, dark enough to be seen on snow, with a picket that stands up at the nose.</summary>
    static void Draw(FacetMesh m)
    {
        m.Box(new(0.2f, 0.09f, 0), new(3.1f, 0.13f, 0.34f), s_wood);
        // The paint is 0.02 wider than the wood and its top is at 0.17 instead of 0.155. Faces in
        // exactly the same plane would flicker.
        m.Box(new(-0.9f, 0.1f, 0), new(0.5f, 0.14f, 0.36f), s_paint);
        // The outline is given in x and y, and 0.34 is the width, the same as the board's. It
        // starts at x = 1.62, inside the board, which ends at 0.2 + 3.1 / 2 = 1.75, so there is no
        // gap.
        m.Prism([new(1.62f, 0.04f), new(1.84f, 0.04f), new(2.24f, 0.78f), new(2.24f, 1.06f), new(2.02f, 0.88f)], 0.34f, s_wood);
        m.Prism([new(1.94f, 0.72f), new(2.18f, 0.64f), new(2.26f, 0.78f), new(2.26f, 1.08f), new(2.02f, 0.9f)], 0.36f, s_paint);

        // A piece of the fence's rail came along.
        m.Box(new(1.5f, 0.22f, 0), new(0.24f, 0.16f, 0.6f), s_dark);
        // The rail's top is at 0.30, so nails centred at 0.31 are half sunk.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(1.5f, 0.31f, side * 0.1f), new(0.05f, 0.03f, 0.05f), s_nail, 1, 4, 6, 0);
    }

    /// <summary>Adds a flower that grew by the fence. It nods, unless it is frozen.</summary>
    static void AddFlower(SceneObject ski)
    {
        // The origin of this node is the foot of the stem, so a turn swings the whole flower from
        // there. At 0.1 the foot is hidden in the wood, whose top is at 0.155.
        ski.Node("flower", new(1.16f, 0.1f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-0.06f, 0.46f, 0), 0.04f, 0.035f, s_grass, 5);
            m.Limb(new(-0.02f, 0.1f, 0), new(0.2f, 0.36f, 0.02f), 0.08f, 0.01f, s_grass, 5);
            for (var i = 0; i < 5; i++)
            {
                // The petals are 72 degrees apart. Their centres are about 0.16 from each other
                // and each is 0.11 in radius, so they overlap into a closed blossom.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
                m.Boulder(new(-0.07f + cos * 0.14f, 0.58f + sin * 0.14f, 0), new(0.11f, 0.11f, 0.07f), s_petal, 1, 4, 6, 0);
            }
            m.Boulder(new(-0.07f, 0.58f, 0), new(0.09f, 0.09f, 0.1f), Palette.Sun, 1, 4, 6, 0);
        });
        // The last key of the nod repeats the 8 degrees of the first, so the loop does not jump.
        // The animator has to be added before it is given to the mesh, and the board must already
        // have a ModelMesh, or the assignment fails.
        ski.With<Animator>(a => a.rules = new AnimatorRules("flower")
            .State("nod", new Clip("nod", 0.7f, loops: true).Turn("flower", (0, 8), (0.2f, 34), (0.45f, 14), (0.55f, 22), (0.7f, 8)))
            .State("still", new Clip("still", 1).Turn("flower", 0)).Go("nod", "still", "freeze", 0.05f).Go("still", "nod", "!freeze", 0.2f))
            .With<SkiAnimation>().Get<ModelMesh>()!.animator = ski.Get<Animator>();
    }

    [Asset("Texts/equipment_planks")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SKI_PLANKS_NAME | Good Neighbours | Gute Nachbarn | Bons voisins | Buoni vicini | Buenos vecinos | 好邻居
        ITEM_EQUIPMENT_SKI_PLANKS_DESC | Borrowed from a fence. | Von einem Zaun geliehen. | Empruntés à une clôture. | Presi in prestito da uno steccato. | Prestadas por una valla. | 从栅栏上借来的。
        ITEM_EQUIPMENT_SKI_PLANKS_FLAVOUR | The cows say thank you. | Die Kühe lassen danken. | Les vaches vous remercient. | Le mucche ringraziano. | Las vacas dan las gracias. | 奶牛们表示感谢。
        STAT_PLANKS | Lures grazing animals | Lockt Weidetiere an | Attire les troupeaux | Attira le mandrie | Atrae rebaños | 引来食草动物
        CHAL_PLANKS | Run into {0} fences. You need spare parts | Fahr in {0} Zäune. Du brauchst Ersatzteile | Fonce dans {0} clôtures. Il te faut du bois | Finisci contro {0} steccati. Servono ricambi | Choca con {0} vallas. Hacen falta repuestos | 撞上 {0} 道栅栏，你需要备件
        """);
}
