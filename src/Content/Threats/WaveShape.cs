using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The shape of the great wave: a curl, cut open along the course. From the cut, it runs into the screen and to the right, so that its wall can be seen behind
/// the rider. Its origin is at sea level below its front, and its crest is 1 high. All of it is one mesh.
/// </summary>
static class WaveShape
{
    /// <summary>A corner of the outline, and how deep the outer layers of water may reach there.</summary>
    readonly record struct Corner(float X, float Y, float Room);

    // The wave's outline in two parts: up the hollow to the tip of the lip, and from there over the crest to the back of the wave.
    static readonly Corner[] s_hollow =
    [
        new(0.33f, 0, 0.54f), new(0.13f, 0.025f, 0.54f), new(-0.02f, 0.1f, 0.54f), new(-0.15f, 0.22f, 0.54f), new(-0.23f, 0.37f, 0.54f),
            new(-0.26f, 0.53f, 0.5f),
        new(-0.225f, 0.68f, 0.26f), new(-0.13f, 0.81f, 0.15f), new(0, 0.88f, 0.09f), new(0.15f, 0.875f, 0.06f), new(0.26f, 0.8f, 0.03f),
            new(0.31f, 0.71f, 0.004f),
    ];
    static readonly Corner[] s_back =
    [
        new(0.31f, 0.71f, 0.004f), new(0.3f, 0.82f, 0.03f), new(0.21f, 0.92f, 0.05f), new(0.06f, 0.98f, 0.09f), new(-0.14f, 1, 0.15f),
            new(-0.44f, 0.99f, 0.36f),
        new(-0.7f, 0.98f, 0.54f), new(-0.95f, 0.94f, 0.54f), new(-1.2f, 0.88f, 0.54f), new(-1.45f, 0.87f, 0.54f), new(-1.7f, 0.92f, 0.54f),
            new(-1.95f, 0.91f, 0.54f), new(-2.25f, 0.84f, 0.54f), new(-2.7f, 0.83f, 0.54f), new(-3.1f, 0.87f, 0.54f), new(-14, 0.82f, 0.54f),
    ];

    public static readonly Colour Foam = Colour.Hex("#F2FFFB");
    static readonly Colour s_air = Colour.Hex("#1F7B86");

    /// <summary>Colours of the water's layers from skin to heart, and how far below the skin the outer ones begin.</summary>
    public static readonly Colour[] Layers = [Colour.Hex("#A6F6D4"), Colour.Hex("#46C8A2"), Colour.Hex("#1A8580"), Colour.Hex("#115468"),
        Colour.Hex("#0D2F56")];
    static readonly float[] s_depths = [0, 0.045f, 0.15f];

    static readonly Colour[] s_wall =
    [
        Colour.Hex("#2C9E93"), Colour.Hex("#1E8A86"), Colour.Hex("#14746F"), Colour.Hex("#12706E"), Colour.Hex("#178277"), Colour.Hex("#219A84"),
        Colour.Hex("#34B894"), Colour.Hex("#56D6A8"), Colour.Hex("#7EEDC0"), Colour.Hex("#A8F8D6"), Colour.Hex("#D0FFE8"), Foam,
    ];

    /// <summary>How far into the screen each row of the wave is.</summary>
    static readonly float[] s_rows = [0, 0.2f, 0.45f, 0.75f, 1.1f, 1.5f, 2, 2.6f, 3.4f, 4.4f, 5.8f, 7.6f, 10];

    /// <summary>The point at which the cut through the wave ends: so far behind the front and so far below the sea that nobody sees it.</summary>
    static readonly Vector2 s_end = new(-14, -6);

    public static void Draw(FacetMesh m)
    {
        AddCut(m);
        AddLip(m);
        AddWall(m);
    }

