using System.Numerics;

namespace Vornhale.Content;

/// <summary>What stays on the horizon, whatever the camera does: <c>Backdrop.New("ridges").Range(...).Mist(...)</c>.</summary>
static class Backdrop
{
    /// <summary>Units after which the ranges repeat.</summary>
    public const float Period = 760;

    public const string MistName = "mist";

    /// <param name="flocks">Asset paths of the flocks that fly in front of the ranges and over the hillside.</param>
    public static SceneObject New(string name, params string[] flocks) => Make.Template(name)
        .With<SkyBox>(box => (box.maxOffsetUp, box.planeDistance) = (0, 60))
        .With<SkyObjectSpawner>(sky => sky.prefabs = [.. flocks.Select(path => AssetStore.Load<SkyObject>(path)!)]);

    /// <summary>Stars for a clear night; fewer and fainter towards the horizon.</summary>
    /// <param name="tint">Colour of the stars with the strongest tint. The others are closer to white.</param>
    /// <param name="inView">How many are in view. The others are for photographs, which look back and up.</param>
    public static SceneObject Stars(this SceneObject backdrop, Colour tint, int inView = 150) => backdrop.Child("stars", new Vector3(0, 0, 980), stars =>
        stars.Mesh(StarField(tint, inView), new Material("Stars", Shading.Glow) { IsTwoSided = true, DrawOrder = 2110 }));

    static Mesh StarField(Colour tint, int inView)
    {
        var count = inView + 130;
        var mesh = new Mesh("stars") { positions = new Vector3[4 * count], colours = new uint[4 * count], triangles = new int[6 * count] };
        for (var i = 0; i < count; i++)
        {
            var height = MathF.Sqrt(FacetMesh.Hash(i, 2));
            var at = new Vector3(1500 * FacetMesh.Hash(i, 1) - 500, 30 + 300 * height, 0);
            if (i >= inView) at = new Vector3(100 - 1500 * FacetMesh.Hash(i, 1), 340 + 600 * FacetMesh.Hash(i, 2), 0);
            var size = 0.8f + 1.9f * FacetMesh.Hash(i, 3) * FacetMesh.Hash(i, 4);
            for (var corner = 0; corner < 4; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.PI / 2);
                mesh.positions[4 * i + corner] = at + size * new Vector3(cos, sin, 0);
                mesh.colours[4 * i + corner] = Colour.Lerp(tint, Colour.White, FacetMesh.Hash(i, 6)).WithAlpha(height * (0.35f + 0.65f * FacetMesh.Hash(i, 5)))
                    .ToRgba32();
            }
            ReadOnlySpan<int> corners = [4 * i, 4 * i + 1, 4 * i + 2, 4 * i, 4 * i + 2, 4 * i + 3];
            corners.CopyTo(mesh.triangles.AsSpan(6 * i));
        }
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <param name="hours">One light for each stretch. The first is the place's usual light.</param>
    public static SceneObject Through(this SceneObject backdrop, params (Slope[] Stretch, Lighting Light)[] hours) => backdrop.With<ChangingLight>(day =>
        (day.hours, day.stretches) = ([.. hours.Select(hour => hour.Light)], Courses.TellingNames([.. hours.Select(hour => hour.Stretch)])));

    /// <summary>Holds what lies so far away that anyone who flies high looks down on it: it sinks by as much as he rises.</summary>
    internal static SceneObject Far(this SceneObject backdrop) =>
        backdrop.Children.FirstOrDefault(child => child.Name == "far") ?? backdrop.Node("far", Vector3.Zero)
            .With<AltitudeParallax>(far => far.movementRatio = 1);

