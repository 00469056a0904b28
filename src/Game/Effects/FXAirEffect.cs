/*
 * Drives a trail, particles and a wind sound from one glide ratio. SetGlidingRatio switches trail
 * and particles only when gliding starts or ends, which m_gliding remembers, and updates width and
 * volume on each call with a ratio above 0. Enabling resets everything to the idle state.
 */
namespace Vornhale.Game;

/// <summary>Trail, snow and wind of a glide.</summary>
public sealed class FXAirEffect : Component
{
    public FXTrail? glideTrail;
    public float glideTrailMaxStartWidth = 1;
    public ParticleSystem? particles;

    SoundEffect? m_wind;
    bool m_gliding;

    protected override void OnCreated()
    {
        m_wind = Object.Get<SoundEffect>();
    }

    protected override void OnEnabled()
    {
        m_gliding = false;
        glideTrail?.Object.SetActive(false);
        Blow(0);
        if (particles is not null) particles.Emission = false;
    }

    void Blow(float volume)
    {
        if (m_wind?.AudioSource is { } audio) audio.volume = volume;
    }

    /// <summary>
    /// The local pose is cleared after the change of parent, so the trail sits exactly on the node.
    /// </summary>
    public void SetTrailNode(SceneObject? node)
    {
        if (node is null || glideTrail is null) return;
        glideTrail.Object.SetParent(node, keepWorldPose: false);
        glideTrail.Object.LocalPosition = default;
        glideTrail.Object.LocalRotation = System.Numerics.Quaternion.Identity;
    }

    public void SetGlidingRatio(float ratio)
    {
        if (glideTrail is null) return;
        if (ratio > 0)
        {
            if (!m_gliding) SetGliding(true);
            glideTrail.StartWidth = glideTrailMaxStartWidth * ratio;
            Blow(ratio);
        }
        else if (m_gliding)
        {
            SetGliding(false);
            Blow(0);
        }
    }

    /// <summary>
    /// Relies on the caller having checked that glideTrail is not null.
    /// </summary>
    void SetGliding(bool gliding)
    {
        m_gliding = gliding;
        glideTrail!.Object.SetActive(gliding);
        if (particles is not null) particles.Emission = gliding;
    }
}
