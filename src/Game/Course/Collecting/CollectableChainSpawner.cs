using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Spawns a chain of collectables at its own position, with a probability of <see cref="spawnChance"/>. Does nothing while <see cref="Mission.hasHungChains"/>
/// is off.
/// </summary>
public sealed class CollectableChainSpawner : Component
{
    public CollectableChain? prefab;
    public float spawnChance = 0.5f;

    CollectableManager.PositionNode[] m_positionNodes = [];
    Action m_spawn = null!;

    protected override void OnCreated()
    {
        m_positionNodes = new CollectableManager.PositionNode[prefab?.NodeCount ?? 0];
        m_spawn = SpawnCollectables;
    }

    protected override void OnEnabled()
    {
        if (prefab is not null && Rng.Value <= spawnChance) CallLater(m_spawn, 0);
    }

    protected override void OnDisabled() => CancelCalls();

    void SpawnCollectables()
    {
        if (Mission.Instance is { hasHungChains: false }) return;
        for (var i = 0; i < m_positionNodes.Length; i++)
            m_positionNodes[i] = new CollectableManager.PositionNode { position = Object.Position + Object.Right * (i * prefab!.radius), normal = Object.Up };
        CollectableManager.Instance?.SpawnChain(prefab!, m_positionNodes);
    }
}

/// <summary>Keeps a rectangle free of the chains that <see cref="CollectableManager"/> hangs in the air.</summary>
public sealed class CollectableClearRegion : Component
{
    public Vector2 offset, size;

    /// <summary>Worked out from where the region is now, so that it stays right when the origin shifts.</summary>
    public Bounds WorldBounds
    {
        get
        {
            var centre = Object.Position + new Vector3(offset, 0);
            var half = new Vector3(size / 2, 0);
            return new Bounds(centre - half, centre + half);
        }
    }

    protected override void OnEnabled() => CollectableManager.Instance?.AddClearRegion(this);

    protected override void OnDisabled() => CollectableManager.Instance?.RemoveClearRegion(this);
}
