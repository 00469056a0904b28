namespace Vornhale.Gui;

/// <summary>
/// How fast the player turns something by dragging it, measured over a sixtieth of a second. On a fast screen, a mouse reports nothing in many frames, and too
/// much in the others.
/// </summary>
struct DragSpeed
{
    float m_degrees, m_seconds;

    public void Add(float degrees) => m_degrees += degrees;

    /// <summary>Call this once a frame during a drag. If the player stops moving before letting go, the last speed is kept.</summary>
    public void Measure(ref float speed)
    {
        if ((m_seconds += Time.Delta) < 0.99f / 60) return;
        if (m_degrees != 0) speed = m_degrees / m_seconds;
        this = default;
    }
}
