using System.Diagnostics;

namespace Vornhale.Engine.Desktop;

/// <summary>Waits until the next frame is due, and tells how long each one took.</summary>
sealed class FrameClock(double start)
{
    // The game watches "Stretch" frames to judge whether the machine keeps up with its screen. If it does not, the game keeps to its own rate for at least
    // "ShortestRest" frames.
    const int Stretch = 100, ShortestRest = 400;

    double m_lastFrame = start, m_nextFrame = start, m_period, m_usual, m_drift, m_refreshes, m_ownWait;
    int m_screenRate, m_frames, m_rest, m_nextRest;

    public FrameClock() : this(Now)
    {
    }

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>
    /// Refreshes of the screen in a second, 0 if they do not matter. A screen that is faster than the game's own rate, but at most about three times as fast,
    /// should get one frame for each refresh. Otherwise, it might show some frames for longer than others.
    /// </summary>
    public int ScreenRate
    {
        set
        {
            if (m_screenRate == value) return;
            m_screenRate = value;
            (m_frames, m_refreshes, m_rest, m_nextRest) = (0, 0, 0, ShortestRest);

            // A little shorter than a refresh, so that the driver's own wait sets the pace: few systems report the exact rate.
            m_ownWait = 0.9;
        }
    }

    bool FollowsScreen => m_rest == 0 && m_screenRate is > 61 and < 200;

    double Period => 1.0 / (FollowsScreen ? m_screenRate : Math.Clamp(Time.TargetFrameRate, 10, 1000));

    /// <summary>Begins anew after a rest, which does not count as a frame.</summary>
    public void Restart()
    {
        m_lastFrame = m_nextFrame = Now;
        m_drift = 0;
    }

    public void WaitForNextFrame()
    {
        // The system's sleep is too coarse, so the last two milliseconds are spent in a loop.
        var next = FindNextFrame(Now);
        for (double now; (now = Now) < next;)
        {
            if (next - now > 0.002) Thread.Sleep(1);
            else Thread.SpinWait(20);
        }
    }

    internal double FindNextFrame(double now)
    {
        var wait = FollowsScreen ? Period * m_ownWait : Period;
        m_nextFrame += wait;
        if (m_nextFrame < now - wait) m_nextFrame = now;
        return m_nextFrame;
    }

    /// <summary>The seconds since the last call, with small deviations evened out.</summary>
    public double Measure() => Measure(Now);

    internal double Measure(double now)
    {
        var seconds = now - m_lastFrame;
        m_lastFrame = now;
        Judge(seconds);
        return Even(seconds);
    }

    /// <summary>
    /// Goes back to the game's own rate if the machine is too slow for its screen. It may only have been busy loading, so the screen's rate is tried again
    /// later, after a longer time with each failure.
    /// </summary>
    void Judge(double seconds)
    {
        if (m_rest > 0)
        {
            m_rest--;
            return;
        }

        // A frame counts as two refreshes at most, as a single long one says little.
        m_refreshes += Math.Min(seconds * m_screenRate, 2);
        if (++m_frames < Stretch) return;
        if (m_refreshes > Stretch * 1.03)
        {
            m_rest = m_nextRest;
            m_nextRest *= 2;
        }
        else
        {
            m_nextRest = ShortestRest;

            // There are more frames than refreshes, so the driver does not wait at all.
            if (m_refreshes < Stretch * 0.95) m_ownWait = 1;
        }
        (m_frames, m_refreshes) = (0, 0);
    }

    /// <summary>Clocks tremble, screens do not: a frame near the usual length counts as exactly that long, and the difference is made good later.</summary>
    internal double Even(double seconds)
    {
        // The usual length is learnt, as there are also screens with 50 or 59.94 refreshes a second. Frames near the intended length always count, so that the
        // usual length recovers after a heavy stretch.
        var (period, limit) = (Period, Period / 3);
        if (m_period != period) m_period = m_usual = period;
        if (Math.Abs(seconds - m_usual) < limit || Math.Abs(seconds - period) < limit) m_usual += (seconds - m_usual) / 30;

        m_drift += seconds - m_usual;
        if (Math.Abs(m_drift) < limit && Math.Abs(seconds - m_usual) < limit) return m_usual;
        var result = Math.Max(0, m_drift + m_usual);
        m_drift += m_usual - result;
        return result;
    }
}
