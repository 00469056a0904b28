namespace Vornhale.Game;

/// <summary>An account's own name for the list of scores of a mission. Has no effect until there are accounts with other services.</summary>
public sealed class OnlineAccountLeaderboard
{
    public string missionId = "";
    public string leaderboardId = "";
}
