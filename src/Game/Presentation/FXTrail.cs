using System.Numerics;

namespace Vornhale.Game;

/// <summary>A ribbon along the way that its object took.</summary>
public sealed class FXTrail : Component
{
    public int maxSegments = 50;
    public float minSegmentDistance = 0.25f;
    public float startWidth = 1;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;

    TrailLine? m_line;
    Vector3 m_lastPosition;

    public float StartWidth
    {
        get => startWidth;
        set
        {
            startWidth = value;
            m_line?.SetWidths(startWidth, endWidth);
        }
    }

    public Colour StartColor
    {
        get => startColor;
        set
        {
            startColor = value;
            m_line?.SetColours(startColor, endColor);
        }
    }

    protected override void OnCreated()
    {
        m_line = new TrailLine(Object.Add<RibbonRenderer>(), maxSegments, material) { IsShown = false };
        m_line.SetWidths(startWidth, endWidth);
        m_line.SetColours(startColor, endColor);

        // For good: trails come and go with every jump, and each hook costs memory.
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnEnabled()
    {
        Clear();
        m_line!.IsShown = true;
    }

    protected override void OnDisabled() => m_line!.IsShown = false;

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
