namespace Vornhale.Game;

/// <summary>Asks which place a score would take among all players.</summary>
public sealed class OnlineTask_RankPrediction : OnlineTask
{
    /// <param name="leaderboardId">The mission's id.</param>
    /// <param name="score">The score in question.</param>
    /// <param name="clearCache">Whether to forget an earlier answer to the same question.</param>
    public OnlineTask_RankPrediction(string leaderboardId, int score, bool clearCache)
    {
        (LeaderboardId, Score) = (leaderboardId, score);
        if (clearCache) OnlineClient.Instance?.ClearCacheUrl(Url, exactMatch: true);
    }

    public string LeaderboardId { get; }

    public int Score { get; }

    /// <summary>The predicted place; 0 until the server has answered.</summary>
    public float Rank { get; private set; }

    public override OnlineTaskPriority Priority => OnlineTaskPriority.RankPrediction;

    public override string Url => $"/scores/predictrank?lb_id={LeaderboardId}&score={Score}";

    protected override void Read() => Rank = HashtableUtils.GetFloat(AnswerTable, "rank", 0);

    public override string ToString() => $"{base.ToString()} - {LeaderboardId}, {Score}";
}
