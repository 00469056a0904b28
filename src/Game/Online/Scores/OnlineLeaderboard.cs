namespace Vornhale.Game;

/// <summary>The scores of friends, or of everybody, as the server last sent them.</summary>
public sealed class OnlineLeaderboard(string id, LeaderboardUnits units, LeaderboardScope scope, Action<OnlineLeaderboard, OnlineClient.Result> onLoaded)
    : ILeaderboard
{
    List<OnlineLeaderboardEntry> m_entries = [];
    (int Score, int Login) m_reminder;

    public LeaderboardScope Scope { get; } = scope;

    public LeaderboardUnits Units { get; } = units;

    public LeaderboardSorting Sorting { get; private set; }

    /// <summary>Whether the server has sent the scores since the last call to <see cref="ClearCachedData"/>.</summary>
    public bool IsLoaded { get; private set; }

    public int EntryCount => m_entries.Count;

    public ILeaderboardEntry GetEntry(int index) => m_entries[index];

    public void ForEach(Action<ILeaderboardEntry> action) => m_entries.ForEach(action);

    public string ListUrl => $"/scores/list/{(Scope == LeaderboardScope.Friends ? "friends" : "global")}?lb_id={id}";

    /// <summary>
    /// Reports friends' scores at once, as they were last known: a run that is beginning must not wait for a server. Everybody's scores are fetched first.
    /// </summary>
    public void Load()
    {
        if (Scope != LeaderboardScope.Friends)
        {
            Fetch();
            return;
        }
        ForgetStrangers();
        onLoaded(this, OnlineClient.Result.OK);
    }

    /// <summary>Asks the server for the scores, unless a request is already under way.</summary>
    public void Fetch()
    {
        if (OnlineManager.Instance is { } online
            && online.FindTask<OnlineTask_LoadLeaderboard>(task => task.LeaderboardId == id && task.Scope == Scope
            && task.Status != OnlineTaskStatus.Finished) is null)
            online.AddTask(new OnlineTask_LoadLeaderboard(id, Scope, ListUrl), OnLoadLeaderboardTaskFinished);
    }

    /// <summary>Removes players who are no longer friends.</summary>
    public void ForgetStrangers()
    {
        if (Scope != LeaderboardScope.Friends || OnlineManager.Instance is not { } online) return;
        m_entries.RemoveAll(entry => entry.PlayerId != online.LastPlayerId && !online.FriendPlayers.Exists(friend => friend.id == entry.PlayerId));
    }

    public OnlineLeaderboardEntry? FindEntry(Predicate<OnlineLeaderboardEntry> predicate) => m_entries.Find(predicate);

    /// <summary>Forgets the server's last answer. The rows stay until new ones come.</summary>
    public void ClearCachedData()
    {
        OnlineClient.Instance?.ClearCacheUrl(ListUrl, exactMatch: true);
        IsLoaded = false;
    }

    public void OnLoadLeaderboardTaskFinished(OnlineTask finished)
    {
        if (finished.LastResult == OnlineClient.Result.OK)
        {
            var task = (OnlineTask_LoadLeaderboard)finished;
            (m_entries, Sorting, IsLoaded) = (task.Entries, task.Sorting, true);
            RemindServer();
        }
        onLoaded(this, finished.LastResult);
    }

    /// <summary>
    /// Sends the server the player's best score once more if it is missing from a list of friends, although the server has already had it. Each score is sent
    /// once for each login, and not again for each new list.
    /// </summary>
    void RemindServer()
    {
        if (Scope != LeaderboardScope.Friends || SaveGameManager.GetLeaderboard(id) is not { EntryCount: > 0 } runs) return;
        if (runs.GetEntry(0) is not { IsSubmitted: true } best) return;
        var reminder = (best.Score, OnlineManager.Instance?.LoginCount ?? 0);
        if (reminder == m_reminder) return;
        if (FindEntry(static entry => entry.PlayerId == OnlineManager.Instance?.LastPlayerId) is { } known
            && !LeaderboardUtils.IsScoreBetter(Sorting, best.Score, known.Score)) return;
        m_reminder = reminder;
        SaveGameManager.CurrentSaveGame.SubmitHighScoreAgain(id);
    }

    public static LeaderboardSorting ParseLeaderboardSorting(string text) => text == "ASC" ? LeaderboardSorting.Ascending : LeaderboardSorting.Descending;
}
