using System.Numerics;

namespace Vornhale.Engine;

/// <summary>One thing to draw, ready for the platform.</summary>
public struct DrawItem
{
    public Mesh mesh;
    public Material material;
    public Matrix4x4 world;
    public Colour tint;

    /// <summary>Draw order of the material, then the distance: what is sorted by.</summary>
    public long sortKey;
}

/// <summary>What a camera tells the platform before its items.</summary>
public struct CameraView
{
    public Matrix4x4 view, projection;
    public Vector3 eye;
    public ClearMode clear;
    public Colour clearColour;
    public RenderTexture? target;

    /// <summary>The picture is mirrored, so front and back of triangles change places.</summary>
    public bool flipsCulling;
}

/// <summary>Collects what the cameras see and hands it to the platform. Also takes meshes for a single frame.</summary>
public static class Drawing
{
    /// <summary>Draws a mesh for this frame only, in every camera that sees the layer.</summary>
    public static void Mesh(Mesh mesh, Material material, in Matrix4x4 world, int layer = 0) => throw new NotImplementedException();

    internal static void DrawFrame() { }
}
