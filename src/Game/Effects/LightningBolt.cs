using System.Numerics;

namespace Vornhale.Game;

/// <summary>A jagged line along its object's z axis that never stands still. Its owner has to call <see cref="Strike"/> in every frame.</summary>
public sealed class LightningBolt : Component
{
    /// <summary>Ribbons along the same line, one inside the other.</summary>
    public RibbonRenderer[] ribbons = [];

    /// <summary>Length of the bolt, and how far it can stray sideways, in local units.</summary>
    public float length = 8, jag = 0.7f;

    /// <summary>Seconds until the bolt changes its shape.</summary>
    public float interval = 0.045f;

    float m_nextStrike;
    Vector2[] m_offsets = [];

    protected override void OnCreated() => m_offsets = new Vector2[ribbons.Length > 0 ? ribbons[0].maxPoints : 0];

    protected override void OnEnabled()
    {
        m_nextStrike = 0;
        foreach (var ribbon in ribbons) ribbon.Enabled = true;
    }

    protected override void OnDisabled()
    {
        foreach (var ribbon in ribbons) ribbon.Enabled = false;
    }

    public void Strike()
    {
        if (Time.Now >= m_nextStrike)
        {
            m_nextStrike = Time.Now + interval;
            for (var i = 1; i + 1 < m_offsets.Length; i++)
                m_offsets[i] = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * (2 * jag);
        }
        foreach (var ribbon in ribbons)
        {
            ribbon.SetCount(m_offsets.Length);
            var points = ribbon.Points;
            for (var i = 0; i < points.Length; i++) points[i] = Object.TransformPoint(new Vector3(m_offsets[i], length * i / (points.Length - 1)));
        }
    }
}
