namespace Vornhale.Gui;

/// <summary>Opens a page of the hub before its backdrop.</summary>
public sealed class GUIButton_PushHubScreen : GUIButton
{
    public GUIScreen? screen;
    public string backgroundName = "overlay";
    public bool preserveScreenStack;
}
