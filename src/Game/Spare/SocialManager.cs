/*
 * Stands between the game and a service for sign-in, scores and achievements that a subclass
 * supplies. Public calls pass to the subclass, whose answers raise OnAuthenticationFinished or
 * reach the waiting callback. Scores go out one at a time: SubmitScore queues them, SubmitNext
 * sends one, and its answer sends the next. The subclass must therefore answer each DoSubmitScore
 * exactly once, or the queue stands still or moves on too early.
 */
namespace Vornhale.Game;

/// <summary>
/// A social service with lists of scores and achievements of its own. None is on board; whoever adds one overrides what begins with "Do", and
/// answers by what begins with "Handle".
/// </summary>
public abstract class SocialManager : Component
{
    sealed record SubmitScoreRequest(string LeaderboardId, int Score, Action<bool>? Callback);

    public const string BestDistanceLeaderboardId = "best_distance";

    public string iconName = "", displayName = "";
    public OnlineAchievementWithId[] achievements = [];

    /// <summary>
    /// Gives true after a sign-in, and false after a failed one as well as after a sign-out.
    /// </summary>
    public event Action<bool>? OnAuthenticationFinished;

    readonly Queue<SubmitScoreRequest> m_queuedSubmitScoreRequests = [];
    readonly List<OnlineAchievement> m_achievementInstances = [];
    /// <summary>
    /// The request that awaits its answer. Null means that the service is free and SubmitScore may
    /// send at once.
    /// </summary>
    SubmitScoreRequest? m_activeSubmitScoreRequest;
    Action<bool, List<LeaderboardScore>?>? m_loadScoresCallback;

    public static SocialManager? Instance { get; private set; }

    public abstract bool CanAuthenticate { get; }

    public abstract bool IsAuthenticated { get; }

    public abstract string PlayerName { get; }

    public abstract string PlayerIdentifier { get; }

    protected abstract void DoAuthenticate(bool force);

    protected abstract void DoSignOut();

    protected abstract void DoSubmitScore(string leaderboardId, long score);

    protected abstract void DoSetAchievementProgress(string achievementId, float progress);

    protected abstract void DoUnlockAchievement(string achievementId);

    protected abstract void DoLoadScores(string leaderboardId, int userScope);

    protected abstract void DoShowSettings();

    protected abstract void DoShowLeaderboards();

    protected abstract void DoShowLeaderboard(string leaderboardId);

    protected abstract void DoShowAchievements();

    protected override void OnCreated()
    {
        Instance = this;
        foreach (var row in achievements)
        {
            // A row whose achievement cannot be made is left out, and FindAchievement then gives
            // null for its id.
            if (TransformUtils.Instantiate(row.achievement, Object) is not { } achievement) continue;
            achievement.Id = row.id;
            m_achievementInstances.Add(achievement);
        }
    }

    public void Authenticate(bool force)
    {
        // When already signed in, the event is raised before this call returns, so listeners must
        // subscribe first.
        if (IsAuthenticated) HandleSignInSucceeded();
        else DoAuthenticate(force);
    }

    public void SignOut() => DoSignOut();

    public void ShowSettings() => DoShowSettings();

    public void ShowLeaderboards() => DoShowLeaderboards();

    public void ShowLeaderboard(string leaderboardId) => DoShowLeaderboard(leaderboardId);

    public void ShowAchievements() => DoShowAchievements();

    // ---- scores, one at a time ----

    public void SubmitScore(string leaderboardId, int score, Action<bool>? callback)
    {
        // Queued even when the service is free, so there is one path for sending. For scores A, B
        // and C in a row, A goes out at once, and B only when A has its answer.
        m_queuedSubmitScoreRequests.Enqueue(new(leaderboardId, score, callback));
        if (m_activeSubmitScoreRequest is null) SubmitNext();
    }

    public void SubmitDistance(int distance) => SubmitScore(BestDistanceLeaderboardId, distance, null);

    void SubmitNext()
    {
        // Set before sending, so that a service that answers from within DoSubmitScore finds its
        // own request here. An empty queue makes it null.
        m_activeSubmitScoreRequest = m_queuedSubmitScoreRequests.TryDequeue(out var next) ? next : null;
        if (next is not null) DoSubmitScore(next.LeaderboardId, next.Score);
    }

    void FinishSubmitting(bool hasSucceeded)
    {
        // The callback runs while its request still counts as active. A score submitted from
        // inside it is therefore only queued, and SubmitNext sends it in its turn.
        m_activeSubmitScoreRequest?.Callback?.Invoke(hasSucceeded);
        SubmitNext();
    }

    /// <summary>Whoever asked before and had no answer yet gets none.</summary>
    public void LoadScores(string leaderboardId, int userScope, Action<bool, List<LeaderboardScore>?> callback)
    {
        // Another callback still held is told false and null before it is replaced. Delegates
        // compare by target and method, so asking again with the same method of the same object
        // does not call it.
        if (m_loadScoresCallback is { } earlier && earlier != callback) earlier(false, null);
        m_loadScoresCallback = callback;
        DoLoadScores(leaderboardId, userScope);
    }

    // ---- achievements ----

    public void LoadAchievements()
    {
        foreach (var achievement in m_achievementInstances) achievement.Load();
    }

    public OnlineAchievement? FindAchievement(string id) => m_achievementInstances.Find(achievement => achievement.Id == id);

    public void SetAchievementProgress(OnlineAchievement achievement, float progress) => DoSetAchievementProgress(achievement.Id, progress);

    public void UnlockAchievement(OnlineAchievement achievement)
    {
        DoUnlockAchievement(achievement.Id);
        // The instance stays in m_achievementInstances, so FindAchievement still returns it after
        // the unlock.
        achievement.Unload();
    }

    // ---- what the service answers ----

    public void HandleSignInSucceeded() => OnAuthenticationFinished?.Invoke(true);

    public void HandleSignInFailed(string reason) => OnAuthenticationFinished?.Invoke(false);

    public void HandleSignOutSucceeded() => OnAuthenticationFinished?.Invoke(false);

    public void HandleSubmitScoreSucceeded() => FinishSubmitting(true);

    public void HandleSubmitScoreFailed(string reason) => FinishSubmitting(false);

    public void HandleLoadScoresSucceeded(List<LeaderboardScore> scores) => m_loadScoresCallback?.Invoke(true, scores);

    public void HandleLoadScoresFailed(string reason) => m_loadScoresCallback?.Invoke(false, null);
}
