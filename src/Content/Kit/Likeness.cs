using System.Numerics;

namespace Vornhale.Content;

/// <summary>Pictures of figures for icons and portraits, painted beside the game from the figure's own recipe: what a thing looks like in a list is what it looks like.</summary>
static class Likeness
{
    /// <summary>Samples along each side of a pixel.</summary>
    const int Fineness = 3;

    static readonly Colour s_edge = Colour.Hex("#232A5C");
    static readonly Vector3 s_sun = Vector3.Normalize(new(0.45f, 0.5f, -0.75f)), s_sunColour = new(0.5f, 0.42f, 0.3f), s_above = new(0.72f, 0.72f, 0.82f), s_below = new(0.5f, 0.46f, 0.62f);

    /// <param name="figure">Makes it anew. It fills the picture, and is let go afterwards.</param>
    /// <param name="turn">Degrees by which it shows its front, which is x.</param>
    public static Texture Of(string name, Func<SceneObject> figure, int size = 176, float turn = 35, float tilt = 8, float edge = 0.022f) =>
        new PaintedTexture(name, size, size, () =>
        {
            // Figures can only be made here; the long part is done elsewhere.
            var model = Flatten(figure(), Matrix4x4.CreateFromQuaternion(Rotations.FromEuler(-tilt, 0, 0) * Rotations.FromEuler(0, turn, 0)));
            return Task.Run(() => Paint(model, size, edge * size));
        })
        { isFinished = true };

    readonly record struct Facet(Vector3 A, Vector3 B, Vector3 C, Vector3 Colour);

    /// <summary>As the viewer has it before him, already lit.</summary>
    static List<Facet> Flatten(SceneObject figure, Matrix4x4 view)
    {
        var facets = new List<Facet>();
        foreach (var part in figure.GetAllBelow<MeshRenderer>(includeInactive: true))
        {
            if (part.mesh is not { } mesh || part.SharedMaterial is { IsTransparent: true }) continue;
            var place = part.Object.WorldMatrix * view;
            var shines = part.SharedMaterial?.Shading == Shading.Unlit;
            for (var i = 0; i < mesh.triangles.Length; i += 3)
            {
                Vector3 a = Corner(i), b = Corner(i + 1), c = Corner(i + 2);
                var normal = Vector3.Normalize(Vector3.TransformNormal(mesh.normals[mesh.triangles[i]], place));
                if (normal.Z > 0.02f) continue;
                var paint = mesh.colours[mesh.triangles[i]];
                var colour = new Vector3(paint & 255, (paint >> 8) & 255, (paint >> 16) & 255) / 255;
                facets.Add(new Facet(a, b, c, shines ? colour : colour * (Vector3.Lerp(s_below, s_above, normal.Y / 2 + 0.5f) + s_sunColour * Math.Max(0, Vector3.Dot(normal, s_sun)))));
            }

            Vector3 Corner(int i) => Vector3.Transform(mesh.positions[mesh.triangles[i]], place);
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
        var depths = new float[wide * wide];
        var colours = new Vector3[wide * wide];
        Array.Fill(depths, float.MaxValue);
        foreach (var facet in facets) Fill(facet with { A = ToPixels(facet.A), B = ToPixels(facet.B), C = ToPixels(facet.C) }, depths, colours, wide);
        return Finish(depths, colours, size, edge);

        // Textures begin with their upper row.
        Vector3 ToPixels(Vector3 p) => new((p.X - middle.X) * scale + wide / 2f, wide / 2f - (p.Y - middle.Y) * scale, p.Z);
    }

    static void Fill(in Facet facet, float[] depths, Vector3[] colours, int wide)
    {
        var (a, b, c, colour) = facet;
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-4f) return;
        int left = Math.Max(0, (int)Math.Min(a.X, Math.Min(b.X, c.X))), right = Math.Min(wide - 1, (int)Math.Max(a.X, Math.Max(b.X, c.X)));
        int top = Math.Max(0, (int)Math.Min(a.Y, Math.Min(b.Y, c.Y))), low = Math.Min(wide - 1, (int)Math.Max(a.Y, Math.Max(b.Y, c.Y)));
        for (var y = top; y <= low; y++)
        {
            for (var x = left; x <= right; x++)
            {
                float px = x + 0.5f, py = y + 0.5f;
                var u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
                var v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
                if (u < 0 || v < 0 || u + v > 1) continue;
                var depth = u * a.Z + v * b.Z + (1 - u - v) * c.Z;
                var at = y * wide + x;
                if (depth >= depths[at]) continue;
                depths[at] = depth;
                colours[at] = colour;
            }
        }
    }

    /// <summary>Smooth, with a dark edge around it.</summary>
    static uint[] Finish(float[] depths, Vector3[] colours, int size, float edge)
    {
        var wide = size * Fineness;
        var cover = new float[size * size];
        var paint = new Vector3[size * size];
        for (var i = 0; i < depths.Length; i++)
        {
            if (depths[i] == float.MaxValue) continue;
            var at = i / wide / Fineness * size + i % wide / Fineness;
            cover[at]++;
            paint[at] += colours[i];
        }
        var pixels = new uint[size * size];
        var reach = (int)MathF.Ceiling(edge);
        for (var i = 0; i < pixels.Length; i++)
        {
            var body = cover[i] / (Fineness * Fineness);
            var alpha = body;
            for (var dy = -reach; dy <= reach && alpha < 1; dy++)
            {
                for (var dx = -reach; dx <= reach; dx++)
                {
                    int x = i % size + dx, y = i / size + dy;
                    if (x < 0 || y < 0 || x >= size || y >= size || cover[y * size + x] == 0) continue;
                    alpha = Math.Max(alpha, Math.Min(cover[y * size + x] / (Fineness * Fineness), Math.Clamp(edge + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1)));
                }
            }
            if (alpha == 0) continue;
            var colour = body > 0 ? Vector3.Min(Vector3.One, paint[i] / cover[i]) : Vector3.Zero;
            pixels[i] = Colour.Lerp(s_edge, new Colour(colour.X, colour.Y, colour.Z), body / alpha).WithAlpha(alpha).ToRgba32();
        }
        return pixels;
    }
}
