using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Lends copies of templates and takes them back, so that a run has to create and destroy as little as possible. Returned copies are hidden at once, and can be
/// lent again after the pool's next OnFrame.
/// </summary>
public sealed class Pool : Component
{
    public delegate void DespawnedDelegate(SceneObject instance);

    /// <summary>How many copies of a template should be ready in a location.</summary>
    public sealed class Preallocation
    {
        /// <summary>Has no effect: it tells people who read the list what the entry is.</summary>
        public string name = "";
        public SceneObject? prefab;
        public int count;
    }

    const int CopiesMadePerFrame = 20, CopiesPreparedPerFrame = 4;

    static Pool? s_instance;

    readonly List<PoolTable> m_tables = [];
    readonly Dictionary<SceneObject, PoolTable> m_prefabToTable = [];

    // The table to which each copy belongs, whether the copy is lent or not.
    readonly Dictionary<SceneObject, PoolTable> m_instanceToTable = [];
    bool m_hasWork, m_isReleasing;

    // The copies that the location wants to have ready, and the index of the first entry whose copies may not all exist yet.
    List<Preallocation> m_wishes = [];
    int m_wish;

    // Index of the first table whose free copies may not be ready yet.
    int m_unprepared;

    public static event DespawnedDelegate? Despawned;

    public static Pool? Instance => s_instance.OrNull();

    public static List<PoolTable> Tables => Instance?.m_tables ?? [];

    public static SceneObject? Spawn(SceneObject? template) => Spawn(template, Vector3.Zero, Quaternion.Identity);

    /// <summary>Lends a copy of a template. Returns null only if there is no pool, or if it is releasing everything.</summary>
    public static SceneObject? Spawn(SceneObject? template, Vector3 position, Quaternion rotation) =>
        Instance is { m_isReleasing: false } pool ? pool.DoSpawn(template!, position, rotation) : null;

    public static T? Spawn<T>(T? template) where T : Component => Spawn(template, Vector3.Zero, Quaternion.Identity);

    public static T? Spawn<T>(T? template, Vector3 position, Quaternion rotation) where T : Component =>
        Spawn(template.OrNull()?.Object, position, rotation)?.Get<T>();

    /// <summary>Sends "OnDespawn" to the object and takes it back. An object that does not come from the pool is destroyed.</summary>
    public static void Despawn(SceneObject? instance) => Instance?.DoDespawn(instance);

    public static void Despawn<T>(T? component) where T : Component => Instance?.DoDespawn(component.OrNull()?.Object);

    /// <summary>Number of a copy's current loan; 0 if the copy is not lent. Borrowers keep it, to tell later whether the copy is still theirs.</summary>
    public static int LoanOf(SceneObject? instance) =>
        instance is not null && Instance is { } pool && pool.m_instanceToTable.TryGetValue(instance, out var table) ? table.LoanOf(instance) : 0;

    /// <summary>Takes a copy back only if it is still on the loan with this number: it may have been returned meanwhile, and be in use elsewhere.</summary>
    public static void Despawn(SceneObject? instance, int loan)
    {
        if (LoanOf(instance) == loan) Despawn(instance.OrNull());
    }

    public static void DespawnAll() => Instance?.DoDespawnAll();

    public static void ReleaseAll() => Instance?.DoReleaseAll();

    public static PoolTable? GetTable(SceneObject template) => Instance?.GetOrCreateTable(template);

    protected override void OnCreated()
    {
        s_instance = this;
        Location.Loaded += OnLocationLoaded;
        Location.Unloaded += DoReleaseAll;
        Location.OriginChanged += OnOriginChanged;
        Model.Changed += PrepareAnew;
    }

    protected override void OnDestroyed()
    {
        Model.Changed -= PrepareAnew;
        Location.Loaded -= OnLocationLoaded;
        Location.Unloaded -= DoReleaseAll;
        Location.OriginChanged -= OnOriginChanged;
    }

    void OnLocationLoaded()
    {
        m_wishes = Location.Instance?.preallocations ?? [];
        m_wish = 0;
    }

    void OnOriginChanged(Vector3 offset) => TransformUtils.MoveChildren(Object, offset);

    protected override void OnFrame()
    {
        MakeCopies();
        PrepareCopies();
        if (!m_hasWork) return;
        m_hasWork = false;
        UpdateTables();
    }

    /// <summary>Makes the copies that the location wants, a few in each frame, so that neither the title nor a new run has to wait for them.</summary>
    void MakeCopies()
    {
        for (var left = CopiesMadePerFrame; left > 0 && m_wish < m_wishes.Count;)
        {
            var wish = m_wishes[m_wish];
            if (wish.prefab is null || GetOrCreateTable(wish.prefab) is var table && table.ActiveCount + table.FreeCount >= wish.count)
            {
                m_wish++;
                continue;
            }
            table.MakeRoom(wish.count);
            DoPreallocate(wish.prefab, table.ActiveCount + table.FreeCount + 1);
            left--;
        }
    }

    void PrepareCopies()
    {
        for (var left = CopiesPreparedPerFrame; left > 0 && m_unprepared < m_tables.Count; left--)
            while (m_unprepared < m_tables.Count && !m_tables[m_unprepared].PrepareNext()) m_unprepared++;
    }

    /// <summary>
    /// Has all free copies prepared again. Called when a model has changed, for example because the rider has new clothes. Otherwise, the copy that replaces
    /// him when he first falls would have to put them on at that moment.
    /// </summary>
    void PrepareAnew()
    {
        foreach (var table in m_tables) table.PrepareAnew();
        m_unprepared = 0;
    }

    public void UpdateTables()
    {
        for (var i = 0; i < m_tables.Count; i++) m_tables[i].Update();
    }

    public int GetActiveCount(SceneObject template) => m_prefabToTable.TryGetValue(template, out var table) ? table.ActiveCount : 0;

    public PoolTable GetOrCreateTable(SceneObject template)
    {
        if (m_prefabToTable.TryGetValue(template, out var table)) return table;
        table = new PoolTable(template, m_instanceToTable);
        m_prefabToTable.Add(template, table);
        m_tables.Add(table);
        return table;
    }

    public SceneObject DoSpawn(SceneObject template, Vector3 position, Quaternion rotation)
    {
        ArgumentNullException.ThrowIfNull(template);
        m_hasWork = true;
        return GetOrCreateTable(template).Spawn(Object, position, rotation);
    }

    public void DoDespawn(SceneObject? instance)
    {
        if (instance.OrNull() is null) return;
        if (m_instanceToTable.TryGetValue(instance!, out var table)) table.Despawn(instance!);
        else instance!.Destroy();
    }

    /// <summary>Called for each copy that is returned, whether through the pool or directly to its table.</summary>
    internal static void TellDespawned(SceneObject instance)
    {
        if (Instance is { } pool) pool.m_hasWork = true;
        Despawned?.Invoke(instance);
    }

    public void DoDespawnAll()
    {
        // Works on copies of the lists, as handlers may spawn and despawn.
        foreach (var table in m_tables.ToArray())
            foreach (var instance in table.ActiveObjects.ToArray()) DoDespawn(instance);
    }

    public void DoReleaseAll()
    {
        m_isReleasing = true;
        foreach (var table in m_tables.ToArray()) table.ReleaseAll();
        m_isReleasing = false;
        m_tables.Clear();
        m_wishes = [];
        m_unprepared = 0;
        m_prefabToTable.Clear();
        m_instanceToTable.Clear();
        m_hasWork = false;
    }

    public void DoPreallocate(SceneObject template, int count)
    {
        GetOrCreateTable(template).Preallocate(count);
        m_unprepared = 0;
    }
}