    /// <summary>
    /// Moves a corner to a row further back. There, the wave is lower and further to the right, never quite straight, and in the end it sinks into the sea.
    /// </summary>
    static Vector3 At(in Corner corner, int row)
    {
        var z = s_rows[row];
        var height = (1 - 0.05f * z + 0.05f * MathF.Sin(row * 1.7f)) * MathF.Sqrt(1 - row / (s_rows.Length - 1f));
        var rough = row == 0 ? 0 : 0.035f * (FacetMesh.Hash(corner.X * 31 + corner.Y, row) - 0.5f);
        return new(corner.X + rough + 0.42f * z + (row == 0 ? 0 : 0.07f * MathF.Sin(row * 1.1f)), corner.Y * height + rough * 0.6f, z);
    }

    static void AddWall(FacetMesh m)
    {
        for (var row = 0; row + 1 < s_rows.Length; row++)
        {
            var far = MathUtils.Clamp01((row - 4) / 8f);
            for (var i = 0; i + 1 < s_hollow.Length; i++)
            {
                Vector3 a = At(s_hollow[i], row), b = At(s_hollow[i + 1], row), c = At(s_hollow[i + 1], row + 1), d = At(s_hollow[i], row + 1);
                var outward = new Vector3(1, i > 7 ? -1 : 0.1f, -0.5f);
                var share = FacetMesh.Hash(i * 3, row);
                m.Triangle(a, b, d, Colour.Lerp(Colour.Lerp(s_wall[i], s_wall[i + 1], share), s_air, far), outward);
                m.Triangle(b, c, d, Colour.Lerp(Colour.Lerp(s_wall[i], s_wall[i + 1], 1 - share), s_air, far), outward);

                // A streak of light that is being drawn up the wall.
                if (i is > 1 and < 9 && row < 8 && FacetMesh.Hash(row, 5) > 0.25f) AddStreak(i, row, 0.2f + 0.6f * FacetMesh.Hash(row, 9));
            }
            for (var i = 0; i + 1 < s_back.Length; i++)
                m.Quad(At(s_back[i], row), At(s_back[i + 1], row), At(s_back[i + 1], row + 1), At(s_back[i], row + 1),
                    Colour.Lerp(i < 3 ? Foam : Colour.Lerp(Colour.Hex("#BFF4E4"), Colour.Hex("#2F9A90"), MathF.Min(1, (i - 3) / 3f)), s_air, far),
                        new(i == 0 ? 1 : 0, 1, -0.3f));
        }

        void AddStreak(int i, int row, float share)
        {
            var width = 0.05f * MathF.Sin(MathF.PI * (i - 1) / 9f);
            Vector3 lift = new(0.008f, 0, -0.012f);
            Vector3 Place(int corner, float at) => Vector3.Lerp(At(s_hollow[corner], row), At(s_hollow[corner], row + 1), at) + lift;
            m.Quad(Place(i, share - width), Place(i + 1, share - width), Place(i + 1, share + width), Place(i, share + width),
                Colour.Lerp(s_wall[i + 1], Layers[0], 0.4f), new(1, 0, -0.5f));
        }
    }

    /// <summary>
    /// Adds the cut through the wave, in layers. Each lies a hair in front of the next one, so that their edges need not fit. All of them are behind the cut
    /// through the ice, however high the wave is. The nearest layer is drawn first, as what it hides costs nothing.
    /// </summary>
    static void AddCut(FacetMesh m)
    {
        const int heart = 2;
        for (var layer = 0; layer < heart; layer++)
        {
            var z = -0.001f * (heart + 2 - layer);
            Band(s_hollow);
            Band(s_back);

            void Band(Corner[] line)
            {
                for (var i = 0; i + 1 < line.Length; i++)
                    m.Quad(Flat(line[i], z), Flat(line[i + 1], z), Inside(line, i + 1), Inside(line, i), Layers[layer], -Vector3.UnitZ);
            }

            Vector3 Inside(Corner[] line, int i)
            {
                Corner before = line[Math.Max(i - 1, 0)], after = line[Math.Min(i + 1, line.Length - 1)];
                var along = Vector2.Normalize(new Vector2(after.X - before.X, after.Y - before.Y));
                var depth = MathF.Min(s_depths[layer + 1] * (1 + 0.12f * MathF.Sin(i * 1.9f + layer)), line[i].Room);

                // At the foot of the hollow, the layers are as thin as the wave itself.
                if (line == s_hollow && i < 2) return new(line[i].X - 0.02f * i, line[i].Y - 0.5f * depth * i, z);

                // Under the swell behind the crest, the layers are straight below the skin.
                if (line[i].X < -0.5f) return new(line[i].X, line[i].Y - depth, z);
                return new(line[i].X - along.Y * depth, line[i].Y + along.X * depth, z);
            }
        }
        AddDark(m, -0.002f);

        // Everything below the skin: behind the hollow, and up to the crest.
        Corner[] rest = [.. s_hollow[..7], .. s_back[4..]];
        for (var i = 0; i + 1 < rest.Length; i++)
            m.Triangle(new(s_end, -0.001f), Flat(rest[i], -0.001f), Flat(rest[i + 1], -0.001f), Layers[heart], -Vector3.UnitZ);

        static Vector3 Flat(in Corner corner, float z) => new(corner.X, corner.Y, z);
    }

