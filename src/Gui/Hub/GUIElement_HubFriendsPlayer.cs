namespace Vornhale.Gui;

/// <summary>A friend, or the player himself, with his rank and medals.</summary>
public sealed class GUIElement_HubFriendsPlayer : GUIElement_Base, IComparable<GUIElement_HubFriendsPlayer>
{
    public GUIButton? selectToggleButton;
    public GUIButtonTheme? normalSelectToggleButtonTheme, localSelectToggleButtonTheme;
    public GUIButton? removeButton;
    public Sprite? iconSprite;
    public Label? playerNameLabel;
    public Colour normalPlayerNameColour = Colour.White;
    public Colour localPlayerNameColour = new(1, 0.922f, 0.016f);
    public GUITransition? statsTransition;
    public Label? rankLabel, starCountLabel, goldMedalCountLabel, silverMedalCountLabel, bronzeMedalCountLabel;
    public GUITransition? selectedTransition;
    public SceneObject? accountsObject;
    public GUIElementList? accountList;
    public Label? accountsConnectedByLabel;

    public OnlinePlayer? Player { get; private set; }

    public bool IsLocalPlayer { get; set; }

    public bool IsSelected { get; set; }

    public void Setup(OnlinePlayer player) => Player = player;

    public int CompareTo(GUIElement_HubFriendsPlayer? other) => 0;
}
