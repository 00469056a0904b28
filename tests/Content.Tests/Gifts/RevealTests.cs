/*
 * Checks how gifts are unwrapped one after another: when each is paid, what the labels show and
 * what waits for later. Rewards come in through ShowGift, which pays when the parcel is opened, or
 * through Give, which pays at once and leaves the parcel for ShowNext. A test then presses what
 * NextButton names: giftButton on a closed parcel, continueButton on an open one. Neighbours with
 * the same rank as their third argument share a parcel, while an empty one gives each its own.
 * Coins and Thing build the rewards, and Hammer plays somebody in a hurry.
 */
namespace Vornhale.Content.Tests;

/// <summary>Parcels, one after another.</summary>
public sealed class RevealTests : GameTest
{
    public RevealTests() => OpenGame();

    static GUIPiece_Gift Gifts => GUIPiece.Get<GUIPiece_Gift>()!;

    static Reward Coins(int count)
    {
        // Each reward sits on a new object of its own, so several can wait in the queue without
        // sharing their values.
        var reward = new SceneObject("coins").Add<Reward_Coins>();
        reward.coins = count;
        return reward;
    }

    static Reward Thing(string item)
    {
        var reward = new SceneObject("thing").Add<Reward_Item>();
        reward.Item = ItemManager.Instance!.GetItem(item);
        return reward;
    }

    /// <summary>As somebody does who wants to ride.</summary>
    float Hammer(Func<bool> isOver, float longest = 20)
    {
        var start = Time.RealNow;
        while (!isOver() && Time.RealNow < start + longest)
        {
            // The time is cut into twelve parts a second and the key is down in the odd ones. At
            // 0.1 s the product is 1.2, so it is down; at 0.2 s it is 2.4, so it is up. That makes
            // six presses a second.
            Platform.Devices.keys[(int)Key.Return] = (int)((Time.RealNow - start) * 12) % 2 == 1;
            Frames(1);
        }
        // The keys come up however the loop has ended, or one might stay down for the rest of the
        // test.
        Array.Clear(Platform.Devices.keys);
        return Time.RealNow - start;
    }

    [Fact]
    public void The_purse_counts_what_has_landed_in_it()
    {
        var purse = GUIPiece.Get<GUIPiece_GameCoinCount>()!;
        Gifts.ShowGift(Coins(100), "a", "");
        Seconds(1);
        Press(Gifts.giftButton);
        // Waits at most 120 frames for the first coins to land. A number from 1 to 99 then proves
        // that the purse counts up and does not jump to 100.
        for (var i = 0; i < 120 && purse.coinCountText!.text is "0" or ""; i++) Frames(1);
        Assert.InRange(int.Parse(purse.coinCountText!.text), 1, 99);
        Seconds(1.5f);
        Assert.Equal((100, "100"), (SaveGameManager.Coins, purse.coinCountText.text));

        // Two that belong to him already, and are still wrapped.
        Gifts.openParcel!.OnPress(true);
        Seconds(2);
        Gifts.Give(Coins(40), "b", "Rank 2");
        Gifts.Give(Coins(60), "c", "Rank 3");
        Gifts.ShowNext();
        // Give has paid 40 and 60 already, so the save has 200 throughout while the purse follows
        // the unwrapping. It shows 100 before the first is opened, 140 after it, and 200 after the
        // second.
        foreach (var shown in new[] { "100", "140", "200" })
        {
            Seconds(2.5f);
            Assert.Equal((200, shown), (SaveGameManager.Coins, purse.coinCountText.text));
            Press(Gifts.NextButton);
            if (shown == "140")
            {
                // From the open parcel the first press only goes on to the next one, and this
                // second press opens it. The ranks differ, so the two do not share a parcel.
                Seconds(1);
                Press(Gifts.NextButton);
            }
        }
    }

