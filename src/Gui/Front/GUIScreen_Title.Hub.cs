namespace Vornhale.Gui;

// Whether the title leads into the cabin, and when the sign that invites the player in appears.
public sealed partial class GUIScreen_Title
{
    public bool enableWorldHub = true;
    public float hubHintShowDelay = 4;

    public bool ShouldShowHubHint => enableWorldHub && IsOpen && TimeSinceOpen >= hubHintShowDelay;
}
