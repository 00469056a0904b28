using System.Numerics;

namespace Vornhale.Content;

// The mesa that splits the course: riders who jump at the edge land on its roof, and everybody else rides through the mine below.
static partial class StormCanyon
{
    const float Step = 4, WallDepth = 5.2f, RoofDepth = 46, LampGap = 17;
    const int WallRows = 12;

    static readonly Colour[] s_bands = [Colour.Hex("#EDA872"), Colour.Hex("#CF7048"), Colour.Hex("#DE8C5A"), Colour.Hex("#B65A42"), Colour.Hex("#94484A")];
    static readonly Colour s_dark = Colour.Hex("#3A2442"), s_lit = Colour.Hex("#F0A050"), s_lamp = Colour.Hex("#FFF2B0"), s_timber = Colour.Hex("#8A5450"),
        s_timberLight = Colour.Hex("#B4745C");

    /// <summary>The mine is dark inside, whatever the sun does.</summary>
    static readonly Material s_inside = new("Mine", Shading.Unlit);

    /// <summary>
    /// The ground leads up to an edge, and runs on below the rock. Where the rock ends, the ground drops away as well. Nothing is in the way where riders come
    /// down.
    /// </summary>
    static Slope Mesa(Slope slope, bool isFirst = false)
    {
        slope.To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -25, -0.42f).To(50, -20, -0.38f).Lip(36, -12, -0.3f, -4)
            .Lip(4, -12, -4, -0.9f).To(40, -34, -0.72f).To(64, -36, -0.5f).End(46, -22);
        const float lip = 92, from = 112, to = 246;
        slope.Track(128, 184, hasCart: true).Track(194, 240).Along((piece, line) => AddRock(piece, line, from, to, isFirst));
        AddCoins(slope, lip, 140);
        if (isFirst) return slope;
        slope.Or().To(44, -24, -0.6f).To(26, -9, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(44, -21, -0.44f).To(64, -26, -0.42f).To(60, -25, -0.4f)
            .Lip(34, -11, -0.3f, -4).Lip(4, -12, -4, -0.9f).To(40, -34, -0.72f).To(60, -34, -0.5f).End(48, -23)
            .Track(116, 156).Put(184, Scenery + "boulder").Track(212, 288).Along((piece, line) => AddRock(piece, line, 102, 298));
        AddCoins(slope, 82, 194);
        return slope;
    }

    /// <summary>Coins that show both ways: over the gap onto the roof, and through the mine below it.</summary>
    static void AddCoins(Slope slope, float lip, float mine)
    {
        slope.Along((piece, line) => Hang(piece.Node(Slope.LaidName, new(lip + 4, line.At(lip) + 2.5f, 0)), "coins_leap"));
        slope.At(mine, o => Hang(o.Node("coins", new(0, 1.4f, 0)), "coins_mine"));

        static void Hang(SceneObject at, string row) =>
            at.With<CollectableChainSpawner>(coins => (coins.prefab, coins.spawnChance) = (AssetStore.Load<CollectableChain>("Chains/" + row), 1));
    }

