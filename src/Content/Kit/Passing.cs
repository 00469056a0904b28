using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Scenery that riders pass, behind the course: <c>Passing.New("chapel", BackgroundLayer.Near, width: 20, depth: 58, new(300, 900), o => ...)</c>. A place
/// lists it under <see cref="Place.Scenery"/>.
/// </summary>
static class Passing
{
    [Asset("Managers/BackgroundSpawnManager")]
    static SceneObject Manager() => SceneObject.NewTemplate("BackgroundSpawnManager").With<BackgroundSpawnManager>();

    /// <param name="width">Width of the room that it has to itself.</param>
    /// <param name="depth">
    /// How far behind the track it is, at least 50. Height 0 is the ground there. As the thing stands on a slope, draw it well down into the ground.
    /// </param>
    /// <param name="gap">Distance after which the next of its kind may follow.</param>
    /// <param name="rise">The same as the <see cref="Land.Rise"/> of the place.</param>
    public static SceneObject New(string name, BackgroundLayer layer, float width, float depth, FloatRange gap, Action<SceneObject> draw, float rise = 0.2f)
    {
        var o = Make.Template(name).With<BackgroundObject>(thing =>
        {
            (thing.layer, thing.separation, thing.matchTerrainHeight) = (layer, gap, true);
            thing.LocalBounds = new Bounds(new Vector3(-width / 2, 0, depth), new Vector3(width / 2, 20, depth));
        });
        o.Add<OnHillside>();
        return o.Child("figure", new Vector3(0, SlopeSurface.Climb(depth, rise), depth), draw);
    }

    /// <summary>
    /// Moves scenery from the height of the track to the height of the hillside. This far up, the hillside ignores the track's jumps and hollows, and runs
    /// straight from end to end of each piece.
    /// </summary>
    sealed class OnHillside : Component
    {
        protected override void OnEnabled()
        {
            if (Terrain.Instance is not { } terrain) return;
            var place = Object.Position;
            for (var i = 0; i < terrain.Chunks.Count; i++)
            {
                var piece = terrain.Chunks[i];
                var share = (place.X - piece.position.X) / piece.variant.length;
                if (share is >= 0 and <= 1) Object.Position = place with { Y = piece.position.Y + share * piece.variant.heightDelta };
            }
        }
    }

    /// <summary>Makes scenery that hangs in the sky, far behind the course.</summary>
    public static SceneObject Aloft(string name, float width, float depth, float height, FloatRange gap, Action<SceneObject> draw)
    {
        var o = New(name, BackgroundLayer.Distant, width, depth, gap, draw, rise: 0);
        o.Get<BackgroundObject>()!.matchTerrainHeight = false;
        o[0].LocalPosition = new Vector3(0, height, depth);
        return o;
    }

    public static SceneObject NotOver(this SceneObject scenery, params IEnumerable<string> slopes)
    {
        scenery.Get<BackgroundObject>()!.terrainChunkBlackList = [.. slopes];
        return scenery;
    }
}
