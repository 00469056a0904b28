namespace Vornhale.Game;

/// <summary>Tokens for coins.</summary>
public sealed class Item_TokenPack : Item_Product
{
    public Item_TokenPack() => BuyMultiTimes = true;
}
