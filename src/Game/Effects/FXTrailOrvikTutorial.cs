using System.Numerics;

namespace Vornhale.Game;

/// <summary>The nervous ribbon in the tutorial's hints. It trails off to the left even when its object rests.</summary>
public sealed class FXTrailOrvikTutorial : FXTrailBase
{
    const float ChangeInterval = 0.5f, Jitter = 0.01f;
    static readonly Vector3 s_slant = new(-0.05f, 0.015f, 0);

    public float TimeLastChange;
    public bool NeedChange = true;

    // Counts up to 1, when the next point is due: 60 times a second, or the ribbon would be shorter on a faster screen.
    float m_due;

    public FXTrailOrvikTutorial() => startWidth = 0.2f;

    protected override void OnAfterFrame()
    {
        if ((m_due += Time.RealDelta * 60) < 0.99f) return;
        m_due %= 1;
        m_line!.Add(Object.Position);
        if (NeedChange || Time.RealNow > TimeLastChange + ChangeInterval)
        {
            NeedChange = true;
            TimeLastChange = Time.RealNow;
        }
        if (!NeedChange) return;
        var points = m_line.Drawn;
        for (var k = 0; k < points.Length; k++)
            points[k] += s_slant * k + new Vector3((Random.Shared.NextSingle() * 2 - 1) * Jitter, 0, 0);
    }
}
