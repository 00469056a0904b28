namespace Vornhale.Game;

/// <summary>What the server decides for all players: discounts, and named flags that switch things on.</summary>
public sealed class OnlineConfig
{
    public OnlineAdsConfig Ads { get; set; } = new();

    public List<OnlineItemConfig> ItemConfigList { get; set; } = [];

    /// <summary>The flags that are on, each once.</summary>
    public List<string> Flags { get; set; } = [];

    /// <summary>Whether both configurations have the same flags and discounts, so that a change need not be reported.</summary>
    public bool SaysTheSameAs(OnlineConfig other) => Flags.SequenceEqual(other.Flags) && ItemConfigList.SequenceEqual(other.ItemConfigList);

    /// <summary>Reads the configuration from the server's table. Throws if a flag is not a text.</summary>
    public OnlineConfig(Dictionary<string, object?> table)
    {
        Ads = new OnlineAdsConfig(HashtableUtils.GetHashtable(table, "ads"));
        var items = HashtableUtils.GetHashtable(table, "items");
        foreach (var name in items.Keys)
        {
            var row = HashtableUtils.GetHashtable(items, name);
            ItemConfigList.Add(new()
            {
                itemName = name,
                discounted = HashtableUtils.GetBool(row, "discounted", false),
                discountCost = HashtableUtils.GetInt(row, "discount_cost", 0),
            });
        }
        foreach (var flag in HashtableUtils.GetList<string>(table, "flags"))
            if (!Flags.Contains(flag ?? throw new InvalidCastException("A flag has no name."))) Flags.Add(flag);
    }
}
