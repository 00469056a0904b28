using System.Numerics;

namespace Vornhale.Game;

/// <summary>A ribbon along the way that its object took.</summary>
public sealed class FXTrail : FXTrailBase
{
    public float minSegmentDistance = 0.25f;

    Vector3 m_lastPosition;

    protected override void OnCreated()
    {
        MakeLine(Object.Add<RibbonRenderer>());

        // For good: trails come and go with every jump, and each hook costs memory.
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnEnabled()
    {
        Clear();
        m_line!.IsShown = true;
    }

    protected override void OnAfterFrame()
    {
        var position = Object.Position;
        if (Vector3.DistanceSquared(m_lastPosition, position) < minSegmentDistance * minSegmentDistance)
        {
            m_line!.MoveNewest(position);
            return;
        }
        m_line!.Add(position);
        m_lastPosition = position;
    }

    public void Clear()
    {
        m_line?.Restart(Object.Position);
        m_lastPosition = Object.Position;
    }

    // The last position stays behind on purpose: the next frame then begins a new segment.
    void OnOriginChanged(Vector3 offset) => m_line!.MoveAll(offset);
}
