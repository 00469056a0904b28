namespace Vornhale.Game;

/// <summary>Several items, sold as a whole.</summary>
public sealed class Item_Collection : Item_Product
{
    public string promoImageName = "", promoDescription = "";
}
