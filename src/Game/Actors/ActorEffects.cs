/*
 * Turns the state of a body into sound and sight. Once a frame, OnAfterFrame reads the contact and
 * ground raycast of the Actor on the same object, picks the SurfaceEffectInstance whose material
 * matches, and drives hiss, thumps, shadow, trail and camera shake from them. The order inside
 * that method matters, because the surface must be chosen before it is used, and m_wasOnGround
 * must keep the last frame's value until landings and take-offs have been judged. Footsteps arrive
 * by event from the figure, while burn strength and jumps come in through public calls. Everything
 * is built once in OnCreated and reset in OnEnabled and OnDisabled, so that a body can be used
 * again.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>How a body meets the ground: spray and hiss of the surface, trail, shadow, thumps and flames.</summary>
public sealed class ActorEffects : Component
{
    /// <summary>
    /// In seconds. A body that rattles over bumps touches down and lifts off many times, and within
    /// these spans the sounds are not repeated.
    /// </summary>
    const float MinTimeBetweenJumps = 0.5f, MinTimeBetweenLands = 0.5f;
    const float MaxBlobShadowDistance = 20;
    /// <summary>
    /// The volume of a landing is (speed - 3) / 40, held between 0.4 and 1. A speed of 11 gives 0.2
    /// and so plays at 0.4, 27 gives 0.6, and full volume is reached at 43, not at 40.
    /// </summary>
    const float LandSoundMinContactNormalSpeed = 3, LandSoundLoudestContactNormalSpeed = 40, LandSoundQuietestVolume = 0.4f;
    const float LandPuffMinContactNormalSpeed = 9;
    const float MoveTrailHideDuration = 0.25f;
    const float SlowPitch = 0.7f, FastPitch = 1.25f, SlowVolume = 0.35f, FastSpeed = 60;

    public SurfaceEffectSet? surfaceEffectSet;
    public FXTrail? moveTrail;
    public SceneObject? moveTrailNode;
    public Vector3 moveTrailOffset;

    /// <summary>The shadow on the ground under the body. It fades as the body rises.</summary>
    public Renderer? blobShadow;
    public AudioSourceSettings? audioSourceSettings;
    public FXCameraShake? groundCameraShake;
    public FXBurnEffects? burnEffectsPrefab;
    public float footstepVolume = 1;

    Actor m_actor = null!;
    SceneObject m_moveEffectsTransform = null!, m_hoverEffectsTransform = null!;
    FXTrail? m_moveTrailInstance;
    Renderer? m_blobShadowInstance;

    // The hiss follows the speed and ends in the air. Thumps have a source of their own, or the end of the hiss would cut them off.
    AudioSource m_slide = null!, m_thumps = null!;
    /// <summary>
    /// The volume that the source was created with. UpdateSurface overwrites the volume of the
    /// source each frame, so it has to scale this value and not its own last result.
    /// </summary>
    float m_slideVolume;
    FXBurnEffects? m_burnEffectsInstance;
    readonly List<SurfaceEffectInstance> m_surfaceEffectInstances = [];
    /// <summary>
    /// Null while the material under the body has no entry in the set; sounds of the surface,
    /// stamps and impact effects are then left out.
    /// </summary>
    SurfaceEffectInstance? m_lastSurfaceEffect;
    AnimatorEventHandler? m_footstepSource;
    float m_lastJumpTime, m_lastLandTime, m_trailDisableTimer;
    bool m_wasOnGround;

    /// <summary>Strength of the shadow: less than 1 while the figure is not where its body is.</summary>
    public float ShadowStrength { get; set; } = 1;

    public bool IsHovering => m_lastSurfaceEffect is { IsHovering: true };

    /// <summary>
    /// Needs an Actor on the same object. The surface instances all share the one hiss source and
    /// the two nodes made here, so the nodes and sources must exist before the instances are
    /// initialised.
    /// </summary>
    protected override void OnCreated()
    {
        m_actor = Object.Get<Actor>()!;
        m_moveEffectsTransform = TransformUtils.CreateChild("ActorEffects-Move", Object);
        m_hoverEffectsTransform = TransformUtils.CreateChild("ActorEffects-Hover", Object);
        if (moveTrail is not null)
        {
            m_moveTrailInstance = TransformUtils.Instantiate(moveTrail, moveTrailNode ?? m_moveEffectsTransform);
            m_moveTrailInstance!.Object.LocalPosition = moveTrailOffset;
            m_moveTrailInstance.Object.SetActive(false);
        }
        // The shadow gets a node of its own as parent. UpdateShadow moves that parent, so the
        // local pose of the shadow itself is left alone.
        if (blobShadow is not null) m_blobShadowInstance = TransformUtils.Instantiate(blobShadow, TransformUtils.CreateChild("BlobShadow", Object));
        m_slide = SoundUtils.CreateSource(audioSourceSettings, m_moveEffectsTransform);
        m_thumps = SoundUtils.CreateSource(audioSourceSettings, m_moveEffectsTransform);
        m_slideVolume = m_slide.volume;
        if (surfaceEffectSet is not null)
        {
            foreach (var configuration in surfaceEffectSet.list)
            {
                var instance = new SurfaceEffectInstance();
                instance.Initialise(configuration, m_slide, m_moveEffectsTransform, m_hoverEffectsTransform);
                m_surfaceEffectInstances.Add(instance);
            }
        }
        if (burnEffectsPrefab is not null) m_burnEffectsInstance = TransformUtils.Instantiate(burnEffectsPrefab, Object);
        m_footstepSource = null;
        SoundManager.StopSFX += OnStopSFX;
    }

    protected override void OnDestroyed()
    {
        HearFootsteps(null);
        SoundManager.StopSFX -= OnStopSFX;
    }

    /// <summary>
    /// Holds at most one subscription: it leaves the old figure before it joins the new one, and
    /// returns at once if nothing has changed, which makes it cheap to call each frame. Null just
    /// unsubscribes.
    /// </summary>
    void HearFootsteps(AnimatorEventHandler? source)
    {
        if (ReferenceEquals(source, m_footstepSource)) return;
        if (m_footstepSource is not null) m_footstepSource.Footstepped -= OnFootstep;
        m_footstepSource = source;
        if (m_footstepSource is not null) m_footstepSource.Footstepped += OnFootstep;
    }

    protected override void OnEnabled()
    {
        // As the body counts as having been in the air, one that starts on the ground is treated
        // as landing in its first frame, and thumps if it hits hard enough.
        m_lastLandTime = m_lastJumpTime = 0;
        m_wasOnGround = false;
        m_lastSurfaceEffect = null;
        m_trailDisableTimer = 0;
        m_moveTrailInstance?.Object.SetActive(false);
        m_burnEffectsInstance?.SetBurnAmount(0);
        if (groundCameraShake is not null) groundCameraShake.Enabled = false;
    }

    protected override void OnDisabled()
    {
        // A body from the pool must not drip with what it stood in last time.
        for (var i = 0; i < m_surfaceEffectInstances.Count; i++) m_surfaceEffectInstances[i].Clear();
        m_lastSurfaceEffect = null;
    }

    /// <summary>
    /// Stays silent without a clip or when sound effects are switched off. If there is no
    /// SoundManager at all, the sound is played.
    /// </summary>
    public void PlaySound(Sound? sound, float volume)
    {
        if (sound?.AnyClip is { } clip && SoundManager.Instance is not { SFXEnabled: false }) m_thumps.PlayOnce(clip, volume);
    }

    /// <summary>
    /// Spawns the effect at the last ground contact, whatever normal is passed in, so it is of use
    /// only once the body has touched the ground.
    /// </summary>
    public void PlayImpactEffect(Vector2 normal)
    {
        if (m_lastSurfaceEffect?.SurfaceConfig.impactEffect is { } effect)
            Pool.Spawn(effect, new Vector3(m_actor.LastGroundContactPosition, 0), GeometryUtils.QuaternionFromUp(normal));
    }

    /// <summary>Plays the sound of a jump at once; leaving the ground afterwards does not count as a second jump.</summary>
    public void Jump()
    {
        PlaySound(m_lastSurfaceEffect?.SurfaceConfig.jumpSound, 1);
        m_lastJumpTime = Time.Now;
    }

    public void SetBurnAmount(float burnPercent) => m_burnEffectsInstance?.SetBurnAmount(burnPercent);

    /// <summary>
    /// On the ground the touched material counts, in the air the one below. If the raycast finds
    /// nothing either, the last material is kept, so the surface does not change over a chasm. The
    /// first instance with the same material object wins, and the old one is deactivated only when
    /// the choice really changes.
    /// </summary>
    public void CalculateSurfaceEffect()
    {
        var material = m_lastSurfaceEffect?.SurfaceConfig.material;
        if (m_actor.OnGround) material = m_actor.LastGroundContactMaterial;
        else if (m_actor.LastGroundRaycastResult.collider.OrNull() is { } below) material = below.material;

        SurfaceEffectInstance? next = null;
        for (var i = 0; i < m_surfaceEffectInstances.Count && next is null; i++)
            if (ReferenceEquals(m_surfaceEffectInstances[i].SurfaceConfig.material, material)) next = m_surfaceEffectInstances[i];
        if (!ReferenceEquals(next, m_lastSurfaceEffect)) m_lastSurfaceEffect?.Deactivate();
        m_lastSurfaceEffect = next;
    }

    protected override void OnAfterFrame()
    {
        // The figure may have been replaced by another.
        HearFootsteps(m_actor.model?.Mesh?.AnimEventHandler);
        UpdateShadow();
        CalculateSurfaceEffect();
        var onGround = m_actor.OnGround;
        if (m_lastSurfaceEffect is not null) UpdateSurface(m_lastSurfaceEffect, onGround);
        // Updated even when there is no surface effect, or a later change of surface would pass
        // for a landing.
        m_wasOnGround = onGround;
        for (var i = 0; i < m_surfaceEffectInstances.Count; i++) m_surfaceEffectInstances[i].UpdateEffects(Time.Delta);
        if (groundCameraShake is not null) groundCameraShake.Enabled = onGround;
        UpdateTrail(onGround);
    }

    void UpdateShadow()
    {
        if (m_blobShadowInstance is null) return;
        var hit = m_actor.LastGroundRaycastResult;
        var shadow = m_blobShadowInstance.Object.Parent!;
        shadow.SetPose(new Vector3(hit.point, Object.Position.Z), GeometryUtils.QuaternionFromUp(hit.normal));
        // Full strength at the ground and none from 20 up: at a height of 5 it is 1 - 5 / 20 =
        // 0.75. A height below zero counts as zero, and without a hit the shadow is invisible.
        var strength = hit.IsHit ? MathF.Max(0, 1 - MathF.Max(0, m_actor.HeightAboveGround) / MaxBlobShadowDistance) : 0;
        m_blobShadowInstance.tint = m_blobShadowInstance.tint.WithAlpha(strength * ShadowStrength);
    }

    void UpdateSurface(SurfaceEffectInstance surface, bool onGround)
    {
        var configuration = surface.SurfaceConfig;
        if (onGround)
        {
            var normal = m_actor.LastGroundContactNormal;
            // Puts the effects at the soles, measured against the ground's normal and not the
            // body's own tilt. In the air, where there is no contact, the body's up direction is
            // used instead.
            m_moveEffectsTransform.SetPose(Object.Position - new Vector3(normal, 0) * m_actor.MinHeightAboveGround, GeometryUtils.QuaternionFromUp(normal));
            surface.IsMovingOnSurface = Object.IsActive;

            // The faster the body slides, the higher and louder it hisses: speed is heard before it is seen.
            var pace = m_actor.Velocity.Length() / FastSpeed;
            // At a speed of 30, pace is 0.5, so the pitch is 0.975 and the volume 0.675 of the
            // configured one.
            m_slide.pitch = MathUtils.Lerp(SlowPitch, FastPitch, pace);
            m_slide.volume = m_slideVolume * MathUtils.Lerp(SlowVolume, 1, pace);
            var speed = m_actor.LastGroundContactNormalSpeed;
            // Counts as a landing only in the first frame on the ground, and only if the body came
            // down fast enough. From 9 on, a puff is added to the thump.
            if (!m_wasOnGround && Time.Now - m_lastLandTime > MinTimeBetweenLands && speed >= LandSoundMinContactNormalSpeed)
            {
                var volume = Math.Clamp((speed - LandSoundMinContactNormalSpeed) / LandSoundLoudestContactNormalSpeed, LandSoundQuietestVolume, 1);
                if (speed >= LandPuffMinContactNormalSpeed) PlayImpactEffect(normal);
                PlaySound(SoundUtils.Pick(configuration.landSounds), volume);
                m_lastLandTime = Time.Now;
            }
        }
        else
        {
            m_moveEffectsTransform.SetPose(Object.Position - Object.Up * m_actor.MinHeightAboveGround, Object.Rotation);
            surface.IsMovingOnSurface = false;
            // Also heard when the body merely slides off an edge. If Jump has just played the
            // sound, m_lastJumpTime is recent and it is not played twice. The surface is by now
            // the one below the body, which may differ from the one it left.
            if (m_wasOnGround && Time.Now - m_lastJumpTime > MinTimeBetweenJumps)
            {
                PlaySound(configuration.jumpSound, 1);
                m_lastJumpTime = Time.Now;
            }
        }
        surface.HeightAboveGround = m_actor.HeightAboveGround;
        var below = m_actor.LastGroundRaycastResult;
        m_hoverEffectsTransform.SetPose(new Vector3(below.point, 0), GeometryUtils.QuaternionFromUp(below.normal));
    }

    /// <summary>
    /// The timer is refilled on each frame on the ground and runs down in the air, where the trail
    /// narrows with it: with 0.125 seconds left it has half its width. At zero the trail is
    /// switched off. Widths are taken from moveTrail and not from the instance, whose own width has
    /// been shrunk.
    /// </summary>
    void UpdateTrail(bool onGround)
    {
        if (m_moveTrailInstance is not { } trail) return;
        if (onGround)
        {
            if (!trail.Object.ActiveSelf)
            {
                trail.StartWidth = moveTrail!.startWidth;
                trail.Object.SetActive(true);
            }
            else if (m_trailDisableTimer < MoveTrailHideDuration)
            {
                // Starts the trail anew, so that no line is drawn across the gap of a short hop.
                trail.StartWidth = moveTrail!.startWidth;
                trail.Clear();
            }
            m_trailDisableTimer = MoveTrailHideDuration;
        }
        else if (m_trailDisableTimer > 0)
        {
            m_trailDisableTimer -= Time.Delta;
            if (m_trailDisableTimer <= 0) trail.Object.SetActive(false);
            else trail.StartWidth = moveTrail!.startWidth * m_trailDisableTimer / MoveTrailHideDuration;
        }
    }

    /// <summary>
    /// Leaves a stamp even if no sound fits. Of the sounds, the first entry that shares a flag with
    /// the step is played and the rest are skipped, so the order of the list matters.
    /// </summary>
    public void OnFootstep(FootstepType footstepType)
    {
        if (m_lastSurfaceEffect is null || !m_actor.OnGround) return;
        m_lastSurfaceEffect.Stamp();
        foreach (var entry in m_lastSurfaceEffect.SurfaceConfig.footstepSounds)
        {
            if ((entry.footstepType & footstepType) == 0) continue;
            PlaySound(SoundUtils.Pick(entry.sounds), footstepVolume);
            return;
        }
    }

    public void OnStopSFX()
    {
        m_thumps.Stop();
        m_lastSurfaceEffect?.OnStopSFX();
    }
}
