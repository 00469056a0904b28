namespace Vornhale.Game;

/// <summary>Things that belong together, such as what one figure wears.</summary>
public sealed class PackValueItem
{
    public List<ShopValueItem> groups = [];
}
