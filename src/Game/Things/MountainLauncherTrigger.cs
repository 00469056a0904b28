using System.Numerics;

namespace Vornhale.Game;

/// <summary>A cannon that sends a rocket after the player, for him to ride.</summary>
public sealed class MountainLauncherTrigger : Component
{
    public enum State { Idle, Aiming, Following, Disabled }

    /// <summary>The barrel.</summary>
    public SceneObject? pivot;
    public SceneObject? ignitionEffects, launchEffects;
    public SceneObject? projectile;

    /// <summary>The cannon begins to aim once the player is this far past it.</summary>
    public float triggerThresholdDistance = 10;

    /// <summary>Degrees.</summary>
    public float minLaunchAngle = 20, maxLaunchAngle = 70;
    public float launchSpeed = 200;

    /// <summary>Distance at which the rocket has caught the player.</summary>
    public float mountRadius = 3;
    public float aimTime = 0.75f;
    public Player_Mounted? playerPrefab;
    public SceneObject? fizzleEffectPrefab;

    Vector3 m_initialProjectilePosition;
    Quaternion m_initialProjectileRotation;
    float m_startingAngle;
    State m_state;
    float m_stateTimer;

    protected override void OnCreated()
    {
        m_initialProjectilePosition = projectile!.LocalPosition;
        m_initialProjectileRotation = projectile.LocalRotation;
        m_startingAngle = pivot!.LocalEulerAngles.Z;
    }

    protected override void OnEnabled()
    {
        TurnBarrel(m_startingAngle);
        projectile!.LocalPosition = m_initialProjectilePosition;
        projectile.LocalRotation = m_initialProjectileRotation;
        projectile.SetActive(true);
        ignitionEffects?.SetActive(false);
        launchEffects?.SetActive(false);
        Enter(State.Idle);
    }

    void Enter(State state)
    {
        m_state = state;
        m_stateTimer = 0;
    }

    void TurnBarrel(float degrees) => pivot!.LocalRotation = Rotations.AboutZ(degrees);

    protected override void OnFixedStep()
    {
        m_stateTimer += Time.FixedDelta;

        var player = Prey;
        switch (m_state)
        {
            case State.Idle when player is not null && player.Object.Position.X >= Object.Position.X + triggerThresholdDistance:
                ignitionEffects?.SetActive(true);
                Enter(State.Aiming);
                break;
            case State.Aiming when player is null:
                Enter(State.Disabled);
                break;
            case State.Aiming:
                Aim(player);
                break;
            case State.Following when player is null:
                TransformUtils.Instantiate(fizzleEffectPrefab, projectile, linkParent: false, pooled: true);
                projectile!.SetActive(false);
                Enter(State.Disabled);
                break;

            // Checked in every step, not only in every frame, or a quick rider would escape the rocket on a slow machine.
            case State.Following when Vector3.Distance(LeadPoint(player), projectile!.Position) <= mountRadius:
                Mount(player);
                break;
        }
    }

    protected override void OnFrame()
    {
        if (m_state == State.Following && Prey is { } player) Fly(player);
    }

    /// <summary>The player to aim at. One whom the threat has caught is left alone.</summary>
    static Player? Prey => Player.Instance is Player_Dead ? null : Player.Instance;

    /// <summary>The place where the player will be when the rocket gets there.</summary>
    Vector3 LeadPoint(Player player)
    {
        var position = player.Object.Position;
        return position + new Vector3(player.Actor?.Velocity ?? default, 0) * (Vector3.Distance(position, projectile!.Position) / launchSpeed);
    }

    void Aim(Player player)
    {
        var share = MathF.Min(1, m_stateTimer / aimTime);
        var way = LeadPoint(player) - pivot!.Position;
        var angle = Math.Clamp(MathF.Acos(Math.Clamp(way.X / MathF.Max(way.Length(), 0.001f), -1, 1)) * 180 / MathF.PI, minLaunchAngle, maxLaunchAngle);
        TurnBarrel(MathUtils.Lerp(m_startingAngle, angle, 1 - (1 - share) * (1 - share)));
        if (share < 1) return;
        launchEffects?.SetActive(true);
        Enter(State.Following);
    }

    void Fly(Player player)
    {
        var from = projectile!.Position;
        var way = LeadPoint(player) - from;
        var distance = way.Length();
        if (distance > 0.001f) projectile.Position = from + way * MathF.Min(1, launchSpeed * Time.Delta / distance);

        // Close to him, the rocket keeps its direction, or it would swing to and fro. He will fly off the way it points.
        if (distance > mountRadius) projectile.Rotation = GeometryUtils.QuaternionFromUp(new Vector2(-way.Y, way.X));
    }

    void Mount(Player player)
    {
        var body = player.Mount(playerPrefab!, projectile!.Position, projectile.Rotation, false, new Vector2(launchSpeed, 0), null, true);

        // The time that the rocket has flown so far is taken off the ride.
        if (body is Player_Mounted { HasAutoDismountTimer: true } ride) ride.LimitRide(ride.autoDismountSettings.delay - m_stateTimer);
        projectile.SetActive(false);
        Enter(State.Disabled);
    }
}
