namespace Vornhale.Game;

/// <summary>Bobs and tilts with the sea.</summary>
public sealed class Buoy : Component
{
    public float maxHeightOffset = 10;

    /// <summary>Degrees.</summary>
    public float maxAngleOffset = 30;
    public float heightFilter = 30, angleFilter = 30;

    /// <summary>How far above the water it floats, and how much more by chance.</summary>
    public float centerOffset, centerRandomOffset;
}
