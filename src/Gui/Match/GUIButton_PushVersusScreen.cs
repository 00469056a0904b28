namespace Vornhale.Gui;

/// <summary>From the cabin one looks first who is there.</summary>
public sealed class GUIButton_PushVersusScreen : GUIButton_PushHubScreen
{
    protected override void DoClick()
    {
        GUIScreen.Get<GUIScreen_HubVersus>()?.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Choose);
        base.DoClick();
    }
}
