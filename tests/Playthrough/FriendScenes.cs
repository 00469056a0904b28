/*
 * Tries the friends, score, settings, news and letter screens against a server process that
 * belongs to the scene object. OpenTitle points the client at it and starts the game; the scenes
 * then put people on the server with Invite, open a screen and look at what arrives. Answers come
 * from another process, so they are awaited with Until, while plain steps give the screens time to
 * move. Dispose ends the server before the base cleans up.
 */
using Vornhale.Desktop;

namespace Vornhale.Playthrough;

/// <summary>The player's friends, as the small server knows them.</summary>
public sealed class FriendScenes : SceneTest
{
    readonly ServerProcess m_server = new();

    void OpenTitle()
    {
        GUIScreen_Tutorials.SkipIntro();
        // Chosen before the scene is placed, so that the game starts out with this server and no
        // other.
        OnlineClient.ChosenServer = m_server.Address;
        Showcase.Place("Scenes/Start");
        WaitFor<GUIScreen_Title>(4);
        Stage.Step(2);
    }

    [Scene]
    public void Friends_stand_in_the_profile()
    {
        OpenTitle();
        OnlineManager.Instance!.PlayerName = "Frida";
        var profile = GUIScreen.Get<GUIScreen_HubProfile>()!;
        // The tab is set before the screen opens, so the profile comes up with the friends in
        // front.
        profile.SetCurrentTab(profile.friendsTab);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(profile, "profile"));
        WaitFor<GUIScreen_HubProfile>(4);
        GameTest.Until(() => profile.friendsTab.noFriendsTransition!.IsShown);
        PictureInEveryWindow("nobody");

        // Among them are a long name, one with colour markup, one in Chinese and an empty one,
        // each of which has to fit in a row.
        var people = new (string, string, int)[]
        {
            ("Bartholomew the Second of", "avatar_walrus", 143), ("Ann", "avatar_penguin", 60), ("[ff0000]Red", "avatar_hen", 12), ("小雪人", "avatar_goat", 9),
            ("Eve", "avatar_yeti", 3), ("Max", "nobody", 2), ("", "avatar_hen", 0),
        };
        // What Invite returns goes straight into the save, so that the server and the player know
        // the same person.
        foreach (var (name, portrait, stars) in people) SaveGameManager.AddFriend(m_server.Invite(name, portrait, stars), name);
        OnlineManager.Instance.LookupFriends();
        // The list has one row more than there are friends: 8 for these seven, and 7 again once
        // Ann is gone.
        GameTest.Until(() => profile.friendsTab.friendList!.ElementCount == people.Length + 1);
        var ann = profile.friendsTab.friendList!.FindElement<GUIElement_HubFriendsPlayer>(row => row.Player!.name == "Ann")!;
        Click(ann.selectToggleButton);
        Stage.Step(1);
        PictureInEveryWindow("friends");

