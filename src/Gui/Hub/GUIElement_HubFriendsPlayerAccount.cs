namespace Vornhale.Gui;

/// <summary>An account through which a friend is known.</summary>
public sealed class GUIElement_HubFriendsPlayerAccount : GUIElement_Base
{
    public Sprite? sprite;

    OnlineAccount? m_account;

    public OnlineAccount? Account
    {
        get => m_account;
        set
        {
            m_account = value;
            GUIUtils.SetSprite(sprite, value?.iconName);
        }
    }
}
