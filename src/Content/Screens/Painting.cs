using System.Numerics;

namespace Vornhale.Content;

/// <summary>A picture put together from shapes, for places that want a texture. Units are pixels; y runs upwards.</summary>
sealed class Painting(int width, int height, Colour? ground = null)
{
    readonly Colour[] m_colours = Fill(width * height, ground ?? Colour.White.WithAlpha(0));

    static Colour[] Fill(int count, Colour colour)
    {
        var colours = new Colour[count];
        Array.Fill(colours, colour);
        return colours;
    }

    public Painting Paint(Shape shape, Colour top, Colour bottom)
    {
        var bounds = shape.Bounds;
        int left = Math.Max(0, (int)bounds.Min.X - 1), right = Math.Min(width, (int)bounds.Max.X + 2);
        int low = Math.Max(0, (int)bounds.Min.Y - 1), high = Math.Min(height, (int)bounds.Max.Y + 2);
        for (var y = low; y < high; y++)
        {
            var paint = Colour.Lerp(bottom, top, Math.Clamp((y - bounds.Min.Y) / Math.Max(1, bounds.Max.Y - bounds.Min.Y), 0, 1));
            for (var x = left; x < right; x++)
            {
                var cover = Math.Clamp(0.5f - shape.DistanceTo(new Vector2(x + 0.5f, y + 0.5f)), 0, 1) * paint.A;
                if (cover <= 0) continue;
                ref var colour = ref m_colours[y * width + x];

                // What is still clear takes the new colour at once; else its edge would turn pale.
                var alpha = cover + colour.A * (1 - cover);
                colour = Colour.Lerp(colour, paint, cover / alpha).WithAlpha(alpha);
            }
        }
        return this;
    }

    public Painting Paint(Shape shape, Colour colour) => Paint(shape, colour, colour);

    public Texture Texture(string name)
    {
        // Textures begin with their upper row.
        var pixels = new uint[m_colours.Length];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = m_colours[(height - 1 - i / width) * width + i % width].ToRgba32();
        return new Texture(name, width, height) { Pixels = pixels };
    }
}
