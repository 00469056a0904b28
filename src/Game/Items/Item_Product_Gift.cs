namespace Vornhale.Game;

/// <summary>A parcel that somebody has sent. The save game notes each one that was taken, also those that come again.</summary>
public sealed class Item_Product_Gift : Item_Product
{
    public const string Daily = "Item_Gift_Welfare", Newbie = "Item_Gift_Newbie";

    /// <summary>The player has opened one.</summary>
    public static event Action<Item_Product_Gift>? Taken;

    /// <summary>The place that it lies beside knows it, too.</summary>
    public override void Init()
    {
        if (requirements.item is Mission place) place.missionGift = this;
        if (!ShopValueManager.CanGiveRewards(this)) Log.Warning($"{Name} is not given to anybody: what is in it does not exist.");
    }

    /// <summary>First the note that it was taken, then what is in it: a window that is closed in between gives nothing twice.</summary>
    public override void OnPurchase(string transactionId)
    {
        if (Name == Daily) SaveGameManager.GiftTime = Time.Clock().ToString("yyyy-MM-dd HH:mm:ss");
        SaveGameManager.AddGiftItemBought(Name);
        base.OnPurchase(transactionId);
        Taken?.Invoke(this);
    }
}