    [Fact]
    public void Whoever_goes_on_while_it_counts_still_reads_all_of_it()
    {
        Gifts.ShowGift(Coins(137), "", "");
        Seconds(1);
        Press(Gifts.giftButton);
        while (Gifts.NextButton != Gifts.continueButton) Frames(1);
        var number = Gifts.rewardCoinCountLabel!;
        // The button to go on is there before the count has ended, so the press below falls into
        // the middle of it.
        Assert.InRange(int.Parse(number.text), 1, 136);
        Press(Gifts.continueButton);
        Seconds(0.15f);
        // Going on must first put the full number there, and it has to be readable for a moment:
        // 0.15 s after the press the label still stands.
        Assert.Equal((true, "137"), (number.Object.IsActive, number.text));
    }

    [Fact]
    public void Whoever_hammers_the_key_sees_four_parcels_in_six_seconds_and_puts_nothing_on()
    {
        var worn = ItemManager.Instance!.GetItemSet("scarf")!.EquippedItem;
        var isOver = false;
        Gifts.FinishedShowingGifts += () => isOver = true;
        Gifts.ShowGift(Coins(100), "a", "");
        Gifts.ShowGift(Thing("Item_Scarf_Gran"), "b", "");
        Gifts.ShowGift(Coins(50), "c", "");
        Gifts.ShowGift(Thing("Item_Scarf_Early"), "d", "");
        // The lower bound matters too, since parcels that flash by in under two seconds would not
        // have been seen.
        Assert.InRange(Hammer(() => isOver), 2, 6);
        // The coins of two parcels make 150. The scarf worn is still the old one, so no press of
        // the key has landed on the button that puts a new one on.
        Assert.Equal((150, worn), (SaveGameManager.Coins, ItemManager.Instance.GetItemSet("scarf")!.EquippedItem));
        Assert.True(ItemManager.Instance.GetItem("Item_Scarf_Early")!.Unlocked);

        // What lies behind is free while the last shreds fall; then the piece is gone.
        Assert.NotSame(Gifts, GUIScreenManager.TopDialog);
        Seconds(2);
        Assert.False(Gifts.IsShowing);
    }

    [Theory]
    [InlineData(960, 0)]
    [InlineData(1280, 560)]
    public void An_open_parcel_steps_aside_but_not_its_shreds_and_whoever_clicks_on_one_spot_sees_all(int width, float aside)
    {
        Platform.Width = width;
        foreach (var isOpen in (ReadOnlySpan<bool>)[false, true])
        {
            // The flag is new on each pass. A handler left over from the pass before sets its own
            // flag and cannot end this one early.
            var isOver = false;
            Gifts.FinishedShowingGifts += () => isOver = true;
            Gifts.ShowGift(Coins(100), "", "Rank 2");
            Gifts.ShowGift(Coins(50), "", "Rank 2");
            Gifts.ShowGift(Coins(50), "", "");
            Seconds(1);
            var closed = Gifts.giftAnimation!.Object.Position.X;
            Assert.Equal(Canvas.Centre.X, closed, 0.1f);
            PointAt(Gifts.giftAnimation.Object);
            // aside is in canvas units and the mouse in pixels, hence the division. On the second
            // pass the pointer rests where the open parcel will stand: 560 units to the left in
            // the wide window, and on the same spot in the narrow one.
            if (isOpen) Platform.Devices.mouse.X -= aside / Canvas.UnitsPerPixel;
            var seen = new Dictionary<SceneObject, float>();
            for (var i = 0; i < 100 && !isOver; i++)
            {
                ClickThere();
                foreach (var burst in Gifts.giftEffectWidget!.Object.Children)
                {
                    // The first sight of a burst stores its place and later rounds compare with
                    // it, so shreds that moved along with the parcel would be caught.
                    seen.TryAdd(burst, burst.Position.X);
                    Assert.Equal(seen[burst], burst.Position.X);
                }
            }
            Assert.True(isOver);

            // The second came out of the open parcel.
            Assert.Equal([closed, closed - aside, closed], seen.Values.Select(static x => MathF.Round(x)));
            Seconds(2);
        }
    }

