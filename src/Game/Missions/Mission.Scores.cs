namespace Vornhale.Game;

// What a run was worth, compared with others.
public abstract partial class Mission
{
    /// <summary>Raised with the scores to beat in this run, the lowest first.</summary>
    public static event Action<List<TargetScore>>? TargetScoresFound;

    public sealed class DummyScore
    {
        public string displayName = "";
        public int score;
        public string iconName = "";
    }

    public const int MaxFriendsInSummaryBoard = 20;
    public const string PersonalBestText = "PERSONAL_BEST";

    public int tokensToPlay;
    public int maxScoreForTokenFreeRestart;
    public int badScoreThreshold;
    public DummyScore[] dummyScores = [];

    int m_personalBestScore;
    readonly List<int> m_screenshotIds = [];

    /// <summary>Whether this run is already better than all the player's earlier runs of this mission. Players who give up lose the new record.</summary>
    public bool IsNewBest => m_personalBestScore != 0 && IsBetter(Score, m_personalBestScore) && Sorting == LeaderboardSorting.Descending;

    /// <summary>How the last run ended, for the screen that shows it.</summary>
    public RunResult? Result { get; private set; }

    public List<int> ScreenshotIds => m_screenshotIds;

    protected virtual void OnPhotoTaken(int screenshotId, bool isPickup) => m_screenshotIds.Add(screenshotId);

    void FindScoresToBeat()
    {
        if (LeaderboardManager.Instance?.GetLeaderboardGroup(MissionId) is not { } group) return;
        m_personalBestScore = group.PersonalBestScore;

        // Only uses friends' scores that are available at once. Any that arrive later are for the next run, so that the scores to beat never change during a
        // run.
        group.FriendsLeaderboardLoaded += OnFriendsLeaderboardLoaded;
        group.LoadLeaderboard(LeaderboardScope.Friends);
        group.FriendsLeaderboardLoaded -= OnFriendsLeaderboardLoaded;
    }

    void OnFriendsLeaderboardLoaded(ILeaderboard? leaderboard, ILeaderboardEntry? personalBest, OnlineClient.Result result) =>
        TargetScoresFound?.Invoke(FindTargetScores(leaderboard, personalBest));

    List<TargetScore> FindTargetScores(ILeaderboard? friends, ILeaderboardEntry? personalBest)
    {
        var targets = new List<TargetScore>();
        if (Sorting == LeaderboardSorting.Ascending) return targets;
        if (personalBest is not null) m_personalBestScore = Math.Max(m_personalBestScore, personalBest.Score);
        for (var i = 0; i < Math.Min(friends?.EntryCount ?? 0, MaxFriendsInSummaryBoard); i++)
        {
            var friend = friends!.GetEntry(i);
            if (friend.PlayerId == OnlineManager.Instance?.Player.id || friend.Score <= m_personalBestScore) continue;
            targets.Add(new()
            {
                Source = TargetScoreSource.Friend, Score = friend.Score, DisplayName = OnlinePlayer.Shown(friend.PlayerName),
                PlayerId = friend.PlayerId, IconName = friend.IconName
            });
        }
        if (m_personalBestScore != 0)
            targets.Add(new()
            {
                Source = TargetScoreSource.Friend, Score = m_personalBestScore, DisplayName = Terms.Translate(PersonalBestText),
                IconName = personalBest?.IconName ?? ""
            });
        foreach (var medal in medals)
        {
            if (medal.IsComplete || medal.IsFinalised || medal.score <= m_personalBestScore) continue;
            targets.Add(new()
            {
                Score = medal.score, DisplayName = Terms.Translate(medal.description), IconName = medal.iconName,
                RewardStars = medal.rewardStars, Reward = medal.reward
            });
        }
        targets.Sort((a, b) => a.Score.CompareTo(b.Score));
        return targets;
    }

    protected void ShowGameOver(int score)
    {
        GameManager.Instance?.SetNickName(null);
        var entry = EntryFor(score);
        if (IsBetter(score, m_personalBestScore)) m_personalBestScore = score;
        Result = new RunResult { Score = score, Distance = m_currentDistance, CoinsGained = m_recentCoinsGained, LeaderboardEntry = entry };
        GoTo(Station.Result);
    }

    /// <summary>This run as an entry for the list of scores.</summary>
    SaveGameLeaderboardEntry EntryFor(int score)
    {
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        var extraData = SaveGameManager.GenerateScoreExtraData(score, m_currentDistance, m_currentTime, m_recentCoinsGained, m_screenshotIds.Count,
            m_hasUsedSecondChance,
            m_currentStartingMountIndex, StuntManager.Instance?.MaxCombo ?? 0, (int)difficulty);
        return SaveGameManager.GenerateLeaderboardEntry(SaveGameManager.LocalPlayerAvatar?.IconName ?? "", SaveGameManager.LocalPlayerName, score,
            difficulty, extraData);
    }

    protected void ShowGameOverFail(string reason)
    {
        Result = new RunResult { FailReason = reason };
        GoTo(Station.Result);
    }

    protected bool IsBetter(int score, int other) => Sorting == LeaderboardSorting.Descending ? score > other : score < other;
}
