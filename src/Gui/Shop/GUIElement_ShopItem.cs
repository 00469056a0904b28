namespace Vornhale.Gui;

/// <summary>An item in a list, such as the shop's.</summary>
public sealed class GUIElement_ShopItem : GUIElement_Base
{
    public Sprite? iconSprite;
    public float lockedIconAlpha = 0.5f;
    public Label? nameLabel;
    public GUIButton? button;
    public GUIButtonTheme? unlockedButtonTheme, equippedButtonTheme, lockedButtonTheme;
    public Widget? lockedWidget, equippedWidget;

    /// <summary>Moves the list when the player drags this entry. Needs no code here.</summary>
    public DragScrollView? dragScrollView;
    public SceneObject? newObject, discountedObject;
    public Sprite? lockSprite;
    public Label? lockedRankLabel;
    public Sprite? quailitySprite, lockTipSprite;

    /// <summary>The line below the name, such as the price, what the player still needs, or that the item is owned.</summary>
    public Label? priceLabel;
    public Sprite? priceSprite;

    Item? m_item;
    bool m_isEquipped, m_isSelected, m_isDiscounted;

    public Item? Item
    {
        get => m_item;
        set
        {
            m_item = value;
            m_isEquipped = false;
            Deselect();
            ShowItem(value, value?.IconName is { } icon
                && (icon.Contains("_coin_pack", StringComparison.Ordinal) || icon.Contains("_token_pack", StringComparison.Ordinal)));
            UpdateColourAndLayout();
        }
    }

    public bool IsEquipped
    {
        get => m_isEquipped;
        set
        {
            m_isEquipped = value && m_item is not Item_Booster;
            UpdateColourAndLayout();
        }
    }

    public bool IsSelected
    {
        get => m_isSelected;
        set
        {
            m_isSelected = value;
            UpdateColourAndLayout();
            if (button is null) return;
            button.toggleMode = value ? GUIButton.ToggleMode.StickyToggle : GUIButton.ToggleMode.None;
            button.IsSelected = value;
        }
    }

    /// <summary>Number of the entry, from 1, in the order in which entries were added.</summary>
    public int SortIndex { get; set; }

    public void UpdateAfterPurchase() => UpdateColourAndLayout();

    /// <summary>Shows an item that has just become available.</summary>
    public void UnlockItem(Item item)
    {
        m_item = item;
        m_isEquipped = false;
        Deselect();
        ShowItem(item, isPack: false);
        if (button is not null) button.Theme = unlockedButtonTheme;
        SetState(isLocked: false, isEquipped: false);
        if (lockSprite is not null)
        {
            lockSprite.spriteName = "icon_unlock";
            lockSprite.Object.LocalScale = new System.Numerics.Vector3(0.8f, 0.8f, 0);
            lockSprite.Object.SetActive(true);
        }
        lockedRankLabel?.Object.SetActive(false);
        newObject?.SetActive(false);
        discountedObject?.SetActive(false);
        ShowPrice(item);
    }

    void Deselect()
    {
        m_isSelected = false;
        if (button is null) return;
        button.toggleMode = GUIButton.ToggleMode.None;
        button.IsSelected = false;
    }

    /// <summary>Shows the item's picture and name. Packs have a second name, which says how much is in them.</summary>
    void ShowItem(Item? item, bool isPack)
    {
        GUIUtils.SetSprite(iconSprite, item?.IconName);
        GUIUtils.SetTerm(nameLabel, isPack ? item?.DisplayName + "_AND" : item?.DisplayName);
    }

    void UpdateColourAndLayout()
    {
        if (m_item is not { } item) return;
        var isLocked = !m_isEquipped && !item.Unlocked;
        m_isDiscounted = isLocked && item.IsDiscounted;

        // An item that the player owns no longer counts as new.
        if (!isLocked) item.IsNew = false;
        UpdateItemState(item);
        if (button is not null) button.Theme = m_isEquipped ? equippedButtonTheme : isLocked ? lockedButtonTheme : unlockedButtonTheme;
        SetState(isLocked, m_isEquipped);
        ShowPrice(item);
    }

    void UpdateItemState(Item item)
    {
        quailitySprite?.Object.SetActive(false);
        lockSprite?.Object.SetActive(false);
        discountedObject?.SetActive(m_isDiscounted);
        newObject?.SetActive(item.IsNew && !m_isDiscounted);

        // A condition, such as a rank, is not a price, so it has a sign of its own.
        lockTipSprite?.Object.SetActive((!item.isBuyAble && !item.Unlocked) || TellNeeds(item) is not null);
    }

    void SetState(bool isLocked, bool isEquipped)
    {
        if (lockedWidget is not null) lockedWidget.Enabled = isLocked;
        if (equippedWidget is not null) equippedWidget.Enabled = isEquipped;
        if (iconSprite is not null) iconSprite.Alpha = isLocked ? lockedIconAlpha : 1;
    }

    /// <summary>What the player still needs before the item can be bought, or null if nothing.</summary>
    public static string? TellNeeds(Item item) => item.Sale switch
    {
        Item.SaleState.NeedsStars => GUIUtils.GetTermTranslation("SHOP_NEEDS_STARS", item.valueData!.Star),
        Item.SaleState.NeedsRank => GUIUtils.GetTermTranslation("SHOP_NEEDS_RANK", item.requirements.rank),
        Item.SaleState.NeedsItem => GUIUtils.GetTermTranslation("SHOP_NEEDS_ITEM", GUIUtils.GetTermTranslation(item.requirements.item!.DisplayName)),
        _ => null,
    };

    void ShowPrice(Item item)
    {
        if (priceLabel is null) return;
        var (icon, text) = m_isEquipped ? ("", GUIUtils.GetTermTranslation("SHOP_WORN"))
            : item is Item_Booster booster ? ("", "×" + booster.CurrentCount)
            : item.IsFreeWithStars ? ("star", GUIUtils.GetTermTranslation("SHOP_FREE"))
            : TellNeeds(item) is { } needs ? ("", needs)
            : item.Sale == Item.SaleState.NotForSale ? ("", GUIUtils.GetTermTranslation(item.Unlocked ? "SHOP_OWNED" : "SHOP_EARNED"))
            : (item.IsPaidWithTokens ? "gui_icon_token" : "gui_icon_coin", item.Price.ToString("N0", Localisation.NumberFormat));
        priceLabel.text = text;
        GUIUtils.SetSprite(priceSprite, icon, icon.Length > 0);
        if (priceSprite is null) return;

        // Without a picture in front of it, the text begins in the picture's place, but still ends where it always does.
        var sign = priceSprite.Object.LocalPosition.X - priceSprite.width / 2;
        var (before, begin) = (priceLabel.Object.LocalPosition, icon.Length > 0 ? sign + priceSprite.width * 1.2f : sign);
        priceLabel.Object.LocalPosition = before with { X = begin };
        priceLabel.width += before.X - begin;
    }
}
