/*
 * Gives the valley three looks: plain, party and football. StoneDress and LineDress each list
 * their pieces per look, and Dresses puts both, with a ground colour per look, into the wardrobe
 * it is given. The lists and the colours must keep the same order. The other methods build the
 * dressed pieces that the lists name by path.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// The valley dresses up with the player. It has waited long enough for an occasion.
static partial class FossilValley
{
    /// <summary>
    /// A name that is listed twice takes a larger share: the plain stone fills two of four places,
    /// the party skull two of three.
    /// </summary>
    static SpawnParams[] StoneDress() => Dressed.As("stones", things => OneOf("rock", 10, 50, things).Room(8, 38).Upright().From(310).Slope(5, 34)
        .NotOn(TarPit),
        [Scenery + "stone", Scenery + "stone", Scenery + "stone_high", Scenery + "skull"],
            [Scenery + "party_skull", Scenery + "party_skull", Scenery + "stone"], [Scenery + "hatchling_ball", Scenery + "hatchling_ball", Scenery + "stone"]);

    static SpawnParams[] LineDress() => Dressed.As("bridges", bridge => OneOf("rope_bridge", 260, 520, bridge).From(350).Room(1, 40).Level(36, 12).Slope(5, 30),
        ["Course/rope_bridge"], [Scenery + "lantern_bridge"], [Scenery + "scarf_bridge"]);

    static Place.Wardrobe Dresses() => dress =>
    {
        // White leaves the ground as it is for the plain look.
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, Colour.Hex("#FFE0D2"), Colour.Hex("#AEEB92")] }];
        (dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (StoneDress(), LineDress());
    };

    /// <summary>A skull with a party hat and a party blower, for the new year.</summary>
    [Asset(Scenery + "party_skull")]
    static SceneObject PartySkull() => CourseProps.Rock("party_skull", 1.05f, 1.15f, m =>
    {
        DrawSkull(m);
        Vector3 brow = new(0.1f, 2.1f, -0.1f), tip = new(0.6f, 4.7f, -0.1f);
        Festive.PartyHat(m, brow, tip, 0.95f);
        // Each piece of the blower starts where the last one ended, 0.34 further out. The fifth
        // ends at x = -3.6, where the curl below is placed, so another piece means moving the
        // curl.
        for (var i = 0; i < 5; i++)
            m.Limb(new(-1.9f - 0.34f * i, 0.45f + 0.05f * i, -0.3f), new(-2.24f - 0.34f * i, 0.5f + 0.05f * i, -0.3f), 0.2f, 0.2f, i % 2 == 0 ? Token : Sun, 7);
        m.Boulder(new(-3.7f, 0.9f, -0.3f), new(0.36f, 0.36f, 0.2f), Token, 1, 5, 9, 0);
    });

    /// <summary>A football in a nest, as if it were an egg.</summary>
    [Asset(Scenery + "hatchling_ball")]
    static SceneObject HatchlingBall() => CourseProps.Rock("hatchling_ball", 1.1f, 0.95f, m =>
    {
        DrawNest(m);
        Dressed.Ball(m, new(0, 1.35f, 0), 1.35f);
    });

    [Asset(Scenery + "lantern_bridge")]
    static SceneObject LanternBridge() => Ropes.Bridge("lantern_bridge", static (plank, kind) =>
    {
        // Even kinds carry a lantern, odd ones a streamer.
        if (kind % 2 == 0) Festive.GlowingLantern(plank, new(0, -1.9f, -0.9f), 0.95f);
        else plank.Node("streamer", new(0, -0.4f, -1.1f)).Mesh(m => Festive.Streamer(m, Vector3.Zero, kind, 7));
    });

    /// <summary>
    /// The remainder varies the value given to Scarf: 3, 4 or 5.
    /// </summary>
    [Asset(Scenery + "scarf_bridge")]
    static SceneObject ScarfBridge() => Ropes.Bridge("scarf_bridge", static (plank, kind) => plank.Node("scarf", new(0, -0.3f, -1.1f))
        .Mesh(m => Dressed.Scarf(m, Vector3.Zero, 3 + kind % 3, 0.9f)));
}
