using System.Numerics;

namespace Vornhale.Content;

// Its clouds are painted as on a poster: one bank of dust behind the other, each a little darker, and none with a face of its own.
static partial class DustStormTemplate
{
    /// <summary>Pixels of a picture, and units that its width covers. It goes on above and below itself.</summary>
    const int Wide = 384, High = 512;
    const float Cover = 42;

    /// <summary>A bank of dust: how far right it reaches, its heaps from one end of the picture to the other, and how much one sees through it.</summary>
    readonly record struct Bank(float Reach, int Heaps, Colour Colour, float Cover = 1);

    static readonly Bank[][] s_banks =
    [
        [new(0.95f, 5, Colour.Hex("#FFE6BC"), 0.35f), new(0.8f, 4, Colour.Hex("#F6CC94")), new(0.55f, 5, Colour.Hex("#DFA670"))],
        [new(0.95f, 4, Colour.Hex("#D9985F"), 0.9f), new(0.77f, 5, Colour.Hex("#AE6C54")), new(0.6f, 4, Colour.Hex("#7E4C4C"))],
    ];

    static readonly Colour s_deep = Colour.Hex("#6E4648"), s_deeper = Colour.Hex("#5C3A46");

    /// <summary>The front: nothing at its right edge, and the thicker the further left.</summary>
    static Texture Front(string name, int seed) => new PaintedTexture(name, Wide, High, () => Task.Run(() =>
    {
        var banks = s_banks[seed];
        var pixels = new Colour[Wide * High];
        for (var i = 0; i < banks.Length; i++)
            AddBank(pixels, banks[i], i + 1 < banks.Length ? banks[i + 1].Colour : s_deep, 10 * seed + i);

        // The last one has no edge on the other side, either.
        const int seam = 50;
        if (seed == s_banks.Length - 1)
            for (var i = 0; i < pixels.Length; i++) pixels[i] = pixels[i].WithAlpha(pixels[i].A * MathUtils.Clamp01(i % Wide / (float)seam));
        return Array.ConvertAll(pixels, static pixel => pixel.ToRgba32());
    }))
    { Repeats = true, isFinished = true };

    /// <param name="deeper">What it fades into, further inside.</param>
    static void AddBank(Colour[] pixels, Bank bank, Colour deeper, int seed)
    {
        const float fade = 100, edge = 4;
        var heaps = new Vector3[3 * bank.Heaps];
        for (var i = 0; i < heaps.Length; i++)
        {
            // Large ones, and two smaller ones on each.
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

    /// <summary>What lies behind the front, on all sides the same: bands of darker dust that drift through each other.</summary>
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

    /// <summary>A piece of what lies within.</summary>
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

    /// <summary>A strip as tall as anybody can see; it leans forward, the higher the further.</summary>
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
            var lean = 2 * MathF.Sin(height * 0.09f) + 0.1f * height + 0.005f * MathF.Max(0, height) * height;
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
