using System.Numerics;

namespace Vornhale.Content;

// Whatever grows here was here before there were flowers.
static partial class FossilValley
{
    static readonly Colour s_leaf = Colour.Hex("#3C7A55"), s_leafLight = Colour.Hex("#8DB75A"), s_tip = Colour.Hex("#C6D45E"), s_stem = Colour.Hex("#7A4E42");

    /// <summary>Low plants near the track, so that the rider stands out, and tall ones further up the hill.</summary>
    static void Grow(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        if (foot.Z < 23) Fern(mesh, foot, width, height, turn);
        else TreeFern(mesh, foot, width, height, turn);
    }

    /// <summary>Larger plants than <see cref="Grow"/> draws, for where nobody ever thinned them out.</summary>
    static void Overgrow(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        if (foot.Z < 18) Fern(mesh, foot, 1.3f * width, 1.4f * height, turn);
        else TreeFern(mesh, foot, 1.35f * width, 1.9f * height, turn);
    }

    static void Fern(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        for (var i = 0; i < 7; i++)
            Frond(mesh, foot, turn + i * MathF.Tau / 7, 1.9f * width * (0.85f + 0.3f * FacetMesh.Hash(i, turn)), 0.9f * height / width, 0.5f,
                Colour.Lerp(s_leaf, s_leafLight, 0.35f * FacetMesh.Hash(turn, i)), s_leafLight);
    }

    static void TreeFern(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        var tall = (2.6f + 2.4f * FacetMesh.Hash(turn, 8)) * height;
        mesh.Cone(foot - new Vector3(0, 0.6f, 0), 0.36f * width, tall + 0.6f, s_stem, 5, turn, 0.2f * width);
        var shade = Colour.Lerp(s_leaf, s_leafLight, 0.35f * FacetMesh.Hash(turn, 5));
        for (var i = 0; i < 7; i++)
            Frond(mesh, foot + new Vector3(0, tall, 0), turn + i * MathF.Tau / 7, 3 * width * (0.88f + 0.24f * FacetMesh.Hash(i, turn)), 0.9f, 0.8f, shade,
                s_tip);
    }

    /// <summary>A leaf that is folded along its middle. It rises, bends over, and hangs down.</summary>
    static void Frond(FacetMesh mesh, Vector3 foot, float turn, float length, float rise, float droop, Colour colour, Colour tip, float width = 0.3f)
    {
        var (sin, cos) = MathF.SinCos(turn);
        Vector3 way = new(cos, 0, sin), viewer = new(0, 0.7f, -1);
        ReadOnlySpan<Vector3> spine = [foot, foot + length * new Vector3(0.42f * cos, rise * 0.42f, 0.42f * sin),
            foot + length * new Vector3(0.88f * cos, rise * 0.42f - droop * 0.28f, 0.88f * sin),
            foot + length * new Vector3(1.12f * cos, -droop * 0.75f, 1.12f * sin)];
        ReadOnlySpan<float> widths = [0.05f * length, width * length, 0.84f * width * length, 0];
        for (var k = 0; k < 3; k++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 edge = new(-side * way.Z, -0.55f, side * way.X);
                var shade = Colour.Lerp(colour, tip, k * 0.42f);
                if (side > 0) shade = Colour.Lerp(shade, s_leaf, 0.25f);

                // The facets always face the viewer, as a leaf is a single layer without a back.
                mesh.Triangle(spine[k], spine[k] + edge * widths[k], spine[k + 1], shade, viewer);
                if (k < 2) mesh.Triangle(spine[k] + edge * widths[k], spine[k + 1] + edge * widths[k + 1], spine[k + 1], shade, viewer);
                else mesh.Triangle(spine[k] + edge * widths[k], spine[k + 1], spine[k], shade, viewer);
            }
    }

    /// <summary>A young leaf, still rolled up. Its top curls to the right.</summary>
    static void Curl(FacetMesh mesh, Vector3 foot, float size, Colour colour, Colour tip)
    {
        var top = foot + size * new Vector3(0.4f, 3.1f, 0);
        mesh.Curve(foot, foot + size * new Vector3(-0.1f, 1.3f, 0), top - size * new Vector3(0.1f, 1, 0), top, 0.27f * size, 0.22f * size, colour, 3);
        Spiral(mesh, top + size * new Vector3(0.85f, 0, 0), 0.85f * size, MathF.PI, 17, colour, tip);
    }

    /// <summary>A spiral that winds inwards, clockwise.</summary>
    static void Spiral(FacetMesh mesh, Vector3 middle, float radius, float from, int parts, Colour colour, Colour inner, float thickness = 0.3f)
    {
        var last = At(0);
        for (var i = 1; i <= parts; i++)
        {
            var next = At(i);
            mesh.Limb(last.At, next.At, last.Reach * thickness, next.Reach * thickness, Colour.Lerp(colour, inner, i / (float)parts), 5);
            last = next;
        }

        (Vector3 At, float Reach) At(int i)
        {
            var reach = radius * MathF.Exp(-i * 0.13f);
            var (sin, cos) = MathF.SinCos(from - i * 0.56f);
            return (middle + new Vector3(cos, sin, 0) * reach, reach);
        }
    }

    static SceneObject Growth(string name, Action<FacetMesh> draw) => Make.Template(name).Mesh(draw).Grows(0.75f, 1.3f);

    /// <summary>A tuft of fern for the very edge of the track, above the cut face.</summary>
    [Asset(Scenery + "tuft")]
    static SceneObject Tuft() => Growth("tuft", m => Fern(m, new(0, -0.1f, 0), 0.62f, 0.5f, 2));

    [Asset(Scenery + "curls")]
    static SceneObject Curls() => Growth("curls", m =>
    {
        var stem = Colour.Hex("#4F8A4C");
        Curl(m, new(0, -0.4f, 0), 1.35f, stem, s_tip);
        Curl(m, new(2.4f, -0.9f, 1), 0.95f, stem, s_tip);
        Curl(m, new(-1.6f, 0, 1.4f), 0.8f, stem, s_tip);
        Fern(m, new(0.7f, -0.5f, 0.4f), 0.9f, 0.8f, 5);
    });

    /// <summary>A dead tree that the last lava left standing.</summary>
    static void Snag(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        Colour bark = Colour.Hex("#5C4656"), light = Colour.Hex("#7E6270");
        var top = foot + new Vector3(0.5f * MathF.Sin(turn), 4.6f * height, 0);
        mesh.Limb(foot - new Vector3(0, 0.5f, 0), top, 0.36f * width, 0.1f * width, bark, 5);
        for (var i = 0; i < 3; i++)
        {
            var from = Vector3.Lerp(foot, top, 0.42f + 0.17f * i);
            mesh.Limb(from, from + new Vector3((i % 2 * 2 - 1) * (1.6f - 0.3f * i) * width, 1.1f * height, 0.3f), 0.14f * width, 0.03f, light, 4);
        }
    }
}
