using System.Numerics;

namespace Vornhale.Content;

/// <summary>He runs on top of it, backwards, for kilometres. It goes with the jersey and its scarf.</summary>
static class OnTheBall
{
    static readonly Colour s_leather = Colour.Hex("#FFFDF8"), s_patch = Colour.Hex("#2B2D52");

    [Asset("Items/equipment/football")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard_Football", 1200, Stance.Ball, _ => { }, Complete)
        .Does<Modifier_PlayerRotateSpeedOrvik>("STAT_TURN", m => m.scale = 1.2f).BelongsTo(SuitManager.SuitType.Football)
        .Asks<Challenge_BreakSnowball>("Burst", "CHAL_FOOTBALL", 5, null, ("cornice", 3));

    static void Complete(SceneObject figure)
    {
        figure.Node("ball", new(0, Stance.BallRadius, 0)).Mesh(Draw);

        // It rolls as soon as he is on it.
        figure.Rolls(Stance.BallRadius, "ball").Get<ModelPhysics_Wheel>()!.modelEventEngineStart = "attached";
    }

    /// <summary>Twelve dark patches, as far from each other as they can be.</summary>
    static void Draw(FacetMesh m)
    {
        m.Boulder(Vector3.Zero, new(Stance.BallRadius * 0.985f), s_leather, 1, 10, 14, 0);
        const float golden = 1.618f;
        for (var i = 0; i < 12; i++)
        {
            float one = i % 2 == 0 ? 1 : -1, two = i / 2 % 2 == 0 ? golden : -golden;
            var way = Vector3.Normalize((i / 4) switch { 0 => new(0, one, two), 1 => new(one, two, 0), _ => new Vector3(two, 0, one) });
            m.Limb(way * Stance.BallRadius * 0.86f, way * Stance.BallRadius * 1.0f, 0.25f, 0.2f, s_patch, 5);
        }
    }

    [Asset("Texts/equipment_football")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_NAME | On the Ball | Immer am Ball | Balle au pied | Nel pallone | Balón al pie | 脚踩一只球
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_DESC | Both feet on it. The rules say nothing. | Mit beiden Füßen. Die Regeln schweigen dazu. | Les deux pieds dessus. Le règlement n’en dit rien. | Con entrambi i piedi. Il regolamento tace. | Con los dos pies. El reglamento no dice nada. | 两只脚都在球上，规则没说不行。
        ITEM_EQUIPMENT_SNOWBOARD_FOOTBALL_FLAVOUR | The goal is four kilometres down. | Das Tor steht vier Kilometer weiter unten. | Le but est quatre kilomètres plus bas. | La porta è quattro chilometri più giù. | La portería está cuatro kilómetros más abajo. | 球门在四公里以下。
        CHAL_FOOTBALL | Get rolled up, and burst the ball {0} times | Lass dich einrollen und bring den Ball {0}-mal zum Platzen | Fais-toi rouler en boule et éclate-la {0} fois | Fatti appallottolare e fai scoppiare la palla {0} volte | Déjate hacer bola y revienta la bola {0} veces | 被滚成雪球，并撞爆它 {0} 次
        CHAL_FOOTBALL_TIP | Get rolled up. Then hit something hard. | Lass dich einrollen. Dann gegen was Hartes. | Fais-toi rouler en boule. Puis contre du dur. | Fatti arrotolare. Poi contro qualcosa di duro. | Déjate enrollar. Luego contra algo duro. | 先被卷成球，再撞硬东西。
        """);
}
