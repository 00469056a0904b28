/*
 * Paints the yeti's pictures as textures, each on a new crayon sheet. Fill and Line draw on the
 * sheet they are called on, so the order of calls decides what lies in front: first the ground and
 * whatever is behind him, then Yeti, then what he wears or holds. Yeti builds the whole figure
 * from one point and one size, which lets the scenes place him by a little arithmetic. Heights
 * count upwards from the bottom edge.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The yeti's crayon drawings, with which he explains the game. He is always in the middle.</summary>
static class YetiDrawings
{
    /// <summary>
    /// The drawings have their coordinates written out for this size, such as ground lines that end
    /// at x = 640. Another size would not move or stretch them.
    /// </summary>
    const int Width = 640, Height = 460;

    const string Blue = "#4A7AE0", Fur = "#9DB9F5", Face = "#5F86DC", Red = "#E8483A", Yellow = "#FFC23A", Black = "#3A3A58", Green = "#4E9A5C",
        Brown = "#B4704A", Snow = "#BCD0FA", Orange = "#F5883A";

    /// <summary>
    /// A new sheet for each call, as drawing changes the sheet and two pictures must not share one.
    /// </summary>
    static Crayon Sheet() => new(Width, Height);

    /// <summary>The yeti under all the stars.</summary>
    [Asset("Common/Textures/yeti_stars")]
    static Texture Stars()
    {
        var sheet = Sheet().Fill(Shape.Path("M0 40L640 52", 40), Snow, 5);
        // The places keep clear of the yeti. The curves on his head end at y = 150 + 126 * 1.25 =
        // 307, while the star at (250, 415) has size 44 and reaches down no further than 371.
        Vector2[] places = [new(70, 390), new(165, 330), new(250, 415), new(360, 400), new(465, 345), new(560, 410), new(60, 250), new(575, 265), new(150, 210),
            new(505, 205)];
        // The sizes repeat as 26, 35, 44, and each star is turned half a radian further than the
        // one before.
        for (var i = 0; i < places.Length; i++) sheet.Fill(Star(places[i], 26 + i % 3 * 9, i * 0.5f), Yellow, 20 + i * 30);
        Yeti(sheet, new(318, 150), 1.25f, 62, 66);
        return sheet.Line("M40 120L52 150M58 116L62 138M588 120L578 148", Yellow, 3).Texture("yeti_stars");
    }

    /// <summary>The yeti in a coat that fits somebody else.</summary>
    [Asset("Common/Textures/yeti_coat")]
    static Texture Coat()
    {
        var sheet = Sheet().Fill(Shape.Path("M0 34L640 44", 34), Snow, 5);
        Yeti(sheet, new(320, 170), 1.6f, -16, -16);
        // The coat comes after the yeti so as to lie over him. It is 168 wide over a body of 96 *
        // 1.6 = 154, but its hem is at y = 176 and the body goes down to 87.
        return sheet.Fill(Shape.Polygon(6, new(236, 262), new(404, 262), new(388, 176), new(252, 176)), Red, 60)
            .Line("M320 262L320 180", Black, 3).Fill(Shape.Circle(309, 238, 7), Yellow).Fill(Shape.Circle(309, 206, 7), Yellow)
            .Line("M424 222C470 232 492 208 520 222", Yellow, 3).Fill(Shape.Circle(536, 226, 8), Yellow)
            .Line("M236 256L206 226M404 256L434 226", Red, 13).Texture("yeti_coat");
    }

    /// <summary>The yeti on the hands of a penguin half his height.</summary>
    [Asset("Common/Textures/yeti_penguin")]
    static Texture Carried()
    {
        var sheet = Sheet().Fill(Shape.Path("M0 60L640 30", 36), Snow, 172)
            .Fill(Shape.Circle(318, 92, 46), Black, 80).Fill(Shape.Circle(324, 88, 28), "#F4F6FF", 20).Fill(Shape.Circle(322, 142, 26), Black, 80)
            .Fill(Shape.Circle(314, 148, 6), "#FFFFFF").Fill(Shape.Circle(332, 148, 6), "#FFFFFF")
                .Fill(Shape.Polygon(1, new(316, 140), new(332, 140), new(324, 128)), Orange)
            .Line("M296 50L280 40M342 48L360 38", Orange, 7).Line("M278 106L268 176M360 106L370 176", Black, 10)
            .Line("M248 76L212 66M236 100L196 94M400 78L436 70", Blue, 3);
        // His feet come down to y = 264 - 74 * 1.1 = 183, just above the penguin's head, which
        // ends at 168, and the raised hands at 176. Moving or resizing either figure breaks this
        // contact.
        Yeti(sheet, new(318, 264), 1.1f, 50, 50);
        return sheet.Texture("yeti_penguin");
    }

    /// <summary>The yeti on top of a mountain. From where he stands, it is the tallest.</summary>
    [Asset("Common/Textures/yeti_map")]
    static Texture Peak()
    {
        // The snow cap shares the mountain's tip at (322, 148), and its base from x = 290 to x =
        // 350 follows the slopes at that height. The other summits stay lower, at 78 and 88.
        var sheet = Sheet().Fill(Shape.Circle(560, 392, 36), Yellow, 10).Line("M560 444L560 456M606 424L618 434M612 386L630 384M512 424L502 434", Yellow, 5)
            .Fill(Shape.Polygon(4, new(248, 20), new(392, 20), new(322, 148)), Blue, 62)
                .Fill(Shape.Polygon(3, new(290, 92), new(350, 92), new(322, 148)), "#F4F6FF", 62)
            .Fill(Shape.Polygon(3, new(40, 20), new(130, 20), new(84, 78)), Orange, 62)
                .Fill(Shape.Polygon(3, new(492, 20), new(600, 20), new(548, 88)), "#8A5AC8", 62)
            .Line("M130 30L150 34M170 38L190 40M206 40L226 38M410 38L430 40M448 40L468 38", Red, 5).Line("M0 18L640 18", Green, 7);
        // The feet reach y = 216 - 74 * 1.1 = 135, a little below the tip at 148, so he has to be
        // painted after the mountain to stand on it.
        Yeti(sheet, new(322, 216), 1.1f, 66, 20);
        // The arm raised by 20 degrees ends near (414, 252), close to the foot of the flag's pole.
        return sheet.Line("M398 262L398 330", Brown, 5).Fill(Shape.Polygon(2, new(400, 330), new(452, 314), new(400, 298)), Red, 30).Texture("yeti_map");
    }

    /// <summary>The yeti behind a rocket. He has not asked how it stops.</summary>
    [Asset("Common/Textures/yeti_rocket")]
    static Texture Rocket()
    {
        var sheet = Sheet().Fill(Shape.Path("M0 40L640 20", 34), Snow, 5)
            .Line("M20 236L132 226M40 196L118 192M30 280L120 272M60 320L140 310", Blue, 3);
        Yeti(sheet, new(306, 212), 1.2f, 20, 20);
        // The brown line starts over his body and so follows him. Nose and flames overlap the hull
        // by a few units, which leaves no gap between them.
        return sheet.Line("M356 268C400 292 420 282 452 274", Brown, 5)
            .Fill(Shape.Box(516, 282, 124, 44, 18), Red, 14).Fill(Shape.Polygon(3, new(574, 306), new(574, 258), new(626, 284)), Yellow, 70)
            .Fill(Shape.Polygon(2, new(456, 302), new(456, 262), new(402, 240), new(426, 282), new(396, 318)), Orange, 80)
                .Fill(Shape.Polygon(2, new(456, 294), new(456, 270), new(424, 280)), Yellow, 80)
            .Line("M478 304L462 330M478 260L462 236", Black, 6).Fill(Shape.Circle(532, 284, 10), "#F4F6FF").Texture("yeti_rocket");
    }

    /// <summary>Draws the yeti as he sees himself.</summary>
    /// <param name="left">How far the arm on the left is raised, in degrees.</param>
    static void Yeti(Crayon sheet, Vector2 at, float size, float left, float right)
    {
        // The given point is the middle of the trunk, not the feet. The figure reaches from 74 *
        // size below it to 126 * size above it, and all of that must fit on the sheet.
        sheet.Fill(Shape.Box(at.X, at.Y, 96 * size, 104 * size, 40 * size), Fur, 70);
        Limb(-42, 18, -1, left);
        Limb(42, 18, 1, right);
        // Only x is multiplied by the side, so legs and curves are mirrored about his middle.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            sheet.Line($"M{X(side * 24)} {Y(-46)}L{X(side * 27)} {Y(-72)}L{X(side * 40)} {Y(-74)}", Fur, 9 * size)
                .Line($"M{X(side * 20)} {Y(92)}C{X(side * 30)} {Y(104)} {X(side * 42)} {Y(108)} {X(side * 38)} {Y(126)}", Yellow, 5 * size);
        }
        // The head goes on after the curves, and its fur hides their lower ends.
        sheet.Fill(Shape.Circle(at.X, at.Y + 72 * size, 36 * size), Fur, 110).Fill(Shape.Circle(at.X, at.Y + 66 * size, 25 * size), Face, 20)
            .Fill(Shape.Circle(at.X - 10 * size, at.Y + 76 * size, 7 * size), "#FFFFFF")
                .Fill(Shape.Circle(at.X + 11 * size, at.Y + 77 * size, 8 * size), "#FFFFFF")
            .Fill(Shape.Circle(at.X - 9 * size, at.Y + 75 * size, 3 * size), Black).Fill(Shape.Circle(at.X + 12 * size, at.Y + 76 * size, 3 * size), Black)
            .Line($"M{X(-13)} {Y(58)}C{X(-6)} {Y(49)} {X(7)} {Y(49)} {X(14)} {Y(59)}", Black, 2.6f * size);

        // Whole numbers keep a decimal separator, which depends on the culture, out of the path's
        // text. With at.X = 318 and size 1.25, X(-13) is 301.75 and becomes "302".
        string X(float x) => (at.X + x * size).ToString("0");
        string Y(float y) => (at.Y + y * size).ToString("0");

        void Limb(float x, float y, int side, float raised)
        {
            // An arm at 0 degrees points straight out, at 90 straight up, and below 0 it hangs.
            // The side mirrors the cosine only, so equal angles lift both arms equally.
            var (sin, cos) = MathF.SinCos(raised * MathF.PI / 180);
            sheet.Line($"M{X(x)} {Y(y)}L{X(x + side * cos * 44)} {Y(y + sin * 44)}", Fur, 9 * size);
        }
    }

    internal static Shape Star(Vector2 at, float size, float turn)
    {
        var points = new Vector2[10];
        for (var i = 0; i < 10; i++)
        {
            // Ten corners, 36 degrees apart, lie in turn on the outer and the inner radius. Sine
            // serves as x and cosine as y, so the first point is straight up when turn is 0.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5 + turn);
            points[i] = at + new Vector2(sin, cos) * (i % 2 == 0 ? size : size * 0.46f);
        }
        return Shape.Polygon(2, points);
    }
}
