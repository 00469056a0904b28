namespace Vornhale.Game;

/// <summary>One row of a list of scores.</summary>
public interface ILeaderboardEntry
{
    LeaderboardEntryCategory Category { get; }

    string IconName { get; }

    string PlayerId { get; }

    string PlayerName { get; }

    int Score { get; }

    Difficulty Difficulty { get; }

    /// <summary>The medal whose target this row shows, or null.</summary>
    MissionMedal? Medal { get; }
}
