namespace Vornhale.Gui;

/// <summary>An account belongs to another player already: whose shall it be?</summary>
public sealed class GUIScreen_AccountLinkConflict : GUIScreen
{
    /// <summary>A request waits for the player's choice.</summary>
    public static bool ShouldShow => OnlineManager.Instance is { CurrentTask: OnlineTask_LinkAccount { HasConflict: true } };
}
