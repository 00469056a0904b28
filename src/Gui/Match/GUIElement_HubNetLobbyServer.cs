/*
 * Shows a discovered host by its face, kind of connection, name and game code, and keeps its
 * address for whoever handles the choice.
 */
namespace Vornhale.Gui;

/// <summary>A host that the player can join.</summary>
public sealed class GUIElement_HubNetLobbyServer : GUIElement_Base
{
    public GUIButton? button;
    public Sprite? iconSprite, commTypeSprite;
    public Label? nameLabel, gameCodeLabel;
    public string wifiSpriteName = "gui_icon_bw_wifi", multiPeerSpriteName = "gui_icon_bw_multipeer";

    public string Address { get; private set; } = "";

    public void Setup(NetDiscoveryServer server)
    {
        Address = server.Address;
        GUIUtils.SetSprite(iconSprite, GameTools.GetAvatarIconName(server.AvatarName));
        // Only Multipeer has a picture of its own; other kinds of connection show the wifi one.
        GUIUtils.SetSprite(commTypeSprite, server.CommType == NetCommType.Multipeer ? multiPeerSpriteName : wifiSpriteName);
        // A host that sends an empty name appears under the default player name.
        MatchNames.Write(nameLabel, server.ServerName.Length > 0 ? server.ServerName : SaveGameManager.DefaultPlayerName, isLocal: false);
        if (gameCodeLabel is not null) gameCodeLabel.text = server.GameCode;
    }
}
