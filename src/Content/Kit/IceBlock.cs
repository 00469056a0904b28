using System.Numerics;

namespace Vornhale.Content;

/// <summary>Ice around anything that is frozen in: a block, roughly cut, standing on its origin.</summary>
static class IceBlock
{
    // The outline of the block from the front, in a square of size 1: corners knocked off, no side quite straight.
    static readonly Vector2[] s_outline =
    [
        new(0.07f, 0), new(0.5f, -0.01f), new(0.94f, 0.005f), new(1, 0.07f), new(0.985f, 0.45f), new(1, 0.86f),
        new(0.91f, 0.985f), new(0.55f, 1.01f), new(0.12f, 0.98f), new(0.005f, 0.89f), new(0.02f, 0.5f), new(0, 0.09f),
    ];

    /// <summary>A new material for each block, as its cracks are its own. <see cref="Shading.Ice"/> says which values spread them.</summary>
    public static Material Material() => new("Ice", Shading.Ice) { Colour = Colour.Hex("#9FE0FF"), IsTransparent = true, IsTwoSided = true, DrawOrder = 2600 };

    public static Mesh Build(string name, float width, float height, float depth)
    {
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var edges = new List<Vector2>();
        var size = new Vector3(width, height, depth);

        // From the back to the front, so that the far sides show through the near ones.
        Face(0.5f, Vector3.UnitZ);
        for (var i = 0; i < s_outline.Length; i++)
        {
            Side(i, 0.5f, 1, 0.1f, 0.2f);
            Side(i, 0.1f, 0.2f, -0.5f, 1);
        }
        Face(-0.5f, -Vector3.UnitZ);

        var mesh = new Mesh(name)
        {
            positions = [.. positions],
            normals = [.. normals],
            texCoords = [.. edges],
            isFinished = true,
        };
        mesh.RecalculateBounds();
        return mesh;

        // A little narrower towards the top and the back.
        Vector3 At(int corner, float z)
        {
            var p = s_outline[corner % s_outline.Length];
            return new Vector3((p.X - 0.5f) * (1 - 0.06f * p.Y) * (1 - 0.05f * (z + 0.5f)), p.Y, z) * size;
        }

        // Uneven, or it would look like a picture frame.
        float EdgeAt(int corner) => 0.955f + 0.1f * FacetMesh.Hash(corner % s_outline.Length, 3);

        void Face(float z, Vector3 outward)
        {
            var middle = new Vector3(0, 0.5f, z) * size;
            for (var i = 0; i < s_outline.Length; i++) Triangle(middle, 0, At(i, z), EdgeAt(i), At(i + 1, z), EdgeAt(i + 1), outward);
        }

        void Side(int i, float backZ, float backEdge, float frontZ, float frontEdge)
        {
            Vector3 a = At(i, backZ), b = At(i + 1, backZ), c = At(i + 1, frontZ), d = At(i, frontZ);
            var outward = (a + b) / 2 - new Vector3(0, height / 2, a.Z);
            Triangle(a, backEdge, b, backEdge, c, frontEdge, outward);
            Triangle(a, backEdge, c, frontEdge, d, frontEdge, outward);
        }

        void Triangle(Vector3 a, float edgeA, Vector3 b, float edgeB, Vector3 c, float edgeC, Vector3 outward)
        {
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            if (Vector3.Dot(normal, outward) < 0) (b, edgeB, c, edgeC, normal) = (c, edgeC, b, edgeB, -normal);
            positions.AddRange([a, b, c]);
            normals.AddRange([normal, normal, normal]);
            edges.AddRange([new(edgeA, 0), new(edgeB, 0), new(edgeC, 0)]);
        }
    }
}
