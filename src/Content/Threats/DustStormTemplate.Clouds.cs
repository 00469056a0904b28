using System.Numerics;

namespace Vornhale.Content;

// Its clouds are painted: soft puffs heaped up on each other, dark within and with the sun on their rims.
static partial class DustStormTemplate
{
    /// <summary>Pixels of a picture, and units that its width covers. It goes on above and below itself.</summary>
    const int Wide = 384, High = 512;
    const float Cover = 42, PixelsPerUnit = Wide / Cover;

    static readonly Colour[] s_tones = [Colour.Hex("#5A3A4E"), Colour.Hex("#7C5058"), Colour.Hex("#A87058"), Colour.Hex("#DDA06A"), Colour.Hex("#FFDFA4")];

    /// <summary>The front: nothing at its right edge, and the thicker the further left.</summary>
    static Texture Front(string name, int seed) => new PaintedTexture(name, Wide, High, () => Task.Run(() =>
    {
        var pixels = new Colour[Wide * High];
        Array.Fill(pixels, s_tones[3].WithAlpha(0));
        const int columns = 6, rows = 8;
        for (var column = columns - 1; column >= 0; column--)
            for (var row = 0; row < rows; row++)
            {
                var i = column * rows + row + 100 * seed;
                var within = 1 - column / (columns - 1f);
                var size = (4 + 6.5f * within) * (0.7f + 0.6f * FacetMesh.Hash(i, 1)) * PixelsPerUnit;
                var x = (column + 0.9f * FacetMesh.Hash(i, 2)) / columns * 0.8f * Wide;
                AddPuff(pixels, i, x, (row + FacetMesh.Hash(i, 3)) / rows * High, size, within);
            }
        return Array.ConvertAll(pixels, static pixel => pixel.ToRgba32());
    }))
    { Repeats = true, isFinished = true };

    /// <summary>What lies behind the front, on all sides the same.</summary>
    static Texture Within() => new PaintedTexture("dust within", High, High, () => Task.Run(() =>
    {
        var pixels = new Colour[High * High];
        Array.Fill(pixels, s_tones[0]);
        const int side = 8;
        for (var i = 0; i < side * side; i++)
        {
            // Anywhere but in rows.
            var place = i * 37 % (side * side);
            AddPuff(pixels, i + 500, (place % side + FacetMesh.Hash(i, 2)) / side * High, (place / side + FacetMesh.Hash(i, 3)) / side * High,
                (60 + 50 * FacetMesh.Hash(i, 1)), 0.9f);
        }
        return Array.ConvertAll(pixels, static pixel => pixel.ToRgba32());
    }))
    { Repeats = true, isFinished = true };

    /// <param name="within">1 deep inside, where little light comes, to 0 at the front.</param>
    static void AddPuff(Colour[] pixels, int seed, float atX, float atY, float size, float within)
    {
        var width = pixels.Length / High;
        var reach = (int)(size * 1.1f);
        for (var y = -reach; y <= reach; y++)
            for (var x = -reach; x <= reach; x++)
            {
                var column = (int)atX + x;
                if (width == Wide && column is < 0 or >= Wide) continue;
                float right = x / size, up = y / size, distance = MathF.Sqrt(right * right + up * up), angle = MathF.Atan2(up, right);

                // Never quite round.
                var edge = distance * (1 + 0.05f * MathF.Sin(3 * angle + seed) + 0.03f * MathF.Sin(7 * angle + 2.3f * seed));
                if (edge >= 1) continue;
                var light = 0.68f * right + 0.74f * up;
                var tone = MathUtils.Clamp01(0.3f + 0.75f * light - 0.38f * within) * (s_tones.Length - 1);
                var from = Math.Min((int)tone, s_tones.Length - 2);
                var own = Colour.Lerp(s_tones[from], s_tones[from + 1], tone - from);

                // Its rim stands out in the light; below, it melts into the next one.
                var cover = MathUtils.Clamp01((1 - edge) / MathUtils.Lerp(0.75f, 0.09f, MathUtils.Clamp01(0.5f + light)));
                ref var pixel = ref pixels[((int)atY - y + High) % High * width + (column + width) % width];
                var alpha = cover + pixel.A * (1 - cover);
                pixel = Colour.Lerp(pixel, own, cover / MathF.Max(alpha, 0.001f)).WithAlpha(alpha);
            }
    }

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
            var lean = 3 * MathF.Sin(height * 0.09f) + 0.1f * height;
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

    /// <summary>Wells up by itself.</summary>
    sealed class WellsUp : Component
    {
        /// <summary>Pictures a second.</summary>
        public float speed = 0.1f;

        Material? m_material;

        protected override void OnCreated() => m_material = Object.Get<MeshRenderer>()?.OwnMaterial;

        protected override void OnFrame()
        {
            if (m_material is not null) m_material.MainTextureOffset = new Vector2(0, (m_material.MainTextureOffset.Y + speed * Time.Delta) % 1);
        }
    }
}
