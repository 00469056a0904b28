namespace Vornhale.Game;

// How the waves are made, and where the seabed holds them down.
public sealed partial class Ocean
{
    /// <summary>What is higher than this needs depth below it.</summary>
    public float maxShallowWaveAmplitude = 1;

    /// <summary>How pointed a wave is over level and over rising seabed.</summary>
    public float maxPeakScale = 1, minPeakScale = 0.5f;

    /// <summary>Rise of the seabed at which a wave is least pointed.</summary>
    public float maxDepthDeltaForPeak = 10;

    /// <summary>How far crests lean over.</summary>
    public float waveOffsetScale = 1;
    public float depthIncreaseFilter = 5, depthDecreaseFilter = 5;
    public OceanWaveParams[] waveParamsList = [];
    public float initialSpeed;
    public float MaxWaveHeight = 50;

    /// <summary>Units a second by which the waves drift to the right.</summary>
    public float Speed => initialSpeed;

    /// <summary>Counts the water as shallow over a stretch.</summary>
    public void AddDepthLimiter(float startPos, float distance, float buffer, float maxDepth) { }
}
