namespace Vornhale.Game;

/// <summary>Things that belong together, as what one figure wears.</summary>
public sealed class PackValueItem
{
    public List<ShopValueItem> groups = [];
}
