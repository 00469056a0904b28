namespace Vornhale.Game;

/// <summary>A range of whole numbers. Both ends belong to it.</summary>
public struct IntRange(int min, int max)
{
    public int min = min, max = max;

    public readonly int GetRandomValue() => Rng.Range(min, max + 1);

    public readonly int Clamp(int value) => value < min ? min : value > max ? max : value;

    /// <summary>Where a value lies between the bounds, 0 to 1.</summary>
    public readonly float GetNormalisedValue(int value) => MathUtils.Ratio((float)value - min, max - min);
}