    /// <param name="from">Where the rock's tip is, beyond the edge that riders jump from.</param>
    /// <param name="isSafe">Whether the roof is free of dangers.</param>
    static void AddRock(SceneObject piece, SlopeLine line, float from, float to, bool isSafe = false)
    {
        var count = (int)((to - from) / Step);
        Vector2[] under = new Vector2[count + 1], top = new Vector2[count + 1];
        var tip = line.At(from - 20) - 1.4f;
        for (var i = 0; i <= count; i++)
        {
            float x = from + i * (to - from) / count, inside = MathUtils.Clamp01((x - from) / 34), eased = inside * inside * (3 - 2 * inside);

            // The rock begins as a blade, so that nobody bangs his head on it.
            under[i] = new(x - from, MathUtils.Lerp(tip - 0.3f * (x - from), line.At(x) + 12.5f, eased));
            top[i] = new(x - from, MathUtils.Lerp(tip - 0.12f * (x - from), line.At(x) + 18 + 1.3f * MathF.Sin(x * 0.07f), eased));
        }
        var rock = piece.Node(Slope.LaidName, new Vector3(from, 0, 0));
        rock.Layer = Layers.Cave;

        // The ceiling begins where the rock is thick: anyone who comes too low for the roof slips in below it instead of breaking his neck on the edge.
        const int thick = 9;
        rock.Edge(Surfaces.Stone, [(top[thick - 2].X, top[thick - 2].Y - 1), .. under[thick..].Select(p => (p.X, p.Y))]);
        rock.Node("roof", Vector3.Zero).Edge(Surfaces.Sand, Array.ConvertAll(top, p => (p.X, p.Y))).With<OneWayPlatform>();
        rock.With<CollectableClearRegion>(region => (region.offset, region.size) =
            (new((to - from) / 2 - 10, (top[0].Y + line.At(to)) / 2), new(to - from + 40, top[0].Y - line.At(to) + 60)));

        float Floor(float x) => line.At(from + x);
        rock.Node("bands", Vector3.Zero).Mesh(m => DrawRock(m, under, top));
        rock.Node("entrance", Vector3.Zero).Mesh(m => DrawEntrance(m, under, Floor));
        rock.Node("mine", Vector3.Zero).Mesh(Wall(under, Floor), s_inside);
        rock.Node("timber", Vector3.Zero).Mesh(m => DrawTimber(m, under, Floor));

        // Lamps over the mine's mouth, for those who come home late.
        rock.Row(Array.ConvertAll(under[2..10], place => place + new Vector2(0, 0.3f)), SlopeSurface.Edge - 0.2f, Scenery + "mouth_lamp",
            Scenery + "dead_lamp");
        rock.Node("lamps", Vector3.Zero).Mesh(m =>
        {
            foreach (var lamp in Lamps(under)) m.Boulder(lamp - new Vector3(0, 0.5f, 0), new(0.42f, 0.5f, 0.42f), s_lamp, 1, 5, 8, 0);
        }, Make.Shining).Node("halos", new(0, 0, 0.5f)).Mesh(m =>
        {
            foreach (var lamp in Lamps(under)) Halo.Draw(m, lamp - new Vector3(0, 0.5f, 0), 1.5f, Colour.Hex("#FFC23C"));
        }, Halo.Light);

        // Riders who have made it up here get their pace back, and often something to slide on.
        OnRoof(0.2f, "Course/boost", 1);
        OnRoof(0.49f, Scenery + "telegraph", 0.8f);
        if (isSafe) return;
        OnRoof(0.74f, "Course/cactus", 0.8f);
        OnRoof(0.95f, Scenery + "boulder", 0.5f);

        void OnRoof(float share, string thing, float chance)
        {
            var at = (int)(share * count);
            var place = rock.Node("on the roof", new Vector3(top[at], 0));
            (place.Layer, place.LocalEulerAngles) = (0, new Vector3(0, 0, GeometryUtils.RotationFromRight(top[at + 1] - top[at - 1])));
            if (Rules.Find(thing) is { } prefab) place.With<RandomPrefab>(one => (one.chance, one.prefabs) = (chance, [prefab]));
        }
    }

    /// <summary>Places of the lamps, which hang beside the beams, a little in front of the wall.</summary>
    static IEnumerable<Vector3> Lamps(Vector2[] under)
    {
        for (var x = 24f; x < under[^1].X - 4; x += LampGap) yield return new Vector3(x, At(under, x) - 1.6f, 2.6f);
    }

    static float At(Vector2[] line, float x)
    {
        var i = Math.Clamp((int)(x / line[^1].X * (line.Length - 1)), 0, line.Length - 2);
        return MathUtils.Lerp(line[i].Y, line[i + 1].Y, (x - line[i].X) / (line[i + 1].X - line[i].X));
    }

