using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that stands behind the course: a house, a wood, a rock.</summary>
public sealed class BackgroundObject : Component
{
    public BackgroundLayer layer;

    /// <summary>How often it comes, compared with the others of its layer.</summary>
    public int occurances = 1;

    /// <summary>Room before the same may stand again.</summary>
    public FloatRange separation;

    /// <summary>How far the next one may overlap it.</summary>
    public float boundsTrimX;

    /// <summary>Stands on the course's height, not on the sky's ground.</summary>
    public bool matchTerrainHeight;

    /// <summary>Never shows its lower edge.</summary>
    public bool snapToScreenEdge;

    /// <summary>Kinds of chunk that must not lie before it.</summary>
    public List<string> terrainChunkBlackList = [];
    public bool randomiseRotation;
    public Bounds LocalBounds;

    protected override void OnAfterFrame()
    {
        if (!snapToScreenEdge || MainCamera.Instance is not { Camera: { } camera } main) return;
        var place = Object.Position;
        var distance = place.Z + LocalBounds.Max.Z - main.Object.Position.Z;
        var edge = camera.ViewportToWorld(new Vector3(0, main.FlipVertical ? 1 : 0, distance)).Y;
        var excess = place.Y + LocalBounds.Min.Y - edge;
        if (excess > 0) Object.Position = place with { Y = place.Y - excess };
    }
}
