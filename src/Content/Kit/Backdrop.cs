using System.Numerics;

namespace Vornhale.Content;

/// <summary>What stays on the horizon, whatever the camera does: <c>Backdrop.New("ridges").Range(...).Mist(...)</c>.</summary>
static class Backdrop
{
    /// <summary>Ranges look the same again after so many units.</summary>
    const float Period = 760;

    /// <param name="flocks">Fly before the ranges and over the hillside.</param>
    public static SceneObject New(string name, params string[] flocks) => Make.Template(name)
        .With<SkyBox>(box => (box.maxOffsetUp, box.planeDistance) = (0, 60))
        .With<SkyObjectSpawner>(sky => sky.prefabs = [.. flocks.Select(path => AssetStore.Load<SkyObject>(path)!)]);

    /// <summary>For a clear night; fewer and fainter towards the horizon.</summary>
    /// <param name="tint">Of the coldest of them.</param>
    /// <param name="inView">Others are for photographs, which look back and up.</param>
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
            var size = 0.55f + 1.5f * FacetMesh.Hash(i, 3) * FacetMesh.Hash(i, 4);
            for (var corner = 0; corner < 4; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.PI / 2);
                mesh.positions[4 * i + corner] = at + size * new Vector3(cos, sin, 0);
                mesh.colours[4 * i + corner] = Colour.Lerp(tint, Colour.White, FacetMesh.Hash(i, 6)).WithAlpha(height * (0.35f + 0.65f * FacetMesh.Hash(i, 5))).ToRgba32();
            }
            ReadOnlySpan<int> corners = [4 * i, 4 * i + 1, 4 * i + 2, 4 * i, 4 * i + 2, 4 * i + 3];
            corners.CopyTo(mesh.triangles.AsSpan(6 * i));
        }
        mesh.RecalculateBounds();
        return mesh;
    }

    /// <param name="pace">How much of the rider's way it is left behind: the nearer, the more.</param>
    /// <param name="outline">Height at each x: <see cref="Peaks"/>, <see cref="Tables"/>, <see cref="Hills"/>, or your own, which has to repeat itself.</param>
    public static SceneObject Range(this SceneObject backdrop, string name, float depth, float foot, float pace, Func<float, float> outline, Colour light, Colour shade)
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
        var range = backdrop.Node(name, new Vector3(0, foot, depth)).Mesh(mesh.Build(name), new Material(name));
        if (pace > 0) range.With<PassingScenery>(passing => (passing.period, passing.share) = (Period, pace));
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

    /// <summary>Long soft backs.</summary>
    public static Func<float, float> Hills(int seed, float height) => x =>
        height * (0.5f + 0.3f * MathF.Sin(2 * x / Period * MathF.Tau + seed) + 0.2f * MathF.Sin(5 * x / Period * MathF.Tau + 2 * seed));

    /// <summary>The same for a whole width, and the same again after each period.</summary>
    static float Dice(float x, float width, int seed)
    {
        var column = MathF.Round(x / width) % (Period / width);
        return FacetMesh.Hash(column < 0 ? column + Period / width : column, seed);
    }

    /// <summary>Fills a valley: the ranges seem to stand in clouds.</summary>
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
        backdrop.Node("mist", new Vector3(0, 0, depth)).Mesh(mesh, new Material("Mist", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2100 });
        return backdrop;
    }
}
