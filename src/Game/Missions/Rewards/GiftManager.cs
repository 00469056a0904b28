namespace Vornhale.Game;

/// <summary>Knows which gifts of the day are due.</summary>
public sealed class GiftManager
{
    static GiftManager? s_instance;

    public static GiftManager Instance => s_instance ??= new GiftManager();

    public bool DailyGift() => IsPassDay(SaveGameManager.GiftTime);

    /// <summary>The gift bag comes after the one for new players.</summary>
    public bool GetDailyGiftStatus() => (SaveGameManager.QGiftBag || !OrvikSDKManager.IsOpenNoviceGift) && IsPassDay(SaveGameManager.HasBoughtedNewPlayerGift);

    /// <summary>Whether today is a later day. What is no date is long past.</summary>
    public bool IsPassDay(string time) => !DateTime.TryParse(time, out var date) || Time.Clock().Date > date.Date;
}
