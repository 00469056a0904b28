using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that stands behind the course, such as a church or an oak.</summary>
public sealed class BackgroundObject : Component
{
    public BackgroundLayer layer;

    /// <summary>How often the object appears, compared with the others on its layer.</summary>
    public int occurances = 1;

    /// <summary>Distance until the same object may appear again.</summary>
    public FloatRange separation;

    /// <summary>How far the next object may overlap this one.</summary>
    public float boundsTrimX;

    /// <summary>Whether the object stands at the height of the course, and not on the far ground.</summary>
    public bool matchTerrainHeight;

    /// <summary>Moves the object down if its lower edge would be visible.</summary>
    public bool snapToScreenEdge;

    /// <summary>Kinds of chunk that the object must not stand behind.</summary>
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
