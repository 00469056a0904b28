namespace Vornhale.Gui;

/// <summary>Draws models and particles of the interface just in front of a widget, or just behind it.</summary>
public sealed class SetUIRenderQueue : Component
{
    public enum RenderType { FRONT = 0, BACK = 1 }

    public Widget? m_target;
    public RenderType m_type;
    public int offset = 1;

    readonly List<Renderer> m_renderers = [];
    int m_lastQueue;

    protected override void OnCreated() => Model.Changed += Forget;

    protected override void OnDestroyed() => Model.Changed -= Forget;

    // Forgets the renderers, so that they are looked up again: figures may have changed their shape.
    void Forget() => m_renderers.Clear();

    protected override void OnEnabled() => Widget.Renumbered += Follow;

    protected override void OnDisabled() => Widget.Renumbered -= Follow;

    protected override void OnAfterFrame() => Follow();

    void Follow()
    {
        if (m_target.OrNull() is not { } target || target.DrawOrder is not (> 0 and var order)) return;
        if (m_renderers.Count == 0)
        {
            Object.GetAllBelow(m_renderers, includeInactive: true);
            m_lastQueue = 0;
        }
        var queue = order + (m_type == RenderType.FRONT ? offset : -offset);
        if (queue == m_lastQueue) return;
        m_lastQueue = queue;
        foreach (var renderer in m_renderers)
            if (renderer.OrNull()?.OwnMaterial is { } material) material.DrawOrder = queue;
    }
}
