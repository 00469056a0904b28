namespace Vornhale.Content;

/// <summary>Icons for runs, and for pages about them.</summary>
static class RunSprites
{
    /// <summary>A yeti's head, with horns but without a face.</summary>
    public static Shape YetiHead => Shape.Box(0, -6, 66, 64, 28)
        .And(Shape.Polygon(3, new(14, 20), new(37, 42), new(27, 10))).And(Shape.Polygon(3, new(-14, 20), new(-37, 42), new(-27, 10)));

    /// <summary>Call this before using these pictures.</summary>
    public static void Add()
    {
        if (SpriteAtlas.Has("crack")) return;
        SpriteAtlas.Add("crack", Shape.Path("M50 88L42 66L58 54L44 38L54 12M42 66L22 72M58 54L80 60M44 38L24 28", 2.6f).Move(-50, -50));
        SpriteAtlas.Add("icon space", Shape.Path("M-40 10L-40 -12L40 -12L40 10", 5.5f));
        SpriteAtlas.Add("icon mouse", Shape.Box(0, 0, 62, 92, 30).Without(Shape.Box(0, 0, 50, 80, 24))
            .And(Shape.Box(-12, 20, 26, 40, 4).Within(Shape.Box(0, 0, 50, 80, 24))));

        // Two eyes and a friendly row of teeth.
        var mouth = Shape.Box(0, -20, 30, 13, 5).Without(Shape.Box(0, -15, 4, 8)).Without(Shape.Box(-9, -15, 4, 8)).Without(Shape.Box(9, -15, 4, 8));
        SpriteAtlas.Add("icon yeti", YetiHead.Without(Shape.Circle(-12, 2, 6.5f)).Without(Shape.Circle(12, 2, 6.5f)).Without(mouth));

        // Easy is a leaf, Hard is a chilli.
        SpriteAtlas.Add("gui_icon_bw_easy", Shape.Filled("M-34 -36C-40 10 -10 38 38 38C40 -6 14 -36 -34 -36", 2).Without(Shape.Path("M-38 -40L16 16", 2.6f)));
        var chilli = Shape.Polygon(5, new(-27, 24), new(-31, 2), new(-22, -18), new(-3, -32), new(22, -37), new(37, -33), new(18, -24), new(6, -12), new(2, 4),
            new(1, 24));
        var stalk = Shape.Path("M-13 26L-9 40L4 45", 5);
        SpriteAtlas.Add("gui_icon_bw_hard", chilli.And(stalk));
        SpriteAtlas.Add("gui_icon_hard", new SpriteDrawing().Paint(stalk, Colour.Hex("#4FB065"), Colour.Hex("#2F8A55"))
            .Paint(chilli, Colour.Hex("#FF6A55"), Colour.Hex("#D8323C")));

        // Three tongues, as a single one looks like a drop. The dark edge keeps the yellow flame from getting lost on snow.
        var flame = Shape.Filled(
            "M0 -43C-24 -43 -37 -27 -36 -8C-35 6 -28 12 -29 27C-20 22 -15 14 -13 5C-11 22 -6 36 7 46C5 33 9 24 16 13C20 17 23 23 22 32C34 20 39 4 37 -10C34 -32 21 -43 0 -43", 2);
        var core = Shape.Filled("M0 -38C-14 -38 -20 -29 -19 -19C-18 -8 -5 -3 -3 12C8 4 19 -6 19 -19C19 -30 12 -38 0 -38", 2);
        foreach (var (name, top, bottom, light) in (ReadOnlySpan<(string, string, string, string)>)[("yellow", "#FFD23C", "#FFA81E", "#FFF8CC"),
            ("red", "#FF7A3C", "#E4302E", "#FFCB52"), ("blue", "#5CB2FF", "#2F5FEA", "#D8F6FF")])
            SpriteAtlas.Add("flame " + name, new SpriteDrawing().Paint(flame, Colour.Hex(top), Colour.Hex(bottom), 4, ScreenKit.DarkInk)
                .Paint(core, Colour.Hex(light), Colour.Hex(light)));
    }
}
