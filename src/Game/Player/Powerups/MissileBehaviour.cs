using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A missile that waits at the edge of the view as a warning, then flies at the rider. As it comes close, the game all but stops, so that he has time to be
/// sorry.
/// </summary>
public sealed class MissileBehaviour : SentObject
{
    public enum State { Warning = 0, Launched = 1 }

    public AudioSourceSettings? audioSourceSettings;

    /// <summary>Where the missile waits, in shares of the screen's width and height.</summary>
    public Vector2Range spawnScreenPos = new(1.3f, 0.7f, 1.4f, 0.8f);
    public float warningDuration = 3;

    /// <summary>The longest extra wait while the rider is in flames, in seconds. They would melt the missile.</summary>
    public float longestWaitForFlames = 5;

    /// <summary>Layers that hide the rider from the missile.</summary>
    public LayerMask raycastToPlayerLayerMask;
    public float timeBetweenRaycasts = 0.2f;
    public Sound? launchSound;
    public float launchVelocity = 50;
    public LayerMask collisionLayerMask;
    public float collisionRadius = 1.3f;
    public Vector2 collisionKickNPC = new(-40, 40);
    public Vector3 ownerLabelOffset = new(0, -150, 0);
    public float ownerLabelDuration = 5;

    /// <summary>Distances from the rider between which time slows down and, closer in, returns to its usual pace.</summary>
    public FloatRange slowTimeIntroRange = new(6, 30), slowTimeOutroRange = new(3, 5);
    public float slowTimeAmount = 0.1f;
    public Sound[] slowTimeSounds = [];
    public FXTrailBase? trail;

    static int s_lastNumber;

    readonly SimpleStateMachine<State> m_state = new();
    readonly Collider?[] m_touched = new Collider?[1];
    string m_slowMotionRequest = "";
    AudioSource? m_audio;
    Vector2 m_warningPosition;
    float m_labelTimer, m_lastRaycastTime;
    bool m_hasPlayedSlowTimeSound;

    public MissileBehaviour() => (iconName, powerupPrefabName) = ("gui_powerup_snowball", "Powerup_Snowball");

    protected override SceneObject LabelPlace => Object;

    protected override Vector3 LabelOffset => ownerLabelOffset;

    protected override void OnCreated()
    {
        m_slowMotionRequest = $"{Name}_{++s_lastNumber}";
        m_audio = audioSourceSettings?.CreateSource(Object);
        m_state.StateEntered = OnStateEntered;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_state.SetState(State.Warning, true);
        SetTimeScale(1);
        m_audio?.Stop();
        (m_labelTimer, m_lastRaycastTime, m_hasPlayedSlowTimeSound) = (0, float.NegativeInfinity, false);
        m_warningPosition = spawnScreenPos.GetRandomValue();
        WaitAtEdge();
        Mission.Stopped += GoHome;
    }

    protected override void OnDisabled()
    {
        Mission.Stopped -= GoHome;
        SetTimeScale(1);
        m_audio?.Stop();
        base.OnDisabled();
    }

    void GoHome() => Pool.Despawn(Object);

    /// <summary>Requests a time scale. Each missile has its own request, and the slowest of all requests counts.</summary>
    public void SetTimeScale(float scale) => TimeScaleManager.SetTimeScale(m_slowMotionRequest, scale);

    protected override void ShowLabel()
    {
        base.ShowLabel();
        m_labelTimer = ownerLabelDuration;
    }

    void OnStateEntered(State state)
    {
        if (trail is null) return;
        trail.Clear();
        trail.Object.SetActive(state == State.Launched);
    }

    protected override void OnFrame() => m_state.UpdateState();

    protected override void OnAfterFrame()
    {
        if (m_state.State == State.Launched) Fly();
        else Wait();
    }

    // ---- at the edge ----

    void WaitAtEdge()
    {
        if (MainCamera.Instance?.Camera is { } camera) Object.Position = camera.ViewportToWorld(new Vector3(m_warningPosition, -camera.Object.Position.Z));
    }

