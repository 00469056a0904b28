/*
 * Fills the panel for the item on the stage: its name, text, price or requirement, the buttons
 * that apply, and the look of the model. SetupItemDetails runs the steps in a fixed order, since
 * the height of the star tip limits the text, the height of the text places the panel, and the ice
 * decides how the figures behave. It runs again after a purchase or a change of equipment, so the
 * steps hide what no longer applies as well as showing what does. The click handlers lead to other
 * screens or items, and the navigation handlers move the selection for keys and pad.
 */
using System.Numerics;

namespace Vornhale.Gui;

// What is shown with the item: its name, its price, and what can be done with it.
public sealed partial class GUIShopItemPedestal
{
    public GUITransition? descriptionTransition;
    public SceneObject? descriptionContainer;
    public Widget? descriptionBackground;
    /// <summary>
    /// The padding goes into the height of the background in UpdateDescriptionAnchors, the other
    /// two into the panel's offset in SetupItemDetails.
    /// </summary>
    public int descriptionBackgroundTopPadding = 100, baseDescriptionOffset = 100, descriptionHeaderHeight = 140;
    public Label? nameLabel, LabelCount;
    public Vector3 buleVec = new(271, -137, 0), rocketVec = new(228, -137, 0);
    public int nameLabelDescriptionOffset;
    public SceneObject? positiveStatObject;
    public Label? descriptionLabel;
    /// <summary>
    /// A text higher than this has its letters shrunk. With a star tip below it, only half is
    /// allowed, 80 of 160.
    /// </summary>
    public int descriptionLabelMaxHeight = 160;

    /// <summary>Height of the area behind the text: a text that needs less is centred in it.</summary>
    public int descriptionRoom;

    public SceneObject? buyContainer;
    public Label? costLabel;
    public Sprite? costSprite;
    public GUIButton? buyButton;
    public SceneObject? buyDiscountedContainer;
    public Label? costDiscountedLabel, costNormalLabel;
    public Sprite? costDiscountedSprite;
    public GUIButton? buyDiscountedButton;
    public SceneObject? selectContainer;
    public GUIButton? selectButton;
    public SceneObject? selectedContainer;

    /// <summary>Shown instead of the price: what the player still needs before the item can be bought.</summary>
    public SceneObject? lockedContainer, lockedRankContainer, lockedItemContainer;
    public GUIButton? lockedButton;
    public Label? lockedLabel;
    public Label? itemLockTipLabel;
    public SceneObject? unlockStarTip;
    public Label? unlockStarTipLabel;
    /// <summary>
    /// Overwritten for each item by SetUpStarTip, with 50 if the tip is shown and 0 if not, so a
    /// value set beforehand does not last.
    /// </summary>
    public float unlockStarTipHeight;
    public GUIButton? starUnlockButton;
    public Widget? boosterCountContainer;
    public SceneObject? boosterFullContainer, productUnlockedContainer;

    public GUIButton? infoButton;
    public Sprite? infoButtonDirectionSprite;
    public string infoButtonExpandSpriteName = "gui_icon_bw_tab_up", infoButtonCollapseSpriteName = "gui_icon_bw_tab_down";
    public int infoButtonLabelOffset = 75;
    public GUITransition? infoTransition;
    public Widget? infoWindow;
    public Sprite? infoWindowBgSprite;
    public int infoWindowMaxHeight = 900, infoWindowElementPadding = 10, infoWindowTopPadding = 20;
    public float infoExpandDuration = 0.3f, infoContractDuration = 0.3f;
    public EaseKind infoExpandContractEaseType = EaseKind.QuintOut;

    public SceneObject? starCountContainer;
    public int starCountHeight = 120;
    public PrefabReference? starRef;
    public SceneObject? statDetailsContainer;
    public int statDetailsContainerPadding = 20;
    public GUIElementList? statDetailsList;
    public SceneObject? flavourTextContainer;
    public Label? flavourTextLabel;
    public int minFlavourTextHeight = 200;
    public SceneObject? collectionInfoContainer;
    public int collectionContainerBaseHeight = 300;
    public Label? collectionContentsLabel;
    public int collectionContentsLabelMaxHeight = 350;
    public Label? collectionValueLabel;

