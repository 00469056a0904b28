/*
 * Plays the shop in an opened game by pressing its buttons and letting frames pass, then looks at
 * the purse, the items owned and worn, and the stage that shows the chosen item. Open chooses an
 * item, opens the screen and calls Settle, which lets frames pass until both stage and shop say
 * that they have come to rest. Tests settle again after a choice before they read the stage,
 * except where a hurried click or an unfinished purchase is the point. Shop, Stage and Suit are
 * looked up at each use, so they also fit the game after a restart.
 */
namespace Vornhale.Content.Tests;

/// <summary>The shop, from the title: what is paid, what is worn, and where the stage ends after many clicks.</summary>
public sealed class ShopTests : GameTest
{
    public ShopTests() => OpenGame();

    static GUIScreen_HubShop Shop => GUIScreen.Get<GUIScreen_HubShop>()!;

    static GUIShopItemPedestal Stage => Shop.itemPedestal!;

    static Item Suit => ItemManager.Instance!.GetItem("Item_Costume_Glacier")!;

    static void Open(Item? item = null)
    {
        // The choice comes before the opening, so the shop opens with it; null names no item.
        Shop.SelectItem(item);
        Shop.Open();
        WaitFor<GUIScreen_HubShop>(3);
        Settle();
    }

    static void Settle()
    {
        // Changing tabs and exchanging the model are separate, so both states are waited for. The
        // limit of 300 frames keeps a stage that never rests from holding up the test, and the
        // check below then fails.
        for (var i = 0; i < 300 && (Stage.CurrentState != GUIShopItemPedestal.State.ItemVisible || Shop.CurrentState != GUIScreen_HubShop.State.TabVisible);
            i++) Frames(1);
        Assert.Equal((GUIShopItemPedestal.State.ItemVisible, GUIScreen_HubShop.State.TabVisible), (Stage.CurrentState, Shop.CurrentState));
        // A model scaled to zero would be invisible although the state says otherwise.
        Assert.NotEqual(0, Stage.modelNode!.LocalScale.X);
    }

    /// <summary>
    /// Single throws if the open list has no row for the item, or two, so the item's tab must be
    /// open.
    /// </summary>
    static GUIElement_ShopItem Row(Item item) => Shop.itemSetList!.Object.GetAllBelow<GUIElement_ShopItem>().Single(row => row.Item == item);

    static GUIButton Tab(int index) => Shop.tabList!.GetElementAt<GUIElement_ShopTab>(index)!.button!;

    [Fact]
    public void No_heading_is_cut_when_a_list_opens()
    {
        (Platform.Width, Platform.Height) = (1024, 768);
        Open();
        for (var i = 0; i < Shop.tabList!.ElementCount; i++)
        {
            Press(Tab(i));
            Seconds(2);
            var view = Shop.itemListScrollView!;
            foreach (var heading in view.Object.GetAllBelow<GUIElement_ShopItemSetCategory>())
            {
                // Measured within the list's view, so that it can be compared with the clipping
                // area.
                var box = Widget.BoundsOf(heading.defaultHeaderObject!, view.Object);
                // Cut means that the clipping edge runs through the heading, with 1 to spare on
                // both sides. With the edge at 100, a heading from 80 to 120 fails, while one from
                // 100 to 140 is wholly out of sight and passes.
                Assert.False(box.Min.Y < view.Panel.ClipArea.Top - 1 && box.Max.Y > view.Panel.ClipArea.Top + 1, heading.CategoryDisplayName);
            }
        }
    }

