namespace Vornhale.Game;

public sealed class OnlineAchievementWithId
{
    /// <summary>The account's own name for the achievement.</summary>
    public string id = "";
    public OnlineAchievement? achievement;
}
