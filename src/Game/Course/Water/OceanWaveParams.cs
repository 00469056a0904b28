namespace Vornhale.Game;

/// <summary>One kind of wave.</summary>
public sealed class OceanWaveParams : Component
{
    /// <summary>Has no effect: a name for people who tune the waves.</summary>
    public string waveName = "undefined";

    /// <summary>How often this kind of wave comes, compared with the others.</summary>
    public int occurances = 1;

    /// <summary>Minimum distance from the start of the course at which this kind comes.</summary>
    public float requiredDistance;
    public int lengthMin = 10, lengthMax = 20;
    public float amplitudeMin = 1, amplitudeMax = 4;
    public float peakOffsetMin, peakOffsetMax;

    /// <summary>Waves of this kind in a row.</summary>
    public int countMin = 10, countMax = 20;

    public bool CheckCriteria(float distance) => distance >= requiredDistance;
}
