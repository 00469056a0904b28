namespace Vornhale.Game;

/// <summary>Lets scenery pass by, and come round again. For children of an object that stays with the camera.</summary>
public sealed class PassingScenery : Component
{
    /// <summary>How far the scenery falls behind, as a share of the distance that the camera covers.</summary>
    public float share = 0.3f;

    /// <summary>After this many units, the scenery looks the same again.</summary>
    public float period = 1000;

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        var way = (camera.Object.Position.X - (Location.Instance?.AccumulatedOriginOffset.X ?? 0)) * share % period;
        Object.LocalPosition = Object.LocalPosition with { X = way > 0 ? -way : -way - period };
    }
}
