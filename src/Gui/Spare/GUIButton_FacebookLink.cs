namespace Vornhale.Gui;

/// <summary>Opens the game's page in a social network.</summary>
public sealed class GUIButton_FacebookLink : GUIButton
{
    /// <summary>For systems with the network's own app; a desktop opens the web page.</summary>
    public string appUrl = "";
    public string webUrl = "";

    protected override void DoClick() => OrvikSDKManager.OpenWebPage(webUrl.Length > 0 ? webUrl : appUrl);
}
