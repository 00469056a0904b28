/*
 * Moves a ghost in coordinates relative to the player: in each frame a damped spring accelerates
 * it towards a random target, and the player's position plus the resulting offset gives its place
 * in the world. OnEnabled sets the state afresh, as ghosts are pooled, and leaves growth,
 * particles and the first event to PostEnable. When its time is up, or the player enters a cave,
 * the ghost heads for its departure target, shrinks and returns to the pool. OnDisabled takes it
 * off the shared list and stops its tweens and calls.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Hovers about the player on a damped spring, haunts him once, and floats away.</summary>
public sealed class GhostBehaviour : Component
{
    public Vector3 startScale = new(0.01f);
    public float scaleDuration = 0.6f;
    public EaseKind scaleEaseType = EaseKind.BackOut;

    /// <summary>Velocity in the world. All target positions are relative to the player.</summary>
    public Vector3 initialVelocity = new(100, 10, 0);
    public FloatRange hoverTargetDuration = new(2, 3);
    public Vector3Range hoverTargetRange = new(-2, -4, 25, 25, 10, 40);
    public float springConstant = 120, springDamping = 80, springMaxAccel = 40;
    public float springLateralBraking = 0.5f;

    /// <summary>Share of each change in the player's velocity that the ghost ignores.</summary>
    public float playerVelocityFactor = 0.5f;
    public float rotationRange = 30, rotationMaxVel = 20, rotationSlerpFactor = 1;
    public FloatRange departAfterTime = new(10, 15);
    public Vector3Range departureTargetRange = new(-5, 100, 25, 25, 100, 40);
    public float departureScaleDelay = 1, departureScaleDuration = 1.5f;
    public EaseKind departureScaleEaseType;
    public SceneObject? initialEffect;
    public ParticleSystem[] particleEmitters = [];
    public FloatRange hauntSoundDelay = new(1, 2.5f);
    public RandomSoundEffect? hauntSound;

    public static event Action<GhostBehaviour>? GhostSpawned, GhostHaunt;

    static readonly List<GhostBehaviour> s_instances = [];

    Vector3 m_hoverPosRelative, m_hoverTargetRelative, m_departureTargetRelative, m_velocity;
    Vector2 m_previousPlayerVel;
    float m_nextHoverTargetTime, m_departureTime, m_hauntSoundTime;
    bool m_isDeparting;

    public static List<GhostBehaviour> Instances => s_instances;

    protected override void OnEnabled()
    {
        s_instances.Add(this);
        Object.LocalScale = startScale;
        var player = Player.Instance;
        m_previousPlayerVel = player?.Actor?.Velocity ?? Vector2.Zero;
        m_hoverPosRelative = player is not null ? Object.Position - player.Object.Position : Vector3.Zero;
        // The offset moves with the player, so his velocity is taken off: at (60, 0), the default
        // (100, 10, 0) becomes (40, 10, 0).
        m_velocity = initialVelocity - new Vector3(m_previousPlayerVel, 0);
        SelectNextHoverTarget();
        m_isDeparting = false;
        m_departureTime = Time.Now + departAfterTime.GetRandomValue();
        m_departureTargetRelative = departureTargetRange.GetRandomValue();
        m_hauntSoundTime = Time.Now + hauntSoundDelay.GetRandomValue();
        CallLater(PostEnable, 0);
    }

    protected override void OnDisabled()
    {
        s_instances.Remove(this);
        Tween.StopAll(Object);
        CancelCalls();
    }

    void PostEnable()
    {
        Tween.Scale(Object, Vector3.One, scaleDuration).Ease(scaleEaseType).UseGameTime();
        SetEmission(true);
        if (initialEffect is not null) Pool.Spawn(initialEffect, Object.Position, Object.Rotation);
        GhostSpawned?.Invoke(this);
    }

    void SetEmission(bool emits)
    {
        foreach (var particles in particleEmitters) particles.Emission = emits;
    }

    void SelectNextHoverTarget()
    {
        m_hoverTargetRelative = hoverTargetRange.GetRandomValue();
        m_nextHoverTargetTime = Time.Now + hoverTargetDuration.GetRandomValue();
    }

    void BeginDeparture()
    {
        m_isDeparting = true;
        // The growth may still be running, and two tweens would fight over the scale.
        Tween.StopAll(Object);
        Tween.Scale(Object, new Vector3(0.01f), departureScaleDuration).Delay(departureScaleDelay).Ease(departureScaleEaseType).UseGameTime()
            .Then(() => Pool.Despawn(Object));
        SetEmission(false);
    }

    protected override void OnFrame()
    {
        if (Time.Now >= m_nextHoverTargetTime) SelectNextHoverTarget();
        if (!m_isDeparting && Time.Now >= m_departureTime) BeginDeparture();
        var player = Player.Instance;
        PullToTarget(m_isDeparting ? m_departureTargetRelative : m_hoverTargetRelative, player);
        m_hoverPosRelative += m_velocity * Time.Delta;
        if (player is not null) Follow(player.Object.Position);

        var roll = Math.Clamp(m_velocity.X / rotationMaxVel, -1, 1) * rotationRange;
        Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, Rotations.AboutZ(roll), MathUtils.Clamp01(rotationSlerpFactor * Time.Delta));
        // Zero marks the haunt as done, so it happens once until OnEnabled draws a new time.
        if (m_hauntSoundTime <= 0 || Time.Now < m_hauntSoundTime) return;
        hauntSound?.PlayRandomSound();
        m_hauntSoundTime = 0;
        GhostHaunt?.Invoke(this);
    }

    void PullToTarget(Vector3 target, Player? player)
    {
        var away = m_hoverPosRelative - target;
        var distance = away.Length();
        // At the target there is no direction to pull in, and dividing by zero would spoil the
        // offset with NaN.
        if (distance <= float.Epsilon) return;
        away /= distance;
        var speed = m_velocity.Length();
        // Cosine between the velocity and the way out: 1 is straight away from the target, -1
        // straight towards it.
        var leaving = speed > float.Epsilon ? Vector3.Dot(m_velocity / speed, away) : 0;
        // Negative pulls towards the target. With the defaults, a ghost at rest 0.1 away gets -12;
        // at 1 away, -120 is cut to -40.
        var pull = Math.Clamp(-springConstant * distance - springDamping * speed * leaving, -springMaxAccel, springMaxAccel);
        // Moving straight away leaves nothing to brake here, as the damping above covers it. On
        // the approach the clamp gives 0, so the whole velocity is braked.
        var lateral = m_velocity * (1 - MathUtils.Clamp01(leaving));
        m_velocity += (away * pull - lateral * springLateralBraking) * Time.Delta;

        if (player?.Actor is not { } actor) return;
        var playerVelocity = actor.Velocity;
        // Only the change since the last update counts: if the player gains 10 along x, a factor
        // of 0.5 takes 5 off the ghost's relative velocity, and it lags behind.
        m_velocity -= new Vector3(playerVelocity - m_previousPlayerVel, 0) * playerVelocityFactor;
        m_previousPlayerVel = playerVelocity;
    }

    /// <summary>Makes the ghost follow the player, but not into a cave: there it departs.</summary>
    void Follow(Vector3 playerPosition)
    {
        Object.Position = playerPosition + m_hoverPosRelative;
        // OnFrame begins the departure in the next frame. From then on the time test fails, which
        // also spares the cave query.
        if (Time.Now < m_departureTime && PhysicsManager.Instance?.IsPointInCave(new Vector2(playerPosition.X, playerPosition.Y)) == true)
            m_departureTime = Time.Now;
    }
}
