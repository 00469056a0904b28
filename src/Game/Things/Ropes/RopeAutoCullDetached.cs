using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sees to it that no post is seen without its rope.</summary>
public sealed class RopeAutoCullDetached : Component
{
    public enum CullMode { Despawn = 0, Destroy = 1, Disable = 2, Rotate = 3 }

    public enum RopeAttachMode { Any = 0, MasterAndSlave = 1 }

    public CullMode cullMode;

    /// <summary>Degrees.</summary>
    public Vector3 cullRotation;
    public RopeAttachMode ropeAttachMode;
    public List<RopeHardpointMaster> ropeMasters = [];
    public List<RopeHardpointSlave> ropeSlaves = [];

    /// <summary>Without it, the one beside this.</summary>
    public VisibilityMonitor? visibilityMonitor;

    public bool IsAttached() => false;

    public void OnBecameVisible() { }
}
