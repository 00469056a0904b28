namespace Vornhale.Game;

/// <summary>Lets a routine wait for real seconds, which also pass while the game is paused.</summary>
public sealed class WaitForRealtimeSeconds(float duration) : IWait
{
    double m_startTime = Time.RealNowExact;

    public bool IsDone => Time.RealNowExact - m_startTime >= duration;

    public void Reset() => m_startTime = Time.RealNowExact;
}
