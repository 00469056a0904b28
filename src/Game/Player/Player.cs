using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Whatever body the user controls. Each state of the rider is an object of its own. A change of state swaps one for another (see <see cref="PlayerManager"/>)
/// and keeps only what is handed over explicitly.
/// </summary>
public partial class Player : Component
{
    public sealed class InvulnerabilitySettings
    {
        public float initialInvulnerabilityTime = 1;
        public bool alwaysInvulnerable;
        public string[] hazardImmunities = [];
        public bool immuneToAvalanche;
        public FlamePowerup? flamePowerupPrefab;
        public SceneObject? flamePowerupOffsetNode;
        public FlamePowerup.Level ignitionLevelOverride;
        public ParticleSystem? glowPrefab;
        public float glowFadeDuration = 0.5f;
    }

    public sealed class MountSettings
    {
        public List<string> allowedCategories = [];
        public float delayBeforeCanMount;
    }

    public sealed class CameraSettings
    {
        public Vector3 cameraOffset;
        public float visualRadius = 1;
        public float photoZoomOffset;
    }

    public sealed class BurnSettings
    {
        public ModifiableBool igniteOnBurn = false;
    }

    public struct HitHazardInfo
    {
        public bool wasDamageDone, wasPerformingTrick;
        public int oldFollowerCount;
    }

    [Flags]
    public enum DamageFlags
    {
        None = 0,
        UseAttachmentsAsShields = 1,
        IgnoreInvulnerability = 2,
        Piledrive = 4,
        SpeedOnly = 8,
        CeilingHazard = 16,
    }

    public ModelRenderer? model;

    /// <summary>Kind of body. Triggers, challenges, stunts, remarks and modifiers know it by this word.</summary>
    public string category = "unknown";
    public string subCategory = "";
    public Trick[] tricks = [];
    public InvulnerabilitySettings invulnerabilitySettings = new();
    public AttachmentSettings attachmentSettings = new();
    public MountSettings mountSettings = new();
    public FollowSettings followSettings = new();
    public CameraSettings cameraSettings = new();
    public BurnSettings burnSettings = new();

    static Player? s_instance;

    Actor? m_actor;
    ActorEffects? m_effects;
    FlamePowerup? m_flamePowerup;
    Quaternion m_initialModelRotation = Quaternion.Identity;
    float m_invulnerabilityTimer, m_mountTimer, m_attachTimer;
    bool m_mounting;

    /// <summary>The current human player.</summary>
    public static Player? Instance
    {
        get => s_instance.OrNull();
        internal set => s_instance = value;
    }

    /// <summary>Set while the reverse-controls powerup is at work.</summary>
    public static bool ReverseControls { get; set; }

    /// <summary>Whether the body is out of play, and should no longer react to anything.</summary>
    protected bool IsDisabling { get; private set; }

    public string Category => category;
    public string SubCategory => subCategory;
    public string ModelCategory => Actor?.model?.Mesh?.category ?? "";
    public string ModelIconName => Actor?.model?.Mesh?.iconName ?? "";
    public Actor? Actor => m_actor ??= Object.Get<Actor>();
    public ActorEffects? ActorEffects => m_effects;
    public FlamePowerup? FlamePowerup => m_flamePowerup;
    public VOSource? VO => model?.Mesh?.VO;

    public float InvulnerabilityTimer
    {
        get => m_invulnerabilityTimer;
        set => m_invulnerabilityTimer = value;
    }

    /// <summary>What the camera frames: the body, or the last of its team.</summary>
    public virtual Vector3 LookAtPos => m_followers.Count > 0 ? m_followers[^1].Object.Position + m_followers[^1]
        .cameraOffset : Object.Position + cameraSettings.cameraOffset;

    public virtual bool IsGliding => false;

    public virtual bool IsInvulnerable => invulnerabilitySettings.alwaysInvulnerable || m_invulnerabilityTimer > 0 || m_flamePowerup is { IsIgnited: true };

    /// <summary>Whether damage that turns the player into this body always ends the combo.</summary>
    public virtual bool AlwaysBreakCombo => false;

    public virtual float LiftInput
    {
        get => 0;
        set { }
    }

    public virtual bool HasTimeToLive => false;

