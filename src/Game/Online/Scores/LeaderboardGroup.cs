namespace Vornhale.Game;

/// <summary>The lists of scores of one mission. Only the player's own runs are known.</summary>
public sealed class LeaderboardGroup(string missionId, Mission missionTemplate)
{
    ILeaderboardEntry? m_personalBest;

    public event Action<ILeaderboard?>? LocalLeaderboardLoaded;

    /// <summary>The board, the personal best and how the request went.</summary>
    public event Action<ILeaderboard?, ILeaderboardEntry?, OnlineClient.Result>? FriendsLeaderboardLoaded;

    /// <summary>The board, the personal best, the predicted rank and how the request went.</summary>
    public event Action<ILeaderboard?, ILeaderboardEntry?, int, OnlineClient.Result>? GlobalLeaderboardLoaded;

    public string MissionId { get; } = missionId;

    public Mission MissionTemplate { get; } = missionTemplate;

    public LeaderboardUnits Units => MissionTemplate.Units;

    public LeaderboardSorting Sorting => MissionTemplate.Sorting;

    public int PersonalBestScore
    {
        get
        {
            RefreshPersonalBest();
            return m_personalBest?.Score ?? 0;
        }
    }

    public ILeaderboard? GetLocalLeaderboard() => SaveGameManager.GetLeaderboard(MissionId);

    void RefreshPersonalBest()
    {
        if (GetLocalLeaderboard() is not { EntryCount: > 0 } board) return;
        var best = board.GetEntry(0);
        if (m_personalBest is null || LeaderboardUtils.IsScoreBetter(Sorting, best.Score, m_personalBest.Score)) m_personalBest = best;
    }

    public void LoadLeaderboard(LeaderboardScope scope)
    {
        if (scope is LeaderboardScope.Local or LeaderboardScope.Custom) LocalLeaderboardLoaded?.Invoke(GetLocalLeaderboard());
    }

    public void ClearCachedData()
    {
        m_personalBest = null;
        RefreshPersonalBest();
    }
}
