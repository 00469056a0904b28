using System.Numerics;

namespace Vornhale.Content;

/// <summary>Pictures for the camera and the album: signs for buttons, marks in the viewfinder, the paper of a photo, and the shutter.</summary>
static class PhotoSprites
{
    /// <summary>Adds the pictures. The recipes for the camera and the album call this first.</summary>
    public static void Add()
    {
        if (SpriteAtlas.Has("icon turn")) return;
        var tip = Shape.Polygon(3, new Vector2(-5, 14), new Vector2(17, 0), new Vector2(-5, -14));
        SpriteAtlas.Add("icon turn", Shape.Path("M-34 -4C-34 -26 8 -30 26 -17M34 2C34 20 -8 26 -26 14", 6.5f).And(tip.Turn(33).Move(25, -18))
            .And(tip.Turn(213).Move(-25, 15)).And(Shape.Circle(0, 0, 7)));
        var cross = Shape.Path("M-26 0L26 0M0 -26L0 26", 6);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            cross = cross.And(tip.Turn(i * 90).Move(cos * 24, sin * 24));
        }
        SpriteAtlas.Add("icon shift", cross);
        SpriteAtlas.Add("icon eye", Shape.Path("M-40 0C-22 30 22 30 40 0C22 -30 -22 -30 -40 0", 5.5f).And(Shape.Circle(0, 0, 13)));
        SpriteAtlas.Add("icon zoom", Shape.Path("O-7 7 24 24M11 -11L33 -33M-17 7L3 7M-7 17L-7 -3", 7));
        SpriteAtlas.Add("finder corner", Shape.Path("M-44 -30L-44 44L30 44", 5));
        SpriteAtlas.Add("finder middle", Shape.Path("M-34 -14L-34 -30L-18 -30M34 -14L34 -30L18 -30M-34 14L-34 30L-18 30M34 14L34 30L18 30M-6 0L6 0M0 -6L0 6",
            3));
        SpriteAtlas.Add("photo paper", Shape.Box(0, 0, 93.2f, 100, 0.8f).Without(Shape.Box(0, 3.45f, 85.8f, 85.8f)));

        // The shutter: six blades with a hole in the middle.
        var hole = new Vector2[6];
        for (var i = 0; i < 6; i++) hole[i] = new Vector2(MathF.Cos(i * MathF.Tau / 6), MathF.Sin(i * MathF.Tau / 6)) * 34;
        var blades = Shape.Circle(0, 0, 47).Without(Shape.Polygon(0, hole));
        for (var i = 0; i < 6; i++)
        {
            var (from, to) = (hole[i], hole[i] + (hole[i] - hole[(i + 1) % 6]) * 0.8f);
            blades = blades.Without(Shape.Path(FormattableString.Invariant($"M{from.X:0.##} {from.Y:0.##}L{to.X:0.##} {to.Y:0.##}"), 1.6f));
        }
        SpriteAtlas.Add("shutter", blades);
    }
}
