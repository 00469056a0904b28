namespace Vornhale.Game;

/// <summary>A front of dust that no height escapes.</summary>
public sealed class DustStorm : FrontThreat
{
    public DistanceModifier[] distanceModifiers = [new()];

    /// <summary>How quickly it follows the ground up and down: there it is heard, and looked at in the end.</summary>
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
