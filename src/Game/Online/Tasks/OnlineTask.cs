namespace Vornhale.Game;

/// <summary>A request to the game's server.</summary>
public abstract class OnlineTask
{
    public event Action<OnlineTask>? Finished;

    public OnlineTaskStatus Status { get; private set; }

    public OnlineClient.Result LastResult { get; private set; } = OnlineClient.Result.Unknown;

    /// <summary>The answer as tables and lists, or null.</summary>
    public object? ResultObj { get; protected set; }

    /// <summary>Asks for it. There is no server yet.</summary>
    internal virtual OnlineClient.Result Run() => OnlineClient.Result.CouldNotConnect;

    internal void Finish(OnlineClient.Result result)
    {
        if (Status == OnlineTaskStatus.Finished) return;
        LastResult = result;
        Status = OnlineTaskStatus.Finished;
        Finished?.Invoke(this);
    }

    public override string ToString() => $"{GetType().Name}, {Status}, {LastResult}";
}
