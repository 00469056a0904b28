namespace Vornhale.Engine;

// Buttons, panels and other boxes. Most are meant for `sliced` sprites, which can have any size.
public static partial class SpriteAtlas
{
    const float Foot = 15, Edge = 8, ButtonCorner = 95, PanelCorner = 73, PanelFoot = 17;

    static readonly Colour s_ink = Colour.Hex("#232A5C");

    static void AddButtons()
    {
        AddButton("go", "#FFD257", "#FF9D2E");
        AddButton("usual", "#8FB4FF", "#5A78E6");
        AddButton("buy", "#8FE08A", "#3FB56B");
        AddButton("danger", "#FF8470", "#E44A4A");
        AddButton("off", "#B4BAD8", "#8F96BE");

        // Sheets of paper on a soft shadow. Like buttons, they have a foot: a darker edge at the bottom. Only the dark panel has none.
        Colour paperTop = Colour.Hex("#FFFDF8"), paperBottom = Colour.Hex("#ECEAF8"), paperEdge = Colour.Hex("#B9BDE2");
        Put("panel", Panel(PanelCorner, PanelFoot, 46));
        Put("panel small", Panel(52, 12, 30));
        Put("panel dark", new SpriteDrawing(300, 300)
            .Box(PanelCorner, s_ink.WithAlpha(0.30f), s_ink.WithAlpha(0.30f), left: 6, above: 30, right: 6, below: -30, soft: 40)
            .Box(PanelCorner, Colour.Hex("#4A5199"), Colour.Hex("#2B3268")));

        SpriteDrawing Panel(float corner, float foot, float blur) => new SpriteDrawing(300, 300)
            .Box(corner, s_ink.WithAlpha(0.34f), s_ink.WithAlpha(0.34f), left: 10, above: 40, right: 10, below: -26, soft: blur)
            .Box(corner, paperEdge, paperEdge, above: foot)
            .Box(corner, paperTop, paperBottom, below: foot);

        // Chips for coins, tokens and the like, white shapes to be tinted, a soft shadow, and the background of text fields.
        Put("chip", new SpriteDrawing(300, 127).Box(999, s_ink.WithAlpha(0.72f), s_ink.WithAlpha(0.72f)));
        Put("box", new SpriteDrawing { IsPlain = true });
        Put("round box", new SpriteDrawing().Box(32, Colour.White, Colour.White));
        Put("pill", new SpriteDrawing().Box(999, Colour.White, Colour.White));
        Put("shadow", new SpriteDrawing(300, 300).Box(110, s_ink, s_ink, soft: 62));
        Put("glow", new SpriteDrawing().Box(999, Colour.White, Colour.White, left: 16, above: 16, right: 16, below: 16, soft: 30));
        Put("input", new SpriteDrawing(300, 120).Box(48, Colour.Hex("#C9CCE8"), Colour.Hex("#DADCF0"))
            .Box(48, Colour.Hex("#F4F3FC"), Colour.Hex("#FFFFFF"), above: 7));
    }

    // Adds one kind of button in all its states. The foot vanishes under a pressed button, as the face sinks onto it.
    static void AddButton(string kind, string topHex, string bottomHex)
    {
        Colour top = Colour.Hex(topHex), bottom = Colour.Hex(bottomHex);
        foreach (var isRound in new[] { false, true })
        {
            var corner = isRound ? 999 : ButtonCorner;

            // The foot takes room below; a round face gives up as much at its sides, to stay round.
            var side = isRound ? Foot / 2 : 0;
            var name = (isRound ? "round " : "button ") + kind;
            Put(name, Up(false));
            Put(name + " focused", Up(true));
            Put(name + " pressed", Down(false));
            Put(name + " pressed focused", Down(true));

            SpriteDrawing Up(bool isFocused) => Face(Start(isFocused), 0, Foot, foot: true);
            SpriteDrawing Down(bool isFocused) => Face(Start(isFocused), Foot, 0, foot: false);

            SpriteDrawing Start(bool isFocused)
            {
                var drawing = new SpriteDrawing(250, 250);
                return isFocused ? Ring(Ring(drawing, 21, s_ink), 14, Colour.White) : drawing;
            }

            // A focused button has two rings, a white one with an edge of ink: white alone would be lost on paper, ink alone in the dark.
            SpriteDrawing Ring(SpriteDrawing drawing, float width, Colour colour) =>
                drawing.Box(corner + width, colour, colour, left: side - width, above: -width, right: side - width, below: -width);

            SpriteDrawing Face(SpriteDrawing drawing, float above, float below, bool foot)
            {
                if (foot) drawing.Box(corner, Dark(0.62f), Dark(0.62f), left: side, above: Foot, right: side);
                var light = Colour.Lerp(top, Colour.White, 0.55f);
                var shade = Colour.Lerp(top, bottom, 0.35f);
                return drawing
                    .Box(corner, foot ? light : shade, foot ? top : bottom, side, above, side, below)
                    .Box(corner, top, bottom, side, above + Edge, side, below);
            }
        }

        static Colour Dark(float alpha) => s_ink.WithAlpha(alpha);
    }

    static void Put(string name, SpriteDrawing drawing) => s_drawings[name] = drawing;
}
