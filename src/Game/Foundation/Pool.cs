/*
 * Offers the lending and returning of template copies, both for whole objects and for components.
 * The static calls need no Pool at hand, while the instance methods beginning with Do need one.
 * The shorter Spawn overloads only fill in defaults and pass on to the longer ones.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lends copies of templates and takes them back, so that a run creates and destroys nothing.</summary>
public sealed class Pool : Component
{
    public delegate void DespawnedDelegate(SceneObject instance);

    /// <summary>How many copies of a template a location wants ready.</summary>
    public sealed class Preallocation
    {
        public string name = "";
        public SceneObject? prefab;
        public int count;
    }

    static Pool? s_instance;

    public static event DespawnedDelegate? Despawned;

    /// <summary>
    /// Can be null, so test it before calling the instance methods.
    /// </summary>
    public static Pool? Instance => s_instance.OrNull();

    /// <summary>
    /// Each read builds a new list, so adding to the result changes nothing in the pool.
    /// </summary>
    public static List<PoolTable> Tables => [];

    /// <summary>
    /// Places the copy at the origin without rotation. The result can be null.
    /// </summary>
    public static SceneObject? Spawn(SceneObject? template) => Spawn(template, Vector3.Zero, Quaternion.Identity);

    public static SceneObject? Spawn(SceneObject? template, Vector3 position, Quaternion rotation) => null;

    public static T? Spawn<T>(T? template) where T : Component => Spawn(template, Vector3.Zero, Quaternion.Identity);

    public static T? Spawn<T>(T? template, Vector3 position, Quaternion rotation) where T : Component => null;

    public static void Despawn(SceneObject? instance) { }

    public static void Despawn<T>(T? component) where T : Component { }

    public static void DespawnAll() { }

    public static void ReleaseAll() { }

    /// <summary>
    /// May answer null, unlike GetOrCreateTable, whose result is declared as never null.
    /// </summary>
    public static PoolTable? GetTable(SceneObject template) => null;

    public int GetActiveCount(SceneObject template) => 0;

    public PoolTable GetOrCreateTable(SceneObject template) => throw new NotImplementedException();

    public SceneObject DoSpawn(SceneObject template, Vector3 position, Quaternion rotation) => throw new NotImplementedException();

    public void DoDespawn(SceneObject? instance) { }

    public void DoDespawnAll() { }

    public void DoReleaseAll() { }

    public void DoPreallocate(SceneObject template, int count) { }

    public void UpdateTables() { }
}
