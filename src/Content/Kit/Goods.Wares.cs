namespace Vornhale.Content;

// Goods that nobody wears: they are sold for what they bring, again and again.
static partial class Goods
{
    [Asset("Models/ware")]
    static Model OnTheStage() => new("ware");

    /// <param name="icon">The name of its picture in lists, where some look for a word in it.</param>
    /// <param name="coins">The price; 0 when it costs tokens.</param>
    /// <param name="brings">Nothing when the item itself knows what it does.</param>
    /// <param name="look">Another figure for the picture, where the whole would be too small to see.</param>
    public static SceneObject Ware<T>(string name, string icon, Func<SceneObject> figure, int coins, int tokens, ShopValueItem[]? brings = null,
        Func<SceneObject>? look = null) where T : Item, new() =>
        New<T>(name, coins, AssetStore.Load<GUIModel>("Stands/ware"), look ?? figure, 30, () => [Fill(AssetStore.Load<Model>("Models/ware")!, figure())],
            item =>
        {
            if (item is Item_Product product) product.BuyMultiTimes = true;
            item.ownValueData!.TokenCost = tokens;
            if (brings is not null) item.ownValueData.Rewards = ToRewards(brings);
        }, icon);

    /// <summary>Rewards as the table of prices writes them.</summary>
    /// <param name="items">Each for itself.</param>
    /// <param name="worn">What one figure puts on, all at once.</param>
    internal static string ToRewards(ShopValueItem[] items, ShopValueItem[]? worn = null)
    {
        var rewards = new Dictionary<string, object?> { ["items"] = List(items) };
        if (worn is { Length: > 0 }) rewards["packs"] = new List<object?> { new Dictionary<string, object?> { ["groups"] = List(worn) } };
        return Json.Write(rewards);

        static List<object?> List(ShopValueItem[] parts) =>
            parts.Select(object? (part) => new Dictionary<string, object?> { ["itemid"] = part.itemid, ["count"] = part.count }).ToList();
    }
}
