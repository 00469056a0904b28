/*
 * Gives the Moon its other outfits: rocks and pipes in three sets, a ground colour for each, and
 * the props that the later sets use. Dresses returns a callback that puts colours and both kinds
 * of obstacle on the wardrobe it receives. The sets name their props by path, so those strings
 * must match the Asset attributes on the methods below.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// Even the Moon dresses up with the player, though nobody can hear the fireworks.
static partial class Moon
{
    /// <summary>
    /// A path named twice takes a larger share of its list: in the first set plain stones fill two
    /// of four places. The distances and room in the callback hold for all three sets, so a new
    /// prop has to fit them.
    /// </summary>
    static SpawnParams[] StoneDress() => Dressed.As("stones", things => OneOf("rock", 24, 90, things).Room(8, 48).Upright().From(310).Slope(3, 34),
        [Scenery + "stone", Scenery + "stone", Scenery + "stone_high", Scenery + "probe"], [Scenery + "firework", Scenery + "firework", Scenery + "stone"],
            [Scenery + "wide_ball", Scenery + "wide_ball", Scenery + "probe"]);

    /// <summary>
    /// Each set has a single kind of pipe, placed by the same rules, so an outfit changes the look
    /// and not the spacing.
    /// </summary>
    static SpawnParams[] PipeDress() => Dressed.As("pipelines", pipe => OneOf("pipeline", 300, 620, pipe).From(900).Room(8, 27).Level(46, 10).Slope(3, 30),
        [Scenery + "pipeline"], [Scenery + "lantern_pipe"], [Scenery + "scarf_pipe"]);

    /// <summary>
    /// Three colours stand beside three lists of props; a further outfit needs an entry in each.
    /// </summary>
    static Place.Wardrobe Dresses() => dress =>
    {
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, Colour.Hex("#FFD9A0"), Colour.Hex("#96E07C")] }];
        (dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (StoneDress(), PipeDress());
    };

    [Asset(Scenery + "firework")]
    static SceneObject Firework() => CourseProps.Rock("firework", 1, 1.1f, m =>
    {
        Colour bottle = Colour.Hex("#2F9068"), light = Colour.Hex("#58B36A");
        // Each part of the bottle starts at the height where the one before ends: 1.3, 1.9, then
        // 2.3 at the neck.
        m.Limb(new(0, 0, 0), new(0, 1.3f, 0), 0.95f, 0.95f, bottle, 10);
        m.Limb(new(0, 1.3f, 0), new(0, 1.9f, 0), 0.95f, 0.36f, light, 10);
        m.Limb(new(0, 1.9f, 0), new(0, 2.3f, 0), 0.36f, 0.36f, bottle, 8);
        m.Box(new(0, 0.75f, -0.95f), new(0.9f, 0.7f, 0.1f), Cream);

        // Normalised, so lengths along the lean are true lengths. foot lies in the mouth of the
        // bottle, and the stick begins one unit below it, inside the glass.
        Vector3 up = Vector3.Normalize(new(0.22f, 1, 0)), foot = new(0.1f, 2.3f, 0);
        m.Limb(foot - up, foot + up * 0.4f, 0.08f, 0.08f, Wood, 5);
        // Four rings of 0.45 run from 0.3 to 2.1 along the stick, and the cone above starts at
        // 2.1. Another ring means moving the cone.
        for (var i = 0; i < 4; i++) m.Limb(foot + up * (0.3f + 0.45f * i), foot + up * (0.75f + 0.45f * i), 0.5f, 0.5f, i % 2 == 0 ? Coat : FreshSnow, 9);
        m.Limb(foot + up * 2.1f, foot + up * 3.1f, 0.68f, 0.02f, Palette.Sun, 9);
    });

    /// <summary>A football that has come down here.</summary>
    [Asset(Scenery + "wide_ball")]
    static SceneObject WideBall() => CourseProps.Rock("wide_ball", 1, 1.15f, m =>
    {
        Dressed.Ball(m, new(0, 1.15f, 0), 1.5f);
        // Nine stones in an oval around the foot of the ball. As nine is odd, the first and the
        // last are neighbours of the same grey.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            m.Boulder(new(1.7f * cos, 0.1f, 1.3f * sin), new(0.6f, 0.4f + 0.2f * FacetMesh.Hash(i, 3), 0.5f), i % 2 == 0 ? s_grey : s_dust, i, 4, 6, 0.2f);
        }
    });

    /// <summary>A pipe with lanterns. They hang down, but only just.</summary>
    [Asset(Scenery + "lantern_pipe")]
    static SceneObject LanternPipe() => Pipe("lantern_pipe", static (m, end) => Festive.Lantern(m, end + new Vector3(-2, -2.9f, -0.8f), 1.25f));

    /// <summary>
    /// Pipe hands the callback the point called end, and both scarves hang from offsets to it, side
    /// by side at different lengths.
    /// </summary>
    [Asset(Scenery + "scarf_pipe")]
    static SceneObject ScarfPipe() => Pipe("scarf_pipe", static (m, end) =>
    {
        Dressed.Scarf(m, end + new Vector3(-2.6f, -0.3f, -0.75f), 6, 1.2f);
        Dressed.Scarf(m, end + new Vector3(-1.5f, -0.2f, -0.7f), 5, 1.2f);
    });
}
