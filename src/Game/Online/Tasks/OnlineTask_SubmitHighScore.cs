namespace Vornhale.Game;

/// <summary>Tells the server the player's best score in a mission.</summary>
public sealed class OnlineTask_SubmitHighScore(string missionId, int score, Difficulty difficulty, string extraData) : OnlineTask
{
    public string MissionId { get; set; } = missionId;

    public int Score { get; set; } = score;

    public Difficulty Difficulty { get; set; } = difficulty;

    /// <summary>Details of the run, such as distance and time, with which the server can check the score.</summary>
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
                // A closed list would refuse the score every time, so it counts as submitted.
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
