using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lays chunks end to end ahead of the camera and drops them behind it. Its random numbers come from a seed of its own.</summary>
public sealed partial class Terrain : Singleton<Terrain>
{
    /// <summary>Chunks are built this far beyond the right edge of the widest view.</summary>
    public float spawnAheadDistance = 400;

    public sealed class ChunkInfo
    {
        public TerrainChunk chunk = null!;
        public TerrainChunkVariant variant = null!;
        public Vector3 position;

        /// <summary>Where the chunk would be if the world had never been shifted.</summary>
        public Vector3 coursePosition;
        public Bounds bounds;
        public SceneObject? mesh;
    }

    const int MaxInitialChunks = 100;

    TerrainChunkSet? m_initialChunkSet, m_currentChunkSet;
    readonly Dictionary<TerrainChunkSet, TerrainChunkSet> m_chunkSets = [];
    int m_seed;
    Vector3 m_courseEnd;
    float m_worldLeftWidth, m_worldRightWidth, m_measuredAspect;
    readonly List<ChunkInfo> m_chunks = [];
    readonly Stack<ChunkInfo> m_spareInfos = new();
    readonly List<Modifier_TerrainChunk> m_modifiers = [];
    bool m_forceReshuffle;

    public List<Modifier_TerrainChunk> Modifiers => m_modifiers;