        // Forgotten, she is gone for good.
        Press(ann.removeButton);
        // Asks the server again, since a row that vanished only on the screen would come back with
        // the answer.
        OnlineManager.Instance.LookupFriends();
        GameTest.Until(() => !OnlineManager.Instance.FriendPlayers.Exists(friend => friend.name == "Ann")
            && profile.friendsTab.friendList.ElementCount == people.Length);
    }

    [Scene]
    public void Their_scores_stand_beside_his_own()
    {
        const string Mountain = "Mission_Main_FrostPeaks";
        OpenTitle();
        foreach (var (name, score) in new[] { ("Bartholomew the Second of", 1_234_567), ("Ann", 60_100), ("[ff0000]Red", 12_000) })
            SaveGameManager.AddFriend(m_server.Invite(name, "avatar_walrus", 5, Mountain, score), name);
        // The strangers are never added as friends, so the two scopes differ. Their scores run
        // from 0 to 108,900, which puts Ann's 60,100 between Stranger 8 with 57,600 and Stranger 9
        // with 72,900.
        for (var i = 0; i < 12; i++) m_server.Invite("Stranger " + i, "avatar_yeti", 5, Mountain, 900 * i * i);
        OnlineManager.Instance!.LookupFriends();
        GameTest.Until(() => OnlineManager.Instance.FriendPlayers.Count == 3);

        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Click(title.profileButton);
        Stage.Step(1);
        Click(title.leaderboard.button);
        Stage.Step(1);
        PictureInEveryWindow("scores.title");
        Choose(title.leaderboard.leaderboardRef, "friends");
        Choose(title.leaderboard.leaderboardRef, "all");

        SaveGameManager.AddTokens(5);
        var cabinet = GUIScreen.Get<GUIScreen_HubEventMissions>()!;
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(cabinet, "events"));
        WaitFor<GUIScreen_HubEventMissions>(4);
        Stage.Step(2);
        Click(cabinet.leaderboardsTab.button);
        Stage.Step(1);
        Picture("scores.cabinet");

        GUIScreenManager.SetScreen<GUIScreen_GameOver>();
        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        Stage.Step(0.5);
        // The same score goes into the result and the entry; 30,000 falls between Stranger 5 with
        // 22,500 and Stranger 6 with 32,400.
        result.Setup(30_000, 1200, 87, Mountain,
            SaveGameManager.GenerateLeaderboardEntry("avatar_skier", SaveGameManager.LocalPlayerName, 30_000, Difficulty.Hard, ""), 0);
        Stage.Step(1.5);
        Click(result.submitButton!);
        Click(result.submitButton!);
        Stage.Step(1);
        PictureInEveryWindow("scores.result");
        Choose(result.leaderboardRef, "result.friends");

        void Choose(PrefabReference? place, string name)
        {
            var list = place!.GetInstance<GUILeaderboard>()!;
            // Only "all" picks the global scope; any other name, such as "result.friends", picks
            // the friends and serves to name the picture.
            Click((name == "all" ? list.globalScopeButton : list.friendsScopeButton)!);
            // The wait ends with the first entry; the second after it lets the list settle for the
            // picture.
            GameTest.Until(() => list.entryList!.ElementCount > 0);
            Stage.Step(1);
            Picture("scores." + name);
        }
    }

    [Scene]
    public void A_server_that_is_away_is_told_where_one_looks_for_friends()
    {
        // Killed before the title opens, so the client is given an address where nobody answers
        // from the start.
        m_server.Kill();
        OpenTitle();
        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        radio.SetCurrentTab(radio.onlineSettingsTab);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(radio, "settings"));
        WaitFor<GUIScreen_HubSettings>(4);
        GameTest.Until(() => radio.onlineSettingsTab.serverErrorTransition!.IsShown);
        PictureInEveryWindow("radio");
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubNews>(), "news"));
        WaitFor<GUIScreen_HubNews>(4);
        // The news page must still come up without a server, whereas the settings show the error.
        GameTest.Until(() => GUIScreen.Get<GUIScreen_HubNews>()!.newsTransition!.IsShown);
        Stage.Step(1);
        Picture("paper");
    }

    [Scene]
    public void A_long_letter_has_room()
    {
        OpenTitle();
        var letter = GUIScreen.Get<GUIScreen_HubSupport>()!;
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(letter, "news"));
        WaitFor<GUIScreen_HubSupport>(4);
        Stage.Step(1);
        Click(letter.categoryList!.GetElementAt<GUIElement_HubSupportCategory>(3)!.button);
        Stage.Step(1);
        letter.bodyInput!.Value = "Dear editor,\n\nthe goat has eaten my left ski.";
        Stage.Step(0.2);
        Picture("letter.short");
        // Added to the short letter rather than put in its place, so the check at the end covers
        // both parts.
        letter.bodyInput.Value += "\n\n"
            + string.Concat(Enumerable.Repeat("He also ate the receipt, and the man who came to look at the receipt is missing a glove. ", 9));
        Stage.Step(0.2);
        PictureInEveryWindow("letter.full");
        Click(letter.sendButton);
        GameTest.Until(() => letter.CurrentState == GUIScreen_HubSupport.State.Sent);
        // Single fails unless exactly one letter has arrived. The text is trimmed because the
        // repeated sentence leaves a space at its end.
        Assert.Contains(letter.bodyInput.Value.Trim(), File.ReadAllText(Directory.GetFiles(Path.Combine(m_server.Folder, "letters")).Single()));
    }

    public override void Dispose()
    {
        // Goes first, while the rest of the scene still stands.
        m_server.Dispose();
        base.Dispose();
    }
}
