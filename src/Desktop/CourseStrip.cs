using System.Numerics;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Desktop;

/// <summary>
/// Shows the pieces of a course, end to end. "Courses/frost_peaks" stands for all pieces, "Courses/frost_peaks/kicker" for every shape of one.
/// </summary>
public sealed class CourseStrip : Component
{
    /// <summary>What a picture has to show: the track and what stands on it, and not the mountain down to its foot.</summary>
    public Bounds Track { get; private set; }

    /// <summary>Null if the path names neither a course nor a piece of one.</summary>
    public static SceneObject? Place(string path)
    {
        var whole = AssetStore.Load<TerrainChunkSet>(path);
        var end = path.LastIndexOf('/');
        if ((whole ?? AssetStore.Load<TerrainChunkSet>(path[..Math.Max(0, end)])) is not { } course) return null;
        var variants = course.GetAllChunks().Where(chunk => whole is not null || chunk.Name == path[(end + 1)..]).SelectMany(chunk => chunk.variants).ToList();
        if (variants.Count == 0) return null;

        // Makes sure that there is a pool, as whatever grows beside the track comes from it.
        if (Pool.Instance is null) new SceneObject("Pool").Add<Pool>();
        var strip = new SceneObject(path).Add<CourseStrip>();
        var (position, track) = (Vector3.Zero, new Bounds(Vector3.Zero, Vector3.Zero));
        foreach (var variant in variants)
        {
            variant.mesh!.Copy(position, Quaternion.Identity, strip.Object);
            foreach (var segment in variant.segments)
                track.Add(new Bounds(position + segment.position - new Vector3(0, 9, 0), position + segment.position + new Vector3(0, 14, 0)));
            position += new Vector3(variant.length, variant.heightDelta, 0);
        }
        strip.Track = track;
        return strip.Object;
    }

    /// <summary>Returns the paths of all pieces if the path is that of a course. Otherwise, returns the path itself.</summary>
    public static IEnumerable<string> Parts(string path) => AssetStore.Load<TerrainChunkSet>(path) is { } course ? course.GetAllChunks()
        .Select(chunk => $"{path}/{chunk.Name}") : [path];
}