    public virtual float TimeToLiveRatio => 1;

    protected override void OnCreated()
    {
        IsDisabling = false;
        if (Actor is { } actor)
        {
            actor.AbortedCollision += OnAbortedCollision;
            actor.Collided += OnCollided;
            actor.Burned += OnBurned;
            actor.TouchedWater += CrashTrick;
        }
        m_effects = Object.Get<ActorEffects>();
        if (invulnerabilitySettings.flamePowerupPrefab is { } flames)
        {
            m_flamePowerup = TransformUtils.Instantiate(flames, Object)!;
            m_flamePowerup.Actor = Actor;
            m_flamePowerup.OffsetNode = invulnerabilitySettings.flamePowerupOffsetNode;
        }
        CreatePositionHistory();
        if (model is not null) m_initialModelRotation = model.Object.LocalRotation;
        Location.OriginChanged += OnLocationOriginChanged;
    }

    protected override void OnDestroyed() => Location.OriginChanged -= OnLocationOriginChanged;

    protected override void OnEnabled()
    {
        IsDisabling = false;
        m_attachTimer = 0;
        m_mountTimer = mountSettings.delayBeforeCanMount;
        m_mounting = false;
        ResetTrick();
        m_invulnerabilityTimer = invulnerabilitySettings.initialInvulnerabilityTime;
        ClearPositionHistory();
    }

    /// <summary>Called when the pool takes the body back. Removes the passengers that have not been taken off for the next body.</summary>
    protected virtual void OnDespawn()
    {
        var nodes = CollectAttachments();
        for (var i = 0; i < nodes.Count; i++) nodes[i].Detach();
    }

    protected override void OnDisabled()
    {
        IsDisabling = true;
        DetachAll();
        StopTrick(false);
    }

    protected override void OnFixedStep()
    {
        m_invulnerabilityTimer = MathF.Max(0, m_invulnerabilityTimer - Time.FixedDelta);
        m_mountTimer = MathF.Max(0, m_mountTimer - Time.FixedDelta);
        m_attachTimer = MathF.Max(0, m_attachTimer - Time.FixedDelta);
    }

    protected override void OnFrame()
    {
        UpdateTrick();
        SyncAnimationBool("on_ground");
        SyncAnimationFloat("rotation");
        OrvikTutorialManager.Instance?.Watch(this);

        // Before the camera moves, as it follows the last of the team.
        TrailFollowers(Time.Delta);
    }

    protected override void OnAfterFrame() => UpdatePositionHistory();

    // ---- flames ----

    public virtual FlamePowerup.Level IgnitionLevel => m_flamePowerup?.IgnitionLevel ?? invulnerabilitySettings.ignitionLevelOverride;

    public virtual bool CanIgniteToLevel(FlamePowerup.Level level) => m_flamePowerup is not null && m_flamePowerup.CanIgniteToLevel(level);

    public virtual void PreIgnite(float ratio) => m_flamePowerup?.PreIgnite(ratio);

    public bool Ignite() => Ignite(FlamePowerup.Level.Yellow);

    public virtual bool Ignite(FlamePowerup.Level minLevel)
    {
        if (m_flamePowerup is null || !m_flamePowerup.Ignite(minLevel)) return false;
        if (m_invulnerabilityTimer <= 0) BroadcastVOEvent(VOEvent.Ignite, VOEvent.AttachmentIgnite);
        // From now on, the flames protect him.
        m_invulnerabilityTimer = 0;
        Ignited?.Invoke(this, m_flamePowerup.IgnitionLevel);
        return true;
    }

    public virtual void Douse() => m_flamePowerup?.Douse();

    // ---- hits and contacts ----

    public bool Hit(Hazard hazard)
    {
        if (IsDisabling || hazard.IsGone) return false;
        var info = new HitHazardInfo { wasPerformingTrick = IsPerformingTrick, oldFollowerCount = m_followers.Count };
        info.wasDamageDone = OnHit(hazard);
        HitHazard?.Invoke(this, hazard, info);
        hazard.OnHit(info.wasDamageDone);
        return info.wasDamageDone;
    }

    public bool IsImmuneToHazard(Hazard hazard) => Array.IndexOf(invulnerabilitySettings.hazardImmunities, hazard.category) >= 0;

