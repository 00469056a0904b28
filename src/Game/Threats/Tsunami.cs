using System.Numerics;

namespace Vornhale.Game;

/// <summary>A wave that grows with the run; the sea draws it.</summary>
public sealed class Tsunami : Threat
{
    public new sealed class DistanceModifier : Threat.DistanceModifier
    {
        public float heightIncrease = 1;
    }


    /// <summary>How far behind its front it catches.</summary>
    public float destroyToleranceDistance = 2;
    public float initialHeight = 10;
    public float minHeightAboveTerrain = 5, maxHeightAboveOcean = 20;
    public float heightOffsetIncreaseFilter = 1, heightOffsetDecreaseFilter = 1;
    public DistanceModifier[] distanceModifiers = [new()];

    public static new Tsunami? Instance => Threat.Instance as Tsunami;

    public float CurrentHeight => initialHeight;

    /// <summary>How much higher it is drawn over land.</summary>
    public float CurrentHeightOffset => 0;

    public override bool Contains(Vector3 point) => false;
}
