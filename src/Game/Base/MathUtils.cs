using System.Numerics;

namespace Vornhale.Game;

/// <summary>Interpolates between values.</summary>
public static class MathUtils
{
    public static float Clamp01(float t) => t < 0 ? 0 : t > 1 ? 1 : t;

    public static float Lerp(float from, float to, float t) => from + (to - from) * Clamp01(t);

    /// <summary>The share that a part has of a whole, 0 to 1. If the whole is 0, the result is 1 for a part above 0, otherwise 0.</summary>
    public static float Ratio(float part, float whole) => whole == 0 ? (part > 0 ? 1 : 0) : Clamp01(part / whole);

    /// <summary>How much of an eased movement is done after part of its total time: 0 to 1, or beyond if the curve overshoots.</summary>
    public static float GetEaseRatio(EaseKind easeType, float elapsed, float total) =>
        total <= 0 || elapsed >= total ? Easing.Evaluate(easeType, 1) : Easing.Evaluate(easeType, elapsed / total);

    public static float Ease(float from, float to, EaseKind easeType, float elapsed, float total) =>
        from + (to - from) * Clamp01(GetEaseRatio(easeType, elapsed, total));

    public static Vector2 Ease(Vector2 from, Vector2 to, EaseKind easeType, float elapsed, float total) =>
        from + (to - from) * Clamp01(GetEaseRatio(easeType, elapsed, total));

    public static Vector3 Ease(Vector3 from, Vector3 to, EaseKind easeType, float elapsed, float total) =>
        from + (to - from) * Clamp01(GetEaseRatio(easeType, elapsed, total));

    /// <summary>A cubic Hermite curve through p1 and p2 with their tangents.</summary>
    public static float InterpolateSpline(float p1, float t1, float p2, float t2, float ratio)
    {
        var s2 = ratio * ratio;
        var s3 = s2 * ratio;
        return p1 * (2 * s3 - 3 * s2 + 1) + t1 * (s3 - 2 * s2 + ratio) + p2 * (-2 * s3 + 3 * s2) + t2 * (s3 - s2);
    }

    public static Vector3 InterpolateSpline(Vector3 p1, Vector3 t1, Vector3 p2, Vector3 t2, float ratio)
    {
        var s2 = ratio * ratio;
        var s3 = s2 * ratio;
        return p1 * (2 * s3 - 3 * s2 + 1) + t1 * (s3 - 2 * s2 + ratio) + p2 * (-2 * s3 + 3 * s2) + t2 * (s3 - s2);
    }
}
