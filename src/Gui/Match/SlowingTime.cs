namespace Vornhale.Gui;

/// <summary>The world comes to rest while something is read.</summary>
public sealed class SlowingTime(string requestId)
{
    float m_initialTimeScale = 1;

    public void Begin()
    {
        m_initialTimeScale = Time.Scale;
        TimeScaleManager.SetTimeScale(requestId, m_initialTimeScale);
    }

    /// <param name="ratio">Share of the way to a stop.</param>
    public void Slow(float ratio) => TimeScaleManager.SetTimeScale(requestId,
        m_initialTimeScale - MathF.Sin(MathF.Min(m_initialTimeScale, ratio) * MathF.PI / 2));

    public void End() => TimeScaleManager.SetTimeScale(requestId, 1);
}
