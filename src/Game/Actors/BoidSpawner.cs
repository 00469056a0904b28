namespace Vornhale.Game;

/// <summary>A flock that comes in from beyond the right edge of the view.</summary>
public sealed class BoidSpawner : Component
{
    public Boid? prefab;
    public int count = 1;
    public float spawnRadius = 10;

    /// <summary>Depth of the flock, from here.</summary>
    public FloatRange spawnDepth;

    /// <summary>Where the flock's goal lies, from the middle of the flock.</summary>
    public FloatRange spawnTargetOffsetX;
}
