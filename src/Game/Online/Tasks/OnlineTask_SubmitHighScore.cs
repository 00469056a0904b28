namespace Vornhale.Game;

/// <summary>Tells the server the player's best score of a mission.</summary>
public sealed class OnlineTask_SubmitHighScore(string missionId, int score, Difficulty difficulty, string extraData) : OnlineTask
{
    public string MissionId { get; set; } = missionId;

    public int Score { get; set; } = score;

    public Difficulty Difficulty { get; set; } = difficulty;

    /// <summary>Figures of the run, by which the server can tell whether the score is genuine.</summary>
    public string ExtraData { get; set; } = extraData;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.SubmitHighScore;

    public override string Url => "/scores/submit";

    public override Dictionary<string, object?> GetPostData() =>
        new() { ["lb_id"] = MissionId, ["score"] = Score, ["difficulty"] = (int)Difficulty, ["extradata"] = ExtraData };

    protected override void DoStart()
    {
        if (OnlineManager.IsGameUpdateRequiredForScores) Abort(OnlineClient.Result.GameUpdateRequiredForScores);
        else Process();
    }

    protected override void Read()
    {
        if (LeaderboardManager.Instance?.GetLeaderboardGroup(MissionId) is { } group)
        {
            group.ClearCachedData();
            group.LoadLeaderboard(LeaderboardScope.Global);
        }
        SaveGameManager.SetHighScoreSubmitted(MissionId, Score);
    }

    protected override void DoHandleRequestError()
    {
        switch (LastResult)
        {
            case OnlineClient.Result.LeaderboardNotFound:
                Finish();
                break;
            case OnlineClient.Result.LeaderboardClosed:
                // A list that is closed would refuse the score each time.
                SaveGameManager.SetHighScoreSubmitted(MissionId, Score);
                Finish();
                break;
            default:
                base.DoHandleRequestError();
                break;
        }
    }

    public override string ToString() => $"{base.ToString()} - {MissionId}, {Score}";
}
