/*
 * Flies the rider forward on a spring that holds him above the ground, for lifetime seconds, then
 * swaps him for a default body that leaps down alight. OnFixedStep eases the game back to normal
 * speed, counts the warning and release timers, and calls UpdatePlayerMovement, which gets its
 * height from FindGround. The spring's acceleration also sets m_targetRotation, towards which
 * OnFrame turns rotationPivot. OnEnabled starts the timers and effects, and OnDisabled takes the
 * effects away and resets the time scale.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider, rescued and strapped to a jetpack: flies ahead of the threat for a while, then comes down in a blaze.</summary>
public sealed class Player_SecondChance : Player
{
    const string TimeScaleId = "game_secondchance";
    const int MaxHits = 5;

    /// <summary>Raised with this body and the one that the rider gets next.</summary>
    public static event Action<Player, Player>? OnPlayerReleased;

    public float timeTransitionDuration = 5;
    public SceneObject? activationEffect;
    public float lifetime = 16;
    /// <summary>
    /// Counted from the start of the flight, not back from its end: with 16 and 14, the warning
    /// comes 2 seconds before the release.
    /// </summary>
    public float warnAtTime = 14;
    public SceneObject? activeEffect, warnEffect;
    public List<ParticleSystem> particleSystems = [];
    public FXTrail? trailPrefab;

    public float targetHeightAboveGround = 5;
    public float targetHeightAboveGroundLiftInput = 30;
    public float heightLookAheadDistance = 40;
    public int heightLookAheadRays = 4;
    public float heightSpringConstant = 100, heightDampingConstant = 10;
    public float maxSpringAccel = 800;
    public float collisionLookaheadSec = 0.2f;
    public float minForwardSpeed = 30, maxForwardSpeed = 80, forwardAccel = 15;
    public float maxDownwardSpeed = 100;

    /// <summary>Share of the spring's force that counts while it pulls him down.</summary>
    public float springDownwardFactor;
    public FloatRange rotationVerticalAccelRange = new(-30, 1);
    public Vector3Range rotationRange = new(0, 0, -40, 0, 0, 120);
    public float rotationFilterCW = 1.2f, rotationFilterCCW = 2.5f;
    public float verticalVelocityFilter = 8;

    public SceneObject? rotationPivot, particleSystemsRoot;
    public JetpackSounds? jetpackSounds;

    public float releaseForwardSpeed = 50, releaseUpSpeed = -15;
    public Vector3 releasePositionOffset = new(0, 0.1f, 0);
    public FlamePowerup.Level releaseIgnitionLevel = FlamePowerup.Level.Yellow;
    public SceneObject? releaseEffect;

    float m_releaseTimer, m_warnTimer, m_initialTimeScale, m_enabledTime, m_springAccel;
    Quaternion m_targetRotation = Quaternion.Identity;
    /// <summary>
    /// Belongs to the current flight and is emptied by OnDisabled. The particle systems below are
    /// made once in OnCreated and only cleared.
    /// </summary>
    readonly List<SceneObject> m_activeEffects = [];
    readonly List<ParticleSystem> m_particleSystemInstances = [];
    /// <summary>
    /// Reused by the cave rays in FindGround. Only the entries below the returned hit count belong
    /// to the latest ray.
    /// </summary>
    readonly RayHit[] m_raycastResults = new RayHit[MaxHits];

    /// <summary>
    /// This body refuses flames; releaseIgnitionLevel is what lights the next one.
    /// </summary>
    public override FlamePowerup.Level IgnitionLevel => FlamePowerup.Level.None;

    public override bool CanIgniteToLevel(FlamePowerup.Level level) => false;

    public override bool Ignite(FlamePowerup.Level minLevel) => false;

    public override bool HasTimeToLive => true;

    public override float LiftInput
    {
        get => Actor?.LiftInput ?? 0;
        set { if (Actor is { } actor) actor.LiftInput = value; }
    }

    public override float TimeToLiveRatio => m_releaseTimer / lifetime;

    public override bool CanDieByAvalanche() => false;

    /// <summary>
    /// While he flies, only mounts marked as instant are accepted.
    /// </summary>
    public override bool CanMount(InteractionTrigger trigger, bool forceInstantRemount) =>
        base.CanMount(trigger, forceInstantRemount) && trigger.mountConfig.instantMount;

    public override bool CanMount(PlayerSkierMountTrigger trigger, bool forceInstantRemount) =>
        base.CanMount(trigger, forceInstantRemount) && trigger.instantMount;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var template in particleSystems)
            if (TransformUtils.Instantiate(template, particleSystemsRoot ?? Object) is { } particles) m_particleSystemInstances.Add(particles);
        TransformUtils.Instantiate(trailPrefab, Object);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_releaseTimer = lifetime;
        m_warnTimer = warnAtTime;
        // Whatever speed the game has as the flight starts is where OnFixedStep begins its blend
        // to 1.
        m_initialTimeScale = Time.Scale;
        m_enabledTime = Time.RealNow;
        m_springAccel = 0;
        m_targetRotation = Quaternion.Identity;
        AddEffect(activationEffect);
        AddEffect(activeEffect);
        SetEmission(true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var effect in m_activeEffects) Pool.Despawn(effect);
        m_activeEffects.Clear();
        foreach (var particles in m_particleSystemInstances) particles.Clear();

        // A flight that ends early must not leave the game slow.
        TimeScaleManager.SetTimeScale(TimeScaleId, 1);
    }

    void AddEffect(SceneObject? template)
    {
        if (TransformUtils.Instantiate(template, Object, linkParent: true, pooled: false) is { } effect) m_activeEffects.Add(effect);
    }

    /// <summary>Shows that the flight is about to end.</summary>
    public void WarnPlayer() => AddEffect(warnEffect);

    void SetEmission(bool on)
    {
        for (var i = 0; i < m_particleSystemInstances.Count; i++) m_particleSystemInstances[i].Emission = on;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling || Actor is not { } actor) return;
        // Measured in real time, so that a slowed game does not slow its own recovery. From 0.2,
        // with 5 seconds, the scale reaches 0.6 after 2.5. Once it is 1, nothing more is set.
        if (Time.Scale != 1)
            TimeScaleManager.SetTimeScale(TimeScaleId,
                MathUtils.Lerp(m_initialTimeScale, 1, MathUtils.Ratio(Time.RealNow - m_enabledTime, timeTransitionDuration)));
        // The assignment inside the test makes it true only in the step in which the timer reaches
        // 0, so this warns him once in a flight.
        if (m_warnTimer > 0 && (m_warnTimer = MathF.Max(0, m_warnTimer - Time.FixedDelta)) == 0) WarnPlayer();
        m_releaseTimer = MathF.Max(0, m_releaseTimer - Time.FixedDelta);
        if (m_releaseTimer == 0)
        {
            ReleasePlayer();
            // The movement below must not run on a body that has just been released.
            return;
        }
        UpdatePlayerMovement(actor);
        SetEmission(m_releaseTimer >= 0.3f);
        if (jetpackSounds is not null) jetpackSounds.ActorLiftInput = LiftInput;
    }

    /// <summary>Keeps him at a certain height above the highest ground ahead, with a damped spring.</summary>
    void UpdatePlayerMovement(Actor actor)
    {
        var position = Object.Position;
        var velocity = actor.Velocity;
        var height = FindGround(actor, position, out var ground) ? position.Y - ground : actor.HeightAboveGround;

        // Over the sea he keeps his height above the water, not above the seabed.
        height = MathF.Min(height, actor.HeightAboveWater);
        // With the defaults, lift input from 0 to 1 raises the wanted height from 5 to 30.
        var wanted = MathUtils.Lerp(targetHeightAboveGround, targetHeightAboveGroundLiftInput, LiftInput);
        // Uses the height he would have after collisionLookaheadSec, so the spring reacts early.
        // At height 10, falling at 5 and wanting 5, the error is 10 - 1 - 5 = 4, and the
        // acceleration is -400 + 50 = -350.
        var error = height + velocity.Y * collisionLookaheadSec - wanted;
        m_springAccel = Math.Clamp(-heightSpringConstant * error - heightDampingConstant * velocity.Y, -maxSpringAccel, maxSpringAccel);
        // An upward force counts in full. With a factor of 0, only gravity brings him down.
        var pull = m_springAccel * (m_springAccel > 0 ? 1 : springDownwardFactor);
        var targetVertical = velocity.Y + (pull + Physics.Gravity.Y * actor.basePhysics.gravityScale) * Time.FixedDelta;
        // Forward speed grows by forwardAccel a second within its limits, so a slow start jumps
        // straight to minForwardSpeed. Vertical speed is blended towards its target, which softens
        // the spring, and the fall is capped last.
        actor.Velocity = new Vector2(
            Math.Clamp(velocity.X + forwardAccel * Time.FixedDelta, minForwardSpeed, maxForwardSpeed),
            MathF.Max(MathUtils.Lerp(velocity.Y, targetVertical, Time.FixedDelta * verticalVelocityFilter), -maxDownwardSpeed));
        // Takes the spring's acceleration before springDownwardFactor, so he still tilts when that
        // factor mutes the pull.
        m_targetRotation = Rotations.FromEuler(rotationRange.GetValue(rotationVerticalAccelRange.GetNormalisedValue(m_springAccel)));
        // The actor itself stays level; the tilt goes to rotationPivot.
        actor.Rotation = 0;
    }

    bool FindGround(Actor actor, Vector3 position, out float ground)
    {
        // Marks that no ray has found ground yet. If that is still so at the end, the caller uses
        // the actor's own height above ground.
        ground = float.MinValue;
        if (PhysicsManager.Instance is not { } physics) return false;
        var mask = actor.basePhysics.groundRaycastLayerMask;
        var isInsideCave = physics.IsPointInCave(new Vector2(position.X, position.Y));
        for (var i = 0; i < heightLookAheadRays; i++)
        {
            // With the defaults, the samples lie 0, 10, 20 and 30 ahead; the full 40 is not
            // reached.
            var x = position.X + i * heightLookAheadDistance / heightLookAheadRays;
            if (isInsideCave)
            {
                // The lowest hit is the floor; those above it are ledges and the roof.
                var hits = Physics.Ray(new Vector2(x, position.Y + 8), -Vector2.UnitY, 200, mask, m_raycastResults, minDepth: 0, maxDepth: 0);
                if (hits == 0) continue;
                var floor = float.MaxValue;
                for (var hit = 0; hit < hits; hit++) floor = MathF.Min(floor, m_raycastResults[hit].point.Y);
                // Lowest hit within one ray, but highest over all the rays, so that he rises for
                // the tallest floor ahead.
                ground = MathF.Max(ground, floor);
            }
            else if (Terrain.Instance is { } terrain && terrain.IsPositionInBounds(x) && physics.GetDynamicHeight(x, mask, out var height))
            {
                ground = MathF.Max(ground, height);
            }
        }
        return ground > float.MinValue;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (rotationPivot is not { } pivot) return;
        // Normalising gives the short way round: from 350 to 20 is +30, not -330. The sign only
        // picks the filter, so each direction has its own turning rate.
        var turn = GeometryUtils.NormaliseAngle180(Rotations.ToEuler(m_targetRotation).Z - pivot.LocalEulerAngles.Z);
        pivot.LocalRotation = Quaternion.Slerp(pivot.LocalRotation, m_targetRotation,
            MathUtils.Clamp01((turn < 0 ? rotationFilterCW : rotationFilterCCW) * Time.Delta));
    }

    public void ReleasePlayer()
    {
        if (IsDisabling || Mission.Instance?.GetDefaultPlayerPrefab() is not { } template) return;
        var body = LeapOut(template, releasePositionOffset, releaseForwardSpeed, releaseUpSpeed, releaseIgnitionLevel);
        if (releaseEffect is not null) Pool.Spawn(releaseEffect, body.Object.Position, body.Object.Rotation);
        OnPlayerReleased?.Invoke(this, body);
    }
}
