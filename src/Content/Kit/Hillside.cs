using System.Numerics;

namespace Vornhale.Content;

/// <summary>Draws one plant, or whatever else there are many of.</summary>
/// <param name="turn">Radians about its stem.</param>
delegate void Plant(FacetMesh mesh, Vector3 foot, float width, float height, float turn);

/// <summary>The hillside behind the track, while it is being dressed: <c>hill => hill.Groups(Trees.AddSpruce).Crest(Trees.AddSpruce)</c>.</summary>
sealed class Hillside(FacetMesh mesh, SlopeLine line, Land land, SlopeSurface surface)
{
    const float NearestPlant = 11, CrestDepth = 66;

    // Differs from piece to piece, as hardly any two have the same length and the same height.
    readonly float m_seed = line.Length + line.Height;

    readonly (float X, float Depth, float Room)[] m_taken =
        [.. land.Beside.SelectMany((row, i) => row.Places(line.Length, i).Where(_ => row.Room > 0).Select(place => (place.X, place.Depth, row.Room)))];

    /// <summary>Where groups of rocks are, along the piece.</summary>
    readonly List<float> m_rocks = [];

    /// <summary>The mesh of the hillside, for shapes of your own. <see cref="On"/> tells where the ground is.</summary>
    public FacetMesh Mesh => mesh;

    public float Length => line.Length;

    /// <summary>A point of the ground; the piece begins at x = 0.</summary>
    public Vector3 On(float x, float depth)
    {
        x = Math.Clamp(x, 0, line.Length);
        return new Vector3(x, surface.At(x, depth), depth);
    }

    /// <summary>Draws plants in groups of three. The land says how many plants there are.</summary>
    public Hillside Groups(Plant plant)
    {
        var count = (int)(line.Length * land.Growth / 100);
        for (var i = 0; i < count; i++)
        {
            var group = i - i % 3;
            var x = (group + 1.5f * FacetMesh.Hash(m_seed, group)) * line.Length / count + (i - group) * (2.2f + 2 * FacetMesh.Hash(i, m_seed + 1));
            var depth = NearestPlant + 34 * FacetMesh.Hash(group, m_seed) + 7 * FacetMesh.Hash(m_seed + 2, i);

            // Now and then, one of the plants is old and large.
            Add(plant, x, depth, (0.8f + 0.6f * FacetMesh.Hash(i * 3.7f, m_seed)) * (i % 8 == 5 ? 1.5f : 1), i);
        }
        return this;
    }

    /// <summary>A fringe of plants against the sky.</summary>
    public Hillside Crest(Plant plant)
    {
        for (var x = 4f; x < line.Length - 4; x += 7 + 15 * FacetMesh.Hash(x, m_seed))
            Add(plant, x, CrestDepth + 8 * FacetMesh.Hash(m_seed, x), 0.9f + 0.5f * FacetMesh.Hash(x, 3), (int)x);
        return this;
    }

    /// <summary>Finds the next place for a group of rocks, away from all others, because a tower with boulders at its foot looks like something else.</summary>
    float NextForRocks(float x)
    {
        const float room = 24;
        while (m_rocks.Exists(taken => MathF.Abs(taken - x) < room)) x++;
        m_rocks.Add(x);
        return x;
    }

    /// <summary>Three crags side by side, now and then.</summary>
    /// <param name="cap">Snow, sand or moss on their heads.</param>
    public Hillside Crags(Colour light, Colour dark, Colour cap)
    {
        for (var x = NextForRocks(12); x < line.Length - 12; x = NextForRocks(x + 30 + 70 * FacetMesh.Hash(x, m_seed + 4)))
            AddCrags(x, 14 + 34 * FacetMesh.Hash(m_seed + 5, x), m_seed + x, light, dark, cap);
        return this;
    }

    bool IsLevelled(float x, float depth) => land.Levelled?.ShareAt(x, depth) > 0;

