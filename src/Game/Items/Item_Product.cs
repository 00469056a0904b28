namespace Vornhale.Game;

/// <summary>An item that is bought for what is in it, such as a pack of coins.</summary>
public class Item_Product : Item
{
    public string TextureName = "", BuyTextureName = "";

    /// <summary>Whether the item can be taken again and again. If not, players own it once they have taken it.</summary>
    public bool BuyMultiTimes;
    public bool IsReceiveFree, IsShowCountDown;
    public string orignalText = "", orignalTextIconName = "";

    protected override bool CanBeBoughtAgain => BuyMultiTimes;

    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name) || base.Unlocked;

    public override void OnPurchase(string transactionId)
    {
        // Done first, as giving the rewards saves the game.
        if (!BuyMultiTimes) SaveGameManager.AddGiftItemBought(Name);
        base.OnPurchase(transactionId);
    }
}
