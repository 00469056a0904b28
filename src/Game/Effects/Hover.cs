using System.Numerics;

namespace Vornhale.Game;

/// <summary>Makes its object float around a fixed local position. The parent may be carried anywhere.</summary>
public class Hover : Component
{
    public bool useRealTime = true;
    public bool easeInOnEnable = true;

    /// <summary>In the units of the parent.</summary>
    public float hoverMagnitude = 0.2f;
    public float hoverFrequencyMin = 0.25f, hoverFrequencyMax = 0.5f;

    Vector3 m_place, m_enabledPlace;
    Swing m_x, m_y;
    float m_enabledTime;
    bool m_hasPlace;

    /// <summary>Scales both floating and rocking.</summary>
    public float MagnitudeScale { get; set; } = 1;

    protected float Now => useRealTime ? Time.RealNow : Time.Now;

    /// <summary>Share of the full movement, from 0 to 1.</summary>
    protected float StartUp => easeInOnEnable ? MathUtils.Clamp01(Now - m_enabledTime) : 1;

    protected override void OnEnabled()
    {
        // The object may have been carried off before it is switched on again, but it still belongs where it was at first.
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

    // Not from Rng, so that the same seed still gives the same course.
    protected static float Pick(float least, float most) => least + Random.Shared.NextSingle() * (most - least);

    /// <summary>A slow wave that begins at a random point.</summary>
    protected readonly struct Swing(float frequency)
    {
        readonly float m_start = frequency > 0 ? Pick(-1, 1) / frequency : 0;

        public float At(float time) => MathF.Sin(frequency * (time + m_start) * MathF.PI);
    }
}
