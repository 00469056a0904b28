namespace Vornhale.Gui;

/// <summary>An item in the shop's list.</summary>
public sealed class GUIElement_ShopItem : GUIElement_Base
{
    public Sprite? iconSprite;
    public float lockedIconAlpha = 0.5f;
    public Label? nameLabel;
    public GUIButton? button;
    public GUIButtonTheme? unlockedButtonTheme, equippedButtonTheme, lockedButtonTheme;
    public Widget? lockedWidget, equippedWidget;
    public DragScrollView? dragScrollView;
    public SceneObject? newObject, discountedObject;
    public Sprite? lockSprite;
    public Label? lockedRankLabel;
    public Sprite? quailitySprite, lockTipSprite;

    public Item? Item { get; set; }

    public bool IsEquipped { get; set; }

    public bool IsSelected { get; set; }

    public int SortIndex { get; set; }

    public void UpdateAfterPurchase() { }

    /// <summary>Shows an item that has just become available.</summary>
    public void UnlockItem(Item item) { }
}
