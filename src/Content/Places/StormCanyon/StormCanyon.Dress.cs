/*
 * Supplies what the canyon wears when it is dressed up: spawn rules for the two rock slots, tints
 * for the ground, and the decorated props those rules name. Dresses ties it together by putting
 * CactusDress into rocks_01 and LineDress into rocks_02. Both give Dressed.As one placement rule
 * and three lists of asset paths, and the ground has three colours too. The props are assets found
 * by these paths: cactuses with an extra child mesh, and ropes with things hung between posts.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// The canyon dresses up with the player. Nobody has asked the cactuses, who do all the work.
static partial class StormCanyon
{
    /// <summary>
    /// The placement is the same for all three lists, and only the things differ. Each list holds
    /// its cactus three times among six entries, so half of the entries are cactuses; adding
    /// another prop lowers that share.
    /// </summary>
    static SpawnParams[] CactusDress()
    {
        return Dressed.As("cactuses", things => OneOf("rock", 10, 50, things).Room(8, 44).Upright().From(310).Slope(5, 34), Beside("Course/cactus"),
            Beside(Scenery + "festive_cactus"), Beside(Scenery + "keeper"));

        static string[] Beside(string cactus) => [cactus, cactus, cactus, Scenery + "boulder", "Course/barrel", Scenery + "sign"];
    }

    static SpawnParams[] LineDress() => Dressed.As("lines", line => OneOf("washing_line", 260, 520, line).From(350).Room(1, 40).Level(36, 10).Slope(5, 30),
        ["Course/washing_line"], [Scenery + "lantern_line"], [Scenery + "kit_line"]);

    static Place.Wardrobe Dresses() => dress =>
    {
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, Colour.Hex("#FFDACE"), new(0.6f, 1, 0.62f)] }];
        (dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (CactusDress(), LineDress());
    };

    /// <summary>A cactus with a string of lights.</summary>
    [Asset(Scenery + "festive_cactus")]
    static SceneObject FestiveCactus() => Cactus.New("festive_cactus", shape => shape.Child("lights", Vector3.Zero, lights => lights.Mesh(m =>
    {
        for (var i = 0; i < 15; i++)
        {
            // The lamps wind up the trunk, but the absolute sine keeps z between -0.25 and -0.65,
            // so none ends up behind it. For i = 1 the lamp is at about (-0.19, 0.72, -0.63).
            var (sin, cos) = MathF.SinCos(i * 1.9f);
            Lamp(new(0.6f * cos, 0.5f + 0.22f * i, -0.25f - 0.4f * MathF.Abs(sin)), i);
        }
        // The arms differ in height: lamps run from 1.4 to 2.48 on the right one, and from 2 to
        // 3.08 on the left. They zigzag between 1.1 and 1.5 from the middle.
        foreach (var (side, from) in (ReadOnlySpan<(float, float)>)[(1, 1.4f), (-1, 2)])
            for (var i = 0; i < 4; i++) Lamp(new(side * (1.3f + (i % 2 == 0 ? 0.2f : -0.2f)), from + 0.36f * i, -0.34f), i + 1);
        Festive.PartyHat(m, new(0, 3.9f, 0), new(0.3f, 6.1f, 0), 0.8f);

        void Lamp(Vector3 at, int i) => m.Boulder(at, new(0.17f), (i % 3) switch { 0 => Coat, 1 => Flame, _ => TokenLight }, i, 4, 6, 0);
    }, Make.Shining)));

    /// <summary>A cactus as a goalkeeper.</summary>
    [Asset(Scenery + "keeper")]
    static SceneObject Keeper() => Cactus.New("keeper", static shape => shape.Child("kit", Vector3.Zero, kit => kit.Mesh(m =>
    {
        Colour glove = Colour.Hex("#FF8A3C"), cuff = FreshSnow;
        foreach (var (side, top) in (ReadOnlySpan<(float, float)>)[(1, 2.7f), (-1, 3)])
        {
            m.Limb(new(side * 1.3f, top - 0.3f, 0), new(side * 1.3f, top, 0), 0.4f, 0.42f, cuff, 8);
            m.Boulder(new(side * 1.3f, top + 0.4f, -0.05f), new(0.56f, 0.5f, 0.4f), glove, 2, 6, 8, 0);
            // The fingers stand 0.3 apart at the palm and 0.42 at the tips, which spreads the
            // hand. On the right arm they reach from 3.3 to 3.85.
            for (var i = -1; i <= 1; i++)
                m.Limb(new(side * 1.3f + 0.3f * i, top + 0.6f, -0.05f), new(side * 1.3f + 0.42f * i, top + 1.15f, -0.05f), 0.18f, 0.16f, glove, 6);
        }
        Dressed.Scarf(m, new(0.25f, 2.7f, -0.62f), 3, 0.5f);
        m.Limb(new(0, 2.55f, 0), new(0, 2.95f, 0), 0.68f, 0.66f, Dressed.Home, 10);
    })));

    [Asset(Scenery + "lantern_line")]
    static SceneObject LanternLine() => Ropes.Between("lantern_line", Ropes.WoodenPost,
        Ropes.Line("lanterns", 30, Dressed.HangingLantern("lantern", 1.3f),
            Dressed.HangingStreamer("streamer", 1), Dressed.HangingLantern("little_lantern", 0.9f)), "vulture");

    /// <summary>A line of washing with a whole team's jerseys.</summary>
    [Asset(Scenery + "kit_line")]
    static SceneObject KitLine() => Ropes.Between("kit_line", Ropes.WoodenPost,
        Ropes.Line("kit", 18, Shirt("shirt", 1, 1.2f), Shirt("seven", 0.6f, 0.9f), Dressed.HangingScarf("scarf", 1.05f)), "vulture");

    static SceneObject Shirt(string name, float size, float pace) => Ropes.Hanging(name, pace, m =>
    {
        m.Box(new(0, -1.1f * size, 0), new Vector3(1.3f, 2, 0.14f) * size, Dressed.Home);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Box(new Vector3(side * 0.9f, -0.6f, 0) * size, new Vector3(0.6f, 0.9f, 0.14f) * size, FreshSnow, side * 0.35f);
        // Two strips make a seven. They are 0.06 thick around z = -0.1, so their backs lie just on
        // the front of the cloth at -0.07, at any size.
        m.Box(new Vector3(0, -0.75f, -0.1f) * size, new Vector3(0.6f, 0.16f, 0.06f) * size, FreshSnow);
        m.Box(new Vector3(0.08f, -1.2f, -0.1f) * size, new Vector3(0.17f, 0.9f, 0.06f) * size, FreshSnow, -0.3f);
    });
}
