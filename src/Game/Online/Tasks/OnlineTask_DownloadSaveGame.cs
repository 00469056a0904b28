namespace Vornhale.Game;

/// <summary>Fetches the server's copy of the save game.</summary>
public sealed class OnlineTask_DownloadSaveGame : OnlineTask
{
    public SaveGame SaveGame { get; set; } = new();

    public string Token { get; set; } = "";

    public SaveGameMergeMode MergeMode { get; set; }
}
