using System.Numerics;

namespace Vornhale.Content;

/// <summary>Surfaces in the world that carry a picture: posters, photos, maps.</summary>
static class FlatPictures
{
    static readonly Mesh s_square = new("square")
    {
        positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
        normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
        texCoords = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        triangles = [0, 1, 2, 0, 2, 3],
        bounds = new Bounds(new(-0.5f, -0.5f, 0), new(0.5f, 0.5f, 0)),
    };

    /// <summary>
    /// A flat child that faces the viewer; its scale is its size. With a <see cref="TextureResourceLoader"/> on it, it shows a picture by name.
    /// </summary>
    /// <param name="isCutOut">Whether transparent parts of the picture are transparent on the surface, too.</param>
    public static SceneObject Surface(this SceneObject o, string name, Vector3 at, float width, float height, Texture? texture = null, bool isCutOut = false)
    {
        var surface = o.Node(name, at).Mesh(s_square, new Material(name, Shading.Unlit) { MainTexture = texture, IsTransparent = isCutOut });
        surface.LocalScale = new Vector3(width, height, 1);
        return surface;
    }
}
