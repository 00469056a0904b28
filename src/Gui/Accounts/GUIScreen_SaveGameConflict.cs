namespace Vornhale.Gui;

/// <summary>The server's copy of the save game takes the place of this one.</summary>
public sealed class GUIScreen_SaveGameConflict : GUIScreen
{
    public static bool ShouldShow => OnlineManager.Instance is { CurrentTask: OnlineTask_DownloadSaveGame { HasIdConflict: true } };
}
