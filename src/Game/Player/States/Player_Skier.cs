using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// The rider on skis: landings and take-offs, backflips, gliding, and what a hit or a bad landing turns him into. It also works with an <see cref="Actor"/>
/// that is not on skis. Whatever only skis can do is then left out.
/// </summary>
public partial class Player_Skier : Player
{
    public sealed class PlayerPrefabs
    {
        public Player? collision;
        public Player_Piledrive? piledrive;
        public Player_Frozen? frozen;
        public Player_Snowball? snowball;
    }

    public sealed class EffectsSettings
    {
        public FXAirEffect? airEffectPrefab;
        public SceneObject? airEffectTrailNode;
        public float glideTrailTransitionDuration = 0.25f;
        public FXBackflipEffect? backflipEffectPrefab;
        public float softLandingSpeed = 10;
    }

    public sealed class PushAccelerationSettings
    {
        public float maxSpeedForAirPush = 20;
        public float airPushSpeed;
    }

    public sealed class CollisionSettings
    {
        public SceneObject? effectPrefab;
        public bool playSoundsWhileInvulnerable;
        public float kickSpeed;
        public float kickAngle = 30;

        /// <summary>How much a crash shakes the view, for a moment.</summary>
        public float cameraShake;
    }

    public sealed class HardLandingSettings
    {
        public float minNormalSpeed = 5;
        public float angle = 135;
        public ModifiableFloat speed = 50;
    }

    public sealed class PiledriveMaterial
    {
        public SurfaceMaterial? material;
        public SceneObject? effectPrefab;
    }

    public sealed class PiledriveSettings
    {
        public float angle = 150;
        public float speed = 20;
        public PiledriveMaterial[] allowedMaterials = [];
    }

    /// <summary>At which angles he may land on water. Has no effect.</summary>
    public sealed class HardWaterLandingSettings
    {
        public float minAngle = -45, maxAngle = 135;
    }

    // What the body remembers until the next swap. Reset whenever the body is enabled.
    sealed class State
    {
        public float glideTrailTimer;
        public bool wasInAir, flippedInAir;
    }

    public PlayerPrefabs playerPrefabs = new();
    public EffectsSettings effectsSettings = new();
    public PushAccelerationSettings pushAccelerationSettings = new();
    public CollisionSettings collisionSettings = new();
    public HardLandingSettings hardLandingSettings = new();
    public PiledriveSettings piledriveSettings = new();
    public HardWaterLandingSettings hardWaterLandingSettings = new();

    FXAirEffect? m_airEffect;
    FXBackflipEffect? m_backflipEffect;
    ParticleSystem? m_invulnerabilityGlow;
    readonly State m_state = new();

    /// <summary>The actor, if it is on skis or slides as if it were.</summary>
    public Actor_Skier? Skier => Actor as Actor_Skier;

    protected Actor Mover => Actor!;

    public override bool IsGliding => Skier is { IsGliding: true } && CurrentTrick is null or { allowGlide: true };

    public override float LiftInput
    {
        get => Mover.LiftInput;
        set => Mover.LiftInput = value;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Skier is { } skier)
        {
            skier.Skimmed += OnSkim;
            skier.Jumped += OnJump;
        }
        m_airEffect = TransformUtils.Instantiate(effectsSettings.airEffectPrefab, Object);
        m_airEffect?.SetTrailNode(effectsSettings.airEffectTrailNode);
        m_backflipEffect = TransformUtils.Instantiate(effectsSettings.backflipEffectPrefab, Object);
        m_invulnerabilityGlow = TransformUtils.Instantiate(invulnerabilitySettings.glowPrefab, Object);
        if (m_invulnerabilityGlow is not null) m_invulnerabilityGlow.Emission = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_state.glideTrailTimer = 0;
        m_state.wasInAir = m_state.flippedInAir = false;
    }

    protected virtual void OnJump() { }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling) return;
        if (Mover.InWater || Mover.OnGround) StepOnGround();
        else StepInAir();
        UpdateEffects(Time.FixedDelta);
    }

    void StepOnGround()
    {
        if (!m_state.wasInAir) return;

        // Only for water: on the ground, OnCollided has already completed the backflip.
        if (!Mover.OnGround && Object.EulerAngles.Z > 225) CompleteBackflip();
        m_state.flippedInAir = false;
        TellLanded(this);
        m_state.wasInAir = false;
    }

    void StepInAir()
    {
        var push = pushAccelerationSettings;
        if (push.airPushSpeed > 0 && Mover.Velocity.Length() < push.maxSpeedForAirPush)
            Mover.Velocity += new Vector2(Object.Right.X, Object.Right.Y) * push.airPushSpeed;

        if (Skier is { airPhysics.maxInputRotation: > 90 })
        {
            // A backflip: head down, then up again on the other side.
            var angle = Object.EulerAngles.Z;
            if (angle is > 180 and < 225) m_state.flippedInAir = true;
            else if (angle is >= 270 and < 360) CompleteBackflip();
        }
        if (m_state.wasInAir) return;
        TellLeftGround(this);
        m_state.wasInAir = true;
    }

    void CompleteBackflip()
    {
        if (!m_state.flippedInAir) return;
        m_state.flippedInAir = false;
        TellBackflipped(this);
    }

    void UpdateEffects(float seconds)
    {
        var full = effectsSettings.glideTrailTransitionDuration;
        if (IsGliding) m_state.glideTrailTimer = MathF.Min(full, m_state.glideTrailTimer + seconds);
        else m_state.glideTrailTimer = MathF.Max(0, m_state.glideTrailTimer - (CurrentTrick is { allowGlide: false } ? 2 * seconds : seconds));
        m_airEffect?.SetGlidingRatio(full > 0 ? m_state.glideTrailTimer / full : IsGliding ? 1 : 0);
        m_backflipEffect?.SetBackflipRatio(Skier?.LiftInputRatio ?? 0);
        if (m_invulnerabilityGlow is not null)
            m_invulnerabilityGlow.Emission = InvulnerabilityTimer > invulnerabilitySettings.glowFadeDuration && IgnitionLevel == FlamePowerup.Level.None;
    }

    protected override void OnPreMount()
    {
        if (!Mover.InWater && !Mover.OnGround) CompleteBackflip();
    }

    /// <summary>Makes each skip across water count as a landing, however short.</summary>
    protected void OnSkim()
    {
        if (IsDisabling) return;
        StepOnGround();
        TellSkimmed(this);
    }

    protected virtual void OnSoftLanding() { }

    protected virtual void PlayCollisionVO(VOSource? target) => SendVOEvent(VOEvent.Collide, target);
}
