using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Triangles with a colour per corner. Built once, or rewritten every frame in arrays that are made once.</summary>
public sealed class Mesh(string name) : GraphicsAsset(name)
{
    public Vector3[] positions = [];
    public Vector3[] normals = [];
    public Vector2[] texCoords = [];

    /// <summary>As <see cref="Colour.ToRgba32"/> gives them.</summary>
    public uint[] colours = [];

    /// <summary>Left empty, each three corners are one.</summary>
    public int[] triangles = [];

    /// <summary>How many corners and triangle indices are in use; -1 for all.</summary>
    public int vertexCount = -1, indexCount = -1;

    public Bounds bounds;

    public override long ByteCount => (positions.Length + normals.Length) * 12L + texCoords.Length * 8L + (colours.Length + triangles.Length) * 4L;

    /// <summary>How many corners its triangles have together.</summary>
    public int CornerCount => triangles.Length > 0
        ? indexCount < 0 ? triangles.Length : indexCount
        : vertexCount < 0 ? positions.Length : vertexCount;

    /// <summary>Place of a triangle's corner in the arrays.</summary>
    public int Corner(int i) => triangles.Length > 0 ? triangles[i] : i;

    /// <summary>A colour as one exact float, for the outline that <see cref="Shading.DistanceField"/> reads from a normal's z.</summary>
    public static float PackRgb(Colour colour) => colour.ToRgba32() & 0xFFFFFF;

    public void RecalculateBounds()
    {
        var count = vertexCount < 0 ? positions.Length : vertexCount;
        bounds = count == 0 ? default : Bounds.Around(positions.AsSpan(0, count));
    }

    protected override void DropOriginal()
    {
        (positions, normals, texCoords) = ([], [], []);
        (colours, triangles) = ([], []);
    }
}
