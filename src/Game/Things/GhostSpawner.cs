/*
 * While enabled, listens for hits on its hazard and, if a random draw succeeds, spawns a pooled
 * ghost at its own place and raises Spawned.
 */
namespace Vornhale.Game;

/// <summary>Now and then a ghost rises from a hazard that was hit.</summary>
public sealed class GhostSpawner : Component
{
    public Hazard? hazard;
    public GhostBehaviour? ghostPrefab;
    public float spawnChance = 0.25f;

    public static event Action? Spawned;

    protected override void OnEnabled()
    {
        // The hazard raises this once until it is enabled again, so each time allows one draw.
        if (hazard is not null) hazard.OnHitCallback += OnHitHazard;
    }

    protected override void OnDisabled()
    {
        if (hazard is not null) hazard.OnHitCallback -= OnHitHazard;
    }

    void OnHitHazard(bool wasDamageDone)
    {
        if (Rng.Value > spawnChance || ghostPrefab is null) return;
        Pool.Spawn(ghostPrefab, Object.Position, Object.Rotation);
        Spawned?.Invoke();
    }
}
