namespace Vornhale.Game;

public sealed class OnlineAchievementWithId
{
    /// <summary>The id that the account's service uses for the achievement.</summary>
    public string id = "";
    public OnlineAchievement? achievement;
}
