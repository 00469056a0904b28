namespace Vornhale.Game;

/// <summary>Which of two scores is the better one.</summary>
public static class LeaderboardUtils
{
    public static bool IsScoreBetter(LeaderboardSorting sorting, int thisScore, int thatScore) =>
        sorting == LeaderboardSorting.Descending ? thisScore > thatScore : thisScore < thatScore;

    public static bool IsScoreEqualOrBetter(LeaderboardSorting sorting, int thisScore, int thatScore) =>
        !IsScoreBetter(sorting, thatScore, thisScore);
}
