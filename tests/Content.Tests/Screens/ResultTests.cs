/*
 * Follows goals from the moment they are reached to their stars, ranks, gifts and offers on the
 * result screen. Most tests write goal values into the save with Reach, open GUIScreen_Rank and
 * let the ceremony run, with SeeResults or frame by frame. A goal has two states: its saved value
 * says it is reached, and IsFinalised says its star has been awarded. Several tests close the game
 * between the two, or leave the screen and return, to prove that nothing is lost or given twice.
 */
namespace Vornhale.Content.Tests;

/// <summary>What becomes of goals after a run.</summary>
public sealed class ResultTests : GameTest
{
    public ResultTests() => Start();

    /// <summary>
    /// Kept apart from the constructor because a test that begins a second game with NextGame has
    /// to run the same opening again.
    /// </summary>
    void Start()
    {
        OpenGame();
        WantNoOtherPlace();
    }

    /// <summary>
    /// Looked up on each use, so after NextGame it gives the screen of the new game and not one of
    /// the old.
    /// </summary>
    static GUIScreen_Rank Results => GUIScreen.Get<GUIScreen_Rank>()!;

    /// <summary>
    /// Writes values far above any usual target but leaves IsFinalised alone, so the ceremony still
    /// has something to award. Goals worth one star are the only ones taken, which makes the number
    /// of goals equal to the number of stars.
    /// </summary>
    static void Reach(int goals)
    {
        foreach (var goal in Mission.Instance!.challenges.Where(goal => goal.RewardStars == 1).Take(goals))
            SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
    }

