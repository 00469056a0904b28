namespace Vornhale.Game;

/// <summary>All copies of one template.</summary>
public sealed class PoolTable(SceneObject prefab)
{
    readonly string m_name = prefab.Name;
    readonly List<SceneObject> m_inUse = [];
    readonly List<SceneObject> m_free = [];
    SceneObject? m_prefab = prefab;

    public SceneObject? Prefab => m_prefab;

    /// <summary>Copies lent out, those included that wait for their return.</summary>
    public int ActiveCount => m_inUse.Count;

    public int FreeCount => m_free.Count;

    public List<SceneObject> ActiveObjects => m_inUse;

    public override string ToString() => m_name;
}
