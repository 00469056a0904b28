namespace Vornhale.Game;

/// <summary>A pack of tokens, sold for coins.</summary>
public sealed class Item_TokenPack : Item_Product
{
    public Item_TokenPack() => BuyMultiTimes = true;
}
