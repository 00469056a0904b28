using System.Numerics;

namespace Vornhale.Content;

/// <summary>A snowboard with mattress springs underneath, which shoot out at every jump.</summary>
static class SpringBoard
{
    static readonly Colour s_deck = Colour.Hex("#F2468C"), s_edge = Colour.Hex("#8C3F9E"), s_stripe = Colour.Hex("#FFE066"), s_coil = Colour.Hex("#8FA0D0"),
        s_bend = Colour.Hex("#5A6AA4");

    [Asset("Items/equipment/springs")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard_Springs", 1800, Stance.Board, Draw, AddSprings)
        .Does<Modifier_PlayerJump>("STAT_JUMP", m => m.jumpImpulseToAdd = 5)
        .Asks<Challenge_Jump>("Jumps", "CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS", 200);

    static void Draw(FacetMesh m)
    {
        m.Box(new(0, 0.07f, 0), new(2.4f, 0.16f, 0.66f), s_deck);
        m.Box(new(0, 0.03f, 0), new(2.44f, 0.06f, 0.72f), s_edge);
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            m.Box(new(end * 1.34f, 0.15f, 0), new(0.5f, 0.1f, 0.64f), s_stripe, end * 0.46f);
            m.Box(new(end * 0.48f, 0.13f, 0), new(0.34f, 0.05f, 0.5f), Palette.Dark);

            // Some springs never wanted to stay in.
            AddCoil(m, new(end * 1.06f, 0.12f, 0), Vector3.Normalize(new(end * 0.45f, 1, 0)), 0.62f, 0.17f);
            m.Boulder(new(end * 1.34f, 0.74f, 0), new(0.12f, 0.12f, 0.12f), s_stripe, 1, 5, 7, 0);
        }
    }

    /// <summary>Adds the springs. The z axis of each points down, as other code stretches it along that axis.</summary>
    static void AddSprings(SceneObject board)
    {
        var springs = new SceneObject[4];
        for (var i = 0; i < springs.Length; i++)
        {
            springs[i] = board.Node("spring", new(i < 2 ? -0.86f : 0.86f, 0, i % 2 == 0 ? -0.2f : 0.2f))
                .Mesh(m => AddCoil(m, Vector3.Zero, Vector3.UnitZ, 0.24f, 0.15f));
            springs[i].LocalEulerAngles = new(90, 0, 0);
        }
        board.With<BoardSpringAnimation>(jump =>
        {
            jump.springNodes = springs;
            jump.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
            jump.jumpSounds = [SoundTemplates.Load("spring")];
        });
    }

    static void AddCoil(FacetMesh m, Vector3 foot, Vector3 way, float length, float radius)
    {
        var across = Vector3.Normalize(Vector3.Cross(way, new(0.3f, 0.1f, 0.9f)));
        var third = Vector3.Cross(way, across);
        const int steps = 18;
        for (var i = 0; i < steps; i++) m.Limb(At(i), At(i + 1), 0.045f, 0.045f, i % 6 < 3 ? s_coil : s_bend, 4);

        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            return foot + way * (length * i / steps) + (across * cos + third * sin) * radius;
        }
    }

    [Asset("Sounds/spring")]
    static Sound Boing() => Track.CookThree("spring", 0.6f, -21, t => t.Tone(0, 0.55f, 190, 420, 0.4f, Wave.Pluck, fall: 4, tremble: 0.12f)
        .Tone(0.02f, 0.4f, 380, 860, 0.14f, Wave.Triangle, fall: 6, tremble: 0.12f));

    [Asset("Texts/equipment_springs")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_SPRINGS_NAME | Spring Break | Sprungfeder | Ressort alpin | Molla tutto | Salto de cama | 弹性休假
        ITEM_EQUIPMENT_SNOWBOARD_SPRINGS_DESC | Somebody sleeps badly now. | Irgendwer schläft jetzt schlecht. | Quelqu’un dort mal, depuis. | Da allora qualcuno dorme male. | Alguien duerme mal desde entonces. | 有人从此睡不好觉。
        ITEM_EQUIPMENT_SNOWBOARD_SPRINGS_FLAVOUR | What goes up wants to go up again. | Was hochkommt, will noch mal hoch. | Ce qui monte veut remonter. | Ciò che sale vuole risalire. | Lo que sube quiere volver a subir. | 上去了还想再上去。
        """);
}
