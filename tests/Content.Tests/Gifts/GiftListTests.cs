/*
 * Checks the gift parcels: what they hold, when they can be taken, and how the list, the look
 * inside and the parcel at the title present them. The constructor sets a clock that reads m_now
 * and opens the game, so a test crosses midnight by changing that field. Open brings up a dialog
 * and waits for it, CloseNote clears away the note that follows a taking, and Owned puts the
 * player's goods into one tuple for comparing. Some tests call OnPurchase or DailyPurchaseProduct
 * directly and so go past the buttons.
 */
namespace Vornhale.Content.Tests;

/// <summary>What lies at the door, on the map and on the shelf.</summary>
public sealed class GiftListTests : GameTest
{
    const string Daily = Item_Product_Gift.Daily, Fossil = "Item_Gift_Fossil";

    /// <summary>
    /// Half a minute before midnight, so that one added minute makes it 00:00:30 on January 31.
    /// </summary>
    DateTime m_now = new(2030, 1, 30, 23, 59, 30);

    public GiftListTests()
    {
        Time.Clock = () => m_now;
        OpenGame();
    }

    /// <summary>Coins, tokens and boosters that the player has.</summary>
    static (int, int, int) Owned => (SaveGameManager.Coins, SaveGameManager.Tokens,
        ItemManager.Instance!.GetItemSet("booster")!.itemsList.Sum(static booster => booster.Count));

    static GUIPiece_GiftList List => GUIPiece.Get<GUIPiece_GiftList>()!;

    static GUIPiece_GiftPack Inside => GUIPiece.Get<GUIPiece_GiftPack>()!;

    static void Open(GUIDialog dialog)
    {
        dialog.Show();
        Seconds(1);
    }

    static void CloseNote()
    {
        // The note needs a moment to appear before its button can be pressed, and another to go
        // before the list beneath takes input again.
        Seconds(1);
        Press(GUIPiece.Get<GUIPiece_BuySucessTip>()!.OKButton);
        Seconds(1);
    }

    [Fact]
    public void Each_can_be_given_has_a_picture_and_comes_with_its_place()
    {
        var gifts = ItemManager.Instance!.GetItemSet("gift")!.itemsList.Cast<Item_Product>().ToList();
        Assert.Equal(7, gifts.Count);
        foreach (var gift in gifts)
        {
            Assert.True(ShopValueManager.CanGiveRewards(gift), gift.Name);
            Assert.NotNull(AssetStore.Load<Texture>("Common/Textures/Texture/SaleGift/ANDROID/" + gift.TextureName));
        }
        // Sequences are compared here, so the order counts as well: the daily parcel comes before
        // the newbie one.
        Assert.Equal([Daily, Item_Product_Gift.Newbie], GiftManager.Instance.GetCurrentGiftSet().Select(gift => gift.Name));
        Assert.Equal(5, MissionManager.Instance!.mainMissions.Count(static place => place.missionGift is not null));
        // A gift whose requirement is a place must be found from that place in two ways, by the
        // place's name and through its missionGift, or map and shelf would offer different
        // parcels.
        foreach (var gift in gifts)
            if (gift.requirements.item is Mission place)
                Assert.Equal((GameTools.GetGiftBagByMissionName(place.Name), gift), (gift.Name, place.missionGift));
    }

    [Fact]
    public void The_post_brings_something_else_on_each_day_of_the_week()
    {
        List<Item> week = [];
        // A fresh copy is made under each of seven dates in a row, which covers each weekday once.
        for (var day = 0; day < 7; day++, m_now = m_now.AddDays(1)) week.Add(AssetStore.MakeAnother<SceneObject>("Items/gift/daily")!.Get<Item>()!);
        Assert.All(week, static gift => Assert.True(ShopValueManager.CanGiveRewards(gift)));
        Assert.Equal(7, week.Select(static gift => gift.valueData!.Rewards).Distinct().Count());
        // The seven differ in their rewards but together make 420 coins and 21 tokens, which is 60
        // and 3 a day on average.
        Assert.Equal((7 * 60, 7 * 3), (week.Sum(static gift => gift.Reward.coin), week.Sum(static gift => gift.Reward.token)));
    }