    /// <summary>Has no effect.</summary>
    public Sprite? collectionCoinSprite;
    public SceneObject? objCollectionValue;
    public SceneObject? collectionContainer;
    public int collectionContainerHeight = 200;
    public GUIButton? collectionButton;
    public Sprite? collectionIconSprite;
    public Label? collectionNameLabel;
    public SceneObject? collectionDiscountedObject;

    /// <summary>
    /// The panel's offset without the height of the star tip, which PutDescription adds by itself.
    /// </summary>
    float m_infoHiddenDescriptionOffset;

    // ---- the panel ----

    public void SetupItemDetails()
    {
        if (m_currentItem is not { } item) return;
        GUIUtils.SetTerm(nameLabel, item.DisplayName);
        ShowCountBesideName(item);
        positiveStatObject?.SetActive(item.statLines.Length > 0);
        // Has to come before SetUpDescription and the offset below, as both read the tip height
        // that it sets.
        SetUpStarTip(item);
        SetUpDescription(item);
        var height = descriptionLabel?.PrintedSize.Y ?? 0;
        // Half of the spare room goes below the text. With the default offsets, a room of 200 and
        // a text of 80, this gives 100 + 140 + 80 + 60 = 380. A tip of 50 leaves less to spare, so
        // it gives 355, and PutDescription raises that to 405. A text higher than the room adds no
        // spare part, because of the Max.
        m_infoHiddenDescriptionOffset = baseDescriptionOffset + descriptionHeaderHeight + height
            + MathF.Max(0, descriptionRoom - height - unlockStarTipHeight) / 2;
        PutDescription(m_infoHiddenDescriptionOffset);
        ShowRows(item);
        ShowLook(item);
        SetUpInfo(item);
    }

    /// <summary>
    /// Only items whose icon name contains one of the two booster names get the count label, each
    /// at its own position, as the names differ in width on screen.
    /// </summary>
    void ShowCountBesideName(Item item)
    {
        if (LabelCount is null || nameLabel is null) return;
        var isSuperBlue = item.IconName.Contains("booster_super_blue", StringComparison.Ordinal);
        var isShown = isSuperBlue || item.IconName.Contains("booster_pocket_rocket", StringComparison.Ordinal);
        if (isShown) LabelCount.Object.LocalPosition = isSuperBlue ? buleVec : rocketVec;
        LabelCount.Object.SetActive(isShown);
    }

    void SetUpDescription(Item item)
    {
        if (descriptionLabel is not { } label) return;

        // If there is a tip below the text, it takes up the second line, so the text has only one.
        Measure(label, item is Item_ChallengeStar ? GUIUtils.GetTermTranslation("CHALLENGE_STAR_BUYS", item.Description) : item.Description,
            unlockStarTipHeight > 0 ? descriptionLabelMaxHeight / 2 : descriptionLabelMaxHeight);
        // A booster shows how many the player has instead of its description. This comes after
        // Measure, which would otherwise write the description over it.
        if (item is Item_Booster booster) label.text = GUIUtils.GetTermTranslation("BOOSTER_COUNT_CURRENT", booster.CurrentCount);
        GUIUtils.Balance(label);
    }

    /// <summary>
    /// Writes a text into a label, and makes the label as high as the text. If that is too high, the letters shrink. Returns the height of the text.
    /// </summary>
    static float Measure(Label label, string text, float highest)
    {
        label.text = text;
        // The natural height can only be read while the label is free to overflow at its own
        // width. Shrinking is turned on afterwards, against the capped height: a text of 200 with
        // a limit of 160 gets a label of 160 and smaller letters, while one of 100 keeps its size.
        label.overflow = LabelOverflow.Free;
        label.wrapWidth = label.width;
        var height = Math.Min(label.PrintedSize.Y, highest);
        label.overflow = LabelOverflow.Shrink;
        label.height = height;
        // Read again, as shrunken letters may print lower than the label is high.
        return label.PrintedSize.Y;
    }

