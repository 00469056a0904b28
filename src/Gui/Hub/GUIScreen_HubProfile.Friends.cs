/*
 * Keeps the friends list in step with the online manager and shows a list, loading, error or
 * no-friends page. Selecting the tab starts a look-up and draws what is known so far;
 * OnFriendPlayersChanged and StopWaitingForFriends draw it again later. UpdateFriendsTab rebuilds
 * m_people and matches the rows to it by id, so FriendPlayers has to be changed before it is
 * called. m_selectedFriend holds the one selected row and is checked again at each redraw.
 */
namespace Vornhale.Gui;

// The list of the player's friends, which includes the player.
public sealed partial class GUIScreen_HubProfile
{
    GUIElement_HubFriendsPlayer? m_selectedFriend;

    readonly List<OnlinePlayer> m_people = [];

    void OnFriendsTabSelected()
    {
        // Asked for first, so that IsLoadingFriends can already see the look-up when the page is
        // chosen.
        OnlineManager.Instance?.LookupFriends();
        UpdateFriendsTab(resetScroll: true, hasLoaded: false);
    }

    void OnFriendsTabDeselected() => m_selectedFriend = null;

    void OnLoggedIn() => OnFriendPlayersChanged();

    void OnFriendPlayersChanged()
    {
        if (m_currentTab == friendsTab) UpdateFriendsTab(resetScroll: false, hasLoaded: true);
    }

    void UpdateFriendsTab(bool resetScroll, bool hasLoaded)
    {
        if (OnlineManager.Instance is not { } online || friendsTab.friendList is not { } list) return;
        m_people.Clear();
        // The player is in the list too, so a list with one row means no friends. That is why
        // ElementCount is compared with 1.
        m_people.Add(online.Player);
        m_people.AddRange(online.FriendPlayers);
        foreach (var person in m_people)
        {
            var row = list.FindElement<GUIElement_HubFriendsPlayer>(one => one.Player?.id == person.id) ?? AddRow(list);
            row?.Setup(person);
            // Clears the mark on each row, as m_selectedFriend alone decides; its row is marked
            // again below, after the removals.
            if (row is not null) row.IsSelected = false;
        }
        list.RemoveAllElements<GUIElement_HubFriendsPlayer>(row => !m_people.Exists(person => person.id == row?.Player?.id));
        if (m_selectedFriend is { } selected)
        {
            // Must follow the removal, so that a row that has just gone is not kept as the
            // selected one.
            if (list.FindElementIndex<GUIElement_HubFriendsPlayer>(row => row == selected) < 0) m_selectedFriend = null;
            else selected.IsSelected = true;
        }
        list.SortElements<GUIElement_HubFriendsPlayer>((a, b) => a.CompareTo(b));
        list.UpdateElementPositions();
        // With a padding of 20, a spacing of 80 and three people, the height is 260.
        if (friendsTab.friendListBackground is not null)
            friendsTab.friendListBackground.height = friendsTab.friendListBackgroundPadding + (int)(list.spacing * m_people.Count);
        // With hasLoaded true, the loading page is not shown even while a task is still found.
        ShowFriendsPage(online, list.ElementCount > 1, !hasLoaded && IsLoadingFriends(online));
        if (resetScroll) friendsTab.scrollView?.ResetPosition();
        friendsTab.scrollView?.RestrictWithinBounds(instant: true);
    }

    /// <summary>Ends the wait when nothing is under way any more: a login that failed is not reported, and neither is a look-up that never began.</summary>
    void StopWaitingForFriends()
    {
        if (m_currentTab == friendsTab && friendsTab.loadingTransition is { IsShowing: true } && OnlineManager.Instance is { } online
            && !IsLoadingFriends(online))
            UpdateFriendsTab(resetScroll: false, hasLoaded: true);
    }

