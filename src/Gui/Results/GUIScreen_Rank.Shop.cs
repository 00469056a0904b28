/*
 * Offers up to three shop items that the newly won stars have brought, and opens the shop at the
 * one clicked. ShowUnlockedItems compares against BeforeTotalCurrentStars, so that must still hold
 * the count from before the run.
 */
namespace Vornhale.Gui;

// The items that the stars just won have made available in the shop.
public sealed partial class GUIScreen_Rank
{
    const int MostUnlockedItems = 3;

    public GUIElementList? unlockedItemList;
    public GUITransition? unlockedItemsTransition;

    void ShowUnlockedItems()
    {
        if (unlockedItemList is not { } list) return;
        list.ClearElements();

        // First what is free, then the cheapest.
        var items = (ItemManager.Instance?.itemSets ?? []).SelectMany(static set => set.itemsList)
            .Where(static item => item.HasComeWithStars(BeforeTotalCurrentStars));
        // The sort is stable, so items of equal price keep the order of their sets.
        foreach (var item in items.OrderBy(static item => item.IsFreeWithStars ? 0 : item.Price).Take(MostUnlockedItems))
        {
            if (list.AddElement<GUIElement_ShopItem>() is not { } entry) continue;
            entry.UnlockItem(item);
            GUIUtils.Listen(entry.button, OnUnlockedItemClicked);
        }
        list.UpdateElementPositions();
        // With no items the transition is not started.
        if (list.ElementCount == 0) return;
        var standsAt = Time.RealNow + (unlockedItemsTransition?.Show() ?? 0);
        // Presses count only once the list has arrived, so one made during the animation does not
        // open the shop.
        for (var i = 0; i < list.ElementCount; i++) list.GetElementAt<GUIElement_ShopItem>(i)?.button?.restsUntil = standsAt;
    }

    void OnUnlockedItemClicked(GUIButton button)
    {
        if (!IsOpen || GUIScreenManager.IsBlocked || Get<GUIScreen_HubShop>() is not { } shop) return;
        // The item is selected before the page opens.
        shop.SelectItem(unlockedItemList?.FindElement<GUIElement_ShopItem>(entry => entry.button == button)?.Item);
        OpenPage(shop, "shop", "CLICK_OVER_SHOPBUTTON");
    }
}
