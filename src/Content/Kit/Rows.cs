using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Puts things in a row along a line, different ones each time: <c>slope.Lined(12, 104, 5, 2.7f, Scenery + "vigil_candle", Scenery + "vigil_pumpkin")</c>.
/// </summary>
static class Rows
{
    const float Step = 8;

    /// <param name="depth">How far behind the track's middle.</param>
    /// <param name="above">Height above the ground there.</param>
    public static Slope Lined(this Slope slope, float from, float to, float depth, float above, params string[] things) => slope.Along((piece, line) =>
    {
        var end = MathF.Min(to, line.Length);
        var way = new Vector2[(int)((end - from) / Step) + 1];
        for (var i = 0; i < way.Length; i++) way[i] = line.Point(from + i * Step) + new Vector2(0, above + SlopeSurface.Climb(depth, 0.2f));
        piece.Row(way, depth, things);
    });

    /// <param name="way">Points of the row, from left to right.</param>
    /// <param name="things">Each with a <see cref="SplineObject"/>, made by <see cref="InRow"/>.</param>
    public static void Row(this SceneObject parent, ReadOnlySpan<Vector2> way, float depth, params string[] things)
    {
        var (start, nodes) = (way[0], new List<Spline.Node>());
        foreach (var place in way) nodes.Add(new() { pos = place - start, autoTangent = true });
        parent.Node("row", new Vector3(start, depth)).With<Spline>(spline => spline.nodes = nodes).With<SplineObjectSpawner>(row =>
        {
            row.initialSpawnX = new FloatRange(1, 5);
            row.objects = [.. things.Select(thing => AssetStore.Load<SceneObject>(thing)!.Get<SplineObject>()!)];
        });
    }

    /// <param name="often">How often the thing comes, compared with the others in its row.</param>
    public static SceneObject InRow(this SceneObject thing, float minGap, float maxGap, int often = 1) => thing.With<SplineObject>(one =>
        (one.separation, one.occurances, one.matchSplineRotation) = (new FloatRange(minGap, maxGap), often, false));
}
