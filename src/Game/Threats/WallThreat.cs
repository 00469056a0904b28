/*
 * Drives a threat along the course, lets it follow the ground and lets it shake, catch and lift
 * what it meets. Each frame OnFrame sets the stage's speeds, eases the current speed towards a
 * target that depends on the player's distance, moves the threat and then deals with the things
 * around it. With a Body, the movement runs in OnFixedStep instead. Things come from the shared
 * list ThreatDestroyable.FreeInstances, which shrinks as they are caught. Each thing about to be
 * reached has one TornadoShake, taken from a pool and returned to it.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A threat that moves over the ground like a wall, held to it by a spring. It gets faster as the run goes on, except in a match.</summary>
public abstract class WallThreat : Threat
{
    public LayerMask groundLayerMask;
    public float groundRaycastLookahead = 0.5f;
    public bool enableSecondaryGroundRaycast;
    public float secondaryGroundRaycastLookahead = -0.5f;
    public float minXVelocity = 2;
    public float speedFilter = 5;
    public float closeDistance = 20;
    public float playerBehindSpeedRatio = 0.5f;
    public float onGroundTolerance = 0.5f;
    public float verticalMaxVelocityUp = 40, verticalMaxVelocityDown = -40;
    public float verticalSpringConstant = 100, verticalSpringDamping = 10, verticalSpringMaxAccel = 800, verticalSpringAccelDownFactor = 0.5f;
    public DistanceModifier[] distanceModifiers = [new()];
    public float shakeDistanceStart = 10;
    public float shakePeriod = 0.25f;
    public EaseKind shakeEaseType;
    public Vector3Range shakeRotation = new(10, -20, 5, 20, 20, 20);

    Body? m_rigidbody;
    float m_currentSpeed;
    /// <summary>
    /// Unit vector along the last step, so the next step spends m_currentSpeed along the slope and
    /// not just along X.
    /// </summary>
    Vector2 m_direction;
    float m_currentVerticalVelocity;
    bool m_isOnGround;
    /// <summary>
    /// Keeps the last height found while there is no ground, until OnDisabled clears it.
    /// </summary>
    float m_lastGroundHeight;

    /// <summary>How much the threat rose in its last movement.</summary>
    protected float m_lastHeightDelta;
    readonly List<TornadoShake> m_shakeList = [];
    readonly Stack<TornadoShake> m_spareShakes = new();

    public bool IsOnGround => m_isOnGround;

    public float LastGroundHeight => m_lastGroundHeight;

    public float CurrentSpeed => m_currentSpeed;

    /// <summary>Distance along the course, positive when the point is ahead of the threat.</summary>
    public override float GetDistanceToPoint(Vector3 point) => point.X - Object.Position.X;

    /// <summary>
    /// Called after the thing has been caught and has left the free list, and just for things with
    /// allowTornadoLift.
    /// </summary>
    protected virtual void OnLiftDestroyable(ThreatDestroyable destroyable) { }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_rigidbody = Object.Get<Body>();
        m_direction = Vector2.UnitX;
        m_currentSpeed = closeSpeed;
    }

    protected override void OnDisabled()
    {
        m_isOnGround = false;
        m_lastGroundHeight = 0;
    }

    protected override void OnLocationOriginChanged(Vector3 offset)
    {
        base.OnLocationOriginChanged(offset);
        // A shift of the origin is not a rise, so the delta stays zero until the next movement.
        m_lastHeightDelta = 0;
    }

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        // Has to come before UpdateCurrentSpeed, which reads the closeSpeed and farSpeed that are
        // adjusted here.
        UpdateStage();
        UpdateCurrentSpeed();
        if (m_rigidbody is null) UpdateMovement();
        UpdateDestruction();
        FadeSound();
    }

    protected override void OnFixedStep()
    {
        if (m_rigidbody is not null) UpdateMovement();
    }

    void UpdateStage()
    {
        var isMultiplayer = Mission.Instance is { IsMultiplayer: true };
        // In a match the distance stays 0, so the stage does not advance. The speed modifier still
        // applies there, whereas a single run has to have covered some distance first.
        var distance = isMultiplayer ? 0 : Mission.Instance?.CurrentDistance ?? 0;
        UpdateDistanceModifiers(distanceModifiers, distance);
        if (distance > 0 || isMultiplayer) Modifier_ThreatSpeed.Apply(ref closeSpeed, ref farSpeed);
    }

    void UpdateCurrentSpeed()
    {
        float target;
        if (Player.Instance is { } player)
        {
            var ahead = player.Object.Position.X - Object.Position.X;
            // Behind the threat, the player halves closeSpeed by default. Ahead, the target goes
            // from closeSpeed at closeDistance to farSpeed at farDistance: with 20 and 60, a
            // player 40 ahead gives the mean of the two.
            target = ahead < 0 ? closeSpeed * playerBehindSpeedRatio
                : MathUtils.Lerp(closeSpeed, farSpeed, (ahead - closeDistance) / (farDistance - closeDistance));
        }
        else
        {
            // Without a player the threat may speed up to closeSpeed but does not slow down: at 12
            // with a closeSpeed of 8, it stays at 12.
            target = MathF.Max(m_currentSpeed, closeSpeed);
        }
        // Closes a part of the gap each frame: with a filter of 5 and 0.02 seconds, a tenth of it.
        m_currentSpeed = MathUtils.Lerp(m_currentSpeed, target, speedFilter * Time.Delta);
    }

    protected virtual void UpdateMovement()
    {
        var seconds = Time.Delta;
        var from = m_rigidbody?.Position ?? new Vector2(Object.Position.X, Object.Position.Y);
        // Over ground, just the X of this guess is used, as the spring sets Y. Without ground or
        // player, the whole step stands and the threat falls.
        var to = from + (m_direction * m_currentSpeed + Physics.Gravity * seconds) * seconds;
        if (SampleGround(to.X + groundRaycastLookahead, out var ground))
        {
            // The higher sample wins, so with offsets of 0.5 and -0.5 the threat stays up on a
            // ledge until both points have left it. The second is not tried if the first finds no
            // ground.
            if (enableSecondaryGroundRaycast && SampleGround(to.X + secondaryGroundRaycastLookahead, out var second)) ground = MathF.Max(ground, second);
            // Damped spring towards the ground. With the defaults and no vertical speed, 2 below
            // the ground gives 200; 2 above gives -200, which the next line halves to -100, so the
            // threat sinks more gently than it climbs.
            var acceleration = -verticalSpringConstant * (from.Y - ground) - verticalSpringDamping * m_currentVerticalVelocity;
            if (acceleration < 0) acceleration *= verticalSpringAccelDownFactor;
            acceleration = Math.Clamp(acceleration + Physics.Gravity.Y, -verticalSpringMaxAccel, verticalSpringMaxAccel);
            m_currentVerticalVelocity = Math.Clamp(m_currentVerticalVelocity + acceleration * seconds, verticalMaxVelocityDown, verticalMaxVelocityUp);
            // On a steep slope little of the speed is left for X, so minXVelocity keeps the threat
            // advancing.
            to = new Vector2(MathF.Max(to.X, from.X + minXVelocity * seconds), from.Y + m_currentVerticalVelocity * seconds);
            m_direction = GeometryUtils.Normalised(to - from);
            m_isOnGround = to.Y <= ground + onGroundTolerance;
            m_lastGroundHeight = ground;
        }
        else
        {
            if (Player.Instance is { } player)
            {
                // With no ground ahead, the threat flies straight at the player, and gravity is
                // left out.
                m_direction = GeometryUtils.Normalised(new Vector2(player.Object.Position.X, player.Object.Position.Y) - from);
                to = from + m_direction * m_currentSpeed * seconds;
            }
            m_isOnGround = false;
        }
        m_lastHeightDelta = to.Y - from.Y;
        if (m_rigidbody is not null) m_rigidbody.MovePosition(to);
        else Object.Position = new Vector3(to, 0);
    }

    bool SampleGround(float x, out float height)
    {
        height = 0;
        var normal = Vector2.UnitY;
        // The height counts only if this returns true. The normal is required by the call but not
        // used.
        return PhysicsManager.Instance is { } physics && physics.GetDynamicHeightAndNormal(x, groundLayerMask, ref height, ref normal);
    }

    void UpdateDestruction()
    {
        if (Mission.Instance is not { } mission || (mission.CurrentDistance <= 0 && !mission.IsMultiplayer)) return;
        var free = ThreatDestroyable.FreeInstances;
        foreach (var destroyable in free)
        {
            if (!destroyable.allowTornadoShake) continue;

            // Things that the threat has passed without catching them are left in peace.
            var isShaken = destroyable.TargetPos.X - Object.Position.X is var ahead && ahead >= 0 && ahead < shakeDistanceStart;
            var index = FindShake(destroyable);
            if (isShaken && index < 0) BeginShake(destroyable);
            else if (!isShaken && index >= 0) EndShake(index);
        }
        // Goes by index because catching a thing changes the list, which a foreach would not
        // survive.
        for (var i = 0; i < free.Count;)
        {
            var destroyable = free[i];
            if (!Contains(destroyable.TargetPos))
            {
                i++;
                continue;
            }
            // This takes the thing off the list, so the next one is now at the same index.
            destroyable.ContainByThreat(true);
            // A caught thing is no longer in the free list, so the loop above could not end its
            // shake.
            if (FindShake(destroyable) is >= 0 and var index) EndShake(index);
            if (destroyable.allowTornadoLift) OnLiftDestroyable(destroyable);
        }
        // Runs backwards, as EndShake removes the entry at i.
        for (var i = m_shakeList.Count - 1; i >= 0; i--)
            if (!m_shakeList[i].Update()) EndShake(i);
    }

    /// <summary>Lifts the caught rider at once. He is fast and the part that catches is narrow, so he might be past it a moment later.</summary>
    protected void TakeRider()
    {
        // A rider no longer in the free list has already been caught and must not be lifted twice.
        if (Player.Instance is not Player_Dead rider || rider.Object.Get<ThreatDestroyable>() is not { allowTornadoLift: true } body
            || !ThreatDestroyable.FreeInstances.Contains(body)) return;
        body.ContainByThreat(true);
        OnLiftDestroyable(body);
    }

    int FindShake(ThreatDestroyable destroyable)
    {
        for (var i = 0; i < m_shakeList.Count; i++)
            if (ReferenceEquals(m_shakeList[i].Target, destroyable)) return i;
        return -1;
    }

    void BeginShake(ThreatDestroyable destroyable)
    {
        // Spares can be reused because Begin sets all of a shake's state again. They stay with
        // this threat, to which their constructor bound them.
        var shake = m_spareShakes.Count > 0 ? m_spareShakes.Pop() : new TornadoShake(this);
        shake.Begin(destroyable);
        m_shakeList.Add(shake);
    }

    void EndShake(int index)
    {
        m_spareShakes.Push(m_shakeList[index]);
        m_shakeList.RemoveAt(index);
    }
}

/// <summary>Rattles a thing that the threat is about to reach.</summary>
public sealed class TornadoShake(WallThreat tornado)
{
    ThreatDestroyable m_destroyable = null!;
    SceneObject m_target = null!;
    Quaternion m_initialRotation, m_lastRotation, m_targetRotation;
    float m_shakeTimer;

    public ThreatDestroyable Target => m_destroyable;

    public void Begin(ThreatDestroyable destroyable)
    {
        m_destroyable = destroyable;
        m_target = destroyable.target ?? destroyable.Object;
        m_initialRotation = m_lastRotation = m_targetRotation = m_target.Rotation;
        // Zero makes the first Update choose a target rotation at once.
        m_shakeTimer = 0;
    }

    /// <summary>Returns false once the thing is gone.</summary>
    public bool Update()
    {
        if (m_target == null || !m_target.IsActive) return false;
        m_shakeTimer -= Time.Delta;
        if (m_shakeTimer <= 0)
        {
            m_lastRotation = m_target.Rotation = m_targetRotation;
            // Grows from 0 at shakeDistanceStart to 1 at the threat: with 10, a thing 2.5 ahead
            // shakes at 0.75 of the random angles.
            var closeness = 1 - (m_target.Position.X - tornado.Object.Position.X) / tornado.shakeDistanceStart;
            // Turns from the initial rotation and not from the last one, so the shakes do not add
            // up.
            m_targetRotation = Rotations.FromEuler(tornado.shakeRotation.GetRandomValue() * closeness) * m_initialRotation;
            m_shakeTimer = tornado.shakePeriod;
        }
        else
        {
            // The timer counts down, so the time passed is the period minus the timer: 0.15 left
            // of 0.25 means 0.1 has passed.
            var way = MathUtils.Ease(0, 1, tornado.shakeEaseType, tornado.shakePeriod - m_shakeTimer, tornado.shakePeriod);
            m_target.Rotation = Quaternion.Slerp(m_lastRotation, m_targetRotation, way);
        }
        return true;
    }
}
