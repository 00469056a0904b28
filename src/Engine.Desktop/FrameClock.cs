using System.Diagnostics;

namespace Vornhale.Engine.Desktop;

/// <summary>Waits until the next frame is due, and tells how long each one took.</summary>
sealed class FrameClock
{
    double m_lastFrame = Now, m_nextFrame = Now, m_usual = Period, m_drift;

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    static double Period => 1.0 / Math.Clamp(Time.TargetFrameRate, 10, 1000);

    /// <summary>Begins anew after a rest, which counts for no frame.</summary>
    public void Restart()
    {
        m_lastFrame = m_nextFrame = Now;
        m_drift = 0;
    }

    public void WaitForNextFrame()
    {
        var period = Period;
        m_nextFrame += period;
        var now = Now;
        if (m_nextFrame < now - period) m_nextFrame = now;

        // The system's sleep is coarse: the last stretch is waited out awake.
        while ((now = Now) < m_nextFrame)
        {
            if (m_nextFrame - now > 0.002) Thread.Sleep(1);
            else Thread.SpinWait(20);
        }
    }

    /// <summary>The seconds since the last call.</summary>
    public double Measure()
    {
        var now = Now;
        var seconds = now - m_lastFrame;
        m_lastFrame = now;
        return Even(seconds);
    }

    /// <summary>Clocks tremble, pictures come evenly: near the usual length a frame counts as exactly that long, and the difference is made good
    /// later.</summary>
    internal double Even(double seconds)
    {
        // Screens show 50 or 59.94 pictures a second, too, so what is usual is learnt. Frames near the wanted length always count for that: they bring
        // it back after a heavy stretch.
        var (period, limit) = (Period, Period / 3);
        if (Math.Abs(seconds - m_usual) < limit || Math.Abs(seconds - period) < limit) m_usual += (seconds - m_usual) / 30;

        m_drift += seconds - m_usual;
        if (Math.Abs(m_drift) < limit && Math.Abs(seconds - m_usual) < limit) return m_usual;
        var result = Math.Max(0, m_drift + m_usual);
        m_drift += m_usual - result;
        return result;
    }
}
