namespace Vornhale.Game;

/// <summary>How often somebody may do something: a number of times at once, and after that a number of times a second.</summary>
sealed class Allowance(float atOnce, float perSecond)
{
    float m_used, m_time = Time.RealNow;

    /// <summary>Uses the allowance once; false when it is used up for now.</summary>
    public bool Take()
    {
        m_used = MathF.Max(0, m_used - perSecond * (Time.RealNow - m_time));
        m_time = Time.RealNow;
        if (m_used + 1 > atOnce) return false;
        m_used++;
        return true;
    }
}
