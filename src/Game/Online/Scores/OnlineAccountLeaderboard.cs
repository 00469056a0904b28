namespace Vornhale.Game;

/// <summary>Links a mission to its leaderboard on another account service. Has no effect until the game supports such accounts.</summary>
public sealed class OnlineAccountLeaderboard
{
    public string missionId = "";
    public string leaderboardId = "";
}
