/*
 * Paints the window's icon by calculation, without a picture file. Make takes 4 x 4 samples in
 * each pixel and averages them, which smooths the edges, while ColourAt picks the colour of one
 * sample. Both use coordinates from 0 to 1 with y pointing up, so the first row of pixels has y
 * close to 1.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>The window's picture: the sun beside a peak, and the slope in front.</summary>
static class Icon
{
    const int Size = 64, Samples = 4;

    public static Texture Make()
    {
        var icon = new Texture("icon", Size, Size) { Pixels = new uint[Size * Size] };
        for (var i = 0; i < icon.Pixels.Length; i++)
        {
            var sum = Vector4.Zero;
            for (var k = 0; k < Samples * Samples; k++)
            {
                var x = (i % Size + (k % Samples + 0.5f) / Samples) / Size;
                var y = 1 - (i / Size + (k / Samples + 0.5f) / Samples) / Size;
                var c = ColourAt(x, y);
                // Weighted by alpha, so that clear samples do not tint the rounded edge. Dividing
                // by W below undoes the weight, and a W of 0 has to be caught there.
                sum += new Vector4(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
            }
            var a = sum.W / (Samples * Samples);
            icon.Pixels[i] = sum.W == 0 ? 0 : new Colour(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, a).ToRgba32();
        }
        return icon;
    }

    static Colour ColourAt(float x, float y)
    {
        const float Corner = 0.23f;
        // How far the point lies beyond an inner square that reaches 0.27 from the middle. The
        // corner (0, 0) gives (0.23, 0.23), which is 0.33 long and therefore clear.
        var past = Vector2.Max(Vector2.Abs(new Vector2(x, y) - new Vector2(0.5f)) - new Vector2(0.5f - Corner), Vector2.Zero);
        if (past.Length() > Corner) return Colour.Clear;

        // The tests run from front to back and the first hit wins, so their order decides what
        // covers what.
        var slope = 0.46f - x * 0.34f;
        if (y < slope - 0.17f) return Colour.Hex("#5A78E6");
        if (y < slope - 0.06f) return Colour.Hex("#8FB4FF");
        if (y < slope) return Colour.Hex("#FFFDF8");

        // The peak, lit from the right, with a cap of snow.
        var away = MathF.Abs(x - 0.4f);
        if (y < 0.82f - away * 1.25f)
        {
            var isLit = x > 0.4f + (0.82f - y) * 0.12f;
            // The edge of the snow zigzags between 0.62 and 0.67.
            var isSnow = y > 0.62f + MathF.Abs((x * 9 % 1) - 0.5f) * 0.1f;
            return isSnow ? Colour.Hex(isLit ? "#FFF4F0" : "#D5D2F4") : Colour.Hex(isLit ? "#8C86C4" : "#5E62AC");
        }
        if (Vector2.Distance(new Vector2(x, y), new Vector2(0.76f, 0.74f)) < 0.105f) return Colour.Hex("#FFF0D6");
        return Colour.Lerp(Colour.Hex("#FFB48C"), Colour.Hex("#6C7CDC"), Math.Clamp((y - 0.25f) * 1.45f, 0, 1));
    }
}