    /// <summary>Makes the water darker towards the wave's heart, without any edge: water has none.</summary>
    static void AddDark(FacetMesh m, float z)
    {
        const int parts = 8;
        const float round = 0.42f;
        ReadOnlySpan<(Vector2 Corner, Colour Colour)> lines =
            [(new(-0.44f, 0.72f), Layers[2]), (new(-0.7f, 0.51f), Layers[3]), (new(-0.95f, 0.3f), Layers[4]), (s_end, Layers[4])];
        for (var line = 0; line + 1 < lines.Length; line++)
            for (var i = 0; i < parts + 2; i++)
            {
                var (a, b, c, d) = (On(lines[line], i), On(lines[line], i + 1), On(lines[line + 1], i + 1), On(lines[line + 1], i));
                m.Blend(a, b, c);
                m.Blend(a, c, d);
            }

        // A point on one of the lines. Each comes from far behind, goes round a corner, and ends far below the sea.
        (Vector3, Colour) On((Vector2 Corner, Colour Colour) line, int i)
        {
            var (sin, cos) = MathF.SinCos(Math.Clamp(i - 1, 0, parts) * MathF.PI / 2 / parts);
            var place = line.Corner - round * new Vector2(1 - sin, 1 - cos);
            if (i == 0) place.X = s_end.X;
            if (i > parts + 1) place.Y = s_end.Y;
            return (new(place, z), line.Colour);
        }
    }

    /// <summary>Adds the foam of the lip, which reaches for whoever is in front of it, and breaks up into drops.</summary>
    static void AddLip(FacetMesh m)
    {
        const int perRow = 4;
        for (var i = 0; i < 8 * perRow; i++)
        {
            var (row, share) = (i / perRow, i % perRow / (float)perRow);
            var tip = Vector3.Lerp(At(s_back[0], row), At(s_back[0], row + 1), share);
            var root = Vector3.Lerp(At(s_back[1], row), At(s_back[1], row + 1), share);
            var length = (0.05f + 0.1f * FacetMesh.Hash(i, 1)) * (1 - row * 0.06f);
            var colour = Colour.Lerp(Foam, s_air, MathUtils.Clamp01((row - 3) / 8f));
            var end = tip + new Vector3(0.4f * length, -0.5f * length, 0);
            m.Limb(root, end, 0.04f, 0.026f, colour, 6);
            for (var k = 0; k < 3; k++)
            {
                var drop = (0.034f - 0.009f * k) * (0.8f + 0.4f * FacetMesh.Hash(i, k + 5));
                m.Boulder(end + new Vector3(0.12f * k * length, -0.34f * k * length, 0), new(drop, 1.15f * drop, drop), colour, i + k, 4, 6, 0.1f);
            }
            var size = 0.022f + 0.028f * FacetMesh.Hash(i, 3);
            m.Boulder(Vector3.Lerp(root, Vector3.Lerp(At(s_back[2], row), At(s_back[2], row + 1), share), FacetMesh.Hash(i, 4)), new(size * 1.4f, size, size),
                colour, i, 3, 6, 0.14f);
        }
    }
}
