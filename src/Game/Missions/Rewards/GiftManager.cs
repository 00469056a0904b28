using System.Collections;

namespace Vornhale.Game;

/// <summary>Knows which gifts there are, and which of them are due.</summary>
public sealed class GiftManager
{
    const int SecondsOfDay = 24 * 60 * 60;

    static GiftManager? s_instance;

    public static GiftManager Instance => s_instance ??= new GiftManager();

    public bool DailyGift() => IsPassDay(SaveGameManager.GiftTime);

    /// <summary>
    /// Whether it is time for the gift "Item_Gift_Daily", which does not exist at the moment. While the switch for "Item_Gift_Fresh" is on, that gift has to be
    /// taken first.
    /// </summary>
    public bool GetDailyGiftStatus() => (SaveGameManager.QGiftBag || !OrvikSDKManager.IsOpenNoviceGift) && IsPassDay(SaveGameManager.HasBoughtedNewPlayerGift);

    /// <summary>
    /// Whether this date is before today. A text that is not a date counts as past, and so does a date more than a day ahead: the clock must have been wrong.
    /// </summary>
    public static bool IsPassDay(string time)
    {
        var today = Time.Clock().Date;
        return !DateTime.TryParse(time, out var date) || today > date.Date || date.Date > today.AddDays(1);
    }

    /// <summary>The gifts on offer, in their order, whether taken or not. A place's gift is only on offer to players who own the place.</summary>
    public List<Item_Product> GetCurrentGiftSet()
    {
        var gifts = new List<Item_Product>();
        foreach (var item in ItemManager.Instance?.GetItemSet("gift")?.itemsList ?? [])
            if (item is Item_Product { IsAvailable: true } gift && gift.requirements.item is null or { Unlocked: true }
                && ShopValueManager.CanGiveRewards(item)) gifts.Add(gift);
        return gifts;
    }

    /// <summary>Whether this gift is free, on offer, and can be taken now.</summary>
    public bool CanTake(Item gift) => gift is Item_Product { IsReceiveFree: true } && GetCurrentGiftSet().Exists(one => one == gift) && IsDue(gift);

    /// <summary>Whether a gift has never been taken, or can be taken again.</summary>
    public bool IsDue(Item gift) =>
        !SaveGameManager.GetGiftItemStatus(gift.Name)
            || (gift is Item_Product { BuyMultiTimes: true } && (gift.Name != Item_Product_Gift.Daily || DailyGift()));

    public bool HasAnythingToTake => GetCurrentGiftSet().Exists(gift => gift.IsReceiveFree && IsDue(gift));

    public static int SecondsToMidnight => SecondsOfDay - (int)Time.Clock().TimeOfDay.TotalSeconds;

    /// <summary>Shows on the label how many hours and minutes are left, and updates it every second until the time is up.</summary>
    public IEnumerator DoCountDown(Label label, int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            label.text = Terms.Translate("GIFT_COUNTDOWN", seconds / 3600, seconds / 60 % 60);
            yield return new WaitForRealtimeSeconds(1);
        }
        label.text = Terms.Translate("GIFT_COUNTDOWN", 0, 0);
    }
}
