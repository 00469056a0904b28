/*
 * Keeps the rows of the friends panel in step with the online list, and handles selecting and
 * removing a friend. SetupFriends does the main work: it matches rows to people by id, adds and
 * removes rows, sorts them, and fits the background to their height. It runs when the panel is
 * opened, and again after a login or a change of the list while the panel is showing.
 * ShowFriendsOrWhyNot then picks what the player sees. SelectedFriend refers to a row, so it must
 * be cleared when that row goes.
 */
namespace Vornhale.Gui;

// The list of the player's friends. The title has no panel for it, as a page in the cabin shows them.
public sealed partial class GUIScreen_Title
{
    GUIElement_HubFriendsPlayer? SelectedFriend { get; set; }

    /// <summary>Fills the panel; the rows of friends who are still on the list stay.</summary>
    public void SetupFriends(bool resetScroll, bool hasLoaded)
    {
        if (OnlineManager.Instance is not { } online || friends.friendList is not { } list) return;
        // A copy, so that inserting the player's own entry does not change the list of the online
        // manager.
        List<OnlinePlayer> people = [.. online.FriendPlayers];
        if (online.Player is { id.Length: > 0 } own) people.Insert(0, own);
        foreach (var person in people)
        {
            if (list.FindElement<GUIElement_HubFriendsPlayer>(one => one.Player?.id == person.id) is not { } row)
            {
                if (list.AddElement<GUIElement_HubFriendsPlayer>() is not { } added) break;
                row = added;
                // Only new rows are wired up; doing this for reused rows too would attach the
                // handlers again at each refresh.
                GUIUtils.Listen(row.selectToggleButton, OnFriendSelectToggleButtonClicked);
                GUIUtils.Listen(row.removeButton, OnFriendRemoveButtonClicked);
                if (row.selectToggleButton is { } toggle) toggle.navigation.left = backButton?.Object;
            }
            row.Setup(person);
            row.IsSelected = false;
        }
        list.RemoveAllElements<GUIElement_HubFriendsPlayer>(row => !people.Exists(person => person.id == row?.Player?.id));
        // Has to follow the removal above, which may have taken the selected row. An index below 0
        // means that the row is gone.
        if (SelectedFriend is { } selected && list.FindElementIndex<GUIElement_HubFriendsPlayer>(row => row == selected) < 0) SelectedFriend = null;
        if (SelectedFriend is not null) SelectedFriend.IsSelected = true;
        list.SortElements<GUIElement_HubFriendsPlayer>((a, b) => a.CompareTo(b));
        list.UpdateElementPositions();

        // With a height of 300 and default offsets, the background becomes 230 + 300 = 530 high,
        // and the header sits 220 + 300 = 520 above the background's position.
        var height = (int)list.AccumulatedSizeOffset.Y;
        if (friends.friendListBackground is { } ground)
        {
            if (friends.friendListHeader is { } header)
                header.LocalPosition = ground.Object.LocalPosition + new System.Numerics.Vector3(0, friends.friendListHeaderOffset + height, 0);
            ground.height = friends.friendListBackgroundPadding + height;
        }
        // The player's own row is counted too, so a single row does not yet mean a friend.
        ShowFriendsOrWhyNot(online, list.ElementCount > 1, hasLoaded);
        if (resetScroll) friends.friendListScrollView?.ResetPosition();
        friends.friendListScrollView?.RestrictWithinBounds(instant: true);
    }

    /// <summary>
    /// Exactly one of the four transitions is made visible: friends come first, then loading, then
    /// an error, and last the note that there are none.
    /// </summary>
    void ShowFriendsOrWhyNot(OnlineManager online, bool hasFriends, bool hasLoaded)
    {
        // A caller that passes hasLoaded overrules the tasks, even if a lookup is still listed.
        var isLoading = !hasLoaded && (online.IsLoggingIn || online.FindTask<OnlineTask_LookupAccountFriends>() is not null
            || online.FindTask<OnlineTask_LookupFriendsById>() is not null);
        var result = online.IsLoggedIn ? online.LastFriendLookupError : online.LastLoginError;
        var hasFailed = result is not (OnlineClient.Result.OK or OnlineClient.Result.InProgress);
        friends.friendListTransition?.SetVisible(hasFriends, snap: false);
        friends.loadingFriendsTransition?.SetVisible(!hasFriends && isLoading, snap: false);
        friends.loadFriendsErrorTransition?.SetVisible(!hasFriends && !isLoading && hasFailed, snap: false);
        friends.noFriendsTransition?.SetVisible(!hasFriends && !isLoading && !hasFailed, snap: false);
        if (hasFailed)
            GUIUtils.SetTerm(friends.loadFriendsErrorReasonLabel, friends.loadFriendsErrorReasonText,
                GUIUtils.GetTermTranslation(OnlineClient.GetDisplayErrorMessage(result)));
    }

    void OnLoggedIn() => OnFriendPlayersChanged();

    void OnFriendPlayersChanged()
    {
        // A hidden panel can be skipped, because opening it fills it anyway.
        if (friends.transition is { IsShowing: true }) SetupFriends(resetScroll: false, hasLoaded: true);
    }

    void OnFriendSelectToggleButtonClicked(GUIButton button)
    {
        ResetIdleTime();
        // The player's own row cannot be selected. A second click on the selected row clears the
        // selection.
        if (friends.friendList?.FindElement<GUIElement_HubFriendsPlayer>(one => one.selectToggleButton == button) is not { IsLocalPlayer: false } row) return;
        if (SelectedFriend is { } old && old != row) old.IsSelected = false;
        row.IsSelected = !row.IsSelected;
        SelectedFriend = row.IsSelected ? row : null;
    }

    void OnFriendRemoveButtonClicked(GUIButton button)
    {
        ResetIdleTime();
        if (friends.friendList is not { } list || list.FindElement<GUIElement_HubFriendsPlayer>(one =>
            one.removeButton == button) is not { Player: { } friend } row) return;
        list.RemoveElement<GUIElement_HubFriendsPlayer>(one => one == row);
        SelectedFriend = null;
        SaveGameManager.RemoveFriend(friend.id);
        // SetupFriends builds its rows from this list, so a friend left in it would come back at
        // the next refresh.
        OnlineManager.Instance?.FriendPlayers.RemoveAll(one => one.id == friend.id);
        list.UpdateElementPositions();
    }
}
