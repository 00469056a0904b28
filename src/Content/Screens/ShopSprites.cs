/*
 * Puts named pictures into the shared SpriteAtlas, where other code finds them by string alone.
 * ShopScreen.Shop() calls Add before it builds anything, and Add calls AddTabs for the tab icons.
 * The row names built here must match those in ShopScreen.RowTheme, and the tab icon names those
 * in ShopScreen.Tabs.
 */
namespace Vornhale.Content;

/// <summary>Icons of the shop, and of money wherever something is sold.</summary>
static class ShopSprites
{
    /// <summary>Call this before using these pictures.</summary>
    public static void Add()
    {
        // One name stands for the whole set: once it is there, a repeated call draws nothing
        // again.
        if (SpriteAtlas.Has("gui_icon_coin")) return;
        foreach (var (name, sprite) in (ReadOnlySpan<(string, string)>)
            [("gui_icon_coin", "coin"), ("gui_icon_token", "token"), ("gui_icon_bw_tab_up", "icon arrow up"), ("gui_icon_bw_tab_down", "icon arrow down")])
            SpriteAtlas.AddName(name, sprite);
        SpriteAtlas.Add("gui_icon_tick", new SpriteDrawing().Paint(Shape.Path("M-28 -1L-8 -22L30 23", 9.5f), Colour.Hex("#6CD07E"), Colour.Hex("#2FA060")));
        SpriteAtlas.Add("gui_icon_cross", new SpriteDrawing()
            .Paint(Shape.Path("M-23 23L23 -23M23 23L-23 -23", 9.5f), Colour.Hex("#FF8470"), Colour.Hex("#D8404A")));
        // The shackle's arc stops at 30 degrees, at a height of about 25, while the body's top is
        // at 8, so the lock hangs open.
        SpriteAtlas.Add("icon_unlock", Shape.Path("M-17 4L-17 17A0 17 17 17 180 30", 6).And(Shape.Box(0, -14, 60, 44, 10))
            .Without(Shape.Circle(0, -10, 6.5f).And(Shape.Box(0, -19, 7, 14, 3))));
        SpriteAtlas.Add("chip focused", new SpriteDrawing(300, 127).Box(999, Colour.White, Colour.White, left: -12, above: -12, right: -12, below: -12)
            .Box(999, ScreenKit.DarkInk, ScreenKit.DarkInk));
        AddTabs();

        // The rows of the shop are paper, with a golden rim around the chosen one.
        Colour top = Colour.Hex("#FFFDF8"), bottom = Colour.Hex("#ECEAF8"), edge = Colour.Hex("#B9BDE2"), rim = Colour.Hex("#FFB13B"), ink = ScreenKit.DarkInk;
        foreach (var isChosen in (ReadOnlySpan<bool>)[false, true])
            foreach (var isFocused in (ReadOnlySpan<bool>)[false, true])
            {
                var row = new SpriteDrawing(800, 200);

                // The white ring would merge with the paper if there were no dark gap between them.
                if (isFocused) Ring(row, isChosen ? 31 : 21, Colour.White);
                // Each ring is a filled box, so the wider ones must come first. A chosen, focused
                // row has widths 31, 21 and 14, which leaves 10 of white, 7 of dark and 14 of gold
                // in view.
                if (isFocused) Ring(row, isChosen ? 21 : 10, ink);
                if (isChosen) Ring(row, 14, rim);
                // The edge colour shows as a strip 12 high below the paper. On a chosen row the
                // paper reaches the bottom and covers it.
                row.Box(52, edge, edge, above: 12).Box(52, top, bottom, below: isChosen ? 0 : 12);
                SpriteAtlas.Add("shop row" + (isChosen ? " chosen" : "") + (isFocused ? " focused" : ""), row);
            }

        // Negative insets enlarge the box, and the corner radius grows by the same width, which
        // keeps the rim even around the corners.
        static void Ring(SpriteDrawing row, float width, Colour colour) =>
            row.Box(52 + width, colour, colour, left: -width, above: -width, right: -width, below: -width);
    }

    static void AddTabs()
    {
        // The cut runs past the neckline at 22 and the hem at -34, so it parts the jacket
        // completely.
        SpriteAtlas.Add("icon jacket", Shape.Corners(5, -16, 34, 16, 34, 40, 16, 30, -6, 22, 0, 22, -34, -22, -34, -22, 0, -30, -6, -40, 16)
            .Without(Shape.Path("M0 36L0 -36", 2.6f)));

        // A scarf alone could be a pair of trousers, so somebody's shadow wears it.
        var shadow = ScreenKit.DarkInk.WithAlpha(0.5f);
        SpriteAtlas.Add("icon scarf", new SpriteDrawing()
            .Paint(Shape.Circle(0, 22, 20).And(Shape.Box(0, -40, 80, 62, 27).Within(Shape.Box(0, -24, 90, 38, 5))), shadow, shadow)
            .Paint(Shape.Path("M-20 2C-10 -7 10 -7 20 2", 10).And(Shape.Corners(2, 4, -4, 22, -4, 29, -38, 10, -42))
                .Without(Shape.Path("M15 -36L14 -48M22 -34L21 -46M7 -25L28 -21", 1.5f)), Colour.White, Colour.White));
        SpriteAtlas.Add("icon sledge", Shape.Path("M-36 12L28 12M-36 -16L24 -16C38 -16 40 0 32 8M-20 12L-20 -16M12 12L12 -16", 6));
        SpriteAtlas.Add("icon product suits", Shape.Path("M0 12L0 18C12 22 10 36 0 36C-6 36 -9 32 -9 28M0 12L-38 -14L38 -14L0 12", 5.5f));
        SpriteAtlas.Add("icon jar", Shape.Box(0, -8, 54, 56, 14).And(Shape.Box(0, 30, 46, 13, 5)).Without(Shape.Box(0, -8, 34, 24, 4)));
    }
}
