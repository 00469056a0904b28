using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that hangs on a rope and may fall off: a pennant, a fish, a plank.</summary>
public sealed class RopeAttachment : Component
{
    public bool rotateWithRope = true;
    public float attachmentRadius = 0.5f;

    /// <summary>Part that hangs straight down, whatever the slope of the rope.</summary>
    public SceneObject? hangingNode;
    public SceneObject? detachEffect;

    /// <summary>What falls down instead of this thing.</summary>
    public SceneObject? detachReplacementPrefab;

    Rope? m_rope;
    float m_xPercent;

    public bool CanDetach => detachEffect is not null || detachReplacementPrefab is not null;

    public float AttachmentRadius => attachmentRadius;

    protected override void OnDisabled() => m_rope = null;

    /// <inheritdoc cref="RopeNPC.AssignRope"/>
    public void AttachToRope(Rope rope, float xPercent)
    {
        (m_rope, m_xPercent) = (rope, xPercent);
        OnRopeUpdate();
    }

    public void OnRopeUpdate()
    {
        if (m_rope is null) return;
        Object.Position = m_rope.CalculateAttachmentPosition(m_xPercent);
        if (!rotateWithRope) return;
        Object.Rotation = m_rope.CalculateAttachmentRotation(m_xPercent, attachmentRadius);
        if (hangingNode is not null) hangingNode.Rotation = Quaternion.Identity;
    }

    public void DetachFromRope()
    {
        if (!CanDetach) return;
        if (detachEffect is not null) Pool.Spawn(detachEffect, Object.Position, Object.Rotation);
        if (detachReplacementPrefab is not null) Pool.Spawn(detachReplacementPrefab, Object.Position, Quaternion.Identity);
        Pool.Despawn(Object);
    }
}
