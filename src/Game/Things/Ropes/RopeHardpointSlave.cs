namespace Vornhale.Game;

/// <summary>The left end of a rope, on offer until it comes into view.</summary>
public sealed class RopeHardpointSlave : Component
{
    public VisibilityMonitor? visibilityMonitor;
    public string ropeCategory = "";
    public SceneObject? effectOnDetach;

    public static readonly List<RopeHardpointSlave> availableHardpoints = [];

    public bool IsAttached => false;

    public bool CanAttach => false;

    public void OnAttached() { }

    public void OnBecameVisible() { }
}
