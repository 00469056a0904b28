using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>A dented samovar with four cups: mint, cocoa, chilli, and one that nobody asks about.</summary>
static partial class Samovar
{
    static readonly (string Name, Colour Tea)[] s_cups = [("blue", Colour.Hex("#5FD6B4")), ("coin", Colour.Hex("#8C5436")), ("score", Colour.Hex("#F0523C")), ("max", Colour.Hex("#8E62DC"))];

    /// <summary>Without it the coin cup would be what all coins look like.</summary>
    const string Prefix = "cup ";

    /// <summary>Empty, and full, each under its name.</summary>
    internal static void AddCups()
    {
        foreach (var (name, tea) in s_cups)
        {
            SpriteAtlas.Add(Prefix + name, Cup(null));
            var full = Cup(tea);

            // Whatever it is, it has noticed you.
            if (name == "max") full.Paint(Shape.Circle(0, 14, 8), Colour.White, Colour.White).Paint(Shape.Circle(2, 13, 4), DarkInk, DarkInk);
            SpriteAtlas.Add(Prefix + name + "_active", full);
        }

        // Also stands for a higher combo wherever that is given.
        SpriteAtlas.AddName("max_active", Prefix + "max_active");
        SpriteAtlas.Add("icon_back", new SpriteDrawing().Paint(Shape.Circle(0, 0, 46), Colour.Hex("#C9CCE8"), Colour.Hex("#B4B8DC")));
        SpriteAtlas.Add("icon_back_active", new SpriteDrawing().Paint(Shape.Circle(0, 0, 46), Colour.Hex("#FFE6A6"), Colour.Hex("#FFC25A")));
    }

    static SpriteDrawing Cup(Colour? tea)
    {
        Colour china = Colour.Hex("#FFFDF8"), shade = Colour.Hex("#CFD2EC");
        var cup = new SpriteDrawing()
            .Paint(Shape.Path("M22 4C40 8 40 -18 18 -20", 5), china, shade, 4, DarkInk)
            .Paint(Shape.Corners(7, -28, 14, 28, 14, 19, -26, -19, -26), china, shade, 4, DarkInk);
        return cup.Paint(Shape.Box(0, 13, 50, 9, 4), tea ?? Colour.Hex("#9CA1CC"), tea ?? Colour.Hex("#9CA1CC"));
    }
}
