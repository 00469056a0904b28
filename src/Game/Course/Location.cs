using System.Numerics;

namespace Vornhale.Game;

/// <summary>One level: everything a course needs before its first chunk is built. Owns the floating origin.</summary>
public sealed class Location : Component
{
    public sealed class AssetSettings
    {
        public List<Bundle> environmentBundles = [];
        public List<string> actorItemSetNames = [];

        /// <summary>
        /// Paths of assets that nothing else needs: this template itself, and the ground, the scenery and the sounds that only this location has. They are
        /// unloaded when the player leaves for another location.
        /// </summary>
        public List<string> ownAssets = [];
    }

    public sealed class SpawnSettings
    {
        public float playerSpawnHeightOffset = 3;
        public TerrainChunkSet? initialChunkSet;
        public List<SpawnManager.QueuedSpawn> initialQueuedSpawns = [];
        public List<SpawnParams> spawnParams = [], npcSpawnParams = [], cloudSpawnParams = [];

        /// <summary>Rules for the creatures that parade past on the title screen.</summary>
        public List<SpawnParams> npcTitleSpawnParams = [];
        public FloatRange npcTitleSpawnDelay = new(2, 10);
        public float npcTitleSpawnPosition = -25;
        public SpawnParams? distanceMarkerSpawnParams, bestDistanceSign;
        public List<BackgroundObject> backgroundObjects = [];
        public Threat? threatPrefab;
        public List<Powerup> powerups = [];
    }

    public sealed class EnvironmentSettings
    {
        public ModifiableFloat gravity = -50;
        public float lateralDragMultiplier = 1;
        public CameraSettings? cameraSettings;
        public Vector3 titlePivotOffset;
        public SkyDome? skyDomePrefab;
        public List<SceneObject> otherPrefabs = [];

        /// <summary>Has no effect: nothing is drawn with these.</summary>
        public List<Texture> lightmaps = [];
    }

    /// <summary>Once the camera's x is beyond this, the whole world is shifted back.</summary>
    public const float RecentreOriginThresholdDistance = 10000;

    /// <summary>
    /// The key under which the location of the last main mission is stored. At the next launch, that location is built while the window opens.
    /// </summary>
    public const string LastLocationKey = "last_location";

    public AssetSettings assetSettings = new();
    public SpawnSettings spawnSettings = new();
    public EnvironmentSettings environmentSettings = new();
    public Player? deadPlayerPrefab;
    public List<Pool.Preallocation> preallocations = [];

    public static event Action? PreOriginChanged, PostOriginChanged, Loaded, Unloaded;

    /// <summary>Raised when the world is shifted. Every handler has to add the offset to the world positions that it keeps.</summary>
    public static event Action<Vector3>? OriginChanged { add => s_originListeners.Add(value!); remove => s_originListeners.Remove(value!); }

    // A list, as many things subscribe and unsubscribe in every run: a delegate with that many handlers would be copied each time.
    static readonly List<Action<Vector3>> s_originListeners = [];

    static Location? s_instance;

    readonly List<SceneObject> m_createdObjects = [];

    /// <summary>The location's bundles as they were listed when it was loaded. Since then, a dress may have replaced them in the list.</summary>
    List<Bundle> m_ownedBundles = [];
    float m_titleSpawnTimer;
    readonly List<SpawnParams> m_titleSpawnQueue = [];
    Vector2 m_accumulatedOriginOffset;

    public static Location? Instance => s_instance.OrNull();

    /// <summary>The sum of all shifts since this location was loaded.</summary>
    public Vector2 AccumulatedOriginOffset => m_accumulatedOriginOffset;

    /// <summary>
    /// The body of a caught rider. Each hunter may bring its own, to show what it does to its prey; otherwise, the location's is used. Looked up each time, as
    /// another hunter may have come since the location was loaded.
    /// </summary>
    public Player? GetDeadPlayerPrefab() => Threat.Instance?.deadPlayerPrefab ?? deadPlayerPrefab;

    /// <summary>Builds a location on a background thread, so that <see cref="Load"/> has little left to do. Completed at once if it is built already.</summary>
    public static Task Prepare(string locationName) => AssetManager.Prepare("Locations/" + locationName);

    /// <summary>Replaces the current location. If there is none with this name, changes nothing and returns false.</summary>
    public static bool Load(string locationName)
    {
        BundleManager.BeginReferenceScope(locationName);
        var template = AssetManager.LoadAsset<SceneObject>("Locations/" + locationName, false);
        if (template?.Get<Location>() is null)
        {
            BundleManager.EndReferenceScope(locationName);
            Log.Error($"There is no location \"{locationName}\".");
            return false;
        }

        // The old location is destroyed at once, before anything of the new one comes to life.
        var old = Instance;
        old?.Object.DestroyNow();
        s_instance = template.Copy().Get<Location>();
        s_instance!.OnInstantiated();
        AssetManager.UnloadAsset(template);
        if (old is not null && old.Name != locationName) old.assetSettings.ownAssets.ForEach(AssetStore.Unload);
        return true;
    }