    /// <summary>
    /// The tip appears only for an item that is not unlocked and has a star count above zero. An
    /// item without value data counts as zero.
    /// </summary>
    void SetUpStarTip(Item item)
    {
        var stars = item.valueData?.UnlockStar ?? 0;
        var isShown = !item.Unlocked && stars > 0;
        unlockStarTip?.SetActive(isShown);
        unlockStarTipHeight = isShown ? 50 : 0;
        if (isShown) GUIUtils.SetTerm(unlockStarTipLabel, "UNLOCK_STAR_TIP", (int)stars);
    }

    void PutDescription(float height)
    {
        if (descriptionContainer is null) return;
        // A movement still running would carry the panel away from the position set next.
        Tween.StopAll(descriptionContainer);
        descriptionContainer.LocalPosition = new Vector3(0, height + unlockStarTipHeight, 0);
    }

    // ---- what can be done ----

    void ShowRows(Item item)
    {
        var set = ItemManager.Instance?.GetItemSet(item);
        var isWorn = set is not null && set.EquippedItem == item;
        var isBooster = item is Item_Booster;
        // A booster counts as not for sale here, which keeps the price rows, the star button and
        // the requirement row hidden for it.
        var sale = isBooster ? Item.SaleState.NotForSale : item.Sale;
        var isFree = !isBooster && item.IsFreeWithStars;
        // An item that is free with stars shows the star button instead of a price. Otherwise the
        // discount picks one of the two price rows, so they are never both visible.
        var isSold = sale == Item.SaleState.ForSale && !isFree;
        ShowPrice(item, isSold && !item.IsDiscounted, buyContainer, costLabel, costSprite);
        ShowPrice(item, isSold && item.IsDiscounted, buyDiscountedContainer, costDiscountedLabel, costDiscountedSprite);
        if (costNormalLabel is not null) costNormalLabel.text = item.OrgPrice.ToString("N0", Localisation.NumberFormat);
        starUnlockButton?.Object.SetActive(isFree);
        ShowWhatIsNeeded(item, sale);

        // Only an unlocked item from a set that allows equipping gets a row here: the button if it
        // is not worn, the mark if it is. An item without a set gets neither.
        var canBeWorn = item.Unlocked && set is { canEquipItems: true };
        selectContainer?.SetActive(canBeWorn && !isWorn);
        selectedContainer?.SetActive(canBeWorn && isWorn);
        if (boosterCountContainer is not null) boosterCountContainer.Object.SetActive(isBooster);
        boosterFullContainer?.SetActive(item is Item_Booster { maxCount: var most } booster && booster.CurrentCount >= most);
        productUnlockedContainer?.SetActive(item is Item_Collection { Unlocked: true });
        itemLockTipLabel?.Object.SetActive(!item.isBuyAble && !item.Unlocked);
    }

    static void ShowPrice(Item item, bool isShown, SceneObject? row, Label? cost, Sprite? money)
    {
        row?.SetActive(isShown);
        // A hidden row keeps its old price and icon, which are written again before it is next
        // shown.
        if (!isShown) return;
        if (cost is not null) cost.text = item.Price.ToString("N0", Localisation.NumberFormat);
        GUIUtils.SetSprite(money, item.IsPaidWithTokens ? "gui_icon_token" : "gui_icon_coin");
    }

    void ShowWhatIsNeeded(Item item, Item.SaleState sale)
    {
        // TellNeeds gives the text of the requirement, or null if there is nothing to tell. The
        // rank container stands for every need other than an item, and OnLockedClicked later reads
        // it to decide where to go.
        var needs = sale == Item.SaleState.NotForSale ? null : GUIElement_ShopItem.TellNeeds(item);
        lockedContainer?.SetActive(needs is not null);
        lockedRankContainer?.SetActive(needs is not null && sale != Item.SaleState.NeedsItem);
        lockedItemContainer?.SetActive(sale == Item.SaleState.NeedsItem);
        if (lockedLabel is not null && needs is not null) lockedLabel.text = needs;
    }

