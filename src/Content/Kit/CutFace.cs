using System.Numerics;

namespace Vornhale.Content;

/// <summary>The mountain's inside below the track, while it is being dressed: <c>face => face.Pebbles(dark, light).Bubbles(pale)</c>.</summary>
sealed class CutFace(FacetMesh mesh, SlopeLine line, Land land)
{
    /// <summary>Things lie in the face down to this depth. Nobody looks any deeper.</summary>
    const float Bottom = 38;

    readonly float m_seed = line.Length - line.Height;

    /// <summary>Where buried things may lie, with half their width.</summary>
    readonly (float X, float Room)[] m_taken = [.. land.PlacesBelow(line.Length).Select(place => (place.X, MathF.Max(5, place.Row.Room)))];

    /// <summary>Stones of all sizes, deep down.</summary>
    public CutFace Pebbles(Colour dark, Colour light) =>
        Scatter(line.Length / 5, 16, Bottom, i => 0.4f + 2.3f * FacetMesh.Hash(i, 43) * FacetMesh.Hash(i, 44), i =>
            Colour.Lerp(dark, light, FacetMesh.Hash(i, 45)));

    /// <summary>Bubbles of trapped air, near the top.</summary>
    public CutFace Bubbles(Colour colour) => Scatter(line.Length / 4, 3, 14, i => 0.1f + 0.2f * FacetMesh.Hash(i, 53), _ => colour);

