using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vornhale.Content;

/// <summary>
/// Pictures of figures for icons and portraits, painted on a background thread from the figure's own recipe, so that a thing looks the same in a list as in the
/// game.
/// </summary>
static class Likeness
{
    /// <summary>Samples along each side of a pixel.</summary>
    const int Fineness = 3;

    static readonly Vector3 s_sun = Vector3.Normalize(new(0.45f, 0.5f, -0.75f)), s_sunColour = new(0.42f, 0.35f, 0.24f), s_above = new(0.7f, 0.7f, 0.8f),
        s_below = new(0.5f, 0.46f, 0.62f);

    /// <param name="figure">Makes a new figure, which fills the picture and is dropped afterwards.</param>
    /// <param name="turn">Degrees by which the figure's front, which is along x, is turned towards the viewer.</param>
    public static Texture Of(string name, Func<SceneObject> figure, int size = 176, float turn = 35, float tilt = 8, float edge = 0.022f) =>
        new PaintedTexture(name, size, size, () =>
        {
            // The figure is made on this thread. Painting it takes long, so that is done on another.
            var model = Flatten(figure(), Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(-tilt, 0, 0) * Rotations.FromEuler(0, turn, 0)));
            return Task.Run(() => Paint(model, size, edge * size));
        })
        { isFinished = true };

    /// <summary>Head and shoulders in front of a disc, which cuts them off below; what stands on the head may reach beyond it.</summary>
    public static Texture Face(string name, Func<SceneObject> bust, Colour ground, float turn = 58)
    {
        const int size = 176, inner = 148;
        return new PaintedTexture(name, size, size, () =>
        {
            var model = Flatten(bust(), Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(-8, 0, 0) * Rotations.FromEuler(0, turn, 0)));
            return Task.Run(() => BeforeDisc(Paint(model, inner, 3.5f), inner, size, ground));
        })
        { isFinished = true };
    }

    /// <summary>A whole figure in front of a swirl of rays, as on a circus poster.</summary>
    public static Texture Poster(string name, Func<SceneObject> figure, Colour ground, Colour rays)
    {
        const int size = 512, inner = 470;
        return new PaintedTexture(name, size, size, () =>
        {
            var model = Flatten(figure(), Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(-4, 0, 0) * Rotations.FromEuler(0, 62, 0)));
            return Task.Run(() => Mix(Paint(model, inner, 8), inner, size, size - inner - 12, (x, y, front) =>
            {
                var ray = Math.Clamp(0.5f - Swirl(new(x - size / 2f, y - size * 0.4f), 14, 0.004f), 0, 1);
                return (front, Colour.Lerp(ground, rays, ray).ToVector4());
            }));
        })
        { isFinished = true };
    }

    /// <summary>Distance of a point from the edge of the nearest ray in a swirl round (0, 0); below zero inside the ray.</summary>
    /// <param name="bend">How far the rays bend on each unit of their way; 1 stands for the angle from one ray to the next.</param>
    public static float Swirl(Vector2 point, int rays, float bend)
    {
        var turn = MathF.Atan2(point.Y, point.X) / MathF.Tau * rays + point.Length() * bend;
        return (0.25f - MathF.Abs(turn - MathF.Floor(turn) - 0.5f)) * point.Length() * MathF.Tau / rays;
    }

    static uint[] BeforeDisc(uint[] figure, int inner, int size, Colour ground)
    {
        const float rim = 7;
        var radius = size * 0.46f;
        Vector2 middle = new(size / 2f, size - radius - 1);
        return Mix(figure, inner, size, size - inner - 8, (x, y, front) =>
        {
            var away = Vector2.Distance(new(x + 0.5f, y + 0.5f), middle);
            float disc = Math.Clamp(radius + 0.5f - away, 0, 1), glass = Math.Clamp(radius - rim + 0.5f - away, 0, 1);
            var behind = Vector4.Lerp(ScreenKit.Paper.ToVector4(), Colour.Lerp(ground, ScreenKit.DarkInk, 0.3f * y / size).ToVector4(), glass);
            return (y > middle.Y ? front * glass : front, behind with { W = disc });
        });
    }

    /// <param name="figure">
    /// Pixels of the figure, a square <paramref name="inner"/> wide. It is centred horizontally in the picture, which is <paramref name="size"/> wide.
    /// </param>
    /// <param name="top">Rows above the figure.</param>
    /// <param name="ground">
    /// Called with each pixel, and with the share of it that the figure covers. Returns the share that the figure should cover, and the colour behind it.
    /// </param>
    static uint[] Mix(uint[] figure, int inner, int size, int top, Func<int, int, float, (float Front, Vector4 Behind)> ground)
    {
        var pixels = new uint[size * size];
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                int fx = x - (size - inner) / 2, fy = y - top;
                var pixel = (uint)fx < (uint)inner && (uint)fy < (uint)inner ? figure[fy * inner + fx] : 0;
                var colour = new Vector4(pixel & 255, (pixel >> 8) & 255, (pixel >> 16) & 255, pixel >> 24) / 255;
                var (front, behind) = ground(x, y, colour.W);
                var alpha = front + behind.W * (1 - front);
                if (alpha == 0) continue;
                var mixed = (colour * front + behind * behind.W * (1 - front)) / alpha;
                pixels[y * size + x] = new Colour(mixed.X, mixed.Y, mixed.Z, alpha).ToRgba32();
            }
        }
        return pixels;
    }

    readonly record struct Facet(Vector3 A, Vector3 B, Vector3 C, Vector3 Colour);

    /// <summary>
    /// The figure's facets as the viewer sees them, already lit. Glass only shows the inside of its far wall, so that whatever it holds stays visible. Anything
    /// else that is see-through is left out.
    /// </summary>
    static List<Facet> Flatten(SceneObject figure, Matrix4x4 view)
    {
        var facets = new List<Facet>();
        foreach (var part in figure.GetAllBelow<MeshRenderer>(includeInactive: true))
        {
            var isGlass = part.SharedMaterial?.Shading == Shading.Ice;
            if (part.mesh is not { } mesh || (part.SharedMaterial is { IsTransparent: true } && !isGlass)) continue;
            var place = part.Object.WorldMatrix * view;
            var shines = part.SharedMaterial?.Shading == Shading.Unlit;
            for (var i = 0; i < mesh.CornerCount; i += 3)
            {
                Vector3 a = Corner(i), b = Corner(i + 1), c = Corner(i + 2);
                var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.normals[mesh.Corner(i)], place));
                if (isGlass) normal = -normal;
                if (normal.Z > 0.02f) continue;
                var paint = mesh.colours[mesh.Corner(i)];
                var colour = new Vector3(paint & 255, (paint >> 8) & 255, (paint >> 16) & 255) / 255;
                facets.Add(new Facet(a, b, c, shines ? colour
                    : colour * (Vector3.Lerp(s_below, s_above, normal.Y / 2 + 0.5f) + s_sunColour * Math.Max(0, Vector3.Dot(normal, s_sun)))));
            }

            Vector3 Corner(int i) => Vector3.Transform(mesh.positions[mesh.Corner(i)], place);
        }
        return facets;
    }

    static uint[] Paint(List<Facet> facets, int size, float edge)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var facet in facets)
            foreach (var corner in (ReadOnlySpan<Vector3>)[facet.A, facet.B, facet.C])
            {
                min = Vector2.Min(min, new(corner.X, corner.Y));
                max = Vector2.Max(max, new(corner.X, corner.Y));
            }
        var wide = size * Fineness;
        var scale = (size - 2 * edge - 2) * Fineness / Math.Max(0.01f, Math.Max(max.X - min.X, max.Y - min.Y));
        var middle = (min + max) / 2;
        var depths = Scratch<float>.Borrow(wide * wide);
        Array.Fill(depths, float.MaxValue, 0, wide * wide);

        // For each sample, the number of the facet that is visible there, counted from 1.
        var seen = Scratch<int>.Borrow(wide * wide);
        for (var i = 0; i < facets.Count; i++) Fill(ToPixels(facets[i].A), ToPixels(facets[i].B), ToPixels(facets[i].C), i + 1, depths, seen, wide, wide);
        var pixels = Finish(facets, seen, size, edge);
        Scratch<float>.Return(depths);
        Scratch<int>.Return(seen);
        return pixels;

        // Textures start with the top row.
        Vector3 ToPixels(Vector3 p) => new((p.X - middle.X) * scale + wide / 2f, wide / 2f - (p.Y - middle.Y) * scale, p.Z);
    }

    /// <summary>
    /// Writes a facet's number wherever the facet is the nearest one. The corners are given in pixels from the upper left corner, with their depth as z.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal static void Fill(Vector3 a, Vector3 b, Vector3 c, int number, float[] depths, int[] seen, int wide, int high)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-4f) return;

        // How the depth changes along a row, and from row to row.
        var alongX = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / area;
        var alongY = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / area;
        int top = Math.Max(0, (int)(Math.Min(a.Y, Math.Min(b.Y, c.Y)) + 0.5f)), low = Math.Min(high - 1, (int)(Math.Max(a.Y, Math.Max(b.Y, c.Y)) - 0.5f));
        for (var y = top; y <= low; y++)
        {
            float row = y + 0.5f, from = float.MaxValue, to = float.MinValue;
            Cross(a, b);
            Cross(b, c);
            Cross(c, a);
            int left = Math.Max(0, (int)MathF.Ceiling(from - 0.5f)), right = Math.Min(wide - 1, (int)MathF.Floor(to - 0.5f));

            // Rounding can leave a row that no edge crosses.
            if (left > right) continue;
            var depth = a.Z + (left + 0.5f - a.X) * alongX + (row - a.Y) * alongY;
            for (var at = y * wide + left; at <= y * wide + right; at++, depth += alongX)
            {
                if (depth >= depths[at]) continue;
                depths[at] = depth;
                seen[at] = number;
            }

            void Cross(Vector3 p, Vector3 q)
            {
                if (p.Y > row == q.Y > row) return;
                var x = p.X + (row - p.Y) / (q.Y - p.Y) * (q.X - p.X);
                (from, to) = (Math.Min(from, x), Math.Max(to, x));
            }
        }
    }

    /// <summary>Makes the picture smooth, with a dark edge around the figure.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint[] Finish(List<Facet> facets, int[] seen, int size, float edge)
    {
        var wide = size * Fineness;
        var cover = new float[size * size];
        var paint = new Vector3[size * size];
        for (var y = 0; y < wide; y++)
        {
            for (var x = 0; x < wide; x++)
            {
                if (seen[y * wide + x] is not (> 0 and var number)) continue;
                var at = y / Fineness * size + x / Fineness;
                cover[at]++;
                paint[at] += facets[number - 1].Colour;
            }
        }
        for (var i = 0; i < cover.Length; i++) cover[i] /= Fineness * Fineness;
        var away = DistanceTo(cover, size);
        var pixels = new uint[size * size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var alpha = Math.Max(cover[i], Math.Clamp(edge + 0.5f - away[i], 0, 1));
            if (alpha == 0) continue;
            var colour = cover[i] > 0 ? Vector3.Min(Vector3.One, paint[i] / (cover[i] * Fineness * Fineness)) : Vector3.Zero;
            pixels[i] = Colour.Lerp(ScreenKit.DarkInk, new Colour(colour.X, colour.Y, colour.Z), cover[i] / alpha).WithAlpha(alpha).ToRgba32();
        }
        return pixels;
    }

    /// <summary>How far each pixel is from the figure: passed on from neighbour to neighbour, once down and once up.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float[] DistanceTo(float[] cover, int size)
    {
        const float across = 1.41f;
        var away = Array.ConvertAll(cover, share => share > 0 ? 1 - share : float.MaxValue);
        for (var i = 0; i < away.Length; i++) away[i] = Nearest(i, -1);
        for (var i = away.Length - 1; i >= 0; i--) away[i] = Nearest(i, 1);
        return away;

        float Nearest(int i, int step)
        {
            int x = i % size, before = i + step * size;
            var nearest = away[i];
            if ((uint)(x + step) < (uint)size) nearest = Math.Min(nearest, away[i + step] + 1);
            if ((uint)before >= (uint)away.Length) return nearest;
            nearest = Math.Min(nearest, away[before] + 1);
            if (x > 0) nearest = Math.Min(nearest, away[before - 1] + across);
            return x + 1 < size ? Math.Min(nearest, away[before + 1] + across) : nearest;
        }
    }
}
