namespace Vornhale.Game;

/// <summary>A front of dust that catches riders at any height.</summary>
public sealed class DustStorm : FrontThreat
{
    public DistanceModifier[] distanceModifiers = [new()];

    /// <summary>How quickly the storm's middle follows the ground. The storm is heard from there, and the camera follows it once the run is over.</summary>
    public float groundFilter = 6;

    protected override DistanceModifier[] Stages => distanceModifiers;

    protected override void OnFrame()
    {
        base.OnFrame();
        var position = Object.Position;
        if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(position.X, out var ground)) return;
        Object.Position = position with { Y = MathUtils.Lerp(position.Y, ground, groundFilter * Time.Delta) };
    }
}
