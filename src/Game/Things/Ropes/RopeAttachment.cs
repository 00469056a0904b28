namespace Vornhale.Game;

/// <summary>A pennant, a fish, a plank: hangs on a rope and may fall.</summary>
public sealed class RopeAttachment : Component
{
    public bool rotateWithRope = true;
    public float attachmentRadius = 0.5f;

    /// <summary>Hangs straight down, however the rope lies.</summary>
    public SceneObject? hangingNode;
    public SceneObject? detachEffect;

    /// <summary>What falls in its place.</summary>
    public SceneObject? detachReplacementPrefab;

    public bool CanDetach => detachEffect is not null || detachReplacementPrefab is not null;

    public float AttachmentRadius => attachmentRadius;

    /// <inheritdoc cref="RopeNPC.AssignRope"/>
    public void AttachToRope(Rope rope, float xPercent) { }

    public void OnRopeUpdate() { }

    public void DetachFromRope() { }
}