    /// <summary>Whether something beside the track needs this place for itself.</summary>
    bool IsTaken(float x, float depth) =>
        Array.Exists(m_taken, taken => Vector2.DistanceSquared(new(taken.X, taken.Depth), new(x, depth)) < taken.Room * taken.Room);

    void Add(Plant plant, float x, float depth, float size, int turn)
    {
        x = Math.Clamp(x, 2.5f, line.Length - 2.5f);
        if (IsLevelled(x, depth) || land.Levelled?.IsOpen(x, depth) == true || IsTaken(x, depth)) return;
        FadeAt(depth);
        var height = size * (1 + 0.35f * FacetMesh.Hash(turn * 5.1f, x));
        Shadow(x, depth, size * 1.35f, height * 5.2f);
        plant(mesh, On(x, depth) - new Vector3(0, 0.15f, 0), size, height, turn);
        mesh.Haze = default;
    }

    /// <summary>Sets the haze for this depth: the further up something is, the more air is in front of it.</summary>
    void FadeAt(float depth) => mesh.Haze = (land.Air, 0.72f * MathUtils.Clamp01((depth - 9) / 60));

    /// <summary>Towers in twos and threes: the ice of a broken glacier, or needles of rock. Between the groups, players can see far.</summary>
    /// <param name="gap">Minimum distance from group to group.</param>
    public Hillside Towers(float gap, float height, Colour foot, Colour head, Colour cap)
    {
        for (var x = NextForRocks(16); x < line.Length - 16; x = NextForRocks(x + gap * (1 + FacetMesh.Hash(x, m_seed + 6))))
        {
            var depth = 20 + 22 * FacetMesh.Hash(m_seed + 7, x);
            var count = 2 + (int)(2 * FacetMesh.Hash(x, depth));
            for (var i = 0; i < count; i++)
            {
                var (at, size) = (x + i * 0.5f * height, height * (0.6f + 0.7f * FacetMesh.Hash(x + i, m_seed)));
                var back = depth + 7 * FacetMesh.Hash(m_seed, x + i);
                if (at > line.Length - 6) break;
                if (IsLevelled(at, back) || IsTaken(at, back)) continue;
                FadeAt(back);
                Shadow(at, back, size * 0.2f, size * 1.1f);
                AddTower(On(at, back) - new Vector3(0, 1, 0), size * (0.24f + 0.08f * FacetMesh.Hash(i, x)), size, x + i, foot, head, cap);
            }
        }
        mesh.Haze = default;
        return this;
    }

    void AddTower(Vector3 ground, float width, float height, float seed, Colour foot, Colour head, Colour cap)
    {
        const int sides = 6, rings = 3;
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                var colour = Colour.Lerp(foot, head, MathUtils.Clamp01(ring / 2.4f + 0.3f * (FacetMesh.Hash(seed + side, ring) - 0.5f)));
                var outward = (Corner(ring, side) + Corner(ring + 1, side + 1)) / 2 - ground;
                outward.Y = 0;
                mesh.Triangle(Corner(ring, side), Corner(ring, side + 1), Corner(ring + 1, side), colour, outward);
                mesh.Triangle(Corner(ring, side + 1), Corner(ring + 1, side + 1), Corner(ring + 1, side), colour, outward);
            }
        var top = Vector3.Zero;
        for (var side = 0; side < sides; side++) top += Corner(rings, side) / sides;
        top.Y += 0.05f * height;
        for (var side = 0; side < sides; side++) mesh.Triangle(top, Corner(rings, side), Corner(rings, side + 1), cap, Vector3.UnitY);

