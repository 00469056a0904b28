/*
 * Fills one entry of a gift with picture, name and count; coin and token packs take their looks
 * from Money instead of from the item.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One thing that is in a gift.</summary>
public sealed class GUIElement_GiftPackItem : GUIElement_Base
{
    public Sprite? icon;
    public Label? name;

    public void Init(Item item, int count)
    {
        var (picture, term) = item switch
        {
            Item_CoinPack => Money.Coins,
            Item_TokenPack => Money.Tokens,
            Mission => (GameTools.GetLocationCircleIcon(item), item.DisplayName),
            _ => (item.iconName, item.DisplayName),
        };
        if (icon is not null) icon.Object.LocalScale = Vector3.One;
        GUIUtils.SetSprite(icon, picture);
        // A count of 0 leaves the name alone, while 3 adds " ×3".
        if (name is not null) name.text = GUIUtils.GetTermTranslation(term) + (count != 0 ? " ×" + count : "");
    }
}
