using System.Numerics;

namespace Vornhale.Content;

// The storm's clouds are painted as if on a poster: banks of dust, one behind the other, each a little darker than the last, and none with a face.
static partial class DustStormTemplate
{
    /// <summary>Width and height of the painted dust in pixels, and the units that its width covers. The picture tiles vertically.</summary>
    const int Wide = 384, High = 512;
    const float Cover = 42;

    /// <summary>
    /// A bank of dust: how far right it reaches, as a share of the width; how many large heaps it has from top to bottom; and how opaque it is, up to 1.
    /// </summary>
    readonly record struct Bank(float Reach, int Heaps, Colour Colour, float Cover = 1);

    static readonly Bank[] s_banks =
        [new(0.95f, 4, Colour.Hex("#B87850"), 0.9f), new(0.77f, 5, Colour.Hex("#965E50")), new(0.6f, 4, Colour.Hex("#7E4C4C"))];

    static readonly Material s_clouds = Billows.Cloud("Dust clouds", Colour.Hex("#FFDCA4"), Colour.Hex("#D89A66"), Colour.Hex("#8A5650"), Order + 1),
        s_haze = Billows.Cloud("Dust haze", Colour.Hex("#FFDDAE"), Colour.Hex("#F4C68A"), Colour.Hex("#DCA066"), order: 2425);

    static readonly Colour s_deep = Colour.Hex("#6E4648"), s_deeper = Colour.Hex("#5C3A46");

    /// <summary>The dust behind the clouds: none at its right edge, and thicker further left.</summary>
    static Texture Front() => new PaintedTexture("dust front", Wide, High, () => Task.Run(() =>
    {
        var pixels = new Colour[Wide * High];
        for (var i = 0; i < s_banks.Length; i++)
            AddBank(pixels, s_banks[i], i + 1 < s_banks.Length ? s_banks[i + 1].Colour : s_deep, 10 + i);

        // The dust fades out on the left, too.
        const int seam = 50;
        for (var i = 0; i < pixels.Length; i++) pixels[i] = pixels[i].WithAlpha(pixels[i].A * MathUtils.Clamp01(i % Wide / (float)seam));
        return Array.ConvertAll(pixels, static pixel => pixel.ToRgba32());
    }))
    { Repeats = true, isFinished = true };

    /// <summary>
    /// Heaps of cloud from below the screen to above it, lit at the front and darker further in. There is nothing dense ahead of the storm, or the rider would
    /// vanish.
    /// </summary>
    static Billows.Puff[] Clouds()
    {
        const int columns = 4, rows = 16;
        const float low = -50, high = 56;
        var puffs = new Billows.Puff[columns * rows];
        for (var i = 0; i < puffs.Length; i++)
        {
            // Upper heaps are behind lower ones, and dark heaps behind those in the light.
            var (column, row) = (columns - 1 - i % columns, rows - 1 - i / columns);
            var height = low + (high - low) * (row + 0.7f * FacetMesh.Hash(i, 1)) / rows;

            // Large bulges of many heaps, with gloom between them.
            var bulge = 0.5f + 0.5f * MathF.Sin(0.27f * height + 1.4f * MathF.Sin(0.11f * height));
            var size = 4 + 5 * bulge * FacetMesh.Hash(i, 2) + 3 * bulge + column;
            var place = new Vector3(Lean(height) + 1 - 7 * (1 - bulge) - 0.8f * size - 5.5f * column - 3 * FacetMesh.Hash(i, 3), height, 0);
            puffs[i] = new(place, size, Colour.Lerp(Colour.White, Colour.Hex("#8A5F68"), MathUtils.Clamp01(column / (columns - 1f) + 0.5f * (1 - bulge))));
        }
        return puffs;
    }

    /// <summary>Thin dust that hangs ahead of the storm, over the hill only.</summary>
    static Billows.Puff[] Haze()
    {
        var puffs = new Billows.Puff[18];
        for (var i = 0; i < puffs.Length; i++)
            puffs[i] = new(new(Lean(3 * i) + 1 + 9 * FacetMesh.Hash(i, 5), 3 * i - 6, 0), 7 + 5 * FacetMesh.Hash(i, 6), Colour.White.WithAlpha(0.4f));
        return puffs;
    }

    /// <summary>How far the storm leans ahead at this height: the higher, the further.</summary>
    static float Lean(float height) => 2 * MathF.Sin(height * 0.09f) + 0.1f * height + 0.005f * MathF.Max(0, height) * height;

