namespace Vornhale.Game;

/// <summary>The lists of scores for one mission: one for this device, which includes scores to beat, one for friends, and one for everybody.</summary>
public sealed class LeaderboardGroup
{
    enum LoadState { None = 0, LoadingFriends = 1, LoadedFriends = 2, LoadingPredictedRank = 3, LoadedPredictedRank = 4, LoadingGlobal = 5 }

    const int MaxLocalEntries = 10;

    readonly OnlineLeaderboard m_friendsLeaderboard, m_globalLeaderboard;
    ILeaderboardEntry? m_personalBest;
    int m_predictedRank;
    LoadState m_loadState;
    bool m_clearPredictedRankCache;

    public event Action<ILeaderboard?>? LocalLeaderboardLoaded;

    /// <summary>Raised with the board, the personal best and how the request went.</summary>
    public event Action<ILeaderboard?, ILeaderboardEntry?, OnlineClient.Result>? FriendsLeaderboardLoaded;

    /// <summary>Raised with the board, the personal best, the predicted rank and how the request went.</summary>
    public event Action<ILeaderboard?, ILeaderboardEntry?, int, OnlineClient.Result>? GlobalLeaderboardLoaded;

    public LeaderboardGroup(string missionId, Mission missionTemplate)
    {
        (MissionId, MissionTemplate) = (missionId, missionTemplate);
        m_friendsLeaderboard = new(missionId, Units, LeaderboardScope.Friends, OnFriendsLeaderboardLoaded);
        m_globalLeaderboard = new(missionId, Units, LeaderboardScope.Global, OnGlobalLeaderboardLoaded);
        RefreshPersonalBest();
    }

    public string MissionId { get; }

    public Mission MissionTemplate { get; }

    /// <summary>Term for the mission's name.</summary>
    public string Name => MissionTemplate.DisplayName;

    public string IconName => MissionTemplate.IconName;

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

    // ---- this device ----

    /// <summary>The list for this device. It is made anew each time, as new runs, finalised medals and a change of language all affect it.</summary>
    public ILeaderboard? GetLocalLeaderboard()
    {
        var runs = SaveGameManager.GetLeaderboard(MissionId);
        if (!MissionTemplate.HasLeaderboard) return runs;
        var board = new CustomDataLeaderboard(Units, Sorting);
        for (var i = 0; i < (runs?.EntryCount ?? 0); i++)
        {
            var run = runs!.GetEntry(i);
            board.AddEntry(new(LeaderboardEntryCategory.SaveGame, run.IconName, run.PlayerId, run.PlayerName, run.Score, run.Difficulty, null));
        }
        foreach (var dummy in MissionTemplate.dummyScores)
            board.AddEntry(new(LeaderboardEntryCategory.Dummy, dummy.iconName, "", Terms.Translate(dummy.displayName), dummy.score, Difficulty.Easy, null));
        foreach (var medal in MissionTemplate.medals)
            if (!medal.IsFinalised)
                board.AddEntry(new(LeaderboardEntryCategory.Medal, medal.iconName, "", Terms.Translate(medal.description), medal.score, Difficulty.Easy,
                    medal));
        board.Sort();
        board.Trim(MaxLocalEntries);
        return board;
    }

    void RefreshPersonalBest()
    {
        if (SaveGameManager.GetLeaderboard(MissionId) is { EntryCount: > 0 } runs) OfferPersonalBest(runs.GetEntry(0));
    }

    void OfferPersonalBest(ILeaderboardEntry entry)
    {
        if (m_personalBest is null || LeaderboardUtils.IsScoreBetter(Sorting, entry.Score, m_personalBest.Score)) m_personalBest = entry;
    }

    // ---- others: the friends' scores, then the player's own place among all players, then everybody's scores, which can also be loaded directly ----

    public void LoadLeaderboard(LeaderboardScope scope)
    {
        RefreshPersonalBest();
        switch (scope)
        {
            case LeaderboardScope.Friends when m_loadState == LoadState.None:
                LoadNext();
                break;
            case LeaderboardScope.Friends:
                // The friends' scores can be shown even while everybody's are still being fetched.
                m_friendsLeaderboard.ForgetStrangers();
                FriendsLeaderboardLoaded?.Invoke(m_friendsLeaderboard, m_personalBest, OnlineClient.Result.OK);
                break;
            case LeaderboardScope.Global when m_loadState == LoadState.LoadedFriends:
                LoadPredictedRank();
                break;
            case LeaderboardScope.Global when m_loadState == LoadState.LoadedPredictedRank:
                // The last request for everybody's scores has failed, so it is made again.
                LoadNext();
                break;
            case LeaderboardScope.Global when m_loadState == LoadState.None:
                m_loadState = LoadState.LoadingFriends;
                m_globalLeaderboard.Load();
                break;
            case LeaderboardScope.Global:
                break;
            default:
                LocalLeaderboardLoaded?.Invoke(GetLocalLeaderboard());
                break;
        }
    }

