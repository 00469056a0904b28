/*
 * Builds an ironing board to ride on, with a steaming iron that slides to and fro on its nose.
 * Draw makes the rigid board, and AddIron then adds the iron as a node of its own, with the steam
 * inside it and an animator on the board. The clips from Strokes find the iron by the node name
 * "iron", so that name must stay the same in all these places. The animator must be added before
 * it is handed to the board's ModelMesh.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>An ironing board, and the iron is still on.</summary>
static class IroningBoard
{
    static readonly Colour s_cloth = Colour.Hex("#2FA6C8"), s_hem = Colour.Hex("#26608E"), s_flower = Colour.Hex("#FFF4DC"), s_heart = Colour.Hex("#FF8A5C"),
        s_steel = Colour.Hex("#B9C4DA"), s_iron = Colour.Hex("#E2503E");

    [Asset("Items/equipment/iron")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard_Iron", 1000, Stance.Board, Draw, AddIron)
        .Does<Modifier_PlayerHardLanding>("STAT_LANDING", m => m.speedToAdd = 12)
        .Asks<Challenge_UseBoostTrigger>("Boosts", "CHAL_IRON", 15, null, (Kinds.Boost, 2));

    static void Draw(FacetMesh m)
    {
        // Both layers use this outline, so the hem and the cloth always match in shape. The hem
        // fills 0.02 to 0.12, and the cloth lies directly on it up to 0.21.
        ReadOnlySpan<Vector2> outline = [new(-1.5f, -0.38f), new(0.7f, -0.4f), new(1.4f, -0.3f), new(1.95f, 0), new(1.4f, 0.3f), new(0.7f, 0.4f),
            new(-1.5f, 0.38f)];
        m.Slab(outline, 0.02f, 0.1f, s_hem);
        m.Slab(outline, 0.12f, 0.09f, s_cloth);
        for (var i = 0; i < 6; i++)
        {
            // Six flowers run from x = -1.3 to 0.8 and change sides each time. They start at 0.2,
            // just under the top of the cloth, so no gap shows.
            Vector3 at = new(-1.3f + i * 0.42f, 0.2f, i % 2 == 0 ? -0.2f : 0.2f);
            m.Limb(at, at + new Vector3(0, 0.02f, 0), 0.11f, 0.1f, s_flower, 6);
            // The heart is taller than the petals, 0.235 against 0.22, or it would be hidden
            // inside them.
            m.Limb(at, at + new Vector3(0, 0.035f, 0), 0.05f, 0.04f, s_heart, 5);
        }

        // Its legs did not quite fold.
        foreach (var side in (ReadOnlySpan<float>)[-0.26f, 0.26f])
        {
            m.Limb(new(-1.2f, 0.16f, side), new(-2.05f, 0.78f, side), 0.055f, 0.055f, s_steel, 5);
            // This pair slopes the other way, so that the legs cross like an X when seen from the
            // side. The factor 0.7 sets it further in, at 0.18 instead of 0.26.
            m.Limb(new(-1.5f, 0.72f, side * 0.7f), new(-1.95f, 0.2f, side * 0.7f), 0.055f, 0.055f, s_steel, 5);
        }
        // The bar joins the upper ends of the first pair and has to move with them.
        m.Limb(new(-2.05f, 0.78f, -0.36f), new(-2.05f, 0.78f, 0.36f), 0.07f, 0.07f, s_hem, 6);
    }

    /// <summary>Adds the iron, on the nose of the board. It goes on ironing by itself, unless it is frozen.</summary>
    static void AddIron(SceneObject board)
    {
        // The height of 0.21 is the top of the cloth, so the sole, which starts at zero in this
        // node, rests on it. A thicker board needs a higher node.
        var iron = board.Node("iron", new(1.2f, 0.21f, 0)).Mesh(m =>
        {
            m.Slab([new(-0.38f, -0.28f), new(0.1f, -0.26f), new(0.58f, 0), new(0.1f, 0.26f), new(-0.38f, 0.28f)], 0, 0.09f, s_steel);
            m.Slab([new(-0.36f, -0.24f), new(0.08f, -0.22f), new(0.42f, 0), new(0.08f, 0.22f), new(-0.36f, 0.24f)], 0.09f, 0.24f, s_iron);
            // The handle's ends, at 0.29 and 0.27, are below the top of the body at 0.33, so they
            // are sunk into it.
            m.Curve(new(-0.3f, 0.29f, 0), new(-0.38f, 0.83f, 0), new(0, 0.79f, 0), new(0.26f, 0.27f, 0), 0.08f, 0.07f, Palette.Dark, 5);
        });
        // The steam belongs to the iron's node and not to the board, so its source follows each
        // stroke.
        iron.Particles("steam", new(-0.2f, 0.59f, 0), Steam);

        // Once the board is attached to a figure or a stand, the iron is in more of a hurry.
        board.With<Animator>(a => a.rules = new AnimatorRules("iron").State("irons", "speed", (0, Strokes(1.8f, 0.12f)), (5, Strokes(0.6f, 0.22f)))
            .State("stiff", new Clip("stiff", 1).Move("iron", -0.1f, 0).Turn("iron", 0, 14, 0)).Go("irons", "stiff", "freeze", 0.05f)
                .Go("stiff", "irons", "!freeze", 0.2f))
            .With<EquipAnimation>().Get<ModelMesh>()!.animator = board.Get<Animator>();
    }

    /// <param name="time">Seconds for one stroke to and fro.</param>
    static Clip Strokes(float time, float reach) => new Clip("strokes", time, loops: true)
        .Move("iron", (0, new(reach, 0, 0)), (time / 2, new(-reach, 0, 0)), (time, new(reach, 0, 0)))
        .Turn("iron", (0, new Vector3(0, 10, 0)), (time / 2, new(0, -12, 0)), (time, new(0, 10, 0)));

    static void Steam(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // Eleven puffs a second that live 1.1 seconds at most make about twelve at once, under the
        // limit of 14. Raise the limit along with the rate or the lifetime, or the steam will have
        // gaps.
        p.rate = 11; p.maxParticles = 14; p.lifetime = (0.6f, 1.1f);
        p.size = (0.4f, 0.8f); p.scale = (0.4f, 1, 0); p.spin = 90;
        p.direction = new(-0.3f, 1, 0); p.spread = 16; p.speed = (1.6f, 2.8f); p.inheritVelocity = 0.5f;
        (p.startColour, p.endColour) = (Colour.White, Colour.Hex("#DCE8FF"));
    }

    [Asset("Texts/equipment_iron")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_IRON_NAME | Flat Out | Glatt gelaufen | À plat | Senza una piega | Sin arrugas | 一烫到底
        ITEM_EQUIPMENT_SNOWBOARD_IRON_DESC | The mountain had creases. | Der Berg hatte Falten. | La montagne faisait des plis. | La montagna era sgualcita. | La montaña tenía arrugas. | 这座山有点皱。
        ITEM_EQUIPMENT_SNOWBOARD_IRON_FLAVOUR | Did you switch it off? Of course not. | Ausgeschaltet? Natürlich nicht. | Tu l’as éteint ? Bien sûr que non. | L’hai spento? Certo che no. | ¿La has apagado? Claro que no. | 熨斗关了吗？当然没有。
        CHAL_IRON | Iron {0} glowing arrows | Bügle {0} leuchtende Pfeile | Repasse {0} flèches lumineuses | Stira {0} frecce luminose | Plancha {0} flechas luminosas | 熨平 {0} 处发光箭头
        CHAL_IRON_TIP | Slide over them. Do not jump. Creases. | Drüberrutschen. Nicht springen. Gibt Falten. | Glisse dessus. Sans sauter. Ça plisse. | Scivolaci sopra. Senza saltare. Fa pieghe. | Pasa por encima. Sin saltar. Hace arrugas. | 从上面滑过，别跳，会起皱。
        """);
}
