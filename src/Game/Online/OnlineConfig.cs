namespace Vornhale.Game;

/// <summary>What the server decides for all players: discounts, and switches that are known by name.</summary>
public sealed class OnlineConfig
{
    public OnlineAdsConfig Ads { get; set; } = new();

    public List<OnlineItemConfig> ItemConfigList { get; set; } = [];

    /// <summary>The flags that are up, each once.</summary>
    public List<string> Flags { get; set; } = [];

    /// <summary>Both decide the same, so that nobody has to be told of the second.</summary>
    public bool SaysTheSameAs(OnlineConfig other) => Flags.SequenceEqual(other.Flags) && ItemConfigList.SequenceEqual(other.ItemConfigList);

    /// <summary>Throws when a flag is not a text.</summary>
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
