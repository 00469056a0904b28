/*
 * Fills the table of drawings with icons, counters and round shapes, built from outlines centred
 * on (0, 0) with y upwards. Single-tint icons go through Icon, which prefixes the name and passes
 * the drawing to Put; coloured ones call Put directly and stack several Paint layers, later ones
 * on top. Star, Gear and Heart work out outlines from numbers or a path. Combining shapes returns
 * a new Shape, so one outline can serve several icons. The order of the calls matters: a part
 * added with And after Without is not cut.
 */
using System.Numerics;

namespace Vornhale.Engine;

// Icons in boxes of 100 units. Those in white take the sprite's colour; the others bring their own.
public static partial class SpriteAtlas
{
    static readonly Colour s_sunTop = Colour.Hex("#FFDC6A"), s_sunBottom = Colour.Hex("#FFB428"), s_ember = Colour.Hex("#E88A1A");

    static void AddIcons()
    {
        // Radii lie outside the listed corners: the tip at x = 27 with radius 9 reaches 36. Points
        // need that much room inside the box.
        Icon("play", Shape.Corners(9, -18, 27, -18, -27, 27, 0));
        Icon("pause", Shape.Box(-17, 0, 20, 66, 9).And(Shape.Box(17, 0, 20, 66, 9)));
        // The door runs from y = -41 to -9 and the walls end at -36, so the cut leaves the doorway
        // open at the bottom.
        Icon("home", Shape.Corners(6, 0, 34, 36, 2, -36, 2).And(Shape.Box(0, -14, 58, 44, 9)).Without(Shape.Box(0, -25, 17, 32, 7)));
        Icon("restart", Shape.Path("A0 -2 27 27 72 345", 7.5f).And(Shape.Corners(3, 14, 40, 33, 17, 4, 11)));
        // The arc ends at 412, which is 52 degrees one turn on. That leaves 76 degrees open around
        // the top, where the upright bar stands.
        Icon("power", Shape.Path("A0 -4 28 28 128 412M0 36L0 4", 7.5f));
        Icon("settings", Gear(6, 23, 36, 8.5f).Without(Shape.Circle(0, 0, 11)));
        var notes = Shape.Path("M-14 -24L-14 24L28 32L28 -16", 5.5f).And(Shape.Circle(-24, -25, 14)).And(Shape.Circle(18, -17, 14))
            .And(Shape.Corners(5, -14, 24, 28, 32, 28, 23, -14, 15));
        Icon("music", notes);
        // The wide stroke cuts a gap before the thin one is added; the other way round it would
        // erase most of the slash. The cut is shifted about 2.8 units to the lower left, so the
        // gap is roughly 6.8 wide on that side and 1.2 on the other.
        Icon("music off", notes.Without(Shape.Path("M-38 34L36 -40", 9)).And(Shape.Path("M-36 36L38 -38", 5)));
        var speaker = Shape.Corners(5, -36, 11, -24, 11, -6, 28, -6, -28, -24, -11, -36, -11);
        Icon("sound", speaker.And(Shape.Path("A-2 0 18 18 -42 42", 5)).And(Shape.Path("A-2 0 35 35 -44 44", 5)));
        Icon("sound off", speaker.And(Shape.Path("M14 13L38 -13M38 13L14 -13", 5.5f)));
        var pixels = Shape.Box(0, 0, 48, 72).And(Shape.Box(0, 0, 72, 48))
            .Without(Shape.Path("M-24 40L-24 -40M-12 40L-12 -40M0 40L0 -40M12 40L12 -40M24 40L24 -40", 1.3f))
            .Without(Shape.Path("M-40 24L40 24M-40 12L40 12M-40 0L40 0M-40 -12L40 -12M-40 -24L40 -24", 1.3f));
        // The left half keeps the blocks and the right half is a smooth disc. The disc starts at x
        // = 1, so the halves stay apart.
        Icon("edges", pixels.Within(Shape.Box(-20, 0, 40, 80)).And(Shape.Circle(0, 0, 36).Within(Shape.Box(21, 0, 40, 80))));
        Icon("edges off", pixels);
        // The two curved lines end about 40 units from the middle, so they are trimmed to the
        // globe's radius of 36, where the outline covers their ends.
        Icon("language", Shape.Path("O0 0 36 36O0 0 15 36M-36 0L36 0", 4.6f)
            .And(Shape.Path("A0 40 34 22 213 327A0 -40 34 22 33 147", 4).Within(Shape.Circle(0, 0, 36))));
        Icon("mountain", Shape.Corners(3.5f, -39, -28, -11, 33, 4, 8, 13, 20, 39, -28));
        // The zigzag starts and ends outside the slopes, so it separates the snowy peak
        // completely.
        Icon("mountain snow", Shape.Corners(3.5f, -39, -28, -2, 36, 39, -28).Without(Shape.Path("M-34 2L-13 -3L-6 6L3 -4L11 5L34 2", 2.8f)));
        Icon("bag", Shape.Corners(9, -27, 9, 27, 9, 31, -32, -31, -32).And(Shape.Path("M-14 9L-14 17A0 17 14 17 180 0L14 9", 4.8f)));
        Icon("camera", Shape.Box(0, -4, 78, 52, 13).And(Shape.Box(0, 20, 34, 24, 8)).Without(Shape.Circle(0, -4, 15)).And(Shape.Circle(0, -4, 7.5f)));
        Icon("arrow", Shape.Path("M-12 28L16 0L-12 -28", 9));
        Icon("arrow up", Shape.Path("M-28 -12L0 16L28 -12", 9));
        Icon("arrow down", Shape.Path("M-28 12L0 -16L28 12", 9));
        Icon("back", Shape.Path("M30 0L-26 0M-4 25L-29 0L-4 -25", 8.5f));
        Icon("check", Shape.Path("M-28 -1L-8 -22L30 23", 9.5f));
        Icon("cross", Shape.Path("M-23 23L23 -23M23 23L-23 -23", 9.5f));
        Icon("lock", Shape.Path("M-17 4L-17 17A0 17 17 17 180 0L17 4", 6).And(Shape.Box(0, -14, 60, 44, 10))
            .Without(Shape.Circle(0, -10, 6.5f).And(Shape.Box(0, -19, 7, 14, 3))));
        Icon("heart", Heart());
        Icon("flag", Shape.Path("M-24 38L-24 -38", 5.5f).And(Shape.Corners(5, -22, 32, 30, 17, -22, 2)));
        Icon("info", Shape.Path("M0 6L0 -26D0 27 9", 7));
        // The second box keeps only y = -34 to -2 of the rounded one, which gives round shoulders
        // and a flat bottom.
        Icon("person", Shape.Circle(0, 17, 18).And(Shape.Box(0, -34, 64, 58, 27).Within(Shape.Box(0, -18, 80, 32, 7))));
        Icon("trash", Shape.Box(0, 25, 62, 11, 5).And(Shape.Box(0, 32, 24, 12, 5))
            .And(Shape.Corners(6, -22, 10, 22, 10, 18, -30, -18, -30).Without(Shape.Path("M-8 4L-7 -24M8 4L7 -24", 2.8f))));
        Icon("clock", Shape.Path("O0 0 32 32M0 17L0 0L12 -9", 6));
        // The ribbon's slot is cut before the bow is added, so the bow stays whole.
        Icon("gift", Shape.Box(0, -18, 60, 38, 8).And(Shape.Box(0, 9, 72, 19, 6)).Without(Shape.Box(0, -10, 5, 60, 1))
            .And(Shape.Path("M0 20C-8 40 -30 40 -26 27C-23 19 -8 20 0 20C8 20 23 19 26 27C30 40 8 40 0 20", 4)));
        Icon("bolt", Shape.Corners(4, 8, 38, -22, -3, -3, -3, -9, -38, 23, 7, 4, 7));
        Icon("ski", Shape.Path("M-38 25L14 4C25 0 32 5 33 15M-33 -1L19 -22C30 -26 37 -21 38 -11", 5.6f));

        // Things that are counted, won and collected, most of them in their own colours.
        Put("star", new SpriteDrawing().Paint(Star(5), s_sunTop, s_sunBottom, 5.5f, s_ember));
        Put("star empty", new SpriteDrawing().Paint(Star(5), s_ink.WithAlpha(0.25f), s_ink.WithAlpha(0.25f)));
        Put("star free", new SpriteDrawing().Paint(Star(5), Colour.Hex("#5660A6"), Colour.Hex("#5660A6"), 5.5f, Colour.Hex("#232A5C")));
        // Stored as "icon star", so it does not replace the coloured "star".
        Icon("star", Star(5));
        Put("coin", new SpriteDrawing()
            .Paint(Shape.Circle(0, 0, 44), Colour.Hex("#FFC93C"), Colour.Hex("#F0951C"))
            .Paint(Shape.Circle(-3.5f, 4, 35.5f), Colour.Hex("#FFE896"), Colour.Hex("#FFC233"))
            .Paint(Star(3, 17), Colour.Hex("#F5A623"), Colour.Hex("#F5A623")));
        Put("token", new SpriteDrawing()
            .Paint(Shape.Corners(11, 0, 33, 33, 0, 0, -33, -33, 0), Colour.Hex("#A9EAF7"), Colour.Hex("#2E9CC9"))
            .Paint(Shape.Corners(5, 0, 29, 22, 5, -22, 5), Colour.Hex("#E6FBFF").WithAlpha(0.8f), Colour.Hex("#B4EEFA").WithAlpha(0.35f)));
        Put("heart", new SpriteDrawing().Paint(Heart(), Colour.Hex("#FF8F80"), Colour.Hex("#E44A4A"), 4, Colour.Hex("#B8323C")));
        Icon("trophy", Shape.Corners(5, -22, 33, 22, 33, 17, -2, 6, -11, -6, -11, -17, -2).And(Shape.Box(0, -20, 11, 22, 2)).And(Shape.Box(0, -33, 42, 13, 5))
            .And(Shape.Path("M-22 26C-48 30 -42 -4 -14 -4M22 26C48 30 42 -4 14 -4", 4.6f)));

        // Round shapes, which can also show how much time is left.
        Put("ring", new SpriteDrawing().Paint(Shape.Path("O0 0 42 42", 6)));
        Put("ring thin", new SpriteDrawing().Paint(Shape.Path("O0 0 46 46", 2.5f)));
        Put("disc", new SpriteDrawing().Paint(Shape.Circle(0, 0, 48)));

        // The sticker on whatever is reduced: a star with many short points.
        Put("burst", new SpriteDrawing().Paint(Star(14, 1.5f, 35, 45)));
    }

