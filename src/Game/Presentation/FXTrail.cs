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

    public float StartWidth
    {
        get => startWidth;
        set => startWidth = value;
    }

    public Colour StartColor
    {
        get => startColor;
        set => startColor = value;
    }

    public void Clear() { }
}
