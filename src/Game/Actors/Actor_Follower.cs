using System.Numerics;

namespace Vornhale.Game;

/// <summary>Runs ahead of the player with a gift, slowly lets him catch up, and stays behind once he has handed it over.</summary>
public sealed class Actor_Follower : Actor
{
    /// <summary>Seconds before he first lets the player come closer.</summary>
    const float FirstApproach = 2;

    public CommentMessageBag? commentMessageBagAppear, commentMessageBagDisappear;

    /// <summary>Units that he keeps ahead at first.</summary>
    public float FollowDistance = 20;

    /// <summary>The least speed while he is too far ahead, and how much slower than the player he then runs.</summary>
    public float absDif = 20, speedDif = 10;

    /// <summary>He has handed over his parcel, at this place.</summary>
    public static event Action<Vector3>? Caught;

    /// <summary>Flags of his figure: the player is near, so he looks round; the parcel is given, so his hands are empty.</summary>
    public const string CloseFlag = "close", GivenFlag = "given";

    public static bool m_SantaYetiAppear;

    static Actor_Follower? s_instance;

    Body m_body = null!;
    float m_followDistance, m_approachTimer, m_approachInterval;
    bool m_hasGiven;

    public static Actor_Follower? Instance => s_instance.OrNull();

    /// <summary>The player already has this season's gift.</summary>
    public static bool OnContented { get; set; }

    public Vector3 CurrentPosition => Object.Position;

    /// <summary>The player has come up to him, and now slowly catches up.</summary>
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

    /// <summary>A booster is used: he lets himself be reached, and keeps no distance any more.</summary>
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
            // As fast as the player, less the difference, whichever way the slope leads.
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
