namespace Vornhale.Game;

public sealed class OnlineAchievementWithId
{
    /// <summary>As the account calls it.</summary>
    public string id = "";
    public OnlineAchievement? achievement;
}
