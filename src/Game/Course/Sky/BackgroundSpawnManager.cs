/*
 * Fills a strip of scenery from left to right on each layer, and drops what the camera has left
 * behind. Loading a location only collects the allowed prefabs; the first fixed step that finds a
 * camera builds the queues and starting places. Each fixed step then measures the view, culls on
 * the left, and places objects from the layers' shuffled queues. The stored x values are world
 * positions, so they must shift with the origin. After each frame, objects that don't match the
 * terrain take their height from the sky box.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Places the location's scenery behind the course, ahead of the camera. On each layer, the objects stand side by side.</summary>
public sealed class BackgroundSpawnManager : Singleton<BackgroundSpawnManager>
{
    /// <summary>
    /// The loop in OnFixedStep includes this number itself, so a layer gets at most 11 objects in
    /// one step. The rest wait for later steps.
    /// </summary>
    const int MaxIterationsPerUpdate = 10;

    /// <summary>One kind of scenery, shared by all its entries in the queue.</summary>
    sealed class SpawnInfo
    {
        public required BackgroundObject prefab;

        /// <summary>From this x on, this kind of scenery may appear again.</summary>
        public float nextValidSpawnPosX;
    }

    sealed class LayerInfo
    {
        /// <summary>
        /// Holds the same SpawnInfo once per occurrence, so placing one entry also holds back its
        /// duplicates.
        /// </summary>
        public readonly List<SpawnInfo> queue = [];

        /// <summary>The x at which the left edge of the next object goes.</summary>
        public float posX;
        /// <summary>
        /// Size of a full queue, which limits how many entries TryPlace looks through.
        /// </summary>
        public int maxObjectCount;
        /// <summary>
        /// The widths reach from the camera's x to the edges of the view, measured at maxPosZ, the
        /// furthest depth of the layer's bounds.
        /// </summary>
        public float leftCameraWidth, rightCameraWidth, maxPosZ;
    }

    struct SpawnedObject
    {
        public BackgroundObject obj;
        /// <summary>
        /// Upper corner of the bounds in the world. Its x is the right edge, which must leave the
        /// view before the object is culled.
        /// </summary>
        public Vector3 cullPos;
    }

    readonly List<SpawnInfo> m_infos = [];
    /// <summary>
    /// Indexed by the value of BackgroundLayer, so a new layer there needs an entry here.
    /// </summary>
    readonly LayerInfo[] m_layers = [new(), new(), new()];
    readonly List<SpawnedObject> m_spawned = [];
    SceneObject m_container = null!;
    bool m_isInitialised;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_container = new SceneObject("Background");
        m_container.SetParent(Object);
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += Clear;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= Clear;
        Location.OriginChanged -= OnOriginChanged;
    }

    void OnLocationLoaded()
    {
        // The queues can't be built yet, as they need the camera's view. The next fixed step that
        // has a camera does it.
        m_isInitialised = false;
        m_infos.Clear();
        if (Location.Instance is not { } location) return;

        // A place dressed for football has no distant scenery.
        var suit = SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None;
        // The map's default counts only if no suit is set, which is also assumed when there is no
        // SuitManager.
        var isFootball = suit == SuitManager.SuitType.Football || (suit == SuitManager.SuitType.None && OrvikSDKManager.IsOpenFootballMapDefault);
        foreach (var prefab in location.spawnSettings.backgroundObjects)
            if (!isFootball || prefab.layer != BackgroundLayer.Distant) m_infos.Add(new SpawnInfo { prefab = prefab });
    }

    void Clear()
    {
        foreach (var spawned in m_spawned) Pool.Despawn(spawned.obj);
        m_spawned.Clear();
        foreach (var layer in m_layers) layer.queue.Clear();
        m_infos.Clear();
    }

    void OnOriginChanged(Vector3 offset)
    {
        for (var i = 0; i < m_container.ChildCount; i++) m_container[i].Position += offset;
        foreach (var info in m_infos) info.nextValidSpawnPosX += offset.X;
        foreach (var layer in m_layers) layer.posX += offset.X;
        // The entries are structs, so each has to be written back whole.
        for (var i = 0; i < m_spawned.Count; i++) m_spawned[i] = m_spawned[i] with { cullPos = m_spawned[i].cullPos + offset };
    }

    protected override void OnFixedStep()
    {
        if (m_infos.Count == 0 || Location.Instance is null || MainCamera.Instance is not { } camera) return;
        MeasureView(camera);
        if (!m_isInitialised) Initialise();
        Cull(camera.Object.Position.X);
        foreach (var layer in m_layers)
            for (var tries = 0; tries <= MaxIterationsPerUpdate && layer.queue.Count > 0 && TryPlace(layer, camera.Object.Position.X); tries++) { }
    }

    // Called in each step, as the window may change its shape.
    void MeasureView(MainCamera camera)
    {
        foreach (var layer in m_layers) camera.GetMaximumWorldWidth(layer.maxPosZ, out layer.leftCameraWidth, out layer.rightCameraWidth);
    }

    void Initialise()
    {
        m_isInitialised = true;
        var start = Mission.Instance?.StartPos.X ?? 0;
        for (var i = 0; i < m_layers.Length; i++)
        {
            // The order matters: the depths decide the view's widths, the widths decide the first
            // valid positions, and those decide where each layer starts.
            var layer = m_layers[i];
            Shuffle(layer);
            layer.maxPosZ = 0;
            foreach (var info in layer.queue) layer.maxPosZ = MathF.Max(layer.maxPosZ, info.prefab.LocalBounds.Max.Z);
        }
        MeasureView(MainCamera.Instance!);
        foreach (var info in m_infos) info.nextValidSpawnPosX = start - LayerOf(info).leftCameraWidth + info.prefab.separation.GetRandomValue();
        foreach (var layer in m_layers) layer.posX = EarliestPlace(layer);
    }

    LayerInfo LayerOf(SpawnInfo info) => m_layers[(int)info.prefab.layer];

    float EarliestPlace(LayerInfo layer)
    {
        // Stays at float.MaxValue for a layer without scenery. Its queue is empty then, so nothing
        // is placed there.
        var earliest = float.MaxValue;
        foreach (var info in m_infos)
            if (LayerOf(info) == layer) earliest = MathF.Min(earliest, info.nextValidSpawnPosX);
        return earliest;
    }

    void Shuffle(LayerInfo layer)
    {
        layer.queue.Clear();
        // Occurrences of 3 and 1 give a queue of four entries, so the first kind comes up three
        // times in each round.
        foreach (var info in m_infos)
            for (var i = 0; LayerOf(info) == layer && i < info.prefab.occurances; i++) layer.queue.Add(info);
        layer.queue.Shuffle();
        layer.maxObjectCount = layer.queue.Count;
    }

    void Cull(float cameraX)
    {
        // Runs backwards, so that removing an entry doesn't make the loop skip one.
        for (var i = m_spawned.Count - 1; i >= 0; i--)
        {
            var spawned = m_spawned[i];
            if (spawned.cullPos.X >= cameraX - m_layers[(int)spawned.obj.layer].leftCameraWidth) continue;
            Pool.Despawn(spawned.obj);
            m_spawned.RemoveAt(i);
        }
    }

    /// <summary>
    /// Takes the first object from the queue that fits next to the last one, and places it there. Returns false if none fits, or if that spot is not in view
    /// yet.
    /// </summary>
    bool TryPlace(LayerInfo layer, float cameraX)
    {
        var deferral = float.MaxValue;
        for (var i = 0; i < layer.maxObjectCount; i++)
        {
            var head = layer.queue[0];
            if (layer.posX >= head.nextValidSpawnPosX)
            {
                var place = layer.posX;
                var fits = true;
                var unwanted = head.prefab.terrainChunkBlackList;
                // Without terrain, place and fits keep their values, and the object counts as
                // fitting.
                if (unwanted.Count > 0)
                    place = Terrain.Instance?.GetNextPosWithoutChunkCategories(layer.posX, WidthOf(head.prefab), unwanted, out fits) ?? place;
                if (fits && place == layer.posX)
                {
                    // The head stays in the queue, so the same object is tried first once the
                    // camera has come closer.
                    if (layer.posX > cameraX + layer.rightCameraWidth) return false;
                    Place(layer, head);
                    Take(layer);
                    return true;
                }
                head.nextValidSpawnPosX = place;
                deferral = MathF.Min(deferral, place);
            }
            Take(layer);
        }
        // Nothing fitted, so the layer moves on, but never back. If kinds were held back only by
        // separation until 120 and 130, a layer at 100 continues at 120 in the next step.
        layer.posX = MathF.Max(layer.posX, deferral < float.MaxValue ? deferral : EarliestPlace(layer));
        return false;
    }

    void Take(LayerInfo layer)
    {
        layer.queue.RemoveAt(0);
        // Refilled at once, so that TryPlace can read the head again without a check.
        if (layer.queue.Count == 0) Shuffle(layer);
    }

    static float WidthOf(BackgroundObject prefab) => prefab.LocalBounds.Size.X;

    void Place(LayerInfo layer, SpawnInfo info)
    {
        var prefab = info.prefab;
        // Puts the left edge at posX. With bounds from -4 to 6 and posX at 100, the object stands
        // at 104 and its right edge at 110. A trim of 2 then moves posX to 108.
        var x = layer.posX - prefab.LocalBounds.Min.X;
        var place = new Vector3(x, prefab.matchTerrainHeight ? Terrain.Instance?.GetExtrapolatedHeight(x) ?? 0 : 0, 0);
        var rotation = prefab.randomiseRotation ? Rotations.FromEuler(0, Rng.Range(0f, 360f), 0) : Quaternion.Identity;
        if (Pool.Spawn(prefab, place, rotation) is { } spawned)
        {
            spawned.Object.SetParent(m_container);
            m_spawned.Add(new SpawnedObject { obj = spawned, cullPos = place + prefab.LocalBounds.Max });
        }
        // Moves on even if the pool gave nothing, so the layer doesn't try the same spot again.
        layer.posX += WidthOf(prefab) - prefab.boundsTrimX;
        info.nextValidSpawnPosX = layer.posX + prefab.separation.GetRandomValue();
    }

    protected override void OnAfterFrame()
    {
        if (SkyBox.Instance is not { } sky) return;
        foreach (var spawned in m_spawned)
            if (!spawned.obj.matchTerrainHeight)
                spawned.obj.Object.Position = spawned.obj.Object.Position with { Y = sky.Object.Position.Y + sky.groundPlaneOffset };
    }
}
