using System.Numerics;

namespace Vornhale.Game;

/// <summary>Splashes and bubbles of a body in water.</summary>
public sealed class FXWaterEffects : Component
{
    public enum State { Disabled = 0, Surface = 1, Underwater = 2 }

    const float MinSplashSpeed = 10;

    /// <summary>Depth at which the body is all under water.</summary>
    public float radius = 1;
    public ParticleSystem? underwaterParticles;
    public FXTrail? underwaterTrail;
    public float underwaterSubmergedRatio = 0.5f;
    public ParticleSystem? skimParticles, enterSplashParticles, exitSplashParticles, dripParticles;
    public SceneObject? surfacePivot;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? jumpSound, landSound, skimSound, splashSound;
    public float minTimeBetweenLands = 0.5f;
    public Sound? underwaterSound;

    AudioSource m_audio = null!;
    State m_state;
    float m_lastLandTime;

    // The surface where the body was last in touch with it: it has left the water by the time it splashes.
    float m_surfaceHeight;
    Vector2 m_surfaceNormal = Vector2.UnitY;

    public Actor? Actor { get; set; }

    protected override void OnCreated() => m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);

    protected override void OnEnabled()
    {
        m_lastLandTime = 0;
        underwaterTrail?.Object.SetActive(false);
        StopSound();
        SoundManager.StopSFX += StopSound;
    }

    protected override void OnDisabled()
    {
        SetState(State.Disabled);
        SoundManager.StopSFX -= StopSound;
    }

    void StopSound() => m_audio.Stop();

    public void Jump() => SoundUtils.PlayOnce(m_audio, jumpSound);

    public void Land(float speedTowardsContact)
    {
        if (Time.Now - m_lastLandTime <= minTimeBetweenLands) return;
        SoundUtils.PlayOnce(m_audio, landSound);
        m_lastLandTime = Time.Now;
    }

    public void Skim(Vector2 waterPosition, Vector2 waterNormal)
    {
        SoundUtils.PlayOnce(m_audio, skimSound);
        PlayOnSurface(skimParticles, new Vector3(waterPosition, 0), waterNormal);
    }

    public void Splash(Vector2 waterPosition, Vector2 waterNormal, float normalSpeed)
    {
        if (normalSpeed < MinSplashSpeed) return;
        SoundUtils.PlayOnce(m_audio, splashSound);
        PlayOnSurface(enterSplashParticles, new Vector3(waterPosition, 0), waterNormal);
    }

    void PlayOnSurface(ParticleSystem? particles, Vector3 position, Vector2 normal)
    {
        if (particles is null) return;
        (surfacePivot ?? particles.Object).SetPose(position, GeometryUtils.QuaternionFromUp(normal));
        particles.Play();
    }

    public void PlayLoopingSound(Sound? loopingSound)
    {
        if (loopingSound?.clip is null) return;
        m_audio.loop = true;
        SoundUtils.Play(m_audio, loopingSound);
    }

    protected override void OnFixedStep()
    {
        if (Actor.OrNull() is not { } actor) return;
        var submerged = MathUtils.Clamp01(actor.LastWaterDepth / radius);
        if (submerged > 0) (m_surfaceHeight, m_surfaceNormal) = (Object.Position.Y + actor.LastWaterDepth, actor.LastWaterNormal);
        SetState(submerged >= underwaterSubmergedRatio ? State.Underwater : submerged > 0 ? State.Surface : State.Disabled);
    }

    void SetState(State state)
    {
        if (state == m_state) return;
        if (m_state == State.Underwater) Emerge();
        m_state = state;
        if (state == State.Disabled) StopSound();
        if (state != State.Underwater) return;
        underwaterParticles?.Play();
        underwaterTrail?.Object.SetActive(true);
        PlayLoopingSound(underwaterSound);
    }

    void Emerge()
    {
        underwaterParticles?.Stop();
        underwaterTrail?.Object.SetActive(false);
        if (Actor.OrNull() is not { } actor || Vector2.Dot(actor.Velocity, m_surfaceNormal) < MinSplashSpeed) return;
        SoundUtils.PlayOnce(m_audio, splashSound);
        var position = Object.Position;
        PlayOnSurface(exitSplashParticles, new Vector3(position.X, m_surfaceHeight, position.Z), m_surfaceNormal);
        dripParticles?.Play();
    }
}
