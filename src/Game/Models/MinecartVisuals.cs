namespace Vornhale.Game;

/// <summary>Rocks a minecart in the air and at its landings.</summary>
public sealed class MinecartVisuals : Component
{
    public float wheelBaseVerticalOffset = -1, wheelBaseHalfWidth = 1;
    public FloatRange airTilt = new(10, 20);
    public float airTiltFilter = 1;
    public float groundHitTiltImpulseRatio = 0.1f;
    public float groundTiltAcceleration = 90;
    public float groundTiltBounce = 0.5f, minGroundTiltBounceSpeed = 30;
    public float maxTiltSpeed = 90;

    public void UpdateTiltPhysics() { }

    public void UpdateModel() { }
}