    void OnInstantiated()
    {
        m_ownedBundles = [.. assetSettings.environmentBundles];
        BundleManager.AddReference(m_ownedBundles, Name);
        foreach (var setName in assetSettings.actorItemSetNames) ItemManager.Instance?.GetItemSet(setName)?.AddReference(Name);
        BundleManager.EndReferenceScope(Name);

        if (environmentSettings.skyDomePrefab is { } sky) m_createdObjects.Add(sky.Object.Copy(Object));
        foreach (var other in environmentSettings.otherPrefabs) other.Copy(Object);

        if (spawnSettings.npcTitleSpawnParams.Count > 0) m_titleSpawnTimer = spawnSettings.npcTitleSpawnDelay.GetRandomValue();
        ApplyGravity();
        if (PhysicsManager.Instance is { } physics) physics.LateralDragMultiplier = environmentSettings.lateralDragMultiplier;
        Loaded?.Invoke();
    }

    protected override void OnDestroyed()
    {
        BundleManager.RemoveReference(m_ownedBundles, Name);
        foreach (var setName in assetSettings.actorItemSetNames) ItemManager.Instance?.GetItemSet(setName)?.RemoveReference(Name);
        if (!GameManager.HasApplicationQuit) Unloaded?.Invoke();
    }

    /// <summary>Loads the location again. Unloaded and Loaded are raised twice each.</summary>
    public void Reload()
    {
        Unloaded?.Invoke();
        Load(Name);
        Loaded?.Invoke();
    }

    public void SpawnThreat(float posX)
    {
        if (spawnSettings.threatPrefab is not { } threat) return;
        threat.Object.Copy(new Vector3(posX, Terrain.Instance?.GetExtrapolatedHeight(posX) ?? 0, 0), Quaternion.Identity, Object);
    }

    protected override void OnFrame()
    {
        if (Screens.Current.IsAt(Station.Title)) UpdateTitleSpawns();
        else m_titleSpawnQueue.Clear();
        if (MainCamera.Instance is { } camera && camera.Object.Position.X > RecentreOriginThresholdDistance) RecentreOrigin(camera.Object.Position);
        ApplyGravity();
    }

    void ApplyGravity() => Physics.Gravity = new Vector2(0, environmentSettings.gravity);

    void RecentreOrigin(Vector3 cameraPosition)
    {
        // The sea is at height 0, and has to stay there.
        var isAtSea = Ocean.Instance is not null || Threat.Instance is Tsunami;
        var offset = new Vector3(-MathF.Round(cameraPosition.X), isAtSea ? 0 : -MathF.Round(cameraPosition.Y), 0);
        PreOriginChanged?.Invoke();
        m_accumulatedOriginOffset += new Vector2(offset.X, offset.Y);
        foreach (var listener in s_originListeners.ToArray()) listener(offset);
        ParticleSystem.MoveWorld(offset);
        PostOriginChanged?.Invoke();
    }

    void UpdateTitleSpawns()
    {
        if (spawnSettings.npcSpawnParams.Count == 0) return;
        m_titleSpawnTimer -= Time.Delta;
        if (m_titleSpawnTimer > 0 || spawnSettings.npcTitleSpawnParams.Count == 0) return;

        if (m_titleSpawnQueue.Count == 0)
        {
            var excluded = Mission.Instance?.GetCurrentStartingMount()?.excludeTitleSpawnParams;
            foreach (var rule in spawnSettings.npcTitleSpawnParams)
            {
                if (excluded is not null && excluded.Contains(rule)) continue;
                m_titleSpawnQueue.Add(rule);
                m_titleSpawnQueue.Add(rule);
            }
            ListUtils.Shuffle(m_titleSpawnQueue);
        }
        if (m_titleSpawnQueue.Count == 0) return;

        var next = m_titleSpawnQueue[0];
        m_titleSpawnQueue.RemoveAt(0);
        var height = 0f;
        var normal = Vector2.UnitY;
        PhysicsManager.Instance?.GetGroundHeightAndNormal(spawnSettings.npcTitleSpawnPosition, ref height, ref normal);
        var rotation = next.matchSlopeRotation ? GeometryUtils.QuaternionFromUp(normal) : Quaternion.Identity;
        SpawnManager.GetInstance(SpawnLayer.NPCs)?.ManualSpawn(next, new Vector3(spawnSettings.npcTitleSpawnPosition, height + next.terrainHeightOffset, 0),
            rotation, SpawnManager.SpawnFlags.IgnoreDistance);
        m_titleSpawnTimer = spawnSettings.npcTitleSpawnDelay.GetRandomValue();
    }
}
