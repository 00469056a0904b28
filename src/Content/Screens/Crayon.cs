using System.Numerics;

namespace Vornhale.Content;

/// <summary>Draws with wax crayons on rough paper, as somebody with large hands does. Units are pixels; y runs upwards.</summary>
sealed class Crayon(int width, int height)
{
    readonly record struct Layer(Shape Shape, Colour Colour, float Hatch);

    static readonly Colour s_paper = Colour.Hex("#FFF8E6");

    const int Mask = 127;

    static readonly float[] s_tooth = [.. Enumerable.Range(0, (Mask + 1) * (Mask + 1)).Select(i => FacetMesh.Hash(i, 5))];

    readonly List<Layer> m_layers = [];

    /// <summary>Colours in an area with strokes to and fro, not always up to the edge.</summary>
    /// <param name="hatch">Angle of the strokes, in degrees.</param>
    public Crayon Fill(Shape area, string colour, float hatch = 38)
    {
        m_layers.Add(new(area, Colour.Hex(colour), hatch));
        return this;
    }

    public Crayon Line(string path, string colour, float width = 5)
    {
        m_layers.Add(new(Shape.Path(path, width), Colour.Hex(colour), float.NaN));
        return this;
    }

    /// <summary>Returns a texture of the drawing. It is drawn when it is first needed.</summary>
    public Texture Texture(string name) => new PaintedTexture(name, width, height, () => Task.Run(Draw)) { isFinished = true };

    uint[] Draw()
    {
        var colours = new Colour[width * height];
        for (var i = 0; i < colours.Length; i++) colours[i] = Colour.Lerp(s_paper, Colour.Hex("#F0E2C4"), 0.25f * Tooth(i % width * 0.5f, i / width * 0.5f));
        foreach (var layer in m_layers) Draw(colours, layer);

        // Textures start with the top row.
        var pixels = new uint[colours.Length];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = colours[(height - 1 - i / width) * width + i % width].ToRgba32();
        return pixels;
    }

    void Draw(Colour[] colours, Layer layer)
    {
        const float shake = 2.2f, stroke = 7.5f;
        var bounds = layer.Shape.Bounds;
        var (sin, cos) = MathF.SinCos(layer.Hatch * MathF.PI / 180);
        for (var y = Math.Max(0, (int)bounds.Min.Y - 5); y < Math.Min(height, bounds.Max.Y + 5); y++)
            for (var x = Math.Max(0, (int)bounds.Min.X - 5); x < Math.Min(width, bounds.Max.X + 5); x++)
            {
                // The hand trembles slowly, and the paper takes more wax where it stands out.
                Vector2 p = new(x + shake * MathF.Sin(y * 0.11f + x * 0.02f), y + shake * MathF.Sin(x * 0.09f - y * 0.03f));
                var cover = Math.Clamp(0.7f - layer.Shape.DistanceTo(p), 0, 1);
                if (cover <= 0) continue;
                var wax = 0.35f + 0.9f * Tooth(x * 0.6f, y * 0.6f);
                if (!float.IsNaN(layer.Hatch)) wax *= 0.62f + 0.5f * MathF.Abs(MathF.Sin((p.X * sin - p.Y * cos + 3 * Tooth(x * 0.05f, y * 0.05f)) / stroke));
                ref var colour = ref colours[y * width + x];
                colour = Colour.Lerp(colour, layer.Colour, Math.Clamp(cover * wax, 0, 1));
            }
    }

    /// <summary>How far the rough paper stands out at this point, from 0 to 1.</summary>
    static float Tooth(float x, float y)
    {
        int left = (int)x, low = (int)y;
        float across = x - left, up = y - low;
        return MathUtils.Lerp(MathUtils.Lerp(At(0, 0), At(1, 0), across), MathUtils.Lerp(At(0, 1), At(1, 1), across), up);

        float At(int i, int k) => s_tooth[((left + i) & Mask) + ((low + k) & Mask) * (Mask + 1)];
    }
}
