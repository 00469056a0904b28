namespace Vornhale.Gui;

// The way into the cabin.
public sealed partial class GUIScreen_Title
{
    public bool enableWorldHub = true;
    public float hubHintShowDelay = 4;

    public bool ShouldShowHubHint => enableWorldHub && IsOpen && TimeSinceOpen >= hubHintShowDelay;
}
