namespace Vornhale.Game;

// What a run was worth, beside others.
public abstract partial class Mission
{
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

    LeaderboardGroup? m_leaderboardGroup;
    int m_personalBestScore;
    readonly List<int> m_screenshotIds = [];

    /// <summary>How the last run ended, for the screen that tells of it.</summary>
    public RunResult? Result { get; private set; }

    public List<int> ScreenshotIds => m_screenshotIds;

    protected virtual void OnPhotoTaken(int screenshotId, bool isPickup) => m_screenshotIds.Add(screenshotId);

    void LinkLeaderboard()
    {
        UnlinkLeaderboard();
        m_leaderboardGroup = LeaderboardManager.Instance?.GetLeaderboardGroup(MissionId);
        if (m_leaderboardGroup is null) return;
        m_personalBestScore = m_leaderboardGroup.PersonalBestScore;
        m_leaderboardGroup.FriendsLeaderboardLoaded += OnFriendsLeaderboardLoaded;
        m_leaderboardGroup.LoadLeaderboard(LeaderboardScope.Friends);
    }

    void UnlinkLeaderboard()
    {
        if (m_leaderboardGroup is not null) m_leaderboardGroup.FriendsLeaderboardLoaded -= OnFriendsLeaderboardLoaded;
        m_leaderboardGroup = null;
    }

    // Friends come with the online services; until then there is nobody to beat but oneself.
    void OnFriendsLeaderboardLoaded(ILeaderboard? leaderboard, ILeaderboardEntry? personalBest, OnlineClient.Result result) { }

    protected void ShowGameOver(int score)
    {
        GameManager.Instance?.SetNickName(null);
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        var extraData = SaveGameManager.GenerateScoreExtraData(score, m_currentDistance, m_currentTime, m_recentCoinsGained, m_screenshotIds.Count, m_hasUsedSecondChance,
            m_currentStartingMountIndex, StuntManager.Instance?.MaxCombo ?? 0, (int)difficulty);
        var entry = SaveGameManager.GenerateLeaderboardEntry(SaveGameManager.LocalPlayerAvatar?.IconName ?? "", SaveGameManager.LocalPlayerName, score, difficulty, extraData);
        if (IsBetter(score, m_personalBestScore)) m_personalBestScore = score;
        Result = new RunResult { Score = score, Distance = m_currentDistance, CoinsGained = m_recentCoinsGained, LeaderboardEntry = entry };
        GoTo(Station.Result);
    }

    protected void ShowGameOverFail(string reason)
    {
        Result = new RunResult { FailReason = reason };
        GoTo(Station.Result);
    }

    protected bool IsBetter(int score, int other) => Sorting == LeaderboardSorting.Descending ? score > other : score < other;

    public virtual int TokensToRestart => maxScoreForTokenFreeRestart == 0 || IsBetter(Score, maxScoreForTokenFreeRestart) ? tokensToPlay : 0;
}
