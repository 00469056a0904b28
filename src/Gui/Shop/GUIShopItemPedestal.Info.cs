/*
 * Fills, opens and closes the window with an item's details and keeps the info button in step with
 * it. SetUpInfo has one method per part fill it and return the height it takes, zero for a part
 * that is not shown, then stacks the parts and leaves the window closed. A click on the info
 * button opens it only while the item stands still on the stage; a second click goes through
 * CloseInfo. The heights stored by SetUpInfo decide how far the description moves, so it has to
 * run for an item before its window is opened.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The window with details about the item. As it opens, the description moves up behind it.
public sealed partial class GUIShopItemPedestal
{
    bool m_isInfoExpanded;

    /// <summary>Whether the window with the details is open.</summary>
    public bool IsInfoOpen => m_isInfoExpanded;

    /// <summary>Stacks the parts of the window from top to bottom, each as high as it needs to be.</summary>
    void SetUpInfo(Item item)
    {
        // Shows the window while it is being filled. It is closed again below.
        infoTransition?.SnapShow();
        var stars = SetUpStars(item);
        var flavour = SetUpFlavour(item);
        var stats = SetUpStats(item);
        var contents = SetUpContents(item);
        var whole = SetUpWhole(item);
        // Each height already includes its own padding, so the sum is the height of the whole
        // window.
        var height = flavour + stats + contents + stars + whole;
        if (flavour > 0 && height > infoWindowMaxHeight)
        {
            // The text with the item's joke shrinks or is left out to make room.
            height -= flavour;
            // With a limit of 300, a flavour of 120 and 260 for the rest, 380 is too much and 40
            // remain. If the padding is 10 and the least text height 20, the text is measured
            // again with a limit of 30; with only 25 left it would be dropped.
            var room = infoWindowMaxHeight - height;
            flavour = room < infoWindowElementPadding + minFlavourTextHeight ? 0
                : Measure(flavourTextLabel!, flavourTextLabel!.text, room - infoWindowElementPadding) + infoWindowElementPadding;
            height += flavour;
        }
        // SetUpFlavour has switched the container on in order to measure, so it must be switched
        // off here if the text got no room.
        flavourTextContainer?.SetActive(flavour > 0);

        // Y runs downwards from zero: parts of 50 and 80 are put at 0 and -50, and the next one at
        // -130. A part without height is skipped and leaves no gap.
        var y = 0f;
        Put(flavourTextContainer, flavour);
        Put(statDetailsContainer, stats);
        Put(collectionInfoContainer, contents);
        Put(starCountContainer, stars);
        Put(collectionContainer, whole);
        if (infoWindow is not null)
        {
            infoWindow.height = height;
            // The position rises by as much as the window grows, as its parts hang down from the
            // top.
            infoWindow.Object.LocalPosition = new Vector3(0, unlockStarTipHeight + height + baseDescriptionOffset, 0);
        }
        // Resets the flag and the button too, so a new item starts with its window closed even if
        // the last one had it open.
        Collapse();

        void Put(SceneObject? part, float room)
        {
            if (part is null || room <= 0) return;
            part.LocalPosition = part.LocalPosition with { Y = y };
            y -= room;
        }
    }

    float SetUpStars(Item item)
    {
        var isShown = item.challenges.Count > 0;
        starCountContainer?.SetActive(isShown);
        if (!isShown || starCountContainer is null) return 0;
        starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(item.CurrentStars, item.MaxStars);
        return starCountHeight;
    }

    float SetUpFlavour(Item item)
    {
        if (flavourTextLabel is null || flavourTextContainer is null) return 0;
        flavourTextContainer.SetActive(true);
        var flavour = GUIUtils.GetTermTranslation(item.FlavourText);

        // Boosters are described here, as the usual place for the description says how many of them the player has.
        return Measure(flavourTextLabel, item is Item_Booster ? $"{item.Description}\n{flavour}" : flavour, float.MaxValue) + infoWindowElementPadding;
    }

    float SetUpStats(Item item)
    {
        var isShown = item.statLines.Length > 0;
        statDetailsContainer?.SetActive(isShown);
        if (!isShown || statDetailsList is not { } list) return 0;
        // The list is reused from item to item, so the lines of the previous one have to go first.
        list.ClearElements();
        foreach (var line in item.statLines) AddStat(line, isGood: true);
        foreach (var line in item.negativeStatLines) AddStat(line, isGood: false);
        list.UpdateElementPositions();
        // The offset of the list runs downwards and is negative, so subtracting it adds the height
        // of the lines: an offset of -90 counts as 90.
        return statDetailsContainerPadding - list.AccumulatedSizeOffset.Y + infoWindowElementPadding;

        void AddStat(string term, bool isGood)
        {
            if (list.AddElement<GUIElement_ShopItemStat>() is not { } stat) return;
            GUIUtils.SetTerm(stat.descriptionLabel, term);
            GUIUtils.SetSprite(stat.iconSprite, isGood ? stat.positiveIconSpriteName : stat.negativeIconSpriteName);
            stat.descriptionLabel?.ApplyTheme(isGood ? stat.positiveLabelTheme : stat.negativeLabelTheme);
        }
    }

    float SetUpContents(Item item)
    {
        var isShown = item is Item_Collection;
        collectionInfoContainer?.SetActive(isShown);
        if (!isShown || collectionContentsLabel is null) return 0;
        var names = string.Join(", ", item.Reward.items.Select(static part => GUIUtils.GetTermTranslation(part.DisplayName)));
        if (collectionValueLabel is not null) collectionValueLabel.text = 0.ToString("N0", Localisation.NumberFormat);
        return Measure(collectionContentsLabel, names, collectionContentsLabelMaxHeight) + collectionContainerBaseHeight + infoWindowElementPadding;
    }

    /// <summary>Shows the suit that the item is part of.</summary>
    float SetUpWhole(Item item)
    {
        // Looks at the first collection alone, and only while the item is not unlocked. A missing
        // or empty list, or a first collection without items, gives null and hides the part.
        var whole = !item.Unlocked && item.collections is [{ Reward.items.Count: > 0 } first, ..] ? first : null;
        collectionContainer?.SetActive(whole is not null);
        if (whole is null || collectionContainer is null) return 0;
        GUIUtils.SetSprite(collectionIconSprite, whole.IconName);
        GUIUtils.SetTerm(collectionNameLabel, whole.DisplayName);
        collectionDiscountedObject?.SetActive(whole.IsDiscounted);
        return collectionContainerHeight;
    }

    // ---- opening and closing the window ----

    void OnInfoButtonClicked(GUIButton button)
    {
        // While the item is still moving, or with no item at all, the click does nothing but take
        // back the button's selected look.
        if (m_state != State.ItemVisible || m_currentItem is not { } item)
        {
            button.IsSelected = false;
            return;
        }
        if (button.IsSelected && item.Name.Contains("collection", StringComparison.OrdinalIgnoreCase))
            OrvikSDKManager.EventWithSwitchScreenAndType(item.Name + "_DETAIL", OrvikSDKManager.EventKind.CLICK, "");
        // CloseInfo does the closing and is the test as well: false means that the window was
        // closed, so this click opens it.
        if (!CloseInfo())
        {
            MoveDescription(m_infoHiddenDescriptionOffset + (infoWindow?.height ?? 0) + infoWindowTopPadding, infoExpandDuration);
            infoTransition?.Show();
            positiveStatObject?.SetActive(false);
            SetExpanded(true);
            GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
        }
        UserInteracted?.Invoke();
    }

    /// <summary>Closes the window. Returns false if it is closed already.</summary>
    public bool CloseInfo()
    {
        if (!m_isInfoExpanded) return false;
        MoveDescription(m_infoHiddenDescriptionOffset, infoContractDuration);
        Collapse();
        // Brings back what opening the window has hidden. Without a current item the comparison
        // with null is false, so the object stays off.
        positiveStatObject?.SetActive(m_currentItem?.statLines.Length > 0);
        return true;
    }

    void MoveDescription(float height, float seconds)
    {
        if (descriptionContainer is null) return;
        // A quick second click may come while the description still moves; the old tween would
        // otherwise pull it towards the other place.
        Tween.StopAll(descriptionContainer);
        // The height of the star tip is added here, so callers pass the offset without it.
        Tween.LocalPosition(descriptionContainer, new Vector3(0, height + unlockStarTipHeight, 0), seconds).Ease(infoExpandContractEaseType);
    }

    /// <summary>
    /// Hides the window at once without moving the description, which is why CloseInfo moves that
    /// itself.
    /// </summary>
    void Collapse()
    {
        infoTransition?.SnapHide();
        SetExpanded(false);
    }

    void SetExpanded(bool isExpanded)
    {
        // The flag is set before the check for the button, so it is right even without one.
        // Setting IsSelected below keeps the button in line when the window closes without a
        // click.
        m_isInfoExpanded = isExpanded;
        GUIUtils.SetSprite(infoButtonDirectionSprite, isExpanded ? infoButtonCollapseSpriteName : infoButtonExpandSpriteName);
        if (infoButton is null) return;
        infoButton.soundType = isExpanded ? ButtonSoundType.Back : ButtonSoundType.Normal;
        infoButton.IsSelected = isExpanded;
    }
}
