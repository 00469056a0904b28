/*
 * Draws a ribbon behind a moving object by feeding its position to a TrailLine each frame.
 * OnEnabled starts the ribbon afresh, so the object can be switched on again after it has faded
 * and switched itself off.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A ribbon that fades and then switches its object off.</summary>
public sealed class FXBoostTrail : Component
{
    /// <summary>Seconds; 0 never fades.</summary>
    public float lifeTime = 1;
    public int maxSegments = 50;
    public float minSegmentDistance = 0.25f;
    public float startWidth = 1;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;

    TrailLine m_line = null!;
    Vector3 m_lastPosition;
    float m_timer;

    protected override void OnCreated()
    {
        m_line = new TrailLine(Object.Add<RibbonRenderer>(), maxSegments, material);
        m_line.SetWidths(startWidth, endWidth);
    }

    protected override void OnEnabled()
    {
        m_timer = 0;
        // Undoes the fading of the previous run, which left the line almost transparent.
        m_line.SetColours(startColor, endColor);
        Clear();
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDisabled() => Location.OriginChanged -= OnOriginChanged;

    protected override void OnFrame()
    {
        if (lifeTime > 0)
        {
            m_timer += Time.Delta;
            if (m_timer >= lifeTime)
            {
                Object.SetActive(false);
                return;
            }
            // With a lifeTime of 2, the alpha is 0.75 after half a second.
            var alpha = 1 - m_timer / lifeTime;
            m_line.SetColours(startColor.WithAlpha(alpha), endColor.WithAlpha(alpha));
        }
        var position = Object.Position;
        if (Vector3.DistanceSquared(m_lastPosition, position) < minSegmentDistance * minSegmentDistance)
        {
            // Until the object is minSegmentDistance away from the last fixed point, the newest
            // point just moves along, which keeps the ribbon attached without using up segments.
            m_line.MoveNewest(position);
            return;
        }
        m_line.Add(position);
        m_lastPosition = position;
    }

    public void Clear()
    {
        m_line.Restart(Object.Position);
        m_lastPosition = Object.Position;
    }

    void OnOriginChanged(Vector3 offset)
    {
        // The points and the last position must shift together, or the next frame would see a huge
        // step and add a segment for it.
        m_line.MoveAll(offset);
        m_lastPosition += offset;
    }
}
