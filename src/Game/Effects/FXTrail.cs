namespace Vornhale.Game;

/// <summary>A ribbon along the path that its object has taken.</summary>
public sealed class FXTrail : FXTrailBase
{
    public float minSegmentDistance = 0.25f;

    protected override void OnAfterFrame() => m_line!.Follow(Object.Position, minSegmentDistance);
}
