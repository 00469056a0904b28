/*
 * Checks the size of the team whenever Player.LeaderFollowed is raised. Both limits are inclusive:
 * with the defaults of 0 and 1, a reindeer with one follower gets the remark, one with two does
 * not.
 */
namespace Vornhale.Game;

/// <summary>A remark on a team of a certain size.</summary>
public sealed class Comment_Follow : Comment
{
    public string category = "reindeer";
    public int minFollowers, maxFollowers = 1;

    protected override void OnEnabled() => Player.LeaderFollowed += OnFollowed;

    protected override void OnDisabled() => Player.LeaderFollowed -= OnFollowed;

    void OnFollowed(Player leader)
    {
        if (leader.Category == category && leader.Followers.Count >= minFollowers && leader.Followers.Count <= maxFollowers) ShowMessagesAndComplete();
    }
}
