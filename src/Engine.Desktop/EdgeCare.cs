namespace Vornhale.Engine.Desktop;

/// <summary>
/// Smooth edges take a computer without a graphics card twice the work. They are given up when most frames come late, and
/// return once there is room for them again; each time they were given up, that is asked for longer.
/// </summary>
sealed class EdgeCare
{
    const double Cost = 2.1;

    int m_frames, m_late, m_patience = 180;

    public bool IsSmooth { get; private set; } = true;

    /// <summary>Hears how long a frame took to make, and how long it may take.</summary>
    public void Hear(double work, double period)
    {
        // Counted, not averaged: a single long frame, such as the first, says nothing about the next ones.
        if (IsSmooth ? work > period : work * Cost > period * 0.9) m_late++;
        if (++m_frames < (IsSmooth ? 60 : m_patience)) return;
        if (IsSmooth && m_late > 36)
        {
            IsSmooth = false;
            m_patience = Math.Min(m_patience * 2, 3600);
        }
        else if (!IsSmooth)
        {
            IsSmooth = m_late < m_patience / 10;
        }
        m_frames = m_late = 0;
    }
}
