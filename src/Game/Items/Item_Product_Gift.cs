namespace Vornhale.Game;

/// <summary>A parcel that somebody has sent. The save game remembers every parcel that was taken, even if it can be taken again.</summary>
public sealed class Item_Product_Gift : Item_Product
{
    public const string Daily = "Item_Gift_Welfare", Newbie = "Item_Gift_Newbie";

    /// <summary>Raised when the player has taken a parcel.</summary>
    public static event Action<Item_Product_Gift>? Taken;

    /// <summary>Tells the place that this gift belongs to it, so that the map shows it there.</summary>
    public override void Init()
    {
        if (requirements.item is Mission place) place.missionGift = this;
        if (!ShopValueManager.CanGiveRewards(this)) Log.Warning($"{Name} is not given to anybody: what is in it does not exist.");
    }

    /// <summary>First records that the gift was taken, then gives what is in it. If the window is closed in between, nothing is given twice.</summary>
    public override void OnPurchase(string transactionId)
    {
        if (Name == Daily) SaveGameManager.GiftTime = Time.Clock().ToString("yyyy-MM-dd HH:mm:ss");
        SaveGameManager.AddGiftItemBought(Name);
        base.OnPurchase(transactionId);
        Taken?.Invoke(this);
    }
}
