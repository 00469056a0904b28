namespace Vornhale.Gui;

/// <summary>How fast a hand turns something. It is taken over a sixtieth of a second: on a fast screen a mouse has no news for many frames, and too much for
/// the others.</summary>
struct DragSpeed
{
    float m_degrees, m_seconds;

    public void Add(float degrees) => m_degrees += degrees;

    /// <summary>Once a frame while it is held. Whoever stops turning before he lets go has still turned it.</summary>
    public void Measure(ref float speed)
    {
        if ((m_seconds += Time.Delta) < 0.99f / 60) return;
        if (m_degrees != 0) speed = m_degrees / m_seconds;
        this = default;
    }
}
