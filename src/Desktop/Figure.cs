/*
 * Builds a tree in code and returns it as a new scene object with a renderer. Make stacks cones:
 * one for the trunk, then four green tiers, each with a smaller pale cone over it. Cone splits its
 * surface into triangles, and Tri appends their corners to three lists that must stay in step.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>A spruce on a mound.</summary>
static class Figure
{
    public static SceneObject Make()
    {
        var p = new List<Vector3>(); var n = new List<Vector3>(); var c = new List<uint>();
        void Tri(Vector3 a, Vector3 b, Vector3 d, Colour k)
        {
            // Corners are not shared between triangles, so each face keeps a normal of its own and
            // looks flat.
            var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
            p.Add(a); p.Add(b); p.Add(d);
            for (var i = 0; i < 3; i++) { n.Add(normal); c.Add(k.ToRgba32()); }
        }
        void Cone(Vector3 at, float r, float h, Colour k, int sides, float rot, float r2 = 0)
        {
            for (var i = 0; i < sides; i++)
            {
                float a0 = rot + i * MathF.Tau / sides, a1 = rot + (i + 1) * MathF.Tau / sides;
                Vector3 a = at + new Vector3(MathF.Cos(a0) * r, 0, MathF.Sin(a0) * r), b = at + new Vector3(MathF.Cos(a1) * r, 0, MathF.Sin(a1) * r);
                Vector3 d = at + new Vector3(MathF.Cos(a0) * r2, h, MathF.Sin(a0) * r2), e = at + new Vector3(MathF.Cos(a1) * r2, h, MathF.Sin(a1) * r2);
                Tri(a, d, b, k);
                // With r2 at 0, d and e coincide in the tip: this triangle would have no area, and
                // its normal would be NaN.
                if (r2 > 0) Tri(b, d, e, k);
                Tri(b, at, a, k);
            }
        }
        Cone(new(0, 0, 0), 0.32f, 1.4f, Colour.Hex("#5C3E42"), 6, 0, 0.26f);
        for (var i = 0; i < 4; i++)
        {
            float y = 1 + i * 1.25f, r = 1.9f - i * 0.42f;
            Cone(new(0, y, 0), r, 1.9f, Colour.Lerp(Colour.Hex("#225462"), Colour.Hex("#3A7C76"), i / 3f), 8, i * 0.4f);
            // At 0.72 up, the green cone has narrowed to about 0.62 r, so 0.66 r lets the snow
            // stick out.
            Cone(new(0.06f, y + 0.72f, 0.05f), r * 0.66f, 1.25f, Colour.Hex("#EEF0FF"), 8, i * 0.4f);
        }
        var mesh = new Mesh("spruce") { positions = [.. p], normals = [.. n], colours = [.. c], triangles = [.. Enumerable.Range(0, p.Count)] };
        mesh.RecalculateBounds();
        var o = new SceneObject("Spruce");
        var renderer = o.Add<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.SharedMaterial = new Material("Lit");
        return o;
    }
}
