namespace Vornhale.Gui;

/// <summary>Opens a page of the hub in front of its backdrop.</summary>
public class GUIButton_PushHubScreen : GUIButton
{
    public GUIScreen? screen;
    public string backgroundName = "overlay";
    public bool preserveScreenStack;

    protected override void DoClick()
    {
        if (GUIScreen.Get<GUIScreen_Hub>() is not { IsOpen: true, IsTransitioningFromTitleToScreen: true })
            GUIScreen_HubScreenTransition.TransitionTo(screen, backgroundName, false, preserveScreenStack);
    }
}
