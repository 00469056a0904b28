namespace Vornhale.Game;

/// <summary>Particles that fly for a moment after a shake.</summary>
public sealed class ShakeEmitter : Component
{
    public float accelerationThreshold = 2;
    public float emitStopDelay = 2;
    public bool startActive;
}
