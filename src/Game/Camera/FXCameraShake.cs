using System.Numerics;

namespace Vornhale.Game;

/// <summary>Shakes the main camera, once or for as long as this component is switched on. The further away the camera is, the weaker the shake.</summary>
public sealed class FXCameraShake : Component
{
    public float magnitude = 1;
    public float duration = 1;

    /// <summary>Distance at which the shake has faded to nothing. At 0 it is the same everywhere.</summary>
    public float radius = 10;
    public bool persistent;

    protected override void OnEnabled() => CallLater(TriggerShake, 0);

    protected override void OnFrame() => TriggerShake();

    protected override void OnDisabled() => CancelCall(TriggerShake);

    public void TriggerShake()
    {
        if (MainCamera.Instance is { } camera)
        {
            if (radius <= 0)
            {
                camera.Shake(duration, magnitude);
            }
            else
            {
                var away = camera.Object.Position - Object.Position;
                var distance = new Vector2(away.X, away.Y).Length();
                if (distance < radius) camera.Shake(duration, (1 - distance / radius) * magnitude);
            }
        }
        if (!persistent) Object.SetActive(false);
    }
}
