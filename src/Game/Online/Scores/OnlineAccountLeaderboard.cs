namespace Vornhale.Game;

/// <summary>What an account elsewhere calls the list of scores of a mission. Of no effect until there is such an account.</summary>
public sealed class OnlineAccountLeaderboard
{
    public string missionId = "";
    public string leaderboardId = "";
}
