namespace Vornhale.Game;

// What an account shows of the game: achievements, statistics, best scores.
public partial class OnlineAccount
{
    public OnlineAchievementWithId[] achievements = [];
    public OnlineAccountLeaderboard[] leaderboards = [];
    public OnlineStatisticWithId[] statistics = [];

    readonly List<OnlineAchievement> m_achievementInstances = [];
    readonly List<OnlineStatistic> m_statisticInstances = [];

    public virtual bool CanShowAccountHome => false;

    public virtual bool CanShowWebPage => false;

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

    /// <summary>Sends the best score of this device.</summary>
    public void UpdateLeaderboard(OnlineAccountLeaderboard leaderboard)
    {
        if (SaveGameManager.GetLeaderboard(leaderboard.missionId) is { EntryCount: > 0 } board) DoSubmitHighScore(leaderboard, board.GetEntry(0).Score);
    }

    OnlineAccountLeaderboard? FindLeaderboard(string missionId) => Array.Find(leaderboards, leaderboard => leaderboard.missionId == missionId);

    void OnMissionFinished(Mission mission)
    {
        if (FindLeaderboard(mission.MissionId) is { } leaderboard) DoSubmitHighScore(leaderboard, mission.Score);
    }

    // ---- who watches the game for it ----

    void MakeObservers()
    {
        foreach (var row in achievements)
        {
            if (Make(row.achievement) is not { } achievement) continue;
            (achievement.Id, achievement.Account) = (row.id, this);
            achievement.Changed += DoSetAchievementProgress;
            achievement.Unlocked += OnAchievementUnlocked;
            m_achievementInstances.Add(achievement);
        }
        foreach (var row in statistics)
        {
            if (Make(row.statistic) is not { } statistic) continue;
            (statistic.Id, statistic.Account) = (row.id, this);
            statistic.Incremented += DoIncrementStatistic;
            m_statisticInstances.Add(statistic);
        }

        T? Make<T>(T? template) where T : Component => TransformUtils.Instantiate(template, Object);
    }

    void OnAchievementUnlocked(OnlineAchievement achievement)
    {
        DoUnlockAchievement(achievement);
        achievement.Unload();
    }

    void LoadObservers()
    {
        foreach (var achievement in m_achievementInstances) achievement.Load();
        foreach (var statistic in m_statisticInstances) statistic.Load();
    }

    void UnloadObservers()
    {
        foreach (var achievement in m_achievementInstances) achievement.Unload();
        foreach (var statistic in m_statisticInstances) statistic.Unload();
    }
}
