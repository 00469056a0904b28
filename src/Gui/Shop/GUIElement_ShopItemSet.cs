namespace Vornhale.Gui;

/// <summary>The items of one set in the shop's list, by categories.</summary>
public sealed class GUIElement_ShopItemSet : GUIElement_Base
{
    public GUIElementList? categoryList;

    public void Setup(ItemSet itemSet, Action<GUIElement_ShopItem> selectItemCallback, GUIButton.CustomNavigateDelegate onItemKeyCallback, GUIButton.FocusedDelegate onItemFocusedCallback) { }

    public GUIElement_ShopItem? FindItemElement(Item item) => null;

    public void UpdateAllItemsAfterPurchase() { }
}
