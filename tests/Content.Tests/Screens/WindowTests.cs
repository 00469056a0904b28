/*
 * Walks through the pages of the game and checks each one at four window sizes with
 * AllButtonsAreWithinReach, which looks for unreadable texts, hits the centre of buttons with the
 * pointer and compares them with what ReachedByKeys finds. Other tests follow the layout during a
 * ride frame by frame, or try single steps of the keys. Window size, control scheme and selection
 * are static state that the helpers change and leave changed, so the order of steps within a test
 * matters.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Half a screen, 4:3, 16:10 and 21:9: on each page the pointer finds all buttons, so do keys, and all texts can be read.</summary>
public sealed class WindowTests : GameTest
{
    public WindowTests()
    {
        // The same on each day, and one more button than on most: an egg on the map.
        Time.Clock = () => new DateTime(2027, 3, 20, 12, 0, 0);
        OpenGame();
        SaveGameManager.AddTokens(5);
        // Marks the intro of the map as already shown, before a test opens that page.
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        Seconds(1);
    }

    /// <param name="atLeast">So many buttons are there.</param>
    /// <param name="head">Its column is open: keys that lead beside one fold it.</param>
    void AllButtonsAreWithinReach(int atLeast, GUIButton? head = null)
    {
        var page = GUIScreenManager.CurrentScreen!.Name;
        // The last size stays in force when the method returns, so whatever a test does next
        // happens in a window of 2560 by 1080 until it sets another.
        foreach (var (width, height) in new[] { (960, 1080), (1024, 768), (1280, 800), (2560, 1080) })
        {
            (Platform.Width, Platform.Height) = (width, height);
            // A head that is already selected is not clicked again; ReachedByKeys has opened its
            // column once more at the end of the round before.
            if (head is { IsSelected: false }) Click(head);

            // The offer to be dug out does not last for long. On the map the keys have led to another place, whose page takes longer to come.
            Seconds(GUIScreenManager.CurrentScreen is GUIScreen_HubMainMissions ? 1.5f : 0.7f);
            Assert.Empty(Legible.Faults().Select(fault => $"{page}, {width} wide: {fault}"));
            // The list is made now, before the keys move the selection and perhaps fold a column,
            // so that the buttons are judged as the page first stood.
            var buttons = All<GUIButton>(includeInactive: false).Where(button => GUIScreenManager.IsInReach(button.Object)).ToList();
            // Without this minimum a page that has lost its buttons would pass, as the loop below
            // would have nothing to check.
            Assert.True(buttons.Count >= atLeast, $"{page} has {buttons.Count} buttons");
            var reached = ReachedByKeys(head);
            // The search with the keys has folded and opened the column many times; the pointer is
            // tried after it has had a second to settle.
            if (head is not null) Seconds(1);
            foreach (var button in buttons)
            {
                var what = $"{button.Object.Parent!.Name}/{button.Object.Name} on {page}, {width} wide";

                // The cabin may stand half in the picture. Rows of a list come when it is drawn.
                var centre = GUIButton.GetCenter(button.Object);
                // The pointer is kept at least 20 inside the left and right edges: in a window 960
                // wide a centre at -30 is tried at 20, and one at 1000 at 940. The height is left
                // as it is.
                var place = new Vector2(Math.Clamp(centre.X, 20, width - 20), centre.Y);
                // True for a button outside the column when something of an open column is hit in
                // its place. Such a button is excused from the pointer but not from the keys, and
                // so is one in a scroll view.
                var isBehindColumn = head is not null && button.Object.GetAbove<GUIColumn>() is null && UiInput.Hit(place)?.GetAbove<GUIColumn>() is not null;
                if (button.Object.GetAbove<ScrollView>() is null && !isBehindColumn)
                    Assert.True(UiInput.Hit(place) == button.Object, $"{UiInput.Hit(place)} covers {what}");

                // Esc leads back as well, and what the purse leads to is a tab of the shop.
                if (button is GUIButton_Back || button.navigation.priority < -1 || button.Object.GetAbove<GUIPiece_HubCoinCount>() is not null) continue;
                // A priority of -1 still has to be reached; from -2 downwards a button has been
                // passed over above.
                Assert.True(reached.Contains(button.Object), "No key leads to " + what);
            }
        }
    }

    /// <summary>
    /// Finds what the keys can reach by trying each direction from each button found so far. The
    /// list is both the queue and the memory of what has been seen: it grows while the loop runs,
    /// and the search ends when no step leads to anything new. If A leads down to B and B leads
    /// right to C, it grows from A to A, B and then to A, B, C.
    /// </summary>
    static List<SceneObject> ReachedByKeys(GUIButton? head)
    {
        UiInput.Scheme = ControlScheme.Controller;
        // The old selection is dropped first, so the search begins where the page itself puts a
        // player who has none. If nothing gets selected, the result is empty.
        UiInput.Selected = null;
        GUIButton.SelectDefault();
        var reached = new List<SceneObject>();
        if (UiInput.Selected is { } first) reached.Add(first);
        for (var i = 0; i < reached.Count; i++)
        {
            foreach (var way in Enum.GetValues<GUINavigationDir>())
            {
                // The step before may have folded the column, and its buttons could not be tried
                // then, so it is opened again before each step.
                if (head is { IsSelected: false }) GUIScreen.Get<GUIScreen_Title>()!.SetExpandedButton(head);
                // The step before has moved the selection away, so each direction starts again
                // from the same button.
                UiInput.Selected = reached[i];
                reached[i].Get<GUIButton>()!.Navigate(way, isRepeat: false);
                if (UiInput.Selected is { } next && !reached.Contains(next)) reached.Add(next);
            }
        }
        // Leaves the column open and the mouse in charge for the checks that follow; whoever needs
        // the controller afterwards has to set it again.
        if (head is not null) GUIScreen.Get<GUIScreen_Title>()!.SetExpandedButton(head);
        UiInput.Scheme = ControlScheme.Mouse;
        return reached;
    }

    /// <summary>
    /// Leaves the scheme at the mouse. To see the button really come, callers set the controller
    /// before they open the page.
    /// </summary>
    static void AWayBackComesWithTheMouse()
    {
        UiInput.Scheme = ControlScheme.Mouse;
        Seconds(1);
        Assert.True(All<GUIButton_Back>(includeInactive: false).Count > 0, "No button leads back from " + GUIScreenManager.CurrentScreen!.Name);
    }

    /// <summary>
    /// Waits a second after the click, so that the next step finds the new page and not the change
    /// to it.
    /// </summary>
    static void Click(GUIButton? button)
    {
        Road.Click(button);
        Seconds(1);
    }

    static void Back()
    {
        GUIScreenManager.Instance!.OnBack();
        Seconds(1);
    }

    [Fact]
    public void At_home()
    {
        // Somebody holds up its picture beside the bed.
        MissionManager.Instance!.mainMissions[1].IsNew = true;
        // The title is loaded anew after the place has been marked as new, so that the page comes
        // up with that already set.
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        AllButtonsAreWithinReach(8);
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        // Each entry names the head that opens a column, the button in that column that opens a
        // page, and how many buttons that page must have at least.
        foreach (var (head, panel, buttons) in new[]
        {
            (title.settingsButton, title.languages.button, 5), (title.settingsButton, title.generalSettings.button, 8),
                (title.settingsButton, title.info.button, 3),
            (title.profileButton, title.progress.button, 2), (title.profileButton, title.leaderboard.button, 4),
                (title.challengeButton, title.challenges.button, 8),
        })
        {
            AllButtonsAreWithinReach(8, head);
            // Going through the sizes may have left the head unselected, and the button of the
            // page is in its column.
            if (!head!.IsSelected) Click(head);
            UiInput.Scheme = ControlScheme.Controller;
            Click(panel);
            AWayBackComesWithTheMouse();
            AllButtonsAreWithinReach(buttons);
            Back();
        }
        Back();
        Click(GUIWorldHub.Instance!.hubButton!.Get<GUIButton>());
        WaitFor<GUIScreen_Hub>(3);
        Seconds(1.5f);
        AllButtonsAreWithinReach(8);
        foreach (var thing in GUIWorldHub.Instance.root!.GetAllBelow<GUIButton_PushHubScreen>())
        {
            UiInput.Scheme = ControlScheme.Controller;
            Click(thing);
            Seconds(3);
            AWayBackComesWithTheMouse();
            // The thing must have led to the very screen it names, or the checks would be about
            // another page.
            Assert.Equal(thing.screen!.Name, GUIScreenManager.CurrentScreen!.Name);
            AllButtonsAreWithinReach(1);
            // Some pages may need more than one step back. Five is the limit, so that a page that
            // does not let go cannot hold the test forever.
            for (var i = 0; i < 5 && GUIScreenManager.CurrentScreen is not GUIScreen_Hub; i++) Back();
            Seconds(1);
        }
    }

    [Fact]
    public void On_the_way()
    {
        Go();
        Mission.Instance!.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        AllButtonsAreWithinReach(7);
        Back();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(4);
        // Checked without a pause beforehand: the four sizes alone wait 4 times 0.7 s, which is
        // 2.8 s, and the page moves on by itself.
        AllButtonsAreWithinReach(1);
        WaitFor<GUIScreen_GameOver>(12);
        Seconds(1);
        AllButtonsAreWithinReach(1);
        Click(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        AllButtonsAreWithinReach(2);

        // The album lies over the list, and gives it back.
        Click(GUIScreen.Get<GUIScreen_GameOver>()!.photosButton);
        WaitFor<GUIScreen_HubPhotos>(3);
        Seconds(1);
        Back();
        WaitFor<GUIScreen_GameOver>(3);
        Seconds(1);
        AllButtonsAreWithinReach(2);

        // Five stars bring three things into the shop.
        foreach (var goal in Mission.Instance.challenges.Where(static goal => goal.RewardStars == 1).Take(5))
            SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
        GUIScreen_Rank.Show();
        SeeResults();
        AllButtonsAreWithinReach(5);
    }

    /// <summary>Score and way are read at a glance: they never leave their place for the hunter, and whoever rides is not hidden by them.</summary>
    [Theory]
    [InlineData(1280, 720), InlineData(1024, 768), InlineData(720, 900)]
    public void The_figures_stay_where_they_are_and_off_the_rider(int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        Go();
        Seconds(2);
        var figures = GUIPiece.Get<GUIPiece_GameScore>()!.pointsLabel!;
        // Measured after two seconds of riding; from here on the label may stray by no more than 1
        // in any frame.
        var place = figures.Object.Position;
        var corners = new Vector3[4];
        for (var i = 0; i < 8 * 60 && Player.Instance is { } rider; i++)
        {
            // Renewed in each frame, so that he is not caught while the hunter is held close
            // behind him.
            rider.InvulnerabilityTimer = 1;
            // After the first second the hunter is held 25 behind him. Move takes a distance and
            // not a place: with the rider at 100 and the hunter at 40, it is moved by 35 to 75.
            if (i > 60) Threat.Instance!.Move(new(rider.Object.Position.X - 25 - Threat.Instance.Object.Position.X, 0, 0));
            Frames(1);
            Assert.InRange(Vector3.Distance(place, figures.Object.Position), 0, 1);
            figures.GetWorldCorners(corners);
            // The score and the rider are seen by different cameras, so both are turned into
            // viewport coordinates before they are compared. Corner 0 is the lower left one and
            // corner 2 the upper right one.
            Vector3 from = Canvas.Camera!.WorldToViewport(corners[0]), to = Canvas.Camera.WorldToViewport(corners[2]);
            var seen = MainCamera.Instance!.Camera!.WorldToViewport(rider.Object.Position + Vector3.UnitY);
            Assert.False(seen.X > from.X && seen.X < to.X && seen.Y > from.Y && seen.Y < to.Y, $"He is behind the score after {i / 60f:0.0} s");
        }
        // The warning of the hunter has to be there at the end; otherwise the score would have had
        // nothing to give way to.
        Assert.True(GUIPiece.Get<GUIPiece_GameNotification>()!.threatVisibleTransition!.IsShowing);
    }

    [Theory]
    [InlineData(1280, 720), InlineData(1024, 768), InlineData(720, 900)]
    public void What_he_does_at_once_is_not_told_behind_the_goals(int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        Go();
        var goals = GUIPiece.Get<GUIPiece_GameChallengeList>()!;
        Seconds(1);
        goals.ShowForPause();
        var score = GUIPiece.Get<GUIPiece_GameScore>()!;
        score.AddStuntPoints(50, 1, "STUNT_BACKFLIP_1", false, static (_, _) => { });
        Seconds(0.8f);
        // The goals must still be open, or the comparison of places would prove nothing.
        Assert.True(goals.IsShowingList);
        Vector3[] list = new Vector3[4], words = new Vector3[4];
        goals.listWindow!.GetWorldCorners(list);
        score.stuntNode!.GetBelow<GUIGameScoreStunt>()!.nameText!.GetWorldCorners(words);
        // The words have to lie wholly below the list or wholly to its right. If their top is at
        // 300 and the bottom of the list at 320, that is enough; a place above it or to its left
        // does not count.
        Assert.True(words[2].Y < list[0].Y || words[0].X > list[2].X, $"{words[0]} to {words[2]} behind {list[0]} to {list[2]}");
    }

    /// <summary>Whichever of the two comes first or leaves first.</summary>
    [Fact]
    public void The_goat_speaks_below_the_score_to_beat()
    {
        (Platform.Width, Platform.Height) = (720, 900);
        Go();
        Seconds(4);
        var (goat, pennant) = (GUIPiece.Get<GUIPiece_Commentator>()!, GUIPiece.Get<GUIPiece_GameNotification>()!);
        // A score this high is not beaten within the few seconds of the test.
        pennant.SetTargetScores([new() { Score = 1_000_000, DisplayName = "Your best" }]);
        CommentManager.Instance!.ShowMessage(new CommentMessage { text = "CREDITS", expression = CommentExpression.Talk_Wide }, 8, false);
        Seconds(1);
        // The goat has been speaking for a second when the score comes. At 60 frames a second the
        // score changes to its form for the ride after 2 s and is told to leave after 3 s, and the
        // loop watches for 6 s in all.
        pennant.ShowForPause();
        for (var i = 0; i < 6 * 60; i++)
        {
            Player.Instance!.InvulnerabilityTimer = 1;
            if (i == 120) pennant.ShowForGame();
            if (i == 180) pennant.HideNotification();
            Frames(1);
            // Once the score is hidden there is nothing to overlap.
            if (pennant.targetScoreTransition is { IsHidden: true }) continue;
            var (words, score) = (Edges(goat.bubbleBackground!), Edges(pennant.targetScoreElement!.Object.GetBelow<Sprite>()!));
            Assert.True(words.Top < score.Bottom, $"{words} over {score} after {i / 60f:0.00} s");
        }

        // Takes the lowest and highest of the four corners, so their order does not matter.
        static (float Bottom, float Top) Edges(Widget widget)
        {
            var corners = new Vector3[4];
            widget.GetWorldCorners(corners);
            return (corners.Min(corner => corner.Y), corners.Max(corner => corner.Y));
        }
    }

    [Fact]
    public void At_the_lift()
    {
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubVersus>(), "versus"));
        WaitFor<GUIScreen_HubVersus>(3);
        Seconds(1);
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;

        // Alone, a host is selected first; then there is somebody to join.
        UiInput.Scheme = ControlScheme.Controller;
        Seconds(0.2f);
        Assert.Same(lobby.hostGameButton!.Object, UiInput.Selected);
        // A second network in memory, joined to the one of the game, broadcasts an advert on the
        // search port, and the lobby hears of a host called Ann.
        new MemoryNetwork("192.168.0.7", Platform.Network)
            .OpenDatagrams(0)!.Send(NetDiscoveryImpl_WiFi.WriteAdvert("Ann", ""), System.Net.IPAddress.Broadcast, NetManager.UDP_SEARCH_PORT);
        Seconds(0.2f);
        // The selection has to move by itself from the host button to the row of the new server.
        Assert.Equal("Ann", UiInput.Selected!.GetAbove<GUIElement_HubNetLobbyServer>()!.nameLabel!.text);
        AllButtonsAreWithinReach(4);
        foreach (var (panel, buttons) in new[] { (lobby.enterGameCodeButton, 2), (lobby.helpButton, 1) })
        {
            Click(panel);
            AWayBackComesWithTheMouse();
            AllButtonsAreWithinReach(buttons);
            Back();
        }
        Click(lobby.hostGameButton);
        Seconds(2);
        Assert.Equal(GUIScreen_HubVersus.State.Lobby, lobby.CurrentState);
        AllButtonsAreWithinReach(11);

        // Whoever wants to join anybody is asked nothing until it is clear that nobody is there.
        Back();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        // The mode has to be set before the change to the screen begins.
        lobby.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.AutoJoin);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(lobby, "versus"));
        WaitFor<GUIScreen_HubVersus>(3);
        Seconds(2);
        // Two seconds after arrival the search still goes on and the button for a code must be
        // away; three seconds later the choices have to be there.
        Assert.False(lobby.enterGameCodeButton!.IsActiveAndEnabled);
        Seconds(3);
        AllButtonsAreWithinReach(3);
    }

    /// <summary>What lies above or below is found in that direction, and not only on some way round.</summary>
    [Theory]
    [InlineData(1280, 720), InlineData(1024, 768), InlineData(720, 900)]
    public void Up_and_down_lead_to_what_one_sees_there(int width, int height)
    {
        (Platform.Width, Platform.Height) = (width, height);
        // Set before the title is loaded, so that the page comes up for somebody who has ridden
        // once.
        SaveGameManager.SetProperty("mission_run_count", 1);
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        // A dialog may have opened on top of the title; it is put away so that the buttons below
        // can be used.
        if (GUIScreenManager.TopDialog is { } calendar)
        {
            calendar.Hide();
            Seconds(1);
        }
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        var go = GUIPiece.Get<GUIPiece_CommonGoButton>()!.button!;
        var parcel = GUIPiece.Get<GUIPiece_GiftBagButton>()!.GetButton(GUIPiece_GiftBag.GiftType.LuxuryGiftBag)!;
        Assert.True(parcel.IsActiveAndEnabled);
        // Where the parcel lies depends on the shape of the window. With the go button at 300, a
        // parcel at 400 counts as above it and Up must lead there; one at 340 does not, and Up
        // must lead to the hub.
        var isAbove = GUIButton.GetCenter(parcel.Object).Y > GUIButton.GetCenter(go.Object).Y + 50;
        Leads(go, GUINavigationDir.Up, isAbove ? parcel.Object : GUIWorldHub.Instance!.hubButton!);

        Click(title.settingsButton);
        Click(title.generalSettings.button);
        foreach (var button in new[] { title.generalSettings.automaticPhotosButton, title.generalSettings.highQualityPhotosButton })
            Leads(button!, GUINavigationDir.Down, title.generalSettings.difficultyButton!.Object);
        Back();
        Click(title.profileButton);
        Click(title.versus.button);
        Leads(title.versus.hostGameButton!, GUINavigationDir.Up, title.versus.playerName!.nameEditButton!.Object);

        // Selects the start by hand and takes a single step, so a way round over other buttons
        // does not pass.
        static void Leads(GUIButton from, GUINavigationDir way, SceneObject to)
        {
            UiInput.Selected = from.Object;
            from.Navigate(way, isRepeat: false);
            Assert.Same(to, UiInput.Selected);
        }
    }

    [Fact]
    public void With_something_to_unwrap()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        // The rewards are added before the title is loaded, so that there is something to unwrap
        // when it comes.
        foreach (var place in MissionManager.Instance!.mainMissions) SaveGameManager.AddRewardItem(place.Name, 1);
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        var daily = ItemManager.Instance!.GetItem(Item_Product_Gift.Daily)!;
        var scarf = new SceneObject("scarf").Add<Reward_Item>();
        scarf.Item = ItemManager.Instance.GetItem("Item_Scarf_Gran");

        // Nothing is done to show this one: it must have opened by itself once the title was
        // there.
        Look<GUIPiece_NoviceAward>(2, static _ => { });
        AllButtonsAreWithinReach(9);
        Look<GUIPiece_GradeAward>(1, static grade => grade.Show());
        Look<GUIPiece_GiftList>(8, static list => list.Show());
        Look<GUIPiece_GiftPack>(2, inside => inside.Init(daily));
        Look<GUIPiece_BuySucessTip>(1, note => note.ShowText(daily));
        Look<GUIPiece_OrvikVideo>(3, static samovar => samovar.Show());
        var gifts = GUIPiece.Get<GUIPiece_Gift>()!;
        gifts.ShowGift(scarf, "a", "");
        Seconds(1);
        AllButtonsAreWithinReach(1);
        Click(gifts.NextButton);
        AllButtonsAreWithinReach(2);
        Back();

        // Each dialog has to be on top while it is checked, and is hidden again with a second to
        // go, so that it does not lie over the next one.
        void Look<T>(int buttons, Action<T> show) where T : GUIDialog
        {
            var page = GUIPiece.Get<T>()!;
            show(page);
            Seconds(1);
            Assert.Same(page, GUIScreenManager.TopDialog);
            AllButtonsAreWithinReach(buttons);
            page.Hide();
            Seconds(1);
        }
    }
}
