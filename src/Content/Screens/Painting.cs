using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Content;

/// <summary>A picture put together from shapes, for use as a texture. Units are pixels; y runs upwards.</summary>
sealed class Painting(int width, int height, Colour? ground = null)
{
    readonly List<(Shape Shape, Colour Top, Colour Bottom)> m_layers = [];

    public Painting Paint(Shape shape, Colour colour) => Paint(shape, colour, colour);

    public Painting Paint(Shape shape, Colour top, Colour bottom)
    {
        m_layers.Add((shape, top, bottom));
        return this;
    }

    /// <summary>Makes a texture that is painted in the background, so that code that loads it ahead of time never waits.</summary>
    /// <param name="isRare">Whether to start painting only when the texture is first needed.</param>
    public Texture Texture(string name, bool isRare = false)
    {
        var work = isRare ? null : Task.Run(Paint);
        return new PaintedTexture(name, width, height, () => work ?? Task.Run(Paint)) { isFinished = true };
    }

    uint[] Paint()
    {
        var colours = new Colour[width * height];
        Array.Fill(colours, ground ?? Colour.White.WithAlpha(0));
        foreach (var (shape, top, bottom) in m_layers) Paint(colours, shape, top, bottom);

        // Textures start with the top row.
        var pixels = new uint[colours.Length];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = colours[(height - 1 - i / width) * width + i % width].ToRgba32();
        return pixels;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Paint(Colour[] colours, Shape shape, Colour top, Colour bottom)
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
                ref var colour = ref colours[y * width + x];

                // Transparent pixels take over the new colour as it is, or edges would turn pale.
                var alpha = cover + colour.A * (1 - cover);
                colour = Colour.Lerp(colour, paint, cover / alpha).WithAlpha(alpha);
            }
        }
    }
}