    /// <param name="deeper">The colour that the bank fades into, further inside.</param>
    static void AddBank(Colour[] pixels, Bank bank, Colour deeper, int seed)
    {
        const float fade = 100, edge = 4;
        var heaps = new Vector3[3 * bank.Heaps];
        for (var i = 0; i < heaps.Length; i++)
        {
            // Large heaps, and two smaller ones on each.
            float Dice(int n) => FacetMesh.Hash(i % heaps.Length + 17 * seed, n);
            var size = High / (float)bank.Heaps * (i % 3 == 0 ? 0.46f + 0.14f * Dice(1) : 0.2f + 0.12f * Dice(1));
            heaps[i] = new Vector3(bank.Reach * Wide - size - 44 * Dice(2), (i + 0.7f * Dice(3)) / heaps.Length * High, size);
        }
        for (var i = 0; i < pixels.Length; i++)
        {
            float x = i % Wide, y = i / Wide, inside = float.NegativeInfinity, light = 0;
            foreach (var heap in heaps)
            {
                var (right, up) = (x - heap.X, heap.Y - y);
                up -= High * MathF.Round(up / High);
                var depth = right < 0 ? heap.Z - MathF.Abs(up) - 0.1f * right : heap.Z - MathF.Sqrt(right * right + up * up);
                if (depth <= inside) continue;
                inside = depth;
                light = MathUtils.Clamp01((right + up) / heap.Z);
            }
            if (inside <= -edge) continue;
            var colour = Colour.Lerp(bank.Colour, deeper, MathUtils.Clamp01(inside / fade - 0.3f * light));
            var cover = bank.Cover * MathUtils.Clamp01(0.5f + inside / (2 * edge));
            ref var pixel = ref pixels[i];
            var alpha = cover + pixel.A * (1 - cover);
            pixel = Colour.Lerp(pixel, colour, cover / MathF.Max(alpha, 0.001f)).WithAlpha(alpha);
        }
    }

    /// <summary>The dust behind the front: wavy bands, some darker than others. It tiles in all directions.</summary>
    static Texture Within() => new PaintedTexture("dust within", High, High, () => Task.Run(() =>
    {
        var pixels = new uint[High * High];
        for (var i = 0; i < pixels.Length; i++)
        {
            float x = i % High / (float)High * MathF.Tau, y = i / High / (float)High * MathF.Tau;
            var drift = MathF.Sin(2 * y + 1.2f * MathF.Sin(x) + 0.6f * MathF.Sin(3 * x + y)) + 0.5f * MathF.Sin(5 * y - 2 * x + MathF.Sin(2 * x));
            pixels[i] = Colour.Lerp(s_deep, s_deeper, MathUtils.Clamp01(0.5f + 0.4f * drift)).ToRgba32();
        }
        return pixels;
    }))
    { Repeats = true, isFinished = true };

    /// <summary>One piece of the dust behind the front.</summary>
    static Mesh Square()
    {
        var mesh = new Mesh("dust")
        {
            positions = [Vector3.Zero, new(0, Piece, 0), new(Piece, 0, 0), new(Piece, Piece, 0)], texCoords = [Vector2.Zero, new(0, -2), new(2, 0), new(2, -2)],
            normals = new Vector3[4], colours = new uint[4], triangles = [0, 1, 2, 2, 1, 3], isFinished = true,
        };
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        Array.Fill(mesh.colours, uint.MaxValue);
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>The strip that shows the front, so tall that its ends are never on screen. It leans further forward the higher it gets.</summary>
    static Mesh Strip(float begins)
    {
        const int parts = 24;
        const float tall = 90, tile = Cover * High / Wide;
        var mesh = new Mesh("dust front")
        {
            positions = new Vector3[2 * parts + 2], normals = new Vector3[2 * parts + 2],
            texCoords = new Vector2[2 * parts + 2], colours = new uint[2 * parts + 2], triangles = new int[6 * parts], isFinished = true
        };
        for (var i = 0; i <= parts; i++)
        {
            var height = tall * (2f * i / parts - 1);
            var lean = Lean(height);
            (mesh.positions[2 * i], mesh.positions[2 * i + 1]) = (new(begins + lean, height, 0), new(begins + lean + Cover, height, 0));
            (mesh.texCoords[2 * i], mesh.texCoords[2 * i + 1]) = (new(0.01f, -height / tile), new(0.99f, -height / tile));
            if (i == parts) break;
            ((ReadOnlySpan<int>)[2 * i, 2 * i + 2, 2 * i + 1, 2 * i + 1, 2 * i + 2, 2 * i + 3]).CopyTo(mesh.triangles.AsSpan(6 * i));
        }
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        Array.Fill(mesh.colours, uint.MaxValue);
        mesh.RecalculateBounds();
        return mesh;
    }
}
