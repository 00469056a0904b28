namespace Vornhale.Engine;

/// <summary>A named place in the scene that carries components and child objects.</summary>
public sealed partial class SceneObject : EngineObject
{
    readonly List<SceneObject> m_children = [];
    internal readonly List<Component> m_components = [];
    SceneObject? m_parent;
    bool m_activeSelf = true;

    /// <summary>A live object, at the scene's root or under a parent. Under a template it becomes part of that template.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent is null)
        {
            SceneRoots.Add(this);
            return;
        }

        // Set first, so that SetParent does not touch the running game's list of root objects: templates may be built on a background thread.
        IsTemplate = parent.IsTemplate;
        SetParent(parent, keepWorldPose: false);
    }

    SceneObject(string name, bool template)
    {
        Name = name;
        IsTemplate = template;
    }

    /// <summary>An object that never comes alive: it is there to be copied.</summary>
    public static SceneObject NewTemplate(string name) => new(name, template: true);

    public string Name { get; set; }

    /// <summary>Number of the physics and drawing layer, 0 to 31.</summary>
    public int Layer { get; set; }

    public bool IsTemplate { get; internal set; }

    public SceneObject? Parent => m_parent;

    public int ChildCount => m_children.Count;

    public SceneObject this[int childIndex] => m_children[childIndex];

    /// <summary>The children in order. Do not keep the list across calls that add or remove children.</summary>
    public IReadOnlyList<SceneObject> Children => m_children;

    /// <summary>The components in the order in which they were added.</summary>
    public IReadOnlyList<Component> Components => m_components;

    public SceneObject Root => m_parent is null ? this : m_parent.Root;

    /// <summary>Whether the object itself is switched on; its parents do not matter.</summary>
    public bool ActiveSelf => m_activeSelf;

    /// <summary>Whether the object and all its parents are switched on. Templates are never active.</summary>
    public bool IsActive
    {
        get
        {
            if (IsTemplate || m_isDestroyed) return false;
            for (var o = this; o is not null; o = o.m_parent)
                if (!o.m_activeSelf) return false;
            return true;
        }
    }

    /// <summary>Counts up when a live part of the interface gets another parent. The interface then sorts itself again.</summary>
    internal static int TreeVersion { get; private set; }

    public void SetActive(bool active)
    {
        if (m_activeSelf == active) return;
        var before = IsActive;
        m_activeSelf = active;
        var after = IsActive;
        if (before == after) return;
        if (after) Lifecycle.Activate(this);
        else Lifecycle.Deactivate(this);
    }

    /// <summary>Runs the creation hooks of an inactive copy ahead of time, so that its first use costs less.</summary>
    /// <param name="messages">Names of the messages that will be sent to it or its descendants.</param>
    public void Prepare(params ReadOnlySpan<string> messages)
    {
        if (IsActive || IsTemplate) return;
        Lifecycle.Prepare(this);
        foreach (var component in GetAllBelow<Component>(includeInactive: true))
        {
            foreach (var message in messages) Messages.Find(component.GetType(), message);
            (component as ClipPlayer)?.BindAll();
        }
    }

    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (ReferenceEquals(parent, m_parent) && m_parent is not null) return;
        for (var p = parent; p is not null; p = p.m_parent)
            if (ReferenceEquals(p, this)) throw new InvalidOperationException($"{Name} cannot hang under itself.");

        var wasActive = IsActive;
        if (wasActive && GetBelow<IUiNode>() is not null) TreeVersion++;
        var position = keepWorldPose ? Position : default;
        var rotation = keepWorldPose ? Rotation : default;
        var scale = keepWorldPose ? WorldScale : default;

        if (m_parent is not null) m_parent.m_children.Remove(this);
        else if (!IsTemplate) SceneRoots.Remove(this);
        m_parent = parent;
        if (parent is not null)
        {
            parent.m_children.Add(this);
            if (parent.IsTemplate != IsTemplate) SetTemplate(parent.IsTemplate);
        }
        else if (!IsTemplate)
        {
            SceneRoots.Add(this);
        }

        MarkMoved();
        if (keepWorldPose)
        {
            Position = position;
            Rotation = rotation;
            WorldScale = scale;
        }

        var isActive = IsActive;
        if (isActive && !wasActive) Lifecycle.Activate(this);
        else if (wasActive && !isActive) Lifecycle.Deactivate(this);
    }

    void SetTemplate(bool template)
    {
        IsTemplate = template;
        foreach (var child in m_children) child.SetTemplate(template);
    }

    // ---- components ----

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        return component;
    }

    void Attach(Component component)
    {
        component.m_object = this;
        m_components.Add(component);
        if (IsActive) Lifecycle.Begin(component);
        else Lifecycle.AddedAtRest(this, component);
    }

    internal void Detach(Component component) => m_components.Remove(component);

    /// <summary>The first component of this type or interface on this object, or null.</summary>
    public T? Get<T>() where T : class
    {
        var components = m_components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T match && !components[i].m_isDestroyed) return match;
        return null;
    }

    public void GetAll<T>(List<T> results) where T : class
    {
        for (var i = 0; i < m_components.Count; i++)
            if (m_components[i] is T match) results.Add(match);
    }

    /// <summary>The first match on this object or its descendants, in tree order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !m_activeSelf) return null;
        if (Get<T>() is { } own) return own;
        for (var i = 0; i < m_children.Count; i++)
            if (m_children[i].GetBelow<T>(includeInactive) is { } match) return match;
        return null;
    }

    /// <summary>Every match on this object and its descendants, in tree order.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        GetAllBelow(results, includeInactive);
        return results;
    }

    public void GetAllBelow<T>(List<T> results, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !m_activeSelf) return;
        GetAll(results);
        for (var i = 0; i < m_children.Count; i++) m_children[i].GetAllBelow(results, includeInactive);
    }

    /// <summary>The nearest match on this object or its parents.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var o = this; o is not null; o = o.m_parent)
            if (o.Get<T>() is { } match) return match;
        return null;
    }

    /// <summary>A child by its path, such as "body/head", inactive ones included.</summary>
    public SceneObject? Find(string path)
    {
        var o = this;
        var names = path.AsSpan();
        foreach (var part in names.Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in o.m_children)
                if (names[part].SequenceEqual(child.Name)) { next = child; break; }
            if (next is null) return null;
            o = next;
        }
        return o;
    }

    /// <summary>The first descendant with this name, inactive ones included.</summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in m_children)
        {
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } match) return match;
        }
        return null;
    }

    /// <summary>The first active object of the scene with exactly this name.</summary>
    public static SceneObject? FindActive(string name)
    {
        foreach (var root in SceneRoots.All)
            if (root.FindActiveBelow(name) is { } match) return match;
        return null;
    }

    SceneObject? FindActiveBelow(string name)
    {
        if (!m_activeSelf || m_isDestroyed) return null;
        if (Name == name) return this;
        foreach (var child in m_children)
            if (child.FindActiveBelow(name) is { } match) return match;
        return null;
    }

    // ---- destruction ----

    /// <summary>Destroys the object at the end of the frame.</summary>
    public void Destroy() => Lifecycle.DestroyLater(this);

    /// <summary>Destroys the object inside this call: its hooks have run when it returns.</summary>
    public void DestroyNow() => Lifecycle.Destroy(this);

    public void DestroyChildrenNow()
    {
        for (var i = ChildCount - 1; i >= 0; i--) this[i].DestroyNow();
    }

    /// <summary>
    /// Switches the object off without running its hooks. Called before it is destroyed, so that what its last hooks add to the tree never comes alive.
    /// </summary>
    internal void SwitchOff() => m_activeSelf = false;

    internal void LeaveParent()
    {
        if (m_parent is not null) m_parent.m_children.Remove(this);
        else SceneRoots.Remove(this);
        m_parent = null;
    }

    /// <summary>Takes a destroyed tree apart, so that a reference to one part does not keep all the others in memory.</summary>
    internal void FallApart()
    {
        foreach (var child in m_children)
        {
            child.m_parent = null;
            child.FallApart();
        }
        m_children.Clear();
    }

    public override string ToString() => Name;
}

/// <summary>Every live object without a parent.</summary>
public static class SceneRoots
{
    static readonly List<SceneObject> s_roots = [];

    public static IReadOnlyList<SceneObject> All => s_roots;

    internal static void Add(SceneObject o) => s_roots.Add(o);

    internal static void Remove(SceneObject o) => s_roots.Remove(o);
}
