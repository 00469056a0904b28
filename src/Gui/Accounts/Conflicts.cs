namespace Vornhale.Gui;

/// <summary>Requests that wait because of a conflict: over an account, or between two save games.</summary>
static class Conflicts
{
    /// <summary>Opens the screen that resolves the conflict. Returns false if no request is waiting.</summary>
    public static bool OpenScreen()
    {
        if (GUIScreen_AccountLinkConflict.ShouldShow) GUIScreenManager.PushScreen<GUIScreen_AccountLinkConflict>();
        else if (GUIScreen_SaveGameConflict.ShouldShow) GUIScreenManager.PushScreen<GUIScreen_SaveGameConflict>();
        else return false;
        return true;
    }
}
