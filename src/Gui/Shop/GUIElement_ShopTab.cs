/*
 * Bundles the parts of one shop tab; setting IsSelected marks its button, if present.
 */
namespace Vornhale.Gui;

/// <summary>A tab of the shop.</summary>
public sealed class GUIElement_ShopTab : GUIElement_Base
{
    public Sprite? iconSprite;
    public GUIButton? button;
    public Sprite? hotSprite;

    public bool IsSelected { set { if (button is not null) button.IsSelected = value; } }
}
