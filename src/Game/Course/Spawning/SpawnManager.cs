/*
 * Holds the manager's state and ties it to the life of the location. Loading picks the rules of
 * the layer, queues the initial objects and sets the seed; unloading despawns the objects and
 * forgets the rules. RegisterSpawnParams gives each rule one SpawnInfo, shared by the cursor's
 * tests, the counts and the culling. Positions are scene coordinates, so OnOriginChanged has to
 * shift them together, and the distance from the start is a position minus m_originOffsetX.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Places the objects of one layer along the course: walks a cursor ahead of the view and tries the location's rules at every whole x that is still free.
/// </summary>
public sealed partial class SpawnManager : Component
{
    [Flags]
    public enum SpawnFlags
    {
        None = 0,
        IgnoreDistance = 1,

        /// <summary>Skips the slope test and the height-delta test.</summary>
        IgnoreSlope = 2,
        IgnoreSpawnLimit = 4,
        IgnoreAll = -1,
    }

    public delegate void OnSpawnDelegate(SceneObject spawned);

    public struct QueuedSpawn
    {
        public SpawnParams spawnParams;
        public SpawnFlags spawnFlags;
        public int minPosX;
        public OnSpawnDelegate? onSpawn;
    }

    public sealed class SpawnInfo
    {
        public SpawnParams spawnParams = null!;
        /// <summary>
        /// Least distance from lastSpawnPosX to the rule's next object, drawn anew after each one
        /// the cursor places.
        /// </summary>
        public int separation;
        public int lastSpawnPosX = NotStarted;
        public bool grouping;
        public List<PoolTable> poolTables = [], additionalCountedPoolTables = [];
    }

    /// <summary>
    /// Marks a cursor that has no place yet; UpdateSpawning then starts it just left of the view.
    /// </summary>
    const int NotStarted = -32768;

    public SpawnLayer spawnLayer;

    /// <summary>Has no effect.</summary>
    public bool isPrimaryTerrainSpawner;

    public LayerMask groundLayerMask = LayerMask.Of(Layers.Terrain);
    public int spawnDistance = 100;
    public int spawnStepSize = 1;
    public int initialOffScreenSpawnOffset = 5;
    public float depthOffset;

    /// <summary>
    /// Indexed by the number of the SpawnLayer, so a new layer needs a longer array.
    /// </summary>
    static SpawnManager?[] s_instances = new SpawnManager?[3];

    SceneObject m_container = null!;
    List<SpawnParams> m_spawnParamsList = [];
    List<QueuedSpawn> m_initialQueuedSpawns = [];
    int m_randomSeed;
    readonly List<SpawnParams> m_availableSpawnParams = [];
    readonly Dictionary<SpawnParams, SpawnInfo> m_spawnParamsInfo = [];
    readonly List<SpawnInfo> m_spawnInfoList = [];
    /// <summary>
    /// End of the ground already taken; an object needs its left clearance between here and the
    /// cursor.
    /// </summary>
    int m_minSpawnPosX;
    int m_currentPosX = NotStarted;
    int m_originOffsetX;
    readonly List<QueuedSpawn> m_queuedSpawns = [];

    public static SpawnManager? GetInstance(SpawnLayer layer) => s_instances[(int)layer].OrNull();

    public static SpawnManager?[] Instances => s_instances;

    public int CurrentPosX => m_currentPosX;

    protected override void OnCreated()
    {
        s_instances[(int)spawnLayer] = this;
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += OnLocationUnloaded;
        Location.OriginChanged += OnOriginChanged;
        m_container = new SceneObject(spawnLayer.ToString(), Object);
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= OnLocationUnloaded;
        Location.OriginChanged -= OnOriginChanged;
    }

    void OnLocationLoaded()
    {
        if (Location.Instance is not { } location) return;
        var settings = location.spawnSettings;
        m_originOffsetX = 0;
        m_spawnParamsList = spawnLayer switch
        {
            SpawnLayer.Game => settings.spawnParams,
            SpawnLayer.NPCs => settings.npcSpawnParams,
            _ => settings.cloudSpawnParams,
        };
        m_initialQueuedSpawns = spawnLayer == SpawnLayer.Game ? settings.initialQueuedSpawns : [];
        m_randomSeed = RandomUtils.InitialSeed;
        if (Pool.Instance is not null)
        {
            foreach (var queued in m_initialQueuedSpawns) QueueSpawn(queued.spawnParams, queued.spawnFlags, queued.minPosX, queued.onSpawn);
            m_availableSpawnParams.Clear();
            foreach (var rule in m_spawnParamsList)
            {
                if (!CheckSpawnRequirement(rule)) continue;
                m_availableSpawnParams.Add(rule);
                RegisterSpawnParams(rule);
            }
        }
        Actor_Follower.m_SantaYetiAppear = false;
    }

    void OnLocationUnloaded()
    {
        ClearCurrentSpawns();
        // Releases the managers of all layers, not just this one; later calls find their lists
        // empty.
        ReleaseAllResources();
    }

    void OnOriginChanged(Vector3 offset)
    {
        TransformUtils.MoveChildren(m_container, offset);
        // Whole positions share one rounded shift, which keeps the distances between them. With an
        // offset of -1000 the cursor goes from 1050 to 50 and m_originOffsetX from 0 to -1000, so
        // the distance stays 1050.
        var shift = (int)MathF.Round(offset.X);
        // NotStarted is tested for equality and must not be shifted.
        if (m_currentPosX != NotStarted) m_currentPosX += shift;
        m_minSpawnPosX += shift;
        m_originOffsetX += shift;
        for (var i = 0; i < m_queuedSpawns.Count; i++) m_queuedSpawns[i] = m_queuedSpawns[i] with { minPosX = m_queuedSpawns[i].minPosX + shift };
        foreach (var info in m_spawnInfoList) info.lastSpawnPosX += shift;
        MoveAvoidances(offset);
    }

    public void QueueSpawn(SpawnParams spawnParams, SpawnFlags spawnFlags, int minPosX, OnSpawnDelegate? onSpawn = null)
    {
        RegisterSpawnParams(spawnParams);
        // Sorted by minPosX; of equal positions, the one queued first stays in front and is tried
        // first.
        var index = m_queuedSpawns.Count;
        while (index > 0 && m_queuedSpawns[index - 1].minPosX > minPosX) index--;
        m_queuedSpawns.Insert(index, new QueuedSpawn { spawnParams = spawnParams, spawnFlags = spawnFlags, minPosX = minPosX, onSpawn = onSpawn });
    }

    public SpawnInfo RegisterSpawnParams(SpawnParams spawnParams)
    {
        if (m_spawnParamsInfo.TryGetValue(spawnParams, out var info)) return info;
        info = new SpawnInfo { spawnParams = spawnParams };
        AddTables(info.poolTables, spawnParams.prefabs);
        AddTables(info.poolTables, spawnParams.indirectPrefabs);
        AddTables(info.additionalCountedPoolTables, spawnParams.additionalCountedPrefabs);
        m_spawnParamsInfo.Add(spawnParams, info);
        // The list keeps the order of registration, which fixes the order in which UpdateSpawning
        // draws the first separations.
        m_spawnInfoList.Add(info);
        return info;

        static void AddTables(List<PoolTable> tables, SceneObject[] prefabs)
        {
            // A prefab without a pool table is neither counted nor culled.
            foreach (var prefab in prefabs)
                if (Pool.GetTable(prefab) is { } table) tables.Add(table);
        }
    }

    /// <summary>Chooses a new random separation for every rule of a category.</summary>
    public void RecalculateSeparation(string category)
    {
        foreach (var info in m_spawnInfoList)
            if (info.spawnParams.category == category) DrawSeparation(info);
    }

    static void DrawSeparation(SpawnInfo info)
    {
        var rule = info.spawnParams;
        // A draw of 30 with a multiplier of 0.5 gives 15.
        info.separation = (int)MathF.Round(Rng.Range(rule.minSeparation, rule.maxSeparation) * rule.SeparationMultiplier);
    }

    public bool CheckActiveCount(SpawnInfo info, SpawnFlags spawnFlags)
    {
        if ((spawnFlags & SpawnFlags.IgnoreSpawnLimit) != 0) return true;
        var active = 0;
        var additional = 0;
        foreach (var table in info.poolTables) active += table.ActiveCount;
        foreach (var table in info.additionalCountedPoolTables) additional += table.ActiveCount;
        // With 4 objects of its own, 5 additional ones and 2 of those allowed, 4 + 3 = 7 count
        // towards the limit.
        active += Math.Max(0, additional - info.spawnParams.maxAdditionalActiveSpawns);
        // Round takes halves to the even number: 5 times 0.5 allows 2.
        return active < (int)MathF.Round(info.spawnParams.maxActiveSpawns * info.spawnParams.MaxActiveSpawnsMultiplier);
    }

    /// <summary>
    /// An online switch that is off excludes the rule whatever its suit. Otherwise a rule without a
    /// suit passes, a football rule also passes if IsOpenFootballMapDefault is set and there is no
    /// package suit, and the rest need their suit to be on; with no SuitManager they fail.
    /// </summary>
    static bool CheckSpawnRequirement(SpawnParams rule)
    {
        if (rule.onlineControlParam.Length > 0 && !OnlineSwitchConfig.GetSwitchByKey(rule.onlineControlParam)) return false;
        if (rule.SuitType == SuitManager.SuitType.None) return true;
        if (OrvikSDKManager.IsOpenFootballMapDefault && rule.SuitType == SuitManager.SuitType.Football
            && (SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None) == SuitManager.SuitType.None) return true;
        return SuitManager.Instance?.CheckIfSuitOn(rule.SuitType) ?? false;
    }

    public void ClearCurrentSpawns()
    {
        foreach (var info in m_spawnInfoList)
        {
            foreach (var table in info.poolTables)
            {
                for (var i = table.ActiveObjects.Count - 1; i >= 0; i--) table.Despawn(table.ActiveObjects[i]);
                table.Update();
            }
            info.separation = 0;
            info.lastSpawnPosX = NotStarted;
            info.grouping = false;
        }
        m_minSpawnPosX = 0;
        // The next UpdateSpawning starts afresh at the view and draws the first separations again.
        m_currentPosX = NotStarted;
        m_queuedSpawns.Clear();
        m_spawnAvoidances.Clear();
    }

    public void ReleaseResources()
    {
        // Must come first: it finds the objects through m_spawnInfoList, which is emptied below.
        ClearCurrentSpawns();
        // These two lists can belong to the location's settings, so they are replaced, not
        // cleared.
        m_spawnParamsList = [];
        m_initialQueuedSpawns = [];
        m_availableSpawnParams.Clear();
        m_spawnParamsInfo.Clear();
        m_spawnInfoList.Clear();
    }

    public static void ReleaseAllResources()
    {
        foreach (var manager in s_instances) manager.OrNull()?.ReleaseResources();
    }
}
