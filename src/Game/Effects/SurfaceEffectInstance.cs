/*
 * Plays the particles and the sliding sound of one surface for one actor. Initialise makes copies
 * of the particle templates, with emission off, and the setters of IsMovingOnSurface and
 * HeightAboveGround then switch them. The sticky particles fade out after the movement ends, which
 * takes repeated calls of UpdateEffects, even after Deactivate.
 */
namespace Vornhale.Game;

/// <summary>The effects of one surface under one actor.</summary>
public sealed class SurfaceEffectInstance
{
    const float MaxHoverDistance = 7, MaxStickyDuration = 2;
    const int StampParticles = 8;

    SurfaceEffect m_surfaceEffect = new();
    AudioSource? m_audio;
    ParticleSystem? m_moveParticlesInstance, m_stickyParticlesInstance, m_hoverParticlesInstance;
    bool m_isMovingOnSurface;
    float m_heightAboveGround, m_stickyDisableTimer;

    public SurfaceEffect SurfaceConfig => m_surfaceEffect;

    /// <summary>
    /// The limit itself counts: a height of 7 still hovers, 7.1 does not.
    /// </summary>
    public bool IsHovering => m_heightAboveGround <= MaxHoverDistance;

    public void Initialise(SurfaceEffect surfaceEffect, AudioSource? audio, SceneObject moveEffectsTransform, SceneObject hoverEffectsTransform)
    {
        m_surfaceEffect = surfaceEffect;
        m_audio = audio;
        m_moveParticlesInstance = Create(surfaceEffect.moveParticles, moveEffectsTransform);
        m_stickyParticlesInstance = Create(surfaceEffect.stickyParticles, moveEffectsTransform);
        m_hoverParticlesInstance = Create(surfaceEffect.hoverParticles, hoverEffectsTransform);
    }

    static ParticleSystem? Create(ParticleSystem? template, SceneObject parent)
    {
        if (template is null) return null;
        var particles = TransformUtils.Instantiate(template, parent)!;
        particles.Emission = false;
        return particles;
    }

    public bool IsMovingOnSurface
    {
        get => m_isMovingOnSurface;
        set
        {
            // Setting the same value again must do nothing, or the sound would start over and the
            // sticky fade would begin anew.
            if (m_isMovingOnSurface == value) return;
            m_isMovingOnSurface = value;
            if (m_moveParticlesInstance.OrNull() is { } move) move.Emission = value;
            if (m_stickyParticlesInstance.OrNull() is { } sticky)
            {
                // Moving again cancels a running fade; stopping starts one of 2 seconds.
                m_stickyDisableTimer = value ? 0 : MaxStickyDuration;
                if (value)
                {
                    // A fade leaves the rate of the copy lowered, so the full rate comes back from
                    // the template.
                    sticky.rate = m_surfaceEffect.stickyParticles!.rate;
                    sticky.Emission = true;
                }
            }
            // The particles are already switched here, so a surface without a sound still gets
            // them.
            if (m_audio.OrNull() is not { } audio || m_surfaceEffect.moveSound?.clip is not { } clip) return;
            if (!value) { audio.Stop(); return; }
            audio.clip = clip;
            audio.loop = true;
            audio.Play();

            // Begins at a random position, as several sliding actors must not sound in step.
            audio.SamplePosition = SoundUtils.RandomPosition(clip);
        }
    }

    /// <summary>Throws up a puff when a foot comes down.</summary>
    public void Stamp() => m_moveParticlesInstance.OrNull()?.Emit(StampParticles);

    public float HeightAboveGround
    {
        get => m_heightAboveGround;
        set
        {
            m_heightAboveGround = value;
            if (m_hoverParticlesInstance.OrNull() is { } hover) hover.Emission = IsHovering;
        }
    }

    public void UpdateEffects(float deltaTime)
    {
        if (m_stickyDisableTimer <= 0) return;
        m_stickyDisableTimer -= deltaTime;
        if (m_stickyParticlesInstance.OrNull() is not { } sticky) return;
        // The factor 0.5 is 1 / MaxStickyDuration and has to change with it. With 2 seconds left
        // the rate is full, with 1 second left it is 1 * 0.5, half of the template's.
        if (m_stickyDisableTimer <= 0) sticky.Emission = false;
        else sticky.rate = m_surfaceEffect.stickyParticles!.rate * m_stickyDisableTimer * 0.5f;
    }

    /// <summary>Stops the effects when another surface takes over. Only what sticks to the actor goes on falling off for a moment.</summary>
    public void Deactivate()
    {
        // Goes through the property, so that an actor that was moving gets its sticky fade.
        IsMovingOnSurface = false;
        // Sets the field and not the property, as a height of 0 counts as hovering and would turn
        // the hover particles on.
        m_heightAboveGround = 0;
        if (m_hoverParticlesInstance.OrNull() is { } hover) hover.Emission = false;
        m_audio.OrNull()?.Stop();
    }

    /// <summary>Stops everything, and removes the particles that are still in the air.</summary>
    public void Clear()
    {
        Deactivate();
        // Has to follow Deactivate, which may just have started this timer.
        m_stickyDisableTimer = 0;
        Empty(m_moveParticlesInstance);
        Empty(m_stickyParticlesInstance);
        Empty(m_hoverParticlesInstance);

        static void Empty(ParticleSystem? particles)
        {
            if (particles.OrNull() is not { } alive) return;
            alive.Emission = false;
            alive.Clear();
        }
    }

    /// <summary>
    /// Leaves the movement state as it is, so the loop begins again only when IsMovingOnSurface
    /// next goes from false to true.
    /// </summary>
    public void OnStopSFX() => m_audio.OrNull()?.Stop();
}
