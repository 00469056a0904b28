namespace Vornhale.Game;

/// <summary>What the server changes about one item.</summary>
public sealed record OnlineItemConfig
{
    public string itemName = "";
    public bool discounted;
    public int discountCost;

    public override string ToString() => $"{itemName},{discounted},{discountCost}";
}
