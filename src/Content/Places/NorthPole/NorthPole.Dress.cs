/*
 * Gives the ice and the lines across it three looks each, and builds the props that those looks
 * name. Dresses returns a callback that puts IceDress into the first rock slot and LineDress into
 * the second, and sets the ground colours beside them. The lists refer to props by asset key, so a
 * key in a list and the one in the builder's attribute must change together.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// The ice dresses up with the player. There is nobody else to dress up for.
static partial class NorthPole
{
    /// <summary>
    /// The lambda states the placing rules once, so the three sets share their distances, room and
    /// slope. A name given twice takes up two entries: in the second set snow_lantern has two of
    /// three and hummock has one.
    /// </summary>
    static SpawnParams[] IceDress() => Dressed.As("ice", things => OneOf("rock", 5, 35, things).Room(8, 36).Upright().From(300).Slope(-8, 10),
        [Scenery + "hummock", Scenery + "hummock", Scenery + "hummock_high", Scenery + "barrels"],
            [Scenery + "snow_lantern", Scenery + "snow_lantern", Scenery + "hummock"], [Scenery + "late_ball", Scenery + "late_ball", Scenery + "hummock"]);

    static SpawnParams[] LineDress() => Dressed.As("lines", line => OneOf("fish_line", 260, 520, line).From(350).Room(1, 40).Level(36, 10).Slope(-5, 6),
        ["Course/fish_line"], [Scenery + "lantern_line"], [Scenery + "scarf_line"]);

    static Place.Wardrobe Dresses() => dress =>
    {
        // Three colours for the ground, as many as there are sets in IceDress and in LineDress.
        // Keep the three counts in step when adding a look.
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, Colour.Hex("#FFCFCB"), Colour.Hex("#93DF86")] }];
        (dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (IceDress(), LineDress());
    };

    /// <summary>Snowballs, piled up round a candle. The night is half a year long, and so is the candle.</summary>
    [Asset(Scenery + "snow_lantern")]
    static SceneObject SnowLantern()
    {
        var lantern = CourseProps.Rock("snow_lantern", 1, 1.1f, m =>
        {
            // The rows hold 7, 6, 5 and 4 balls, 22 in all, and each ring is smaller than the one
            // below it.
            for (var row = 0; row < 4; row++)
                for (var i = 0; i < 7 - row; i++)
                {
                    // Half a step of turn per row puts the balls of odd rows over gaps. Row 1 has
                    // steps of 60 degrees and starts at 30; row 2 starts a whole step on, which
                    // looks the same as no shift.
                    var (sin, cos) = MathF.SinCos((i + row * 0.5f) * MathF.Tau / (7 - row));
                    m.Boulder(new(cos * (1.3f - 0.36f * row), 0.3f + 0.66f * row, sin * (1 - 0.28f * row)), new(0.46f), row % 2 == 0 ? s_snow : s_pale, i, 5, 7,
                        0.06f);
                }
            m.Boulder(new(0, 2.9f, 0), new(0.42f), s_snow, 1, 5, 7, 0.05f);
        });
        // The glow needs the shining material, so it cannot be part of the snowball mesh. It hangs
        // under the "figure" node that CourseProps.Rock makes, and the lookup fails if that name
        // changes.
        lantern.Find("figure")!.Node("glow", Vector3.Zero).Mesh(m =>
        {
            // The candle, seen through the gaps.
            m.Limb(new(0, 0.2f, -0.05f), new(0, 2.5f, 0), 1.05f, 0.34f, s_lamp, 9);
            // The flame starts at 3 and ends at 3.8, so it sticks out above the top snowball,
            // which ends at 3.32.
            m.Cone(new(0, 3, 0), 0.26f, 0.8f, Flame, 6);
        }, Make.Shining);
        return lantern;
    }

    [Asset(Scenery + "late_ball")]
    static SceneObject LateBall() => CourseProps.Rock("late_ball", 1, 1.15f, m =>
    {
        Dressed.Ball(m, new(0, 1.2f, 0), 1.5f);
        // The cap reaches from 2.14 to 2.86, and the icicles below start at 2.4, inside it, so
        // that no gap shows.
        m.Boulder(new(0.1f, 2.5f, 0.1f), new(0.95f, 0.36f, 0.9f), s_snow, 3, 5, 9, 0.1f);
        foreach (var (x, length) in (ReadOnlySpan<(float, float)>)[(-0.7f, 0.5f), (-0.2f, 0.8f), (0.8f, 0.6f)])
            m.Limb(new(x, 2.4f, -0.75f), new(x, 2.4f - length, -0.95f), 0.13f, 0.01f, s_pale, 5);
    });

    /// <summary>A line of lanterns and glowing fish.</summary>
    [Asset(Scenery + "lantern_line")]
    static SceneObject LanternLine() => Ropes.Between("lantern_line", Ropes.BonePost,
        Ropes.Line("lanterns", 20, Dressed.HangingLantern("lantern", 0.95f), GoldFish()), "gull");

    /// <summary>
    /// The fish hangs head down from the origin: the tail is at the top, and the eye near the lower
    /// end.
    /// </summary>
    static SceneObject GoldFish() => Ropes.Hanging("gold_fish", 0.9f, m =>
    {
        m.Boulder(new(0, -1.35f, 0), new(0.42f, 0.95f, 0.2f), Amber, 1, 6, 8, 0);
        // Pushed forward to -0.24, past the body's -0.2, or the brighter belly would be hidden
        // inside.
        m.Boulder(new(-0.1f, -1.35f, -0.1f), new(0.24f, 0.6f, 0.14f), Flame, 1, 5, 7, 0);
        m.Triangle(new(0, -0.6f, 0), new(-0.5f, 0.05f, 0), new(0.5f, 0.05f, 0), Coat, -Vector3.UnitZ);
        m.Boulder(new(0.12f, -1.9f, -0.18f), new(0.08f, 0.08f, 0.05f), Dark, 1, 4, 6, 0);
    }, Make.Shining);

    [Asset(Scenery + "scarf_line")]
    static SceneObject ScarfLine() => Ropes.Between("scarf_line", Ropes.BonePost,
        Ropes.Line("scarves", 24, Dressed.HangingScarf("scarf", 1.1f), Dressed.HangingScarf("other_scarf", 0.9f)), "gull");
}
