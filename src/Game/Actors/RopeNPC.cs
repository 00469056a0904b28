namespace Vornhale.Game;

/// <summary>A small creature that sits on a rope and sways with it.</summary>
public class RopeNPC : Component
{
    /// <summary>Turns with the slope of the rope, too.</summary>
    public bool rotateWithRope = true;
    public float npcRadius = 0.5f;

    /// <summary>The player has startled one.</summary>
    public static event Action? PlayerInteracted;

    public bool IsAttachedToRope { get; set; }

    /// <param name="rope">Where it sits from now on.</param>
    /// <param name="xPercent">Its place, 0 at the left end to 1.</param>
    public void AssignRope(Rope rope, float xPercent) { }

    /// <summary>The rope tells it in every frame, after all others.</summary>
    public void OnRopeUpdate() { }

    public virtual void OnPlayerHitRope() { }

    // Only this class may raise its event; its kinds do so through this.
    protected static void TellPlayerInteracted() => PlayerInteracted?.Invoke();
}
