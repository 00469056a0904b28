/*
 * Shows one heading and its rows, and passes clicks, keys and focus on to the callbacks given to
 * Setup. Setup comes first: it empties the row list, resets the flags and stores the callbacks
 * that the row buttons lead to. AddItem then appends rows and gathers HasDiscountedItem and
 * HasProduct, and FinishAddingItems sorts and places the rows when the last one is in. HasProduct
 * picks the order of the rows, while HasDiscountedItem serves the sorting of the categories.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A heading in the shop's list, and the items below it.</summary>
public sealed class GUIElement_ShopItemSetCategory : GUIElement_Base
{
    public SceneObject? defaultHeaderObject;
    public Label? defaultHeaderNameLabel;

    // Other kinds of headings: always hidden.
    public SceneObject? rankHeaderObject;
    public Label? rankHeaderLabel;
    public string rankHeaderLabelTerm = "RANK_X";
    public SceneObject? itemHeaderObject;
    public Sprite? itemHeaderIconSprite;
    public Label? itemHeaderNameLabel;
    public SceneObject? subcategoryHeaderObject;
    public Label? subcategoryHeaderNameLabel;
    public GUILabelTheme? headerLabelNormalTheme, headerLabelLockedTheme;

    public GUIElementList? itemList;

    Action<GUIElement_ShopItem>? m_selectItemCallback;
    GUIButton.CustomNavigateDelegate? m_itemNavigateCallback;
    GUIButton.FocusedDelegate? m_itemFocusedCallback;

    /// <summary>The category's name, which tells the categories of a set apart.</summary>
    public string CategoryDisplayName { get; set; } = "";

    public string SubcategoryDisplayName { get; set; } = "";

    public int RankRequirement { get; set; }

    public Item? ItemRequirement { get; set; }

    /// <summary>Number of the category, from 1, in the order in which categories were created.</summary>
    public int SortIndex { get; set; }

    public bool HasDiscountedItem { get; set; }

    /// <summary>
    /// True once an Item_Product was added; it then sets the sort order for the whole category.
    /// </summary>
    public bool HasProduct { get; set; }

    /// <summary>
    /// Reports the height of the rows alone; the width is 0, and so is the height without a list.
    /// </summary>
    public override Vector2 SizeOffset => new(0, itemList?.AccumulatedSizeOffset.Y ?? 0);

    public void Setup(
        string categoryDisplayName, string subcategoryDisplayName, int rankRequirement, Item? itemRequirement, int sortIndex,
        Action<GUIElement_ShopItem> selectItemCallback, GUIButton.CustomNavigateDelegate onItemKeyCallback, GUIButton.FocusedDelegate onItemFocusedCallback)
    {
        (CategoryDisplayName, SubcategoryDisplayName, RankRequirement, ItemRequirement, SortIndex) =
            (categoryDisplayName, subcategoryDisplayName, rankRequirement, itemRequirement, sortIndex);
        defaultHeaderObject?.SetActive(true);
        rankHeaderObject?.SetActive(false);
        itemHeaderObject?.SetActive(false);
        subcategoryHeaderObject?.SetActive(false);
        GUIUtils.SetTerm(defaultHeaderNameLabel, categoryDisplayName);
        (m_selectItemCallback, m_itemNavigateCallback, m_itemFocusedCallback) = (selectItemCallback, onItemKeyCallback, onItemFocusedCallback);
        itemList?.ClearElements();
        // AddItem can raise these flags but not lower them, so a reused category must start from
        // false.
        HasDiscountedItem = HasProduct = false;
    }

    public void AddItem(Item item)
    {
        if (itemList?.AddElement<GUIElement_ShopItem>() is not { } entry) return;
        entry.Item = item;
        GUIUtils.Listen(entry.button, OnItemClicked, m_itemNavigateCallback);
        if (entry.button is { } button)
        {
            // Removing the handler first keeps it attached once, even if this button already had
            // it.
            button.Focused -= OnItemFocused;
            button.Focused += OnItemFocused;
        }
        entry.IsEquipped = ItemManager.Instance?.IsItemEquipped(item) == true;
        // Read after the row was added, so the first row gets 1; it breaks ties in sorting.
        entry.SortIndex = itemList.ElementCount;
        HasDiscountedItem |= item.IsDiscounted;
        HasProduct |= item is Item_Product;
    }

    void OnItemFocused(GUIButton button, bool isFocused) => m_itemFocusedCallback?.Invoke(button, isFocused);

    void OnItemClicked(GUIButton button)
    {
        // The callback wants the row, not the button, so the row is looked up by its button.
        if (itemList?.FindElement<GUIElement_ShopItem>(entry => entry.button == button) is { } clicked) m_selectItemCallback?.Invoke(clicked);
    }

    public void FinishAddingItems()
    {
        itemList?.SortElements<GUIElement_ShopItem>(HasProduct ? CompareProducts : CompareItems);
        itemList?.UpdateElementPositions();
    }

    /// <summary>
    /// Order of the items: those that the player does not own yet come first. Items without a row of prices are sorted differently: first those that cost no
    /// coins, then reduced ones, then by price.
    /// </summary>
    static int CompareItems(GUIElement_ShopItem a, GUIElement_ShopItem b)
    {
        Item itemA = a.Item!, itemB = b.Item!;
        // Used only if both have a row of prices: an owned item with m_sort 1 comes after one not
        // owned with m_sort 9.
        if (itemA.valueData is { } rowA && itemB.valueData is { } rowB)
            return itemA.Unlocked != itemB.Unlocked ? itemA.Unlocked ? 1 : -1 : rowA.m_sort - rowB.m_sort;
        // Example for items without such rows: free, then reduced at 300, then 100, then 200.
        if (itemA.CoinCost > 0 != itemB.CoinCost > 0) return itemA.CoinCost > 0 ? 1 : -1;
        if (itemA.IsDiscounted != itemB.IsDiscounted) return itemA.IsDiscounted ? -1 : 1;
        return itemA.CoinCost != itemB.CoinCost ? itemA.CoinCost - itemB.CoinCost : a.SortIndex - b.SortIndex;
    }

    static int CompareProducts(GUIElement_ShopItem a, GUIElement_ShopItem b)
    {
        bool isReducedA = a.Item!.IsDiscounted, isReducedB = b.Item!.IsDiscounted;
        // Price plays no part here: reduced products lead, and within both groups the order of
        // adding holds.
        return isReducedA != isReducedB ? isReducedA ? -1 : 1 : a.SortIndex - b.SortIndex;
    }

    public void UpdateAllItemsAfterPurchase() => itemList?.ForEachElement<GUIElement_ShopItem>(entry => entry?.UpdateAfterPurchase());
}
