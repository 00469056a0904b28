namespace Vornhale.Gui;

/// <summary>The stars of an item or mission.</summary>
public sealed class GUIElement_HubItemProgress : GUIElement_Base
{
    public GUIButton? button;
    public GUIButtonTheme? normalButtonTheme, lockedButtonTheme, equippedButtonTheme;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public PrefabReference? starRef;
    public Widget? equipppedWidget, lockedWidget;

    Item? m_item;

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