    /// <summary>Shows the item frozen in ice until the player owns it. Products, such as suits and packs of coins, are never frozen.</summary>
    void ShowLook(Item item)
    {
        var isLocked = !item.Unlocked && item is not Item_Product;
        // Set before TellFigures is called below, which reads from this object whether the item is
        // in ice.
        lockedObject?.SetActive(isLocked);
        if (isLocked) lockedParticles?.Play();
        // Half the size on each axis, so bounds of 2 by 4 by 2 scale the extras and the shadow by
        // 1, 2 and 1.
        var extents = m_currentItemModelBounds.Size / 2;
        if (modelExtrasScaleNode is not null) modelExtrasScaleNode.LocalScale = extents;
        if (shadowScaleNode is not null) shadowScaleNode.LocalScale = extents;

        m_useIdleAnimations = !isLocked && item is not Item_Product;
        if (m_currentItemModelInstance is { } model)
        {
            // A model whose basic animation was stopped has to run again before it is given the
            // idle animation.
            if (m_isFrozen) model.SetBasicAnimationEnabled(true);
            m_isFrozen = false;
            if (m_useIdleAnimations) model.SetInteger("idle", 1);
            m_framesToTell = FramesToDress;
            TellFigures(model);
        }

        // The old effects go first, even if the stage is closed and gets no new ones. Otherwise
        // they would pile up each time the details are set up.
        ReleaseModelEffects();
        if (m_state == State.Closed) return;
        // A worn item gets the selected effects, one that is merely unlocked gets the unlocked
        // effects, and any other gets none.
        var glitter = ItemManager.Instance?.GetItemSet(item)?.EquippedItem == item ? modelSelectedEffectsPrefab : item.Unlocked ? modelUnlockedEffectsPrefab
            : null;
        m_currentModelEffects = GUIUtils.Instantiate(glitter, modelEffectsWidget, pooled: true);
    }

    /// <summary>Tells the figures that they stand in the shop, and whether they may move.</summary>
    void TellFigures(GUIModel model)
    {
        // Without an ice object, the figures count as free: effects and looking around are on, and
        // the unlocked event is sent.
        var isInIce = lockedObject is { ActiveSelf: true };
        model.ResetRenderers();
        model.SetEffectsEnabled(!isInIce);
        model.SetLookAtEnabled(!isInIce);
        Send(model, shopEvent);
        Send(model, isInIce ? lockedEvent : unlockedEvent);
    }

    static void Send(GUIModel model, ModelMesh.ModelEvent? modelEvent)
    {
        if (modelEvent is not null) model.SendEvents([modelEvent]);
    }

    /// <summary>The button that does something with the item now, such as buying it or putting it on.</summary>
    public SceneObject? GetActiveButton()
    {
        // The first active button in this order wins, so the suit's button comes before buying,
        // and buying before putting on. If none is active the result is null, and OnBack in the
        // shop then clears the selection.
        foreach (var button in (ReadOnlySpan<GUIButton?>)[collectionButton, buyButton, buyDiscountedButton, starUnlockButton, selectButton, lockedButton])
            if (button is { Object.IsActive: true }) return button.Object;
        return null;
    }

