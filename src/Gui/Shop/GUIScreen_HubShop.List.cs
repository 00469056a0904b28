/*
 * Fills the shop's tab bar and item list and keeps tab, row and pedestal in step. SelectTab stores
 * the index, settles on an item and, in the states listed there, starts to hide the list; ShowTab
 * fills the list for the selected tab, scrolls to its item and shows it. SelectItem changes the
 * item within a tab and remembers it in the tab's LastItem, so the choice survives the rebuilding
 * of rows. The focus handlers remember the last tab and row buttons, which the key handlers use to
 * move between the two lists.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The shop's tabs, and the list of items on each.
public sealed partial class GUIScreen_HubShop
{
    void InitTablist()
    {
        if (tabList is null) return;
        tabList.ClearElements();
        // Elements must stay in the order of Tabs, since MarkTab matches them by index.
        foreach (var tab in Tabs)
        {
            if (tabList.AddElement<GUIElement_ShopTab>() is not { } element) continue;
            GUIUtils.SetSprite(element.iconSprite, tab.iconName);
            GUIUtils.Listen(element.button, OnTabClick, OnTabNavigate);
            if (element.button is not { } button) continue;
            button.Focused -= OnTabFocused;
            button.Focused += OnTabFocused;
        }
        tabList.UpdateElementPositions();
    }

    void SelectTab(int index)
    {
        if (index == m_selectedTabIndex || index >= Tabs.Length) return;
        // Both belong to rows of the previous tab, which FillList clears.
        m_lastFocusedItemButton = null;
        m_currentItemElement = null;
        m_selectedTabIndex = index;
        var tab = Tabs[index];
        // Stored before MarkTab, so the mark of the opened tab goes out at once. With 3 offers
        // stored, it returns when 4 are available.
        if (IsHot(tab)) SaveGameManager.SetProperty(SeenKey(tab), CountOffers(tab));
        MarkTab();
        OrvikSDKManager.EventWithJson("SHOW_ITEM", tab.iconName);
        // Keeps the earlier choice in this tab unless it is no longer available.
        if (tab.LastItem is not { IsAvailable: true }) tab.LastItem = ChooseItem(tab);
        itemPedestal?.SelectItem(tab.LastItem);
        if (m_stateMachine.State is State.TabVisible or State.ShowingTab or State.GetCoins or State.NeedItem) HideTab();
    }

    void MarkTab()
    {
        for (var i = 0; i < (tabList?.ElementCount ?? 0); i++)
        {
            if (tabList!.GetElementAt<GUIElement_ShopTab>(i) is not { } element) continue;
            element.IsSelected = i == m_selectedTabIndex;
            element.hotSprite?.Object.SetActive(IsHot(Tabs[i]));
        }
    }

    /// <summary>
    /// Whether a tab is marked. One with "product" in its icon's name is marked until the player has looked at it, and again when it offers more.
    /// </summary>
    static bool IsHot(Tab tab) =>
        tab.iconName.Contains("product", StringComparison.Ordinal) && CountOffers(tab) > SaveGameManager.GetProperty(SeenKey(tab));

    /// <summary>
    /// Tied to the icon's name: a renamed icon loses its stored count, and tabs sharing an icon
    /// share the value.
    /// </summary>
    static string SeenKey(Tab tab) => "shop_seen_" + tab.iconName;

    static int CountOffers(Tab tab) => tab.itemSetNames.Sum(static name => ItemManager.Instance?.GetItemSet(name)?.itemsList.Count(static item =>
        item.IsAvailable) ?? 0);

    /// <summary>The item that a tab shows until the player chooses another. Only available items count; a tab without any leaves the stage empty.</summary>
    static Item? ChooseItem(Tab tab)
    {
        if (tab.defaultItem is { IsAvailable: true } usual) return usual;
        Item? first = null, reduced = null;
        foreach (var name in tab.itemSetNames)
        {
            if (ItemManager.Instance?.GetItemSet(name) is not { } set) continue;
            // An equipped item wins only while no earlier set had an available item. If the first
            // set offers something and the second holds the equipped item, the choice falls on the
            // first reduced item, or else the first available one.
            if (first is null && set.EquippedItem is { IsAvailable: true } worn) return worn;
            foreach (var item in set.itemsList)
            {
                if (!item.IsAvailable) continue;
                first ??= item;
                if (item.IsDiscounted) reduced ??= item;
            }
        }
        return reduced ?? first;
    }

    void HideTab()
    {
        itemListTransition?.Hide();
        m_stateMachine.SetState(State.HidingTab, false);
    }

    void ShowTab()
    {
        pedestalTransition?.Show();
        tabListTransition?.Show();
        earnCoinsButton?.Object.SetActive(false);
        // The list is filled before scrolling, because FillList finds the row to scroll to.
        FillList();
        itemListTransition?.Show();
        ScrollToCurrentItem();
        m_stateMachine.SetState(State.ShowingTab, false);
    }

    void FillList()
    {
        m_currentItemElement = null;
        if (itemSetList is not { } list || SelectedTab is not { } tab) return;
        list.ClearElements();
        itemListScrollView?.ResetPosition();
        foreach (var name in tab.itemSetNames)
            if (ItemManager.Instance?.GetItemSet(name) is { } set)
                list.AddElement<GUIElement_ShopItemSet>()?.Setup(set, SelectItem, OnItemNavigate, OnItemFocused);
        list.UpdateElementPositions();
        // Stays null if the tab's item has no row; the list then opens at its top.
        m_currentItemElement = tab.LastItem is { } item ? FindElement(item) : null;
        if (m_currentItemElement is not null) m_currentItemElement.IsSelected = true;
    }

    void ScrollToCurrentItem()
    {
        if (itemListScrollView is not { } view || itemSetList is not { } list) return;
        var y = m_currentItemElement is { } entry ? list.Object.InverseTransformPoint(entry.Object.Position).Y : 0;
        view.ResetPosition();
        // Counted from the reset position: a row at Y -600 with an offset of 100 moves the list by
        // 500, leaving the row 100 below the start.
        view.MoveBy(new Vector2(0, -y - scrollToSelectedItemOffset));
        // Instant, because the next step measures the headings where they now stand.
        view.RestrictWithinBounds(instant: true);
        view.MoveBy(new Vector2(0, -FindCutHeading(view, list)));
    }

    /// <summary>How much of a heading is above the upper edge of the list, if that edge cuts through one; otherwise 0.</summary>
    static float FindCutHeading(ScrollView view, GUIElementList sets)
    {
        var (top, cut) = (view.Panel.ClipArea.Top, 0f);
        sets.ForEachElement<GUIElement_ShopItemSet>(set => set?.categoryList?.ForEachElement<GUIElement_ShopItemSetCategory>(category =>
        {
            if (category?.defaultHeaderObject is not { } heading) return;
            var box = Widget.BoundsOf(heading, view.Object);
            // Example: the edge is at 0 and a heading reaches from -20 to 30. The cut is 30, and
            // moving the list down by 30 makes the heading whole.
            if (box.Min.Y < top && box.Max.Y > top) cut = box.Max.Y - top;
        }));
        return cut;
    }

    GUIElement_ShopItem? FindElement(Item item)
    {
        for (var i = 0; i < (itemSetList?.ElementCount ?? 0); i++)
            if (itemSetList!.GetElementAt<GUIElement_ShopItemSet>(i)?.FindItemElement(item) is { } found) return found;
        return null;
    }

    void SelectItem(GUIElement_ShopItem entry)
    {
        if (m_stateMachine.State != State.TabVisible || entry == m_currentItemElement || SelectedTab is not { } tab || itemPedestal is { LockUserInput: true })
            return;
        // The old row is found through LastItem, so this must happen before LastItem is replaced.
        if (tab.LastItem is { } last && FindElement(last) is { } old) old.IsSelected = false;
        m_currentItemElement = entry;
        entry.IsSelected = true;
        tab.LastItem = entry.Item;
        itemPedestal?.SelectItem(entry.Item);
    }

    // ---- fingers and keys ----

    void OnTabClick(GUIButton button)
    {
        var index = tabList?.FindElementIndex<GUIElement_ShopTab>(element => element.button == button) ?? -1;
        if (index < 0) return;
        // While the pedestal is locked the tab does not change; MarkTab sets the buttons back to
        // the selected one.
        if (itemPedestal is { LockUserInput: true }) MarkTab();
        else SelectTab(index);
    }

    bool OnTabNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction != GUINavigationDir.Right) return false;
        // Prefers the row last focused over the chosen one; without either, the selection stays
        // put.
        if ((m_lastFocusedItemButton ?? m_currentItemElement?.button) is { } item) UiInput.Selected = item.Object;
        return true;
    }

    bool OnItemNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (itemPedestal is { LockUserInput: true } || m_stateMachine.State != State.TabVisible || isRepeat) return false;
        if (direction == GUINavigationDir.Right) GoToStage(button);
        else if (direction == GUINavigationDir.Left)
            UiInput.Selected = (m_lastFocusedTabButton ?? tabList?.GetElementAt<GUIElement_ShopTab>(m_selectedTabIndex)?.button)?.Object;
        else return false;
        return true;
    }

    /// <summary>
    /// Moves the selection from a row to the stage, by keys. If the stage still shows another item, it shows the row's item first, so that nobody buys the
    /// wrong thing.
    /// </summary>
    void GoToStage(GUIButton button)
    {
        if (button.Object.GetAbove<GUIElement_ShopItem>() is { } entry && entry != m_currentItemElement)
        {
            // Set before SelectItem, which hands the new item to the pedestal; no button is
            // selected here.
            if (itemPedestal is not null) itemPedestal.AutoSelectMainButtonOnShowItem = true;
            SelectItem(entry);
        }
        else
        {
            UiInput.Selected = itemPedestal?.GetActiveButton() ?? itemPedestal?.infoButton?.Object;
        }
    }

    void OnTabFocused(GUIButton button, bool isFocused)
    {
        // Loss of focus is ignored, so the way back from the rows still leads here.
        if (isFocused) m_lastFocusedTabButton = button;
    }

    void OnItemFocused(GUIButton button, bool isFocused)
    {
        if (isFocused) m_lastFocusedItemButton = button;
    }
}
