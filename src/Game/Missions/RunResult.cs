namespace Vornhale.Game;

/// <summary>What is reported about a run that has ended.</summary>
public sealed class RunResult
{
    public int Score { get; init; }

    public int Distance { get; init; }

    public int CoinsGained { get; init; }

    /// <summary>The run's line in the list of scores; null after a run that failed.</summary>
    public SaveGameLeaderboardEntry? LeaderboardEntry { get; init; }

    /// <summary>Term for the reason why the run failed.</summary>
    public string FailReason { get; init; } = "";
}
