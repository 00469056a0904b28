namespace Vornhale.Game;

/// <summary>A ribbon that fades and then switches its object off.</summary>
public sealed class FXBoostTrail : Component
{
    public float lifeTime = 1;
    public int maxSegments = 50;
    public float minSegmentDistance = 0.25f;
    public float startWidth = 1;
    public float endWidth;
    public Colour startColor = Colour.White;
    public Colour endColor = Colour.Black;
    public Material? material;

    public void Clear() { }
}