    [Fact]
    public void Whoever_stands_in_the_shop_or_looks_at_himself_is_not_heard_to_sleep_outside()
    {
        Frames(5);
        var breath = All<SleepingTrigger>(includeInactive: false).Single().particles[0]!.Object;
        // Shows that the breath is there to begin with, or its silence below would prove nothing.
        Assert.True(breath.IsActive);
        Open();
        Assert.False(breath.IsActive);
        GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubProfile>(), "profile");
        WaitFor<GUIScreen_HubProfile>(4);
        Seconds(1);
        Assert.False(breath.IsActive);
    }

    /// <summary>Or the next click would hit another row.</summary>
    [Fact]
    public void A_click_moves_the_list_only_for_a_row_that_is_not_seen_whole()
    {
        Open(Suit);
        var view = Shop.itemListScrollView!;
        var rows = view.Object.GetAllBelow<GUIElement_ShopItem>().OrderByDescending(row => row.Object.Position.Y).ToArray();
        // Rows are sorted from top to bottom, so with five whole ones rows[4] is the last of them
        // and rows[5] the first that is cut. The soft edge counts as cut.
        var whole = rows.Count(row => Widget.BoundsOf(row.Object, view.Object).Min.Y > view.Panel.ClipArea.Y + view.Panel.clipSoftness.Y);
        // The whole row has its turn first: as it must not move the list, the count still holds
        // for the second.
        foreach (var (row, moves) in new[] { (rows[whole - 1], false), (rows[whole], true) })
        {
            var before = view.Object.LocalPosition;
            Press(row.button);
            Settle();
            // A shift of up to 1 does not count as a move.
            Assert.Equal((row.Item, moves), (Stage.CurrentItem, (view.Object.LocalPosition - before).Length() > 1));
        }

        // The wheel moves it, too.
        var place = view.Object.LocalPosition.Y;
        // The pointer must be over the list for the wheel to reach it. The click before has
        // brought this row into view.
        PointAt(rows[whole].Object);
        Platform.Devices.wheel = -1;
        Frames(1);
        // Set back after one frame, so that the wheel has turned only once.
        Platform.Devices.wheel = 0;
        Seconds(1);
        Assert.True(view.Object.LocalPosition.Y > place + 1);
    }

    [Fact]
    public void The_last_coin_buys_a_suit_once_and_he_wears_it_after_a_restart()
    {
        // Exactly the price, so the purse must be empty after the purchase.
        SaveGameManager.AddCoins(Suit.Price);
        Open(Suit);
        Assert.Same(Suit, Stage.CurrentItem);
        Press(Stage.buyButton);
        // The coins are gone at once, while input stays locked for the show that follows.
        Assert.Equal((0, true), (SaveGameManager.Coins, Stage.LockUserInput));

        // Whoever presses again while the coins fly, and lets go after the burst, has paid once all the same.
        SaveGameManager.AddCoins(Suit.Price);
        Stage.buyButton!.OnPress(true);
        // Back is tried in every frame of the show and must not lead out of the shop. The button
        // is held down all the while and let go only afterwards.
        for (var i = 0; i < 400 && Stage.LockUserInput; i++)
        {
            Shop.OnBack();
            Frames(1);
        }
        Stage.buyButton.OnPress(false);
        Press(Stage.buyButton);
        // The second sum would have paid for another suit. It is still there, and the suit is
        // owned once.
        Assert.Equal((Suit.Price, 1), (SaveGameManager.Coins, Suit.Count));
        Assert.Same(Suit, ItemManager.Instance!.GetItemSet("costume")!.EquippedItem);
        Shop.OnBack();
        WaitFor<GUIScreen_Title>(4);

        NextGame();
        OpenGame();
        // Both sides are looked up in the new game, so this compares what was saved and not an
        // object kept from before.
        Assert.Same(Suit, ItemManager.Instance!.GetItemSet("costume")!.EquippedItem);
    }

    [Fact]
    public void One_coin_short_nothing_is_sold_and_back_closes_the_purse_before_the_shop()
    {
        SaveGameManager.AddCoins(Suit.Price - 1);
        SaveGameManager.AddTokens(10);
        Open(Suit);
        Press(Stage.buyButton);
        var prompt = GUIPiece.Get<GUIPiece_HubGetCoins>()!;
        Assert.Equal("The shop sells coins for tokens.", prompt.hintLabel!.text);
        Assert.Equal((Suit.Price - 1, false, true), (SaveGameManager.Coins, Suit.Unlocked, prompt.IsShowing));
        // As the topmost dialog the purse is the first to get a step back.
        Assert.Same(prompt, GUIScreenManager.TopDialog);
        prompt.OnBack();
        Seconds(0.5f);
        Assert.False(prompt.IsShowing);
        Assert.True(Shop.IsOpen);

        // The window with more about it goes first, too.
        Press(Stage.infoButton);
        Frames(2);
        Stage.infoButton!.IsSelected = false;
        Click(Stage.infoButton);
        // The first step back is used up by the window and leaves the shop open; the next one
        // leaves the shop.
        Assert.True(Shop.OnBack() && Shop.IsOpen);
        Shop.OnBack();
        WaitFor<GUIScreen_Title>(4);
    }

    [Fact]
    public void A_shop_that_is_closed_in_the_middle_of_a_purchase_leaves_nothing_behind()
    {
        SaveGameManager.AddCoins(Suit.Price);
        Open(Suit);
        Press(Stage.buyButton);
        Seconds(1.2f);
        // Proves that the interruption falls into the show, while the ice is visibly changed.
        // Otherwise the zero found below would say nothing.
        Assert.NotEqual(0, Stage.iceCubeRenderer!.OwnMaterial!.GetFloat("_OverlayAlpha"));
        GUIScreenManager.SetScreen<GUIScreen_Title>();
        WaitFor<GUIScreen_Title>(3);
        Seconds(1);
        Assert.Equal((0f, System.Numerics.Vector3.Zero), (Stage.iceCubeRenderer.OwnMaterial.GetFloat("_OverlayAlpha"), Stage.modelNode!.LocalEulerAngles));
        // The suit was paid for, so it stays owned although its show was cut short.
        Assert.True(Suit.Unlocked && SoundManager.Instance!.GetCurrentMusicLayer()!.IsFadingInOrPlaying());
        Until(static () => SoundManager.Instance!.GetCurrentMusicLayer()!.GetClip() == AssetStore.Load<Sound>("Sounds/music_title")!.clip);

        Open();
        // A lock left over from the broken purchase would make the shop deaf to every click.
        Assert.False(Stage.LockUserInput);
    }

    [Theory]
    [InlineData("Item_Equipment_Snowboard_Iron", "steam")]
    [InlineData("Item_Vehicle_Bathtub", "bubbles")]
    public void In_the_ice_nothing_steams_or_bubbles_and_out_of_it_everything_does(string name, string effect)
    {
        var item = ItemManager.Instance!.GetItem(name)!;
        Open(item);
        Seconds(0.5f);
        Assert.False(Steams());
        // Owned without a purchase, so no show runs and only the ownership differs from before.
        SaveGameManager.GetItem(name).Count = 1;
        // Going to the suit and back makes the stage take up the item afresh, now as an owned one.
        Shop.SelectItem(Suit);
        Settle();
        Shop.SelectItem(item);
        Settle();
        Seconds(0.5f);
        Assert.True(Steams());

        // The model is looked up at each call, as the stage changes it in between. First throws if
        // there is no effect of that name.
        bool Steams() => Stage.modelNode!.GetAllBelow<ParticleSystem>().First(particles => particles.Object.Name == effect).Emission;
    }

    [Fact]
    public void However_fast_one_clicks_the_stage_ends_on_the_last_choice_and_each_tab_remembers_its_own()
    {
        Open(Suit);
        // Tabs 0 to 5 take turns with pauses of 0 to 6 frames. Six and seven share no divisor, so
        // all 40 pairs differ: i = 6 is tab 0 with 6 frames, i = 7 is tab 1 with none.
        for (var i = 0; i < 40; i++)
        {
            Press(Tab(i % 6));
            Frames(i % 7);
        }
        Press(Tab(1));
        Settle();
        Assert.True(Shop.tabs_item[1].LastItem is { } scarf && Stage.CurrentItem == scarf);
        Press(Tab(0));
        Settle();
        // The suit was chosen before all the clicking, and its tab still knows it.
        Assert.Same(Suit, Stage.CurrentItem);

        // A second costume shows that the tab remembers the latest choice and not just the first.
        var other = ItemManager.Instance!.GetItemSet("costume")!.itemsList.First(item => item.IsAvailable && item != Suit);
        Shop.SelectItem(other);
        Settle();

        // The purse leads to what fills it, and no tab forgets over that.
        Press(GUIPiece.Get<GUIPiece_HubCoinCount>()!.button);
        Settle();
        Assert.Equal("Item_Product_CoinPack1", Stage.CurrentItem!.Name);
        Press(Tab(0));
        Settle();
        Assert.Same(other, Stage.CurrentItem);
    }

    [Fact]
    public void What_fits_a_mountain_leads_to_it_first_and_is_new_once_that_is_bought()
    {
        foreach (var goal in Mission.Instance!.challenges)
        {
            goal.Complete();
            goal.IsFinalised = true;
        }
        // Comes after the goals are marked, since stars are counted from them.
        ChallengeManager.Instance!.CountStars();
        var bike = ItemManager.Instance!.GetItem("Item_Vehicle_Snowbike")!;
        // More than enough, so the refusal below comes from what the bike requires and not from
        // its price.
        SaveGameManager.AddCoins(10_000);
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);

        // With thousands, too, a reduced price stands beside the full one.
        Open(ItemManager.Instance.GetItem("Item_Collection_Match"));
        Assert.True(Stage.buyDiscountedButton!.IsActiveAndEnabled);
        Assert.Empty(Legible.Faults());
        Shop.SelectItem(bike);
        Settle();
        Assert.False(bike.Buy());
        var row = Row(bike);
        // The row must give the same reason as the stage.
        Assert.Equal((true, Stage.lockedLabel!.text), (row.lockTipSprite!.Object.IsActive, row.priceLabel!.text));
        Press(Stage.lockedButton);
        WaitFor<GUIScreen_HubMainMissions>(4);
        Seconds(1);
        var canyon = GUIScreen.Get<GUIScreen_HubMainMissions>()!.CurrentMission!;
        // The locked button opens the missions at the very one that the bike requires.
        Assert.Same(bike.requirements.item, canyon);
        Press(GUIPiece.Get<GUIPiece_HubMissionButtons>()!.BuyButtonLeft);
        Assert.True(canyon.Unlocked && bike.IsNew);
        // The same call that was refused above goes through once the mountain is owned.
        Assert.True(bike.Buy());
    }

    [Fact]
    public void A_star_completes_an_open_goal_and_the_results_tell_of_it_and_lead_home()
    {
        // Just the star's price, as none are left after the purchase.
        SaveGameManager.AddTokens(25);
        var star = (Item_ChallengeStar)ItemManager.Instance!.GetItem("Item_ChallengeStar_1")!;
        Open();
        Assert.True(star.IsAvailable);
        Shop.SelectItem(star);
        Settle();
        // Held from before the purchase, so the check is on the goal that the star was offered
        // for.
        var goal = star.Challenge!;
        Press(Stage.buyButton);
        Assert.Equal((0, true), (SaveGameManager.Tokens, goal.IsComplete));
        // No button is pressed in between: the purchase itself leads to the results.
        WaitFor<GUIScreen_Rank>(4);
        SeeResults();
        Press(GUIScreen.Get<GUIScreen_Rank>()!.homeButton);
        WaitFor<GUIScreen_Title>(4);
    }

    [Fact]
    public void A_suit_bought_as_a_whole_is_worn_whole_and_whoever_has_all_its_parts_needs_no_other()
    {
        var party = (Item_Collection)ItemManager.Instance!.GetItem("Item_Collection_Party")!;
        // The whole costs less than its parts together, hence the button for a reduced price
        // below.
        Assert.True(party.Price < party.Reward.items.Sum(part => part.Price));
        SaveGameManager.AddCoins(party.Price);
        Open(party);
        Press(Stage.buyDiscountedButton);
        for (var i = 0; i < 400 && Stage.LockUserInput; i++) Frames(1);
        Assert.Equal(0, SaveGameManager.Coins);
        Assert.All(party.Reward.items, part => Assert.True(ItemManager.Instance.IsItemEquipped(part), part.Name));
        Assert.False(Row(party).discountedObject!.IsActive);
        Assert.Equal(Item.SaleState.NotForSale, party.Sale);

        var money = (Item_Collection)ItemManager.Instance.GetItem("Item_Collection_Money")!;
        // Each part is given singly and the collection is never bought, yet it must count as owned
        // and be off sale.
        foreach (var part in money.Reward.items) SaveGameManager.AddRewardItem(part.Name, 1);
        Assert.True(money.Unlocked && money.Sale == Item.SaleState.NotForSale);
    }

    [Fact]
    public void Whoever_has_a_part_of_a_suit_sees_and_pays_what_the_others_cost()
    {
        var (party, match) = (ItemManager.Instance!.GetItem("Item_Collection_Party")!, ItemManager.Instance.GetItem("Item_Collection_Match")!);
        SaveGameManager.AddRewardItem("Item_Scarf_Fan", 1);
        // One part owned still leaves a reduced price beside the full one.
        Assert.Equal((2100, 2200), (match.Price, match.OrgPrice));
        SaveGameManager.AddRewardItem("Item_Costume_Box", 1);
        // With no full price to set against it, what remains is sold through the plain button.
        Assert.Equal((400, 0), (party.Price, party.OrgPrice));
        SaveGameManager.AddCoins(400);
        Open(party);
        Press(Stage.buyButton);
        // Read right after the press, with no frames let pass on purpose: the money is already
        // spent while the purse on screen still shows the old sum.
        Assert.Equal((0, "400"), (SaveGameManager.Coins, GUIPiece.Get<GUIPiece_HubCoinCount>()!.coinCountLabel!.text));
    }

    [Fact]
    public void One_buys_coins_with_tokens_and_a_costume_with_stars_and_can_put_the_old_one_on_again()
    {
        var (purse, costumes) = (GUIPiece.Get<GUIPiece_HubCoinCount>()!, ItemManager.Instance!.GetItemSet("costume")!);
        var notice = GUIPiece.Get<GUIPiece_HubGetCoins>()!;
        // One less than the pack costs.
        SaveGameManager.AddTokens(9);
        Open(ItemManager.Instance.GetItem("Item_Product_CoinPack1"));
        Assert.Equal("10", Stage.costLabel!.text);
        Click(Stage.buyButton);
        Assert.Equal(("Tokens still needed: 1", "0", "9"), (notice.messageLabel!.text, purse.coinCountLabel!.text, purse.tokenCountLabel!.text));
        Assert.Equal("And now the moth has left, too.", notice.hintLabel!.text);
        Click(notice.cancelButton);
        SaveGameManager.AddTokens(1);
        Click(Stage.buyButton);
        Settle();
        // The tenth token completes the price, and the pack brings 200 coins.
        Assert.Equal(("200", "0"), (purse.coinCountLabel.text, purse.tokenCountLabel.text));

        foreach (var goal in MissionManager.Instance!.mainMissions.SelectMany(place => place.challenges)) goal.IsFinalised = true;
        ChallengeManager.Instance!.CountStars();
        SaveGameManager.AddRewardItem("Mission_Main_BeastMountain", 1);
        Shop.SelectItem(ItemManager.Instance.GetItem("Item_Costume_Owl"));
        Settle();
        Click(Stage.starUnlockButton);
        Settle();
        // The 200 coins are untouched, so the costume was paid for with stars alone.
        Assert.Equal(("Item_Costume_Owl", 200), (costumes.EquippedItem!.Name, SaveGameManager.Coins));
        Shop.SelectItem(costumes.DefaultItem);
        Settle();
        Click(Stage.selectButton);
        Assert.Same(costumes.DefaultItem, costumes.EquippedItem);

        // Goes through the pointer's place on the screen and then waits, so the button has to be
        // where it can be hit.
        void Click(GUIButton? button)
        {
            PointAt(button!.Object);
            ClickThere();
            Seconds(0.5f);
        }
    }

    [Fact]
    public void By_keys_alone_one_buys_the_row_that_one_comes_from()
    {
        SaveGameManager.AddCoins(5000);
        Open();
        // What the stage shows before any key is pressed. If Return bought this one, the keys
        // would have moved the mark but not the choice.
        var chosen = Stage.CurrentItem!;
        Keys(Key.Down, Key.Down, Key.Right);
        Settle();
        var meant = Stage.CurrentItem!;
        Keys(Key.Return);
        Assert.NotSame(chosen, meant);
        // Only the item reached by keys is owned, and exactly its price is missing.
        Assert.Equal((false, true, 5000 - meant.Price), (chosen.Unlocked, meant.Unlocked, SaveGameManager.Coins));

        void Keys(params ReadOnlySpan<Key> keys)
        {
            foreach (var key in keys)
            {
                // Held for two frames and released for twenty, so that two presses of the same key
                // in a row count as two.
                Platform.Devices.keys[(int)key] = true;
                Frames(2);
                Platform.Devices.keys[(int)key] = false;
                Frames(20);
            }
        }
    }
}
