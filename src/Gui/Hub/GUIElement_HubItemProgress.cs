namespace Vornhale.Gui;

/// <summary>An item or mission with its stars.</summary>
public sealed class GUIElement_HubItemProgress : GUIElement_Base
{
    public GUIButton? button;
    public GUIButtonTheme? normalButtonTheme, lockedButtonTheme, equippedButtonTheme;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public PrefabReference? starRef;
    public Widget? equipppedWidget, lockedWidget;

    Item? m_item;

    /// <summary>
    /// Opens the page on which an item can be chosen: the map for a place, the shop for anything else. Returns false if another screen is just opening.
    /// </summary>
    public static bool GoTo(Item item)
    {
        if (item is Mission mission)
        {
            if (GUIScreen.Get<GUIScreen_HubMainMissions>() is not { } map) return false;
            map.SelectMission(mission);
            return GUIScreen_HubScreenTransition.TransitionTo(map, "map");
        }
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return false;
        shop.SetPruductTabs(false);
        if (!GUIScreen_HubScreenTransition.TransitionTo(shop, "shop")) return false;
        shop.SelectItem(item);
        return true;
    }

    public Item? Item
    {
        get => m_item;
        set
        {
            m_item = value;
            if (value is null) return;
            var isEquipped = value is Mission ? value == MissionManager.Instance?.CurrentMainMission : ItemManager.Instance?.IsItemEquipped(value) == true;
            var isLocked = !isEquipped && !value.Unlocked;
            GUIUtils.SetSprite(iconSprite, value.IconName);
            GUIUtils.SetTerm(nameLabel, value.DisplayName);
            starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(value);
            if (equipppedWidget is not null) equipppedWidget.Enabled = isEquipped;
            if (lockedWidget is not null) lockedWidget.Enabled = isLocked;
            if (button is not null) button.Theme = isEquipped ? equippedButtonTheme : isLocked ? lockedButtonTheme : normalButtonTheme;
        }
    }
}
