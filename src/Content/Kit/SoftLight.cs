/*
 * Builds round glows and shadows as small meshes whose softness comes from vertex alpha alone,
 * with no texture. AddPool makes the flat disc and hangs it on the given object as a new node;
 * AddHalo calls it for a disc of radius 1, then turns and stretches that node.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Light and shadows with soft edges.</summary>
static class SoftLight
{
    /// <summary>Light or a shadow that lies on something flat and fades towards its edge.</summary>
    public static SceneObject AddPool(SceneObject o, string name, Vector3 at, float radius, Colour colour, float strength, int order, Shading shading)
    {
        const int Sides = 30;
        // Vertices 0 to 29 form the inner ring, 30 to 59 the rim, and 60 is the centre, whose
        // position stays at zero.
        var mesh = new Mesh(name)
        {
            positions = new Vector3[2 * Sides + 1], colours = new uint[2 * Sides + 1], normals = new Vector3[2 * Sides + 1],
            triangles = new int[9 * Sides]
        };
        Array.Fill(mesh.normals, Vector3.UnitY);
        mesh.colours[2 * Sides] = colour.WithAlpha(strength).ToRgba32();
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            // At 0.45 of the radius 0.36 of the strength is left, where a straight fade would
            // leave 0.55, so the brightness gathers in the middle.
            var edge = new Vector3(cos * radius, 0, sin * radius);
            (mesh.positions[i], mesh.positions[i + Sides]) = (edge * 0.45f, edge);
            (mesh.colours[i], mesh.colours[i + Sides]) = (colour.WithAlpha(strength * 0.36f).ToRgba32(), colour.WithAlpha(0).ToRgba32());
            // Wraps round, so that side 29 joins vertex 0 and closes the disc.
            var next = (i + 1) % Sides;
            // One triangle from the centre to the inner ring and two across the band to the rim:
            // nine indices per side.
            ReadOnlySpan<int> corners = [2 * Sides, i, next, i, i + Sides, next + Sides, i, next + Sides, next];
            corners.CopyTo(mesh.triangles.AsSpan(9 * i));
        }
        mesh.RecalculateBounds();
        return o.Node(name, at).Mesh(mesh, new Material(name, shading) { IsTransparent = true, IsTwoSided = true, DrawOrder = order });
    }

    /// <summary>Like <see cref="AddPool"/>, but upright: a glow that faces the viewer.</summary>
    public static SceneObject AddHalo(SceneObject o, string name, Vector3 at, Vector2 size, Colour colour, float strength, int order = 2700,
        Shading shading = Shading.Glow)
    {
        // With radius 1, the scale below makes size the half-width and half-height.
        var halo = AddPool(o, name, at, 1, colour, strength, order, shading);
        (halo.LocalEulerAngles, halo.LocalScale) = (new(-90, 0, 0), new(size.X, 1, size.Y));
        return halo;
    }
}
