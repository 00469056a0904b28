using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One thing that is in a gift.</summary>
public sealed class GUIElement_GiftPackItem : GUIElement_Base
{
    public Sprite? icon;
    public Label? name;

    public void Init(Item item, int count)
    {
        var (picture, text) = item switch
        {
            Item_CoinPack => ("gui_item_coin", GUIUtils.GetTermTranslation("ITEM_CATEGORY_COINS") + " ×" + count),
            Item_TokenPack => ("gui_item_token", GUIUtils.GetTermTranslation("ITEM_CATEGORY_TOKENS") + " ×" + count),
            Mission => (GameTools.GetLocationCircleIcon(item), Named()),
            _ => (item.iconName, Named()),
        };
        if (icon is not null) icon.Object.LocalScale = Vector3.One;
        GUIUtils.SetSprite(icon, picture);
        if (name is not null) name.text = text;

        string Named() => GUIUtils.GetTermTranslation(item.DisplayName) + (count != 0 ? " ×" + count : "");
    }
}
