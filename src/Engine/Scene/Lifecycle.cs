namespace Vornhale.Engine;

/// <summary>Brings components to life, switches them off, and ends them.</summary>
static class Lifecycle
{
    static readonly Stack<List<Component>> s_spareLists = new();
    static readonly List<EngineObject> s_condemned = [];
    static readonly List<Component> s_starting = [];
    static long s_lastEnableNumber;
    static SceneObject? s_prepared;

    /// <param name="activeOnly">
    /// Leaves out children that are switched off, with everything below them. It does not matter whether the object itself is on.
    /// </param>
    static List<Component> Collect(SceneObject o, bool activeOnly)
    {
        var list = s_spareLists.Count > 0 ? s_spareLists.Pop() : new List<Component>(32);
        Gather(o, list, activeOnly);
        return list;
    }

    static void Gather(SceneObject o, List<Component> list, bool activeOnly)
    {
        var components = o.m_components;
        for (var i = 0; i < components.Count; i++) list.Add(components[i]);
        for (var i = 0; i < o.ChildCount; i++)
            if (!activeOnly || o[i].ActiveSelf) Gather(o[i], list, activeOnly);
    }

    static void Release(List<Component> list)
    {
        list.Clear();
        s_spareLists.Push(list);
    }

    /// <summary>Called when a tree has become active: everything in it is created before anything is enabled.</summary>
    public static void Activate(SceneObject o)
    {
        var list = Collect(o, activeOnly: true);
        for (var i = 0; i < list.Count; i++) Create(list[i]);
        for (var i = 0; i < list.Count; i++)
            if (list[i].IsActiveAndEnabled) Enable(list[i]);
        Release(list);
    }

    /// <summary>
    /// Creates everything in an inactive tree ahead of time, including whatever the hooks add to it. Children that are switched off are left out.
    /// </summary>
    public static void Prepare(SceneObject o)
    {
        var outer = s_prepared;
        s_prepared = o;
        var list = Collect(o, activeOnly: true);
        for (var i = 0; i < list.Count; i++) CreateAhead(list[i]);
        Release(list);
        s_prepared = outer;
    }

    static void CreateAhead(Component c)
    {
        Hooks.Of(c);
        Create(c);
    }

    /// <summary>Called when something has been added to an inactive tree. If that tree is being prepared, the new part is created like the others.</summary>
    public static void AddedAtRest(SceneObject o, Component? component = null)
    {
        // The field is read only once: this may be a thread that builds templates, and the game may finish preparing its tree in the meantime.
        if (s_prepared is not { } prepared) return;
        for (var above = o; !ReferenceEquals(above, prepared); above = above.Parent)
            if (above is not { ActiveSelf: true }) return;
        if (component is not null) CreateAhead(component);
        else Prepare(o);
    }

    public static void Deactivate(SceneObject o)
    {
        var list = Collect(o, activeOnly: false);
        for (var i = 0; i < list.Count; i++) Disable(list[i]);
        Release(list);
        Routines.OnDeactivated(o);
    }

    public static void Begin(Component component)
    {
        Create(component);
        if (component.IsActiveAndEnabled) Enable(component);
    }

    public static void EnabledChanged(Component component)
    {
        if (component.m_object is null || !component.m_object.IsActive) return;
        if (component.Enabled) Begin(component);
        else Disable(component);
    }

    static void Create(Component c)
    {
        if (c.m_isCreated || c.m_isDestroyed) return;
        Runtime.KeepToGame();
        c.m_isCreated = true;
        try { c.RunOnCreated(); }
        catch (Exception e) { Log.Exception(e); }
    }

    static void Enable(Component c)
    {
        if (c.m_isLive) return;
        c.m_isLive = true;
        c.m_enableNumber = ++s_lastEnableNumber;
        var hooks = Hooks.Of(c);
        Loop.Register(c, hooks);
        if (!c.m_hasStarted)
        {
            if (hooks.Started) s_starting.Add(c);
            else c.m_hasStarted = true;
        }
        try { c.RunOnEnabled(); }
        catch (Exception e) { Log.Exception(e); }
    }

    static void Disable(Component c)
    {
        if (!c.m_isLive) return;
        c.m_isLive = false;
        Loop.Unregister(c);
        try { c.RunOnDisabled(); }
        catch (Exception e) { Log.Exception(e); }
    }

    /// <summary>Runs the first-frame hooks of whatever was enabled since the last call.</summary>
    public static void RunStarts()
    {
        // A first-frame hook may enable other components, whose hooks then follow in the same pass.
        for (var i = 0; i < s_starting.Count; i++)
        {
            var c = s_starting[i];
            if (!c.m_isLive || c.m_hasStarted) continue;
            c.m_hasStarted = true;
            try { c.RunOnStarted(); }
            catch (Exception e) { Log.Exception(e); }
        }
        s_starting.Clear();
    }

    public static void DestroyLater(EngineObject target) => s_condemned.Add(target);

    public static void Destroy(SceneObject o)
    {
        if (o.m_isDestroyed) return;
        if (o.IsTemplate) { MarkDestroyed(o); o.LeaveParent(); return; }

        o.SwitchOff();
        var list = Collect(o, activeOnly: false);
        for (var i = 0; i < list.Count; i++) Disable(list[i]);
        for (var i = 0; i < list.Count; i++) End(list[i]);
        Release(list);
        Routines.OnDeactivated(o);
        MarkDestroyed(o);
        o.LeaveParent();
        o.FallApart();
    }

    static void End(Component c)
    {
        if (!c.m_isCreated || c.m_isDestroyed) return;
        try { c.RunOnDestroyed(); }
        catch (Exception e) { Log.Exception(e); }
    }

    static void MarkDestroyed(SceneObject o)
    {
        o.m_isDestroyed = true;
        for (var i = 0; i < o.Components.Count; i++) o.Components[i].m_isDestroyed = true;
        for (var i = 0; i < o.ChildCount; i++) MarkDestroyed(o[i]);
    }

    /// <summary>Destroys everything that was condemned during the frame. Called at its end.</summary>
    public static void DestroyCondemned()
    {
        // Whatever is destroyed here may condemn other objects, which then go in the same pass.
        for (var i = 0; i < s_condemned.Count; i++)
        {
            if (s_condemned[i] is SceneObject o)
            {
                Destroy(o);
            }
            else if (s_condemned[i] is Component { m_isDestroyed: false } c)
            {
                Disable(c);
                End(c);
                Routines.StopAll(c);
                c.m_isDestroyed = true;
                c.m_object.Detach(c);
            }
        }
        s_condemned.Clear();
    }
}