    /// <summary>It comes right where that was clicked away.</summary>
    [Fact]
    public void After_the_last_parcel_the_first_click_on_go_counts()
    {
        Gifts.ShowGift(Coins(10), "", "");
        Seconds(1);
        Press(Gifts.giftButton);
        Seconds(2);
        // The pointer is placed once and not moved again. The first click closes the last gift,
        // and 0.6 s later the second has to reach the go button on the same spot.
        PointAt(Gifts.continueButton!.Object);
        ClickThere();
        Seconds(0.6f);
        ClickThere();
        WaitFor<GUIScreen_Game>(8);
    }

    [Fact]
    public void Each_is_given_when_it_is_opened_and_what_is_interrupted_waits_wrapped()
    {
        Gifts.ShowGift(Coins(100), "a", "");
        Gifts.ShowGift(Coins(20), "b", "");
        Seconds(1);
        Assert.Equal(0, SaveGameManager.Coins);
        Gifts.Hide();
        Seconds(1);
        // Hiding pays nothing and loses nothing: both gifts are still wrapped, and ShowNext starts
        // with the first again.
        Assert.True(Gifts is { IsShowing: false, IsAnythingLeft: true });
        Gifts.ShowNext();
        Seconds(1);
        Press(Gifts.NextButton);
        Seconds(1);
        Assert.Equal(100, SaveGameManager.Coins);

        // Opened already: the next one is next.
        Gifts.Hide();
        Gifts.ShowNext();
        Seconds(1);
        Press(Gifts.NextButton);
        Seconds(2);
        // The 100 had been opened before the second Hide, so it does not come back. The next
        // parcel is the one with 20, which makes 120.
        Assert.Equal((120, "20"), (SaveGameManager.Coins, Gifts.rewardCoinCountLabel!.text));
    }

    [Fact]
    public void What_was_left_wrapped_can_be_spent_waits_behind_what_is_new_and_may_be_left_anywhere()
    {
        var purse = GUIPiece.Get<GUIPiece_GameCoinCount>()!;
        Gifts.Give(Coins(60), "a", "Rank 2");
        Gifts.Give(Coins(40), "b", "Rank 3");
        Gifts.ShowNext();
        Seconds(1);
        Gifts.Hide();
        Seconds(1);
        // Give has paid 60 and 40 although both are still wrapped, so 95 can be spent and 5
        // remain.
        SaveGameManager.RemoveCoins(95);

        // Torn away before it was his, it is still new, and there is one of it.
        Gifts.ShowGift(Coins(20), "day", "");
        Seconds(1);
        Gifts.Hide();
        Seconds(1);
        Assert.True(Gifts.IsAnythingNew);
        // The same gift under the same first argument joins the one still waiting and does not
        // become a second. Otherwise 40 would be paid below and not 20.
        Gifts.ShowGift(Coins(20), "day", "");
        Seconds(1);
        Gifts.OnBack();
        Frames(12);
        // Stepping back from a new parcel still pays it, so the save has 5 + 20 = 25. After twelve
        // frames the purse has not begun to count and shows 5.
        Assert.Equal(("5", 25), (purse.coinCountText!.text, SaveGameManager.Coins));
        for (var i = 0; i < 2; i++)
        {
            Seconds(2);
            Assert.Equal(("25", true), (purse.coinCountText.text, Gifts.IsShowing));
            Gifts.OnBack();
        }
        // The two older parcels were paid long ago, so they may stay wrapped: something is left,
        // but nothing is new.
        Assert.True(Gifts is { IsShowing: false, IsAnythingLeft: true, IsAnythingNew: false });
    }

