namespace Vornhale.Game;

/// <summary>Sinks as the camera climbs.</summary>
public sealed class AltitudeParallax : Component
{
    public float movementRatio = 0.2f;
    public float filter = 2;
}
