namespace Vornhale.Game;

// One request at a time, the most urgent first.
public sealed partial class OnlineManager
{
    const float BlockDuration = 60;

    readonly List<OnlineTask> m_queuedTasks = [];

    public IReadOnlyList<OnlineTask> QueuedTasks => m_queuedTasks;

    public OnlineTask? CurrentTask { get; private set; }

    /// <summary>Seconds until requests are sent again; 0 if the server can be asked now.</summary>
    public float BlockRequestsTimeRemaining { get; private set; }

    /// <summary>Which failure stopped the requests.</summary>
    public OnlineClient.Result BlockRequestsReason { get; private set; }

    public void AddTask(OnlineTask task, Action<OnlineTask>? finishedCallback = null)
    {
        if (finishedCallback is not null) task.Finished += finishedCallback;

        // The new task goes behind others that are just as urgent.
        var at = m_queuedTasks.FindIndex(other => other.Priority > task.Priority);
        m_queuedTasks.Insert(at < 0 ? m_queuedTasks.Count : at, task);
    }

    public bool HasTask(OnlineTask task) => CurrentTask == task || m_queuedTasks.Contains(task);

    public T? FindTask<T>(Predicate<T>? predicate = null) where T : OnlineTask
    {
        if (CurrentTask is T current && (predicate is null || predicate(current))) return current;
        foreach (var task in m_queuedTasks)
            if (task is T match && (predicate is null || predicate(match))) return match;
        return null;
    }

    /// <summary>Takes tasks out of the queue. The current one goes on.</summary>
    public void RemoveAllTasks<T>(Predicate<T>? predicate = null) where T : OnlineTask
    {
        var removed = m_queuedTasks.FindAll(task => task is T match && (predicate is null || predicate(match)));
        m_queuedTasks.RemoveAll(removed.Contains);
        foreach (var task in removed) task.Abort(OnlineClient.Result.Aborted);
    }

    void ProcessTasks()
    {
        BlockRequestsTimeRemaining = MathF.Max(0, BlockRequestsTimeRemaining - Time.RealDelta);
        if (CurrentTask is { } current)
        {
            if (current.Status == OnlineTaskStatus.Finished) CurrentTask = null;
            else if (current.Status == OnlineTaskStatus.Waiting) StartOrRefuse(current);
        }
        else if (m_queuedTasks.Count > 0)
        {
            var next = m_queuedTasks[0];
            m_queuedTasks.RemoveAt(0);
            CurrentTask = next;
            StartOrRefuse(next);
        }
    }

    void StartOrRefuse(OnlineTask task)
    {
        if (BlockRequestsTimeRemaining > 0) task.Abort(OnlineClient.Result.ServerBlocked);
        else task.Start();
    }

    /// <summary>
    /// Called after a failed request. If the failure concerns other requests as well, logs in again, notes that the game is too old, or stops all requests for
    /// a minute.
    /// </summary>
    public void HandleRequestError(OnlineTask task)
    {
        switch (task.LastResult)
        {
            case OnlineClient.Result.OK or OnlineClient.Result.InProgress:
            case OnlineClient.Result.DNSError or OnlineClient.Result.CouldNotConnect or OnlineClient.Result.RequestCanceled or OnlineClient.Result.Aborted:
            case >= OnlineClient.Result.AlreadyExists and <= OnlineClient.Result.DataUnavailable:
            case OnlineClient.Result.DataConflict or OnlineClient.Result.NoEffect:
            case >= OnlineClient.Result.ResolveLinkConflict and <= OnlineClient.Result.AccountAuthoriseApp:
                break;
            case OnlineClient.Result.NotLoggedIn:
                HandleLostLogin(task);
                break;
            case OnlineClient.Result.GameUpdateRequiredForLogin:
                IsGameUpdateRequiredForLogin = true;
                break;
            case OnlineClient.Result.GameUpdateRequiredForScores:
                IsGameUpdateRequiredForScores = true;
                break;
            default:
                Block(task.LastResult);
                break;
        }
    }

    void Block(OnlineClient.Result reason)
    {
        if (BlockRequestsTimeRemaining >= BlockDuration) return;
        (BlockRequestsTimeRemaining, BlockRequestsReason) = (BlockDuration, reason);
    }

    void AbortQueuedTasks()
    {
        if (m_queuedTasks.Count == 0) return;
        OnlineTask[] tasks = [.. m_queuedTasks];
        m_queuedTasks.Clear();
        foreach (var task in tasks) task.Abort(OnlineClient.Result.Aborted);
    }
}
