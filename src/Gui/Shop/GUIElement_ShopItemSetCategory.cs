namespace Vornhale.Gui;

/// <summary>A heading in the shop's list, and the items below it.</summary>
public sealed class GUIElement_ShopItemSetCategory : GUIElement_Base
{
    public SceneObject? defaultHeaderObject;
    public Label? defaultHeaderNameLabel;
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

    public string CategoryDisplayName { get; set; } = "";

    public string SubcategoryDisplayName { get; set; } = "";

    public int RankRequirement { get; set; }

    public Item? ItemRequirement { get; set; }

    public int SortIndex { get; set; }

    public bool HasDiscountedItem { get; set; }

    public bool HasProduct { get; set; }

    public void Setup(
        string categoryDisplayName, string subcategoryDisplayName, int rankRequirement, Item? itemRequirement, int sortIndex,
        Action<GUIElement_ShopItem> selectItemCallback, GUIButton.CustomNavigateDelegate onItemKeyCallback, GUIButton.FocusedDelegate onItemFocusedCallback)
    { }

    public void AddItem(Item item) { }

    public void FinishAddingItems() { }

    public void UpdateAllItemsAfterPurchase() { }
}
