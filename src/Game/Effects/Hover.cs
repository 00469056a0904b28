using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lets its object float about its place below a parent, which may be carried anywhere.</summary>
public class Hover : Component
{
    public bool useRealTime = true;
    public bool easeInOnEnable = true;

    /// <summary>In the units of its parent.</summary>
    public float hoverMagnitude = 0.2f;
    public float hoverFrequencyMin = 0.25f, hoverFrequencyMax = 0.5f;

    Vector3 m_place, m_enabledPlace;
    Swing m_x, m_y;
    float m_enabledTime;
    bool m_hasPlace;

    /// <summary>Of floating and rocking.</summary>
    public float MagnitudeScale { get; set; } = 1;

    protected float Now => useRealTime ? Time.RealNow : Time.Now;

    /// <summary>0 to 1: it takes a second until it moves as far as it shall.</summary>
    protected float StartUp => easeInOnEnable ? MathUtils.Clamp01(Now - m_enabledTime) : 1;

    protected override void OnEnabled()
    {
        // Switched off and on again it may have been carried off, but it still belongs where it was first.
        if (!m_hasPlace) m_place = Object.LocalPosition;
        m_hasPlace = true;
        m_enabledPlace = Object.LocalPosition;
        m_enabledTime = Now;
        (m_x, m_y) = (new Swing(Pick(hoverFrequencyMin, hoverFrequencyMax)), new Swing(Pick(hoverFrequencyMin, hoverFrequencyMax)));
    }

    protected override void OnAfterFrame()
    {
        if (hoverMagnitude <= 0) return;
        var now = Now;
        var place = m_place + new Vector3(m_x.At(now), m_y.At(now), 0) * hoverMagnitude * MagnitudeScale;
        Object.LocalPosition = Vector3.Lerp(m_enabledPlace, place, StartUp);
    }

    // The course's own dice stay untouched, so that a seed replays it.
    protected static float Pick(float least, float most) => least + Random.Shared.NextSingle() * (most - least);

    /// <summary>A slow wave that begins somewhere.</summary>
    protected readonly struct Swing(float frequency)
    {
        readonly float m_start = frequency > 0 ? Pick(-1, 1) / frequency : 0;

        public float At(float time) => MathF.Sin(frequency * (time + m_start) * MathF.PI);
    }
}
