/*
 * Drives the friends page of the profile and the score list after a ride, mostly by simulated keys
 * or pad buttons, and reads back selection, labels and error states. The constructor opens a game
 * whose server does not answer, so friends are put straight into the save game and into the
 * OnlineManager. Tests then call Open to reach the page, and Press to move on it. The last test
 * needs other servers and starts a new game for each.
 */
namespace Vornhale.Content.Tests;

/// <summary>Friends in the profile, by keys or pad alone.</summary>
public sealed class FriendsPageTests : GameTest
{
    readonly GUIScreen_HubProfile m_profile;

    /// <summary>
    /// The server is chosen before OpenGame, so the game starts with it. The profile belongs to
    /// this game: whoever calls NextGame has to fetch a new one.
    /// </summary>
    public FriendsPageTests()
    {
        // Nobody answers there.
        OnlineClient.ChosenServer = "https://example.org";
        OpenGame();
        m_profile = GUIScreen.Get<GUIScreen_HubProfile>()!;
    }

    /// <summary>
    /// The transition must accept the request, and another second passes after the screen is there,
    /// before a test looks at it or presses anything.
    /// </summary>
    void Open()
    {
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(m_profile, "profile"));
        WaitFor<GUIScreen_HubProfile>(4);
        Seconds(1);
    }

    /// <summary>
    /// The pause lets whatever the press has set off run its course before the next one.
    /// </summary>
    void Press(bool isPad, Key key, PadButton button)
    {
        Tap(isPad, key, button);
        Seconds(0.5f);
    }

    /// <summary>One of these is stored for him, by chance and whatever his language.</summary>
    [Theory]
    [InlineData("skier")]
    [InlineData("小雪人")]
    public void A_friend_without_a_name_is_somebody_in_the_readers_language(string stored)
    {
        // The friend is saved without a name while the list and the player both carry the stored
        // default, so neither row has a name that somebody chose.
        SaveGameManager.AddFriend("id", "");
        OnlineManager.Instance!.FriendPlayers.Add(new() { id = "id", name = stored, stars = 10 });
        OnlineManager.Instance.PlayerName = stored;
        Open();
        Road.Click(m_profile.friendsTab.tabButton);
        Seconds(1);
        var names = m_profile.Object.GetAllBelow<GUIElement_HubFriendsPlayer>().Select(row => row.playerNameLabel!.text).ToHashSet();
        // The names form a set, so a name in several rows counts once. The stored name must not
        // show up, and the next check wants it unchanged in the manager: only the display replaces
        // it.
        Assert.Equal(["Somebody", "You"], names.Order());
        Assert.Equal(stored, OnlineManager.Instance.PlayerName);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Keys_reach_every_friend_and_can_forget_him(bool isPad)
    {
        Platform.Devices.padConnected = isPad;
        for (var i = 0; i < 9; i++)
        {
            SaveGameManager.AddFriend("id" + i, "");
            // The stars fall from 10 to 2, so id8 has the fewest of all friends and stands last
            // among them.
            OnlineManager.Instance!.FriendPlayers.Add(new() { id = "id" + i, name = "Friend " + i, stars = 10 - i });
        }
        Open();
        Assert.True(m_profile.friendsTab.tabButton!.Object.IsActive);

        // To its tab, and down through the list to the last but one: behind him comes the player.
        for (var i = 0; i < 12 && UiInput.Selected != m_profile.friendsTab.tabButton.Object; i++)
            Press(isPad, i < 3 ? Key.Up : Key.Right, i < 3 ? PadButton.Up : PadButton.Right);
        // The loop stops as soon as the tab is selected, after at most three presses up and nine
        // to the right. Without this check a tab out of reach would only show up later as a wrong
        // row.
        Assert.Equal(m_profile.friendsTab.tabButton.Object, UiInput.Selected);
        Press(isPad, Key.Return, PadButton.Action1);
        Assert.True(m_profile.friendsTab.friendListTransition!.IsShown);
        // Nine presses for nine friends: the first leaves the tab for id0, so the ninth has to
        // stand on id8.
        for (var i = 0; i < 9; i++) Press(isPad, Key.Down, PadButton.Down);
        var last = UiInput.Selected!.GetAbove<GUIElement_HubFriendsPlayer>()!;
        Assert.Equal("id8", last.Player!.id);

        // The first confirmation only selects the row, and the second one on the same row forgets
        // the friend.
        Press(isPad, Key.Return, PadButton.Action1);
        Assert.True(last.IsSelected);
        Press(isPad, Key.Return, PadButton.Action1);
        Assert.DoesNotContain(SaveGameManager.Friends, friend => friend.id == "id8");
        // The row that held the selection is gone now. The next press must still find another row,
        // or whoever has no mouse would be stuck.
        Press(isPad, Key.Down, PadButton.Down);
        Assert.NotNull(UiInput.Selected?.GetAbove<GUIElement_HubFriendsPlayer>());
    }

    [Fact]
    public void Keys_begin_with_the_way_on_and_reach_the_scores_of_others()
    {
        GUIScreenManager.SetScreen<GUIScreen_GameOver>();
        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        Seconds(1);
        result.Setup(30_000, 1200, 87, Mission.Instance!.MissionId, SaveGameManager.GenerateLeaderboardEntry("", "me", 30_000, Difficulty.Hard, ""), 0);
        Seconds(1.5f);
        // The test selects nothing itself, so the three presses start from what the screen has
        // chosen. They must end in the scores of friends, with the error showing because the
        // server does not answer.
        Press(false, Key.Return, default);
        Press(false, Key.Up, default);
        Press(false, Key.Return, default);
        Seconds(1);
        var list = result.leaderboardRef!.GetInstance<GUILeaderboard>()!;
        Assert.Equal((LeaderboardScope.Friends, true), (list.LeaderboardScope, list.errorObject!.IsActive));
        Press(false, Key.Down, default);
        Assert.Equal(result.nextButton!.Object, UiInput.Selected);
    }

    [Fact]
    public void A_server_that_is_away_is_told_and_none_has_no_page()
    {
        // The tab is chosen before the page opens, so no click is needed. Two seconds later the
        // loading sign must have given way to the error.
        m_profile.SetCurrentTab(m_profile.friendsTab);
        Open();
        Seconds(1);
        Assert.Equal((true, false), (m_profile.friendsTab.errorTransition!.IsShown, m_profile.friendsTab.loadingTransition!.IsShown));

        // The paper comes all the same.
        OnlineManager.Instance!.LoadNews(true);
        Seconds(1);
        Assert.NotEmpty(OnlineManager.Instance.NewsItems);

        // Outside the house it has to be secure.
        var friends = OpenWith("http://example.org").friendsTab;
        Click(friends.tabButton);
        Seconds(1);
        Assert.Equal((true, GUIUtils.GetTermTranslation("ERROR_CODE")
            .Replace("{0}", GUIUtils.GetTermTranslation("ONLINE_ERROR_SERVERNOTSECURE"), StringComparison.Ordinal)),
            (friends.errorTransition!.IsShown, friends.errorReasonLabel!.text));
        // With an empty server address the tab is not even active, so there is no page that could
        // show an error.
        Assert.False(OpenWith("").friendsTab.tabButton!.Object.IsActive);

        // Ends the running game and opens another, because the server has to be chosen before the
        // game starts. The new profile is returned, as m_profile still belongs to the first game.
        GUIScreen_HubProfile OpenWith(string server)
        {
            NextGame();
            OnlineClient.ChosenServer = server;
            OpenGame();
            var profile = GUIScreen.Get<GUIScreen_HubProfile>()!;
            GUIScreen_HubScreenTransition.TransitionTo(profile, "profile");
            WaitFor<GUIScreen_HubProfile>(4);
            return profile;
        }
    }
}
