namespace Vornhale.Game;

/// <summary>What a purchase brings.</summary>
public sealed class ShopValueRewards
{
    public List<ShopValueItem> items = [];
    public List<PackValueItem> packs = [];
}