    void Wait()
    {
        WaitAtEdge();
        if (m_labelTimer > 0 && (m_labelTimer -= Time.Delta) <= 0) HideLabel();
        if (m_state.StateGameTime < warningDuration || Time.Now < m_lastRaycastTime + timeBetweenRaycasts || Player.Instance is not { } player) return;
        m_lastRaycastTime = Time.Now;

        // A rider who has just got up cannot be hurt for a moment. The missile waits until he can be hurt again, or it would fly for nothing.
        if (player.InvulnerabilityTimer > 0 || !IsWayFree(Flat(Object), Flat(player.Object))) return;
        if (player.IgnitionLevel != FlamePowerup.Level.None && m_state.StateGameTime < warningDuration + longestWaitForFlames) return;
        m_state.SetState(State.Launched, false);
        HideLabel();
        SoundManager.Instance?.PlaySound(launchSound, SoundGroup.World);
    }

    static Vector2 Flat(SceneObject o) => new(o.Position.X, o.Position.Y);

    bool IsWayFree(Vector2 from, Vector2 to)
    {
        if (PhysicsManager.Instance is { } physics && (physics.IsPointInCave(from) || physics.IsPointInCave(to))) return false;
        var distance = Vector2.Distance(from, to);
        return distance == 0 || !Physics.Ray(from, (to - from) / distance, distance, raycastToPlayerLayerMask, out _);
    }

    // ---- in flight ----

    void Fly()
    {
        if (Player.Instance is not { } player)
        {
            Hazard?.OnHit(false);
            return;
        }
        var position = Object.Position;
        var target = player.Object.Position;
        var velocity = new Vector3(player.Actor?.Velocity ?? Vector2.Zero, 0);
        var way = target + velocity * TimeToMeet(target - position, velocity, launchVelocity) - position;
        Object.Position = position + GeometryUtils.Normalised(way) * (launchVelocity * Time.Delta);
    }

    /// <summary>Seconds until the missile can meet the rider. 0 if he is too fast for that: then it flies to where he is.</summary>
    internal static float TimeToMeet(Vector3 way, Vector3 velocity, float speed)
    {
        float a = velocity.LengthSquared() - speed * speed, b = 2 * Vector3.Dot(velocity, way), c = way.LengthSquared();
        var discriminant = b * b - 4 * a * c;
        if (a == 0 || discriminant < 0) return 0;
        float middle = -b / (2 * a), reach = MathF.Sqrt(discriminant) / (2 * a);
        var (first, second) = (middle - reach, middle + reach);
        return MathF.Max(0, first > second && second > 0 ? second : first);
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (m_state.State != State.Launched) return;
        var hasHit = TryHit();
        var slow = hasHit || Player.Instance is not { } player ? 1 : SlowMotionAt(Vector3.Distance(player.Object.Position, Object.Position));
        if (slow < 1 && !m_hasPlayedSlowTimeSound) PlaySlowTimeSound();
        SetTimeScale(slowTimeAmount + (1 - slowTimeAmount) * slow);
    }

    void PlaySlowTimeSound()
    {
        m_hasPlayedSlowTimeSound = true;
        if (m_audio is not null && SoundUtils.Pick(slowTimeSounds) is { } sound) SoundUtils.Play(m_audio, sound);
    }

    /// <summary>How fast time runs when the missile is this far from the rider: 1 is the usual pace, 0 the slowest.</summary>
    internal float SlowMotionAt(float distance)
    {
        var (intro, outro) = (slowTimeIntroRange, slowTimeOutroRange);
        if (distance >= intro.min && distance <= intro.max) return (distance - intro.min) / (intro.max - intro.min);
        if (distance >= outro.min && distance <= outro.max) return 1 - (distance - outro.min) / (outro.max - outro.min);
        return distance > outro.max && distance < intro.min ? 0 : 1;
    }

    bool TryHit()
    {
        if (Physics.OverlapCircle(Flat(Object), collisionRadius, collisionLayerMask, m_touched) > 0)
        {
            var touched = m_touched[0]!.Object;
            if (touched.GetAbove<Player>() is not null && Player.Instance is { } player && Hazard is { } hazard)
            {
                player.Hit(hazard);
                return true;
            }
            if (touched.GetAbove<Actor>() is { } actor)
            {
                actor.ApplyJumpImpulse(collisionKickNPC);
                actor.SendVOEvent(VOEvent.Collide);
                Hazard?.OnHit(false);
                return true;
            }
        }
        if (PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(Object.Position.X, out var ground) || ground < Object.Position.Y)
            return false;
        Hazard?.OnHit(false);
        return true;
    }
}
