namespace Vornhale.Game;

/// <summary>Lead a team of just these.</summary>
public sealed class Challenge_Follow : Challenge_Count
{
    public sealed class FollowRequirements
    {
        public string leaderCategory = "";
        public string[] followerCategories = [];
    }

    public FollowRequirements followRequirements = new();
}
