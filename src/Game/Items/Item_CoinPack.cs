namespace Vornhale.Game;

/// <summary>Coins for tokens.</summary>
public sealed class Item_CoinPack : Item_Product
{
    public Item_CoinPack() => BuyMultiTimes = true;
}
