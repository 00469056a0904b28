/*
 * Owns the ribbon of a trail and keeps its look in step with the settings. OnCreated builds the
 * TrailLine from the fields, each enabling restarts it at the object's position, and subclasses
 * add the points that give it length.
 */
namespace Vornhale.Game;

/// <summary>A ribbon that trails behind an object, and how it looks.</summary>
public abstract class FXTrailBase : Component
{
    public int maxSegments = 50;
    public float startWidth = 1;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;

    private protected TrailLine? m_line;

    public float StartWidth
    {
        get => startWidth;
        set
        {
            startWidth = value;
            // Before OnCreated there is no line, and the value waits in the field until the line
            // is built. Later, a write straight to the field does not reach the ribbon.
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

        // Subscribed for good: trails come and go with every jump, and each subscription allocates.
        Location.OriginChanged += m_line.MoveAll;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= m_line!.MoveAll;

    protected override void OnEnabled()
    {
        // Restarts before showing, or the ribbon would still run through the points from before it
        // was hidden.
        Clear();
        m_line!.IsShown = true;
    }

    protected override void OnDisabled() => m_line!.IsShown = false;

    public void Clear() => m_line?.Restart(Object.Position);
}
