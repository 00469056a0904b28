using System.Numerics;

namespace Vornhale.Content;

/// <summary>Things to slide along that only one place has: a backbone, a mast. They are placed by their middle.</summary>
static class Rails
{
    /// <param name="category">The word by which stunts and goals know it.</param>
    /// <param name="line">The upper edge of the thing, along the slope.</param>
    /// <param name="wreck">The debris that flies when the hunter sweeps it away.</param>
    /// <param name="draw">Draws the thing around its upper edge, at depth 0.</param>
    public static SceneObject New(string name, string category, string wreck, (float X, float Y)[] line, Material material, Action<FacetMesh, Vector3[]> draw)
    {
        var (length, top) = (line[^1].X, line.Max(point => point.Y));
        var rail = Make.Template(name, Layers.Platform_PlayerRail).Edge(Surfaces.Wood, line)
            .With<PassableCollisionHandler>(handler => (handler.category, handler.isRail, handler.oneWay) = (category, true, true))
            .SweptAway(wreck);

        // A little further back than the riders, so that nobody who slides along below passes through the thing.
        rail.Node("figure", new(0, 0, 1)).Mesh(m => draw(m, Array.ConvertAll(line, point => new Vector3(point.X, point.Y, 0))), material);
        return rail.With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(length / 2 - 3, -8), new Vector2(length + 14, 42 + top)))
            .Centred(length);
    }
}
