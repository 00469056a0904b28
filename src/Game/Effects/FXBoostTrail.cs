namespace Vornhale.Game;

/// <summary>A ribbon that fades and then switches its object off.</summary>
public sealed class FXBoostTrail : FXTrailBase
{
    /// <summary>Seconds until the ribbon has faded. At 0, it never fades.</summary>
    public float lifeTime = 1;
    public float minSegmentDistance = 0.25f;

    float m_timer;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_timer = 0;
        m_line!.SetColours(startColor, endColor);
    }

    protected override void OnFrame()
    {
        if (lifeTime > 0)
        {
            m_timer += Time.Delta;
            if (m_timer >= lifeTime)
            {
                Object.SetActive(false);
                return;
            }
            var alpha = 1 - m_timer / lifeTime;
            m_line!.SetColours(startColor.WithAlpha(alpha), endColor.WithAlpha(alpha));
        }
        m_line!.Follow(Object.Position, minSegmentDistance);
    }
}
