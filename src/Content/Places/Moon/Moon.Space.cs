using System.Numerics;

namespace Vornhale.Content;

// What hangs over the rims of the craters.
static partial class Moon
{
    const float EarthSize = 70;

    static SceneObject Space()
    {
        var space = Backdrop.New("space")
            .Stars(Colour.Hex("#BFD2FF"), inView: 700)
            .Range("far rims", 800, -52, 0.1f, Rims(3, 74), Colour.Hex("#7C86AA"), Colour.Hex("#4C5680"))
            .Range("near rims", 430, -74, 0.3f, Rims(7, 46), Colour.Hex("#C4CADA"), Colour.Hex("#8E98B8"));
        AddPlain(space, "far plain", 800, -52, 0.1f, Rims(3, 74), 1.7f, Colour.Hex("#8C96BA"), Colour.Hex("#5A648C"));
        AddPlain(space, "near plain", 430, -74, 0.3f, Rims(7, 46), 1, Colour.Hex("#D2D6E4"), Colour.Hex("#8E96B4"));
        AddEarth(space.Node("earth", new(352, 78, 930)));

        // So high up only photographs show it.
        var saturn = space.Node("saturn", new(-480, 445, 900));
        saturn.LocalEulerAngles = new(-24, 0, 18);
        saturn.Mesh(Saturn, new Material("Saturn", Shading.Plain) { IsTwoSided = true });
        return space;
    }

