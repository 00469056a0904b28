/*
 * Turns the shop's state changes into what players see, and routes Back and the requirement
 * prompts through the same state machine. Entering a state shows or hides the overlay and the
 * prompts, while the update ends the timed tab states and hands out waiting rewards once a tab is
 * visible. A question opens only from TabVisible, and closing it leads back there. The item prompt
 * reads the item and collection that OnNeedItem stores, so they have to be set before the state
 * changes.
 */
namespace Vornhale.Gui;

// The states of the shop, and the questions that open in front of it.
public sealed partial class GUIScreen_HubShop
{
    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.Closed or State.ShowingTab or State.TabVisible or State.Closing: overlayTransition?.Hide(); break;
            case State.GetCoins: GUIPiece.Get<GUIPiece_HubGetCoins>()?.ShowCoinOrToken(false, null); break;
            case State.NeedRank: AskForRank(); break;
            case State.NeedItem: AskForItem(); break;
        }
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        switch (state)
        {
            case State.ShowingTab when realTime > tabShowDuration: m_stateMachine.SetState(State.TabVisible, false); break;
            case State.HidingTab when realTime > tabShowDuration: ShowTab(); break;
            case State.TabVisible when Get<GUIScreen_HubGift>() is { } gifts:
                // Ad rewards go first. Gift rewards wait for a later update in which no ad reward
                // is pending.
                if (AdManager.HasPendingRewards()) gifts.ShowPendingAdRewards(false);
                else if (GUIScreen_HubGift.HasPendingRewards()) gifts.ShowPendingRewards();
                break;
        }
    }

    public override bool OnBack()
    {
        if (itemPedestal is { LockUserInput: true }) return false;
        switch (m_stateMachine.State)
        {
            // The state is not changed here: the piece's Hiding event calls OnGetCoinsHiding,
            // which returns to TabVisible.
            case State.GetCoins: GUIPiece.Get<GUIPiece_HubGetCoins>()?.Hide(); break;
            case State.NeedRank or State.NeedItem: ClosePrompt(); break;
            case State.TabVisible:
                // Back closes an open info window first, and leaves the shop only if there was
                // none to close.
                if (itemPedestal?.CloseInfo() != true) Close();
                return true;
            default: return true;
        }
        UiInput.Selected = itemPedestal?.GetActiveButton();
        return true;
    }

    // ---- the shop's own questions ----

    void OnNeedMoreCoins() => Ask(State.GetCoins);

    void OnNeedRank() => Ask(State.NeedRank);

    void OnNeedItem(Item item, Item_Collection? collection)
    {
        (m_itemRequirementItem, m_itemRequirementCollection) = (item, collection);
        Ask(State.NeedItem);
    }

    void Ask(State question)
    {
        // A question is dropped while a tab is moving, another question is open or the shop is
        // closing.
        if (m_stateMachine.State == State.TabVisible) m_stateMachine.SetState(question, false);
    }

    /// <summary>Goes back to the list when the question about coins closes.</summary>
    void OnGetCoinsHiding()
    {
        // The stage's buy button opens the same piece without leaving TabVisible, and a hide
        // during closing must not bring the list back.
        if (m_stateMachine.State == State.GetCoins) m_stateMachine.SetState(State.TabVisible, false);
    }

    void AskForRank()
    {
        overlayTransition?.Show();
        if (rankRequirementRankLabel is not null && m_currentItemElement?.Item is { } item)
            rankRequirementRankLabel.text = item.requirements.rank.ToString(Localisation.NumberFormat);
        rankRequirementTransition?.Show();
        SoundManager.Instance?.PlayRandomSound(rankRequirementSounds, SoundGroup.UI);
        UiInput.Selected = rankRequirementBackButton?.Object;
    }

    void AskForItem()
    {
        overlayTransition?.Show();
        // The names have to be filled in before SetTerm, which puts the item's label text into the
        // sentence.
        ShowIconAndName(m_itemRequirementItem, itemRequirementItemIconSrite, itemRequirementItemNameLabel);
        ShowIconAndName(m_itemRequirementCollection, itemRequirementCollectionItemIconSrite, itemRequirementCollectionItemNameLabel);
        GUIUtils.SetTerm(itemRequirementLabel, itemRequirementTerm, itemRequirementItemNameLabel?.text);
        itemRequirementTransition?.Show();
        SoundManager.Instance?.PlayRandomSound(itemRequirementSounds, SoundGroup.UI);
        UiInput.Selected = itemRequirementItemButton?.Object;
    }

    /// <summary>
    /// A null item leaves the icon and the label as they are.
    /// </summary>
    static void ShowIconAndName(Item? item, Sprite? icon, Label? label)
    {
        if (item is null) return;
        GUIUtils.SetSprite(icon, item.iconName);
        GUIUtils.SetTerm(label, item.DisplayName);
    }

    void ClosePrompt()
    {
        overlayTransition?.Hide();
        rankRequirementTransition?.Hide();
        itemRequirementTransition?.Hide();
        m_stateMachine.SetState(State.TabVisible, false);
    }

    void OnItemRequirementButtonClicked(GUIButton button)
    {
        // Clicks count only while the prompt is showing. ClosePrompt then runs first, so the shop
        // is back in TabVisible before another item or screen is chosen.
        if (itemRequirementTransition is not { IsShowing: true }) return;
        ClosePrompt();
        if (button == itemRequirementCollectionButton)
        {
            SelectItem(m_itemRequirementCollection);
        }
        else if (m_itemRequirementItem is Mission mission)
        {
            if (Get<GUIScreen_HubMainMissions>() is not { } map) return;
            map.SelectMission(mission);
            GUIScreen_HubScreenTransition.TransitionTo(map, "map");
        }
        else
        {
            SelectItem(m_itemRequirementItem);
        }
    }
}
