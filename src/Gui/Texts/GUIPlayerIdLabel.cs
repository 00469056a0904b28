namespace Vornhale.Gui;

/// <summary>The player's id on the server. Empty if the player is not logged in.</summary>
public sealed class GUIPlayerIdLabel : Component
{
    public Label? label;
    public string text = "SETTINGS_PLAYER";

    protected override void OnEnabled()
    {
        if (OnlineManager.Instance is { IsLoggedIn: true } online) GUIUtils.SetTerm(label, text, online.LastPlayerId);
        else if (label is not null) label.text = "";
    }
}
