using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Hangs chains of coins and other collectables along the path of a fast skier. To find that path, a probe slides along the ground ahead of the view, and
/// leaves it over crests. The settings of a chain say how far it may follow the probe through the air.
/// </summary>
public sealed partial class CollectableManager : Singleton<CollectableManager>
{
    public struct PositionNode
    {
        public Vector3 position, normal;

        /// <summary>Has no effect: only the probe itself asks how high it flies.</summary>
        public float heightAboveGround;
    }

    public sealed class CollectableSpawnState
    {
        public CollectableChain chainPrefab = null!;
        public bool enabled;
        public float distanceToNextSpawn, distanceSinceLastSpawn;
        public PositionNode[] nextSpawnNodes = [];
        public int nextSpawnNodeCount;
        public Vector3 betweenSpawnPosition;
        public float betweenSpawnDistance;
        public float endClearanceDistance;
        public float separationMultiplier = 1;
    }

    public LayerMask collisionLayerMask = LayerMask.Of(Layers.Terrain);
    public int maxSpawnAheadDistance = 20, minSpawnAheadDistance = 2;
    public float stepDistance = 1;
    public float maxHeightStepDistance = 5, minHeightStepDistance = 1;
    public FloatRange validAngleRange = new(-45, 45);
    public float speed = 40;
    public float gravity = -9.8f;

    /// <summary>Gravity of the places for which the probe was tuned. If 0, the probe falls the same way everywhere.</summary>
    public float usualGravity;
    public float maxHistoryDistance = 20;
    public float cullDistance = 50;
    public float insideCaveCheckPeriod = 1;
    public float minVelocityX = 2;

    /// <summary>
    /// The probe hangs no chains within this distance of the start. It should reach beyond the first view: the view is wider in a wide window, and the same
    /// seed should still hang the same chains.
    /// </summary>
    public float firstDistance;

    SceneObject m_container = null!;
    int m_randomSeed;
    float m_firstX;
    readonly List<CollectableSpawnState> m_spawnStateList = [];
    readonly List<CollectableChain> m_spawnedChains = [];
    readonly List<CollectableChain> m_chainPrefabs = [];
    readonly List<CollectableClearRegion> m_clearRegions = [];

