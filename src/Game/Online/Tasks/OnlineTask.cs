namespace Vornhale.Game;

/// <summary>A request to the game's server. The online manager starts it when its turn comes, and <see cref="Finished"/> tells how it went.</summary>
public abstract class OnlineTask
{
    // How many times the request has been sent. It may be sent again before the first answer has come.
    int m_sendings;

    public event Action<OnlineTask>? Restarted;

    /// <summary>Raised once, unless the task is restarted.</summary>
    public event Action<OnlineTask>? Finished;

    public OnlineTaskStatus Status { get; private set; }

    public OnlineClient.Result LastResult { get; private set; } = OnlineClient.Result.Unknown;

    /// <summary>The answer as tables and lists, or bytes.</summary>
    public object? ResultObj { get; private set; }

    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; private set; }

    public abstract OnlineTaskPriority Priority { get; }

    /// <summary>Path and query on the game's server, or a whole address elsewhere.</summary>
    public abstract string Url { get; }

    /// <summary>The table that is sent with the request, or null if there is none.</summary>
    public virtual Dictionary<string, object?>? GetPostData() => null;

    /// <summary>Starts the task. Once it is the task's turn, the manager calls this in every frame, until the task is no longer waiting.</summary>
    public void Start()
    {
        Status = OnlineTaskStatus.Waiting;
        DoStart();
    }

    /// <summary>Begins the work. A task that is not ready yet just returns, and is called again.</summary>
    protected virtual void DoStart() => Process();

    public void Process()
    {
        Status = OnlineTaskStatus.Processing;
        DoProcess();
    }

    protected virtual void DoProcess() => Send((client, answered) =>
    {
        if (GetPostData() is { } table) client.Post(Url, table, answered);
        else client.Get(Url, answered);
    });

    /// <summary>Sends the request. Only the answer to the latest one counts, and only if the task has not ended by then.</summary>
    protected void Send(Action<OnlineClient, OnlineClient.OnRequestFinishedDelegate> send)
    {
        var number = ++m_sendings;
        if (OnlineClient.Instance is { } client)
        {
            send(client, (result, data, headers) =>
            {
                if (number == m_sendings && Status == OnlineTaskStatus.Processing) OnRequestFinished(result, data, headers);
            });
        }
        else
        {
            OnRequestFinished(OnlineClient.Result.CouldNotConnect, null, null);
        }
    }

    /// <summary>Handles the answer.</summary>
    public void OnRequestFinished(OnlineClient.Result result, object? data, IReadOnlyDictionary<string, string>? responseHeaders)
    {
        (LastResult, ResultObj, ResponseHeaders) = (result, data, responseHeaders);
        try
        {
            if (result == OnlineClient.Result.OK) DoHandleRequestSuccess();
            else DoHandleRequestError();
        }
        catch (Exception e)
        {
            // Whatever went wrong, the queue must go on. An answer that could not be handled counts as an unexpected one.
            Abort(result == OnlineClient.Result.OK ? OnlineClient.Result.UnexpectedResponse : result);
            Log.Exception(e);
        }
    }

    protected virtual void DoHandleRequestSuccess()
    {
        try { Read(); }
        catch (InvalidCastException)
        {
            Abort(OnlineClient.Result.UnexpectedResponse);
            return;
        }
        Finish();
    }

    /// <summary>Takes what the task needs out of the answer; throws <see cref="InvalidCastException"/> if the answer does not have the expected form.</summary>
    protected virtual void Read() { }

    protected Dictionary<string, object?> AnswerTable => AsTable(ResultObj);

    protected List<object?> AnswerList => ResultObj as List<object?> ?? throw new InvalidCastException("This is no list.");

    protected static Dictionary<string, object?> AsTable(object? value) =>
        value as Dictionary<string, object?> ?? throw new InvalidCastException("This is no table.");

    protected virtual void DoHandleRequestError()
    {
        OnlineManager.Instance?.HandleRequestError(this);
        Finish();
    }

    public void Finish()
    {
        if (Status == OnlineTaskStatus.Finished) return;
        Status = OnlineTaskStatus.Finished;
        Finished?.Invoke(this);
    }

    public void Abort(OnlineClient.Result result)
    {
        if (Status == OnlineTaskStatus.Finished) return;
        LastResult = result;
        Finish();
    }

    /// <summary>Sets the task back to waiting. Unless it is the manager's current task, it has to be queued again.</summary>
    public void Restart()
    {
        if (Status == OnlineTaskStatus.Waiting) return;
        Status = OnlineTaskStatus.Waiting;
        Restarted?.Invoke(this);
    }

    public override string ToString() => $"{GetType().Name}, {Status}, {LastResult}";
}
