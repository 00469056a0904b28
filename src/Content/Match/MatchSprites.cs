/*
 * Draws the icons and cards of the match screens and puts them into the atlas under fixed names.
 * Add does all of it in one go and may be called any number of times, as AddStripSprites does
 * before it draws the seats. Card is the button theme that goes with the card sprites: it refers
 * to them by name, so Add has to run before a button with this theme is drawn.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Icons for matches.</summary>
static class MatchSprites
{
    /// <summary>The look of cards: the chosen one is paper, the others are ink.</summary>
    public static readonly GUIButtonTheme Card = new("card")
    {
        normalSpriteName = "card", normalFocusedSpriteName = "card focused", pressedSpriteName = "card chosen",
        pressedFocusedSpriteName = "card chosen focused",
        normalDisabledSpriteName = "card", pressedDisabledSpriteName = "card chosen",
        selectedContentTintColour = Ink,
    };

    public static void Add()
    {
        // "woolly hat" is the last sprite added below, so finding it means that the others are
        // there too. Keep it last, or check for whichever sprite takes its place.
        if (SpriteAtlas.Has("woolly hat")) return;
        SpriteAtlas.Add("card", new SpriteDrawing(300, 230).Box(62, DarkInk.WithAlpha(0.9f), Colour.Hex("#343C8C").WithAlpha(0.9f)));
        // Negative insets let a box reach beyond the card. The white one is 10 larger on each side
        // and is painted first, so what the card leaves uncovered is a frame.
        SpriteAtlas.Add("card focused", new SpriteDrawing(300, 230).Box(74, Colour.White, Colour.White, left: -10, above: -10, right: -10, below: -10)
            .Box(62, DarkInk, Colour.Hex("#343C8C")));
        SpriteAtlas.Add("card chosen", new SpriteDrawing(300, 230)
            .Box(76, Colour.Hex("#FFB234"), Colour.Hex("#FFB234"), left: -12, above: -12, right: -12, below: -12).Box(62, Paper, Colour.Hex("#ECEAF8")));
        // Two frames, from the outside in: white reaches 20 beyond the card and orange 10, so 10
        // of each can be seen. The order matters, as each box covers the middle of the one before.
        SpriteAtlas.Add("card chosen focused", new SpriteDrawing(300, 230).Box(82, Colour.White, Colour.White, left: -20, above: -20, right: -20, below: -20)
            .Box(76, Colour.Hex("#FFB234"), Colour.Hex("#FFB234"), left: -10, above: -10, right: -10, below: -10).Box(62, Paper, Colour.Hex("#ECEAF8")));

        SpriteAtlas.Add("gui_icon_bw_wifi", Shape.Path("M-38 10C-16 34 16 34 38 10", 5).And(Shape.Path("M-24 -6C-10 9 10 9 24 -6", 5))
            .And(Shape.Path("O0 -26 4 4", 5)));
        SpriteAtlas.Add("gui_icon_bw_multipeer", Shape.Path("O-24 0 9 9", 5).And(Shape.Path("O24 18 9 9", 5)).And(Shape.Path("O24 -18 9 9", 5))
            .And(Shape.Path("M-14 4L14 14M-14 -4L14 -14", 4)));

        // Radio waves, crossed out. A bolt would look like a boost.
        var waves = Shape.Path("A0 -28 52 52 48 132", 5).And(Shape.Path("A0 -28 31 31 46 134", 5)).And(Shape.Circle(0, -25, 8));
        // A gap 8 wide is cut out of the waves before the red stroke of 4 is painted into it. That
        // leaves 2 of dark ground on either side, so the stroke stands out from the white.
        SpriteAtlas.Add("bad connection", new SpriteDrawing().Paint(Shape.Circle(0, 0, 45), DarkInk, DarkInk, 4, Colour.White)
            .Paint(waves.Without(Shape.Path("M-30 -30L30 30", 8)), Colour.White, Colour.White)
            .Paint(Shape.Path("M-28 -28L28 28", 4), Colour.Hex("#FF7A6A"), Colour.Hex("#FF7A6A")));

        // Four points, the outer two a little lower. The size of 130 by 88 is the one at which the
        // seat draws it, so it is not stretched.
        SpriteAtlas.Add("paper crown", new SpriteDrawing(130, 88)
            .Paint(Shape.Polygon(4, new(-52, 30), new(-30, 2), new(-18, 36), new(0, 4), new(18, 36), new(30, 2), new(52, 30), new(44, -34), new(-44, -34)),
            Colour.Hex("#FFE88A"), Colour.Hex("#FFB428"), 5, Colour.Hex("#B86A1A")));

        // Icons that say how a match is won: dares are written on a slate, hats are hats.
        SpriteAtlas.Add("slate", new SpriteDrawing(100, 88).Box(20, Colour.Hex("#C97C50"), Colour.Hex("#A55F48"))
            .Box(12, DarkInk, Colour.Hex("#343C8C"), left: 9, above: 9, right: 9, below: 9)
            .Paint(Shape.Path("M-31 13L-23 4L-9 22M-31 -15L-23 -24L-9 -6", 4.5f)
                .And(Shape.Path("M8 13L30 13M8 -15L30 -15", 4.5f)), Colour.White, Colour.White));
        // The brim is painted after the hat and is 4 wider on each side, and the bobble comes
        // last, on top.
        SpriteAtlas.Add("woolly hat", new SpriteDrawing(100, 100)
            .Paint(Shape.Polygon(9, new(-34, -16), new(-29, 10), new(-13, 25), new(13, 25), new(29, 10), new(34, -16)), Palette.Coat, Palette.CoatShade)
            .Paint(Shape.Polygon(7, new(-38, -34), new(-38, -17), new(38, -17), new(38, -34)), Paper, Colour.Hex("#D8D4F0"))
                .Paint(Shape.Path("O0 33 3 3", 7), Paper, Colour.Hex("#D8D4F0")));
    }
}
