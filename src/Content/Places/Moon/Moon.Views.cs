using System.Numerics;

namespace Vornhale.Content;

// What makes each stretch of the Moon look different: the light, the Earth's place, and what stands on the plain and on the horizon.
static partial class Moon
{
    /// <summary>
    /// The things on the plain are drawn in parts, as near ones are soon out of view. For each part: where it is within a period of the plain, and how far
    /// behind the track it begins and ends.
    /// </summary>
    static readonly (float Place, float From, float To)[] s_parts = [(0, 90, 210), (0, 210, 440), (0, 440, 900), (Halfway, 350, 395)];

    const float Halfway = PlainPeriod / 2;

    /// <summary>
    /// Where the street, the young craters and the crystals are at this depth: all of them lie along one line, which the old craters leave free.
    /// </summary>
    static float StreetAt(float depth) => 0.12f * depth * MathF.Sin(depth / 82 + 0.6f);

    static readonly Material s_lamplit = new("Far lamps") { Emission = 0.7f };

    /// <summary>For things that keep their colours however far away they are, as there is no air.</summary>
    static readonly Material s_clear = new("Far away", Shading.Plain);

    static void AddViews(SceneObject space, SceneObject earth)
    {
        var plain = space.Far().Find("plain")!;
        List<SceneObject> parts = [];

        // Two of each part, a period of the plain apart: one may still be in sight when the next one comes.
        for (var i = 0; i < 2 * s_parts.Length; i++)
        {
            var part = space.Far().Node("part_" + i, Vector3.Zero);
            var (place, from, to) = s_parts[i / 2];
            foreach (var draw in (ReadOnlySpan<Action<FacetMesh, float, float>>)(place > 0 ? [SunField, Digger, OldSaucer] : [Street, YoungCraters, Crystals]))
                part.Node("stuff_" + part.ChildCount, Vector3.Zero).Mesh(m =>
                {
                    m.HasNoBack = true;
                    draw(m, from, to);
                }, draw == Crystals ? s_clear : s_lamplit);
            parts.Add(part);
        }
        var city = space.Node("city view", Vector3.Zero);
        Along(city, "city", 950, 0, City);
        var walls = space.Node("wall view", Vector3.Zero);
        Along(walls, "great wall", 930, 1, GreatWall);
        var ears = space.Node("ear view", Vector3.Zero);
        Along(ears, "ears", 950, 0, Ears);
        space.With<Views>(views => (views.earth, views.grounds, views.parts, views.horizons) =
            (earth, [plain, space.Far().Find("far rims")!], [.. parts], [city, walls, ears]));

        // Draws something on the horizon, dimmed a little like everything there. A horizon without gaps needs one more period on either side.
        static void Along(SceneObject view, string name, float depth, int more, Action<FacetMesh> draw) => view.Far()
            .Node(name, new(0, PlainAt(depth) - 2, depth)).Mesh(m =>
        {
            (m.HasNoBack, m.Haze) = (true, (Colour.Hex("#1A2244"), 0.3f));
            for (var period = -more; period <= 1 + more; period++)
            {
                m.Origin = new(period * PlainPeriod, 0, 0);
                draw(m);
            }
        }, s_clear).With<PassingScenery>(passing => (passing.period, passing.share) = (PlainPeriod, 0.1f));
    }

    // ---- on the plain ----

    /// <summary>A street between lit glass houses. It leads towards the town on the horizon.</summary>
    static void Street(FacetMesh m, float from, float to)
    {
        const float step = 11;
        for (var depth = from; depth < to; depth += step)
        {
            Vector3 a = OnStreet(depth), b = OnStreet(MathF.Min(to, depth + step)), side = new(3.2f + 0.006f * depth, 0, 0);
            m.Quad(a - side, a + side, b + side, b - side, Colour.Hex("#C6CCDE"), Vector3.UnitY);
        }
        for (var (i, depth) = (0, PlainBegin + 44f); depth < to; i++, depth += 22 + 0.1f * depth)
        {
            if (depth < from) continue;
            var size = (8 + 0.012f * depth) * (0.8f + 0.5f * FacetMesh.Hash(i, 2));
            var side = i % 2 == 0 ? 1 : -1;
            GlassHouse(m, OnStreet(depth) + new Vector3(side * (size + 6), 0, 0), size, i);
            if (i % 3 != 1) GlassHouse(m, OnStreet(depth + 5) - new Vector3(side * (0.6f * size + 7), 0, 0), 0.6f * size, i + 40);
        }
    }

