namespace Vornhale.Game;

/// <summary>A small creature that sits on a rope and sways with it.</summary>
public class RopeNPC : Component
{
    /// <summary>Whether the creature also turns with the slope of the rope.</summary>
    public bool rotateWithRope = true;
    public float npcRadius = 0.5f;

    /// <summary>Raised when the player has startled a creature on a rope.</summary>
    public static event Action? PlayerInteracted;

    Rope? m_rope;
    float m_xPercent, m_lastModifiedTime;

    public bool IsAttachedToRope { get; set; }

    /// <param name="rope">The rope to sit or hang on.</param>
    /// <param name="xPercent">Place on the rope, from 0 at the left end to 1 at the right end.</param>
    public void AssignRope(Rope rope, float xPercent)
    {
        (m_rope, m_xPercent, m_lastModifiedTime) = (rope, xPercent, 0);
        IsAttachedToRope = true;
        rope.PlayerHitRope += OnPlayerHitRope;
        OnRopeUpdate();
    }

    protected override void OnDisabled()
    {
        if (m_rope is not null) m_rope.PlayerHitRope -= OnPlayerHitRope;
        m_rope = null;
    }

    /// <summary>Called by the rope in every frame, after the rope has moved.</summary>
    public void OnRopeUpdate()
    {
        if (!IsAttachedToRope || m_rope is not { } rope || rope.LastModifiedTime == m_lastModifiedTime) return;
        Object.Position = rope.CalculateAttachmentPosition(m_xPercent);
        if (rotateWithRope) Object.Rotation = rope.CalculateAttachmentRotation(m_xPercent, npcRadius);
        m_lastModifiedTime = rope.LastModifiedTime;
    }

    public virtual void OnPlayerHitRope() { }

    // Raises the event for subclasses, which cannot do so themselves.
    protected static void TellPlayerInteracted() => PlayerInteracted?.Invoke();
}
