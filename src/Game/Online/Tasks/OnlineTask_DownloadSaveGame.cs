namespace Vornhale.Game;

/// <summary>Fetches the server's copy of the save game.</summary>
public sealed class OnlineTask_DownloadSaveGame : OnlineTask
{
    bool m_hasCopy;

    public SaveGame SaveGame { get; set; } = new();

    public string Token { get; set; } = "";

    public SaveGameMergeMode MergeMode { get; set; }

    /// <summary>
    /// Whether the server's copy belongs to a different save game, with another id. If so, a screen replaces the save game on this device with the copy.
    /// </summary>
    public bool HasIdConflict => m_hasCopy && SaveGame.Id.Length > 0 && SaveGameManager.CurrentSaveGame.Id is { Length: > 0 } own && own != SaveGame.Id;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.DownloadSaveGame;

    public override string Url => "/savegame/load";

    /// <summary>If there is a conflict, the task stays under way until it is resolved.</summary>
    protected override void DoHandleRequestSuccess()
    {
        try
        {
            if (!m_hasCopy) Read();
        }
        catch (InvalidCastException)
        {
            Abort(OnlineClient.Result.UnexpectedResponse);
            return;
        }
        m_hasCopy = true;
        if (!HasIdConflict) Finish();
    }

    protected override void Read()
    {
        var token = ResponseHeaders?.GetValueOrDefault(OnlineClient.ResponseHeaderSaveToken) ?? throw new InvalidCastException("There is no token.");
        var bytes = ResultObj as byte[] ?? [];

        // The server sends either a copy and its token, or neither.
        if (bytes.Length > 0 != token.Length > 0) throw new InvalidCastException("Copy and token do not belong together.");
        var copy = new SaveGame();
        if (bytes.Length > 0 && !copy.Load(bytes))
        {
            AnalyticsManager.SendEvent("online_savegame_error");
            throw new InvalidCastException("This is no save game.");
        }
        (SaveGame, Token) = (copy, token);
    }

    public void ResolveIdConflict()
    {
        MergeMode = SaveGameMergeMode.Overwrite;
        Finish();
    }

    public override string ToString() => $"{base.ToString()} - {Token}, {HasIdConflict}";
}
