/*
 * Checks what GiftManager and EventRewardDataManager make of dates, and which gifts reach the
 * shelf. The tests set the clock through Time.Clock and write the time of the last gift straight
 * into the save, then ask the managers what is due, so no real time has to pass.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What is due on which day.</summary>
public sealed class GiftTests : GameTest
{
    static void On(int year, int month, int day) => Time.Clock = () => new DateTime(year, month, day, 12, 0, 0);

    [Fact]
    public void A_gift_of_yesterday_can_be_taken_again_and_what_is_no_date_is_long_past()
    {
        var gifts = GiftManager.Instance;
        SaveGameManager.GiftTime = "2029-12-31 23:59:00";
        On(2029, 12, 31);
        // The saved time is later than the noon of the clock, but on the same day, so nothing is
        // due. At noon on the next day little more than twelve hours have passed, and the change
        // of date is enough.
        Assert.False(gifts.DailyGift());
        On(2030, 1, 1);
        Assert.True(gifts.DailyGift() && gifts.GetDailyGiftStatus() && GiftManager.IsPassDay("the day after the feast"));

        // Taken while the clock was years ahead. One that is only put right over midnight brings no second gift.
        SaveGameManager.GiftTime = "2098-05-01 10:00:00";
        Assert.True(gifts.DailyGift());
        SaveGameManager.GiftTime = "2030-01-02 00:00:05";
        Assert.False(gifts.DailyGift());
    }

    [Theory]
    [InlineData("""{"items":[{"itemid":"coin","count":5}]}""", true)]
    [InlineData("""{"items":[{"itemid":"Item_Nobody","count":1}]}""", false)]
    [InlineData("""{"items":""", false)]
    public void What_cannot_be_given_is_not_on_the_shelf_and_the_log_names_it(string contents, bool isThere)
    {
        // Listening starts before the items are loaded, so a complaint made during loading or
        // while the shelf is put together is caught.
        var lines = new List<string>();
        Log.Line += (_, text) => lines.Add(text);
        var gift = SceneObject.NewTemplate("Item_Gift_Odd").Add<Item_Product_Gift>();
        (gift.IsReceiveFree, gift.isBuyAble, gift.ownValueData) = (true, false, new ShopValueData { Rewards = contents });
        var items = new SceneObject("items").Add<ItemManager>();
        items.itemSets = [new ItemSet { name = "gift", canEquipItems = false, itemsList = [gift] }];
        items.Load(false);
        Assert.Equal(isThere, GiftManager.Instance.GetCurrentGiftSet().Count == 1);
        Assert.Equal(!isThere, lines.Exists(line => line.Contains(gift.Name, StringComparison.Ordinal)));

        // Once, and noted before anything comes out of it.
        if (!isThere) return;
        gift.OnPurchase("");
        Assert.Equal((5, true, false), (SaveGameManager.Coins, SaveGameManager.GetGiftItemStatus(gift.Name), GiftManager.Instance.CanTake(gift)));
    }

    [Fact]
    public void Events_are_on_between_their_days_across_the_new_year_too_and_broken_ones_are_left_out()
    {
        var events = EventRewardDataManager.Instance;
        events.LoadOnlineParam("20.11,10.2,5,hat,1|1.3,2.3,5,hat|1.3,2.3,often,hat,1|15.3,,1,hat,1|3.15,4.2,7,scarf,2");
        // The index is the place in the text, with rows left out still counted. Row 1 lacks its
        // fifth field and row 2 has a word for a number, while row 3 stays although its end is
        // empty.
        Assert.Equal([0, 3, 4], events.listEventRewardDatas.Select(data => data.Index));
        Assert.Equal(("3月15日", null, null), (events.GetDate("3.15"), events.GetDate(""), events.GetDate("soon")));

        var winter = new SaveEventRewardData(0, "11.20", "2.10", 5, "hat", 1);
        (int Month, int Day, bool IsOn)[] days = [(11, 19, false), (11, 20, true), (12, 5, true), (1, 15, true), (2, 10, true), (2, 15, false)];
        // The start, 20 November, is later in the year than the end, 10 February, so the span
        // wraps. Both end days belong to it.
        foreach (var (month, day, isOn) in days)
        {
            On(2030, month, day);
            Assert.Equal(isOn, events.IsBetweenDate(winter));
        }
        On(2030, 4, 1);
        // The first of April lies within row 4, which runs from 15 March to 2 April.
        Assert.Equal("scarf", events.AnalyzeEventDate()?.rewardItem);
    }
}
