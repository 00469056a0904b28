namespace Vornhale.Game;

/// <summary>Lets its object float about its place.</summary>
public class Hover : Component
{
    public bool useRealTime = true;
    public bool easeInOnEnable = true;

    /// <summary>In the units of its parent.</summary>
    public float hoverMagnitude = 0.2f;
    public float hoverFrequencyMin = 0.25f, hoverFrequencyMax = 0.5f;

    public float MagnitudeScale { get; set; } = 1;
}