    /// <param name="pace">How far the range falls behind, as a share of the distance that the rider covers. Larger for nearer ranges.</param>
    /// <param name="outline">
    /// Height at each x: <see cref="Peaks"/>, <see cref="Tables"/>, <see cref="Hills"/>, or a function of your own, which has to repeat after each
    /// <see cref="Period"/>.
    /// </param>
    public static SceneObject Range(this SceneObject backdrop, string name, float depth, float foot, float pace, Func<float, float> outline, Colour light,
        Colour shade)
    {
        const float step = 19, reach = 950;
        var mesh = new FacetMesh();
        for (var x = -reach; x < reach + Period; x += step)
        {
            Vector3 a = new(x, outline(x), 0), b = new(x + step, outline(x + step), 0);
            Vector3 c = new(x + 3, a.Y * 0.62f - 6, -14), d = new(x + step + 3, b.Y * 0.62f - 6, -14);
            mesh.Triangle(a, c, b, light, -Vector3.UnitZ);
            mesh.Triangle(c, d, b, Colour.Lerp(light, shade, 0.45f), -Vector3.UnitZ);
            mesh.Quad(c, new Vector3(x, -400, -30), new Vector3(x + step, -400, -30), d, shade, -Vector3.UnitZ);
        }
        var range = backdrop.Far().Node(name, new Vector3(0, foot, depth)).Mesh(mesh.Build(name), new Material(name));
        if (pace > 0) range.With<PassingScenery>(passing => (passing.period, passing.share) = (Period, pace));
        return backdrop;
    }

