namespace Vornhale.Gui;

/// <summary>One player of the strip: his face, his points, and how the last dare went.</summary>
public sealed class GUIElement_GameNetPlayerPoints : GUIElement_Base
{
    public GUIButton? button;
    public Label? nameLabel;
    public Sprite? costumeSprite;

    int m_playerUID;

    public int PlayerUID => m_playerUID;

    public string PlayerName => nameLabel?.text ?? "";

    public bool IsLocalPlayer => m_playerUID == NetManager.LocalPlayerUID;

    public bool IsPowerupTarget { get; set; }

    public bool IsShowingAddedPoints => false;

    public void Setup(ClientBlackboard clientBlackboard, BlackboardPlayer player)
    {
        m_playerUID = player.uid;
        UpdateStatus(clientBlackboard, player);
    }

    public void UpdateStatus(ClientBlackboard clientBlackboard, BlackboardPlayer player) { }

    /// <summary>A powerup flies over from the widget of whoever used it.</summary>
    public void ReceivePowerup(Powerup powerup, Widget fromWidget) { }

    public void ShowChallengePlacement() { }

    public void HideChallengePlacement() { }
}