    [Fact]
    public void What_one_rank_brings_lies_in_one_parcel()
    {
        Gifts.ShowGift(Coins(40), "a", "Rank 2");
        Gifts.ShowGift(Coins(60), "b", "Rank 2");
        Gifts.ShowGift(Coins(80), "c", "Rank 3");
        // The first press opens Rank 2 and pays 40. The second brings 60 more out of the same
        // parcel with no unwrapping. The third only leads on to the closed parcel of Rank 3, so
        // 100 stays, and the fourth opens that for 180.
        foreach (var (button, owned) in new[] { (Gifts.giftButton, 40), (Gifts.continueButton, 100), (Gifts.continueButton, 100), (Gifts.giftButton, 180) })
        {
            Seconds(1.2f);
            Assert.Same(button, Gifts.NextButton);
            Press(button);
            Seconds(1.2f);
            Assert.Equal(owned, SaveGameManager.Coins);
        }
    }

    [Fact]
    public void An_open_parcel_drops_in_again_with_the_next_thing_and_nobody_waits_longer_for_it()
    {
        Gifts.ShowGift(Coins(40), "a", "Rank 2");
        Gifts.ShowGift(Coins(60), "b", "Rank 2");
        Seconds(1);
        Press(Gifts.giftButton);
        Seconds(1);
        Press(Gifts.continueButton);
        var (height, falling, frames) = (0f, 0, 0);
        // At least two frames run whatever NextButton says, so that the button just pressed cannot
        // end the loop before it has begun.
        for (; frames < 100 && (frames < 2 || Gifts.NextButton is null); frames++)
        {
            Frames(1);
            var now = Gifts.rewardModelTransition!.Object.LocalPosition.Y;
            // Counts the frames in which the parcel is lower than in the frame before, which is
            // how a drop shows from outside.
            if (now < height) falling++;
            height = now;
        }
        Assert.InRange(falling, 10, 20);
        // The whole change, from the press until a button can be pressed again, has to fit into 30
        // to 46 frames. The drop of 10 to 20 frames is part of that and not added to it.
        Assert.InRange(frames, 30, 46);
    }

    [Fact]
    public void Two_higher_combos_are_told_one_after_the_other()
    {
        var told = new List<string>();
        foreach (var rank in (int[])[2, 4]) Gifts.Give(RankManager.Instance!.GetRewardsForRank(rank)!.OfType<Reward_MaxCombo>().Single(), "", $"Rank {rank}");
        Gifts.ShowNext();
        for (var i = 0; i < 4; i++)
        {
            Seconds(1.5f);
            // Each reward takes two rounds, one to open it and one to go on. The text is read only
            // in the second, when the reward lies open, so four rounds give two entries.
            if (Gifts.NextButton == Gifts.continueButton)
                told.Add($"{Gifts.rewardMaxComboLabel!.text}, {Gifts.rewardMaxComboObject!.GetBelow<GUIMaxCombo>()!.comboMaxLabel!.text}");
            Press(Gifts.NextButton);
        }
        Assert.Equal(["Combos up to ×12, 12", "Combos up to ×16, 16"], told);
    }

    [Fact]
    public void Clothes_are_put_on_at_once_and_a_second_one_is_known()
    {
        Gifts.ShowGift(Thing("Item_Scarf_Gran"), "a", "");
        Open();
        Assert.Equal(Terms.Translate("REWARD_UNLOCKED"), Gifts.unlockedLabel!.text);
        Press(Gifts.rewardItemSelectButton);
        Assert.Equal("Item_Scarf_Gran", ItemManager.Instance!.GetItemSet("scarf")!.EquippedItem!.Name);
        Press(Gifts.NextButton);
        Seconds(1);
        // The scarf is his since the first parcel, so the second must say that he owns it and not
        // that it is unlocked.
        Gifts.ShowGift(Thing("Item_Scarf_Gran"), "b", "");
        Open();
        Assert.Equal(Terms.Translate("REWARD_OWN"), Gifts.unlockedLabel.text);

        void Open()
        {
            Seconds(1);
            Press(Gifts.NextButton);
            Seconds(1);
        }
    }

