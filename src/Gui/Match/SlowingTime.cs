namespace Vornhale.Gui;

/// <summary>Slows the world to a stop while something is being read.</summary>
public sealed class SlowingTime(string requestId)
{
    float m_initialTimeScale = 1;

    public void Begin()
    {
        m_initialTimeScale = Time.Scale;
        TimeScaleManager.SetTimeScale(requestId, m_initialTimeScale);
    }

    /// <param name="ratio">From 0 at the beginning to 1, when the world stands still.</param>
    public void Slow(float ratio) => TimeScaleManager.SetTimeScale(requestId,
        m_initialTimeScale - MathF.Sin(MathF.Min(m_initialTimeScale, ratio) * MathF.PI / 2));

    public void End() => TimeScaleManager.SetTimeScale(requestId, 1);
}
