namespace Vornhale.Game;

/// <summary>Something that is sold for what it brings.</summary>
public class Item_Product : Item
{
    public string TextureName = "", BuyTextureName = "";

    /// <summary>Can be taken again and again; otherwise it is owned once it was taken.</summary>
    public bool BuyMultiTimes;
    public bool IsReceiveFree, IsShowCountDown;
    public string orignalText = "", orignalTextIconName = "";

    protected override bool CanBeBoughtAgain => BuyMultiTimes;

    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name) || base.Unlocked;

    public override void OnPurchase(string transactionId)
    {
        // Before the rewards: those write the save game.
        if (!BuyMultiTimes) SaveGameManager.AddGiftItemBought(Name);
        base.OnPurchase(transactionId);
    }
}
