namespace Vornhale.Game;

/// <summary>The nervous ribbon of the hints.</summary>
public sealed class FXTrailOrvikTutorial : Component
{
    public int maxSegments = 50;
    public float startWidth = 0.2f;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;
    public float TimeLastChange;
    public bool NeedChange = true;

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
}
