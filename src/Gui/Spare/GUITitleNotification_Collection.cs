/*
 * Advertises the first item of the collection set that is still locked and either new or
 * discounted. Reading ShouldShow does the search and stores the item, which showing and clicking
 * then use, so it must be read before them.
 */
namespace Vornhale.Gui;

/// <summary>A suit that is new or reduced.</summary>
public sealed class GUITitleNotification_Collection : GUITitleNotification
{
    public Sprite? itemSprite;
    public SceneObject? newObject, discountedObject;

    Item? m_item;

    public override bool ShouldShow => (m_item = GetDiscountedOrNewItem()) is not null;

    static Item? GetDiscountedOrNewItem() =>
        ItemManager.Instance?.GetItemSet("collection")?.itemsList.Find(item => !item.Unlocked && (item.IsNew || item.IsDiscounted));

    protected override void OnShow() => Show(m_item, itemSprite, newObject, discountedObject);

    protected override void OnButtonClicked()
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SetPruductTabs(false);
        // The item is selected only if the transition returns true.
        if (GUIScreen_HubScreenTransition.TransitionTo(shop, "shop")) shop.SelectItem(m_item);
    }
}
