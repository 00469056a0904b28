/*
 * Shows a player's name, face and final place from a single call to Setup. It also keeps the id,
 * place and avatar, so that other code can ask which player stands here.
 */
namespace Vornhale.Gui;

/// <summary>One player on the podium.</summary>
public sealed class GUIElement_GameNetPodiumPlacement : GUIElement_Base
{
    static readonly Colour s_gone = new(0.3f, 0.3f, 0.3f);

    public Label? nameLabel;
    public GUILabelTheme? localNameLabelTheme, remoteNameLabelTheme, disconnectedNameLabelTheme;
    public Sprite? costumeSprite, placementSprite;

    /// <summary>Names of the pictures for the places, from the first place on.</summary>
    public List<string> placementSpriteNames = [];

    int m_playerUID;

    public int PlayerUID => m_playerUID;

    public int Placement { get; set; }

    /// <summary>The player's face: the name of an item in the set "avatar".</summary>
    public string Avatar { get; private set; } = "";

    public bool IsLocalPlayer => m_playerUID == NetManager.LocalPlayerUID;

    /// <summary>
    /// The local player's theme comes first, whether connected or not. It depends on the id that
    /// Setup stores, so before Setup the choice may be wrong.
    /// </summary>
    public GUILabelTheme? GetNameLabelTheme(BlackboardPlayer player) =>
        IsLocalPlayer ? localNameLabelTheme : player.IsConnected ? remoteNameLabelTheme : disconnectedNameLabelTheme;

    public void Setup(BlackboardPlayer player)
    {
        (m_playerUID, Placement, Avatar) = (player.uid, player.gamePlacement, player.avatar);
        MatchNames.Write(nameLabel, player.displayName, IsLocalPlayer);
        if (nameLabel is not null) GetNameLabelTheme(player)?.ApplyToLabel(nameLabel);
        if (costumeSprite is not null)
            (costumeSprite.spriteName, costumeSprite.colour) = (player.GetAvatarIconName(), player.IsConnected ? Colour.White : s_gone);
        // Places count from 1, so place 1 takes entry 0. Place 0, or one beyond the list, passes
        // an empty name and false to SetSprite.
        var hasSprite = Placement >= 1 && Placement <= placementSpriteNames.Count;
        GUIUtils.SetSprite(placementSprite, hasSprite ? placementSpriteNames[Placement - 1] : "", hasSprite);
    }
}
