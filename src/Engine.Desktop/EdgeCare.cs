namespace Vornhale.Engine.Desktop;

/// <summary>
/// Smooth edges take a computer without a graphics card three times the work. They are given up when the game falls behind its
/// rhythm, and come back once there is room for them again.
/// </summary>
sealed class EdgeCare
{
    const int FramesToLose = 45, FramesToRegain = 240;
    const double Cost = 3;

    double m_work;
    int m_frames;

    public bool IsSmooth { get; private set; } = true;

    /// <summary>Hears how long a frame took to make, and how long it may take.</summary>
    public void Hear(double work, double period)
    {
        m_work += work;
        if (++m_frames < (IsSmooth ? FramesToLose : FramesToRegain)) return;
        var average = m_work / m_frames;
        IsSmooth = IsSmooth ? average < period * 0.98 : average * Cost < period * 0.85;
        m_work = m_frames = 0;
    }
}