    [Fact]
    public void In_a_narrower_window_the_selected_parcel_is_still_seen()
    {
        foreach (var place in MissionManager.Instance!.mainMissions)
            if (!place.Unlocked) SaveGameManager.AddRewardItem(place.Name, 1);
        Open(List);
        UiInput.Scheme = ControlScheme.Controller;
        UiInput.Selected = List.FindGiftName("Item_Collection_Moon")!.pictureButton!.Object;
        Seconds(1);
        Platform.Width = 960;
        Seconds(1);
        // The selection was made in the wider window. Its world position, turned into screen
        // pixels, has to lie between 0 and 960 after the window has shrunk.
        Assert.InRange(Canvas.Camera!.WorldToScreen(UiInput.Selected!.Position).X, 0, Platform.Width);
    }

    [Fact]
    public void Todays_parcel_comes_once_however_often_one_presses_and_again_after_midnight()
    {
        Open(List);
        var entry = List.FindGiftName(Daily)!;
        Press(entry.DailyButton);
        // The second press comes at once, before the note is closed, and must not pay again. Owned
        // below still has one parcel's coins and tokens and a single booster.
        Press(entry.DailyButton);
        var coins = entry.Gift!.Reward.coin;
        Assert.Equal((coins, entry.Gift.Reward.token, 1), Owned);
        CloseNote();
        Assert.False(entry.DailyButton!.Object.IsActive);
        // Thirty seconds are left until midnight, so both numbers in the countdown are 0.
        Assert.Equal(Terms.Translate("GIFT_COUNTDOWN", 0, 0), entry.TimeLabel!.text);

        m_now = m_now.AddMinutes(1);
        Seconds(0.5f);
        // The entry is looked up again, since the list may have changed with the new day. That
        // day's parcel brings as many coins as the last one did, hence twice the number.
        Press(List.FindGiftName(Daily)!.DailyButton);
        Assert.Equal(2 * coins, SaveGameManager.Coins);
    }

    [Fact]
    public void What_Gran_has_knitted_is_put_on_at_once()
    {
        Open(List);
        Press(List.FindGiftName(Item_Product_Gift.Newbie)!.DailyButton);
        Seconds(1);
        var note = GUIPiece.Get<GUIPiece_BuySucessTip>()!;
        Assert.Contains(Terms.Translate(ItemManager.Instance!.GetItem("Item_Scarf_Gran")!.DisplayName), note.contentLabel!.text);
        Press(note.wearButton);
        Assert.Equal("Item_Scarf_Gran", ItemManager.Instance!.GetItemSet("scarf")!.EquippedItem!.Name);
        Assert.False(note.IsShowing);
        Seconds(1);
        Press(List.FindGiftName(Daily)!.DailyButton);
        // The same note serves the next parcel too. The daily one holds nothing to wear, so the
        // button left from the scarf has to be gone.
        Assert.False(note.wearButton!.Object.IsActive);
    }

    [Fact]
    public void A_look_inside_gives_what_it_shows_after_midnight_too_and_only_once()
    {
        Inside.Init(ItemManager.Instance!.GetItem(Daily));
        Seconds(1);
        // Each row's text has its count after the '×', so a text ending in ×60 gives 60. The rows
        // come in the order of Owned: coins, tokens, boosters.
        var shown = Inside.grid!.Object.GetAllBelow<GUIElement_GiftPackItem>().ConvertAll(static row => int.Parse(row.name!.text.Split('×')[1]));
        // Midnight passes while the parcel is open. Another weekday has other contents, yet what
        // arrives has to be what was shown.
        m_now = m_now.AddMinutes(1);
        Press(Inside.DailyButton);
        // This goes past the button, which could no longer be pressed, and shows that the taking
        // itself refuses a second time.
        Inside.DailyPurchaseProduct();
        Assert.Equal((shown[0], shown[1], shown[2]), Owned);
    }

    [Fact]
    public void A_places_parcel_can_be_looked_into_and_taken_once_the_place_is_bought()
    {
        var place = MissionManager.Instance!.mainMissions.Find(mission => mission.Name == "Mission_Main_FossilValley")!;
        Inside.Init(place.missionGift);
        Seconds(1);
        Assert.False(Inside.DailyButton!.Object.IsActive);
        // The hidden button alone would not prove that the parcel is locked, so the purchase is
        // called directly as well and must leave the tokens at 0.
        Inside.DailyPurchaseProduct();
        Assert.Equal(0, SaveGameManager.Tokens);
        Inside.OnBack();
        Seconds(1);
        SaveGameManager.AddRewardItem(place.Name, 1);
        Open(List);
        Press(List.FindGiftName(Fossil)!.DailyButton);
        Assert.Equal((5, 2), (SaveGameManager.Tokens, SaveGameManager.GetItem("Item_Booster_PocketRocket").Count));
        Assert.False(GiftManager.Instance.CanTake(place.missionGift!));
    }

