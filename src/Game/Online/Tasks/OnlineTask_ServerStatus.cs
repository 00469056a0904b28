namespace Vornhale.Game;

/// <summary>Asks whether the server is well. This task comes first, so that a secure server has shown its certificate before the login.</summary>
public sealed class OnlineTask_ServerStatus : OnlineTask
{
    public string ServerStatus { get; private set; } = "";

    public override OnlineTaskPriority Priority => OnlineTaskPriority.ServerStatus;

    public override string Url => "/serverstatus";

    protected override void Read() => ServerStatus = HashtableUtils.GetString(AnswerTable, "status", "");

    /// <summary>Ignores the error: the login will run into it, too.</summary>
    protected override void DoHandleRequestError() => Finish();
}
