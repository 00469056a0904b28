namespace Vornhale.Gui;

/// <summary>A face that the player can choose. It is darkened until the item that it comes with is unlocked.</summary>
public sealed class GUIElement_HubPlayerAvatar : GUIElement_Base
{
    public GUIButton? button;
    public Sprite? sprite;
    public Colour disabledSpriteColour = new(0.5f, 0.5f, 0.5f);

    Item? m_avatar;

    public Item? Avatar => m_avatar;

    public bool IsSelected
    {
        get => button is { IsSelected: true };
        set { if (button is not null) button.IsSelected = value; }
    }

    public void Setup(Item avatarItem)
    {
        m_avatar = avatarItem;
        var isFree = avatarItem.requirements.item is not { } needed || needed.Unlocked;
        if (sprite is not null)
        {
            sprite.spriteName = avatarItem.IconName;
            sprite.colour = isFree ? Colour.White : disabledSpriteColour;
        }
        if (button is not null) button.IsDisabled = !isFree;
    }
}