    /// <summary>A point of the street, high enough for the uneven plain.</summary>
    static Vector3 OnStreet(float depth) => new(StreetAt(depth), PlainAt(depth) + 0.4f + 0.006f * depth, depth);

    static void GlassHouse(FacetMesh m, Vector3 foot, float radius, int seed)
    {
        const int rings = 3, sides = 9;
        m.Cone(foot - new Vector3(0, 0.3f * radius, 0), 1.1f * radius, 0.42f * radius, s_grey, 12, 0, 1.06f * radius);
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                // Treetops below, and above them panes that catch the sun.
                var dice = FacetMesh.Hash(side + 9 * ring, seed);
                var paint = ring == 0 ? Colour.Lerp(s_pine, s_leaf, dice) : dice > 0.86f ? Colour.Hex("#FF8FA8") : dice > 0.74f ? Colour.Hex("#FFC25A")
                    : Colour.Lerp(s_leaf, Colour.Hex("#A8F0D0"), 0.3f * ring + 0.4f * dice);
                Vector3 a = On(ring, side), b = On(ring, side + 1), c = On(ring + 1, side), d = On(ring + 1, side + 1);
                m.Triangle(a, b, c, paint, a + b + c - 3 * foot);
                m.Triangle(b, d, c, Colour.Lerp(paint, Colour.Hex("#C8F2FF"), 0.25f), b + d + c - 3 * foot);
            }