    /// <summary>What lies before the rims, down to the nearest hill: folds, boulders and craters beyond counting.</summary>
    /// <param name="size">Of everything on it.</param>
    static void AddPlain(SceneObject space, string name, float depth, float foot, float pace, Func<float, float> crest, float size, Colour light, Colour shade)
    {
        const float period = 760, step = 19, reach = 950;
        const int columns = (int)(period / step), rows = 10;
        var mesh = new FacetMesh();
        for (var x = -reach; x < reach + period; x += step)
            for (var row = 0; row < rows; row++)
            {
                Vector3 a = At(x, row), b = At(x + step, row), c = At(x, row + 1), d = At(x + step, row + 1);
                mesh.Triangle(a, c, b, Shade(x, row), -Vector3.UnitZ);
                mesh.Triangle(c, d, b, Shade(x, row + 50), -Vector3.UnitZ);
            }
        for (var i = 0; i < 34; i++)
        {
            // Seen from the side they are slits, with the sun on the far wall.
            Vector3 middle = new(period * FacetMesh.Hash(i, 3), 0, 0);
            var (away, width) = (FacetMesh.Hash(i, 4), size * (7 + 19 * FacetMesh.Hash(i, 5) * FacetMesh.Hash(i, 6)));
            for (var x = middle.X - period * 2; x < reach + period; x += period)
            {
                if (x < -reach) continue;
                var at = At(x, 1.5f + 7 * away) - new Vector3(0, 0, 9);
                Slit(at + new Vector3(0, 0.1f * width, 0), 1.14f * width, Colour.Lerp(light, Colour.White, 0.35f));
                Slit(at - new Vector3(0, 0, 1), width, Colour.Lerp(shade, Colour.Hex("#1A2244"), 0.55f));
            }
        }
        space.Node(name, new Vector3(0, foot, depth)).Mesh(mesh.Build(name), new Material(name)).With<PassingScenery>(passing => (passing.period, passing.share) = (period, pace));

        Vector3 At(float x, float row)
        {
            var fold = row > 0 ? size * 2.4f * (FacetMesh.Hash(Column(x), (int)row + 9) - 0.5f) : 0;
            return new(x + 3 + fold, crest(x) * MathF.Max(0, 0.62f - 0.2f * row) - 6 - size * (2.5f * row + 1.35f * row * row) + fold, -14 - 6 * row + fold);
        }

        Colour Shade(float x, int row) => Colour.Lerp(light, shade, MathUtils.Clamp01(0.1f + 0.06f * (row % 50)) + 0.16f * FacetMesh.Hash(Column(x), row + 30));

        static int Column(float x) => ((int)MathF.Round(x / step) % columns + columns) % columns;

        void Slit(Vector3 at, float width, Colour colour)
        {
            const int sides = 10;
            for (var i = 0; i < sides; i++) mesh.Triangle(at, Rim(i), Rim(i + 1), colour, -Vector3.UnitZ);

            Vector3 Rim(int i)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
                return at + new Vector3(cos * width, sin * width * 0.17f, 0);
            }
        }
    }

    /// <summary>Low and wide: a flat floor, and shoulders as flat around it. It has to repeat itself.</summary>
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

    /// <summary>Everybody who is not here is there. It turns with the way that one rides.</summary>
    static void AddEarth(SceneObject earth)
    {
        var plain = new Material("Earth", Shading.Plain);
        SoftLight.AddHalo(earth, "halo", new(0, 0, 20), new(1.55f * EarthSize), Colour.Hex("#3F8CFF"), 0.75f, order: 2112);
        earth.Node("globe", Vector3.Zero).Mesh(Globe, plain).With<MissionDistanceRotator>(turn => turn.eulerAngleVelocityPerMetre = new Vector3(0, -0.09f, 0));

        // The night does not turn with it.
        earth.Node("night", Vector3.Zero).Mesh(Night(), new Material("Night", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2130 });
    }

    static void Globe(FacetMesh m)
    {
        Colour deep = Colour.Hex("#1C5CC4"), shallow = Colour.Hex("#46B4EE"), forest = Colour.Hex("#3FA873"), sand = Colour.Hex("#CDBE78"), cloud = Colour.Hex("#F4FAFF");
        Cover(m, EarthSize, (middle, dice) =>
        {
            // Lands, clouds and ice in a few large patches; seen from here, nobody can tell whose.
            var land = MathF.Sin(2.3f * middle.X + 1.2f) * MathF.Cos(2.9f * middle.Z - 0.6f) + 0.5f * MathF.Sin(5.2f * middle.Y + 3.4f * middle.X) + 0.2f * (dice - 0.5f);
            var white = MathF.Sin(4.4f * middle.Z + 2.6f * middle.Y + 1) * MathF.Cos(3.3f * middle.X - 4.1f * middle.Y + 0.8f) + 0.16f * (dice - 0.5f);
            var ground = land > 0.22f ? Colour.Lerp(forest, sand, MathUtils.Clamp01(1.6f * (land - 0.45f))) : Colour.Lerp(deep, shallow, MathUtils.Clamp01(0.7f + land));
            return Colour.Lerp(ground, cloud, MathF.Abs(middle.Y) > 0.92f ? 1 : MathUtils.Clamp01(5 * (white - 0.68f)));
        });
    }

    static void Saturn(FacetMesh m)
    {
        const float size = 46;
        const int sides = 48;
        Colour[] bands = [Colour.Hex("#E8B878"), Colour.Hex("#F6DCA8"), Colour.Hex("#D99A62"), Colour.Hex("#FBEBC8")];
        Cover(m, size, (middle, dice) => Colour.Lerp(bands[(int)(9 * (middle.Y + 1)) % bands.Length], Colour.Hex("#8A4A5A"), MathUtils.Clamp01(0.1f * dice - 0.8f * middle.X)));
        foreach (var (from, to, paint) in (ReadOnlySpan<(float, float, Colour)>)[(1.3f, 1.62f, Colour.Hex("#C99A86")), (1.67f, 2.05f, Colour.Hex("#F2D2B0")), (2.1f, 2.2f, Colour.Hex("#B98AA0"))])
            for (var i = 0; i < sides; i++) m.Quad(At(i, from), At(i, to), At(i + 1, to), At(i + 1, from), paint, Vector3.UnitY);

        static Vector3 At(int side, float reach)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return size * reach * new Vector3(cos, 0, sin);
        }
    }

    /// <summary>Three-cornered facets all over a globe.</summary>
    static void Cover(FacetMesh m, float radius, Func<Vector3, float, Colour> paint)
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
            m.Triangle(a * radius, b * radius, c * radius, paint(middle, dice), middle);
        }

        static Vector3 On(int ring, int side)
        {
            var (reach, up) = MathF.SinCos(MathF.PI * ring / rings);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (side + 0.5f * (ring % 2)) / sides);
            return new Vector3(cos * reach, up, sin * reach);
        }
    }

    /// <summary>Over its lower left, with a soft edge.</summary>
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
        return mesh;
    }
}
