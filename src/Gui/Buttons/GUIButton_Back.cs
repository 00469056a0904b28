namespace Vornhale.Gui;

/// <summary>Asks the current screen to go back.</summary>
public sealed class GUIButton_Back : GUIButton
{
    protected override void DoClick()
    {
        if (GUIScreenManager.CurrentScreen is { IsTransitioning: false } screen) screen.OnBack();
    }
}
