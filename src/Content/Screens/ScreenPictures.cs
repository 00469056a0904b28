/*
 * Paints the splash, the logo, a background and three hearts as textures. The private methods with
 * an Asset attribute are reached by its path, as nothing here calls them, so a changed path breaks
 * whoever asks for it. Each starts a new Painting and lays shapes on it from back to front; Peak
 * and Heart give the outlines that several pictures share.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>Painted pictures that screens ask for by name.</summary>
static class ScreenPictures
{
    /// <summary>
    /// The top lies left of x and a lower shoulder right of it. Peak(330, -20, 230, 300) has its
    /// feet at 100 and 560, its top at (307, 280) and its shoulder at (362.2, 262).
    /// </summary>
    static Shape Peak(float x, float foot, float halfWidth, float height) =>
        Shape.Polygon(8, new(x - halfWidth, foot), new(x - halfWidth * 0.1f, foot + height), new(x + halfWidth * 0.14f, foot + height * 0.94f),
            new(x + halfWidth, foot));

    /// <summary>A sun behind two peaks.</summary>
    [Asset("Common/Textures/gui_splash_orvik")]
    static Texture Splash()
    {
        // Cuts off the feet of the peaks, which reach past the disc. The sun needs no cutting, as
        // it ends 150 from the middle and the radius is 240.
        var round = Shape.Circle(256, 256, 240);
        return new Painting(512, 512)
            .Paint(round, Colour.Hex("#8E9CF0"), Colour.Hex("#FFC4A0"))
            .Paint(Shape.Circle(318, 300, 74), Colour.Hex("#FFF0D6"), Sun)
            .Paint(Peak(330, -20, 230, 300).Within(round), Colour.Hex("#CEC8EE"), Colour.Hex("#8086C4"))
            .Paint(Peak(190, -20, 260, 380).Within(round), Colour.White, Colour.Hex("#8FB4FF"))
            .Texture("splash");
    }

    /// <summary>Two skis, crossed.</summary>
    [Asset("Common/Textures/gui_logo_quennet")]
    static Texture Logo()
    {
        // Both dark rims come before both coloured skis, or the second rim would cut across the
        // first ski.
        return new Painting(512, 512)
            .Paint(Crossed(32, 12), DarkInk)
            .Paint(Crossed(-32, 12), DarkInk)
            .Paint(Crossed(32, 0), Sun, Ember)
            .Paint(Crossed(-32, 0), Sun, Ember)
            .Paint(Shape.Circle(256, 256, 44), DarkInk)
            .Paint(Shape.Circle(256, 256, 30), Paper)
            .Texture("logo");

        // Turned while still around zero and only then moved, so that a ski turns about its own
        // middle.
        static Shape Crossed(float degrees, float grow) => Shape.Box(0, 0, 50, 440, 25).Turn(degrees).Move(256, 256).Grow(grow);
    }

    [Asset("Texture/orvik_gui_bulabula_background")]
    static Texture Background()
    {
        var painting = new Painting(600, 300, Colour.Hex("#8FB4FF"));
        painting.Paint(Peak(420, -20, 260, 210), Colour.Hex("#CEC8EE"), Colour.Hex("#A0A4D8"));
        painting.Paint(Peak(150, -20, 240, 160), Colour.White, Colour.Hex("#B9BDE2"));
        return painting.Texture("background");
    }

    // Hearts that show what the second chance costs: nothing, or tokens. The third one says that it is not for sale.
    [Asset("Texture/orvik_gui_bulabula_des2")]
    static Texture Free() => new Painting(200, 200).Paint(Heart(), Colour.Hex("#FF8470"), Colour.Hex("#E44A4A")).Texture("free");

    [Asset("Texture/orvik_gui_bulabula_des1")]
    static Texture ForTokens() => new Painting(200, 200).Paint(Heart(), Palette.TokenLight, Palette.TokenDark).Texture("tokens");

    [Asset("Texture/orvik_gui_bulabula_des")]
    static Texture NotForSale() => new Painting(200, 200).Paint(Heart(), Colour.Hex("#C4C8E4"), Quiet).Texture("not for sale");

    /// <summary>
    /// Symmetrical about x = 100, the middle of a picture 200 wide.
    /// </summary>
    static Shape Heart() =>
        Shape.Filled("M100 32C64 62 26 92 26 132C26 160 46 176 66 176C84 176 96 164 100 150C104 164 116 176 134 176C154 176 174 160 174 132C174 92 136 62 100 32",
            2);
}
