namespace Vornhale.Game;

/// <summary>A range of values between two bounds.</summary>
public struct FloatRange(float min, float max)
{
    public float min = min, max = max;

    public readonly float GetValue(float t) => min + (max - min) * MathUtils.Clamp01(t);

    public readonly float GetRandomValue() => Rng.Range(min, max);

    public readonly float Clamp(float value) => value < min ? min : value > max ? max : value;

    public readonly bool IsInRange(float value) => min <= value && value <= max;

    /// <summary>Where a value lies between the bounds, 0 to 1.</summary>
    public readonly float GetNormalisedValue(float value) => MathUtils.Ratio(value - min, max - min);
}
