/*
 * Builds the part of the shop's list that belongs to one item set. Setup spreads the available
 * items over category elements by name, has the categories sort and place their own rows, and then
 * sorts and places the categories themselves. CompareCategories reads values that are complete
 * only once the items have been added, so sorting waits for them. Later lookups and updates reach
 * the rows through the categories that Setup left in categoryList.
 */
namespace Vornhale.Gui;

/// <summary>The items of one set in the shop's list, grouped by category.</summary>
public sealed class GUIElement_ShopItemSet : GUIElement_Base
{
    public GUIElementList? categoryList;

    public override System.Numerics.Vector2 SizeOffset => categoryList?.AccumulatedSizeOffset ?? default;

    public void Setup(ItemSet itemSet, Action<GUIElement_ShopItem> selectItemCallback, GUIButton.CustomNavigateDelegate onItemKeyCallback,
        GUIButton.FocusedDelegate onItemFocusedCallback)
    {
        if (categoryList is not { } categories) return;
        categories.ClearElements();
        foreach (var item in itemSet.itemsList)
        {
            if (!item.IsAvailable) continue;
            // An item without a category name goes under the set's own name, together with items
            // whose category has that same name.
            var name = item.categoryDisplayName.Length > 0 ? item.categoryDisplayName : itemSet.displayName;
            var category = categories.FindElement<GUIElement_ShopItemSetCategory>(one => one.CategoryDisplayName == name);
            if (category is null)
            {
                category = categories.AddElement<GUIElement_ShopItemSetCategory>();
                // The name alone decides the match, so the first available item fixes the
                // subcategory and the requirements; later items under that name do not change
                // them.
                category?.Setup(name, item.subcategoryDisplayName, item.requirements.rank, item.requirements.item, categories.ElementCount, selectItemCallback,
                    onItemKeyCallback, onItemFocusedCallback);
            }
            category?.AddItem(item);
        }
        // A category's SizeOffset comes from its row list, so the rows are placed before the
        // categories.
        categories.ForEachElement<GUIElement_ShopItemSetCategory>(category => category?.FinishAddingItems());
        categories.SortElements<GUIElement_ShopItemSetCategory>(CompareCategories);
        categories.UpdateElementPositions();
        ShrinkNames(categories);
    }

    /// <summary>Shrinks the letters of all names in the set together, whatever heading they are under.</summary>
    static void ShrinkNames(GUIElementList categories)
    {
        var names = new List<Label>();
        var size = 0f;
        categories.ForEachElement<GUIElement_ShopItemSetCategory>(category =>
        {
            // The starting size comes from the prefab's label, not from a row.
            if (category?.itemList is not { elementPrefab: GUIElement_ShopItem { nameLabel: { } usual } } list) return;
            size = usual.size;
            list.ForEachElement<GUIElement_ShopItem>(entry => names.Add(entry!.nameLabel!));
        });
        GUIUtils.ShrinkAlike(size, names, least: 0.88f);
    }

    /// <summary>
    /// Order of the categories: first those that need nothing, then those with a discounted item, then those that need another item, then those that need a
    /// rank.
    /// </summary>
    internal static int CompareCategories(GUIElement_ShopItemSetCategory a, GUIElement_ShopItemSetCategory b)
    {
        bool asksA = a.RankRequirement > 0 || a.ItemRequirement is not null, asksB = b.RankRequirement > 0 || b.ItemRequirement is not null;
        if (asksA != asksB) return asksA ? 1 : -1;
        // A discount does not matter between two categories that need nothing; they keep creation
        // order.
        if (!asksA) return a.SortIndex - b.SortIndex;
        if (a.HasDiscountedItem != b.HasDiscountedItem) return a.HasDiscountedItem ? -1 : 1;
        if (a.HasDiscountedItem) return a.SortIndex - b.SortIndex;
        if (a.ItemRequirement is not null != b.ItemRequirement is not null) return a.ItemRequirement is not null ? -1 : 1;
        if (a.ItemRequirement is not null) return a.SortIndex - b.SortIndex;
        if (a.RankRequirement != b.RankRequirement) return a.RankRequirement - b.RankRequirement;
        bool hasSubA = a.SubcategoryDisplayName.Length > 0, hasSubB = b.SubcategoryDisplayName.Length > 0;
        // With equal ranks, a category without a subcategory goes first: rank 5 without one and
        // SortIndex 4 precedes rank 5 with one and SortIndex 2.
        return hasSubA != hasSubB ? hasSubA ? 1 : -1 : a.SortIndex - b.SortIndex;
    }

    /// <summary>
    /// Null if no category lists the item, for example because it was unavailable during Setup.
    /// </summary>
    public GUIElement_ShopItem? FindItemElement(Item item)
    {
        for (var i = 0; i < (categoryList?.ElementCount ?? 0); i++)
            if (categoryList!.GetElementAt<GUIElement_ShopItemSetCategory>(i)?.itemList?.FindElement<GUIElement_ShopItem>(entry =>
                entry.Item == item) is { } found) return found;
        return null;
    }

    public void UpdateAllItemsAfterPurchase() =>
        categoryList?.ForEachElement<GUIElement_ShopItemSetCategory>(category => category?.UpdateAllItemsAfterPurchase());
}
