namespace Vornhale.Gui;

/// <summary>The paper.</summary>
public sealed class GUIScreen_HubNews : GUIScreen
{
    public static bool HasNewNews => false;

    /// <summary>How many items have come since the player last looked.</summary>
    public static int NewNewsCount => 0;
}
