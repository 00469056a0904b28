/*
 * Rewards a growing team in two steps: the event only stores the leader, and OnAfterFrame checks
 * him and clears the field. If several events arrive in one frame, the last leader alone is
 * checked. At most one score is reported, a matching look coming before the number of followers.
 */
namespace Vornhale.Game;

/// <summary>The team grew by one. This is checked at the end of the frame, when the new leader's looks have been decided.</summary>
public sealed class Stunt_Follow : Stunt
{
    public sealed class MakeupDescriptor
    {
        public string variant = "rudolf";
        public string description = "Rudolf!";
        public int score = 2000;
    }

    public sealed class FollowDescriptor
    {
        public string description = "Dasher!";
        public int score = 500;
    }

    public sealed class LeaderDescriptor
    {
        public string category = "reindeer";
        public MakeupDescriptor[] makeupDescriptors = [];

        /// <summary>Texts and points for one follower, for two, and so on.</summary>
        public FollowDescriptor[] followDescriptors = [];
    }

    public LeaderDescriptor[] leaderDescriptors = [];

    Player? m_pendingLeader;

    protected override void OnEnabled() => Player.LeaderFollowed += OnLeaderFollowed;

    protected override void OnDisabled()
    {
        Player.LeaderFollowed -= OnLeaderFollowed;
        m_pendingLeader = null;
    }

    void OnLeaderFollowed(Player player) => m_pendingLeader = player;

    protected override void OnAfterFrame()
    {
        if (m_pendingLeader.OrNull() is { } leader) Check(leader);
        m_pendingLeader = null;
    }

    void Check(Player player)
    {
        var count = player.Followers.Count;
        if (count == 0 || Find(leaderDescriptors, player.Category, static d => d.category) is not { } match) return;
        // A special look replaces the follower score and is not added to it. Without makeup or a
        // matching variant, the count decides.
        if (match.makeupDescriptors.Length > 0 && player.model?.Object.GetBelow<ModelMakeup>() is { } makeup
            && Find(match.makeupDescriptors, makeup.CurrentVariantName, static d => d.variant) is { } special)
        {
            Report(special.score, special.description);
        }
        else if (count <= match.followDescriptors.Length)
        {
            // Entries start at index 0, so two followers take entry 1. A team larger than the list
            // reports nothing.
            Report(match.followDescriptors[count - 1].score, match.followDescriptors[count - 1].description);
        }
    }
}
