namespace Vornhale.Game;

/// <summary>On a team of so many.</summary>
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
