/*
 * Drives the title screen with simulated clicks, keys and pad presses, and checks which panels,
 * screens and notices follow. The constructor fixes the clock, opens the game and fetches the
 * title, so a test starts from a settled screen. Tests then write straight to shared managers such
 * as SaveGameManager and MissionManager, act through Click, Open or Tap, and read the result from
 * the same live objects. Time passes just when a helper runs frames, so a change of screen needs
 * WaitFor, and mostly another second, before its state can be read.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What the title and its panels lead to.</summary>
public sealed class TitleTests : GameTest
{
    /// <summary>
    /// Fetched once and still used after a test has left for another screen and come back. It
    /// belongs to the game opened by the constructor, so a test that calls NextGame must not go on
    /// using it.
    /// </summary>
    readonly GUIScreen_Title m_title;

    public TitleTests()
    {
        // Set before OpenGame, so that code reading the date during the start already gets noon on
        // 20 January 2027.
        Time.Clock = () => new DateTime(2027, 1, 20, 12, 0, 0);
        OpenGame();
        Seconds(1);
        // The second run above gives the title time to appear. The exclamation mark checks nothing
        // at run time, so a missing title would surface as a null reference in the first test that
        // uses the field.
        m_title = GUIScreen.Get<GUIScreen_Title>()!;
    }

    /// <summary>
    /// Runs a second after the press, so that callers read the state after short transitions. A
    /// press that leads to another screen still needs WaitFor, since loading may take longer.
    /// </summary>
    static void Click(GUIButton? button)
    {
        Road.Click(button);
        Seconds(1);
    }

    void Open(GUIButton? head, GUIButton? panel)
    {
        // A click on a head that is already selected closes its column again, and the panel's
        // button with it. That is why an open column is left alone here.
        if (!head!.IsSelected) Click(head);
        Click(panel);
    }

    [Fact]
    public void The_penguin_praises_what_can_still_be_bought()
    {
        var places = MissionManager.Instance!.mainMissions;
        // Inactive objects are included, so the sign is found even while it has nothing to show.
        var sign = GUIWorldHub.Instance!.Object.GetBelow<GUITitleNotification_Mission>(includeInactive: true)!;
        // Two places are new at once, so that buying the first leaves a second one for the sign to
        // move on to.
        places[1].IsNew = places[2].IsNew = true;
        ComeHome();
        Assert.Equal((true, places[1].IconName), (sign.IsShowing, sign.itemSprite!.spriteName));
        // Owning places[1] takes it out of the running although its IsNew is still true, so the
        // next visit has to show the icon of places[2].
        SaveGameManager.AddRewardItem(places[1].Name, 1);
        ComeHome();
        Assert.Equal((true, places[2].IconName), (sign.IsShowing, sign.itemSprite.spriteName));

        // Whoever rides off from the map comes past him, too.
        Click(sign.button);
        WaitFor<GUIScreen_HubMainMissions>(4);
        Seconds(1);
        GUIScreenManager.SetScreen<GUIScreen_GameLoad>();
        WaitFor<GUIScreen_Game>(4);
        // The ride was reached through the map and not straight from the title, and the sign must
        // be hidden on that road as well.
        Assert.False(sign.transition!.IsShowing);
        // Now places[1] is owned and places[2] is no longer new, so nothing is left to offer and
        // the sign has to stay away on the next visit.
        places[2].IsNew = false;
        ComeHome();
        Assert.False(sign.IsShowing || sign.transition!.IsShowing);

        // Goes through GUIScreen_TitleLoad even when the title is already showing, so the title is
        // entered afresh and the sign has to choose again from the current state.
        static void ComeHome()
        {
            GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
            Seconds(1);
            WaitFor<GUIScreen_Title>(4);
            Seconds(1);
        }
    }

    [Fact]
    public void A_goal_is_skipped_by_buying_its_own_star()
    {
        Open(m_title.challengeButton, m_title.challenges.button);
        var rows = m_title.challenges.challengeList!;
        // The goals are taken before one of them is completed. Index 1 stands for the same goal in
        // this list and in the rows, which the check of the shop's star relies on.
        var (goals, second) = (Mission.Instance!.GenerateChallengeList(), rows.GetElementAt<GUIElement_HubChallenge>(1)!);
        Click(second.skipButton);
        WaitFor<GUIScreen_HubShop>(4);
        Seconds(1);
        Assert.Equal(goals[1], Assert.IsType<Item_ChallengeStar>(GUIScreen.Get<GUIScreen_HubShop>()!.itemPedestal!.CurrentItem).Challenge);
        // Completes the goal directly, without paying for the star, because the check below
        // concerns the row and not the purchase.
        goals[1].Complete();

        // Back home its row is gone.
        GUIScreenManager.SetScreen<GUIScreen_Title>();
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        Open(m_title.challengeButton, m_title.challenges.button);
        // Rows are counted anew after the panel was reopened, and their goals are compared instead
        // of their positions, since later goals may have moved up.
        Assert.DoesNotContain(goals[1], Enumerable.Range(0, rows.ElementCount).Select(i => rows.GetElementAt<GUIElement_HubChallenge>(i)!.Objective));
    }

    /// <summary>Whoever comes back from elsewhere knows again what he plays.</summary>
    [Fact]
    public void Back_from_where_a_drawing_leads_the_name_of_the_game_stands_there_again()
    {
        TutorialManager.Instance!.MarkPageSetViewed(TutorialManager.Instance.pageSets.Find(pages => pages.name == "map")!);
        GUIScreenManager.PushScreen<GUIScreen_Tutorials>();
        WaitFor<GUIScreen_Tutorials>(2);
        Seconds(2);
        Click(GUIScreen.Get<GUIScreen_Tutorials>()!.pageButton);
        WaitFor<GUIScreen_HubMainMissions>(4);
        // The first argument chooses the device: false presses the key, true the pad button.
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        // A scale of 1 is full size, and the tolerance of 0.01 leaves room for the tail of an
        // animation.
        Assert.Equal(1, Title.Instance!.pivot!.LocalScale.X, 0.01f);
    }

    /// <summary>The view sinks to the start of the course meanwhile.</summary>
    [Fact]
    public void The_name_of_the_game_stays_whole_as_somebody_sets_out()
    {
        var (name, camera) = (Title.Instance!.pivot!, MainCamera.Instance!.Camera!);
        // Kept from before the start, so that the last check can tell that the name really moved.
        var height = name.Position.Y;
        Road.Click(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        // Looks after each single frame, because a name that leaves the picture for a moment would
        // go unnoticed at the end.
        for (var frame = 0; frame < 60; frame++)
        {
            Frames(1);
            // The picture reaches from 0 to 1 in height. The point tested is the top edge of the
            // name, its position plus its height, and 1.01 allows it to stand out by one
            // hundredth.
            Assert.InRange(camera.WorldToViewport(name.Position + new Vector3(0, Title.Instance.height, 0)).Y, 0, 1.01f);
        }
        Assert.True(name.Position.Y < height);
    }

    [Fact]
    public void The_next_rank_stays_away_while_a_column_is_open_and_the_parcel_moves_back_from_where_it_lay_in_the_cabin()
    {
        (Platform.Width, Platform.Height) = (960, 720);
        SaveGameManager.SetProperty("mission_run_count", 3);
        Open(m_title.settingsButton, m_title.news.button);
        Seconds(2);
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        // Coming back from the news leaves the settings column open, and while a column is open
        // the award button has to be inactive.
        Assert.Equal((true, false), (m_title.settingsButton!.IsSelected, m_title.GradeAwardButton!.Object.IsActive));

        // The calendar of the day lies before it.
        Tap(false, Key.Escape, PadButton.Action2);
        Seconds(1);
        Click(m_title.settingsButton);
        // The click closed the column, and that alone must bring the award button back.
        Assert.Equal((false, true), (m_title.settingsButton.IsSelected, m_title.GradeAwardButton.Object.IsActive));

        // Both come back to whoever wants to ride, and then neither drinks nor rides.
        SaveGameManager.AddCoins(100);
        // Opens the column once more, so the award button is hidden again when he sets out and has
        // to return after the ride is broken off.
        Click(m_title.settingsButton);
        Click(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        Assert.True(GUIPiece.Get<GUIPiece_OrvikVideo>()!.IsShowing);
        Tap(false, Key.Escape, PadButton.Action2);
        Seconds(1);
        Assert.Equal((true, true), (GUIPiece.Get<GUIPiece_GiftBagButton>()!.IsShowing, m_title.GradeAwardButton.Object.IsActive));

        var parcel = GUIPiece.Get<GUIPiece_GiftBagButton>()!.transition!.Object;
        // Read while the parcel is at rest on the title. It must differ in the cabin, or the test
        // would prove nothing, and be exactly the same after the return.
        var place = parcel.Position;
        GUIScreenManager.PushScreen<GUIScreen_Hub>();
        Seconds(3);
        Assert.NotEqual(place, parcel.Position);
        Tap(false, Key.Escape, PadButton.Action2);
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        Assert.Equal(place, parcel.Position);
    }

    [Fact]
    public void In_a_narrow_window_no_panel_lies_on_the_way_back()
    {
        (Platform.Width, Platform.Height) = (960, 720);
        // One game serves all four panels, two of which share the settings column. Open copes with
        // that, as it clicks the head just when the column is closed.
        foreach (var (head, panel) in new (GUIButton?, GUIScreen_Title.SubScreen)[]
        {
            (m_title.settingsButton, m_title.generalSettings), (m_title.settingsButton, m_title.languages), (m_title.profileButton, m_title.progress),
                (m_title.challengeButton, m_title.challenges),
        })
        {
            UiInput.Scheme = ControlScheme.Mouse;
            Open(head, panel.button);
            Rect back = Place(m_title.backButton!.Object), sheet = Place(panel.transition!.Object);
            Assert.False(back.Overlaps(sheet), $"{panel.GetType().Name} at {sheet} covers {back}");
            m_title.OnBack();
            Seconds(1);
        }

        // Takes two opposite corners from the widget's own space into the common one and drops the
        // depth, so that widgets under different parents can be compared. The rectangle is exact
        // as long as the widget is not rotated.
        static Rect Place(SceneObject o)
        {
            var box = o.Get<Widget>()!.LocalRect;
            Vector3 from = o.TransformPoint(new(box.Min, 0)), to = o.TransformPoint(new(box.Max, 0));
            return Rect.FromMinMax(new(from.X, from.Y), new(to.X, to.Y));
        }
    }

    [Fact]
    public void Goals_that_take_several_runs_tell_how_far_one_is()
    {
        // Stored before the panel opens, so that the rows are filled with it: 4 of 15 gives "4/15"
        // in the third row, while the two goals before it keep an empty label.
        SaveGameManager.SetChallengeValue("Challenge_FrostPeaksHats", 4);
        Open(m_title.challengeButton, m_title.challenges.button);
        Assert.Equal(["", "", "4/15"], Enumerable.Range(0, 3)
            .Select(i => m_title.challenges.challengeList!.GetElementAt<GUIElement_HubChallenge>(i)!.countLabel!.text));
    }

    [Fact]
    public void Opened_again_by_keys_the_goals_have_their_flags_and_ones_place()
    {
        UiInput.Scheme = ControlScheme.Controller;
        var rows = m_title.challenges.challengeList!;
        // The first look sets the state, and the two after it check that it survives closing and
        // reopening.
        for (var look = 0; look < 3; look++)
        {
            Open(m_title.challengeButton, m_title.challenges.button);
            var second = rows.GetElementAt<GUIElement_HubChallenge>(1)!;
            // Chosen by hand just once. On the later looks the panel itself has to put the
            // selection back on this button.
            if (look == 0) UiInput.Selected = second.skipButton!.Object;
            // From the second look on, the row still carries the medal set at the end of the
            // previous pass, so the flag shows that opening the panel fills the row anew.
            Assert.Equal((second.skipButton!.Object, "icon flag"), (UiInput.Selected, second.iconSprite!.spriteName));
            m_title.OnBack();
            Seconds(1);

            // As if there had been fewer goals before, and this row the medal's.
            second.Objective = Mission.Instance!.medals[0];
        }
    }

    /// <summary>The last goal of the first mountain is only offered to whoever owns another one.</summary>
    [Fact]
    public void Nobody_is_sent_the_other_way_round_for_a_goal_that_does_not_wait_there_yet()
    {
        // The filter is lazy: each goal is tested when its turn comes, after the ones before it
        // were completed. Goals that cannot be unlocked yet stay open, and that is the case under
        // test.
        foreach (var goal in Mission.Instance!.challenges.Where(goal => goal.CheckUnlockChallenge())) goal.Complete();
        foreach (var medal in Mission.Instance.medals) medal.IsFinalised = true;
        Open(m_title.challengeButton, m_title.challenges.button);
        Assert.Equal(Terms.Translate("GOALS_NONE_HERE"), m_title.challenges.noChallengesObject!.Get<Label>()!.text);
        // The message has to show, but without the offer to ride the other way round, since the
        // goal still open does not wait there yet.
        Assert.Equal((true, false), (m_title.challenges.noChallengesObject.ActiveSelf, m_title.challenges.toggleMirrorModeObject!.ActiveSelf));
    }

    [Fact]
    public void A_chosen_language_closes_its_panel_and_scores_come_back_to_the_place_last_looked_at()
    {
        Open(m_title.settingsButton, m_title.languages.button);
        // Index 1 is German. The panel must close by itself on the choice, as nothing here steps
        // back before the main menu is checked.
        Click(m_title.languages.languageButtons[1].languageButton);
        Assert.Equal((true, true), (LocManager.IsCurrentLanguage("German"), m_title.IsMainMenuShown));

        // Back from the first place is the last.
        Open(m_title.profileButton, m_title.leaderboard.button);
        Click(m_title.leaderboard.leftButton);
        Assert.True(m_title.OnBack());
        Seconds(1);
        Open(m_title.profileButton, m_title.leaderboard.button);
        // Left from the first place wraps round to the last, and closing the panel must not reset
        // that. Names are compared in translation, because the language has just changed to
        // German.
        Assert.Equal(GUIUtils.GetTermTranslation(MissionManager.Instance!.mainMissions[^1].DisplayName), m_title.leaderboard.missionNameLabel!.text);
        // One step right from the last place wraps round to the first, at index 0.
        Click(m_title.leaderboard.rightButton);
        Assert.Equal(GUIUtils.GetTermTranslation(MissionManager.Instance.mainMissions[0].DisplayName), m_title.leaderboard.missionNameLabel.text);
    }

    /// <summary>Wherever one has been, one comes back to the button that led there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Keys_or_pad_alone_go_through_every_column_and_back(bool isPad)
    {
        Platform.Devices.padConnected = isPad;
        // Faults are gathered instead of asserted at once, so that one run names all the buttons
        // that fail.
        var lost = new List<string>();
        // Counts the buttons tried, as an empty list of faults would also come from a walk that
        // reached none.
        var visited = 0;
        foreach (var head in new[] { m_title.settingsButton!, m_title.challengeButton!, m_title.profileButton!, m_title.locationButton!, m_title.shopButton! })
        {
            // Up to six steps left and then up to six right, ending as soon as the head is
            // selected. So a head is found from either side, and a lost selection cannot keep the
            // loop going.
            for (var i = 0; i < 12 && UiInput.Selected != head.Object; i++) Tap(i < 6 ? Key.Left : Key.Right, i < 6 ? PadButton.Left : PadButton.Right);
            Assert.Equal(head.Object, UiInput.Selected);
            if (head == m_title.locationButton || head == m_title.shopButton)
            {
                // Asked whether to quit, he stays.
                Tap(Key.Escape, PadButton.Action2);
                Tap(Key.Return, PadButton.Action1);
                Assert.Equal((true, head.Object), (m_title.IsMainMenuShown, UiInput.Selected));
                // These two heads lead elsewhere directly and have no column to climb, so the head
                // itself is visited.
                Visit(head);
                continue;
            }
            Tap(Key.Return, PadButton.Action1);
            for (var above = head.Object; ;)
            {
                Tap(Key.Up, PadButton.Up);
                // The climb ends when a press no longer moves the selection or when it leaves the
                // column. It continues from wherever Visit left the selection, so a visit that
                // loses its place also cuts the climb short.
                if (UiInput.Selected == above || UiInput.Selected?.GetAbove<GUIColumn>() is null) break;
                above = UiInput.Selected;
                Visit(above.Get<GUIButton>()!);
            }
            Tap(Key.Escape, PadButton.Action2);
            if (UiInput.Selected != head.Object || head.IsSelected) lost.Add($"{head.Name} stays open");
        }
        Assert.Empty(lost);
        // The shop and the map count as two visits, so at least nine more must come from the three
        // columns.
        Assert.InRange(visited, 11, 20);

        void Visit(GUIButton button)
        {
            visited++;
            Tap(Key.Return, PadButton.Action1);
            Seconds(3);
            // Something has opened if the screen changed, a panel replaced the main menu or a
            // dialog lies on top. If none of these is true, the press had no effect.
            if (GUIScreenManager.CurrentScreen == m_title && m_title.IsMainMenuShown && GUIScreenManager.TopDialog is null)
                lost.Add($"{button.Name} opens nothing");
            var where = GUIScreenManager.CurrentScreen!.Name;
            Tap(Key.Escape, PadButton.Action2);
            Seconds(3);
            // A single press must lead all the way back, to the title, its main menu and the very
            // button that was pressed.
            if (GUIScreenManager.CurrentScreen != m_title || !m_title.IsMainMenuShown || UiInput.Selected != button.Object)
                lost.Add($"{button.Name} by {where} to {GUIScreenManager.CurrentScreen!.Name} {UiInput.Selected?.Name}");
            // The pattern also fails when no GUINamedButtons lies above the button, so a missing
            // parent is reported like a hidden name.
            if (button.Object.GetAbove<GUINamedButtons>() is not { nameTag.IsActive: true }) lost.Add($"{button.Name} without its name after {where}");
        }

        void Tap(Key key, PadButton pad)
        {
            // The local function hides the inherited Tap, so base is needed here, or it would not
            // reach the one that takes the device.
            base.Tap(isPad, key, pad);
            Seconds(0.4f);
        }
    }

    [Fact]
    public void What_keys_have_opened_lets_the_mouse_out()
    {
        UiInput.Scheme = ControlScheme.Controller;
        Open(m_title.settingsButton, m_title.generalSettings.button);
        Click(m_title.generalSettings.difficultyButton);
        UiInput.Scheme = ControlScheme.Mouse;
        Seconds(1);
        // The panel was opened under the controller scheme, so the back button has to answer the
        // pointer although no mouse had opened anything.
        PointAt(m_title.backButton!.Object);
        ClickThere();
        Assert.False(GUIPiece.Get<GUIPiece_HubChooseDifficulty>()!.IsShowing);
    }

    [Fact]
    public void One_chooses_how_hard_it_is_looks_into_a_parcel_and_reads_what_the_next_rank_brings()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        SaveGameManager.AddCoins(1234);
        Open(m_title.profileButton, m_title.progress.button);
        // Expects a purse that was empty before, and a comma between the thousands.
        Assert.Equal("1,234", m_title.progress.coinCountLabel!.text);
        Click(m_title.progress.difficultyButton);
        var choice = GUIPiece.Get<GUIPiece_HubChooseDifficulty>()!;
        // Hard comes before Easy, so that at least one of the two clicks has to change the
        // difficulty, whichever was set at the start.
        foreach (var (button, chosen) in new[] { (choice.hardButton, Difficulty.Hard), (choice.easyButton, Difficulty.Easy) })
        {
            Click(button);
            Assert.Equal((chosen, true), (RankManager.Instance!.CurrentDifficulty, button!.IsSelected));
        }
        // One step back for each thing opened above: the choice of difficulty, the progress panel
        // and the profile column.
        for (var i = 0; i < 3; i++)
        {
            m_title.OnBack();
            Seconds(1);
        }

        var (shelf, inside, label) = (GUIPiece.Get<GUIPiece_GiftList>()!, GUIPiece.Get<GUIPiece_GiftPack>()!, GUIPiece.Get<GUIPiece_GradeAward>()!);
        Click(GUIPiece.Get<GUIPiece_GiftBagButton>()!.GetButton(GUIPiece_GiftBag.GiftType.LuxuryGiftBag));
        Assert.True(shelf.IsShown);
        Click(shelf.FindGiftName(Item_Product_Gift.Daily)!.pictureButton);
        Assert.True(inside.IsShown);
        Click(inside.CloseButton);
        Click(shelf.CloseButton);
        Click(m_title.GradeAwardButton);
        // Compares the number of items with the number of rewards for rank 2, not what they are.
        Assert.Equal(RankManager.Instance!.GetRewardsForRank(2)!.Length, label.table!.Object.GetAllBelow<GUIElement_GradeAwardItem>().Count);
        Click(label.closeButton);
        Open(m_title.settingsButton, m_title.info.button);
        Click(m_title.info.creditsButton);
        WaitFor<GUIScreen_Game>(9);
        Assert.IsType<Mission_Credits>(Mission.Instance);
    }

    /// <summary>In an upright window the camera stands far away, and swings past all of it.</summary>
    [Fact]
    public void Whoever_pulls_at_the_view_leaves_the_cabin_where_it_is()
    {
        (Platform.Width, Platform.Height) = (720, 1280);
        Seconds(1);
        var start = Terrain.Instance!.Chunks[0];
        Platform.Devices.mouse = new Vector2(700, 1000);
        // Lets the pointer arrive before the button goes down, so that the jump to 700 is not
        // taken for part of the pull.
        Frames(2);
        Platform.Devices.leftButton = true;
        // 34 steps of 20 make 680, so the pointer goes from 700 to 20 and stays inside the window,
        // which is 720 wide.
        for (var i = 0; i < 34; i++)
        {
            Frames(1);
            Platform.Devices.mouse.X -= 20;
        }
        Seconds(0.5f);
        // Makes sure that the view really turned, as an unmoved camera would keep the first chunk
        // in any case.
        Assert.NotInRange(MainCamera.Instance!.Object.Forward.X, -0.05f, 0.05f);
        // Compares the object itself, so a chunk dropped and built again in the same place would
        // fail too.
        Assert.Same(start, Terrain.Instance.Chunks[0]);

        // Nor does it go while the view still swings back and he sets out.
        Platform.Devices.leftButton = false;
        Click(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        Assert.True(Mission.Instance!.IsRunning);
        Assert.Same(start, Terrain.Instance.Chunks[0]);
    }

    [Fact]
    public void A_suit_is_praised_once_in_each_of_its_months()
    {
        var promo = GUIScreen.Get<GUIScreen_Promo>()!;
        promo.minRankToShow = 2;
        Assert.False(promo.ShouldShow);
        promo.minRankToShow = 1;
        Assert.Equal("Item_Collection_Festival", promo.NextCollection!.Name);
        GUIScreenManager.PushScreen(promo);
        Seconds(2);
        // Being on screen once is enough: ShouldShow is false from then on, though the suit is
        // still unbought.
        Assert.Equal((false, "gui_promo_festival"), (promo.ShouldShow, promo.textureResourceLoader!.TextureName));
        // Both sides are sorted, so the order of the pictures is free, but a missing or doubled
        // one still fails.
        Assert.Equal(ItemManager.Instance!.GetItem("Item_Collection_Festival")!.Reward.items.Select(part => part.IconName).Order(),
            promo.Object.GetAllBelow<GUIElement_Sprite>().Select(part => part.sprite!.spriteName).Order());
        Click(promo.collectionButton);
        WaitFor<GUIScreen_HubShop>(4);
        Seconds(1);
        Assert.Equal("Item_Collection_Festival", GUIScreen.Get<GUIScreen_HubShop>()!.itemPedestal!.CurrentItem?.Name);

        // With nothing to praise it goes again by itself.
        GUIScreenManager.PushScreen(promo);
        Seconds(2);
        Assert.NotEqual(promo, GUIScreenManager.CurrentScreen);
        foreach (var (month, suit) in new[] { (1, null), (2, "Item_Collection_Party"), (5, "Item_Collection_Festival") })
        {
            // The clock moves before the config is set, so that anything worked out while it is
            // taken in already sees the new month.
            Time.Clock = () => new DateTime(2027, month, 20, 12, 0, 0);
            OnlineManager.Instance!.SetConfig(AlmanacOfTheGame.Config);
            Assert.Equal(suit, promo.NextCollection?.Name);
        }

        // Nobody praises what one has bought without him.
        SaveGameManager.AddGiftItemBought("Item_Collection_Festival");
        // The loop ended in May, the month of the festival suit, so the suit marked as bought is
        // the one that would be praised.
        Assert.False(promo.ShouldShow);
    }

    [Fact]
    public void The_way_to_the_map_shows_new_places_by_turns_with_ones_own_and_the_way_to_the_shop_its_wares()
    {
        var ware = m_title.shopItemCycler.iconSprite!.spriteName;
        Seconds(5);
        Assert.NotEqual(ware, m_title.shopItemCycler.iconSprite.spriteName);
        var (own, next) = (MissionManager.Instance!.mainMissions[0], MissionManager.Instance.mainMissions[1]);
        m_title.PopulateRandomWorldMapMissions();
        // With no new place there is nothing to alternate with, so one's own place follows itself.
        Assert.Equal(own, m_title.GetNextWorldMapMission(own));
        next.IsNew = true;
        // The new place counts after the list is filled again. Then the two take turns: own leads
        // to next, and next back to own.
        m_title.PopulateRandomWorldMapMissions();
        Assert.Equal((next, own), (m_title.GetNextWorldMapMission(own), m_title.GetNextWorldMapMission(next)));
    }

    [Fact]
    public void On_the_radio_a_name_counts_once_it_is_whole_and_clean()
    {
        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        radio.SetCurrentTab(radio.onlineSettingsTab);
        GUIScreenManager.PushScreen(radio);
        Seconds(2);
        var tab = radio.onlineSettingsTab;

        // What is typed, and what the player is called afterwards, everywhere.
        foreach (var (typed, name) in new[] { ("Kim 😀", "Kim"), ("...", "Kim"), ("", "Kim"), (new string('M', 60), new string('M', 24)) })
        {
            Click(tab.playerNameEditButton);
            var before = SaveGameManager.LocalPlayerName;
            tab.customPlayerNameInput!.Value = typed;
            // Typing alone changes nothing yet. The name is taken over on the way back.
            Assert.Equal(before, SaveGameManager.LocalPlayerName);
            Assert.True(radio.OnBack());
            Seconds(1);
            // The emoji and the space before it fall away, "..." and an empty line leave the
            // former "Kim", and 60 letters are cut to 24. Rows build on each other, so their order
            // matters.
            Assert.Equal((name, name, name), (SaveGameManager.LocalPlayerName, OnlineManager.Instance!.PlayerName, tab.playerNameLabel!.text));
        }
        Assert.True(radio.IsOpen);
    }

    [Fact]
    public void A_name_in_the_middle_of_which_the_window_is_closed_is_kept_as_one()
    {
        SaveGameManager.LocalPlayerName = "Kim";
        SaveGameManager.AddRecentPlayerName("Kim");
        // Nothing typed keeps the old name, the same name is not listed twice, and a new one goes
        // to the front: "Xav" before "Kim". The save carries over from one case to the next.
        foreach (var (typed, names) in new[] { ("", "Kim"), ("Kim", "Kim"), ("Xav", "Xav Kim") })
        {
            var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
            radio.SetCurrentTab(radio.onlineSettingsTab);
            GUIScreenManager.PushScreen(radio);
            Seconds(2);
            Click(radio.onlineSettingsTab.playerNameEditButton);
            radio.onlineSettingsTab.customPlayerNameInput!.Value = "";
            foreach (var letter in typed)
            {
                Platform.Devices.typed.Add(letter);
                Frames(1);
                // Each letter lies there for one frame. Left in the list, it would be typed again
                // with the next one.
                Platform.Devices.typed.Clear();
            }
            // The game ends while the line is still being edited, with no step back to confirm the
            // name. Fragments such as "X" or "Xa" must not turn up among the recent names.
            NextGame();
            OpenGame();
            Seconds(1);
            Assert.Equal((names.Split(' ')[0], names), (SaveGameManager.LocalPlayerName, string.Join(" ", SaveGameManager.CurrentSaveGame.RecentPlayerNames)));
        }
    }

    [Fact]
    public void Whoever_has_no_name_is_called_you_in_the_language_that_he_has_just_chosen()
    {
        var radio = GUIScreen.Get<GUIScreen_HubSettings>()!;
        GUIScreenManager.PushScreen(radio);
        Seconds(2);
        Assert.Equal("You", radio.onlineSettingsTab.playerNameLabel!.text);
        LocManager.SetLanguage("German");
        // No frame runs between the change and the check, so the label has to follow the language
        // at once, on a screen that is already open.
        Assert.Equal("Du", radio.onlineSettingsTab.playerNameLabel.text);
    }

    /// <summary>
    /// The stars that the ranks ask for must add up to the stars there are. With more asked for,
    /// the last rank could not be filled; with fewer, some stars would count for nothing.
    /// </summary>
    [Fact]
    public void The_very_last_star_fills_the_last_rank() =>
        Assert.Equal(ChallengeManager.Instance!.TotalMaxStars, RankManager.Instance!.rankDescriptors.Sum(static rank => rank.starsToComplete));

    [Fact]
    public void A_banner_leads_to_the_reduced_suit_and_accounts_are_offered_until_looked_at()
    {
        var suit = Banner<GUITitleNotification_Collection>();
        Assert.True(suit.ShouldShow);
        suit.Show(default);

        var accounts = Banner<GUITitleNotification_Online>();
        Assert.False(accounts.ShouldShow);
        accounts.minRankToShow = 1;
        Assert.True(accounts.ShouldShow);
        Click(accounts.button);
        // The click itself counts as having looked, so the rank limit of 1 no longer brings the
        // banner up.
        Assert.False(accounts.ShouldShow);

        Click(suit.button);
        WaitFor<GUIScreen_HubShop>(4);
        Seconds(1);
        Assert.Equal("Item_Collection_Party", GUIScreen.Get<GUIScreen_HubShop>()!.itemPedestal!.CurrentItem?.Name);

        // Builds a banner from a bare template with one button, which is attached before copying.
        // The tests press the button of the copy, so the copy must come with a working one.
        T Banner<T>() where T : GUITitleNotification, new()
        {
            var place = SceneObject.NewTemplate(typeof(T).Name);
            place.Add<T>().button = place.AddNode("Button").Add<GUIButton>();
            return place.Copy(m_title.Object)!.Get<T>()!;
        }
    }

    [Fact]
    public void The_row_in_the_middle_stands_in_the_middle()
    {
        var row = m_title.Object.AddNode("Row").Add<GUIPiece_TitleCenter>();
        // Added after the row and without positions. The row has to supply them, which the check
        // of showPos and hidePos below relies on.
        var slide = row.Object.Add<GUITransition>();
        row.TitleButton = SceneObject.NewTemplate("Entry").Add<Title_Button>().Object;
        // Fills the row twice. Without ClearTarget taking effect, the second pass would leave
        // eight entries instead of four.
        for (var i = 0; i < 2; i++)
        {
            row.ClearTarget();
            row.AddActions();
            row.InitCenterButton();
            Frames(2);
        }
        Assert.Equal([("exit_Button", 0), ("about_Button", 200), ("shop_Button", 400), ("versus_Button", 600)],
            row.Object.Children.Select(one => (one.Name, (int)one.LocalPosition.X)));
        Assert.Equal((-330, -565, -1000), (slide.showPos.X, slide.showPos.Y, slide.hidePos.Y));
        // Index 2 is the shop, in the same order as the names checked above.
        Click(row.centernButtons![2]);
        WaitFor<GUIScreen_HubShop>(4);
    }
}
