using System.Numerics;

namespace Vornhale.Game;

/// <summary>Splashes and bubbles of a body in water.</summary>
public sealed class FXWaterEffects : Component
{
    public enum State { Disabled = 0, Surface = 1, Underwater = 2 }

    const float MinSplashSpeed = 10;

    /// <summary>If the body has not skipped over the water for this many seconds, the next skip starts a new series, with the lowest note.</summary>
    const float CrossingEnds = 2;
    const int BrushedUp = 3;
    const string MuffledBy = "water";

    /// <summary>Depth at which the whole body is under water.</summary>
    public float radius = 1;
    public ParticleSystem? underwaterParticles;
    public FXTrail? underwaterTrail;
    public float underwaterSubmergedRatio = 0.5f;
    public ParticleSystem? skimParticles, enterSplashParticles, exitSplashParticles, dripParticles;

    /// <summary>Foam around a body that is only partly under water.</summary>
    public ParticleSystem? wakeParticles;
    public SceneObject? surfacePivot;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? jumpSound, landSound, skimSound, splashSound;

    /// <summary>If there are any, these replace the single skip sound. Each skip of a series plays the next one.</summary>
    public Sound[] skimScale = [];
    public float minTimeBetweenLands = 0.5f;
    public Sound? underwaterSound;

    AudioSource m_audio = null!;
    State m_state;
    float m_lastLandTime, m_lastSkimTime;
    int m_skims;
    bool m_isMuffling;

    // Where the body last touched the surface. The splash needs this, as the body may have left the water by then.
    float m_surfaceHeight;
    Vector2 m_surfaceNormal = Vector2.UnitY;

    public Actor? Actor { get; set; }

    protected override void OnCreated() => m_audio = SoundUtils.CreateSource(audioSourceSettings, Object);

    protected override void OnEnabled()
    {
        (m_lastLandTime, m_lastSkimTime) = (0, float.MinValue);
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

    /// <summary>Ends the looping underwater sound. Unlike Stop, this does not cut off a splash.</summary>
    void EndLoop()
    {
        m_audio.clip = null;
        m_audio.Play();
    }

    public void Jump() => SoundUtils.PlayOnce(m_audio, jumpSound);

    public void Land(float speedTowardsContact)
    {
        if (Time.Now - m_lastLandTime <= minTimeBetweenLands) return;
        SoundUtils.PlayOnce(m_audio, landSound);
        m_lastLandTime = Time.Now;
    }

    public void Skim(Vector2 waterPosition, Vector2 waterNormal)
    {
        m_skims = Time.Now - m_lastSkimTime > CrossingEnds ? 0 : m_skims + 1;
        m_lastSkimTime = Time.Now;
        SoundUtils.PlayOnce(m_audio, skimScale.Length > 0 ? skimScale[Math.Min(m_skims, skimScale.Length - 1)] : skimSound);
        PlayOnSurface(skimParticles, new Vector3(waterPosition, 0), waterNormal);
    }

    /// <summary>Throws up a little spray where the body slides over the surface without leaving it.</summary>
    public void Brush(Vector2 waterPosition)
    {
        Land(0);
        if (wakeParticles is null) return;
        wakeParticles.Object.Position = new Vector3(waterPosition, 0);
        wakeParticles.Emit(BrushedUp);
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
        if (submerged > 0)
        {
            (m_surfaceHeight, m_surfaceNormal) = (Object.Position.Y + actor.LastWaterDepth, actor.LastWaterNormal);
            if (wakeParticles is not null) wakeParticles.Object.Position = Object.Position with { Y = m_surfaceHeight };
        }
        SetState(submerged >= underwaterSubmergedRatio ? State.Underwater : submerged > 0 ? State.Surface : State.Disabled);
    }

    void SetState(State state)
    {
        if (state == m_state) return;
        if (m_state == State.Underwater) Emerge();
        m_state = state;
        if (state == State.Surface) wakeParticles?.Play();
        else wakeParticles?.Stop();
        if (state != State.Underwater) return;
        if (Object.Parent?.Get<Player>() is { } player && PlayerManager.IsHumanPlayer(player)) Muffle(true);
        underwaterParticles?.Play();
        underwaterTrail?.Object.SetActive(true);
        PlayLoopingSound(underwaterSound);
    }

    void Muffle(bool isUnderwater)
    {
        if (m_isMuffling == isUnderwater) return;
        m_isMuffling = isUnderwater;

        // Going under muffles the music at once; the ears clear slowly.
        SoundManager.Instance?.SetMusicLowpass(MuffledBy, isUnderwater, isUnderwater);
    }

    void Emerge()
    {
        Muffle(false);
        EndLoop();
        underwaterParticles?.Stop();
        underwaterTrail?.Object.SetActive(false);
        if (Actor.OrNull() is not { } actor || Vector2.Dot(actor.Velocity, m_surfaceNormal) < MinSplashSpeed) return;
        SoundUtils.PlayOnce(m_audio, splashSound);
        var position = Object.Position;
        PlayOnSurface(exitSplashParticles, new Vector3(position.X, m_surfaceHeight, position.Z), m_surfaceNormal);
        dripParticles?.Play();
    }
}