    /// <summary>
    /// A name used twice replaces the earlier drawing, because Put assigns by key.
    /// </summary>
    static void Icon(string name, Shape shape) => Put("icon " + name, new SpriteDrawing().Paint(shape));

    /// <summary>
    /// Always five tips: a single argument is the corner radius, not the number of tips. With size
    /// 37 the top tip is at 37 but the lowest ones only at -29.9; moving down by 2.6 gives about
    /// 34.4 and -32.5, which looks more centred.
    /// </summary>
    static Shape Star(float corner, float size = 37) => Star(5, corner, size / 2, size).Move(0, -size * 0.07f);

    /// <summary>
    /// Corners alternate between outer and inner radius, clockwise from straight up. Rounding adds
    /// to both: outer 45 with corner 1.5 reaches 46.5.
    /// </summary>
    static Shape Star(int tips, float corner, float inner, float outer)
    {
        var points = new Vector2[2 * tips];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / tips);
            points[i] = new Vector2(sin, cos) * (i % 2 == 0 ? outer : inner);
        }
        return Shape.Polygon(corner, points);
    }

    static Shape Gear(int teeth, float radius, float outer, float tooth)
    {
        var gear = Shape.Circle(0, 0, radius);
        for (var i = 0; i < teeth; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / teeth);
            var tip = new Vector2(sin, cos) * (outer - tooth);
            // The three corners lie on one line, so rounding alone gives the tooth its width: a
            // bar with round ends, 2 * tooth wide. Its end reaches outer exactly, as in 27.5 + 8.5
            // = 36.
            gear = gear.And(Shape.Polygon(tooth, Vector2.Zero, tip, tip / 2));
        }
        return gear;
    }

    /// <summary>
    /// The path starts and ends at the bottom tip, and its right half mirrors the left, so a change
    /// to one side needs the same numbers with x negated, in reverse order, on the other. The
    /// radius of 5 moves the tip from -28 to about -33.
    /// </summary>
    static Shape Heart() =>
        Shape.Filled("M0 -28C-18 -13 -32 -2 -32 13C-32 26 -22 32 -15 32C-7 32 -2 27 0 21C2 27 7 32 15 32C22 32 32 26 32 13C32 -2 18 -13 0 -28", 5);
}