    /// <summary>
    /// Returns whether the hit counts as damage. Only a body that is immune to this kind of hazard makes it not count. If flames or a passenger protect the
    /// rider, it still counts.
    /// </summary>
    protected virtual bool OnHit(Hazard hazard)
    {
        if (IsImmuneToHazard(hazard)) return false;
        var flags = DamageFlags.UseAttachmentsAsShields;
        if (hazard.ignoreInvulnerability) flags |= DamageFlags.IgnoreInvulnerability;
        if (hazard.isCeilingHazard) flags |= DamageFlags.CeilingHazard;
        TakeDamage(flags);
        return true;
    }

    public virtual void TakeDamage(DamageFlags flags) { }

    /// <summary>
    /// Whether the body passes through something thin instead of landing on it. By default it does so during a trick that touching the ground would end.
    /// </summary>
    public virtual bool ShouldPass(PassableCollisionHandler handler, Actor.ContactInfo contact) =>
        m_currentTrick is { crashOnGround: true } && contact.normal.Y > 0;

    public virtual bool ShouldBreak(BreakableCollisionHandler handler, Actor.ContactInfo contact) => false;

    public void Freeze()
    {
        if (!IsDisabling) OnFreeze();
    }

    protected virtual bool OnFreeze() => false;

    public bool Snowball(SnowballTrigger trigger) => !IsDisabling && OnSnowball(trigger);

    protected virtual bool OnSnowball(SnowballTrigger trigger) => false;

    protected virtual void OnAbortedCollision(Actor.ContactInfo contact)
    {
        if (!IsDisabling && contact.collisionHandler is { } handler) AbortedCollision?.Invoke(this, handler);
    }

    protected virtual void OnCollided(Actor.ContactInfo contact)
    {
        if (IsDisabling) return;
        if (contact.isGroundContact) CrashTrick();
        Collided?.Invoke(this, contact);
    }

    protected virtual void OnBurned()
    {
        if (burnSettings.igniteOnBurn) Ignite(FlamePowerup.Level.Red);
        Burned?.Invoke(this);
    }

    public virtual bool CanDieByAvalanche() => !invulnerabilitySettings.immuneToAvalanche;

    // ---- figure and voice ----

    public void SetModelBool(string parameter, bool value, bool applyToAttachments)
    {
        if (model is null) return;
        model.SetBool(parameter, value);
        if (!applyToAttachments) return;
        foreach (var node in CollectAttachments()) node.Attached!.model?.SetBool(parameter, value);
    }

    public void SyncAnimationBool(string parameter)
    {
        if (model is null) return;
        var value = model.GetBool(parameter);
        foreach (var node in CollectAttachments()) node.Attached!.model?.SetBool(parameter, value);
    }

    public void SyncAnimationFloat(string parameter)
    {
        if (model is null) return;
        var value = model.GetFloat(parameter);
        foreach (var node in CollectAttachments()) node.Attached!.model?.SetFloat(parameter, value);
    }

    public void SetModelTrigger(string parameter) => model?.SetTrigger(parameter);

    public void SendVOEvent(VOEvent ev, VOSource? target = null) => VO?.HandleVOEvent(ev, target);

    public void BroadcastVOEvent(VOEvent ev, VOEvent attachmentEvent)
    {
        SendVOEvent(ev);
        foreach (var node in CollectAttachments()) node.Attached!.SendVOEvent(attachmentEvent, null);
    }
}

/// <summary>The rider after a threat has caught him.</summary>
public sealed class Player_Dead : Player
{
    float m_radius;

    public override bool IsInvulnerable => true;

    public override bool AlwaysBreakCombo => true;

    public override bool CanDieByAvalanche() => false;

    /// <summary>Shrinks the body to a point until it is used again, so that hardly anything but the ground touches it.</summary>
    public void StopTouching()
    {
        if (Actor?.Collider is not CircleCollider { radius: > 0 } circle) return;
        (m_radius, circle.radius) = (circle.radius, 0);
        circle.Rebuild();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (m_radius == 0 || Actor?.Collider is not CircleCollider circle) return;
        (circle.radius, m_radius) = (m_radius, 0);
        circle.Rebuild();
    }
}
