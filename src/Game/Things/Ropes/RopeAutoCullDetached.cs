/*
 * Deals with a post whose rope was not strung. While enabled, it listens to the visibility
 * monitor; each time the post comes into view, OnBecameVisible asks IsAttached about the listed
 * rope ends and applies cullMode if too few are attached. Masters string their ropes shortly after
 * they are enabled, so the post should come into view only after that.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Removes, hides or turns a post that comes into view without its rope.</summary>
public sealed class RopeAutoCullDetached : Component
{
    public enum CullMode { Despawn = 0, Destroy = 1, Disable = 2, Rotate = 3 }

    public enum RopeAttachMode { Any = 0, MasterAndSlave = 1 }

    public CullMode cullMode;

    /// <summary>How far <see cref="CullMode.Rotate"/> turns a post without a rope, in degrees.</summary>
    public Vector3 cullRotation;
    public RopeAttachMode ropeAttachMode;
    public List<RopeHardpointMaster> ropeMasters = [];
    public List<RopeHardpointSlave> ropeSlaves = [];

    /// <summary>Tells when the post comes into view; if null, the monitor on this object does.</summary>
    public VisibilityMonitor? visibilityMonitor;

    Action? m_onBecameVisible;
    bool m_isCulled;

    protected override void OnCreated() => visibilityMonitor ??= Object.Get<VisibilityMonitor>();

    protected override void OnEnabled()
    {
        m_isCulled = false;
        if (visibilityMonitor is not null) visibilityMonitor.BecameVisible += m_onBecameVisible ??= OnBecameVisible;
    }

    protected override void OnDisabled()
    {
        if (visibilityMonitor is not null) visibilityMonitor.BecameVisible -= m_onBecameVisible;
    }

    public bool IsAttached()
    {
        bool hasMaster = false, hasSlave = false;
        foreach (var master in ropeMasters) hasMaster |= master.OrNull() is { IsAttached: true };
        foreach (var slave in ropeSlaves) hasSlave |= slave.OrNull() is { IsAttached: true };
        // Any needs one attached end from either list, MasterAndSlave one from each. With both
        // lists empty the post counts as unattached.
        return ropeAttachMode == RopeAttachMode.Any ? hasMaster || hasSlave : hasMaster && hasSlave;
    }

    public void OnBecameVisible()
    {
        if (m_isCulled || IsAttached()) return;
        // Rotate adds to the current rotation, so without this flag a post seen twice would turn
        // twice.
        m_isCulled = true;
        switch (cullMode)
        {
            case CullMode.Despawn:
                Pool.Despawn(Object);
                break;
            case CullMode.Destroy:
                Object.Destroy();
                break;
            case CullMode.Disable:
                Object.SetActive(false);
                // Left ends that are not disabled along with the post would still be offered to
                // masters, so they are withdrawn here.
                foreach (var slave in ropeSlaves) slave.OrNull()?.OnBecameVisible();
                break;
            case CullMode.Rotate:
                Object.Rotation = Rotations.FromEuler(cullRotation) * Object.Rotation;
                break;
        }
    }
}
