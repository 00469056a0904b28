namespace Vornhale.Game;

/// <summary>Slows the world down around it.</summary>
public sealed class SlowMotionTrigger : Component
{
    /// <summary>Speed of time in the middle.</summary>
    public float slowTimeAmount = 0.1f;

    /// <summary>Up to the first, time is at its slowest; beyond the second it runs as ever.</summary>
    public float innerHalfWidth = 1, outerHalfWidth = 3;
    public float halfHeight = 6;
    public Sound? beginSlowMotionSound;
}
