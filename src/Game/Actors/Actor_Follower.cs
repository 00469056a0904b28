using System.Numerics;

namespace Vornhale.Game;

/// <summary>Runs ahead of the player with a gift, slowly lets himself be caught, and stays behind once he has handed it over.</summary>
public sealed class Actor_Follower : Actor
{
    /// <summary>Seconds before the follower first lets the player come closer.</summary>
    const float FirstApproach = 2;

    public CommentMessageBag? commentMessageBagAppear, commentMessageBagDisappear;

    /// <summary>Distance that the follower keeps ahead of the player at first.</summary>
    public float FollowDistance = 20;

    /// <summary>While the follower is too far ahead: his minimum speed, and how much slower than the player he runs.</summary>
    public float absDif = 20, speedDif = 10;

    /// <summary>Raised with the place where the follower has handed over his parcel.</summary>
    public static event Action<Vector3>? Caught;

    /// <summary>Flags of the follower's figure: the player is near, so he looks round; the parcel is given, so his hands are empty.</summary>
    public const string CloseFlag = "close", GivenFlag = "given";

    public static bool m_SantaYetiAppear;

    static Actor_Follower? s_instance;

    Body m_body = null!;
    float m_followDistance, m_approachTimer, m_approachInterval;
    bool m_hasGiven;

    public static Actor_Follower? Instance => s_instance.OrNull();

    /// <summary>Whether the follower who appeared last has handed over his gift.</summary>
    public static bool OnContented { get; set; }

    public Vector3 CurrentPosition => Object.Position;

    /// <summary>Whether the player has come close, and is now slowly catching up.</summary>
    public bool ChangeDistanceStart { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_body = Object.Get<Body>()!;
        s_instance = this;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (m_followDistance, ChangeDistanceStart, m_hasGiven) = (FollowDistance, false, false);
        if (!m_SantaYetiAppear && Mission.Instance is { IsRunningOrStopped: true })
        {
            m_SantaYetiAppear = true;
            commentMessageBagAppear?.Speak(true, isInvited: false);
        }
        OnContented = false;
        Item_Booster.Used += OnUsed;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Item_Booster.Used -= OnUsed;
    }

    /// <summary>When the player uses a booster, the follower no longer keeps his distance and can be reached.</summary>
    public void OnUsed(Item_Booster usedBooster) => m_followDistance = 0;

    public void ChangeDistance()
    {
        if (m_followDistance > 0) m_followDistance--;
    }

    protected override void OnUpdateMovement() => Float();

    protected override void ApplySpeedLimit()
    {
        if (m_hasGiven)
        {
            base.ApplySpeedLimit();
            return;
        }
        if (Player.Instance is not { Actor: { } leader } player || player is Player_Tumble or Player_Piledrive) return;
        var velocity = m_body.Velocity;
        var distance = Object.Position.X - leader.Object.Position.X;
        if (distance > m_followDistance)
        {
            // Slower than the player by speedDif, whichever way the slope leads.
            var speed = velocity.Length();
            var share = speed > 0 ? (leader.Velocity.Length() - speedDif) / speed : 0;
            m_body.Velocity = velocity with { X = MathF.Max(MathF.Abs(velocity.X * share), absDif) };
        }
        else if (distance < m_followDistance || ChangeDistanceStart)
        {
            m_body.Velocity = velocity with { X = leader.Velocity.X };
            if (!ChangeDistanceStart) ComeClose();
        }
        if (ChangeDistanceStart) Approach(Time.FixedDelta);
    }

    void ComeClose()
    {
        ChangeDistanceStart = true;
        (m_approachTimer, m_approachInterval) = (FirstApproach, Rng.Range(2f, 3f));
        commentMessageBagAppear?.Speak(true, isInvited: false);
        model?.SetBool(CloseFlag, true);
    }

    void Approach(float seconds)
    {
        m_approachTimer -= seconds;
        if (m_approachTimer > 0) return;
        ChangeDistance();
        m_approachTimer = m_approachInterval;
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (m_hasGiven || other.Object.Get<Player>() is null) return;
        m_hasGiven = OnContented = true;
        ChangeDistanceStart = m_SantaYetiAppear = false;
        Caught?.Invoke(Object.Position);
        commentMessageBagDisappear?.Speak(true, isInvited: false);
        model?.SetBool(GivenFlag, true);
    }
}
