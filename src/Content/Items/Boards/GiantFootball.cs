/*
 * Builds a ball for the rider to run on. Item passes an empty drawing to Goods.Board, because a
 * mesh that belongs to the board itself would not turn separately; Complete then adds the ball as
 * a node of its own and makes that node roll. Stance.BallRadius sets the ball's height, its size
 * and its rolling, so these stay in step.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A giant football, on top of which the rider runs. It goes with the footballer's costume and the fan's scarf.</summary>
static class GiantFootball
{
    static readonly Colour s_leather = Colour.Hex("#FFFDF8"), s_patch = Colour.Hex("#2B2D52");

    [Asset("Items/equipment/football")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard_Football", 1200, Stance.Ball, _ => { }, Complete)
        .Does<Modifier_PlayerRotateSpeedOrvik>("STAT_TURN", m => m.scale = 1.2f).BelongsTo(SuitManager.SuitType.Football)
        .Asks<Challenge_BreakSnowball>("Burst", "CHAL_FOOTBALL", 2, null, ("cornice", 3));

    static void Complete(SceneObject figure)
    {
        // The node sits at the ball's centre, one radius up, so the ball touches the ground at
        // zero and turns about its middle.
        figure.Node("ball", new(0, Stance.BallRadius, 0)).Mesh(Draw);

        // The ball rolls as soon as the rider is on it.
        figure.Rolls(Stance.BallRadius, "ball").Get<ModelPhysics_Wheel>()!.modelEventEngineStart = "attached";
    }

    /// <summary>Draws the ball, with twelve dark patches that are as far apart as they can be.</summary>
    static void Draw(FacetMesh m)
    {
        // The leather is slightly smaller than the full radius, so that the patches, which reach
        // all of it, stand out.
        m.Boulder(Vector3.Zero, new(Stance.BallRadius * 0.985f), s_leather, 1, 10, 14, 0);
        const float golden = 1.618f;
        for (var i = 0; i < 12; i++)
        {
            // The patches sit at the corners of an icosahedron. The lowest two bits of i choose
            // the signs, and i / 4 chooses which axis is zero. For i = 6, one is 1, two is -1.618
            // and the case is 1, which gives (1, -1.618, 0), or about (0.53, -0.85, 0) once
            // normalized.
            float one = i % 2 == 0 ? 1 : -1, two = i / 2 % 2 == 0 ? golden : -golden;
            var way = Vector3.Normalize((i / 4) switch { 0 => new(0, one, two), 1 => new(one, two, 0), _ => new Vector3(two, 0, one) });
            m.Limb(way * Stance.BallRadius * 0.86f, way * Stance.BallRadius * 1.0f, 0.25f, 0.2f, s_patch, 5);
        }
    }

    [Asset("Texts/equipment_football")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_NAME | On the Ball | Immer am Ball | Balle au pied | Nel pallone | Balón al pie | 脚踩一只球
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_DESC | Both feet on it. The rules say nothing. | Mit beiden Füßen. Die Regeln schweigen dazu. | Les deux pieds dessus. Le règlement n’en dit rien. | Con entrambi i piedi. Il regolamento tace. | Con los dos pies. El reglamento no dice nada. | 两只脚都在球上，规则没说不行。
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_FLAVOUR | The goal is four kilometres down. | Das Tor steht vier Kilometer weiter unten. | Le but est quatre kilomètres plus bas. | La porta è quattro chilometri più giù. | La portería está cuatro kilómetros más abajo. | 球门在山下四公里处。
        CHAL_FOOTBALL | While rolled up, burst on {0} roofs or big beasts | Platze eingerollt {0}-mal an einem Dach oder großen Tier | En boule, éclate {0} fois sur un toit ou une grosse bête | Da palla, scoppia {0} volte su un tetto o una bestia grossa | Hecho bola, revienta {0} veces contra un tejado o un animal grande | 滚成球后，在屋顶或大型动物身上撞爆 {0} 次
        CHAL_FOOTBALL_TIP | Grow first. Then a roof, or a big beast. | Erst wachsen. Dann ein Dach oder ein großes Tier. | Grossis d’abord. Puis un toit ou une grosse bête. | Prima cresci. Poi un tetto o una bestia grossa. | Primero crece. Luego un tejado o un animal grande. | 先滚大，再撞屋顶或大家伙。
        """);
}
