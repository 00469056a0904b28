namespace Vornhale.Game;

/// <summary>Knows which gifts of the day are due.</summary>
public sealed class GiftManager
{
    static GiftManager? s_instance;

    public static GiftManager Instance => s_instance ??= new GiftManager();

    /// <summary>Shows what is in it; the answer comes when all has been seen.</summary>
    public void ShowCollection(Item collection, Action<bool> callback) { }

    public bool DailyGift() => false;

    public bool GetDailyGiftStatus() => false;

    /// <summary>Whether today is a later day.</summary>
    public bool IsPassDay(string time) => false;
}
