namespace Vornhale.Engine;

/// <summary>Which hooks a component type overrides, and its place in the script order.</summary>
sealed class Hooks
{
    static readonly Dictionary<Type, Hooks> s_known = [];

    public bool Started, FixedStep, Frame, AfterFrame, Notices;
    public int Order;

    public static Hooks Of(Component component)
    {
        var type = component.GetType();
        if (s_known.TryGetValue(type, out var hooks)) return hooks;
        hooks = component.FindHooks();
        for (var t = type; t is not null; t = t.BaseType)
            if (Runtime.Options.ScriptOrder.TryGetValue(t, out hooks.Order)) break;
        s_known[type] = hooks;
        return hooks;
    }
}

/// <summary>
/// The components that override one hook, in script order. Those with the same place in that order run in the order in which they were enabled.
/// </summary>
sealed class Phase(Action<Component> hook)
{
    struct Entry
    {
        public Component component;
        public long number;
        public int order;

        // A component that was switched off and on again has a new number and a new entry.
        public readonly bool IsAlive => component.m_isLive && component.m_enableNumber == number;
    }

    static readonly Comparison<Entry> s_byOrder = (a, b) => a.order != b.order ? a.order.CompareTo(b.order) : a.number.CompareTo(b.number);

    readonly List<Entry> m_entries = [];
    readonly List<Entry> m_added = [];
    bool m_hasDead;

    public void Add(Component c, int order) => m_added.Add(new Entry { component = c, number = c.m_enableNumber, order = order });

    public void MarkDead() => m_hasDead = true;

    public void Run()
    {
        Settle();
        for (var i = 0; i < m_entries.Count; i++)
        {
            var entry = m_entries[i];
            if (!entry.IsAlive) continue;
            try { hook(entry.component); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    /// <summary>Adds the components that are new, and drops those that have left. Not to be called while the phase runs.</summary>
    public void Settle()
    {
        if (m_hasDead)
        {
            var kept = 0;
            for (var i = 0; i < m_entries.Count; i++)
                if (m_entries[i].IsAlive) m_entries[kept++] = m_entries[i];
            m_entries.RemoveRange(kept, m_entries.Count - kept);
            m_hasDead = false;
        }
        if (m_added.Count == 0) return;

        // Merge from the back, so that nothing moves twice.
        m_added.Sort(s_byOrder);
        var old = m_entries.Count - 1;
        for (var i = 0; i < m_added.Count; i++) m_entries.Add(default);
        for (int write = m_entries.Count - 1, add = m_added.Count - 1; add >= 0; write--)
            m_entries[write] = old >= 0 && s_byOrder(m_entries[old], m_added[add]) > 0 ? m_entries[old--] : m_added[add--];
        m_added.Clear();
    }
}

static class Loop
{
    public static readonly Phase FixedStep = new(c => c.RunOnFixedStep());
    public static readonly Phase Frame = new(c => c.RunOnFrame());
    public static readonly Phase AfterFrame = new(c => c.RunOnAfterFrame());
    public static readonly Phase Paused = new(c => c.RunOnPaused(Runtime.IsPaused));
    public static readonly Phase FocusChanged = new(c => c.RunOnFocusChanged(Runtime.IsFocused));
    public static readonly Phase Quitting = new(c => c.RunOnQuitting());

    /// <summary>Settles all phases at the end of a frame. Some hooks do not run for hours, and must not keep components in memory that are long gone.</summary>
    public static void Settle()
    {
        FixedStep.Settle();
        Frame.Settle();
        AfterFrame.Settle();
        Paused.Settle();
        FocusChanged.Settle();
        Quitting.Settle();
    }

    public static void Register(Component c, Hooks hooks)
    {
        if (hooks.FixedStep) FixedStep.Add(c, hooks.Order);
        if (hooks.Frame) Frame.Add(c, hooks.Order);
        if (hooks.AfterFrame) AfterFrame.Add(c, hooks.Order);
        if (!hooks.Notices) return;
        Paused.Add(c, hooks.Order);
        FocusChanged.Add(c, hooks.Order);
        Quitting.Add(c, hooks.Order);
    }

    public static void Unregister(Component c)
    {
        var hooks = Hooks.Of(c);
        if (hooks.FixedStep) FixedStep.MarkDead();
        if (hooks.Frame) Frame.MarkDead();
        if (hooks.AfterFrame) AfterFrame.MarkDead();
        if (!hooks.Notices) return;
        Paused.MarkDead();
        FocusChanged.MarkDead();
        Quitting.MarkDead();
    }
}
