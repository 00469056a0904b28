namespace Vornhale.Game;

/// <summary>A pack of coins, sold for tokens.</summary>
public sealed class Item_CoinPack : Item_Product
{
    public Item_CoinPack() => BuyMultiTimes = true;
}
