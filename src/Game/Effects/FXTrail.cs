namespace Vornhale.Game;

/// <summary>A ribbon along the way that its object took.</summary>
public sealed class FXTrail : FXTrailBase
{
    public float minSegmentDistance = 0.25f;

    protected override void OnAfterFrame() => m_line!.Follow(Object.Position, minSegmentDistance);
}
