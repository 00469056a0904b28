using System.Numerics;

namespace Vornhale.Game;

/// <summary>The net of light under moving water, picture by picture, for every surface that asks for "_Caustic".</summary>
public sealed class CausticAnimator : Component
{
    public Texture[] m_sequence = [];

    /// <summary>Pictures a second.</summary>
    public float m_fps = 12;

    int m_frame;
    float m_secondsPerFrame, m_seconds;

    protected override void OnStarted()
    {
        m_secondsPerFrame = 1 / m_fps;
        Show();
    }

    protected override void OnFrame()
    {
        Material.Defaults.SetVector("_WorldCausticDir", new Vector4(Object.Up, 0));
        if (m_seconds > m_secondsPerFrame && m_sequence.Length > 0)
        {
            var passed = (int)(m_seconds / m_secondsPerFrame);
            m_frame = (m_frame + passed) % m_sequence.Length;
            m_seconds -= passed * m_secondsPerFrame;
            Show();
        }
        m_seconds += Time.Delta;
    }

    void Show()
    {
        if (m_sequence.Length > 0) Material.Defaults.SetTexture("_Caustic", m_sequence[m_frame]);
    }
}
