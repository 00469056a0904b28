namespace Vornhale.Gui;

/// <summary>Requests that wait until the player has decided between two accounts or two save games.</summary>
static class Conflicts
{
    /// <summary>Opens the screen that asks the player. Returns false if no request is waiting.</summary>
    public static bool OpenScreen()
    {
        if (GUIScreen_AccountLinkConflict.ShouldShow) GUIScreenManager.PushScreen<GUIScreen_AccountLinkConflict>();
        else if (GUIScreen_SaveGameConflict.ShouldShow) GUIScreenManager.PushScreen<GUIScreen_SaveGameConflict>();
        else return false;
        return true;
    }
}
