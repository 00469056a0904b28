namespace Vornhale.Game;

// What only the shop asks.
public abstract partial class Item
{
    /// <summary>To which it belongs.</summary>
    public Item_Collection[] collections = [];

    public bool IsDiscounted => valueData is { OrgPrice: > 0 };
}
