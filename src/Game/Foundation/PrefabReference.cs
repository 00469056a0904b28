namespace Vornhale.Game;

/// <summary>Stands in a template for a copy of another one.</summary>
public sealed class PrefabReference : Component
{
    public enum InstantiateMode { Replace = 0, Nest = 1 }

    public SceneObject? prefab;
    public InstantiateMode instantiateMode = InstantiateMode.Nest;

    SceneObject? m_instance;

    public SceneObject? Instance => m_instance.OrNull();

    public T? GetInstance<T>() where T : class => Instance?.Get<T>();

    public void Instantiate() { }

    public SceneObject? SpawnDuplicate() => null;
}
