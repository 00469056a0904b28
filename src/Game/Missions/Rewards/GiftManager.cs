using System.Collections;

namespace Vornhale.Game;

/// <summary>Knows which gifts there are, and which of them are due.</summary>
public sealed class GiftManager
{
    const int SecondsOfDay = 24 * 60 * 60;

    static GiftManager? s_instance;

    public static GiftManager Instance => s_instance ??= new GiftManager();

    public bool DailyGift() => IsPassDay(SaveGameManager.GiftTime);

    /// <summary>Whether the daily gift is due. It begins once the gift for new players has been taken.</summary>
    public bool GetDailyGiftStatus() => (SaveGameManager.QGiftBag || !OrvikSDKManager.IsOpenNoviceGift) && IsPassDay(SaveGameManager.HasBoughtedNewPlayerGift);

    /// <summary>Whether today is a later day. What is no date is long past, and so is what a clock noted that was more than a day ahead.</summary>
    public static bool IsPassDay(string time)
    {
        var today = Time.Clock().Date;
        return !DateTime.TryParse(time, out var date) || today > date.Date || date.Date > today.AddDays(1);
    }

    /// <summary>In their order, whether taken or not. A place's gift comes with the place.</summary>
    public List<Item_Product> GetCurrentGiftSet()
    {
        var gifts = new List<Item_Product>();
        foreach (var item in ItemManager.Instance?.GetItemSet("gift")?.itemsList ?? [])
            if (item is Item_Product { IsAvailable: true } gift && gift.requirements.item is null or { Unlocked: true }
                && ShopValueManager.CanGiveRewards(item)) gifts.Add(gift);
        return gifts;
    }

    /// <summary>A free one that nobody has opened yet, or that has come again.</summary>
    public bool CanTake(Item gift) => gift is Item_Product { IsReceiveFree: true } && GetCurrentGiftSet().Exists(one => one == gift) && IsDue(gift);

    /// <summary>Whether a gift was never taken, or has come again since.</summary>
    public bool IsDue(Item gift) =>
        !SaveGameManager.GetGiftItemStatus(gift.Name)
            || (gift is Item_Product { BuyMultiTimes: true } && (gift.Name != Item_Product_Gift.Daily || DailyGift()));

    public bool HasAnythingToTake => GetCurrentGiftSet().Exists(gift => gift.IsReceiveFree && IsDue(gift));

    public static int SecondsToMidnight => SecondsOfDay - (int)Time.Clock().TimeOfDay.TotalSeconds;

    /// <summary>Writes hours and minutes once a second, until none is left.</summary>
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
