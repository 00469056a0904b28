namespace Vornhale.Game;

/// <summary>Keeps a copy of the save game on the server.</summary>
public sealed class OnlineTask_UploadSaveGame(string token) : OnlineTask
{
    /// <summary>Names the copy; the server answers with a new one.</summary>
    public string Token { get; private set; } = token;

    public override OnlineTaskPriority Priority => OnlineTaskPriority.UploadSaveGame;

    public override string Url => "/savegame/store?token=" + Token;
}
