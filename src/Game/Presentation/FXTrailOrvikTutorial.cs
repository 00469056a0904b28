/*
 * Draws a ribbon that slants and trembles. OnCreated builds the line hidden, OnEnabled restarts it
 * at the object and shows it, and OnDisabled hides it; after each frame a point is added and the
 * drawn points are shifted. The frame step relies on m_line, so OnCreated has to come first.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The nervous ribbon of the hints: it trails off to the left even when its object rests.</summary>
public sealed class FXTrailOrvikTutorial : Component
{
    const float ChangeInterval = 0.5f, Jitter = 0.01f;
    static readonly Vector3 s_slant = new(-0.05f, 0.015f, 0);

    public int maxSegments = 50;
    public float startWidth = 0.2f;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;
    public float TimeLastChange;
    public bool NeedChange = true;

    TrailLine? m_line;

    public float StartWidth
    {
        get => startWidth;
        set
        {
            startWidth = value;
            // Before OnCreated there is no line; the value then waits in the field, from which
            // OnCreated passes it on.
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
        m_line = new TrailLine(Object.Get<RibbonRenderer>() ?? Object.Add<RibbonRenderer>(), maxSegments, material) { IsShown = false };
        m_line.SetWidths(startWidth, endWidth);
        m_line.SetColours(startColor, endColor);
    }

    protected override void OnEnabled()
    {
        m_line!.Restart(Object.Position);
        m_line.IsShown = true;
    }

    protected override void OnDisabled() => m_line!.IsShown = false;

    protected override void OnAfterFrame()
    {
        m_line!.Add(Object.Position);
        if (NeedChange || Time.RealNow > TimeLastChange + ChangeInterval)
        {
            NeedChange = true;
            TimeLastChange = Time.RealNow;
        }
        if (!NeedChange) return;
        var points = m_line.Drawn;
        // The slant grows with the index while the jitter does not: point 0 only trembles by up to
        // 0.01 in x, point 10 also moves by -0.5 in x and 0.15 in y.
        for (var k = 0; k < points.Length; k++)
            points[k] += s_slant * k + new Vector3((Random.Shared.NextSingle() * 2 - 1) * Jitter, 0, 0);
    }
}
