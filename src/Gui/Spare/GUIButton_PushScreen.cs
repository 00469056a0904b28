namespace Vornhale.Gui;

/// <summary>Opens a screen above the current one.</summary>
public sealed class GUIButton_PushScreen : GUIButton
{
    public GUIScreen? screen;

    protected override void DoClick() => GUIScreenManager.PushScreen(screen);
}