    /// <summary>Mountains with spurs and gullies, for ranges worth a second look.</summary>
    /// <param name="height">About the height that a mountain can reach above the foot of the range.</param>
    public static SceneObject Massif(this SceneObject backdrop, string name, float depth, float foot, float pace, float height, int seed, Colour light,
        Colour shade)
    {
        const int columns = 34, rows = 6;
        const float step = Period / columns, rowDepth = 26, reach = 950;
        var mesh = new FacetMesh { HasNoBack = true };
        for (var column = (int)(-reach / step); column < (reach + Period) / step; column++)
            for (var row = 0; row < rows; row++)
            {
                Vector3 a = Corner(column, row), b = Corner(column + 1, row), c = Corner(column + 1, row + 1), d = Corner(column, row + 1);
                if ((column + row) % 2 == 0)
                {
                    Face(a, b, c);
                    Face(a, c, d);
                }
                else
                {
                    Face(a, b, d);
                    Face(b, c, d);
                }
            }
        return backdrop.Moving(name, new Vector3(0, foot, depth), pace, mesh, 0.2f);

        void Face(Vector3 a, Vector3 b, Vector3 c) =>
            mesh.Triangle(a, b, c, Colour.Lerp(shade, light, MathUtils.Clamp01((a.Y + b.Y + c.Y) / 3 / height * 1.5f)), new Vector3(0, 1, -0.3f));

        Vector3 Corner(int column, int row)
        {
            var at = (column % columns + columns) % columns;
            var (sideways, rise) = (FacetMesh.Hash(at, row + seed) - 0.5f, MathF.Sin(MathF.PI * 0.58f * row / rows));
            float ridge = 0, share = 0.6f;
            for (var octave = 0; octave < 3; octave++)
            {
                var crest = 1 - MathF.Abs(2 * Noise(at / (float)columns * (5 << octave), 5 << octave, row * 0.3f * (1 << octave) + seed) - 1);
                ridge += share * crest * crest;
                share *= 0.45f;
            }

            // Saddles let the sky through.
            var way = MathF.Tau * at / columns;
            ridge *= 0.72f + 0.28f * MathF.Sin(2 * way + seed) + 0.12f * MathF.Sin(5 * way);
            return new Vector3((column + 0.6f * sideways) * step, row == 0 ? -200 : height * rise * ridge, row * rowDepth);
        }

        // Repeats after this many cells.
        static float Noise(float x, int cells, float y)
        {
            float i = MathF.Floor(x), j = MathF.Floor(y), u = x - i, v = y - j;
            (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
            float next = (i + 1) % cells, low = MathUtils.Lerp(FacetMesh.Hash(i, j), FacetMesh.Hash(next, j), u),
                high = MathUtils.Lerp(FacetMesh.Hash(i, j + 1), FacetMesh.Hash(next, j + 1), u);
            return MathUtils.Lerp(low, high, v);
        }
    }

    /// <summary>A sea of clouds, heaped up and lit from above.</summary>
    /// <param name="top">Height of its highest heaps.</param>
    public static SceneObject CloudSea(this SceneObject backdrop, string name, float depth, float top, float pace, Colour light, Colour shade)
    {
        const int columns = 13, rows = 3;
        const float step = Period / columns, reach = 950;
        var mesh = new FacetMesh { HasNoBack = true };
        for (var row = 0; row < rows; row++)
            for (var column = (int)(-reach / step); column < (reach + Period) / step; column++)
            {
                var at = (column % columns + columns) % columns;
                float size = step * (0.62f + 0.4f * FacetMesh.Hash(at, row + depth)), height = size * 0.62f;
                var middle = new Vector3((column + 0.5f * row + 0.5f * FacetMesh.Hash(row, at)) * step, top - height - row * 26 - 12 * FacetMesh.Hash(at, row),
                    -22 * row);
                mesh.Boulder(middle, new Vector3(size, height, 24), Colour.Lerp(light, shade, 0.25f * row + 0.25f * FacetMesh.Hash(at + 3, row)),
                    at + row * columns, 7, 11, 0.05f);
            }
        return backdrop.Moving(name, new Vector3(0, 0, depth), pace, mesh, 0.4f);
    }

    static SceneObject Moving(this SceneObject backdrop, string name, Vector3 place, float pace, FacetMesh mesh, float emission)
    {
        backdrop.Far().Node(name, place).Mesh(mesh.Build(name), new Material(name) { Emission = emission })
            .With<PassingScenery>(passing => (passing.period, passing.share) = (Period, pace));
        return backdrop;
    }

    /// <summary>Massifs with a jagged crest.</summary>
    public static Func<float, float> Peaks(int seed, float height) => x =>
    {
        var way = x / Period * MathF.Tau;
        var massif = 0.5f + 0.32f * MathF.Sin(way + seed) + 0.18f * MathF.Sin(3 * way + 2 * seed);
        return height * massif * (0.6f + 0.4f * Dice(x, 38, seed)) + height * 0.25f * Dice(x, 19, seed + 5);
    };

    /// <summary>Flat tops over steep walls, with plains between them.</summary>
    public static Func<float, float> Tables(int seed, float height) => x =>
        Dice(x, Period / 8, seed) > 0.45f ? height * (0.7f + 0.3f * Dice(x, Period / 8, seed + 1)) : height * (0.15f + 0.05f * Dice(x, 19, seed));

    /// <summary>Long, soft ridges.</summary>
    public static Func<float, float> Hills(int seed, float height) => x =>
        height * (0.5f + 0.3f * MathF.Sin(2 * x / Period * MathF.Tau + seed) + 0.2f * MathF.Sin(5 * x / Period * MathF.Tau + 2 * seed));

    /// <summary>Noise from 0 to 1. It is constant over each strip of this width, and repeats after each period.</summary>
    static float Dice(float x, float width, int seed)
    {
        var column = MathF.Round(x / width) % (Period / width);
        return FacetMesh.Hash(column < 0 ? column + Period / width : column, seed);
    }

    /// <summary>Fills the valleys with mist, so that the ranges seem to stand in clouds.</summary>
    public static SceneObject Mist(this SceneObject backdrop, float depth, float top, float fade, Colour colour)
    {
        const float reach = 1400, step = 70;
        var columns = (int)(2 * reach / step);
        var mesh = new Mesh("mist") { positions = new Vector3[3 * (columns + 1)], colours = new uint[3 * (columns + 1)], triangles = new int[12 * columns] };
        for (var i = 0; i <= columns; i++)
        {
            var x = i * step - reach;
            var wave = 7 * MathF.Sin(x * 0.013f + depth) + 4 * MathF.Sin(x * 0.031f);
            for (var row = 0; row < 3; row++)
            {
                mesh.positions[3 * i + row] = new Vector3(x, row == 2 ? -400 : top + wave - row * fade, 0);
                mesh.colours[3 * i + row] = colour.WithAlpha(row == 0 ? 0 : 1).ToRgba32();
            }
            if (i == columns) break;
            var v = 3 * i;
            ReadOnlySpan<int> corners = [v, v + 3, v + 1, v + 1, v + 3, v + 4, v + 1, v + 4, v + 2, v + 2, v + 4, v + 5];
            corners.CopyTo(mesh.triangles.AsSpan(12 * i));
        }
        mesh.RecalculateBounds();
        backdrop.Far().Node(MistName, new Vector3(0, 0, depth))
            .Mesh(mesh, new Material("Mist", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2100 });
        return backdrop;
    }
}
