using System.Numerics;

namespace Vornhale.Content;

// The Moon's sky, with the Earth in it, and the plain of craters below.
static partial class Moon
{
    const float EarthSize = 70;

    static SceneObject Space()
    {
        var space = Backdrop.New("space")
            .Stars(Colour.Hex("#BFD2FF"), inView: 700)
            .Range("far rims", 1000, -34, 0.1f, Rims(3, 40), Colour.Hex("#7C86AA"), Colour.Hex("#4C5680"));

        // The stars are further away than the Earth, and than everything that the Earth sets behind.
        space.Find("stars")!.LocalPosition = new(0, 0, 1250);
        AddPlain(space.Far());
        var earth = space.Node("earth", Vector3.Zero);
        AddEarth(earth);
        AddViews(space, earth);

        // Saturn is too high up to be seen during a ride. It is there for photographs.
        var saturn = space.Node("saturn", new(-480, 445, 900));
        saturn.LocalEulerAngles = new(-24, 0, 18);
        saturn.Mesh(Saturn, new Material("Saturn", Shading.Plain) { IsTwoSided = true });
        return space;
    }

    /// <summary>Units after which the plain repeats, and how far behind the track it ends and begins.</summary>
    const float PlainPeriod = 760, PlainEnd = 1000, PlainBegin = 60;

    /// <summary>Height of the plain. It rises a little towards the horizon, or it could hardly be seen.</summary>
    static float PlainAt(float depth) => -86 + 58 * MathF.Pow((depth - PlainBegin) / (PlainEnd - PlainBegin), 0.72f);

