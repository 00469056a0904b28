namespace Vornhale.Game;

/// <summary>What the table of prices says of an item.</summary>
public sealed class ShopValueData
{
    public string Name = "";
    public int CoinCost;
    public int TokenCost;
}
