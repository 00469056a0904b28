namespace Vornhale.Game;

/// <summary>A row of a list of scores that was put together on this device.</summary>
public sealed record CustomDataLeaderboardEntry(LeaderboardEntryCategory Category, string IconName, string PlayerId, string PlayerName, int Score,
    Difficulty Difficulty, MissionMedal? Medal)
    : ILeaderboardEntry;