    [Fact]
    public void A_collection_is_shown_without_parcels_and_leaves_nothing_behind()
    {
        var suit = (Item_Collection)ItemManager.Instance!.GetItem("Item_Collection_Match")!;
        var isOver = false;
        GiftManager.ShowCollection(suit, _ => isOver = true);
        var seen = new HashSet<string>();
        for (var i = 0; i < 1200 && !isOver; i++)
        {
            if (Gifts.NextButton is { } next)
            {
                // A collection has nothing to unwrap, so whenever a button can be pressed it is
                // the one to go on.
                Assert.Same(Gifts.continueButton, next);
                // A set takes each name once, even if the same piece is met in several frames.
                // Three names mean that three pieces were shown.
                seen.Add(Gifts.rewardItemNameLabel!.text);
                Press(next);
            }
            Frames(1);
        }
        Assert.True(isOver);
        Assert.Equal(3, seen.Count);
        Frames(2);
        // Two frames are left for removal to take effect. A reward component that stayed on the
        // shared object would be there for the next collection.
        Assert.Null(Gifts.Object.Get<Reward_Item>());
    }

    [Fact]
    public void Nothing_that_goals_ranks_and_days_bring_is_a_sock()
    {
        var missions = MissionManager.Instance!;
        var rewards = RankManager.Instance!.rankDescriptors.SelectMany(rank => rank.rewards)
            .Concat(missions.mainMissions.SelectMany(place => place.startingMounts))
            .Concat(missions.mainMissions.Concat(missions.eventMissions).SelectMany(mission => mission.medals).Select(medal => medal.Reward!))
            .Concat(NoviceAwardManager.Instance!.noviceAwardDataList.Select(award => award.noviceReward!));
        // A reward without a model of its own is what the name of this test calls a sock. The
        // offenders are turned into type and name, so that a failure lists them.
        Assert.Empty(rewards.Where(reward => reward is { Model: null }).Select(reward => reward.GetType().Name + " " + reward.Name));
    }

    [Fact]
    public void After_a_run_one_may_leave_the_rest_wrapped_until_the_next_results()
    {
        WantNoOtherPlace();
        var results = GUIScreen.Get<GUIScreen_Rank>()!;
        Reach(2);
        GUIScreen_Rank.Show();
        WaitFor<GUIScreen_Rank>(2);
        WaitForParcel();
        // The goals' coins are in the save as soon as the results show, while the parcel is still
        // closed. That is why it can be left wrapped without loss.
        Assert.Equal(40, SaveGameManager.Coins);
        Assert.True(Gifts.OnBack());
        for (var i = 0; i < 90 && results.homeButtonTransition is not { IsShown: true }; i++) Frames(1);
        Assert.True(results.homeButtonTransition is { IsShown: true } && Gifts.IsAnythingLeft);
        Seconds(1.5f);
        Press(results.homeButton);
        WaitFor<GUIScreen_Title>(4);

        // A ride that brings nothing does not bring them either.
        GUIScreen_Rank.Show();
        WaitFor<GUIScreen_Rank>(2);
        for (var i = 0; i < 240; i++)
        {
            Frames(1);
            // Results with nothing new must not bring up the old parcels, and 240 frames are
            // watched because they might come late.
            Assert.False(Gifts.IsShowing);
        }
        Press(results.homeButton);
        WaitFor<GUIScreen_Title>(4);
        Reach(3);
        GUIScreen_Rank.Show();
        SeeResults();
        Assert.False(Gifts.IsAnythingLeft);
        // One more goal has brought something new, and with it the ones left behind are unwrapped.
        // Those were paid at the first results, so the coins stay at 40.
        Assert.Equal(40, SaveGameManager.Coins);

        static void Reach(int goals)
        {
            // Far more than a goal asks for is written into the first goals worth one star.
            // Reach(3) repeats the two of Reach(2) and so adds one that is new.
            foreach (var goal in Mission.Instance!.challenges.Where(goal => goal.RewardStars == 1).Take(goals))
                SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
        }

        static void WaitForParcel()
        {
            for (var i = 0; i < 1200 && Gifts.NextButton is null; i++) Frames(1);
            Assert.Same(Gifts.giftButton, Gifts.NextButton);
        }
    }
}
