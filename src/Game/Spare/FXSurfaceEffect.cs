/*
 * Switches particles, trail and a looping slide sound together through Active, while TrailScale
 * sets the trail's width and the volume. Jump and Land play single sounds on the same audio
 * source, which OnCreated makes. OnEnabled and OnDisabled both bring the effect to its off state
 * and hook or unhook the global stop of sounds.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Spray, trail and sound of something that slides.</summary>
public sealed class FXSurfaceEffect : Component
{
    public ParticleSystem? particles;

    /// <summary>Goes on for a moment after the others.</summary>
    public ParticleSystem? trailParticles;
    public float trailParticlesDisableDelay = 1;
    public FXTrail? trail;
    public float trailMaxStartWidth = 2;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? moveSound, jumpSound, landSound;
    public float minTimeBetweenLands = 0.5f;

    AudioSource? m_audio;
    bool m_active = true;
    float m_lastLandTime;

    public bool Active
    {
        get => m_active;
        set
        {
            if (m_active == value) return;
            m_active = value;
            if (particles is not null) particles.Emission = value;
            if (trailParticles is not null)
            {
                // A switch-off still waiting from before would otherwise cut the trail particles
                // in the middle of a new slide.
                CancelCall(DisableTrailParticles);
                if (value) trailParticles.Emission = true;
                else CallLater(DisableTrailParticles, trailParticlesDisableDelay);
            }
            trail?.Object.SetActive(value);
            if (m_audio is null || moveSound?.clip is null) return;
            m_audio.loop = true;
            if (value) SoundUtils.Play(m_audio, moveSound);
            else m_audio.Stop();
        }
    }

    public float TrailScale
    {
        set
        {
            // With a maximum width of 2, a scale of 0.5 gives a width of 1 and half volume.
            if (trail is not null) trail.StartWidth = trailMaxStartWidth * value;
            if (m_audio is not null) m_audio.volume = value;
        }
    }

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    protected override void OnCreated() => m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);

    protected override void OnEnabled()
    {
        // Everything is switched off, also what the template has left on.
        m_active = true;
        // The field was set to true just before because the setter returns early on an equal value
        // and would switch nothing off.
        Active = false;
        m_lastLandTime = 0;
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDisabled()
    {
        Active = false;
        SoundManager.StopSFX -= StopSound;
    }

    /// <summary>
    /// Active stays as it is, so the loop starts again only after Active has gone to false and back
    /// to true.
    /// </summary>
    void StopSound() => m_audio?.Stop();

    public void Jump() => SoundUtils.PlayOnce(m_audio, jumpSound);

    public void Land(float speedTowardsContact)
    {
        // After a landing at 10.0 seconds, one at 10.5 is still silent and one at 10.6 is heard.
        if (landSound?.clip is null || Time.Now - m_lastLandTime <= minTimeBetweenLands) return;
        SoundUtils.PlayOnce(m_audio, landSound);
        m_lastLandTime = Time.Now;
    }

    public void DisableTrailParticles()
    {
        if (trailParticles is not null) trailParticles.Emission = false;
    }
}
