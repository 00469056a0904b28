namespace Vornhale.Game;

/// <summary>Which of two scores is the better one.</summary>
public static class LeaderboardUtils
{
    public static bool IsScoreBetter(LeaderboardSorting sorting, int thisScore, int thatScore) =>
        sorting == LeaderboardSorting.Descending ? thisScore > thatScore : thisScore < thatScore;

    public static bool IsScoreEqualOrBetter(LeaderboardSorting sorting, int thisScore, int thatScore) =>
        !IsScoreBetter(sorting, thatScore, thisScore);

    /// <summary>Whether the score would make it onto the board, which has room for this many entries.</summary>
    public static bool IsHighScore(ILeaderboard board, int score, int maxEntries)
    {
        if (board.EntryCount < maxEntries) return true;
        for (var i = 0; i < board.EntryCount; i++)
            if (IsScoreBetter(board.Sorting, score, board.GetEntry(i).Score)) return true;
        return false;
    }
}