    public IReadOnlyList<CollectableChain> SpawnedChains => m_spawnedChains;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += ClearCurrentSpawns;
        Location.OriginChanged += OnOriginChanged;
        m_container = new SceneObject("Collectables", Object);
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= ClearCurrentSpawns;
        Location.OriginChanged -= OnOriginChanged;
        base.OnDestroyed();
    }

    void OnLocationLoaded()
    {
        RandomUtils.BeginSeed(RandomUtils.InitialSeed, this);
        try
        {
            ClearCurrentSpawns();
            var start = Mission.Instance?.StartPos ?? Vector3.Zero;
            m_firstX = start.X + firstDistance;
            ResetProbe(start, new Vector3(speed, 0, 0));
            foreach (var prefab in m_chainPrefabs) AddState(prefab);
        }
        finally
        {
            m_randomSeed = RandomUtils.EndSeed();
        }
    }

    void OnOriginChanged(Vector3 offset)
    {
        TransformUtils.MoveChildren(m_container, offset);
        foreach (var chain in m_spawnedChains) chain.MoveLastSpawnedPosition(offset);
    }

    public void AddChainPrefabs(List<CollectableChain> prefabs)
    {
        foreach (var prefab in prefabs)
        {
            if (!m_chainPrefabs.Contains(prefab)) m_chainPrefabs.Add(prefab);
            AddState(prefab);
        }
    }

    /// <summary>Hangs no more chains of this kind. Those that hang already stay.</summary>
    public void RemoveChainPrefab(CollectableChain prefab)
    {
        m_chainPrefabs.Remove(prefab);
        m_spawnStateList.RemoveAll(state => state.chainPrefab == prefab);
    }

    /// <summary>
    /// Stops chains of other categories from hanging the same collectables, until <see cref="RefreshCanSpawnStates"/>. Those that hang already are removed: a
    /// player who is asked to take none must not have one right in front of them.
    /// </summary>
    public void KeepOnly(CollectableChain prefab)
    {
        bool IsRival(CollectableChain? other) =>
            other != null && other.chainCategory != prefab.chainCategory && other.collectablePrefab?.category == prefab.collectablePrefab?.category;

        foreach (var state in m_spawnStateList)
            if (IsRival(state.chainPrefab)) state.enabled = false;
        for (var i = m_spawnedChains.Count - 1; i >= 0; i--)
        {
            if (!IsRival(m_spawnedChains[i])) continue;
            m_spawnedChains[i].MakeOff();
            Remove(i);
        }
    }

    void AddState(CollectableChain prefab)
    {
        // Chains that cannot spawn now take no random number, so that the others hang as if these did not exist.
        var (canSpawn, settings) = (CanSpawn(prefab), prefab.spawnSettings);
        m_spawnStateList.Add(new CollectableSpawnState
        {
            chainPrefab = prefab,
            enabled = canSpawn,
            distanceToNextSpawn = canSpawn ? Rng.Range(settings.minSeparation, settings.maxSeparation) : settings.maxSeparation,
            nextSpawnNodes = new PositionNode[prefab.NodeCount],
        });
    }

    static bool CanSpawn(CollectableChain prefab) => prefab.collectablePrefab is { CanSpawn: true };

    public void RefreshCanSpawnStates()
    {
        foreach (var state in m_spawnStateList) state.enabled = CanSpawn(state.chainPrefab);
    }

    public void Clear()
    {
        ClearCurrentSpawns();
        m_chainPrefabs.Clear();
    }

    public void ClearCurrentSpawns()
    {
        m_spawnStateList.Clear();
        for (var i = m_spawnedChains.Count - 1; i >= 0; i--) Remove(i);
    }

    void Remove(int index)
    {
        var chain = m_spawnedChains[index];
        m_spawnedChains.RemoveAt(index);
        if (chain == null) return;
        chain.DespawnAll();
        Pool.Despawn(chain);
    }

    public void SpawnChain(CollectableChain template, PositionNode[] nodes)
    {
        var chain = Pool.Spawn(template, nodes[0].position, Quaternion.Identity);
        if (chain is null) return;
        chain.Object.SetParent(m_container);
        m_spawnedChains.Add(chain);
        chain.SpawnChain(nodes);
    }

    public void ManualSpawnChain(CollectableChain template, PositionNode[] nodes) => SpawnChain(template, nodes);

    /// <summary>Makes the chains of this kind rarer, or more frequent, for the rest of the run.</summary>
    public void MultiplySeparation(CollectableChain chain, float amount)
    {
        foreach (var state in m_spawnStateList)
        {
            if (state.chainPrefab.Name != chain.Name) continue;
            state.separationMultiplier *= amount;
            return;
        }
    }

    public void AddClearRegion(CollectableClearRegion region) => m_clearRegions.Add(region);

    public void RemoveClearRegion(CollectableClearRegion region) => m_clearRegions.Remove(region);

    protected override void OnFixedStep()
    {
        if (Location.Instance is null || Terrain.Instance is not { } terrain || MainCamera.Instance is not { } camera) return;
        RandomUtils.BeginSeed(m_randomSeed, this);
        try
        {
            var depth = terrain.Object.Position.Z;
            var left = camera.GetCameraLeftPosX(depth);
            UpdateCaveState();
            UpdateCulling(left);
            UpdateMovement(left, camera.GetCameraRightPosX(depth));
        }
        finally
        {
            m_randomSeed = RandomUtils.EndSeed();
        }
    }

    void UpdateCulling(float left)
    {
        for (var i = m_spawnedChains.Count - 1; i >= 0; i--)
        {
            var chain = m_spawnedChains[i];
            if (chain == null || !chain.HasCollectables || left - chain.LastSpawnedPosition.X > cullDistance) Remove(i);
        }
    }

    /// <summary>Places the first chain that is ready, and returns whether there was one. If so, all chains start to look for a new path.</summary>
    bool TrySpawn()
    {
        foreach (var state in m_spawnStateList)
        {
            var template = state.chainPrefab;
            var settings = template.spawnSettings;
            if (!state.enabled || state.nextSpawnNodeCount < template.NodeCount || state.endClearanceDistance < settings.minClearDistanceAfterSpawn) continue;
            for (var i = 0; i < template.NodeCount; i++) state.nextSpawnNodes[i].position += Offset;
            if (!template.Suits(state.nextSpawnNodes))
            {
                state.nextSpawnNodeCount = 0;
                continue;
            }

            SpawnChain(template, state.nextSpawnNodes);
            state.distanceToNextSpawn = Rng.Range(settings.minSeparation, settings.maxSeparation);
            state.distanceSinceLastSpawn = 0;
            foreach (var other in m_spawnStateList)
            {
                other.nextSpawnNodeCount = 0;
                if (other == state) continue;
                var remaining = other.distanceToNextSpawn * other.separationMultiplier - other.distanceSinceLastSpawn;
                var radii = template.radius + other.chainPrefab.radius;
                if (remaining < radii) other.distanceSinceLastSpawn -= radii - remaining;
            }
            return true;
        }
        return false;
    }
}
