namespace Vornhale.Game;

/// <summary>Far ranges below an object that stays with the camera: they pass slowly, and come round again.</summary>
public sealed class PassingScenery : Component
{
    /// <summary>How much of the camera's way they are left behind.</summary>
    public float share = 0.3f;

    /// <summary>After so many units they look the same again.</summary>
    public float period = 1000;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        var way = (camera.Object.Position.X - (Location.Instance?.AccumulatedOriginOffset.X ?? 0)) * share % period;
        Object.LocalPosition = Object.LocalPosition with { X = way > 0 ? -way : -way - period };
    }
}
