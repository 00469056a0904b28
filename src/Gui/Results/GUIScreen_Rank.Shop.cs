namespace Vornhale.Gui;

// What the stars just won have brought into the shop.
public sealed partial class GUIScreen_Rank
{
    const int MostUnlockedItems = 3;

    public GUIElementList? unlockedItemList;
    public GUITransition? unlockedItemsTransition;

    void ShowUnlockedItems(int starsBefore)
    {
        if (unlockedItemList is not { } list) return;
        list.ClearElements();

        // First what is free, then what one can soonest afford.
        var items = (ItemManager.Instance?.itemSets ?? []).SelectMany(static set => set.itemsList).Where(item => item.HasComeWithStars(starsBefore));
        foreach (var item in items.OrderBy(static item => item.IsFreeWithStars ? 0 : item.Price).Take(MostUnlockedItems))
        {
            if (list.AddElement<GUIElement_ShopItem>() is not { } entry) continue;
            entry.UnlockItem(item);
            GUIUtils.Listen(entry.button, OnUnlockedItemClicked);
        }
        list.UpdateElementPositions();
        if (list.ElementCount > 0) unlockedItemsTransition?.Show();
    }

    void OnUnlockedItemClicked(GUIButton button)
    {
        if (!IsOpen || GUIScreenManager.IsBlocked || Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SelectItem(unlockedItemList?.FindElement<GUIElement_ShopItem>(entry => entry.button == button)?.Item);
        OpenPage(shop, "shop", "CLICK_OVER_SHOPBUTTON");
    }
}