        Vector3 Corner(int ring, int side)
        {
            side %= sides;
            var (sin, cos) = MathF.SinCos((side + 0.2f * ring) * MathF.Tau / sides + seed);
            var reach = width * (1.1f - 0.16f * ring) * (0.75f + 0.5f * FacetMesh.Hash(seed + side, ring / 2));
            var level = ring / (float)rings + (ring > 0 ? 0.14f * (FacetMesh.Hash(seed + side, ring) - 0.5f) : 0) + (ring == rings ? 0.12f * cos : 0);
            var corner = ground + new Vector3(cos * reach, level * height, sin * reach);

            // On the downhill side, the tower's foot goes deeper.
            if (ring == 0) corner.Y = MathF.Min(corner.Y, On(corner.X, corner.Z).Y - 1);
            return corner;
        }
    }

    /// <summary>Long streaks along the track that reflect the sky, as on polished ground.</summary>
    public Hillside Shine(Colour sky)
    {
        const int parts = 4;
        for (var i = 0; i < line.Length / 6; i++)
        {
            float x = line.Length * FacetMesh.Hash(i, m_seed + 8), depth = -2.2f + 7 * FacetMesh.Hash(m_seed + 9, i), length = 4 + 8 * FacetMesh.Hash(i, 3);
            if (x + length > line.Length) continue;
            for (var part = 0; part < parts; part++) mesh.Quad(Edge(part, -1), Edge(part + 1, -1), Edge(part + 1, 1), Edge(part, 1), sky, Vector3.UnitY);

            Vector3 Edge(int at, int side)
            {
                var place = x + length * at / parts;
                return On(place, depth + side * 0.35f * MathF.Sin(MathF.PI * at / parts)) + new Vector3(0, 0.06f, 0);
            }
        }
        return this;
    }

    /// <summary>Steps along the hillside, as wind, cattle or harder rock leave them. They run level, and the eye rests on them.</summary>
    /// <param name="gap">Minimum distance from the beginning of one step to that of the next, along the track.</param>
    /// <param name="height">About the height of the highest step.</param>
    public Hillside Terraces(float gap, float height, Colour face, Colour top)
    {
        const float step = 3, nearest = 12;
        for (var x = gap * (0.2f + FacetMesh.Hash(m_seed, 13)); x < line.Length - 12; x += gap * (1 + 0.8f * FacetMesh.Hash(x, m_seed + 14)))
        {
            float begin = nearest + 16 * FacetMesh.Hash(m_seed + 15, x), level = On(x, begin).Y, rise = height * (0.5f + 0.5f * FacetMesh.Hash(x, 16)),
                length = 22 + 26 * FacetMesh.Hash(x, m_seed + 17);
            var (foot, edge) = (DepthAt(x, level, begin), DepthAt(x, level + 0.05f, begin));
            for (var way = 0f; way < length && x + way + step < line.Length; way += step)
            {
                // A step is lower towards its ends, and uneven in between.
                float next = way + step, at = x + next,
                    wide = way + step >= length ? 0 : rise * MathF.Sqrt(MathF.Sin(MathF.PI * next / length)) * (0.75f + 0.4f * FacetMesh.Hash(at, level)),
                    nextFoot = DepthAt(at, level, foot), nextEdge = DepthAt(at, level + wide, nextFoot);
                if (nextEdge > CrestDepth) break;
                if (!IsLevelled(at, nextFoot) && !IsLevelled(at - step, foot))
                {
                    FadeAt(foot);
                    Vector3 a = On(at - step, foot), b = On(at, nextFoot), c = On(at, nextEdge), d = On(at - step, edge);
                    Vector3 high = new(b.X, c.Y, b.Z + 0.3f), last = new(a.X, d.Y, a.Z + 0.3f), up = new(0, 0.1f, 0);
                    mesh.Quad(a, b, high, last, face, -Vector3.UnitZ);
                    mesh.Quad(last, high, c + up, d + up, top, Vector3.UnitY);
                }
                (foot, edge) = (nextFoot, nextEdge);
            }
        }
        mesh.Haze = default;
        return this;

        // Depth at which the hillside, which climbs away from the track, reaches this level.
        float DepthAt(float x, float level, float from)
        {
            while (from < CrestDepth + 1 && On(x, from).Y < level) from += 0.5f;
            return from;
        }
    }

    /// <summary>Crooked lines down the hillside, which stop short of the track: lava, or where water ran.</summary>
    /// <param name="gap">Minimum distance from one line to the next.</param>
    public Hillside Rills(float gap, Colour bank, Colour bed)
    {
        const float from = 62, to = 10;
        for (var x = gap / 2; x < line.Length - 16; x += gap * (1 + FacetMesh.Hash(x, m_seed + 10)))
        {
            float at = x, depth = from - 16 * FacetMesh.Hash(x, m_seed), width = 0.8f + 0.7f * FacetMesh.Hash(m_seed, x);
            while (depth > to && at < line.Length - 6)
            {
                float nextAt = at + 4.6f * FacetMesh.Hash(depth, x) - 0.9f, next = MathF.Max(to, depth - 3.4f - 3 * FacetMesh.Hash(x, depth));
                var nextWidth = next <= to ? 0 : width * (0.86f + 0.2f * FacetMesh.Hash(next, x));
                if (!IsLevelled(at, depth))
                {
                    FadeAt(depth);
                    Strip(1.9f, 0.08f, bank);
                    Strip(1, 0.16f, bed);
                }
                (at, depth, width) = (nextAt, next, nextWidth);

                void Strip(float share, float above, Colour colour)
                {
                    var up = new Vector3(0, above, 0);
                    mesh.Quad(On(at - width * share, depth) + up, On(at + width * share, depth) + up, On(nextAt + nextWidth * share, next) + up,
                        On(nextAt - nextWidth * share, next) + up, colour, Vector3.UnitY);
                }
            }
        }
        mesh.Haze = default;
        return this;
    }

    /// <summary>Draws a pointed shadow up the hill, away from the low sun.</summary>
    public void Shadow(float x, float depth, float width, float length)
    {
        const int parts = 4;
        var way = Vector2.Normalize(new Vector2(-0.62f, 0.45f));
        var across = new Vector2(-way.Y, way.X) * width;
        var from = new Vector2(x, depth);
        for (var i = 0; i < parts; i++)
        {
            Vector2 a = from + way * (length * i / parts), b = from + way * (length * (i + 1) / parts);
            float wide = 1 - i / (float)parts, narrow = 1 - (i + 1f) / parts;
            mesh.Quad(Above(a - across * wide), Above(a + across * wide), Above(b + across * narrow), Above(b - across * narrow), land.Shadow, Vector3.UnitY);
        }

        Vector3 Above(Vector2 place) => On(place.X, place.Y) + new Vector3(0, 0.12f, 0);
    }

    void AddCrags(float x, float depth, float seed, Colour light, Colour dark, Colour cap)
    {
        if (IsLevelled(x, depth) || IsTaken(x, depth)) return;
        var size = 1.6f + 2.6f * FacetMesh.Hash(seed, 2);
        FadeAt(depth);
        Shadow(x, depth, size * 1.1f, size * 3);
        for (var i = 0; i < 3; i++)
        {
            var part = size * (1 - i * 0.3f);
            var at = x + (i == 0 ? 0 : (i * 2 - 3) * size * 1.1f);
            var height = part * (0.8f + 0.5f * FacetMesh.Hash(i, seed));

            // The crag is sunk into the slope, or its lower side would hang in the air.
            mesh.Origin = new Vector3(at, MathF.Min(On(at, depth).Y, On(at + part * 0.7f, depth).Y) + height * 0.1f, depth - i * 0.6f);
            mesh.Boulder(Vector3.Zero, new Vector3(part * 1.15f, height, part), i == 1 ? dark : light, (int)seed + i * 7, 4, 6, 0.26f);
            mesh.Boulder(new Vector3(0, height * 0.55f, -part * 0.12f), new Vector3(part * 1.05f, height * 0.6f, part * 0.95f), cap, (int)seed + i * 7 + 3, 4,
                7, 0.14f);
        }
        mesh.Origin = Vector3.Zero;
        mesh.Haze = default;
    }
}
