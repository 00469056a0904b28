/*
 * Runs the fire as a small state machine: a level, the flame that belongs to it, and a timer.
 * Ignite picks the level and RefillActiveLevel starts the timer, which OnFixedStep holds until the
 * body lands, then runs down and finally resets to no fire. Meanwhile PreIgnite shows the charge
 * for the next level through two particle stages and, when full, by lighting the next flame early.
 * The effects hang on a pivot that OnAfterFrame turns towards the direction of travel. Setting
 * Actor moves the speed and drag callbacks to another body.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The flames of a body. They make it faster, protect it from hazards, and get hotter with each new ignition, up to blue.</summary>
public sealed partial class FlamePowerup : Component
{
    public enum Level { None = 0, Yellow = 1, Red = 2, Blue = 3, SuperBlue = 4 }

    public Vector3 pivotOffset;
    public Vector3 flameTrailOffset;
    public Flame yellowFlame = new(), redFlame = new(), blueFlame = new(), superBlueFlame = new();
    public float stage1Ratio = 0.33f;
    public ParticleSystem? stage1ParticlesPrefab;
    public float stage2Ratio = 0.66f;
    public ParticleSystem? stage2ParticlesPrefab;
    public float directionFilter = 4;

    /// <summary>Changes the level of a new fire. Item modifiers subscribe while they are active, and each is given the result of the one before.</summary>
    public static Func<Level, Level>? paoZhu;

    Actor? m_actor;
    Actor_Skier? m_actorSkier;
    SoundEffect? m_soundEffect;
    SceneObject m_pivot = null!;
    ParticleSystem? m_stage1Particles, m_stage2Particles;
    Level m_activeLevel;
    Flame? m_activeFlame, m_nextFlame;
    float m_flameTimer;
    bool m_wasEmittingFlameEffects, m_touchedGroundAfterIgnite;
    Vector3 m_filteredDir = Vector3.UnitX;
    float m_lastRatio;

    public bool IsIgnited => m_flameTimer > 0;

    /// <summary>
    /// Refers to the two charging stages, not to the flames themselves.
    /// </summary>
    public bool IsEmitting => m_stage1Particles is { Emission: true } || m_stage2Particles is { Emission: true };

    /// <summary>
    /// Whether the fire has begun to burn down. Without <see cref="Flame.douseImmediately"/>, this usually happens when the body first touches ground or water.
    /// </summary>
    public bool IsDwindling => m_touchedGroundAfterIgnite;

    /// <summary>
    /// 1 just after ignition. With a duration of 3 and 1.5 seconds left it is 0.5.
    /// </summary>
    public float FlameRatio => m_activeFlame is null ? 0 : m_flameTimer / m_activeFlame.duration;

    public Level IgnitionLevel => m_activeLevel;

    public Actor? Actor
    {
        get => m_actor;
        set
        {
            // Unhook reads the actor fields, so it has to come before they change, and Hook after.
            Unhook();
            m_actor = value;
            m_actorSkier = value as Actor_Skier;
            Hook();
        }
    }

    public SceneObject? OffsetNode
    {
        get => m_pivot.Parent;
        set
        {
            m_pivot.SetParent(value ?? Object, keepWorldPose: false);
            m_pivot.LocalPosition = pivotOffset;
            m_pivot.LocalRotation = Quaternion.Identity;
        }
    }

    protected override void OnCreated()
    {
        // The pivot comes first, as the particles and trails below are created under it.
        m_pivot = TransformUtils.CreateChild("Pivot", Object);
        m_pivot.LocalPosition = pivotOffset;
        m_soundEffect = Object.Get<SoundEffect>();
        m_stage1Particles = TransformUtils.Instantiate(stage1ParticlesPrefab, m_pivot);
        m_stage2Particles = TransformUtils.Instantiate(stage2ParticlesPrefab, m_pivot);
        yellowFlame.Create(m_pivot, flameTrailOffset);
        redFlame.Create(m_pivot, flameTrailOffset);
        blueFlame.Create(m_pivot, flameTrailOffset);
        superBlueFlame.Create(m_pivot, flameTrailOffset);
    }

    protected override void OnEnabled()
    {
        m_activeLevel = Level.None;
        m_activeFlame = null;
        m_nextFlame = GetFlame(Level.Yellow);
        m_flameTimer = 0;
        m_touchedGroundAfterIgnite = false;
        m_wasEmittingFlameEffects = false;
        m_filteredDir = Vector3.UnitX;
        m_lastRatio = 0;
        StopStages();
        yellowFlame.Reset();
        redFlame.Reset();
        blueFlame.Reset();
        superBlueFlame.Reset();
    }

    void StopStages()
    {
        SetStage(m_stage1Particles, false);
        SetStage(m_stage2Particles, false);
    }

    static void SetStage(ParticleSystem? stage, bool emits)
    {
        if (stage is null) return;
        stage.Emission = emits;
        stage.Clear();
    }

    Flame? GetFlame(Level level)
    {
        var flame = level switch
        {
            Level.Yellow => yellowFlame,
            Level.Red => redFlame,
            Level.Blue => blueFlame,
            Level.SuperBlue => superBlueFlame,
            _ => null,
        };
        // An unavailable level looks the same to callers as no level at all.
        return flame is { available: true } ? flame : null;
    }

    public bool CanIgniteToLevel(Level level) => (level == m_activeLevel && m_touchedGroundAfterIgnite) || GetFlame(level) is not null;

    public bool Ignite(Level minLevel)
    {
        // The hottest fire can be neither raised nor refilled.
        if (m_activeLevel == Level.SuperBlue) return false;
        var wanted = minLevel;
        foreach (var hook in Delegate.EnumerateInvocationList(paoZhu)) wanted = hook(wanted);
        // Below the minimum, the fire jumps straight to the level that the hooks returned;
        // otherwise it climbs one step. With a minimum of Yellow, no fire becomes Yellow (if no
        // hook changes it), Yellow becomes Red, and Blue stays Blue. Climbing alone thus never
        // leads to SuperBlue, which takes a minimum or a hook.
        var target = m_activeLevel < minLevel ? wanted : m_activeLevel == Level.Blue ? Level.Blue : m_activeLevel + 1;
        if (target != m_activeLevel)
        {
            if (GetFlame(target) is { } flame)
            {
                // The old flame must go out while it is still the active one, since later steps
                // only reach the new one.
                m_activeFlame?.Show(0);
                m_activeLevel = target;
                m_activeFlame = flame;
                RefillActiveLevel();
                m_nextFlame = target is Level.Blue or Level.SuperBlue ? null : GetFlame(target + 1);
                return true;
            }
            // If the wanted level is unavailable, a burning fire is refilled at its present level,
            // but nothing can start from none.
            if (m_activeFlame is null) return false;
        }
        RefillActiveLevel();
        return true;
    }

    public void RefillActiveLevel()
    {
        if (m_activeFlame is not { } flame) return;
        StopStages();
        // With the last ratio at 1, a charge that is still high does not count as a new crossing.
        // A stage starts again only once the ratio has dropped to its threshold and risen past it.
        m_lastRatio = 1;
        flame.Ignite();
        m_flameTimer = flame.duration;
        m_touchedGroundAfterIgnite = flame.douseImmediately;
        if (m_soundEffect is not null)
        {
            if (m_soundEffect.AudioSource is { } audio) audio.volume = 1;
            m_soundEffect.PlaySound();
            m_soundEffect.PlaySound(flame.igniteSound);
        }
        if (m_actor is { } actor) KickStart(actor, actor.basePhysics.maxSpeed * flame.minSpeedRatioOnIgnite);
    }

    static void KickStart(Actor actor, float minSpeed)
    {
        if (actor.OnGround)
        {
            // On flat ground, with the normal pointing up, this points right. The speed is
            // measured along the slope, and if it is too low the whole velocity is replaced.
            var along = GeometryUtils.RotateRight(actor.LastGroundContactNormal);
            if (Vector2.Dot(actor.Velocity, along) < minSpeed) actor.Velocity = along * minSpeed;
        }
        var velocity = actor.Velocity;
        // A body that does not move to the right is sent straight right, which also keeps a zero
        // vector from being normalised. Otherwise the direction is kept: (3, 4) with a minimum of
        // 10 becomes (6, 8).
        if (velocity.X < float.Epsilon) actor.Velocity = new Vector2(minSpeed, 0);
        else if (velocity.Length() < minSpeed) actor.Velocity = Vector2.Normalize(velocity) * minSpeed;
    }

    /// <summary>Puts the flames out at the next step.</summary>
    public void Douse()
    {
        if (m_activeLevel == Level.None) return;
        m_touchedGroundAfterIgnite = true;
        // The smallest positive time keeps IsIgnited true until the next fixed step, which takes
        // it below 0 and runs the usual clean-up.
        m_flameTimer = float.Epsilon;
    }

    protected override void OnFixedStep()
    {
        if (m_flameTimer <= 0) return;
        if (!m_touchedGroundAfterIgnite)
        {
            // Unless it burns down from the start, the fire keeps its full strength until the body comes down.
            if (m_actor is not { } actor || (!actor.OnGround && !actor.InWater)) return;
            // Landing ends the chance to climb, so a next flame that the charge has already lit
            // goes out.
            m_nextFlame?.Show(0);
            m_touchedGroundAfterIgnite = true;
        }
        m_flameTimer -= Time.FixedDelta;
        if (m_flameTimer > 0)
        {
            var ratio = FlameRatio;
            m_activeFlame?.Show(ratio);
            if (m_soundEffect?.AudioSource is { } audio) audio.volume = ratio;
            return;
        }
        m_flameTimer = 0;
        m_nextFlame?.Show(0);
        m_activeFlame?.Show(0);
        m_soundEffect?.StopSound();
        m_activeLevel = Level.None;
        m_activeFlame = null;
        m_nextFlame = GetFlame(Level.Yellow);
    }

    /// <summary>Shows how far the next level is charged, 0 to 1.</summary>
    public void PreIgnite(float ratio)
    {
        if (m_nextFlame is { } next)
        {
            // Only a full charge lights the next flame. A lower ratio merely weakens one that is
            // already lit, and 0 puts it out.
            if (ratio >= 1) next.Ignite();
            else if (next.IsFlaming) next.Show(ratio);
        }
        CrossStage(m_stage1Particles, stage1Ratio, ratio);
        CrossStage(m_stage2Particles, stage2Ratio, ratio);
        m_lastRatio = ratio;
    }

    void CrossStage(ParticleSystem? stage, float threshold, float ratio)
    {
        // Acts only when the threshold is crossed, so that repeated calls do not clear the
        // particles each time. With a threshold of 0.33, going from 0.2 to 0.5 starts the stage,
        // and falling back to 0.33 stops it.
        if (ratio > threshold && threshold >= m_lastRatio) SetStage(stage, true);
        else if (ratio <= threshold && threshold < m_lastRatio) SetStage(stage, false);
    }

    protected override void OnAfterFrame()
    {
        if (m_actor is not { } actor) return;
        var velocity = actor.Velocity;
        var direction = velocity == Vector2.Zero ? m_filteredDir : new Vector3(Vector2.Normalize(velocity), 0);
        var isFiltering = !actor.OnGround && IsEmitting;
        // The turn is smoothed only in the air while a stage emits, and the first such frame still
        // snaps. With a filter of 4 and a frame of 0.02 seconds, each frame covers 8% of the
        // remaining way.
        m_filteredDir = isFiltering && m_wasEmittingFlameEffects ? Vector3.Lerp(m_filteredDir, direction, MathUtils.Clamp01(directionFilter * Time.Delta))
            : direction;
        m_wasEmittingFlameEffects = isFiltering;
        m_pivot.Rotation = Rotations.AboutZ(GeometryUtils.RotationFromRight(new Vector2(m_filteredDir.X, m_filteredDir.Y)));
    }
}
