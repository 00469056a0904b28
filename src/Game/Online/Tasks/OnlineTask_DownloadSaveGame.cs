namespace Vornhale.Game;

/// <summary>Fetches the server's copy of the save game.</summary>
public sealed class OnlineTask_DownloadSaveGame : OnlineTask
{
    public SaveGame SaveGame { get; set; } = new();

    public string Token { get; set; } = "";

    public SaveGameMergeMode MergeMode { get; set; }

    /// <summary>The copy belongs to another save game than this device's; the player decides.</summary>
    public bool HasIdConflict => false;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.DownloadSaveGame;

    public override string Url => "/savegame/load";

    public void ResolveIdConflict() { }
}