    [Fact]
    public void Whoever_turns_away_is_not_led_on_and_wears_his_own_clothes_again()
    {
        var rider = AssetStore.Load<Model>("Worn/rider")!;
        // Suits are tried on by changing the mesh of this shared model. The rider's own mesh is
        // kept here, to see that OnBack puts it back and does not leave him in clothes he has not
        // bought.
        var (own, ledOn) = (rider.mesh, 0);
        foreach (var suit in new[] { "Item_Collection_Party", "Item_Collection_Money" })
        {
            Inside.Init(ItemManager.Instance!.GetItem(suit));
            Seconds(2);
            Assert.NotSame(own, rider.mesh);
            Assert.Equal(1, Inside.Bigsize_giftPack.model!.ChildCount);
            Inside.OnBack();
            Seconds(1);
            // The large preview must be empty again as well, or the second suit would stand there
            // beside the first and the count of 1 above would fail on the next pass.
            Assert.Equal((own, 0), (rider.mesh, Inside.Bigsize_giftPack.model.ChildCount));
        }
        Inside.PushItem(() => ledOn++);
        Seconds(1);
        Inside.OnBack();
        Seconds(1);
        Assert.Equal(0, ledOn);
        Inside.PushItem(() => ledOn++);
        Seconds(1);
        // The two ways out differ: OnBack drops the action handed to PushItem, while CloseButton
        // runs it. Only the second may bring ledOn to 1.
        Press(Inside.CloseButton);
        Assert.Equal(1, ledOn);
    }

    [Fact]
    public void Gifts_are_offered_in_their_order_then_by_chance_and_not_at_all_when_none_is_left()
    {
        // The calls run from left to right and each moves the order on by one, so the newbie
        // parcel is offered first and the daily one second.
        Assert.Equal([Item_Product_Gift.Newbie, Daily], new[] { Inside.CaculatorPushProduct()!.Name, Inside.CaculatorPushProduct()!.Name });
        ItemManager.Instance!.GetItem(Item_Product_Gift.Newbie)!.OnPurchase("");
        // Only one gift is left to draw from, so chance cannot change the answer.
        Assert.Equal(Daily, Inside.CaculatorPushProduct()?.Name);
        ItemManager.Instance.GetItem(Daily)!.OnPurchase("");
        Assert.Null(Inside.CaculatorPushProduct());
        var isAtOnce = false;
        Inside.PushItem(() => isAtOnce = true);
        // With nothing to offer, the action runs inside PushItem itself. No time passes before
        // this check, so a delayed call would fail it.
        Assert.True(isAtOnce);
    }

    [Fact]
    public void The_parcel_at_the_door_rests_once_everything_is_taken_and_lies_on_no_map()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        var row = GUIPiece.Get<GUIPiece_GiftBagButton>()!;
        GUIPiece_GiftBagButton.ShowFor(GUIScreen.Get<GUIScreen_Title>()!);
        var parcel = row.GetButton(GUIPiece_GiftBag.GiftType.LuxuryGiftBag)!;
        Seconds(1);
        var place = parcel.Object.Position;
        Assert.True(parcel.WobbleTime > 0 && parcel.headIcon!.ActiveSelf);
        foreach (var gift in GiftManager.Instance.GetCurrentGiftSet()) gift.OnPurchase("");
        // No frame runs between the purchases and this check, so WobbleTime has to follow from
        // what is still to be had and not from a value stored earlier.
        Assert.Equal(0, parcel.WobbleTime);

        GUIPiece_GiftBagButton.ShowAdvideoButton(default, new(600, 0, 0), GUIScreen.Get<GUIScreen_HubMainMissions>()!);
        Assert.False(parcel.Object.ActiveSelf);
        GUIPiece_GiftBagButton.HideAdvideoButton(default, new(600, 0, 0));
        Seconds(0.1f);
        // The parcel stays hidden while the row is still leaving the map. It becomes active only
        // once the row has gone, so that it does not flash up there.
        Assert.False(parcel.Object.ActiveSelf);
        Seconds(1);
        Assert.True(parcel.Object.ActiveSelf && !row.IsShowing);

        // Back home it lies where it lay.
        GUIPiece_GiftBagButton.ShowAdvideoButton(new(-200, 150, 0), new(600, 0, 0), GUIScreen.Get<GUIScreen_HubShop>()!);
        GUIPiece_GiftBagButton.ShowFor(GUIScreen.Get<GUIScreen_Title>()!);
        Seconds(1);
        Assert.Equal(place, parcel.Object.Position);
    }
}
