namespace Vornhale.Game;

/// <summary>What is told of a run that has ended.</summary>
public sealed class RunResult
{
    public int Score { get; init; }

    public int Distance { get; init; }

    public int CoinsGained { get; init; }

    /// <summary>The run's line in the list of scores; null after a run that failed.</summary>
    public SaveGameLeaderboardEntry? LeaderboardEntry { get; init; }

    /// <summary>A term.</summary>
    public string FailReason { get; init; } = "";
}
