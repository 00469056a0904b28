namespace Vornhale.Gui;

/// <summary>An account by which a friend is known.</summary>
public sealed class GUIElement_HubFriendsPlayerAccount : GUIElement_Base
{
    public Sprite? sprite;

    public OnlineAccount? Account { get; set; }
}