    [Fact]
    public void Stars_fill_the_rank_and_the_way_leads_on_into_the_next_run()
    {
        var needed = RankManager.Instance!.CurrentRankDescriptor!.starsToComplete;
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        WaitFor<GUIScreen_GameOver>(9);
        // The goals are reached while the game-over screen is open, before its button leads on to
        // the results.
        Reach(needed);
        Seconds(0.5f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(0.6f);

        // Whoever clicked beside the buttons, and goes on by the key, does not want to see his photos.
        (UiInput.Scheme, UiInput.Selected) = (ControlScheme.Mouse, null);
        Tap(isPad: false, Key.Return, PadButton.Action1);
        WaitFor<GUIScreen_Rank>(2);
        SeeResults();
        // Exactly as many stars as the first rank needs must give rank 2 with 0 left over, and the
        // label must have followed.
        Assert.Equal((2, 0, "2"), (RankManager.Instance.CurrentRank, RankManager.Instance.StarsForCurrentRank, Results.rankNumberLabel!.text));
        Assert.Equal(needed, ChallengeManager.Instance!.TotalCurrentStars);
        Press(Results.restartButton);
        WaitFor<GUIScreen_Game>(9);
    }

    [Fact]
    public void A_place_in_reach_is_announced_once_though_one_looks_at_it_on_the_map()
    {
        // Begins a second game without the WantNoOtherPlace that Start calls, since this test
        // needs another mountain to be offered.
        NextGame();
        OpenGame();
        Reach(3);
        GUIScreen_Rank.Show();
        WaitFor<GUIScreen_Rank>(2);
        // At most 1800 frames pass while gifts are opened as they appear. The loop stops as soon
        // as the offer begins to show.
        for (var i = 0; i < 1800 && !Results.PushTransition!.IsShowing; i++)
        {
            if (GUIPiece.Get<GUIPiece_Gift>()?.NextButton is { } gift) Press(gift);
            Frames(1);
        }

        // Whoever presses once more than there are parcels still gets to see it.
        Tap(isPad: false, Key.Return, PadButton.Action1);
        Seconds(1);
        Assert.True(Results.continueButtonTransition!.IsShown);
        Assert.Equal("Mission_Main_FossilValley", Results.pushMissin?.Name);
        // Marks the map's introduction as seen before the map is opened.
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        Press(Results.buyMapButton);
        WaitFor<GUIScreen_HubMainMissions>(3);

        // A look into the shop, and all the way back.
        Seconds(1);
        Press(GUIPiece.Get<GUIPiece_HubCoinCount>()!.button);
        WaitFor<GUIScreen_HubShop>(3);
        Seconds(1);
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        Assert.Equal("Mission_Main_FossilValley", GUIScreen.Get<GUIScreen_HubMainMissions>()!.CurrentMission?.Name);
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Rank>(3);
        Seconds(1);
        // Returning from the map opens the result screen a second time, and the offer must not be
        // announced again.
        Assert.False(Results.PushTransition!.IsShowing);
    }

    [Fact]
    public void Where_no_goal_is_left_one_hears_of_those_the_other_way_round()
    {
        NextGame();
        OpenGame();
        // Every mountain but the last is owned, so one is still for sale when the results are
        // shown.
        foreach (var place in MissionManager.Instance!.mainMissions.SkipLast(1)) SaveGameManager.AddRewardItem(place.Name, 1);
        foreach (var goal in Mission.Instance!.challenges.Where(static goal => !goal.mirrorMode))
        {
            // With both value and final mark set, these goals count as done and awarded. Goals
            // with mirrorMode are left open, and the label must speak of them.
            SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
            goal.IsFinalised = true;
        }
        RankManager.Instance!.Load();
        GUIScreen_Rank.Show();
        SeeResults();
        Seconds(1);
        Assert.True(Results.moreChallengeObj!.IsActive);
        Assert.Contains("Right to left: ", Results.moreChallengeLabel!.text);

        // The button beside it leads to where these goals are waiting.
        var here = MissionManager.Instance.CurrentMainMission;
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        Press(Results.buyMapButton);
        WaitFor<GUIScreen_HubMainMissions>(3);
        Seconds(1);
        // The map must open on the current mountain, where the mirrored goals are, and not on the
        // one still for sale.
        Assert.Same(here, GUIScreen.Get<GUIScreen_HubMainMissions>()!.CurrentMission);

        // Players who own every mountain are offered the other direction instead, and then other clothes.
        SaveGameManager.AddRewardItem(MissionManager.Instance.mainMissions[^1].Name, 1);
        Show();
        PointAt(Results.switchDirectionButton!.Object);
        ClickThere();
        WaitFor<GUIScreen_Title>(9);
        Assert.True(Mission.Instance!.MirrorMode);
        // Now the mirrored goals are done too, so the direction is no longer worth offering and
        // the shop button takes its place.
        foreach (var goal in Mission.Instance.challenges) goal.IsFinalised = true;
        Show();
        PointAt(Results.shopButton!.Object);
        ClickThere();
        WaitFor<GUIScreen_HubShop>(4);

        // With every star of the game, they read that nothing is left.
        var places = MissionManager.Instance.mainMissions;
        foreach (var item in ItemManager.Instance!.itemSets.SelectMany(set => set.itemsList).Concat(places))
            foreach (var goal in item.challenges) goal.IsFinalised = true;
        // Medals are finalised as well as the goals of items and mountains, since the closing
        // message is expected once nothing at all is open.
        foreach (var medal in places.SelectMany(place => place.medals)) medal.IsFinalised = true;
        Show();
        Assert.True(Results.allChallengesCompleteObject!.IsActive);

        static void Show()
        {
            GUIScreen_Rank.Show();
            SeeResults();
            Seconds(1);
        }
    }

    [Fact]
    public void What_five_stars_have_put_on_sale_stands_beside_the_goals_and_leads_into_the_shop()
    {
        Reach(5);
        GUIScreen_Rank.Show();
        SeeResults();
        Seconds(1);
        var entry = Results.unlockedItemList!.GetElementAt<GUIElement_ShopItem>(0)!;
        var item = entry.Item!;
        // The item shown must be one that asks for exactly the 5 stars just won, and it must be
        // for sale rather than owned.
        Assert.Equal((5, Item.SaleState.ForSale, true), (item.valueData!.Star, item.Sale, Results.unlockedItemsTransition!.IsShown));
        Press(entry.button);
        WaitFor<GUIScreen_HubShop>(3);
        Seconds(1);
        Assert.Equal(item, GUIScreen.Get<GUIScreen_HubShop>()!.itemPedestal!.CurrentItem);

        // Whoever has looked at one of them finds all of them again.
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        WaitFor<GUIScreen_Rank>(3);
        Seconds(1);
        // Looking at one item in the shop must not use up the list: three entries are still there
        // on return.
        Assert.Equal(3, Results.unlockedItemList.ElementCount);
    }

    /// <summary>In half a screen new goods come where it was led on, on a laptop the way home.</summary>
    [Theory]
    [InlineData(960, 1080, 5)]
    [InlineData(1280, 800, 2)]
    public void One_click_too_many_on_the_last_parcel_presses_nothing(int width, int height, int stars)
    {
        (Platform.Width, Platform.Height) = (width, height);
        // Stars and window shape go together: 5 stars bring goods into the narrow window, 2 stars
        // leave the way home in the wide one.
        Reach(stars);
        GUIScreen_Rank.Show();
        while (!Results.homeButtonTransition!.IsShown)
        {
            Frames(1);
            // Between two parcels there is no button, and the loop just lets another frame pass.
            // The pointer therefore rests where the last parcel was clicked.
            if (GUIPiece.Get<GUIPiece_Gift>()!.NextButton is not { } next) continue;
            PointAt(next.Object);
            ClickThere();
        }
        Seconds(0.3f);
        // This click comes 0.3 seconds after the home button is fully shown and must be ignored.
        // The same click more than a second later must work, which proves that the place does hold
        // a button and was merely guarded for a moment.
        ClickThere();
        Assert.False(GUIScreenManager.IsBlocked);
        Seconds(1);
        Assert.True(Results.IsOpen);
        ClickThere();
        Seconds(1);
        Assert.False(Results.IsOpen);
    }

    /// <summary>They have slid in under the pointer that clicked the last gift away.</summary>
    [Theory]
    [InlineData(false, Key.Return)]
    [InlineData(false, Key.Space)]
    [InlineData(true, Key.None)]
    public void With_the_house_as_the_only_way_on_one_press_leads_home_past_all_offers(bool isPad, Key key)
    {
        Reach(5);
        GUIScreen_Rank.Show();
        SeeResults();
        Seconds(1);
        var offer = Results.unlockedItemList!.GetElementAt<GUIElement_ShopItem>(0)!.button!.Object;
        PointAt(offer);
        // Pointing alone selects the offer. The key or pad button must lead home all the same
        // instead of opening the selected item.
        Assert.Same(offer, UiInput.Selected);
        Tap(isPad, key, PadButton.Action1);
        WaitFor<GUIScreen_Title>(3);
    }

    [Fact]
    public void Who_leaves_a_run_is_told_first_what_he_achieved()
    {
        Go();
        Reach(1);
        // Restarting with an unrewarded goal goes to the result screen first, and its restart
        // button then begins the run. Once the star is awarded, Abort below leads straight to the
        // title.
        Mission.Instance!.Restart();
        WaitFor<GUIScreen_Rank>(2);
        SeeResults();
        Assert.Equal(1, RankManager.Instance!.StarsForCurrentRank);
        Press(Results.restartButton);
        WaitFor<GUIScreen_Game>(9);

        // Nothing waits any more.
        Mission.Instance.Abort();
        WaitFor<GUIScreen_Title>(9);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(7)]
    public void However_many_stars_a_ride_was_worth_they_have_landed_after_seven_seconds(int stars)
    {
        Reach(stars);
        GUIScreen_Rank.Show();
        WaitFor<GUIScreen_Rank>(2);
        var start = Time.RealNow;
        while (GUIPiece.Get<GUIPiece_Gift>() is not { IsShowing: true } && Results.homeButtonTransition is { IsShowing: false }) Frames(1);
        // Time runs from the open result screen until a gift or the home button begins to show.
        // The lower bound makes sure the stars are really played out, and the upper one allows 0.2
        // seconds beyond the promised seven.
        Assert.InRange(Time.RealNow - start, 3, 7.2f);
        Assert.Equal(stars, ChallengeManager.Instance!.TotalCurrentStars);
    }

    [Fact]
    public void Each_press_hurries_the_ceremony_on_and_loses_nothing_of_it()
    {
        Reach(2);
        GUIScreen_Rank.Show();
        WaitFor<GUIScreen_Rank>(2);
        var start = Time.RealNow;
        while (GUIPiece.Get<GUIPiece_Gift>()?.NextButton is null && Time.RealNow < start + 20)
        {
            // Holds the key for one tenth of a second in every four. At 0.15 seconds the count is
            // 1 and the key is down, at 0.25 it is 2 and the key is up, and at 0.55 it is 5, which
            // leaves 1 again.
            Platform.Devices.keys[(int)Key.Space] = (int)((Time.RealNow - start) * 10) % 4 == 1;
            Frames(1);
        }
        Assert.InRange(Time.RealNow - start, 1, 4.5f);
        // The coins are already in the save although the parcel has not been opened. Hurrying must
        // change neither stars nor rank.
        Assert.Equal((2, 2, 40), (ChallengeManager.Instance!.TotalCurrentStars, RankManager.Instance!.CurrentRank, SaveGameManager.Coins));
    }

    [Fact]
    public void A_medal_comes_in_a_parcel_with_its_name()
    {
        var ride = MissionManager.Instance!.eventMissions.Find(static ride => ride.Name == "Mission_Event_DustStorm")!;
        // One point above the lowest medal score is enough for the smallest medal, which the
        // parcel must then name.
        Assert.True(SaveGameManager.AddLeaderboardEntry(ride.Name, new("", "", ride.medals.Min(static medal => medal.Score) + 1, Difficulty.Easy, "")));
        GUIScreen_Rank.Show();
        var gifts = GUIPiece.Get<GUIPiece_Gift>()!;
        for (var i = 0; i < 600 && gifts.NextButton is null; i++) Frames(1);
        Assert.Equal("Bronze", gifts.reasonLabel!.text);

        // It is still his when the week is over.
        MissionManager.Instance.Events = [];
        // The event list has just been emptied, so the count has to come from what was stored and
        // not from the running events.
        Assert.Equal(1, MissionManager.Instance.GetMedalCount("medal_1"));
    }

    [Fact]
    public void A_window_closed_during_the_ceremony_takes_no_star_back_and_gives_none_twice()
    {
        Reach(2);
        GUIScreen_Rank.Show();
        Seconds(1.9f);
        // After 1.9 seconds two objectives are still waiting for their award. A Challenge is told
        // by its description, any other by the name of its component.
        Assert.Equal(["Land a backflip", "penguin"], ChallengeManager.Instance!.GetAllUnfinalisedObjectives()
            .Select(one => one is Challenge ? one.Description : ((Component)one).Name));
        NextGame();
        GUIScreen_Tutorials.SkipIntro();
        // The scene is loaded directly here because the next game must open on the result screen
        // and carry on with the interrupted ceremony.
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Rank>(4);

        // Who sits on the heap of snow does not lie in bed behind it as well.
        Frames(2);
        Assert.False(Assert.Single(All<SleepingTrigger>(includeInactive: false)).model!.Object.IsActive);
        SeeResults();
        // Two stars and an empty waiting list show that both goals were paid out once across the
        // two games.
        Assert.Equal((2, 0), (ChallengeManager.Instance!.TotalCurrentStars, ChallengeManager.Instance.GetAllUnfinalisedObjectives().Count));
        Press(Results.homeButton);
        WaitFor<GUIScreen_Title>(4);
    }

    [Fact]
    public void Gifts_of_a_rank_come_once_even_if_the_window_closes_before_they_are_unwrapped()
    {
        var combo = StuntManager.Instance!.MaxCombo;
        Reach(2);
        // Sets the final marks without any ceremony, which is the state of a game closed after the
        // stars landed but before the gifts were shown.
        foreach (var goal in ChallengeManager.Instance!.GetAllUnfinalisedObjectives()) goal.IsFinalised = true;
        SaveGameManager.Save();
        NextGame();
        Start();
        Assert.Equal((2, 40), (RankManager.Instance!.CurrentRank, SaveGameManager.Coins));
        // The rank raises the longest combo by half. Whole-number division comes first, so 4 would
        // become 6.
        Assert.Equal(combo / 2 * 3, StuntManager.Instance!.MaxCombo);
        // A second load finds the rank's gifts already given and must not add the coins again.
        RankManager.Instance.Load();
        Assert.Equal(40, SaveGameManager.Coins);
    }

    [Fact]
    public void Each_explanation_falls_due_once_at_its_moment()
    {
        var pages = TutorialManager.Instance!;
        Assert.False(pages.HasUnviewedPageSets());
        Assert.Equal(["clothes"], Due(() => SaveGameManager.AddCoins(1000)));
        Assert.Equal(["stars"], Due(() => Finalise(1)));
        // The first goal is among these three, so the total is three finalised goals and not four.
        Assert.Equal(["map"], Due(() => Finalise(3)));
        Assert.Equal(5, pages.pageSets.Count);

        // Makes the progress, lets the ranks take it in and returns the names of the page sets now
        // due. They are marked as viewed, so a set that turned up again in a later call would
        // break that call's expected list.
        string[] Due(Action progress)
        {
            progress();
            RankManager.Instance!.Load();
            var due = pages.GetPageSetsToShow();
            due.ForEach(pages.MarkPageSetViewed);
            return [.. due.Select(page => page.name)];
        }

        static void Finalise(int goals)
        {
            foreach (var goal in Mission.Instance!.challenges.Take(goals)) goal.IsFinalised = true;
        }
    }

    [Fact]
    public void Rocks_that_burst_before_a_burning_rider_bring_a_goal_nearer()
    {
        var goals = Mission.Instance!.challenges;
        // Fills the other goals and leaves those of type Challenge_HitHazard open, so the burst
        // rocks have a goal to count towards.
        foreach (var goal in goals.Where(goal => goal is not Challenge_HitHazard)) SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
        Go();
        // With the game layer's spawner switched off, the rocks placed below are not mixed with
        // others from it.
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        var rider = Player.Instance!;
        // Rocks stand 40, 55, 70 and so on up to 115 units ahead of the rider, each set at the
        // ground height of its own X.
        for (var x = rider.Object.Position.X + 40; x < rider.Object.Position.X + 130; x += 15)
        {
            PhysicsManager.Instance!.GetGroundHeight(x, out var ground);
            Pool.Spawn(AssetStore.Load<SceneObject>("Props/rock"), new(x, ground, 0), System.Numerics.Quaternion.Identity);
        }
        rider.Ignite(FlamePowerup.Level.Blue);
        Seconds(4);
        // How many rocks he meets in four seconds depends on his speed, so a range is accepted. At
        // least two must have counted.
        Assert.InRange(SaveGameManager.GetChallengeValue("Challenge_FrostPeaksSmashRocks"), 2, 5);
    }
}
