namespace Vornhale.Gui;

/// <summary>Opens the lobby from the cabin, with the choice between hosting and joining.</summary>
public sealed class GUIButton_PushVersusScreen : GUIButton_PushHubScreen
{
    protected override void DoClick()
    {
        GUIScreen.Get<GUIScreen_HubVersus>()?.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Choose);
        base.DoClick();
    }
}