    public IReadOnlyList<ChunkInfo> Chunks => m_chunks;

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += OnLocationUnloaded;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= OnLocationUnloaded;
        Location.OriginChanged -= OnOriginChanged;
        base.OnDestroyed();
    }

    public void AddModifier(Modifier_TerrainChunk modifier)
    {
        m_modifiers.Add(modifier);
        m_forceReshuffle = true;
    }

    public void RemoveModifier(Modifier_TerrainChunk modifier)
    {
        m_modifiers.Remove(modifier);
        m_forceReshuffle = true;
    }

    /// <summary>Switches the terrain off and on again; all state is kept.</summary>
    public void Reset()
    {
        Enabled = false;
        Enabled = true;
    }

    void OnLocationLoaded() => m_initialChunkSet = Location.Instance?.spawnSettings.initialChunkSet;

    void OnLocationUnloaded()
    {
        foreach (var info in m_chunks) Forget(info);
        m_chunks.Clear();
        foreach (var (_, set) in m_chunkSets) set.Object.DestroyNow();
        m_chunkSets.Clear();
        m_currentChunkSet = null;
        m_initialChunkSet = null;
    }

    void Forget(ChunkInfo info)
    {
        if (info.mesh.OrNull() is { } mesh) Pool.Despawn(mesh);
        info.mesh = null;
        m_spareInfos.Push(info);
    }

    void OnOriginChanged(Vector3 offset)
    {
        TransformUtils.MoveChildren(Object, offset);
        m_currentChunkSet.OrNull()?.OnOriginChanged(offset);
        foreach (var info in m_chunks)
        {
            info.position += offset;
            info.bounds = new Bounds(info.bounds.Min + offset, info.bounds.Max + offset);
        }
    }

    protected override void OnFixedStep()
    {
        if (Location.Instance is null || Mission.Instance is not { } mission || MainCamera.Instance is not { } camera) return;
        MeasureView(camera);
        if (m_currentChunkSet.OrNull() is null) SpawnInitialChunks(camera);

        RandomUtils.BeginSeed(m_seed, this);
        try
        {
            // Chunks are dropped once they are behind both the rider and the view, as the view may still swing back when he sets out. Before there is a rider,
            // nothing is dropped: the player only looks around. Once he is gone after the run, only the view counts, as the camera goes on with the hunter.
            var view = camera.Object.Position.X;
            var rear = Player.Instance is { } rider ? Math.Min(rider.Object.Position.X, view) : mission.IsStopped ? view : float.MinValue;
            if (m_chunks.Count > 0 && m_chunks[0].bounds.Max.X < rear - m_worldLeftWidth)
            {
                Forget(m_chunks[0]);
                m_chunks.RemoveAt(0);
            }
            if (NeedsChunk(camera)) SpawnNextChunk();
        }
        finally
        {
            m_seed = RandomUtils.EndSeed();
        }
    }

    // The widest view depends on the window's shape, which may change during a ride.
    void MeasureView(MainCamera camera)
    {
        var aspect = Canvas.Width / Canvas.Height;
        if (aspect == m_measuredAspect) return;
        m_measuredAspect = aspect;
        camera.GetMaximumWorldWidth(Object.Position.Z, out m_worldLeftWidth, out m_worldRightWidth);
    }

    bool NeedsChunk(MainCamera camera) => m_currentChunkSet.OrNull() is { } set
        && set.NextChunkStartPos.X <= camera.Object.Position.X + m_worldRightWidth + spawnAheadDistance;

    void SpawnInitialChunks(MainCamera camera)
    {
        if (m_chunks.Count > 0 || m_initialChunkSet is not { initialChunk: { } first } template || first.variants.Count == 0) return;

        // A new course is shuffled anyway. If it were shuffled once more, the same seed would give another course.
        m_forceReshuffle = false;

        // Makes the other stretches now, so as not to do it in the middle of a run. It has to happen before any chunk is laid: making a stretch shuffles the
        // variants of the chunks that it shares with others, and if chunks had already been laid, the course would depend on how many of them it took to fill
        // the window.
        RandomUtils.BeginSeed(RandomUtils.InitialSeed, this);
        MakeStretchesAfter(template);
        RandomUtils.EndSeed();

        RandomUtils.BeginSeed(RandomUtils.InitialSeed, this);
        try
        {
            // The first chunk ends at x = 0, where the run begins.
            m_courseEnd = new Vector3(-first.variants[0].length, template.startingHeight, Object.Position.Z);
            m_currentChunkSet = MakeChunkSet(template, m_courseEnd);
            for (var i = 0; i < MaxInitialChunks && NeedsChunk(camera); i++) SpawnNextChunk();
        }
        finally
        {
            m_seed = RandomUtils.EndSeed();
        }
    }

    void MakeStretchesAfter(TerrainChunkSet template)
    {
        foreach (var next in template.nextChunkSets)
        {
            if (m_chunkSets.ContainsKey(next)) continue;
            MakeChunkSet(next, Vector3.Zero);
            MakeStretchesAfter(next);
        }
    }

    /// <summary>
    /// Returns the copy of a stretch, at a new position and ready to begin. Each stretch has only one copy, which is used again whenever the stretch comes
    /// round.
    /// </summary>
    TerrainChunkSet MakeChunkSet(TerrainChunkSet template, Vector3 position)
    {
        if (!m_chunkSets.TryGetValue(template, out var set))
            return m_chunkSets[template] = template.Object.Copy(position, Quaternion.Identity, Object).Get<TerrainChunkSet>()!;
        set.Object.Position = position;
        set.Reset();
        return set;
    }

    void SpawnNextChunk()
    {
        var set = m_currentChunkSet!;
        if (m_forceReshuffle)
        {
            set.ShuffleChunkQueue();
            m_forceReshuffle = false;
        }
        if (!set.MoveToNextChunk(out var chunk, out var variant, out var start))
        {
            if (set.nextChunkSets.Count == 0) return;
            var next = set.nextChunkSets[Rng.Range(0, set.nextChunkSets.Count)];
            var position = set.NextChunkStartPos;
            if (next.forceStartingHeight)
            {
                m_courseEnd.Y = next.startingHeight;
                position.Y = next.startingHeight + (Location.Instance?.AccumulatedOriginOffset.Y ?? 0);
            }
            m_currentChunkSet = MakeChunkSet(next, position);
            return;
        }

        var info = m_spareInfos.Count > 0 ? m_spareInfos.Pop() : new ChunkInfo();
        info.chunk = chunk!;
        info.variant = variant!;
        info.position = start;
        info.coursePosition = m_courseEnd;
        m_courseEnd += new Vector3(variant!.length, variant.heightDelta, 0);
        info.bounds = new Bounds(variant.localBounds.Min + start, variant.localBounds.Max + start);
        if (variant.mesh is not null)
        {
            info.mesh = Pool.Spawn(variant.mesh, start, Quaternion.Identity);
            info.mesh?.SetParent(Object);
        }
        m_chunks.Add(info);
        AvoidSpawns(chunk!.spawnSettings, start, variant.length);
    }

    static void AvoidSpawns(TerrainChunkSpawnSettings settings, Vector3 start, float length)
    {
        if (SpawnManager.GetInstance(SpawnLayer.Game) is not { } spawner) return;
        var before = new Vector3(settings.startSpawnAvoidanceRadius, 0, 0);
        var after = new Vector3(settings.endSpawnAvoidanceRadius, 0, 0);
        var end = start + new Vector3(length, 0, 0);
        if (settings.preventSpawning)
        {
            spawner.AddSpawnAvoidance(start - before, end + after);
            return;
        }
        if (before.X > 0) spawner.AddSpawnAvoidance(start - before, start + before);
        if (after.X > 0) spawner.AddSpawnAvoidance(end - after, end + after);
    }
}