    /// <summary>
    /// One plain from the foot of the hill to the last rims, with craters that you could walk into. Its depth is real: near parts pass quickly, and the horizon
    /// hardly moves.
    /// </summary>
    static void AddPlain(SceneObject space)
    {
        const float period = PlainPeriod, step = 38, reach = 950, near = PlainBegin, far = PlainEnd;
        const int columns = (int)(period / step), rows = 11, craters = 30;
        Colour light = Colour.Hex("#A8B0C8"), shade = Colour.Hex("#747E9E"), lit = Colour.Hex("#F4F7FF"), floor = Colour.Hex("#39426A");
        var mesh = new FacetMesh { HasNoBack = true };
        for (var x = -reach; x < reach + period; x += step)
            for (var row = 0; row < rows; row++)
            {
                Vector3 a = Corner(x, row), b = Corner(x + step, row), c = Corner(x, row + 1), d = Corner(x + step, row + 1);
                mesh.Triangle(a, b, c, Paint(x, row), Vector3.UnitY);
                mesh.Triangle(b, d, c, Paint(x, row + 50), Vector3.UnitY);
            }
        for (var i = 0; i < craters; i++)
        {
            var depth = near + 60 + (far - near - 200) * MathF.Pow((i + FacetMesh.Hash(i, 4)) / craters, 1.4f);
            var radius = 12 + 0.075f * depth * (0.35f + FacetMesh.Hash(i, 5));
            var place = period * FacetMesh.Hash(i, 3);

            // Keeps craters clear of the streets across the plain, one in each repetition, and of the things halfway between them.
            foreach (var street in (ReadOnlySpan<float>)[StreetAt(depth), StreetAt(depth) + Halfway])
            {
                float aside = MathF.IEEERemainder(place - street, period), room = 1.5f * radius + 26;
                if (MathF.Abs(aside) < room) place += (aside < 0 ? -room : room) - aside;
            }

            // Only craters that can come into view. The view is wider further back, and reaches further to the right than to the left.
            var away = depth + 126;
            for (var x = place - 3 * period; x < 0.85f * away + radius + period; x += period)
                if (x > -0.5f * away - 2 * radius) Crater(new Vector3(x, PlainAt(depth) + 0.4f, depth), radius, i);
        }
        space.Node("plain", Vector3.Zero).Mesh(mesh.Build("plain"), new Material("Plain") { Emission = 0.25f })
            .With<PassingScenery>(passing => (passing.period, passing.share) = (period, 1));

        static float DepthOf(int row) => near + (far - near) * MathF.Pow(row / (float)rows, 1.8f);

        static Vector3 Corner(float x, int row)
        {
            var (column, depth) = (((int)MathF.Round(x / step) % columns + columns) % columns, DepthOf(row));
            return new(x + 0.5f * step * (row % 2), PlainAt(depth) + (row == 0 ? -60 : 0.012f * depth * (FacetMesh.Hash(column, row) - 0.5f)), depth);
        }

        Colour Paint(float x, int row) => Colour.Lerp(light, shade, 0.75f * FacetMesh.Hash(((int)MathF.Round(x / step) % columns + columns) % columns, row));

        void Crater(Vector3 middle, float radius, int seed)
        {
            var sides = radius < 24 ? 10 : 13;
            var rim = 0.13f * radius;
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = Way(i), b = Way(i + 1), up = new(0, rim, 0), down = new(0, 0.1f, 0);

                // The far wall is in the sun, the near one in its own shade.
                var sun = MathUtils.Clamp01(0.5f + 0.5f * (a + b).Z);
                mesh.Quad(middle + a * 1.45f * radius, middle + b * 1.45f * radius, middle + b * 1.1f * radius + up, middle + a * 1.1f * radius + up,
                    Colour.Lerp(lit, light, 0.35f + 0.5f * sun), Vector3.UnitY);
                mesh.Quad(middle + a * 1.1f * radius + up, middle + b * 1.1f * radius + up, middle + b * 0.82f * radius + down,
                    middle + a * 0.82f * radius + down, Colour.Lerp(floor, lit, 0.85f * sun), Vector3.UnitY);
                mesh.Triangle(middle + down, middle + a * 0.82f * radius + down, middle + b * 0.82f * radius + down, floor, Vector3.UnitY);
            }

            Vector3 Way(int side)
            {
                side %= sides;
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                return new Vector3(cos, 0, sin) * (0.92f + 0.16f * FacetMesh.Hash(side, seed));
            }
        }
    }

    /// <summary>Outline of low, wide craters, with flat floors and equally flat shoulders. It has to repeat itself.</summary>
    static Func<float, float> Rims(int seed, float height) => x =>
    {
        const float period = 760;
        const int craters = 2;
        var at = x / period * craters + 0.37f * seed;
        var crater = MathF.Floor(at);
        var fromMiddle = MathF.Abs(at - crater - 0.5f) * 2;
        var size = 0.7f + 0.3f * FacetMesh.Hash(((int)crater % craters + craters) % craters, seed);
        var rim = MathUtils.Clamp01((fromMiddle - 0.46f) / 0.12f);
        return height * (0.4f + 0.6f * size * rim * rim * (3 - 2 * rim)) + 0.05f * height * MathF.Sin(9 * at * MathF.Tau / craters);
    };

    /// <summary>Everybody who is not here is there. The Earth turns with the distance ridden.</summary>
    static void AddEarth(SceneObject earth)
    {
        var plain = new Material("Earth", Shading.Plain);
        SoftLight.AddHalo(earth, "halo", new(0, 0, 20), new(1.55f * EarthSize), Colour.Hex("#3F8CFF"), 0.75f, order: 2112);
        earth.Node("globe", Vector3.Zero).Mesh(Globe, plain).With<MissionDistanceRotator>(turn => turn.eulerAngleVelocityPerMetre = new Vector3(0, -0.09f, 0));

        // The Earth's night does not turn with the globe.
        earth.Node("night", Vector3.Zero).Mesh(Night(), new Material("Night", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2130 });
    }

    static void Globe(FacetMesh m)
    {
        Colour deep = Colour.Hex("#1C5CC4"), shallow = Colour.Hex("#46B4EE"), forest = Colour.Hex("#3FA873"), sand = Colour.Hex("#CDBE78"),
            cloud = Colour.Hex("#F4FAFF");
        Cover(m, EarthSize, (middle, dice) =>
        {
            // Lands and seas in a few large patches; seen from here, nobody can tell whose.
            var land = MathF.Sin(2.3f * middle.X + 1.2f) * MathF.Cos(2.9f * middle.Z - 0.6f) + 0.5f * MathF.Sin(5.2f * middle.Y + 3.4f
                * middle.X) + 0.2f * (dice - 0.5f);
            return land > 0.22f ? Colour.Lerp(forest, sand, MathUtils.Clamp01(1.6f * (land - 0.45f)))
                : Colour.Lerp(deep, shallow, MathUtils.Clamp01(0.7f + land));
        }, (corner, ground) =>
        {
            // Clouds and ice have no edges: the clouds are thin streaks along the rotation, and the ice fades into the sea.
            var streak = MathF.Sin(9 * corner.Y + 1.6f * MathF.Sin(2.2f * corner.X + 1) + 1.3f * corner.Z)
                * MathF.Cos(2.1f * corner.Z - 1.4f * corner.X + 0.8f);
            var ice = MathUtils.Clamp01(7 * (MathF.Abs(corner.Y) - 0.86f));
            return Colour.Lerp(ground, cloud, MathF.Max(ice, 0.75f * MathUtils.Clamp01(1.8f * (streak - 0.35f))));
        });
    }

    static void Saturn(FacetMesh m)
    {
        const float size = 46;
        const int sides = 48;
        Colour[] bands = [Colour.Hex("#E8B878"), Colour.Hex("#F6DCA8"), Colour.Hex("#D99A62"), Colour.Hex("#FBEBC8")];
        Cover(m, size, (middle, dice) => Colour.Lerp(bands[(int)(9 * (middle.Y + 1)) % bands.Length], Colour.Hex("#8A4A5A"),
            MathUtils.Clamp01(0.1f * dice - 0.8f * middle.X)));
        foreach (var (from, to, paint) in (ReadOnlySpan<(float, float, Colour)>)[(1.3f, 1.62f, Colour.Hex("#C99A86")), (1.67f, 2.05f, Colour.Hex("#F2D2B0")),
            (2.1f, 2.2f, Colour.Hex("#B98AA0"))])
            for (var i = 0; i < sides; i++) m.Quad(At(i, from), At(i, to), At(i + 1, to), At(i + 1, from), paint, Vector3.UnitY);

        static Vector3 At(int side, float reach)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return size * reach * new Vector3(cos, 0, sin);
        }
    }

    /// <summary>Triangular facets all over a globe.</summary>
    /// <param name="veil">Puts another colour over the facets, corner by corner, so that its edges are soft.</param>
    static void Cover(FacetMesh m, float radius, Func<Vector3, float, Colour> paint, Func<Vector3, Colour, Colour>? veil = null)
    {
        const int rings = 22, sides = 40;
        m.HasNoBack = false;
        for (var ring = 0; ring < rings; ring++)
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = On(ring, side), b = On(ring, side + 1), c = On(ring + 1, side), d = On(ring + 1, side + 1);
                Add(a, b, c, FacetMesh.Hash(ring, side));
                Add(b, d, c, FacetMesh.Hash(side, ring));
            }

        void Add(Vector3 a, Vector3 b, Vector3 c, float dice)
        {
            var middle = Vector3.Normalize(a + b + c);
            var colour = paint(middle, dice);
            if (veil is null)
            {
                m.Triangle(a * radius, b * radius, c * radius, colour, middle);
                return;
            }
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), middle) < 0) (b, c) = (c, b);
            m.Blend(At(a), At(b), At(c));

            (Vector3, Colour) At(Vector3 corner) => (corner * radius, veil(corner, colour));
        }

        static Vector3 On(int ring, int side)
        {
            var (reach, up) = MathF.SinCos(MathF.PI * ring / rings);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (side + 0.5f * (ring % 2)) / sides);
            return new Vector3(cos * reach, up, sin * reach);
        }
    }

    /// <summary>The Earth's night, over its lower left, with a soft edge.</summary>
    static Mesh Night()
    {
        var facets = new FacetMesh();
        Cover(facets, 1.012f * EarthSize, (_, _) => Colour.Black);
        var mesh = facets.Build("night");
        var sun = Vector3.Normalize(new Vector3(0.62f, 0.5f, -0.62f));
        for (var i = 0; i < mesh.colours.Length; i++)
        {
            var at = Vector3.Normalize(mesh.positions[i]);
            mesh.colours[i] = Colour.Hex("#0A1540").WithAlpha(at.Z > 0.2f ? 0 : 0.92f * MathUtils.Clamp01((0.2f - Vector3.Dot(at, sun)) / 0.4f)).ToRgba32();
        }

        // Leaves out the facets over the day side, where the mesh is clear.
        int[] dark = [.. Enumerable.Range(0, mesh.colours.Length).Where(i => mesh.colours.AsSpan(i - i % 3, 3).ContainsAnyExceptInRange(0u, 0xFFFFFFu))];
        (mesh.positions, mesh.normals, mesh.colours) =
            ([.. dark.Select(i => mesh.positions[i])], [.. dark.Select(i => mesh.normals[i])], [.. dark.Select(i => mesh.colours[i])]);
        return mesh;
    }
}
