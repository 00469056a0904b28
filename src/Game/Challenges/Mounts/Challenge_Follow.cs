/*
 * Counts the times that a leader's followers match a given list exactly. The whole line is
 * compared anew on each Player.LeaderFollowed event.
 */
namespace Vornhale.Game;

/// <summary>Lead a team of certain followers, in a certain order.</summary>
public sealed class Challenge_Follow : Challenge_Count
{
    public sealed class FollowRequirements
    {
        public string leaderCategory = "";
        public string[] followerCategories = [];
    }

    public FollowRequirements followRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.LeaderFollowed += OnFollow;
    }

    protected override void OnDisabled() => Player.LeaderFollowed -= OnFollow;

    void OnFollow(Player leader)
    {
        var wanted = followRequirements.followerCategories;
        // Equal lengths keep the index below in range and rule out extra followers: with two
        // wanted, a team of three fails even if its first two match.
        if (!CheckPlayerCategory(leader, followRequirements.leaderCategory) || leader.Followers.Count != wanted.Length) return;
        for (var i = 0; i < wanted.Length; i++)
            if (leader.Followers[i].followerCategory != wanted[i]) return;
        IncrementCount(1);
    }
}
