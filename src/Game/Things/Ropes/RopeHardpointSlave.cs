/*
 * Offers the left end of a rope through a shared list, which RopeHardpointMaster searches. The end
 * is listed when enabled and withdrawn once it is seen or disabled; in between, OnAttached marks
 * it as taken.
 */
namespace Vornhale.Game;

/// <summary>Where the left end of a rope can be attached, until this place comes into view.</summary>
public sealed class RopeHardpointSlave : Component
{
    public VisibilityMonitor? visibilityMonitor;
    public string ropeCategory = "";
    public SceneObject? effectOnDetach;

    public static readonly List<RopeHardpointSlave> availableHardpoints = [];

    Action? m_onBecameVisible;
    bool m_isVisible;

    public bool IsAttached { get; private set; }

    /// <summary>
    /// An attached end stays in the list until it is seen or disabled, so this test keeps a second
    /// master from choosing it.
    /// </summary>
    public bool CanAttach => !IsAttached && !m_isVisible;

    protected override void OnEnabled()
    {
        IsAttached = m_isVisible = false;
        availableHardpoints.Add(this);
        if (visibilityMonitor is not null) visibilityMonitor.BecameVisible += m_onBecameVisible ??= OnBecameVisible;
    }

    protected override void OnDisabled()
    {
        availableHardpoints.Remove(this);
        if (visibilityMonitor is not null) visibilityMonitor.BecameVisible -= m_onBecameVisible;
        // IsAttached is cleared only on enabling, so here it still tells whether a rope was
        // strung.
        if (IsAttached) TransformUtils.Instantiate(effectOnDetach, Object, linkParent: false, pooled: true);
    }

    public void OnAttached() => IsAttached = true;

    public void OnBecameVisible()
    {
        m_isVisible = true;
        availableHardpoints.Remove(this);
    }
}