    CutFace Scatter(float count, float from, float to, Func<int, float> size, Func<int, Colour> colour)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, depth, radius) = (line.Length * FacetMesh.Hash(i, m_seed + from), MathUtils.Lerp(from, to, FacetMesh.Hash(m_seed + from, i)), size(i));
            if (x < 2 || x > line.Length - 2) continue;
            const int sides = 7;
            var middle = On(x, depth);
            for (var side = 0; side < sides; side++) mesh.Triangle(middle, Corner(side), Corner(side + 1), colour(i), -Vector3.UnitZ);

            Vector3 Corner(int side)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides + i);
                return middle + new Vector3(1.25f * cos, sin, 0) * radius * (0.8f + 0.4f * FacetMesh.Hash(i, side % sides));
            }
        }
        return this;
    }

    /// <summary>Makes the piece float: there is water below its keel, and where the track dips into the water, one floe ends and the next begins.</summary>
    /// <param name="height">Height of the track above the sea.</param>
    /// <param name="keel">How far the piece reaches down into the sea.</param>
    public CutFace Afloat(float height, float keel, Colour water)
    {
        const float step = SlopeBaker.Step;
        for (var x = 0f; x < line.Length; x += step)
        {
            var (left, right) = (KeelAt(x), KeelAt(x + step));
            mesh.Quad(Corner(x, left), Corner(x + step, right), Corner(x + step, right + Abyss), Corner(x, left + Abyss), water, -Vector3.UnitZ);
            if (left > 0 || right > 0) continue;

            // The ground below the middle of a channel must not look like ice.
            var depths = (ReadOnlySpan<float>)[SlopeSurface.Edge, -3.6f, 8];
            for (var row = 0; row < 2; row++)
                mesh.Quad(Floor(x, depths[row]), Floor(x + step, depths[row]), Floor(x + step, depths[row + 1]), Floor(x, depths[row + 1]), water,
                    Vector3.UnitY);
        }
        return this;

        // The keel has round edges, and is thickest in the middle.
        float KeelAt(float x)
        {
            var shore = 24f;
            for (var way = -24f; way <= 24; way += step)
                if (x + way >= 0 && x + way <= line.Length && line.At(x + way) < -height) shore = MathF.Min(shore, MathF.Abs(way));
            var rough = x > 0 && x < line.Length ? FacetMesh.Hash(MathF.Round(x / 6), m_seed) - 0.5f : 0;
            return shore == 0 ? 0 : keel * MathF.Sqrt(shore / 24) * (1 + 0.3f * rough);
        }

        Vector3 Corner(float x, float draught) => On(x, MathF.Max(line.At(x) + height + draught, 0)) with { Z = SlopeBaker.FaceAt(Bottom) - 0.02f };

        Vector3 Floor(float x, float depth) => new(x, line.At(x) + 0.08f - (depth <= SlopeSurface.Edge ? SlopeSurface.Brink : 0), depth);
    }

    /// <summary>How far the water reaches down below a floating piece.</summary>
    const float Abyss = 150;

    /// <summary>Cracks that are crooked and forked: wide where they broke open, and tapering to nothing at both ends.</summary>
    public CutFace Cracks(Colour colour)
    {
        const int parts = 5;
        for (var i = 0; i < line.Length / 22; i++)
        {
            float x = line.Length * FacetMesh.Hash(i, m_seed + 11), depth = 4 + 15 * FacetMesh.Hash(m_seed + 12, i);
            var strong = 0.2f + 0.14f * FacetMesh.Hash(i, 13);
            if (x < 3 || x > line.Length - 14) continue;
            for (var part = 0; part < parts; part++) Draw(Way(part), Way(part + 1), Width(part), Width(part + 1));
            var fork = Way(2);
            Draw(fork, fork + new Vector2(1.7f, 1.5f), 0.7f * Width(2), 0.3f * Width(2));
            Draw(fork + new Vector2(1.7f, 1.5f), fork + new Vector2(2.6f, 3.1f), 0.3f * Width(2), 0);

            // The crack zigzags: each step goes the other way, up or down.
            Vector2 Way(int at) => new(x + 1.9f * at, depth + 0.3f * at + (at % 2 == 0 ? -0.55f : 0.55f) * (0.6f + 0.8f * FacetMesh.Hash(i, at)));

            float Width(int at) => strong * MathF.Sin(MathF.PI * at / parts);

            void Draw(Vector2 from, Vector2 to, float begin, float end) => mesh.Quad(On(from.X, from.Y - begin), On(to.X, to.Y - end),
                On(to.X, to.Y + end), On(from.X, from.Y + begin), colour, -Vector3.UnitZ);
        }
        return this;
    }

    /// <summary>Long flat lenses in the ground: a dry summer, a flood, a winter without end.</summary>
    /// <param name="strong">Half the thickness of the thickest lenses.</param>
    public CutFace Seams(Colour dark, Colour light, float strong = 0.9f)
    {
        const int parts = 6;
        for (var i = 0; i < line.Length / 6; i++)
        {
            float length = 12 + 26 * FacetMesh.Hash(i, m_seed + 21), x = 2 + (line.Length - length - 4) * FacetMesh.Hash(m_seed + 22, i),
                depth = 3.4f + 27 * FacetMesh.Hash(i, m_seed + 23), thick = strong * (0.25f + 0.75f * FacetMesh.Hash(m_seed, i + 24) * depth / 30);
            if (x < 2) continue;
            var colour = Colour.Lerp(light, dark, MathUtils.Clamp01(depth / 30 + 0.7f * (FacetMesh.Hash(i, 25) - 0.5f)));
            AddRibbon(parts, Edge, -1, 1, colour);

            Vector3 Edge(int at, float side)
            {
                var share = at / (float)parts;
                return On(x + length * share, depth + 0.7f * MathF.Sin(5 * share + i) + side * thick * MathF.Sin(MathF.PI * share), 0.02f);
            }
        }
        return this;
    }

    /// <summary>Wedges in the ground, made by frost or by what once came up: wide at the top, and tapering to a point below.</summary>
    /// <param name="gap">Minimum distance from one to the next.</param>
    public CutFace Wedges(float gap, Colour side, Colour core)
    {
        const int parts = 5;
        for (var x = gap * (0.3f + FacetMesh.Hash(m_seed, 31)); x < line.Length - 12; x += gap * (1 + FacetMesh.Hash(x, m_seed + 32)))
        {
            float deep = 9 + 15 * FacetMesh.Hash(m_seed + 33, x), width = 0.7f + 1.1f * FacetMesh.Hash(x, m_seed), lean = 7 * (FacetMesh.Hash(x, 34) - 0.3f);
            AddRibbon(parts, Edge, -1, 1, side);
            AddRibbon(parts, Edge, -0.5f, 0.3f, core);

            Vector3 Edge(int at, float across)
            {
                var share = at / (float)parts;
                var bend = at is 0 or parts ? 0 : 1.1f * (FacetMesh.Hash(at, x) - 0.5f);
                return On(x + lean * share + bend + across * width * (1 - share), 2.8f + deep * share, MathF.Abs(across) < 1 ? 0.08f : 0.05f);
            }
        }
        return this;
    }

    /// <summary>Halls with a lake that nobody has ever seen. It shines, and what has grown from the roof stands out against it.</summary>
    /// <param name="gap">Minimum distance from one to the next.</param>
    /// <param name="roof">Colour of the roof and of what hangs there: close to the layers around it.</param>
    public CutFace Caves(float gap, Colour roof, Colour lake)
    {
        const int parts = 12;
        for (var x = gap * (0.4f + 0.6f * FacetMesh.Hash(m_seed + 41, 1)); x < line.Length - 14; x += gap * (1 + 0.7f * FacetMesh.Hash(x, m_seed + 42)))
        {
            var width = 6 + 5 * FacetMesh.Hash(x, m_seed + 43);
            while (x < 14 || Array.Exists(m_taken, taken => MathF.Abs(taken.X - x) < taken.Room + width)) x += 3;
            if (x > line.Length - 14) break;
            float height = width * (0.4f + 0.16f * FacetMesh.Hash(m_seed, x)),
                floor = 4.5f + height + 6 * FacetMesh.Hash(m_seed + 44, x), ground = line.Lowest(x, width);
            for (var i = 0; i < parts; i++)
            {
                float from = 2f * i / parts - 1, to = 2f * (i + 1) / parts - 1, middle = (from + to) / 2;
                (Vector3, Colour) a = (In(from, floor, 0.1f), lake), b = (In(to, floor, 0.1f), lake);
                mesh.Blend(a, (In(from, floor - Room(i), 0.1f), roof), (In(to, floor - Room(i + 1), 0.1f), roof));
                mesh.Blend(a, (In(to, floor - Room(i + 1), 0.1f), roof), b);
                mesh.Quad(In(from, floor, 0.1f), In(to, floor, 0.1f), In(to, floor + 0.22f * Room(i + 1), 0.1f), In(from, floor + 0.22f * Room(i), 0.1f),
                    Colour.Lerp(lake, roof, 0.3f), -Vector3.UnitZ);
                var low = MathF.Min(Room(i), Room(i + 1));
                if (i % 4 == 0 || low < 1.2f) continue;
                float root = floor - low, tip = root + low * (0.25f + 0.45f * FacetMesh.Hash(x, i));
                mesh.Triangle(In(middle - 0.5f / width, root, 0.14f), In(middle + 0.5f / width, root, 0.14f), In(middle, tip, 0.14f), roof, -Vector3.UnitZ);
            }

            float Room(int at) => at is 0 or parts ? 0 : height * MathF.Pow(MathF.Sin(MathF.PI * at / parts), 0.6f) * (0.94f + 0.12f * FacetMesh.Hash(at, x));

            // The cave is level, whatever the slope above it does.
            Vector3 In(float across, float below, float before)
            {
                var place = x + width * across;
                return On(place, line.At(place) - ground + below, before);
            }
        }
        return this;
    }

    /// <summary>
    /// Roots with which the plants above hold on to the mountain: a few together, from the lower edge of the turf, thick at first and soon gone.
    /// </summary>
    public CutFace Roots(Colour colour)
    {
        const int parts = 6;
        const float turf = 2.75f;
        for (var i = 0; i < line.Length / 20; i++)
        {
            var x = line.Length * FacetMesh.Hash(i, m_seed + 51);
            if (x < 7 || x > line.Length - 7) continue;
            for (var root = -1; root <= 1; root++)
            {
                float size = 0.75f + 0.5f * FacetMesh.Hash(root, x), foot = x + 1.3f * root, deep = size * (root == 0 ? 4.6f : 2.6f);
                AddRibbon(parts, Edge, -1, 1, colour);

                Vector3 Edge(int at, float side)
                {
                    // A root spreads where it leaves the turf, and winds a little further down.
                    var share = at / (float)parts;
                    var width = size * (0.34f * (1 - share) + 0.5f * MathF.Pow(1 - share, 6));
                    var bend = root * 1.1f * share + 0.34f * share * MathF.Sin(7 * share + x);
                    return On(foot + bend + side * width, turf + deep * share, 0.05f);
                }
            }
        }
        return this;
    }

    /// <param name="edge">Returns a point of the ribbon, given how many parts along it and how far across.</param>
    void AddRibbon(int parts, Func<int, float, Vector3> edge, float from, float to, Colour colour)
    {
        for (var part = 0; part < parts; part++)
            mesh.Quad(edge(part, from), edge(part + 1, from), edge(part + 1, to), edge(part, to), colour, -Vector3.UnitZ);
    }

    /// <summary>A point just in front of the face.</summary>
    /// <param name="before">How far in front of it: more for what lies over something else.</param>
    Vector3 On(float x, float depth, float before = 0.06f) => new(x, line.At(x) - depth, SlopeBaker.FaceAt(depth) - before);
}
