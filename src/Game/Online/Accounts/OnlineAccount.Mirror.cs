/*
 * Passes the game's progress on to an outside account. MakeObservers runs when the account is
 * created and ties the events of its observers to the Do methods, which are empty here and left to
 * subclasses. Observers are loaded once the account is authenticated, and unloaded when it is
 * deauthenticated or destroyed. Scores take another path: a finished mission is matched by its id
 * to a leaderboard and submitted directly.
 */
namespace Vornhale.Game;

// What an account shows of the game: achievements, statistics, best scores.
public partial class OnlineAccount
{
    public OnlineAchievementWithId[] achievements = [];
    public OnlineAccountLeaderboard[] leaderboards = [];
    public OnlineStatisticWithId[] statistics = [];

    readonly List<OnlineObserver> m_observers = [];

    public virtual bool CanShowAccountHome => false;

    public virtual bool CanShowWebPage => false;

    /// <summary>
    /// Tells only whether rows are configured, not whether the account is authenticated.
    /// </summary>
    public virtual bool CanShowAchievements => achievements.Length > 0;

    public virtual bool CanShowLeaderboards => leaderboards.Length > 0;

    public virtual bool CanShowQuests => false;

    public virtual int NumberOfOpenQuests => 0;

    protected virtual void DoShowAccountHome() { }

    protected virtual void DoShowWebPage() { }

    protected virtual void DoSetAchievementProgress(OnlineAchievement achievement, int value, int total) { }

    protected virtual void DoUnlockAchievement(OnlineAchievement achievement) { }

    protected virtual void DoShowAchievements() { }

    protected virtual void DoSubmitHighScore(OnlineAccountLeaderboard leaderboard, int score) { }

    protected virtual void DoShowLeaderboards() { }

    protected virtual void DoShowLeaderboard(OnlineAccountLeaderboard leaderboard) { }

    protected virtual void DoIncrementStatistic(OnlineStatistic statistic, int amount) { }

    protected virtual void DoShowQuests() { }

    public void ShowAccountHome() => DoShowAccountHome();

    public void ShowWebPage() => DoShowWebPage();

    public void ShowAchievements() => DoShowAchievements();

    public void ShowLeaderboards() => DoShowLeaderboards();

    public void ShowQuests() => DoShowQuests();

    public bool CanShowLeaderboard(string missionId) => FindLeaderboard(missionId) is not null;

    public void ShowLeaderboard(string missionId)
    {
        if (FindLeaderboard(missionId) is { } leaderboard) DoShowLeaderboard(leaderboard);
    }

    /// <summary>Sends the player's best score.</summary>
    public void UpdateLeaderboard(OnlineAccountLeaderboard leaderboard)
    {
        // Entry 0 exists only on a board that isn't empty, so a missing or empty one sends
        // nothing.
        if (SaveGameManager.GetLeaderboard(leaderboard.missionId) is { EntryCount: > 0 } board) DoSubmitHighScore(leaderboard, board.GetEntry(0).Score);
    }

    OnlineAccountLeaderboard? FindLeaderboard(string missionId) => Array.Find(leaderboards, leaderboard => leaderboard.missionId == missionId);

    /// <summary>
    /// Runs on Mission.Finished, and from HandleAuthenticateSucceeded for a stopped run with a
    /// score of at least 1, so that a run which ended before authentication is submitted too.
    /// Missions without a leaderboard are ignored.
    /// </summary>
    void OnMissionFinished(Mission mission)
    {
        if (FindLeaderboard(mission.MissionId) is { } leaderboard) DoSubmitHighScore(leaderboard, mission.Score);
    }

    // ---- observers, which watch the game for the account ----

    void MakeObservers()
    {
        foreach (var row in achievements)
        {
            // A row for which no observer can be made is skipped, and the rest still get theirs.
            if (Make(row.achievement, row.id) is not { } achievement) continue;
            achievement.Changed += DoSetAchievementProgress;
            achievement.Unlocked += OnAchievementUnlocked;
        }
        foreach (var row in statistics)
        {
            if (Make(row.statistic, row.id) is not { } statistic) continue;
            statistic.Incremented += DoIncrementStatistic;
        }

        T? Make<T>(T? template, string id) where T : OnlineObserver
        {
            if (TransformUtils.Instantiate(template, Object) is not { } observer) return null;
            (observer.Id, observer.Account) = (id, this);
            // Kept in one list whatever the type, so that loading and unloading reach achievements
            // and statistics alike.
            m_observers.Add(observer);
            return observer;
        }
    }

    void OnAchievementUnlocked(OnlineAchievement achievement)
    {
        DoUnlockAchievement(achievement);
        // Unloaded only after the unlock is reported. It stays in m_observers, so the next
        // authentication calls Load on it again.
        achievement.Unload();
    }

    void LoadObservers()
    {
        foreach (var observer in m_observers) observer.Load();
    }

    void UnloadObservers()
    {
        foreach (var observer in m_observers) observer.Unload();
    }
}
