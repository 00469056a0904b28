namespace Vornhale.Gui;

/// <summary>Opens the publisher's site, or that of the channel which the game came through.</summary>
public sealed class GUIButton_OpenURL : GUIButton
{
    public string url = "", url4399 = "", urTYD = "";

    protected override void DoClick() => OrvikSDKManager.OpenWebPage(OrvikSDKManager.currentChannel switch
    {
        "4399" => url4399,
        "TYD" => urTYD,
        _ => url,
    });
}
