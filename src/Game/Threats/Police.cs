using System.Numerics;

namespace Vornhale.Game;

/// <summary>A patrol car that stays behind the player, and a policeman who leaps from it.</summary>
public sealed class Police : Threat
{
    public sealed class VehicleStage
    {
        public SceneObject? prefab;
        public float gravity = 30;

        /// <summary>Where the policeman stands, relative to the car.</summary>
        public Vector3 standPosition = new(1.6f, 1.2f, 0);
    }

    /// <summary>Share of its speed at which the car drives while the policeman is in the air.</summary>
    const float AloneSpeedShare = 0.75f;

    /// <summary>A policeman who is this far behind the car is put back on it.</summary>
    const float PickUpDistance = 5;

    /// <summary>
    /// Seconds on the ground after which the policeman is put back on the car. Usually he is picked up once the car has passed him, but it stops behind a rider
    /// who stands still and may never get that far.
    /// </summary>
    const float LongestRest = 2;

    public Policeman? policemanPrefab;

    /// <summary>Patrol cars. Only the first one is used.</summary>
    public VehicleStage[] vehicles = [];

    /// <summary>The player's lead below which the policeman leaps, and the one above which he gives up.</summary>
    public float attackPlayerDistance = 6, forgetPlayerDistance = 16;

    /// <summary>The car slows down when the player's lead is below the first, and stops at the second.</summary>
    public float slowDistance = 8, stopDistance = 3;
    public DistanceModifier[] distanceModifiers = [new()];

    Body m_body = null!;
    SceneObject? m_vehicle;
    Policeman? m_policeman;
    float m_fallSpeed;

    public Police() => (closeSpeed, farSpeed) = (15, 30);

    public bool CanAttack => m_policeman is { CanAttack: true };

    /// <summary>Catches everybody who is not ahead of the car, or who is in the arms of the policeman.</summary>
    public override bool Contains(Vector3 point) => point.X <= Object.Position.X || m_policeman?.Contains(point) == true;

    protected override void OnCreated()
    {
        base.OnCreated();

        // The car only moves in fixed steps. Its body lets it be drawn smoothly in between.
        m_body = Object.Get<Body>() ?? Object.Add<Body>();
        m_body.kind = BodyKind.Kinematic;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        var (height, normal) = FindGround(Object.Position.X, Object.Position.Y);
        Object.SetPose(Object.Position with { Y = height ?? Object.Position.Y }, GeometryUtils.QuaternionFromUp(normal));
        m_vehicle = vehicles[0].prefab?.Copy(Object);
        m_policeman = policemanPrefab?.Object.Copy(Object).Get<Policeman>();
        ResetPoliceman();
    }

    protected override void OnDestroyed()
    {
        // In mid-leap, the policeman is not part of the car and has to be destroyed separately.
        if (m_policeman.OrNull() is { } policeman) policeman.Object.Destroy();
        base.OnDestroyed();
    }

    protected override void OnLocationOriginChanged(Vector3 offset)
    {
        base.OnLocationOriginChanged(offset);
        m_policeman?.Shift(offset);
    }

    /// <summary>Puts the policeman back on the car.</summary>
    public void ResetPoliceman() => m_policeman?.Reset(vehicles[0].standPosition, Quaternion.Identity, m_vehicle ?? Object);

    /// <summary>
    /// Finds the ground at a point, searching downwards from just above it. Whatever has sunk deeper finds none there, so the search is then repeated from the
    /// top. The height is null if there is no ground at all.
    /// </summary>
    internal static (float? Height, Vector2 Normal) FindGround(float x, float y)
    {
        var height = 0f;
        var normal = Vector2.UnitY;
        var isFound = PhysicsManager.Instance is { } physics
            && (physics.GetGroundHeightAndNormal(new Vector2(x, y + 2), ref height, ref normal) || physics.GetGroundHeightAndNormal(x, ref height, ref normal));
        return (isFound ? height : null, normal);
    }

    protected override void OnFrame()
    {
        if (Time.Delta > 0) FadeSound();
    }

    protected override void OnFixedStep()
    {
        if (Time.FixedDelta == 0) return;
        UpdateDistanceModifiers(distanceModifiers, Mission.Instance?.CurrentDistance ?? 0);
        Drive(Time.FixedDelta);
        CommandPoliceman();
    }

    void Drive(float seconds)
    {
        var from = m_body.Position;
        var player = Player.Instance;
        var lead = player is null ? float.PositiveInfinity : player.Object.Position.X - from.X;
        var speed = GetSpeed() * MathUtils.Ratio(lead - stopDistance, slowDistance - stopDistance);
        if (m_policeman is { IsLaunched: true }) speed *= AloneSpeedShare;

        m_fallSpeed += vehicles[0].gravity * seconds;
        var place = from + new Vector2(speed, -m_fallSpeed) * seconds;
        var (height, normal) = FindGround(place.X, place.Y);
        if (height is null || place.Y <= height)
        {
            place.Y = height ?? from.Y;
            m_fallSpeed *= 0.5f;
            m_body.MoveRotation(GeometryUtils.RotationFromUp(normal));
        }
        if (lead < stopDistance) place.X = MathUtils.Lerp(from.X, player!.Object.Position.X - stopDistance, 0.8f);
        m_body.MovePosition(place);
    }

    void CommandPoliceman()
    {
        if (Player.Instance is not { } player || m_policeman is not { } policeman) return;
        var lead = player.Object.Position.X - m_body.Position.X;
        policeman.HasPrisoner = player is Player_Dead;
        if (policeman.CanAttack)
        {
            if (lead < attackPlayerDistance && !policeman.HasPrisoner) policeman.Attack();
            return;
        }
        var hasEscaped = policeman.IsAttachedToVehicle && lead > forgetPlayerDistance;
        if (hasEscaped || policeman.Object.Position.X < m_body.Position.X - PickUpDistance || policeman.TimeOnGround > LongestRest) ResetPoliceman();
    }
}
