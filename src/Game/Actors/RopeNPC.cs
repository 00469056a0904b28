namespace Vornhale.Game;

/// <summary>A small creature that sits on a rope and sways with it.</summary>
public class RopeNPC : Component
{
    /// <summary>Turns with the slope of the rope, too.</summary>
    public bool rotateWithRope = true;
    public float npcRadius = 0.5f;

    /// <summary>The player has startled one.</summary>
    public static event Action? PlayerInteracted;

    Rope? m_rope;
    float m_xPercent, m_lastModifiedTime;

    public bool IsAttachedToRope { get; set; }

    /// <param name="rope">Where it sits from now on.</param>
    /// <param name="xPercent">Its place, 0 at the left end to 1.</param>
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

    /// <summary>The rope tells it in every frame, after all others.</summary>
    public void OnRopeUpdate()
    {
        if (!IsAttachedToRope || m_rope is not { } rope || rope.LastModifiedTime == m_lastModifiedTime) return;
        Object.Position = rope.CalculateAttachmentPosition(m_xPercent);
        if (rotateWithRope) Object.Rotation = rope.CalculateAttachmentRotation(m_xPercent, npcRadius);
        m_lastModifiedTime = rope.LastModifiedTime;
    }

    public virtual void OnPlayerHitRope() { }

    // Only this class may raise its event; its kinds do so through this.
    protected static void TellPlayerInteracted() => PlayerInteracted?.Invoke();
}
