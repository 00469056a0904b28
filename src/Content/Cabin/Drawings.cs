namespace Vornhale.Content;

/// <summary>Drawings that hang on the washing line until there are photos: a child drew them.</summary>
static class Drawings
{
    const int Size = 128;

    static readonly Colour s_paper = Colour.Hex("#FFF8E6"), s_blue = Colour.Hex("#4A7AE0"), s_black = Colour.Hex("#3A3A58"), s_red = Colour.Hex("#E8483A"),
        s_yellow = Colour.Hex("#FFC23A");

    public static Texture Yeti() => new Painting(Size, Size, s_paper)
        .Paint(Shape.Circle(64, 48, 30), Colour.Hex("#BFD2FA"))
        .Paint(Shape.Circle(64, 88, 21), Colour.Hex("#BFD2FA"))
        .Paint(Shape.Path("M36 62L14 92", 6), Colour.Hex("#BFD2FA"))
        .Paint(Shape.Path("M92 62L114 92", 6), Colour.Hex("#BFD2FA"))
        .Paint(Shape.Path("M50 20L46 8", 6), s_blue)
        .Paint(Shape.Path("M78 20L82 8", 6), s_blue)
        .Paint(Shape.Circle(57, 92, 4), s_black)
        .Paint(Shape.Circle(73, 92, 4), s_black)
        .Paint(Shape.Path("M54 80L64 75L74 80", 2.4f), s_red)
        .Paint(Shape.Path("M50 106L42 118", 3.5f), s_yellow)
        .Paint(Shape.Path("M78 106L86 118", 3.5f), s_yellow)
        .Texture("drawing of a yeti");

    public static Texture Penguin() => new Painting(Size, Size, s_paper)
        .Paint(Shape.Circle(64, 56, 34), s_black)
        .Paint(Shape.Circle(64, 94, 20), s_black)
        .Paint(Shape.Circle(66, 50, 23), Colour.White)
        .Paint(Shape.Circle(58, 98, 5), Colour.White)
        .Paint(Shape.Circle(74, 98, 5), Colour.White)
        .Paint(Shape.Polygon(1, new(58, 90), new(74, 90), new(66, 80)), s_yellow)
        .Paint(Shape.Path("M50 20L42 18", 5), s_yellow)
        .Paint(Shape.Path("M78 20L88 18", 5), s_yellow)
        .Paint(Shape.Path("M96 108C100 116 108 112 104 104L96 96L88 104C84 112 92 116 96 108", 2.6f), s_red)
        .Texture("drawing of a penguin");

    public static Texture House() => new Painting(Size, Size, s_paper)
        .Paint(Shape.Circle(106, 106, 15), s_yellow)
        .Paint(Shape.Box(58, 42, 60, 46), Colour.Hex("#C8804A"))
        .Paint(Shape.Polygon(2, new(18, 62), new(98, 62), new(58, 100)), s_red)
        .Paint(Shape.Box(46, 46, 18, 18), s_yellow)
        .Paint(Shape.Box(74, 34, 16, 30), s_black)
        .Paint(Shape.Path("M4 18L124 18", 3), s_blue)
        .Paint(Shape.Path("M78 92L78 108", 5), s_black)
        .Paint(Shape.Path("M84 114C94 110 92 122 100 120", 2.4f), Colour.Hex("#8A8AA8"))
        .Texture("drawing of the cabin");
}
