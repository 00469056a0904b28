namespace Vornhale.Game;

/// <summary>One kind of wave.</summary>
public sealed class OceanWaveParams : Component
{
    /// <summary>Of no effect: a name for those who tune it.</summary>
    public string waveName = "undefined";

    /// <summary>How often it comes, compared with the other kinds.</summary>
    public int occurances = 1;

    /// <summary>The course must have come this far.</summary>
    public float requiredDistance;
    public int lengthMin = 10, lengthMax = 20;
    public float amplitudeMin = 1, amplitudeMax = 4;
    public float peakOffsetMin, peakOffsetMax;

    /// <summary>Waves of this kind in a row.</summary>
    public int countMin = 10, countMax = 20;

    public bool CheckCriteria(float distance) => distance >= requiredDistance;
}