    void OnLockedClicked(GUIButton button)
    {
        if (m_state != State.ItemVisible || m_currentItem is not { } item) return;
        if (lockedRankContainer is { ActiveSelf: true })
        {
            // If the profile screen cannot be opened, a window at least tells the player what is
            // missing.
            if (!GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubProfile>(), "profile")) ShowLockTip();
        }
        else if (item.requirements.item is Mission mission)
        {
            if (GUIScreen.Get<GUIScreen_HubMainMissions>() is not { } map) return;
            map.SelectMission(mission);
            GUIScreen_HubScreenTransition.TransitionTo(map, "map");
        }
        else
        {
            // SelectItem ignores null, so an item without a required item changes nothing here.
            GUIScreen.Get<GUIScreen_HubShop>()?.SelectItem(item.requirements.item);
        }
    }

    /// <summary>
    /// Opens a window with the contents of the suit that the item is part of. Behind it, the suit replaces the item on the stage, where players can buy it.
    /// </summary>
    void OnCollectionClick(GUIButton button)
    {
        // Only the first suit is used if the item is part of several. Without any, the click does
        // nothing.
        if (m_currentItem is not { collections: [var whole, ..] }) return;
        GUIScreen.Get<GUIScreen_HubShop>()?.SelectItem(whole);
        GUIPiece.Get<GUIPiece_GiftPack>()?.Init(whole);
    }

    public void ShowLockTip()
    {
        if (m_currentItem is not { } item) return;
        var stars = item.valueData?.Star ?? 0;
        // The most pressing reason is told first. With 12 stars where 20 are needed, the text is
        // about stars. With 20 or more it names the required item if that is still locked, and
        // otherwise it is the general text.
        var text = Stars < stars ? GUIUtils.GetTermTranslation("ITEM_LOCK_TIP_STAR", stars)
            : item.requirements.item is { Unlocked: false } needed
                ? GUIUtils.GetTermTranslation("ITEM_LOCK_TIP_ITEM", GUIUtils.GetTermTranslation(needed.DisplayName))
            : GUIUtils.GetTermTranslation("ITEM_LOCK_TIP");
        GameTools.PopWindows(item.DisplayName, text, null);
    }

    public void UpdateDescriptionAnchors()
    {
        if (descriptionLabel is null || descriptionTransition is null) return;
        var place = descriptionTransition.Object.InverseTransformPoint(descriptionLabel.Object.Position);
        // The label's position is its lower edge, so adding the printed height gives the top of
        // the text. With the text at 40 and 80 high, the top is 120, and the info button goes to
        // 195 with its default offset. The name and the background follow the same top, so they
        // move with the length of the text.
        var top = place.Y + descriptionLabel.PrintedSize.Y;
        if (descriptionBackground is not null)
            descriptionBackground.height = MathF.Round(descriptionBackgroundTopPadding + top - descriptionBackground.Object.LocalPosition.Y);
        if (nameLabel is not null) nameLabel.Object.LocalPosition = place with { Y = top + nameLabelDescriptionOffset };
        if (infoButton is not null) infoButton.Object.LocalPosition = place with { Y = top + infoButtonLabelOffset };
    }

    // ---- keys and pad ----

    bool OnMainButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        // Returning true swallows the press, so the selection stays put during a purchase.
        if (LockUserInput) return true;
        switch (direction)
        {
            case GUINavigationDir.Up:
                // Up goes through the suit's button if it is visible, and from there on to the
                // info button.
                if (collectionButton is { Object.IsActive: true } && UiInput.Selected != collectionButton.Object) UiInput.Selected = collectionButton.Object;
                else UiInput.Selected = infoButton?.Object;
                return true;
            case GUINavigationDir.Down:
                // Down is let through only from the suit's button, which has other buttons below
                // it. From those it is swallowed.
                return collectionButton is null || UiInput.Selected != collectionButton.Object;
            // A held key does not leave the stage: NavigateLeft makes the shop select an entry in
            // its list, and that takes a fresh press.
            case GUINavigationDir.Left when !isRepeat:
                NavigateLeft?.Invoke();
                return true;
            case GUINavigationDir.Right when !isRepeat:
                UiInput.Selected = infoButton?.Object;
                return true;
            default:
                return false;
        }
    }

    bool OnInfoButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (LockUserInput) return true;
        // Down returns to the button that fits the item now. If there is none, the press is
        // swallowed like Up and Right, and the selection stays on the info button.
        if (direction == GUINavigationDir.Down && GetActiveButton() is { } active) UiInput.Selected = active;
        else if (direction == GUINavigationDir.Left && !isRepeat) NavigateLeft?.Invoke();
        return true;
    }
}
