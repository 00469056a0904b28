namespace Vornhale.Gui;

/// <summary>
/// How fast a hand turns something, measured over a sixtieth of a second. On a fast screen, a mouse reports nothing in many frames, and too much in the others.
/// </summary>
struct DragSpeed
{
    float m_degrees, m_seconds;

    public void Add(float degrees) => m_degrees += degrees;

    /// <summary>Call this once a frame while the hand holds on. If the hand stops turning before it lets go, the last speed stays.</summary>
    public void Measure(ref float speed)
    {
        if ((m_seconds += Time.Delta) < 0.99f / 60) return;
        if (m_degrees != 0) speed = m_degrees / m_seconds;
        this = default;
    }
}
