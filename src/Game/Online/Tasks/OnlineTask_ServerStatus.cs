namespace Vornhale.Game;

/// <summary>Asks whether the server is well. It comes first, so that a secure server has shown its certificate before the login.</summary>
public sealed class OnlineTask_ServerStatus : OnlineTask
{
    public string ServerStatus { get; private set; } = "";

    public override OnlineTaskPriority Priority => OnlineTaskPriority.ServerStatus;

    public override string Url => "/serverstatus";

    protected override void Read() => ServerStatus = HashtableUtils.GetString(AnswerTable, "status", "");

    /// <summary>Whatever is wrong, the login will meet it, too.</summary>
    protected override void DoHandleRequestError() => Finish();
}