    static void DrawRock(FacetMesh m, Vector2[] under, Vector2[] top)
    {
        const float near = SlopeSurface.Edge;
        m.HasNoBack = true;
        for (var i = 0; i + 1 < under.Length; i++)
        {
            Vector3 a = new(top[i], 0), b = new(top[i + 1], 0), c = new(under[i + 1], 0), d = new(under[i], 0);
            for (var band = 0; band < s_bands.Length; band++)
            {
                float high = band / (float)s_bands.Length, low = (band + 1f) / s_bands.Length;
                Vector3 Row(Vector3 up, Vector3 down, float share, int column)
                {
                    // Each layer juts out by as much as it likes.
                    var bulge = share is 0 or 1 ? 0 : 0.9f * (FacetMesh.Hash(column, share) - 0.3f);
                    return Vector3.Lerp(up, down, share) + new Vector3(0, 0, near - bulge);
                }
                m.Quad(Row(a, d, high, i), Row(b, c, high, i + 1), Row(b, c, low, i + 1), Row(a, d, low, i), s_bands[band], -Vector3.UnitZ);
            }

            // The ground on top is sand, as everywhere in the canyon.
            Vector3 back = new(0, 0, RoofDepth), edge = new(0, 0, near), lip = new(0, 0, near + 1.4f);
            m.Quad(a + edge, b + edge, b + lip, a + lip, s_plain.Ground.Lip, Vector3.UnitY);
            m.Sheet(a + lip, b + lip, b + back, a + back, Colour.Lerp(s_plain.Ground.Light, s_plain.Ground.Shade, 0.7f * FacetMesh.Hash(i, 3)), Vector3.UnitY);
        }

        // The rock's end shows how thick it is.
        Vector3 last = new(top[^1], 0), foot = new(under[^1], 0);
        m.Quad(last + new Vector3(0, 0, near), last + new Vector3(0, 0, RoofDepth), foot + new Vector3(0, 0, RoofDepth), foot + new Vector3(0, 0, near),
            s_bands[1], Vector3.UnitX);
    }

    [Asset(Scenery + "mouth_lamp")]
    static SceneObject MouthLamp()
    {
        var lamp = Make.Template("mouth_lamp").Mesh(m => m.Boulder(new(0, -1.1f, 0), new(0.42f, 0.5f, 0.42f), s_lamp, 1, 5, 8, 0), Make.Shining);
        lamp.Node("hook", Vector3.Zero).Mesh(DrawHook).Node("halo", new(0, -1.1f, 0.4f))
            .Mesh(m => Halo.Draw(m, Vector3.Zero, 1.8f, Colour.Hex("#FFC23C")), Halo.Light);
        return lamp.InRow(4, 7, often: 4);
    }

    /// <summary>A lamp that has gone out.</summary>
    [Asset(Scenery + "dead_lamp")]
    static SceneObject DeadLamp() => Make.Template("dead_lamp").Mesh(m =>
    {
        DrawHook(m);
        m.Boulder(new(0, -1.1f, 0), new(0.42f, 0.5f, 0.42f), s_dark, 1, 5, 8, 0);
    }).InRow(4, 7);

    static void DrawHook(FacetMesh m)
    {
        m.Limb(Vector3.Zero, new(0, -0.6f, 0), 0.07f, 0.07f, Palette.Dark, 4);
        m.Cone(new(0, -0.8f, 0), 0.62f, 0.36f, Palette.Dark, 8);
    }