        Vector3 On(int ring, int side)
        {
            var (up, reach) = MathF.SinCos(ring * MathF.PI / 2 / rings);
            var (sin, cos) = MathF.SinCos((side + 0.5f * ring) * MathF.Tau / sides);
            return foot + radius * new Vector3(cos * reach, 0.1f + 0.9f * up, sin * reach);
        }
    }

    /// <summary>Whatever fell there has thrown bright dust in all directions. Up here, a few million years is young.</summary>
    static void YoungCraters(FacetMesh m, float from, float to)
    {
        const int sides = 16;
        Colour bright = Colour.Hex("#FFF8EC"), inside = Colour.Hex("#5C5258"), slope = Colour.Hex("#D9CCBC");
        var depth = 0.5f * (from + to);
        var radius = 13 + 0.062f * depth;
        var middle = OnStreet(depth);
        for (var i = 0; i < sides; i++)
        {
            var reach = radius * (2 + 2.6f * FacetMesh.Hash(i, from));
            Vector3 a = Way(i), b = Way(i + 1), up = new(0, 0.26f * radius, 0), down = new(0, 0.02f * radius, 0);
            m.Triangle(middle + a * radius * 1.3f, middle + b * radius * 1.3f, middle + (a + b) / 2 * reach, bright, Vector3.UnitY);
            var sun = MathUtils.Clamp01(0.5f + 0.5f * (a + b).Z);
            m.Quad(middle + a * 1.5f * radius, middle + b * 1.5f * radius, middle + b * radius + up, middle + a * radius + up,
                Colour.Lerp(slope, bright, 0.5f * FacetMesh.Hash(i, 3)), Vector3.UnitY);
            m.Quad(middle + a * radius + up, middle + b * radius + up, middle + b * 0.74f * radius + down, middle + a * 0.74f * radius + down,
                Colour.Lerp(inside, bright, 0.9f * sun), Vector3.UnitY);
            m.Triangle(middle + down, middle + a * 0.74f * radius + down, middle + b * 0.74f * radius + down, inside, Vector3.UnitY);
            if (i % 3 == 0) m.Boulder(middle + a * radius * (1.7f + FacetMesh.Hash(i, 8)), new Vector3(0.13f, 0.1f, 0.1f) * radius, slope, i, 4, 6, 0.25f);
        }

        // "Landing successful", once more.
        if (from == s_parts[1].From) Wreck(m, middle + new Vector3(0.2f * radius, 0, -0.3f * radius), 0.5f * radius);

        static Vector3 Way(int side)
        {
            var (sin, cos) = MathF.SinCos(side % sides * MathF.Tau / sides);
            return new(cos, 0, sin);
        }
    }

    /// <summary>A rocket that was meant to stand on its other end.</summary>
    static void Wreck(FacetMesh m, Vector3 foot, float size)
    {
        Vector3 Along(float at, float aside = 0) => foot + size * new Vector3(0.42f * at + 0.9f * aside, 0.9f * at - 0.42f * aside, 0);
        m.Limb(Along(-0.3f), Along(1), 0.42f * size, 0.42f * size, s_white, 8);
        m.Limb(Along(1), Along(1.3f), 0.44f * size, 0.44f * size, s_red, 8);
        m.Limb(Along(1.3f), Along(2.2f), 0.42f * size, 0.32f * size, s_white, 8);
        m.Limb(Along(2.2f), Along(2.5f), 0.2f * size, 0.34f * size, s_night, 8);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Triangle(Along(1.5f, 0.36f * side), Along(2.3f, 0.3f * side), Along(2.7f, 0.95f * side), s_red, -Vector3.UnitZ);
    }

    /// <summary>Crystals that glow in rows, where the ground has torn. Nobody knows what feeds them.</summary>
    static void Crystals(FacetMesh m, float from, float to)
    {
        Colour glow = Colour.Hex("#5CE1FF"), deep = Colour.Hex("#2F6CB4");
        const float step = 15;
        for (var depth = from; depth < to; depth += step)
        {
            Vector3 a = Torn(depth), b = Torn(depth + step);
            float wide = 0.8f + 0.004f * depth, next = wide;
            m.Quad(a - new Vector3(wide, 0, 0), a + new Vector3(wide, 0, 0), b + new Vector3(next, 0, 0), b - new Vector3(next, 0, 0), glow, Vector3.UnitY);
        }
        for (var (i, depth) = (0, PlainBegin + 40f); depth < to; i++, depth += 14 + 0.12f * depth)
        {
            if (depth < from) continue;
            var size = (8 + 0.02f * depth) * (0.6f + 0.7f * FacetMesh.Hash(i, 5));
            for (var k = 0; k < 4; k++)
            {
                Vector3 foot = Torn(depth) + new Vector3((k - 1.5f) * 0.42f * size, -1, 0.3f * size * FacetMesh.Hash(k, i)),
                    tip = foot + size * new Vector3(0.34f * (k - 1.5f), 0.7f + 0.9f * FacetMesh.Hash(i, k), 0);
                var waist = Vector3.Lerp(foot, tip, 0.72f);
                m.Limb(foot, waist, 0.13f * size, 0.2f * size, Colour.Lerp(deep, glow, 0.3f * FacetMesh.Hash(k, i + 1)), 5);
                m.Limb(waist, tip, 0.2f * size, 0.01f, glow, 5);
            }
        }

        static Vector3 Torn(float depth) => OnStreet(depth) + new Vector3((FacetMesh.Hash(MathF.Round(depth), 6) - 0.5f) * (7 + 0.02f * depth), 0, 0);
    }

    /// <summary>Solar panels that drink light for fourteen days, and then have none for fourteen.</summary>
    static void SunField(FacetMesh m, float from, float to)
    {
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 5; column++)
            {
                Vector3 foot = OnStreet(from + 0.5f * (to - from) * row) + new Vector3(11 * column - 22 + 4 * row, 0, 0), up = new(0, 6, 4),
                    side = new(4.7f, 0, 0), low = foot + new Vector3(0, 1.6f, 0);
                m.Quad(low - side, low + side, low + side + up, low - side + up, (row + column) % 3 == 0 ? Colour.Hex("#6FA4F4") : Colour.Hex("#2E5CC4"),
                    new(0, 1, -1));
                m.Quad(low - side, low + side, low + side - new Vector3(0, 0.7f, 0), low - side - new Vector3(0, 0.7f, 0), s_white, -Vector3.UnitZ);
                m.Limb(foot - Vector3.UnitY, foot + new Vector3(0, 3, 2), 0.5f, 0.5f, s_shade, 4);
            }
        GlassHouse(m, OnStreet(from - 8) + new Vector3(34, 0, 0), 7, 5);
    }

    static void Digger(FacetMesh m, float from, float to)
    {
        const int teeth = 9;
        Vector3 foot = OnStreet(0.5f * (from + to)), hub = foot + new Vector3(-29, 9, 0), mast = foot + new Vector3(6, 30, 0),
            back = foot + new Vector3(25, 17, 0);
        Colour dark = Colour.Hex("#C87A2E");
        foreach (var x in (ReadOnlySpan<float>)[-7, 7]) m.Box(foot + new Vector3(x, 2, 0), new(12, 4.4f, 12), s_night);
        m.Box(foot + new Vector3(0, 6, 0), new(20, 4, 10), dark);
        m.Box(foot + new Vector3(3, 12, 0), new(13, 9, 9), s_gold);
        m.Box(foot + new Vector3(-2, 13.5f, -4.7f), new(3.4f, 3.4f, 0.4f), s_cyan);
        m.Limb(foot + new Vector3(3, 14, 0), mast, 1.2f, 0.7f, dark, 5);
        m.Limb(foot + new Vector3(0, 12, 0), hub, 1.9f, 1.3f, s_gold, 5);
        m.Limb(foot + new Vector3(6, 13, 0), back, 1.7f, 1.3f, s_gold, 5);
        m.Box(back, new(7, 5, 6), dark);
        foreach (var end in (ReadOnlySpan<Vector3>)[hub, back]) m.Limb(mast, end, 0.3f, 0.3f, s_grey, 4);
        m.Limb(hub - new Vector3(0, 0, 1.6f), hub + new Vector3(0, 0, 1.6f), 8, 8, s_shade, 12);
        m.Limb(hub - new Vector3(0, 0, 2), hub, 3, 3, s_gold, 8);
        for (var i = 0; i < teeth; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / teeth);
            m.Box(hub + 8.6f * new Vector3(cos, sin, 0), new(3, 2.4f, 4), dark, i * MathF.Tau / teeth);
        }
        m.Boulder(foot + new Vector3(-37, 0, 4), new(10, 5, 7), Colour.Hex("#8C8084"), 3, 4, 8, 0.2f);
    }

    /// <summary>A saucer that has crashed.</summary>
    static void OldSaucer(FacetMesh m, float from, float to)
    {
        Vector3 foot = OnStreet(0.5f * (from + to)) + new Vector3(0, 5, 0), up = Vector3.Normalize(new(-0.5f, 1, -0.34f)),
            right = Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ)), near = Vector3.Cross(right, up);
        m.Limb(foot - 3.4f * up, foot, 9, 20, Colour.Hex("#4E448C"), 14);
        m.Limb(foot, foot + 1.2f * up, 20.6f, 20.6f, Colour.Hex("#9C8CEC"), 14);
        m.Limb(foot + 1.2f * up, foot + 5 * up, 20, 8, Colour.Hex("#8478C0"), 14);
        m.Limb(foot + 5 * up, foot + 9 * up, 7.4f, 5.6f, Colour.Hex("#5C9CB4"), 9);
        m.Limb(foot + 9 * up, foot + 11 * up, 5.6f, 1.6f, Colour.Hex("#9FD8E8"), 9);
        for (var i = 0; i < 10; i++)
        {
            // One lamp still works.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10 + 0.2f);
            m.Boulder(foot + 0.6f * up + 20.6f * (right * cos + near * sin), new(1.5f), i == 7 ? Colour.Hex("#FFE08A") : s_night, 1, 4, 6, 0);
        }
        for (var i = 0; i < 5; i++)
            m.Boulder(foot + new Vector3(9 + 7 * i, -6, -6 + 3 * (i % 2)), new(6, 4 - 0.5f * i, 5), Colour.Hex("#46587E"), i, 4, 7, 0.22f);
    }

    // ---- on the horizon ----

    /// <summary>Where the street ends: the first town with a view of all others.</summary>
    static void City(FacetMesh m)
    {
        foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(210, 25), (252, 40), (306, 30), (342, 19), (424, 16), (447, 23)])
            GlassHouse(m, new(x, 0, 0.2f * size), size, (int)x);
        foreach (var (x, height) in (ReadOnlySpan<(float, float)>)[(229, 52), (327, 66), (435, 44)])
        {
            m.Limb(new(x, -6, 4), new(x, height, 4), 2.6f, 0.5f, s_grey, 7);
            m.Boulder(new(x, 0.62f * height, 4), new(5, 3.4f, 5), Colour.Hex("#FFE08A"), 1, 4, 7, 0);
        }

        // The next rocket home leaves when it is full.
        m.Limb(new(281, 0, -30), new(281, 40, -30), 5, 5, s_white, 9);
        m.Cone(new(281, 40, -30), 5, 13, s_red, 9);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Triangle(new(281 + 4 * side, 16, -30), new(281 + 4 * side, 0, -30), new(281 + 12 * side, -3, -30), s_red, -Vector3.UnitZ);
        m.Boulder(new(281, 31, -34), new(2.2f), s_cyan, 1, 4, 8, 0);
    }

    /// <summary>A crater so wide that it takes a day to ride round it. Its wall has slid down in steps.</summary>
    static void GreatWall(FacetMesh m)
    {
        const int columns = 25;
        const float step = PlainPeriod / columns;
        ReadOnlySpan<(float Height, float Depth)> steps = [(-0.2f, 0), (0.26f, 9), (0.34f, 20), (0.62f, 27), (0.7f, 38), (1, 44), (1.02f, 60)];
        Colour light = Colour.Hex("#CDBBA6"), riser = Colour.Hex("#7A6C70"), dark = Colour.Hex("#4E4654");
        for (var column = 0; column < columns; column++)
            for (var row = 0; row + 1 < steps.Length; row++)
            {
                var dice = FacetMesh.Hash(column, row);
                var paint = row % 2 == 1 ? Colour.Lerp(light, riser, 0.4f * dice) : Colour.Lerp(riser, dark, 0.7f * dice);
                Vector3 a = On(column, steps[row]), b = On(column + 1, steps[row]), c = On(column + 1, steps[row + 1]), d = On(column, steps[row + 1]);
                m.Triangle(a, b, d, paint, new(0, 1, -1));
                m.Triangle(b, c, d, Colour.Lerp(paint, dark, 0.16f), new(0, 1, -1));
            }

        static Vector3 On(int column, (float Height, float Depth) at)
        {
            var way = column * MathF.Tau / columns;
            var height = 50 + 17 * MathF.Sin(way + 2.4f) + 7 * MathF.Sin(3 * way) + 6 * FacetMesh.Hash(column % columns, 9);
            var slide = at.Height > 0.9f ? 0 : 0.14f * (FacetMesh.Hash(column % columns, at.Height) - 0.5f);
            return new(column * step + 9 * MathF.Sin(5 * way + 6 * at.Height), height * (at.Height + slide), at.Depth);
        }
    }

    /// <summary>Radio dishes: it is quiet enough here to hear how everything began.</summary>
    static void Ears(FacetMesh m)
    {
        for (var i = 0; i < 6; i++)
        {
            const int sides = 9;
            float x = 90 + 62 * i + 10 * FacetMesh.Hash(i, 2), size = 17 + 5 * FacetMesh.Hash(i, 4);
            Vector3 hub = new(x, 1.5f * size, 0), look = Vector3.Normalize(new(-0.5f, 0.7f, -0.5f)), u = Vector3.Normalize(Vector3.Cross(look, Vector3.UnitY)),
                v = Vector3.Cross(u, look);
            foreach (var side in (ReadOnlySpan<float>)[-0.6f, 0.6f]) m.Limb(new(x + side * size, -4, 0), hub, 0.09f * size, 0.09f * size, s_shade, 5);
            for (var k = 0; k < sides; k++)
            {
                Vector3 a = On(k), b = On(k + 1);
                m.Triangle(hub, hub + a, hub + b, Colour.Lerp(s_white, s_grey, 0.7f * FacetMesh.Hash(k, 7)), look);
                m.Triangle(hub - 0.1f * size * look, hub + a, hub + b, s_shade, -look);
            }
            m.Limb(hub, hub + 0.9f * size * look, 0.04f * size, 0.04f * size, s_grey, 4);
            m.Boulder(hub + 0.9f * size * look, new(0.11f * size), s_red, 1, 4, 6, 0);

            Vector3 On(int k)
            {
                var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
                return size * (u * cos + v * sin + 0.34f * look);
            }
        }
    }

    // ---- what changes ----

    /// <param name="Ground">Tints the plain, and the rims of far craters behind it.</param>
    /// <param name="Slope">The same for the slopes of the course.</param>
    /// <param name="Earth">Where the Earth is.</param>
    /// <param name="Size">Size of the Earth. It is largest where it is lowest.</param>
    /// <param name="Risen">How far the horizon of each stretch, and what stands on the plain there, has risen into view, from 0 to 1.</param>
    readonly record struct View(Colour Sun, Colour ShadeBelow, Colour ShadeAbove, Colour Sky, Colour Low, Colour Ground, Colour Slope,
        Vector3 Earth, float Size, Vector3 Risen)
    {
        public View Towards(View other, float share) => new(
            Colour.Lerp(Sun, other.Sun, share), Colour.Lerp(ShadeBelow, other.ShadeBelow, share), Colour.Lerp(ShadeAbove, other.ShadeAbove, share),
                Colour.Lerp(Sky, other.Sky, share),
            Colour.Lerp(Low, other.Low, share), Colour.Lerp(Ground, other.Ground, share), Colour.Lerp(Slope, other.Slope, share),
                Vector3.Lerp(Earth, other.Earth, share), MathUtils.Lerp(Size, other.Size, share), Vector3.Lerp(Risen, other.Risen, share));
    }

    static readonly View[] s_views =
    [
        new(new(1.46f, 1.36f, 1.24f), new(0.12f, 0.17f, 0.33f), new(0.25f, 0.34f, 0.49f), Colour.Hex("#080B18"), Colour.Hex("#101A3C"),
            Colour.White, Colour.White, new(400, 92, 1130), 1.15f, Vector3.UnitX),

        // The sun is about to set, which takes a week.
        new(new(1.54f, 1.32f, 1.08f), new(0.17f, 0.16f, 0.29f), new(0.31f, 0.32f, 0.43f), Colour.Hex("#0A080E"), Colour.Hex("#20141C"),
            new(1.08f, 0.98f, 0.88f), Colour.White, new(330, 44, 1130), 0.95f, Vector3.UnitY),

        // Most of the light comes from the Earth. Some red is added to it, or coats and scarves would go black. The red would turn the slope lilac, so the
        // slope's own tint has less of it.
        new(new(1.06f, 1.07f, 1.24f), new(0.24f, 0.19f, 0.34f), new(0.38f, 0.35f, 0.50f), Colour.Hex("#061226"), Colour.Hex("#0E3A5C"),
            new(0.44f, 0.56f, 0.78f), new(0.9f, 1, 0.98f), new(420, 6, 1130), 1.7f, Vector3.UnitZ),
    ];

    /// <summary>Changes the view little by little as riders get from stretch to stretch.</summary>
    sealed class Views : Component
    {
        /// <summary>Seconds after which two thirds of a change are done.</summary>
        const float Inertia = 1.8f;

        const float Depth = 120;

        static readonly string[][] s_stretches = Courses.TellingNames(Plain(), Craters(), Dark());

        public SceneObject? earth;

        /// <summary>Objects that take on the colour of the stretch.</summary>
        public SceneObject[] grounds = [];

        /// <summary>Two copies of each of `s_parts`, one `PlainPeriod` apart. Every copy has one child per stretch.</summary>
        public SceneObject[] parts = [];

        /// <summary>The horizon of each stretch.</summary>
        public SceneObject[] horizons = [];

        View m_view;
        Whereabouts m_rider;

        protected override void OnEnabled()
        {
            m_rider = default;
            Show(s_views[0]);
        }

        protected override void OnAfterFrame()
        {
            m_rider.Follow(s_stretches);
            Show(m_view.Towards(s_views[m_rider.Stretch], 1 - MathF.Exp(-Time.Delta / Inertia)));
            if (MainCamera.Instance is not { } camera) return;
            var way = camera.Object.Position.X - (Game.Location.Instance?.AccumulatedOriginOffset.X ?? 0);
            for (var i = 0; i < parts.Length; i++)
            {
                // A part stays until it is out of view on the left, even in the widest window.
                var (place, _, end) = s_parts[i / 2];
                float left = -0.5f * (end + Depth) - 60, x = (place + i % 2 * PlainPeriod - way - left) % (2 * PlainPeriod);
                x += left + (x < 0 ? 2 * PlainPeriod : 0);
                parts[i].LocalPosition = new(x, 0, 0);
            }
        }

        void Show(View view)
        {
            m_view = view;
            if (SkyDome.Instance?.light is { } light)
                (light.sunColour, light.shadeBelow, light.shadeAbove, light.skyMiddle, light.skyHorizon) =
                    (view.Sun, view.ShadeBelow, view.ShadeAbove, view.Sky, view.Low);
            foreach (var ground in grounds) ground.Get<MeshRenderer>()!.OwnMaterial!.Colour = view.Ground;
            for (var i = 0; i < Terrain.Instance?.Chunks.Count; i++)
                if (Terrain.Instance.Chunks[i].mesh?.Get<MeshRenderer>() is { } slope) slope.tint = view.Slope;
            (earth!.LocalPosition, earth.LocalScale) = (view.Earth, new(view.Size));
            for (var i = 0; i < horizons.Length; i++)
            {
                var risen = i == 0 ? view.Risen.X : i == 1 ? view.Risen.Y : view.Risen.Z;
                Raise(horizons[i], 130, risen);
                foreach (var part in parts) Raise(part[i], 60, risen);
            }
        }

        /// <summary>Raises a thing from below the ground, which hides what has not risen yet.</summary>
        static void Raise(SceneObject thing, float height, float risen)
        {
            thing.LocalPosition = new(0, height * MathF.Min(0, risen - 0.98f), 0);
            thing.SetActive(risen > 0.02f);
        }
    }
}
