namespace Vornhale.Game;

/// <summary>Leaves something behind when it is destroyed.</summary>
public sealed class SpaceshipDestroyable : Component
{
    /// <summary>What goes, and what stays.</summary>
    public SceneObject? root, effect;

    /// <summary>Destroys the thing, not just this component.</summary>
    public new void Destroy() { }
}
