using System.Numerics;

namespace Vornhale.Engine;

/// <summary>Triangles with a colour per corner. Built once, or rewritten again and again.</summary>
public sealed class Mesh(string name) : GraphicsAsset(name)
{
    public Vector3[] positions = [];
    public Vector3[] normals = [];
    public Vector2[] texCoords = [];

    /// <summary>In the format of <see cref="Colour.ToRgba32"/>.</summary>
    public uint[] colours = [];

    /// <summary>Three indices for each triangle. If left empty, every three corners form one.</summary>
    public int[] triangles = [];

    /// <summary>How many corners and triangle indices are in use; -1 for all.</summary>
    public int vertexCount = -1, indexCount = -1;

    public Bounds bounds;

    public override long ByteCount => (positions.Length + normals.Length) * 12L + texCoords.Length * 8L + (colours.Length + triangles.Length) * 4L;

    /// <summary>Number of corners of all triangles together: three for each.</summary>
    public int CornerCount => triangles.Length > 0
        ? indexCount < 0 ? triangles.Length : indexCount
        : vertexCount < 0 ? positions.Length : vertexCount;

    /// <summary>Index into <see cref="positions"/> and the other arrays, for one of the <see cref="CornerCount"/> corners.</summary>
    public int Corner(int i) => triangles.Length > 0 ? triangles[i] : i;

    /// <summary>
    /// Packs red, green and blue into one float, one byte each. This is how <see cref="Shading.DistanceField"/> gets the colour of outlines, in the z of
    /// normals.
    /// </summary>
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
