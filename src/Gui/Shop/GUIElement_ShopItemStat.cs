namespace Vornhale.Gui;

/// <summary>A good or bad point of an item.</summary>
public sealed class GUIElement_ShopItemStat : GUIElement_Base
{
    public Sprite? iconSprite;
    public string positiveIconSpriteName = "gui_icon_tick", negativeIconSpriteName = "gui_icon_cross";
    public Label? descriptionLabel;
    public GUILabelTheme? positiveLabelTheme, negativeLabelTheme;
}
