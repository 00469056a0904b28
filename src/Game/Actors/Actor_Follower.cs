using System.Numerics;

namespace Vornhale.Game;

/// <summary>Runs ahead of the player with a gift, and slowly lets him catch up.</summary>
public sealed class Actor_Follower : Actor
{
    public CommentMessageBag? commentMessageBagAppear, commentMessageBagDisappear;

    /// <summary>Units that he keeps ahead at first.</summary>
    public float FollowDistance = 20;

    /// <summary>The least speed while he is too far ahead, and how much slower than the player he then runs.</summary>
    public float absDif = 20, speedDif = 10;

    public static bool m_SantaYetiAppear;

    static Actor_Follower? s_instance;

    public static Actor_Follower? Instance => s_instance.OrNull();

    /// <summary>The player already has this season's gift.</summary>
    public static bool OnContented { get; set; }

    public Vector3 CurrentPosition => Object.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        s_instance = this;
    }

    public void OnUsed(Item_Booster usedBooster) { }

    public void ChangeDistance() { }
}
