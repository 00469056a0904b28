namespace Vornhale.Game;

/// <summary>A request to the game's server. The online manager starts it when its turn comes, and <see cref="Finished"/> tells how it went.</summary>
public abstract class OnlineTask
{
    // A task can be sent again before an old answer has come.
    int m_sendings;

    public event Action<OnlineTask>? Restarted;

    /// <summary>Once, unless the task is started anew.</summary>
    public event Action<OnlineTask>? Finished;

    public OnlineTaskStatus Status { get; private set; }

    public OnlineClient.Result LastResult { get; private set; } = OnlineClient.Result.Unknown;

    /// <summary>The answer as tables and lists, or bytes.</summary>
    public object? ResultObj { get; private set; }

    public IReadOnlyDictionary<string, string>? ResponseHeaders { get; private set; }

    public abstract OnlineTaskPriority Priority { get; }

    /// <summary>Path and query; an address elsewhere is used as it is.</summary>
    public abstract string Url { get; }

    /// <summary>Null for a request without a body.</summary>
    public virtual Dictionary<string, object?>? GetPostData() => null;

    /// <summary>The manager calls this in each frame of the task's turn, until it moves on by itself.</summary>
    public void Start()
    {
        Status = OnlineTaskStatus.Waiting;
        DoStart();
    }

    /// <summary>Begins the work. A task that is not ready yet just returns, and is asked again.</summary>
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

    /// <summary>Sends the request. Only the answer to the latest sending counts, and none that comes after the end.</summary>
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

    /// <summary>Takes the answer.</summary>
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
            // Whatever went wrong, the queue must go on. An answer that could not be taken is none.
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

    /// <summary>Takes what it needs out of the answer; another form than expected throws <see cref="InvalidCastException"/>.</summary>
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

    /// <summary>Back to waiting; it then has to be queued again.</summary>
    public void Restart()
    {
        if (Status == OnlineTaskStatus.Waiting) return;
        Status = OnlineTaskStatus.Waiting;
        Restarted?.Invoke(this);
    }

    public override string ToString() => $"{GetType().Name}, {Status}, {LastResult}";
}
