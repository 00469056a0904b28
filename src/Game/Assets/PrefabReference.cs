using System.Numerics;

namespace Vornhale.Game;

/// <summary>A placeholder in one template for a copy of another template.</summary>
public sealed class PrefabReference : Component
{
    public enum InstantiateMode { Replace = 0, Nest = 1 }

    public SceneObject? prefab;
    public InstantiateMode instantiateMode = InstantiateMode.Nest;

    SceneObject? m_instance;

    /// <summary>The copy of <see cref="prefab"/>. It is made when the placeholder comes to life, or earlier if something asks for it.</summary>
    public SceneObject? Instance
    {
        get
        {
            if (m_instance is null) Instantiate();
            return m_instance.OrNull();
        }
    }

    protected override void OnCreated() => _ = Instance;

    public T? GetInstance<T>() where T : class => Instance?.Get<T>();

    public void Instantiate()
    {
        if (MakeCopy() is not { } copy) return;
        m_instance = copy;
        if (instantiateMode == InstantiateMode.Nest)
        {
            copy.Name = "Instance";
            return;
        }
        copy.SetParent(Object.Parent);
        Object.Destroy();
    }

    public SceneObject? SpawnDuplicate()
    {
        if (MakeCopy() is not { } copy) return null;
        copy.Name = prefab!.Name + "-Duplicate";
        return copy;
    }

    SceneObject? MakeCopy()
    {
        if (prefab.OrNull() is null) return null;
        var copy = prefab!.Copy(Object.Position, Object.Rotation, Object);
        copy.LocalScale = Vector3.One;
        return copy;
    }
}
