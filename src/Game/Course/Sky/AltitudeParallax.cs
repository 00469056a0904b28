using System.Numerics;

namespace Vornhale.Game;

/// <summary>Sinks as the camera climbs above the ground.</summary>
public sealed class AltitudeParallax : Component
{
    public float movementRatio = 0.2f;

    /// <summary>How quickly the object adjusts to the camera's altitude, per second.</summary>
    public float filter = 2;

    protected override void OnEnabled()
    {
        Location.Loaded += Reset;
        Reset();
    }

    protected override void OnDisabled() => Location.Loaded -= Reset;

    void Reset() => Object.LocalPosition = Vector3.Zero;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        var position = Object.LocalPosition;
        position.Y = MathUtils.Lerp(position.Y, -camera.GetSmoothedAltitude() * movementRatio, MathUtils.Clamp01(filter * Time.Delta));
        Object.LocalPosition = position;
    }
}
