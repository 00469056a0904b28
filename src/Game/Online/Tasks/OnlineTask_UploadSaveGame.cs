namespace Vornhale.Game;

/// <summary>Keeps a copy of the save game on the server.</summary>
public sealed class OnlineTask_UploadSaveGame(string token) : OnlineTask
{
    /// <summary>Identifies the copy; the server answers with a new token each time.</summary>
    public string Token { get; private set; } = token;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.UploadSaveGame;

    public override string Url => "/savegame/store?token=" + Token;

    protected override void DoProcess()
    {
        if (SaveGameManager.CurrentSaveGame.CompressedBytes is { Length: > 0 } bytes) Send((client, answered) => client.Post(Url, bytes, answered));
        else Abort(OnlineClient.Result.Aborted);
    }

    protected override void Read() => Token = ResponseHeaders?.GetValueOrDefault(OnlineClient.ResponseHeaderSaveToken)
        ?? throw new InvalidCastException("There is no token.");
}