    GUIElement_HubFriendsPlayer? AddRow(GUIElementList list)
    {
        if (list.AddElement<GUIElement_HubFriendsPlayer>() is not { } row) return null;

        GUIUtils.Listen(row.selectToggleButton, OnFriendSelectToggleButtonClicked);
        GUIUtils.Listen(row.removeButton, OnFriendRemoveButtonClicked);
        return row;
    }

    static bool IsLoadingFriends(OnlineManager online) =>
        online.IsLoggingIn || online.FindTask<OnlineTask_LookupAccountFriends>() is not null || online.FindTask<OnlineTask_LookupFriendsById>() is not null;

    void ShowFriendsPage(OnlineManager online, bool hasFriends, bool isLoading)
    {
        // Without a login the look-up's result says nothing, so the login's is used.
        var result = online.IsLoggedIn ? online.LastFriendLookupError : online.LastLoginError;
        var hasFailed = result is not (OnlineClient.Result.OK or OnlineClient.Result.InProgress);
        // Exactly one of the four pages is visible, in the order friends, loading, error, none. A
        // failure while friends are known still shows the list.
        friendsTab.friendListTransition?.SetVisible(hasFriends, snap: false);
        friendsTab.loadingTransition?.SetVisible(!hasFriends && isLoading, snap: false);
        friendsTab.errorTransition?.SetVisible(!hasFriends && !isLoading && hasFailed, snap: false);
        friendsTab.noFriendsTransition?.SetVisible(!hasFriends && !isLoading && !hasFailed, snap: false);
        if (hasFailed)
            GUIUtils.SetTerm(friendsTab.errorReasonLabel, friendsTab.errorReasonText, GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(result)));
    }

    void OnFriendSelectToggleButtonClicked(GUIButton button)
    {
        if (friendsTab.friendList?.FindElement<GUIElement_HubFriendsPlayer>(one => one.selectToggleButton == button) is not { } row) return;
        // Only one row is selected at a time. Clicking the selected row again clears the
        // selection.
        if (m_selectedFriend is { } old && old != row) old.IsSelected = false;
        row.IsSelected = !row.IsSelected;
        m_selectedFriend = row.IsSelected ? row : null;

        // With keys, the button that removes this friend is selected next.
        if (row.IsSelected && UiInput.Scheme != ControlScheme.Mouse && row.removeButton is { Object.IsActive: true } remove) UiInput.Selected = remove.Object;
    }

    void OnFriendRemoveButtonClicked(GUIButton button)
    {
        if (friendsTab.friendList is not { } list
            || list.FindElement<GUIElement_HubFriendsPlayer>(one => one.removeButton == button) is not { Player: { } friend } row) return;
        list.RemoveElement<GUIElement_HubFriendsPlayer>(one => one == row);
        m_selectedFriend = null;
        SaveGameManager.RemoveFriend(friend.id);
        // Has to happen before UpdateFriendsTab, which would otherwise add the row again from
        // FriendPlayers.
        OnlineManager.Instance?.FriendPlayers.RemoveAll(one => one.id == friend.id);

        // Lays out the list again, or says that nobody is left. For keys, selects the first row or, without any friends, the tab.
        UpdateFriendsTab(resetScroll: false, hasLoaded: true);
        if (UiInput.Scheme != ControlScheme.Mouse)
            UiInput.Selected = list.ElementCount > 1 ? list.FindElement<GUIElement_HubFriendsPlayer>(_ => true)?.selectToggleButton?.Object
                : friendsTab.tabButton?.Object;
    }

    /// <summary>Opens the settings page with the accounts, as linking an account from another service brings its friends along.</summary>
    void OnNoFriendsAccountsButtonClicked(GUIButton button)
    {
        if (Get<GUIScreen_HubSettings>() is not { } settings) return;
        // The tab is set first, so that the settings open on it.
        settings.SetCurrentTab(settings.onlineSettingsTab);
        GUIScreen_HubScreenTransition.TransitionTo(settings, "settings");
    }
}
