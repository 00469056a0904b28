using System.Numerics;

namespace Vornhale.Game;

/// <summary>A wave that grows as the run goes on. The sea behind its front rises with it.</summary>
public sealed class Tsunami : FrontThreat
{
    public new sealed class DistanceModifier : Threat.DistanceModifier
    {
        public float heightIncrease = 1;
    }

    /// <summary>
    /// The height of the land that the wave has to rise above is measured this far behind its front or, if there is no ground so far back, at the front.
    /// </summary>
    const float LandBehind = 10;

    public float initialHeight = 10;
    public float minHeightAboveTerrain = 5, maxHeightAboveOcean = 20;
    public float heightOffsetIncreaseFilter = 1, heightOffsetDecreaseFilter = 1;
    public DistanceModifier[] distanceModifiers = [new()];

    public static new Tsunami? Instance => Threat.Instance as Tsunami;

    /// <summary>Height of the wave. Riders above it are safe.</summary>
    public float CurrentHeight { get; private set; }

    /// <summary>How much higher the wave is drawn over land.</summary>
    public float CurrentHeightOffset { get; private set; }

    protected override Threat.DistanceModifier[] Stages => distanceModifiers;

    public override bool Contains(Vector3 point) => base.Contains(point) && point.Y <= CurrentHeight;

    protected override void OnStarted()
    {
        base.OnStarted();
        CurrentHeight = initialHeight;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Delta == 0) return;
        CurrentHeight = GetStagedValue(initialHeight, distanceModifiers, static stage => stage.heightIncrease);
        var rise = GetHeightOverLand() - CurrentHeight;
        var filter = CurrentHeightOffset < rise ? heightOffsetIncreaseFilter : heightOffsetDecreaseFilter;
        CurrentHeightOffset = MathUtils.Lerp(CurrentHeightOffset, rise, filter * Time.Delta);
    }

    float GetHeightOverLand()
    {
        var x = Object.Position.X;
        if (PhysicsManager.Instance is not { } physics || (!physics.GetGroundHeight(x - LandBehind, out var ground) && !physics.GetGroundHeight(x, out ground)))
            return CurrentHeight;
        return MathF.Min(MathF.Max(CurrentHeight, ground + minHeightAboveTerrain), maxHeightAboveOcean);
    }
}
