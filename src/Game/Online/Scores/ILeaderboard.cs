namespace Vornhale.Game;

/// <summary>A list of scores, wherever it comes from.</summary>
public interface ILeaderboard
{
    LeaderboardScope Scope { get; }

    LeaderboardUnits Units { get; }

    LeaderboardSorting Sorting { get; }

    int EntryCount { get; }

    ILeaderboardEntry GetEntry(int index);

    void ForEach(Action<ILeaderboardEntry> action);
}