    /// <summary>The wall of the mine. The light of the lamps is painted on it, and does not reach far; in the entrance there is still some daylight.</summary>
    static Mesh Wall(Vector2[] under, Func<float, float> floor)
    {
        var columns = (int)under[^1].X;
        const int across = WallRows + 1;
        Vector3[] lamps = [.. Lamps(under)];
        Vector3[] places = new Vector3[(columns + 1) * across], normals = new Vector3[places.Length];
        var colours = new uint[places.Length];
        var triangles = new List<int>();
        for (var column = 0; column <= columns; column++)
            for (var row = 0; row < across; row++)
            {
                float start = Entrance(row), x = MathUtils.Lerp(start, under[^1].X, column / (float)columns);
                var place = new Vector3(x, MathUtils.Lerp(At(under, x), floor(x) - 1, row / (float)WallRows), WallDepth);
                var light = MathUtils.Clamp01(1 - lamps.Min(lamp => Vector2.Distance(new(lamp.X, lamp.Y - 0.6f), new(x, place.Y))) / 8);
                var day = MathUtils.Clamp01(1 - (x - start) / 16);
                var i = column * across + row;
                (places[i], normals[i]) = (place, -Vector3.UnitZ);
                colours[i] = Colour.Lerp(Colour.Lerp(s_dark, s_lit, light * light), s_bands[3], 0.85f * day * day).ToRgba32();
                if (column < columns && row < WallRows) triangles.AddRange([i, i + across, i + 1, i + 1, i + across, i + across + 1]);
            }
        var mesh = new Mesh("mine") { positions = places, normals = normals, colours = colours, triangles = [.. triangles] };
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <summary>Where the wall begins: the roof juts out over it.</summary>
    static float Entrance(int row) => 10 + 14 * row / (float)WallRows + 2.4f * FacetMesh.Hash(row, 5);

    static void DrawEntrance(FacetMesh m, Vector2[] under, Func<float, float> floor)
    {
        m.HasNoBack = true;
        Vector3 deep = new(0, 0, RoofDepth - WallDepth), near = new(0, 0, SlopeSurface.Edge - WallDepth);
        for (var row = 0; row < WallRows; row++)
        {
            Vector3 a = On(row), b = On(row + 1);
            m.Sheet(a, b, b + deep, a + deep, s_bands[row * s_bands.Length / WallRows], -Vector3.UnitX);
        }

        // The ceiling, from below.
        for (var i = 0; i + 1 < under.Length; i++)
        {
            Vector3 a = new(under[i], WallDepth), b = new(under[i + 1], WallDepth), back = i * Step < 30 ? deep : Vector3.Zero;
            m.Quad(a + near, b + near, b + back, a + back, Colour.Lerp(s_bands[4], s_dark, MathUtils.Clamp01(i * Step / 40)), -Vector3.UnitY);
        }

        Vector3 On(int row)
        {
            var x = Entrance(row);
            return new Vector3(x, MathUtils.Lerp(At(under, x), floor(x) - 1, row / (float)WallRows), WallDepth);
        }
    }

    static void DrawTimber(FacetMesh m, Vector2[] under, Func<float, float> floor)
    {
        foreach (var lamp in Lamps(under))
        {
            float x = lamp.X + 2.2f, high = At(under, x), foot = floor(x) - 0.5f;
            foreach (var z in (ReadOnlySpan<float>)[-3.4f, 4]) m.Limb(new(x, foot, z), new(x, high, z), 0.34f, 0.3f, z < 0 ? s_timberLight : s_timber, 6);
            m.Box(new(x, high - 0.4f, 0.4f), new(0.8f, 0.8f, 9), s_timber);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Limb(new(x, high - 3, 4), new(x + side * 2.4f, high - 0.2f, 4), 0.18f, 0.18f, s_timberLight, 5);
            m.Limb(lamp + new Vector3(0, 1.6f, 0), lamp, 0.05f, 0.05f, s_timber, 4);
            m.Cone(lamp - new Vector3(0, 0.2f, 0), 0.7f, 0.4f, Palette.Dark, 8);
        }
    }

    /// <summary>Coins along the path of a rider who jumps off the edge.</summary>
    [Asset("Chains/coins_leap")]
    static SceneObject Leap() => CoinChains.Hung("coins_leap", 7, 4, 0.44f, 0.018f).EndsThick();

    /// <summary>Coins along the path of a hop in the mine.</summary>
    [Asset("Chains/coins_mine")]
    static SceneObject Lost() => CoinChains.Hung("coins_mine", 10, 4, 0.52f, 0.0145f);
}
