using System.Numerics;

namespace Vornhale.Game;

// Spawners that are put into chunks and level objects by hand. Those that place things only do so while a mission exists.

/// <summary>Keeps other things from spawning on a stretch to its right.</summary>
public sealed class SpawnBlocker : Component
{
    public float distance = 10;
    public SpawnLayer spawnLayer;

    protected override void OnEnabled() => SpawnManager.GetInstance(spawnLayer)?.AddSpawnAvoidance(Object.Position,
        Object.Position + new Vector3(distance, 0, 0));
}

/// <summary>Queues a number of objects that follow one spawn rule. They can be placed from 100 units short of the seed onwards.</summary>
public sealed class SpawnSeed : Component
{
    const int Lead = 100;

    public SpawnParams? spawnParams;
    public SpawnManager.SpawnFlags spawnFlags;
    public int count;

    protected override void OnEnabled()
    {
        if (Mission.Instance is null || spawnParams is null || SpawnManager.GetInstance(SpawnLayer.Game) is not { } spawner) return;
        var x = (int)MathF.Floor(Object.Position.X);
        for (var i = 0; i < count; i++) spawner.QueueSpawn(spawnParams, spawnFlags, x - Lead);
    }
}

/// <summary>Places one of several things at its own position. The thing lives no longer than the spawner.</summary>
public sealed class RandomSpawner : Component
{
    public sealed class Item
    {
        public SpawnParams? spawnParams;
        public int weighting = 1;
    }

    public float chance = 1;
    public Item[] items = [];
    public SpawnManager.SpawnFlags spawnFlags;

    List<Item>? m_shuffledItems;
    SceneObject? m_instance;
    int m_loan;

    protected override void OnEnabled()
    {
        if (Mission.Instance is null || SpawnManager.GetInstance(SpawnLayer.Game) is not { } spawner || Rng.Value > chance) return;
        if (m_shuffledItems is null)
        {
            m_shuffledItems = [];
            foreach (var item in items)
                for (var i = 0; i < item.weighting; i++) m_shuffledItems.Add(item);
        }
        ListUtils.Shuffle(m_shuffledItems);
        foreach (var item in m_shuffledItems)
        {
            if (item.spawnParams is null) continue;
            m_instance = spawner.ManualSpawn(item.spawnParams, Object.Position, Object.Rotation, spawnFlags);
            if (m_instance is not null) break;
        }
        m_loan = Pool.LoanOf(m_instance);
    }

    protected override void OnDisabled()
    {
        Pool.Despawn(m_instance, m_loan);
        m_instance = null;
    }
}

/// <summary>Places a row of objects along its own right axis.</summary>
public sealed class TrajectorySpawner : Component
{
    public SpawnParams? spawnParams;
    public SpawnManager.SpawnFlags spawnFlags;
    public float totalDistance = 10;
    public float randomChance = 0.5f;

    protected override void OnEnabled()
    {
        if (Mission.Instance is null || spawnParams is null || SpawnManager.GetInstance(SpawnLayer.Game) is not { } spawner || Rng.Value > randomChance) return;
        var gap = Math.Max(1, 2 * spawnParams.Radius);
        var position = Object.Position;
        var covered = 0f;
        do
        {
            // The objects belong to the spawn manager, which moves them with the origin and removes them as their rule says.
            spawner.ManualSpawn(spawnParams, position, Quaternion.Identity, spawnFlags);
            position += Object.Right * gap;
            covered += gap;
        } while (covered < totalDistance);
    }
}
