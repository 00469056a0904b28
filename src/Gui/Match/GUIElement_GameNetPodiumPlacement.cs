namespace Vornhale.Gui;

/// <summary>One player on the podium.</summary>
public sealed class GUIElement_GameNetPodiumPlacement : GUIElement_Base
{
    int m_playerUID;

    public int Placement { get; set; }

    public bool IsLocalPlayer => m_playerUID == NetManager.LocalPlayerUID;

    public void Setup(BlackboardPlayer player) => (m_playerUID, Placement) = (player.uid, player.gamePlacement);
}
