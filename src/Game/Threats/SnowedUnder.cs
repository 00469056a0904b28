using System.Numerics;

namespace Vornhale.Game;

/// <summary>Keeps a caught rider where the threat met him, lifted by what rolls past.</summary>
public sealed class SnowedUnder : Component
{
    public Sound? sound;
    public float lift = 5, liftDuration = 0.4f;

    /// <summary>Seconds until he is back in the snow, where an effect is then shown.</summary>
    public float diveTime = 0.5f;
    public SceneObject? diveEffect;
    public Vector3 divePlace;

    float m_time;
    Quaternion m_slope;

    protected override void OnEnabled()
    {
        m_time = 0;
        m_slope = Threat.Instance?.Object.Rotation ?? Quaternion.Identity;
        SoundManager.Instance?.PlaySound(sound, SoundGroup.UI);
        if (Object.Get<Body>() is { } body) body.Simulated = false;
    }

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        var before = m_time;
        m_time += Time.Delta;
        var rise = lift * (MathUtils.Ratio(m_time, liftDuration) - MathUtils.Ratio(before, liftDuration));
        Object.SetPose(Object.Position + new Vector3(0, rise, 0), Quaternion.Slerp(Object.Rotation, m_slope, MathUtils.Clamp01(10 * Time.Delta)));
        if (before < diveTime && m_time >= diveTime && diveEffect is not null) Pool.Spawn(diveEffect, Object.TransformPoint(divePlace), Quaternion.Identity);
    }
}
