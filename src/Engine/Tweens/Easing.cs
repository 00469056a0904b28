namespace Vornhale.Engine;

/// <summary>The curves that a movement can follow. Keep their order, as <see cref="Easing.Evaluate"/> relies on it.</summary>
public enum EaseKind
{
    Linear,
    SineIn, SineOut, SineInOut, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuartIn, QuartOut, QuartInOut,
    QuintIn, QuintOut, QuintInOut, ExpoIn, ExpoOut, ExpoInOut, CircIn, CircOut, CircInOut, ElasticIn, ElasticOut, ElasticInOut,
    /// <summary>A curve that swings around the start and ends there.</summary>
    Punch,
    BackIn, BackOut, BackInOut, BounceIn, BounceOut, BounceInOut,
}

/// <summary>The curves as plain functions.</summary>
public static class Easing
{
    const float Overshoot = 1.70158f, Period = 0.3f;

    /// <summary>How much of the way has been covered after a share of the time, both 0 to 1. Curves that overshoot leave this range.</summary>
    public static float Evaluate(EaseKind kind, float t)
    {
        if (kind == EaseKind.Punch) return t is <= 0 or >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(2 * MathF.PI * t / Period);
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (kind == EaseKind.Linear) return t;

        // Each family has three members: in, out and in-out. The last two are made by mirroring the first.
        var place = kind < EaseKind.Punch ? kind - EaseKind.SineIn : kind - EaseKind.BackIn;
        var family = kind < EaseKind.Punch ? EaseKind.SineIn + place / 3 * 3 : EaseKind.BackIn + place / 3 * 3;
        return (place % 3) switch
        {
            0 => In(family, t, Overshoot),
            1 => 1 - In(family, 1 - t, Overshoot),
            // Each half of an in-out curve covers only half the way, so it has to swing back further to look the same.
            _ => t < 0.5f ? In(family, t * 2, Overshoot * 1.525f) / 2 : 1 - In(family, 2 - t * 2, Overshoot * 1.525f) / 2,
        };
    }

    static float In(EaseKind family, float t, float overshoot) => family switch
    {
        EaseKind.SineIn => 1 - MathF.Cos(t * MathF.PI / 2),
        EaseKind.QuadIn => t * t,
        EaseKind.CubicIn => t * t * t,
        EaseKind.QuartIn => t * t * t * t,
        EaseKind.QuintIn => t * t * t * t * t,
        EaseKind.ExpoIn => MathF.Pow(2, 10 * (t - 1)),
        EaseKind.CircIn => 1 - MathF.Sqrt(1 - t * t),
        EaseKind.ElasticIn => t >= 1 ? 1 : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - Period / 4) * 2 * MathF.PI / Period),
        EaseKind.BackIn => t * t * ((overshoot + 1) * t - overshoot),
        EaseKind.BounceIn => 1 - BounceOut(1 - t),
        _ => t,
    };

    static float BounceOut(float t)
    {
        const float Height = 7.5625f, Width = 2.75f;
        if (t < 1 / Width) return Height * t * t;
        if (t < 2 / Width) return Height * (t -= 1.5f / Width) * t + 0.75f;
        if (t < 2.5f / Width) return Height * (t -= 2.25f / Width) * t + 0.9375f;
        return Height * (t -= 2.625f / Width) * t + 0.984375f;
    }
}