    void LoadNext()
    {
        switch (m_loadState)
        {
            case LoadState.None:
                m_loadState = LoadState.LoadingFriends;
                m_friendsLeaderboard.Load();
                break;
            case LoadState.LoadedFriends:
                LoadPredictedRank();
                break;
            case LoadState.LoadedPredictedRank:
                m_loadState = LoadState.LoadingGlobal;
                m_globalLeaderboard.Load();
                break;
        }
    }

    /// <summary>Fetches the friends' current scores from the server. Screens that show them are told when they arrive.</summary>
    public void FetchFriends() => m_friendsLeaderboard.Fetch();

    void OnFriendsLeaderboardLoaded(OnlineLeaderboard board, OnlineClient.Result result)
    {
        if (m_loadState != LoadState.LoadingFriends)
        {
            // The friends' scores were only being refreshed. Screens that show them are told, but nothing else is loaded afterwards.
            if (result == OnlineClient.Result.OK) OfferOwn(board);
            FriendsLeaderboardLoaded?.Invoke(board, m_personalBest, result);
            return;
        }
        if (result != OnlineClient.Result.OK)
        {
            HandleError(result);
            m_loadState = LoadState.None;
            return;
        }
        m_loadState = LoadState.LoadedFriends;
        OfferOwn(board);
        FriendsLeaderboardLoaded?.Invoke(board, m_personalBest, OnlineClient.Result.OK);
        LoadNext();
    }

    /// <summary>
    /// Replaces the player's best score with the one that the server knows, if the server's is better: it may have been reached on another computer.
    /// </summary>
    void OfferOwn(OnlineLeaderboard board)
    {
        if (OnlineManager.Instance?.LastPlayerId is { Length: > 0 } own && board.FindEntry(entry => entry.PlayerId == own) is { } mine) OfferPersonalBest(mine);
    }

    void LoadPredictedRank()
    {
        if (m_personalBest is { } best && OnlineManager.Instance is { } online)
        {
            m_loadState = LoadState.LoadingPredictedRank;
            online.AddTask(new OnlineTask_RankPrediction(MissionId, best.Score, m_clearPredictedRankCache), OnRankPredictionTaskFinished);
        }
        else
        {
            m_loadState = LoadState.LoadedPredictedRank;
            LoadNext();
        }
    }

    void OnRankPredictionTaskFinished(OnlineTask task)
    {
        if (task.LastResult != OnlineClient.Result.OK)
        {
            HandleError(task.LastResult);
            m_loadState = LoadState.LoadedFriends;
            return;
        }
        m_loadState = LoadState.LoadedPredictedRank;
        m_predictedRank = (int)MathF.Ceiling(((OnlineTask_RankPrediction)task).Rank);
        LoadNext();
    }

    void OnGlobalLeaderboardLoaded(OnlineLeaderboard board, OnlineClient.Result result)
    {
        if (result != OnlineClient.Result.OK)
        {
            HandleError(result);
            m_loadState = LoadState.LoadedPredictedRank;
            return;
        }
        m_loadState = LoadState.None;
        GlobalLeaderboardLoaded?.Invoke(board, m_personalBest, m_predictedRank, OnlineClient.Result.OK);
    }

    void HandleError(OnlineClient.Result result)
    {
        if (m_loadState is LoadState.None or LoadState.LoadingFriends) FriendsLeaderboardLoaded?.Invoke(m_friendsLeaderboard, m_personalBest, result);
        GlobalLeaderboardLoaded?.Invoke(m_globalLeaderboard, m_personalBest, m_predictedRank, result);
    }

    /// <summary>Does nothing: the list for this device is made anew each time.</summary>
    public void ClearGeneratedLocalLeaderboard() { }

    public void ClearCachedData()
    {
        m_friendsLeaderboard.ClearCachedData();
        m_globalLeaderboard.ClearCachedData();
        m_personalBest = null;
        RefreshPersonalBest();
        m_loadState = LoadState.None;
        m_clearPredictedRankCache = true;
    }
}
