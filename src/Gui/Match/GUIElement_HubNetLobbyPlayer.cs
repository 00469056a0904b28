/*
 * Shows one lobby seat, which is cleared whenever it is enabled and then filled from outside
 * through PlayerUID, PlayerName and UpdateColours. The id decides whether the seat is the local
 * player's, which affects both the writing of the name and its theme, so it should be set before
 * UpdateColours. Say raises the seat's speech bubble by means of a counter that all seats share.
 */
namespace Vornhale.Gui;

/// <summary>One seat of the lobby, free or taken.</summary>
public sealed class GUIElement_HubNetLobbyPlayer : GUIElement_Base
{
    public SceneObject? emptyPanel, mainPanel, waitingObject, pingWarningRoot;
    public Label? nameLabel;
    public GUILabelTheme? localNameLabelTheme, remoteNameLabelTheme, disconnectedNameLabelTheme;
    public Sprite? avatarSprite;
    public GUIButton? button;

    /// <summary>
    /// Speech bubbles take the depths 4 to 18 in turn.
    /// </summary>
    const int FrontDepth = 4, MostLines = 15;

    /// <summary>
    /// Shared by the seats, so that each new line counts on from the last one, whoever spoke it.
    /// </summary>
    static int s_lines;

    int m_playerUID;
    string m_playerName = "";
    GUISpeechBubble? m_speechBubble;

    /// <summary>Id of the player in this seat; 0 for nobody.</summary>
    public int PlayerUID
    {
        get => m_playerUID;
        set
        {
            m_playerUID = value;
            // The id decides whether the name is written as the local player's, so a new id needs
            // the name written again.
            UpdateName();
        }
    }

    public string PlayerName
    {
        get => m_playerName;
        set
        {
            // Keeps the result of Cut, so reading the property may not return the value that was
            // set.
            m_playerName = MatchNames.Cut(value);
            UpdateName();
        }
    }

    public bool IsWaiting { set => waitingObject?.SetActive(value); }

    public bool IsLocalPlayer => m_playerUID == NetManager.LocalPlayerUID;

    protected override void OnCreated()
    {
        m_speechBubble = Object.GetBelow<GUISpeechBubble>(includeInactive: true);
        pingWarningRoot?.SetActive(false);
    }

    protected override void OnEnabled()
    {
        (m_playerUID, m_playerName) = (0, "");
        UpdateName();
        UpdateColours(null);
        m_speechBubble?.HideSpeech(false);
    }

    void UpdateName() => MatchNames.Write(nameLabel, m_playerName, IsLocalPlayer);

    /// <summary>
    /// A null player turns the seat to its empty panel and leaves the name's theme as it was.
    /// </summary>
    public void UpdateColours(BlackboardPlayer? player)
    {
        mainPanel?.SetActive(player is not null);
        emptyPanel?.SetActive(player is null);
        if (player is null || nameLabel is null) return;
        var theme = IsLocalPlayer ? localNameLabelTheme : player.IsConnected ? remoteNameLabelTheme : disconnectedNameLabelTheme;
        theme?.ApplyToLabel(nameLabel);
    }

    /// <summary>
    /// With no player the pattern does not match, so an empty seat shows no warning.
    /// </summary>
    public void UpdatePingState(BlackboardPlayer? player) => pingWarningRoot?.SetActive(player is { pingState: not BlackboardPlayer.PingState.Low });

    /// <summary>Shows what the player says, in front of the other players' speech bubbles, so that the latest words can be read.</summary>
    public void Say(BlackboardMessage message)
    {
        if (m_speechBubble is not { } bubble) return;
        // The 15th line gets depth 18, and the 16th starts again at 4, behind the bubbles raised
        // just before it.
        if (bubble.Object.Get<Panel>() is { } panel) panel.depth = FrontDepth + s_lines++ % MostLines;
        bubble.ShowSpeech(message.dataString, message.extraDataString);
    }
}
