namespace Vornhale.Game;

/// <summary>Lines the spline of its object with things.</summary>
public sealed class SplineObjectSpawner : Component
{
    public List<SplineObject> objects = [];
    public int previewRandomSeed;

    /// <summary>Where the first one stands.</summary>
    public FloatRange initialSpawnX;

    public void SpawnObjects() { }

    public void DespawnObjects() { }
}
